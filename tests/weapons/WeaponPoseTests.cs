/*
 * Puts armed bearers into the scene, lets time run and measures how far weapons and hands are from
 * the transforms that mark their poses. Stand picks a gun by name and goes through Bearer and
 * WeaponOf to the weapon that the tests steer. Some tests call the weapon itself, others its
 * manager, which passes the wish on and needs weaponsModeActive for it. Movements take many
 * frames, so a check right after a call sees the start of a movement, and one after Run sees its
 * end.
 */
namespace HollowHunt.Tests;

/// <summary>Where guns and hands are on the bodies that carry them.</summary>
public class WeaponPoseTests : SceneTest
{
    static SceneObject Bearer(Firearm arm, WeaponPoses.Stance stance)
    {
        var bearer = WeaponPoses.Bearer(arm, stance, default);
        Scenes.Current.Add(bearer);
        return bearer;
    }

    static IKWeaponSystem WeaponOf(SceneObject bearer) => bearer.GetBelow<playerWeaponsManager>().weaponsList[0];

    /// <summary>
    /// Single throws unless exactly one firearm has this name, so a misspelt gun fails here and not
    /// in a later check.
    /// </summary>
    static IKWeaponSystem Stand(string gun = "Rifle", bool drawn = true)
    {
        var weapon = WeaponOf(Bearer(Firearms.All.Single(arm => arm.Thing.Name == gun), new("", drawn)));
        return weapon;
    }

    /// <summary>
    /// Pairs each firearm with each stance, so 2 guns and 3 stances would give 6 cases. The cases
    /// carry names, and the test finds the objects again with Single, so names must be unique in
    /// both lists.
    /// </summary>
    public static TheoryData<string, string> Poses => [.. from arm in Firearms.All from stance in WeaponPoses.Stances select (arm.Thing.Name, stance.Name)];

    [Theory, MemberData(nameof(Poses))]
    public void Hands_lie_on_every_gun_in_every_pose_and_an_aimed_one_points_ahead(string gun, string pose)
    {
        var stance = WeaponPoses.Stances.Single(s => s.Name == pose);
        var bearer = Bearer(Firearms.All.Single(arm => arm.Thing.Name == gun), stance);
        Run(2);

        var weapon = WeaponOf(bearer);
        var body = bearer.GetBelow<Animator>();
        foreach (var hand in weapon.thirdPersonWeaponInfo.handsInfo)
        {
            // Measures from the bone of the body, not from the target of the arm, so an arm that
            // cannot reach its place on the gun is noticed. A limb other than the right hand
            // counts as the left one.
            float off = Vector3.Distance(body.GetBone(hand.limb == LimbGoal.RightHand ? Bone.RightHand : Bone.LeftHand).Position, hand.position.Position);
            if (!stance.Drawn) Assert.Equal(0, hand.HandIKWeight);
            // who crouches has it in one hand, and the arms alone bring the other one near
            else
                Assert.True(off < (stance is { Crouched: true, Aimed: false } && !hand.usedToDrawWeapon ? .08f : .015f),
                    $"{hand.Name} is {off * 100:0.0} cm off");
        }
        if (stance.Aimed) Assert.InRange(Vector3.Angle(weapon.weaponTransform.Forward, body.Transform.Forward), 0, 6);
        // A gun that is put away has to hang from its holster's parent, so that it goes along with
        // the body.
        if (!stance.Drawn) Assert.True(weapon.weaponTransform.Parent == weapon.weaponSystemManager.weaponSettings.weaponParent);
    }

