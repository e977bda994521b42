/*
 * Checks how a player steps through a row of selections and jumps to a mode with one press. A test
 * first fills the lists of the quick mode system, then calls Start, which puts it on a character
 * with its states and weapons, and only then gives input. Events write into a Diary, so that the
 * order of what happened can be compared line by line. A step or a change of mode takes time,
 * during which further input is turned away, and several checks depend on that.
 */
namespace HollowHunt.Tests;

public class QuickModeTests : SceneTest
{
    /// <summary>
    /// Sits on the character as a component, so that events can be given its Note as their target.
    /// </summary>
    class Diary : Behaviour
    {
        public List<string> Lines = [];
        public void Note(string line) => Lines.Add(line);
    }

    readonly Diary diary = new();
    readonly playerStatesManager states = new() { weaponsManager = new() };
    readonly quickPlayerModeChangeSystem quick = new() { selectionInfoEnabled = true };

    /// <summary>
    /// Has to come after the test has filled the lists, as the frame run here starts the
    /// components. That start may write lines of its own, which are cleared so that tests see only
    /// what they caused.
    /// </summary>
    void Start()
    {
        states.playersMode = [.. from name in (string[])["Powers", "Melee",
            "Weapons"] select new playerStatesManager.playerMode { nameMode = name, modeEnabled = true, activatePlayerModeEvent = { { diary.Note, name } } }];
        var body = Add(KitCharacter.Make(others: [states, states.weaponsManager, quick, diary]));
        quick.mainPlayerController = body.GetBelow<playerController>();
        quick.mainPlayerStatesManager = states;
        quick.mainPlayerWeaponsManager = states.weaponsManager;
        (states.playerManager, quick.mainPlayerController.weaponsManager) = (quick.mainPlayerController, states.weaponsManager);
        RunFrame();
        diary.Lines.Clear();
    }

    /// <summary>
    /// An empty one is a weapon whose ammunition is checked, under a name that no weapon here has,
    /// so it cannot be chosen.
    /// </summary>
    quickPlayerModeChangeSystem.selectionInfo Selection(string name, bool enabled = true, bool isEmpty = false) => new()
    {
        Name = name, selectionEnabled = enabled, selectionIsWeapon = isEmpty, checkIfWeaponHasRemainAmmo = isEmpty, weaponName = isEmpty ? name : "",
        setModeToSelect = true, playerModeToSelect = name,
    };

    void Step(bool forwards = true)
    {
        quick.inputSetNextOrPreviousSelectionInfo(forwards);
        // Longer than the pause that the system keeps between two steps, so the next one is
        // accepted.
        Run(.4f);
    }

    [Fact]
    public void Steps_pass_over_what_is_switched_off_or_empty_and_take_their_time()
    {
        quick.selectionInfoList = [Selection("Powers"), Selection("Gun", isEmpty: true), Selection("Off", enabled: false), Selection("Melee")];
        Start();
        // From "Powers" it passes over "Gun", which is empty, and "Off", which is disabled, and
        // lands on "Melee".
        Step();
        Assert.Equal("Melee", quick.currentSelectionInfoName);
        Step(forwards: false);
        Assert.Equal("Powers", quick.currentSelectionInfoName);

        quick.inputSetNextOrPreviousSelectionInfo(true);
        // Comes in the same frame and must be ignored. Were it counted, the selection would have
        // gone on from "Melee" to "Powers".
        quick.inputSetNextOrPreviousSelectionInfo(true);
        Assert.Equal("Melee", quick.currentSelectionInfoName);
        Run(.4f);
        // Switching off the current selection moves on to the next usable one.
        quick.setSelectionModeDisabled("Melee");
        Assert.Equal("Powers", quick.currentSelectionInfoName);
        Run(.4f);
        // Nothing usable is left now, so the name stays until "Off" is switched on below and is
        // taken at once.
        quick.setSelectionModeDisabled("Powers");
        Assert.Equal("Powers", quick.currentSelectionInfoName);
        Run(.4f);
        quick.setSelectionModeEnabled("Off");
        Assert.Equal("Off", quick.currentSelectionInfoName);
    }

    [Fact]
    public void A_press_changes_the_mode_once_and_the_next_one_uses_it_again()
    {
        quick.quickModeInfoList =
        [
            new()
            {
                quickModeName = "Strike", weaponNameToUse = "Axe", useWeaponOnMode = true, weaponIsMelee = true, useEventOnUseMode = true,
                eventOnUseMode = { { diary.Note, "strike" } }
            },
            new()
            {
                quickModeName = "Cast", modeIsPower = true, setModeToSelect = true, playerModeToSelect = "Melee", useEventOnUseMode = true,
                eventOnUseMode = { { diary.Note, "cast" } }, useEventsOnModeChange = true, eventOnUnSelectMode = { { diary.Note, "rest" } }
            },
        ];
        Start();
        quick.inputActivateMode("Cast");
        quick.inputActivateMode("Cast");
        // The first press notes its own event and then the mode it selects; the second finds the
        // mode active and only repeats the event.
        Assert.Equal(["cast", "Melee", "cast"], diary.Lines);
        Assert.True(states.weaponsManager.useQuickDrawWeapon);

        diary.Lines.Clear();
        quick.inputActivateMode("Strike");
        quick.inputActivateMode("Cast");
        // Leaving "Cast" notes "rest" before "strike". The press on "Cast" during the change adds
        // nothing.
        Assert.Equal(["rest", "strike"], diary.Lines);
        Assert.True(quick.changeOfModeInProcess);
        RunUntil(() => !quick.changeOfModeInProcess, .5f);
        Assert.False(states.weaponsManager.useQuickDrawWeapon);
        quick.inputActivateMode("Nothing");
        // An unknown name has to leave the current mode as it is.
        Assert.Equal("Strike", quick.currentModeName);
    }

    [Fact]
    public void The_first_selection_is_the_one_that_was_asked_for()
    {
        // The index asked for counts from 0, so 2 means "Weapons", which could not be reached by
        // starting at the first entry.
        quick.selectionInfoList = [Selection("Powers"), Selection("Melee"), Selection("Weapons")];
        (quick.checkCurrentSelectionInfoOnStart, quick.activateSelectionOnStart) = (true, true);
        (quick.setCustomSelectionIndexOnStart, quick.customSelectionIndexOnStart) = (true, 2);
        Start();
        Run(.7f);
        Assert.Equal("Weapons", quick.currentSelectionInfoName);
    }

    [Fact]
    public void A_change_that_ends_with_its_character_leaves_no_other_one_shut_out()
    {
        quick.quickModeInfoList = [new() { quickModeName = "Strike", useWeaponOnMode = true, weaponIsMelee = true },
            new() { quickModeName = "Cast", modeIsPower = true }];
        Start();
        quick.inputActivateMode("Strike");
        // Switching the object off cuts the change to "Strike" short. If the mark of a running
        // change stayed set, "Cast" would be refused after the object is back on.
        quick.SceneObject.Active = false;
        quick.SceneObject.Active = true;
        quick.inputActivateMode("Cast");
        Assert.Equal("Cast", quick.currentModeName);
    }
}
