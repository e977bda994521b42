/*
 * Moves the weapon's mesh, in its local space, so that it lags behind the look input, bobs with
 * movement and drifts while nothing happens. Each step enters through setWeaponSway, which
 * refreshes the idle state, works out a target position and rotation, and eases the mesh part of
 * the way there. Resets and setWeaponMeshPositionRotation move the same mesh with a routine, and
 * setWeaponSway stands back while that runs. CheckIdle has to come before the targets, because
 * they read what it sets.
 */
namespace Qorvel;

/// <remarks>How it trails behind the view, bobs with the steps and idles.</remarks>
public partial class IKWeaponSystem
{
    public weaponSwayInfo firstPersonSwayInfo = new(), runFirstPersonSwayInfo = new();
    public weaponSwayInfo thirdPersonSwayInfo = new(), runThirdPersonSwayInfo = new();

    public bool useWeaponIdle;
    /// <summary>Seconds of standing still before it begins.</summary>
    public float timeToActiveWeaponIdle = 3;
    /// <summary>
    /// The amounts are the furthest the mesh drifts on each axis. Position and rotation share
    /// idleSpeed, so both swing in the same rhythm.
    /// </summary>
    public Vector3 idlePositionAmount, idleRotationAmount, idleSpeed;

    [RunTime] public bool weaponSwayPaused;

    /// <summary>Input below this is none.</summary>
    const float LeastInput = .01f;

    bool idleActive, playerMoving;
    /// <summary>
    /// Kept apart from lastTimeMoved, since outside shaking puts off the idle without counting as
    /// the player's own movement.
    /// </summary>
    float lastTimePlayerMoving;
    Routine swayValueCoroutine;

    /// <summary>
    /// Null when the manager, its settings or the mesh is missing, so callers test this one value
    /// before they move anything.
    /// </summary>
    Transform swaying => weaponSystemManager is { weaponSettings.weaponMesh: { } mesh } ? mesh.Transform : null;

    /// <summary>One physics step of it.</summary>
    public void setWeaponSway(in swayStep step)
    {
        // A running swayValueCoroutine writes the same local pose, so swaying at the same time
        // would pull the mesh two ways.
        if (weaponSwayPaused || !currentlyUsingSway || !carrying || swayValueCoroutine is { IsRunning: true } || swaying is not { } mesh) return;

        bool fromOutside = step.isThirdPersonView && !step.isFullBodyAwarenessActive;
        if (fromOutside && isDeactivateIKIfNotAimingActive()) return;

        var info = currentSwayInfo;
        // One of a pair seen from outside gets no sway; it is only eased back to its resting pose.
        if (fromOutside && usingDualWeapon) Ease(mesh, Vector3.Zero, Quaternion.Identity, info.resetSwayRotationSmooth, info.resetSwayRotationSmooth);
        else
        {
            if (useWeaponIdle) CheckIdle(step);
            // from outside it bobs with the steps ahead alone
            var (look, movement) = fromOutside ? (Vector2.Zero, new Vector2(0, step.movement.Y)) : (step.look, step.movement);
            // The sway speeds stay in use for .6 seconds after the last movement, then the reset
            // speeds take over: stopping at 10 keeps them until 10.6. Aiming cancels running, and
            // with it the running multipliers.
            bool follows = playerMoving || Time.Now < lastTimePlayerMoving + .6f, runs = step.running && !aiming;
            Ease(mesh, SwayPosition(info, look, movement, step.onGround, runs), SwayRotation(info, look, movement, step.shooting, runs),
                follows ? info.swayPositionSmooth : info.resetSwayPositionSmooth, follows ? info.swayRotationSmooth : info.resetSwayRotationSmooth);
        }
        if (!step.isThirdPersonView && useWeaponAnimatorFirstPerson && !aiming) ShowSteps(step);
    }

    /// <summary>
    /// Covers a share of what is left each step, so it slows as it nears the target. At a step of
    /// .02 seconds and a speed of 10 that share is .2.
    /// </summary>
    static void Ease(Transform mesh, Vector3 position, Quaternion rotation, float positionSpeed, float rotationSpeed) => mesh.SetLocalPose(
        Vector3.Blend(mesh.LocalPosition, position, Time.FrameTime * positionSpeed),
        Quaternion.Blend(mesh.LocalRotation, rotation, Time.FrameTime * rotationSpeed));

    static bool IsStill(Vector2 input) => MathF.Abs(input.X) < LeastInput && MathF.Abs(input.Y) < LeastInput;

