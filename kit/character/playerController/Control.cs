/*
 * Decides who steers the character and whether he may move. Movement, steering, actions and
 * attention are held as claims in the name of whoever took them, and properties such as canMove
 * and usingDevice are worked out from these, so a caller takes and gives back in the same name.
 * Control changes hands through usedByAI and playerNavMeshEnabled, and ReleaseInput ends the
 * override of the input when the player gets it back. For the navigation, Move stores the wish,
 * and TakeNavigationInput turns it into moveInput for the world and into horizontalInput and
 * verticalInput for the animation.
 */
namespace Qorvel;

/// <summary>Who moves the character, and whether it may move: players, AI, actions, menus and pauses.</summary>
public partial class playerController
{
    /// <summary>Shown while AI moves the character.</summary>
    public SceneObject AIElements;

    [RunTime] public bool canMoveAI = true;
    [RunTime] public Vector3 navMeshMoveInput;
    [RunTime] public bool AIStrafeModeActive, AIEnableInputMovementOnStrafe;
    /// <summary>A player's character on its way to the point that was clicked.</summary>
    [RunTime] public bool playerNavMeshEnabled;
    /// <summary>A player controls this character of the AI.</summary>
    [RunTime] public bool characterControlOverrideActive;
    [RunTime] public bool visibleToAI = true, stealthModeActive;
    [RunTime] public bool actionActive;
    [RunTime] public float lastTimeActionActive;
    [RunTime] public bool enableChangeScriptStateAfterFinishActionState, disableChangeScriptStateAfterFinishActionState;
    [RunTime] public bool ignoreExternalActionsActiveState;
    [RunTime] public bool turnBasedCombatActionActive;
    [RunTime] public bool usingSubMenu, playerMenuActive, gamePaused;

    /// <summary>
    /// Null until the Claims property is first asked, which makes it; go through the property.
    /// </summary>
    Claims claims;
    Routine resetInputCoroutine;

    /// <summary>Who holds what of the character.</summary>
    public Claims Claims => claims ??= new(this);

    /// <summary>A mode begins that needs him; he comes to rest. See <see cref="Qorvel.Claims"/>.</summary>
    public void Take(object by, Claim what, While meanwhile = 0)
    {
        // Movement goes through the smooth change first, because that also starts the run-out of
        // the inputs; Claims.Take alone would leave them as they are.
        if ((what & Claim.Movement) != 0) smoothChangeScriptState(false, by);
        Claims.Take(by, what, meanwhile);
    }

    /// <summary>It is over, however it ended.</summary>
    public void GiveBack(object by)
    {
        // Asked before Claims.GiveBack, since afterwards he would no longer hold the movement and
        // the run-out of the inputs wouldn't be stopped.
        if (Claims.Has(by, Claim.Movement)) smoothChangeScriptState(true, by);
        Claims.GiveBack(by);
    }

    // an operation that doesn't say who calls it takes and gives back what anybody may
    [RunTime] public bool canMove
    {
        // Writing true gives back what is held by Claims.Anybody, so canMove can still read false
        // while somebody else holds the movement.
        get => Claims.IsFree(Claim.Movement);
        set => setCanMoveState(value);
    }

    [RunTime] public bool moveIputPaused => !Claims.IsFree(Claim.Steering);
    [RunTime] public bool playerActionsInputEnabled => Claims.IsFree(Claim.Actions);

    [RunTime] public bool usingDevice
    {
        get => !Claims.IsFree(Claim.Attention);
        set => Claims.Set(Claims.Anybody, Claim.Attention, value);
    }

    /// <summary>The navigation's wish for this frame; a movement that is too long is shortened in it.</summary>
    public void Move(AINavMeshMoveInfo inputInfo)
    {
        // The direction is kept: (3, 0, 4) has length 5 and becomes (0.6, 0, 0.8), while a short
        // one such as (0.5, 0, 0) stays. The field holds the wish until the next call.
        navMeshMoveInput = inputInfo.moveInput = inputInfo.moveInput.ClampLength(1);
        if (inputInfo.jumpInput) setJumpActive(false);
        lookInCameraDirection = inputInfo.lookAtTarget;
        AIStrafeModeActive = inputInfo.strafeModeActive;
        AIEnableInputMovementOnStrafe = inputInfo.AIEnableInputMovementOnStrafe;
    }

