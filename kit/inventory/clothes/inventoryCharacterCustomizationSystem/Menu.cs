namespace Qorvel;

/// <remarks>A view in the open inventory: the player sees his character, turns it about, and finds only clothes beside it.</remarks>
public partial class inventoryCharacterCustomizationSystem
{
    /// <summary>Of the menu that shows and changes the character's looks.</summary>
    public string characterCustomizationMenuName = "Character Aspect Customization Menu";
    /// <summary>Categories of the inventory that are shown meanwhile.</summary>
    public List<string> currentCategoryListToUseActive = [];
    /// <summary>The camera's place, as the character sees it.</summary>
    public Vector3 cameraPositionOffset, cameraEulerOffset;
    public bool rotateCharacterEnabled = true;
    public float characterRotationSpeed = 10;
    /// <summary>The character moves though the game stands still.</summary>
    public bool setUnscaledTimeOnAnimator;
    /// <summary>How the character stands meanwhile.</summary>
    public bool setNewAnimatorIdle;
    public int animatorIdle;
    /// <summary>Nothing is seen of the character in first person.</summary>
    public bool keepAllCharacterMeshesDisabledActive;
    public EventList eventOnOpenMenu = new(), eventOnCloseMenu = new();

    public inventoryQuickAccessSlotsSystem mainInventoryQuickAccessSlotsSystem;
    public playerInventoryCategoriesListManager mainPlayerInventoryCategoriesListManager;
    public headTrack mainHeadTrack;
    public Transform mainCameraTransform;
    /// <summary>Holds the camera while the view is open.</summary>
    public Transform mainCameraParent;

    [RunTime] public bool menuOpened, rotationInputActive, previousKeepAllCharacterMeshesDisabledActiveValue;
    [RunTime] public Vector2 axisValues;
    /// <summary>-1 while the character stands as it likes.</summary>
    [RunTime] public float previousIdleID = -1;

    Routine view;
    Transform previousCameraParent;
    Quaternion previousTurn;

    playerController Character => Body.SceneObject.Get<playerController>();

    /// <summary>Closes by itself with the inventory.</summary>
    public void openOrCloseCustomizationMenu(bool state)
    {
        if (state == menuOpened) return;

        menuOpened = state;
        stopMenuCoroutineUpdate();
        if (state)
        {
            checkAssignCharacterAspectCustomizationUISystem();
            previousTurn = Body.Rotation;
            TurnToFreePlace();
        }
        else Body.Rotation = previousTurn;
        MoveCamera(state);
        (state ? eventOnOpenMenu : eventOnCloseMenu).Call();
        mainHeadTrack?.setExternalHeadTrackPauseActiveState(state);
        ShowOnlyClothes(state);

        rotationInputActive = false;
        axisValues = default;
        Stand(state);
        ShowInFirstPerson(state);
        if (state) StartRoutine(ref view, Turn());
    }

    public void stopMenuCoroutineUpdate() => StopRoutine(ref view);

    /// <summary>Held by whoever turns the character.</summary>
    public void inputSetRotationInputActive(bool state)
    {
        if (menuOpened) rotationInputActive = state;
    }

    /// <param name="state">The character looks out of his own eyes, and nothing is seen of him.</param>
    public void checkCameraViewToFirstOrThirdPerson(bool state)
    {
        if (ActiveAndEnabled && mainCharacterAspectCustomizationUISystem != null)
            mainCharacterAspectCustomizationUISystem.checkCameraViewToFirstOrThirdPerson(state);
    }