    void CheckIdle(in swayStep step)
    {
        // Looking around, being off the ground or an active action count as moving too, not just
        // walking.
        playerMoving = !IsStill(step.movement) || !IsStill(step.look) || !step.onGround || actionActive;
        if (playerMoving) lastTimeMoved = lastTimePlayerMoving = Time.Now;
        if (step.externalShakingActive) lastTimeMoved = Time.Now;
        // With the default of 3 seconds, a last movement at 10 lets the idle begin once the time
        // is past 13. A weapon that is changing its place, or a crouch with the IK off while not
        // aiming, holds it back.
        idleActive = !playerMoving && Time.Now > lastTimeMoved + timeToActiveWeaponIdle && step.canMove && !step.usingDevice && !moving
            && !(crouchingActive && isDeactivateIKIfNotAimingActive());
    }

    /// <summary>
    /// Asks for moving again because the wield routines can set it after CheckIdle has run.
    /// </summary>
    bool idles => idleActive && !moving;

    /// <summary>
    /// Depends on nothing but the clock, so no phase has to be stored. Speeds are radians a second,
    /// and each axis runs between minus and plus its amount.
    /// </summary>
    static Vector3 Wave(Vector3 speed, Vector3 amount) =>
        amount * new Vector3(MathF.Sin(speed.X * Time.Now), MathF.Sin(speed.Y * Time.Now), MathF.Sin(speed.Z * Time.Now));

    /// <summary>
    /// Adds both axes and caps the sum at 1: (.3, .4) gives .7, while a full diagonal (1, 1) still
    /// gives 1.
    /// </summary>
    static float StepsOf(Vector2 movement) => MathF.Min(MathF.Abs(movement.X) + MathF.Abs(movement.Y), 1);

    /// <summary>What somebody looks about by, if it is enough to move a weapon.</summary>
    static Vector2 Felt(Vector2 look, float least) =>
        new(MathF.Abs(look.X) > least ? Math.Clamp(look.X, -1, 1) : 0, MathF.Abs(look.Y) > least ? Math.Clamp(look.Y, -1, 1) : 0);

    /// <summary>
    /// Builds the target in a fixed order: lag, bob, the aiming share or the moving offset, idle,
    /// then the clamp. Each later part scales, adds to or replaces what came before.
    /// </summary>
    Vector3 SwayPosition(weaponSwayInfo info, Vector2 look, Vector2 movement, bool onGround, bool runs)
    {
        var place = Vector3.Zero;
        if (info.usePositionSway)
        {
            // The minus makes the weapon trail: a look of .5 on X with a swayPositionVertical of
            // .02 gives -.01.
            var trailing = -Felt(look, info.minMouseAmountForSway) * new Vector2(info.swayPositionVertical, info.swayPositionHorizontal)
                * (runs ? info.swayPositionRunningMultiplier : 1);
            place = new(Vector2.Clamp(trailing, new(-info.swayPositionMaxAmount), new(info.swayPositionMaxAmount)), 0);
        }
        if (info.useBobPosition && onGround && !IsStill(movement))
            place += Wave(info.bobPositionSpeed, info.bobPositionAmount) * (aiming ? info.bobPositionPercentageAiming : 1)
                * (runs ? info.bobPositionRunningMultiplier : 1) *
                (info.useInputMultiplierForBobPosition ? StepsOf(movement) : 1);
        if (info.usePositionSway || info.useBobPosition)
        {
            // Aiming scales lag and bob together, on top of the bob's own aiming percentage: .5
            // and .5 leave a quarter of the bob. The moving offset is left out while aiming.
            if (aiming) place *= info.swayPositionPercentageAiming;
            else place += info.movingExtraPosition * new Vector3(MathF.Sign(movement.X), 0, MathF.Abs(movement.Y) > LeastInput ? MathF.Sign(movement.Y) : 0);
        }
        // Replaces the sway instead of adding to it, but comes before the clamp, so the limits
        // hold for the drift as well.
        if (idles) place = Wave(idleSpeed, idlePositionAmount);
        return info.useSwayPositionClamp
            ? new(Within(place.X, info.swayPositionHorizontalClamp), Within(place.Y, info.swayPositionVerticalClamp), place.Z) : place;
    }

    Quaternion SwayRotation(weaponSwayInfo info, Vector2 look, Vector2 movement, bool shooting, bool runs)
    {
        var turn = Vector3.Zero;
        if (info.useRotationSway)
        {
            look = Felt(look, info.minMouseAmountForSway) * (runs ? info.swayRotationRunningMultiplier : 1);
            // Looking up or down turns about X and looking sideways turns about Z; Y stays 0 here
            // and gets a value from the idle alone.
            turn = new(look.Y * info.swayRotationVertical, 0, look.X * info.swayRotationHorizontal);
        }
        // Needs no test for stillness as the position bob does, since the turn is a product of the
        // movement and vanishes with it.
        if (info.useBobRotation && !shooting)
            turn += new Vector3(movement.Y * info.bobRotationVertical, 0, movement.X * info.bobRotationHorizontal)
                * (runs ? info.bobRotationRunningMultiplier : 1) *
                (aiming ? info.bobRotationPercentageAiming : 1) * (info.useInputMultiplierForBobRotation ? StepsOf(movement) : 1);
        if (aiming) turn *= info.swayRotationPercentageAiming;
        if (idles && (info.useRotationSway || info.useBobRotation)) turn = Wave(idleSpeed, idleRotationAmount);
        return Quaternion.Euler(info.useSwayRotationClamp
            ? new(Within(turn.X, info.swayRotationClampX), turn.Y, Within(turn.Z, info.swayRotationClampZ)) : turn);
    }

