namespace Qorvel;

/// <summary>What the driver asks for besides the way: jumps, speed, a brake, and to hold on to walls.</summary>
public partial class sphereController
{
    /// <summary>After it has left the ground.</summary>
    public int maxAirJumps;
    public bool useClimbEnabled = true;

    [RunTime] public bool desiredJump, desiresClimbing;
    /// <summary>Jumps since it last had ground.</summary>
    [RunTime] public int jumpPhase;

    public override void changeVehicleState()
    {
        base.changeVehicleState();
        setDesiresClimbingState(false);
    }

    public override void setTurnOffState(bool previouslyTurnedOn) => base.setTurnOffState(false);

    public override void inputJump()
    {
        if (!IsSteered || !vehicleControllerSettings.canJump) return;

        if (usingHoverBoardWaypoint)
        {
            JumpOffRail();
            Transform.Rotation = Quaternion.Identity;
            return;
        }
        // what lay below it in this very step counts, even if it has hopped over a bump
        if (isSwimmingActive() || (desiresClimbing ? !isClimbingActive() : !anyOnGround && stepsSinceLastGrounded > 0 && maxAirJumps == 0)) return;

        setDesiresClimbingState(false);
        desiredJump = true;
    }

    public override void inputHoldOrReleaseBrake(bool holdingButton)
    {
        // whoever lets go in the air has let go
        if (!holdingButton || IsSteered && anyOnGround) braking = holdingButton;
    }

    public void inputSetClimbState(bool state)
    {
        if (!IsSteered || !useClimbEnabled || isSwimmingActive()) return;

        setDesiresClimbingState(state);
        if (state && usingBoost) ShowBoost(false);
    }

    public void inputToggleClimbState() => inputSetClimbState(!desiresClimbing);

    public void setDesiresClimbingState(bool state)
    {
        desiresClimbing = state;
        mainVehicleGravityControl?.setGravityForcePausedState(state);
    }

    void Jump()
    {
        Vector3 way;
        if (isOnGround()) way = contactNormal;
        else if (isOnSteep()) (way, jumpPhase) = (steepNormal.Normalized, 0);
        else
        {
            // whoever has rolled off an edge has used up the jump from the ground
            int jumps = Math.Max(jumpPhase, 1);
            if (maxAirJumps < 1 || jumps > maxAirJumps) return;

            (way, jumpPhase) = (contactNormal, jumps);
        }
        stepsSinceLastJump = 0;
        jumpPhase++;
        lastTimeJump = Time.Now;
        way = (way + upAxis).Normalized;
        float speed = MathF.Sqrt(2 * Gravity.Length() * vehicleControllerSettings.jumpPower) * MathF.Max(0, 1 - submergence / swimThreshold);
        velocity += way * MathF.Max(0, speed - MathF.Max(0, Vector3.Dot(velocity, way)));
    }
}
