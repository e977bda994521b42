namespace Qorvel;

/// <remarks>From the key to the shot.</remarks>
public partial class playerWeaponSystem
{
    /// <summary>What its shots can meet, unless its character says otherwise.</summary>
    public int layer;
    public SceneObject weaponProjectile;
    public bool projectilesPoolEnabled = true;
    public int maxAmountOfPoolElementsOnWeapon = 30;
    /// <summary>Which of the scene's kinds of marks its hits leave.</summary>
    public int impactDecalIndex;
    /// <summary>Looks through triggers for what the player aims at.</summary>
    public bool ignoreTriggerOnRaycastEnabled = true;

    public bool useRemoteEventOnObjectsFound;
    public List<string> remoteEventNameList = [];
    public bool useRemoteEventOnObjectsFoundOnExplosion;
    public string remoteEventNameOnExplosion = "";

    [RunTime] public bool shootingBurst;
    /// <summary>Since somebody last began to count.</summary>
    [RunTime] public int lastAmountOfFiredProjectiles;

    /// <param name="shootAtKeyDown">False as the key is let go.</param>
    public void shootWeapon(bool isThirdPersonView, bool shootAtKeyDown, bool fullbodyAwarenessActive) { }
    public void checkWeaponAbilityHoldButton() { }
    public void resetLastAmountOfFiredProjectiles() => lastAmountOfFiredProjectiles = 0;

    /// <summary>Keeps it going from now on, until it has been out of use for a while.</summary>
    public void activateWeaponUpdate() { }
    public void stopActivateWeaponUpdate() { }
    public bool isWeaponUpdateActive() => false;
}