    /// <summary>
    /// X is the lower limit and Y the upper: 5 within (-2, 3) gives 3. If they are the wrong way
    /// round the lower one wins, where Math.Clamp would throw.
    /// </summary>
    static float Within(float value, Vector2 limits) => MathF.Max(limits.X, MathF.Min(value, limits.Y));

    /// <summary>Has the clips of first person walk along.</summary>
    void ShowSteps(in swayStep step)
    {
        if (mainWeaponAnimatorSystem is not { } clips) return;

        // In the air the clips stand idle, even with movement input.
        if (IsStill(step.movement) || !step.onGround) clips.setIdleState(true);
        else if (step.running) clips.setRunState(true);
        else clips.setWalkState(true);
    }

    /// <summary>Brings it back to where it rests.</summary>
    public void resetSwayValue() => MoveMesh(default, Quaternion.Identity,
        fullBodyAwarenessActive && currentSwayInfo != null ? currentSwayInfo.resetSwayValueSpeed : viewInfo.aimMovementSpeed);

    public void checkIfResetWeaponSway() => checkIfResetWeaponSway(false);

    public void checkIfResetWeaponSway(bool ignoreIfAiming)
    {
        // In first person nothing is reset. Passing true skips the test for aiming, so the reset
        // also runs when the weapon is not aimed.
        if ((ignoreIfAiming || aiming) && !inFirstPerson) resetSwayValue();
    }

    /// <summary>Lays what is seen of it where something else lies.</summary>
    public void setWeaponMeshPositionRotation(Transform referenceTransform)
    {
        if (referenceTransform != null) MoveMesh(referenceTransform.LocalPosition, referenceTransform.LocalRotation, viewInfo.aimMovementSpeed);
    }

    void MoveMesh(Vector3 position, Quaternion rotation, float speed)
    {
        // The routine is kept in swayValueCoroutine, which is how setWeaponSway knows to wait for
        // it.
        if (ActiveAndEnabled && swaying is { } mesh) StartRoutine(ref swayValueCoroutine, Glide(mesh, position, rotation, speed));
    }

    /// <param name="speed">Metres a second; what only turns takes as long as a metre.</param>
    static IEnumerator<Wait> Glide(Transform thing, Vector3 position, Quaternion rotation, float speed)
    {
        const float near = .01f, aligned = .2f;
        // Half a metre at speed 2 takes .25 seconds; a bare turn counts as one metre and takes .5.
        // A speed of 0 or less gives no time at all.
        float way = Vector3.Distance(thing.LocalPosition, position), seconds = speed > 0 ? (way < near ? 1 : way) / speed : 0;
        // Ends early once both place and turn are close enough. The growing share is applied to
        // what is left, so shares of .25, .5 and .75 leave .75, .375 and about .09 of the way.
        for (float share = 0; share < 1
            && (Vector3.Distance(thing.LocalPosition, position) >= near || Quaternion.Angle(thing.LocalRotation, rotation) >= aligned);)
        {
            share += Maths.ShareOf(Time.FrameTime, seconds);
            thing.SetLocalPose(Vector3.Blend(thing.LocalPosition, position, share), Quaternion.Blend(thing.LocalRotation, rotation, share));
            yield return Wait.Frame;
        }
    }

    /// <summary>
    /// Pausing freezes the mesh where it is; it neither brings it back to rest nor stops a glide
    /// under way.
    /// </summary>
    public void setWeaponSwayPausedState(bool state) => weaponSwayPaused = state;

    /// <summary>What its bearer does in this step, and where the player looks.</summary>
    public readonly record struct swayStep
    {
        public bool running { get; init; }
        public bool shooting { get; init; }
        public bool onGround { get; init; }
        /// <summary>
        /// Restarts the wait for the idle, but leaves the choice between sway and reset speeds
        /// alone.
        /// </summary>
        public bool externalShakingActive { get; init; }
        public bool usingDevice { get; init; }
        public bool isThirdPersonView { get; init; }
        public bool canMove { get; init; }
        public bool isFullBodyAwarenessActive { get; init; }
        public Vector2 look { get; init; }
        public Vector2 movement { get; init; }
    }
}
