/*
 * Runs a path of three points against a clock and checks when it is won or lost, through the
 * clock's text and the notes in the diary. Path builds it and starts the run by resetting it;
 * after that pointReached stands for the player's steps while game time uses up the clock.
 */
namespace HollowHunt.Tests;

public class PlayerPathTests : SceneTest
{
    class Diary : Behaviour
    {
        public List<string> Lines = [];
        public void Note(string line) => Lines.Add(line);
    }

    readonly Diary diary = new();
    readonly Label clock = new();

    waypointPlayerPathSystem Path(bool inOrder)
    {
        waypointPlayerPathSystem path = new()
        {
            inOrder = inOrder, useLineRenderer = true, useTimer = true, timerSpeed = 1, minutesToComplete = 1, secondsToComplete = 30, extraTimePerPoint = 5,
            screenTimerText = clock,
            wayPoints = [.. Enumerable.Range(0, 3)
                .Select(i => new waypointPlayerPathSystem.wayPointInfo { point = Add(new($"{i + 1}") { Position = new(i, 0, 0) }).Transform })],
            eventOnPathComplete = { { diary.Note, "complete" } }, eventOnPathIncomplete = { { diary.Note, "failed" } },
        };
        Add(new("Path") { path, diary, new SceneObject("Clock") { clock } });
        RunFrame();
        path.resetPath();
        return path;
    }

    [Fact]
    public void In_any_order_each_point_counts_once_and_wins_time()
    {
        var path = Path(inOrder: false);
        Run(.9f);
        Assert.Equal("01:29", clock.Text);
        foreach (int i in (int[])[2, 2, 0]) path.pointReached(path.wayPoints[i].point);
        Assert.Equal(2, path.pointsReached);
        Run(.5f);
        // 90 seconds less 1.4 gone, plus 5 for each of the two points, are 98.6, and the clock
        // drops the fraction.
        Assert.Equal("01:38", clock.Text);
        path.pointReached(path.wayPoints[1].point);
        Assert.Equal(["complete"], diary.Lines);
    }

    [Fact]
    public void A_wrong_turn_or_an_empty_clock_ends_the_run_and_it_can_begin_anew()
    {
        var path = Path(inOrder: true);
        path.pointReached(path.wayPoints[0].point);
        path.pointReached(path.wayPoints[0].point);
        Assert.True(path.pathActive);
        // Point 1 again was no mistake, but going on to point 3 without point 2 is one.
        path.pointReached(path.wayPoints[2].point);
        path.resetPath();
        // The rest of the time is cut to .2, so the run ends by the clock this time.
        path.totalSecondsTimer = .2f;
        Run(.3f);
        Assert.Equal((false, false), (path.pathActive, clock.SceneObject.Active));
        Assert.Equal(["failed", "failed"], diary.Lines);
    }
}
