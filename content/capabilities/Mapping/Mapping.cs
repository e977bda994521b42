/*
 * Gives a character a map with its camera, keys and page, and lays out the Yard's own map along
 * with the things that reveal it. Give makes the mapSystem and has MapPage build its page; Connect
 * then hangs the errand panel onto that page, so it has to come after Give. BuildElsewhere draws
 * the chart from the corners and sets up a board and a lost page, which unlock all or some of it
 * through a mapZoneUnlocker. BoardReader does the unlocking at the board and opens the map, and
 * Landmarks stamps people, vehicles and chests onto the chart once the scene starts.
 */
using static Qorvel.inputManager;

namespace HollowHunt;

/// <summary>A map that fills with what one has seen, and takes one back there.</summary>
sealed class Mapping : Capability
{
    public static readonly SceneRecipe Recipe = new("Map",
        () => Yard.Build(new Mapping(), new Driving(), new Belongings(), new Missions(), new SavedGames(), new Climbing(), new Guide()));

    const float Square = Yard.Square, Woods = Yard.Woods;

    public override string Name => "Map";

    public override While During => While.Anywhere | While.Map;

    /// <summary>Not every place has been drawn.</summary>
    public override bool HasUse(playerComponentsManager who) => who.mainMapSystem is { mapInitialized: true };

    /// <summary>Whoever has learnt it can't use it here.</summary>
    public bool StaysAtHome { get; init; }

    /// <summary>
    /// Empty under the same condition under which Give makes no map: the bindings take their
    /// methods straight from mainMapSystem, so there has to be one.
    /// </summary>
    public override KeyAction[] Keys => StaysAtHome ? [] :
    [
        new(KeyNames.Map, KeyCode.M)
        {
            // And binds tighter than or, so these are three separate cases: anywhere but flying,
            // playing without several ways, or on pages.
            During = While.Anywhere & ~While.Flying | While.Playing & ~While.SeveralWays | While.Pages,
            Pressed = c => new() { c.mainMapSystem.inputOpenOrCloseMapMenu }
        },
        new(MapPage.Travel, KeyCode.Return, joystickButtons.A) { Pressed = c => new() { c.mainMapSystem.activateQuickTravel } },
        new(MapPage.SetMark, KeyCode.Mouse1, joystickButtons.X) { Pressed = c => new() { c.mainMapSystem.placeOrRemoveMark } },
        new("Closer", KeyCode.R, joystickButtons.RightTrigger)
        {
            Pressed = c => new() { c.mainMapSystem.zoomInEnabled }, Released = c => new() { c.mainMapSystem.zoomInDisabled },
            WheelAway = c => new() { c.mainMapSystem.inputZoomIn }
        },
        new("Farther away", KeyCode.F, joystickButtons.LeftTrigger)
        {
            Pressed = c => new() { c.mainMapSystem.zoomOutEnabled }, Released = c => new() { c.mainMapSystem.zoomOutDisabled },
            WheelNear = c => new() { c.mainMapSystem.inputZoomOut }
        },
        new(MapPage.Above, KeyCode.PageUp, joystickButtons.TopDPadY) { Pressed = c => new() { c.mainMapSystem.inputNextFloor } },
        new(MapPage.Below, KeyCode.PageDown, joystickButtons.BottomDPadY) { Pressed = c => new() { c.mainMapSystem.inputPreviousFloor } },
        new(MapPage.OtherSide, KeyCode.V, joystickButtons.Y) { Pressed = c => new() { c.mainMapSystem.changeMapView } },
        new(MapPage.Here, KeyCode.C, joystickButtons.RightStickClick) { Pressed = c => new() { c.mainMapSystem.recenterCameraPosition } },
    ];

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        // Keys, Connect and this ask the same question; change them together.
        if (StaysAtHome) return;

