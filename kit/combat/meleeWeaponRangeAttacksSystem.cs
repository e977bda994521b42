namespace Qorvel;

/// <summary>Shots that a melee weapon sends.</summary>
public class meleeWeaponRangeAttacksSystem : Behaviour
{
    public List<rangeWeaponInfo> rangeWeaponInfoList = [];

    public class rangeWeaponInfo
    {
        public string Name = "";
        public int rangeWeaponID;
        /// <summary>They leave from here.</summary>
        public List<Transform> projectilePosition = [];
        public bool useEventOnRangeWeapon;
        public EventList eventOnRangeWeapon = new();
    }
}
