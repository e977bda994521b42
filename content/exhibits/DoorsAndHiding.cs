namespace HollowHunt;

/// <summary>Doors to open, and lockers to disappear in.</summary>
sealed class DoorsAndHiding : Exhibit
{
    static readonly Room room = new()
    {
        Floor = new() { Surface = SurfaceKind.Planks, Color = new(.46f, .33f, .21f) },
        Walls = new() { Surface = SurfaceKind.Plaster, Color = new(.74f, .68f, .56f), Wear = .4f }, Ceiling = Stuffs.Oak,
        Height = 2.7f, Underfoot = Ground.Wood, Outside = new() { Surface = SurfaceKind.Planks, Color = new(.5f, .2f, .15f), Wear = .4f },
    };

    public override string Name => "Doors and hiding";
    public override string Hint => "One of the lockers stands open";

    public override Corner Corner => new(16, 14, Build);

    static void Build(Site at)
    {
        at.At(5.2f, 0, .9f).SlidingDoor(new() { Surface = SurfaceKind.Planks, Color = new(.5f, .2f, .15f), Wear = .4f }, Stuffs.Oak, 1.8f, 2.1f);
        // its front looks to the avenue
        new FloorPlan("""
            +--+--+--+
            |a |bo b |
            +  +     +
            |a*db* b d
            +ww+dd+ww+
            """)
        {
            Rooms = new() { ['a'] = room, ['b'] = room }, Frames = Stuffs.Oak,
            Openings = new() { ['d'] = new(1.3f, 0, 2.15f) { Leaf = Stuffs.Oak }, ['w'] = new(1.6f, .95f, 2.1f, 2) },
            Things = new() { ['o'] = spot => spot.Lockers(Stuffs.Steel, 1.88f), ['*'] = spot => spot.HangingLamp(2.5f, .6f, Lamps.Warm, 5, 9) },
        }.Build(at.At(0, .03f, 7));
        at.At(0, 2.95f, 7).Gable(new() { Surface = SurfaceKind.Planks, Color = new(.3f, .24f, .2f), Wear = .7f }, room.Outside, 12.4f, 8.4f, 2.6f);
    }
}
