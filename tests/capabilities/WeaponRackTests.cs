/*
 * Builds a yard with a weapon rack and follows guns from there into the hands, the bag and back to
 * the ground. The constructor adds the exhibits straight to the scene and keeps the player's two
 * managers, which the tests question. `Take` does what a player would do to pick a thing up, and
 * `InHands` with `IsStill` tells when a weapon has been drawn and the hands have come to rest.
 * Most steps wait for that state, because the next key is meant for hands that are free.
 */
namespace HollowHunt.Tests;

/// <summary>A player with a bag at the shooting range: what hangs there is his for the taking.</summary>
public class WeaponRackTests : SceneTest
{
    readonly playerWeaponsManager weapons;
    readonly playerComponentsManager player;
    inventoryManager Bag => player.mainInventoryManager;

    public WeaponRackTests()
    {
        foreach (var part in Yard.Build(new HollowHunt.Belongings(), new FireWeapons(), new ShootingRange(), new HollowHunt.Looks())) Add(part);
        Run(.6f);
        weapons = Scenes.Find<playerWeaponsManager>();
        player = weapons.Get<playerComponentsManager>();
    }

    /// <summary>Goes there, looks at it and uses it.</summary>
    void Take(pickUpObject thing)
    {
        var place = thing.Transform.Position;
        // A thing higher than .7 counts as hanging on the rack, and he stands .8 from it on the
        // side the corner's mark gives; anything lower is lying about and is approached from .6
        // along x.
        var from = place.Y > .7f ? Scenes.FindAll<CornerMark>().Find(c => c.exhibit is ShootingRange).Transform.Right * -.8f : Vector3.UnitX * .6f;
        player.Transform.SetPose((place + from).WithY(0), Quaternion.Look(-from));
        player.mainPlayerController.playerCameraGameObject.Transform.Rotation = player.Transform.Rotation;
        // The angle down to the thing from eyes at 1.6: for one that lies at .1 and is .6 away it
        // is atan(1.5 / .6), about 68 degrees.
        player.mainPlayerCamera.setLookAngleValue(new(0, MathF.Atan((1.6f - place.Y) / from.Length()) * Maths.Degrees));
        // E goes to whatever is at hand, so it is tapped only once that is this very thing and not
        // a neighbour.
        RunUntil(() => player.mainUsingDevicesSystem.objectToUse?.GetAbove<pickUpObject>() == thing, 3);
        Tap(KeyCode.E);
    }

    static pickUpObject Lying(string name) => Scenes.FindAll<pickUpObject>().Find(p => p.getPickupObjectName() == name);
    bool IsStill => !weapons.currentWeaponIsMoving() && !weapons.weaponsAreMoving();
    (string, bool) InHands => (weapons.currentWeaponName, weapons.isPlayerCarringWeapon());

    [Theory, InlineData(false), InlineData(true)]
    public void A_rifle_is_taken_from_the_rack_drawn_fired_dropped_and_found_again_with_the_rounds_it_had(bool fromWithin)
    {
        if (fromWithin) Tap(KeyCode.V);
        Assert.Equal(fromWithin, weapons.fullBodyAwarenessActive);
        Assert.Equal(("Pistol", false), InHands);
        Take(Lying("Rifle"));
        RunUntil(() => InHands == ("Rifle", true) && IsStill, 5);
        var gun = weapons.currentWeaponSystem;
        Assert.Equal((30, 90), (gun.getProjectilesInMagazine(), gun.getRegularRemainAmmo()));
        gun.useAmmo(13);

        Tap(KeyCode.Delete);
        // The bag answers -1, not 0, for a thing it doesn't have. The 17 rounds left of 30 have
        // gone out of the gun with the drop and must come back with it below.
        Assert.Equal((-1, 0), (Bag.getInventoryObjectAmountByName("Rifle"), gun.getProjectilesInMagazine()));
        var lying = weapons.getLastWeaponDroppedObject();
        // the next one comes into his hands meanwhile
        RunUntil(() => InHands == ("Pistol", true) && IsStill, 5);
        // `Take` reads the place once, so the rifle has to lie still before he goes to it.
        RunUntil(() => lying.Get<Body>().Velocity.Length() < .05f, 3);
        Assert.InRange(lying.Transform.Position.Y, 0, .2f);
        Take(lying.Get<pickUpObject>());
        Assert.Equal((1, 17, true), (Bag.getInventoryObjectAmountByName("Rifle"), gun.getProjectilesInMagazine(), Bag.checkIfInventoryObjectEquipped("Rifle")));
        Run(.1f);
        // Picked up again, the rifle is equipped but not drawn: the pistol stays in his hands
        // until the second slot is chosen.
        Assert.Equal((("Pistol", true), 0), (InHands, Bag.mainInventoryQuickAccessSlotsSystem.currentSlotIndex));
        Tap(KeyCode.Alpha2);
        RunUntil(() => InHands == ("Rifle", true) && IsStill, 6);
    }

