namespace HollowHunt;

/// <summary>Has somebody of the AI fight as the gun wants it that he has just now: each has its reach and its rhythm.</summary>
public class GunInHand : Behaviour
{
    /// <summary>How one fights with a gun.</summary>
    /// <param name="Near">How near he comes to whom he fights, in metres.</param>
    /// <param name="Reach">From how far he fires.</param>
    /// <param name="Rate">Seconds from one pull of the trigger to the next.</param>
    /// <param name="Burst">Seconds for which he goes on firing, and</param>
    /// <param name="Pause">between that.</param>
    /// <param name="Harm">Share of what the gun does in a player's hands.</param>
    sealed record Manner(float Near, float Reach, float Rate, Vector2 Burst, Vector2 Pause, float Harm);

    static readonly Dictionary<string, Manner> manners = new()
    {
        [Firearms.Pistol.Thing.Name] = new(8, 24, .34f, new(.6f, 1.3f), new(.9f, 1.7f), .4f),
        [Firearms.Revolver.Thing.Name] = new(9, 24, .75f, new(.1f, 1.4f), new(1.2f, 2), .36f),
        [Firearms.Shotgun.Thing.Name] = new(4.5f, 12, .95f, new(.1f, 1), new(1.4f, 2.2f), .34f),
        [Firearms.Rifle.Thing.Name] = new(13, 34, .6f, new(.5f, 1.3f), new(1.2f, 2.2f), .3f),
        [Firearms.SubmachineGun.Thing.Name] = new(7, 18, .08f, new(.35f, .8f), new(1, 1.8f), .32f),
    };

    public playerWeaponsManager weapons;
    public AIFireWeaponsSystemBrain brain;
    public float strength = 1;

    string now = "";

    protected override void OnFrame()
    {
        // what he finds later is made when he takes it
        weapons.useUsableWeaponPrefabInfoList = true;
        if (weapons.currentWeaponName == now || !manners.TryGetValue(weapons.currentWeaponName, out var manner)) return;

        now = weapons.currentWeaponName;
        weapons.damageMultiplierStat = manner.Harm * strength;
        weapons.currentWeaponSystem.weaponSettings.infiniteAmmo = true;
        brain.fireWeaponAttackRate = manner.Rate;
        (brain.fireTimeRangeBeforeWaitForNextWeaponBlast, brain.waitTimeRangeOnFireWeaponBlast) = (manner.Burst, manner.Pause);
        ShootingMind.KeepDistance(Get<findObjectivesSystem>(), manner.Near, manner.Reach);
    }

    /// <summary>All that such people can use, and what each leaves behind.</summary>
    public static List<playerWeaponsManager.usableWeaponPrefabInfo> Known => known ??= Firearms.All.Where(gun => manners.ContainsKey(gun.Thing.Name))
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
