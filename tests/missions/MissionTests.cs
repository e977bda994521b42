/*
 * Checks the rules of missions by calling them directly, without keys or a loaded scene. Mission
 * makes one and enters it at the station, and Begin then puts station, missions and a player into
 * the scene and makes them known to each other, so missions have to be made before Begin. What
 * happens is written by listeners into heard, whose order the tests compare; the player's log,
 * known, holds the state of the missions. Saving and loading is tested by comparing the text from
 * Told before and after.
 */
using static Qorvel.objectiveEventSystem;

namespace HollowHunt.Tests;

public class MissionTests : SceneTest
{
    readonly objectiveLogSystem known = new() { saveCurrentPlayerMissionsToSaveFile = true, checkMinLevelOnMissions = true };
    readonly objectiveStationUISystem board = new();
    readonly playerExperienceSystem experience = new();
    readonly objectiveStationSystem station = new();
    /// <summary>
    /// Kept in the order of the events, so a test sees what came twice or too early as well as what
    /// is missing.
    /// </summary>
    readonly List<string> heard = [];
    SceneObject who;

    objectiveEventSystem Mission(string name, params string[] steps)
    {
        objectiveEventSystem mission = new()
        {
            generalObjectiveName = name, objectiveInfoList = [.. steps.Select(step => new objectiveInfo { Name = step })],
            callEventWhenObjectiveNotComplete = true, useEventObjectiveCompleteReward = true
        };
        // The reward has its own entry apart from "done", since finishing a mission and being paid
        // for it are two things here.
        mission.eventWhenObjectiveComplete.AddListener(() => heard.Add($"{name} done"));
        mission.eventWhenObjectiveNotComplete.AddListener(() => heard.Add($"{name} not done"));
        mission.eventObjectiveCompleteReward.AddListener(player => heard.Add($"{name} pays {player.Name}"));
        // Begin goes through this list, so a mission added to it later would get neither an object
        // nor a player.
        station.objectiveInfoList.Add(new() { Name = name, mainObjectiveEventSystem = mission });
        return mission;
    }

    void Begin()
    {
        Add(new("Board") { station });
        // Each mission gets an object of its own with its name.
        foreach (var entry in station.objectiveInfoList) Add(new(entry.Name) { entry.mainObjectiveEventSystem });
        objectiveManager missions = new();
        Add(new("Missions") { missions });
        var player = Add(KitCharacter.Make("Ann", false, known, board, experience));
        who = player.GetBelow<playerController>().SceneObject;
        board.playerControllerGameObject = known.playerControllerGameObject = who;
        RunFrame();
        // Comes after the first frame, when the stations are in the scene, and gives the missions
        // the details by which the log and the saves know them.
        missions.getAllStationSystemOnLevelAndAssignInfoToAllMissions();
        foreach (var entry in station.objectiveInfoList) entry.mainObjectiveEventSystem.setCurrentPlayer(who);
    }

    [Fact]
    public void A_mission_is_taken_done_step_by_step_and_paid_at_the_board()
    {
        var mission = Mission("Water", "fetch", "pour");
        Begin();
        mission.startObjective();
        // The order is free here. "pour" counts once though it comes twice, "sing" is no step and
        // changes nothing, and "fetch" is the last one missing; hence a single "Water done".
        foreach (string step in (string[])["pour", "pour", "sing", "fetch"]) mission.addSubObjectiveComplete(step);
        Assert.Equal(["Water done"], heard);
        Assert.Equal([true, true], known.objectiveSlotInfoList.Single().subObjectiveCompleteList);

        // Asked for twice, paid once. Starting a finished mission doesn't set it going again
        // either.
        for (int i = 0; i < 2; i++) mission.giveRewardToPlayer();
        mission.startObjective();
        Assert.Equal(["Water done", "Water pays Ann"], heard);
        Assert.False(mission.objectiveInProcess);
    }

