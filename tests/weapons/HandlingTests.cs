/*
 * Takes a bearer with an aimed pistol through recoil, sway, changes of view, actions, blows and
 * the editing of attachments, and compares the gun's local position with the poses stored in its
 * third or first person info. The constructor leaves the gun aimed in third person; tests of the
 * first person must call LookFromWithin before they draw. Movements run over many frames, so a
 * test begins one, lets time pass and then looks at pose, parent and state flags. Several tests
 * break a movement off and check that nothing of it goes on or blocks the next one.
 */
namespace HollowHunt.Tests;

/// <summary>How guns kick, sway, strike and leave the hands free, and how they look from within.</summary>
public class HandlingTests : SceneTest
{
    readonly SceneObject bearer;
    readonly IKWeaponSystem weapon;
    readonly Animator body;

    playerWeaponsManager manager => weapon.weaponsManager;
    Transform gun => weapon.weaponTransform;
    /// <summary>
    /// Sway is read from the mesh, while the tests of carrying, aiming and recoil read the gun's
    /// own transform, so the two can be checked apart.
    /// </summary>
    Transform mesh => weapon.weaponSystemManager.weaponSettings.weaponMesh.Transform;

    public HandlingTests()
    {
        bearer = WeaponPoses.Bearer(Firearms.Pistol, new("", Aimed: true), default);
        Add(bearer);
        weapon = bearer.GetBelow<playerWeaponsManager>().weaponsList[0];
        body = bearer.GetBelow<Animator>();
        // Gives the gun time to settle, as tests take its position at their start for the aimed
        // pose.
        Run(1.5f);
    }

    /// <summary>
    /// The greater of the distances between a hand's bone and the place on the weapon meant for it,
    /// in metres. A limb other than LimbGoal.RightHand is measured at the left hand.
    /// </summary>
    float OffHands => weapon.thirdPersonWeaponInfo.handsInfo.Max(hand =>
        Vector3.Distance(body.GetBone(hand.limb == LimbGoal.RightHand ? Bone.RightHand : Bone.LeftHand).Position, hand.position.Position));

    [Fact]
    public void A_shot_throws_the_weapon_back_with_both_hands_on_it_and_it_returns()
    {
        var aimed = gun.LocalPosition;
        float farthest = 0;
        weapon.startRecoil(true);
        for (int i = 0; i < 25; i++)
        {
            RunFrame();
            // The gun is back in place by the end of the loop, so the kick can only be judged by
            // the farthest point on the way.
            farthest = MathF.Max(farthest, Vector3.Distance(aimed, gun.LocalPosition));
            // Checked in each frame, because hands that lag behind during the kick and catch up
            // later would pass a check at the end.
            Assert.True(OffHands < .015f, $"{OffHands} m off");
        }
        Assert.InRange(farthest, .02f, .08f);
        Assert.False(weapon.weaponOnRecoil);
        Assert.InRange(Vector3.Distance(aimed, gun.LocalPosition), 0, .001f);
    }

    [Fact]
    public void Who_holds_it_still_feels_no_kick_and_whoever_puts_it_away_ends_one()
    {
        var aimed = gun.LocalPosition;
        manager.pauseRecoilOnWeaponActive = true;
        weapon.startRecoil(true);
        RunFrame();
        // One frame is enough to tell, as the kick would already have moved the gun by then.
        Assert.Equal(aimed, gun.LocalPosition);

        manager.pauseRecoilOnWeaponActive = false;
        weapon.startRecoil(true);
        RunFrame();
        weapon.quickKeepWeaponThirdPerson();
        // Taken right after the weapon is put away. A recoil that still ran would pull the gun
        // from here during the next half second.
        var kept = gun.LocalPosition;
        Run(.5f);
        Assert.Equal((false, kept), (weapon.weaponOnRecoil, gun.LocalPosition));
    }

    /// <summary>
    /// Passes the same step once a frame. Callers set only look or movement, as the other state is
    /// filled in here, and passing Time.FrameTime as the duration gives exactly one frame.
    /// </summary>
    void Sway(IKWeaponSystem.swayStep step, float seconds)
    {
        // what a physics step passes
        for (float gone = 0; gone < seconds; gone += Time.FrameTime)
        {
            weapon.setWeaponSway(
                step with { onGround = true, canMove = true, isThirdPersonView = true, isFullBodyAwarenessActive = weapon.fullBodyAwarenessActive });
            RunFrame();
        }
    }

