/*
 * Describes one map: the materials, the map's own settings, and a floor plan drawn as text with
 * tables that give its letters a meaning. Whoever opens the map calls the Shape callback, which
 * hands the site to the plan to be built. In the drawing lines and pluses are walls, a letter
 * names the room of a cell, and a second sign beside it is looked up among the things. A sign
 * added to the drawing therefore needs its entry in the tables too.
 */
namespace HollowHunt;

/// <summary>Four rooms full of coats, and a way round them.</summary>
public static class Cloakroom
{
    /// <summary>
    /// These have to stand above the plan: static fields are set from top to bottom, and the plan's
    /// initializer reads them at once.
    /// </summary>
    static readonly Material
        carpet = new() { Surface = SurfaceKind.Cloth, Color = new(.3f, .07f, .08f) },
        plaster = new() { Surface = SurfaceKind.Plaster, Color = new(.5f, .42f, .32f), Wear = .4f },
        panels = new() { Surface = SurfaceKind.Wood, Color = new(.26f, .16f, .1f), Shine = .4f };

    /// <summary>
    /// Shape reads the plan only when it is called, so the map may stand above it although the plan
    /// is still unset when this line runs.
    /// </summary>
    public static readonly Map Map = new("Coats")
    {
        Description = "Every coat was fetched. There are more now.",
        Air = () => new()
        {
            SkyTop = new(.03f, .04f, .07f), SkyHorizon = new(.07f, .08f, .12f), FogColor = new(.05f, .045f, .05f), FogDensity = .012f,
            AmbientAbove = new(.2f, .17f, .15f), AmbientAround = new(.2f, .17f, .15f), AmbientBelow = new(.12f, .1f, .1f),
        },
        Bed = Beds.Halls, Echo = .1f,
        Backdrop = (new(-18, 1.6f, 0), new(0, 1.6f, 0)), Card = (new(-18, 1.6f, 0), new(0, 1.6f, 0)),
        Shape = site => plan.Build(site),
    };

    /// <summary>
    /// Fourteen cells by seven. The ring and the middle corridor are c, and the four blocks of r
    /// are the rooms between. The digits 1 to 4 mark a lair in each corner of the ring, and @ puts
    /// the start at the western end of the corridor.
    /// </summary>
    static readonly FloorPlan plan = new("""
        +--+--+--+--+--+--+--+--+--+--+--+--+--+--+
        |c* c  c  c* c  c  c* c  c1 c* c  c  c* c2|
        +  +--+--+dd+--+--+--+--+--+--+dd+--+--+  +
        |c |r* rh r  rh rh r*|r* rh rh r  rh r*|c |
        +  +                 +                 +  +
        |c*|rh r* r  r  r* rhdrh r* r  r  r* rh|c*|
        +  +--+--+dd+--+--+--+--+--+--+dd+--+--+  +
        |c@ c* co c  c* c  c  c  c  c* c  co c* c |
        +  +--+--+dd+--+--+--+--+--+--+dd+--+--+  +
        |c*|rh r* r  r  r* rhdrh r* r  r  r* rh|c*|
        +  +                 +                 +  +
        |c |r* rh r  rh rh r*|r* rh rh r  rh r*|c |
        +  +--+--+dd+--+--+--+--+--+--+dd+--+--+  +
        |c* c  c  c* c  c  c* c  c3 c* c  c  c* c4|
        +--+--+--+--+--+--+--+--+--+--+--+--+--+--+
        """)
    {
        Cell = 6,
        Frames = Stuffs.Oak, Openings = new() { ['d'] = new(1.3f, 0, 2.15f) { Leaf = panels } },
        Things = new()
        {
            ['@'] = at => at.North().Turned(90).Put(new("PlayerStart")),
            ['*'] = at => at.HangingLamp(2.6f, .4f, Lamps.Warm, 7, 9), ['o'] = at => at.Lockers(panels, 2.88f, 8, true), ['h'] = at => at.Shelf(2.88f),
            ['1'] = at => at.Lair(), ['2'] = at => at.Lair(), ['3'] = at => at.Lair(), ['4'] = at => at.Lair(),
        },
        Rooms = new()
        {
            ['c'] = new()
            {
                Floor = carpet, Walls = plaster, Ceiling = plaster, Wainscot = panels, WainscotHeight = 1.2f, Height = 3.1f, Underfoot = Ground.Wood
            },
            ['r'] = new() { Floor = carpet, Walls = panels, Ceiling = plaster, Height = 3.1f, Underfoot = Ground.Wood, Left = Traces.Of(.7f, Traces.Coats) },
        },
    };
}