    /// <summary>Whoever faces a wall turns round, so that the camera isn't behind it, and nothing stands between.</summary>
    void TurnToFreePlace()
    {
        const int Directions = 8;
        const float Room = .3f;
        List<Hit> hits = [];
        for (int i = 0; i < Directions; i++)
        {
            Physics.LineAll(Body.ToWorldPoint(new(0, cameraPositionOffset.Y, 0)), Body.ToWorldPoint(cameraPositionOffset), hits, triggers: false);
            Vector3 from = Body.ToWorldPoint(cameraPositionOffset), way = Body.ToWorldPoint(new(0, cameraPositionOffset.Y, 0)) - from;
            if (hits.TrueForAll(hit => hit.Collider.Transform.IsBelow(Body))
                && (!Physics.SphereCast(from, Room, way.Normalized, out var first, way.Length(), triggers: false)
                    || first.Collider.Transform.IsBelow(Body))) return;

            hits.Clear();
            Body.Rotation = Quaternion.About(Body.Up, 360f / Directions) * Body.Rotation;
        }
    }

    void MoveCamera(bool state)
    {
        if (mainCameraTransform == null) return;

        if (state)
        {
            previousCameraParent = mainCameraTransform.Parent;
            mainCameraTransform.SetParent(mainCameraParent);
            mainCameraTransform.SetPose(Body.ToWorldPoint(cameraPositionOffset), Body.Rotation * Quaternion.Euler(cameraEulerOffset));
        }
        else
        {
            mainCameraTransform.SetParent(previousCameraParent);
            mainCameraTransform.SetLocalPose(default, Quaternion.Identity);
        }
    }

    void ShowOnlyClothes(bool state)
    {
        if (mainInventoryQuickAccessSlotsSystem is { } slots)
        {
            slots.setCustomizingCharacterActiveState(state);
            slots.setCurrentCategoryListToUseActive(currentCategoryListToUseActive);
            slots.setCheckObjectCategoriesToUseActiveState(state);
        }
        if (state) mainInventoryManager?.selectFirstObjectAvailableOfCategoryType(currentCategoryListToUseActive);
        if (mainPlayerInventoryCategoriesListManager is not { } categories) return;

        if (state) categories.selectInventoryCategoryList(currentCategoryListToUseActive);
        else categories.disableCategoryListPanel();
    }

    void Stand(bool state)
    {
        if (pauseManager is not { } pause) return;

        if (setUnscaledTimeOnAnimator) pause.setAnimatorUnscaledTimeState(state);
        if (state && setNewAnimatorIdle)
        {
            previousIdleID = pause.getCurrentIdleID();
            pause.setCurrentIdleIDValue(animatorIdle);
        }
        else if (!state && previousIdleID != -1)
        {
            pause.setCurrentIdleIDValue(previousIdleID);
            previousIdleID = -1;
        }
        pause.updateIdleIDOnAnimator();
    }

    /// <summary>Who looks out of his own eyes is seen whole meanwhile.</summary>
    void ShowInFirstPerson(bool state)
    {
        if (Character is not { firstPersonActive: true } character)
        {
            // the view may have changed meanwhile
            if (previousKeepAllCharacterMeshesDisabledActiveValue) Character?.setPausePlayerRotateToCameraDirectionOnFirstPersonActiveState(false);
            previousKeepAllCharacterMeshesDisabledActiveValue = false;
            return;
        }
        if (state)
            previousKeepAllCharacterMeshesDisabledActiveValue = mainCharacterAspectCustomizationUISystem is { keepAllCharacterMeshesDisabledActive: true };
        if (previousKeepAllCharacterMeshesDisabledActiveValue)
        {
            checkCameraViewToFirstOrThirdPerson(!state);
            character.setPausePlayerRotateToCameraDirectionOnFirstPersonActiveState(state);
        }
        if (!state) previousKeepAllCharacterMeshesDisabledActiveValue = false;
        character.setAnimatorState(state);
    }

    IEnumerator<Wait> Turn()
    {
        do
        {
            if (rotateCharacterEnabled && rotationInputActive)
            {
                axisValues = mainInventoryManager?.playerInput?.getPlayerMouseAxis() ?? default;
                Body.Rotation = Quaternion.About(Body.Up, -axisValues.X * characterRotationSpeed * Maths.Radians) * Body.Rotation;
            }
            yield return Wait.Frame;
        }
        while (mainInventoryManager is { inventoryOpened: true });
        openOrCloseCustomizationMenu(false);
    }
}
