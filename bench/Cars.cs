/*
 * Measures the time and the allocations of twenty vehicles in three rounds: bare bodies on wheels,
 * whole cars under a fixed input, and mixed vehicles that steer themselves round a circuit. The
 * rounds are chained, as Measure ends by calling Whole, and Whole by calling Racing. Each of these
 * two destroys its own cars before it goes on, so that they aren't counted in the next round. The
 * ground and the kerbs stay for all three.
 */
namespace HollowHunt.Bench;

/// <summary>Cars that drive in circles over kerbs.</summary>
sealed class Cars : Room
{
    const int Count = 20;

    public override void Measure()
    {
        Scenes.Current.Add(new("Ground") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(400, 1, 400) }] });
        // Ten rows of ten, 25 m apart, from -110 to 115 both ways. A kerb's middle is at .05 and
        // its height .1, so it rises .1 m above the ground's top at 0.
        for (int i = 0; i < 100; i++)
            Scenes.Current.Add(new("Kerb") { Position = new(i % 10 * 25 - 110, .05f, i / 10 * 25 - 110), Parts = [new BoxCollider { Size = new(4, .1f, 1) }] });
        List<Wheel> wheels = [];
        for (int i = 0; i < Count; i++)
        {
            SceneObject car = new("Car")
            {
                new Body { Mass = 1200, CenterOfMass = new(0, .5f, 0) }, new BoxCollider { Center = new(0, .75f, 0), Size = new(1.7f, .7f, 4) }
            };
            for (int j = 0; j < 4; j++)
            {
                // The first two wheels are in front and steer by 6 degrees without a motor, the
                // last two are behind and push. As neither value changes, the car goes round in a
                // circle.
                wheels.Add(new() { SteerAngle = j < 2 ? 6 : 0, MotorTorque = j < 2 ? 0 : 200 });
                car.Add(new SceneObject("Wheel") { Position = new(j % 2 * 1.5f - .75f, .5f, j < 2 ? 1.3f : -1.3f), Parts = [wheels[^1]] });
            }
            // Five columns and four rows, 40 m apart: car 7 comes to X 0, Z -20.
            car.Transform.Position = new(i % 5 * 40 - 80, .1f, i / 5 * 40 - 60);
            Scenes.Current.Add(car);
        }
        // The cars drop onto their wheels and gather speed before anything is measured.
        for (int i = 0; i < 300; i++) GameLoop.Frame(Time.PhysicsStep);
        Measure($"{Count} cars: a step", 4, "ms", () => Milliseconds(() => GameLoop.Frame(Time.PhysicsStep)));
        Measure("the same, allocated in a step", 0, "bytes", () => Bytes(() => GameLoop.Frame(Time.PhysicsStep)));
        // Four wheels in a row belong to one car, so each fourth one leads through its parent to a
        // car not yet destroyed.
        for (int i = 0; i < wheels.Count; i += 4) wheels[i].Transform.Parent.SceneObject.DestroyNow();
        Whole();
    }

    /// <summary>With gears, sounds, seats and all that can break.</summary>
    void Whole()
    {
        for (int i = 0; i < Count; i++)
        {
            var car = Estate.Make();
            car.Transform.Position = new(i % 5 * 40 - 80, .1f, i / 5 * 40 - 60);
            Scenes.Current.Add(car);
            var drive = car.Get<vehicleController>();
            drive.changeVehicleState();
            // The input is set once and goes on overriding, so nobody has to sit in the car or
            // press a key.
            drive.mainInputActionManager.overrideInputValues(new(.3f, .5f), 0, 0, true);
        }
        for (int i = 0; i < 300; i++) GameLoop.Frame(Time.PhysicsStep);
        Measure($"{Count} whole cars, driven: a frame and a step", 4, "ms", () => Milliseconds(() => GameLoop.Frame(Time.PhysicsStep)));
        Measure("the same, allocated in a frame", 0, "bytes", () => Bytes(() => GameLoop.Frame(Time.PhysicsStep)));
        foreach (var car in Scenes.FindAll<vehicleHUDManager>()) car.SceneObject.DestroyNow();
        Racing();
    }

    void Racing()
    {
        var circuit = Race.Circuit();
        Scenes.Current.Add(circuit.SceneObject);
        // Twenty vehicles share five kinds in turn, which makes four of each.
        Func<SceneObject>[] kinds = [Estate.Make, Cricket.Make, Kart.Make, Motorbike.Make, Hovercraft.Make];
        for (int i = 0; i < Count; i++)
        {
            var (place, right) = TestTrack.At(i * 16);
            var vehicle = kinds[i % kinds.Length]();
            // The cross product of right and up points along the track: right on X and up on Y
            // give Z.
            vehicle.Transform.SetPose(place + new Vector3(0, .1f, 0), Quaternion.Look(Vector3.Cross(right, Vector3.UnitY)));
            Scenes.Current.Add(vehicle);
            Chauffeur.Automatic(vehicle, circuit, 80);
        }
        for (int i = 0; i < 600; i++) GameLoop.Frame(Time.PhysicsStep);
        Measure($"{Count} vehicles that drive themselves round a circuit: a frame and a step", 5, "ms",
            () => Milliseconds(() => GameLoop.Frame(Time.PhysicsStep)));
        Measure("the same, allocated in a frame", 0, "bytes", () => Bytes(() => GameLoop.Frame(Time.PhysicsStep)));
    }
}
