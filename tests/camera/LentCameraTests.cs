namespace HollowHunt.Tests;

/// <summary>Whatever borrows a player's camera gives it back: to him, into his view, with his ears on it, whatever becomes of him meanwhile.</summary>
/// <remarks>A new borrower needs a line in <see cref="Borrowers"/>, and a new end one in <see cref="ends"/>.</remarks>
public class LentCameraTests : SceneTest
{
    /// <param name="Object">What is added to the scene; null for what he has himself.</param>
    /// <param name="Begin">Takes his camera.</param>
    /// <param name="End">He has seen enough.</param>
    /// <param name="Seconds">After which it ends by itself; 0 for never.</param>
    public sealed record Borrower(string Name, Func<SceneObject> Object, Action<SceneObject, playerComponentsManager> Begin,
        Action<SceneObject, playerComponentsManager> End, float Seconds = 0, bool StopsTime = false)
    {
        public override string ToString() => Name;
    }

    static readonly Borrower[] borrowers =
    [
        new("photo mode", null, static (_, who) => who.mainPhotoModeSystem.setPhotoModeActiveState(true),
            static (_, who) => who.mainPhotoModeSystem.setPhotoModeActiveState(false), StopsTime: true),
        new("a flight over a place", static () => Vista.Make("Flight", 2, (new(0, 6, 0), default), (new(5, 8, 9), new(0, 0, 20))),
            static (it, who) => it.Get<Vista>().Show(who.SceneObject), static (it, _) => it.Get<Vista>().GoHome(), 2),
        new("a peep hole", static () => PeepHole.Make("Hole", new("Eye") { Position = new(2, 1.5f, 4) }),
            static (it, who) => it.Get<PeepHole>().Show(who.SceneObject), static (it, _) => it.Get<PeepHole>().GoHome()),
        new("places one after the other", static () => Stops(useMain: false), Travel, GoHome, 2),
        new("places that steps and shakes reach", static () => Stops(useMain: true), Travel, GoHome, 2),
        new("a screen to press things on", static () => new("Screen") { Position = new(0, 1.5f, 2), Parts = [new moveCameraToDevice()] }, static (it, who) =>
        {
            it.Get<moveCameraToDevice>().setCurrentPlayer(who.SceneObject);
            it.Get<moveCameraToDevice>().moveCamera(true);
        }, static (it, _) => it.Get<moveCameraToDevice>().moveCamera(false)),
        new("a pause", static () => new("Pause")
        {
            new pauseOrResumePlayerControllerAndCameraSystem { cameraIsMoved = true, resumePlayerAfterDelay = true, delayToResumePlayer = 1.5f }
        }, static (it, who) =>
        {
            it.Get<pauseOrResumePlayerControllerAndCameraSystem>().getCurrentPlayer(who.SceneObject);
            it.Get<pauseOrResumePlayerControllerAndCameraSystem>().pauseOrPlayPlayerComponents(true);
            who.mainPlayerCamera.mainCamera.Transform.Position = new(0, 9, 0);
        }, static (it, _) => it.Get<pauseOrResumePlayerControllerAndCameraSystem>().resetCameraPosition(), 1.5f),
    ];

    static readonly string[] ends = ["told to", "by itself", "death", "into a car", "it is gone", "he is gone for a while"];

    public static TheoryData<int, bool> Borrowers =>
        [.. Enumerable.Range(0, borrowers.Length).SelectMany(static number => (TheoryDataRow<int, bool>[])[new(number, false), new(number, true)])];

    readonly SceneObject player, car = Estate.Make();
    readonly playerComponentsManager who;

