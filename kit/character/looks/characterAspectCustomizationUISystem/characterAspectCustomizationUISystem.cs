/*
 * Opens and closes the menu and turns the character while it is open. openOrCloseMenuPanel is the
 * centre: it holds or returns the camera, has Stand set or restore the character's idle and body,
 * pauses his headTrack, and starts or stops the Turn routine. Turn runs each frame and reads
 * rotationInputActive, which input sets from outside. What was changed for the menu is kept in
 * fields such as previousIdleID and originalCameraParent, so each opening needs its closing.
 * equipOrUnequipObject also works with the menu closed.
 */
namespace Qorvel;

/// <summary>The menu in which a player changes what his character looks like, turned about before his eyes.</summary>
public partial class characterAspectCustomizationUISystem : ingameMenuPanel
{
    /// <summary>What a stick pushed to its end counts in a second, as a mouse would have moved.</summary>
    const float StickSpeed = 20;

    /// <summary>How the character stands meanwhile.</summary>
    public bool setNewAnimatorIdle;
    public int animatorIdle;
    public bool setUnscaledTimeOnAnimator;

    public bool rotateCharacterEnabled = true;
    public float characterRotationSpeed = 10;
    public bool showDebugPrint;

    public characterCustomizationManager currentCharacterCustomizationManager;
    public mouseCursorController mainMouseCursorController;
    public Transform mainCameraTransform;
    /// <summary>What the camera stands before.</summary>
    public Transform mainCharacterTransform;

    /// <summary>
    /// keepAllCharacterMeshesDisabledActive holds the state last passed to
    /// checkCameraViewToFirstOrThirdPerson. previousKeepAllCharacterMeshesDisabledActiveValue
    /// carries it through an open menu, during which Stand sets the first one to false.
    /// </summary>
    [RunTime] public bool menuOpened, keepAllCharacterMeshesDisabledActive, previousKeepAllCharacterMeshesDisabledActiveValue;
    /// <summary>Held by whoever turns the character.</summary>
    [RunTime] public bool rotationInputActive;
    [RunTime] public Vector2 axisValues;
    [RunTime] public playerController mainPlayerController;
    [RunTime] public headTrack mainHeadTrack;
    [RunTime] public Transform mainPlayerControllerTransform, mainPlayerCameraTransform, originalCameraParent;
    [RunTime] public bool componentsAssigned;
    /// <summary>-1 while the character stands as it likes.</summary>
    [RunTime] public float previousIdleID = -1;

    Routine turning;

    public bool characterCustomizationManagerAssigned => currentCharacterCustomizationManager != null;

    /// <remarks>Whoever switches the menu off while it is open still gives everything back.</remarks>
    protected override void OnDisable() => closeMenuPanelIfOpened();

    public override void initializeMenuPanel()
    {
        // Has to come before checkCharacterComponents, which does its work only once and may take
        // the transform of this manager as mainCharacterTransform.
        if (currentCharacterCustomizationManager == null)
            currentCharacterCustomizationManager = pauseManager?.getPlayerControllerGameObject()?.GetBelow<characterCustomizationManager>();
        checkCharacterComponents();
    }

    public override void openOrCloseMenuPanel(bool state)
    {
        // Only opening can be refused. Without a pauseManager the comparison is with null, not
        // false, so the menu opens.
        if (state && pauseManager?.checkIfMenuCanBeUsedByName(menuPanelName) == false) return;

        base.openOrCloseMenuPanel(state);
        menuOpened = state;
        checkCharacterComponents();
        // Turn never ends by itself, so this is what stops it on closing, and what keeps a second
        // opening from running beside the first.
        stopMenuCoroutineUpdate();
        // Must run before OpenFirstPanel: LookAt detaches the camera, and its parent could no
        // longer be found afterwards.
        HoldCamera(state);
        if (!state)
        {
            closeAllPanelInfo();
            // checkButtonPressed ignores the button pressed last, so without this the same button
            // would do nothing at the next opening.
            currentButtonObjectPressed = null;
            enableOrDisableHeadTemporaly(false);
        }
        if (mainPlayerController is { } character) Stand(character, state);
        // Meanwhile headTrack lets its weights sink and follows no target; after closing they rise
        // again step by step.
        if (mainHeadTrack != null) mainHeadTrack.externalHeadTrackPauseActive = state;

        // Otherwise a rotation still held at the last closing would turn the character as soon as
        // the menu opens.
        rotationInputActive = false;
        axisValues = default;
        if (state)
        {
            if (mainMouseCursorController == null) mainMouseCursorController = mouseCursorController.Instance;
            StartRoutine(ref turning, Turn());
            OpenFirstPanel();
        }
        else if (mainCharacterTransform != null && mainCharacterTransform != mainPlayerControllerTransform)
            mainCharacterTransform.LocalRotation = Quaternion.Identity;
    }

    public void inputSetRotationInputActive(bool state)
    {
        if (menuOpened) rotationInputActive = state;
    }

    public void inputToggleRotationInputActive() => inputSetRotationInputActive(!rotationInputActive);
    public void stopMenuCoroutineUpdate() => StopRoutine(ref turning);

    /// <summary>For the inventory: puts a piece on in place of those of its kind, or takes it off.</summary>
    /// <returns>Whether there is such a piece.</returns>
    public bool equipOrUnequipObject(bool state, string objectName, string categoryName)
    {
        // The inventory may ask before the menu was ever set up, so the character's looks are
        // searched for here.
        if (currentCharacterCustomizationManager == null) initializeMenuPanel();
        if (currentCharacterCustomizationManager is not { IsDestroyed: false } looks) return false;

        bool result = looks.setObjectState(state, objectName, true, categoryName, true);
        Log.If(showDebugPrint, $"equipOrUnequipObject result {result}");
        // Follows only a successful change, so a name that isn't found leaves the equipped state
        // alone.
        if (result) looks.checkEquippedStateOnObject(state, objectName, categoryName);
        return result;
    }

