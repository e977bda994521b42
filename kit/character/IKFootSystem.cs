namespace Qorvel;

/// <summary>Keeps a character's feet on uneven ground: lifts and tilts the one that would sink in, and lowers the hips until the other reaches down.</summary>
public class IKFootSystem : OnAnimatorIKComponent
{
    /// <summary>Two surfaces that differ by less are level.</summary>
    const float Level = .02f;
    /// <summary>Metres above the ground from which on a foot only swings, and the hips don't wait for it.</summary>
    const float Swinging = .1f;

    public bool IKFootSystemEnabled = true;
    public playerController playerControllerManager;
    public Animator mainAnimator;
    public Transform hips;
    /// <summary>What feet stand on.</summary>
    public int layerMask;
    /// <summary>The left and the right one; an animated body's own when empty.</summary>
    public List<legInfo> legInfoList = [];

    // a second, by which a foot takes to the ground and lets go of it
    public float IKWeightEnabledSpeed = 10;
    public float IKWeightDisabledSpeed = 2;
    /// <summary>Metres that stay between sole and ground.</summary>
    public float extraFootOffset = .005f;
    /// <summary>The share of the way for each second.</summary>
    public float hipsMovementSpeed = 1.2f;
    // metres by which the hips may come down, at most and at least, standing and moving
    public float hipsPositionUpClampAmount = .2f;
    public float hipsPositionDownClampAmount = -.2f;
    public float hipsPositionUpMovingClampAmount = .2f;
    public float hipsPositionDownMovingClampAmount = -.2f;

    [RunTime] public bool IKFootPaused;
    /// <summary>How far the hips have come down.</summary>
    [RunTime] public float currentHipsOffset;

    public class legInfo
    {
        public string Name;
        public LimbGoal IKGoal;
        public Transform lowerLeg, foot, toes;
        /// <summary>Metres from the sole to the foot's joint; else as the bones stand at first.</summary>
        public bool useCustomOffset;
        public float customOffset;
        /// <summary>Metres from the sole to the knee.</summary>
        public bool useCustomMaxLegLength;
        public float customMaxLegLength;

        [RunTime] public float IKWeight;
        [RunTime] public float offset, maxLegLength;
        [RunTime] public Vector3 surfaceNormal;
        /// <summary>Metres above the character's own place; null for none in reach.</summary>
        [RunTime] public float? surfaceHeight;
    }

    /// <summary>The animation has just put the hips where they belong; a body that nobody sees may keep those of before.</summary>
    bool justPosed;

    Transform Root => mainAnimator.Transform;

    protected override void OnStart()
    {
        if ((hips == null || legInfoList.Count == 0) && this.Lacks(mainAnimator)) return;

        if (hips == null) hips = mainAnimator.GetBone(Bone.Hips);
        if (legInfoList.Count == 0) legInfoList = [Leg(LimbGoal.LeftFoot, Bone.LeftLowerLeg), Leg(LimbGoal.RightFoot, Bone.RightLowerLeg)];
        // machines and beasts stand on other legs
        legInfoList.RemoveAll(leg => leg.lowerLeg == null || leg.foot == null);
        foreach (var leg in legInfoList)
        {
            if (leg.toes == null) leg.toes = leg.foot;
            leg.offset = leg.useCustomOffset ? leg.customOffset : HeightOf(leg.foot);
            leg.maxLegLength = leg.useCustomMaxLegLength ? leg.customMaxLegLength : HeightOf(leg.lowerLeg);
        }
    }

    /// <remarks>After the camera in the character's own head has been placed nothing below it may move.</remarks>
    protected override void OnAfterFrame()
    {
        if (justPosed && currentHipsOffset != 0 && MovesHips && hips != null) hips.Position -= Root.Up * currentHipsOffset;
        justPosed = false;
    }

