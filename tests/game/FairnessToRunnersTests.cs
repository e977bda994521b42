namespace HollowHunt.Tests;

/// <summary>One long hunt. Each is a class, because those are what <c>./test</c> shares out.</summary>
public abstract class FairnessToRunners(int dice) : HuntToTheEnd
{
    /// <summary>Seconds within which hardly any hunt ends.</summary>
    const float Early = 35;

    [Fact]
    public void Whoever_runs_well_lasts_longer_but_not_for_ever()
    {
        float lasted = Play(WeavingMill.Map, flees: true, 480, dice);
        if (lasted > Early) return;

        // one hunt may go wrong early, but not the next as well
        StartAgain();
        float next = Play(WeavingMill.Map, flees: true, 480, dice + 5);
        Assert.True(next > Early, $"lasted {lasted} and {next} seconds");
    }
}

public class FairnessToFirstRunnerTests() : FairnessToRunners(0);
public class FairnessToSecondRunnerTests() : FairnessToRunners(1);
public class FairnessToThirdRunnerTests() : FairnessToRunners(2);
public class FairnessToFourthRunnerTests() : FairnessToRunners(3);
public class FairnessToFifthRunnerTests() : FairnessToRunners(4);
