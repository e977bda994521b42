/*
 * Moves the limbs and tilts the body while a named floating state is on. setIKBodyState picks the
 * state and starts or ends it; HoldBody then fades each limb's weight, lets Drift move its target,
 * passes both to Set and turns IKBodyCOM by the input. An ending takes time: IKBodyInfoActive
 * stays up until the weights are back at 0. HoldBody and its helpers read currentIKBodyInfoState,
 * so setIKBodyState must have found a state first.
 */
namespace Qorvel;

/// <summary>How the limbs drift while the body floats, flies or hangs from a jetpack.</summary>
public partial class IKSystem
{
    public List<IKBodyInfoState> IKBodyInfoStateList = [];
    /// <summary>The body's middle, tilted by the way it flies.</summary>
    public Transform IKBodyCOM;

    [RunTime] public bool IKBodyPaused;
    [RunTime] public bool IKBodyInfoActive;

    /// <summary>The limbs are on their way back to the animation.</summary>
    bool disablingIKBodyInfoActive;
    IKBodyInfoState currentIKBodyInfoState;
    float lastTimeIkBodyStateActive;
    Routine bodyRotationCoroutine;

    public void setIKBodyPausedState(bool state) => IKBodyPaused = state;
    public bool isIKBodyPaused() => IKBodyPaused;
    public Transform getIKBodyCOM() => IKBodyCOM;

    /// <summary>
    /// Of several states with the same name the last one counts. An unknown name leaves the current
    /// state in place, so the call starts or ends that one.
    /// </summary>
    public void setIKBodyState(bool state, string IKBodyStateName)
    {
        foreach (var info in IKBodyInfoStateList)
            if (info.Name == IKBodyStateName) currentIKBodyInfoState = info;
        if (currentIKBodyInfoState == null) return;

        // Read before the flag is raised: a limb still fading out when a state starts again goes
        // on from the weight it has, without a jump.
        bool wasActive = IKBodyInfoActive;
        IKBodyInfoActive |= state;
        disablingIKBodyInfoActive = !state;
        lastTimeIkBodyStateActive = Time.Now;
        foreach (var limb in currentIKBodyInfoState.IKBodyInfoList)
        {
            limb.bodyPartBusy = !state || limb.isHand && usingHands;
            if (!state || limb.targetToFollow == null) continue;
            // left over from a state that was ended at once
            if (!wasActive) limb.currentIKWeight = 0;

            // The resting place is taken only once; taken at each start, it would include the last
            // shift and drift, and the target would wander off.
            limb.originalPosition ??= limb.targetToFollow.LocalPosition;
            limb.targetToFollow.LocalPosition = limb.originalPosition.Value + new Vector3(0, currentIKBodyInfoState.extraVerticalPositionAtStartMultiplier, 0);
            limb.posTargetY = currentIKBodyInfoState.extraVerticalPositionAtStart;
        }
        // HoldBody doesn't tilt during an ending and may be done with the limbs before the body is
        // upright, so a routine of its own turns it back.
        if (!state) StartRoutine(ref bodyRotationCoroutine, StandUpright(currentIKBodyInfoState.IKBodyCOMRotationSpeed));
    }

    void HoldBody()
    {
        if (!isThirdPersonView)
        {
            if (IKBodyCOM != null) IKBodyCOM.LocalRotation = Quaternion.Identity;
            return;
        }
        // On the ground the limbs keep their weights and only the body is turned upright. An
        // ending goes on past this, or its weights would never get to 0 here.
        if (playerControllerManager.playerOnGround && !disablingIKBodyInfoActive)
        {
            Tilt(Vector3.Zero, currentIKBodyInfoState.IKBodyCOMRotationSpeed);
            return;
        }

        bool paused = playerControllerManager.actionActive || IKBodyPaused || disablingIKBodyInfoActive, held = false;
        foreach (var limb in currentIKBodyInfoState.IKBodyInfoList)
        {
            if (!limb.IKBodyPartEnabled || limb.targetToFollow == null) continue;

            limb.bodyPartBusy = paused || limb.isHand && usingHands;
            // Weight per second: at 3, a limb that gets busy at full weight is free after a third
            // of a second. When the whole state ends, each limb goes at its own speed.
            float speed = limb.bodyPartBusy && !disablingIKBodyInfoActive ? currentIKBodyInfoState.busyBodyPartWeightLerpSpeed : limb.weightLerpSpeed;
            limb.currentIKWeight = Maths.MoveTowards(limb.currentIKWeight, limb.bodyPartBusy ? 0 : 1, Time.FrameTime * speed);
            if (!limb.bodyPartBusy) Drift(limb);
            if (limb.currentIKWeight == 0) continue;

            held = true;
            if (limb.useIKHint) Set(limb.IKHint, limb.targetToFollow.Position, limb.currentIKWeight);
            else Set(limb.IKGoal, limb.targetToFollow.Position, limb.targetToFollow.Rotation, limb.currentIKWeight);
        }

        // Over once no limb has weight left; disabled limbs and those without a target don't
        // count.
        if (!disablingIKBodyInfoActive) TiltByInput();
        else if (!held) IKBodyInfoActive = disablingIKBodyInfoActive = false;
    }

