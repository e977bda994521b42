/*
 * Starts and ends the fight and keeps what the camera and spotting code share: the player, his
 * camera, the managers around him and the panel. activateOrDeactivateTurnBasedCombat asks the
 * panel to open or close; the panel answers through setTurnBasedCombatActiveState, which sets
 * turnBasedCombatActive, then moves the camera and restarts the watch. setCurrentPlayer has to
 * find the player's camera first, or setCameraState does nothing.
 */
namespace Qorvel;

/// <summary>Decides when a fight goes by turns, where it stands and what it is seen from.</summary>
/// <remarks>The player's <see cref="AIAroundManager"/> tells it when somebody is after him. The fight itself is the panel's.</remarks>
public partial class turnBasedCombatSystem : basicSingleManager<turnBasedCombatSystem>, INamedManager
{
    public bool turnBasedCombatEnabled = true;

    public string defaultEffectName = "Default Effect";
    public List<turnBasedCombatEffectInfo> turnBasedCombatEffectInfoList = [];

    public turnBasedCombatUISystem mainTurnBasedCombatUISystem;
    public bool showDebugPrint;

    [RunTime] public SceneObject mainPlayer;
    [RunTime] public Camera mainCamera;
    [RunTime] public playerCamera playerCameraManager;
    [RunTime] public AIAroundManager mainAIAroundManager;
    [RunTime] public friendListManager mainFriendListManager;
    [RunTime] public bool turnBasedCombatActive, freeCombatActive;

    public static string getMainManagerName() => "Turn Combat System";

    protected override void OnStart() => findMainPlayer();

    public void findMainPlayer()
    {
        // A player already set is kept, so this can be called as often as needed; setCurrentPlayer
        // is the way to replace him.
        if (mainPlayer == null) setCurrentPlayer(Qorvel_Utils.findMainPlayerOnScene());
    }

    public void setCurrentPlayer(SceneObject newPlayer)
    {
        mainPlayer = newPlayer;
        if (newPlayer?.Get<playerComponentsManager>() is not { } hub) return;

        playerCameraManager = hub.mainPlayerCamera;
        mainCamera = playerCameraManager?.getMainCamera();
        mainFriendListManager = hub.mainFriendListManager;
        mainAIAroundManager = hub.mainAIAroundManager;
    }

    public void activateTurnBasedCombat() => activateOrDeactivateTurnBasedCombat(true);
    public void deactivateTurnBasedCombat() => activateOrDeactivateTurnBasedCombat(false);

    public void activateOrDeactivateTurnBasedCombat(bool state)
    {
        // Asking for the state the panel is already in does nothing, so repeated calls neither
        // reopen the menu nor repeat the checks.
        if (Panel is not { } panel || state == panel.menuOpened) return;
        if (state && !panel.CanBegin) return;

        // Runs only once CanBegin has agreed, and before the menu opens.
        if (state) panel.checkMainPlayerStateBeforeActivateCombat();
        panel.openOrCloseMenuPanel(state);
    }

    /// <summary>Told by the panel when it opens or closes.</summary>
    public void setTurnBasedCombatActiveState(bool state)
    {
        if (!turnBasedCombatEnabled) return;

        turnBasedCombatActive = state;
        findMainPlayer();
        if (state && mainPlayer == null)
        {
            Log.Warning("WARNING: Main Player not found on scene");
            return;
        }
        // The custom name counts only at the start; at the end the camera goes back to the player
        // whatever was set.
        setCameraState(!state ? defaultCameraStateNameOnReturnCameraToPlayer
            : useCustomCameraState ? customCameraState : defaultCameraStateNameOnTurnBasedCombatActive);
        // Restarts the waiting time at the start and at the end of a fight, so that a sighting
        // from before does not set off the next one at once.
        WatchAnew();
    }

    public void setFreeCombatActiveState(bool state)
    {
        freeCombatActive = state;
        Panel?.setFreeCombatActiveStateOnAllCharacters(state);
    }

    public void clearCharactersAround() => mainAIAroundManager?.clearCharactersAround();

    public void activateEffect(string effectName)
    {
        if (!turnBasedCombatActive) return;

        if (string.IsNullOrEmpty(effectName)) effectName = defaultEffectName;
        // Calls nothing when the effect is unknown or switched off. Only the first entry of that
        // name is looked at.
        if (turnBasedCombatEffectInfoList.Find(effect => effect.Name == effectName) is { effectEnabled: true } found) found.eventOnEffect.Call();
    }

    /// <summary>
    /// Searched for on first need and then kept; as long as none is found, each use searches again
    /// and callers get null.
    /// </summary>
    turnBasedCombatUISystem Panel => mainTurnBasedCombatUISystem != null ? mainTurnBasedCombatUISystem
        : mainTurnBasedCombatUISystem = Qorvel_Utils.FindObjectsOfTypeAll<turnBasedCombatUISystem>().FirstOrDefault();

    public class turnBasedCombatEffectInfo
    {
        public string Name = "";
        public bool effectEnabled = true;
        public EventList eventOnEffect = new();
    }
}
