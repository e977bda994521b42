/*
 * Builds a closed track of two straights joined by half circles, and a car that drives round it
 * without a player. At turns a distance along the round into a point. Each frame Driver pushes its
 * aim ahead of the car, turns it into steering, push and brake, hands these to the
 * inputActionManager and then calls vehicleUpdate. Companion moves the camera after the frame. The
 * hill in Build and the stop in Driver rest on the same lengths and must be changed together.
 */
using Engine;
using Qorvel;

namespace HollowHunt;

/// <summary>A car drives itself round over kerbs, a ramp, a hill on which it stops, and ice: to see how wheels carry it.</summary>
public static class Wheels
{
    public static readonly SceneRecipe Recipe = new("Wheels", Build);

    const float Straight = 80, Bend = 15, Road = 7;

    static readonly Mesh block = new MeshBuilder().Box(Vector3.Zero, Vector3.One).Build("Block");
    static readonly Material
        yard = new() { Surface = SurfaceKind.Earth, Color = new(.33f, .28f, .22f) }, asphalt = new() { Surface = SurfaceKind.Concrete, Color = new(.2f, .2f, .21f), Wear = .7f },
        kerb = new() { Surface = SurfaceKind.Concrete, Color = new(.6f, .58f, .52f) }, planks = new() { Surface = SurfaceKind.Planks, Color = new(.5f, .36f, .24f) },
        ice = new() { Surface = SurfaceKind.Snow, Color = new(.62f, .78f, .88f), Shine = .9f };
    static readonly PhysicsMaterial slippery = new() { Friction = .07f };

    static IEnumerable<SceneObject> Build()
    {
        foreach (var light in Daylight.Build()) yield return light;
        yield return Part(yard, new(Bend, -.55f, Straight / 2), new(100, 1, Straight + 80));
        foreach (float x in (float[])[0, 2 * Bend]) yield return Part(asphalt, new(x, -.5f, Straight / 2), new(Road, 1, Straight));
        foreach (float z in (float[])[-Bend / 2 - 2, Straight + Bend / 2 + 2]) yield return Part(asphalt, new(Bend, -.502f, z), new(2 * Bend + Road, 1, Bend + 4));

        // one side at a time, then both, then the ramp
        for (int i = 0; i < 6; i++) yield return Part(kerb, new(i % 2 * 1.6f - .8f, .05f, 12 + i * 4), new(1.2f, .1f, .5f + i % 3 * .5f));
        yield return Part(kerb, new(0, .06f, 39), new(Road, .12f, 2));
        // Tilted up towards +z: the near upper edge lies about level with the road, so the wheels
        // meet no step, and the far one at about .97, where the car drops off.
        yield return Part(planks, new(0, -.01f, 52), new(4, 1, 8), -7);

        // The way back runs towards falling z, so this slab is the climb. Its upper edge comes to
        // y 3 at z 46, just where the level top begins; another angle, length or middle would open
        // a step there.
        yield return Part(asphalt, new(2 * Bend, -.13f, 53.5f), new(Road, 3, 16), 12);
        yield return Part(asphalt, new(2 * Bend, 1.5f, 42), new(Road, 3, 8));
        yield return Part(asphalt, new(2 * Bend, -.13f, 30.5f), new(Road, 3, 16), -12);
        // Lies 7 mm above the bend, and gets its collider material here because Part sets none.
        var slide = Part(ice, new(Bend + 4, -.495f, -Bend), new(9, 1, 8));
        slide.Get<BoxCollider>().Material = slippery;
        yield return slide;

        var car = Car.Make();
        car.Transform.Position = new(0, .3f, 0);
        car.Add(new Driver());
        yield return car;
        var marks = car.Get<carController>().skidMarksManager;
        yield return new("Marks") { marks, new SceneObject("Mesh") { marks.originalMesh } };
        yield return new("Eye") { Tag = "MainCamera", Parts = [new Camera { FieldOfView = 55 }, new SoundListener(), new Companion { Of = car.Transform }] };
    }

    static SceneObject Part(Material material, Vector3 middle, Vector3 size, float pitch = 0) =>
        new("Part") { Position = middle, Angles = new(pitch, 0, 0), Scale = size, Parts = [new MeshRenderer { Mesh = block, Material = material }, new BoxCollider()] };

