namespace Qorvel;

/// <summary>How far behind the vehicle the camera stands: farther at speed, nearer before a wall.</summary>
public partial class vehicleCameraController
{
    /// <summary>What the camera can't pass through.</summary>
    public int layer = Layers.Everything;
    public float clipCastRadius = .16f;
    /// <summary>Seconds in which the camera goes back out after a wall.</summary>
    public float backClipSpeed;
    /// <summary>Metres more while boosting, and metres a second on the way there.</summary>
    public float maximumBoostDistance, cameraBoostSpeed;

    [RunTime] public bool boosting, releaseCamera, pickCamera;
    [RunTime] public bool cameraCollisionDetected;
    [RunTime] public float originalCameraDistance, currentCameraDistance;

    readonly List<Hit> hits = [];
    float cameraSpeed;

    public void usingBoost(bool state, string shakeName, bool useBoostCameraShake, bool moveCameraAwayOnBoost)
    {
        if (!checkCameraShakeActive) return;

        boosting = true;
        if (moveCameraAwayOnBoost) (releaseCamera, pickCamera) = (state, !state);
        if (shakingManager == null || !useBoostCameraShake) return;

        if (state) shakingManager.startShake(shakeName);
        else shakingManager.stopShake();
    }

    /// <summary>In at once, out gradually.</summary>
    public void adjustCameraToCurrentCollisionDistance()
    {
        if (currentState is not { } state || state.firstPersonCamera && !state.cameraFixed) return;

        var pivot = state.pivotTransform;
        float wanted = originalCameraDistance;
        if (state.increaseCameraDistanceBasedOnVehicleSpeed && hudManager?.mainVehicleController?.getCurrentSpeed() > 5)
            wanted += state.maxCameraDistance * MathF.Min(getVehicleSpeedPercentage(), 1);
        cameraCollisionDetected = false;
        Physics.SphereCastAll(pivot.Position, clipCastRadius, -pivot.Forward, hits, wanted + clipCastRadius, layer, triggers: false);
        foreach (var hit in hits)
        {
            // neither the vehicle itself nor who sits in it
            if (vehicle != null && hit.Transform.IsBelow(vehicle.Transform) || hit.Collider.GetAbove<playerController>() != null) continue;

            cameraCollisionDetected = true;
            wanted = Math.Clamp(hit.Distance, 0, wanted);
            break;
        }

        currentCameraDistance = wanted < currentCameraDistance && cameraCollisionDetected ? wanted
            : Maths.Smooth(currentCameraDistance, wanted, ref cameraSpeed, backClipSpeed);
        state.cameraTransform.LocalPosition = new(0, 0, -currentCameraDistance);
    }

    void Boost()
    {
        if (!boosting || currentState is null) return;

        float near = currentState.originalDist, far = near + maximumBoostDistance;
        originalCameraDistance = Maths.MoveTowards(originalCameraDistance, releaseCamera ? far : pickCamera ? near : originalCameraDistance,
            cameraBoostSpeed * Time.FrameTime);
        if (releaseCamera && originalCameraDistance == far) releaseCamera = false;
        if (pickCamera && originalCameraDistance == near) pickCamera = boosting = false;
    }
}
