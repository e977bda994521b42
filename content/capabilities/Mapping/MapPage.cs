/*
 * Builds the map as a tree of panes and keeps it in step with the mapSystem. MapPage.Make is the
 * way in: it makes the small window, has Over, Legend and Strip make the cards, the legend and the
 * compass, and hands their pieces to one mapUISystem, which it stores in the map and enters among
 * the pause manager's menus. MapSheet gets the pieces that change while the game runs, and each
 * frame shows, hides and fills them from the map's state. LegendSwitch does the same for one line
 * of the legend. The paper texture is shared by window and cards, so the window has to be built
 * before Over is called.
 */
namespace HollowHunt;

/// <summary>A sheet of paper: small in a corner while one walks, and as large as the screen once it is opened.</summary>
static class MapPage
{
    /// <summary>Keys that mean something on some maps only.</summary>
    internal const string Travel = "Travel there", Above = "Floor above", Below = "Floor below";
    /// <summary>
    /// Mapping.Keys binds keys under these names, Over hands them to KeyStrip.Make, and MapSheet
    /// finds the strip's entries by them, so a name used in one place has to be used in all three.
    /// </summary>
    internal const string SetMark = "Set or remove a mark", OtherSide = "From above or from the side", Here = "Where you are";

    /// <summary>
    /// Order holds while the map is closed, OpenOrder while it is open; Make gives both to the
    /// page.
    /// </summary>
    const int Order = 2, OpenOrder = 34;
    /// <summary>
    /// Small is the side of the square window in the corner. Wide and High belong to the open sheet
    /// and serve both the goal pane and the pane with the cards, which keeps the cards within the
    /// paper's edges.
    /// </summary>
    const float Small = Look.MapSize, Wide = 1780, High = 884;
    /// <summary>Of the open sheet, from the middle of the screen: the errand has room above it, and the keys below.</summary>
    const float Up = -28;

    static readonly Color ink = MapIcons.Ink, paper = MapIcons.Paper;

    /// <summary>
    /// Painted once, when Make first builds a window, and used again for later ones. Card reads it
    /// as it is, so a card built before that would have no texture.
    /// </summary>
    static Texture sheet;

    /// <summary>Copied for each name on the map.</summary>
    public static SceneObject NameOnMap() => new("Name")
    {
        Pane.At(Align.Center, 400, 26),
        new Label { Font = Look.Titles, Bold = true, Ground = paper.WithAlpha(.5f), Wraps = false, TakesPointer = false },
    };

