/*
 * Runs errands, skill points, health and the save menu in a live scene and checks what is left of
 * them after saving and loading. The base class opens the scenes before a test body starts. Tests
 * then either hand over to FindsAllAgain, which compares Everything before and after loads, trips
 * and a restart, or call SaveIn and Load and check a single value. Errand and Line search the
 * scene at each call, so they still work after a load.
 */
namespace HollowHunt.Tests;

/// <summary>Somebody who has done one errand and is in the middle of another.</summary>
public class KeptErrandTests : KeptGame
{
    protected override Capability[] Abilities => [new Carrying(), new FireWeapons(), new MeleeWeapons(), new Missions(), new SavedGames()];

    /// <summary>
    /// Gives null when no errand has that name, so a misspelt name shows up as a null reference at
    /// the caller.
    /// </summary>
    static objectiveEventSystem Errand(string name) => Scenes.FindAll<objectiveEventSystem>().Find(errand => errand.generalObjectiveName == name);

    /// <summary>
    /// One line to compare before and after a load. It holds the number of finished steps, not
    /// which ones. Order and separators matter: tests look for "level 1, 20; " inside it and for
    /// the objective text at its very end. That text is read with inactiveToo, so a hidden panel
    /// doesn't matter.
    /// </summary>
    protected override string Everything => string.Join("; ", Player.mainObjectiveLogSystem.objectiveSlotInfoList.Select(slot =>
            $"{slot.objectiveName} {slot.missionInProcess} {slot.missionComplete} {slot.rewardObtained} "
            + $"{slot.subObjectiveCompleteList.Count(step => step)}"))
        + $"; level {Player.mainPlayerExperienceSystem.currentLevel}, {Player.mainPlayerExperienceSystem.currentLevelExperienceAmount}; "
        + $"jumps {Player.mainPlayerController.jumpPower}, {Player.mainPlayerExperienceSystem.totalExperiencePoints} points; "
        + Player.gameInfoHudManager.getHudElement("Objective Info", "Objective Description Text").Get<Pane>().GetBelow<Label>(inactiveToo: true).Text;

    [Fact]
    public void Errands_and_level_are_found_as_they_were_left()
    {
        Errand("Skittles").startObjective();
        for (int i = 0; i < 3; i++) Errand("Skittles").increaseObjectiveCounter();
        Errand("Three lamps").startObjective();
        // The middle lamp comes first, so the steps are finished out of order, and "(1/3)" below
        // is this one.
        Errand("Three lamps").addSubObjectiveComplete("Lamp 2");
        Errand("A long avenue").addObjectiveToPlayerLogMenu();
        float jumps = Player.mainPlayerController.jumpPower;
        Player.mainPlayerExperienceSystem.getSkillPoints(3);
        // The inner call runs first, and its result goes to the experience system as the points to
        // take off. Of the 3 points 2 are left.
        Player.mainPlayerExperienceSystem.useSkillPoints(Player.mainPlayerSkillsSystem.useSkillPoints(0, 0, 3, false));
        // Makes sure the skill took effect before the comparison. Otherwise a jump power lost by
        // loading would look the same as one that was never raised.
        Assert.True(Player.mainPlayerController.jumpPower > jumps);
        Assert.Contains("level 1, 20; ", Everything);
        Assert.EndsWith("2 points; Go to each of the three lamps (1/3)", Everything);
        FindsAllAgain();

        // Finishes the errand after all the loading: one lamp from before and these two make
        // three, and experience goes from 20 to 40.
        foreach (string lamp in (string[])["Lamp 1", "Lamp 3"]) Errand("Three lamps").addSubObjectiveComplete(lamp);
        Assert.Contains("level 1, 40", Everything);
    }

    [Fact]
    public void The_saved_games_open_with_the_newest()
    {
        var saves = Player.mainSaveGameSystem;
        Play("key F5\nwait .5");
        Assert.Equal(0, saves.currentButtonIndex);
        // Two steps down from index 0 lead to slot 2. Once saved, that slot has to be the chosen
        // one when the menu opens again.
        Play("key DownArrow\nwait .2\nkey DownArrow\nwait .2\nclick \"Save\"\nwait .5\nkey Escape\nwait .5\nkey F5\nwait .5");
        Assert.Equal(2, saves.currentButtonIndex);
    }

