/*
 * Feels for surfaces with rays on each physics step and eases the hands towards them; the animator
 * update then applies the eased poses. For each hand, Rest sets targets at its side, FindSurface
 * replaces them if the rays hit, and Move brings the current values closer to them. So the plain
 * hand and elbow fields are where a hand should go, and those starting with current are where it
 * is. A current weight of 0 leaves the hand to the animation. Being busy clears the weights at
 * once, unless smoothBusyDisableActive lets them run down first.
 */
namespace Qorvel;

/// <summary>Lets a walking character rest its hands on walls and rails that it passes.</summary>
public class handsOnSurfaceIKSystem : OnAnimatorIKComponent
{
    /// <summary>A hand that reaches less than this is back at rest.</summary>
    const float AtRest = .01f;

    public bool adjustHandsToSurfacesEnabled = true;
    public int layerToAdjustHandsToSurfaces;
    public playerController playerControllerManager;
    public IKSystem IKManager;
    public Animator animator;
    public List<handsToSurfaceInfo> handsToSurfaceInfoList = [];

    /// <summary>
    /// Rate at which a hand's own speed changes between its normal and its walking value.
    /// </summary>
    public float movementSpeedLerpSpeed = 2;
    public float weightLerpSpeed = 6;
    // seconds
    public float waitTimeAfterGroundToCheckSurface = 1.5f;
    public float waitTimeAfterCrouchToCheckSurface = 1.5f;
    /// <summary>Metres along each axis that a hand may be away from a point above the feet.</summary>
    public float maxHandsDistance = 3;
    /// <summary>Whoever moves by more than this, with a hand that reaches by more than the other, takes the hand along at its walking speed.</summary>
    public float minMovingInputToUseWalkSpeed = .5f;
    public float minIKWeightToUseWalkSpeed = .4f;
    /// <summary>
    /// Close combat counts as busy just with this set, while an attack in process counts
    /// regardless.
    /// </summary>
    public bool pauseHandsOnSurfaceIfCloseCombatActive;

    [RunTime] public bool adjustHandsPaused;
    /// <summary>Hands let go smoothly when they are needed elsewhere.</summary>
    [RunTime] public bool smoothBusyDisableActive;
    [RunTime] public bool handsCheckPausedWithDelayActive;
    /// <summary>
    /// Worked out on the physics step and read again by the animator update.
    /// </summary>
    [RunTime] public bool isBusy;

    /// <summary>One hand, with the rays by which it feels its way.</summary>
    public class handsToSurfaceInfo
    {
        public string Name;
        public bool isRightHand;
        public LimbGoal IKGoal;
        public LimbHint IKHint;
        /// <summary>The middle of the rays, about where the shoulder is.</summary>
        public Transform raycastTransform;
        public List<multipleRayInfo> raycastTransformList = [];
        /// <summary>Metres further along the rays.</summary>
        public float handSurfaceOffset;
        public bool useMinDistance;
        /// <summary>
        /// Metres between raycastTransform and the hand's place; anything nearer is treated as no
        /// surface.
        /// </summary>
        public float minDistance;
        // shares of the way for each second
        public float movementSpeed, walkingMovementSpeed, rotationSpeed;
        /// <summary>
        /// Both must be set, since Rest reads them on each step that isn't cut short.
        /// </summary>
        public Transform noSurfaceHandPosition, noSurfaceElbowPosition;

        [RunTime] public bool surfaceFound;
        /// <summary>
        /// handWeight is either 0 or 1; currentHandWeight eases between them.
        /// </summary>
        [RunTime] public float handWeight, currentHandWeight, currentMovementSpeed;
        [RunTime] public Vector3 handPosition, currentHandPosition, elbowPosition, currentElbowPosition;
        [RunTime] public Quaternion handRotation = Quaternion.Identity, currentHandRotation = Quaternion.Identity;
    }

    public class multipleRayInfo
    {
        public Transform raycastTransform;
        public float rayCastDistance;
        public bool raycastEnabled = true;
    }

    /// <summary>
    /// Negative infinity means that it hasn't happened yet, so the first touch needn't wait.
    /// </summary>
    float originalWeightLerpSpeed, lastTimeOnGround = float.NegativeInfinity, lastTimeCrouch = float.NegativeInfinity;
    /// <summary>
    /// Starting as true keeps a character that begins on the ground from counting as just landed.
    /// </summary>
    bool wasOnGround = true, wasCrouching;
    Routine delayToResumeStateCoroutine;

    /// <summary>
    /// Taken once, so that later overrides can't be mistaken for the original.
    /// </summary>
    protected override void OnStart() => originalWeightLerpSpeed = weightLerpSpeed;

    protected override void OnDisable()
    {
        stopUpdateDelayToResumeStateCoroutine();
        LetGo();
    }

