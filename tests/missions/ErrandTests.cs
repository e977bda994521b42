namespace HollowHunt.Tests;

/// <summary>A newcomer who has nothing but his keys.</summary>
public class ErrandTests : SceneTest
{
    /// <summary>The first press has the line said at once, the second goes on.</summary>
    const string Hears = "wait .2\nkey Enter\nwait .1\nkey Enter\nwait .2\n", Agrees = "wait .2\nkey Enter\nwait .2\n",
        Talks = "wait .5\nkey E\nwait 1\n", ToMara = "walk 1.5 .4\nlook 1.9 1.5 1.5\n" + Talks, ToAnton = "walk -6.3 14\nlook -7.8 1.5 14\n" + Talks,
        ToIrma = "walk 0 22.5\nlook 0 1.5 24\n" + Talks, Reads = "at -6.1 0 8 270\n" + Talks, Understands = "wait 1\nkey Enter\nwait .5\n",
        Takes = "wait .2\nkey RightArrow\nwait .2\nkey Enter\nwait .3\nkey E\nwait .5\n", Lamps = "walk -8 5\nwalk -11 5.3\nwalk -16.2 11\nwalk -11 16\n";

    static playerComponentsManager Player => Qorvel_Utils.findMainPlayerOnScene().Get<playerComponentsManager>();
    static int Gained => Player.mainPlayerExperienceSystem.totalExperienceAmount;
    static int Level => Player.mainPlayerExperienceSystem.currentLevel;

    [Fact]
    public void Five_errands_lead_from_the_gate_to_a_new_level_and_a_first_skill()
    {
        Scenes.BuildList.Add(Missions.Recipe);
        Scenes.Load("Missions");
        Run(1);
        Play(ToMara + Hears + Agrees + Hears + Understands + Understands + ToAnton + Hears + Hears);
        Assert.Equal(20, Gained);

        Play(Reads + Takes + Lamps);
        Assert.Equal(40, Gained);
        Play(Reads + "key DownArrow\nwait .2\nkey Enter\n" + Takes
            + "walk -8 11\ndown LeftShift\nwalk -12.6 11\nup LeftShift\nwalk -11.5 9.6\nwalk -11.5 13\nwait 1");
        Assert.Equal(60, Gained);

        Play(ToAnton + Hears + Agrees + Hears
            + "down LeftShift\nwalk -7 16.5\nwalk -11 16\nwalk -16.2 11\nwalk -11.2 6\nup LeftShift\nwalk -8 5\nwalk -6 10\n");
        Assert.Equal(60, Gained);
        Play(ToAnton + Hears + Agrees + Hears);
        Assert.Equal((1, 90), (Level, Gained));

        Play("walk -2 16\n" + ToIrma + Hears + Hears + Hears + "wait 2\n" + Understands);
        Assert.Equal((2, 150), (Level, Gained));
        float jumps = Player.mainPlayerController.jumpPower;
        Play("key F9\nwait .5\nkey Enter\nwait .4\nkey Enter\nwait .4\nkey Escape\nwait .5");
        Assert.True(Player.mainPlayerController.jumpPower > jumps);
        Assert.All(Player.mainObjectiveLogSystem.objectiveSlotInfoList, slot => Assert.True(slot.missionComplete));
        Assert.Equal(5, Player.mainObjectiveLogSystem.objectiveSlotInfoList.Count);
    }
}
