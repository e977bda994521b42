namespace HollowHunt;

/// <summary>Two rooms with a door between them and lockers to hide in, to try out how things are used.</summary>
public static class Indoors
{
    static readonly Room room = new() { Floor = Stuffs.Stone, Walls = Stuffs.Stone, Ceiling = Stuffs.Stone };

    public static readonly SceneRecipe Recipe = new("Indoors", () =>
    {
        var player = PlayerTemplate.Make(capabilities: Capability.With());
        player.Transform.SetLocalPose(new(4.2f, 0, -1.4f), Quaternion.Identity);
        return
        [
            .. Place(),
            new("Air") { new Atmosphere { AmbientAbove = new(.4f, .4f, .4f), AmbientAround = new(.3f, .3f, .3f), AmbientBelow = new(.2f, .2f, .2f) } },
            player,
        ];
    });

    /// <summary>North is +Z, and the door stands in the middle.</summary>
    public static IEnumerable<SceneObject> Place()
    {
        Site site = new();
        new FloorPlan("""
            +--+--+--+
            |n* n  n |
            +--+dd+--+
            |s  s* so|
            +--+--+--+
            """)
        {
            Rooms = new() { ['n'] = room, ['s'] = room }, Frames = Stuffs.Oak, Openings = new() { ['d'] = new(1.3f, 0, 2.15f) { Leaf = Stuffs.Oak } },
            Things = new() { ['o'] = at => at.Lockers(Stuffs.Steel, 1.88f), ['*'] = at => at.TubeLamp(2.9f, Lamps.Warm) },
        }.Build(site);
        return [.. site.Finish(), new("Ground") { new NavSurface { BakedLayers = GameLayers.Built } }];
    }
}
