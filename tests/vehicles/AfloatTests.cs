/*
 * Plays the lakeside scene by pressing keys and checks where the vehicles, the ferry and the
 * player end up. Most tests call Arrive to load the scene, then GetOn to board a vehicle, and
 * steer with DriveTo or with single keys. SetPose shortens the way to a place where something
 * should happen. The test with steps does without scene and player and gives the vehicle its input
 * directly.
 */
namespace HollowHunt.Tests;

/// <summary>What floats on water and on air, with nothing but keys.</summary>
public class AfloatTests : SceneTest
{
    /// <summary>
    /// Set by Arrive, or by the test that saves; GetOn needs it. After a scene is loaded again it
    /// has to be fetched anew.
    /// </summary>
    playerController body;

    void Arrive()
    {
        Scenes.BuildList.Clear();
        // Index 0 below means this scene only because the list was emptied first.
        Scenes.BuildList.Add(Waterside.Recipe);
        Scenes.Load(0);
        Run(.6f);
        // Other characters may have a playerController too; the player's is the one that no AI
        // uses.
        body = Scenes.FindAll<playerController>().Find(one => !one.usedByAI);
    }

    static vehicleHUDManager Vehicle(string name) => Scenes.FindAll<vehicleHUDManager>().Find(v => v.vehicleName == name);

    /// <summary>
    /// Puts the player at the given place and boards the named vehicle with E. The place must be
    /// near enough for the vehicle to be offered for use. Returns about a second after driving has
    /// begun.
    /// </summary>
    vehicleHUDManager GetOn(string name, Vector3 beside)
    {
        var hub = Vehicle(name);
        body.Transform.Position = beside;
        // Turns the camera level towards the vehicle, as the height is taken out of the direction.
        body.playerCameraGameObject.Transform.Rotation = Quaternion.Look((hub.Transform.Position - beside).WithY(0));
        // E works on whatever is currently offered, so it is pressed only once that is this
        // vehicle.
        RunUntil(() => body.Get<usingDevicesSystem>().objectToUse == hub.SceneObject, 3);
        Run(.2f);
        Tap(KeyCode.E);
        RunUntil(() => body.driving, 9);
        Run(1);
        return hub;
    }

    /// <summary>As somebody does who sees where he wants to go, and has all or nothing to steer with.</summary>
    static void DriveTo(vehicleHUDManager hub, Vector3 goal, float near)
    {
        Devices.Press(KeyCode.W);
        // A vehicle that gets stuck ends the loop after 60 seconds, and the check below then tells
        // how far away it was.
        float until = Time.Now + 60;
        while (Vector3.Distance(hub.Transform.Position.WithY(0), goal.WithY(0)) > near && Time.Now < until)
        {
            var way = goal - hub.Transform.Position;
            // Atan2 with X first measures from +Z towards +X: a goal straight along +X gives 90
            // degrees, the same way the vehicle's own angle counts.
            float off = Maths.AngleBetween(hub.Transform.Angles.Y, MathF.Atan2(way.X, way.Z) * Maths.Degrees);
            // Within 6 degrees to either side both keys are released, which keeps the vehicle from
            // weaving about its course.
            Hold(KeyCode.D, off > 6);
            Hold(KeyCode.A, off < -6);
            RunFrame();
        }
        foreach (var key in (KeyCode[])[KeyCode.W, KeyCode.A, KeyCode.D]) Devices.Release(key);
        Assert.True(Time.Now < until, $"{hub.vehicleName} got no nearer than {Vector3.Distance(hub.Transform.Position, goal)} m");

        static void Hold(KeyCode key, bool state)
        {
            if (state) Devices.Press(key);
            else Devices.Release(key);
        }
    }