    public void setPlayerNavMeshEnabledState(bool state)
    {
        playerNavMeshEnabled = state;
        // Cleared both ways, so that neither the walk to the point nor the player starts with
        // inputs left over from the other.
        resetPlayerControllerInput();
        if (!state) ReleaseInput();
    }

    public bool isPlayerNavMeshEnabled() => playerNavMeshEnabled;
    public void changeControlInputType(bool value)
    {
        usedByAI = value;
        if (value) resetPlayerControllerInput();
        else ReleaseInput();
    }

    /// <summary>
    /// Unlike changeControlInputType, this leaves horizontalInput and verticalInput as they are
    /// when AI takes over.
    /// </summary>
    public void setUsedByAIState(bool state)
    {
        usedByAI = state;
        if (!state) ReleaseInput();
    }

    public void overrideCharacterControlState(bool state)
    {
        characterControlOverrideActive = state;
        setUsedByAIState(!state);
    }

    public void startOverride() => overrideCharacterControlState(true);
    /// <summary>
    /// Comes to the same as overrideCharacterControlState(false): the AI goes on overriding the
    /// input, so there is nothing to release.
    /// </summary>
    public void stopOverride() => (characterControlOverrideActive, usedByAI) = (false, true);
    public bool isCharacterUsedByAI() => usedByAI;
    public bool isCharacterControlOverrideActive() => characterControlOverrideActive;
    public void setAIElementsEnabledState(bool state)
    {
        AIElements?.Active = state;
    }

    public void setVisibleToAIState(bool state) => visibleToAI = state;
    public bool isCharacterInVisibleState() => visibleToAI;
    public void setStealthModeActiveState(bool state) => stealthModeActive = state;
    public bool isCharacterInStealthMode() => stealthModeActive;
    public bool isCharacterVisibleToAI() => visibleToAI && !stealthModeActive;
    public void setCharacterStateIcon(string stateName) => characterStateIconManager?.setCharacterStateIcon(stateName);
    public void disableCharacterStateIcon() => characterStateIconManager?.disableCharacterStateIcon();

    public void setCanMoveState(bool state) => setCanMoveState(state, Claims.Anybody);

    internal void setCanMoveState(bool state, object by)
    {
        Claims.Set(by, Claim.Movement, !state);
        Log.If(showDebugPrint, $"setting can move state to {state}");
        // Told canMove and not state, because another holder can keep him still though this one
        // has let go.
        if (customCharacterControllerActive) currentCustomCharacterControllerBase.updateCanMoveState(canMove);
    }

    public bool canPlayerMove() => canMove;

    public void setCanMoveAIState(bool state)
    {
        canMoveAI = state;
        Log.If(showDebugPrint, $"setting can move AI state to {state}");
    }

    /// <summary>Gives the control back, or takes it and stands still at once.</summary>
    public void changeScriptState(bool state) => changeScriptState(state, Claims.Anybody);

    internal void changeScriptState(bool state, object by)
    {
        // Runs in both directions, so control that is given back also begins with forward and turn
        // at rest, no jump or slow fall, and zero inputs.
        RestAnimator();
        isMoving = false;
        setCanMoveState(state, by);
        resetOtherInputFields();
        resetPlayerControllerInput();
    }

    /// <summary>Gives the control back, or takes it, and he comes to rest within half a second.</summary>
    public void smoothChangeScriptState(bool state) => smoothChangeScriptState(state, Claims.Anybody);

    internal void smoothChangeScriptState(bool state, object by)
    {
        setCanMoveState(state, by);
        // A run-out still under way would pull the player's new inputs towards zero, so it has to
        // end here.
        if (state) StopRoutine(ref resetInputCoroutine);
        else smoothResetPlayerControllerInput();
    }

    public void smoothResetPlayerControllerInput() => StartRoutine(ref resetInputCoroutine, RunOut());
    public void resetPlayerControllerInput() => horizontalInput = verticalInput = 0;
    public void resetOtherInputFields()
    {
        ForgetJump();
        slowingFall = slowFallExternallyActive = setHeadbodStatesPaused = false;
        gravityMultiplier = normalGravityMultiplier;
    }