        // Sees one layer only: the shift sets the single bit of OnMap. The clear backdrop lets the
        // paper behind the picture show through. It starts switched off.
        Camera eye = new()
        {
            TrueColors = true, Orthographic = true, LayerMask = 1 << GameLayers.OnMap, Backdrop = Backdrop.Color, BackdropColor = Color.Clear, Enabled = false
        };
        player.Add(new SceneObject("Map Eye") { eye });
        // Finished before MapPage.Make, which reads its menu name and binds its methods. The zooms
        // at the start, 34 open and 16 closed, lie between the bounds of 9 and 300. The compass
        // distances of 292 to either side stay inside the strip, which is 620 wide, 310 to each
        // side.
        var map = character.Add(new mapSystem
        {
            mapEnabled = true, mainMapCamera = eye, getClosestFloorToPlayerByDistance = true, findsMapPartsByPlace = true, map3dEnabled = true,
            useMapCursor = true, showInfoIconInsideCursor = true, useCurrentMapIconPressed = true, useMapIndexWindow = true, useTextInIcons = true,
            mapObjectTextIcon = MapPage.NameOnMap(), mapObjectTextIconColor = MapIcons.Ink, mapObjectTextSize = 23, changeIconSizeSpeed = 14,
            hideOffscreenIconsOn3dView = true, setMarkOnCurrenBuilding = true, setMarkOnCurrentFloor = true, transtionTo3dSpeed = 1,
            compassEnabled = true, compassScale = 4.4f,
            zoomWhenOpen = 34, zoomWhenClose = 16, minZoom = 9, maxZoom = 300, zoomToActivateTextIcons = 300, iconSize = 26, openMapIconSizeMultiplier = 1.15f,
            maximumLeftDistance = -292, maximumRightDistance = 292,
            markPrefab = new(MapIcons.Mark)
            {
                new mapObjectInformation { activateAtStart = false, typeName = MapIcons.Mark, mapObjectName = MapIcons.Mark }
            },
        });
        player.Add(MapPage.Make(character, map));
    }

    /// <summary>Whoever looks for his way sees where to.</summary>
    public override void Connect(playerComponentsManager character)
    {
        // Needs the page that Give left in mainMapUISystem. Without an errand panel nothing is
        // moved.
        if (!StaysAtHome && NextThing.Of(character) is { } errand) MapPage.TakeAlong(character.mainMapSystem.mainMapUISystem, errand.panel);
    }

    /// <summary>The Yard as it is: its map is made from where the corners lie.</summary>
    public override void BuildElsewhere(Site avenue, float length, IReadOnlyDictionary<string, Site> corners)
    {
        // One building with one floor. LostPage, Board and Landmarks count on both having the
        // number 0.
        Chart chart = new();
        var ground = chart.Floor(chart.Building("Yard"), "Ground floor", avenue.Origin.Y);
        Color[] washes = [Chart.Sand, Chart.Rose, Chart.Sage, Chart.Ochre, Chart.Sky, Chart.Stone];
        // Counts only the exhibits that have a corner; it picks the wash and later tells LostPage
        // how many corners there are.
        int count = 0;
        foreach (var exhibit in Exhibit.All)
        {
            // An exhibit without a place here uses up neither a colour nor a number.
            if (!corners.TryGetValue(exhibit.Name, out var spot)) continue;

            var (half, depth) = (exhibit.Corner.Width / 2, exhibit.Corner.Depth);
            // The corners are drawn before all other rooms, so that they have the first numbers,
            // which LostPage unlocks by. The four points go round the rectangle: near left, near
            // right, far right, far left. After six washes the colours begin again.
            var room = chart.Room(ground, exhibit.Name, washes[count++ % washes.Length], false,
                Flat(spot, -half, 0), Flat(spot, half, 0), Flat(spot, half, depth), Flat(spot, -half, depth));
            chart.Stop(ground, room, exhibit.Hint ?? "", spot.ToWorld(CornerMark.Arrival), Quaternion.Look(spot.Ahead));
        }

        // The same round of points as for the corners, but measured along the avenue.
        Vector2[] Box(float left, float near, float right, float far) =>
            [Flat(avenue, left, near), Flat(avenue, right, near), Flat(avenue, right, far), Flat(avenue, left, far)];
        const float road = Corner.HalfAvenue;
        var square = chart.Room(ground, "By the lake", Chart.Stone, true, Box(-Square, -Square, Square, 0));
        chart.Stop(ground, square, "Here it began.", avenue.ToWorld(new(0, .05f, -6)), Quaternion.Identity);
        chart.Room(ground, "Avenue", Chart.Paper, true, Box(-road, 0, road, length));
        var lake = chart.Room(ground, "Lake", Chart.Sky, true, Box(-Woods, -Square - 12, Woods, -Square));
        chart.Draw(lake, (pen, high) =>
        {
            // waves run along the shore, fainter the farther away
            for (int i = 0; i < 4; i++)
            {
                // The gaps widen away from the shore: the four waves lie 1.6, 3.7, 6.8 and 10.9
                // beyond it, all within the lake's depth of 12. Changing the step or the number of
                // waves can push the last one out.
                float z = -Square - 1.6f - i * (1.6f + i * .5f);
                pen.Line(Flat(avenue, -Woods, z), Flat(avenue, Woods, z), .26f - i * .04f, high, Color.Lerp(Chart.Ink, Chart.Sky, .45f + i * .13f));
            }
        });
        // Last, because it stretches over the avenue and the square too. Landmarks takes the first
        // room that covers a place, and would find the woods everywhere if they came earlier.
        chart.Room(ground, "Woods", new(.83f, .81f, .64f), true, Box(-Woods, -Square, Woods, length + 30));
        // Landmarks has to sit on the same object as the mapCreator, since it gets it from there.
        chart.Finish().Add(new Landmarks());
        avenue.Put(chart.Finish());
        Board(avenue.At(-5.6f, 0, -1.5f).Turned(-24), chart);
        // At most six, and never more than were drawn: with four corners the page shows four.
        LostPage(avenue.At(7.5f, .47f, -4), Math.Min(count, 6));
    }

    /// <summary>
    /// From a spot's own measure to the world's x and z; the height is dropped. The pattern matches
    /// whatever comes and only gives the point a name, so the default is never returned.
    /// </summary>
    static Vector2 Flat(Site spot, float x, float z) => spot.ToWorld(new(x, 0, z)) is var place ? new(place.X, place.Z) : default;

    /// <summary>On a bench lies a piece of somebody's map, with the first corners on it.</summary>
    static void LostPage(Site at, int corners)
    {
        // The collider is thicker than the sheet, .02 against .006, and the body is kinematic, so
        // the page stays where it is put.
        SceneObject page = new("Page")
        {
            new MeshRenderer { Mesh = new MeshBuilder().Box(default, new(.3f, .006f, .21f)).Build("Page"), Material = Stuffs.Paper },
            new BoxCollider { Size = new(.3f, .02f, .21f) }, new Body { Mass = .1f, IsKinematic = true },
        };
        pickUpObject pickup = new() { amount = 1, pickUpOption = pickUpObject.pickUpMode.button, pickUpSound = Gestures.Paper };
        page.Add(pickup);
        page.Add(new mapPickup { useCustomPickupMessage = false });
        // Buildings and floors are told by their place in the lists: this is building 0, floor 0.
        // Three corners give the parts 0, 1 and 2.
        page.Add(new mapZoneUnlocker { buildingList = [new() { buildingFloorsList = [new() { mapPartsList = [.. Enumerable.Range(0, corners)] }] }] });
        // A child of its own, so that the reach of half a metre is a trigger apart from the page's
        // solid collider. Using it calls the pickup made above.
        page.Add(new SceneObject("Reach")
        {
            Tag = Usable.Tag, Layer = GameLayers.Usable,
            Parts =
            [
                new SphereCollider { IsTrigger = true, Radius = .5f }, Usable.Prompt("Page of a map", "Take <b>Page of a map</b>", ""),
                new electronicDevice { useOnlyForTrigger = true, functionToUseDevice = { pickup.pickObjectByButton } },
            ],
        });
        page.Transform.LocalRotation = Quaternion.Euler(0, 24, 0);
        at.Put(page);
    }

    /// <summary>Beside the lake hangs a map of it all, for whoever doesn't want to look for himself.</summary>
    static void Board(Site at, Chart chart)
    {
        const float wide = 2.2f, high = 1.5f, middle = 1.55f;
        foreach (int side in (int[])[-1, 1]) at.Block(Stuffs.Oak, new(side * (wide / 2 + .06f), 1.25f, 0), new(.12f, 2.5f, .12f), Ground.Wood);
        at.Block(Stuffs.Crate, new(0, middle, .02f), new(wide, high, .06f), Ground.Wood).Box(Stuffs.Oak, new(0, 2.5f, 0), new(wide + .5f, .06f, .5f))
            .Box(Stuffs.Paper, new(0, middle - .12f, -.02f), new(wide - .3f, high - .4f, .02f));
        // the avenue with its corners, as one sees it from afar
        at.Box(Stuffs.Dark, new(0, middle - .12f, -.032f), new(wide - .5f, .035f, .004f));
        // Fifteen places from -.8 to .81, just inside the dark line of the avenue, which ends at
        // .85 either way.
        for (int i = 0; i < 15; i++)
            foreach (int side in (int[])[-1, 1])
            {
                float size = .07f + at.Luck(i * 2 + side) * .05f;
                // The distance from the avenue grows with the size, so that no box touches the
                // line: at size .1 the middle is .15 away and the height .16, which leaves the box
                // between .07 and .23.
                Vector3 place = new(i * .115f - .8f, middle - .12f + side * (.05f + size), -.032f);
                at.Box(i % 3 == 0 ? Stuffs.RedRust : Stuffs.Oak, place, new(.09f, size * 1.6f, .004f));
            }
        at.Put(new("Sign")
        {
            Position = new(0, 2.13f, -.03f), Parts = [new WorldText { Text = "Map of the Yard", Size = .2f, Color = new(.97f, .9f, .75f) }]
        });

        // One entry for each floor of the chart, in the same order, and without naming parts as
        // LostPage does.
        mapZoneUnlocker all = new()
        {
            buildingList = [new() { buildingFloorsList = [.. chart.buildingList[0].buildingFloorsList.Select(static _ => new mapZoneUnlocker.floorInfo())] }]
        };
        // Reader and device need each other: the reader gets the device first, and only then can
        // its Read be hung onto it.
        BoardReader reader = new() { all = all, device = new() { useOnlyForTrigger = true } };
        reader.device.functionToUseDevice.Add(reader.Read);
        at.Put(new("Map on the board")
        {
            Position = new(0, 1.2f, -.1f), Tag = Usable.Tag, Layer = GameLayers.Usable,
            Parts = [new BoxCollider { IsTrigger = true, Center = new(0, 0, -1), Size = new(2.4f, 2.2f, 2.4f) },
                Usable.Prompt("Map of the Yard", "Learn it by heart", "Learn it by heart"), reader.device, reader, all],
        });
    }
}

