/*
 * Swings the vehicle and its camera rig over to a new up in half a second. The public methods and
 * the flight code start Turn, which sets the new normal first, blends both rotations frame by
 * frame and settles the velocity at the end. While rotating is set, FollowSurface stays out of the
 * way.
 */
namespace Qorvel;

/// <summary>Turning the vehicle and its camera to another up.</summary>
public partial class vehicleGravityControl
{
    /// <summary>Turns a second.</summary>
    const float TurnSpeed = 2;

    /// <summary>Seconds for which one call of <see cref="rotateVehicleToRaycastDirection"/> has its way.</summary>
    const float Pause = .5f;

    [RunTime] public bool rotating;
    /// <summary>Goes on as fast as before, once it has turned.</summary>
    [RunTime] public bool conservateSpeed;

    float landsWith, lastTimeRotateVehicleToRaycastDirection = float.NegativeInfinity;
    Routine turning;

    /// <summary>At once, and without a word to the controls.</summary>
    public void setCustomNormal(Vector3 newNormal)
    {
        Transform.Rotation = gravitySystem.Standing(Transform, newNormal);
        if (Rig is { } rig) rig.Rotation = gravitySystem.Standing(rig, newNormal);
        currentNormal = newNormal;
    }

    /// <summary>Lands it on whatever lies that way.</summary>
    public void rotateVehicleToRaycastDirection(Vector3 raycastDirection)
    {
        if (rotating) return;

        Log.Info("ROTATE");
        // A call within half a second of the last accepted one is dropped, even if that one hit
        // nothing.
        if (Time.Now < lastTimeRotateVehicleToRaycastDirection + Pause) return;

        lastTimeRotateVehicleToRaycastDirection = Time.Now;
        if (!Physics.Ray(Middle, raycastDirection, out var ground, layers: settings.layer, triggers: false) || ground.Body != null) return;

        // Has to come before Land, which sets the velocity to zero.
        landsWith = mainRigidbody.Velocity.Length();
        Land(ground);
        StartRoutine(ref turning, Turn(ground.Normal, lands: true));
    }

    public void rotateVehicleToLandSurface(Vector3 hitNormal)
    {
        // A turn already heading for this normal isn't started again.
        if (!rotating || !hitNormal.Same(currentNormal)) StartRoutine(ref turning, Turn(hitNormal, lands: true));
    }

    IEnumerator<Wait> Turn(Vector3 normal, bool lands)
    {
        if (mainRigidbody is null) yield break;

        var before = mainRigidbody.Velocity;
        rotating = true;
        // Controls get the new up at once, while the body is still turning.
        SetNormal(normal);
        var rig = Rig;
        Quaternion from = Transform.Rotation, to = gravitySystem.Standing(Transform, normal);
        Quaternion rigFrom = rig?.Rotation ?? default, rigTo = rig == null ? default : gravitySystem.Standing(rig, normal);
        for (float t = 0; t < 1;)
        {
            // At .02 s a frame t grows by .04, so the turn takes about 25 frames.
            t += Time.FrameTime * TurnSpeed;
            Transform.Rotation = Quaternion.Blend(from, to, t);
            if (rig != null) rig.Rotation = Quaternion.Blend(rigFrom, rigTo, t);
            yield return Wait.Frame;
        }

        rotating = false;
        if (lands)
        {
            useGravity = true;
            // The speed saved before landing comes back, pointed at the new ground: 12 in any
            // direction becomes 12 downwards.
            mainRigidbody.Velocity -= currentNormal * landsWith;
            landsWith = 0;
        }
        else if (conservateSpeed) mainRigidbody.Velocity = before;
        conservateSpeed = false;
    }

    void SetNormal(Vector3 normal)
    {
        currentNormal = normal;
        // Keeps the controller's normal equal to this one; setting currentNormal alone would leave
        // it behind.
        mainVehicleController?.setNormal(normal);
    }
}
