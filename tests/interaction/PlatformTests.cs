/*
 * Sets a player on slabs that carry, drop, throw or send him on, and checks where he ends up and
 * what the slabs report. The constructor lays a floor and adds the player; Slab then gives a
 * platform behaviour its solid box and the trigger that notices who is on it. Stand moves the
 * player and lets time pass, so entering and leaving are seen before a check. Event texts go to
 * the diary, whose order and count the tests compare.
 */
namespace HollowHunt.Tests;

public class PlatformTests : SceneTest
{
    class Diary : Behaviour
    {
        public List<string> Lines = [];
        public void Note(string line) => Lines.Add(line);
    }

    readonly Diary diary = new();
    readonly playerController player;

    /// <summary>
    /// xUnit builds the class anew for each case, so player and diary are fresh. The floor's box is
    /// 1 high around -.5, which puts its top at 0.
    /// </summary>
    public PlatformTests()
    {
        Add(new("Floor") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(80, 1, 80) }] });
        Add(new("Diary") { diary });
        var parts = Add(PlayerTemplate.Make(fromBehind: true));
        player = parts.GetBelow<playerController>();
        Stand(new(0, 0, -10));
    }

    void Stand(Vector3 place)
    {
        player.Transform.Position = place;
        Run(.3f);
    }

    /// <summary>
    /// The solid box tops out .15 above the slab's centre and the trigger spans .1 to 2.1, so
    /// whoever stands on top is inside it. Without the solid box, as for gates, only the trigger
    /// remains and he stands on what is beneath.
    /// </summary>
    static SceneObject Slab(Vector3 place, Behaviour how, bool solid = true, Body body = null)
    {
        SceneObject slab = new("Slab") { Position = place };
        if (body != null) slab.Add(body);
        if (solid) slab.Add(new BoxCollider { Size = new(3, .3f, 3) });
        slab.Add(new BoxCollider { Size = new(2.8f, 2, 2.8f), Center = new(0, 1.1f, 0), IsTrigger = true });
        slab.Add(how);
        return Add(slab);
    }

    static Transform Mark(Vector3 place) => Add(new("Mark") { Position = place }).Transform;

    [Fact]
    public void A_platform_takes_its_passenger_from_point_to_point_waits_without_him_and_lets_him_go_when_it_is_taken_away()
    {
        waypointPlatform ferry = new()
        {
            stopIfPlayerOutside = true, repeatWaypoints = true, movementSpeed = 3, waitTimeBetweenPoints = .2f,
            wayPoints = [Mark(new(0, .2f, 0)), Mark(new(0, 2, 0)), Mark(new(6, 2, 0))],
            useEventOnWaypointReached = true, eventOnWaypointReachedList = { new() { waypointToReach = 3, eventOnWaypoint = { { diary.Note, "end" } } } },
        };
        Slab(new(0, .2f, 0), ferry);
        Run(1);
        Assert.Null(ferry.currentWaypoint);

        Stand(new(0, .4f, 0));
        RunUntil(() => diary.Lines.Count == 1, 6);
        // Point 3 counts from one and is the mark at X 6.
        Assert.InRange(player.Transform.Position.X, 5.5f, 6.5f);
        Assert.InRange(player.Transform.Position.Y, 2, 2.4f);
        RunUntil(() => diary.Lines.Count == 2, 8);
        // The same number is met again on the way back, where the third point is the first mark at
        // X 0.
        Assert.InRange(player.Transform.Position.X, -.5f, .5f);

        Run(1.5f);
        Stand(new(0, 0, -10));
        // Read after Stand has let .3 seconds pass, so the ferry has had time to notice that he
        // left and to stop.
        var place = ferry.Transform.Position;
        Run(1);
        Assert.Equal(place, ferry.Transform.Position);

        Stand(place + new Vector3(0, .4f, 0));
        Assert.True(player.movingOnPlatformActive);
        ferry.SceneObject.Destroy();
        RunFrame();
        Assert.False(player.movingOnPlatformActive);
        // A passenger still below the ferry in the scene would be destroyed along with it.
        Assert.False(player.Transform.IsBelow(ferry.Transform));
    }

    [Theory, InlineData("dies"), InlineData("is put away"), InlineData("is sent away as a trigger")]
    public void Whoever_vanishes_within_a_trigger_has_left_it_and_comes_anew(string how)
    {
        int came = 0, left = 0;
        Gatekeeper gate = new();
        gate.eventOnEntered.AddListener(who => came += who == player.SceneObject ? 1 : 0);
        gate.eventOnLeft.AddListener(who => left += who == player.SceneObject ? 1 : 0);
        Slab(new(0, .2f, 0), gate, solid: false);
        Stand(new(0, 0, 0));
        Assert.Equal((1, 0), (came, left));

        if (how == "dies") applyDamage.killCharacter(player.SceneObject);
        else if (how == "is put away") player.SceneObject.Active = false;
        else
        {
            // The collider becomes a trigger before it moves away, so the gate has to notice a
            // leaving collider that is no longer solid.
            player.mainCollider.IsTrigger = true;
            player.Transform.Position = new(0, 0, -10);
        }
        Run(.3f);
        Assert.Equal((1, 1), (came, left));
        if (how == "dies") player.Get<ragdollActivator>().getUp();
        player.SceneObject.Active = true;
        player.mainCollider.IsTrigger = false;
        player.Transform.Position = new(0, 0, 0);
        RunUntil(() => came == 2, 8);
    }

    [Fact]
    public void Whoever_dies_on_a_platform_or_a_gate_is_no_passenger_and_isnt_lost_with_it()
    {
        waypointPlatform ferry = new() { useJustToMovePlatform = false, platformActive = false };
        // With a button the gate keeps whoever is inside until it is pressed, so objectInside can
        // be read.
        teleportationPlatform gate = new() { useButtonToActivate = true, layermask = GameLayers.Ground };
        Slab(new(0, .2f, 0), ferry);
        Slab(new(0, .2f, 0), gate, solid: false);
        Stand(new(0, .4f, 0));
        Assert.True(player.movingOnPlatformActive && gate.objectInside == player.SceneObject);
        applyDamage.killCharacter(player.SceneObject);
        Run(.3f);
        Assert.Empty(ferry.passengersInfoList);
        ferry.SceneObject.Destroy();
        RunFrame();
        Assert.True(player != null && player.Get<ragdollActivator>().getRootMotion() != null);

        var next = Add(PlayerTemplate.Make(fromBehind: true)).GetBelow<playerController>();
        next.Transform.Position = new(.8f, .4f, 0);
        Run(.4f);
        // The gate must have dropped the dead one, or the newcomer would find it taken.
        Assert.Equal(next.SceneObject, gate.objectInside);
    }

    [Fact]
    public void A_follower_goes_as_far_as_its_leader_in_its_own_direction()
    {
        // Each names the other as its mirror, but only the leader has points to go to. It covers 4
        // along X, and the follower the same 4 along its own up, from 1 to 5.
        waypointPlatform leader = new() { movementSpeed = 2, mirrorPlatformMovement = true, wayPoints = [Mark(new(4, 0, 5))], useJustToMovePlatform = true },
            follower = new() { mirrorPlatformMovement = true, mirrorMovementDirection = Vector3.Up, useJustToMovePlatform = true };
        (leader.platformToMirror, follower.platformToMirror) = (follower, leader);
        Slab(new(0, 0, 5), leader);
        Slab(new(0, 1, 9), follower);
        RunFrame();
        leader.activatePlatformMovement();
        Run(3);
        Assert.Equal(5, follower.Transform.Position.Y, .05f);

        // back again, and the follower is where it was at first
        leader.wayPoints[0].Position = new(0, 0, 5);
        leader.activatePlatformMovement();
        Run(3);
        Assert.Equal(1, follower.Transform.Position.Y, .05f);
    }

    /// <summary>
    /// Time counts towards the fall delay of 1.4 from the first step onto the slab. With one touch
    /// it runs on after he leaves: .6 aboard plus 1.5 later is 2.1, so it falls. Otherwise leaving
    /// resets it, and 1 second occupied followed by 1.6 empty leaves the slab where it is.
    /// </summary>
    [Theory, InlineData(false), InlineData(true)]
    public void A_slab_that_is_stepped_on_falls_after_its_time_and_floats_back(bool oneTouchIsEnough)
    {
        fallingPlatform slab = new()
        {
            movementSpeed = 4, fallInTime = true, fallDelay = 1.4f, resetDelayInExit = true, timeToBackInPosition = .5f,
            keepFallCheckOnFirstContact = oneTouchIsEnough
        };
        Slab(new(0, 3, 0), slab, body: new Body { Mass = 60, IsKinematic = true });
        Stand(new(0, 3.2f, 0));
        Run(.3f);
        Assert.True(slab.inside);
        // somebody else was there all the time
        if (!oneTouchIsEnough)
        {
            var other = Add(PlayerTemplate.Make(fromBehind: true)).GetBelow<playerController>();
            other.Transform.Position = new(.9f, 3.2f, 0);
            Run(.1f);
            Stand(new(0, 0, -10));
            // The player has left but the other one hasn't, so the slab still counts as occupied.
            Assert.True(slab.inside);
            other.Transform.Position = new(4, 0, -10);
            Run(.1f);
        }
        Stand(new(0, 0, -10));
        Run(1.2f);
        Assert.Equal(oneTouchIsEnough, slab.platformFallen);
        if (!oneTouchIsEnough) return;

        RunUntil(() => !slab.platformFallen && !slab.movePlatformToPosition, 6);
        Assert.Equal(3, slab.Transform.Position.Y, .02f);
    }

    [Fact]
    public void One_leaps_through_from_below_and_drops_through_by_will()
    {
        oneWayPlatformSystem thin = new()
        {
            tagToCheck = ["Player"], ignoreCollisionOnBottom = true, ignoreCollisionOnTop = true, useOnlyCrouchToIgnore = true
        };
        var slab = Slab(new(0, 2.2f, 0), thin);
        (thin.platformCollider, thin.platformTransform) = (slab.Get<BoxCollider>(), slab.Transform);
        // This trigger spans -.3 to 4.7, so it holds the player on the floor beneath as well as on
        // top, while the one from Slab begins only at 2.3.
        slab.Add(new BoxCollider { Size = new(2.8f, 5, 2.8f), IsTrigger = true });
        Stand(new(0, 0, 0));
        player.useJumpPlatform(Vector3.Up * 8, ForceMode.VelocityChange);
        Run(2);
        // The solid top is at 2.35, so he has passed through it upwards and come down on it.
        Assert.InRange(player.Transform.Position.Y, 2.2f, 2.5f);

        player.crouch();
        RunUntil(() => player.Transform.Position.Y < .1f, 2);
        Run(.3f);
        Assert.True(player.playerOnGround);
    }

    [Fact]
    public void A_pad_throws_onto_its_target_and_a_gate_sends_on_whoever_presses()
    {
        jumpPlatform pad = new()
        {
            useWithPlayer = true, useParableLaunch = true, jumpForce = 1, playJumpPlatformAnimation = false, targetPosition = Mark(new(0, 0, 16))
        };
        Slab(new(0, -.1f, 0), pad);
        Stand(new(0, .1f, 0));
        // Waits for the start first, as he still stands on the ground and the landing would
        // otherwise be found at once.
        RunUntil(() => !player.playerOnGround);
        RunUntil(() => player.playerOnGround, 3);
        Assert.InRange(player.Transform.Position.Z, 12, 19);

        teleportationPlatform here = new() { useButtonToActivate = true, layermask = GameLayers.Ground }, there = new() { layermask = GameLayers.Ground };
        // The gates lead to each other: here stands at -20 and leads to 20, there the other way
        // round.
        here.platformToMove = Slab(new(20, 0, 0), there, solid: false).Transform;
        there.platformToMove = Slab(new(-20, 0, 0), here, solid: false).Transform;
        Stand(new(-20, 0, 0));
        Assert.InRange(player.Transform.Position.X, -21, -19);
        here.activateDevice();
        Run(.5f);
        // Half a second after the press he is still at the far gate, so arriving doesn't send him
        // back.
        Assert.InRange(player.Transform.Position.X, 19, 21);
    }

    [Fact]
    public void A_plate_tells_once_that_it_is_down_and_once_that_it_is_up_also_below_zero()
    {
        SceneObject plate = new("Plate") { Position = new(0, -5, 0), Parts = [new BoxCollider { Size = new(1, .1f, 1) }, new Body { IsKinematic = true }] };
        pressurePlate frame = new()
        {
            plate = Add(plate), finalPosition = Mark(new(0, -5.3f, 0)), minDistance = .05f, unlockFunctionCall = { { diary.Note, "down" } },
            lockFunctionCall = { { diary.Note, "up" } }
        };
        Slab(new(0, -5, 0), frame, solid: false);
        var crate = Add(new("Crate") { Position = new(0, -4.5f, 0), Parts = [new BoxCollider(), new Body { IsKinematic = true }] });
        Run(.2f);
        Assert.Empty(diary.Lines);
        // Only .02 above the final -5.3, within the minimum distance of .05, so it counts as down.
        // The test moves the plate itself, as its body is kinematic.
        plate.Transform.Position = new(0, -5.28f, 0);
        Run(.2f);
        Assert.Equal(["down"], diary.Lines);

        crate.Destroy();
        Run(.5f);
        plate.Transform.Position = new(0, -5, 0);
        Run(.2f);
        Assert.Equal(["down", "up"], diary.Lines);
    }

    [Fact]
    public void A_lever_is_on_or_off_and_a_button_does_the_same_each_time()
    {
        simpleSwitch lever = new()
        {
            useSingleSwitch = false, buttonUsesAnimation = false, turnOnEvent = { { diary.Note, "on" } }, turnOffEvent = { { diary.Note, "off" } }
        };
        simpleSwitch button = new() { buttonUsesAnimation = false, useEventLists = false, objectToActive = diary.SceneObject, activeFunctionName = "Clear" };
        Add(new("Lever") { lever });
        Add(new("Button") { button });
        RunFrame();
        lever.activateDevice();
        // The lever is on already, so this adds no second line.
        lever.turnSwitchOn();
        lever.turnSwitchOff();
        button.activateDevice();
        Assert.Equal(["on", "off"], diary.Lines);
    }
}
