/*
 * Steers the animator's look-at direction and its head and body weights on each pass of
 * updateOnAnimatorIKState. If playerCanLook agrees and nothing pauses it, Look asks WhatToLookAt
 * for a point and its weights, moves the current weights and direction a step towards them, and
 * hands the result to the animator. Otherwise the weights sink to 0, and Look goes on only while
 * useSmoothHeadTrackDisable asks for a gentle way back. Direction and weights carry over from pass
 * to pass, which is what makes the movement smooth.
 */
namespace Qorvel;

/// <summary>Turns a character's head and body towards what it looks at: the nearest thing worth a look, or the camera's direction.</summary>
public partial class headTrack : OnAnimatorIKComponent
{
    static readonly int lowHands = Animator.Hash(IKSystem.LowHands);

    public bool headTrackEnabled = true;
    public Animator animator;
    public playerController playerControllerManager;
    public playerCamera playerCameraManager;
    public IKSystem IKManager;
    public Transform head;

    /// <summary>Leaves out what lies outside the ranges.</summary>
    public bool useHeadRangeRotation = true;
    // degrees up and down, and to both sides
    public Vector2 rangeAngleX = new(-90, 90);
    public Vector2 rangeAngleY = new(-90, 90);
    public float headWeight = 1;
    public float bodyWeight = .4f;
    // the share of the way for each second
    public float rotationSpeed = 3;
    public float weightChangeSpeed = 2;
    public bool headTrackActiveWhileAiming;

    /// <summary>While paused, the head turns back instead of jerking.</summary>
    [RunTime] public bool useSmoothHeadTrackDisable;
    [RunTime] public bool externalHeadTrackPauseActive;
    [RunTime] public bool fullBodyAwarenessActive;
    [RunTime] public float currentHeadWeight, currentBodyWeight;

    /// <summary>There is nothing to look at, and the head has come to rest.</summary>
    bool headTrackPaused;
    float headHeight;
    Vector3 currentDirectionToLook;
    float looksAwayUntil;

    Vector3 HeadPosition => Transform.Position + headHeight * Transform.Up;

    protected override void OnStart()
    {
        if (head == null) head = animator?.GetBone(Bone.Head);
        // Measured once at the start. HeadPosition builds on this height and the character's own
        // place, so the animated movement of the head doesn't feed back into the direction it
        // looks in.
        if (head != null) headHeight = Vector3.Distance(Transform.Position, head.Position);
        currentDirectionToLook = Transform.Forward;
        StartCameraTarget();
    }

    public override void updateOnAnimatorIKState()
    {
        if (!headTrackEnabled || playerControllerManager is null) return;

        if (lookInOppositeDirectionOutOfRange && !fullBodyAwarenessActive) TurnOppositeTarget();
        if (!headTrackPaused && !externalHeadTrackPauseActive && !playerControllerManager.firstPersonActive && playerCanLook())
        {
            Look();
            // Comes to rest only at a weight of exactly 0, which Nearer makes reachable. An empty
            // list alone isn't enough, or the head would stop halfway on its way back.
            headTrackPaused = currentHeadWeight == 0 && lookTargetList.Count == 0 && !lookInCameraDirection;
            return;
        }

        // The weights sink even when nothing is handed to the animator, so that looking starts
        // again from a low weight and not with a jerk.
        LerpWeights(0, 0);
        if (!useSmoothHeadTrackDisable) return;

        Look(away: true);
        // Clears itself once both weights are 0, so the way back ends without anyone having to
        // switch it off.
        useSmoothHeadTrackDisable = currentHeadWeight != 0 || currentBodyWeight != 0;
    }

    public bool isHeadTrackEnabled() => headTrackEnabled;
    public void setHeadTrackEnabledState(bool state) => headTrackEnabled = state;
    public void setHeadTrackActiveWhileAimingState(bool state) => headTrackActiveWhileAiming = state;
    public void setHeadWeight(float newValue) => headWeight = newValue;
    public void setBodyWeight(float newValue) => bodyWeight = newValue;
    public void setHeadTransform(Transform newHead) => head = newHead;
    /// <summary>
    /// Sets both flags at once: the first stops the looking, the second lets the head turn back
    /// gently. setExternalHeadTrackPauseActiveState alone pauses without that.
    /// </summary>
    public void setHeadTrackSmoothPauseState(bool state) => externalHeadTrackPauseActive = useSmoothHeadTrackDisable = state;
    public void setExternalHeadTrackPauseActiveState(bool state) => externalHeadTrackPauseActive = state;
    public void setSmoothHeadTrackDisableState(bool state) => useSmoothHeadTrackDisable = state;
    /// <summary>
    /// A call at 10 with a duration of 2 makes playerCanLook refuse until 12. A later call replaces
    /// the end, even with an earlier one.
    /// </summary>
    public void setPauseCanLookStateWithDuration(float newDuration) => looksAwayUntil = Time.Now + newDuration;
    public void stopSetPauseCanLookStateWithDurationCoroutine() => looksAwayUntil = 0;

