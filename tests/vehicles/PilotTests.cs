/*
 * Plays whole flights on the test track with key presses, from walking up to the vehicle to
 * getting out. The constructor loads the track, GetOn seats the player and sets hub, and Fly or a
 * loop around Steer then decides in each frame which keys are down. Hold keeps the set of held
 * keys in step with the devices, and GetOut empties it before leaving. Note writes a log of the
 * flight once a second, which failing checks print.
 */
namespace HollowHunt.Tests;

/// <summary>Somebody walks to what flies, takes off, goes to a place and back, lands and gets out: with keys alone.</summary>
public class PilotTests : SceneTest
{
    static readonly Vector3 away = new(120, 34, 170);

    /// <summary>
    /// Keys that are down through Hold; Tap goes past it.
    /// </summary>
    readonly HashSet<KeyCode> held = [];
    readonly playerController body;
    vehicleHUDManager hub;
    string way = "";
    float noted;

    Body Flies => hub.mainRigidbody;
    Vector3 Place => Flies.Position;
    float Pitch => -Maths.AngleBetween(0, Flies.Rotation.Angles.X);

    /// <summary>
    /// xUnit makes a new instance for each test case, so each one starts on a freshly loaded track
    /// with no keys noted as held.
    /// </summary>
    public PilotTests()
    {
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(TestTrack.Recipe);
        Scenes.Load(0);
        Run(.6f);
        body = Scenes.FindAll<playerController>().Find(one => !one.usedByAI);
    }

    void GetOn(string name, Vector3 from)
    {
        hub = Scenes.FindAll<vehicleHUDManager>().Find(vehicle => vehicle.vehicleName == name);
        // The offset is in the vehicle's own space, but the height is replaced so that he stands
        // on the ground however high the vehicle sits.
        body.Transform.Position = hub.Transform.ToWorldPoint(from).WithY(.02f);
        // E acts on whatever is selected, so it is pressed only once that is this vehicle.
        RunUntil(() => body.Get<usingDevicesSystem>().objectToUse == hub.SceneObject, 2);
        Run(.1f);
        Tap(KeyCode.E);
        RunUntil(() => body.driving, 8);
        Run(1);
    }

    void GetOut()
    {
        // Released directly, since Hold would change the set while it is being gone through.
        foreach (var key in held) Devices.Release(key);
        held.Clear();
        Tap(KeyCode.E);
        // Long enough for a flyer that has to come down before it lets him off.
        RunUntil(() => !body.driving && !body.actionActive, 12);
        Run(1);
        Assert.True(body.playerOnGround && !body.isDead && hub.healthAmount > hub.maxHealthAmount * .8f,
            $"{body.Transform.Position} {Place} {body.Get<health>().healthAmount} {hub.healthAmount}\n{way}");
    }

    /// <summary>Where he was, once a second.</summary>
    void Note()
    {
        if (Time.Now < noted + 1) return;

        noted = Time.Now;
        way += $"{Place:F0} {Flies.Velocity.Length():F0} m/s, nose {Pitch:F0}, condition {hub.healthAmount:F0}\n";
    }

    void Hold(KeyCode key, bool state)
    {
        // Add and Remove tell whether anything changed, so calling this each frame gives one press
        // and one release.
        if (state && held.Add(key)) Devices.Press(key);
        else if (!state && held.Remove(key)) Devices.Release(key);
    }

    /// <summary>Presses what leads there, as somebody does who has no more than keys.</summary>
    void Steer(Vector3 to, KeyCode left, KeyCode right)
    {
        var way = to - Place;
        // Atan2 with X first gives 0 towards +Z and 90 towards +X, like the heading. With a
        // heading of 30 and a target at 45, off is 15 and the right key goes down; within 4
        // degrees neither is held, which keeps it from swinging to and fro.
        float off = Maths.AngleBetween(Flies.Rotation.Angles.Y, MathF.Atan2(way.X, way.Z) * Maths.Degrees);
        Hold(right, off > 4);
        Hold(left, off < -4);
    }