    [Fact]
    public void Who_leaves_a_step_out_is_told_of_it_again()
    {
        var mission = Mission("Round", "near", "far", "home");
        // The description is the step's own name, so the text on the screen tells directly which
        // step is asked for.
        foreach (var step in mission.objectiveInfoList) (step.objectiveDescription, step.setObjectiveDescriptionOnScreen) = (step.Name, true);
        Label next = new();
        SceneObject line = new("Next") { new Pane(), next };
        showGameInfoHud hud = new()
        {
            hudElements = [new() { name = mission.objectiveInfoMainPanelName, rectTransformList = [new() { name = mission.objectiveDescriptionTextName,
                rectTransform = line.Get<Pane>() }] }]
        };
        Begin();
        Add(new("Screen") { new Canvas(), line });
        who.Add(hud);
        who.Get<playerComponentsManager>().gameInfoHudManager = hud;
        mission.startObjective();
        // After "far" the next one in the list is "home". After "home" nothing follows, so the
        // search goes back to the "near" that was left out.
        foreach (var (done, then) in ((string, string)[])[("far", "home"), ("home", "near")])
        {
            mission.addSubObjectiveComplete(done);
            Assert.Equal(then, next.Text);
        }
    }

    [Fact]
    public void Steps_out_of_order_fail_and_one_can_begin_anew()
    {
        var mission = Mission("Lock", "first", "second");
        mission.objectivesFollowsOrder = true;
        Begin();
        mission.startObjective();
        // With the order kept, a step taken too early fails the whole mission at once.
        mission.addSubObjectiveComplete("second");
        Assert.Equal(["Lock not done"], heard);
        // Starting again clears the failure, and the same steps in their right order now lead to
        // the end.
        mission.startObjective();
        mission.addSubObjectiveComplete("first");
        mission.addSubObjectiveComplete("second");
        Assert.Equal(["Lock not done", "Lock done"], heard);
    }

    [Fact]
    public void Time_runs_out_unless_a_step_gives_more()
    {
        var mission = Mission("Run", "half", "all");
        mission.useTimeLimit = true;
        mission.secondsToComplete = 2;
        mission.timerSpeed = 1;
        (mission.objectiveInfoList[0].giveExtraTime, mission.objectiveInfoList[0].extraTime) = (true, 1);
        Begin();
        mission.startObjective();
        mission.addSubObjectiveComplete("half");
        // Two seconds and the one gained make three. After 2.5 it still runs, though the first
        // limit is past; after 3.5 it has failed.
        Run(2.5f);
        Assert.Empty(heard);
        Run(1);
        Assert.Equal(["Run not done"], heard);
    }

    [Fact]
    public void Who_begins_another_gives_up_the_first_and_the_young_must_wait()
    {
        Mission("Old", "a");
        var next = Mission("New", "b");
        var hard = Mission("Hard", "c");
        // New may push a running mission aside, while Hard asks for a level the player hasn't
        // reached.
        next.canCancelPreviousMissionToStartNewOne = hard.useMinPlayerLevel = true;
        hard.minPlayerLevel = 5;
        hard.eventOnNotEnoughLevel.AddListener(() => heard.Add("too young"));
        Begin();
        // Started in the order in which they were made: New ends Old, and Hard is refused, which
        // must leave New as the current one.
        foreach (var entry in station.objectiveInfoList) entry.mainObjectiveEventSystem.startObjective();
        Assert.Equal(["Old not done", "too young"], heard);
        Assert.Same(next, known.getCurrentObjectiveEventSystem());
    }

    [Fact]
    public void Somebody_asks_for_one_thing_after_the_other_and_pays_in_between()
    {
        station.useCharacterObjectivePanel = true;
        Label asks = new();
        (board.characterObjectivePanelGameObject, board.characterObjectiveNameText) = (Add(new("Form") { new Pane(), asks }), asks);
        board.eventOnMissionWithHigherLevel.AddListener(() => heard.Add("too young"));
        var water = Mission("Water", "fetch");
        var fire = Mission("Fire", "light");
        (fire.useMinPlayerLevel, fire.minPlayerLevel) = (true, 5);
        Begin();
        who.Get<playerComponentsManager>().mainObjectiveStationUISystem = board;
        station.setCurrentPlayer(who);
        station.activateObjectiveStation();
        Assert.Equal("Water", asks.Text);
        board.acceptMissionFromCharacterObjectivePanel();
        water.addSubObjectiveComplete("fetch");
        board.getMissionRewardFromCharacterObjectivePanel();
        // Water has been paid by now, so the form moves on to Fire. That one can be seen but not
        // accepted below level 5.
        board.checkIfMissionsAvailableInCharacter();
        Assert.Equal("Fire", asks.Text);
        board.acceptMissionFromCharacterObjectivePanel();
        Assert.Equal(["Water done", "Water pays Ann", "too young"], heard);

        station.activateObjectiveStation();
        // There are two missions, so 2 is one past the last index. The station warns and says that
        // there is nothing to do, where reading the list would fail.
        station.currentCharacterObjectiveIndex = 2;
        station.activateObjectiveStation();
        AssertLogged("WARNING: index of the mission station is not correct");
        Assert.Equal("NO MISSIONS AVAILABLE", asks.Text);
    }

