/*
 * Keeps the list of bodies a character can take on, and decides when he may change. A request by
 * name goes through setCustomCharacterControllerState, which puts off the present body, makes the
 * new one of its template if needed, and calls setCharacterState in the other part of the class.
 * disableCustomCharacterControllerState brings him back to himself. Both are refused without a
 * word while CanChange is false, so a caller who must know asks isCustomCharacterControllerActive
 * afterwards. OnStart has to run before the first change, because it notes the skeleton, machine
 * and root that he returns to.
 */
namespace Qorvel;

/// <summary>Switches a character between his own body and others, one at a time.</summary>
public partial class customCharacterControllerManager : Behaviour
{
    /// <summary>
    /// Seconds from the start until he takes on his first body.
    /// </summary>
    const float GetsReady = .2f;

    public bool startGameWithCustomCharacterController;
    public string customCharacterControllerToStartName = "";
    /// <summary>He fights as he always did.</summary>
    public bool ignoreSetAIValues;

    /// <summary>Back in his own body he has what he had in his hands before, or <see cref="newCharacterModeOnRegularState"/>.</summary>
    public bool setCharacterModeOnRegularState;
    /// <summary>
    /// Only heeded together with setCharacterModeOnRegularState; it then puts the mode below in
    /// place of the remembered one.
    /// </summary>
    public bool setNewCharacterModeOnRegularState;
    public string newCharacterModeOnRegularState = "";

    public List<characterControllerStateInfo> characterControllerStateInfoList = [];
    public bool showDebugPrint;
    public bool useEventsOnStateChange;
    public EventList eventOnCustomCharacterEnter = new(), eventOnCustomCharacterExit = new();

    public playerController mainPlayerController;
    public playerCamera mainPlayerCamera;
    public Animator mainAnimator;
    /// <summary>His own; what his animator has at first when empty.</summary>
    public Skeleton originalAvatar;
    public StateMachine originalAnimatorController;
    public playerWeaponsManager mainPlayerWeaponManager;
    public meleeWeaponsGrabbedManager mainMeleeWeaponsGrabbedManager;
    public playerStatesManager mainPlayerStatesManager;
    /// <summary>What other bodies hang on; himself when empty.</summary>
    public Transform customCharacterControllerParent;
    public ragdollActivator mainRagdollActivator;
    public closeCombatSystem mainCloseCombatSystem;
    public health mainHealth;
    public grabObjects mainGrabObjects;
    public findObjectivesSystem mainFindObjectivesSystem;
    public AICloseCombatSystemBrain mainAICloseCombatSystemBrain;

    [RunTime] public bool customCharacterControllerActive;
    /// <summary>
    /// Empty while he is himself. It is compared with a wanted name, so asking for the body he
    /// already has does nothing.
    /// </summary>
    [RunTime] public string currentCharacterControllerName = "";
    [RunTime] public bool toggleCustomCharacterControllerPaused;
    /// <summary>
    /// Stays the last body after he has left it, so customCharacterControllerActive tells whether
    /// he has it on.
    /// </summary>
    [RunTime] public customCharacterControllerBase currentCustomCharacterControllerBase;
    [RunTime] public characterControllerStateInfo currentCharacterControllerStateInfo;
    [RunTime] public string originalCameraStateThirdPerson = "", originalCameraStateFirstPerson = "";
    [RunTime] public string previousCharacterModeName = "";

    Transform originalRoot;

    /// <summary>Whoever lies limp keeps the limbs that he lies with, and whoever drives those that he drives with.</summary>
    bool CanChange => mainPlayerController is { isDead: false, ragdollCurrentlyActive: false, driving: false } who && who.Claims.IsFree(Claim.Shape);

