/*
 * Plays the map as a player would, by keys, pad and touch, and compares what it displays with
 * where he is. MapTests walks a house of three floors and checks floor, arrow and rooms through
 * AssertShows. TravellingByMapTests uses the Yard, where Open and Choose lead to travel, and also
 * covers death, other menu pages and zoom. Both constructors load their scene and let it run
 * before they look up the map, and take the player from that map, so the two belong together.
 */
namespace HollowHunt.Tests;

/// <summary>Up through a house of three floors with a map in the hand, as a player does it.</summary>
public class MapTests : SceneTest
{
    readonly playerController body;
    readonly mapSystem map;

    public MapTests()
    {
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(EveryScene.Complete(ThreeFloors.Recipe));
        Scenes.Load(0);
        Run(.6f);
        map = Scenes.Find<mapSystem>();
        body = map.playerControllerManager;
    }

    mapUISystem Page => map.mainMapUISystem;

    /// <summary>What the arrow on the map says: the place under it, and where it points.</summary>
    (Vector3 Place, float Yaw) Arrow
    {
        get
        {
            var size = Page.mapRender.Rect.Size;
            // The icon's offset is measured from the middle of the page, so dividing by the size
            // gives -.5 to .5 and adding a half gives a viewport share. An icon at (0, 0) becomes
            // (.5, .5).
            var share = Page.playerMapIcon.AnchoredPosition / size + new Vector2(.5f);
            // The yaw is the map's heading less the icon's own turn: heading 90 with the icon at
            // 30 reads as 60.
            return (map.mainMapCamera.ViewportToWorld(new(share.X, share.Y, 100)), map.Heading - Page.playerMapIcon.Transform.LocalAngles.Z);
        }
    }

    /// <summary>
    /// Holds for the open and the closed map alike, which is why the walk calls it in both states.
    /// It expects the displayed floor to be the player's own, not one he leafed to.
    /// </summary>
    void AssertShows(int floor)
    {
        Assert.Equal((floor, true), (map.currentFloorIndex, map.ShowsHim));
        // FindIndex gives the first active plan, so a lower floor left switched on fails here.
        Assert.Equal(floor, map.floors.FindIndex(plan => plan.floor.ActiveInScene));
        var (place, yaw) = Arrow;
        // Height is left out: the arrow's place is taken at a fixed camera depth, so X and Z alone
        // can be compared.
        Assert.InRange(Vector2.Distance(new(place.X, place.Z), new(body.Transform.Position.X, body.Transform.Position.Z)), 0, .2f);
        Assert.InRange(MathF.Abs(Maths.AngleBetween(yaw, body.Transform.Angles.Y)), 0, 2);
        // The room he stands in must be uncovered on the plan, not just the right floor shown.
        Assert.Contains(map.floors[floor].mapTileBuilderList, room => room.mapPartEnabled && room.Covers(body.Transform.Position));
    }

    [Fact]
    public void A_walk_up_three_floors_is_followed_on_the_open_and_the_closed_map()
    {
        (string Way, int Floor)[] walk =
        [
            ("walk 2 -5", 0), ("walk 2 5.5", 1), ("walk -2 6", 1), ("walk -5.5 5", 1), ("walk -6 -1", 1), ("walk -5 -6", 1), ("walk 5.5 -6", 1),
            ("walk 6 5.5", 2), ("walk 2 6", 2),
        ];
        // Each leg runs with the map closed and names the floor on which it ends; the second and
        // the eighth leg climb.
        foreach (var (way, floor) in walk)
        {
            Play(way);
            Run(.3f);
            AssertShows(floor);
            Tap(KeyCode.M);
            Run(.5f);
            Assert.True(map.mapOpened);
            AssertShows(floor);
            // whoever looks at another floor is told so, and is back at his own when he closes it
            Tap(floor < 2 ? KeyCode.PageUp : KeyCode.PageDown);
            // Floor 2 is the topmost, so from there the other floor is the one below; from 0 and 1
            // it is the one above.
            Assert.False(map.ShowsHim);
            Tap(KeyCode.M);
            Run(.4f);
            Assert.False(map.mapOpened);
            AssertShows(floor);
        }
    }