    /// <summary>A mission of another scene stays in the list, and one that counts goes on where it was.</summary>
    [Fact]
    public void Missions_in_every_state_are_found_again()
    {
        var done = Mission("Done", "a");
        var half = Mission("Half", "a", "b", "c");
        var counted = Mission("Rats", "rat");
        Mission("Asked for", "a");
        (counted.useObjectiveCounterInsteadOfList, counted.objectiveCounterToComplete) = (true, 3);
        Begin();
        // The states to be kept are a finished but unpaid mission, one with its middle step done,
        // one at two of three, one just entered in the log and one that belongs to scene 9.
        foreach (var mission in (objectiveEventSystem[])[done, half, counted]) mission.startObjective();
        done.addSubObjectiveComplete("a");
        half.addSubObjectiveComplete("b");
        for (int i = 0; i < 2; i++) counted.increaseObjectiveCounter();
        station.objectiveInfoList[3].mainObjectiveEventSystem.addObjectiveToPlayerLogMenu();
        known.addObjective("Elsewhere", "", "", "", "", null, true);
        (known.objectiveSlotInfoList[^1].missionID, known.objectiveSlotInfoList[^1].missionScene) = (9, 9);
        // Taken before saving, to be held against the same text after loading.
        string before = Told();
        saveMissionsInfo keeps = new() { mainObjectiveLogSystem = known };
        Add(new("Saves") { keeps });
        string file = Qorvel_Utils.getMainDataPath() + "Missions";
        keeps.saveGame(1, 0, file, false, false);

        // The log and the missions are set back by hand, as if the game had just been started;
        // otherwise old values would pass for loaded ones.
        known.objectiveSlotInfoList.Clear();
        known.currentObjectiveEventManager = null;
        foreach (var mission in station.objectiveInfoList.Select(entry => entry.mainObjectiveEventSystem))
        {
            mission.missionAccepted = mission.objectiveInProcess = mission.objectiveComplete = false;
            mission.currentSubObjectiveIndex = 0;
            mission.objectiveInfoList.ForEach(step => step.subObjectiveComplete = false);
        }
        // Loading must not sound like playing: any "done", "pays" or "new" that it sets off would
        // be found in the list afterwards.
        heard.Clear();
        half.showMissionAcceptedPanel = true;
        board.eventOnMissionAccepted.AddListener(() => heard.Add("new"));
        keeps.loadGame(1, 0, file, false);
        Assert.Equal(before, Told());
        Assert.Empty(heard);
        // Two before saving and this one make three, which ends the count. Done was finished but
        // not yet paid, so its reward can still be fetched.
        counted.increaseObjectiveCounter();
        done.giveRewardToPlayer();
        Assert.Equal(["Rats done", "Done pays Ann"], heard);
    }

    /// <summary>
    /// A slot without a mission in this scene, such as "Elsewhere", has no event manager; its last
    /// place stays empty instead of failing.
    /// </summary>
    string Told() => string.Join("; ", known.objectiveSlotInfoList.Select(slot => $"{slot.objectiveName} {slot.missionID} {slot.missionAccepted} "
        + $"{slot.missionInProcess} {slot.missionComplete} {string.Join(",", slot.subObjectiveCompleteList)} "
        + slot.objectiveEventManager?.currentSubObjectiveIndex));
}