    void Fly(Vector3 to, float near, float speed = 99)
    {
        for (int i = 0; i < 60 * 70; i++)
        {
            Note();
            // Only the distance over ground counts, so it may arrive too high or too low.
            if ((to - Place).WithY(0).Length() < near)
            {
                foreach (var key in (KeyCode[])[KeyCode.W, KeyCode.A, KeyCode.S, KeyCode.D]) Hold(key, false);
                return;
            }

            Steer(to, KeyCode.A, KeyCode.D);
            // straight there, also up and down
            float climbs = (to.Y - Place.Y) * Flies.Velocity.Length() / MathF.Max((to - Place).WithY(0).Length(), 60);
            // Two degrees for each m/s wanted and 1.5 for each still missing: wanting 3 while
            // climbing at 1 gives 6 + 3 = 9. The limits keep it from stalling or diving.
            float wanted = Math.Clamp(climbs * 2 + (climbs - Flies.Velocity.Y) * 1.5f, -9, 14);
            // S raises the nose and W lowers it; within 2 degrees both are up.
            Hold(KeyCode.S, Pitch < wanted - 2);
            Hold(KeyCode.W, Pitch > wanted + 2);
            Hold(KeyCode.C, Flies.Velocity.Length() > speed);
            RunFrame();
        }
        Assert.Fail($"never came to {to}\n{way}");
    }

    [Fact]
    public void In_the_biplane()
    {
        GetOn("Biplane", new(-1.6f, 0, -1.6f));
        Tap(KeyCode.G);
        RunUntil(() => Place.Y > 2, 12);
        Fly(away, 30);
        Fly(new(110, 34, -260), 40);
        // From here it goes round to the line x = -26 and down along it, lower and slower from
        // point to point.
        Fly(new(40, 32, -420), 30, speed: 28);
        Fly(new(-26, 28, -360), 30, speed: 27);
        Fly(new(-26, 17, -230), 25, speed: 25);
        Fly(new(-26, 4, -50), 25, speed: 23);
        Hold(KeyCode.C, true);
        RunUntil(() =>
        {
            Note();
            // A point far ahead on the same line keeps it rolling straight while it brakes.
            Steer(new(-26, 0, 400), KeyCode.A, KeyCode.D);
            return Flies.Velocity.Length() < .3f;
        }, 25);
        Tap(KeyCode.G);
        Assert.False(((airCraftController)hub.mainVehicleController).enginesOn);
        Assert.True(MathF.Abs(Place.X + 26) < 8 && Place.Z is > -70 and < 190, $"{Place}");
        GetOut();
    }

    /// <summary>
    /// The first and last cases begin far out, the second begins high up, so both kinds of limit
    /// are tried.
    /// </summary>
    [Theory, InlineData("Biplane", 90, 1340), InlineData("Biplane", 420, 200), InlineData("Dragonfly", 90, 1340)]
    public void Whoever_flies_too_far_is_turned_back_up_there(string name, float high, float far)
    {
        GetOn(name, new(-1.4f, 0, name == "Dragonfly" ? -.1f : -1.6f));
        (Flies.Position, Flies.Velocity) = (new(-26, high, far), new(0, 0, 26));
        if (name == "Biplane") Tap(KeyCode.G);
        Run(1);
        Assert.True(hub.mainVehicleController.mainInputActionManager.overrideInputValuesActive, $"{Place}");
        // While the override is active the vehicle is flown for him; it has to give the controls
        // back within 40 seconds.
        RunUntil(() => !hub.mainVehicleController.mainInputActionManager.overrideInputValuesActive, 40);
        Assert.True(Place.Y > 40 && Place.Y < high + 30 && (Place - new Vector3(-26, 0, 60)).WithY(0).Length() < 1300, $"{Place}");
    }

    [Fact]
    public void In_the_jet()
    {
        GetOn("Dart", new(-1.6f, 0, .9f));
        var from = Place;
        Tap(KeyCode.G);
        RunUntil(() => Flies.Velocity.Length() > 30, 12);
        Fly(away, 40);
        Fly(new(-26, 30, -250), 50);
        // beyond the plane that stands on the runway
        Fly(new(-26, 5, 30), 20, speed: 20);
        var plane = (airCraftController)hub.mainVehicleController;
        RunUntil(() => plane.canLand, 9);
        Tap(KeyCode.G);
        // A loop instead of RunUntil, so that a failure is reported by the check below with the
        // log and the engine state.
        for (int i = 0; i < 600 && !(Flies.Velocity.Length() < .2f && Place.Y < .4f); i++)
        {
            Note();
            RunFrame();
        }
        Assert.True(Flies.Velocity.Length() < .2f && Place.Y < .4f, $"{Place} {Flies.Velocity} {plane.enginesOn}\n{way}");
        Assert.InRange(Vector3.Distance(Place, from), 0, 60);
        GetOut();
    }

