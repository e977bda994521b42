namespace Qorvel;

/// <summary>Turns the driver's camera while a vehicle boosts, is hit or shoots, and brings it back to rest.</summary>
public class vehicleCameraShake : Behaviour
{
    public List<bobStates> bobStatesList = [];
    public bool headBobEnabled;
    /// <summary>Shares of the way back to rest that are covered in a second.</summary>
    public float ResetSpeed;
    /// <summary>The state that hits and shots take over.</summary>
    public string externalForceStateName = "External Force";

    [RunTime] public bool shakingActive, externalShake;
    /// <summary>A driver is on.</summary>
    [RunTime] public bool vehicleActive;
    [RunTime] public bobStates playerBobState;
    [RunTime] public Transform mainCamera;
    [RunTime] public string currentBobStateName = "";

    float endsAt;
    bool returns;

    protected override void OnFrame()
    {
        if (externalShake && Time.Now >= endsAt) stopShake();
        if (mainCamera == null) return;

        if (shakingActive) Shake();
        else if (returns && vehicleActive) ReturnToRest();
    }

    protected override void OnDisable() => setVehicleActiveState(false);

    /// <summary>An unknown state leaves the one before at work.</summary>
    public void startShake(string shakeName)
    {
        if (currentBobStateName == shakeName) return;

        externalShake = false;
        if (bobStatesList.FindLast(state => state.Name == shakeName) is { } found)
        {
            foreach (var state in bobStatesList) state.isCurrentState = state == found;
            (playerBobState, currentBobStateName) = (found, shakeName);
        }
        shakingActive = true;
    }

    public void stopShake()
    {
        shakingActive = externalShake = false;
        returns = true;
        currentBobStateName = "";
    }

    public void setExternalShakeState(externalShakeInfo shakeInfo)
    {
        // a hit must never write into the movement of a boost
        if (!bobStatesList.Exists(state => state.Name == externalForceStateName))
            bobStatesList.Add(new() { Name = externalForceStateName, stateEnabled = true });
        startShake(externalForceStateName);
        playerBobState.eulAmount = shakeInfo.shakeRotation;
        playerBobState.eulSmooth = shakeInfo.shakeRotationSmooth;
        playerBobState.eulSpeed = shakeInfo.shakeRotationSpeed;
        (externalShake, endsAt) = (true, Time.Now + shakeInfo.shakeDuration);
    }

    public void getCurrentCameraTransform(Transform currentCameraTransform) => mainCamera = currentCameraTransform;

    /// <summary>Who leaves takes his camera along as it was.</summary>
    public void setVehicleActiveState(bool state)
    {
        vehicleActive = state;
        if (state) return;

        if (mainCamera != null && (shakingActive || returns)) mainCamera.LocalRotation = Quaternion.Identity;
        stopShake();
        returns = false;
    }

    void Shake()
    {
        if (!headBobEnabled || playerBobState is not { stateEnabled: true } state) return;

        float now = Time.Now;
        var to = state.eulAmount * new Vector3(MathF.Sin(now * state.eulSpeed.X), MathF.Cos(now * state.eulSpeed.Y), MathF.Sin(now * state.eulSpeed.Z));
        mainCamera.LocalRotation = Quaternion.Lerp(mainCamera.LocalRotation, Quaternion.Euler(to), Maths.Approach(state.eulSmooth, Time.FrameTime));
    }

    void ReturnToRest()
    {
        mainCamera.LocalRotation = Quaternion.Blend(mainCamera.LocalRotation, Quaternion.Identity, Maths.Approach(ResetSpeed, Time.FrameTime));
        returns = Quaternion.Angle(mainCamera.LocalRotation, Quaternion.Identity) > .01f;
    }

    /// <summary>Amounts in degrees, speeds in radians a second, smoothness in shares a second.</summary>
    public class bobStates
    {
        public string Name = "";
        public Vector3 eulAmount, eulSpeed;
        public float eulSmooth;
        public bool stateEnabled;
        [RunTime] public bool isCurrentState;
    }
}
