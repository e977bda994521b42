/*
 * Puts a character through actions: scripted animations that take control away and give it back.
 * Make builds an actionSystem with one record, and Offer also hands it to the player, whose
 * playerActionSystem plays it. Start and end write to the shared story, which AssertStory compares
 * and empties. State turns what an action may change into one text, so that a test can compare
 * before and after. Time passes through Run and RunUntil, and the lengths given there are chosen
 * around the record's duration of 1 s.
 */
namespace HollowHunt.Tests;

public class ActionTests : SceneTest
{
    readonly playerController who = new();
    /// <summary>
    /// What happened, in order. The listeners add to it, and a check with AssertStory begins it
    /// anew.
    /// </summary>
    readonly List<string> story = [];
    /// <summary>
    /// Read anew at each use, because the field initializers run before the template has fitted the
    /// character out.
    /// </summary>
    playerActionSystem player => who.mainPlayerActionSystem;
    playerCamera view => (playerCamera)who.playerCameraManager;

    public ActionTests()
    {
        Add(new("Ground") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(100, 1, 100) }] });
        Add(PlayerTemplate.Make(who, fromBehind: true));
        // Gives the character time to settle on the ground, so that a State taken at the start of
        // a test is one of rest.
        Run(.5f);
    }

    /// <summary>Something to do at a place, with one record.</summary>
    actionSystem Offer(string name, Action<actionSystem.actionInfo> change = null, Action<actionSystem> changeAction = null)
    {
        var action = Make(name, change);
        // Settings of the action itself are changed here, after its record but before it is
        // offered, since the offer may already begin it.
        changeAction?.Invoke(action);
        action.setPlayerActionActive(who.SceneObject);
        return action;
    }

    /// <summary>
    /// Unless changed, the record plays for 1 s without waiting for the button and then releases
    /// the character. The change runs after the defaults and can replace each of them.
    /// </summary>
    actionSystem Make(string name, Action<actionSystem.actionInfo> change = null)
    {
        actionSystem.actionInfo info = new()
        {
            Name = name, useActionName = true, actionName = "Greet", animationDuration = 1, useInteractionButtonToActivateAnimation = false,
            resumePlayerAfterAction = true
        };
        change?.Invoke(info);
        actionSystem action = new() { actionInfoList = [info], useEventsOnStartEndAction = true };
        action.eventOnStartAction.AddListener(() => story.Add(name));
        action.eventOnEndAction.AddListener(() => story.Add($"{name} ends"));
        Add(new(name) { action });
        return action;
    }

    /// <summary>
    /// Emptying the story means that the next check names just what came after this one.
    /// </summary>
    void AssertStory(string expected)
    {
        Assert.Equal(expected, string.Join(", ", story));
        story.Clear();
    }

    [Fact]
    public void An_action_is_played_on_its_spot_and_the_character_given_back_as_it_was()
    {
        var spot = Add(new("Spot") { Position = new(1.5f, 0, 2), Angles = new(0, 90, 0) }).Transform;
        // Taken before the offer, because that already takes control away.
        string before = State();
        Vector3 began = default;
        var action = Offer("Sit down", info =>
        {
            (info.setPlayerFacingDirection, info.playerFacingDirectionTransform) = (true, spot);
            info.usePositionToAdjustPlayer = true;
            (info.positionToAdjustPlayer, info.adjustPlayerPositionSpeed) = (spot, 4);
            // Each of these switches takes something from the player, and State shows whether it
            // came back.
            info.pausePlayerActionsInput = true;
            info.pausePlayerCameraActionsInput = info.pausePlayerCameraRotationInput = info.pauseInteractionButton = true;
            info.disablePlayerGravity = true;
            info.disablePlayerCollider = info.pauseStrafeState = info.disableDamageReactionDuringAction = true;
            info.useNewCameraStateOnActionStart = true;
            info.newCameraStateNameOnActionStart = "Move Away";
            info.setPreviousCameraStateOnActionEnd = true;
            (info.useEventInfoList, info.eventInfoList) = (true, [new()]);
            // This event has no delay, so it notes where the character stands as the animation
            // begins.
            info.eventInfoList[0].eventToUse.AddListener(() => began = who.Transform.Position);
        });
        Assert.True(who.actionActive);
        // The stick is pushed forward through the whole action, to show that it has no effect
        // until the end.
        who.playerInput.overrideInputValues(0, 1, true);
        RunUntil(() => player.playingAnimation, 4);
        Assert.InRange(Vector3.Distance(began, spot.Position), 0, .03f);
        Assert.InRange(Quaternion.Angle(who.Transform.Rotation, spot.Rotation), 0, 2);
        // Makes sure that the action did change something; otherwise the equality at the end would
        // prove nothing.
        Assert.NotEqual(before, State());
        Assert.Equal("Move Away", view.currentStateName);

        // Still within the 1 s of animation: he is held on the spot although the stick is pushed.
        Run(.9f);
        Assert.True(who.actionActive);
        Assert.InRange(Vector3.Distance(who.Transform.Position, spot.Position), 0, .1f);
        who.playerInput.overrideInputValues(0, 0, false);
        Run(.3f);
        Assert.Equal(before, State());
        AssertStory("Sit down, Sit down ends");
        // The same push that did nothing before has to move him now.
        who.playerInput.overrideInputValues(0, 1, true);
        Run(1);
        Assert.True(Vector3.Distance(who.Transform.Position, spot.Position) > .8f);
    }

    /// <summary>
    /// A text instead of single checks, so that a failed comparison shows which value differs. What
    /// an action newly learns to pause should be added here, or its return goes unnoticed.
    /// </summary>
    string State() => string.Join(' ',
        who.canMove, who.playerActionsInputEnabled, who.actionActive, who.crouching, who.mainCollider.IsTrigger,
        who.checkOnGroungPaused, who.applyRootMotionAlwaysActive, who.lookAlwaysInCameraDirection, who.headTrackCanBeUsed, who.physicMaterialAssigmentPaused,
        who.update2_5dClampedPositionPaused, view.cameraCanRotate, view.cameraActionsInputEnabled, view.pausePlayerCameraViewChange,
        view.moveCameraPositionWithMouseWheelActive, view.currentStateName, ((health)who.healthManager).isDamageReactionPaused(),
        who.headBobManager.headBobCanBeUsed, who.animator.GetBool("Action Active"));

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(false, false)]
    public void Whoever_looks_out_of_the_body_does_so_again_afterwards(bool leavesBody, bool hangsOnHead)
    {
        // Switches to the view from inside the body, which is checked below before the action
        // begins.
        view.changeCameraView();
        Run(.5f);
        // Adds to State what matters in this view, including the parent of the camera pivot, which
        // shows whether the camera hangs where it did.
        string EyeState() => string.Join(' ', State(), view.fullBodyAwarenessActive, who.fullBodyAwarenessActive, view.pivotCameraTransform.Parent.Name,
            view.playerCameraTransformFollowsPlayerTransformRotationOnFBA,
            view.ignorePlayerRotationToCameraOnFBA, view.ignoreHorizontalCameraRotationOnFBA, view.ignoreVerticalCameraRotationOnFBA,
            view.ignorePivotCameraCollisionActive);
        string before = EyeState();
        Assert.True(view.fullBodyAwarenessActive);
        Offer("Look", info =>
        {
            info.playerCameraTransformFollowsPlayerTransformRotationOnFBA = true;
            info.ignorePlayerRotationToCameraOnFBA = info.resetCameraRotationForwardOnFBA = true;
            info.ignoreHorizontalCameraRotationOnFBA = true;
            info.ignoreVerticalCameraRotationOnFBA = info.ignorePivotCameraCollision = true;
            (info.useExtraFollowTransformPositionOffsetActiveFBA, info.currentExtraFollowTransformPositionOffsetFBA) = (true, new(0, .2f, 0));
        }, action => (action.changeCameraViewToThirdPersonOnActionOnFullBodyAwareness, action.keepCameraRotationToHeadOnFullBodyAwareness) =
            (leavesBody, hangsOnHead));
        Run(.5f);
        Assert.NotEqual(before, EyeState());
        // The view from the body is left during the action in the first case and kept in the other
        // two.
        Assert.Equal(!leavesBody, view.fullBodyAwarenessActive);
        // That is 2 s after the offer, enough for the animation of 1 s and the way back of the
        // camera.
        Run(1.5f);
        Assert.False(who.actionActive);
        Assert.Equal(before, EyeState());
    }

    [Fact]
    public void Of_the_actions_that_are_offered_meanwhile_the_last_one_is_played_next()
    {
        Offer("First");
        Run(.3f);
        Offer("Second");
        // There is one place for a waiting action. Third takes it from Second, which is therefore
        // missing from the story.
        Offer("Third");
        AssertStory("First");
        Run(2.5f);
        AssertStory("First ends, Third, Third ends");
    }

    [Fact]
    public void The_end_of_one_action_may_begin_the_next()
    {
        string before = State();
        var next = Make("Next");
        var first = Offer("First", info => info.destroyActionOnEnd = true);
        // The next action begins from within the end of the first. The first must not release the
        // character after that, though its own record says so.
        first.eventOnEndAction.AddListener(() => next.setPlayerActionActive(who.SceneObject));
        Run(1.7f);
        AssertStory("First, First ends, Next");
        // The action that ended is destroyed and so compares equal to null, while the character is
        // held by the next one.
        Assert.Equal((true, false, true), (who.actionActive, who.canMove, first == null));
        Run(1);
        AssertStory("Next ends");
        Assert.Equal(before, State());
    }

    [Fact]
    public void A_place_that_is_gone_still_lets_the_character_go()
    {
        var first = Offer("First");
        Offer("Second");
        Run(.3f);
        // The place vanishes in the middle of its action. Its end must still be told and the
        // waiting action begun, or the character would stay held for good.
        first.SceneObject.Destroy();
        Run(1.2f);
        AssertStory("First, First ends, Second");
        Run(1.2f);
        Assert.Equal((false, true), (who.actionActive, who.canMove));
    }

    /// <summary>
    /// The right may name the action or its category. The event for an interruption is expected
    /// with the category and not with the name.
    /// </summary>
    [Theory]
    [InlineData("Name", true, false)]
    [InlineData("Category", true, true)]
    [InlineData("Other name", false, false)]
    public void Only_who_has_the_right_interrupts(string right, bool interrupts, bool tellsIt)
    {
        Offer("First", null, a =>
        {
            (a.categoryName, a.useEventOnInterruptedAction) = ("Quiet", true);
            a.eventOnInterruptedAction.AddListener(() => story.Add("interrupted"));
        });
        Run(.3f);
        AssertStory("First");
        // The running action is called First and belongs to Quiet. Each case fills the lists so
        // that one of them matches or none does.
        Offer("Second", null, a =>
        {
            (a.canInterruptOtherActionActive, a.useCategoryToCheckInterrupt) = (true, right == "Category");
            (a.actionListToInterrupt, a.actionCategoryListToInterrupt) = ([right == "Name" ? "First" : "Else"], ["Quiet"]);
        });
        // An interrupted action does not report its end, so no "First ends" is expected here.
        AssertStory(string.Join(", ", ((string[])[tellsIt ? "interrupted" : "", interrupts ? "Second" : ""]).Where(s => s != "")));
        Run(2.5f);
        Assert.False(who.actionActive);
        Assert.True(who.canMove);
    }

    [Theory]
    [InlineData("far", false)]
    [InlineData("turned away", false)]
    [InlineData("either way", true)]
    [InlineData("crouching", false)]
    [InlineData("in the air", false)]
    [InlineData("standing still", false)]
    [InlineData("walking", true)]
    public void Who_may_not_begin_is_refused(string how, bool plays)
    {
        if (how == "crouching") who.setCrouchState(true);
        if (how == "in the air") who.inputJump();
        if (how == "walking") who.playerInput.overrideInputValues(0, 1, true);
        // The jump gets less time, so that the offer comes while he is still in the air.
        Run(how == "in the air" ? .15f : .3f);
        // The rows turn on these settings: no distance is below -1, so "far" is refused wherever
        // he stands. A place turned by 170 degrees is beyond the limit of 30, but counted from the
        // opposite side it is 10 degrees off and allowed.
        Offer("Look", info =>
        {
            info.checkPlayerToNotCrouch = true;
            // Movement is asked for in the last two rows alone, which differ in whether the stick
            // is pushed.
            info.checkConditionsToStartActionOnUpdate = info.playerMovingToStartAction = how is "standing still" or "walking";
        }, action =>
        {
            (action.useMinDistanceToActivateAction, action.minDistanceToActivateAction) = (true, how == "far" ? -1 : 3);
            (action.useMinAngleToActivateAction, action.minAngleToActivateAction) = (true, 30);
            action.checkOppositeAngle = how == "either way";
            if (how is "turned away" or "either way") action.actionTransform = Add(new("Behind") { Angles = new(0, 170, 0) }).Transform;
        });
        Run(.1f);
        // A refusal must also leave the character free to move, not held by an action that never
        // began.
        Assert.Equal((plays, !plays), (who.actionActive, who.canMove));
    }

    [Fact]
    public void What_is_done_in_the_air_ends_after_a_long_fall_and_not_at_once()
    {
        Run(1);
        // From 40 m up he falls about 5 m in the second this test takes, so he does not land
        // meanwhile.
        who.Transform.Position = new(0, 40, 0);
        Run(.2f);
        Offer("Wave", info =>
        {
            info.checkIfPlayerOnGround = false;
            info.actionCanHappenOnAir = true;
            // Long enough that the end can come from the fall and not from the animation.
            info.animationDuration = 9;
            (info.stopActionIfPlayerIsOnAir, info.delayToStopActionIfPlayerIsOnAir) = (true, .8f);
        });
        // At .3 s the limit of .8 s has not been reached; half a second later it has.
        Run(.3f);
        Assert.True(who.actionActive);
        Run(.5f);
        Assert.False(who.actionActive);
    }

    [Theory]
    [InlineData("turning")]
    [InlineData("stepping")]
    [InlineData("waiting")]
    [InlineData("playing")]
    public void A_stopped_action_leaves_nothing_behind(string when)
    {
        string before = State();
        // Each phase is made long enough to be caught after .4 s: a turn of 170 degrees, 3 m at a
        // speed of 1, a wait of 2 s or the animation itself.
        var spot = Add(new("Spot") { Position = new(0, 0, 3), Angles = new(0, when == "turning" ? 170 : 0, 0) }).Transform;
        Offer("Work", info =>
        {
            (info.setPlayerFacingDirection, info.playerFacingDirectionTransform) = (when == "turning", spot);
            info.usePositionToAdjustPlayer = when == "stepping";
            (info.positionToAdjustPlayer, info.adjustPlayerPositionSpeed) = (spot, 1);
            info.delayToPlayAnimation = when == "waiting" ? 2 : 0;
            (info.useEventInfoList, info.useEventIfActionStopped) = (true, true);
            // Both events are still due when the action is stopped. The first must then stay away,
            // while the second is marked to come all the same.
            info.eventInfoList = [new() { delayToActivate = .6f }, new() { delayToActivate = .8f, callThisEventIfActionStopped = true }];
            info.eventIfActionStopped.AddListener(() => story.Add("stopped"));
            info.eventInfoList[0].eventToUse.AddListener(() => story.Add("too late"));
            info.eventInfoList[1].eventToUse.AddListener(() => story.Add("in any case"));
        });
        Run(.4f);
        // Shows that the stop really falls into the phase named by the row; while waiting, none of
        // the three is true.
        Assert.Equal((when == "turning", when == "stepping", when == "playing"),
            (player.rotatingTowardFacingDirection, player.usePositionToAdjustPlayerActive, player.playingAnimation));
        player.stopAllActions();
        // Three seconds later he must be where he was stopped: no step or turn may go on.
        var at = who.Transform.Position;
        Run(3);
        Assert.Equal(before, State());
        Assert.InRange(Vector3.Distance(at, who.Transform.Position), 0, .1f);
        Assert.Equal("Grounded", StateName());
        // The end is told even for a stopped action, before the event for the stop and the one
        // that comes in any case.
        AssertStory("Work, Work ends, stopped, in any case");
    }

    /// <summary>
    /// Finds the name by comparing hashes. A state outside these three makes First throw, which
    /// fails the test.
    /// </summary>
    string StateName() => new[] { "Grounded", "Greet", "Stagger" }.First(name => who.animator.CurrentState().Id == Animator.Hash(name));

    [Fact]
    public void Records_follow_each_other_and_may_wait_for_the_next_request()
    {
        var action = Make("First");
        var (first, second) = (action.actionInfoList[0], new actionSystem.actionInfo
        {
            Name = "Second", animationDuration = .5f, resumePlayerAfterAction = true, resetActionIndexAfterComplete = true, removeActionOnEnd = true
        });
        action.actionInfoList.Add(second);
        first.resumePlayerAfterAction = false;
        // After its animation the first record moves the index on but waits for a request, and
        // since it does not resume the player he stays held in between.
        first.increaseActionIndexAfterComplete = first.waitForNextPlayerInteractionButtonPress = true;
        action.setPlayerActionActive(who.SceneObject);
        Run(2);
        // The animation of 1 s has long ended, yet the name is still that of the first record.
        Assert.Equal((true, "First"), (who.actionActive, player.currentActionName));
        player.playCurrentAnimation();
        Run(.3f);
        Assert.Equal((true, "Second"), (who.actionActive, player.currentActionName));
        Run(.5f);
        // The second record lasts .5 s. At its end it frees the character, sets the index back and
        // takes the action off the player, which empties the list.
        Assert.Equal((false, "", 0), (who.actionActive, player.currentActionName, action.playerList.Count));
    }

    /// <summary>
    /// Taken singly, the delays count from the beginning, and two events come together at .5. Added
    /// up they give .2, .2 + .5 = .7 and .7 + .5 = 1.2.
    /// </summary>
    [Theory]
    [InlineData(false, .2f, .5f, .5f)]
    [InlineData(true, .2f, .7f, 1.2f)]
    public void Events_come_at_their_time_or_after_each_other(bool afterEachOther, params float[] expected)
    {
        List<float> times = [];
        Offer("Ring", info =>
        {
            info.animationDuration = 2;
            info.useEventInfoList = true;
            info.useAccumulativeDelay = afterEachOther;
            info.ignoreAnimationTransitionCheck = true;
            foreach (float delay in new[] { .2f, .5f, .5f })
            {
                actionSystem.eventInfo ring = new() { delayToActivate = delay };
                // The record is filled in right before the offer, within the same frame, so this
                // is also the time the action begins.
                float began = Time.Now;
                ring.eventToUse.AddListener(() => times.Add(Time.Now - began));
                info.eventInfoList.Add(ring);
            }
        });
        Run(1.5f);
        Assert.Equal(3, times.Count);
        // An event may come a few frames late, but early by no more than a rounding error.
        for (int i = 0; i < 3; i++) Assert.InRange(times[i], expected[i] - .001f, expected[i] + .06f);
    }

    [Fact]
    public void Whoever_died_in_an_action_can_move_when_revived()
    {
        // Lasts 5 s, so that death comes in the middle of it.
        Offer("Rest", info => (info.pausePlayerCameraRotationInput, info.animationDuration) = (true, 5));
        Run(.5f);
        applyDamage.killCharacter(who.SceneObject);
        Run(1);
        Assert.False(who.actionActive);
        applyDamage.resurrectCharacter(who.SceneObject);
        RunUntil(() => !who.isDead, 8);
        Run(.5f);
        // The action took away movement and the turning of the camera. Both have to be back,
        // although it did not reach its end.
        Assert.Equal((true, true), (who.canMove, view.cameraCanRotate));
    }

    [Fact]
    public void An_area_offers_its_action_once_to_each_and_takes_it_back()
    {
        // With the button required, an offer does not begin the action but waits in the player's
        // hands.
        var action = Make("Sit", info => info.useInteractionButtonToActivateAnimation = true);
        action.useEventsOnPlayerInsideOutside = true;
        action.eventOnPlayerInside.AddListener(() => story.Add("inside"));
        action.eventOnPlayerOutside.AddListener(() => story.Add("outside"));
        SceneObject other = Add(new("Other"));
        // The same character enters twice. The list must hold him once, which makes 2 with the
        // other, and the story has a single "inside".
        foreach (var character in new[] { who.SceneObject, other, who.SceneObject }) action.setPlayerActionActive(character);
        Assert.Equal(("Sit", 2), (player.currentActionName, action.playerList.Count));
        action.setPlayerActionDeactivate(who.SceneObject);
        // The offer was taken back, so the button has nothing to play.
        player.playCurrentAnimation();
        Assert.False(who.actionActive);
        action.disableAction();
        AssertStory("inside, outside");
    }

    /// <summary>
    /// The near face of the wall is at z = 2, and the slide is to stop .6 m before it. Without a
    /// wall it goes the full 3 m, which takes .75 s at a speed of 4.
    /// </summary>
    [Theory]
    [InlineData(2, 1.4f)]
    [InlineData(0, 3)]
    public void A_slide_ends_before_a_wall(float wall, float expected)
    {
        // The centre is set back by half the wall's depth, so that the number in the row is the
        // position of its near face.
        if (wall > 0) Add(new("Wall") { Position = new(0, 1, wall + .5f), Parts = [new BoxCollider { Size = new(6, 2, 1) }] });
        Offer("Slide", info =>
        {
            info.movePlayerOnDirection = true;
            info.movePlayerDirection = new(0, 0, 1);
            info.movePlayerOnDirectionSpeed = 4;
            info.movePlayerOnDirectionRaycastDistance = 3;
            info.movePlayerOnDirectionLayermask = GameLayers.Ground;
            info.useActionName = false;
        });
        Run(1.5f);
        Assert.InRange(who.Transform.Position.Z, expected - .1f, expected + .1f);
    }

    [Fact]
    public void A_thing_is_taken_in_hand_and_put_back()
    {
        var (shelf, grip) = (Add(new("Shelf") { Position = new(1, 1, 1) }), new SceneObject("Grip") { Position = new(.02f, .05f, 0) });
        SceneObject cup = new("Cup") { Position = new(0, .1f, 0) };
        shelf.Add(cup);
        var hand = who.animator.GetBone(Bone.RightHand);
        // The grip hangs on the hand bone, so its local position is where the cup has to end up
        // once it has the same parent.
        hand.SceneObject.Add(grip);
        Offer("Drink", info =>
        {
            info.setObjectParent = true;
            info.objectToSetParent = cup.Transform;
            (info.boneParent, info.bonePositionReference) = (Bone.RightHand, grip.Transform);
            (info.setObjectParentSpeed, info.animationDuration) = (2, 3);
        });
        // The cup changes its parent first and then travels to the grip, so the two are awaited
        // separately.
        RunUntil(() => cup.Transform.Parent == hand, 1);
        RunUntil(() => Vector3.Distance(cup.Transform.LocalPosition, grip.Transform.LocalPosition) < .05f, 2);
        // Checks that it stays in the hand while the action of 3 s goes on.
        Run(1);
        Assert.Equal((true, hand), (who.actionActive, cup.Transform.Parent));
        RunUntil(() => cup.Transform.Parent == shelf.Transform, 2);
        Assert.False(who.actionActive);
        // Back under the shelf it must have the very place it was taken from, not one near it.
        Assert.Equal(new(0, .1f, 0), cup.Transform.LocalPosition);
    }

    /// <summary>
    /// The drink is over after .4 s, the death is due after 1. At .8 s he is free and alive with
    /// 100 - 20 = 80, and at 1.2 s he is dead.
    /// </summary>
    [Fact]
    public void Poison_kills_at_its_time_though_the_drink_is_over()
    {
        var life = (health)who.healthManager;
        Offer("Drink", info =>
        {
            info.animationDuration = .4f;
            (info.killCharacter, info.delayToKillCharacter) = (true, 1);
            (info.removeHealthAmountOnAction, info.healthAmountToRemove) = (true, 20);
        });
        Run(.8f);
        Assert.Equal((false, false, 80), (who.actionActive, life.dead, life.healthAmount));
        Run(.4f);
        Assert.True(life.dead);
    }

    [Fact]
    public void Named_keys_rest_meanwhile_and_only_those_that_worked_come_back()
    {
        var input = who.playerInput;
        string[] groups = [.. input.multiAxesList.Take(2).Select(g => g.axesName)];
        player.inputToPauseOnActionIfoList = [.. groups.Select(g => new playerActionSystem.inputToPauseOnActionIfo { inputName = g })];
        // The second group was off before any action began, so it must stay off at the end.
        input.setPlayerInputMultiAxesState(false, groups[1]);
        bool[] Work() => [.. groups.Select(input.getPlayerInputMultiAxesState)];
        Offer("First");
        Assert.Equal([false, false], Work());
        // This action begins while the first has both groups paused. What is to be restored must
        // therefore come from before the first action, or the first group would stay off.
        Offer("Second", null, a => a.canStopPreviousAction = true);
        Run(3);
        // An action that is stopped for another does not report its end either.
        AssertStory("First, Second, Second ends");
        Assert.Equal([true, false], Work());
    }

    [Fact]
    public void A_character_of_the_AI_walks_to_the_place_and_afterwards_goes_on()
    {
        Hunter.AddGround();
        Add(new("Factions") { Factions.Make() });
        AIWayPointPatrol route = new();
        Add(new("Route") { route });
        route.addNewPatrol();
        route.addNewWayPoint(0);
        // The way point lies away from the desk, so the patrol and the action pull in opposite
        // directions.
        route.patrolList[0].wayPoints[0].Position = new(20, 0, 20);
        // This who is the one from the AI template and hides the player's field within the test.
        var (monster, who) = AiTemplate.Make(Neighbour.Creature);
        who.Transform.Position = new(10, 0, 10);
        Add(monster);
        // The patrol is assigned once the route has its point and the creature is in the scene.
        monster.Get<addPatrolSystemToAI>().assignAIWaypointPatrol();
        Run(1);
        var (legs, desk) = (monster.GetBelow<AINavMesh>(), Add(new("Desk") { Position = new(10, 0, 5) }));
        Vector3 began = default;
        var action = Make("Write", info =>
        {
            (info.usePlayerWalkTarget, info.playerWalkTarget) = (true, desk.Transform);
            info.pauseAIOnActionStart = info.resumeAIOnActionEnd = info.useEventInfoList = true;
            info.eventInfoList = [new()];
            // Notes the place where the animation begins. The desk is not at the origin, so a
            // value other than default tells that the event has come.
            info.eventInfoList[0].eventToUse.AddListener(() => began = legs.Transform.Position);
        });
        action.setPlayerActionActive(legs.SceneObject);
        RunUntil(() => began != default, 12);
        Assert.InRange(Vector3.Distance(began, desk.Transform.Position), 0, .6f);
        var at = legs.Transform.Position;
        Run(.7f);
        // While the animation plays, the paused AI must not walk off to its patrol.
        Assert.InRange(Vector3.Distance(at, legs.Transform.Position), 0, .3f);
        // More than 4 m from the desk shows that the patrol has gone on by itself.
        RunUntil(() => Vector3.Distance(legs.Transform.Position, at) > 4, 12);
        AssertStory("Write, Write ends");
    }
}
