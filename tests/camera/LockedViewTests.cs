/*
 * Checks how the player's camera passes between his own view and locked views bound to a box of
 * ground ahead of him. Most tests call Begin first, since it builds the field, the view and the
 * player and fills the fields that Who, Rig and View read from. PutAt then sets a body inside or
 * outside the box and lets the game run until the change is noticed, and AssertOwnView checks the
 * camera after he has left. Two tests near the end build a ready scene from a recipe instead and
 * look up its player or camera themselves. Positions are in metres, with the ground's surface at
 * height 0 and the way ahead along positive Z.
 */
namespace HollowHunt.Tests;

/// <summary>A field with a standing camera in its middle: whoever walks, drives or falls there gets his own view back.</summary>
public class LockedViewTests : SceneTest
{
    /// <summary>
    /// Both are filled by Begin; car stays null unless withCar is true, so a test must ask for it
    /// before it moves the car.
    /// </summary>
    SceneObject character, car;

    playerComponentsManager Who => character.Get<playerComponentsManager>();
    playerCamera Rig => Who.mainPlayerCamera;
    /// <summary>
    /// The name of the locked view is read while the camera is not free; "Own" is a label of these
    /// tests, and "Facing" is the name they give to their views.
    /// </summary>
    string View => Rig.isCameraTypeFree() ? "Own" : Rig.currentLockedCameraAxisInfo.name;