    public void setFullBodyAwarenessActiveState(bool state)
    {
        fullBodyAwarenessActive = state;
        if (!state && lookTargetList.Count > 0) headTrackPaused = false;
    }

    /// <summary>Neither weapons nor vehicles nor others need the head.</summary>
    public bool playerCanLook()
    {
        var who = playerControllerManager;
        if (who is null || !who.headTrackCanBeUsed || who.driving || Time.Now < looksAwayUntil) return false;

        bool headIsFree = IKManager == null || IKManager.currentHeadWeight == 0, keepsWeapon = who.checkToKeepWeaponAfterAimingWeaponFromShooting;
        // Settles the cases without aiming where gravity is off (no) or the IK leaves the head
        // alone (yes). Beyond this line he is aiming, or the IK holds the head under normal
        // gravity.
        if (!who.playerIsAiming && (who.zeroGravityModeOn || headIsFree)) return !who.zeroGravityModeOn;

        // Any one of three is enough. For example, one who aims with a free head and keeps his
        // weapon afterwards may look even with headTrackActiveWhileAiming off.
        return !keepsWeapon && !who.hasToLookInCameraDirectionOnFreeFire()
            || who.playerIsAiming && (headTrackActiveWhileAiming || headIsFree && keepsWeapon)
            || fullBodyAwarenessActive && who.isPlayerUsingWeapons();
    }

    /// <param name="away">Only goes on with turning back.</param>
    void Look(bool away = false)
    {
        // Without a point to look at, the wanted direction stays straight ahead, so the head
        // swings back to the front while its weight sinks.
        Vector3 ahead = Transform.Forward, wanted = ahead;
        var (target, headGoal, bodyGoal) = away ? default : WhatToLookAt();
        if (target is { } point) wanted = point - HeadPosition;
        if (!away) LerpWeights(headGoal, bodyGoal);

        // At 60 frames a second and a speed of 3, each frame covers 0.05 of the way that is left.
        // With full body awareness the direction is taken over at once.
        currentDirectionToLook = fullBodyAwarenessActive ? wanted : Vector3.Blend(currentDirectionToLook, wanted, Time.FrameTime * rotationSpeed);
        // whoever bends for something looks at that
        float bent = fullBodyAwarenessActive ? 0 : animator.GetFloat(lowHands);
        // A lowHands value of 0.25 leaves three quarters of the head's weight, and 1 leaves none.
        // currentHeadWeight itself stays as it is, so the look returns as the value falls.
        animator.SetLookAtWeight(currentHeadWeight * (1 - bent), currentBodyWeight);
        animator.SetLookAtPosition(HeadPosition + currentDirectionToLook);
    }

    (Vector3? Point, float Head, float Body) WhatToLookAt()
    {
        ChooseTarget();
        // Only the chosen target is tried. If it is hidden or out of range, the camera's point
        // takes its place, and without one the default gives no point and two goals of 0.
        if (currentLookTarget != null && currentLookTarget.lookTargetVisible(HeadPosition, obstacleLayer))
        {
            var point = currentLookTarget.getLookPositon();
            if (!useHeadRangeRotation || IsInRange(point - HeadPosition, rangeAngleX, rangeAngleY)) return (point, headWeight, bodyWeight);
        }
        return CameraPoint() is { } ahead ? (ahead, cameraHeadWeight, cameraBodyWeight) : default;
    }

    bool IsInRange(Vector3 direction, Vector2 upAndDown, Vector2 aside)
    {
        // Both angles start from the character's forward, not from the head, so the allowed ranges
        // turn with his body.
        float vertical = Vector3.SignedAngle(Transform.Forward, direction, Transform.Right),
            horizontal = Vector3.SignedAngle(Transform.Forward, direction, Transform.Up);
        return vertical >= upAndDown.X && MathF.Abs(vertical) <= upAndDown.Y && horizontal >= aside.X && MathF.Abs(horizontal) <= aside.Y;
    }

    void LerpWeights(float headGoal, float bodyGoal)
    {
        currentHeadWeight = Nearer(currentHeadWeight, headGoal);
        currentBodyWeight = Nearer(currentBodyWeight, bodyGoal);
    }

    float Nearer(float weight, float goal)
    {
        weight = Maths.Lerp(weight, goal, weightChangeSpeed * Time.FrameTime);
        // A lerp only ever covers a share of the way and would creep towards its goal. Snapping
        // within 0.001 turns 0.0009 into a true 0, which the comparisons with 0 elsewhere rely on.
        return MathF.Abs(weight - goal) < .001f ? goal : weight;
    }
}