    [Fact]
    public void A_gun_that_is_worn_out_goes_into_the_bag()
    {
        Take(Lying("Submachine Gun"));
        RunUntil(() => InHands == ("Submachine Gun", true) && IsStill, 5);
        var gun = weapons.currentWeaponSystem;
        // So little is left that a short burst wears it out.
        gun.mainDurabilityInfo.durabilityAmount = 3;
        // away from what lies before the muzzle
        weapons.playerManager.Transform.Position -= weapons.playerManager.Transform.Forward * 2;
        Devices.Press(KeyCode.Mouse0);
        RunUntil(() => Bag.getPlayerInventoryInfoByName("Submachine Gun") is { objectIsBroken: true, isEquipped: false }, 3);
        Devices.Release(KeyCode.Mouse0);
        RunUntil(() => IsStill, 4);
        // Empty hands will do as well as another weapon, so the name counts only while he carries
        // one.
        Assert.NotEqual("Submachine Gun", weapons.isPlayerCarringWeapon() ? weapons.currentWeaponName : "");
    }

    [Fact]
    public void On_the_back_is_room_for_one_and_an_empty_gun_is_kept()
    {
        Take(Lying("Rifle"));
        RunUntil(() => InHands == ("Rifle", true) && IsStill, 5);
        Take(Lying("Pump Shotgun"));
        RunUntil(() => InHands == ("Pump Shotgun", true) && IsStill, 5);
        Assert.Equal((false, 1), (Bag.checkIfInventoryObjectEquipped("Rifle"), Bag.getInventoryObjectAmountByName("Rifle")));

        var gun = weapons.currentWeaponSystem;
        // Both the magazine and the reserve are drawn down, so the shot below finds no rounds to
        // load.
        gun.useAmmo(6);
        gun.useRemainAmmo(24);
        // away from what lies before the muzzle
        weapons.playerManager.Transform.Position -= weapons.playerManager.Transform.Forward * 2;
        Devices.Press(KeyCode.Mouse1);
        RunUntil(() => weapons.isAimingWeapons() && IsStill, 3);
        Tap(KeyCode.Mouse0);
        Devices.Release(KeyCode.Mouse1);
        Run(1);
        Assert.Equal((("Pump Shotgun", true), 1), (InHands, Bag.getInventoryObjectAmountByName("Pump Shotgun")));
        Tap(KeyCode.Alpha1);
        RunUntil(() => InHands == ("Pistol", true) && IsStill, 5);

        weapons.currentWeaponSystem.useAmmo(5);
        Tap(KeyCode.R, .4f);
        Tap(KeyCode.Delete);
        // R was tapped just before the drop, and still the pistol on the ground must hold 15
        // rounds.
        Assert.Equal(15, weapons.getLastWeaponDroppedObject().Get<weaponOnInventory>().remainingAmmo);

        foreach (string name in (string[])["Rifle", "Rocket Launcher"])
        {
            if (name != "Rifle") Bag.tryToPickUpObjectByName(name, 1);
            Tap(KeyCode.I);
            Bag.getPressedButton(Bag.getPlayerInventoryInfoByName(name).button);
            // Equips only if the press on the button hasn't left it equipped already.
            if (!Bag.checkIfInventoryObjectEquipped(name)) Bag.equipCurrentObject();
            Run(.5f);
            Tap(KeyCode.I);
            RunUntil(() => InHands == (name, true) && IsStill, 5);
        }
    }
}