    [Theory]
    [InlineData("Boat")]
    [InlineData("Hovercraft")]
    [InlineData("Hoverboard")]
    public void Out_to_a_buoy_and_back_again(string name)
    {
        Arrive();
        var from = Vehicle(name).Transform.Position;
        // The boat is boarded from the jetty, at a fixed X and slightly raised; the others from
        // 1.6 m beside them.
        var hub = GetOn(name, name == "Boat" ? new(.8f, .2f, from.Z) : from + new Vector3(-1.6f, 0, 0));
        // past the end of the jetty
        DriveTo(hub, new(from.X, 0, 24), 5);
        DriveTo(hub, new(-40, 0, 40), 6);
        DriveTo(hub, new(-14, 0, 24), 6);
        Tap(KeyCode.E);
        RunUntil(() => !body.driving, 15);
        Run(2);
        // he swims, or stands where it is shallow, and can get back in
        Assert.True(!body.isDead && body.Transform.Up.Y > .9f && Vector3.Distance(body.Transform.Position, hub.Transform.Position) < 4);
        RunUntil(() => body.Get<usingDevicesSystem>().objectToUse == hub.SceneObject, 3);
        Tap(KeyCode.E);
        RunUntil(() => body.driving, 9);
    }

    [Fact]
    public void Who_lands_at_a_jetty_steps_onto_it_and_a_beach_stops_his_boat()
    {
        Arrive();
        var hub = GetOn("Boat", new(.8f, .2f, 9));
        Tap(KeyCode.E);
        RunUntil(() => !body.driving, 15);
        Run(1);
        // About the height of .2 from which he boarded: he stands on the jetty and isn't in the
        // water.
        Assert.InRange(body.Transform.Position.Y, .1f, .3f);

        GetOn("Boat", new(.8f, .2f, 9));
        DriveTo(hub, new(24, 0, 30), 6);
        Devices.Press(KeyCode.W);
        // Turns the boat round to face the shore while W is still held, so it runs aground under
        // full power.
        hub.Transform.SetPose(new(-18, hub.Transform.Position.Y, 36), Quaternion.Euler(0, 180, 0));
        Run(10);
        Devices.Release(KeyCode.W);
        Assert.InRange(hub.Transform.Position.Z, 0, 9);
        // Nearly still although W was held to the end, so it is the beach that stops it.
        Assert.InRange(hub.mainRigidbody.Velocity.Length(), 0, .3f);
        // and he gets off it again
        Devices.Press(KeyCode.S);
        Run(6);
        Devices.Release(KeyCode.S);
        // Aground the boat lay at a Z of 9 at most; beyond 10 it has come free by reversing.
        Assert.True(hub.Transform.Position.Z > 10, $"{hub.Transform.Position}");
    }

    [Fact]
    public void Who_runs_into_the_lake_as_a_hound_swims_as_himself()
    {
        Arrive();
        Tap(KeyCode.RightControl);
        Run(1);
        var shapes = body.Get<customCharacterControllerManager>();
        Assert.True(shapes.customCharacterControllerActive);
        body.Transform.Position = new(10, .05f, -1);
        Devices.Press(KeyCode.W);
        Run(9);
        Devices.Release(KeyCode.W);
        // Both must hold: the hound's shape is given up, and it is the player himself who swims.
        Assert.Equal((false, true), (shapes.customCharacterControllerActive, body.swimModeActive));
    }

    [Fact]
    public void Whoever_looks_out_of_his_own_eyes_sees_his_hands_on_the_wheel()
    {
        Arrive();
        var hub = GetOn("Boat", new(.8f, .2f, 9));
        // Two taps on V lead from the view at boarding to the first person, with time in between
        // for the change.
        for (int i = 0; i < 2; i++)
        {
            Tap(KeyCode.V);
            Run(.8f);
        }
        Assert.Equal("First Person", hub.vehicleCameraManager.currentStateName);
        Assert.DoesNotContain(body.GetAllBelow<Renderer>().SelectMany(static part => part.Materials), static look => look?.Shader == Shader.Stippled);
        var wheel = hub.Transform.FindBelow("Steering wheel").Position;
        // Measured to the middle of the wheel, so the limit has to leave room for its radius.
        foreach (var hand in (Bone[])[Bone.LeftHand, Bone.RightHand])
            Assert.InRange(Vector3.Distance(body.Get<Animator>().GetBone(hand).Position, wheel), 0, .32f);
    }

