/*
 * Sends five characters round a closed course: up a slope, over a landing and down stairs in one
 * lane, then back over kerbs in the other. Build lays the blocks so that their upper faces meet,
 * and gives each character a Rounds, which steers its playerController from corner to corner. The
 * first one is also followed by the camera, from a fixed side.
 */
namespace HollowHunt;

/// <summary>People and monsters go round over a slope, a landing, stairs and kerbs: to see how they walk.</summary>
public static class Course
{
    public static readonly SceneRecipe Recipe = new("Course", Build);

    const float Slope = 20, High = 1.8f, Lane = 4, Far = 17;

    static readonly Mesh block = new MeshBuilder().Box(Vector3.Zero, Vector3.One).Build("Block");
    static readonly Material floor = new() { Surface = SurfaceKind.Concrete, Color = new(.45f, .45f, .43f), Wear = .5f },
        rise = new() { Surface = SurfaceKind.Planks, Color = new(.5f, .36f, .24f) };

    static IEnumerable<SceneObject> Build()
    {
        yield return new("Air")
        {
            new Atmosphere
            {
                FogDensity = .01f, AmbientAbove = new(.3f, .33f, .38f), AmbientAround = new(.25f, .27f, .3f), AmbientBelow = new(.15f, .15f, .15f)
            }
        };
        yield return new("Sun")
        {
            Angles = new(48, -60, 0), Parts = [new Light { Kind = LightKind.Directional, Color = new(1, .93f, .82f), Intensity = .8f, CastsShadows = true }]
        };
        yield return Part(floor, new(2, -.5f, 8), new(40, 1, 44));

        var (sin, cos) = MathF.SinCos(Slope * Maths.Radians);
        // A rise of 1.8 at 20 degrees needs a ramp 5.26 long, which reaches the landing at z =
        // 6.95.
        float length = High / sin, top = 2 + length * cos;
        // The block is 1 thick, so its middle lies half a unit under the slope's face, at a right
        // angle to it: hence cos / 2 down and sin / 2 along. The face then starts at y 0, z 2 and
        // ends at the landing's height.
        yield return Part(rise, new(0, (High - cos) / 2, 2 + (length * cos + sin) / 2), new(2.4f, 1, length), -Slope);
        yield return Part(rise, new(0, High / 2, top + 1), new(2.4f, High, 2));
        // Nine steps go down from 1.62 to .18, each .18 lower than the one before; the first
        // begins where the landing ends, at top + 2.
        for (int i = 0; i < 9; i++) yield return Part(rise, new(0, High * (9 - i) / 20, top + 2.15f + .3f * i), new(2.4f, High * (9 - i) / 10, .3f));
        for (int i = 0; i < 4; i++) yield return Part(floor, new(Lane, .05f, 3 + i * 3), new(2.4f, .1f, 1.2f));

        Creature[] walkers = [Survivor.Creature, Hindsight.Creature, MrLong.Creature, Porter.Creature, Bundle.Creature];
        for (int i = 0; i < walkers.Length; i++)
        {
            playerController controller = new() { usedByAI = true };
            var walker = CharacterTemplate.Make(walkers[i].Name, walkers[i], controller);
            // Even ones start in the lane of the slope and aim at corner 0, odd ones in the lane
            // of the kerbs and aim at corner 2. Controller must be the one the character was made
            // with, or Move won't reach it.
            walker.Add(new Rounds { Controller = controller, Next = i % 2 * 2, Pace = i < 3 ? 1 : .6f });
            walker.Transform.Position = new(i % 2 * Lane, .1f, i % 2 == 0 ? -i : Far - i);
            yield return walker;
            if (i == 0) yield return new("Eye")
            {
                Tag = "MainCamera", Parts = [new Camera { FieldOfView = 45 }, new SoundListener(), new Companion { Of = walker.Transform }]
            };
        }
    }

    /// <summary>
    /// All parts share one unit cube, so the scale is the size.
    /// </summary>
    static SceneObject Part(Material material, Vector3 middle, Vector3 size, float pitch = 0) =>
        new("Part")
        {
            Position = middle, Angles = new(pitch, 0, 0), Scale = size, Parts = [new MeshRenderer { Mesh = block, Material = material }, new BoxCollider()]
        };

    sealed class Rounds : Behaviour
    {
        static readonly Vector3[] corners = [new(0, 0, -1.5f), new(0, 0, Far), new(Lane, 0, Far), new(Lane, 0, -1.5f)];

        public playerController Controller;
        public int Next;
        public float Pace;
        readonly AINavMeshMoveInfo wish = new();

        protected override void OnFrame()
        {
            // Height is left out, or the landing's 1.8 would count as distance from a corner that
            // lies at 0.
            var way = (corners[Next] - Transform.Position).WithY(0);
            // A corner counts as reached within 1; this frame still heads for the old one, the
            // next for the new, and after the last comes the first.
            if (way.Length() < 1) Next = (Next + 1) % corners.Length;
            wish.moveInput = way.Normalized * Pace;
            Controller.Move(wish);
        }
    }

    /// <summary>Keeps abreast of somebody.</summary>
    sealed class Companion : Behaviour
    {
        public Transform Of;

        protected override void OnAfterFrame()
        {
            var at = Of.Position + new Vector3(0, .9f, 0);
            // The offset is in world axes and the look its exact opposite, so the view never turns
            // with the walker.
            Transform.SetPose(at + new Vector3(-6, .6f, 1.5f), Quaternion.Look(new(6, -.6f, -1.5f)));
        }
    }
}
