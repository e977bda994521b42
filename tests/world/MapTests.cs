namespace HollowHunt.Tests;

/// <summary>Up through a house of three floors with a map in the hand, as a player does it.</summary>
public class MapTests : SceneTest
{
    readonly playerController body;
    readonly mapSystem map;

    public MapTests()
    {
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(ThreeFloors.Recipe);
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
            var share = Page.playerMapIcon.AnchoredPosition / size + new Vector2(.5f);
            return (map.mainMapCamera.ViewportToWorld(new(share.X, share.Y, 100)), map.Heading - Page.playerMapIcon.Transform.LocalAngles.Z);
        }
    }

    void AssertShows(int floor)
    {
        Assert.Equal((floor, true), (map.currentFloorIndex, map.ShowsHim));
        Assert.Equal(floor, map.floors.FindIndex(plan => plan.floor.ActiveInScene));
        var (place, yaw) = Arrow;
        Assert.InRange(Vector2.Distance(new(place.X, place.Z), new(body.Transform.Position.X, body.Transform.Position.Z)), 0, .2f);
        Assert.InRange(MathF.Abs(Maths.AngleBetween(yaw, body.Transform.Angles.Y)), 0, 2);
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
        body.Transform.Position = new(2, 3.7f, 6);
        Run(.4f);
        AssertShows(1);
        Tap(KeyCode.V);
        Run(.7f);
        Assert.False(map.mapViewIn2dActive);
        Assert.All(map.floors, plan => Assert.True(plan.mapPart3dMeshesParent.ActiveInScene));
        Tap(KeyCode.M);
        Run(.4f);
        Assert.All(map.floors, plan => Assert.False(plan.mapPart3dMeshesParent.ActiveInScene));
        AssertShows(1);
    }

    [Fact]
    public void A_hundred_things_come_and_go_on_the_map_and_leave_nothing_behind()
    {
        int before = map.mapObjects.Count, parts = Page.mapRender.Transform.ChildCount;
        for (int turn = 0; turn < 3; turn++)
        {
            SceneObject[] things = [.. Enumerable.Range(0, 100).Select(i => Add(new("Thing")
            {
                Position = new(i % 10 - 5, 0, i / 10 - 5), Parts = [new mapObjectInformation { typeName = MapIcons.Chest }]
            }))];
            Run(.1f);
            Assert.Equal(before + 100, map.mapObjects.Count);
            foreach (var thing in things) thing.Destroy();
            Run(.1f);
            Assert.Equal((before, parts), (map.mapObjects.Count, Page.mapRender.Transform.ChildCount));
        }
    }
}