    protected override void OnStart()
    {
        mainAnimator ??= mainPlayerController?.animator;
        if (this.Lacks(mainAnimator)) return;

        // Noted before any body replaces them. A skeleton or machine that was set beforehand is
        // kept, but the root is taken from the animator.
        originalAvatar ??= mainAnimator.Skeleton;
        originalAnimatorController ??= mainAnimator.Machine;
        originalRoot = mainAnimator.Root;
        if (startGameWithCustomCharacterController) StartRoutine(Begin());

        IEnumerator<Wait> Begin()
        {
            yield return Wait.Seconds(GetsReady);
            // Goes through the toggle, so a pause set during the wait stops it, and a body taken
            // on meanwhile is put off instead.
            toggleCustomCharacterController(customCharacterControllerToStartName);
        }
    }

    public bool isCustomCharacterControllerActive() => customCharacterControllerActive;
    public void setToggleCustomCharacterControllerPausedState(bool state) => toggleCustomCharacterControllerPaused = state;

    /// <summary>
    /// The pause is heeded only here; the methods below change him regardless of it.
    /// </summary>
    public void toggleCustomCharacterController(string characterControllerName)
    {
        if (!toggleCustomCharacterControllerPaused) toggleCustomCharacterControllerExternally(characterControllerName);
    }

    public void toggleCustomCharacterControllerExternally(string characterControllerName)
    {
        // With a body on, the name isn't looked at: as "wolf", toggling "bear" makes him himself.
        // To go straight from one to the other, call setCustomCharacterControllerState.
        if (customCharacterControllerActive) disableCustomCharacterControllerState();
        else setCustomCharacterControllerState(characterControllerName);
    }

    public void setRandomCustomCharacterControllerState()
    {
        // Picks from the whole list, and the pick is then checked like any other name.
        if (characterControllerStateInfoList.Count > 0) setCustomCharacterControllerState(Chance.Pick(characterControllerStateInfoList).Name);
    }

    public void setCustomCharacterControllerState(string characterControllerStateName)
    {
        Log.If(showDebugPrint, "trying to activate " + characterControllerStateName);
        if (characterControllerStateName == currentCharacterControllerName || !CanChange) return;

        // Among enabled states of the same name the last one wins, so one added later takes the
        // place of an earlier one.
        var wanted = characterControllerStateInfoList.FindLast(state => state.stateEnabled && state.Name == characterControllerStateName);
        // The present body is put off even if the wanted one wasn't found: as "wolf", asking for
        // an unknown "bear" leaves him as himself.
        if (customCharacterControllerActive)
        {
            Log.If(showDebugPrint, "disabling first the character " + currentCharacterControllerName);
            disableCustomCharacterControllerState();
        }
        if (wanted is null)
        {
            Log.If(showDebugPrint, characterControllerStateName + " not found");
            return;
        }
        // The clone is kept on the state, so a second change to it uses the same one.
        if (wanted is { spawnCustomCharacterPrefab: true, customCharacterInstantiatedObject: null }) instantiateCustomCharacter(wanted);
        // a state without a body
        if (wanted.customCharacterController == null) return;

        Log.If(showDebugPrint, $"{characterControllerStateInfoList.IndexOf(wanted)} {wanted.Name}");
        // Must be set before setCharacterState, which takes the body from it.
        currentCharacterControllerStateInfo = wanted;
        currentCharacterControllerName = wanted.Name;
        wanted.isCurrentCharacterController = true;
        setCharacterState(true);
    }

    public void disableCustomCharacterControllerState()
    {
        if (!customCharacterControllerActive || currentCharacterControllerStateInfo is not { } state || !CanChange) return;

        state.isCurrentCharacterController = false;
        state.eventOnStateEnd.Call();
        // Sent while the model still hangs on him, before setCharacterState lets it go.
        if (state.useEventToSendCharacterObjectOnStateChange) state.eventToSendCharacterObjectOnEnd.Call(state.customCharacterController.characterGameObject);
        // State and name are cleared only after this, because PutOff still reads the state.
        setCharacterState(false);
        (currentCharacterControllerStateInfo, currentCharacterControllerName) = (null, "");
    }

