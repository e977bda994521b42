namespace Qorvel;

/// <summary>Clings to a wall, slides down it, and leaps to the next one.</summary>
/// <remarks>Not built yet: whoever has one does without.</remarks>
public class wallSlideJumpSystem : externalControllerBehavior
{
    public bool slideEnabled = true;
    public int raycastLayermask;
    public float raycastDistance = .6f;
    public float slideActiveRaycastDistance = 3;
    public float adhereToWallSpeed = 5;
    public float jumpRotationSpeedThirdPerson = 1, jumpRotationSpeedFirstPerson = .5f;
    public float minAngleToAdhereToWall = 20;
    public float downRaycastDistanceToCheckToAdhereToWall = 3;
    public float minWaitTimeToAdhereAgain = .3f;
    public bool slideDownOnWall;
    public float slideDownOnWallSpeed;
    public float waitTimeToStartToSlideDown;
    public bool stopSlideDownAfterTime;
    public float timeToStopSlideDown;
    public bool disableSlideOnWallAfterTime;
    public float timeToDisableSlideDown;
    public bool slideDownIfInputNotPressed;
    public bool disableSlideIfInputPressedDown, disableSlideIfInputPressedDown2_5d;
    public bool useInputPressUpToAdhereToSurface;
    public bool slideDownIfInputPressed, slideDownIfInputPressed2_5d = true;
    public bool useDoubleTapDownToStopSlide;
    public float slideRotationSpeedThirdPerson = 200, slideRotationSpeedFirstPerson = 100;
    /// <summary>Y along his up, Z along where he looks.</summary>
    public Vector3 impulseOnJump;
    public Vector3 impulseOnJump2_5d = new(0, 15, -30);
    public float maxVelocityChangeSlide;
    public bool sliderCanBeUsed = true;
    public bool keepWeapons;
    public bool drawWeaponsIfCarriedPreviously;
    public int actionID = 8632946;
    public float inputLerpSpeed = 3;

    /// <summary>It looks for a wall; and has found one.</summary>
    [RunTime] public bool checkIfDetectSlideActive, slideActive;
    // what a zone changes
    [RunTime] public float slideDownSpeedMultiplier = 1;
    [RunTime] public bool forceSlowDownOnSurfaceActive;

    public void setCheckIfDetectSlideActiveState(bool state) { }
    public void setSlideActiveState(bool state) { }
}
