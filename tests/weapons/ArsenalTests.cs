/*
 * Drives a complete player by key taps and checks that what the weapons manager says agrees with
 * where the guns and hands really are. The constructor builds the yard, lets it settle for .6 s
 * and then looks up the manager and the body that the tests share. A test taps keys, runs long
 * enough for the movement to end and calls AssertHeld or AssertPutAway, which fail while a weapon
 * is still moving.
 */
namespace HollowHunt.Tests;

/// <summary>A player with all guns, steered by keys.</summary>
public class ArsenalTests : SceneTest
{
    readonly playerWeaponsManager weapons;
    readonly playerController body;

    public ArsenalTests()
    {
        foreach (var part in Yard.Build(new FireWeapons(), new Life())) Add(part);
        Run(.6f);
        weapons = Scenes.Find<playerWeaponsManager>();
        body = weapons.playerManager;
    }

    /// <summary>The only weapon that is off its place, and in both hands.</summary>
    void AssertHeld(string name)
    {
        Assert.Equal(name, weapons.currentWeaponName);
        foreach (var weapon in weapons.weaponsList)
        {
            var model = weapon.weaponSystemManager.weaponSettings.weaponMesh.Transform;
            bool isIt = weapon.getWeaponSystemName() == name;
            Assert.Equal((isIt, isIt, false), (weapon.carryingWeapon, weapon.currentWeapon, weapon.moving));
            foreach (var (hand, grip) in ((Bone, string)[])[(Bone.RightHand, "Right hand"), (Bone.LeftHand, "Left hand")])
                if (model.Find(grip) is { } place)
                {
                    // A grip that the model lacks is skipped. The held gun must be within .03 of
                    // the hand and the others beyond .06, so a hand that is near two guns at once
                    // fails.
                    float away = Vector3.Distance(body.animator.GetBone(hand).Position, place.Position);
                    if (isIt) Assert.InRange(away, 0, .03f);
                    else Assert.True(away > .06f, $"{hand} on {weapon.getWeaponSystemName()}");
                }
        }
    }

    void AssertPutAway()
    {
        // Manager, body and IK manager keep separate answers to the same question, and they must
        // agree.
        Assert.Equal((false, false, false), (weapons.isUsingWeapons(), body.isPlayerUsingWeapons(), weapons.IKManager.usingWeapons));
        Assert.DoesNotContain(weapons.weaponsList, weapon => weapon.carrying || weapon.carryingWeapon || weapon.moving);
        // Only enabled weapons have to be back at their keep position.
        Assert.All(weapons.weaponsList.FindAll(weapon => weapon.weaponEnabled),
            weapon => Assert.InRange(Vector3.Distance(weapon.weaponTransform.Position, weapon.thirdPersonWeaponInfo.keepPosition.Position), 0, .02f));
    }

    [Fact]
    public void Weapons_are_drawn_changed_and_put_away_and_a_death_ends_it_all()
    {
        AssertPutAway();
        Tap(KeyCode.Tab);
        Run(2.5f);
        AssertHeld("Pistol");
        Tap(KeyCode.Alpha4);
        Run(4);
        AssertHeld("Rifle");
        Tap(KeyCode.RightBracket);
        Run(4);
        AssertHeld("Submachine Gun");
        // into his eyes and out again
        for (int i = 0; i < 2; i++)
        {
            Tap(KeyCode.V);
            Run(2);
        }
        AssertHeld("Submachine Gun");
        Tap(KeyCode.Tab);
        Run(2.5f);
        AssertPutAway();

        // From empty hands the number is tapped twice; changing from one drawn gun to another took
        // a single tap.
        Tap(KeyCode.Alpha1);
        Tap(KeyCode.Alpha1);
        Run(2.5f);
        AssertHeld("Pistol");
        DieAndComeBack();
        // he had it in his hands, and can't die again at once
        Run(9);
        AssertHeld("Pistol");

        // This time death comes .2 s into a change, and unlike the pistol above no gun returns to
        // his hands by itself.
        Tap(KeyCode.Alpha3);
        Run(.2f);
        DieAndComeBack();
        Run(3);
        AssertPutAway();
        Tap(KeyCode.Alpha3);
        Tap(KeyCode.Alpha3);
        Run(3);
        AssertHeld("Pump Shotgun");
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_gun_that_is_made_while_the_game_runs_is_held_like_the_others(bool fromWithin)
    {
        if (fromWithin) Tap(KeyCode.V);
        var template = Firearms.Rifle.Make();
        // The name has to be the same here, in the prefab list and in the call to equipWeapon.
        template.GetBelow<playerWeaponSystem>().weaponSettings.Name = "Spare Rifle";
        weapons.useUsableWeaponPrefabInfoList = true;
        weapons.usableWeaponPrefabInfoList = [new() { Name = "Spare Rifle", usableWeaponPrefab = template }];
        weapons.drawWeaponWhenPicked = true;
        weapons.equipWeapon("Spare Rifle", false, false, "", "");
        Run(3);
        AssertHeld("Spare Rifle");
        Tap(KeyCode.Alpha1);
        Run(4);
        AssertHeld("Pistol");
        Tap(KeyCode.V);
        Run(.5f);
        AssertHeld("Pistol");
        Assert.InRange(weapons.currentIKWeapon.weaponTransform.Position.Y, 1, 1.6f);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Whoever_changes_the_view_while_he_aims_sees_himself_once_he_lowers_the_gun(bool fromWithin)
    {
        if (fromWithin) Tap(KeyCode.V);
        Tap(KeyCode.Alpha1);
        Run(3);
        // the second time he leaves the view alone
        for (int aims = 0; aims < 2; aims++)
        {
            Devices.Press(KeyCode.Mouse1);
            Run(1);
            // During the first aim the view is from within only if he started there. V is pressed
            // while he aims, and once the gun is lowered he must be seen from outside, which then
            // holds for the second round as well.
            Assert.Equal(fromWithin && aims == 0, weapons.fullBodyAwarenessActive);
            if (aims == 0) Tap(KeyCode.V);
            Devices.Release(KeyCode.Mouse1);
            Run(1.5f);
            Assert.False(weapons.fullBodyAwarenessActive);
        }
    }

    /// <summary>
    /// The guns must be away one second after the kill, whatever he was doing. It then waits until
    /// he is alive again, so callers can go on with keys.
    /// </summary>
    void DieAndComeBack()
    {
        applyDamage.killCharacter(body.SceneObject, body.SceneObject, Vector3.Forward, body.Transform.Position, body.SceneObject, false);
        Run(1);
        AssertPutAway();
        RunUntil(() => !body.isDead, 12);
    }
}