    public LentCameraTests()
    {
        Add(new("Ground") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(200, 1, 200) }] });
        Capability[] can = [new Photography(), new Driving(), new SlowMotion()];
        Add(Controls.Manager(can));
        car.Transform.Position = new(6, .1f, 0);
        Add(car);
        player = PlayerTemplate.Make(fromBehind: true, capabilities: can);
        who = player.GetBelow<playerComponentsManager>();
        Yard.Revive(who.SceneObject);
        Add(player);
        Run(1);
    }

    playerController Body => who.mainPlayerController;
    playerCamera Rig => who.mainPlayerCamera;
    Transform Eye => Rig.mainCamera.Transform;

    [Theory, MemberData(nameof(Borrowers))]
    public void Whoever_lends_his_camera_has_it_back(int number, bool fromBehind)
    {
        var borrower = borrowers[number];
        if (!fromBehind)
        {
            Rig.changeCameraView();
            Run(.5f);
        }
        foreach (string end in ends)
        {
            if (end == "by itself" && borrower.Seconds == 0 || end == "it is gone" && borrower.Object == null) continue;
            // nobody dies or gets in while time stands still, unless somebody lets him
            var it = borrower.Object == null ? null : Add(borrower.Object());
            var home = Eye.Parent;
            var place = Eye.LocalPosition;
            var sees = Rig.mainCamera.FieldOfView;
            borrower.Begin(it, who);
            for (int i = 0; i < 30; i++) RunFrame();
            Assert.True(Vector3.Distance(Eye.Position, Body.Transform.Position) > .2f);
            Assert.False(Rig.cameraCanBeUsed, $"{borrower}: his own view goes on");

            string told = $"{borrower}, {end}";
            switch (end)
            {
                case "told to": borrower.End(it, who); break;
                case "death": who.mainHealth.killByButton(); break;
                case "into a car": car.Get<vehicleHUDManager>().IKDrivingManager.setDriverExternally(who.SceneObject); break;
                case "it is gone": it.Destroy(); break;
                case "he is gone for a while": player.Active = false; RunFrame(); player.Active = true; break;
            }
            Run(MathF.Max(borrower.Seconds, .1f) + 2);
            if (borrower.StopsTime && end == "into a car") borrower.End(it, who);
            if (end == "death") RunUntil(() => !Body.isDead && Body.canMove, 14);
            if (end == "into a car")
            {
                RunUntil(() => Body.driving, 8);
                Run(2);
                Assert.True(Eye.Parent == car.Get<vehicleHUDManager>().IKDrivingManager.vehicleCameraManager.getCurrentCameraTransform(),
                    $"{told}: sees from {Eye.Parent}");
                who.mainUsingDevicesSystem.useCurrentDevice(car);
                RunUntil(() => !Body.driving, 22);
            }
            Run(2);
            it?.Destroy();
            Run(.2f);

            Assert.True(Eye.Parent == home && Vector3.Distance(Eye.LocalPosition, place) < .01f && Quaternion.Angle(Eye.LocalRotation, Quaternion.Identity) < 1,
                $"{told}: hangs on {Eye.Parent} at {Eye.LocalPosition}");
            Assert.Equal(sees, Rig.mainCamera.FieldOfView, 1f);
            Assert.Equal(fromBehind, !Rig.fullBodyAwarenessActive);
            Assert.True(Eye.SceneObject.Get<SoundListener>() is { Enabled: true } && Scenes.FindAll<SoundListener>().Count == 1, told);
            Assert.True((Body.Claims.Held & ~Claim.Button) == 0 && Time.Scale == 1, $"{told}: {Body.Claims}, time at {Time.Scale}");
            AssertGoes(told);
        }
    }

    /// <summary>He walks, and his view follows him.</summary>
    void AssertGoes(string told)
    {
        var (from, seen) = (Body.Transform.Position, Eye.Position);
        Devices.Press(KeyCode.S);
        Run(.8f);
        Devices.Release(KeyCode.S);
        Run(.6f);
        Assert.True(Vector3.Distance(from, Body.Transform.Position) > .4f, $"{told}: can't go");
        Assert.True(Vector3.Distance(seen, Eye.Position) > .2f, $"{told}: the view stays behind");
    }

    static SceneObject Stops(bool useMain)
    {
        cameraWaypointSystem way = new()
        {
            pausePlayerCameraEnabled = true, setThisTransformAsCameraParent = !useMain, useMainCameraTransform = useMain, resetCameraPositionOnEnd = true,
            resetCameraPositionSpeed = 12, movementSpeed = 14, rotationSpeed = 4
        };
        SceneObject all = new("Stops") { way };
        foreach (var place in (Vector3[])[new(0, 5, 3), new(4, 3, 8), new(-3, 2, 5)])
        {
            SceneObject stop = new("Stop") { Position = place };
            all.Add(stop);
            way.waypointList.Add(new() { waypointTransform = stop.Transform, rotateCameraToNextWaypoint = true });
        }
        return all;
    }

    static void Travel(SceneObject it, playerComponentsManager who)
    {
        it.Get<cameraWaypointSystem>().setCurrentPlayer(who.SceneObject);
        it.Get<cameraWaypointSystem>().checkMovementCoroutine(true);
    }

    static void GoHome(SceneObject it, playerComponentsManager who) => it.Get<cameraWaypointSystem>().stopWaypointsAndResetCameraPosition();

    [Fact]
    public void Without_any_speed_it_is_there_at_once_and_home_again()
    {
        var it = Add(Stops(useMain: false));
        var way = it.Get<cameraWaypointSystem>();
        way.movementSpeed = way.rotationSpeed = way.resetCameraPositionSpeed = 0;
        way.waypointList.ForEach(static stop => stop.checkRotationIsReached = true);
        var home = Eye.Parent;
        List<Vector3> reached = [];
        way.useEventOnEnd = true;
        way.eventOnEnd.AddListener(() => reached.Add(Eye.Position));
        Travel(it, who);
        Run(.3f);
        Assert.Equal([new(-3, 2, 5)], reached);
        Assert.Equal((home, false), (Eye.Parent, way.waypointInProcess));
    }

    [Fact]
    public void Each_of_two_has_his_own_eyes_back()
    {
        var other = PlayerTemplate.Make(fromBehind: true, capabilities: [new Photography(), new SlowMotion()]);
        other.Transform.Position = new(-8, 0, 0);
        Add(other);
        Run(.5f);
        var his = other.GetBelow<playerComponentsManager>();
        var it = Add(Stops(useMain: false));
        foreach (var looker in (playerComponentsManager[])[who, his, who])
        {
            var eye = looker.mainPlayerCamera.mainCamera.Transform;
            var home = eye.Parent;
            Travel(it, looker);
            Run(.4f);
            Assert.Equal(it.Transform, eye.Parent);
            // somebody else comes into the middle of it
            it.Get<cameraWaypointSystem>().setCurrentPlayer((looker == who ? his : who).SceneObject);
            Run(6);
            Assert.Equal((home, true), (eye.Parent, looker.mainPlayerCamera.cameraCanBeUsed));
        }
    }

    [Fact]
    public void Whoever_is_held_while_time_rests_goes_on_after_the_delay()
    {
        pauseOrResumePlayerControllerAndCameraSystem pause = new() { resumePlayerAfterDelay = true, delayToResumePlayer = 1, setCustomTimeScale = true };
        Add(new("Pause") { pause });
        pause.getCurrentPlayer(who.SceneObject);
        pause.pauseOrPlayPlayerComponents(true);
        Run(.8f);
        Assert.Equal((0f, true), (Time.Scale, pause.playerComponentsPaused));
        Run(.4f);
        Assert.Equal((1f, false), (Time.Scale, pause.playerComponentsPaused));
    }

    /// <summary>Each stops time, and neither may leave it standing.</summary>
    [Theory, InlineData(true, true), InlineData(true, false), InlineData(false, true), InlineData(false, false)]
    public void Time_rests_until_the_last_of_two_is_back(bool firstComesBackFirst, bool otherTypes)
    {
        var other = PlayerTemplate.Make(fromBehind: true, capabilities: [new Photography(), new SlowMotion(), new CommandLine()]);
        other.Transform.Position = new(-8, 0, 0);
        Add(other);
        Run(.5f);
        void First(bool state) => who.mainPhotoModeSystem.setPhotoModeActiveState(state);
        void Other(bool state)
        {
            if (otherTypes) other.GetBelow<consoleMode>().openOrCloseConsoleMode(state);
            else other.GetBelow<playerComponentsManager>().mainPhotoModeSystem.setPhotoModeActiveState(state);
        }
        void Frames()
        {
            for (int i = 0; i < 60; i++) RunFrame();
        }
        foreach (bool firstBegins in (bool[])[true, false])
        {
            foreach (bool isFirst in (bool[])[firstBegins, !firstBegins]) (isFirst ? (Action<bool>)First : Other)(true);
            Frames();
            (firstComesBackFirst ? (Action<bool>)First : Other)(false);
            Frames();
            Assert.Equal(0, Time.Scale);
            (firstComesBackFirst ? (Action<bool>)Other : First)(false);
            Frames();
            Assert.Equal(1, Time.Scale);
        }
    }

    [Fact]
    public void In_photo_mode_the_eye_flies_leans_and_stays_near_while_time_rests()
    {
        var photo = who.mainPhotoModeSystem;
        var from = Eye.Position;
        double now = Time.Now;
        Play("key F9\n wait .2\n down W\n wait 20\n up W\n key Q .5");
        Assert.Equal(photo.maxCameraRadius, Vector3.Distance(from, Eye.Position), .1f);
        Assert.InRange(MathF.Abs(Maths.AngleBetween(0, Eye.Angles.Z)), 10, 60);
        Assert.Equal(now, Time.Now, .2);
        // down onto the ground, and not through it
        Play("down C\n wait 8\n up C");
        Assert.InRange(Eye.Position.Y, .05f, .3f);
        // the album lies over it and is left first
        Play("key Tab\n wait .3\n key Escape\n wait .3");
        Assert.Equal((true, false), (photo.photoModeActive, who.SceneObject.Get<Album>().menuPanelOpened));
        // twice in a row, and a jump that means nothing here
        Play("key F9\n key F9\n wait 1");
        Assert.Equal((false, 1f), (photo.photoModeActive, Time.Scale));
        Assert.True(Body.playerOnGround);
    }

    [Fact]
    public void A_driver_takes_a_picture_of_his_car_and_drives_on()
    {
        car.Get<vehicleHUDManager>().IKDrivingManager.setDriverExternally(who.SceneObject);
        RunUntil(() => Body.driving, 8);
        Run(2);
        var (home, from) = (Eye.Parent, car.Transform.Position);
        Play("down W\n wait 1\n key F9\n wait .5");
        var stops = car.Transform.Position;
        Play("wait 1\n up W\n down S\n wait 2\n up S");
        Assert.Equal(stops, car.Transform.Position);
        Assert.True(Vector3.Distance(Eye.Position, home.Position) > .8f);
        Play("key F9\n wait 1\n key W 1");
        Assert.Equal((home, 1f), (Eye.Parent, Time.Scale));
        Assert.True(Vector3.Distance(from, stops) > .5f && Vector3.Distance(stops, car.Transform.Position) > .5f);
    }

    [Fact]
    public void Slow_motion_goes_on_after_a_picture()
    {
        Play("key T\n wait .3");
        float slow = Time.Scale;
        Assert.InRange(slow, .1f, .5f);
        Play("key F9\n wait .5\n key F9\n wait 1");
        Assert.Equal(slow, Time.Scale);
        Play("key T\n wait .3");
        Assert.Equal(1, Time.Scale);
    }
}
