namespace Qorvel;

/// <summary>Pulls a thing, a car or a body out of the distance, has it float before the eyes, and throws it.</summary>
public partial class gravityGun : forceWeapon
{
    /// <summary>With powers it throws as hard as it was charged; otherwise always the same.</summary>
    public enum grabMode { powers, realistic }

    public grabMode currentGrabMode;
    public bool useRotor = true;
    /// <summary>Turns around its own Z, in degrees a second; faster while a throw is charged.</summary>
    public Transform rotor;
    public float rotorRotationSpeed = 20, rotorRotationSpeedOnThrowCharge = 40;

    public bool useEventOnChangeGravityGunActiveState;
    public EventList eventOnGravityGunActive = new(), eventOnGravityGunDeactivate = new();
    public EventList secondaryFunctionEventPressDown = new(), secondaryFunctionEventPress = new(), secondaryFunctionEventPressUp = new();
    public bool showDebugPrint;

    /// <summary>It is in hand.</summary>
    [RunTime] public bool weaponActive;
    public bool canUseWeapon = true;

    protected override void OnCreate() => orignalHoldDistance = holdDistance;

    protected override void OnStart()
    {
        if (powerSlider != null) powerSlider.Value = powerSlider.Most = maxThrowForce;
    }

    protected override void OnFrame()
    {
        // it was destroyed or put into a bag, or its holder is no more
        if (holdsSomething && (objectHeld == null || !objectHeld.ActiveInScene || !isInHand)) dropObject();
        if (objectHeld != null) Hold();
        else if (weaponActive && canUseWeapon && isInHand) LookForObjects();
    }

    protected override void OnDisable()
    {
        dropObject();
        base.OnDisable();
    }

    protected override void OnDestroy()
    {
        if (fixedGrabedTransform != null) fixedGrabedTransform.SceneObject.Destroy();
    }

    protected override bool IsHeld(Collider part) => IsPartOf(part, objectHeld);

    public void setWeaponActiveState(bool state)
    {
        weaponActive = state;
        FindBearer();
        dropObject();
        if (useEventOnChangeGravityGunActiveState) (state ? eventOnGravityGunActive : eventOnGravityGunDeactivate).Call();
    }

    public void setCanUseWeaponState(bool state)
    {
        canUseWeapon = state;
        FindBearer();
        if (!state) dropObject();
    }

    public void activateSecondaryFunctionPressDown() => Secondary(secondaryFunctionEventPressDown);
    public void activateSecondaryFunctionPress() => Secondary(secondaryFunctionEventPress);
    public void activateSecondaryFunctionPressUp() => Secondary(secondaryFunctionEventPressUp);

    public bool isGrabbedObject() => objectHeld != null;
    public SceneObject getGrabbedObject() => objectHeld;
    public bool isCarryingObject() => grabbed;
    public bool isCurrentObjectToGrabFound(SceneObject objectToCheck) => objectToCheck != null && currentObjectToGrabFound == objectToCheck;

    public void rotateRotor(float speed)
    {
        if (useRotor && rotor != null) rotor.Turn(new Vector3(0, 0, speed * Time.FrameTime));
    }

    void Secondary(EventList events)
    {
        if (weaponActive) events.Call();
    }
}
