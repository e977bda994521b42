namespace Qorvel;

/// <summary>Turning right round out of a run, by an animation of its own.</summary>
public partial class playerController
{
    public bool checkQuickMovementTurn180DegreesOnRun;
    /// <summary>For so long the stick must have been pushed fully before.</summary>
    public float minDelayToActivateQuickMovementTurn180OnRun = 2;
    public float quickTurnMovementDurationWalking = 1;
    public float quickTurnMovementDurationRunning = .8f;
    public float quickTurnMovementDurationSprinting = 2.1f;
    public float quickTurnMovementRotationSpeed = 2;
    /// <summary>Radians between where the body looks and where it is to go.</summary>
    public float quickTurnLeastAngle = .95f;

    /// <summary>When the stick was first pushed fully, and when the turn under way is over; 0 for neither.</summary>
    float pushedFullySince, quickTurnEnds;
    float quickTurnDuration;
    /// <summary>The animation turns right round; whoever goes aside turns as far as that.</summary>
    float quickTurnShare;
    /// <summary>The animation alone doesn't turn the body far enough.</summary>
    bool turnsBodyToo;

    public void setCheckQuickMovementTurn180DegreesOnRunState(bool state) => checkQuickMovementTurn180DegreesOnRun = state;

    public void updatecheckQuickMovementTurn180DegreesOnRun(Vector3 localMove)
    {
        if (!MovesByAnimation || playerIsAiming || firstPersonActive || fullBodyAwarenessActive || !playerOnGround || actionActive
            || strafeModeActive || isTankModeActive()
            || Time.Now < lastTimeActionActive + 1) pushedFullySince = quickTurnEnds = 0;
        else if (quickTurnEnds > 0) GoOnTurning();
        else if (!isPlayerUsingInput())
        {
            if (pushedFullySince == 0 || isPlayerMoving(.1f)) return;

            pushedFullySince = 0;
            Log.If(showDebugPrint, "Resetting check");
        }
        else if (pushedFullySince == 0)
        {
            if (!isPlayerMoving(.95f)) return;

            pushedFullySince = Time.Now;
            Log.If(showDebugPrint, "Starting to check");
        }
        else if (Time.Now > pushedFullySince + minDelayToActivateQuickMovementTurn180OnRun && MathF.Atan2(localMove.X, localMove.Z) is var angle
            && MathF.Abs(angle) > quickTurnLeastAngle) TurnRound(angle);
    }

    void TurnRound(float angle)
    {
        quickTurnShare = MathF.Abs(angle) / MathF.PI;
        (int kind, quickTurnDuration) = walkSpeed < 1 ? (0, quickTurnMovementDurationWalking) : running ? (2, quickTurnMovementDurationRunning)
            : (1, quickTurnMovementDurationSprinting);
        turnsBodyToo = kind == 1;
        animator.SetInteger(quickTurnDirectionIDSpeedID, kind);
        animator.SetTrigger(angle > 0 ? quickTurnRightDirectionID : quickTurnLeftDirectionID);
        (pushedFullySince, quickTurnEnds) = (0, Time.Now + quickTurnDuration);
        Log.If(showDebugPrint, "quick change of direction");
    }

    void GoOnTurning()
    {
        if (Time.Now < quickTurnEnds - (isPlayerUsingInput() ? 0 : quickTurnDuration / 2))
        {
            if (turnsBodyToo && currentMoveInput != Vector3.Zero) TurnTo(Quaternion.Look(currentMoveInput, playerTransformUp), quickTurnMovementRotationSpeed);
            return;
        }

        quickTurnEnds = 0;
        Log.If(showDebugPrint, "resume player");
    }
}
