/*
 * Keeps track of which special way of moving is in charge: an external behaviour, wall running, a
 * custom body, ladder, jetpack, flying, swimming, climbing or sphere. Most setters just store a
 * flag that other code reads, such as ladderFound and wallRunningActive, which decide in
 * setJumpActive what a press does. A few have side effects: setExternalControllerBehavior informs
 * the manager and ends free floating, and setLadderFoundState ends wall running or drops a pending
 * jump.
 */
namespace Qorvel;

/// <summary>Ways to move that take over for a while, and bodies that aren't human.</summary>
public partial class playerController
{
    public bool wallRunningEnabled;
    public externalControllerBehavior wallRunningExternalControllerBehavior;
    public bool canUseSphereMode;

    [RunTime] public externalControllerBehavior currentExternalControllerBehavior;
    [RunTime] public bool externalControllBehaviorActive;
    /// <summary>
    /// Kept apart from the behaviour, because the manager has to be told the name when the
    /// behaviour is already null.
    /// </summary>
    [RunTime] public string currentExternalControllerBehaviorName = "";
    [RunTime] public bool useExternalControllerBehaviorPaused;
    /// <summary>The present way moves the character through the air, where ground and gravity don't count.</summary>
    [RunTime] public bool externalControlBehaviorForAirTypeActive;
    [RunTime] public bool avoidListOfExternalControllerStatesActive;
    [RunTime] public List<string> externalControllerToAvoidList = [];
    [RunTime] public bool wallRunningActive;
    [RunTime] public bool customCharacterControllerActive;
    [RunTime] public customCharacterControllerBase currentCustomCharacterControllerBase;
    [RunTime] public bool ladderFound;
    [RunTime] public bool jetPackEquiped, usingJetpack, flyModeActive, swimModeActive, freeClimbActive, sphereModeActive;
    [RunTime] public bool enableExternalForceOnSwimMode, enableExternalForceOnFlyMode;

    /// <summary>
    /// Passing null ends the present behaviour; anything else takes over at once.
    /// </summary>
    public void setExternalControllerBehavior(externalControllerBehavior newBehavior)
    {
        currentExternalControllerBehavior = newBehavior;
        externalControllBehaviorActive = newBehavior != null;
        if (externalControllBehaviorActive)
        {
            currentExternalControllerBehaviorName = newBehavior.behaviorName;
            // Free floating is switched off before the manager hears of the new behaviour, so the
            // two don't run together.
            if (freeFloatingModeOn) Qorvel_Utils.enableOrDisableFreeFloatingModeOnState(SceneObject, false);
            mainExternalControllerBehaviorManager?.setExternalControllerActive(currentExternalControllerBehaviorName);
        }
        else
        {
            // Has to come before the name is emptied, or the manager couldn't tell which one
            // ended.
            mainExternalControllerBehaviorManager?.setExternalControllerDeactive(currentExternalControllerBehaviorName);
            currentExternalControllerBehaviorName = "";
        }
        // Movement kept from a jump before the change would otherwise go on steering in the air
        // afterwards.
        resetLastMoveInputOnJumpValue();
    }

    public externalControllerBehavior getCurrentExternalControllerBehavior() => currentExternalControllerBehavior;
    public string getCurrentExternalControllerBehaviorName() => currentExternalControllerBehaviorName;
    public bool isExternalControllBehaviorActive() => externalControllBehaviorActive;
    public void setUseExternalControllerBehaviorPausedState(bool state) => useExternalControllerBehaviorPaused = state;
    public bool isUseExternalControllerBehaviorPaused() => useExternalControllerBehaviorPaused;
    public void checkChangeCameraViewStateOnExternalControllerBehavior() =>
        currentExternalControllerBehavior?.checkChangeCameraViewStateOnExternalControllerBehavior();
    public void setExternalControlBehaviorForAirTypeActiveState(bool state) => externalControlBehaviorForAirTypeActive = state;
    public bool isExternalControlBehaviorForAirTypeActive() => externalControlBehaviorForAirTypeActive;
    /// <summary>
    /// A null list becomes an empty one, so that checkIfInsideExternalControllerToAvoidList can
    /// search it. The caller's list itself is kept, not a copy, and later changes to it count here
    /// too.
    /// </summary>
    public void setAvoidListOfExternalControllerStatesActiveState(bool state, List<string> newList) =>
        (avoidListOfExternalControllerStatesActive, externalControllerToAvoidList) = (state, newList ?? []);
    public bool isAvoidListOfExternalControllerStatesActive() => avoidListOfExternalControllerStatesActive;
    public List<string> getExternalControllerToAvoidList() => externalControllerToAvoidList;
    /// <summary>
    /// Looks at the list alone; whether avoiding is active has to be asked separately.
    /// </summary>
    public bool checkIfInsideExternalControllerToAvoidList(string controllerName) => externalControllerToAvoidList.Contains(controllerName);

