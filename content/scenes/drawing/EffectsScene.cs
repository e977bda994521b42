/*
 * Lines up surfaces and effects along x, one place every Step metres, for two recipes that differ
 * only in air and light. Places 0 to 5 hold walls and 6 a basin, each with a Shots object firing
 * at it; beyond them stand flashes, fire and explosion, each shown by a Repeated. Solid makes what
 * can be hit, Show what repeats. Both behaviours run on a countdown of their own.
 */
namespace HollowHunt;

/// <summary>All effects side by side, again and again; by day, and in a dark place.</summary>
public static class EffectsScene
{
    public static readonly SceneRecipe ByDay = new("Effects", () => Build(dark: false)), InTheDark = new("Effects in the dark", () => Build(dark: true));

    public const float Step = 2.6f;

    static readonly Mesh block = new MeshBuilder().Box(default, Vector3.One).Build("Block");

    static IEnumerable<SceneObject> Build(bool dark)
    {
        yield return dark
            ? new("Air")
            {
                new Atmosphere
                {
                    FogDensity = .02f, FogColor = new(.05f, .06f, .08f), AmbientAbove = new(.13f, .15f, .19f), AmbientAround = new(.1f, .11f, .13f),
                    AmbientBelow = new(.07f, .07f, .07f)
                }
            }
            : new("Air")
            {
                new Atmosphere
                {
                    SkyTop = new(.35f, .5f, .75f), SkyHorizon = new(.7f, .76f, .82f), Clouds = .4f, FogDensity = .002f, FogColor = new(.7f, .75f, .8f),
                    AmbientAbove = new(.62f, .68f, .76f), AmbientAround = new(.52f, .54f, .57f), AmbientBelow = new(.36f, .33f, .3f)
                }
            };
        if (!dark) yield return new("Sun")
        {
            Angles = new(48, 35, 0), Parts = [new Light { Kind = LightKind.Directional, Color = new(1, .93f, .82f), Intensity = 1.4f, CastsShadows = true }]
        };

        // Hung between the places, at x 1.3, 6.5 and so on up to 22.1; just the second casts
        // shadows.
        if (dark)
            for (int i = 0; i < 5; i++) yield return new("Lantern")
            {
                Position = new(i * 2 * Step + Step / 2, 2.6f, -1.6f),
                Parts = [new Light { Color = new(1, .76f, .5f), Intensity = 1.1f, Range = 6, CastsShadows = i == 1 }]
            };
        yield return new("Surfaces") { ImpactSurfaces.Manager() };
        yield return Solid("Ground", SurfaceKind.Concrete, new(.5f, .49f, .47f), new(14, -.5f, 0), new(60, 1, 30), ImpactSurfaces.Of(Stuffing.Concrete));

        (Stuffing Stuff, SurfaceKind Surface, Color Color)[] walls =
        [
            (Stuffing.Wood, SurfaceKind.Planks, new(.55f, .42f, .3f)), (Stuffing.Metal, SurfaceKind.Metal, new(.45f, .47f, .5f)),
            (Stuffing.Concrete, SurfaceKind.Concrete, new(.55f, .55f, .53f)),
            (Stuffing.Cloth, SurfaceKind.Cloth, new(.4f, .3f, .2f)), (Stuffing.Flesh, SurfaceKind.Plain, new(.75f, .58f, .5f)),
            (Stuffing.Earth, SurfaceKind.Earth, new(.42f, .33f, .25f)),
        ];
        for (int i = 0; i < walls.Length; i++)
        {
            // The wall is .3 thick with its middle at z .15, so its face lies at z 0 and the shots
            // start .6 before it.
            Vector3 at = new(i * Step, 1.2f, 0);
            yield return Solid(walls[i].Stuff.ToString(), walls[i].Surface, walls[i].Color, at + new Vector3(0, 0, .15f), new(1.8f, 2.4f, .3f),
                ImpactSurfaces.Of(walls[i].Stuff));
            yield return new("Shots") { Position = at + new Vector3(0, .2f, -.6f), Parts = [new Shots()] };
        }
        yield return Solid("Basin", SurfaceKind.Water, new(.06f, .1f, .1f), new(6 * Step, .5f, 0), new(2, .2f, 2), ImpactSurfaces.Of(Stuffing.Water));
        // Turned to look straight down from .6 above the water's top, the same distance as at the
        // walls.
        yield return new("Shots") { Position = new(6 * Step, 1.2f, 0), Angles = new(90, 0, 0), Parts = [new Shots()] };

        yield return Show(Effects.MuzzleFlash, new(7 * Step, 1.2f, 0), new(0, 90, 0), 1);
        yield return Show(Effects.HeavyMuzzleFlash, new(8 * Step, 1.2f, 0), new(0, 90, 0), 1);
        // With 1000 seconds between showings it is in effect lit once, after the first half
        // second; -90 turns its forward direction up.
        yield return Show(Effects.Fire, new(9 * Step, .02f, 0), new(-90, 0, 0), 1000);
        yield return Show(Effects.Explosion, new(11.5f * Step, .02f, 0), new(-90, 0, 0), 4);
        yield return new("Eyes") { Position = new(4 * Step, 1.6f, -7), Tag = "MainCamera", Parts = [new Camera { FieldOfView = 60, Near = .05f }] };
    }

