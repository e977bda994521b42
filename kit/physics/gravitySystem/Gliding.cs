/*
 * Glides the character to a surface and turns it to stand there. inputAdjustToSurfaceOnZeroGravity
 * finds the place by a ray, or a caller names one to teleportPlayer; Glide then moves
 * externalGravityCenter frame by frame while the controller is switched off. teleportInProcess
 * marks that time, and EndTeleport uses it to release pivot and control only if a glide holds
 * them. Whoever starts another turn about the same pivot has to end the glide first.
 */
namespace Qorvel;

/// <summary>Gliding onto a surface from the air.</summary>
public partial class gravitySystem
{
    /// <summary>Metres from the feet to the point that glides.</summary>
    const float Middle = 1;

    /// <summary>
    /// Within .2 metres counts as arrived. A glide that is blocked gives up 5 seconds after its
    /// planned time.
    /// </summary>
    const float Near = .2f, MostSecondsTooLong = 5;

    public bool canAdjustToForwardSurface;
    /// <summary>Otherwise only whoever has turned away from how he stands on earth.</summary>
    public bool canAdjustToForwardSurfaceUpright;
    public Transform forwardSurfaceRayPosition;
    public float maxDistanceToAdjust = 10;
    /// <summary>Metres a second.</summary>
    public float adjustToForwardSurfaceSpeed = 5;
    /// <summary>Stands there afterwards, even without gravity.</summary>
    public bool setOnGroundStateOnTeleportToSurfaceOnZeroGravity;

    [RunTime] public bool teleportInProcess;

    Routine teleportCoroutine;

    public bool isTeleportInProcess() => teleportInProcess;

    /// <summary>Glides onto what lies ahead.</summary>
    public void inputAdjustToSurfaceOnZeroGravity()
    {
        if (!MayTurnInZeroGravity || !canAdjustToForwardSurface || playerControllerManager.isPlayerMovingOn2_5dWorld()) return;
        if (isUsingRegularGravity() && !canAdjustToForwardSurfaceUpright) return;

        // The goal is .6 metres off the surface. Glide probes from .1 further out, finds the
        // surface at .7 and moves the goal to 1 metre, where the feet touch it.
        if (forwardSurfaceRayPosition is { } eyes && Physics.Ray(eyes.Position, eyes.Forward, out var surface, maxDistanceToAdjust, layer, triggers: false))
            teleportPlayer(surface.Point + surface.Normal * .6f, adjustToForwardSurfaceSpeed, surface.Normal, resetRotationZeroGravitySpeed);
    }

    public void teleportPlayer(Vector3 teleportPosition, float teleportSpeed, Vector3 normal, float rotationSpeed)
    {
        // Other turns stop even if the missing pivot then prevents the glide.
        StopRoutine(ref rotateCharacterState);
        StopRoutine(ref zeroGravityModeRotateCharacterCoroutine);
        if (externalGravityCenter is null) return;

        // Ends an earlier glide before the new one records its starting point.
        stopTeleporting();
        StartRoutine(ref teleportCoroutine, Glide(teleportPosition, teleportSpeed, normal, rotationSpeed));
    }

    /// <summary>Gives back control, too.</summary>
    public void stopTeleporting()
    {
        EndTeleport();
        // Runs even if no glide was under way, unlike the same call in EndTeleport.
        setPlayerControlState(true);
    }

    public void setPlayerControlState(bool state)
    {
        var who = playerControllerManager;
        if (who is null) return;

        who.changeScriptState(state, this);
        // The two are opposites: taking control away pauses the fall, and giving it back resumes
        // it.
        PauseFall(!state);
        if (state) return;

        who.setZeroFrictionMaterial();
        if (!who.pauseCheckOnGroundStateZG) who.setCheckOnGrundStatePausedFFOrZGState(false);
    }

    void PauseFall(bool state)
    {
        playerControllerManager.Claims.Set(this, Claim.Falling, state);
        // Speed is dropped at both ends, so the character neither drifts during the glide nor
        // resumes an old fall after it.
        playerControllerManager.setRigidbodyVelocityToZero();
        playerControllerManager.physicMaterialAssigmentPaused = state;
    }

    /// <summary>Stops where it is.</summary>
    void EndTeleport()
    {
        StopRoutine(ref teleportCoroutine);
        if (!teleportInProcess) return;

        // Lowered before control returns, so a second call finds nothing left to release.
        teleportInProcess = false;
        LetGoOfPivot();
        setPlayerControlState(true);
    }

    IEnumerator<Wait> Glide(Vector3 goal, float speed, Vector3 normal, float rotationSpeed)
    {
        teleportInProcess = true;
        TakePivot(Transform.Position + Transform.Up, CameraRig.Rotation);
        setPlayerControlState(false);
        if (setOnGroundStateOnTeleportToSurfaceOnZeroGravity) playerControllerManager.ignoreSetCheckOnGrundStatePausedFFOrZGStateActive = true;

        var pivot = externalGravityCenter;
        // The pivot turns as the camera does. The body blends from its present rotation to one
        // upright to the camera, so both end with the normal as their up.
        Quaternion from = pivot.Rotation, to = Standing(CameraRig, normal);
        // in the air his body follows the view with a delay
        Quaternion body = Transform.LocalRotation, straight = from.Inverted * Standing(Transform, CameraRig.Up);
        var start = pivot.Position;
        // whoever comes to a surface has his feet on it
        if (Physics.Ray(goal + normal * .1f, -normal, out var surface, Middle, layer, triggers: false)) goal = surface.Point + normal * Middle;
        // 10 metres at 5 m/s plan 2 seconds, so the loop stops after about 7 at the latest. A
        // speed of zero puts the pivot at the goal in the first step.
        float duration = speed > 0 ? Vector3.Distance(start, goal) / speed : 0;
        for (float seconds = 0; (Vector3.Angle(Transform.Up, normal) >= 1 || Vector3.Distance(pivot.Position, goal) >= Near)
            && seconds <= duration + MostSecondsTooLong;)
        {
            seconds += Time.FrameTime;
            pivot.Position = Vector3.Lerp(start, goal, duration > 0 ? Maths.SmoothStep(MathF.Min(seconds / duration, 1)) : 1);
            // Turning has its own clock: at 1 it takes one second, however long the way is.
            float turned = rotationSpeed > 0 ? Maths.SmoothStep(MathF.Min(seconds * rotationSpeed, 1)) : 1;
            pivot.Rotation = Quaternion.Blend(from, to, turned);
            playerControllerManager.TurnAboutMiddle(pivot.Rotation * Quaternion.Blend(body, straight, turned));
            yield return Wait.Frame;
        }

        EndTeleport();
        if (setOnGroundStateOnTeleportToSurfaceOnZeroGravity) playerControllerManager.setCheckOnGrundStatePausedFFOrZGState(false);
        // In zero gravity the glide leaves currentNormal alone; otherwise the surface becomes the
        // new ground.
        if (zeroGravityModeOn) yield break;

        Settle(normal);
        // Assigned outright, so reaching a regular floor also lowers the flag.
        gravityPowerActive = !isUsingRegularGravity();
    }
}