    public void setMoveInputPausedState(bool state) => Claims.Set(Claims.Anybody, Claim.Steering, state);
    public void setPlayerActionsInputEnabledState(bool state) => Claims.Set(Claims.Anybody, Claim.Actions, !state);
    public void enablePlayerActionsInput() => setPlayerActionsInputEnabledState(true);
    public void disablePlayerActionsInput() => setPlayerActionsInputEnabledState(false);

    public void enableOrDisablePlayerControllerScript(bool state)
    {
        Enabled = state;
        // Animator parameters keep their last values, so a walk would play on after the script is
        // switched off. Switching it on needs no reset, and with a custom controller active they
        // are left alone.
        if (state || customCharacterControllerActive || animator == null) return;

        RestAnimator();
        animator.SetFloat(jumpAnimatorID, 0);
        animator.SetFloat(jumpLegAnimatorID, 0);
        animator.SetFloat(horizontalAnimatorID, 0);
        animator.SetFloat(verticalAnimatorID, 0);
        animator.SetBool(movingAnimatorID, false);
    }

    public void setActionActiveState(bool state)
    {
        actionActive = state;
        if (state) return;

        // a menu that was opened or closed meanwhile waited for the end
        if (enableChangeScriptStateAfterFinishActionState && !playerIsBusy()) changeScriptState(true, menuPause.Menu);
        // Comes after the enabling, so if both were asked for, the control ends up taken. Both use
        // the name menuPause.Menu, so that one undoes the other.
        if (disableChangeScriptStateAfterFinishActionState) changeScriptState(false, menuPause.Menu);
        enableChangeScriptStateAfterFinishActionState = disableChangeScriptStateAfterFinishActionState = false;
        // JustActed counts its quarter of a second from here, in which ReadAxes holds the inputs
        // at zero.
        lastTimeActionActive = Time.Now;
    }

    public bool isActionActive() => actionActive;
    public float getLastTimeActionActive() => lastTimeActionActive;
    public void setEnableChangeScriptStateAfterFinishActionState(bool state) => enableChangeScriptStateAfterFinishActionState = state;
    public void setDisableChangeScriptStateAfterFinishActionState(bool state) => disableChangeScriptStateAfterFinishActionState = state;
    public void setIgnoreExternalActionsActiveState(bool state) => ignoreExternalActionsActiveState = state;
    public bool isIgnoreExternalActionsActiveState() => ignoreExternalActionsActiveState;
    public void setTurnBasedCombatActionActiveState(bool state) => turnBasedCombatActionActive = state;
    public bool isTurnBasedCombatActionActive() => turnBasedCombatActionActive;
    public void activateCustomAction(string actionName) => mainPlayerActionSystem?.activateCustomAction(actionName);
    public void stopCustomAction(string actionName) => mainPlayerActionSystem?.stopCustomAction(actionName);
    public void stopAllActionsOnActionSystem() => mainPlayerActionSystem?.stopAllActions();
    public string getCurrentActionName() => mainPlayerActionSystem == null ? "" : mainPlayerActionSystem.currentActionName;
    public string getCurrentActionCategoryActive() => mainPlayerActionSystem == null ? "" : mainPlayerActionSystem.currentActionCategoryActive;
    public void setCurrentCustomActionCategoryID(int newID)
    {
        if (mainPlayerActionSystem != null) mainPlayerActionSystem.currentCustomActionCategoryID = newID;
    }

    /// <summary>
    /// A device makes him busy in any case, the menus only outside a turn-based combat action: with
    /// usingSubMenu and turnBasedCombatActionActive both true and no device, he isn't busy.
    /// </summary>
    public bool playerIsBusy() => usingDevice || !turnBasedCombatActionActive && (usingSubMenu || playerMenuActive);

    public void setUsingDeviceState(bool state) => setUsingDeviceState(state, Claims.Anybody);