    [Fact]
    public void It_hangs_back_as_one_looks_about_bobs_with_the_steps_and_breathes_in_a_still_hand()
    {
        weapon.setFullBodyAwarenessActiveState(true);
        weapon.aimOrDrawWeaponThirdPerson(false);
        Run(1);
        Sway(new() { look = new(1, 0) }, .5f);
        // Looking towards positive x leaves the mesh behind on the negative side, by 5 to 20 mm.
        Assert.InRange(mesh.LocalPosition.X, -.02f, -.005f);

        // So slight a look must count as none, and the mesh comes back to its place.
        Sway(new() { look = new(.1f, 0) }, 1);
        Assert.InRange(mesh.LocalPosition.Length(), 0, .001f);

        float lowest = 0, highest = 0;
        for (int i = 0; i < 40; i++)
        {
            // One frame at a time, so that the highest and lowest points of the bob are both
            // caught. Only their distance counts, as the position at any single moment depends on
            // the phase.
            Sway(new() { movement = new(0, 1) }, Time.FrameTime);
            (lowest, highest) = (MathF.Min(lowest, mesh.LocalPosition.Y), MathF.Max(highest, mesh.LocalPosition.Y));
        }
        Assert.InRange(highest - lowest, .001f, .02f);

        // Breathing sets in late: after two seconds of standing still the mesh is at rest, and
        // only within the next two and a half does it leave its place by up to 6 mm.
        Sway(new(), 2);
        Assert.InRange(mesh.LocalPosition.Length(), 0, .0005f);
        Sway(new(), 2.5f);
        Assert.InRange(mesh.LocalPosition.Length(), .0005f, .006f);

        weapon.setWeaponSwayPausedState(true);
        var still = mesh.LocalPosition;
        Sway(new() { look = new(1, 0) }, .2f);
        // A pause freezes the mesh where it is, even in the middle of a breath, and doesn't bring
        // it back to rest.
        Assert.Equal(still, mesh.LocalPosition);
    }

    [Fact]
    public void From_within_the_head_it_is_carried_and_aimed_before_the_eyes()
    {
        var info = weapon.thirdPersonWeaponInfo;
        weapon.setFullBodyAwarenessActiveState(true);
        weapon.aimOrDrawWeaponThirdPerson(false);
        Run(1);
        AssertNear(info.FBAWalkPositionOffset);

        manager.aimModeInputPressed = true;
        weapon.aimOrDrawWeaponThirdPerson(true);
        Run(1);
        AssertNear(info.FBAAimPositionOffset);

        info.FBAAimInfoList.Add(new() { Name = "Low", FBAAimPositionOffset = new(.1f, 1.2f, .4f) });
        weapon.setNewFBAAimInfo("Low");
        // An unknown name must leave the choice as it was, so the gun still goes to the place of
        // "Low".
        weapon.setNewFBAAimInfo("Nothing");
        weapon.aimOrDrawWeaponThirdPerson(true);
        Run(1);
        AssertNear(new(.1f, 1.2f, .4f));

        // while it is aimed, the view may change as it likes
        weapon.updateWeaponWalkPositionToFullBodyAwarenessState(true);
        Run(.5f);
        AssertNear(new(.1f, 1.2f, .4f));

        void AssertNear(Vector3 place) => Assert.True(Vector3.Distance(gun.LocalPosition, place) < .002f, $"{gun.LocalPosition} instead of {place}");
    }

    [Fact]
    public void An_action_has_the_weapon_ride_in_one_hand_and_both_take_hold_again()
    {
        // The parent is kept as well, since the gun hangs from the hand during the action and has
        // to return to where it hung before.
        var (aimed, parent) = (gun.LocalPosition, gun.Parent);
        weapon.enableOrDisableIKOnWeaponsDuringAction(false);
        Run(.5f);
        Assert.True(weapon.actionActive);
        Assert.Equal(manager.rightHandMountPoint, gun.Parent);
        // With no weight on either hand the arms are free for the action, and the gun moves along
        // only because the right hand is its parent.
        Assert.All(weapon.thirdPersonWeaponInfo.handsInfo, hand => Assert.Equal(0, hand.HandIKWeight));

        weapon.enableOrDisableIKOnWeaponsDuringAction(true);
        Run(1);
        // All three flags must be down, as one left up would tell later calls that the hands are
        // still on their way.
        Assert.Equal((false, false, false, parent), (weapon.actionActive, weapon.moving, weapon.enableOrDisableIKOnWeaponsInProcess, gun.Parent));
        Assert.InRange(Vector3.Distance(gun.LocalPosition, aimed), 0, .002f);
        Assert.True(OffHands < .015f, $"{OffHands} m off");
    }

