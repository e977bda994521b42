/*
 * Lets beasts circle over uneven ground, with a camera beside one of them. The height of the
 * ground comes from High alone: the mesh, the stones and the walkers all ask it, so they agree
 * without any ray being cast. Round moves each walker along its circle in OnFrame, and Companion
 * follows in OnAfterFrame, when the walker has its new place. The recipes differ in which beasts
 * they send and which one the camera keeps to.
 */
namespace HollowHunt;

/// <summary>Bodies that aren't human go over rough ground: their feet stay where they stand.</summary>
public static class Beasts
{
    /// <summary>
    /// The first number is the index of the beast that the camera follows: 0 is the Lurcher here, 1
    /// the Spinster in the next recipe.
    /// </summary>
    public static readonly SceneRecipe Recipe = new("Beasts", () => Build(0, Lurcher.Beast, Spinster.Beast)),
        OnEight = new("Beasts on eight legs", () => Build(1, Lurcher.Beast, Spinster.Beast)),
        /// <summary>Those for whom --hunters asks.</summary>
        Hunting = new("Beasts that hunt", () => Build(0, [.. Meetings.Chosen.Select(creature => creature.Beast).OfType<Beast>()]));

    static readonly Material earth = new() { Surface = SurfaceKind.Earth, Color = new(.5f, .44f, .36f) },
        stone = new() { Surface = SurfaceKind.Concrete, Color = new(.45f, .45f, .43f), Wear = .8f };

    /// <summary>
    /// near must be a valid index into beasts, because walkers[near] is read once all of them are
    /// made.
    /// </summary>
    static IEnumerable<SceneObject> Build(int near, params Beast[] beasts)
    {
        // The sun is left out by its name, so that the lamp below throws the shadows instead.
        foreach (var part in Stage.Day(size: 0))
            if (part.Name != "Sun") yield return part;
        // a low sun that throws sharp shadows
        yield return new("Lamp")
        {
            Position = new(-9, 11, -6), Angles = Quaternion.Look(new(9, -11, 6)).Angles,
            Parts =
            [
                new Light { Kind = LightKind.Spot, Color = new(1, .9f, .74f), Intensity = 130, Range = 60, Angle = 68, InnerAngle = 50, CastsShadows = true }
            ],
        };
        var ground = Ground();
        yield return new("Ground") { new MeshRenderer { Mesh = ground, Material = earth }, new MeshCollider { Mesh = ground } };
        // The fixed seed lays the stones alike each time; another draw put in between would shift
        // all that follow.
        Random chance = new(5);
        for (int i = 0; i < 60; i++)
        {
            float angle = chance.NextSingle() * MathF.Tau, far = 2.2f + chance.NextSingle() * 5, size = .15f + chance.NextSingle() * .35f;
            Vector3 at = new(MathF.Cos(angle) * far, 0, MathF.Sin(angle) * far);
            yield return Stage.Part("Stone", stone, at.WithY(High(at.X, at.Z) + size * .1f), new Vector3(size * 1.5f, size * .5f, size),
                new(chance.Next(-12, 12), chance.Next(360), chance.Next(-12, 12)));
        }

        var walkers = new SceneObject[beasts.Length];
        for (int i = 0; i < walkers.Length; i++)
        {
            // Pace grows with the radius, so that all walk round at the same angular speed: 1.1 /
            // 3.4, about .32 radians a second, at 3.4 as at 5.6. When they run, at one common
            // speed, the inner ones gain.
            float far = 3.4f + i * 2.2f;
            (walkers[i] = beasts[i].Make()).Add(new Round { Far = far, Pace = 1.1f * far / 3.4f, Angle = .12f * i });
            if (beasts[i].Wears is { } worn) walkers[i].Get<Animator>().GetBone(worn.Bone).SceneObject.Add(worn.Make());
            yield return walkers[i];
        }
        yield return Stage.Eyes(default, default, 42, new Companion { Of = walkers[near].Transform,
            From = near > 0 ? new(-.9f, .5f, 1.7f) : new(-1.5f, .7f, 1.3f) });
    }

    /// <summary>
    /// The three waves add up to at most .16 + .11 + .04 = .31 above or below zero.
    /// </summary>
    static float High(float x, float z) =>
        .16f * MathF.Sin(x * 1.3f + z * .4f) + .11f * MathF.Sin(z * 2.1f - x * .7f) + .04f * MathF.Sin(x * 4.7f) * MathF.Sin(z * 5.3f);

    static Mesh Ground()
    {
        // 24 across in steps of .25 makes 96 by 96 quads; the step is exact in binary, so the
        // loops end right at the edge.
        const float half = 12, step = .25f;
        MeshBuilder made = new();
        for (float x = -half; x < half; x += step)
            for (float z = -half; z < half; z += step)
                made.Quad(At(x, z), At(x, z + step), At(x + step, z + step), At(x + step, z));
        var mesh = made.Build("Ground");
        for (int i = 0; i < mesh.Positions.Length; i++)
        {
            var at = mesh.Positions[i];
            // The normal comes from the slope of High and not from the flat quad, so corners that
            // share a place share a normal and no edges show. The .2 is the distance between the
            // two samples: a rise of .05 along X gives (-.05, .2, 0) before normalizing.
            mesh.Normals[i] = new Vector3(High(at.X - .1f, at.Z) - High(at.X + .1f, at.Z), .2f, High(at.X, at.Z - .1f) - High(at.X, at.Z + .1f)).Normalized;
        }
        mesh.Changed();
        return mesh;

        static Vector3 At(float x, float z) => new(x, High(x, z), z);
    }

    /// <summary>Goes round the middle, runs for a while, and stands still now and then.</summary>
    sealed class Round : Behaviour
    {
        /// <summary>
        /// Radius of the circle, walking speed, and place on the circle in radians; Far divides the
        /// speed and mustn't be zero.
        /// </summary>
        public float Far, Pace, Angle;
        float speed, time;

        const float Runs = 3.5f;

        protected override void OnFrame()
        {
            time += Time.FrameTime;
            // A cycle lasts 14 seconds: walking up to 6, running up to 11, then rest.
            bool rests = Maths.Repeat(time, 14) > 11;
            // Speed closes in on its goal by a share that depends on the frame's length, so it
            // eases alike at any frame rate; after a third of a second about 37% of the gap is
            // left.
            speed += ((rests ? 0 : Maths.Repeat(time, 14) > 6 ? Runs : Pace) - speed) * (1 - MathF.Exp(-Time.FrameTime * 3));
            Angle += speed / Far * Time.FrameTime;
            Vector3 at = new(MathF.Cos(Angle) * Far, 0, MathF.Sin(Angle) * Far);
            // The heading is the derivative of the place on the circle, so the body looks along
            // its path.
            Transform.SetPose(at.WithY(High(at.X, at.Z)), Quaternion.Look(new(-MathF.Sin(Angle), 0, MathF.Cos(Angle))));
            if (rests && Maths.Repeat(time, 14) - Time.FrameTime <= 12) Get<Animator>().SetTrigger("Attack");
        }
    }

    /// <summary>Keeps beside somebody.</summary>
    sealed class Companion : Behaviour
    {
        public Transform Of;
        public Vector3 From;

        protected override void OnAfterFrame()
        {
            var at = Of.Position + new Vector3(0, .55f, 0);
            // Only the walker's turn about Y is taken over, so the camera goes round with it but
            // doesn't tilt.
            var from = at + Vector3.Transform(From, Quaternion.Euler(0, Of.Angles.Y, 0));
            Transform.SetPose(from, Quaternion.Look(at - from));
        }
    }
}
