namespace HollowHunt;

/// <summary>Slices of a thick trunk to throw axes at; one of them swings.</summary>
static class ThrowingRange
{
    const float Far = 10.5f, High = 2.7f;

    static readonly Material grain = new() { Surface = SurfaceKind.Planks, Color = new(.72f, .55f, .35f), Size = .5f, Wear = .3f },
        bark = new() { Surface = SurfaceKind.Earth, Color = new(.23f, .16f, .1f) },
        red = new() { Surface = SurfaceKind.Plaster, Color = new(.5f, .08f, .05f), Wear = .6f };

    /// <param name="at">Where the thrower stands, with the wall ahead.</param>
    public static void Build(Site at)
    {
        at.Block(Stuffs.Oak, new(0, .02f, 2), new(2.4f, .04f, .12f), Ground.Wood);
        var wall = at.At(0, 0, Far);
        foreach (int side in (int[])[-1, 1]) wall.Tube(Stuffs.Oak, new(side * 2.3f, 0, 0), new(side * 2.3f, High, 0), .1f, sides: 10);
        wall.Tube(Stuffs.Oak, new(-2.4f, High - .1f, 0), new(2.4f, High - .1f, 0), .08f, sides: 10);
        foreach (int side in (int[])[-1, 1]) wall.At(side * 2.9f, 0, -1.9f).Lantern(Lamps.Flame, 6, 8);
        // what misses them
        wall.Moving("Boards", boards => boards.Box(Stuffs.Crate, new(0, High / 2 - .15f, .5f), new(4.8f, High - .3f, .1f)),
            Of(new(0, High / 2 - .15f, .5f), new(4.8f, High - .3f, .1f)));
        Hang(wall, -1.35f, 1.2f, .46f);
        Hang(wall, 0, 1.42f, .56f);
        var sways = Hang(wall, 1.4f, 1.3f, .4f);
        // whoever lets go while he looks at it needn't aim ahead of it
        SceneObject middle = new("Middle") { Position = new(0, -1.3f, 0) };
        sways.Add(middle);
        sways.Add(new objectToFollowOnThrowMeleeWeapon { mainObjectToFollow = middle.Transform });
        sways.Add(new SwayingTarget());
    }

    static SceneObject Hang(Site wall, float x, float low, float radius)
    {
        const float thick = .22f;
        return wall.At(x, High - .1f, 0).Moving("Slice of a trunk", slice =>
        {
            foreach (int side in (int[])[-1, 1]) slice.Rod(Stuffs.Iron, default, new(side * radius * .6f, -low + radius * .75f, 0), .025f);
            Disc(bark, radius + .025f, thick / 2 - .01f);
            Disc(grain, radius, thick / 2);
            Disc(red, radius * .66f, thick / 2 + .002f);
            Disc(grain, radius * .56f, thick / 2 + .004f);
            Disc(red, radius * .2f, thick / 2 + .006f);

            void Disc(Material look, float wide, float half) => slice.Tube(look, new(0, -low, -half), new(0, -low, half), wide, sides: 28);
        }, [new Body { IsKinematic = true }, .. Of(new(0, -low, 0), new(radius * 1.8f, radius * 1.8f, thick))]);
    }

    static EngineObject[] Of(Vector3 center, Vector3 size) => [new BoxCollider { Center = center, Size = size }, ImpactSurfaces.Of(Stuffing.Wood),
        new meleeAttackSurfaceInfo { surfaceName = nameof(Stuffing.Wood) }];
}

/// <summary>Hangs and sways to both sides.</summary>
public class SwayingTarget : Behaviour
{
    const float Seconds = 3.4f, Wide = 24;

    Quaternion atRest;

    protected override void OnCreate() => atRest = Transform.LocalRotation;
    protected override void OnPhysicsStep() => Transform.LocalRotation = atRest * Quaternion.Euler(0, 0, Wide * MathF.Sin(Time.Now * 2 * MathF.PI / Seconds));
}