    [Fact]
    public void A_weapon_travels_into_the_hands_and_back_into_its_holster()
    {
        var weapon = Stand(drawn: false);
        Run(.1f);
        // Taken relative to the parent, so it can be compared again once the weapon is back below
        // the same one.
        var kept = weapon.weaponTransform.LocalPosition;
        weapon.setCurrentWeaponState(true);

        weapon.drawOrKeepWeaponThirdPerson(true);
        // No frame has run since the call: carrying tells at once what is wanted, while
        // carryingWeapon waits until the weapon has arrived.
        Assert.True(weapon is { carrying: true, carryingWeapon: false, moving: true, drawingWeaponInProcess: true });
        Run(3);
        Assert.True(weapon is { carryingWeapon: true, moving: false, drawingWeaponInProcess: false });
        // The weapon and its pose are compared in world space, as they need not have the same
        // parent.
        var carried = weapon.thirdPersonWeaponInfo.walkPosition;
        Assert.InRange(Vector3.Distance(weapon.weaponTransform.Position, carried.Position), 0, .01f);

        weapon.drawOrKeepWeaponThirdPerson(false);
        Assert.True(weapon.holsteringWeaponInProcess);
        Run(3);
        Assert.True(weapon is { carrying: false, carryingWeapon: false, moving: false, holsteringWeaponInProcess: false });
        Assert.InRange(Vector3.Distance(weapon.weaponTransform.LocalPosition, kept), 0, .01f);
    }

    [Theory, InlineData("Pistol"), InlineData("Pump Shotgun"), InlineData("Rocket Launcher")]
    public void Hands_fetch_a_gun_from_its_holster_bring_it_back_and_are_free_again(string gun)
    {
        var weapon = Stand(gun, drawn: false);
        var manager = weapon.weaponsManager;
        manager.weaponsModeActive = true;
        Run(.1f);

        manager.drawOrKeepWeapon(true);
        // The gun can be in the hands before both hands lie where aiming needs them, so both are
        // waited for.
        RunUntil(() => weapon.carryingWeapon && weapon.isWeaponHandsOnPositionToAim(), 4);
        Run(1);
        Assert.All(weapon.thirdPersonWeaponInfo.handsInfo,
            hand => Assert.InRange(Vector3.Distance(hand.handTransform.Position, hand.position.Position), 0, .015f));

        manager.aimCurrentWeapon(true);
        Run(1);
        Assert.True(weapon is { aiming: true, moving: false });
        Assert.InRange(Vector3.Angle(weapon.weaponTransform.Forward, Vector3.Forward), 0, 6);

        manager.drawOrKeepWeapon(false);
        // The gun is away before the arms are free, so the end of usingWeapons is waited for too.
        // The half second after it lets the weights of the hands fade to 0.
        RunUntil(() => !weapon.carryingWeapon && !manager.IKManager.usingWeapons, 4);
        Run(.5f);
        Assert.All(weapon.thirdPersonWeaponInfo.handsInfo, hand => Assert.Equal(0, hand.HandIKWeight));
        Assert.False(manager.isUsingWeapons() || manager.isAimingWeapons() || weapon.aiming || weapon.moving);
    }

    [Theory, InlineData("Pistol"), InlineData("Revolver"), InlineData("Pump Shotgun"), InlineData("Rifle"), InlineData("Rocket Launcher")]
    public void No_hand_and_no_gun_turns_over_at_once_while_it_is_drawn_aimed_and_put_away(string gun)
    {
        var weapon = Stand(gun, drawn: false);
        var manager = weapon.weaponsManager;
        manager.weaponsModeActive = true;
        Run(.1f);

        // Holds the transforms themselves, so each look at Rotation gives the one of the current
        // frame.
        Transform[] seen = [weapon.weaponTransform, .. weapon.thirdPersonWeaponInfo.handsInfo.Select(hand => hand.handTransform)];
        foreach (var next in (Action[])[() => manager.drawOrKeepWeapon(true), () => manager.aimCurrentWeapon(true), () => manager.aimCurrentWeapon(false),
            () => manager.drawOrKeepWeapon(false)])
        {
            next();
            for (int frame = 0; frame < 120; frame++)
            {
                // ToArray is needed: Select reads lazily, and without it the rotations would be
                // read after the frame and compared with themselves.
                var before = seen.Select(part => part.Rotation).ToArray();
                RunFrame();
                // Pairs each part with its rotation one frame earlier. At most 25 degrees a frame
                // are allowed, so a half turn must be spread over at least 8 frames, and a flip of
                // 180 at once fails.
                Assert.All(seen.Zip(before), part => Assert.InRange(Quaternion.Angle(part.First.Rotation, part.Second), 0, 25));
            }
        }
        Assert.False(weapon.carryingWeapon);
    }