    /// <summary>
    /// Returns the whole tree, and on the way sets map.mainMapUISystem and adds a menu to the pause
    /// manager's list; a second call for the same character would add a second menu. The character
    /// must already have a mainPauseManager.
    /// </summary>
    public static SceneObject Make(playerComponentsManager character, mapSystem map)
    {
        SceneObject picture = new("Picture") { Pane.At(Align.Center, Small, Small), new Image { Color = Color.White } },
            own = new("Player") { Pane.At(Align.Center, 34, 34), new CanvasGroup { TakesPointer = false }, new Image { Texture = MapIcons.Arrow } },
            ring = new("Chosen") { Pane.At(Align.Center, 46, 46), new Image { Color = MapIcons.Red, Radius = 99, Line = 3, TakesPointer = false } };
        // As children of the picture, both lie under the mask of "Glass" with it and are cut off
        // at the paper's inner edge.
        foreach (var part in (SceneObject[])[own, ring]) picture.Add(part);
        ring.Active = false;
        // The order of the children is the layering: shadow, paper, picture, then two ink lines
        // over them, 4 and 9 units in from the border. The mask is inset by 9 as well, so the
        // picture ends at the inner line.
        SceneObject window = new("Window")
        {
            Pane.At(Align.BottomLeft, Look.MapLeft, 96, Small, Small), new CanvasGroup(),
            Shadow(), new SceneObject("Paper") { Pane.Fill(), new Image { Texture = sheet ??= new(Grain()), Color = Chart.Paper } },
            new SceneObject("Glass") { Pane.Fill(9, 9, 9, 9), new Mask(), picture }, Edge(4, 2), Edge(9, 1),
        }, goal = new("Page") { Pane.At(Align.Center, 0, Up, Wide, High) }, veil = new("Veil")
        {
            Pane.Fill(-40, -40, -40, -40), new CanvasGroup(), new FadesIn(), new Image { Color = Look.Veil },
            new CoversWorld { pause = character.mainPauseManager }
        }, cross = new("Cross")
        {
            Pane.At(Align.Center, 0, Up, 44, 44), Bar(44, 2), Bar(2, 44)
        };

        // The strip is still missing here, because Strip needs the page that only Over makes; it
        // is filled in further down.
        MapSheet looks = new() { map = map, window = window.Get<CanvasGroup>() };
        var over = Over(looks, map, out var page);
        page.menuPanelName = map.ingameMenuName;
        page.mapContent = window;
        (page.mapMenu, page.menuPanelObject) = (veil, over);
        page.mapCursor = cross;
        page.currenMapIconPressed = ring;
        page.mapWindow = window.Get<Pane>();
        page.mapRender = picture.Get<Pane>();
        page.playerMapIcon = own.Get<Pane>();
        page.mapWindowTargetPosition = goal.Get<Pane>();
        page.setSortOrderOnOpenCloseMenu = true;
        page.sortOrderOnMenuOpened = OpenOrder;
        page.sortOrderOnMenuClosed = Order;
        // All that belongs only to the open map starts hidden; the window itself stays, as the
        // small map.
        veil.Active = over.Active = cross.Active = false;
        map.mainMapUISystem = page;
        var strip = Strip(page);
        looks.strip = strip.Get<CanvasGroup>();
        // The entry bears the same name as the page, so that looking a menu up by name leads to
        // this page.
        character.mainPauseManager.ingameMenuInfoList.Add(new()
        {
            Name = page.menuPanelName, closeMenuIfGamePaused = true, mainIngameMenuPanel = page, mainIngameMenuPanelAssigned = true
        });
        // Veil before window and cards after it: the veil darkens the world but not the paper, and
        // the cards lie on top. The goal has nothing to draw and only gives a place and size.
        return new("Map") { new Canvas { Order = Order }, page, looks, strip, veil, goal, window, cross, over.Audible() };
    }

    /// <summary>Stays where it is, above the sheet, while that is open.</summary>
    public static void TakeAlong(mapUISystem page, Pane panel)
    {
        // A point without size, 30 in from the upper right corner. It hangs in menuPanelObject,
        // which Make sets, so the page must come from there.
        SceneObject place = new("Taken along") { Pane.At(Align.TopRight, 30, 30, 0, 0) };
        page.menuPanelObject.Add(place);
        // The way back is the parent the panel has at this moment. Call this while the panel hangs
        // in its usual place, under a parent that has a Pane.
        setCanvasParentSystem comes = new() { panelToChange = panel, newPanelParent = place.Get<Pane>() },
            goes = new() { panelToChange = panel, newPanelParent = panel.Transform.Parent.SceneObject.Get<Pane>() };
        page.SceneObject.Add(comes);
        page.SceneObject.Add(goes);
        page.useEventsOnOpenClostMenu = true;
        page.eventOnOpenMenu.Add(comes.activateParentChange);
        page.eventOnCloseMenu.Add(goes.activateParentChange);
    }

