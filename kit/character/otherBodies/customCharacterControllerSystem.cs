namespace Qorvel;

/// <summary>A body with clips of its own, whose model leans with the ground.</summary>
public class customCharacterControllerSystem : basicAnimatorController
{
    public bool rotateCharacterModelToSurfaceEnabled;
    /// <summary>Degrees to which it leans, and below which it doesn't.</summary>
    public float maxCharacterRotationToSurface = 40, minSurfaceRotation = 5;
    public float characterRotationToSurfaceSpeed = 10, characterPositionAdjustmentToSurfaceSpeed = 10;
    public float characterRotationToSurfaceRaycastDistance = 2.5f;
    public Transform characterPivotTransform;
    public int surfaceRotationLayermask;

    public override void updateCharacterControllerState()
    {
        base.updateCharacterControllerState();
        if (!canMove || ragdollCurrentlyActive || !rotateCharacterModelToSurfaceEnabled || playerControllerTransform == null) return;

        var ground = GroundSlope.Under(playerControllerTransform, characterRotationToSurfaceRaycastDistance, surfaceRotationLayermask,
            maxCharacterRotationToSurface, minSurfaceRotation);
        ground.Lean(characterPivotTransform, characterRotationToSurfaceSpeed);
        // on the level it stands where it was put
        var place = originalCharacterPivotTransformPosition;
        if (ground.Angle != 0) place.Y -= ground.Below;
        characterPivotTransform.LocalPosition = Vector3.Lerp(characterPivotTransform.LocalPosition, place,
            Math.Clamp(Time.FrameTime * characterPositionAdjustmentToSurfaceSpeed, 0, 1));
    }
}
