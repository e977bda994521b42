/*
 * Brings the main camera to a place on the weapon while it is edited in third person, and back to
 * its old parent afterwards. HoldUpBeforeCamera hangs it under the new parent, and ComeTo then
 * draws its local pose to zero frame by frame, or it jumps there at once. movingCamera is true
 * during the ride, and the editor waits for it; PutCameraBack serves a cancel and skips the ride.
 */
namespace Qorvel;

/// <remarks>The camera comes to the weapon, and goes back.</remarks>
public partial class weaponAttachmentSystem
{
    /// <summary>Metres a second.</summary>
    public float thirdPersonCameraMovementSpeed = .8f;
    public bool useSmoothTransitionFreeCamera = true, useSmoothTransitionLockedCamera = true;
    /// <summary>The camera comes to this weapon; of a pair, only to the right one.</summary>
    public bool adjustThirdPersonCameraActive = true;

    [RunTime] public bool movingCamera;

    /// <summary>What the camera hung from before.</summary>
    Transform cameraParentTransform;
    Routine mainCameraMovement;

    Transform mainCameraTransform => weaponsManager == null ? null : weaponsManager.getMainCamera()?.Transform;
    bool canUseSmoothTransition =>
        weaponsManager == null || (weaponsManager.isCameraTypeFree() ? useSmoothTransitionFreeCamera : useSmoothTransitionLockedCamera);

    void HoldUpBeforeCamera(bool state)
    {
        if (canUseSmoothTransition) IKWeaponManager?.enableOrDisableEditAttachment(state);
        else IKWeaponManager?.quickEnableOrDisableEditAttachment(state);
        if (state) LetCameraMove(false);
        if (!adjustThirdPersonCameraActive || mainCameraTransform is not { } camera) return;

        // Read before SetParent below replaces it, as closing needs it to find the way back.
        if (state) cameraParentTransform = camera.Parent;
        if ((state ? IKWeaponManager?.getThirdPersonAttachmentCameraPosition() : cameraParentTransform) is not { } parent) return;

        // A ride that was cut short can't clear the flag itself.
        SetMoving(false);
        camera.SetParent(parent);
        if (canUseSmoothTransition && ActiveAndEnabled) StartRoutine(ref mainCameraMovement, ComeTo(parent));
        else camera.SetLocalPose(Vector3.Zero, Quaternion.Identity);
    }

    IEnumerator<Wait> ComeTo(Transform parent)
    {
        var camera = mainCameraTransform;
        SetMoving(true);
        var (place, turn) = (camera.LocalPosition, camera.LocalRotation);
        // At .8 a second, .4 away takes .5 s. A speed of zero or less gives 0 instead of a
        // division by it.
        float seconds = thirdPersonCameraMovementSpeed > 0 ? place.Length() / thirdPersonCameraMovementSpeed : 0;
        // Gives up, without touching the pose, once something else has become the camera's parent.
        for (float share = 0; share < 1 && camera != null && camera.Parent == parent;)
        {
            share = MathF.Min(share + Maths.ShareOf(Time.FrameTime, seconds), 1);
            float eased = Maths.SmoothStep(share);
            camera.SetLocalPose(Vector3.Blend(place, Vector3.Zero, eased), Quaternion.Blend(turn, Quaternion.Identity, eased));
            yield return Wait.Frame;
        }
        SetMoving(false);
    }

    void SetMoving(bool state)
    {
        movingCamera = state;
        // The other one of the pair waits for this flag as well.
        if (usingDualWeapon && secondaryWeaponAttachmentSystem != null) secondaryWeaponAttachmentSystem.movingCamera = state;
    }

    void PutCameraBack()
    {
        StopRoutine(ref mainCameraMovement);
        SetMoving(false);
        if (cameraParentTransform == null || mainCameraTransform is not { } camera) return;

        camera.SetParent(cameraParentTransform);
        camera.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        // Forgotten, so that a second call leaves the camera where it is.
        cameraParentTransform = null;
    }
}
