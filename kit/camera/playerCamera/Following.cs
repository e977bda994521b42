namespace Qorvel;

/// <summary>How the root stays with its character, living, dead or inside a vehicle.</summary>
public partial class playerCamera
{
    /// <summary>In third person the camera trails behind a little.</summary>
    public bool useSmoothCameraFollow;
    /// <summary>Seconds by which it trails.</summary>
    public float smoothCameraFollowSpeed, smoothCameraFollowSpeedOnAim;
    /// <summary>Beyond this distance the seconds are multiplied by the factor.</summary>
    public float smoothCameraFollowMaxDistance, smoothCameraFollowMaxDistanceSpeed;

    [RunTime] public Transform targetToFollow;
    /// <summary>For whoever reads the rig in a physics step: it then stands at the character there too.</summary>
    [RunTime] public bool updatePlayerCameraPositionOnFixedUpdateActiveState;
    /// <summary>The rig stays behind until the end of the frame.</summary>
    [RunTime] public bool updatePlayerCameraPositionOnLateUpdateActiveState;
    [RunTime] public bool pauseUpdateRegularPlayerCameraPositionState;
    [RunTime] public bool smoothFollow, smoothGo, smoothReturn;
    [RunTime] public bool cameraPositionOffsetActive, disableCameraPositionOffsetActive;
    [RunTime] public Vector3 currentCameraPositionOffset, currentCameraPositionOffsetLerp;
    [RunTime] public float currentCameraPositionOffsetLerpSpeed;
    /// <summary>In the full-body view the character turns with the camera, unless this makes it the other way round.</summary>
    [RunTime] public bool playerCameraTransformFollowsPlayerTransformRotationOnFBA;
    [RunTime] public bool ignorePlayerRotationToCameraOnFBA;
    [RunTime] public bool movingInsideVehicle;

    bool originalUseSmoothCameraFollowValue;
    float originalSmoothCameraFollowSpeed;
    Vector3 cameraVelocity;
    Routine smoothFollowForAWhile, standingUpright;

    public void setTargetToFollow(Transform newTarget)
    {
        targetToFollow = newTarget;
        if (newTarget != null) playerCameraTransform.Position = newTarget.Position;
    }

    public void setOriginalTargetToFollow() => setTargetToFollow(Character);

    /// <summary>Hangs the character and the rig on something that carries them, or lets both stand upright by themselves again.</summary>
    public override void setPlayerAndCameraParent(Transform newParent)
    {
        var home = playerControllerManager?.getPlayerManagersParentGameObject();
        foreach (var part in (ReadOnlySpan<Transform>)[Character, playerCameraTransform])
        {
            part.SetParent(newParent != null ? newParent : home?.Transform);
            if (newParent == null && playerControllerManager?.getCurrentNormal().Same(Vector3.UnitY) != false) part.Angles = new(0, part.Angles.Y, 0);
        }
    }

    public void updateRegularPlayerCameraPosition()
    {
        if (pauseUpdateRegularPlayerCameraPositionState || targetToFollow == null) return;

        var offset = currentState.pivotParentPositionOffset;
        var place = targetToFollow.Position;
        // both turn about the middle of the body then
        if (zeroGravityModeOn && !onGround && targetToFollow == Character) place += targetToFollow.Up - playerCameraTransform.Up;
        if (offset != Vector3.Zero) place += playerCameraTransform.ToWorldDirection(offset);
        if (cameraPositionOffsetActive) place += targetToFollow.ToWorldDirection(currentCameraPositionOffsetLerp);
        playerCameraTransform.Position = place;
    }

    public void updateSmoothPlayerCameraPosition()
    {
        Vector3 now = playerCameraTransform.Position, goal = targetToFollow.Position;
        float time = playerAiming ? smoothCameraFollowSpeedOnAim : smoothCameraFollowSpeed;
        if (Vector3.Distance(now, goal) > smoothCameraFollowMaxDistance) time *= smoothCameraFollowMaxDistanceSpeed;
        playerCameraTransform.Position = Vector3.Smooth(now, goal, ref cameraVelocity, time);
    }

