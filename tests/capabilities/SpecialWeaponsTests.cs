/*
 * Tries each special tool from the drawing key to its effect and back to empty hands, then the
 * riddle of the boards with the telephone and taking a tool from the table. The tests build their
 * own yard and share only the weapons field, which Draw sets anew. Draw chooses a tool by name and
 * takes it out with Tab, as a player would.
 */
namespace HollowHunt.Tests;

public class SpecialWeaponsTests : SceneTest
{
    playerWeaponsManager weapons;

    void Draw(string name)
    {
        weapons = Scenes.Find<playerWeaponsManager>();
        // The choice comes first, since Tab draws whichever weapon is current.
        weapons.changeCurrentWeaponByName(name);
        Tap(KeyCode.Tab);
        // The tool must have stopped moving as well, or the trigger could be pressed before it is
        // ready.
        RunUntil(() => weapons.isPlayerCarringWeapon() && !weapons.currentWeaponIsMoving(), 4);
        Assert.Equal(name, weapons.currentWeaponName);
    }

    /// <summary>
    /// One case for each entry of Contraptions.All, so a new tool there is tested without a change
    /// here, provided Works below knows its component.
    /// </summary>
    public static TheoryData<string> Tools => [.. Contraptions.All.Select(tool => tool.Thing.Name)];

    /// <summary>From the key to what the tool does, and back to an empty hand.</summary>
    [Theory]
    [MemberData(nameof(Tools))]
    public void Each_tool_is_drawn_works_while_the_trigger_is_held_and_rests_when_it_is_put_away(string name)
    {
        foreach (var part in Yard.Build(new FireWeapons(), new SpecialWeapons())) Add(part);
        Run(.6f);
        Draw(name);
        var tool = weapons.currentWeaponSystem.SceneObject;
        // Each kind of tool shows its work in another component. Comparing with true makes a
        // missing component count as not working. For the plasma cutter the shots fired count only
        // while a weapon is carried, so putting it away ends them.
        bool Works() => tool.Get<gravityGun>()?.weaponActive == true || tool.Get<vacuumGun>()?.vacuumActive == true
            || tool.GetBelow<weaponLaser>()?.weaponLaserEnabled == true || tool.Get<flamethrowerWeapon>()?.weaponEnabled == true
            || tool.Get<healerWeapon>()?.searchingTargets == true || tool.Get<flashlight>()?.isActivated == true
            || tool.Get<smartphoneDevice>()?.isActivated == true
            || tool.Get<plasmaCutterSystem>() != null && weapons.currentWeaponSystem.lastAmountOfFiredProjectiles > 0 && weapons.isPlayerCarringWeapon()
            || tool.Get<attrackObjectsSystem>()?.carryingObjects == true;
        // This tool works only when it carries something, so a loose box is set near the player.
        if (name == SwarmMagnet.Thing.Name) Add(new("Box")
        {
            Tag = Carryable.Tag, Position = weapons.Transform.Position + new Vector3(1, .5f, 2), Parts = [new Body(), new BoxCollider { Size = new(.3f) }]
        });

        Devices.Press(KeyCode.Mouse0);
        RunUntil(Works, 2);
        Tap(KeyCode.BackQuote);
        Devices.Release(KeyCode.Mouse0);
        Run(1.5f);
        Tap(KeyCode.Tab);
        RunUntil(() => !weapons.isPlayerCarringWeapon() && !weapons.currentWeaponIsMoving(), 4);
        Run(.1f);
        // Asked with the tool put away: nothing may keep running in an empty hand.
        Assert.False(Works());
    }

    [Fact]
    public void A_picture_from_the_painted_place_makes_one_eye_of_three_boards_and_lights_the_lamps()
    {
        foreach (var part in Yard.Build(new FireWeapons(), new SpecialWeapons())) Add(part);
        Run(.6f);
        var riddle = Scenes.Find<cameraPerspectiveSystem>();
        // Needed before Draw, because the player has to be placed first.
        weapons = Scenes.Find<playerWeaponsManager>();
        var way = riddle.positionToLook.Position - riddle.positionToStay.Position;
        // Only the level part of the direction is used, so that his body stays upright.
        weapons.playerManager.Transform.SetPose(riddle.positionToStay.Position, Quaternion.Look(way.WithY(0)));
        weapons.playerCameraManager.setPlayerCameraTransformRotation(Quaternion.Look(way.WithY(0)));
        Run(.5f);
        Draw(Telephone.Thing.Name);
        // The aim is held for 1.2 seconds before the click, so that the picture is taken through
        // the raised phone.
        Devices.Press(KeyCode.Mouse1);
        Run(1.2f);
        Tap(KeyCode.Mouse0);
        var phone = riddle.smartphoneDeviceManager;
        // On failure the text tells which condition was missing: aim, phone, place, or where the
        // boards stood in the picture.
        Assert.True(riddle.captureTakenCorrectly && riddle.objectToActiveList[0].Active,
            $"aims {weapons.isAimingWeapons()}, known {phone?.currentPerspectiveSystem == riddle}, inside {riddle.playerInside}, "
                + $"at {string.Join(' ', riddle.objectToLookList.Select(board => phone?.smartphoneMainCamera.WorldToViewport(board.Transform.Position)))}");
    }

    [Fact]
    public void Whoever_takes_a_tool_from_the_table_has_it_in_hand()
    {
        foreach (var part in Yard.Build(new FireWeapons(), new SpecialWeapons(), new HollowHunt.Belongings())) Add(part);
        Run(1);
        weapons = Scenes.Find<playerWeaponsManager>();
        var gun = Scenes.FindAll<pickUpObject>().Find(thing => thing.getPickupObjectName() == GravityGun.Thing.Name);
        // The user has to be set before the pick-up, which otherwise would not know whose hand to
        // fill.
        gun.setCurrentUser(weapons.SceneObject);
        gun.pickObjectByButton();
        RunUntil(() => weapons.currentWeaponName == GravityGun.Thing.Name && weapons.isPlayerCarringWeapon(), 4);
        // Exactly one tool may be enabled: the one taken, and not the others on the table with it.
        Assert.Equal(1, weapons.weaponsList.Count(weapon => weapon.weaponEnabled && weapon.weaponSystemManager.weaponSettings.weaponWithAbility));
    }
}