    [Fact]
    public void Whoever_is_carried_to_another_floor_while_he_reads_sees_it()
    {
        Tap(KeyCode.M);
        Run(.4f);
        // Moved while the map stays open and without a key press, so the map has to notice the new
        // floor by itself.
        body.Transform.Position = new(2, 3.7f, 6);
        Run(.4f);
        AssertShows(1);
        Tap(KeyCode.V);
        Run(.7f);
        Assert.False(map.mapViewIn2dActive);
        // The view from the side has the meshes of all floors on at once; closing the map must
        // switch them all off again.
        Assert.All(map.floors, plan => Assert.True(plan.mapPart3dMeshesParent.ActiveInScene));
        Tap(KeyCode.M);
        Run(.4f);
        Assert.All(map.floors, plan => Assert.False(plan.mapPart3dMeshesParent.ActiveInScene));
        AssertShows(1);
    }

    [Fact]
    public void A_stick_turns_the_view_from_the_side()
    {
        Tap(KeyCode.M);
        Play("wait .4\npad Y\nwait .7");
        float before = map.Heading;
        Play("axis RightX 1 .5\nwait .1");
        // The size of the turn is checked, not its direction.
        Assert.InRange(MathF.Abs(Maths.AngleBetween(before, map.Heading)), 30, 90);
    }

    [Fact]
    public void Names_and_icons_of_the_view_from_the_side_go_as_its_lens_widens()
    {
        (map.zoomToActivateTextIcons3d, map.zoomToActivateIcons3d) = (50, 60);
        Tap(KeyCode.M);
        Run(.4f);
        Tap(KeyCode.V);
        Run(.7f);
        var room = map.mapObjects.Find(icon => icon.name == "Kitchen");
        // The limits are 50 for names and 60 for icons: 45 is below both, 55 hides the name alone,
        // 65 hides both.
        foreach (var (lens, icon, name) in ((float, bool, bool)[])[(45, true, true), (55, true, false), (65, false, false)])
        {
            map.currentFieldOfView = lens;
            Run(.1f);
            // The lens stands on both sides so that a failure tells which case it was.
            Assert.Equal((lens, icon, name), (lens, room.mapIcon.SceneObject.ActiveInScene, room.textName.SceneObject.ActiveInScene));
        }
    }

    [Fact]
    public void A_player_begins_on_the_floor_that_he_is_given()
    {
        // The recipe is wrapped so that the map is set up after it is built but before the scene
        // takes it in; changing it after loading would come too late for its start.
        Scenes.BuildList[0] = new("House", () =>
        {
            // Put into an array because the parts are searched, altered and then returned. A lazy
            // sequence could be built anew on the second pass and lose the change.
            var parts = EveryScene.Complete(ThreeFloors.Recipe).Build(null).ToArray();
            var begun = parts.Select(part => part.GetBelow<mapSystem>()).First(found => found != null);
            begun.currentBuildingName = "House";
            (begun.currentFloorNumber, begun.getClosestFloorToPlayerByDistance) = (2, false);
            return parts;
        });
        Scenes.Load(0);
        Run(.1f);
        var his = Scenes.Find<mapSystem>();
        Assert.Equal((2, true), (his.currentFloorIndex, his.ShowsHim));
    }

    [Fact]
    public void A_hundred_things_come_and_go_on_the_map_and_leave_nothing_behind()
    {
        // Both are counted, since an icon left on the page would not show in the list of map
        // objects.
        int before = map.mapObjects.Count, parts = Page.mapRender.Transform.ChildCount;
        for (int turn = 0; turn < 3; turn++)
        {
            // Lays the things on a grid of ten by ten around the origin: number 37 stands at (2,
            // 0, -2).
            SceneObject[] things = [.. Enumerable.Range(0, 100).Select(i => Add(new("Thing")
            {
                Position = new(i % 10 - 5, 0, i / 10 - 5), Parts = [new mapObjectInformation { typeName = MapIcons.Chest }]
            }))];
            Run(.1f);
            Assert.Equal(before + 100, map.mapObjects.Count);
            foreach (var thing in things) thing.Destroy();
            Run(.1f);
            // Checked after each of the three turns, so a leftover shows at once instead of adding
            // up.
            Assert.Equal((before, parts), (map.mapObjects.Count, Page.mapRender.Transform.ChildCount));
        }
    }
}