    /// <summary>What lies on the sheet while it is open.</summary>
    static SceneObject Over(MapSheet looks, mapSystem map, out mapUISystem page)
    {
        // Made here and not in Make, because the cards below fill its fields while they are built.
        page = new();
        looks.place = Written(44, Look.Titles);
        looks.floor = Written(Look.SmallSize, Look.Texts);
        (looks.place.Capitals, looks.place.Spacing) = (true, .1f);
        // The arrows call the map directly. MapSheet shows them only where there is more than one
        // floor and the map is seen from above.
        looks.floors = new("Floors")
        {
            Pane.At(Align.Right, 14, 0, 36, 84), Arrow("▲", map.checkNextFloor, Align.Top), Arrow("▼", map.checkPrevoiusFloor, Align.Bottom)
        };
        var title = Card("Title", Pane.At(Align.TopLeft, 34, 28, 400, 108), Line(looks.place, 20, 20, 54), Line(looks.floor, 20, 66, 30));
        title.Add(looks.floors);

        // MapSheet looks at this label's text to decide whether the card "Told" is shown at all.
        page.mapObjectNameField = Written(32, Look.Titles);
        page.mapObjectInfoField = Written(Look.SmallSize, Look.Texts);
        page.mapObjectInfoField.Wraps = true;
        page.mapObjectInfoField.Align = Align.TopLeft;
        looks.travel = Pieces.MainButton(Travel, map.activateQuickTravel);
        looks.remove = Pieces.MainButton("Take the mark away", map.removeMark);
        // Both buttons get the same spot, centred and 22 above the card's lower edge; MapSheet
        // switches each by its own condition.
        foreach (var button in (SceneObject[])[looks.travel, looks.remove])
        {
            button.Get<Button>().OnlyForPointer = true;
            button.Get<Pane>().Size = new(340, 56);
            (button.Get<Pane>().AnchorMin, button.Get<Pane>().AnchorMax) = (new(.5f, 0), new(.5f, 0));
            button.Get<Pane>().Pivot = new(.5f, 0);
            button.Get<Pane>().AnchoredPosition = new(0, 22);
        }
        looks.chosen = Card("Told", Pane.At(Align.BottomRight, 34, 20, 400, 220), Line(page.mapObjectNameField, 20, 18, 44),
            Line(page.mapObjectInfoField, 20, 66, 64), looks.travel, looks.remove);

        // Paper, rays and the N are all children of the rose, so turning this one object by the
        // map's heading turns them together.
        looks.rose = new("Rose") { Pane.Fill() };
        looks.north = Written(26, Look.Titles);
        looks.north.Text = "N";
        looks.north.Align = Align.Center;
        looks.north.IsPlain = true;
        looks.rose.Add(new SceneObject("Paper")
        {
            Pane.Fill(6, 6, 6, 6), new Image { Color = paper.WithAlpha(.75f), Radius = 99, Softness = 22, TakesPointer = false }
        });
        looks.rose.Add(new SceneObject("Rays") { Pane.Fill(), new Image { Texture = MapIcons.Rose, TakesPointer = false } });
        looks.rose.Add(new SceneObject("North") { Pane.At(Align.Top, 0, -26, 40, 30), looks.north });

        looks.metres = Written(20, Look.Texts);
        (looks.metres.Align, looks.metres.IsPlain) = (Align.Center, true);
        // Negative insets let the paper reach beyond the bar and behind the number above it. It is
        // stretched to its parent, so it grows and shrinks with the scale.
        SceneObject behindScale = new("Paper")
        {
            Pane.Fill(-26, -36, -26, -14), new Image { Color = paper.WithAlpha(.75f), Radius = 20, Softness = 14, TakesPointer = false }
        };
        // The width of 100 lasts only until MapSheet sets the true one. "Half" spans the right
        // half of the bar and is 4 smaller both ways, which leaves an ink rim of 2: on a bar 200
        // by 10 the light part is 96 by 6.
        looks.scale = new("Scale")
        {
            Pane.At(Align.Bottom, 0, 26, 100, 10), behindScale,
            new SceneObject("Bar") { Pane.Fill(), new Image { Color = ink, TakesPointer = false } },
            new SceneObject("Half")
            {
                new Pane { AnchorMin = new(.5f, 0), AnchorMax = Vector2.One, Size = new(-4) }, new Image { Color = paper, TakesPointer = false }
            },
            new SceneObject("Metres") { Pane.At(Align.Top, 0, -28, 120, 26), looks.metres },
        };

        var legend = Legend(page, map);
        // The scale is represented by its paper, which also covers the number, and not by the
        // narrower bar.
        page.overPicture =
            [.. new[] { title, looks.chosen, behindScale, legend, looks.rose }.Select(each => each.Get<Pane>())];
        // Same place and size as the goal in Make; change the two together. The rose sits in a
        // holder of its own, which keeps the place in the corner while the rose turns inside it.
        looks.sheet = new("On the sheet")
        {
            Pane.At(Align.Center, 0, Up, Wide, High), title, looks.chosen, looks.scale, legend,
            new SceneObject("Sides of the world") { Pane.At(Align.TopRight, 42, 38, 150, 150), looks.rose },
        };
        var keys = KeyStrip.Make(Travel, SetMark, Above, Below, OtherSide, Here);
        // Kept so that MapSheet can find single keys by name and hide those without use at the
        // moment.
        looks.keys = keys.Transform;
        // Fingers moving apart bring the map closer, by the same call as the mouse wheel in
        // Mapping.Keys.
        touchScreenPinchSystem fingers = new() { eventOnPinchOut = { map.inputZoomIn }, eventOnPinchIn = { map.inputZoomOut } };
        return new("Over the map") { Pane.Fill(), new CanvasGroup(), new FadesIn(), fingers, looks.sheet, keys };
    }