    internal void setUsingDeviceState(bool state, object by)
    {
        Claims.Set(by, Claim.Attention, state);
        // Asks the property again instead of using state, as his attention may still be held in
        // another name.
        playerCameraManager?.setHeadColliderStateOnFBA(!usingDevice);
        playerCameraManager?.checkResetLeanState(false);
        setLastTimeMoved();
    }

    public bool isUsingDevice() => usingDevice;
    public void setUsingSubMenuState(bool state)
    {
        usingSubMenu = state;
        TellOfMenus();
    }

    /// <summary>
    /// Both menus share one claim, so each setter stores its flag first and then calls this:
    /// closing the submenu while playerMenuActive is true leaves the claim in place.
    /// </summary>
    void TellOfMenus() => Claims.Set(menuPause.Menu, While.Menu, usingSubMenu || playerMenuActive);
    public bool isUsingSubMenu() => usingSubMenu;

    public void setPlayerMenuActiveState(bool state)
    {
        playerMenuActive = state;
        TellOfMenus();
        healthManager?.setPlayerMenuActiveState(state);
    }

    public bool isPlayerMenuActive() => playerMenuActive;

    public void setGamePausedState(bool state)
    {
        gamePaused = state;
        setLastTimeMoved();
    }

    public bool isGamePaused() => gamePaused;

    /// <summary>The movement that the navigation wished for.</summary>
    void TakeNavigationInput()
    {
        // Wipes the stored wish itself, so he stays still until Move brings a new one. An action
        // that uses root motion doesn't wipe it.
        if (moveIputPaused || actionActive && !useRootMotionActive) navMeshMoveInput = Vector3.Zero;
        // X and Z of the world become the two axes of the input. This has to precede the two calls
        // below, which read the overridden values back into axisValues and rawAxisValues.
        updateOverrideInputValues(new(navMeshMoveInput.X, navMeshMoveInput.Z), true);
        setAIMainAxisValues();
        setMainAIRawAxisValues();

        // the movement stays one in the world; only what the animation is told depends on where the character looks
        moveInput = canMoveAI ? navMeshMoveInput : Vector3.Zero;
        // Starts as the world's movement, whose X and Z stay if none of the cases below applies.
        // The last case is left to AI that strafes without AIEnableInputMovementOnStrafe: a
        // moveInput of (0.6, 0, 0.8) has length 1, so horizontalInput becomes 0 and verticalInput
        // 1, forwards whichever way he goes.
        var input = moveInput;
        bool strafes = playerIsAiming || AIStrafeModeActive;
        // a player does so whenever he sees through his own eyes, and swims and flies as he sees it
        if (playerNavMeshEnabled && (swimModeActive || flyModeActive) && playerCameraTransform is { } view)
            input = view.ToLocalDirection(moveInput);
        else if (playerNavMeshEnabled ? strafes || fullBodyAwarenessActive : strafes && AIEnableInputMovementOnStrafe)
            input = playerTransform.ToLocalDirection(moveInput);
        else if (strafes) input = new(0, 0, moveInput.Length());
        (horizontalInput, verticalInput) = (input.X, input.Z);
    }

    /// <summary>Gives the movement back to the player's devices.</summary>
    void ReleaseInput() => updateOverrideInputValues(Vector2.Zero, false);

    void RestAnimator()
    {
        if (customCharacterControllerActive || animator == null) return;

        animator.SetFloat(forwardAnimatorID, 0);
        animator.SetFloat(turnAnimatorID, 0);
    }

    /// <summary>
    /// Takes off 2 per second: from 1, at 0.02 seconds a frame, the step is 0.04, which makes 25
    /// frames or half a second; from 0.5 it takes half as long. MoveTowards doesn't overshoot, so
    /// the values reach exactly zero and the loop ends. It relies on ReadAxes leaving the inputs
    /// alone while movement is forbidden.
    /// </summary>
    IEnumerator<Wait> RunOut()
    {
        while (horizontalInput != 0 || verticalInput != 0)
        {
            float most = 2 * getCurrentDeltaTime();
            (horizontalInput, verticalInput) = (Maths.MoveTowards(horizontalInput, 0, most), Maths.MoveTowards(verticalInput, 0, most));
            yield return Wait.Frame;
        }
    }
}