    protected override void OnPhysicsStep()
    {
        if (!adjustHandsToSurfacesEnabled || playerControllerManager is null) return;

        var who = playerControllerManager;
        // Compares with the previous step, so it has to precede the assignment below. It also
        // precedes the busy exit, so that a landing or standing up while busy still starts its
        // wait.
        if (who.playerOnGround && !wasOnGround) lastTimeOnGround = Time.Now;
        if (!who.crouching && wasCrouching) lastTimeCrouch = Time.Now;
        (wasOnGround, wasCrouching) = (who.playerOnGround, who.crouching);
        isBusy = IsBusy();

        if (isBusy && !smoothBusyDisableActive)
        {
            LetGo();
            return;
        }

        // No surface is accepted while the hands let go smoothly, so their weights can just fall.
        // With the default waits, a landing at 20 seconds allows touching again from 21.5.
        bool mayTouch = !smoothBusyDisableActive && !handsCheckPausedWithDelayActive && who.playerOnGround && !who.crouching && !who.isDead
            && !who.movingOnPlatformActive &&
            Time.Now >= lastTimeOnGround + waitTimeAfterGroundToCheckSurface && Time.Now >= lastTimeCrouch + waitTimeAfterCrouchToCheckSurface;
        // The smooth release ends itself once no hand has weight left. If the character is still
        // busy, the next step takes the immediate exit above.
        if (smoothBusyDisableActive && handsToSurfaceInfoList.TrueForAll(hand => hand.currentHandWeight == 0)) smoothBusyDisableActive = false;

        foreach (var hand in handsToSurfaceInfoList)
        {
            // Comes first, so that the resting targets stand whenever FindSurface finds nothing.
            Rest(hand);
            // a hand sets out from its side, wherever it lay the last time
            if (hand.currentHandWeight == 0)
            {
                // Copied before FindSurface puts the surface into the targets, or the hand would
                // start out already on the wall.
                hand.currentHandPosition = hand.handPosition;
                hand.currentElbowPosition = hand.elbowPosition;
                hand.currentHandRotation = hand.handRotation;
            }
            // While touching isn't allowed, no rays are cast.
            hand.surfaceFound = mayTouch && FindSurface(hand);
            Move(hand);
        }
    }

    public override void updateOnAnimatorIKState()
    {
        if (!adjustHandsToSurfacesEnabled || playerControllerManager is null || isBusy && !smoothBusyDisableActive) return;

        var middle = playerControllerManager.playerTransform.ToWorldPoint(Vector3.UnitY);
        Vector3 reach = new(maxHandsDistance);
        foreach (var hand in handsToSurfaceInfoList)
        {
            if (hand.currentHandWeight == 0) continue;

            // A position that isn't finite would spoil each later blend, so the hand starts again
            // from where the animator has it.
            if (!float.IsFinite(hand.currentHandPosition.LengthSquared())) hand.currentHandPosition = animator.GetIkPosition(hand.IKGoal);
            // The limit is a box along the world's axes, not a ball: with 3 metres, a corner is
            // about 5.2 metres away.
            hand.currentHandPosition = Vector3.Clamp(hand.currentHandPosition, middle - reach, middle + reach);
            animator.SetIkPosition(hand.IKGoal, hand.currentHandPosition);
            animator.SetIkRotation(hand.IKGoal, hand.currentHandRotation);
            animator.SetIkPositionWeight(hand.IKGoal, hand.currentHandWeight);
            animator.SetIkRotationWeight(hand.IKGoal, hand.currentHandWeight);
            animator.SetIkHintPosition(hand.IKHint, hand.currentElbowPosition);
            animator.SetIkHintPositionWeight(hand.IKHint, hand.currentHandWeight);
        }
    }

    public void setWeightLerpSpeedValue(float newValue) => weightLerpSpeed = newValue;
    public void setOriginalWeightLerpSpeed() => weightLerpSpeed = originalWeightLerpSpeed;
    public void setAdjustHandsPausedState(bool state) => adjustHandsPaused = state;
    public void setSmoothBusyDisableActiveState(bool state) => smoothBusyDisableActive = state;

    public void setAdjustHandsToSurfacesEnabledState(bool state)
    {
        adjustHandsToSurfacesEnabled = state;
        // Neither update gets past its first line while disabled, so the weights must be cleared
        // here, or the hands would return at their old weight later.
        if (!state) LetGo();
    }

    /// <summary>Keeps the hands off everything for so many seconds.</summary>
    public void enableHandsCheckPausedWithDelayActive(float duration)
    {
        StartRoutine(ref delayToResumeStateCoroutine, Pause());

        IEnumerator<Wait> Pause()
        {
            handsCheckPausedWithDelayActive = true;
            yield return Wait.Seconds(duration);
            handsCheckPausedWithDelayActive = false;
        }
    }

    public void stopUpdateDelayToResumeStateCoroutine()
    {
        StopRoutine(ref delayToResumeStateCoroutine);
        handsCheckPausedWithDelayActive = false;
    }