    /// <summary>One line for each kind of stamp; a click hides them.</summary>
    static SceneObject Legend(mapUISystem page, mapSystem map)
    {
        // The slider is only a memory for on (1) and off (0): it can't be dragged, and whole
        // numbers rule out anything between.
        Slider slider = new() { Value = 1, WholeNumbers = true, Interactable = false };
        CanvasGroup seen = new();
        Label name = Written(20, Look.Texts);
        SceneObject stamp = new("Stamp") { Pane.At(Align.Left, 0, 0, 24, 24), new CanvasGroup { TakesPointer = false } };
        LegendSwitch flips = new() { slider = slider, seen = seen };
        // Added after the value was set to 1, so the start calls nothing; only later flips reach
        // the map, which gets the slider itself to read the new value from.
        slider.Changed.Add(map.enableOrDisableMapIconType, slider);
        // The whole line is the button, through a clear image that fills it. The slider sits in a
        // pane without size, so that it works but isn't seen.
        SceneObject line = new("Kind")
        {
            Pane.At(Align.Center, 230, 32), new Image { Color = Color.Clear }, seen, flips,
            new Button { OnlyForPointer = true, Clicked = { flips.Flip } }, new SceneObject("Switch") { new Pane { Size = default }, slider },
            stamp, new SceneObject("Name") { Pane.Fill(left: 36), name },
            new glossaryElement { glossaryInfo = new() { textName = name, icon = stamp.Transform, slider = slider } },
        };
        var legend = Card("Legend", Pane.At(Align.BottomLeft, 34, 20, 270, 232));
        SceneObject lines = new("Kinds") { Pane.Fill(20, 18, 20, 18), new Column { Gap = 1 }, line };
        legend.Add(lines);
        // The page gets the column and not the card, so lines added there stay inside the frame
        // and are spaced by the Column.
        page.mapIndexWindowContent = lines;
        return legend;
    }

    /// <summary>North, and what lies which way.</summary>
    static SceneObject Strip(mapUISystem page)
    {
        SceneObject all = new("Directions") { Pane.Fill(6, 0, 6, 0), new Mask() }, things = new("Things") { Pane.Fill() };
        // Hangs a letter in the masked strip and gives back its pane for the page to hold. The
        // size also picks the colour: N with 30 and E with 28 are over 24 and bright, NE with 20
        // is dimmer.
        Pane Side(string letters, float size)
        {
            var label = Pieces.Words(letters, size, Look.Titles, size > 24 ? Look.Bone : Look.Ash);
            SceneObject side = new(letters) { Pane.At(Align.Center, 60, 40), label };
            all.Add(side);
            return side.Get<Pane>();
        }
        page.north = Side("N", 30);
        page.east = Side("E", 28);
        page.south = Side("S", 28);
        page.west = Side("W", 28);
        (page.northEast, page.southEast) = (Side("NE", 20), Side("SE", 20));
        (page.southWest, page.northWest) = (Side("SW", 20), Side("NW", 20));
        // Added after the letters, so that what is shown in "Things" lies over them.
        all.SpokenBy("Compass").Add(things);
        SceneObject strip = new("Compass")
        {
            Pane.At(Align.Top, 0, 7, 620, 36), new CanvasGroup { TakesPointer = false },
            new Image { Color = Look.Soot.WithAlpha(.5f), Radius = Look.Radius * 2 }, all,
            new SceneObject("Ahead") { Pane.At(Align.Bottom, 0, -6, 4, 8), new Image { Color = Look.Ember } },
        };
        (page.compassWindow, page.compassElementsParent) = (strip.Get<Pane>(), things.Get<Pane>());
        return strip;
    }

