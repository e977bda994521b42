namespace Qorvel;

/// <summary>Where the character looks: its eyes turn, and head and body follow them.</summary>
public partial class findObjectivesSystem
{
    public float lookAtTargetSpeed = 10;

    [RunTime] public bool ignoreLookAtDirectionActive;

    public void lookAtTarget(Transform target) { }
    public void lookAtCurrentPlaceToShoot() => lookAtTarget(placeToShoot);
    public void lookAtDirection(Vector3 direction) { }
    public void resetRayCastPositionLocalRotation() { }
    public void resetLookAtDirection() { }
    public void setIgnoreLookAtDirectionActiveState(bool state) => ignoreLookAtDirectionActive = state;
    public void setCustomTargetToLook(SceneObject newTarget) { }

    /// <summary>How high the eyes are, such as those of somebody who ducks.</summary>
    public void setRayCastPositionOffsetValue(float newValue) { }
    public void setOriginalRayCastPositionOffsetValue() { }
}
