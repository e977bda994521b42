/*
 * Plays the taking, carrying and letting go of things by calling a grabObjects component directly,
 * without input. The tests call Begin first, which puts a character into the scene and switches
 * off its controller and camera components, so that only the test turns the view. A test then
 * grabs something, usually made by Thing, lets time pass with Run, and looks at positions,
 * velocities and flags. The component in hands is shared by the helpers and the test body, so
 * options are changed on it and not on a copy.
 */
namespace HollowHunt.Tests;

public class HoldTests : SceneTest
{
    /// <summary>
    /// With holdDistance 2 a thing is held just where Thing puts it, so a plain grab hardly moves
    /// it and the figures below can be worked out from the eyes at height 1.6.
    /// </summary>
    readonly grabObjects hands = new()
    {
        grabObjectsEnabled = true, ableToGrabTags = ["box"], layer = 1, throwObjectsLayerToCheck = 1, maxDistanceGrab = 8, holdDistance = 2,
        maxDistanceHeld = 4, zoomSpeed = 4, canUseZoomWhileGrabbed = true, enableTransparency = false
    };

    playerCamera Rig => hands.playerCameraManager;
    Transform Eyes => hands.mainCameraTransform;

    /// <summary>
    /// The hands are built into the character, but their references to its controller and camera
    /// are filled in before Add, so that they are set when the scene takes the character in. Both
    /// components are switched off only afterwards.
    /// </summary>
    void Begin()
    {
        var all = KitCharacter.Make("Somebody", others: [hands]);
        hands.playerControllerManager = all.GetBelow<playerController>();
        hands.playerCameraManager = all.GetBelow<playerCamera>();
        Add(all);
        hands.playerControllerManager.Enabled = Rig.Enabled = false;
    }

    /// <summary>Two metres before the eyes.</summary>
    static SceneObject Thing(params Component[] others) =>
        Add(new("Thing") { Tag = "box", Position = new(0, 1.6f, 2), Parts = [new Body { Mass = 2 }, new BoxCollider { Size = new(.3f) }, .. others] });

    [Fact]
    public void A_thing_on_a_rail_is_pushed_by_looking_along_it_and_rests_while_it_is_looked_at()
    {
        Begin();
        var sledge = Thing(new railMechanism { displaceRailSpeed = 2 }).Transform;
        // A yaw of 90 degrees lays the sledge's forward direction along world X, while the view
        // still goes along Z. Looking straight at it therefore gives no push along the rail, and X
        // must stay exactly 0.
        sledge.Rotation = Quaternion.Euler(0, 90, 0);
        // Being kinematic, the sledge neither falls nor reacts to forces, so what moves it has to
        // be the rail.
        sledge.Get<Body>().IsKinematic = true;
        hands.grabCurrenObject(sledge.SceneObject);
        Run(.5f);
        Assert.True(hands.rail && sledge.Get<railMechanism>().usingRail && sledge.Position.X == 0);
        Eyes.Rotation = Quaternion.Euler(0, 50, 0);
        Run(.5f);
        // Half a second at displaceRailSpeed 2 makes about 1 metre, now that the view has turned
        // towards the rail's direction.
        Assert.InRange(sledge.Position.X, .9f, 1.1f);
        hands.dropObject();
        Run(.3f);
        Assert.True(!sledge.Get<railMechanism>().usingRail && sledge.Position.X < 1.1f && sledge.Position.Y == 1.6f);
    }

    [Fact]
    public void A_gear_turns_in_the_hands_and_a_door_holds_the_view()
    {
        Begin();
        var gear = Thing(new rotatoryGear { rotationEnabled = true });
        hands.grabCurrenObject(gear);
        Run(.6f);
        // The angle between two rotations has no sign, so about a quarter turn either way passes.
        Assert.InRange(Quaternion.Angle(gear.Transform.Rotation, Quaternion.Identity), 80, 100);
        hands.dropObject();

        var leaf = Thing(new ConfigurableJoint(), new movableDoor { rotationSpeed = 3, limitXAxis = new(90, 270) });
        hands.grabCurrenObject(leaf);
        Run(.6f);
        Assert.True(hands is { usingDoor: true, grabbed: true } && !Rig.cameraCanRotate);
        hands.dropObject();
        // No time passes between the drop and this check: dropObject itself has to free the view
        // and take the locks off the body.
        Assert.True(!hands.usingDoor && Rig.cameraCanRotate && leaf.Get<Body>().Locks == Locks.None);
    }