/// <summary>Whoever has learnt the map sees it at once.</summary>
public class BoardReader : Behaviour
{
    public mapZoneUnlocker all;
    public electronicDevice device;

    /// <summary>
    /// Called by the device that Board made. The unlocking and the sound don't depend on who reads.
    /// </summary>
    public void Read()
    {
        // Before the map is opened, so that it opens with everything already on it.
        all.unlockMapZone();
        var reader = device.currentPlayer?.Get<playerComponentsManager>();
        Sounds.PlayAt(Gestures.Paper, Transform.Position);
        // Whoever has no map, or is no longer known to the device, just doesn't get one opened.
        reader?.mainMapSystem?.openOrCloseMapExternally(true);
    }
}

/// <summary>Puts onto the map what people look for in a place: somebody to talk to, something to drive, chests.</summary>
public class Landmarks : Behaviour
{
    /// <summary>
    /// Looks through the scene once; what is added later gets no stamp from here. The order matters
    /// where one object is several things: the first kind found stays.
    /// </summary>
    protected override void OnStart()
    {
        var map = Get<mapCreator>();
        // what they are talked to by has the mark of those who call
        foreach (var person in Scenes.FindAll<dialogContentSystem>()) Mark(person.dialogOwner, MapIcons.Person, person.dialogOwner.Name);
        foreach (var vehicle in Scenes.FindAll<vehicleHUDManager>()) Mark(vehicle.SceneObject, MapIcons.Vehicle, vehicle.getVehicleName());
        foreach (var chest in Scenes.FindAll<inventoryBankSystem>()) Mark(chest.SceneObject, MapIcons.Chest);

        void Mark(SceneObject what, string kind, string name = "")
        {
            // Keeps a mark that is already there, so an owner with two dialogs is stamped once.
            if (what.Get<mapObjectInformation>() != null) return;

            var rooms = map.FloorAt(0, 0).mapTileBuilderList;
            // The part is the first room that covers the place, or -1 if none does. Without a
            // name, as with chests, the kind serves as the name.
            mapObjectInformation mark = new()
            {
                activateAtStart = false, typeName = kind, mapObjectName = name != "" ? name : kind, belongToMapPart = true,
                mapPartIndex = rooms.FindIndex(room => room.Covers(what.Transform.Position))
            };
            what.Add(mark);
            // at once: what calls the player lies over it
            mark.createMapIconInfo();
        }
    }
}