    public externalControllerBehavior getExternalControllerBehaviorWallRunning() => wallRunningExternalControllerBehavior;
    public void checkIfActivateWallRunningState() => WallRun?.checkIfActivateExternalForce();
    public void updateWallRunningState() => WallRun?.updateControllerBehavior();
    /// <summary>
    /// Asks the behaviour to start or stop, whereas setWallRunningActiveValue only stores the flag
    /// that setJumpActive reads.
    /// </summary>
    public void setWallRunningActiveState(bool state) => WallRun?.setExternalForceActiveState(state);
    public void setWallRunningActiveValue(bool state) => wallRunningActive = state;
    public bool isWallRunningActive() => wallRunningActive;
    public void setWallRunningEnabledState(bool state) => WallRun?.setExternalForceEnabledState(state);
    public void setWallRunningImpulseForce(Vector3 forceAmount, bool useCameraDirection) => WallRun?.setExtraImpulseForce(forceAmount, useCameraDirection);
    /// <summary>
    /// Null while wall running is disabled, so the calls made through it quietly do nothing.
    /// </summary>
    externalControllerBehavior WallRun => wallRunningEnabled ? wallRunningExternalControllerBehavior : null;

    /// <summary>
    /// Counts as active only with a controller: true together with null leaves it off.
    /// </summary>
    public void setCustomCharacterControllerActiveState(bool state, customCharacterControllerBase newCustomCharacterControllerBase)
    {
        (customCharacterControllerActive, currentCustomCharacterControllerBase) =
            (state && newCustomCharacterControllerBase != null, newCustomCharacterControllerBase);
        // The controller may not have been told of earlier changes, so it gets the present values
        // now, even if state is false.
        newCustomCharacterControllerBase?.updateCanMoveState(canMove);
        newCustomCharacterControllerBase?.setRagdollCurrentlyActiveState(ragdollCurrentlyActive);
    }

    public bool isCustomCharacterControllerActive() => customCharacterControllerActive;

    /// <summary>
    /// Reaching a ladder ends a wall run. Leaving it drops the wish for a jump from the ground, so
    /// that none goes off by itself afterwards.
    /// </summary>
    public void setLadderFoundState(bool state)
    {
        ladderFound = state;
        if (state) setWallRunningActiveState(false);
        else removeJumpInputState();
    }

    public bool isLadderFound() => ladderFound;
    public void equipJetpack(bool state) => jetPackEquiped = state;
    public bool isJetpackEquiped() => jetPackEquiped;
    public void setUsingJetpackState(bool state) => usingJetpack = state;
    public bool isUsingJetpack() => usingJetpack;

    public void enableOrDisableFlyingMode(bool state)
    {
        flyModeActive = state;
        // Runs on switching on as well as off, so the external force has to be enabled after this
        // call. While swimming the flag is left alone.
        if (!swimModeActive) enableExternalForceOnFlyMode = false;
    }

    public bool isFlyingActive() => flyModeActive;

    public void enableOrDisableSwimMode(bool state)
    {
        swimModeActive = state;
        // Leaving the water clears the flag; entering keeps what was set before, so true stays
        // true and false stays false.
        enableExternalForceOnSwimMode &= state;
    }

    public bool isSwimModeActive() => swimModeActive;
    public void setEnableExternalForceOnSwimModeState(bool state) => enableExternalForceOnSwimMode = state;
    public void setEnableExternalForceOnFlyModeState(bool state) => enableExternalForceOnFlyMode = state;

    public void setFreeClimbActiveState(bool state)
    {
        freeClimbActive = state;
        // The argument is the reverse of the climbing state: the head collider is off during the
        // climb and on again afterwards.
        playerCameraManager?.setHeadColliderStateOnFBA(!state);
    }

    public bool isFreeClimbActive() => freeClimbActive;

    public void enableOrDisableSphereMode(bool state)
    {
        // Without canUseSphereMode the call changes nothing, whether it asks for on or off.
        if (canUseSphereMode) sphereModeActive = state;
    }

    public bool isSphereModeActive() => sphereModeActive;
}