    /// <summary>
    /// Ink on one line, to the left, deaf to the pointer. Callers change what differs afterwards,
    /// as Over does to let the info text wrap.
    /// </summary>
    static Label Written(float size, Font font) =>
        new() { Font = font, Size = size, LeastSize = 14, Color = ink, Align = Align.Left, Wraps = false, TakesPointer = false };

    static SceneObject Line(Label label, float left, float top, float high) => new("Line")
    {
        new Pane
        {
            // Anchored to both upper corners, the width is the parent's less the margin on each
            // side: in a card 400 wide, left 20 gives 360. Top counts downwards from the card's
            // upper edge.
            AnchorMin = new(0, 1), AnchorMax = Vector2.One, Pivot = new(.5f, 1), Size = new(-left * 2, high), AnchoredPosition = new(0, -top)
        }, label
    };

    /// <summary>
    /// The parts come last and so lie over paper and edge.
    /// </summary>
    static SceneObject Card(string name, Pane place, params SceneObject[] parts) => new(name)
    {
        place, Shadow(), new SceneObject("Paper") { Pane.Fill(), new Image { Texture = sheet, Color = paper } }, Edge(5, 1.5f), parts
    };

    /// <summary>
    /// Reaches 14 out below but stays 2 inside above, as if light fell from overhead.
    /// </summary>
    static SceneObject Shadow() => new("Shadow")
    {
        Pane.Fill(-6, 2, -6, -14), new Image { Color = Color.Black.WithAlpha(.45f), Softness = 18, Radius = 10, TakesPointer = false }
    };

    static SceneObject Edge(float inside, float thick) => new("Edge")
    {
        Pane.Fill(inside, inside, inside, inside), new Image { Color = ink, Line = thick, TakesPointer = false }
    };

    static SceneObject Bar(float wide, float high) =>
        new("Bar") { Pane.At(Align.Center, wide, high), new Image { Color = MapIcons.Red, TakesPointer = false } };

    static SceneObject Arrow(string sign, Action act, Align side)
    {
        Label label = Written(26, Look.Texts);
        label.Text = sign;
        label.Align = Align.Center;
        label.IsPlain = true;
        // The clear image takes the pointer over the full 36 by 38, since the label made by
        // Written doesn't take it. The button colours the label, as the image has nothing to show.
        return new(sign)
        {
            Pane.At(side, 36, 38), new Image { Color = Color.Clear },
            new Button { Target = label, OnlyForPointer = true, Clicked = new() { act }, Normal = new(1, 1, 1, .8f) },
            new SceneObject("Sign") { Pane.Fill(), label }
        };
    }

    /// <summary>Paper has fibres, and is darker where many hands have held it.</summary>
    static Picture Grain()
    {
        const int size = 256;
        Picture grain = new(size, size);
        // A fixed seed, so the same paper comes out each time.
        Random chance = new(7);
        var blots = new float[size, size];
        for (int i = 0; i < 2600; i++)
        {
            var x = chance.Next(size);
            var y = chance.Next(size);
            var way = chance.NextSingle() * MathF.Tau;
            var dark = chance.NextSingle() * .03f;
            // A fibre is 12 steps in one direction, each adding a little darkness. Adding size
            // before the remainder keeps the index from going negative: x = 3 and 11 steps to the
            // left give -8, then 248. Fibres thus come in again on the other side.
            for (int step = 0; step < 12; step++) blots[(int)(x + MathF.Cos(way) * step + size) % size, (int)(y + MathF.Sin(way) * step + size) % size] += dark;
        }
        for (int y = 0; y < size; y++)
            for (int x = 0; x < size; x++)
            {
                // Distance from the middle, 0 there and almost 1 at the border, for each axis.
                Vector2 away = Vector2.Abs(new Vector2(x + .5f, y + .5f) / size * 2 - Vector2.One);
                // The ninth power keeps the darkening to the rim: halfway out it is about .0003,
                // at the border about .135. Taking the larger axis makes it follow the square
                // sheet and not a circle.
                float edge = MathF.Pow(MathF.Max(away.X, away.Y), 9) * .14f, light = 1 - blots[x, y] - edge;
                // Green loses a little more than red and blue the most, at the border about 4 and
                // 11 percent, so the rim turns brownish and not grey.
                grain[x, y] = new(light, light * (1 - edge * .3f), light * (1 - edge * .8f));
            }
        return grain;
    }
}