/// <summary>The map of the Yard, in the hands of somebody who also drives, dies and travels.</summary>
public class TravellingByMapTests : SceneTest
{
    readonly playerController body;
    readonly mapSystem map;

    public TravellingByMapTests()
    {
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(Mapping.Recipe);
        Scenes.Load(0);
        Run(.6f);
        map = Scenes.Find<mapSystem>();
        body = map.playerControllerManager;
        Scenes.Find<mapZoneUnlocker>().unlockMapZone();
    }

    void Open()
    {
        Tap(KeyCode.M);
        Run(.5f);
        Assert.True(map.mapOpened);
    }

    /// <summary>Clicks its icon, as far away as it is.</summary>
    void Choose(string name)
    {
        var icon = map.mapObjects.Find(icon => icon.name == name);
        // Zooms out in at most 30 steps. The pattern also covers an icon that has not been made
        // yet, because null does not match it.
        for (int i = 0; i < 30 && icon.mapIcon is not { SceneObject.ActiveInScene: true }; i++)
        {
            map.inputZoomOut();
            Run(.1f);
        }
        Run(.5f);
        Input.MovePointer(icon.mapIcon.Middle);
        Tap(KeyCode.Mouse0);
        // Shows that the click picked this icon and not a neighbour before the caller goes on.
        Assert.Equal(name, map.mainMapUISystem.mapObjectNameField.Text);
    }

    static Transform CornerOf(string name) => Scenes.FindAll<CornerMark>().Find(mark => mark.exhibit.Name == name).Transform;

    [Fact]
    public void Whoever_opens_the_map_at_its_edge_sees_himself_on_it()
    {
        Open();
        Run(1);
        var (at, half) = (map.mainMapUISystem.playerMapIcon.AnchoredPosition, map.mainMapUISystem.mapRender.Rect.Size / 2);
        // Positions count from the middle of the page, so half its size is the edge.
        Assert.True(MathF.Abs(at.X) < half.X && MathF.Abs(at.Y) < half.Y);
    }

    [Fact]
    public void Whoever_opens_the_map_as_he_runs_keeps_his_place_in_view()
    {
        Play("down W\n wait .5\n key M .1\n wait 2");
        var (at, half) = (map.mainMapUISystem.playerMapIcon.AnchoredPosition, map.mainMapUISystem.mapRender.Rect.Size / 2);
        Assert.True(map.mapOpened && MathF.Abs(at.X) < half.X && MathF.Abs(at.Y) < half.Y);
        // W was still down when the map opened. Pressed anew it must move the view instead, which
        // leaves his icon more than 100 lower on the page.
        Play("up W\n wait .1\n down W\n wait 2\n up W");
        Assert.True(map.mainMapUISystem.playerMapIcon.AnchoredPosition.Y < at.Y - 100);
    }

    [Fact]
    public void Everybody_to_talk_to_is_on_the_map_and_who_calls_lies_over_it()
    {
        Assert.Equal(["Anton", "Irma", "Mara"], map.mapObjects.Where(icon => icon.typeName == MapIcons.Person).Select(icon => icon.name).Order());
        // False sorts before true, so the goal icon comes second and must have the higher sibling
        // index to lie on top.
        int[] places = [.. map.mapObjects.Where(icon => icon.name == "Mara").OrderBy(icon => icon.typeName == MapIcons.Goal)
            .Select(icon => icon.mapIcon.Transform.SiblingIndex)];
        Assert.True(places.Length == 2 && places[0] < places[1]);
    }

    [Fact]
    public void Whoever_travels_arrives_on_his_feet_before_the_corner_and_looks_at_it()
    {
        Open();
        Choose("Belongings");
        Tap(KeyCode.Return);
        Run(.6f);
        var corner = CornerOf("Belongings");
        Assert.False(map.mapOpened);
        // Arrival is a point in the corner's own space, so it is turned into a world point before
        // comparing.
        Assert.InRange(Vector3.Distance(body.Transform.Position, corner.ToWorldPoint(CornerMark.Arrival)), 0, .3f);
        Assert.InRange(Vector3.Angle(body.playerCameraGameObject.Transform.Forward, corner.Forward), 0, 3);
        Assert.True(body.playerOnGround);
    }

