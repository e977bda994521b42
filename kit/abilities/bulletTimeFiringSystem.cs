/*
 * Holds the settings, events and references for a leap with slowed time, and two methods for keys
 * and events to call. Both methods have empty bodies, so calling them in any order changes no
 * field and raises no event. The fields keep their defaults, or whatever is set from outside, and
 * nothing in the class reads them.
 */
namespace Qorvel;

/// <summary>Aims and fires while leaping in slowed time.</summary>
/// <remarks>Not built yet: whoever has one does without.</remarks>
public class bulletTimeFiringSystem : OnAnimatorIKComponent
{
    public bool movementEnabled = true;
    public float lookDirectionForwardOffset = 1000;
    public float timeForRaisingHands = .5f;
    public bool onlyActiveIfUsingFireWeapons;
    public float bodyWeightLerpSpeed = 1;
    public bool getUpAfterDelayOnGround;
    public float delayToGetUpOnGround;
    public float minWaitToCheckOnGroundState;
    public bool keepWeaponsDuringAction;
    public bool drawWeaponsAfterAction;
    public bool useOnlyWhenUsingFireWeapons;
    public bool useTimeBullet;
    public float timeBulletScale = .5f, timeBulletDuration;
    public bool useEventsOnTimeBullet;
    /// <summary>
    /// Created empty, so listeners can be bound without a null check; the class itself doesn't call
    /// them.
    /// </summary>
    public EventList eventOnTimeBulletStart = new();
    public EventList eventOnTimeBulletEnd = new();
    public float jumpForce;
    public float pushForce;
    public float extraSpeedOnFall;
    public float addExtraSpeedOnFallDuration;
    public float delayToAddExtraSpeedOnFall;
    public int actionID = 323565, actionIDWithRoll = 323566;
    public bool startActionWithRoll;
    public float rollOnStartDuration;
    public string externalControlleBehaviorActiveAnimatorName = "External Behavior Active";
    public string actionIDAnimatorName = "Action ID";
    public string horizontalAnimatorName = "Horizontal Action";
    public string verticalAnimatorName = "Vertical Action";
    public float delayToResumeAfterGetUp = 1;
    public bool setNewCameraStateOnThirdPerson;
    public string newCameraStateOnThirdPerson = "";
    public int customActionCategoryID = -1;
    public int regularActionCategoryID = -1;
    public bool showDebugPrint;

    public EventList eventOnStart = new(), eventOnEnd = new();
    public EventList eventOnGetUpForward = new(), eventOnGetUpBackward = new(), eventOnGetUpRight = new(), eventOnGetUpLeft = new();
    /// <summary>
    /// These references may stay null as far as this class goes, since it doesn't use them.
    /// </summary>
    public playerController mainPlayerController;
    public playerCamera mainPlayerCamera;
    public playerInputManager playerInput;
    public playerWeaponsManager mainPlayerWeaponsManager;
    public headTrack mainHeadTrack;

    [RunTime] public bool movementActive;

    /// <summary>
    /// A key bound to this has no effect.
    /// </summary>
    public void inputSetTimeBullettFiring() { }
    /// <summary>
    /// The state passed in isn't kept, and movementActive stays as it was.
    /// </summary>
    public void setMovementActiveState(bool state) { }
}