    [Fact]
    public void Skittles_that_were_counted_lie_and_the_others_stand_in_a_scene_that_goes_on()
    {
        // Up.Y is the cosine of the tilt, so .9 allows about 26 degrees. A skittle turned by 90
        // degrees has 0 and isn't counted.
        static int Standing() => Scenes.FindAll<Skittle>().Count(one => one.Transform.Up.Y > .9f);
        // Chosen by its place, so that the same skittle can be found again after a load.
        static Skittle Last() => Scenes.FindAll<Skittle>().MaxBy(one => one.Transform.Position.X + one.Transform.Position.Z);

        Errand("Skittles").startObjective();
        Last().Transform.Angles = new(90, 0, 0);
        Run(.5f);
        Assert.Equal(2, Standing());
        FindsAllAgain();
        Run(1);
        Assert.Equal((2, true), (Standing(), Last().lies));
        // Still one: the skittle that lies there after loading must not be counted a second time.
        Assert.Equal(1, Errand("Skittles").currentSubObjectiveIndex);
        float before = Player.Transform.Position.Z;
        Devices.Press(KeyCode.W);
        Run(1);
        Devices.Release(KeyCode.W);
        Assert.True(MathF.Abs(Player.Transform.Position.Z - before) > 1);
    }

    [Fact]
    public void Whoever_has_learnt_to_take_more_loses_none_of_it_by_loading()
    {
        Player.mainPlayerExperienceSystem.getSkillPoints(3);
        Player.mainPlayerSkillsSystem.useSkillPoints(1, 0, 2, false);
        Player.mainHealth.getHealth(999);
        float all = Player.mainHealth.healthAmount;
        Assert.True(all > 100);
        SaveIn(1);
        Load(1);
        // Health and its maximum are both compared, because health cut down to an unraised maximum
        // during the load would be lost even if the maximum came back later.
        Assert.Equal((all, all), (Player.mainHealth.healthAmount, Player.mainHealth.maxHealthAmount));
    }

    static string Line => Player.gameInfoHudManager.getHudElement("Objective Info", "Objective Description Text").Get<Pane>().GetBelow<Label>().Text;

    [Fact]
    public void What_is_next_and_the_clock_stay_when_another_errand_ends()
    {
        objectiveEventSystem rounds = Errand("Three lamps"), run = Errand("Before it gets dark"), skittles = Errand("Skittles");
        rounds.startObjective();
        skittles.startObjective();
        rounds.addSubObjectiveComplete("Lamp 1");
        // The skittles were started last, so their line stays although the lamps made progress
        // after that.
        Assert.StartsWith("Knock the skittles over", Line);
        run.startObjective();
        // One errand ends by completion and the other by being cancelled. Neither may take away
        // the line or the timer of the run, which is still going on.
        rounds.setObjectiveComplete();
        skittles.cancelPreviousObjective();
        Assert.StartsWith("Run to all three lamps", Line);
        Assert.True(Player.gameInfoHudManager.getHudElement("Timer", "Timer Text").ActiveInScene);
    }

    [Fact]
    public void Whoever_gives_an_errand_up_after_its_reward_gets_none_again()
    {
        int Points() => Player.mainPlayerExperienceSystem.totalExperiencePoints;

        Errand("The last house").startObjective();
        Scenes.Find<Lesson>().Begin();
        int had = Points();
        Assert.True(had > 0);
        Errand("The last house").cancelPreviousObjective();
        SaveIn(1);
        Load(1);
        Errand("The last house").startObjective();
        Scenes.Find<Lesson>().Begin();
        Assert.Equal(had, Points());
    }

    [Fact]
    public void A_game_is_replaced_or_erased_only_by_who_says_so_twice()
    {
        // Reads the saves anew at each call and gives null when slot 1 holds none.
        DateTime? Saved() => Saves.loadFile().Find(game => game.saveNumber == 1)?.saveDate;

        SaveIn(1);
        var before = Saved();
        Play("key F5\nwait .5");
        Saves.saveGameListElements[1].button.Select();
        Run(.1f);
        // Asks to save and to erase, and backs out of both. The menu stays open, as the next
        // script clicks in it without F5.
        Play("click \"Save\"\nwait .5\nclick \"Keep it\"\nwait .3\nclick \"Erase\"\nwait .5\nkey Escape\nwait .3");
        Assert.Equal(before, Saved());
        Play("click \"Save\"\nwait .5\nclick \"Replace it\"\nwait .3");
        // A comparison with null is false, so this also proves that there still is a save.
        Assert.True(Saved() > before);
        Saves.saveGameListElements[1].button.Select();
        Run(.1f);
        Play("click \"Erase\"\nwait .5\nclick \"Erase it\"\nwait .3");
        Assert.Null(Saved());
    }

    [Fact]
    public void Whoever_saves_in_a_deadly_fall_goes_on_from_the_ground()
    {
        Play("at 0 40 -4 0\nwait .6");
        SaveIn(1);
        Load(1);
        // Long enough for a fall that went on after loading to end and to kill him.
        Run(4);
        Assert.False(Player.mainPlayerController.isDead);
        Assert.InRange(Player.Transform.Position.Y, -.5f, 1);
    }
}