    /// <summary>Where the way round is after so many metres.</summary>
    static Vector3 At(float way)
    {
        // Half a round is 80 + 15π, about 127.1; the second half is the first one turned about the
        // centre, (30 - x, 80 - z). Way 200 becomes 72.9 on the way back, and so the point (30, 0,
        // 7.1).
        const float Half = Straight + MathF.PI * Bend;
        way = Maths.Repeat(way, 2 * Half);
        bool back = way >= Half;
        if (back) way -= Half;
        // Zero on the straight, which keeps x at 0; beyond it the arc length over the radius, in
        // radians.
        float angle = MathF.Max(way - Straight, 0) / Bend;
        Vector3 at = new(Bend - Bend * MathF.Cos(angle), 0, MathF.Min(way, Straight) + Bend * MathF.Sin(angle));
        return back ? new(2 * Bend - at.X, 0, Straight - at.Z) : at;
    }

    /// <summary>A car of 1,200 kg, driven by the wheels behind.</summary>
    static class Car
    {
        /// <summary>
        /// Front left, front right, rear left, rear right: Make derives steering, drive and side
        /// from the index, so the order must stay.
        /// </summary>
        static readonly Vector3[] places = [new(-.74f, .5f, 1.3f), new(.74f, .5f, 1.3f), new(-.74f, .5f, -1.25f), new(.74f, .5f, -1.25f)];
        static readonly Material paint = new() { Surface = SurfaceKind.Metal, Color = new(.42f, .1f, .08f), Shine = .6f, Metal = .3f }, dark = new() { Color = new(.05f, .06f, .07f), Shine = .8f },
            rubber = new() { Color = new(.05f, .05f, .05f), Shine = .15f }, rim = new() { Surface = SurfaceKind.Metal, Color = new(.6f, .6f, .6f), Metal = .8f }, marks = new(Shader.UnlitTransparent);

        /// <summary>
        /// NextPart divides the mesh, and the pieces take the materials in order: the boxes paint,
        /// the panes dark.
        /// </summary>
        static readonly Mesh shell = new MeshBuilder()
            .Box(new(0, .62f, 0), new(1.66f, .5f, 4.1f)).Box(new(0, .42f, 2.06f), new(1.7f, .16f, .14f)).Box(new(0, .42f, -2.06f), new(1.7f, .16f, .14f))
            .Box(new(0, 1.4f, -.3f), new(1.34f, .05f, 1.5f)).NextPart()
            .Quad(new(-.78f, .87f, .95f), new(-.66f, 1.38f, .45f), new(.66f, 1.38f, .45f), new(.78f, .87f, .95f))
            .Quad(new(.78f, .87f, -1.45f), new(.66f, 1.38f, -1.05f), new(-.66f, 1.38f, -1.05f), new(-.78f, .87f, -1.45f))
            .Quad(new(-.78f, .87f, -1.45f), new(-.66f, 1.38f, -1.05f), new(-.66f, 1.38f, .45f), new(-.78f, .87f, .95f))
            .Quad(new(.78f, .87f, .95f), new(.66f, 1.38f, .45f), new(.66f, 1.38f, -1.05f), new(.78f, .87f, -1.45f))
            .Build("Shell");
        static readonly Mesh wheel = new MeshBuilder().Cylinder(new(-.11f, 0, 0), new(.11f, 0, 0), .35f, sides: 24).NextPart()
            .Cylinder(new(-.12f, 0, 0), new(.12f, 0, 0), .2f).Box(new(0, .1f, 0), new(.25f, .16f, .05f)).Box(new(0, -.1f, 0), new(.25f, .16f, .05f)).Build("Wheel");

        public static SceneObject Make()
        {
            Body body = new() { Mass = 1200, CenterOfMass = new(0, .48f, 0), Smooth = true };
            inputActionManager input = new();
            SceneObject chassis = new("Chassis") { new MeshRenderer { Mesh = shell, Materials = [paint, dark] } };
            SoundSource engine = new() { NearDistance = 5 };
            carController car = new()
            {
                mainRigidbody = body, mainInputActionManager = input, vehicleControllerSettings = new() { maxForwardSpeed = 150 },
                settings = new() { engineTorque = 750, rearEngineTorque = 500, steerAngleLimit = 35, highSpeedSteerAngle = 14, brake = 1500, maxBackWardSpeed = 20, chassisLean = new(3, 3), chassisLeanLimit = 4 },
                gearsList = [new() { gearSpeed = 20 }, new() { gearSpeed = 40 }, new() { gearSpeed = 500 }],
                otherCarParts = new() { chassis = chassis, engineClip = Corners.Engine, engineAudio = engine },
                skidMarksManager = new() { originalMesh = new() { Material = marks, CastsShadows = false } },
            };
            // The colliders sit on the car itself and the chassis only shows the shell, so a
            // leaning chassis leaves them where they are.
            SceneObject made = new("Car")
            {
                body, input, car, chassis, new SceneObject("Engine") { engine },
                new BoxCollider { Center = new(0, .65f, 0), Size = new(1.66f, .5f, 4.1f) }, new BoxCollider { Center = new(0, 1.15f, -.3f), Size = new(1.34f, .5f, 1.6f) },
            };
            for (int i = 0; i < places.Length; i++)
            {
                Wheel felt = new();
                SceneObject mesh = new("Rim") { new MeshRenderer { Mesh = wheel, Materials = [rubber, rim] } };
                made.Add(new SceneObject("Wheel") { Position = places[i], Parts = [felt] });
                made.Add(mesh);
                car.wheelsList.Add(new() { wheelCollider = felt, wheelMesh = mesh, steerable = i < 2, powered = i >= 2, leftSide = i % 2 == 0, rightSide = i % 2 == 1 });
            }
            return made;
        }
    }