    [Fact]
    public void Whoever_changes_his_mind_on_the_way_leaves_nothing_half_done()
    {
        var weapon = Stand(drawn: false);
        Run(.1f);
        weapon.setCurrentWeaponState(true);
        (Action Change, bool Drawn)[] changes =
        [
            (() => weapon.drawOrKeepWeaponThirdPerson(true), true), (() => weapon.drawOrKeepWeaponThirdPerson(false), false),
            (weapon.quickDrawWeaponThirdPerson, true),
            (() => weapon.aimOrDrawWeaponThirdPerson(true), true), (() => weapon.placeWeaponDirectlyOnDrawHand(false), false),
            (() => weapon.placeWeaponDirectlyOnDrawHand(true), true), (weapon.quickKeepWeaponThirdPerson, false),
        ];
        // Tries the 7 changes in 7 × 7 = 49 pairs, a change followed by itself included. The same
        // weapon goes through them, so a flag left over from one pair would also disturb the next.
        foreach (var (first, _) in changes)
            foreach (var (second, drawn) in changes)
            {
                // Gives the pairs a common start with the weapon in the hands. The second change
                // then comes .06 after the first, while a slow one is still on its way.
                weapon.quickDrawWeaponThirdPerson();
                first();
                Run(.06f);
                second();
                Run(3);
                // only what is in the hands can be aimed
                if (drawn && !weapon.carrying) continue;

                // The second change alone decides the end. After keeping and then quickly drawing,
                // for instance, the weapon must be carried, have arrived and have no process open.
                Assert.Equal((drawn, drawn, false, false), (weapon.carrying, weapon.carryingWeapon, weapon.moving,
                    weapon.drawingWeaponInProcess || weapon.holsteringWeaponInProcess || weapon.aimingWeaponInProcess));
            }
    }

    [Fact]
    public void While_the_game_is_paused_weapons_stay_where_they_are()
    {
        var weapon = Stand(drawn: false);
        Run(.1f);
        weapon.setCurrentWeaponState(true);
        weapon.drawOrKeepWeaponThirdPerson(true);
        // One frame sets the weapon moving, so the pause catches it on the way and not at rest.
        RunFrame();
        var (position, rotation) = (weapon.weaponTransform.LocalPosition, weapon.weaponTransform.LocalRotation);
        Time.SetPace(this, 0);
        Run(1);
        // Compared without tolerance, since no movement at all may be added while the pace is 0.
        Assert.Equal((position, rotation), (weapon.weaponTransform.LocalPosition, weapon.weaponTransform.LocalRotation));

        Time.SetPace(this, 1);
        Run(3);
        Assert.True(weapon.carryingWeapon);
    }

    [Fact]
    public void A_weapon_that_is_put_away_at_once_stops_reloading()
    {
        var weapon = Stand();
        Run(.2f);
        var fires = weapon.weaponSystemManager;
        fires.weaponSettings.clipSize = 3;
        fires.manualReload();
        // Adds the state of an animated reload to the plain one, so that the three flags checked
        // below have something to clear.
        weapon.setReloadingWithAnimationActiveState(true);
        Run(.2f);

        weapon.quickKeepWeaponThirdPerson();
        // No frame runs between the call and this check, so the reload must be stopped within the
        // call itself.
        Assert.False(fires.reloading || fires.reloadingWithAnimationActive || weapon.weaponsManager.reloadingWithAnimationActive);
    }