    [Fact]
    public void Whatever_comes_while_the_hands_take_hold_finds_both_on_the_weapon()
    {
        (Action Next, bool Held)[] interruptions =
        [
            (() => weapon.aimOrDrawWeaponThirdPerson(false), true), (() => weapon.startRecoil(true), true),
            (() => weapon.enableOrDisableIKOnWeaponsDuringAction(false), false), (weapon.quickKeepWeaponThirdPerson, false),
        ];
        foreach (var (next, held) in interruptions)
        {
            // Each round starts from a drawn, aimed weapon again, because the last one may have
            // left it put away or hanging from the hand.
            weapon.quickDrawWeaponThirdPerson();
            manager.IKManager.quickDrawWeaponState(weapon.thirdPersonWeaponInfo);
            weapon.aimOrDrawWeaponThirdPerson(true);
            Run(1);
            weapon.enableOrDisableIKOnWeaponsDuringAction(false);
            Run(.5f);
            weapon.enableOrDisableIKOnWeaponsDuringAction(true);
            // Short enough to catch the hands between their free state and full hold.
            Run(.05f);
            next();
            Run(1);
            // Two or none: a single hand left on the weapon fails in both cases.
            Assert.Equal(held ? 2 : 0, weapon.thirdPersonWeaponInfo.handsInfo.Count(hand => hand.HandIKWeight == 1));
            if (!held) Assert.NotEqual(weapon.Transform, gun.Parent);
            // Clears what the round may have left, so that the next one can begin an action of its
            // own.
            weapon.setActionActiveState(false);
        }
    }

    /// <summary>Before the eyes, which look ahead from the height of a man.</summary>
    void LookFromWithin()
    {
        weapon.quickKeepWeaponThirdPerson();
        manager.firstPersonActive = true;
        // The constructor left the weapon aimed in third person, and that state has to go before
        // the view from within begins.
        manager.aimingInThirdPerson = false;
        weapon.weaponSystemManager.setWeaponAimState(false, false);
        Run(.5f);
        weapon.Transform.SetParent(manager.mainCameraTransform, keepWorldPose: false);
        // With no offset from the camera, the local poses of the first person info are places
        // before the eyes.
        weapon.Transform.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        // Inactive at first, so that a test can see the drawing switch them on.
        weapon.firstPersonArms = new("Arms") { Active = false };
        Add(weapon.firstPersonArms);
    }

    [Fact]
    public void In_first_person_it_comes_before_the_eyes_with_arms_of_its_own()
    {
        LookFromWithin();
        var info = weapon.firstPersonWeaponInfo;
        weapon.drawOrKeepWeaponFirstPerson(true);
        // Right after the call the gun is only on its way: the arms show at once, but
        // carryingWeapon waits for its arrival.
        Assert.True(weapon is { moving: true, carryingWeapon: false, firstPersonArms.Active: true });
        float drawn = Until(() => weapon.carryingWeapon);
        AssertAt(info.walkPosition);

        weapon.aimOrDrawWeaponFirstPerson(true);
        Run(.5f);
        AssertAt(info.aimPosition);
        weapon.startRecoil(false);
        RunFrame();
        // The kick goes towards the eyes, so one frame later z is less than in the aimed pose.
        Assert.True(gun.LocalPosition.Z < info.aimPosition.LocalPosition.Z);
        Run(.5f);
        AssertAt(info.aimPosition);

        weapon.aimOrDrawWeaponFirstPerson(false);
        Run(.5f);
        weapon.drawOrKeepWeaponFirstPerson(false);
        Assert.True(Until(() => !weapon.carryingWeapon) > drawn * 1.5f, "It is put away as fast as it is drawn");
        Assert.False(weapon.firstPersonArms.Active || mesh.SceneObject.Active);
        AssertAt(info.keepPosition);

        weapon.drawOrKeepWeaponFirstPerson(true);
        Run(.1f);
        // Breaks off a drawing that has barely begun. The second that follows would show if the
        // drawing went on and brought the gun back up.
        weapon.quickKeepWeaponFirstPerson();
        Run(1);
        Assert.False(weapon.carrying || weapon.carryingWeapon || weapon.moving || weapon.drawingWeaponInProcess);
        AssertAt(info.keepPosition);

        void AssertAt(Transform pose) => Assert.InRange(Vector3.Distance(pose.LocalPosition, gun.LocalPosition), 0, .001f);

        // Lets scenes run until the condition holds, with 5 as the limit, and returns the scene
        // time that took.
        static float Until(Func<bool> condition)
        {
            float since = Time.Now;
            RunUntil(condition, 5);
            return Time.Now - since;
        }
    }