    public void addNewCustomCharacterController(customCharacterControllerBase newCustomCharacterControllerBase, string newName) =>
        characterControllerStateInfoList.Add(new() { Name = newName, customCharacterController = newCustomCharacterControllerBase });

    /// <summary>
    /// Nothing is cloned yet; that happens when he first takes it on.
    /// </summary>
    public void addNewCustomCharacterControllerToSpawn(SceneObject newCustomCharacterPrefab, string newName) =>
        characterControllerStateInfoList.Add(new() { Name = newName, spawnCustomCharacterPrefab = true, customCharacterPrefab = newCustomCharacterPrefab });

    /// <summary>
    /// Copies the capsule he has now into the body, the opposite of what TakeOn does. His own
    /// doesn't change, and the body's values count the next time he takes it on, if
    /// setCapsuleColliderValues is true.
    /// </summary>
    public void setCapsuleValuesFromMainCharacter()
    {
        if (currentCustomCharacterControllerBase is not { } body || mainPlayerController.capsule is not { } capsule) return;

        (body.capsuleColliderDirection, body.capsuleColliderCenter) = ((int)capsule.Axis, capsule.Center);
        (body.capsuleColliderRadius, body.capsuleColliderHeight) = (capsule.Radius, capsule.Height);
    }

    void instantiateCustomCharacter(characterControllerStateInfo state)
    {
        var made = state.customCharacterInstantiatedObject = state.customCharacterPrefab?.Clone();
        if (made == null) return;

        SceneObject.Add(made);
        made.Name = state.customCharacterPrefab.Name;
        (made.Transform.LocalPosition, made.Transform.LocalRotation) = (default, Quaternion.Identity);
        // Looked for on the clone itself, not below it. If there is none, the state has no body
        // and the caller gives up the change.
        state.customCharacterController = made.Get<customCharacterControllerBase>();
        state.customCharacterController?.eventOnInstantiateCustomCharacterObject.Call();
        if (made.GetBelow<genericRagdollBuilder>(inactiveToo: true) is { } limbs)
        {
            // The builder needs to know his ragdoll activator before it is told to update the
            // parts there.
            limbs.mainRagdollActivator = mainRagdollActivator;
            limbs.updateRagdollActivatorPatsIngame();
        }
        made.GetBelow<followObjectPositionSystem>(inactiveToo: true)?.setObjectToFollow(mainPlayerController.Transform);
        // Slicing needs both sides, his surface and a slice system in the model. They are made
        // known to each other before the body parts are searched.
        if (mainPlayerController.Get<surfaceToSlice>() is not { } surface || made.GetBelow<simpleSliceSystem>(inactiveToo: true) is not { } slices) return;

        (surface.mainSimpleSliceSystem, slices.mainSurfaceToSlice) = (slices, surface);
        slices.searchBodyParts();
    }

    public class characterControllerStateInfo
    {
        public string Name = "";
        public bool stateEnabled = true;
        /// <summary>
        /// Set beforehand, or filled by instantiateCustomCharacter when the body is made of a
        /// template.
        /// </summary>
        public customCharacterControllerBase customCharacterController;

        /// <summary>Makes it of a template, the first time that he takes it on.</summary>
        public bool spawnCustomCharacterPrefab;
        public SceneObject customCharacterPrefab;

        /// <summary>
        /// The second counts only if the first is true, and then goes before hiddenFromAIAttacks of
        /// the body.
        /// </summary>
        public bool overrideHiddenFromAIAttacksValue, hiddenFromAIAttacksValue;

        public EventList eventOnStateStart = new(), eventOnStateEnd = new();
        public bool useEventToSendCharacterObjectOnStateChange;
        public EventList<SceneObject> eventToSendCharacterObjectOnStart = new(), eventToSendCharacterObjectOnEnd = new();

        [RunTime] public bool isCurrentCharacterController;
        /// <summary>
        /// Kept after he leaves the body, which is why it isn't cloned again.
        /// </summary>
        [RunTime] public SceneObject customCharacterInstantiatedObject;
    }
}
