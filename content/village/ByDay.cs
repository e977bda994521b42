namespace HollowHunt;

/// <summary>A place of the hunt before it gets dark: people live there, and nobody hunts.</summary>
static class ByDay
{
    static Atmosphere Dusk() => new()
    {
        SkyTop = new(.16f, .2f, .36f), SkyHorizon = new(.85f, .5f, .36f), Clouds = .5f, FogColor = new(.42f, .36f, .4f), FogDensity = .01f,
        AmbientAbove = new(.36f, .4f, .56f), AmbientAround = new(.34f, .31f, .36f), AmbientBelow = new(.2f, .2f, .24f),
    };

    static SceneObject Sun() => new("Sun")
    {
        Angles = new(14, 250, 0), Parts = [new Light { Kind = LightKind.Directional, Color = new(1, .72f, .5f), Intensity = .5f, CastsShadows = true }]
    };

    /// <param name="life">What is there besides, at the spots that the place names.</param>
    public static IEnumerable<SceneObject> Build(Map map, Action<Site> life)
    {
        SceneObject[] place = [.. map.Build(new(Dusk, Sun, life, [Strays.Chops, Strays.Slips, Strays.Caws], Beds.Breeze))], own = Newcomer.ByDay(map.Title);
        var start = place.First(part => part.Name == "PlayerStart").Transform;
        own[0].Transform.SetLocalPose(start.LocalPosition, start.LocalRotation);
        return [.. place, .. own, Drawn(map), new("Factions") { Factions.Make() }, new("Surfaces") { ImpactSurfaces.Manager() },
            MorningAfter.Make(own[0].GetBelow<playerController>().SceneObject)];
    }

    /// <summary>All of it is known: whoever lives here has drawn it for him.</summary>
    static SceneObject Drawn(Map map)
    {
        Chart chart = new();
        var whole = chart.Building(map.Title);
        Color[] washes = [Chart.Sage, Chart.Rose, Chart.Ochre, Chart.Stone];
        foreach (var (name, level, plan) in map.Storeys())
        {
            var floor = chart.Floor(whole, name, level);
            foreach (var (letter, outline) in plan.Outlines())
            {
                var room = plan.Rooms[letter];
                var wash = room.Ceiling != null || room.Over != null ? washes[letter % washes.Length]
                    : room.Level < -1 ? Chart.Sky : Chart.Paper;
                chart.Room(floor, "", wash, true, outline);
            }
        }
        chart.Finish().Add(new Landmarks());
        return chart.Finish();
    }

    /// <summary>A gate in a wall, to another place that one can go to by day.</summary>
    /// <param name="at">Looks at the wall.</param>
    public static void Gate(Site at, string scene, Map map)
    {
        Passage.Put(at, scene, map.Title, arrives: 4.6f);
        foreach (int side in (int[])[-1, 1])
        {
            for (int i = 0; i < 4; i++) at.Box(i % 2 == 0 ? Stuffs.Oak : Stuffs.Crate, new(side * (.16f + i * .3f), 1.1f, .03f), new(.28f, 2.2f, .06f));
            foreach (float high in (float[])[.4f, 1.8f]) at.Box(Stuffs.Iron, new(side * .6f, high, -.02f), new(1.1f, .07f, .04f));
        }
        at.Ball(Stuffs.Iron, new(.14f, 1.1f, -.04f), new(.08f), 8).Solid(new(0, 1.5f, .17f), new(3.1f, 3, .3f), Ground.Wood);
    }
}