    public void checkCameraViewToFirstOrThirdPerson(bool state)
    {
        if (currentCharacterCustomizationManager == null) return;

        // Remembered here because Stand needs it on opening, to know whether there is a hidden
        // body to show.
        keepAllCharacterMeshesDisabledActive = state;
        currentCharacterCustomizationManager.checkCameraViewToFirstOrThirdPerson(state);
    }

    public bool checkIfObjectAlreadyOnCurrentPiecesList(string pieceName) =>
        currentCharacterCustomizationManager?.checkIfObjectAlreadyOnCurrentPiecesList(pieceName) ?? false;
    public string getArmorClothPieceByName(string categoryName) => currentCharacterCustomizationManager?.getArmorClothPieceByName(categoryName) ?? "";
    public string getArmorClothCategoryByName(string objectName) => currentCharacterCustomizationManager?.getArmorClothCategoryByName(objectName) ?? "";
    public void enableOrDisableHeadTemporaly(bool state) => currentCharacterCustomizationManager?.enableOrDisableHeadTemporaly(state);

    /// <summary>Whose menu this is, found once.</summary>
    public void checkCharacterComponents()
    {
        // Without a pauseManager nothing is marked as done, so a later call tries again.
        if (componentsAssigned || pauseManager == null) return;

        componentsAssigned = true;
        var player = pauseManager.getPlayerControllerGameObject();
        var hub = player?.Get<playerComponentsManager>();
        (mainPlayerController, mainHeadTrack) = (hub?.mainPlayerController, hub?.mainHeadTrack);
        (mainPlayerControllerTransform, mainPlayerCameraTransform) = (mainPlayerController?.Transform, mainPlayerController?.playerCameraGameObject?.Transform);
        if (mainCameraTransform == null) mainCameraTransform = pauseManager.getMainCameraTransform();
        // A transform set beforehand is kept. Otherwise the customization manager's own comes
        // first, and the player's only if there is no manager.
        if (mainCharacterTransform == null) mainCharacterTransform = currentCharacterCustomizationManager?.Transform ?? player?.Transform;
    }

    /// <summary>The character stands as it should be seen, or as before.</summary>
    void Stand(playerController character, bool state)
    {
        // With an idle of 3 and an animatorIdle of 7, opening stores 3 and sets 7; closing sets 3
        // and stores -1 again. The test for -1 keeps a second opening from storing 7 as the old
        // idle. Closing doesn't ask setNewAnimatorIdle, so the old idle returns even if that was
        // switched off meanwhile.
        if (setNewAnimatorIdle && state && previousIdleID == -1) (previousIdleID, character.currentIdleID) = (character.currentIdleID, animatorIdle);
        else if (!state && previousIdleID != -1) (character.currentIdleID, previousIdleID) = (previousIdleID, -1);
        character.updateIdleIDOnAnimator();
        if (setUnscaledTimeOnAnimator) character.setAnimatorUnscaledTimeState(state);

        // who looks out of his own eyes is seen whole meanwhile
        if (!character.firstPersonActive)
        {
            // the view may have changed meanwhile
            if (previousKeepAllCharacterMeshesDisabledActiveValue) character.pausePlayerRotateToCameraDirectionOnFirstPersonActive = false;
            previousKeepAllCharacterMeshesDisabledActiveValue = false;
            return;
        }
        // Joined with "or" because the call below resets keepAllCharacterMeshesDisabledActive to
        // false: a second opening would otherwise forget that the body was hidden.
        if (state) previousKeepAllCharacterMeshesDisabledActiveValue |= keepAllCharacterMeshesDisabledActive;
        if (previousKeepAllCharacterMeshesDisabledActiveValue)
        {
            // Opening passes false and closing passes true, so
            // keepAllCharacterMeshesDisabledActive ends with the value it had before the menu.
            checkCameraViewToFirstOrThirdPerson(!state);
            character.pausePlayerRotateToCameraDirectionOnFirstPersonActive = state;
            if (!state) previousKeepAllCharacterMeshesDisabledActiveValue = false;
        }
        character.setAnimatorState(state);
    }

    IEnumerator<Wait> Turn()
    {
        const float Radians = MathF.PI / 180;
        while (true)
        {
            if (rotateCharacterEnabled && rotationInputActive)
            {
                if (mainMouseCursorController != null) axisValues = mainMouseCursorController.getMouseAxis();
                // a mouse tells how far it moved, a held stick goes on with time
                if (pauseManager?.isUsingGamepad() == true) axisValues *= Time.RealFrameTime * StickSpeed;
                // With full body awareness the player camera's transform is turned in place of the
                // character's. Either may be null when no player was found, and then nothing
                // turns.
                var turned = mainPlayerController is { fullBodyAwarenessActive: true } ? mainPlayerCameraTransform : mainPlayerControllerTransform;
                // An axis value of 2 at a speed of 10 makes 20 degrees, about 0.35 radians. A
                // stick held at 1 comes to 20 times 10, or 200 degrees a second, at any frame
                // rate. Multiplying from the left turns about the transform's present up axis, so
                // a tilt stays.
                if (turned != null) turned.Rotation = Quaternion.About(turned.Up, -axisValues.X * characterRotationSpeed * Radians) * turned.Rotation;
            }
            // Stands outside the condition, since a pass without a yield would loop forever and
            // freeze the game.
            yield return Wait.Frame;
        }
    }
}