    [Fact]
    public void Before_the_eyes_each_of_a_pair_keeps_to_its_side_and_is_turned_aslant_to_load_it()
    {
        LookFromWithin();
        var info = weapon.firstPersonWeaponInfo;
        weapon.setUsingDualWeaponState(true);
        foreach (bool right in (bool[])[true, false])
        {
            var side = right ? info.rightHandDualWeaopnInfo : info.leftHandDualWeaponInfo;
            weapon.setUsingRightHandDualWeaponState(right);
            weapon.drawOrKeepWeaponFirstPerson(true);
            Run(1);
            var carried = gun.LocalPosition;
            // Each gun is held farther out than a single one. With the single gun at x = .1, the
            // right one would have to be beyond .1 and the left one beyond -.1.
            Assert.True(right ? carried.X > info.walkPosition.LocalPosition.X : carried.X < -info.walkPosition.LocalPosition.X);

            weapon.reloadWeaponFirstPerson();
            // Half the duration in, the gun should be at its slant, between 25 and 50 degrees. The
            // full duration that follows makes one and a half, so the reload is surely over by
            // then.
            Run(side.reloadDuration / 2);
            Assert.True(weapon.isReloadingWeapon());
            Assert.InRange(Quaternion.Angle(gun.LocalRotation, side.walkPosition.LocalRotation), 25, 50);
            Run(side.reloadDuration);
            Assert.False(weapon.isReloadingWeapon());
            Assert.InRange(Vector3.Distance(carried, gun.LocalPosition), 0, .001f);
        }
    }

