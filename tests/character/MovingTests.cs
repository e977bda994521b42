/*
 * Tests the movement of playerController in small worlds made of blocks: jumping, crouching,
 * riding platforms, falling and being driven by an AI. Start builds the world and a player and
 * returns once he stands on the ground; Walk then holds the stick until it is called again. The
 * tests run the scene up to a place or an event and check position, speed or state. The hunter
 * test builds its own scene and leaves the shared player out of it.
 */
namespace HollowHunt.Tests;

public class MovingTests : SceneTest
{
    readonly playerController who = new();
    health life => (health)who.healthManager;

    static SceneObject Block(Vector3 position, Vector3 size) => new("Block") { Position = position, Parts = [new BoxCollider { Size = size }] };

    /// <summary>
    /// Passing the array on with null picks the overload below, since an array is not a single
    /// SceneObject.
    /// </summary>
    void Start(params SceneObject[] place) => Start(null, place);

    void Start(gravitySystem gravity, params SceneObject[] place)
    {
        Add(new("Place") { place });
        // The template has to come first, because it gives the controller the camera, rigidbody
        // and capsule that the gravity system is wired to. Gravity in turn must be on the body
        // before the player enters the scene.
        var player = PlayerTemplate.Make(who, fromBehind: true);
        var body = who.playerTransform.SceneObject;
        if (gravity != null)
        {
            (gravity.playerCameraManager, gravity.playerCameraGameObject) = (who.getPlayerCameraManager(), who.playerCameraGameObject);
            (gravity.mainRigidbody, gravity.playerCollider) = (who.mainRigidbody, who.capsule);
            body.Add(gravity);
        }
        Add(player);
        Run(.5f);
        // Every test relies on starting from solid ground; a wrongly placed block shows up here
        // and not as a puzzling failure later.
        Assert.True(who.playerOnGround);
    }

    void Walk(float aside, float ahead) => who.playerInput.overrideInputValues(aside, ahead, true);