    /// <summary>Up and down like something in water, and a little behind the movement.</summary>
    void Drift(IKBodyInfo limb)
    {
        var input = playerControllerManager.axisValues;
        float rate = input == Vector2.Zero ? limb.limbVerticalMovementSpeed : limb.slowLimbVerticalMovementSpeed;
        // Until the delay is over, the height from the start only sinks: with the defaults from .5
        // to about .41 in one second. Then the wave takes over, and the blend below softens the
        // step.
        if (Time.Now > lastTimeIkBodyStateActive + currentIKBodyInfoState.delayForVerticalMovement)
            limb.posTargetY = limb.limbMovementAmount * (limb.useSin ? MathF.Sin(Time.Now * rate) : MathF.Cos(Time.Now * rate));
        else limb.posTargetY = Maths.Lerp(limb.posTargetY, 0, Time.FrameTime / MathF.Max(currentIKBodyInfoState.verticalMovementTransitionSpeed, 1e-4f));

        var goal = playerControllerManager.isPlayerMovingOn3dWorld()
            ? new Vector3(-input.X, limb.posTargetY, -input.Y)
            : new Vector3(0, limb.posTargetY - input.Y / 8, -MathF.Abs(input.X));
        // The limits' Y holds for Z. Full input to the side asks for -1 in the 3D case, which
        // limits of -.3 and .3 cut to -.3. Limits left at 0 allow no movement on that axis; the
        // height has none.
        goal.X = MathF.Max(limb.minClampPosition.X, MathF.Min(goal.X, limb.maxClampPosition.X));
        goal.Z = MathF.Max(limb.minClampPosition.Y, MathF.Min(goal.Z, limb.maxClampPosition.Y));
        limb.targetToFollow.LocalPosition = Vector3.Blend(limb.targetToFollow.LocalPosition, limb.originalPosition.GetValueOrDefault() + goal,
            Time.FrameTime * limb.limbsMovementSpeed);
    }

    void TiltByInput()
    {
        var state = currentIKBodyInfoState;
        bool fast = state.increaseRotationAmountWhenHigherSpeed && playerControllerManager.movementSpeedIncreased;
        var (aside, ahead, speed) = fast
            ? (state.increasedIKBodyCOMRotationAmountX, state.increasedIKBodyComRotationAmountY, state.increasedIKBodyCOMRotationSpeed)
            : (state.IKBodyCOMRotationAmountX, state.IKBodyComRotationAmountY, state.IKBodyCOMRotationSpeed);
        var input = weaponsManager != null && weaponsManager.isUsingWeapons() ? default : playerControllerManager.axisValues;
        // With both amounts at 20, input (1, .5) gives 10 degrees about X and 20 about Z in the 3D
        // case, else (.5 - 1) * 20 = -10 about X alone.
        Tilt(playerControllerManager.isPlayerMovingOn3dWorld() ? new(input.Y * ahead, 0, input.X * aside) : new((input.Y - MathF.Abs(input.X)) * aside, 0, 0),
            speed);
    }

    void Tilt(Vector3 angles, float speed)
    {
        if (IKBodyCOM != null) IKBodyCOM.LocalRotation = Quaternion.Blend(IKBodyCOM.LocalRotation, Quaternion.Euler(angles), Time.FrameTime * speed);
    }

    /// <summary>
    /// The share grows by the frame and is taken of the turn still left, until it gets to 1: after
    /// half a second at speed 2. The speed has to be above 0, or the loop doesn't end.
    /// </summary>
    IEnumerator<Wait> StandUpright(float speed)
    {
        for (float share = 0; share < 1 && IKBodyCOM != null;)
        {
            share += Time.FrameTime * speed;
            IKBodyCOM.LocalRotation = Quaternion.Blend(IKBodyCOM.LocalRotation, Quaternion.Identity, share);
            yield return Wait.Frame;
        }
    }

    public class IKBodyInfoState
    {
        public string Name = "";
        public List<IKBodyInfo> IKBodyInfoList = [];
        // degrees by which the body tilts at full input
        public float IKBodyCOMRotationAmountX = 20;
        public float IKBodyComRotationAmountY = 20;
        public float IKBodyCOMRotationSpeed = 2;
        public bool increaseRotationAmountWhenHigherSpeed;
        public float increasedIKBodyCOMRotationAmountX = 20;
        public float increasedIKBodyComRotationAmountY = 20;
        public float increasedIKBodyCOMRotationSpeed = 2;
        public float busyBodyPartWeightLerpSpeed = 3;
        public float delayForVerticalMovement = 1;
        /// <summary>Seconds over which the height from which the limbs start is lost.</summary>
        public float verticalMovementTransitionSpeed = 5;
        public float extraVerticalPositionAtStart = .5f;
        public float extraVerticalPositionAtStartMultiplier = .5f;
    }

    public class IKBodyInfo
    {
        public string Name = "";
        public bool IKBodyPartEnabled = true;
        /// <summary>Hangs on the body; the limb follows it.</summary>
        public Transform targetToFollow;
        public LimbGoal IKGoal;
        public bool isHand;
        /// <summary>Moves a knee or an elbow instead.</summary>
        public bool useIKHint;
        public LimbHint IKHint;
        /// <summary>
        /// Weight per second, both coming and going at the end of a state; at 0 the weight doesn't
        /// move.
        /// </summary>
        public float weightLerpSpeed;
        public bool useSin = true;
        public float limbsMovementSpeed;
        public float limbMovementAmount;
        /// <summary>
        /// Radians per second without input: 2 makes a full wave in about 3.1 seconds.
        /// </summary>
        public float limbVerticalMovementSpeed;
        public float slowLimbVerticalMovementSpeed = .2f;
        // to the side, and ahead
        public Vector2 minClampPosition;
        public Vector2 maxClampPosition;

        /// <summary>Given back to the animation.</summary>
        [RunTime] public bool bodyPartBusy;
        [RunTime] public float currentIKWeight, posTargetY;
        [RunTime] public Vector3? originalPosition;
    }
}
