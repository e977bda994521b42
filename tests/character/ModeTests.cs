/*
 * Tests how playerStatesManager switches player modes and control modes, and how playerStateSystem
 * ranks and times passing states. Modes and states write to a shared Diary when they begin
 * ("+name") and end ("-name"), so a test can compare the whole sequence with one list. Start must
 * come before any switching, since it puts the managers on one character and runs the frame in
 * which the first mode is chosen.
 */
namespace HollowHunt.Tests;

public class ModeTests : SceneTest
{
    class Diary : Behaviour
    {
        public List<string> Lines = [];
        public void Note(string line) => Lines.Add(line);
    }

    readonly Diary diary = new();
    readonly playerStatesManager states = new() { playerManager = new(), weaponsManager = new() };

    /// <summary>
    /// A skipped mode is only passed over when stepping through the modes; it can still be chosen
    /// by name. A disabled one can not be reached either way.
    /// </summary>
    playerStatesManager.playerMode Mode(string name, bool enabled = true, bool skipped = false) => new()
    {
        nameMode = name, modeEnabled = enabled, ignoreModeChangeWhenUsingInput = skipped,
        activatePlayerModeEvent = { { diary.Note, $"+{name}" } }, deactivatePlayerModeEvent = { { diary.Note, $"-{name}" } },
    };

    void Start(params playerStatesManager.playerMode[] modes)
    {
        states.playersMode = [.. modes];
        Add(new("Ada") { states, states.playerManager, states.weaponsManager, diary });
        RunFrame();
    }

    [Fact]
    public void A_character_starts_in_its_default_mode_and_steps_over_what_it_can_not_use()
    {
        states.useDefaultPlayersMode = true;
        Start(Mode("Powers"), Mode("Weapons"), Mode("Broken", enabled: false), Mode("Melee", skipped: true));
        Assert.Equal("Weapons", states.currentPlayersModeName);

        // From Weapons the step passes Broken and Melee and wraps round to Powers. Melee is then
        // reached by name, Broken is refused without a diary line, and the two steps by index go
        // from Melee to Powers and on to Weapons.
        states.inputChangeMode();
        states.setPlayerModeByName("Melee");
        states.setPlayerModeByName("Broken");
        states.setModeIndex();
        states.setModeIndex();
        Assert.Equal(["+Weapons", "-Weapons", "+Powers", "-Powers", "+Melee", "-Melee", "+Powers", "-Powers", "+Weapons"], diary.Lines);
    }

    [Fact]
    public void A_raised_weapon_holds_the_mode_until_it_is_put_away()
    {
        Start(Mode("Weapons"), Mode("Powers"));
        states.weaponsManager.carryingWeaponInThirdPerson = true;
        states.setPlayerModeByName("Powers");
        Assert.Equal("Weapons", states.currentPlayersModeName);

        states.weaponsManager.carryingWeaponInThirdPerson = false;
        // Nobody asks for Powers again: the request made while the weapon was raised has been kept
        // and is carried out now.
        states.updateCurrentPlayerMode();
        Assert.Equal("Powers", states.currentPlayersModeName);
    }

    [Fact]
    public void Everything_returns_to_the_regular_control_unless_the_present_one_forbids_it()
    {
        states.playerControlList = [new() { Name = "Regular Mode" }, new() { Name = "Sphere", avoidToSetRegularModeWhenActive = true },
            new() { Name = "Off", modeEnabled = false }, new() { Name = "Fly" }];
        Start();
        // Without any player modes the index is -1, while the control state still starts as the
        // regular one.
        Assert.Equal((-1, "Regular Mode"), (states.currentStateIndex, states.currentControlStateName));

        states.setCurrentControlMode("Fly");
        states.checkPlayerStates();
        Assert.Equal("Regular Mode", states.currentControlStateName);

        // The next control after the regular one is Sphere. It forbids the automatic return, so
        // checkPlayerStates leaves it on, and only switching it off by name ends it.
        states.setNextPlayerControl();
        states.checkPlayerStates();
        Assert.Equal("Sphere", states.currentControlStateName);
        states.toogleCurrentControlMode("Sphere");
        Assert.Equal("Regular Mode", states.currentControlStateName);
    }

    [Fact]
    public void A_weaker_state_waits_for_a_stronger_one_and_each_lasts_its_time()
    {
        playerStateSystem system = new();
        playerStateSystem.playerStateInfo State(string name, int priority, float seconds = 0) => new()
        {
            Name = name, statePriority = priority, canBeInterruptedWhileActive = false, useStateDuration = seconds > 0, stateDuration = seconds,
            eventOnStateStart = { { diary.Note, $"+{name}" } }, eventOnStateEnd = { { diary.Note, $"-{name}" } },
        };
        // The lower number is the stronger one: Frozen, with 0, ends Slow, with 1, though neither
        // may be interrupted by an equal or weaker state.
        system.playerStateInfoList = [State("Frozen", 0, seconds: 1), State("Slow", 1)];
        Add(new("Ada") { system, diary });

        system.setPlayerState("Slow");
        system.setPlayerState("Frozen");
        system.setPlayerState("Slow");
        Run(1.1f);
        // The text is a state name and seconds, split at the underscore. "Slow_long" has no number
        // and must leave the .5 in place.
        system.setUseTemporalDurationOnState("Slow_0.5");
        system.setUseTemporalDurationOnState("Slow_long");
        system.setPlayerState("Slow");
        Run(.6f);
        // The borrowed duration counts for one activation only: this time Slow is still on after
        // .6 seconds, so the diary ends without "-Slow".
        system.setPlayerState("Slow");
        Run(.6f);
        Assert.Equal(["+Slow", "-Slow", "+Frozen", "-Frozen", "+Slow", "-Slow", "+Slow"], diary.Lines);
    }
}
