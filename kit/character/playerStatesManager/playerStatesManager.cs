/*
 * Holds the references that the mode, control and reset code of this class shares, and starts that
 * code in the order it needs. It also keeps a plain list of named states and one of named sounds,
 * both searched by name. canUseInput is the common gate for the keys that step to another mode or
 * control.
 */
namespace Qorvel;

/// <summary>How a character fights and what it controls, and the way back to normal before something special begins.</summary>
public partial class playerStatesManager : Behaviour
{
    public playerController playerManager;
    public playerCamera playerCameraManager;
    public gravitySystem gravityManager;
    public menuPause pauseManager;
    public playerWeaponsManager weaponsManager;
    public closeCombatSystem combatManager;
    public otherPowers powersManager;
    public playerAbilitiesSystem mainPlayerAbilitiesSystem;
    public grabObjects grabManager;
    public usingDevicesSystem usingDevicesManager;
    public overrideElementControlSystem overrideElementManager;
    public IKSystem IKSystemManager;
    public scannerSystem scannerManager;

    public List<playerStateInfo> playerStateInfoList = [];
    public List<audioSourceInfo> audioSourceList = [];

    protected override void OnStart()
    {
        // The draw writes the default mode name that StartModes reads, so it has to come first.
        checkUseRandomPlayerModeOnStart();
        StartModes();
        StartControlModes();
    }

    /// <summary>Makes one of the named states active, and all others not.</summary>
    public void setPlayerStateByName(string stateName)
    {
        // An unknown name clears the enabled states, while disabled ones keep their flag. The
        // event is called within the loop, so states further down the list still show their old
        // flag to its listeners.
        foreach (var state in playerStateInfoList)
        {
            if (!state.stateEnabled) continue;

            state.stateActive = state.Name == stateName;
            if (state.stateActive) state.eventOnState.Call();
        }
    }

    public SoundSource getAudioSourceElement(string name) => audioSourceList.Find(s => s.audioSourceName == name)?.audioSource;

    /// <summary>Whether a key may change the mode now.</summary>
    bool canUseInput()
    {
        // Without a playerManager the pattern fails and input is refused, whereas a missing
        // weaponsManager does not stand in the way.
        if (playerManager is not { driving: false } || playerManager.playerIsBusy() || playerManager.actionActive
            || playerManager.closeCombatAttackInProcess) return false;
        return weaponsManager == null || !weaponsManager.currentWeaponIsMoving() && !weaponsManager.weaponsAreMoving();
    }

    public class playerStateInfo
    {
        public string Name;
        public bool stateEnabled = true;
        public bool stateActive;
        public EventList eventOnState = new();
    }

    public class audioSourceInfo
    {
        public string audioSourceName;
        public SoundSource audioSource;
    }
}
