/*
 * Charges and throws what is held. Holding the button sets a flag, and while that is set OnFrame
 * calls addForceToLaunchObject, which raises holdTimer. On release the charge decides between a
 * throw with a swing, setting it down, and launchObject, which drops first and pushes the freed
 * body afterwards. The charge must therefore outlast the drop. The fire button takes its own way
 * through checkGrabbedObjectAction.
 */
namespace Qorvel;

/// <summary>Throwing: the longer the button is held, the harder.</summary>
public partial class grabObjects
{
    /// <summary>Seconds after taking something in which the same button doesn't throw it.</summary>
    const float AfterGrab = .3f;
    /// <summary>
    /// Keeps the divisor above zero when the mass or objectMassDividerOnThrow is zero.
    /// </summary>
    const float LeastMass = .01f;

    // the charge, as a force: where a throw begins, what it grows by in a second, and the most
    public float minTimeToIncreaseThrowForce = 300, increaseThrowForceSpeed = 1500, maxThrowForce = 3500;
    public float extraThorwForce = 10;
    public Slider powerSlider;
    public ForceMode powerForceMode;
    /// <summary>What is heavy flies slower.</summary>
    public bool takeObjectMassIntoAccountOnThrowEnabled;
    public float objectMassDividerOnThrow = 1;
    /// <summary>Without powers.</summary>
    public float throwPower;
    public ForceMode realisticForceMode;

    /// <summary>It flies to whatever the camera looks at.</summary>
    public bool useThrowObjectsLayer = true;
    public int throwObjectsLayerToCheck;

    /// <summary>A push for what is only dropped.</summary>
    public bool useForceWhenObjectDropped, useForceWhenObjectDroppedOnFirstPerson, useForceWhenObjectDroppedOnThirdPerson;
    public float forceWhenObjectDroppedOnFirstPerson, forceWhenObjectDroppedOnThirdPerson;

    public bool launchedObjectsCanMakeNoise;
    public float minObjectSpeedToActivateNoise;

    public bool changeGravityObjectsEnabled = true;
    public int gravityObjectsLayer;
    public string layerForCustomGravityObject = "";
    public PhysicsMaterial highFrictionMaterial;

    public bool ignoreThrowAnimationForPhysicalObjects, ignoreThrowAnimationForMeleePhysicalObjects;

    /// <summary>
    /// Counts force and not seconds, and is compared with the throw forces above.
    /// </summary>
    [RunTime] public float holdTimer;
    [RunTime] public bool holdingLaunchInputActive;
    [RunTime] public Vector3 throwObjectDirection;
    [RunTime] public bool carryingPhysicalObjectPreviously, currentObjectWasInsideGravityRoom;

    string throwAnimation;
    float? throwDelay;
    /// <summary>For the thing that was let go last; null for its own.</summary>
    float? massToThrow;
    Routine throwing;
    /// <summary>The last frame in which the press that took it was still going on.</summary>
    int takingFrame = int.MinValue;

    /// <summary>
    /// Exactly the minimum doesn't count yet: 300 is a drop, 301 a throw.
    /// </summary>
    bool IsCharged => currentGrabMode == grabMode.powers && holdTimer > minTimeToIncreaseThrowForce;
    /// <summary>Whoever is slow to let go of the button has only taken the thing.</summary>
    bool IsStillTaking => takingFrame >= Time.FrameCount - 1;
    bool CanThrow => !grabObjectsInputPaused && !grabObjectsInputDisabled && canUseInput() && grabbed && Time.Now >= lastTimeGrabbedObjectInput + AfterGrab;

    public float getLastHoldTimer() => holdTimer;

    public void inputHoldToLaunchObject()
    {
        // Each frame of the same press renews the mark. Taken in frame 100 and held in 101, a
        // release in 102 still belongs to the taking and throws nothing.
        if (IsStillTaking) takingFrame = Time.FrameCount;
        else if (!lifting) holdingLaunchInputActive |= CanThrow && !(ignoreDropMeleeWeaponIfCarried && isCarryingMeleeWeapon());
    }