/// <summary>Switches a kind of stamp off and on.</summary>
public class LegendSwitch : Behaviour
{
    public Slider slider;
    public CanvasGroup seen;

    /// <summary>
    /// Turns 1 into 0 and 0 into 1. Setting the value sets off the slider's Changed, and that tells
    /// the map.
    /// </summary>
    public void Flip() => slider.Value = 1 - slider.Value;

    /// <summary>
    /// Read from the slider each frame, so the line is right whoever changed the value.
    /// </summary>
    protected override void OnFrame() => seen.Opacity = slider.Value > 0 ? 1 : .4f;
}

/// <summary>Keeps what is written on the map in step with it, and takes it away while another page is open.</summary>
public class MapSheet : Behaviour
{
    /// <summary>
    /// Must rise from left to right: the search for the scale takes the last one that fits.
    /// </summary>
    static readonly int[] lengths = [2, 5, 10, 20, 50, 100];

    /// <summary>
    /// MapPage fills all the public fields; OnFrame uses them without asking whether they are
    /// there.
    /// </summary>
    public mapSystem map;
    public CanvasGroup window, strip;
    public Label place, floor, metres, north;
    public SceneObject floors, chosen, travel, remove, rose, scale, sheet;

    public Transform keys;

    /// <summary>
    /// What was true in the frame before, to notice changes by.
    /// </summary>
    bool wasOpen;
    (int Building, int Floor, bool FromAbove) shown;
    int marks;

    /// <summary>
    /// Covering and sounds are seen to in each frame, open or not; everything after the early
    /// return concerns the open sheet only.
    /// </summary>
    protected override void OnFrame()
    {
        // An open map is never covered. Comparing with true lets a missing manager count as not
        // covering.
        bool isOpen = map.mapOpened, isCovered = !isOpen && (map.pauseManager?.playerMenuActive == true || map.pauseManager?.isGamePaused() == true
            || map.playerControllerManager?.isDead == true);
        window.Opacity = isCovered ? 0 : 1;
        strip.Opacity = isCovered || isOpen ? 0 : 1;
        var sheetNow = (map.currentBuildingIndex, map.currentFloorIndex, map.mapViewIn2dActive);
        // One rustle for opening or closing, and one when building, floor or view changes on an
        // open sheet. Changes while it is closed make no sound.
        if (isOpen != wasOpen || isOpen && sheetNow != shown) Rustles.Rustle();
        // Open in both frames, so marks that came or went while the map was closed aren't heard on
        // opening.
        if (isOpen && wasOpen && map.markList.Count != marks) Sounds.Play(Gestures.Pencil);
        (wasOpen, shown) = (isOpen, sheetNow);
        // Counted while closed too, so that the next comparison starts from the present number.
        marks = map.markList.Count;
        if (!isOpen) return;

        // from the side all are seen at once
        floors.Active = map.floors.Count > 1 && map.mapViewIn2dActive;
        (place.Text, floor.Text) = (map.currentBuildingName, floors.Active ? map.floors.ElementAtOrDefault(map.currentFloorIndex)?.Name : "");
        chosen.Active = map.mainMapUISystem.mapObjectNameField.Text != "";
        (travel.Active, remove.Active) = (map.MayTravel, map.MayRemoveMark);
        // Find must succeed here; the names are those Over gave to KeyStrip.Make.
        keys.Find(MapPage.Travel).SceneObject.Active = map.MayTravel;
        foreach (string floor in (string[])[MapPage.Above, MapPage.Below]) keys.Find(floor).SceneObject.Active = floors.Active;
        rose.Transform.LocalAngles = new(0, 0, map.Heading);
        // Without a positive measure there is nothing to divide the bar by, so the scale is hidden
        // and the rest left out.
        scale.Active = map.UnitsPerMetre > 0;
        if (!scale.Active) return;

        // The longest round length whose bar stays under 240 units. With 10 units to the metre 20
        // m makes 200 and 50 m would make 500, so it is 20. With 150 even 2 m is too long,
        // FindLast gives 0, and 1 m is taken.
        int length = Array.FindLast(lengths, each => each * map.UnitsPerMetre < 240) is > 0 and var most ? most : 1;
        scale.Get<Pane>().Size = new(length * map.UnitsPerMetre, 10);
        metres.Text = $"{length} m";
    }
}