    bool IsBusy()
    {
        var who = playerControllerManager;
        return IKManager.usingHands || adjustHandsPaused || who.firstPersonActive || who.isPlayerOnFFOrZeroGravityModeOn() || who.actionActive ||
            who.usingCloseCombatActive && pauseHandsOnSurfaceIfCloseCombatActive || who.closeCombatAttackInProcess ||
            who.externalControlBehaviorForAirTypeActive || who.usingJetpack || who.flyModeActive || who.swimModeActive || who.carryingPhysicalObject;
    }

    /// <summary>Where the hand's rays meet something, on the average.</summary>
    bool FindSurface(handsToSurfaceInfo hand)
    {
        int found = 0;
        Vector3 point = default, normal = default, direction = default;
        foreach (var ray in hand.raycastTransformList)
        {
            if (!ray.raycastEnabled) continue;

            var from = ray.raycastTransform;
            if (!Physics.Ray(from.Position, from.Forward, out var hit, ray.rayCastDistance, layerToAdjustHandsToSurfaces, triggers: false)) continue;

            found++;
            point += hit.Point;
            normal += hit.Normal;
            direction += from.Forward;
        }
        // Leaves the resting targets as they are and keeps the averages below from dividing by 0.
        if (found == 0) return false;

        var up = playerControllerManager.playerTransform.Up;
        (point, direction) = (point / found, direction / found);
        // A negative offset holds the hand short of the surface: parallel rays that hit at 1 and
        // 1.2 metres average 1.1, and an offset of -.05 puts the hand at 1.05. Rays that spread
        // give a direction shorter than 1, which shrinks the offset a little.
        var place = point + direction * hand.handSurfaceOffset;
        if (hand.useMinDistance && Vector3.Distance(hand.raycastTransform.Position, place) < hand.minDistance) return false;

        hand.handPosition = place;
        // The hand first points along the rays and is then tilted as far as the surface leans from
        // the ground: not at all on a level top, by 90 degrees on an upright wall. The sum of
        // normals needs no division, as it is normalized.
        hand.handRotation = Quaternion.Between(up, Vector3.Normalize(normal)) * Quaternion.Look(direction, up);
        // Halfway between the surface and the middle of the rays, and .1 lower, so that the elbow
        // hangs.
        hand.elbowPosition = (point + hand.raycastTransform.Position) / 2 - up * .1f;
        hand.handWeight = 1;
        return true;
    }

    void Rest(handsToSurfaceInfo hand)
    {
        hand.handPosition = hand.noSurfaceHandPosition.Position;
        hand.elbowPosition = hand.noSurfaceElbowPosition.Position;
        hand.handRotation = Quaternion.Look(playerControllerManager.playerTransform.Forward, playerControllerManager.playerTransform.Up);
        hand.handWeight = 0;
    }

    void Move(handsToSurfaceInfo hand)
    {
        // Until the weight has passed the threshold the hand reaches out at its normal speed, even
        // if the character walks.
        bool walks = hand.surfaceFound && hand.currentHandWeight > minIKWeightToUseWalkSpeed
            && playerControllerManager.isPlayerMoving(minMovingInputToUseWalkSpeed);
        // The speed is eased as well, so that a change between standing and walking doesn't jerk
        // the hand.
        hand.currentMovementSpeed = Maths.Lerp(hand.currentMovementSpeed, walks ? hand.walkingMovementSpeed : hand.movementSpeed,
            Time.FrameTime * movementSpeedLerpSpeed);

        float share = Time.FrameTime * hand.currentMovementSpeed;
        // Covers a share of what is left: at speed 5 and a step of .02 seconds, a tenth of the
        // remaining way.
        hand.currentHandPosition = Vector3.Blend(hand.currentHandPosition, hand.handPosition, share);
        hand.currentElbowPosition = Vector3.Blend(hand.currentElbowPosition, hand.elbowPosition, share);
        hand.currentHandRotation = Quaternion.Slerp(hand.currentHandRotation, hand.handRotation, Math.Clamp(Time.FrameTime * hand.rotationSpeed, 0, 1));
        // At the default 6 and a step of .02, each step closes 12 percent of the gap: from 0 to
        // .12, then to .2256, and so on towards 1.
        hand.currentHandWeight = Maths.Lerp(hand.currentHandWeight, hand.handWeight, Time.FrameTime * weightLerpSpeed);
        // Easing alone comes close to 0 without arriving. The exact 0 is what frees the hand,
        // resets its starting pose and ends a smooth release; from 1, that takes about 37 steps of
        // .02 seconds.
        if (hand.handWeight == 0 && hand.currentHandWeight < AtRest) hand.currentHandWeight = 0;
    }

    void LetGo()
    {
        foreach (var hand in handsToSurfaceInfoList)
        {
            hand.surfaceFound = false;
            // Positions may stay as they are, because a weight of 0 makes the next full step start
            // from the resting pose.
            hand.handWeight = hand.currentHandWeight = 0;
        }
    }
}
