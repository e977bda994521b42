/*
 * Builds a walled course of seven areas and gives each its own view of the player. Build lays the
 * floor, has Walls raise the partitions, doorways and lamps, then hands one Views object a box for
 * each area along with its camera settings. Walls works through Along and Across, which turn two
 * ends on a centre line into a solid block. Boxes, walls and camera points are separate numbers in
 * the same coordinates, so whoever moves a wall must move what belongs to it as well.
 */
namespace HollowHunt;

/// <summary>A way through rooms without a roof, each seen by a camera of another kind.</summary>
sealed class StageOfViews : Exhibit
{
    public static readonly SceneRecipe Recipe = new("Stage", () => Yard.Build(new StageOfViews(), new Carrying(), new CloseCombat(), new FireWeapons(),
        new MeleeWeapons(), new Archery(), new Hooking(), new Powers()));

    static readonly Material
        canvas = new() { Surface = SurfaceKind.Plaster, Color = new(.58f, .2f, .16f), Wear = .3f },
        boards = new() { Surface = SurfaceKind.Planks, Color = new(.4f, .29f, .19f), Wear = .3f },
        edge = new() { Surface = SurfaceKind.Planks, Color = new(.72f, .56f, .3f), Wear = .2f };

    const float High = 2.6f, Low = .9f, Thick = .2f, Door = 1.6f;

    public override string Name => "Stage";
    public override string Hint => "Go in on the left and follow the lamps: each room has an eye of its own";

    public override Corner Corner => new(26, 32, Build);

    static void Build(Site at)
    {
        at.Box(boards, new(0, -.06f, 15.8f), new(25, .2f, 30));
        Walls(at);
        Views views = new(at);

        // it just stands there
        views.Standing("Standing", new(-3.4f, 3.4f, 8), new(-8, .6f, 4.2f), Room(-12, -3, 1.4f, 8));

        // it stands there and turns its head
        var looks = views.Standing("Looking at him", new(-11.3f, 3.2f, 16), new(-7, 1, 12.5f), Room(-12, -3, 9.6f, 16));
        looks.lookAtPlayerPosition = true;
        (looks.usePositionOffset, looks.positionOffset) = (true, new(0, -1, 0));

        // it runs on a rail beside him
        var track = views.Following("On a track", new(0, 2.9f, 0), 0, Room(-12, -8, 17.6f, 25.4f));
        (track.lookAtPlayerPosition, track.lookAtPlayerPositionSpeed) = (true, 8);
        (track.usePositionOffset, track.positionOffset) = (true, new(0, -1, 0));
        track.useWaypoints = track.followPlayerPositionSmoothly = true;
        track.followPlayerPositionSpeed = .25f;
        // The waypoints lie at x = -4.6, beyond the low wall at -7.4, while he walks between -12
        // and -8. So the camera has the .9 m wall between them and sees him over it.
        foreach (var place in (Vector3[])[new(-4.6f, 0, 16), new(-4.6f, 0, 24.5f)])
            track.waypointList.Add(at.Put(new("Waypoint") { Position = place }).Transform);

        // a street from the side
        var side = views.FromTheSide("From the side", new(0, 2.1f, -8.6f), 1.4f, new(0, 0, 28.6f), Vector3.Right, Room(-12, 7.6f, 27, 31));
        (side.useDifferentCameraFov, side.fovValue) = (true, 48);
        (side.followPlayerPositionSmoothly, side.followPlayerPositionSpeed) = (true, .16f);
        side.useHorizontalOffsetOnFaceSideOnMoving = true;
        side.horizontalOffsetOnFaceSideOnMoving = 1.2f;
        side.horizontalOffsetOnFaceSideOnMovingSpeed = .5f;

        // from a corner of the sky, always at the same angle
        var slanting = views.FromAbove("Slanting", new(-5.6f, 8.6f, -5.6f), Room(8.8f, 12, 19.4f, 31));
        (slanting.useDifferentCameraFov, slanting.fovValue) = (true, 36);
        // the hand turns it, the wheel brings it nearer, and the key for views leads out of it
        (slanting.canRotateCameraHorizontally, slanting.useMouseInputToRotateCameraHorizontally) = (true, true);
        slanting.canChangeCameraToFreeViewByInput = true;

        // from above
        var above = views.FromAbove("From above", new(0, 10.5f, -1.6f), Room(.4f, 12, 9.4f, 18));
        (above.useDifferentCameraFov, above.fovValue) = (true, 46);
        above.canChangeCameraToFreeViewByInput = true;

        views.Own(-Vector3.UnitZ, new(new(-13, -1, 0), new(13, 9, 32)), Room(.4f, 12, 1.4f, 8));
    }

