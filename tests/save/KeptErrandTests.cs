namespace HollowHunt.Tests;

/// <summary>Somebody who has done one errand and is in the middle of another.</summary>
public class KeptErrandTests : KeptGame
{
    protected override Capability[] Abilities => [new Carrying(), new FireWeapons(), new MeleeWeapons(), new Missions(), new SavedGames()];

    static objectiveEventSystem Errand(string name) => Scenes.FindAll<objectiveEventSystem>().Find(errand => errand.generalObjectiveName == name);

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
        Errand("Three lamps").addSubObjectiveComplete("Lamp 2");
        Errand("A long avenue").addObjectiveToPlayerLogMenu();
        float jumps = Player.mainPlayerController.jumpPower;
        Player.mainPlayerExperienceSystem.getSkillPoints(3);
        Player.mainPlayerExperienceSystem.useSkillPoints(Player.mainPlayerSkillsSystem.useSkillPoints(0, 0, 3, false));
        Assert.True(Player.mainPlayerController.jumpPower > jumps);
        Assert.Contains("level 1, 20; ", Everything);
        Assert.EndsWith("2 points; Go to each of the three lamps (1/3)", Everything);
        FindsAllAgain();

        foreach (string lamp in (string[])["Lamp 1", "Lamp 3"]) Errand("Three lamps").addSubObjectiveComplete(lamp);
        Assert.Contains("level 1, 40", Everything);
    }
}
