/*
 * Turns a wanted velocity into input for the character's controller. Path following, jumps and
 * pauses go through moveNavMesh, which applies the pause flags, obstacle steering, waiting for a
 * guided partner and the 2.5D lock in that order before the controller's Move is called. The pause
 * and lock setters only write flags, which take effect at the next call of moveNavMesh.
 * AIMoveInput lives on between calls, so lookAtTarget and strafeModeActive keep their values until
 * they are set again.
 */
namespace Qorvel;

/// <summary>What the character's controller is told.</summary>
public partial class AINavMesh
{
    public bool pauseMovementToTarget;
    public bool ignoreLookAtTargetDirection;

    [RunTime] public AINavMeshMoveInfo AIMoveInput = new();
    /// <summary>What the path asks for.</summary>
    [RunTime] public Vector3 desiredVelocity;
    [RunTime] public Vector3 currentMovementDirection;
    [RunTime] public bool moveNavMeshPaused, moveNavMeshPausedDuringAction;
    /// <summary>Moves along one line of the world, without depth.</summary>
    [RunTime] public bool locked2_5dModeActive;
    [RunTime] public bool moveInXAxisOn2_5dMode;

    public virtual void moveNavMesh(Vector3 move, bool crouch, bool jump)
    {
        var direction = moveNavMeshPaused || moveNavMeshPausedDuringAction ? default : move;
        // The test takes the move from before the pause, so a paused character that steers round
        // obstacles still gets here with a zero direction and slows down by blending.
        if (AvoidsObstacles(move)) direction = SteerRoundObstacles(direction);
        direction = WaitForGuidedPartner(direction);
        // Comes after steering and waiting, since both can return a remnant of movement even for a
        // zero direction; pauseMovementToTarget cuts that off too.
        if (pauseMovementToTarget || direction.Length() < .01f) direction = default;
        // One horizontal axis is cleared; height is kept.
        if (locked2_5dModeActive) direction = moveInXAxisOn2_5dMode ? direction with { Z = 0 } : direction with { X = 0 };

        currentMovementDirection = direction;
        AIMoveInput.moveInput = direction * walkSpeed;
        AIMoveInput.crouchInput = crouch;
        AIMoveInput.jumpInput = jump;
        AIMoveInput.AIEnableInputMovementOnStrafe = calculateMoveValueWithDirectionToTargetActive;
        updateAIControllerInputValues();
        updateAICameraInputValues();
    }

    public virtual void updateAIControllerInputValues() => playerControllerManager?.Move(AIMoveInput);

    public virtual void updateAICameraInputValues()
    {
        // A direction is handed over, not a point.
        if (playerCameraManager != null && rayCastPosition != null) playerCameraManager.navMeshCurrentLookPos = rayCastPosition.Forward;
    }

    public Vector3 getDesiredVelocity() => desiredVelocity;
    public Vector3 getCurrentMovementDirection() => currentMovementDirection;

    public void lookAtTaget(bool state)
    {
        // Blocks switching off as well as on: the value from before stays.
        if (ignoreLookAtTargetDirection) return;

        AIMoveInput.lookAtTarget = state;
        Log.If(showDebugPrint, $"LOOK AT TARGET VALUE {state}");
    }

    public void setStrafeModeActiveState(bool state) => AIMoveInput.strafeModeActive = state;

    public void setPauseMoveNavMeshState(bool state)
    {
        moveNavMeshPaused = state;
        Log.If(showDebugPrint, $"setPauseMoveNavMeshState {state}");
    }

    public void setMoveNavMeshPausedDuringActionState(bool state) => moveNavMeshPausedDuringAction = state;
    public void setLocked2_5dModeActiveState(bool state) => locked2_5dModeActive = state;
    public bool isLocked2_5dModeActive() => locked2_5dModeActive;
    public void setMoveInXAxisOn2_5dModeState(bool state) => moveInXAxisOn2_5dMode = state;

    public void setResetVerticalCameraRotationActiveState(bool state)
    {
        if (playerCameraManager != null) playerCameraManager.resetVerticalCameraRotationActive = state;
    }
}
