namespace Qorvel;

/// <summary>Where the character looks: its eyes turn, and head and body follow them.</summary>
public partial class findObjectivesSystem
{
    /// <summary>The share of the way that the eyes turn in a second; above 1, they turn the faster the farther they have to.</summary>
    public float lookAtTargetSpeed = 10;
    // switches that hold the eyes still
    public bool pauseLookAtTargetDebug, pauseLookAtDirectionDebug;

    [RunTime] public bool ignoreLookAtDirectionActive;
    /// <summary>The eyes go back to where the head looks.</summary>
    [RunTime] public bool resetVerticalCameraRotationActive;

    float originalRayCastPosition, originalLookAtTargetSpeed;

    public void lookAtTarget(Transform target)
    {
        if (!pauseLookAtTargetDebug && target != null && rayCastPosition is not null) TurnEyes(target.Position - rayCastPosition.Position);
    }

    public void lookAtCurrentPlaceToShoot() => lookAtTarget(placeToShoot);

    public void lookAtDirection(Vector3 direction)
    {
        if (pauseLookAtDirectionDebug || ignoreLookAtDirectionActive) return;

        if (!direction.Same(default)) TurnEyes(direction);
        else if (!attackTargetDirectly) resetRayCastPositionLocalRotation();
    }

    public void resetRayCastPositionLocalRotation() =>
        rayCastPosition?.LocalRotation = Quaternion.Blend(rayCastPosition.LocalRotation, Quaternion.Identity, lookAtTargetSpeed * Time.FrameTime);

    public void resetLookAtDirection() =>
        rayCastPosition?.Rotation = Quaternion.Blend(rayCastPosition.Rotation, Quaternion.Identity, lookAtTargetSpeed * Time.FrameTime);

    public void setIgnoreLookAtDirectionActiveState(bool state) => ignoreLookAtDirectionActive = state;

    public void setCustomTargetToLook(SceneObject newTarget)
    {
        if (newTarget != null) placeToShoot = applyDamage.getPlaceToShoot(newTarget);
    }

    /// <summary>How high the eyes are, such as those of somebody who ducks.</summary>
    public void setRayCastPositionOffsetValue(float newValue) => rayCastPosition?.LocalPosition = Vector3.Up * newValue;
    public void setOriginalRayCastPositionOffsetValue() => setRayCastPositionOffsetValue(originalRayCastPosition);

    void TurnEyes(Vector3 direction) =>
        rayCastPosition.Rotation = Quaternion.Blend(rayCastPosition.Rotation, Quaternion.Look(direction, AITransform.Up), lookAtTargetSpeed * Time.FrameTime);

    void LevelEyes()
    {
        resetRayCastPositionLocalRotation();
        if (Quaternion.Angle(rayCastPosition.LocalRotation, Quaternion.Identity) < .2f) resetVerticalCameraRotationActive = false;
    }
}