    /// <summary>
    /// The boxes passed in keep clear of each other: at the first doorway one ends at z = 8 and the
    /// next begins at 9.6, with the wall at 8.8 between them. No point lies in two boxes, so only
    /// one view can claim him.
    /// </summary>
    static Box Room(float left, float right, float near, float far) => new(new(left, -.5f, near), new(right, 4, far));

    static void Walls(Site at)
    {
        // the rooms on the left, and what closes them
        Along(at, -12.4f, 1, 31.4f, High);
        Along(at, -2.6f, 1, 16.6f, High);
        Across(at, 1, -12.4f, -2.6f, High, gap: -7.5f);
        Across(at, 8.8f, -12.4f, -2.6f, High, gap: -9.6f);
        Across(at, 16.8f, -12.4f, -2.6f, High, gap: -9.8f);
        // the rail, which the camera looks over
        Along(at, -7.4f, 16.8f, 26.2f, Low);
        // the street: nothing high before it
        Across(at, 26.2f, -7.4f, 8, Low);
        Across(at, 31.4f, -12.4f, 12.4f, High);
        // The first three blocks are 1.4 wide and 1.4 apart, so they touch and make steps of .5, 1
        // and 1.5 m. The fourth stands alone.
        foreach (var (x, high) in (ReadOnlySpan<(float, float)>)[(-5, .5f), (-3.6f, 1), (-2.2f, 1.5f), (2.6f, .6f)])
            at.Block(edge, new(x, high / 2, 28.6f), new(1.4f, high, 2), Ground.Wood);
        // down the right side
        Along(at, 12.4f, 1, 31.4f, High);
        Along(at, 8, 18.6f, 26.2f, Low);
        Across(at, 18.6f, 0, 12.4f, Low, gap: 10.4f);
        Along(at, 0, 1, 18.6f, 1.2f);
        Across(at, 8.8f, 0, 12.4f, 1.2f, gap: 2);
        // The first wall runs from z = 12.6 to the wall at 18.6, and the third joins it to the
        // second. Whoever enters at x = 10.4 must walk round their near ends to reach the doorway
        // at x = 2.
        foreach (var (x, z, wide, deep) in (ReadOnlySpan<(float, float, float, float)>)[(8.6f, 15.6f, .2f, 6), (5, 13.2f, .2f, 4), (6.8f, 15.1f, 3.4f, .2f)])
            at.Block(canvas, new(x, .6f, z), new(wide, 1.2f, deep), Ground.Wood);
        Across(at, 1, 0, 12.4f, High, gap: 6);

        // Five of the lamps stand 1 to 1.2 m past a doorway in walking direction; the other two
        // mark the ends of the street.
        foreach (var place in (Vector3[])
            [new(-7.5f, 0, 2.2f), new(-9.6f, 0, 10), new(-9.8f, 0, 18), new(-11.4f, 0, 30.8f), new(11.6f, 0, 30.6f), new(10.4f, 0, 17.6f), new(2, 0, 7.8f)])
            at.Put(new("Lamp") { Position = place + new Vector3(0, 2.2f, 0), Parts = [new Light { Color = Lamps.Warm, Range = 5, Intensity = .8f }] });
    }

    static void Along(Site at, float x, float from, float to, float high) =>
        at.Block(canvas, new(x, high / 2, (from + to) / 2), new(Thick, high, to - from), Ground.Wood);

    static void Across(Site at, float z, float from, float to, float high, float? gap = null)
    {
        // A gap is the middle of a doorway. With gap -7.5 between -12.4 and -2.6, the pieces run
        // from -12.4 to -8.3 and from -6.7 to -2.6. The gap must lie more than .8 from both ends,
        // or a piece gets no width or a negative one.
        if (gap is { } middle)
        {
            Across(at, z, from, middle - Door / 2, high);
            Across(at, z, middle + Door / 2, to, high);
        }
        else at.Block(canvas, new((from + to) / 2, high / 2, z), new(to - from, high, Thick), Ground.Wood);
    }
}
