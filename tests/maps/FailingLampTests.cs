/*
 * Runs five failing lamps side by side for 15 s and notes each moment at which one goes dim, all
 * in one list, because the limit holds for what they do together and not for each lamp.
 */
namespace HollowHunt.Tests;

public class FailingLampTests : SceneTest
{
    [Fact]
    public void Lamps_that_fail_together_flash_three_times_a_second_at_most()
    {
        Light[] lamps = [.. Enumerable.Range(0, 5).Select(i =>
        {
            Light lamp = new() { Intensity = 5 };
            Add(new("Lamp") { Position = new(i * 2.9f, 3, 0), Parts = [lamp, new FailingLamp()] });
            return lamp;
        })];
        List<float> flashes = [];
        var wasOut = new bool[lamps.Length];
        for (float time = 0; time < 15; time += 1 / 60f)
        {
            RunFrame();
            for (int i = 0; i < lamps.Length; i++)
            {
                bool isOut = lamps[i].Intensity < 4.5f;
                // Only the change from lit to dim counts, so a lamp that stays out for many frames
                // is one flash.
                if (isOut && !wasOut[i]) flashes.Add(time);
                wasOut[i] = isOut;
            }
        }
        // Without enough flashes the limit below would be kept by lamps that do nothing.
        Assert.True(flashes.Count > 10, $"{flashes.Count} flashes");
        // Seconds that begin with a flash are enough: if any second held four, the one beginning
        // at its first flash would hold them too.
        Assert.All(flashes, first => Assert.True(flashes.Count(next => next >= first && next < first + 1) <= 3));
    }
}
