namespace HollowHunt;

/// <summary>A small game seen from above: through a cellar full of neighbours, to two keys, two gates and the light.</summary>
public static class FromAbove
{
    static readonly Material
        brick = new() { Surface = SurfaceKind.Bricks, Color = new(.34f, .24f, .2f), SecondColor = new(.2f, .17f, .15f), Size = .9f, Wear = .5f },
        slabs = new() { Surface = SurfaceKind.Concrete, Color = new(.42f, .42f, .4f), Size = 1.4f, Wear = .6f },
        boards = new() { Surface = SurfaceKind.Planks, Color = new(.4f, .3f, .2f), Wear = .4f },
        earth = new() { Color = new(.07f, .055f, .045f) },
        tiles = new() { Surface = SurfaceKind.Tiles, Color = new(.36f, .42f, .42f), Size = .8f, Wear = .4f };

    const float Cell = 4.6f, High = 2.3f;

    /// <summary>Metres through which a shot is heard down here: to the next room, so that nobody meets all of them at once.</summary>
    const float Hears = 7;

    public static readonly SceneRecipe Recipe = new("From above", () =>
    {
        Site site = new(square: 24);
        List<SceneObject> foes = [];
        var start = Vector3.Zero;
        Room room = new() { Floor = slabs, Walls = brick, Height = High, Underfoot = Ground.Concrete, Outside = brick };
        new FloorPlan("""
            +--+--+--+--+--+
            |d* d  d be  eX|
            +  +  +  +--+--+
            |d  dF d1 d dfB|
            +--+--+dd+--+  +
            |c  c1 c*|f1 f*|
            +rr+--+  +--+--+
            |a* a |c1|b  b1|
            +  +  +--+  +  +
            |aS a db1 b* bR|
            +--+--+--+--+--+
            """)
        {
            Cell = Cell, Frames = Stuffs.Oak,
            Rooms = new()
            {
                ['a'] = room, ['b'] = room with { Floor = boards, Underfoot = Ground.Wood }, ['c'] = room, ['d'] = room with { Floor = tiles }, ['e'] = room,
                ['f'] = room with { Floor = boards, Underfoot = Ground.Wood },
            },
            Openings = new() { ['d'] = new(1.5f, 0, 2.15f) },
            Borders = new()
            {
                ['r'] = at => at.Gate(KeysAndGates.Red, Cell - .3f, High - .3f), ['b'] = at => at.Gate(KeysAndGates.Blue, Cell - .3f, High - .3f)
            },
            Things = new()
            {
                ['S'] = at => start = at.Origin, ['R'] = at => at.Key(KeysAndGates.Red), ['B'] = at => at.Key(KeysAndGates.Blue), ['X'] = at => at.Goal(),
                ['1'] = at => foes.Add(Duel.Foe(at.Origin, Skill.Clumsy)), ['F'] = at => foes.Add(Duel.Foe(at.Origin, Skill.Steady)),
                ['*'] = at => at.At(0, 2.2f, 0).Turned(pitch: 90).Lit(Lamps.Warm, 7, 8, 165, 90),
            },
        }.Build(site);

        Around(site);
        foreach (var foe in foes)
        {
            var mind = foe.GetBelow<findObjectivesSystem>();
            // whoever sees him calls those of the same room
            (mind.maxHearDistance, mind.alertFactionRadius) = (Hears, Cell);
        }

        Views views = new(site);
        var view = views.FromAbove("From above", new(0, 12, -3.4f), new Box(new(-40, -4, -40), new(40, 12, 40)));
        (view.useDifferentCameraFov, view.fovValue) = (true, 44);
        (view.useCustomPivotHeightOffset, view.customPivotOffset) = (true, 1.35f);
        view.showCameraCursorWhenNotAiming = true;
        (view.moveCameraLimitsXTopDown, view.moveCameraLimitsYTopDown) = (new(-7, 7), new(-4, 4));

        var can = Duel.Skills;
        var player = KeysAndGates.Player(start, can);
        (view.startGameWithThisView, view.playerForView) = (true, player.GetBelow<playerController>().SceneObject);
        return [.. site.Finish(), player, .. foes, .. KeysAndGates.Night(), .. Duel.Around(can)];
    });

    /// <summary>The earth in which it lies.</summary>
    static void Around(Site site)
    {
        const float wide = 5 * Cell / 2 + .2f, thick = 30, top = High - .3f;
        foreach (int side in (int[])[-1, 1])
            site.Box(earth, new(side * (wide + thick / 2), top, 0), new(thick, .2f, (wide + thick) * 2))
                .Box(earth, new(0, top, side * (wide + thick / 2)), new(wide * 2, .2f, thick));
    }
}