    public void setUseSmoothCameraFollowState(bool state) => useSmoothCameraFollow = state;
    public void setOriginalUseSmoothCameraFollowState() => useSmoothCameraFollow = originalUseSmoothCameraFollowValue;
    /// <summary>Trails for so many seconds, then catches up.</summary>
    public void activateUseSmoothCameraFollowStateDuration(float duration)
    {
        smoothCameraFollowSpeed = originalSmoothCameraFollowSpeed;
        StartRoutine(ref smoothFollowForAWhile, Steps());

        IEnumerator<Wait> Steps()
        {
            useSmoothCameraFollow = true;
            yield return Wait.Seconds(duration);
            for (; smoothCameraFollowSpeed > 0; smoothCameraFollowSpeed -= getCurrentDeltaTime()) yield return Wait.Frame;

            smoothCameraFollowSpeed = originalSmoothCameraFollowSpeed;
            setOriginalUseSmoothCameraFollowState();
        }
    }

    public override void setUpdatePlayerCameraPositionOnLateUpdateActiveState(bool state) => updatePlayerCameraPositionOnLateUpdateActiveState = state;
    public override void setUpdatePlayerCameraPositionOnFixedUpdateActiveState(bool state) => updatePlayerCameraPositionOnFixedUpdateActiveState = state;
    public void setPauseUpdateRegularPlayerCameraPositionState(bool state) => pauseUpdateRegularPlayerCameraPositionState = state;

    /// <summary>Moves the whole rig by an offset in the character's directions, or back.</summary>
    /// <param name="newSpeed">Share of the way in each frame of a sixtieth of a second.</param>
    public void setCameraPositionOffsetActiveState(bool state, Vector3 newOffset, float newSpeed)
    {
        disableCameraPositionOffsetActive = !state;
        if (state) cameraPositionOffsetActive = true;
        if (state) currentCameraPositionOffsetLerp = Vector3.Zero;
        currentCameraPositionOffset = state ? newOffset : Vector3.Zero;
        currentCameraPositionOffsetLerpSpeed = newSpeed;
    }

    /// <summary>Lets the camera rest on the fallen body, and come back when it gets up.</summary>
    public void death(bool state, bool followHips)
    {
        headBobManager?.playerAliveOrDead(state);
        dead = state;
        // the key that leans is let go while nobody listens
        if (state) checkResetLeanState(false);
        if (firstPersonActive) return;

        if (fullBodyAwarenessActive)
        {
            if (state) DieInHead();
            return;
        }
        if (state && followHips && hipsTransform != null)
        {
            targetToFollow = hipsTransform;
            smoothFollow = smoothGo = true;
            smoothReturn = false;
        }
        else if (!state)
        {
            targetToFollow = Character;
            smoothFollow = smoothGo = false;
            smoothReturn = true;
        }
    }

    /// <summary>Leaving one whose floor is tilted brings the camera upright again.</summary>
    public void setMovingInsideVehicleState(bool state)
    {
        movingInsideVehicle = state;
        StopRoutine(ref standingUpright);
        if (!state && Vector3.Angle(playerCameraTransform.Up, playerControllerManager?.getCurrentNormal() ?? Vector3.Up) > .01f)
            StartRoutine(ref standingUpright, StandUpright());
    }

    public bool isMovingInsideVehicle() => movingInsideVehicle;

    /// <summary>A vehicle's camera is on its way; whoever else moves the camera stops that first.</summary>
    [RunTime] public Routine vehicleCameraMovementCoroutine;
    public void setVehicleCameraMovementCoroutine(Routine newValue) => vehicleCameraMovementCoroutine = newValue;
    public Routine getVehicleCameraMovementCoroutine() => vehicleCameraMovementCoroutine;
    /// <summary>Runs here, so that the camera arrives even if the vehicle is gone by then.</summary>
    /// <param name="steps">Null to let it rest.</param>
    public void moveForVehicle(IEnumerator<Wait> steps)
    {
        StopRoutine(ref vehicleCameraMovementCoroutine);
        if (steps != null) vehicleCameraMovementCoroutine = StartRoutine(steps);
    }

