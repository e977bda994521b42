using HollowHunt.Desktop;

namespace HollowHunt.Tests;

public class SharedWorkTests
{
    /// <summary>Helpers that have just finished one work may find the next one begun.</summary>
    [Fact]
    public void Each_step_begins_once_the_one_before_is_done_however_soon_the_next_work_comes()
    {
        const int parts = 3;
        int[] made = new int[parts], taken = new int[parts];
        int round = 0, tooSoon = 0;
        SharedWork work = new(part => made[part] = round, part =>
        {
            taken[part] = round;
            if (Array.Exists(made, at => at != round)) Interlocked.Increment(ref tooSoon);
        });
        Thread all = new(() =>
        {
            for (round = 1; round <= 200_000; round++)
            {
                work.Do([parts, parts], parts);
                if (!Array.TrueForAll(taken, at => at == round)) tooSoon++;
            }
        }) { IsBackground = true };
        all.Start();
        Assert.True(all.Join(TimeSpan.FromSeconds(60)), $"it stands still in round {round}");
        Assert.Equal(0, tooSoon);
    }
}
