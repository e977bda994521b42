namespace Qorvel;

/// <summary>A melee weapon that can be taken and used.</summary>
public class grabPhysicalObjectMeleeAttackSystem : weaponObjectInfo;
