namespace Qorvel;

/// <summary>Takes things in the world: holds them before the eyes or carries them in the hands, turns, throws and drops them.</summary>
public partial class grabObjects : Behaviour
{
    /// <summary>With powers it throws as hard as it was charged; otherwise always the same.</summary>
    public enum grabMode { powers, realistic }

    /// <summary>Above the feet of a character without a camera.</summary>
    const float EyeHeight = 1.6f;

    public playerController playerControllerManager;
    public otherPowers powersManager;
    public playerInputManager playerInput;
    public playerCamera playerCameraManager;
    public usingDevicesSystem usingDevicesManager;
    public playerWeaponsManager weaponsManager;
    public gravitySystem gravityManager;
    public IKSystem IKManager;
    public grabbedObjectMeleeAttackSystem mainGrabbedObjectMeleeAttackSystem;
    public headTrack mainHeadTrack;
    public Collider mainCollider;
    public Transform mainCameraTransform;
    public Camera mainCamera;

    public grabMode currentGrabMode;
    public bool grabObjectsEnabled;
    /// <summary>Things can be carried in the hands.</summary>
    public bool grabObjectsPhysicallyEnabled = true;
    public bool usedByAI;

    [RunTime] public bool grabObjectsInputPaused, grabObjectsInputDisabled;
    /// <summary>In the hands or before the eyes.</summary>
    [RunTime] public SceneObject objectHeld;

    protected override void OnCreate()
    {
        orignalHoldDistance = holdDistance;
        if (mainCameraTransform != null) return;

        mainCameraTransform = new SceneObject("Eyes") { Position = new(0, EyeHeight, 0) }.Transform;
        mainCameraTransform.SetParent(Transform, keepWorldPose: false);
    }

    protected override void OnStart()
    {
        if (mainCamera == null) mainCamera = playerCameraManager?.getMainCamera();
        if (powerSlider != null) powerSlider.Value = powerSlider.Most = maxThrowForce;
        if (!useCursor) cursor?.Active = false;
        StartCarryCollider();
    }

    protected override void OnFrame()
    {
        if (rotatingObject) TurnByInput();
        if (carryingPhysicalObject) Carry();
        else if (objectHeld != null) Hold();
        Bend();
        if (!usedByAI)
        {
            LookForObjects();
            if (!aiming && currentPhysicalObjectToGrabFound == null && weigthPanelActive) checkDisableWeightPanel();
            FollowLockedCursor();
            if (holdingLaunchInputActive) addForceToLaunchObject();
        }
        // it was destroyed or put away
        if (holdsSomething && (objectHeld == null || !objectHeld.ActiveInScene && !isCarryingMeleeWeapon())) DropInAnyCase();
    }

    protected override void OnPhysicsStep()
    {
        if (!usedByAI) ChooseCandidate();
    }

    protected override void OnDisable()
    {
        if (!isCarryingMeleeWeapon()) DropInAnyCase();
        MeetAgain(atOnce: true);
    }

    protected override void OnDestroy()
    {
        if (transformParentToCarryObjectOutOfPlayerBody != null) transformParentToCarryObjectOutOfPlayerBody.SceneObject.Destroy();
    }

    public bool isGrabbedObject() => objectHeld != null;
    public SceneObject getGrabbedObject() => objectHeld;
    public bool isGrabObjectsEnabled() => grabObjectsEnabled;
    public bool isGrabObjectsPhysicallyEnabled() => grabObjectsPhysicallyEnabled;
    public bool isFirstPersonActive() => playerCameraManager?.isFirstPersonActive() ?? false;

    public void setGrabObjectsEnabledState(bool state) => grabObjectsEnabled = state;
    public void setGrabObjectsPhysicallyEnabledState(bool state) => grabObjectsPhysicallyEnabled = state;
    public void setGrabObjectsInputPausedState(bool state) => grabObjectsInputPaused = state;
    public void setGrabObjectsInputDisabledState(bool state) => grabObjectsInputDisabled = state;
    public void setUsedByAIState(bool state) => usedByAI = state;

    /// <summary>Not during a blow; a body that isn't human needs a place to hold things.</summary>
    public bool canUseInput() =>
        playerControllerManager is { closeCombatAttackInProcess: false }
        && (!playerControllerManager.usingGenericModelActive || currentGrabObjectGenericModeMountPointSystem is { grabObjectsEnabled: true });
}
