namespace Qorvel;

/// <summary>Puts things from the bag into the world where the character looks, takes them back, and links machines.</summary>
/// <remarks>A model of the thing shows where it would stand, and whether it fits.</remarks>
public partial class craftingPlacementSystem : Behaviour
{
    /// <summary>How far behind his own body he looks on.</summary>
    const float BehindHimself = .2f;

    public bool placementEnabled = true;
    public int layerToPlaceObjects, layerToTakeObjectsBack;
    public float maxRaycastDistance;
    public bool disablePlacementModeOnObjectPlaced;
    /// <summary>Keys that mean something else meanwhile.</summary>
    public List<playerActionSystem.inputToPauseOnActionIfo> customInputToPauseOnActionInfoList = [];
    public bool showDebugPrint;
    public EventList eventOnEnablePlacement = new(), eventOnDisablePlacement = new();

    // what the key for going back does while no thing is shown
    public bool ignoreDisablePlacementActiveOnCancelInputActionActive, togglePlacementActiveOnCancelInputActionActive;

    public craftingSystem mainCraftingSystem;
    public externalControllerBehaviorManager mainExternalControllerBehaviorManager;
    public playerCamera mainPlayerCamera;

    /// <summary>It can neither be begun nor ended.</summary>
    public bool placementActivePaused;

    [RunTime] public bool placementActive;

    bool originalPlacementActivePausedState;
    Routine updateCoroutine;

    protected override void OnStart() => originalPlacementActivePausedState = placementActivePaused;

    protected override void OnDisable() => setPlacementActiveState(false);

    public void setPlacementActiveState(bool state)
    {
        if (!placementEnabled || placementActivePaused || state == placementActive) return;

        placementActive = state;
        Get<playerController>()?.Claims.Set(this, While.ToPlace, state);
        (state ? eventOnEnablePlacement : eventOnDisablePlacement).Call();
        mainExternalControllerBehaviorManager?.checkInputListToPauseDuringAction(customInputToPauseOnActionInfoList, state);
        currentObjectRighRotation = currentObjectForwardRotation = 0;
        lastObjectTakenBackName = "";
        Hide();
        ShowLines(state);
        if (state) StartRoutine(ref updateCoroutine, Follow());
        else StopRoutine(ref updateCoroutine);
    }

    /// <summary>Whoever forbids it ends it.</summary>
    public void setPlacementActivePausedState(bool state)
    {
        if (state == placementActivePaused) return;

        if (state && placementActive) mainCraftingSystem?.setPlacementActiveState(false);
        placementActivePaused = state;
    }

    public void setOriginalPlacementActivePausedState() => setPlacementActivePausedState(originalPlacementActivePausedState);
    public bool isPlacementActivePaused() => placementActivePaused;

    public void setIgnoreDisablePlacementActiveOnCancelInputActionActiveState(bool state) => ignoreDisablePlacementActiveOnCancelInputActionActive = state;
    public void setTogglePlacementActiveOnCancelInputActionActiveState(bool state) => togglePlacementActiveOnCancelInputActionActive = state;

    /// <summary>One step back: first the thing, then the whole mode.</summary>
    public void inputCancelPlaceObject()
    {
        if (!placementActive || mainCraftingSystem is null) return;

        if (currentObjectToPlaceMesh != null) Hide();
        else if (!ignoreDisablePlacementActiveOnCancelInputActionActive) mainCraftingSystem.setPlacementActiveState(false);
        else if (togglePlacementActiveOnCancelInputActionActive)
        {
            mainCraftingSystem.setPlacementActiveState(false);
            mainCraftingSystem.setPlacementActiveStateExternally(true);
        }
    }

    IEnumerator<Wait> Follow()
    {
        while (true)
        {
            PlaceModel();
            LeadLine();
            yield return Wait.Frame;

            // neither the dead nor whoever drives builds on
            if (mainCraftingSystem?.mainPlayerController is not ({ isDead: true } or { driving: true })) continue;

            mainCraftingSystem.setPlacementActiveState(false);
            yield break;
        }
    }

    Transform Eyes => mainPlayerCamera?.getCameraTransform();

    /// <summary>What he looks at, unless that is he himself.</summary>
    bool LookAt(int layers, out Hit hit)
    {
        hit = default;
        if (Eyes is not { } eyes || !Physics.Ray(eyes.Position, eyes.Forward, out hit, maxRaycastDistance, layers, triggers: false)) return false;

        return !hit.Transform.IsBelow(Transform)
            || Physics.Ray(hit.Point + eyes.Forward * BehindHimself, eyes.Forward, out hit, maxRaycastDistance, layers, triggers: false);
    }
}