    Transform Character => playerControllerManager is not { } who ? Transform : who.playerTransform != null ? who.playerTransform : who.Transform;

    void Follow(float seconds)
    {
        if (targetToFollow == null) return;

        if (smoothFollow || smoothReturn)
        {
            if (seconds > 0) FollowFallen(seconds);
        }
        else if (useSmoothCameraFollow && !firstPersonActive && !fullBodyAwarenessActive)
        {
            if (seconds > 0) updateSmoothPlayerCameraPosition();
        }
        else
        {
            BlendOffset(seconds);
            updateRegularPlayerCameraPosition();
            TurnBodyWithCamera();
        }
    }

    void BlendOffset(float seconds)
    {
        if (!cameraPositionOffsetActive || seconds <= 0) return;

        float share = 1 - MathF.Pow(1 - Math.Clamp(currentCameraPositionOffsetLerpSpeed, 0, 1), seconds * 60);
        currentCameraPositionOffsetLerp = Vector3.Lerp(currentCameraPositionOffsetLerp, currentCameraPositionOffset, share);
        if (!disableCameraPositionOffsetActive || currentCameraPositionOffsetLerp.Length() >= .01f) return;

        cameraPositionOffsetActive = disableCameraPositionOffsetActive = false;
        currentCameraPositionOffsetLerp = Vector3.Zero;
    }

    void TurnBodyWithCamera()
    {
        if (!fullBodyAwarenessActive || driving || ignorePlayerRotationToCameraOnFBA || playerControllerManager.usingDevice
            || !playerControllerManager.isLookCameraDirectionInFBAIsCurrentlyActive()) return;

        // an action that turns the body takes the view along
        bool bodyLeads = playerCameraTransformFollowsPlayerTransformRotationOnFBA || playerControllerManager is { actionActive: true, canMove: false };
        if (bodyLeads) playerCameraTransform.Rotation = targetToFollow.Rotation;
        else if (targetToFollow.Rotation == playerCameraTransform.Rotation) return;
        else if (zeroGravityModeOn && !onGround) playerControllerManager.TurnAboutMiddle(playerCameraTransform.Rotation);
        else targetToFollow.Rotation = playerCameraTransform.Rotation;
    }

    void FollowFallen(float seconds)
    {
        Vector3 now = playerCameraTransform.Position, goal = targetToFollow.Position;
        float distance = Vector3.Distance(now, goal);
        // the pivot stands at head height above the root, and the body lies on the ground
        if (smoothFollow) goal -= Vector3.Up / 1.5f;
        bool moves = smoothGo || smoothReturn;
        playerCameraTransform.Position = moves ? Vector3.MoveTowards(now, goal, MathF.Max(distance, 1) * seconds) : goal;
        if (smoothGo && playerCameraTransform.Position == goal) smoothGo = false;
        if (smoothReturn && distance < .001f) smoothReturn = false;
    }

    /// <summary>The player can't turn the camera meanwhile; after 4 seconds it is as upright as it gets.</summary>
    IEnumerator<Wait> StandUpright()
    {
        float share = 0;
        for (float seconds = 0; seconds < 4; seconds += getCurrentDeltaTime())
        {
            var up = playerControllerManager.getCurrentNormal();
            if (Vector3.Angle(playerCameraTransform.Up, up) < .01f) break;

            share += getCurrentDeltaTime() * extraCameraRotationSpeed;
            var upright = Quaternion.Look(Vector3.Cross(playerCameraTransform.Right, up), up);
            playerCameraTransform.Rotation = Quaternion.Blend(playerCameraTransform.Rotation, upright, share);
            setLastTimeCameraRotated();
            yield return Wait.Frame;
        }
        resetingCameraActive = false;
    }
}