    /// <summary>The view covers what lies between 6 and 30 metres ahead of the player.</summary>
    lockedCameraSystem.cameraAxis Begin(bool fromBehind, Func<Views, Box, lockedCameraSystem.cameraAxis> make, bool withCar = false)
    {
        Site site = new();
        Views views = new(site);
        Box inside = new(new(-20, -1, 6), new(20, 5, 30));
        // The view is made before site.Finish() collects what goes into the scene. A test that
        // wants no view here returns null from make, and Begin hands that null on.
        var view = make(views, inside);
        // This box exceeds the view's by one metre on each side (X -21 to 21, Y -2 to 6, Z 5 to
        // 31), so it encloses it wholly.
        views.Own(Vector3.UnitZ, new(new(-21, -2, 5), new(21, 6, 31)));
        foreach (var thing in site.Finish()) Add(thing);
        // One metre thick with its middle at -0.5, so the surface lies at 0 and a character put at
        // height .05 starts just above it.
        Add(new("ground") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(600, 1, 600) }] });
        Add(Controls.Manager(Capability.All));
        if (withCar)
        {
            car = Estate.Make();
            Add(car);
        }
        var player = PlayerTemplate.Make(fromBehind: fromBehind, capabilities: Capability.All);
        // The object with the controller is the one the tests move and measure, and it is searched
        // for below the root that the template returns.
        character = player.GetBelow<playerController>().SceneObject;
        Add(player);
        Run(1);
        return view;
    }

    /// <summary>
    /// Stands at Z 34, beyond the far end of the box, and looks back towards Z 12, so walking ahead
    /// means walking towards it.
    /// </summary>
    static lockedCameraSystem.cameraAxis Facing(Views views, Box inside) => views.Standing("Facing", new(0, 6, 34), new(0, 1, 12), inside);

    /// <summary>
    /// Sets a body down without a walk there. The velocity is cleared so that it doesn't slide on
    /// from its last movement, and the half second lets the triggers and the camera react before
    /// the caller checks anything.
    /// </summary>
    void PutAt(Vector3 place, bool isCar = false)
    {
        var thing = isCar ? car : character;
        thing.Transform.Position = place;
        thing.Get<Body>().Velocity = default;
        Run(.5f);
    }

    /// <summary>
    /// Compares the whole state of the camera and the player with that before any locked view. The
    /// caller must have given the change back time to end, because the camera has to rest within a
    /// centimetre of its parent.
    /// </summary>
    void AssertOwnView(bool fromBehind)
    {
        var eye = Rig.mainCamera;
        // The awareness of the full body belongs to the view out of his own eyes, so it must be
        // off exactly when the player was begun from behind.
        Assert.Equal(("Own", fromBehind, true, true), (View, !Rig.fullBodyAwarenessActive, Rig.cameraCanBeUsed, Who.mainPlayerController.canMove));
        Assert.Same(Rig.mainCameraParent, eye.Transform.Parent);
        Assert.InRange(eye.Transform.LocalPosition.Length(), 0, .01f);
        // A field of view left over from the locked view, such as the 33 set in the first test,
        // would fall outside this half degree.
        Assert.InRange(eye.FieldOfView, Rig.lerpState.initialFovValue - .5f, Rig.lerpState.initialFovValue + .5f);
        Assert.True(eye.Get<SoundListener>().ActiveAndEnabled);
        // Wide enough for both own views: from his eyes the distance is about his height, from
        // behind it is a few metres.
        Assert.InRange(Vector3.Distance(eye.Transform.Position, character.Transform.Position), .5f, 4);
        Assert.False(Who.mainPlayerWeaponsManager.lockedCameraActive || Who.mainPlayerController.lockedCameraActive);
    }

    /// <summary>
    /// Six ways to leave times two own views makes twelve cases. The value called own is passed as
    /// fromBehind, so true stands for the view from behind.
    /// </summary>
    public static TheoryData<bool, string> Ways =>
        [.. from way in (string[])["walks", "dies", "is carried off", "aims", "smoothly", "from the side"]
            from own in (bool[])[true, false] select (own, way)];

    /// <summary>
    /// Takes him into the view, lets him leave it in the given way and expects his own view back.
    /// The ways differ in what is going on at the border: a held aim, a slow transition, a death
    /// inside, or a leap far past the other end.
    /// </summary>
    [Theory, MemberData(nameof(Ways))]
    public void Whoever_leaves_a_view_has_his_own_again(bool fromBehind, string how)
    {
        var view = Begin(fromBehind, how == "from the side"
            ? static (views, inside) => views.FromTheSide("Facing", new(0, 2, -9), 1.2f, new(0, 0, 12), Vector3.Right, inside) : Facing);
        (view.useDifferentCameraFov, view.fovValue) = (true, 33);
        if (how == "smoothly") (view.smoothCameraTransition, view.cameraTransitionSpeed) = (true, 1.5f);
        if (how == "aims") Duel.Arm(Who, "Pistol");
        Run(1.5f);

        // Z 12 lies within the box, which reaches from 6 to 30.
        PutAt(new(0, .05f, 12));
        Run(1.5f);
        Assert.Equal(("Facing", 33, false), (View, Rig.mainCamera.FieldOfView, Rig.fullBodyAwarenessActive));
        // While a view is locked the camera hangs below lockedCameraPosition; AssertOwnView later
        // expects it below mainCameraParent again.
        Assert.Same(Rig.lockedCameraPosition, Rig.mainCamera.Transform.Parent);
        if (how == "aims") Devices.Press(KeyCode.Mouse1);
        if (how == "dies")
        {
            Who.mainHealth.killByButton();
            Run(1);
            // Death alone must not end the view, as the body still lies within the box.
            Assert.Equal("Facing", View);
        }
        Run(.5f);
        if (how == "dies")
        {
            // He is revived and told to get up while still inside, and gets five seconds for it,
            // so that he leaves as a living player on his feet.
            Who.mainHealth.resurrect();
            Who.mainRagdollActivator.setcheckToGetUpState();
            Run(5);
        }
        // Carried off, he lands at 80, far beyond the end at 30; otherwise he goes back to 0,
        // short of the beginning at 6.
        PutAt(new(0, .05f, how == "is carried off" ? 80 : 0));
        // Let go after he has left, so that the one who aims crosses the border with the button
        // held. In the other cases the button was never down.
        Devices.Release(KeyCode.Mouse1);
        Run(2);
        AssertOwnView(fromBehind);
    }

    /// <summary>
    /// Switches the camera rig off in the middle of a slow transition. What moves the camera stops
    /// with it, so coming back has to finish the move and return control to the player.
    /// </summary>
    [Fact]
    public void Whoever_is_put_away_on_his_way_into_a_view_is_there_when_he_comes_back()
    {
        var view = Begin(true, static (views, inside) => views.FromTheSide("Facing", new(0, 2, -9), 1.2f, new(0, 0, 12), Vector3.Right, inside));
        (view.smoothCameraTransition, view.cameraTransitionSpeed) = (true, .3f);
        // The dot is switched on for the view from behind first, since its absence in the locked
        // view proves something just when it was there before.
        var dot = Rig.cameraReticleGameObject;
        Rig.useCameraReticleThirdPerson = true;
        Rig.updateReticleActive();
        Assert.True(dot.Active);
        PutAt(new(0, .05f, 18));
        // At the slow speed of .3 the half second in PutAt ends with the camera still under way,
        // and until it arrives he can't move.
        Assert.Equal((true, false, false), (Rig.lockedCameraMoving, Who.mainPlayerController.canMove, dot.Active));

        Rig.SceneObject.Active = false;
        Run(.2f);
        Rig.SceneObject.Active = true;
        Run(.2f);
        // Only .2 seconds after the return the camera must have arrived, which the slow transition
        // would not manage by going on from where it stopped.
        Assert.Equal(("Facing", false, true), (View, Rig.lockedCameraMoving, Who.mainPlayerController.canMove));
        Assert.InRange(Rig.mainCamera.Transform.LocalPosition.Length(), 0, .01f);

        PutAt(new(0, .05f, 80));
        Assert.Equal(("Own", true), (View, dot.Active));
    }

    /// <summary>
    /// Lends the camera to three borrowers in turn while he stands in a locked view. Each must give
    /// it back to the same parent and place, and leaving the view afterwards must still lead to his
    /// own.
    /// </summary>
    [Theory, InlineData(true), InlineData(false)]
    public void Whoever_lends_his_camera_in_a_view_has_it_back_there(bool fromBehind)
    {
        Begin(fromBehind, Facing);
        PutAt(new(0, .05f, 12));
        Run(1.5f);
        var eye = Rig.mainCamera.Transform;
        // Noted after the view has settled, as each return in the loop is measured against these
        // two.
        var (home, place) = (eye.Parent, eye.Position);
        var flight = Add(Vista.Make("Flight", 2, (new(0, 6, 0), default), (new(5, 8, 9), new(0, 0, 20)))).Get<Vista>();
        var screen = Add(new("Screen") { Position = new(0, 1.5f, 14), Parts = [new moveCameraToDevice()] }).Get<moveCameraToDevice>();
        screen.setCurrentPlayer(character);
        // Each entry pairs taking with giving back, and its name goes into the messages, as one
        // loop serves all three.
        foreach (var (name, take, giveBack) in new (string, Action, Action)[]
        {
            ("photo mode", () => Who.mainPhotoModeSystem.setPhotoModeActiveState(true), () => Who.mainPhotoModeSystem.setPhotoModeActiveState(false)),
            ("a flight", () => flight.Show(character), flight.GoHome), ("a screen", () => screen.moveCamera(true), () => screen.moveCamera(false)),
        })
        {
            take();
            Run(.6f);
            for (int i = 0; i < 30; i++) RunFrame();
            // Without this check a borrower that does nothing would pass, for the camera would
            // still be where it is expected at the end.
            Assert.True(eye.Parent != home, $"{name} doesn't take it");
            giveBack();
            Run(3);
            Assert.True(View == "Facing" && eye.Parent == home && Vector3.Distance(eye.Position, place) < .1f, $"{name}: {View} from {eye.Parent}");
        }
        PutAt(new(0, .05f, 0));
        Run(2);
        AssertOwnView(fromBehind);
    }

    /// <summary>
    /// The two last flags say whether he gets into the car and out of it within the view. Together
    /// with the two own views they cover passing through, starting inside, ending inside, and both
    /// at once.
    /// </summary>
    [Theory]
    [InlineData(true, false, false), InlineData(false, false, false), InlineData(true, true, false)]
    [InlineData(true, false, true), InlineData(false, true, true)]
    public void Whoever_drives_through_a_view_has_his_own_again(bool fromBehind, bool getsInThere, bool getsOutThere)
    {
        Begin(fromBehind, Facing, withCar: true);
        Vector3 outside = new(0, .1f, -20), inside = new(0, .1f, 16);
        PutAt(getsInThere ? inside : outside, isCar: true);
        // Two and a half metres beside the car, so that he doesn't stand in its body before he
        // takes the seat.
        PutAt((getsInThere ? inside : outside) + Vector3.Left * 2.5f);
        var seats = car.Get<vehicleHUDManager>().IKDrivingManager;
        seats.setDriverExternally(character);
        RunUntil(() => Who.mainPlayerController.driving, 6);
        Run(2);
        // From here on the view must follow the car he sits in, since it is the car that is moved
        // into the box and not his own body.
        PutAt(inside, isCar: true);
        Assert.Equal("Facing", View);
        Assert.Same(Rig.lockedCameraPosition, Rig.mainCamera.Transform.Parent);
        if (!getsOutThere)
        {
            PutAt(outside, isCar: true);
            Run(1);
            Assert.Equal("Own", View);
            // The car's camera may hang below the car itself or below its camera manager; either
            // counts as the view of a driver.
            Assert.True(Rig.mainCamera.Transform.IsBelow(car.Transform) || Rig.mainCamera.Transform.IsBelow(seats.vehicleCameraManager.Transform));
        }
        Who.mainUsingDevicesSystem.useCurrentDevice(car);
        RunUntil(() => !Who.mainPlayerController.driving, 22);
        Run(2);
        // Puts him outside the box and eight metres aside, which also takes him out of the view
        // when he got out within it.
        PutAt(new(-8, .05f, -20));
        Run(2);
        AssertOwnView(fromBehind);
    }

    /// <summary>
    /// A cut turns the picture while a key is held. The key must keep its old direction until it is
    /// let go, or he would turn round at the border and run back out.
    /// </summary>
    [Theory, InlineData(true), InlineData(false)]
    public void Whoever_runs_through_a_cut_goes_on_the_same_way_until_he_lets_go(bool fromTheSide)
    {
        // ahead is to the left in the picture of the one, and towards the camera in that of the other
        Begin(true, fromTheSide ? static (views, inside) => views.FromTheSide("Facing", new(9, 2, 0), 1.2f, default, Vector3.UnitZ, inside) : Facing);
        Devices.Press(KeyCode.W);
        RunUntil(() => View == "Facing", 12);
        // For two seconds after the cut his speed along Z must stay above 1 in each frame, so even
        // a short turn back is caught.
        for (float end = Time.Now + 2; Time.Now < end;)
        {
            RunFrame();
            Assert.True(Who.mainPlayerController.mainRigidbody.Velocity.Z > 1, $"{Who.mainPlayerController.mainRigidbody.Velocity}");
        }
        float far = character.Transform.Position.Z;
        Devices.Release(KeyCode.W);
        Run(.6f);
        // Pressed anew, the keys follow the picture. In the side view positive Z is to the right,
        // so A leads to lower Z; the standing camera looks towards lower Z, so W does the same.
        Tap(fromTheSide ? KeyCode.A : KeyCode.W, 1.5f);
        Assert.True(character.Transform.Position.Z < far - 1, $"from {far} to {character.Transform.Position}");
    }

    /// <summary>
    /// Steers the mark with the mouse as a player would, until a shot costs the foe some health. It
    /// runs for each kind of camera, and once more with a bow.
    /// </summary>
    [Theory, InlineData("standing", "Pistol"), InlineData("from above", "Pistol"), InlineData("from the side", "Pistol"), InlineData("from above", Duel.Bow)]
    public void The_mark_is_moved_onto_somebody_and_he_is_hit(string kind, string weapon)
    {
        Begin(true, (views, inside) => kind switch
        {
            "standing" => views.Standing("Facing", new(0, 5, 7), new(0, 1, 15), inside),
            "from above" => views.FromAbove("Facing", new(0, 11, -1), inside),
            _ => views.FromTheSide("Facing", new(0, 2, -9), 1.2f, new(0, 0, 14), Vector3.Right, inside),
        });
        PutAt(new(0, .05f, 14));
        Run(1);
        // Seen from the side, the foe stands at Z 14 like the player, in the plane along which
        // that view runs; in the others he stands a little deeper.
        var foe = StandIn.Make(Survivor.Creature, new(-2.6f, 0, kind == "from the side" ? 14 : 15.5f));
        Add(foe);
        Duel.Arm(Who, weapon);
        Run(2);
        var life = foe.GetBelow<health>();
        float before = life.healthAmount;
        Devices.Press(KeyCode.Mouse1);
        Run(1);
        // Ends at the first loss of health or after five seconds. Each round takes about a tenth
        // of a second, so there are some fifty tries.
        for (float end = Time.Now + 5; Time.Now < end && life.healthAmount == before;)
        {
            var mark = Rig.screenPoint;
            // The aim is 1.1 metres above his position, at the body and not at the ground by his
            // feet.
            var wanted = Rig.mainCamera.WorldToScreen(life.Transform.Position + Vector3.Up * 1.1f);
            Vector2 off = new(wanted.X - mark.X, wanted.Y - mark.Y);
            // Moves by three tenths of the remaining way, so the mark slows as it comes near: 30
            // pixels off gives a step of 9, while 200 off would give 60 and is cut to 40.
            Devices.MoveMouse((off * .3f).ClampLength(40));
            if (off.Length() < 12) Devices.Press(KeyCode.Mouse0);
            Run(.05f);
            // Let go in each round, so that the next one presses afresh, for weapons that fire on
            // the press as well as for those that fire on release.
            Devices.Release(KeyCode.Mouse0);
            Run(.05f);
        }
        Assert.True(life.healthAmount < before,
            $"aims at {Rig.pointTargetPosition} from {Rig.mainCameraTransform.Position} to {Rig.mainCameraTransform.Forward}");
    }

    /// <summary>
    /// In a view from the side, right and left on the keys must mean right and left in the picture
    /// for a car too, without it leaving the line at Z 14 on which it was set.
    /// </summary>
    [Fact]
    public void Seen_from_the_side_a_car_goes_to_where_the_stick_says()
    {
        Begin(true, static (views, inside) => views.FromTheSide("Facing", new(0, 4, -16), 1.2f, new(0, 0, 14), Vector3.Right, inside), withCar: true);
        PutAt(new(0, .1f, -20), isCar: true);
        PutAt(new(-2.5f, .1f, -20));
        car.Get<vehicleHUDManager>().IKDrivingManager.setDriverExternally(character);
        RunUntil(() => Who.mainPlayerController.driving, 6);
        Run(2);
        PutAt(new(0, .1f, 14), isCar: true);
        foreach (var (key, side) in (ReadOnlySpan<(KeyCode, int)>)[(KeyCode.D, 1), (KeyCode.A, -1)])
        {
            Devices.Press(key);
            // A gets more time, because the car still rolls to the right when it is pressed and
            // has to lose that speed first.
            Run(side > 0 ? 1.5f : 4);
            Devices.Release(key);
            var speed = car.Get<Body>().Velocity;
            // Multiplying by side lets one check serve both directions: for A a speed of -3 along
            // X becomes 3.
            Assert.True(speed.X * side > 1, $"{key}: {speed} at {car.Transform.Position}, turned {car.Transform.Angles}");
            Assert.InRange(car.Transform.Position.Z, 13, 15);
            // Measured in shares of the picture from 0 to 1, so the driver must stay clear of the
            // edges while the camera follows.
            var at = Rig.mainCamera.WorldToViewport(character.Transform.Position);
            Assert.True(at.X is > .1f and < .9f && at.Y is > .05f and < .95f, $"{at}");
        }
    }

    /// <summary>
    /// With the key allowed, the views form a ring of three: the locked one, from behind, out of
    /// his own eyes, and the locked one again.
    /// </summary>
    [Fact]
    public void The_key_for_views_leads_out_of_a_view_that_allows_it_and_back()
    {
        var view = Begin(true, Facing);
        view.canChangeCameraToFreeViewByInput = true;
        PutAt(new(0, .05f, 12));
        (string, bool) Now() => (View, Rig.fullBodyAwarenessActive);
        // The first entry is the state before any key, so four presses give five entries, and the
        // last shows that the ring starts over.
        List<(string, bool)> seen = [Now()];
        for (int i = 0; i < 4; i++)
        {
            Tap(KeyCode.V);
            Run(.5f);
            seen.Add(Now());
        }
        Assert.Equal([("Facing", false), ("Own", false), ("Own", true), ("Facing", false), ("Own", false)], seen);
        // He leaves while he has his own view by choice, and must not be put back into the locked
        // one or lose the one from behind.
        PutAt(new(0, .05f, 80));
        Run(1);
        AssertOwnView(true);
    }

    /// <summary>
    /// When the ground under him turns into a wall or a ceiling, the picture's right must run on
    /// along that surface.
    /// </summary>
    [Fact]
    public void Seen_from_the_side_the_way_to_the_right_leads_on_up_the_wall()
    {
        Begin(true, static (views, inside) => views.FromTheSide("Facing", new(0, 2, -9), 1.2f, new(0, 0, 14), Vector3.Right, inside));
        PutAt(new(0, .05f, 14));
        Run(1);
        // Each pair is a surface's normal and the way right along it. A wall to the right has its
        // normal to the left, so right leads up; a quarter turn further is the ceiling, and the
        // fourth pair is the floor again.
        foreach (var (normal, right) in (ReadOnlySpan<(Vector3, Vector3)>)
            [(Vector3.Left, Vector3.Up), (Vector3.Down, Vector3.Left), (Vector3.Right, Vector3.Down), (Vector3.Up, Vector3.Right)])
        {
            Rig.setLockedMainCameraTransformRotation(normal);
            Assert.InRange(Vector3.Distance(Rig.getLockedCameraTransform().Right, right), 0, .01f);
        }
    }

    /// <summary>
    /// Builds a system of views by the calls that add its elements one after another, then checks
    /// that a copy has the same values but a trigger of its own.
    /// </summary>
    [Fact]
    public void A_view_can_be_put_together_from_nothing_and_copied()
    {
        lockedCameraSystem system = new();
        Add(new("Views") { system });
        system.addNewCameraZone();
        system.addNewCameraTransformElememnt(0);
        system.addCameraTrigger(0, 0);
        var first = system.lockedCameraList[0].cameraTransformList[0];
        (first.cameraTransitionSpeed, first.axis.Position) = (3, new(0, 3, -4));
        first.triggerTransform[0].Position = new(0, 1, 12);
        // Copied after the values are set, as the comparison below has to find them in the second
        // view.
        system.duplicateLockedCamera(0, 0);
        var second = system.lockedCameraList[0].cameraTransformList[1];
        Assert.Equal((3, first.axis.Position, first.triggerTransform[0].Position),
            (second.cameraTransitionSpeed, second.axis.Position, second.triggerTransform[0].Position));
        // Moved after the copying: if both shared one trigger, the first view would no longer be
        // found at 12.
        second.triggerTransform[0].Position = new(0, 1, 40);
        // The player comes without a view of his own making, so the two views above are the ones
        // he can meet.
        Begin(true, static (views, _) => null);

        foreach (var (place, view) in (ReadOnlySpan<(float, lockedCameraSystem.cameraAxis)>)[(12, first), (40, second), (12, first)])
        {
            PutAt(new(0, .05f, place));
            Assert.Same(view, Rig.currentLockedCameraAxisInfo);
            // He steps back four metres each time, to 8 or 36, so that the next place is entered
            // anew. The third pass shows that the first view can be taken again after the second.
            PutAt(new(0, .05f, place - 4));
        }
        system.removeAllCameraZones();
        Run(.1f);
        Assert.Empty(system.lockedCameraList);
        PutAt(new(0, .05f, 12));
    }

    /// <summary>
    /// Four ways for a camera to follow him, each checked by where it stands along X when he is one
    /// metre and then eight metres aside.
    /// </summary>
    [Theory, InlineData("along a spline"), InlineData("in a box"), InlineData("up to its ends"), InlineData("with two of them")]
    public void A_view_goes_with_him(string how)
    {
        var view = Begin(true, (views, inside) => how switch
        {
            "up to its ends" => views.FromTheSide("Facing", new(0, 2, -9), 1.2f, new(0, 0, 14), Vector3.Right, inside),
            "with two of them" => views.FromAbove("Facing", new(0, 9, -2), inside),
            _ => views.Following("Facing", new(0, 4, -7), 1, inside),
        });
        SceneObject other = new("Other") { Position = new(0, 0, 14) };
        Add(other);
        switch (how)
        {
            case "along a spline":
                // All points have X -4, so wherever he goes the camera can move along Z but must
                // stay at -4.
                BezierSpline track = new() { points = [new(-4, 0, 6), new(-4, 0, 14), new(-4, 0, 22), new(-4, 0, 30)] };
                Add(new("Track") { track });
                view.useWaypoints = view.useSpline = true;
                view.mainSpline = track;
                break;
            case "in a box":
                view.useBoundToFollowPlayer = true;
                // He may move two metres to each side within this box before the camera has to
                // follow.
                view.heightBoundTop = 2.5f;
                view.widthBoundLeft = view.widthBoundRight = 2;
                (view.depthBoundFront, view.depthBoundBackward) = (2, 2);
                break;
            case "up to its ends":
                camera2_5dZoneLimitSystem ends = new() { widthLimitLeft = 3, widthLimitRight = 3, useHeightLimit = false };
                Add(new("Ends") { Position = new(0, 0, 14), Parts = [ends] });
                (view.useCameraLimitSystem, view.mainCamera2_5dZoneLimitSystem) = (true, ends);
                break;
            default:
                // The list is given before following is switched on, so that the camera has both
                // targets from the start.
                Rig.setMultipleTargetsToFollowList([character.Transform, other.Transform], false);
                Rig.setFollowingMultipleTargetsState(true, false);
                break;
        }
        PutAt(new(0, .05f, 14));
        Run(1);
        // Gives him two seconds in all, half of one in PutAt, so that the camera has settled
        // before its place is read.
        float At(float x)
        {
            PutAt(new(x, .05f, 14));
            Run(1.5f);
            return Rig.mainCamera.Transform.Position.X;
        }
        var (near, far) = (At(1), At(8));
        // In the box one metre aside is still free, so the camera stays at 0. With ends it follows
        // to 1 but stops at 3 when he is at 8. With two targets it takes the middle between 0 and
        // him: .5, then 4.
        var (nearest, farthest) = how switch
        {
            "along a spline" => (-4, -4), "in a box" => (0, 6.3f), "up to its ends" => (1, 3), _ => (.5f, 4f),
        };
        Assert.Equal(nearest, near, .15f);
        Assert.Equal(farthest, far, .15f);
        if (how == "with two of them")
            foreach (var each in (Transform[])[character.Transform, other.Transform])
            {
                var seen = Rig.mainCamera.WorldToViewport(each.Position);
                Assert.True(seen.X is > .02f and < .98f && seen.Y is > .02f and < .98f, $"{each.Name} is at {seen}");
            }

        PutAt(new(0, .05f, 80));
        Run(1);
        AssertOwnView(true);
        // The limit set by the view up to its ends must not go on holding the camera once he has
        // his own view.
        Assert.False(Rig.useCameraLimit);
    }

    /// <summary>
    /// With pointing and clicking switched on, a click sends him to the place under the pointer and
    /// aiming goes there too. The pointer is shown within the view and must be gone after it.
    /// </summary>
    [Fact]
    public void Under_a_standing_camera_he_goes_where_one_clicks_and_aims_where_one_points()
    {
        Begin(true, static (views, inside) => views.Standing("Facing", new(0, 7, 6), new(0, 0, 15), inside)).usePointAndClickSystem = true;
        // Gives the field a surface on which a way to the clicked place can be found.
        Add(new("Ways") { new NavSurface() });
        PutAt(new(0, .05f, 12));
        Run(1.5f);
        Assert.Equal(Cursor.Shown, Screen.Cursor);
        PointAt(new(2, 0, 16));
        Tap(KeyCode.Mouse0);
        Run(5);
        // Allows .7 metres, since he need not stop exactly on the spot that was clicked.
        Assert.InRange(Vector3.Distance(character.Transform.Position, new(2, 0, 16)), 0, .7f);

        // by keys, as he may have come in, and by clicks again
        Tap(KeyCode.W, .5f);
        Run(.5f);
        Assert.Equal(Cursor.Shown, Screen.Cursor);
        PointAt(new(-2, 0, 14));
        Tap(KeyCode.Mouse0);
        Run(5);
        Assert.InRange(Vector3.Distance(character.Transform.Position, new(-2, 0, 14)), 0, .7f);

        Duel.Arm(Who, "Pistol");
        Run(2);
        PointAt(new(-3, 0, 18));
        Devices.Press(KeyCode.Mouse1);
        Run(1);
        // What is aimed at is compared in the world and not on the screen, so the pointer's ray
        // has to meet the ground at the right depth as well.
        Assert.True(Vector3.Distance(Rig.pointTargetPosition, new(-3, 0, 18)) < .3f,
            $"aims {Rig.playerAiming} at {Rig.pointTargetPosition}");
        Devices.Release(KeyCode.Mouse1);

        PutAt(new(0, .05f, 80));
        Run(1);
        Assert.NotEqual(Cursor.Shown, Screen.Cursor);
        AssertOwnView(true);

        // Turns a place in the world into the pixel where the camera shows it now, so it must be
        // called anew after the camera or the target has moved. The tenth of a second lets the
        // game take in the pointer before a click.
        void PointAt(Vector3 place)
        {
            var pixel = Rig.mainCamera.WorldToScreen(place);
            Devices.PointAt(new(pixel.X, pixel.Y));
            Run(.1f);
        }
    }

    /// <summary>
    /// From above, stepping aside must leave him facing up the picture; once the mouse has turned
    /// the camera, walking must follow the new direction.
    /// </summary>
    [Fact]
    public void Whoever_steps_aside_with_a_blade_faces_up_the_picture_and_turns_it_by_hand()
    {
        var view = Begin(true, static (views, inside) => views.FromAbove("Facing", new(0, 11, -2), inside));
        view.canRotateCameraHorizontally = true;
        PutAt(new(0, .05f, 14));
        Duel.Arm(Who, MeleeArms.Axe.Thing.Name);
        Run(2);
        Who.mainPlayerController.activateOrDeactivateStrafeMode(true);
        Tap(KeyCode.D, 1);
        // Forward.Z above .9 allows about 26 degrees off the way up, though he has moved to the
        // right.
        Assert.True(character.Transform.Position.X > .5f && character.Transform.Forward.Z > .9f, $"looks to {character.Transform.Forward}");

        // Moved in twenty small steps over several frames, as a hand would do it, and not in one
        // leap.
        for (int i = 0; i < 20; i++)
        {
            Devices.MoveMouse(new(20, 0));
            Run(.02f);
        }
        Tap(KeyCode.W, 1);
        // A camera that looks down has its forward direction mostly towards the ground, so the
        // flattened Up is what shows where the picture's top points. X above .2 proves that the
        // camera has turned at all.
        var up = Rig.mainCamera.Transform.Up.WithY(0).Normalized;
        Assert.True(up.X > .2f && Vector3.Dot(character.Transform.Forward, up) > .9f, $"looks to {character.Transform.Forward}, up is {up}");
    }

    /// <summary>
    /// Divides the distances of the wheel into three bands and notes which of their events are
    /// raised on the way out and back in.
    /// </summary>
    [Fact]
    public void Each_distance_of_the_wheel_can_have_something_of_its_own()
    {
        Begin(true, static (_, _) => null);
        List<string> told = [];
        playerCamera.cameraMouseWheelStates Band(string name, float from, float to) => new()
        {
            Name = name, cameraDistanceRange = new(from, to), eventFromAboveCameraState = Telling(name + ", farther"),
            eventFromBelowCameraState = Telling(name + ", nearer"),
        };
        // Makes a list whose listener writes down its label, so the order of the events can be
        // compared at the end.
        EventList Telling(string what)
        {
            EventList list = new();
            list.AddListener(() => told.Add(what));
            return list;
        }
        // The offset places the camera behind him at negative Z, so the sign is turned to get a
        // distance.
        float authored = -Rig.lerpState.originalCamPositionOffset.Z;
        // The middle band reaches half a metre to both sides of the distance he begins with, and
        // its neighbours join without a gap.
        Rig.cameraMouseWheelStatesList = [Band("Near", 0, authored - .5f), Band("Middle", authored - .5f, authored + .5f), Band("Far", authored + .5f, 99)];
        Rig.useCameraMouseWheelStates = true;
        // Finds the band he begins in before the wheel moves, so that the list contains just what
        // the wheel brings about.
        Rig.updateCurrentMouseWheelCameraStateByDistance();
        foreach (bool farther in (bool[])[true, false])
            for (int i = 0; i < 20; i++) Rig.inputMoveCameraCloserOrFartherFromPlayer(farther);
        // Twenty steps out leave the middle band and enter Far; twenty steps in enter Middle and
        // then Near. Entering a band tells once, however many steps are made within it.
        Assert.Equal(["Far, farther", "Middle, nearer", "Near, nearer"], told);
    }

    /// <summary>Two cameras look at each other there, each at its half of the room.</summary>
    [Theory, InlineData(-3), InlineData(3)]
    public void At_the_helm_he_walks_ahead_and_back_and_turns_on_the_spot_whatever_the_camera_shows(float x)
    {
        foreach (var part in EveryScene.Complete(MoreViews.Recipe).Build(null)) Add(part);
        // The scene can hold controllers driven by the computer, so the one that isn't is picked.
        var who = Scenes.FindAll<playerController>().Find(c => !c.usedByAI);
        Run(.5f);
        who.Transform.SetPose(new(x, .05f, 71), Quaternion.Identity);
        Run(1.2f);

        (Vector3 Way, float Turn) Hold(KeyCode key)
        {
            var (from, before) = (who.Transform.Position, who.Transform.Rotation);
            Devices.Press(key);
            Run(.7f);
            Devices.Release(key);
            Run(.5f);
            // Turned into the frame he had before the key, so that Z means ahead for him wherever
            // he faced, and each call measures from where the last one left him.
            var way = Vector3.Transform(who.Transform.Position - from, before.Inverted);
            return (way, Vector3.SignedAngle(before.Forward, who.Transform.Forward, Vector3.UnitY));
        }

        var ahead = Hold(KeyCode.W);
        var back = Hold(KeyCode.S);
        var right = Hold(KeyCode.D);
        // The signs of Z tell ahead from back, and less than three degrees of turning shows that
        // the camera's direction doesn't steer him.
        Assert.True(ahead.Way.Z > .8f && MathF.Abs(ahead.Turn) < 3 && back.Way.Z < -.3f && MathF.Abs(back.Turn) < 3, $"{ahead}, {back}");
        Assert.True(right.Turn is > 40 and < 150 && right.Way.Length() < .3f, $"{right}");
    }

    /// <summary>
    /// R turns the view by a quarter and Q turns it back; both angles are measured from the same
    /// first direction, so the second must be 0.
    /// </summary>
    [Fact]
    public void The_keys_that_lean_turn_a_view_from_above_by_quarters()
    {
        foreach (var part in EveryScene.Complete(MoreViews.Recipe).Build(null)) Add(part);
        Run(.5f);
        Play("at 0 0 83 0\nwait 1");
        var before = Ahead();
        Play("key R\nwait .7");
        Assert.Equal(90, Vector3.SignedAngle(before, Ahead(), Vector3.UnitY), 1f);
        Play("key Q\nwait .7");
        Assert.Equal(0, Vector3.SignedAngle(before, Ahead(), Vector3.UnitY), 1f);

        // Flattened onto the ground, because the camera looks down and just its heading is to be
        // compared.
        static Vector3 Ahead() => Qorvel_Utils.findMainPlayerCameraOnScene().getMainCamera().Transform.Forward.OnPlane(Vector3.UnitY);
    }

    /// <summary>
    /// Noise on the camera may shake the view but not carry it away: over a minute it stays near
    /// the first direction, and it returns there when the noise ends.
    /// </summary>
    [Fact]
    public void Whoever_shivers_still_looks_where_he_looked()
    {
        Begin(fromBehind: true, Facing);
        Rig.cameraNoiseStateList.Add(new() { Name = "Cold", noiseAmount = new(8, 6), noiseSpeed = new(2.2f, 2.2f), roughness = 9 });
        Rig.setCameraNoiseState("Cold");
        float most = 0;
        var ahead = Rig.mainCameraTransform.Forward;
        // Sixty seconds in steps of a tenth, long enough for a slow drift to add up and be seen.
        for (int i = 0; i < 600; i++)
        {
            Run(.1f);
            most = MathF.Max(most, Vector3.Angle(ahead, Rig.mainCameraTransform.Forward));
        }
        // The lower bound proves that the noise is at work, the upper one that it stays within
        // three degrees.
        Assert.InRange(most, .2f, 3);

        Rig.disableCameraNoiseState();
        Run(6);
        Assert.InRange(Vector3.Angle(ahead, Rig.mainCameraTransform.Forward), 0, .1f);
    }
}