    [Fact]
    public void What_is_held_where_it_was_taken_comes_near_when_it_is_called()
    {
        Begin();
        hands.grabInFixedPosition = true;
        var thing = Thing();
        // Seen from the eyes at (0, 1.6, 0) this is 1 to the right, 1 up and 5 ahead. A quarter
        // turn to the right makes that offset (5, 1, -1), hence the place (5, 2.6, -1) expected
        // below.
        thing.Transform.Position = new(1, 2.6f, 5);
        hands.grabCurrenObject(thing);
        Run(1);
        Assert.True(Vector3.Distance(thing.Transform.Position, new(1, 2.6f, 5)) < .05f);
        Eyes.Rotation = Quaternion.Euler(0, 90, 0);
        Run(1);
        Assert.True(Vector3.Distance(thing.Transform.Position, new(5, 2.6f, -1)) < .1f);
        // From here the offset of the grab no longer counts: the thing comes to holdDistance
        // straight ahead, which is 2 along X at eye height since the view was turned.
        hands.inputResetFixedGrabedTransformPosition();
        Run(2);
        Assert.True(Vector3.Distance(thing.Transform.Position, new(2, 1.6f, 0)) < .1f, $"at {thing.Transform.Position}");
    }

    /// <summary>
    /// The cases lie on both sides of the least charge for powers: 300 gives no speed and 400 gives
    /// about 8.2. In realistic mode even 3000 gives none by this way. The thing leaves the hands in
    /// each case.
    /// </summary>
    [Theory]
    [InlineData(grabObjects.grabMode.powers, 300, 0)]
    [InlineData(grabObjects.grabMode.powers, 400, 8.2f)]
    [InlineData(grabObjects.grabMode.realistic, 3000, 0)]
    public void Only_a_charge_above_the_least_throws(grabObjects.grabMode mode, float charge, float speed)
    {
        Begin();
        hands.currentGrabMode = mode;
        var thing = Thing();
        hands.grabCurrenObject(thing);
        Run(1);
        // The charge is written in directly, so the test need not hold a button down for as long
        // as it would take.
        hands.holdTimer = charge;
        hands.inputReleaseToLaunchObject();
        // A little over two frames at 60 a second let the release take effect. Only Z is measured,
        // so the fall that begins meanwhile does not matter.
        Run(1 / 60f + .02f);
        Assert.Null(hands.objectHeld);
        Assert.InRange(thing.Get<Body>().Velocity.Z, speed - .3f, speed + .3f);
    }

    [Fact]
    public void Without_powers_the_fire_button_throws_and_with_them_it_lets_things_fall_ahead()
    {
        Begin();
        (hands.throwPower, hands.realisticForceMode) = (5, ForceMode.Impulse);
        hands.currentGrabMode = grabObjects.grabMode.realistic;
        var thing = Thing();
        hands.grabCurrenObject(thing);
        Run(1);
        hands.checkGrabbedObjectAction();
        Run(.1f);
        // The speed expected is about throwPower itself, 5, and not the 2.5 that an impulse of 5
        // alone would give a mass of 2.
        Assert.InRange(thing.Get<Body>().Velocity.Z, 4.5f, 5.5f);

        hands.currentGrabMode = grabObjects.grabMode.powers;
        var other = Thing();
        hands.grabCurrenObject(other);
        Run(1);
        hands.checkGrabbedObjectAction();
        Run(1);
        // A free fall of one second would cost about 4.9 metres of height. Less than .3 is allowed
        // here, while the thing has to get more than 2 metres further than where it was held.
        Assert.True(other.Transform.Position.Z > 4 && MathF.Abs(other.Transform.Position.Y - 1.6f) < .3f, $"at {other.Transform.Position}");
    }