    public void inputReleaseToLaunchObject()
    {
        holdingLaunchInputActive = false;
        if (!CanThrow || IsStillTaking)
        {
            setPowerSliderState(false);
            holdTimer = 0;
            return;
        }
        if (ignoreDropMeleeWeaponIfCarried && isCarryingMeleeWeapon()) return;

        // The swing needs both an animation and a delay. Without a delay, launchObject plays the
        // animation itself as the thing leaves.
        if (throwDelay is { } delay && throwAnimation != null && holdTimer > minTimeToIncreaseThrowForce) StartRoutine(ref throwing, SwingAndThrow(delay));
        else if (TakesBothHands && !IsCharged) SetDown();
        else launchObject();
    }

    /// <summary>One frame more of holding the button.</summary>
    public void addForceToLaunchObject()
    {
        // Rails, gears and doors can't be charged, and neither can anything in realistic mode.
        if (!regularObject || currentGrabMode != grabMode.powers) return;

        if (holdTimer > minTimeToIncreaseThrowForce) ShowCharge();
        if (holdTimer < maxThrowForce)
        {
            // At 1500 a second it passes 300 after 0.2 seconds and 3500 after about 2.3. The limit
            // is tested before adding, so the last frame may go slightly beyond it.
            holdTimer += Time.FrameTime * increaseThrowForceSpeed;
            if (powerSlider != null) powerSlider.Value = holdTimer;
        }
        if (!(playerControllerManager.isPlayerMovingOn3dWorld() && HasFreeCamera) && !isCarryingMeleeWeapon()) checkBodyAimState(true);
    }

    public void setPowerSliderState(bool state) => powerSlider?.SceneObject?.Active = state;

    /// <summary>Throws what is held, or drops it when it wasn't charged.</summary>
    public void launchObject()
    {
        setPowerSliderState(false);
        // Kept before the drop, as the fields may no longer name them afterwards.
        var (thing, body) = (objectHeld, objectHeldRigidbody);
        dropObject();
        // If something is still held, the drop didn't happen and nothing may be pushed.
        if (body == null || objectHeld != null) return;

        if (IsCharged)
        {
            launchedObjects flight = thing.Get<launchedObjects>() ?? thing.Add<launchedObjects>();
            flight.setCurrentPlayer(SceneObject);
            ShowLaunch();
            // A limb hangs on joints, so the push starts from the root that Throws finds, without
            // the extra force.
            if (thing.Get<CharacterJoint>() != null) checkJointsInObject(thing, holdTimer);
            else addForceToThrownRigidbody(thing, holdTimer += extraThorwForce);
            // With a delay, SwingAndThrow has already started the animation.
            if (throwDelay == null && throwAnimation != null) playerControllerManager.playerCrossFadeInFixedTime(throwAnimation);
        }
        else if (useForceWhenObjectDropped)
        {
            // Each view has its own switch and its own force for a plain drop.
            if (isFirstPersonActive() ? useForceWhenObjectDroppedOnFirstPerson : useForceWhenObjectDroppedOnThirdPerson)
                addForceToThrownRigidbody(thing, isFirstPersonActive() ? forceWhenObjectDroppedOnFirstPerson : forceWhenObjectDroppedOnThirdPerson);
        }
    }

    public void checkJointsInObject(SceneObject objectToThrow, float force) => addForceToThrownRigidbody(Throws.RootOf(objectToThrow), force);

    public void addForceToThrownRigidbody(SceneObject objectToThrow, float force)
    {
        if (objectToThrow is null) return;

        // what is put down from the hands falls before the feet, wherever one looks
        bool putDown = carryingPhysicalObjectPreviously && !isFirstPersonActive() && holdTimer <= minTimeToIncreaseThrowForce;
        // Cleared after being read, so it affects only one push.
        carryingPhysicalObjectPreviously = false;
        if (putDown) throwObjectDirection = Transform.Forward;
        // A zero direction can't push anything, so the camera's forward direction stands in for
        // it.
        var direction = (putDown || useThrowObjectsLayer) && !throwObjectDirection.Same(Vector3.Zero) ? throwObjectDirection : mainCameraTransform.Forward;
        foreach (var body in objectToThrow.GetAllBelow<Body>())
        {
            // Bodies with neither a collider nor a grabObjectParent at or below them get no push.
            if (body.IsKinematic || body.GetBelow<Collider>() == null && body.GetBelow<grabObjectParent>() == null) continue;

            // With a force of 600 and a body of mass 2, the plain case gives 1200 and division by
            // mass with a divider of 1 gives 300. A massToThrow of 3 goes first and gives 200,
            // whatever the body weighs.
            var push = direction * (massToThrow is { } mass ? force / mass
                : takeObjectMassIntoAccountOnThrowEnabled ? force / MathF.Max(body.Mass * objectMassDividerOnThrow, LeastMass)
                : force * body.Mass);
            body.AddForce(push, powerForceMode);
            // Measured by the strength of the push and not by the speed reached.
            checkIfEnableNoiseOnCollision(objectToThrow, push.Length());
        }
    }