    public override void updateOnAnimatorIKState()
    {
        justPosed = IKFootSystemEnabled && CanUseFeet();
        if (!justPosed) return;

        float lower = 0;
        bool isLevel = true;
        foreach (var leg in legInfoList)
        {
            FindSurface(leg);
            if (leg.surfaceHeight is not { } height) continue;

            isLevel &= MathF.Abs(height) < Level && Vector3.Dot(leg.surfaceNormal, Root.Up) > .9999f;
            if (HeightOf(mainAnimator.GetIkPosition(leg.IKGoal)) - leg.offset < Swinging) lower = MathF.Max(lower, -height);
        }

        bool rests = IKFootPaused || isLevel, moves = playerControllerManager.isPlayerMoving(0);
        lower = Math.Clamp(lower, moves ? hipsPositionDownMovingClampAmount : hipsPositionDownClampAmount,
            moves ? hipsPositionUpMovingClampAmount : hipsPositionUpClampAmount);
        currentHipsOffset = MovesHips ? Maths.Lerp(currentHipsOffset, rests ? 0 : lower, hipsMovementSpeed * Time.FrameTime) : 0;
        if (currentHipsOffset < 1e-4f) currentHipsOffset = 0;
        foreach (var leg in legInfoList) Place(leg, rests);
    }

    public void setIKFootPausedState(bool state) => IKFootPaused = state;
    public void setIKFootSystemEnabledState(bool state) => IKFootSystemEnabled = state;

    public void setLegsInfo(Transform newHips, Transform rightLowerLeg, Transform leftLowerLeg, Transform rightFoot, Transform leftFoot,
        Transform rightToes, Transform leftToes)
    {
        hips = newHips;
        foreach (var leg in legInfoList)
            (leg.lowerLeg, leg.foot, leg.toes) = leg.IKGoal == LimbGoal.RightFoot ? (rightLowerLeg, rightFoot, rightToes) : (leftLowerLeg, leftFoot, leftToes);
    }

    bool MovesHips => !playerControllerManager.fullBodyAwarenessActive;

    bool CanUseFeet()
    {
        var who = playerControllerManager;
        return who is not null
            && !(who.isDead || who.driving || who.firstPersonActive || who.externalControlBehaviorForAirTypeActive || who.usingJetpack || who.flyModeActive
                || who.swimModeActive)
            && (who.playerOnGround || !who.isPlayerOnFFOrZeroGravityModeOn());
    }

    legInfo Leg(LimbGoal goal, Bone lowerLeg) => new()
    {
        Name = goal.ToString(), IKGoal = goal,
        lowerLeg = mainAnimator.GetBone(lowerLeg), foot = mainAnimator.GetBone(lowerLeg + 2),
        toes = mainAnimator.GetBone(goal == LimbGoal.LeftFoot ? Bone.LeftToes : Bone.RightToes),
    };

    float HeightOf(Transform bone) => HeightOf(bone.Position);
    float HeightOf(Vector3 point) => Vector3.Dot(point - Root.Position, Root.Up);

    /// <summary>Below the foot, or nearer below the toes where those stand on something level, such as the next step.</summary>
    void FindSurface(legInfo leg)
    {
        leg.surfaceHeight = null;
        if (!playerControllerManager.playerOnGround) return;

        if (Below(mainAnimator.GetIkPosition(leg.IKGoal), out var surface)) (leg.surfaceHeight, leg.surfaceNormal) = (HeightOf(surface.Point), surface.Normal);
        if (Below(leg.toes.Position, out surface) && surface.Normal.Same(Root.Up) && !(HeightOf(surface.Point) <= leg.surfaceHeight))
            (leg.surfaceHeight, leg.surfaceNormal) = (HeightOf(surface.Point), surface.Normal);

        bool Below(Vector3 point, out Hit hit) =>
            Physics.Ray(point + Root.Up * (leg.maxLegLength - HeightOf(point)), -Root.Up, out hit, leg.maxLegLength * 2, layerMask, triggers: false);
    }

    void Place(legInfo leg, bool rests)
    {
        var foot = mainAnimator.GetIkPosition(leg.IKGoal);
        float needed = leg.surfaceHeight is { } height ? height + leg.offset + extraFootOffset + currentHipsOffset - HeightOf(foot) : 0;
        bool sinks = needed > 0 && !rests;
        leg.IKWeight = Maths.MoveTowards(leg.IKWeight, sinks ? 1 : 0, (sinks ? IKWeightEnabledSpeed : IKWeightDisabledSpeed) * Time.FrameTime);
        if (!sinks) return;

        mainAnimator.SetIkPosition(leg.IKGoal, foot + Root.Up * needed);
        mainAnimator.SetIkRotation(leg.IKGoal, Quaternion.Between(Root.Up, leg.surfaceNormal) * mainAnimator.GetIkRotation(leg.IKGoal));
        mainAnimator.SetIkPositionWeight(leg.IKGoal, leg.IKWeight);
        mainAnimator.SetIkRotationWeight(leg.IKGoal, leg.IKWeight);
    }
}