    [Fact]
    public void An_aimed_weapon_gives_way_to_a_wall()
    {
        var weapon = WeaponOf(Bearer(Firearms.Rifle, WeaponPoses.Stances[0]));
        Run(1);
        var aimed = weapon.weaponTransform.LocalPosition;
        // The box is centred .6 along the z axis of the weapon and is .2 deep, so its near side is
        // about .5 from the weapon's origin.
        SceneObject wall = new("Wall")
        {
            Position = weapon.weaponTransform.ToWorldPoint(new(0, .06f, .6f)), Parts = [new BoxCollider { Size = new(.2f, .2f, .2f) }]
        };
        Scenes.Current.Add(wall);
        Run(1);
        Assert.True(weapon.surfaceDetected);
        Assert.True(Vector3.Distance(weapon.weaponTransform.LocalPosition, aimed) > .05f);
        Run(1);
        // While the wall is there, the manager gives up its extra rotation. Once the wall is gone,
        // it must return to the value that the weapon asks for.
        Assert.Equal(0, weapon.weaponsManager.extraRotation);

        wall.DestroyNow();
        Run(1.1f);
        Assert.False(weapon.surfaceDetected);
        Assert.Equal(weapon.extraRotation, weapon.weaponsManager.extraRotation);
        Assert.InRange(Vector3.Distance(weapon.weaponTransform.LocalPosition, aimed), 0, .002f);
    }

    [Theory, InlineData("Pistol", true), InlineData("Rifle", false)]
    public void A_gun_in_one_hand_is_aimed_lowered_put_away_and_drawn_like_any_other(string gun, bool hasPosesOfItsOwn)
    {
        var weapon = Stand(gun);
        Run(.5f);
        var manager = weapon.weaponsManager;
        // A gun with poses for one hand is measured against those, and one without them against
        // its usual ones. The flag in the test data must match how the gun was set up.
        weaponPoses poses = hasPosesOfItsOwn ? weapon.thirdPersonWeaponInfo.rightHandDualWeaopnInfo : weapon.thirdPersonWeaponInfo;
        manager.setCurrentWeaponAsOneHandWield();
        Run(1);
        // Compares places and not rotations, with 2 cm to spare.
        void IsAt(Transform pose) => Assert.InRange(Vector3.Distance(pose.Position, weapon.weaponTransform.Position), 0, .02f);
        IsAt(poses.walkPosition);

        weapon.aimOrDrawWeaponThirdPerson(true);
        Run(1);
        IsAt(poses.aimPosition);
        weapon.aimOrDrawWeaponThirdPerson(false);
        Run(1);
        IsAt(poses.walkPosition);

        weapon.drawOrKeepWeaponThirdPerson(false);
        Run(2);
        IsAt(poses.keepPosition);
        weapon.drawOrKeepWeaponThirdPerson(true);
        Run(2);
        Assert.Equal((true, false), (weapon.carryingWeapon, weapon.moving));
        IsAt(poses.walkPosition);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void In_one_hand_the_other_lets_go_and_comes_back(bool byKey)
    {
        var weapon = Stand("Pistol");
        Run(.5f);
        var left = weapon.thirdPersonWeaponInfo.handsInfo.Single(hand => hand.limb == LimbGoal.LeftHand);

        // The key toggles, so the same call serves for both directions and the second depends on
        // the first having worked. The weapon itself has a method for each direction.
        if (byKey) weapon.weaponsManager.inputSetCurrentWeaponAsOneOrTwoHandsWield();
        else weapon.setCurrentWeaponAsOneHandWield();
        Run(1);
        // A weight of 0 means that the arm no longer follows the gun, and 1 that it is fully led
        // by it again.
        Assert.Equal((0, true), (left.HandIKWeight, weapon.usingWeaponAsOneHandWield));

        if (byKey) weapon.weaponsManager.inputSetCurrentWeaponAsOneOrTwoHandsWield();
        else weapon.setCurrentWeaponAsTwoHandsWield();
        Run(1);
        Assert.Equal((1, false), (left.HandIKWeight, weapon.usingWeaponAsOneHandWield));
    }
}
