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

    public void setGuidingPartnerActiveState(bool state) { }
}