    [Fact]
    public void A_blow_hurts_and_pushes_whoever_stands_there_once_and_spares_its_owner()
    {
        LookFromWithin();
        var info = weapon.firstPersonWeaponInfo;
        info.useMeleeAttack = true;
        (info.meleeAttackStartMovementSpeed, info.meleeAttackEndMovementSpeed) = (8, 5);
        info.meleeAttackDamageAmount = 10;
        (info.useCustomMeleeAttackLayer, info.customMeleeAttackLayer) = (true, Layers.Everything);
        (info.meleeAttackRaycastDistance, info.meleeAttackRaycastRadius) = (1.4f, .4f);
        info.applyMeleeAtackForce = true;
        (info.meleeAttackForceAmount, info.meleeAttackForceMode) = (3, ForceMode.Impulse);
        health own = new(), hurt = new();
        manager.SceneObject.Add(own);
        // Part of the owner, and nearer than the crate, whose front is at z = .95. The blow meets
        // the owner first and must go on without harming him.
        manager.SceneObject.Add(new SphereCollider { Center = new(0, 1.6f, .75f), Radius = .1f });
        Body crate = new() { Mass = 10, UseGravity = false };
        // Two colliders share one health, so a blow that counts colliders would take 20 instead of
        // 10.
        Add(new("Crate") { Position = new(0, 1.6f, 1.2f), Parts = [crate, new BoxCollider { Size = new(.5f) }, new BoxCollider { Size = new(.4f) }, hurt] });
        weapon.drawOrKeepWeaponFirstPerson(true);
        Run(1);

        weapon.walkOrMeleeAttackWeaponPosition();
        Assert.True(weapon.meleeAtacking);
        // A second call while the blow is under way must not add another one.
        weapon.walkOrMeleeAttackWeaponPosition();
        Run(.2f);
        Assert.Equal(hurt.maxHealthAmount - 10, hurt.healthAmount);
        Assert.Equal(own.maxHealthAmount, own.healthAmount);
        // The range fits a single push: one that gives at least 2 would go past 3.1 if it were
        // given twice.
        Assert.InRange(crate.Velocity.Z, 2, 3.1f);
        Run(1);
        Assert.False(weapon.meleeAtacking);

        weapon.walkOrMeleeAttackWeaponPosition();
        RunFrame();
        weapon.quickKeepWeaponFirstPerson();
        // Putting the weapon away ends the blow at once, with no frame in between.
        Assert.False(weapon.meleeAtacking);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_blow_that_is_cut_short_is_not_the_last_one(bool held)
    {
        LookFromWithin();
        var info = weapon.firstPersonWeaponInfo;
        info.useMeleeAttack = true;
        (info.meleeAttackStartMovementSpeed, info.meleeAttackEndMovementSpeed) = (8, 5);
        weapon.drawOrKeepWeaponFirstPerson(true);
        Run(1);
        weapon.walkOrMeleeAttackWeaponPosition();
        RunFrame();
        // The blow must end both when the weapon alone is switched off and when the whole bearer
        // is.
        var off = held ? bearer : weapon.SceneObject;
        off.Active = false;
        RunFrame();
        off.Active = true;
        RunFrame();
        // Has to hold before the second blow, or the last assertion would pass on what the first
        // one left behind.
        Assert.False(weapon.meleeAtacking);
        weapon.walkOrMeleeAttackWeaponPosition();
        Assert.True(weapon.meleeAtacking);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_weapon_that_is_hidden_on_its_way_goes_on_as_it_comes_back(bool held)
    {
        (Action Begin, bool Drawn, bool Aimed)[] ways =
        [
            (() => weapon.aimOrDrawWeaponThirdPerson(false), true, false), (() => weapon.aimOrDrawWeaponThirdPerson(true), true, true),
            (() => weapon.drawOrKeepWeaponThirdPerson(false), false, false),
        ];
        var off = held ? bearer : weapon.SceneObject;
        foreach (var (begin, drawn, aimed) in ways)
        {
            begin();
            // Leaves the gun between two poses, so switching it off now breaks a movement that
            // still has to be finished.
            Run(.05f);
            off.Active = false;
            RunFrame();
            off.Active = true;
            RunUntil(() => !weapon.moving, 3);
            Assert.Equal((drawn, drawn, aimed), (weapon.carrying, weapon.carryingWeapon, weapon.aiming));
            var info = weapon.thirdPersonWeaponInfo;
            // Away, aimed or carried: the flags and the place have to agree, since flags set
            // without the movement would leave the gun halfway.
            var place = !drawn ? info.keepPosition : aimed ? info.aimPosition : info.walkPosition;
            Assert.InRange(Vector3.Distance(gun.LocalPosition, place.LocalPosition), 0, .01f);
        }
    }

    [Fact]
    public void From_within_the_head_it_rises_with_a_jump_sinks_as_one_lands_and_comes_back()
    {
        weapon.setFullBodyAwarenessActiveState(true);
        weapon.aimOrDrawWeaponThirdPerson(false);
        Run(1);
        var info = weapon.thirdPersonWeaponInfo;
        Jump(false);
        Assert.InRange(Vector3.Distance(gun.LocalPosition, info.FBAJumpStartPositionOffset), 0, .001f);
        Jump(true);
        Assert.InRange(Vector3.Distance(gun.LocalPosition, info.FBAJumpEndPositionOffset), 0, .001f);
        // Nothing is called here: the gun must find its way back from the landing pose by itself.
        Run(1);
        Assert.False(weapon.jumpingOnProcess);
        Assert.InRange(Vector3.Distance(gun.LocalPosition, info.FBAWalkPositionOffset), 0, .001f);

        // The two flags are opposites and go together with playerOnGround, so rising and landing
        // are never reported at once.
        void Jump(bool lands)
        {
            manager.playerManager.playerOnGround = lands;
            (weapon.playerOnJumpStart, weapon.playerOnJumpEnd) = (!lands, lands);
            Run(.45f);
        }
    }

    [Fact]
    public void A_change_of_view_that_finds_the_hands_free_is_forgotten_before_the_next_action()
    {
        // The pause frees the hands before the view changes, so that change has nothing to
        // release. If it were remembered, the action below would be taken for already begun.
        weapon.setIKPausedOnHandsActiveState(true);
        weapon.enableOrDisableIKOnHandsFromFBAStateChange(false);
        weapon.setIKPausedOnHandsActiveState(false);
        weapon.enableOrDisableIKOnWeaponsDuringAction(false);
        Run(.5f);
        Assert.True(weapon.actionActive);
    }

    /// <summary>
    /// The place is meant in the space of the parent, as callers pass local positions.
    /// </summary>
    Transform Mark(Transform below, Vector3 place)
    {
        SceneObject mark = new("Mark") { Position = place };
        below.SceneObject.Add(mark);
        return mark.Transform;
    }

    /// <summary>
    /// Three ways of holding it: in both hands, hanging from one hand while it isn't aimed, and
    /// before the eyes.
    /// </summary>
    [Theory, InlineData(false, false), InlineData(false, true), InlineData(true, false)]
    public void It_is_held_up_for_its_attachments_and_lowered_again(bool fromWithin, bool restsInHand)
    {
        weapon.aimOrDrawWeaponThirdPerson(false);
        if (fromWithin) LookFromWithin();
        else if (restsInHand) weapon.setDeactivateIKIfNotAimingState(true);
        if (fromWithin) weapon.drawOrKeepWeaponFirstPerson(true);
        else if (restsInHand)
        {
            // The new setting shows when the weapon is lowered, so it is aimed once and lowered
            // again.
            weapon.aimOrDrawWeaponThirdPerson(true);
            Run(1);
            weapon.aimOrDrawWeaponThirdPerson(false);
        }
        Run(1.5f);
        var (carried, holder) = (gun.LocalPosition, gun.Parent);
        var info = fromWithin ? weapon.firstPersonWeaponInfo : weapon.thirdPersonWeaponInfo;
        info.editAttachmentPosition = Mark(weapon.Transform, carried + new Vector3(0, .1f, .05f));
        // A gun in the hand has its local position relative to the hand, which means nothing below
        // the weapon. The mark is therefore set from the walk pose.
        if (restsInHand) info.editAttachmentPosition.LocalPosition = info.walkPosition.LocalPosition + new Vector3(0, .1f, .05f);
        info.leftHandParent = Mark(gun, default);
        info.leftHandEditPosition = Mark(fromWithin ? info.leftHandParent : gun, new(-.2f, 0, 0));
        info.leftHandMesh = Mark(info.leftHandParent, default).SceneObject;
        var hand = info.leftHandMesh.Transform;
        // Moved off its place, as sway would do, to show that the mesh is brought back to the
        // middle for editing.
        mesh.LocalPosition = new(.02f, 0, 0);

        weapon.enableOrDisableEditAttachment(true);
        RunFrame();
        Assert.True(weapon.moving);
        Run(1.5f);
        // Whatever held it before, the gun hangs below the weapon while it is edited.
        Assert.Equal((false, weapon.Transform), (weapon.moving, gun.Parent));
        Assert.InRange(Vector3.Distance(info.editAttachmentPosition.Position, gun.Position), 0, .011f);
        Assert.InRange(mesh.LocalPosition.Length(), 0, .011f);
        if (!restsInHand) Assert.InRange(Vector3.Distance(info.leftHandEditPosition.Position, hand.Position), 0, .011f);

        weapon.enableOrDisableEditAttachment(false);
        Run(1.5f);
        // It has to go back to its former holder, which need not be the weapon itself.
        Assert.Equal((false, holder), (weapon.moving, gun.Parent));
        if (!restsInHand) Assert.InRange(Vector3.Distance(carried, gun.LocalPosition), 0, .011f);
        Assert.InRange(Vector3.Distance(info.leftHandParent.Position, hand.Position), 0, .011f);

        weapon.quickEnableOrDisableEditAttachment(true);
        // No frame passes here, so the quick way must place the gun within the call.
        Assert.Equal(info.editAttachmentPosition.Position, gun.Position);
        weapon.stopEditAttachment();
        // Stopping must also give the left hand back to its parent without an offset, as no
        // movement follows to do it.
        Assert.Equal((false, info.leftHandParent, default), (weapon.editingAttachments, hand.Parent, hand.LocalPosition));
    }

    [Fact]
    public void A_second_grip_holds_the_left_hand_until_it_is_taken_off()
    {
        // Each view gets a hand of its own, at the gun's origin, so both infos have one to move.
        foreach (var info in (IKWeaponInfo[])[weapon.thirdPersonWeaponInfo, weapon.firstPersonWeaponInfo]) info.leftHandMesh = Mark(gun, default).SceneObject;
        var hand = weapon.thirdPersonWeaponInfo.leftHandMesh.Transform;
        var grip = Mark(gun, new(0, -.05f, .2f));
        weapon.setUsingSecondPositionHandState(true);
        weapon.setNewSecondPositionHandTransformThirdPerson(grip);
        Assert.Equal(grip.LocalPosition, hand.LocalPosition);

        weapon.setUsingSecondPositionHandState(false);
        // Checking the hands once the second grip is off has to bring the hand back to where it
        // was before.
        weapon.checkHandsPosition();
        Assert.Equal(Vector3.Zero, hand.LocalPosition);
    }
}
