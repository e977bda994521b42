/*
 * Builds a floor, a player seen from behind who has the remote control capability, a ball and a
 * crate, then lets the player take over other things and checks what comes of it. A test typically
 * starts control with overrideElementControl, runs the scene until usingOverride is set, drives
 * the thing with held keys and ends control in its own way. IsHimselfAgain, LivesByHimself and
 * IsPlain then check that player, hunter and thing have got back what they had. IsHimselfAgain and
 * IsPlain run the scene and move what they check, so a position needed for comparison must be read
 * before them.
 */
namespace HollowHunt.Tests;

/// <summary>A player among others whom he can take over.</summary>
public class TakingControlTests : SceneTest
{
    readonly playerController player = new();
    readonly SceneObject me, ball, crate;
    readonly overrideElementControlSystem control;
    readonly Camera eye;
    readonly Transform eyesPlace;

    public TakingControlTests()
    {
        var remote = Capability.All.First(c => c.Name == "Remote control");
        // The floor is 1 thick and centred at -.5, so its top lies at 0. The ball (radius .4,
        // placed at .4) and the crate (.6 high, placed at .3) therefore start just touching it.
        Add(new("Ground") { new NavSurface(), new SceneObject("Floor") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(80, 1, 80) }] } });
        Add(new("Factions") { Factions.Make() });
        Add(Controls.Manager(remote));
        Add(PlayerTemplate.Make(player, fromBehind: true, remote));
        me = player.SceneObject;
        control = me.Get<overrideElementControlSystem>();
        eye = Scenes.Find<Camera>();
        eyesPlace = eye.Transform.Parent;
        ball = Thing("Ball", new(3, .4f, 4), new SphereCollider { Radius = .4f });
        crate = Thing("Crate", new(-3, .3f, 4), new BoxCollider { Size = new(.6f) });
        Run(.6f);
    }

    /// <summary>
    /// Mass 8 and drag .3 are the numbers IsPlain looks for once control has ended, so they have to
    /// change in both places. The stone in the first test, which has neither a body nor an
    /// objectToOverrideSystem, is refused.
    /// </summary>
    static SceneObject Thing(string name, Vector3 place, Collider shape) =>
        Add(new(name) { Position = place, Parts = [new Body { Mass = 8, Drag = .3f }, shape, new objectToOverrideSystem()] });

    /// <summary>
    /// Returns the character inside the made hierarchy, not its root, so whoever wants to hide or
    /// destroy the whole hunter has to go through Transform.Root.
    /// </summary>
    static SceneObject Hunter()
    {
        var hunter = Puppet.Give(AiTemplate.Make(Neighbour.Creature).Who);
        Add(hunter.Transform.Root.SceneObject).Transform.Position = new(0, 0, 14);
        Run(.3f);
        return hunter;
    }

    /// <summary>How far somebody gets with the key held.</summary>
    static float Walked(SceneObject who, KeyCode key = KeyCode.W)
    {
        // The result is the straight line from start to end with the height dropped, so falling or
        // bouncing adds nothing and a way there and back would count as zero. The key is up again
        // on return, but the time has passed for the whole scene.
        var from = who.Transform.Position;
        Devices.Press(key);
        Run(1);
        Devices.Release(key);
        return (who.Transform.Position - from).WithY(0).Length();
    }

    void IsHimselfAgain()
    {
        // Waiting for isDead as well lets the same check serve after a death, when he has to get
        // up first.
        RunUntil(() => !control.playerComponentsPaused && !player.isDead, 20);
        Run(.2f);
        Assert.True(ReferenceEquals(eyesPlace, eye.Transform.Parent) && eye.Transform.LocalPosition.Length() < .2f, "eyes are elsewhere");
        Assert.True(player.mainCollider.Enabled && !player.mainRigidbody.IsKinematic);
        Assert.True(player is { usingDevice: false, overridingElement: false, canMove: true });
        // Walking shows that the keys reach him again. It also leaves him up to 9 away from where
        // he stood.
        Assert.InRange(Walked(me), 1, 9);
    }

    /// <summary>
    /// Reads the state without running the scene, so right after a switch it also proves that the
    /// hunter was handed back within the call itself.
    /// </summary>
    static void LivesByHimself(SceneObject hunter)
    {
        Assert.True(hunter.Get<playerController>() is { usedByAI: true, characterControlOverrideActive: false });
        Assert.False(hunter.Get<AINavMesh>().navMeshPaused);
        Assert.False(hunter.Get<overrideInputManager>().inputEnabled);
    }

    static void IsPlain(SceneObject thing)
    {
        Assert.True(thing.Get<Body>() is { Enabled: true, Mass: 8, Drag: .3f } && thing.Transform.Parent is null && thing.Get<parentAssignedSystem>() is null);
        thing.Get<Body>().Velocity = new(0, 3, 0);
        float high = thing.Transform.Position.Y;
        // A speed of 3 for .1 s gives .3, less about .05 for ordinary gravity, so some .25 is
        // expected. A body that is still held stays below the limit of .1.
        Run(.1f);
        Assert.True(thing.Transform.Position.Y > high + .1f, "it doesn't fly alone");
    }

    [Fact]
    public void Control_goes_from_the_player_to_a_hunter_to_a_ball_and_back()
    {
        var hunter = Hunter();
        Assert.True(control.overrideElementControl(hunter));
        // Being accepted is not yet being in control: usingOverride stays false until the
        // transition is over.
        Assert.False(control.usingOverride);
        RunUntil(() => control.usingOverride, 4);
        Assert.InRange(Vector3.Distance(eye.Transform.Position, hunter.Transform.Position), 1, 5);
        var waits = me.Transform.Position;
        Assert.InRange(Walked(hunter), .5f, 9);
        Assert.True(Vector3.Distance(waits, me.Transform.Position) < .05f, "the player's own body walks as well");

        // Goes from the hunter straight to the ball, without a return to the player in between. No
        // frame runs before the next check, so this call has to release the hunter.
        Assert.True(control.overrideElementControl(ball));
        LivesByHimself(hunter);
        RunUntil(() => control.usingOverride, 4);
        // nobody wants to be found now
        hunter.Transform.Root.SceneObject.Active = false;
        Assert.InRange(Walked(ball), .8f, 9);
        Assert.True(Vector3.Distance(waits, me.Transform.Position) < .05f);

        control.inputStopOverrideControl();
        IsHimselfAgain();
        IsPlain(ball);
        Assert.False(control.overrideElementControl(Add(new("Stone") { new BoxCollider() })));
        overrideController blind = new() { overrideInput = new() };
        // The same ball was accepted above, so the refusal comes from this template, which holds
        // just a body, a controller and its input. A refusal must leave the player's own
        // components running.
        control.defaultOverrideController = new("Blind") { new Body(), blind, blind.overrideInput };
        Assert.False(control.overrideElementControl(ball));
        Assert.False(control.playerComponentsPaused);
    }

    [Theory]
    [InlineData("hunter dies")]
    [InlineData("hunter is gone")]
    [InlineData("player dies")]
    [InlineData("player falls")]
    [InlineData("player dies on the way")]
    public void Whatever_ends_the_control_of_a_hunter_everybody_gets_back_what_he_had(string end)
    {
        var hunter = Hunter();
        control.overrideElementControl(hunter);
        // Without this wait the player dies while the transition is still under way and
        // usingOverride is false.
        if (!end.Contains("way")) RunUntil(() => control.usingOverride, 4);
        // The key stays down until one frame after the end, so control is cut off in the middle of
        // a movement.
        Devices.Press(KeyCode.W);
        Run(.2f);
        if (end == "hunter dies") hunter.Get<health>().killCharacter();
        else if (end == "hunter is gone") hunter.Transform.Root.SceneObject.Destroy();
        else if (end == "player falls") me.Get<ragdollActivator>().pushCharacter(Vector3.Forward);
        else me.Get<health>().killCharacter();
        RunFrame();
        Devices.Release(KeyCode.W);
        Run(2);
        // The prefix takes in the death on the way too. A player who merely fell gets up without
        // this call.
        if (end.StartsWith("player dies")) me.Get<ragdollActivator>().setcheckToGetUpState();
        if (end.StartsWith("player"))
        {
            Assert.True(ReferenceEquals(eyesPlace, eye.Transform.Parent));
            LivesByHimself(hunter);
            hunter.Transform.Root.SceneObject.Active = false;
        }
        // A dead hunter belongs to the AI again at once but keeps his navigation paused. He counts
        // as living by himself only after he has got up.
        if (end == "hunter dies")
        {
            Assert.True(hunter.Get<playerController>() is { usedByAI: true } && hunter.Get<AINavMesh>().navMeshPaused);
            hunter.Get<ragdollActivator>().setcheckToGetUpState();
            RunUntil(() => !hunter.Get<playerController>().isDead, 9);
            LivesByHimself(hunter);
            hunter.Transform.Root.SceneObject.Active = false;
        }
        IsHimselfAgain();
    }

    [Fact]
    public void A_thing_that_breaks_lets_its_player_go_and_the_next_one_rolls_as_well()
    {
        // the thing itself has taken him, and wouldn't let him go
        var grip = crate.Get<objectToOverrideSystem>();
        grip.setCurrentPlayer(me);
        grip.setOverrideControlExternally(true);
        RunUntil(() => control.usingOverride, 4);
        control.inputStopOverrideControl();
        // The stop input is refused here, so it is the destruction of the crate that has to free
        // the player.
        Assert.True(control.usingOverride);
        crate.Destroy();
        IsHimselfAgain();
        // IsHimselfAgain has walked him away, so he is put back to the origin before he reaches
        // for the ball.
        me.Transform.Position = default;
        control.overrideElementControl(ball);
        RunUntil(() => control.usingOverride, 4);
        Assert.InRange(Walked(ball), .8f, 9);
        ball.Active = false;
        IsHimselfAgain();
        // The crate's refusal to let go must not stick to the player's system and block the next
        // stop.
        Assert.False(control.inputStopOverrideControlPaused);
        ball.Active = true;
        IsPlain(ball);
    }

    [Fact]
    public void Leaving_the_scene_or_its_player_takes_nothing_along()
    {
        control.overrideElementControl(ball);
        RunUntil(() => control.usingOverride, 4);
        // IsPlain looks at the ball before a frame has run, so deactivating the player has to free
        // it immediately.
        me.Active = false;
        IsPlain(ball);
        me.Active = true;
        IsHimselfAgain();
        control.overrideElementControl(ball);
        RunUntil(() => control.usingOverride, 4);
        // The ball is still controlled when a scene with one bare object replaces this one. A
        // control system or camera found afterwards would have been carried along.
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(new("Empty", () => [new("Nothing")]));
        Scenes.Load(0);
        Run(.2f);
        Assert.Null(Scenes.Find<overrideElementControlSystem>());
        Assert.Null(Scenes.Find<Camera>());
    }

    [Theory]
    [InlineData("he lets go")]
    [InlineData("he gets off")]
    [InlineData("the car is destroyed")]
    [InlineData("the car is taken away")]
    [InlineData("he dies")]
    public void A_car_is_driven_from_afar_until(string end)
    {
        var car = Estate.Make();
        car.Transform.Position = new(12, .1f, 0);
        player.canGetOnVehicles = player.canDrive = true;
        car.Add(new objectToOverrideSystem());
        Add(car);
        Run(1);
        // Unlike the hunter or the ball, a car counts as controlled within the call. Driving
        // follows later and is waited for separately.
        Assert.True(control.overrideElementControl(car) && control.usingOverride);
        RunUntil(() => player.driving, 3);
        var waits = me.Transform.Position;
        Run(1);
        Assert.InRange(Vector3.Distance(eye.Transform.Position, car.Transform.Position), .5f, 12);
        // The second walk starts where the first ended, so the car has two spells with the key
        // held to reach .5 in sum.
        Assert.InRange(Walked(car) + Walked(car), .5f, 30);
        Run(.5f);
        Assert.True(Vector3.Distance(waits, me.Transform.Position) < .05f);

        if (end == "he lets go") control.inputStopOverrideControl();
        else if (end == "he gets off") me.Get<usingDevicesSystem>().useCurrentDevice(car);
        else if (end == "the car is destroyed") car.Get<vehicleHUDManager>().destroyVehicle();
        else if (end == "the car is taken away") car.Destroy();
        else me.Get<health>().killCharacter();
        Run(3);
        if (end == "he dies") me.Get<ragdollActivator>().setcheckToGetUpState();
        RunUntil(() => !player.isDead, 9);
        Assert.False(player.driving || player.drivingRemotely || control.usingOverride);
        Assert.True(end == "he dies" || Vector3.Distance(waits, me.Transform.Position) < .05f, $"he was moved from {waits} to {me.Transform.Position}");
        IsHimselfAgain();
    }

    [Fact]
    public void A_pause_holds_what_is_controlled_and_wakes_nobody_else()
    {
        Add(new("Game") { new gameManager() });
        control.overrideElementControl(ball);
        RunUntil(() => control.usingOverride, 4);
        var (waits, there) = (me.Transform.Position, ball.Transform.Position);
        me.Get<playerComponentsManager>().mainPauseManager.pauseGame();
        // Called just to hold the key for a while; the ball's place is compared instead of the
        // result.
        Walked(ball);
        Assert.True(Vector3.Distance(there, ball.Transform.Position) < .05f);
        // The same call ends the pause, as the ball rolls again afterwards. The player's body must
        // not start walking with it.
        me.Get<playerComponentsManager>().mainPauseManager.pauseGame();
        Assert.InRange(Walked(ball), .8f, 9);
        Assert.True(Vector3.Distance(waits, me.Transform.Position) < .05f);
        control.inputStopOverrideControl();
        IsHimselfAgain();
    }

    [Fact]
    public void A_hidden_player_goes_along_and_is_thrown_out_where_the_thing_is()
    {
        control.addForceOnReapear = true;
        control.forceOnReapear = 3;
        control.forceModeOnReapear = ForceMode.VelocityChange;
        control.hidePlayerWhileControlling = control.reapearCloseToControllerObject = true;
        control.useSmoothTransition = false;
        Assert.True(control.overrideElementControl(ball));
        // With the smooth transition off, control is complete when the call returns, so nothing
        // has to run first.
        Assert.True(control.usingOverride);
        Walked(ball);
        Assert.False(player.mainCollider.Enabled);
        Assert.True(Vector3.Distance(me.Transform.Position, ball.Transform.Position) < .5f);
        control.stopCurrentOverrideControl();
        Assert.False(control.playerComponentsPaused);
        var place = me.Transform.Position;
        Assert.InRange(Vector3.Distance(place, ball.Transform.Position), .5f, 2.5f);
        Run(.3f);
        // A speed change of 3 straight up gives .9 in .3 s, less about .44 for gravity, so he
        // should be some .46 higher.
        Assert.InRange(me.Transform.Position.Y - place.Y, .2f, 1);
        Run(1);
        IsHimselfAgain();
        IsPlain(ball);
    }
}
