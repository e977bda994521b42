using HollowHunt.Desktop;

namespace HollowHunt.Tests;

public class SharedWorkTests
{
    /// <summary>Helpers that have just finished one work may find the next one begun.</summary>
    [Fact]
    public void Each_part_is_done_once_however_soon_the_next_work_comes()
    {
        const int parts = 3;
        var made = new int[parts];
        int round = 0, wrong = 0;
        SharedWork work = new(part => Interlocked.Increment(ref made[part]));
        Thread all = new(() =>
        {
            for (round = 1; round <= 200_000; round++)
            {
                work.Do(parts, parts);
                if (!Array.TrueForAll(made, times => times == round)) wrong++;
            }
        }) { IsBackground = true };
        all.Start();
        Assert.True(all.Join(TimeSpan.FromSeconds(60)), $"it stands still in round {round}");
        Assert.Equal(0, wrong);
    }
}