    [Fact]
    public void A_driver_takes_his_car_along()
    {
        var made = Vehicles.Make("Estate");
        made.Transform.SetLocalPose(new(0, .6f, -8), Quaternion.Identity);
        Add(made);
        Run(1);
        var car = Scenes.Find<vehicleHUDManager>();
        // Stands him 1.5 to the car's left and turns him a quarter, so that he faces it; the
        // camera is turned alike.
        body.Transform.SetPose(car.Transform.ToWorldPoint(new(-1.5f, 0, 0)), car.Transform.Rotation * Quaternion.Euler(0, 90, 0));
        body.playerCameraGameObject.Transform.Rotation = body.Transform.Rotation;
        // E is pressed only once the car is what he would use, otherwise the key could go to
        // something else or to nothing.
        RunUntil(() => body.Get<usingDevicesSystem>().objectToUse == car.SceneObject, 2);
        Tap(KeyCode.E);
        RunUntil(() => body.driving, 6);
        Run(1);
        Open();
        Choose("Belongings");
        Tap(KeyCode.Return);
        Run(1.5f);
        Assert.InRange(Vector3.Distance(car.Transform.Position, CornerOf("Belongings").Position), 0, 4);
        // An upward part above .9 allows a tilt of about 25 degrees, so the car stands on its
        // wheels.
        Assert.True(body.driving && car.Transform.Up.Y > .9f);
    }

    [Fact]
    public void The_dead_have_no_map_and_whoever_has_another_page_open_turns_over_to_it()
    {
        Open();
        body.Get<health>().killCharacter();
        Run(.5f);
        Assert.False(map.mapOpened);
        // The second half needs a living player, so it waits for him to rise before any page is
        // opened.
        RunUntil(() => !body.isDead, 12);
        Run(3);
        var bag = body.Get<playerComponentsManager>().mainInventoryManager;
        // The pages take turns while the menu as a whole stays active throughout.
        foreach (var (key, opens) in ((KeyCode, bool)[])[(KeyCode.I, false), (KeyCode.M, true), (KeyCode.I, false)])
        {
            Tap(key);
            Run(.3f);
            Assert.Equal((opens, !opens, true), (map.mapOpened, bag.inventoryOpened, body.playerMenuActive));
        }
        Tap(KeyCode.I);
        Run(.3f);
        // The bag has just been closed, so five quick presses, an odd number, must end with the
        // map open.
        for (int press = 0; press < 5; press++) Tap(KeyCode.M, .02f);
        Run(.5f);
        Assert.True(map.mapOpened);
        Tap(KeyCode.Escape);
        Run(.4f);
        Assert.False(map.mapOpened || body.playerMenuActive);
    }

    [Fact]
    public void Two_fingers_that_part_draw_the_open_map_nearer()
    {
        Scenes.BuildList.Add(Mapping.Recipe);
        Scenes.Load(Mapping.Recipe.Name);
        Run(1);
        // Hides the field on purpose: that map belongs to the scene the constructor loaded, and
        // another has been loaded since.
        var map = Qorvel_Utils.findMainPlayerOnScene().Get<playerComponentsManager>().mainMapSystem;
        Tap(KeyCode.M);
        Run(1);
        // Comes after M is tapped, since that tap needs the keyboard.
        inputManager.Instance.setKeyboardControls(false);
        Run(.1f);
        float before = map.currentOrthographicSize;
        Devices.Touch(1, TouchPhase.Began, new(600, 400));
        Devices.Touch(2, TouchPhase.Began, new(700, 400));
        RunFrame();
        // The first finger rests at 600 while the second goes from 700 to 880, so the gap grows
        // from 100 to 280.
        for (int x = 720; x < 900; x += 20)
        {
            Devices.Touch(2, TouchPhase.Moved, new(x, 400));
            RunFrame();
        }
        Devices.Touch(1, TouchPhase.Ended, new(600, 400));
        Devices.Touch(2, TouchPhase.Ended, new(880, 400));
        Run(.3f);
        // A smaller orthographic size is a nearer view; it must shrink by at least a tenth.
        Assert.InRange(map.currentOrthographicSize, 0, before * .9f);
    }
}