    [Theory, InlineData(true), InlineData(false)]
    public void A_gap_is_crossed_by_a_jump_alone(bool jumps)
    {
        // The blocks reach from Z -5 to 5 and from 6.5 to 16.5, with nothing below the gap of 1.5.
        // Without a jump he falls past the second one and fails the height check.
        Start(Block(new(0, -.5f, 0), new(10, 1, 10)), Block(new(0, -.5f, 11.5f), new(10, 1, 10)));
        Walk(0, 1);
        RunUntil(() => who.Transform.Position.Z > 4.6f);
        if (jumps) who.inputJump();
        Run(1.5f);
        Assert.Equal(jumps, who.playerOnGround && who.Transform.Position is { Y: > -.1f, Z: > 6.5f });
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_jump_that_is_asked_for_a_little_early_or_late_still_comes(bool early)
    {
        // The second block joins the first at Z 5 but its top lies at -1, so walking over the edge
        // is a fall of one metre.
        Start(Block(new(0, -.5f, 0), new(10, 1, 10)), Block(new(0, -1.5f, 10), new(10, 1, 10)));
        Walk(0, 1);
        RunUntil(() => !who.playerOnGround);
        // Early means about .35 above the lower block: the request has to wait for the landing.
        // Late means .05 seconds after leaving the edge, when the jump must still be granted in
        // the air.
        if (early) RunUntil(() => who.Transform.Position.Y < -.65f);
        else Run(.05f);
        who.inputJump();
        Run(.2f);
        // Someone merely falling or standing would have no upward speed here, so this proves the
        // jump.
        Assert.True(who.getVerticalSpeed() > 1, $"{who.getVerticalSpeed()}");
    }

    [Fact]
    public void A_runner_keeps_the_pace_through_a_jump()
    {
        Start(Block(new(0, -.5f, 0), new(100, 1, 100)));
        Walk(0, 1);
        Run(1);
        who.inputJump();
        // Measured in slices of .05 seconds across take-off, flight and landing, with height left
        // out, so that even a short stumble at one of them falls below 3.
        for (float passed = 0; passed < 1.5f; passed += .05f)
        {
            var from = who.Transform.Position;
            Run(.05f);
            Assert.InRange(Vector3.Distance(from.WithY(0), who.Transform.Position.WithY(0)) / .05f, 3, 4.6f);
        }
    }

    [Fact]
    public void What_a_jump_began_ends_with_the_landing_or_when_control_is_taken()
    {
        (who.useDelayOnGroundJump, who.delayOnGroundJump) = (true, .2f);
        Start(Block(new(0, -.5f, 0), new(100, 1, 100)));
        (who.holdJumpSlowDownFallEnabled, who.slowDownGravityMultiplier) = (true, .5f);
        who.inputJump();
        Run(.1f);
        // The jump waits out its delay of .2 seconds, and control is taken after .1. The thirty
        // frames that follow are long enough to show that it has been dropped and not just put
        // off.
        who.changeScriptState(false);
        for (int i = 0; i < 30; i++)
        {
            RunFrame();
            Assert.True(who.playerOnGround);
        }

        who.changeScriptState(true);
        RunFrame();
        who.inputJump();
        RunUntil(() => !who.playerOnGround);
        float weight = who.gravityMultiplier;
        Run(.25f);
        who.inputStartSlowDownFall();
        Assert.Equal(.5f, who.gravityMultiplier);
        // Flying begins while the fall is slowed. Letting go of the button must still give the old
        // gravity back, or the halved value would stay for good.
        who.flyModeActive = true;
        who.inputStopSlowDownFall();
        who.flyModeActive = false;
        Assert.Equal(weight, who.gravityMultiplier);
        who.inputStartSlowDownFall();
        // Here the button is never released; landing alone has to restore the gravity.
        RunUntil(() => who.playerOnGround);
        Assert.Equal(weight, who.gravityMultiplier);
    }

    [Fact]
    public void Jumps_in_the_air_are_counted_and_a_dash_goes_where_the_stick_points()
    {
        who.enabledDoubleJump = true;
        who.maxNumberJumpsInAir = 1;
        (who.airDashEnabled, who.minTimeOnAirToUseAirDash) = (true, .1f);
        Start(Block(new(0, -.5f, 0), new(100, 1, 100)));
        who.inputJump();
        Run(.4f);
        float fell = who.getVerticalSpeed();
        // One jump in the air is allowed: this one lifts him, and the one after it must change
        // nothing, so he goes on falling.
        who.inputJump();
        RunFrame();
        RunFrame();
        Assert.True(who.getVerticalSpeed() > fell + 3);

        Run(.3f);
        fell = who.getVerticalSpeed();
        who.inputJump();
        Walk(1, 0);
        RunFrame();
        RunFrame();
        Assert.True(who.getVerticalSpeed() < fell);

        // The stick points to the right, so the dash has to show in X. By now he has been in the
        // air far longer than the .1 seconds it requires.
        who.inputAirDash();
        RunFrame();
        RunFrame();
        Assert.True(who.mainRigidbody.Velocity.X > 10);
    }

    [Fact]
    public void Who_has_crouched_under_a_beam_stands_up_only_behind_it()
    {
        // The underside of the beam is at height 1.2, and it spans Z 1.5 to 2.5.
        Start(Block(new(0, -.5f, 0), new(10, 1, 20)), Block(new(0, 2.2f, 2), new(10, 2, 1)));
        who.inputCrouch();
        Run(.1f);
        Walk(0, 1);
        RunUntil(() => who.Transform.Position.Z > 2);
        Walk(0, 0);
        // The same input crouches and stands up. Under the beam it is refused, and both the flag
        // and the capsule must stay as they were; if only one changed, he would be stuck in the
        // beam.
        who.inputCrouch();
        Assert.True(who.crouching && who.capsule.Height == who.capsuleHeightOnCrouch);

        Walk(0, 1);
        RunUntil(() => who.Transform.Position.Z > 3.5f);
        who.inputCrouch();
        Assert.True(!who.crouching && who.capsule.Height == who.originalHeight);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_platform_takes_along_and_turns_whoever_stands_on_it(bool byGravity)
    {
        Spin platform = new() { Speed = new(1, .3f, 0), Turn = 45 };
        var block = Block(new(0, -.5f, 0), new(6, 1, 6));
        // With the tag the gravity system has to notice the moving ground by itself; without it
        // the test hangs the player on the block by hand.
        block.Tag = byGravity ? "moving" : "";
        block.Add(platform);
        gravitySystem gravity = new() { playerControllerManager = who, checkSurfaceBelowOnRegularState = true };
        who.gravityManager = gravity;
        Start(gravity, block, Block(new(8, -.5f, 0), new(6, 1, 6)));
        if (!byGravity) who.setPlayerAndCameraParent(block.Transform);
        // Place and direction are kept relative to the block. In two seconds it goes 2 aside and
        // .6 up and turns by 90 degrees, and neither may drift.
        var stood = block.Transform.ToLocalPoint(who.Transform.Position);
        float yaw = Vector3.SignedAngle(block.Transform.Forward, who.Transform.Forward, Vector3.Up);
        Run(2);
        Assert.True(Vector3.Distance(stood, block.Transform.ToLocalPoint(who.Transform.Position)) < .1f);
        Assert.Equal(yaw, Vector3.SignedAngle(block.Transform.Forward, who.Transform.Forward, Vector3.Up), 5f);

        platform.Enabled = false;
        if (!byGravity) who.setPlayerAndCameraParent(null);
        // Having turned with the platform he now faces along X, so walking ahead takes him over
        // its edge at 5 and down to the second block.
        Walk(0, 1);
        RunUntil(() => who.Transform.Position.X > 6);
        Run(.6f);
        // Off the platform he must hang below his own root again, or he would go on moving with
        // the block.
        Assert.Equal("Player", who.Transform.Parent.Name);
    }

    [Theory, InlineData(3, 0, 0), InlineData(8, 25, 50), InlineData(30, 100, 100)]
    public void A_deep_fall_hurts(float height, float leastHarm, float mostHarm)
    {
        // The top of the lower block lies exactly at minus the height, so the number given is the
        // depth of the fall: 3 does no harm, 30 takes the full 100.
        Start(Block(new(0, -.5f, 0), new(4, 1, 4)), Block(new(0, -height - .5f, 0), new(40, 1, 40)));
        Walk(0, 1);
        RunUntil(() => !who.playerOnGround);
        RunUntil(() => who.playerOnGround);
        float harm = 100 - life.getCurrentHealthAmount();
        Assert.InRange(harm, leastHarm, mostHarm);
    }

    [Fact]
    public void A_hunter_walks_where_its_navigation_wants_and_a_player_can_take_it_over_and_give_it_back()
    {
        Add(Controls.Manager());
        Add(Block(new(0, -.5f, 0), new(40, 1, 40)));
        playerController hunter = new() { usedByAI = true };
        Add(CharacterTemplate.Make("Hunter", Bestiary.Monsters[0], hunter));
        AINavMeshMoveInfo east = new() { moveInput = new(3, 0, 0) };
        // The length of 3 is cut to 1 in the object that was passed in, so the caller sees its own
        // moveInput changed.
        hunter.Move(east);
        Run(1);
        Assert.True(hunter.Transform.Position.X > 1 && hunter.Transform.Forward.X > .9f, $"{hunter.Transform.Position} {hunter.Transform.Forward}");
        Assert.Equal(1, east.moveInput.Length(), 1e-5f);

        // The eye looks towards negative Z, and the W key means ahead as seen from it. So the
        // hunter must turn away from the X direction that its navigation wants.
        var eye = new SceneObject("Eye") { Angles = new(0, 180, 0) }.Transform;
        hunter.setNewPlayerCameraTransform(eye);
        hunter.setNewMainCameraTransform(eye);
        hunter.startOverride();
        Devices.Press(KeyCode.W);
        Run(1);
        Assert.True(hunter.Transform.Forward.Z < -.9f, $"{hunter.Transform.Forward}");

        Devices.Release(KeyCode.W);
        hunter.stopOverride();
        // No new Move is given: after the override the hunter takes up its last navigation order
        // again.
        Run(1);
        Assert.True(hunter.Transform.Forward.X > .9f, $"{hunter.Transform.Forward}");
    }

    /// <summary>Moves and turns, by so much a second.</summary>
    class Spin : Behaviour
    {
        public Vector3 Speed;
        public float Turn;

        /// <summary>
        /// Both are scaled by the frame time, so the totals do not depend on the frame rate; the
        /// turn is about the block's own upright axis.
        /// </summary>
        protected override void OnFrame() =>
            Transform.SetPose(Transform.Position + Speed * Time.FrameTime, Transform.Rotation * Quaternion.Euler(0, Turn * Time.FrameTime, 0));
    }
}
