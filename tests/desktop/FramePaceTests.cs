using HollowHunt.Desktop;

namespace HollowHunt.Tests;

/// <summary>Plays on displays of all kinds, and looks at how long each picture stands on them.</summary>
public class FramePaceTests
{
    /// <param name="told">The rate as the system tells it: some cut off what comes after the point, others round.</param>
    /// <param name="waits">The driver shows no picture before its time.</param>
    /// <returns>For how many of the display's pictures each of the game's stood, in half a minute.</returns>
    static List<long> Play(double rate, int told, int limit, bool waits)
    {
        FramePace pace = new();
        Random work = new(1);
        int each = FramePace.Each(limit, told);
        double period = FramePace.Period(each, told, isHeld: true);
        List<long> stood = [];
        long shown = 0;
        for (double now = .003; now < 30;)
        {
            now = Math.Max(now, pace.Next);
            pace.Begin(now, period);
            now += (.2 + .5 * work.NextDouble()) * each / rate;
            long next = (long)(now * rate) + 1;
            if (waits)
            {
                // one may stand in line until the one before it is seen
                now = Math.Max(now, shown / rate);
                next = Math.Max(next, shown + each);
            }
            stood.Add(next - shown);
            shown = next;
        }
        return stood[5..];
    }

    [Theory]
    [InlineData(50, 50, 60, 1)]
    [InlineData(59.94, 59, 60, 1)]
    [InlineData(60.02, 60, 60, 1)]
    [InlineData(74.97, 75, 60, 1)]
    [InlineData(90, 90, 60, 1)]
    [InlineData(99.98, 99, 60, 2)]
    [InlineData(119.88, 119, 60, 2)]
    [InlineData(143.98, 143, 60, 2)]
    [InlineData(164.96, 165, 60, 3)]
    [InlineData(239.76, 239, 60, 4)]
    [InlineData(59.94, 59, 30, 2)]
    [InlineData(143.98, 143, 0, 1)]
    public void Each_picture_stands_as_long_as_the_next(double rate, int told, int limit, int each) =>
        Assert.Equal([each], Play(rate, told, limit, waits: true).Distinct());

    [Fact]
    public void Where_nothing_holds_them_back_hardly_more_pictures_are_drawn_than_the_display_shows() =>
        Assert.InRange(Play(60, 60, 0, waits: false).Count / 30f, 60, 61.1f);
}