    public void checkIfEnableNoiseOnCollision(SceneObject objectToCheck, float launchSpeed)
    {
        if (launchedObjectsCanMakeNoise && launchSpeed >= minObjectSpeedToActivateNoise) objectToCheck?.Get<noiseSystem>()?.setUseNoiseState(true);
    }

    /// <summary>The fire button while something is held: lets it fall to where the camera looks or, without powers, throws it.</summary>
    public void checkGrabbedObjectAction()
    {
        if (currentGrabMode == grabMode.realistic) throwRealisticGrabbedObject();
        else if (changeGravityObjectsEnabled && objectHeldRigidbody != null)
        {
            // Read before dropObject. Vehicles are only let go and don't get the fall.
            var (thing, isVehicle) = (objectHeld, objectIsVehicle);
            dropObject();
            if (!isVehicle && objectHeld == null)
                Throws.LetFall(thing, mainCameraTransform.Forward, layerForCustomGravityObject, gravityObjectsLayer, highFrictionMaterial);
        }
    }

    public void throwRealisticGrabbedObject()
    {
        setPowerSliderState(false);
        var thing = objectHeld;
        var body = objectHeldRigidbody;
        // Remembered because only a regular thing is thrown; a door or a thing on a rail is just
        // released.
        var wasRegular = regularObject;
        dropObject();
        if (!wasRegular || body == null || objectHeld != null) return;

        var push = mainCameraTransform.Forward * (body.Mass * throwPower);
        body.AddForce(push, realisticForceMode);
        checkIfEnableNoiseOnCollision(thing, push.Length());
    }

    /// <summary>To whatever the camera looks at.</summary>
    public Vector3 getThrowDirection() => throwObjectDirection = DirectionFrom(mainCameraTransform.Position, mainCameraTransform.Position);

    Vector3 DirectionFrom(Vector3 from, Vector3 place) => Throws.Direction(mainCameraTransform, from, place, throwObjectsLayerToCheck, IsOwn);

    /// <summary>
    /// Matches only the character's own object and the held one, not their children.
    /// </summary>
    bool IsOwn(SceneObject found) => found == SceneObject || found == objectHeld;

    void ChooseThrowAnimation(grabPhysicalObjectSystem hands)
    {
        // Leaves both fields null, as grabCurrenObject set them, so no animation plays.
        if (ignoreThrowAnimationForPhysicalObjects || ignoreThrowAnimationForMeleePhysicalObjects && hands.useMeleeAttackSystem
            || !hands.useThrowAnimationOnCharacterEnabled) return;

        throwAnimation = hands.useRightHand && hands.useLeftHand ? hands.throwAnimationTwoHands : hands.throwAnimationOneHand;
        if (hands.useDelayToThrowObjectDuringAnimation) throwDelay = hands.delayToThrowObjectDuringAnimation;
    }

    IEnumerator<Wait> SwingAndThrow(float delay)
    {
        playerControllerManager.playerCrossFadeInFixedTime(throwAnimation);
        if (TakesBothHands && IKSystemEnabledOnCurrentGrabbedObject)
        {
            var heave = Heave(delay);
            while (heave.MoveNext()) yield return heave.Current;
            // Heave has taken over the whole movement, so the launch below must not follow.
            yield break;
        }
        if (IKManager != null)
        {
            // Hung on the right hand so that it follows the swing until it is released.
            if (IKManager.rightHandMountPoint != null) objectHeld.Transform.SetParent(IKManager.rightHandMountPoint);
            IKManager.setGrabedObjectState(false, false, null);
        }
        yield return Wait.Seconds(delay);
        launchObject();
    }
}
