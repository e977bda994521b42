namespace Qorvel;

/// <summary>Keeping a target in view.</summary>
public partial class playerCamera
{
    public bool lookAtTargetEnabled;
    public bool useLookTargetIcon;
    public float maxDistanceToFindTarget;
    public float lookAtTargetSpeed;
    public float timeToStopAimAssist;

    [RunTime] public bool lookingAtTarget;
    [RunTime] public Transform targetToLook;
    [RunTime] public Transform lastCharacterToLook;
    [RunTime] public Transform temporalObjectToLookAtTarget;

    public override bool isPlayerLookingAtTarget() => lookingAtTarget;
    public override bool istargetToLookLocated() => targetToLook != null;
    public override Transform getCurrentTargetToLook() => targetToLook;

    public void setLookAtTargetState(bool state, Transform objectToLook) { }
    public void setLookAtTargetStateManual(bool state, Transform objectToLook) { }
    public void setLookAtTargetStateInput(bool state) { }
    /// <summary>Allows or forbids it for so many seconds.</summary>
    public void setLookAtTargetEnabledStateDuration(bool currentState, float duration, bool nextState) { }
    public void lookAtTemporalObjectToLookAtTarget() { }
    public void checkIfPlayerIsLookingAtDeadTarget(bool state) { }
    public void checkEventOnLockOnEnd() { }
    public void disableStrafeModeActivateFromNoTargetsFoundActive() { }
    public void setMaxDistanceToCameraCenter(bool useMaxDistance, float newValue) { }
    public void setOriginalmaxDistanceToFindTargetValue() { }
    public void setOriginalUseLookTargetIconValue() { }
}
