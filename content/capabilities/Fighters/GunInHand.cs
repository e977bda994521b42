namespace HollowHunt;

/// <summary>Has somebody of the AI fight as the gun wants it that he has just now: each has its reach and its rhythm.</summary>
public class GunInHand : Behaviour
{
    public playerWeaponsManager weapons;
    public AIFireWeaponsSystemBrain brain;
    public float strength = 1;

    IKWeaponSystem now;

    protected override void OnFrame()
    {
        // what he finds later is made when he takes it
        weapons.useUsableWeaponPrefabInfoList = true;
        if (weapons.currentIKWeapon is not { } gun || gun == now || Firearm.Of(gun).Manner is not { } manner) return;

        now = gun;
        weapons.damageMultiplierStat = manner.Harm * strength;
        weapons.currentWeaponSystem.weaponSettings.infiniteAmmo = true;
        brain.fireWeaponAttackRate = manner.Rate;
        (brain.fireTimeRangeBeforeWaitForNextWeaponBlast, brain.waitTimeRangeOnFireWeaponBlast) = (manner.Burst, manner.Pause);
        ShootingMind.KeepDistance(Get<findObjectivesSystem>(), manner.Near, manner.Reach);
    }

    /// <summary>All that such people can use, and what each leaves behind.</summary>
    public static List<playerWeaponsManager.usableWeaponPrefabInfo> Known => known ??= Firearms.ForAll
        .Select(static gun => new playerWeaponsManager.usableWeaponPrefabInfo { Name = gun.Thing.Name, usableWeaponPrefab = Leaves(gun.Make(), gun) }).ToList();

    static List<playerWeaponsManager.usableWeaponPrefabInfo> known;

    /// <summary>Where nobody has a bag, a lost gun lies there for whoever wants it.</summary>
    public static SceneObject Leaves(SceneObject weapon, Firearm gun)
    {
        if (!fallen.TryGetValue(gun, out var thing))
        {
            thing = fallen[gun] = gun.Thing.MakeLoose();
            pickUpObject pickup = new() { pickUpOption = pickUpObject.pickUpMode.button, usableByCharacters = true, pickUpSound = gun.Thing.Sounds.Keep };
            thing.Add(pickup);
            thing.Add(new weaponPickup { weaponName = gun.Thing.Name, objectTakenAsPickupMessage = gun.Thing.Name });
            thing.Add(Goods.Reach(gun.Thing, pickup));
        }
        weapon.Get<IKWeaponSystem>().weaponPrefabModel = thing;
        return weapon;
    }

    static readonly Dictionary<Firearm, SceneObject> fallen = [];
}
