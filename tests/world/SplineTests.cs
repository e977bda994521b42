/*
 * Tests BezierSpline on a curve of seven points: reading points and directions, moving points with
 * their handles, and removing curves. Way puts it into a raised object turned by 90 degrees, so
 * local X runs along world -Z in what GetPoint returns, while SetControlPoint and the points list
 * stay local.
 */
using static Qorvel.BezierSpline.BezierControlPointMode;

namespace HollowHunt.Tests;

public class SplineTests : SceneTest
{
    /// <summary>Two curves from (0, 0, 0) over (3, 0, 0) to (6, 0, 0), the first with a bulge, in a turned and raised object.</summary>
    static BezierSpline Way()
    {
        BezierSpline way = new()
        {
            points = [new(0, 0, 0), new(1, 2, 0), new(2, 2, 0), new(3, 0, 0), new(4, -2, 0), new(5, 0, 0), new(6, 0, 0)],
            modes = [Aligned, Mirrored, Aligned],
        };
        Add(new("Way") { Position = new(0, 10, 0), Angles = new(0, 90, 0), Parts = [way] });
        return way;
    }

    static void Near(Vector3 expected, Vector3 actual) => Assert.True(Vector3.Distance(expected, actual) < .002f, $"{actual} instead of {expected}");

    [Fact]
    public void Things_follow_it_from_end_to_end_and_find_the_nearest_place()
    {
        var way = Way();
        // A share below 0 is held at the start.
        Near(new(0, 10, 0), way.GetPoint(-1));
        // A quarter of two curves is the middle of the first, local (1.5, 1.5, 0).
        Near(new(0, 11.5f, -1.5f), way.GetPoint(.25f));
        Near(new(0, 10, -6), way.GetPoint(1));
        Near(new(0, 0, -1), way.GetDirection(.25f));

        var nearest = way.FindNearestPointTo(new(0, 20, -1.5f), out float at, 100, 30, .025f);
        Near(new(0, 11.5f, -1.5f), nearest);
        Assert.Equal(.25f, at, .002f);
    }

    [Fact]
    public void A_moved_point_takes_its_handles_along_and_a_handle_the_one_across()
    {
        var way = Way();
        way.SetControlPoint(3, new(3, 1, 0));
        Assert.Equal([new(2, 3, 0), new(3, 1, 0), new(4, -1, 0)], way.points[2..5]);
        way.SetControlPoint(2, new(1, 1, 0));
        // The joint is mirrored: a handle 2 to the left of (3, 1, 0) puts the other 2 to the
        // right.
        Assert.Equal(new Vector3(5, 1, 0), way.points[4]);
        way.SetControlPointMode(4, Aligned);
        way.SetControlPoint(4, new(3, 2, 0));
        // Aligned keeps each handle's length: one goes 1 up, so the other points down but stays 2
        // long.
        Near(new(3, -1, 0), way.points[2]);

        way.Loop = true;
        way.SetControlPoint(6, new(9, 0, 0));
        Assert.Equal(way.points[0], way.points[6]);
        way.AddCurve(7);
        Assert.Equal((3, way.points[0]), (way.CurveCount, way.points[^1]));
    }

    [Fact]
    public void Only_whole_curves_are_taken_away_and_never_the_last()
    {
        var way = Way();
        way.removeCurve(1);
        AssertLogged("This point can't be removed");
        way.removeCurve(3);
        // Removing joint 3 takes its two handles along, points 2 to 4. Point 1 was refused as a
        // handle.
        Assert.Equal([new(0, 0, 0), new(1, 2, 0), new(5, 0, 0), new(6, 0, 0)], way.points);
        way.removeCurve(0);
        AssertLogged("At least two points must be configured for the spline");
        Assert.Equal((4, 2), (way.points.Count, way.modes.Count));
    }
}
