namespace HollowHunt;

/// <summary>
/// A hall for one monster to show what it does in a hunt: it wanders, goes round a corner and up stairs, throws itself against a door, looks into
/// lockers, finds somebody and kills him. Whoever hides here is looked for in his locker at once.
/// </summary>
/// <remarks><c>./play --scene "Rehearsal hunt" --hunters Pip --wander 12</c></remarks>
public static class Rehearsal
{
    static readonly Material
        lino = new() { Surface = SurfaceKind.Tiles, Size = 3, Color = new(.4f, .41f, .36f), SecondColor = new(.24f, .24f, .22f), Shine = .5f, Wear = .4f },
        plaster = new() { Surface = SurfaceKind.Plaster, Color = new(.62f, .6f, .52f), Wear = .4f },
        locker = new() { Surface = SurfaceKind.Metal, Color = new(.2f, .34f, .4f), Wear = .7f },
        leaf = new() { Surface = SurfaceKind.Wood, Color = new(.34f, .4f, .33f), Shine = .35f, Wear = .4f };

    public static readonly SceneRecipe Recipe = HuntScene.Of(new("Rehearsal")
    {
        Air = () => new()
        {
            SkyTop = new(.05f, .08f, .15f), SkyHorizon = new(.12f, .17f, .26f), FogColor = new(.07f, .09f, .125f), FogDensity = .004f,
            AmbientAbove = new(.3f, .32f, .36f), AmbientAround = new(.3f, .32f, .36f), AmbientBelow = new(.2f, .2f, .2f),
        },
        Bed = Beds.Halls, Shape = site => plan.Build(site),
    });

    // the empty row keeps the door where it is shut at first: its place decides that
    static readonly FloorPlan plan = new("""


        +--+--+--+--+--+--+--+--+--+--+--+--+--+--+
        |h  h* h  h  h* h |h  h* h  h  h* h  h* h |
        +                 +                       +
        |h@ h  ho h  h  h dh  h  h  h  h  h  h1 h |
        +--+--+--+--+--+--+--+--+--+--+--+--+--+  +
                          |u  u* u  s< s< h* h  h |
                          +--+--+--+--+--+--+--+--+
        """)
    {
        Frames = Stuffs.Oak, Openings = new() { ['d'] = new(1.3f, 0, 2.15f) { Leaf = leaf } },
        Things = new()
        {
            ['@'] = at => at.North().Turned(90).Put(new("PlayerStart") { new Betrays() }),
            ['*'] = at => at.TubeLamp(3.05f, Lamps.Warm), ['1'] = at => at.Lair(),
            ['o'] = at => at.Lockers(locker, 1.88f, 8, true),
        },
        Rooms = new()
        {
            ['h'] = new() { Floor = lino, Walls = plaster, Ceiling = plaster, Height = 3.1f, Underfoot = Ground.Tiles },
            ['s'] = new() { Floor = lino, Walls = plaster, Ceiling = plaster, Height = 5.5f, Underfoot = Ground.Tiles },
            ['u'] = new() { Floor = lino, Walls = plaster, Ceiling = plaster, Height = 3.1f, Level = 2.4f, Underfoot = Ground.Tiles },
        },
    };

    /// <summary>Sends each who hunts to where somebody is hidden.</summary>
    sealed class Betrays : Behaviour
    {
        const float Near = 3;

        readonly HashSet<Mind> sent = [];

        protected override void OnFrame()
        {
            foreach (var hunter in Prompter.Hunters)
                if (hunter.Prey?.isCharacterVisibleToAI() != false) sent.Remove(hunter);
                else if (hunter.IsSentOut && sent.Add(hunter)) hunter.State<LooksInside>().Choose(hunter.Prey.Transform.Position, Near);
        }
    }
}