    [Fact]
    public void Rockets_that_find_nobody_leave_the_jet_alone()
    {
        GetOn("Dart", new(-1.6f, 0, .9f));
        (Flies.Position, Flies.Velocity) = (new(-26, 120, 500), Flies.Rotation.Forward * 40);
        Tap(KeyCode.G);
        Tap(KeyCode.X);
        for (int i = 0; i < 3; i++)
        {
            Tap(KeyCode.Mouse0);
            Run(.8f);
        }
        // Fewer rounds than a full clip prove that rockets were fired; otherwise the undamaged jet
        // would mean nothing.
        Assert.True(hub.weaponsManager.currentWeapon is { Name: "Rockets" } rockets && rockets.clipSize < rockets.ammoPerClip);
        Assert.Equal(hub.maxHealthAmount, hub.healthAmount);
    }

    [Fact]
    public void On_the_flyer()
    {
        GetOn("Dragonfly", new(-.9f, 0, -.1f));
        var from = Place;
        foreach (var to in (Vector3[])[away, from])
        {
            Hold(KeyCode.Space, true);
            RunUntil(() => Place.Y > 18, 9);
            Hold(KeyCode.Space, false);
            RunUntil(() =>
            {
                Steer(to, KeyCode.Q, KeyCode.R);
                // W is let go at 9 m and arrival counts from 12, so it can drift to a stop inside
                // that circle.
                Hold(KeyCode.W, (to - Place).WithY(0).Length() > 9);
                return (to - Place).WithY(0).Length() < 12 && Flies.Velocity.Length() < 2;
            }, 60);
            foreach (var key in (KeyCode[])[KeyCode.Q, KeyCode.R, KeyCode.W]) Hold(key, false);
        }
        // On the flyer this key leads down, whereas in the planes it brakes.
        Hold(KeyCode.C, true);
        RunUntil(() => Place.Y < 1.4f, 9);
        GetOut();
        Assert.InRange(Vector3.Distance(Place, from), 0, 15);
    }

    [Fact]
    public void Whoever_wants_off_a_flyer_high_up_is_taken_down_first()
    {
        GetOn("Dragonfly", new(-.9f, 0, -.1f));
        Hold(KeyCode.Space, true);
        RunUntil(() => Place.Y > 18, 9);
        // Space is still held at this point; GetOut releases it and waits until he stands on the
        // ground.
        GetOut();
        Assert.Equal(100, body.Get<health>().healthAmount);
    }

    [Fact]
    public void Whoever_fires_himself_out_to_float_stays_up_there_until_he_has_enough()
    {
        GetOn("Dart", new(-1.6f, 0, .9f));
        (Flies.Position, Flies.Velocity) = (new(-60, 60, 60), Flies.Rotation.Forward * 26);
        Tap(KeyCode.G);
        Run(.5f);
        Tap(KeyCode.L);
        Run(4);
        float high = body.Transform.Position.Y;
        // Four seconds for the ejection to settle, then three in which he may neither rise nor
        // sink by more than a metre.
        Run(3);
        Assert.InRange(body.Transform.Position.Y, high - 1, high + 1);
        Tap(KeyCode.B);
        Run(1.5f);
        // Once he has ended the floating, a second and a half must bring him down by at least 6 m.
        Assert.InRange(body.Transform.Position.Y, 0, high - 6);
    }

    [Theory, InlineData("Biplane", false), InlineData("Dart", false), InlineData("Dart", true), InlineData("Dragonfly", true)]
    public void Whoever_jumps_or_is_blown_out_up_there_lives_on(string name, bool destroyed)
    {
        GetOn(name, new(-1.4f, 0, name == "Dart" ? .9f : -1.4f));
        (Flies.Position, Flies.Velocity) = (new(-60, 60, 60), Flies.Rotation.Forward * 26);
        Tap(KeyCode.G);
        Run(.5f);
        // Matters for the destroyed cases, in which he has to be thrown out instead of dying with
        // the vehicle.
        hub.IKDrivingManager.ejectPlayerWhenDestroyed = true;
        if (destroyed) hub.destroyVehicle();
        else Tap(KeyCode.E);
        RunUntil(() => !body.driving, 3);
        Assert.True(body.Transform.Position.Y > 30 && !body.isDead, $"{body.Transform.Position}");
        // the fall is his own affair
        RunUntil(() => !body.isDead && body.playerOnGround && body.canMove && body.Transform.Up.Y > .99f, 40);
        var place = body.Transform.Position;
        // Standing isn't enough: he must also answer to the keys again.
        Tap(KeyCode.S, .7f);
        Assert.True(Vector3.Distance(place, body.Transform.Position) > .3f);
    }
}
