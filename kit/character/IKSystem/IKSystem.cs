/*
 * Lets the jobs that want a limb write to the animator in a fixed order, once in an IK pass.
 * OnIkPass first works out from the state flags whether the hands are busy, then calls the steps
 * for power arm, weapons, seat, line and carried things, and towards the end the separate
 * components. The steps share the flags and the animator, so a flag that one step clears is seen
 * by the next in the same pass. Callers switch the flags through the setters, and
 * disableAllIKStates puts them back.
 */
namespace Qorvel;

/// <summary>
/// Places a character's hands, feet and head after the animation. Sits beside the animator, and asks all others that
/// place limbs, each in its turn.
/// </summary>
public partial class IKSystem : Behaviour
{
    public Animator animator;
    public playerController playerControllerManager;
    public playerWeaponsManager weaponsManager;
    public otherPowers powersManager;

    public OnAnimatorIKComponent handsOnSurfaceIKComponent;
    public OnAnimatorIKComponent IKFootSystemComponent;
    public OnAnimatorIKComponent headTrackIKComponent;
    public OnAnimatorIKComponent bulletTimeIKComponent;

    public Transform rightHandMountPoint;
    public Transform leftHandMountPoint;
    public Transform rightLowerArmMountPoint;
    public Transform leftLowerArmMountPoint;

    /// <summary>The hands have something to do.</summary>
    [RunTime] public bool usingHands;
    [RunTime] public bool usingWeapons, usingArms, driving, usingZipline, objectGrabbed;
    [RunTime] public bool isThirdPersonView = true, fullBodyAwarenessActive;

    protected override void OnStart()
    {
        // Read once here; later changes of view come in through setIsThirdPersonViewState. Without
        // a player controller the view counts as third person.
        if (playerControllerManager != null) isThirdPersonView = !playerControllerManager.firstPersonActive;
    }

    /// <remarks>Whoever comes later has the limb.</remarks>
    protected override void OnIkPass(int animatorLayer)
    {
        // Taken before the steps run, so it still says true in the pass in which the power arm
        // sinks to nothing or the weapon is let go.
        usingHands = usingWeapons || usingArms || driving || usingZipline || objectGrabbed;
        if (usingArms && !driving) ReachWithPower();
        if (usingWeapons) TakeHoldOfWeapons();
        if (driving) HoldInSeat();
        // In full body awareness the head component is asked here, ahead of LookAlongPower, which
        // can then overrule it. Otherwise it is asked after the looks and can overrule them.
        if (fullBodyAwarenessActive) Ask(headTrackIKComponent);
        // TakeHoldOfWeapons may just have cleared usingWeapons, hence the second test. While
        // driving the weights go on moving, but the seat keeps the limbs.
        if (usingWeapons && !driving) HoldWeapons();
        if (headLookStateEnabled && !driving) LookAlongPower();
        if (usingZipline) HangOnLine();
        if (isThirdPersonView && (objectGrabbed ? IKSystemEnabledToGrab : HandsAreOnCarried)) HoldCarried();
        if (fetchingWeight > 0) HoldFetched();
        else ReachAfar();
        if (IKBodyInfoActive) HoldBody();

        // these two have switches of their own
        handsOnSurfaceIKComponent?.updateOnAnimatorIKState();
        IKFootSystemComponent?.updateOnAnimatorIKState();
        if (!fullBodyAwarenessActive) Ask(headTrackIKComponent);
        Ask(bulletTimeIKComponent);
        Ask(temporalOnAnimatorIKComponent);
    }

    protected override void OnDisable() => StopFetching();

    public bool getUsingHands() => usingHands;
    public bool isObjectGrabbed() => objectGrabbed;
    public bool isUsingWeapons() => usingWeapons;
    public bool isFullBodyAwarenessActive() => fullBodyAwarenessActive;
    public void setFullBodyAwarenessActiveState(bool state) => fullBodyAwarenessActive = state;
    public void setIsThirdPersonViewState(bool state) => isThirdPersonView = state;
    public Transform getRightHandMountPoint() => rightHandMountPoint;
    public Transform getLeftHandMountPoint() => leftHandMountPoint;
    public Transform getRightLowerArmMountPoint() => rightLowerArmMountPoint;
    public Transform getLeftLowerArmMountPoint() => leftLowerArmMountPoint;

    public void stopAllMovementCoroutines()
    {
        StopRoutine(ref powerHandRecoil);
        StopRoutine(ref bodyRotationCoroutine);
        StopHandsOnTheirWay();
    }

    /// <summary>Gives all limbs back to the animation at once.</summary>
    public void disableAllIKStates()
    {
        disableArmsState();
        stopIKWeaponsActions();
        if (driving) setDrivingState(false, null);
        if (objectGrabbed) setGrabedObjectState(false, false, null);
        foreach (var hand in handInfoList) hand.currentHandWeight = 0;
        if (usingZipline) ziplineState(false, null);
        StopFetching();
        usingHands = false;
        headLookStateEnabled = IKBodyInfoActive = disablingIKBodyInfoActive = false;
        headWeightTarget = 0;
        if (IKBodyCOM != null) IKBodyCOM.LocalRotation = Quaternion.Identity;
    }

    public void enableOrDisableIKSystemManagerState(bool state)
    {
        // Cleared first, because setGrabbingHandState does nothing once Enabled is false and the
        // fingers would stay closed.
        if (!state) disableAllIKStates();
        Enabled = state;
    }

    static void Ask(OnAnimatorIKComponent component)
    {
        if (component != null && component.updateIKEnabled) component.updateOnAnimatorIKState();
    }
}