    [Fact]
    public void A_sail_takes_him_where_the_wind_goes_and_nowhere_without_it()
    {
        Arrive();
        var hub = GetOn("Boat", new(.8f, .2f, 9));
        var boat = (boatController)hub.mainVehicleController;
        // Out on the open water, turned by 60 degrees.
        hub.Transform.SetPose(new(-40, hub.Transform.Position.Y, 40), Quaternion.Euler(0, 60, 0));
        Tap(KeyCode.R);
        var from = hub.Transform.Position;
        Run(8);
        // (.87, 0, .5) is the sine and cosine of those 60 degrees, so the product measures the way
        // made along the boat's first heading and ignores drift to the side.
        Assert.True(boat.sailActive && Vector3.Dot(hub.Transform.Position - from, new(.87f, 0, .5f)) > 12, $"{hub.Transform.Position - from}");
        // edge on, it catches nothing
        Devices.Press(KeyCode.W);
        Run(4);
        Devices.Release(KeyCode.W);
        Assert.InRange(boat.windAirSpeedMultiplier, 0, .3f);
        // Gives the boat time to lose the speed it still has before that is checked.
        Run(8);
        Assert.InRange(boat.currentSpeed, 0, .8f);
    }

    [Fact]
    public void A_board_takes_to_the_rail_and_jumps_off_it()
    {
        Arrive();
        var hub = GetOn("Hoverboard", Vehicle("Hoverboard").Transform.Position + new Vector3(-1.6f, 0, 0));
        var board = (hoverBoardController)hub.mainVehicleController;
        // Placed and turned so that driving straight ahead leads onto the rail.
        hub.Transform.SetPose(new(12, .4f, -7), Quaternion.Euler(0, 35, 0));
        Devices.Press(KeyCode.W);
        RunUntil(() => board.usingHoverBoardWaypoint, 6);
        Run(2);
        // Height and speed show that the board really rides along the rail and wasn't just marked
        // as doing so.
        Assert.True(body.driving && hub.Transform.Position.Y > 1.2f && board.getCurrentSpeed() > 10);
        Tap(KeyCode.Space);
        Devices.Release(KeyCode.W);
        Assert.False(board.usingHoverBoardWaypoint);
        Run(3);
        // the water carries it
        Assert.InRange(hub.Transform.Position.Y, -.5f, .6f);
        Assert.True(body.driving);
    }

    [Theory, InlineData("Estate"), InlineData("Motorbike")]
    public void A_ferry_takes_whoever_drives_onto_it_across_and_comes_back_when_called(string name)
    {
        Arrive();
        var ferry = Scenes.Find<CarFerry>().Transform;
        var parked = Vehicle(name).Transform;
        var hub = GetOn(name, parked.Position - parked.Right * 1.6f);
        // In line with the ferry and facing +Z, so that W alone drives onto it.
        parked.SetPose(new(-50, .15f, -7), Quaternion.Identity);
        // Drives until the vehicle is on the ferry, then brakes to a stop; the ferry is expected
        // to leave by itself.
        Keep(KeyCode.W, () => parked.Position.Z > 9.5f);
        Keep(KeyCode.Space, () => hub.currentVehicleVelocity().Length() < .1f);
        RunUntil(() => ferry.Position.Z > 83, 30);
        Run(2);
        // at most he leans on the ramp
        Assert.InRange(Vector3.Distance(parked.Position.WithY(0), ferry.Position.WithY(0)), 0, 4.4f);
        // it waits for him
        Run(5);
        Assert.True(ferry.Position.Z > 83);
        // Past a Z of 95 the vehicle has left the ferry and stands on the far shore.
        Keep(KeyCode.W, () => parked.Position.Z > 95);
        Keep(KeyCode.Space, () => hub.currentVehicleVelocity().Length() < .1f);
        Assert.True(body.driving && parked.Position.Y < .5f && hub.healthAmount > hub.maxHealthAmount * .85f);

        Tap(KeyCode.E);
        RunUntil(() => !body.driving, 9);
        Run(1);
        // Takes him back to the shore he started from while the ferry is still on the other side;
        // E there has to call it back.
        body.Transform.Position = new(-46.8f, .05f, -1);
        body.playerCameraGameObject.Transform.Rotation = Quaternion.Identity;
        Run(1);
        Tap(KeyCode.E);
        RunUntil(() => ferry.Position.Z < 13, 30);

        // Holds a key until the condition is met, with 8 seconds as the limit.
        void Keep(KeyCode key, Func<bool> until)
        {
            Devices.Press(key);
            RunUntil(until, 8);
            Devices.Release(key);
        }
    }

