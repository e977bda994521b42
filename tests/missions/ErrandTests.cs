namespace HollowHunt.Tests;

/// <summary>A newcomer in the corner with the board, who has nothing but his keys.</summary>
public class ErrandTests : SceneTest
{
    const string Talks = "walk -6.3 14\nlook -7.8 1.5 14\nwait .5\nkey E\nwait 1\n", Reads = "at -6.1 0 8 270\nwait .5\nkey E\nwait 1\n",
        Takes = "wait .2\nkey RightArrow\nwait .2\nkey Enter\nwait .3\nkey E\nwait .5\n", Says = "key Enter\nwait .6\n",
        Lamps = "walk -8 5\nwalk -11 5.3\nwalk -16.2 11\nwalk -11 16\n";

    static playerComponentsManager Player => Qorvel_Utils.findMainPlayerOnScene().Get<playerComponentsManager>();

    static void Begin()
    {
        Scenes.BuildList.Add(Missions.Recipe);
        Scenes.Load("Missions");
        Run(1);
    }

    [Fact]
    public void From_the_first_talk_over_three_errands_to_a_new_level()
    {
        Begin();
        Play(Talks + Says + Says);
        Assert.False(Player.mainDialogSystem.dialogActive);
        Play(Reads + Takes + Lamps);
        Assert.Equal((1, 40), Level);

        Play(Reads + "key DownArrow\nwait .2\nkey Enter\n" + Takes
            + "walk -8 11\ndown LeftShift\nwalk -12.6 11\nup LeftShift\nwalk -11.5 9.6\nwalk -11.5 13\nwait 1");
        Assert.Equal((1, 80), Level);

        Play(Talks + Says + Says + Says
            + "down LeftShift\nwalk -7 16.5\nwalk -11 16\nwalk -16.2 11\nwalk -11.2 6\nup LeftShift\nwalk -8 5\nwalk -6 10\n");
        Assert.Equal((1, 80), Level);
        Play(Talks + Says);
        Assert.Equal((2, 40), Level);
        Assert.All(Player.mainObjectiveLogSystem.objectiveSlotInfoList, slot => Assert.True(slot.missionComplete));
    }

    static (int, int) Level => (Player.mainPlayerExperienceSystem.currentLevel, Player.mainPlayerExperienceSystem.currentLevelExperienceAmount);
}
