/*
 * Lays what two people do together out as a grid of stills before an orthographic camera: eight
 * moments from left to right, and two rows for each pair of clips. Of wraps the pairs in a recipe,
 * and Build then makes a tile for each row and moment. Still freezes one body at that moment, and
 * Meets lets the hands of the two find each other once the scene starts.
 */
namespace HollowHunt;

/// <summary>What two do together, moment by moment: from the side, and from the first one's right and behind.</summary>
public static class TogetherMoves
{
    const int Moments = 8;
    const float Apart = 2.7f, Row = 2.3f;

    static readonly Material ground = new() { Color = new(.4f, .42f, .44f) }, cloth = new() { Color = new(.62f, .34f, .2f), Surface = SurfaceKind.Cloth };

    // a scene for each, by its name
    public static readonly SceneRecipe
        TakeDown = Of(Pairs.TakeDown), ThrowOver = Of(Pairs.ThrowOver), KneeToHead = Of(Pairs.KneeToHead), Greetings = Of(Pairs.ShakeHands, Pairs.Embrace),
        HelpUp = Of(Pairs.HelpUp), LegUp = Of(Pairs.LegUp with { Apart = .6f }), Heave = Of(Pairs.Heave with { Apart = 1.2f });

    /// <summary>
    /// The first pair names the scene, and each further one adds two rows below: Greetings, with
    /// two pairs, has four.
    /// </summary>
    static SceneRecipe Of(params Pair[] pairs) => new($"{pairs[0].Name} moment by moment", () => Build(pairs));

    static IEnumerable<SceneObject> Build(Pair[] pairs)
    {
        yield return new("Air")
        {
            new Atmosphere
            {
                AmbientAbove = new(.5f, .53f, .57f), AmbientAround = new(.42f, .44f, .47f), AmbientBelow = new(.25f, .25f, .25f), SkyTop = new(.5f, .53f, .56f),
                SkyHorizon = new(.5f, .53f, .56f)
            }
        };
        yield return new("Sun") { Angles = new(42, 30, 0), Parts = [new Light { Kind = LightKind.Directional, Color = new(1, .93f, .82f), Intensity = .9f }] };
        // Rows 0 and 1 show the first pair, rows 2 and 3 the second. Even rows are turned by 90
        // degrees, odd ones by 30.
        for (int row = 0; row < pairs.Length * 2; row++)
            for (int moment = 0; moment < Moments; moment++)
            {
                var pair = pairs[row / 2];
                // Dividing by 7 and not by 8 puts the last still at the very end: a pair of 2.1
                // seconds is shown at 0, .3, .6 and so on up to 2.1.
                float time = moment / (Moments - 1f) * pair.Length;
                SceneObject place = new(pair.Name)
                {
                    Position = new((moment - (Moments - 1) / 2f) * Apart, -row * Row, 0), Angles = new(0, row % 2 == 0 ? 90 : 30, 0)
                };
                place.Add(new SceneObject("Ground")
                {
                    Position = new(0, -.03f, 0), Scale = new(1.5f, .06f, Apart * .94f), Parts = [new MeshRenderer { Mesh = Stage.Block, Material = ground }]
                });
                var (first, second) = (Still(pair.First, time, Skin.Material), Still(pair.Second, time, cloth));
                // Each stands half of FirstPlace from the middle, on opposite sides, which keeps
                // the pair centred on its tile.
                place.Add(new SceneObject("First") { Position = pair.FirstPlace / 2, Angles = new(0, 180, 0), Parts = [first] });
                place.Add(new SceneObject("Second") { Position = -pair.FirstPlace / 2, Angles = new(0, pair.SecondTurn, 0), Parts = [second] });
                // Each needs the other as its partner, so these are added after both bodies exist.
                first.Add(new Meets { Other = second, Touches = pair.FirstTouches, At = time });
                second.Add(new Meets { Other = first, Touches = pair.SecondTouches, At = time });
                yield return place;
            }
        yield return new("Eyes")
        {
            Position = new(0, -(pairs.Length * 2 - 1) * Row / 2 + .9f, -30), Tag = "MainCamera",
            Parts = [new Camera { Orthographic = true, OrthographicSize = Apart * Moments / 2 / 3.6f * pairs.Length }, new SoundListener()]
        };
    }

    static SceneObject Still(Clip clip, float time, Material material)
    {
        // A clip shorter than the pair holds its last pose: 2 seconds of clip at time 3 give a
        // share of 1.
        float share = MathF.Min(time / clip.Length, 1);
        SkinnedMeshRenderer skin = new() { Meshes = Survivor.Creature.Meshes, Skeleton = Survivor.Creature.Skeleton, Material = material };
        // Ignores the time it is asked for, so the animator plays on and the pose stays.
        Clip still = new("Still", 1, true, _ => clip.At(share * clip.Length));
        // A frozen clip covers no ground. The way that the clip has gone by then is put on the
        // body instead.
        var way = clip.Between(0, share);
        return new("Body")
        {
            Position = way.Place, Angles = new(0, way.Heading, 0),
            Parts =
            [
                new Animator { Skeleton = Survivor.Creature.Skeleton, Machine = new() { Layers = [new("Base") { States = [new("Only", still)] }] } },
                new Touching { Stands = time }, new SceneObject("Skin") { skin }
            ]
        };
    }

    /// <summary>Has somebody touch the other one as soon as both are there.</summary>
    sealed class Meets : Behaviour
    {
        public SceneObject Other;
        public HandOn[] Touches;
        public float At;

        /// <summary>
        /// Waits for the start, since it needs the animator of the other body as well as its own
        /// Touching.
        /// </summary>
        protected override void OnStart() => Get<Touching>().Begin(Other.Get<Animator>(), Touches, At);
    }
}