    /// <summary>
    /// Null stands for a player on foot; otherwise he sits in the named vehicle.
    /// </summary>
    [Theory, InlineData(null), InlineData("Estate")]
    public void Whoever_saves_on_the_ferry_out_on_the_lake_goes_on_there_and_gets_across(string name)
    {
        // Arrive isn't used, because it leaves only one scene in the list; here the scene is
        // loaded by name from all that are played.
        Scenes.BuildList.AddRange(SceneList.Played);
        Scenes.Load("Waterside");
        Run(1);
        var ferry = Scenes.Find<CarFerry>().Transform;
        body = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        if (name != null)
        {
            var parked = Vehicle(name).Transform;
            GetOn(name, parked.Position - parked.Right * 1.6f);
            parked.SetPose(ferry.Position + new Vector3(0, .4f, 0), Quaternion.Identity);
        }
        else body.Transform.Position = ferry.Position + new Vector3(0, .4f, 0);
        // Saves on the way, well short of the 83 at which the ferry has arrived.
        RunUntil(() => ferry.Position.Z > 40, 30);
        Assert.True(body.Get<playerComponentsManager>().mainSaveGameSystem.saveGameWhenReturningHomeMenu());
        float savedAt = ferry.Position.Z;
        body.Get<playerComponentsManager>().mainSaveGameSystem.reloadLastCheckpoint();
        // The scene has the same name before and after, so only the destroyed old ferry tells that
        // loading has taken place.
        RunUntil(() => ferry.SceneObject.IsDestroyed && Scenes.Current.Name == "Waterside", 300);
        ferry = Scenes.Find<CarFerry>().Transform;
        body = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        // The ferry moves on while the scene starts, hence more room ahead than behind.
        Assert.InRange(ferry.Position.Z, savedAt - .5f, savedAt + 2);
        RunUntil(() => ferry.Position.Z > 83, 30);
        Run(3);
        Assert.InRange(Vector3.Distance(body.Transform.Position, ferry.Position), 0, 3);
        Assert.Equal(name != null, body.driving);
    }

    [Theory, InlineData("Hovercraft"), InlineData("Hoverboard")]
    public void Steps_lift_it_and_edges_let_it_down(string name)
    {
        // The ground's upper side lies at 0. The three steps reach .2, .4 and .6; they begin at Z
        // 35, 40 and 45 and end at 85, 90 and 95, so the vehicle climbs three times and drops
        // three times.
        Add(new("Ground") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(400, 1, 400) }] });
        for (int i = 0; i < 3; i++)
            Add(new("Step") { Position = new(0, .2f + i * .2f - .5f, 60 + i * 5), Parts = [new BoxCollider { Size = new(40, 1, 50) }] });
        var vehicle = Add(Vehicles.Make(name));
        var drive = vehicle.Get<hoverVehicleController>();
        Run(1);
        drive.changeVehicleState();
        // Full ahead without a player at the controls.
        drive.mainInputActionManager.overrideInputValues(new(0, 1), 0, 0, true);
        float highest = 0;
        // At most 900 frames; a vehicle that got stuck fails the check of Z after the loop.
        for (int i = 0; i < 900 && vehicle.Transform.Position.Z < 130; i++)
        {
            RunFrame();
            highest = MathF.Max(highest, vehicle.Transform.Position.Y);
            Assert.True(vehicle.Transform.Up.Y > .95f);
        }
        Assert.True(vehicle.Transform.Position.Z >= 130);
        // Above the highest step at .6, but not thrown far into the air by the edges.
        Assert.InRange(highest, .7f, 1.4f);
        Assert.InRange(vehicle.Transform.Position.Y, 0, .5f);
        var hub = vehicle.Get<vehicleHUDManager>();
        // Neither the steps nor the drops may count as a crash.
        Assert.Equal(hub.maxHealthAmount, hub.healthAmount);
    }
}
