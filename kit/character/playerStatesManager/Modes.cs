/*
 * Chooses the mode a character fights or acts with and moves between modes. Callers put the wanted
 * position into currentStateIndex, by name or by stepping, and then call setNextPlayerMode, which
 * may hold back because of a weapon in hand. If it goes on, it deactivates the old mode, activates
 * the new one and records its name. StartModes must run before the original input setting can be
 * restored.
 */
namespace Qorvel;

/// <summary>What the character fights or acts with. The events of each mode switch the parts that it needs on and off.</summary>
public partial class playerStatesManager
{
    public List<playerMode> playersMode = [];
    public bool useDefaultPlayersMode;
    public string defaultPlayersModeName = "Weapons";
    public bool useRandomPlayerModeOnStart;
    public bool useRandomPlayerModeOnStartFromCustomList;
    public List<string> randomPlayerModeOnStartCustomList = [];
    public bool changeModeEnabled = true;
    public bool changeModeByInputEnabled = true;
    public Label currentPlayerModeText;

    [RunTime] public string currentPlayersModeName = "";
    /// <summary>
    /// The wanted mode, set before setNextPlayerMode decides. If that holds back,
    /// currentPlayersModeName still names the mode in force, which is how LayDown sees whether its
    /// change went through.
    /// </summary>
    [RunTime] public int currentStateIndex = -1;
    [RunTime] public bool ignoreSetPlayerModeByNameActive;

    bool originalChangeModeByInputEnabledValue;

    void StartModes()
    {
        // If several modes match, the last wins. If none does, the first enabled one is taken, and
        // with no enabled mode the index stays -1 and setNextPlayerMode does nothing.
        currentStateIndex = playersMode.FindLastIndex(m => m.modeEnabled && (useDefaultPlayersMode ? m.nameMode == defaultPlayersModeName : m.isCurrentState));
        if (currentStateIndex < 0) currentStateIndex = playersMode.FindIndex(m => m.modeEnabled);
        setNextPlayerMode();
        originalChangeModeByInputEnabledValue = changeModeByInputEnabled;
    }

    public string getCurrentPlayersModeName() => currentPlayersModeName;

    public void setPlayerModeByName(string modeName)
    {
        if (ignoreSetPlayerModeByNameActive) return;

        int index = playersMode.FindIndex(m => m.modeEnabled && m.nameMode == modeName);
        if (index < 0) return;

        currentStateIndex = index;
        setNextPlayerMode();
    }

    public void setDefaultPlayersModeAsCurrentOne() => setPlayerModeByName(defaultPlayersModeName);

    public void setInitialPlayersModeOnStart(string newModeName) => (defaultPlayersModeName, useDefaultPlayersMode) = (newModeName, true);

    /// <summary>Has the mode begin again.</summary>
    public void updateCurrentPlayerMode() => setNextPlayerMode();

    public void updateCurrentPlayerModeByName(string name)
    {
        if (currentPlayersModeName == name) setNextPlayerMode();
    }

    public void inputChangeMode()
    {
        if (changeModeByInputEnabled && canUseInput()) StepMode(m => !m.ignoreModeChangeWhenUsingInput);
    }

    public void setModeIndex() => StepMode(_ => true);

    public bool isUseRandomPlayerModeOnStartActive() => useRandomPlayerModeOnStart;

    /// <summary>
    /// Only changes the default name, so it has to run before StartModes, which follows that name
    /// when useDefaultPlayersMode is on. A drawn mode that is disabled ends in the first enabled
    /// one there.
    /// </summary>
    public void checkUseRandomPlayerModeOnStart()
    {
        if (!useRandomPlayerModeOnStart) return;

        string drawn = useRandomPlayerModeOnStartFromCustomList ? Chance.Pick(randomPlayerModeOnStartCustomList) : Chance.Pick(playersMode)?.nameMode;
        if (!string.IsNullOrEmpty(drawn)) defaultPlayersModeName = drawn;
    }

    public void setIgnoreSetPlayerModeByNameActiveState(bool state) => ignoreSetPlayerModeByNameActive = state;
    public void setChangeModeByInputEnabledState(bool state) => changeModeByInputEnabled = state;
    public void setOriginalChangeModeByInputEnabledState() => changeModeByInputEnabled = originalChangeModeByInputEnabledValue;

    void StepMode(Predicate<playerMode> wanted)
    {
        if (!changeModeEnabled) return;

        // With 4 modes and index 2 it tries 3, 0, 1 and at last 2 itself, so a sole fitting mode
        // begins again. The index moves only once a mode fits.
        for (int step = 1; step <= playersMode.Count; step++)
        {
            int index = (currentStateIndex + step) % playersMode.Count;
            if (!playersMode[index].modeEnabled || !wanted(playersMode[index])) continue;

            currentStateIndex = index;
            setNextPlayerMode();
            return;
        }
    }

    void setNextPlayerMode()
    {
        if (currentStateIndex < 0 || IsHoldingOnToItsWeapon) return;

        grabManager?.checkToDropObjectIfCarryingRegularPhysicalObject();

        var next = playersMode[currentStateIndex];
        // Old modes switch their parts off before the new one switches its own on; the other way
        // round, a part that both need would end up off. The mode already current is not
        // deactivated, only activated again. Listeners must not add or remove modes here, as that
        // breaks the enumeration.
        foreach (var mode in playersMode)
        {
            if (mode == next || !mode.isCurrentState) continue;

            mode.deactivatePlayerModeEvent.Call();
            mode.isCurrentState = false;
        }
        next.isCurrentState = true;
        currentPlayersModeName = next.nameMode;
        if (currentPlayerModeText != null) currentPlayerModeText.Text = next.nameMode;
        next.activatePlayerModeEvent.Call();
    }

    /// <summary>
    /// Aiming a power blocks a change of mode in any case. A weapon carried or aimed blocks it only
    /// while drawKeepWeaponWhenModeChanged is false, which is why ChangeTo sets that flag for the
    /// length of its call.
    /// </summary>
    bool IsHoldingOnToItsWeapon =>
        powersManager is { aimingInThirdPerson: true } || weaponsManager is { drawKeepWeaponWhenModeChanged: false }
            and ({ carryingWeaponInThirdPerson: true } or { aimingInThirdPerson: true } or { carryingWeaponInFirstPerson: true }
                or { aimingInFirstPerson: true });

    public class playerMode
    {
        public string nameMode;
        public bool modeEnabled = true;
        public bool isCurrentState;
        public EventList activatePlayerModeEvent = new();
        public EventList deactivatePlayerModeEvent = new();
        /// <summary>Left out when the player goes on to the next mode.</summary>
        public bool ignoreModeChangeWhenUsingInput;
    }
}
