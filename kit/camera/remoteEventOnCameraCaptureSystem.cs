/*
 * Sends a ray out of the camera when checkCapture is called and passes what it hits to
 * checkObjectDetected, which raises the capture event there. With useCapsuleRaycast the ray only
 * finds the end of the way, and the bodies along it are passed on instead, one call for each.
 */
namespace Qorvel;

/// <summary>Tells what is on a picture that it was taken.</summary>
public class remoteEventOnCameraCaptureSystem : Behaviour
{
    public bool checkObjectFoundOnCaptureEnabled = true;
    public int layermaskToUse;
    public float maxRaycastDistance = 20;
    /// <summary>And gives it something.</summary>
    public bool sendObjectOnSurfaceDetected;
    public SceneObject objectToSendOnSurfaceDetected;
    /// <summary>Also whatever else is on the way there, so far to the side.</summary>
    public bool useCapsuleRaycast;
    public float capsuleCastRadius;
    public Transform cameraTransform;

    readonly List<Collider> seen = [];

    public void setNewCameraTransform(Transform newCameraTransform) => cameraTransform = newCameraTransform;

    public void checkCapture()
    {
        if (!checkObjectFoundOnCaptureEnabled || cameraTransform == null) return;

        var (from, ahead) = (cameraTransform.Position, cameraTransform.Forward);
        if (!Physics.Ray(from, ahead, out var hit, maxRaycastDistance, layermaskToUse)) return;
        if (!useCapsuleRaycast)
        {
            checkObjectDetected(hit.SceneObject);
            return;
        }

        // The ends are drawn in by one radius, so that the round caps reach just to the camera and
        // to the hit: with a radius of 0.5 and a hit 10 m ahead they lie at 0.5 and 9.5 m.
        Physics.OverlapCapsule(from + ahead * capsuleCastRadius, hit.Point - ahead * capsuleCastRadius, capsuleCastRadius, seen, layermaskToUse);
        // several parts of one body are one
        foreach (var one in seen.Select(static part => Whole(part.SceneObject)).Distinct().ToArray()) checkObjectDetected(one);
    }

    public void checkObjectDetected(SceneObject objectToCheck)
    {
        // The component is looked for on the character or vehicle that a part belongs to, so
        // hitting an arm counts as well.
        if (objectToCheck is null || Whole(objectToCheck).Get<eventObjectFoundOnCaptureSystem>() is not { } found) return;

        found.callEventOnCapture();
        if (sendObjectOnSurfaceDetected) found.callEventOnCaptureWithGameObject(objectToSendOnSurfaceDetected);
    }

    static SceneObject Whole(SceneObject part) => applyDamage.getCharacterOrVehicle(part) ?? part;
}
