/*
 * Puts cars, other craft and people on platforms that travel, turn, throw, teleport or sense a
 * load, and checks where they end up. The constructor lays the ground, Deck builds a platform
 * around the behaviour under test, Mark gives it targets, and Park sets the car down, with a
 * driver if asked. Where something rides along, its place is measured in the deck's own space, so
 * the journey itself cancels out and what remains is slipping. The ferries start switched off and
 * set out once their load has settled.
 */
namespace HollowHunt.Tests;

/// <summary>What carries, throws or sends people does so with the game's own cars.</summary>
public class VehiclesOnDevicesTests : SceneTest
{
    /// <summary>
    /// Made for each test but put into the scene by Park, so tests on foot or with another craft
    /// run without it.
    /// </summary>
    readonly SceneObject car = Estate.Make();
    readonly vehicleHUDManager hub;
    /// <summary>
    /// Null until Park is asked for a driver or a test makes one itself; an undriven car leaves it
    /// null.
    /// </summary>
    playerController driver;

    Transform Car => car.Transform;

    public VehiclesOnDevicesTests()
    {
        hub = car.Get<vehicleHUDManager>();
        // One metre thick and centred at -.5, so the surface lies at height 0.
        Add(new("Ground") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(400, 1, 400) }] });
    }

    /// <summary>
    /// Call it after the deck is in place, or the car settles on the ground instead. The driver
    /// starts 1.4 m to the car's left and is seated from outside, without a key; the last second
    /// lets the springs come to rest before a test takes its measurements.
    /// </summary>
    void Park(Vector3 place, bool driven = false)
    {
        Car.Position = place;
        Add(car);
        if (driven)
        {
            Add(Controls.Manager(Capability.All));
            driver = Add(PlayerTemplate.Make(fromBehind: true, capabilities: Capability.All)).GetBelow<playerController>();
            driver.Transform.Position = place + new Vector3(-1.4f, 0, 0);
            Run(.5f);
            hub.IKDrivingManager.setDriverExternally(driver.SceneObject);
            RunUntil(() => driver.driving, 6);
        }
        Run(1);
    }

    /// <summary>
    /// The floor is .3 thick and centred at -.15, so its top is the deck's origin and a local
    /// height of 0 means standing on it. The trigger reaches from .1 to 2.1 above that and stays .2
    /// inside the edges. Without the solid part a car can stand where the deck is, as pads, gates
    /// and plates need.
    /// </summary>
    static SceneObject Deck(Vector3 place, Behaviour how, bool solid = true, Body body = null)
    {
        SceneObject deck = new("Deck") { Position = place };
        if (body != null) deck.Add(body);
        if (solid) deck.Add(new BoxCollider { Size = new(5, .3f, 8), Center = new(0, -.15f, 0) });
        deck.Add(new BoxCollider { Size = new(4.6f, 2, 7.6f), Center = new(0, 1.1f, 0), IsTrigger = true });
        deck.Add(how);
        return Add(deck);
    }

    /// <summary>
    /// The turn is in degrees about the upright axis and gives a way point a heading besides its
    /// place.
    /// </summary>
    static Transform Mark(Vector3 place, float turn = 0) => Add(new("Mark") { Position = place, Angles = new(0, turn, 0) }).Transform;

    void Drive(float push) => hub.mainVehicleController.mainInputActionManager.overrideInputValues(new(0, push), 0, 0, true);

    [Theory, InlineData(false), InlineData(true)]
    public void A_ferry_takes_a_car_along_which_stands_still_on_it_and_drives_off(bool driven)
    {
        // The deck's underside rests on the ground, as its top is at .3. It rises to 2 first, then
        // crosses to (9, 2, 4) while turning by 90 degrees, so the car is tried in lifting, moving
        // and turning.
        waypointPlatform ferry = new() { platformActive = false, movementSpeed = 3, wayPoints = [Mark(new(0, 2, 0)), Mark(new(9, 2, 4), 90)] };
        var deck = Deck(new(0, .3f, 0), ferry).Transform;
        Park(new(0, .4f, 0), driven);
        // Being carried shows as being a child of the deck; the wait further down uses the same
        // sign for having left it.
        Assert.Equal(deck, Car.Parent);

        var (place, ahead) = (deck.ToLocalPoint(Car.Position), deck.ToLocalDirection(Car.Forward));
        ferry.platformActive = true;
        ferry.checkMovementCoroutine(true);
        float slipped = 0, turned = 0;
        for (int i = 0; i < 360; i++)
        {
            RunFrame();
            // The largest value over the ride is kept, since a car that slides away and back would
            // pass a look at the end alone.
            slipped = MathF.Max(slipped, Vector3.Distance(place, deck.ToLocalPoint(Car.Position)));
            turned = MathF.Max(turned, Vector3.Angle(ahead, deck.ToLocalDirection(Car.Forward)));
        }
        Assert.True(slipped < .05f && turned < 1, $"slipped {slipped} m, turned {turned} degrees");
        Assert.Equal(9, deck.Position.X, .05f);

        // An empty car has nobody to press the pedal, so it gets a speed of 8 along its own nose
        // instead.
        if (driven) Drive(1);
        else hub.mainRigidbody.Velocity = Car.Forward * 8;
        RunUntil(() => Car.Parent != deck, 4);
        Run(1);
        // It has come down from a height of 2 and landed on its wheels: an Up.Y above .9 allows a
        // lean of about 25 degrees.
        Assert.True(Car.Position.Y < .5f && Car.Up.Y > .9f);
        Assert.True(!driven || driver.driving && Vector3.Distance(driver.Transform.Position, Car.Position) < 1.5f);
    }

    [Fact]
    public void A_ferry_takes_along_a_car_that_burns_out_on_it_and_whoever_dies_at_its_wheel()
    {
        // 80 m at a speed of 5 take 16 seconds and the test runs the ferry for 4, so it is still
        // under way at the checks.
        waypointPlatform ferry = new() { platformActive = false, movementSpeed = 5, wayPoints = [Mark(new(0, 2, 0)), Mark(new(0, 2, 80))] };
        var deck = Deck(new(0, .3f, 0), ferry).Transform;
        Park(new(0, .4f, 0), driven: true);
        ferry.platformActive = true;
        ferry.checkMovementCoroutine(true);
        Run(1.5f);
        hub.destroyVehicle();
        Run(2.5f);
        Assert.True(driver.isPlayerDead());
        Assert.InRange(deck.ToLocalPoint(Car.Position).Length(), 0, 1);
        AssertLiesInSight(deck);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Whoever_dies_on_a_ferry_under_way_lies_there_and_in_sight(bool atTheWheel)
    {
        waypointPlatform ferry = new() { platformActive = false, movementSpeed = 6, wayPoints = [Mark(new(0, 2, 0)), Mark(new(0, 2, 90))] };
        var deck = Deck(new(0, .3f, 0), ferry).Transform;
        Park(new(0, .4f, 0), driven: true);
        if (!atTheWheel)
        {
            hub.IKDrivingManager.letGo(driver.SceneObject);
            // Near the left edge of the floor, which ends at -2.5, and .02 above its top, clear of
            // the car in the middle.
            driver.Transform.Position = new(-1.8f, .32f, 0);
            Run(.5f);
        }
        ferry.platformActive = true;
        ferry.checkMovementCoroutine(true);
        Run(1);
        driver.Get<health>().killCharacter();
        Run(4);
        // This has to come before the deck is destroyed, as it measures in the deck's space.
        AssertLiesInSight(deck);
        // who lies on it isn't lost with it
        deck.SceneObject.DestroyNow();
        Run(.1f);
        Assert.True(driver != null && driver.animator.GetBone(Bone.Hips) != null && driver.playerCameraTransform != null);
    }

    [Fact]
    public void Whoever_dies_as_a_hound_on_a_ferry_under_way_still_sees_it_through_his_own_eyes()
    {
        waypointPlatform ferry = new() { platformActive = false, movementSpeed = 6, wayPoints = [Mark(new(0, 2, 0)), Mark(new(0, 2, 90))] };
        var deck = Deck(new(0, .3f, 0), ferry).Transform;
        Add(Controls.Manager(Capability.All));
        driver = Add(PlayerTemplate.Make(fromBehind: true, capabilities: Capability.All)).GetBelow<playerController>();
        driver.Transform.Position = new(0, .32f, 0);
        Run(1);
        driver.Get<customCharacterControllerManager>().toggleCustomCharacterController(HoundShape.Hound);
        Run(1);
        var rig = driver.getPlayerCameraManager();
        rig.changeCameraView();
        Run(.5f);
        // The player was made to be seen from behind, so this makes sure that the view did change
        // before the eyes are put to the test.
        Assert.True(rig.firstPersonActive);
        ferry.platformActive = true;
        ferry.checkMovementCoroutine(true);
        Run(1);
        driver.Get<health>().killCharacter();
        Run(1.5f);
        var sees = deck.ToLocalPoint(rig.getMainCamera().Transform.Position);
        // The ferry must have come more than 8 m; on one that stood still, the camera would stay
        // with the deck even if nothing carried it.
        Assert.True(driver.isDead && deck.Position.Z > 8);
        Assert.True(MathF.Abs(sees.Z) < 3 && sees.Y is > 0 and < .6f, $"{sees}");
    }

    /// <summary>
    /// Takes the hips for the body's place, as they go with the fallen body. Along the deck he may
    /// lie up to 1 m past its end at 4, in height no more than .1 below the floor, and the camera
    /// must be within 1 m of him.
    /// </summary>
    void AssertLiesInSight(Transform deck)
    {
        var hips = driver.animator.GetBone(Bone.Hips).Position;
        var lies = deck.ToLocalPoint(hips);
        Assert.True(MathF.Abs(lies.Z) < 5 && lies.Y > -.1f, $"{lies}");
        Assert.InRange(Vector3.Distance(hips, driver.playerCameraTransform.Position), 0, 1);
    }

    [Fact]
    public void Whoever_falls_on_a_ferry_under_way_gets_up_where_he_lay()
    {
        waypointPlatform ferry = new() { platformActive = false, movementSpeed = 5, wayPoints = [Mark(new(0, 2, 0)), Mark(new(0, 2, 80))] };
        var deck = Deck(new(0, .3f, 0), ferry).Transform;
        Add(Controls.Manager(Capability.All));
        driver = Add(PlayerTemplate.Make(fromBehind: true, capabilities: Capability.All)).GetBelow<playerController>();
        driver.Transform.Position = new(0, .32f, 0);
        Run(1);
        ferry.platformActive = true;
        ferry.checkMovementCoroutine(true);
        Run(1);
        driver.Get<ragdollActivator>().damageToFall();
        // The wait below would also be satisfied by someone who hasn't fallen yet, so the fall
        // gets half a second to begin.
        Run(.5f);
        RunUntil(() => driver.canMove && !driver.Get<ragdollActivator>().isRagdollActive() && driver.IsOnHisFeet, 9);
        Run(1);
        var stands = deck.ToLocalPoint(driver.Transform.Position);
        // Even with the full 9 seconds of waiting the ferry runs 11.5 seconds, at a speed of 5
        // less than 58 m, so it is still short of its goal when he stands.
        Assert.True(MathF.Abs(stands.Z) < 2 && MathF.Abs(stands.Y) < .1f && deck.Position.Z < 79, $"{stands}");
    }

    [Theory]
    [InlineData("Estate")]
    [InlineData("Motorbike")]
    [InlineData("Hovercraft")]
    [InlineData("Hoverboard")]
    [InlineData("Dragonfly")]
    [InlineData("Moorhound")]
    [InlineData("Harvestman")]
    public void On_a_ferry_under_way_one_gets_in_and_out_again(string name)
    {
        waypointPlatform ferry = new() { platformActive = false, movementSpeed = 2.5f, repeatWaypoints = true,
            wayPoints = [Mark(new(0, 2, 0)), Mark(new(0, 2, 80))] };
        // Built by hand because Deck's floor of 5 by 8 is smaller than the 12 by 12 used here,
        // which leaves room beside the craft for getting in and out.
        SceneObject deck = new("Deck")
        {
            Position = new(0, 2, 0),
            Parts = [new BoxCollider { Size = new(12, .3f, 12), Center = new(0, -.15f, 0) },
                new BoxCollider { Size = new(11.6f, 3, 11.6f), Center = new(0, 1.6f, 0), IsTrigger = true }, ferry],
        };
        Add(deck);
        var craft = Vehicles.Make(name);
        craft.Transform.Position = new(0, 2.1f, 0);
        Add(craft);
        Add(Controls.Manager(Capability.All));
        driver = Add(PlayerTemplate.Make(fromBehind: true, capabilities: Capability.All)).GetBelow<playerController>();
        // Beside the craft's left flank, .7 m out from its own half width, so that each of them is
        // within reach whatever its size.
        driver.Transform.Position = new(-craft.Get<vehicleHUDManager>().halfSize.X - .7f, 2.02f, -.2f);
        Run(1);
        ferry.platformActive = true;
        ferry.checkMovementCoroutine(true);
        Run(1);

        // The second round shows that getting out left both him and the craft fit for getting in
        // again.
        for (int i = 0; i < 2; i++)
        {
            Tap(KeyCode.E);
            RunUntil(() => driver.driving, 8);
            Run(1.5f);
            Tap(KeyCode.E);
            // He stops driving before the climb out is over, so the wait also asks for the action
            // to end; his place is measured after that.
            RunUntil(() => !driver.driving && !driver.actionActive, 10);
            Run(1);
            var (stands, parked) = (deck.Transform.ToLocalPoint(driver.Transform.Position), deck.Transform.ToLocalPoint(craft.Transform.Position));
            Assert.True(MathF.Abs(stands.Y) < .1f && driver.playerOnGround && parked.WithY(0).Length() < 1.6f, $"he {stands}, {name} {parked}");
        }
        // At a speed of 2.5 the lower bound takes 4 seconds of travel, and the upper one means
        // that the far end at 80 wasn't reached during the test.
        Assert.InRange(deck.Transform.Position.Z, 10, 79);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_pad_throws_the_car_that_drives_onto_it_and_none_that_stands_beside(bool ontoTarget)
    {
        jumpPlatform pad = new()
        {
            useWithVehicles = true, jumpForce = ontoTarget ? 1 : 7, useParableLaunch = ontoTarget, targetPosition = Mark(new(0, 0, 20)),
            playJumpPlatformAnimation = false
        };
        Park(new(0, .1f, 0));
        // The trigger is 4.6 wide, so from 3.6 it reaches in to 1.3, just beside the car.
        var plate = Deck(new(3.6f, 0, 0), pad, solid: false).Transform;
        Run(.5f);
        Assert.True(Car.Position.Y < .2f);

        // The pad is moved under the standing car rather than the car onto the pad, which leaves
        // the throw as the one source of its speed.
        plate.Position = default;
        RunUntil(() => Car.Position.Y > 1, 2);
        // The pad goes while the car is in the air, or a car thrown straight up would land on it
        // and be thrown again.
        plate.SceneObject.Destroy();
        RunUntil(() => hub.isVehicleOnGround(), 3);
        Assert.InRange(Car.Position.Z, ontoTarget ? 16 : -1, ontoTarget ? 24 : 1);
    }

    [Fact]
    public void A_gate_sends_the_car_with_its_driver_and_none_that_stands_beside()
    {
        teleportationPlatform here = new() { layermask = GameLayers.Ground }, there = new() { layermask = GameLayers.Ground };
        Park(default, driven: true);
        var gate = Deck(new(3.6f, 0, 0), here, solid: false).Transform;
        here.platformToMove = Deck(new(40, 0, 0), there, solid: false).Transform;
        // Each gate leads to the other, so a car sent on at its arrival would be back near 0 and
        // miss the range around 40.
        there.platformToMove = gate;
        Run(.5f);
        Assert.True(Car.Position.X < 1);

        gate.Position = default;
        Run(2);
        Assert.InRange(Car.Position.X, 39, 41);
        Assert.True(Car.Position.Y < .3f && driver.driving && Vector3.Distance(driver.Transform.Position, Car.Position) < 1.5f);
    }

    [Theory]
    [InlineData("turns")]
    [InlineData("floats back up")]
    [InlineData("swings")]
    [InlineData("is lifted")]
    public void Whatever_ground_moves_a_car_stands_on_it_as_before(string how)
    {
        fallingPlatform slab = new() { movementSpeed = 2 };
        moveObjectSmoothlySystem lift = new() { objectPositionStateInfoList = { new() { Name = "Up", targetPosition = new(0, 3, 0),
            movementSpeed = 1.5f } } };
        rotatingPlatform table = new() { rotationActive = false, rotationSpeed = 3, rotationAmount = 90, rotationAxis = Vector3.Up, rotationDelay = 9 };
        Behaviour mover = how switch
        {
            "turns" => table,
            "floats back up" => slab,
            "swings" => new moveObject { speed = 1, moveAmount = 4, direction = Vector3.Right },
            _ => lift
        };
        Body body = new() { IsKinematic = true };
        var deck = Deck(new(0, 3, 0), mover, body: body).Transform;
        // The movers start with the deck at height 3, and only then is it lowered to .3; the slab
        // therefore has a place above it to float back to. The swinging one moves by itself from
        // the start and is left as it is.
        Run(.1f);
        if (how != "swings") body.Position = new(0, .3f, 0);
        Park(deck.Position + new Vector3(0, .1f, 0));
        var place = deck.ToLocalPoint(Car.Position);
        var ahead = deck.ToLocalDirection(Car.Forward);
        var from = deck.Position;
        // The slab and the table get their orders in all four cases, but just the mover chosen
        // above sits on the deck and can act on it.
        slab.movePlatformToPosition = true;
        if (how == "is lifted") lift.moveObjectToPosition("Up");
        table.setRotationActiveState(how == "turns");
        float slipped = 0, turned = 0, moved = 0;
        for (int i = 0; i < 240; i++)
        {
            RunFrame();
            slipped = MathF.Max(slipped, Vector3.Distance(place, deck.ToLocalPoint(Car.Position)));
            turned = MathF.Max(turned, Vector3.Angle(ahead, deck.ToLocalDirection(Car.Forward)));
            // Adds metres and degrees, which is enough for its purpose: to show that the ground
            // moved at all, by a lift or by a turn. Without it a mover that never started would
            // pass.
            moved = MathF.Max(moved, Vector3.Distance(from, deck.Position) + Vector3.Angle(Vector3.Forward, deck.Forward));
        }
        // as far as the springs give way when it sets out and stops
        Assert.True(moved > 1 && slipped < .35f && turned < 4, $"the ground moved {moved}, the car slipped {slipped} m and turned {turned} degrees");
    }

    [Fact]
    public void A_plate_notices_a_car_on_it()
    {
        SceneObject plate = new("Plate") { Position = new(0, .02f, 0),
            Parts = [new BoxCollider { Size = new(1, .02f, 1) }, new Body { IsKinematic = true }] };
        // The plate starts .02 above its final place, twice the minDistance.
        pressurePlate frame = new() { plate = Add(plate), finalPosition = Mark(default), minDistance = .01f };
        Park(new(0, .1f, 0));
        var at = Deck(new(3.6f, 0, 0), frame, solid: false).Transform;
        // The plate itself has been under the car from the start; what is still beside it is the
        // trigger, and as long as that is empty the frame must report nothing.
        Run(.3f);
        Assert.False(frame.usingPlate);
        at.Position = default;
        Run(.3f);
        Assert.True(frame.usingPlate);
    }
}
