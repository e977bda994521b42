/*
 * Carries the settings and the running state of a slide, with the calls by which other code asks
 * to begin it, end it, leap out of it or hold on to a surface. Those calls have empty bodies: they
 * return at once, write to none of the fields and report nothing back.
 */
namespace Qorvel;

/// <summary>Slides down slopes, and out of a run.</summary>
/// <remarks>Not built yet: whoever has one does without.</remarks>
public class slideSystem : externalControllerBehavior
{
    public bool slideEnabled = true;
    public int raycastLayermask;
    public float raycastDistance = .6f;
    /// <summary>
    /// GoOn measures this from 2 metres above the next place, so 3 reaches 1 metre below it; with
    /// less than 2 the ray ends above level ground, and the slide stops.
    /// </summary>
    public float slideActiveRaycastDistance = 3;
    public float slideSpeed;
    public float slideHorizontalSpeed;
    public float slideSprintSpeed;
    public float slideSlowDownSped;
    public float slideVerticalSpeed;
    public float slideRotationSpeed;
    public bool sliderCanBeUsed = true;
    public Vector3 impulseOnJump;
    public Vector3 endOfSurfaceImpulse;
    public float horizontalInputAmount = 1;
    public float regularSlideMovementAmount = .4f;
    public float minWaitTimeToSlideCheckSlideActive = 1;
    public bool changeSpeedBasedOnSurfaceAngle;
    public float minAngleToIncreaseSpeed;
    /// <summary>
    /// Hurry adds this for each degree above minAngleToIncreaseSpeed: with 30 there and .2 here, a
    /// slope of 40 degrees adds 2 metres a second.
    /// </summary>
    public float speedOnSurfaceAngleMultiplier;
    public bool stopSlideIfSurfaceAngleTooLow;
    public float minAngleToStopSlide;
    public float maxVelocityChangeSlide;
    public bool keepWeapons;
    public bool drawWeaponsIfCarriedPreviously;
    public bool setNewAimWeaponCameraState;
    public string customDefaultThirdPersonAimRightStateName = "Aim Right On Slide";
    public string customDefaultThirdPersonAimLeftStateName = "Aim Left On Slide";
    public string newCameraState = "Slide View";
    public bool stopSlideIfObstacleDetected;
    public int obstacleLayermask;
    public bool manualSlideCanBeEnabled = true;
    public bool stopManualSlideAfterTimeDelay;
    public float timeDelayToStopManualSlide;
    public bool adhereToSurfacesEnabled;
    public float adhereToSurfacesRotationSpeed;
    public bool disableSlideWhenDisablingAdhereState = true;
    public bool resetGravityDirectionOnSlideExitEnabled = true;
    /// <summary>
    /// By default the same number as in railSystem, so it alone doesn't tell a slide from a ride on
    /// a rail.
    /// </summary>
    public int actionID = 8632946;
    public int slideStandingActionID = 8632945;
    public bool useSlideStandingActionIDOnManualSlide, useSlideStandingActionIDOnTriggerSlide;
    public float inputLerpSpeed = 3;
    public bool setNewCameraStateOnThirdPerson;
    public string newCameraStateOnThirdPerson = "";
    public bool setNewCameraStateOnFBA;
    public string newCameraStateOnFBA = "";

    /// <summary>It looks for ground to slide on; and has found some.</summary>
    [RunTime] public bool checkIfDetectSlideActive, slideActive;
    /// <summary>
    /// Multiplies the wanted speed before the share for a steep slope is added, so 0 still leaves
    /// that share.
    /// </summary>
    [RunTime] public float slideSpeedMultiplier = 1;

    public void setCheckIfDetectSlideActiveState(bool state, bool slideActivatedBySlideZoneValue) { }
    /// <summary>
    /// Leaves slideActive as it was: read the flag, not the call, to learn whether he slides.
    /// </summary>
    public void setSlideActiveState(bool state) { }
    public void setJumpActive(Vector3 newImpulseOnJumpAmount) { }
    public void setAdhereToSurfacesActiveState(bool state) { }
    public void setCurrentSlideTransform(Transform newTransform) { }
    public void enableCheckIfDetectSlideActiveStateExternally() { }
    public void disableCheckIfDetectSlideActiveStateExternally() { }
}