    /// <summary>
    /// The block is a unit cube, so Scale is the size in metres. The surface information sits on
    /// the same object as the collider, because Shots looks it up from the object its ray has hit.
    /// </summary>
    static SceneObject Solid(string name, SurfaceKind surface, Color color, Vector3 middle, Vector3 size, decalTypeInformation stuff) => new(name)
    {
        Position = middle, Scale = size,
        Parts = [new MeshRenderer { Mesh = block, Material = new() { Surface = surface, Color = color, Metal = surface == SurfaceKind.Metal ? .6f : 0 } },
            new BoxCollider(), stuff],
    };

    static SceneObject Show(SceneObject effect, Vector3 at, Vector3 angles, float every) =>
        new(effect.Name) { Position = at, Angles = angles, Parts = [new Repeated { Effect = effect, Every = every }] };

    /// <summary>Shows an effect now and again.</summary>
    sealed class Repeated : Behaviour
    {
        public SceneObject Effect;
        public float Every;

        float due = .5f;

        protected override void OnFrame()
        {
            due -= Time.FrameTime;
            if (due > 0) return;

            // Set anew and not added to, so a long frame gives one effect and no burst to catch
            // up.
            due = Every;
            Effects.Show(Effect, Transform.Position, Transform.Forward);
        }
    }

    /// <summary>Shots that hit what is ahead, each a little beside the last.</summary>
    sealed class Shots : Behaviour
    {
        float due = .5f;
        int count;
        Vector3 start;

        /// <summary>
        /// Each shot is measured from here; measured from the current position they would wander
        /// off.
        /// </summary>
        protected override void OnStart() => start = Transform.Position;

        protected override void OnFrame()
        {
            due -= Time.FrameTime;
            if (due > 0) return;

            due = 1;
            // Turns 2.4 radians, close to the golden angle, for every shot while the distance
            // grows with the root of the count, which spreads the holes evenly: shot 4 lies .18
            // from the start, shot 25 .45. The count goes up only after both values have used it.
            float around = count * 2.4f, far = .09f * MathF.Sqrt(count++);
            Transform.Position = start + Transform.Right * (far * MathF.Cos(around)) + Transform.Up * (far * MathF.Sin(around));
            if (Physics.Ray(Transform.Position, Transform.Forward, out var hit, 3))
                decalManager.setImpactDecal(decalManager.checkIfHasDecalImpact(hit.SceneObject), Transform, hit.SceneObject, 2, Layers.Everything, true, true);
        }
    }
}
