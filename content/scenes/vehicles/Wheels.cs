/*
 * Lays out a closed track with obstacles and has a car drive round it without a player. Two
 * straights, 30 metres apart, are joined by half circles; At turns a distance along that loop into
 * a place, and both the steering and the choice of speed rest on it. Driver moves its aim along
 * the loop each frame, works out steering and push, and then updates the car itself. Companion
 * places the camera after the frame.
 */
namespace HollowHunt;

/// <summary>A car drives itself round over kerbs, a ramp, a hill on which it stops, and ice: to see how wheels carry it.</summary>
public static class Wheels
{
    public static readonly SceneRecipe Recipe = new("Wheels", Build);

    /// <summary>
    /// Bend is the radius of the middle line, so a lap is 2 * (80 + 15π), about 254 metres. The
    /// road pieces, At and Driver all reckon with these.
    /// </summary>
    const float Straight = 80, Bend = 15, Road = 7;

    static readonly Mesh block = new MeshBuilder().Box(Vector3.Zero, Vector3.One).Build("Block");
    static readonly Material
        yard = new() { Surface = SurfaceKind.Earth, Color = new(.33f, .28f, .22f) },
        asphalt = new() { Surface = SurfaceKind.Concrete, Color = new(.2f, .2f, .21f), Wear = .7f },
        kerb = new() { Surface = SurfaceKind.Concrete, Color = new(.6f, .58f, .52f) },
        planks = new() { Surface = SurfaceKind.Planks, Color = new(.5f, .36f, .24f) },
        ice = new() { Surface = SurfaceKind.Snow, Color = new(.62f, .78f, .88f), Shine = .9f };
    static readonly PhysicsMaterial slippery = new() { Friction = .07f };

    static IEnumerable<SceneObject> Build()
    {
        foreach (var light in Daylight.Build()) yield return light;
        yield return Part(yard, new(Bend, -.55f, Straight / 2), new(100, 1, Straight + 80));
        foreach (float x in (float[])[0, 2 * Bend]) yield return Part(asphalt, new(x, -.5f, Straight / 2), new(Road, 1, Straight));
        foreach (float z in (float[])[-Bend / 2 - 2, Straight + Bend / 2 + 2])
            yield return Part(asphalt, new(Bend, -.502f, z), new(2 * Bend + Road, 1, Bend + 4));

        // one side at a time, then both, then the ramp
        for (int i = 0; i < 6; i++) yield return Part(kerb, new(i % 2 * 1.6f - .8f, .05f, 12 + i * 4), new(1.2f, .1f, .5f + i % 3 * .5f));
        yield return Part(kerb, new(0, .06f, 39), new(Road, .12f, 2));
        // Tilted by 7 degrees, the planks begin level with the road and end about .97 metres up,
        // where the car drops off.
        yield return Part(planks, new(0, -.01f, 52), new(4, 1, 8), -7);

        // The car comes along this side towards smaller z. The slope climbs to 3 metres at z 46,
        // where the flat piece of the same height begins; the third piece mirrors the first.
        yield return Part(asphalt, new(2 * Bend, -.13f, 53.5f), new(Road, 3, 16), 12);
        yield return Part(asphalt, new(2 * Bend, 1.5f, 42), new(Road, 3, 8));
        yield return Part(asphalt, new(2 * Bend, -.13f, 30.5f), new(Road, 3, 16), -12);
        // The top lies 5 millimetres above zero and 7 above the asphalt of the bend, so the wheels
        // touch the ice and not the road beneath.
        var slide = Part(ice, new(Bend + 4, -.495f, -Bend), new(9, 1, 8));
        slide.Get<BoxCollider>().Material = slippery;
        yield return slide;

        var car = Estate.Make();
        car.Transform.Position = new(0, .3f, 0);
        car.Add(new Driver());
        yield return car;
        yield return new("Eye") { Tag = "MainCamera", Parts = [new Camera { FieldOfView = 55 }, new SoundListener(), new Companion { Of = car.Transform }] };
    }

    static SceneObject Part(Material material, Vector3 middle, Vector3 size, float pitch = 0) =>
        new("Part")
        {
            Position = middle, Angles = new(pitch, 0, 0), Scale = size, Parts = [new MeshRenderer { Mesh = block, Material = material }, new BoxCollider()]
        };