    /// <summary>Steers at a point a little ahead, slows down for bends, and rests for a moment on the hill.</summary>
    sealed class Driver : Behaviour
    {
        /// <summary>
        /// 29 m into the way back is z 51, which is on the climb.
        /// </summary>
        const float HillAt = Straight + MathF.PI * Bend + 29, Rest = 2;

        /// <summary>
        /// How far the aim has come, which only grows, and the seconds stood on the hill in this
        /// round.
        /// </summary>
        float way, rested;

        protected override void OnStart()
        {
            var car = Get<carController>();
            car.changeVehicleState();
            car.turnOnOrOff(true, false);
        }

        protected override void OnFrame()
        {
            var car = Get<carController>();
            var body = car.mainRigidbody;
            // Along the nose, so negative when rolling back. The loop then moves the aim on until
            // it is 3 + .45 * speed away, 7.5 m at 10 m/s; heights are left out, as At stays at 0.
            float speed = Vector3.Dot(body.Velocity, body.Rotation.Forward);
            while (Vector3.Distance(At(way), body.Position.WithY(0)) < 3 + speed * .45f) way += .25f;

            var aim = Vector3.Transform(At(way) - body.Position, body.Rotation.Inverted);
            // An aim 10 degrees aside gives 13 / 35 = .37 of full lock; from about 27 degrees the
            // clamp below holds it at 1.
            float steer = MathF.Atan2(aim.X, aim.Z) * Maths.Degrees * 1.3f / car.settings.steerAngleLimit;

            float lap = Maths.Repeat(way, 2 * (Straight + MathF.PI * Bend));
            bool comesToHill = lap is > HillAt - 30 and < HillAt + 9 && rested < Rest, rests = comesToHill && lap > HillAt;
            // Time counts only once the car stands. After two seconds comesToHill turns false and
            // the car drives on; rested keeps its value until the next round, or the car would
            // stop again at once.
            if (rests && speed < .1f) rested += Time.FrameTime;
            if (lap < HillAt - 30) rested = 0;

            // a careful foot
            float push = Math.Clamp(((comesToHill || Bends(way + speed) ? 8 : 15) - speed) * .4f, -1, 1);
            // Min caps only the upper side: a spinning wheel eases the push to .4, but slowing
            // down keeps its full strength.
            bool spins = car.wheelsList.Exists(static wheel => wheel.powered && wheel.wheelCollider.Ground.SlipAhead > .2f);
            car.mainInputActionManager.overrideInputValues(new(Math.Clamp(steer, -1, 1), rests ? 0 : spins ? MathF.Min(push, .4f) : push), 0, rests ? 1 : 0, true);
            car.vehicleUpdate();
        }

        /// <summary>
        /// Both halves bend alike, so half a round is enough; true from 4 m before the bend to its
        /// end.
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
            // Normalised again because mixing two directions shortens the result. For a car
            // heading +z the eye ends 6.5 m behind, 3 m towards +x and 2.2 m up.
            behind = Vector3.Lerp(behind, Of.Rotation.Forward.WithY(0).Normalized, Maths.Approach(2, Time.FrameTime)).Normalized;
            var eye = Of.Position - behind * 6.5f + Vector3.Cross(Vector3.UnitY, behind) * 3 + new Vector3(0, 2.2f, 0);
            Transform.SetPose(eye, Quaternion.Look(Of.Position + new Vector3(0, .7f, 0) + behind - eye));
        }
    }
}
