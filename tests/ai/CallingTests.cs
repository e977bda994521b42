/*
 * Checks two components that work over time: a signal that draws a hunter to its place, and the
 * signs that rise over a sleeper. Both tests build a small scene, let a frame pass, switch the
 * component on and compare its state after measured stretches of simulated time.
 */
namespace HollowHunt.Tests;

/// <summary>What calls hunters to itself, and the signs over those who sleep.</summary>
public class CallingTests : SceneTest
{
    [Theory, InlineData(true), InlineData(false)]
    public void A_thing_calls_until_the_one_who_heard_it_stands_there(bool endsThen)
    {
        Hunter.AddGround();
        Hunter.AddFactions();
        // The hunter starts about 8.5 away, inside the range of 15. It is moved to the layer the
        // signal searches, and that same layer is taken out of those it checks for noises.
        var mind = Hunter.Add(new(6, 0, 6));
        (mind.SceneObject.Layer, mind.layerToCheckNoises) = (GameLayers.Hunters, ~(1 << GameLayers.Hunters));
        objectSignalForTargetToAI calls = new()
        {
            rangeToDetectAI = 15, layerDetection = 1 << GameLayers.Hunters, checkToSendToSingleAI = true, disableSignalOnceAIReached = endsThen
        };
        Add(new("Bell") { calls });
        RunFrame();
        calls.activateSignalWithRate();
        Run(8);
        Assert.True(calls.singleAIDetected);
        Assert.InRange(mind.Transform.Position.Length(), 0, 1.6f);

        // it looks around for a while, and is called back only by what still calls
        Run(mind.timeToCheckNoise + 3);
        Assert.Equal(!endsThen, mind.checkingNoiseActive);
    }

    [Fact]
    public void Signs_rise_over_a_sleeper_change_their_colour_and_are_gone_as_he_wakes()
    {
        health life = new() { currentSedateDuration = 2 };
        sleepingStateIconSystem signs = new()
        {
            lifeTime = 1, spawnRate = .2f, maxNumberOfIconsAtTime = 3, movementSpeed = 1, verticalSpeed = 1, changeTextColorToDuration = true,
            sleepIcon = new("Sign") { new WorldText { Text = "Z" } }, healthManager = life,
        };
        Add(new("Sleeper") { life, signs });
        RunFrame();
        // Set once more after the first frame, so that the full two seconds are left when the
        // sleep begins.
        life.currentSedateDuration = 2;
        signs.setSleepState(true);
        Run(.1f);
        Assert.Single(signs.sleepIconList);
        // After .1 of 2 seconds an even fade from 1 to 0 would have reached about .95.
        Assert.InRange(signs.sleepIconList[0].meshText.Color.G, .85f, 1);
        Run(.8f);
        // At one sign every .2 seconds there would be more by now, so it is the limit of three
        // that holds.
        Assert.Equal(3, signs.sleepIconList.Count);
        Assert.InRange(signs.sleepIconList[0].iconTransform.Position.Y, .5f, 1.2f);
        Run(1.5f);
        // 2.4 seconds have passed, more than the sleep lasts, so the colour has reached its end.
        Assert.Equal(new(1, 0, 0), signs.sleepIconList[0].meshText.Color);

        var last = signs.sleepIconList[0].iconTransform.SceneObject;
        signs.setSleepState(false);
        RunFrame();
        Assert.Empty(signs.sleepIconList);
        // A local variable keeps its reference, so it is the == operator that reports the
        // destroyed object as null.
        Assert.True(last == null);
    }
}
