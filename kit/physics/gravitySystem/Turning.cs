namespace Qorvel;

/// <summary>Turning the character, its camera and its visible body to another up.</summary>
public partial class gravitySystem
{
    const float LongestTurn = 3;

    /// <summary>Character and camera hang on it while they turn, so that both turn about one point.</summary>
    Transform externalGravityCenter;
    Routine rotateCharacterState, rotateToSurfaceState;
    bool rotating, preservingVelocity, deactivatingZeroGravityModeActive, ignoreUseGravityCenterForRotationActive;
    Vector3 previousRigidbodyVelocity;
    float extraMultiplierPreserveVelocity;

    public bool isCharacterRotatingToSurface() => rotating;
    public void setRotatingToSurfaceState(bool state)
    {
        rotating = playerControllerManager.characterRotatingToSurface = state;
        playerCameraManager?.characterRotatingToSurface = state;
    }

    /// <param name="speed">Turns a second.</param>
    public void checkRotateToSurface(Vector3 normal, float speed) => StartRoutine(ref rotateCharacterState, TurnTogether(normal, speed));
    public void stopRotateToSurfaceCoroutine() => StopRoutine(ref rotateCharacterState);

    /// <summary>The same, character and camera each about itself.</summary>
    public void checkRotateToSurfaceWithoutParent(Vector3 normal, float speed) => StartRoutine(ref rotateCharacterState, TurnApart(normal, speed));
    public void stopRotateToSurfaceWithOutParentCoroutine() => StopRoutine(ref rotateCharacterState);

    /// <summary>Turns the visible body alone, for zero back to how the character stands.</summary>
    public void checkRotateCharacter(Vector3 normal)
    {
        if (gravityCenter == null || !isUsingRegularGravity() && Vector3.Angle(gravityCenter.Up, Transform.Up) == 0) return;

        StartRoutine(ref rotateToSurfaceState, TurnBody(normal));
    }

    IEnumerator<Wait> TurnTogether(Vector3 normal, float speed)
    {
        currentRotatingNormal = normal;
        bool aboutHead = ignoreUseGravityCenterForRotationActive && playerControllerManager.playerOnGround;
        ignoreUseGravityCenterForRotationActive = false;

        var pivot = externalGravityCenter;
        pivot.SetParent(null);
        pivot.SetPose(aboutHead ? Transform.Position + Transform.Up * 1.1f : gravityCenter.Position, Transform.Rotation);
        setNewParent(pivot);
        setRotatingToSurfaceState(true);

        Quaternion from = pivot.Rotation, to = Standing(pivot, normal), body = gravityCenter.LocalRotation, rig = CameraRig.LocalRotation;
        bool turnRig = deactivatingZeroGravityModeActive && !CameraRig.Up.Same(Transform.Up);
        deactivatingZeroGravityModeActive = false;

        for (float share = 0, seconds = 0; !Transform.Up.Same(normal) && seconds <= LongestTurn;)
        {
            share += Time.FrameTime * speed;
            seconds += Time.FrameTime;
            pivot.Rotation = Quaternion.Blend(from, to, share);
            gravityCenter.LocalRotation = Quaternion.Blend(body, Quaternion.Identity, share);
            if (turnRig) CameraRig.LocalRotation = Quaternion.Blend(rig, Quaternion.Identity, share);
            yield return Wait.Frame;
        }

        setCorrectParent();
        pivot.SetParent(Transform);
        Arrive(normal);

        if (preservingVelocity)
        {
            preservingVelocity = false;
            yield return Wait.Seconds(.02f);
            playerControllerManager.addExternalForce(previousRigidbodyVelocity * extraMultiplierPreserveVelocity);
        }
        checkOnGroundOrAirState();
    }

    IEnumerator<Wait> TurnApart(Vector3 normal, float speed)
    {
        currentRotatingNormal = normal;
        setRotatingToSurfaceState(true);

        Quaternion from = Transform.Rotation, to = Standing(Transform, normal), rigFrom = CameraRig.Rotation, rigTo = Standing(CameraRig, normal), body = gravityCenter.LocalRotation;
        for (float share = 0; share < 1;)
        {
            share += Time.FrameTime * speed;
            Transform.Rotation = Quaternion.Blend(from, to, share);
            CameraRig.Rotation = Quaternion.Blend(rigFrom, rigTo, share);
            gravityCenter.LocalRotation = Quaternion.Blend(body, Quaternion.Identity, share);
            yield return Wait.Frame;
        }

        Arrive(normal);
        if (preservingVelocity) mainRigidbody.Velocity = previousRigidbodyVelocity * 2;
        preservingVelocity = false;
    }

    IEnumerator<Wait> TurnBody(Vector3 normal)
    {
        bool rest = normal == Vector3.Zero;
        var from = rest ? gravityCenter.LocalRotation : gravityCenter.Rotation;
        var to = rest ? Quaternion.Identity : Standing(gravityCenter, normal);
        for (float share = 0; share < 1;)
        {
            share += Time.FrameTime * 3;
            if (rest) gravityCenter.LocalRotation = Quaternion.Blend(from, to, share);
            else gravityCenter.Rotation = Quaternion.Blend(from, to, share);
            yield return Wait.Frame;
        }
    }

    void Arrive(Vector3 normal)
    {
        Settle(normal);
        playerControllerManager.gravityMultiplier = normalGravityMultiplier;
        if (isUsingRegularGravity()) gravityPowerActive = false;
        setRotatingToSurfaceState(false);
        playerCameraManager?.setLockedMainCameraTransformRotation(normal);
        if (zeroGravityModeOn || freeFloatingModeOn) disableCameraShake();
    }

    void PreserveVelocity(float multiplier)
    {
        previousRigidbodyVelocity = mainRigidbody.Velocity;
        preservingVelocity = true;
        extraMultiplierPreserveVelocity = multiplier;
    }
}