    [Fact]
    public void What_is_too_heavy_stays_where_it_is_until_somebody_is_strong_enough()
    {
        Begin();
        (hands.useInfiniteStrength, hands.strengthAmount) = (false, 20);
        var thing = Thing(new grabObjectProperties { objectWeight = 30 });
        hands.grabCurrenObject(thing);
        // Strength 20 against weight 30 is refused at once, and the refusal must leave no trace:
        // tag and gravity are as they were before the attempt.
        Assert.True(hands.objectHeld == null && thing.Tag == "box" && thing.Get<Body>().UseGravity);
        // 20 and 10 make exactly 30, so strength equal to the weight has to be enough.
        hands.increaseStrengthAmountAndUpdateStat(10);
        hands.grabCurrenObject(thing);
        Assert.Equal(thing, hands.objectHeld);
    }

    [Fact]
    public void What_floats_before_one_goes_to_whoever_takes_it_and_nobody_takes_what_a_slot_keeps()
    {
        Begin();
        grabObjects others = new() { usedByAI = true, ableToGrabTags = ["box", "Untagged"] };
        hands.ableToGrabTags.Add("Untagged");
        var thief = KitCharacter.Make("Thief", usedByAI: true, others: [others]);
        others.playerControllerManager = thief.GetBelow<playerController>();
        Add(thief);
        others.playerControllerManager.Enabled = false;
        var thing = Thing(new objectToPlaceSystem());
        // The thing goes from nobody to the player, from him to the thief and back again. After
        // one frame the loser's hands must be empty and the thing's own state must name the new
        // holder, otherwise both would go on pulling at it.
        foreach (var (who, loser) in ((grabObjects, grabObjects)[])[(hands, others), (others, hands), (hands, others)])
        {
            who.grabCurrenObject(thing);
            RunFrame();
            Assert.Equal((thing, null, who.SceneObject), (who.objectHeld, loser.objectHeld, thing.Get<grabbedObjectState>().currentHolder));
        }
        hands.dropObject();

        // A thing that is marked as placed and no longer enabled for placing belongs to its slot,
        // so the grab must end with empty hands.
        thing.Get<objectToPlaceSystem>().objectPlaced = true;
        thing.Get<objectToPlaceSystem>().objectToPlacedEnabled = false;
        hands.grabCurrenObject(thing);
        Assert.Null(hands.objectHeld);
    }

    /// <summary>A limp body hangs by the limb that was taken, and its owner gets up only when he is let go.</summary>
    [Fact]
    public void A_limp_body_can_be_dragged_along()
    {
        Begin();
        // The box is 1 high and its centre lies at -.5, so its upper side is at height 0.
        Add(new("Ground") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(40, 1, 40) }] });
        var other = Add(StandIn.Make(Neighbour.Creature, new(0, 0, 2)));
        hands.ableToGrabTags.Add("enemy");
        Run(.3f);
        // The whole creature is handed over, but what ends up in the hands is the rootMotion of
        // its ragdoll.
        hands.grabCurrenObject(other);
        // Five seconds show that he stays limp while he is held, and that his hips are lifted
        // above 1 metre.
        Run(5);
        var hips = other.Get<ragdollActivator>().rootMotion;
        Assert.Equal(hips.SceneObject, hands.objectHeld);
        Assert.True(other.Get<ragdollActivator>().isRagdollActive() && hips.Position.Y > 1, $"at {hips.Position}");
        Eyes.Rotation = Quaternion.Euler(0, 90, 0);
        Run(1);
        Assert.True(hips.Position.X > 1, $"at {hips.Position}");
        hands.dropObject();
        // Getting up takes an uncertain time, so the test waits for isDead to be cleared, with 15
        // as the limit. His tag must be back by then, too.
        RunUntil(() => !other.Get<playerController>().isDead, 15);
        Assert.True(hips.Position.Y < 1.3f && other.Tag == "enemy");
    }
}
