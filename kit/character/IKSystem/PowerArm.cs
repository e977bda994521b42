/*
 * Stretches one arm out, shortens it before a wall and turns the head to a target, with weights
 * that rise and sink over time. changeArmSide picks the arm and puts the hand's target in place,
 * changeArmState starts the rise or fall, and ReachWithPower carries it on in the IK pass until
 * the weight is 0. Recoil runs beside it as a routine and pushes the same distance, currentDist.
 * The look has a weight of its own, which LookAlongPower moves once setHeadLookState has switched
 * it on.
 */
namespace Qorvel;

/// <summary>The arm that is stretched out to use a power, and the look that goes with it.</summary>
public partial class IKSystem
{
    public enum aimMode { hands, weapons }

    /// <summary>What the stretched hand stops at.</summary>
    public int layer;
    /// <summary>Of the arm's rise, a second.</summary>
    public float IKSpeed;
    public Transform rightHandIKPos;
    public Transform leftHandIKPos;
    /// <summary>Moved to whichever side reaches out; its distance from the shoulder is its height.</summary>
    public Transform currentHandIKPos;
    public Transform rightElbowIKPos;
    public Transform leftElbowIKPos;
    public Transform currentElbowIKPos;
    /// <summary>How much of the head and the body turn to what a fire weapon is aimed at.</summary>
    public float fireWeaponsHeadWeight = 1, fireWeaponsBodyWeight;

    [RunTime] public aimMode currentAimMode;
    [RunTime] public float currentHeadWeight, headWeightTarget;

    const float NearestHand = .1f, Reach = 3;

    /// <summary>
    /// Shared with HangOnLine; while a line is held, changeArmState keeps the target at 1, so a
    /// call to lower the arm doesn't loosen the hands.
    /// </summary>
    float IKWeight, IKWeightTargetValue;
    LimbGoal currentHand;
    LimbHint currenElbow;
    /// <summary>
    /// Along the local Y of currentHandIKPos: where the hand rests, where a wall lets it go, and
    /// where it is now.
    /// </summary>
    float originalDist, hitDist, currentDist;
    Routine powerHandRecoil;
    bool headLookStateEnabled, disableHeadLookState;
    float headLookSpeed;
    Transform headLookTarget;

    public void setCurrentAimModeType(string newAimModeTypeName) => currentAimMode = newAimModeTypeName switch
    {
        "Weapons" => aimMode.weapons,
        "Powers" => aimMode.hands,
        _ => currentAimMode,
    };

    /// <param name="value">1 to stretch the arm out, 0 to let it sink.</param>
    public void changeArmState(float value) => (usingArms, IKWeightTargetValue) = (currentAimMode != aimMode.weapons, usingZipline ? 1 : value);

    public void disableArmsState()
    {
        usingArms = false;
        IKWeight = IKWeightTargetValue = 0;
    }

    /// <param name="value">True for the right arm.</param>
    public void changeArmSide(bool value)
    {
        (currentHand, currenElbow) = value ? (LimbGoal.RightHand, LimbHint.RightElbow) : (LimbGoal.LeftHand, LimbHint.LeftElbow);
        Transform hand = value ? rightHandIKPos : leftHandIKPos, elbow = value ? rightElbowIKPos : leftElbowIKPos;
        if (currentElbowIKPos != null && elbow != null) currentElbowIKPos.Position = elbow.Position;
        if (currentHandIKPos == null || hand == null) return;

        currentHandIKPos.SetPose(hand.Position, hand.Rotation);
        // All three start equal, so the newly chosen hand doesn't slide in from the other's
        // distance.
        originalDist = currentDist = hitDist = currentHandIKPos.LocalPosition.Y;
    }

    public void startRecoil(float recoilSpeed, float recoilAmount) => StartRoutine(ref powerHandRecoil, Recoil(recoilSpeed, recoilAmount));

    /// <summary>Turns the head to where the power points, or slowly back.</summary>
    public void setHeadLookState(bool state, float newHeadLookSpeed, Transform newHeadLookTarget)
    {
        // Switching off leaves the flag up: LookAlongPower has to bring the weight down to 0
        // before it clears it.
        headLookStateEnabled |= state;
        headWeightTarget = state ? 1 : 0;
        disableHeadLookState = !state;
        headLookSpeed = newHeadLookSpeed;
        headLookTarget = newHeadLookTarget;
    }

    public void disableIKWeight() => currentHeadWeight = headWeightTarget = 0;
    public float getHeadWeight() => currentHeadWeight;
    public void setFireWeaponsHeadWeight(float newValue) => fireWeaponsHeadWeight = newValue;

    void ReachWithPower()
    {
        IKWeight = Maths.MoveTowards(IKWeight, IKWeightTargetValue, Time.FrameTime * IKSpeed);
        // The arm stays in use while it sinks, and is given back in the pass in which the weight
        // comes to 0.
        usingArms = IKWeight > 0;
        if (!usingArms || currentHandIKPos == null) return;

        // With a rest distance of .6, a wall at .35 gives .35, one at .04 gives .1 and one at 2
        // gives .6. A trigger leaves the last goal as it was.
        if (!Physics.Ray(currentHandIKPos.Position, Transform.Forward, out var wall, Reach, layer)) hitDist = originalDist;
        else if (!wall.Collider.IsTrigger) hitDist = MathF.Max(NearestHand, MathF.Min(wall.Distance, originalDist));
        currentDist = Maths.Lerp(currentDist, hitDist, Time.FrameTime * IKSpeed);
        currentHandIKPos.LocalPosition = currentHandIKPos.LocalPosition.WithY(currentDist);
        // A held weapon has the hand; here just the target and its distance are kept up to date.
        if (usingWeapons) return;

        Set(currentHand, currentHandIKPos.Position, currentHandIKPos.Rotation, IKWeight);
        if (currentElbowIKPos != null) Set(currenElbow, currentElbowIKPos.Position, IKWeight);
    }

    void LookAlongPower()
    {
        // The end is tested before the weight moves, so the animator has been given a 0 before the
        // look stops.
        if (!disableHeadLookState) headWeightTarget = powersManager != null && powersManager.aimingInThirdPerson ? 1 : 0;
        else if (headWeightTarget == 0 && currentHeadWeight == 0) headLookStateEnabled = false;

        currentHeadWeight = Maths.MoveTowards(currentHeadWeight, headWeightTarget, Time.FrameTime * headLookSpeed);
        if (headLookTarget == null) return;

        animator.SetLookAtWeight(1, 0, currentHeadWeight);
        animator.SetLookAtPosition(headLookTarget.Position);
    }

    IEnumerator<Wait> Recoil(float speed, float amount)
    {
        // From a rest of .6 and an amount of .2 the goals are .4 and then .6. ReachWithPower pulls
        // at the same distance meanwhile.
        float rest = currentDist;
        foreach (float goal in (float[])[rest - amount, rest])
            for (float share = 0; share < 1;)
            {
                share += Time.FrameTime * speed;
                currentDist = Maths.Lerp(currentDist, goal, share);
                yield return Wait.Frame;
            }
    }

    void Set(LimbGoal limb, Vector3 position, Quaternion rotation, float weight)
    {
        animator.SetIkPositionWeight(limb, weight);
        animator.SetIkRotationWeight(limb, weight);
        animator.SetIkPosition(limb, position);
        animator.SetIkRotation(limb, rotation);
    }

    void Set(LimbHint joint, Vector3 position, float weight)
    {
        animator.SetIkHintPositionWeight(joint, weight);
        animator.SetIkHintPosition(joint, position);
    }
}
