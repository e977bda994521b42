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
    [RunTime] public bool locked2_5dModeActive, moveInXAxisOn2_5dMode;

    public virtual void moveNavMesh(Vector3 move, bool crouch, bool jump) { }
    public virtual void updateAIControllerInputValues() => playerControllerManager?.Move(AIMoveInput);
    public virtual void updateAICameraInputValues() { }

    public Vector3 getDesiredVelocity() => desiredVelocity;
    public Vector3 getCurrentMovementDirection() => currentMovementDirection;
    public void lookAtTaget(bool state) { }
    public void setStrafeModeActiveState(bool state) => AIMoveInput.strafeModeActive = state;
    public void setPauseMoveNavMeshState(bool state) { }
    public void setMoveNavMeshPausedDuringActionState(bool state) => moveNavMeshPausedDuringAction = state;
    public void setLocked2_5dModeActiveState(bool state) => locked2_5dModeActive = state;
    public bool isLocked2_5dModeActive() => locked2_5dModeActive;
    public void setMoveInXAxisOn2_5dModeState(bool state) => moveInXAxisOn2_5dMode = state;
    public void setResetVerticalCameraRotationActiveState(bool state) { }
}
