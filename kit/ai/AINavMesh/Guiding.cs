/*
 * Walks ahead of the partner to a fixed place and fades out its own steps while the partner lags
 * behind. moveNavMesh hands its direction to WaitForGuidedPartner, which passes it on, slows it
 * down, or makes the partner the target in order to fetch it. LeadOnToGuidePlace puts the place
 * back as the target when something else has taken over, except during such a fetch. An attack
 * suspends guiding without clearing its state.
 */
namespace Qorvel;

/// <summary>Leading the partner to a place, and waiting for it on the way.</summary>
public partial class AINavMesh
{
    public float maxDistanceToPartnerWhenGuidingHim = 10;
    public float targetToGuideOutOfRangeLerpSpeed = 10;
    /// <summary>Whoever fell behind has to come so much nearer before the character walks on.</summary>
    public float distanceOffsetToSetGuideBackToRange = 1;
    public bool returnToTargetToGuideWhenOutOfRange;
    public float maxDistanceToReturnToTargetToGuide;

    [RunTime] public bool guidingPartnerActive, partnerToGuideOnRange, returningToTargetToGuideActive;
    [RunTime] public Transform currentPositionTransformToGuide;

    bool waitingForGuidedPartner;
    Vector3 lastMoveDirection;

    /// <summary>The place to lead to is the present target.</summary>
    public void setGuidingPartnerActiveState(bool state)
    {
        guidingPartnerActive = state;
        waitingForGuidedPartner = returningToTargetToGuideActive = false;
        // Without a target, the place from an earlier call stays in force.
        if (state && currentTarget != null) currentPositionTransformToGuide = currentTarget;
    }

    bool IsGuiding => guidingPartnerActive && !attacking && (targetIsFriendly || targetIsObject);

    void LeadOnToGuidePlace()
    {
        if (IsGuiding && !returningToTargetToGuideActive && currentPositionTransformToGuide != null && currentTarget != currentPositionTransformToGuide)
            setTarget(currentPositionTransformToGuide);
    }

    Vector3 WaitForGuidedPartner(Vector3 direction)
    {
        if (!IsGuiding || !partnerLocated || partner == null) return direction;

        float distance = Vector3.Distance(partner.Position, AITransform.Position);
        if (currentTarget == partner)
        {
            // Fetching ends half a metre beyond the limit: at 10, the character turns back to its
            // place once the partner is nearer than 10.5.
            if (distance >= maxDistanceToPartnerWhenGuidingHim + .5f) return direction;

            returningToTargetToGuideActive = false;
            setTarget(currentPositionTransformToGuide);
            return direction;
        }

        // Range is judged only while not waiting, which keeps the two limits apart: with 10 and 1,
        // waiting starts at 10 and ends below 9. The direction isn't renewed either, so the fade
        // goes on from its last value.
        if (!waitingForGuidedPartner)
        {
            partnerToGuideOnRange = distance < maxDistanceToPartnerWhenGuidingHim;
            lastMoveDirection = direction.Normalized;
        }
        if (!partnerToGuideOnRange)
        {
            direction = lastMoveDirection = Vector3.Blend(lastMoveDirection, default, Time.FrameTime * targetToGuideOutOfRangeLerpSpeed);
            waitingForGuidedPartner = distance >= maxDistanceToPartnerWhenGuidingHim - distanceOffsetToSetGuideBackToRange;
        }
        if (returnToTargetToGuideWhenOutOfRange && distance > maxDistanceToReturnToTargetToGuide)
        {
            returningToTargetToGuideActive = true;
            setTarget(partner);
            lastMoveDirection = default;
        }
        return direction;
    }
}