    /// <summary>Where the way round is after so many metres.</summary>
    static Vector3 At(float way)
    {
        const float Half = Straight + MathF.PI * Bend;
        way = Maths.Repeat(way, 2 * Half);
        // The second half is the first one turned about the middle of the track. For 156.1, 29
        // remain after taking off Half; that is (0, 0, 29), and turned about it becomes (30, 0,
        // 51).
        bool back = way >= Half;
        if (back) way -= Half;
        float angle = MathF.Max(way - Straight, 0) / Bend;
        Vector3 at = new(Bend - Bend * MathF.Cos(angle), 0, MathF.Min(way, Straight) + Bend * MathF.Sin(angle));
        return back ? new(2 * Bend - at.X, 0, Straight - at.Z) : at;
    }

    /// <summary>Steers at a point a little ahead, slows down for bends, and rests for a moment on the hill.</summary>
    sealed class Driver : Behaviour
    {
        /// <summary>
        /// Lies 29 metres into the way back, at z 51, which is on the slope up and not on the flat
        /// top.
        /// </summary>
        const float HillAt = Straight + MathF.PI * Bend + 29, Rest = 2;

        /// <summary>
        /// The first is the distance of the point aimed at, not of the car, and it only grows. The
        /// second is seconds spent standing on the hill.
        /// </summary>
        float way, rested;

        protected override void OnStart()
        {
            var car = Get<carController>();
            // OnFrame calls vehicleUpdate itself, after handing over its input, so the car must
            // not do so as well.
            car.callVehicleUpdateEachFrame = false;
            car.changeVehicleState();
            car.turnOnOrOff(true, false);
        }

        protected override void OnFrame()
        {
            var car = Get<carController>();
            var body = car.mainRigidbody;
            // The aim keeps 3 metres plus .45 seconds of travel ahead: 9.75 metres at 15 m/s.
            // Height is taken out of the distance, so the hill does not shorten the look ahead.
            float speed = Vector3.Dot(body.Velocity, body.Rotation.Forward);
            while (Vector3.Distance(At(way), body.Position.WithY(0)) < 3 + speed * .45f) way += .25f;

            var aim = Vector3.Transform(At(way) - body.Position, body.Rotation.Inverted);
            // In the car's own space x is to the side and z ahead, so a point straight ahead gives
            // 0. Dividing by the limit turns degrees into a share of full lock: 10 degrees off
            // with a limit of 40 would give .325.
            float steer = MathF.Atan2(aim.X, aim.Z) * Maths.Degrees * 1.3f / car.settings.steerAngleLimit;

            float lap = Maths.Repeat(way, 2 * (Straight + MathF.PI * Bend));
            // Slows from 30 metres before the spot and stops beyond it. The 9 metres after it
            // leave room for the aim, which runs ahead of the car. Once 2 seconds have been spent
            // standing, both turn false and it drives on; the next lap sets the count back.
            bool comesToHill = lap is > HillAt - 30 and < HillAt + 9 && rested < Rest, rests = comesToHill && lap > HillAt;
            if (rests && speed < .1f) rested += Time.FrameTime;
            if (lap < HillAt - 30) rested = 0;

            // a careful foot
            float push = Math.Clamp(((comesToHill || Bends(way + speed) ? 8 : 15) - speed) * .4f, -1, 1);
            // A driven wheel that slips forward by more than .2 holds the push to .4, so that the
            // car can find its grip again.
            bool spins = car.wheelsList.Exists(static wheel => wheel.powered && wheel.wheelCollider.Ground.SlipAhead > .2f);
            car.mainInputActionManager.overrideInputValues(new(Math.Clamp(steer, -1, 1), rests ? 0 : spins ? MathF.Min(push, .4f) : push),
                0, rests ? 1 : 0, true);
            car.vehicleUpdate();
        }

        /// <summary>
        /// Both halves of the lap are alike, so half a lap is enough to repeat over. It holds from
        /// 4 metres before a straight ends until the bend is done. OnFrame asks about a point one
        /// second of travel beyond the aim.
        /// </summary>
        static bool Bends(float way) => Maths.Repeat(way, Straight + MathF.PI * Bend) > Straight - 4;
    }

    /// <summary>Follows the car at its side.</summary>
    sealed class Companion : Behaviour
    {
        public Transform Of;
        Vector3 behind = Vector3.UnitZ;

        protected override void OnAfterFrame()
        {
            // Despite its name this points where the car is heading, kept level and followed with
            // a lag, so that the camera swings softly; the eye is placed against it.
            behind = Vector3.Lerp(behind, Of.Rotation.Forward.WithY(0).Normalized, Maths.Approach(2, Time.FrameTime)).Normalized;
            var eye = Of.Position - behind * 6.5f + Vector3.Cross(Vector3.UnitY, behind) * 3 + new Vector3(0, 2.2f, 0);
            Transform.SetPose(eye, Quaternion.Look(Of.Position + new Vector3(0, .7f, 0) + behind - eye));
        }
    }
}
