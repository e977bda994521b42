/*
 * Turns a character to a new up by routines that advance a share from 0 to 1, a step for each
 * frame. checkRotateToSurface hangs character and camera on a shared pivot and turns that;
 * checkRotateToSurfaceWithoutParent turns the two separately. Both end in Arrive, which settles
 * the new normal and lowers rotating, the flag that the rest of the class goes by. CancelTurn
 * breaks a turn off, and ResumeTurn starts it again after the character was switched off.
 */
namespace Qorvel;

/// <summary>Turning the character, its camera and its visible body to another up.</summary>
public partial class gravitySystem
{
    /// <summary>
    /// In seconds. At .2 turns a second, TurnTogether stops at about .6 of the way and arrives from
    /// there.
    /// </summary>
    const float LongestTurn = 3;

    /// <summary>Character and camera hang on it while they turn, so that both turn about one point.</summary>
    Transform externalGravityCenter;
    /// <summary>
    /// rotateCharacterState holds the turn of the whole character, by either way;
    /// rotateToSurfaceState holds the turn of the visible body alone.
    /// </summary>
    Routine rotateCharacterState, rotateToSurfaceState;
    /// <summary>
    /// The last two serve one turn: TurnTogether reads and clears them at its start.
    /// </summary>
    bool rotating, interrupted, preservingVelocity, deactivatingZeroGravityModeActive, ignoreUseGravityCenterForRotationActive;
    Vector3 previousRigidbodyVelocity;
    float extraMultiplierPreserveVelocity;

    public bool isCharacterRotatingToSurface() => rotating;
    public void setRotatingToSurfaceState(bool state)
    {
        // Controller and camera keep copies of the flag, so change it here and not directly, or
        // they fall out of step.
        playerControllerManager?.characterRotatingToSurface = rotating = state;
        playerCameraManager?.characterRotatingToSurface = state;
    }

    /// <param name="speed">Turns a second.</param>
    public void checkRotateToSurface(Vector3 normal, float speed)
    {
        if (externalGravityCenter is null || gravityCenter is null) return;

        StopFloatingTurns();
        // TurnTogether brings the visible body upright itself; a body turn still running would
        // write the same rotation.
        StopRoutine(ref rotateToSurfaceState);
        StartRoutine(ref rotateCharacterState, TurnTogether(normal, speed));
    }

    public void stopRotateToSurfaceCoroutine() => StopRoutine(ref rotateCharacterState);

    /// <summary>Turns character and camera each about itself.</summary>
    public void checkRotateToSurfaceWithoutParent(Vector3 normal, float speed)
    {
        if (externalGravityCenter is null || gravityCenter is null) return;

        StopFloatingTurns();
        // After a turn about the pivot, character and camera may still hang on it, and these turns
        // need them off it.
        if (rotating) LetGoOfPivot();
        StartRoutine(ref rotateCharacterState, TurnApart(normal, speed));
    }

    public void stopRotateToSurfaceWithOutParentCoroutine() => StopRoutine(ref rotateCharacterState);

    /// <summary>Turns the visible body alone, for zero back to how the character stands.</summary>
    public void checkRotateCharacter(Vector3 normal)
    {
        if (gravityCenter == null || !isUsingRegularGravity() && Vector3.Angle(gravityCenter.Up, Transform.Up) == 0) return;

        StartRoutine(ref rotateToSurfaceState, TurnBody(normal));
    }

    IEnumerator<Wait> TurnTogether(Vector3 normal, float speed)
    {
        // Kept so that ResumeTurn knows where an interrupted turn was heading.
        currentRotatingNormal = normal;
        bool aboutHead = ignoreUseGravityCenterForRotationActive && playerControllerManager.playerOnGround;
        ignoreUseGravityCenterForRotationActive = false;
        TakePivot(aboutHead ? Transform.Position + Transform.Up * 1.1f : gravityCenter.Position, Transform.Rotation);

        var pivot = externalGravityCenter;
        // Read only after TakePivot, which gives the pivot this parent.
        var carrier = pivot.Parent;
        // what carries the character may turn meanwhile, and the ground with it
        Quaternion Carried() => carrier == null ? Quaternion.Identity : carrier.Rotation;
        // Start, goal and normal are kept relative to the carrier and multiplied by its present
        // rotation in each frame. If a platform turns by 30 degrees meanwhile, all three go along
        // by 30 degrees.
        var home = Carried().Inverted;
        Quaternion from = home * pivot.Rotation, to = home * Standing(pivot, normal), body = gravityCenter.LocalRotation, rig = CameraRig.LocalRotation;
        var ownNormal = home * normal;
        bool turnRig = deactivatingZeroGravityModeActive && !CameraRig.Up.Same(Transform.Up);
        deactivatingZeroGravityModeActive = false;

        var middle = Transform.ToLocalPoint(pivot.Position);
        float height = Vector3.Distance(pivot.Position, Transform.Position), risen = 0;
        // Room below the pivot towards the new ground, counted up to height at most.
        float free = Physics.Ray(pivot.Position, -normal, out var ground, height, layer, triggers: false) ? ground.Distance : height;
        for (float share = 0, seconds = 0; share < 1 && seconds <= LongestTurn; seconds += Time.FrameTime)
        {
            share += Time.FrameTime * speed;
            // Comes before the rotation, so that a character pushed since the last frame turns
            // about the point where it is now.
            CenterPivot(middle);
            normal = (Carried() * ownNormal).Normalized;
            float eased = Maths.SmoothStep(Math.Clamp(share, 0, 1));
            pivot.Rotation = Quaternion.Normalize(Carried() * Quaternion.Blend(from, to, eased));
            gravityCenter.LocalRotation = Quaternion.Blend(body, Quaternion.Identity, eased);
            if (turnRig) CameraRig.LocalRotation = Quaternion.Blend(rig, Quaternion.Identity, eased);

            // the feet swing round to the new ground and find room there
            float needed = playerCollider.Radius + (height - playerCollider.Radius) * MathF.Max(0, Vector3.Dot(Transform.Up, normal));
            // Lifts only by what is still missing, and never lowers again. With radius .3, height
            // 1 and .6 free, a dot product of .5 needs .65 and lifts .05; upright it needs 1, so
            // another .35 follows.
            float rise = MathF.Max(0, needed - free - risen);
            pivot.Position += normal * rise;
            risen += rise;
            yield return Wait.Frame;
        }

        LetGoOfPivot();
        Arrive((Carried() * ownNormal).Normalized);

        // OnFrame holds the velocity at zero during a turn unless the character runs, so the speed
        // kept by PreserveVelocity is given back now: 5 with a multiplier of 2 becomes 10.
        if (preservingVelocity)
        {
            preservingVelocity = false;
            yield return Wait.Seconds(.02f);
            playerControllerManager.addExternalForce(previousRigidbodyVelocity * extraMultiplierPreserveVelocity);
        }
        checkOnGroundOrAirState();
    }

    IEnumerator<Wait> TurnApart(Vector3 normal, float speed)
    {
        currentRotatingNormal = normal;
        setRotatingToSurfaceState(true);

        Quaternion from = Transform.Rotation, to = Standing(Transform, normal), rigFrom = CameraRig.Rotation, rigTo = Standing(CameraRig, normal),
            body = gravityCenter.LocalRotation;
        // No time limit ends this loop, so speed must be above zero.
        for (float share = 0; share < 1;)
        {
            share += Time.FrameTime * speed;
            Transform.Rotation = Quaternion.Blend(from, to, share);
            CameraRig.Rotation = Quaternion.Blend(rigFrom, rigTo, share);
            gravityCenter.LocalRotation = Quaternion.Blend(body, Quaternion.Identity, share);
            yield return Wait.Frame;
        }

        Arrive(normal);
        // Set directly and always doubled; extraMultiplierPreserveVelocity counts only in
        // TurnTogether.
        if (preservingVelocity) mainRigidbody.Velocity = previousRigidbodyVelocity * 2;
        preservingVelocity = false;
    }

    IEnumerator<Wait> TurnBody(Vector3 normal)
    {
        bool rest = normal == Vector3.Zero;
        // At rest it blends the local rotation, so that the body keeps up with a character that
        // turns meanwhile; towards a normal it blends the one in the world.
        var from = rest ? gravityCenter.LocalRotation : gravityCenter.Rotation;
        var to = rest ? Quaternion.Identity : Standing(gravityCenter, normal);
        for (float share = 0; share < 1;)
        {
            // A third of a second in all.
            share += Time.FrameTime * 3;
            if (rest) gravityCenter.LocalRotation = Quaternion.Blend(from, to, share);
            else gravityCenter.Rotation = Quaternion.Blend(from, to, share);
            yield return Wait.Frame;
        }
    }

    /// <summary>Hangs character and camera on a point about which they turn.</summary>
    void TakePivot(Vector3 place, Quaternion turn)
    {
        // The order matters. A turn begun during another finds both still on the pivot, and
        // placing the pivot would drag them along. The pivot itself rests below the character, so
        // it must move to the carrier before the character can hang on it.
        setCorrectParent();
        externalGravityCenter.SetParent(Carrier);
        externalGravityCenter.SetPose(place, turn);
        setNewParent(externalGravityCenter);
        setRotatingToSurfaceState(true);
    }

    /// <summary>Whoever is pushed or sent elsewhere while he turns, turns about himself there.</summary>
    void CenterPivot(Vector3 middle)
    {
        var by = Transform.ToWorldPoint(middle) - externalGravityCenter.Position;
        if (by.Same(Vector3.Zero)) return;

        // Moving the pivot takes its children along, so they are moved back by as much and stay in
        // place. Without a camera the rig is the character itself, which mustn't be moved back
        // twice.
        externalGravityCenter.Position += by;
        Transform.Position -= by;
        if (CameraRig != Transform) CameraRig.Position -= by;
    }

    /// <summary>What carries the character, whether he turns or not.</summary>
    internal Transform Holder => externalGravityCenter != null && Transform.Parent == externalGravityCenter ? externalGravityCenter.Parent : Transform.Parent;

    void LetGoOfPivot()
    {
        // The character leaves the pivot first; the other way round each would hang on the other.
        setCorrectParent();
        externalGravityCenter.SetParent(Transform);
        setRotatingToSurfaceState(false);
    }

    /// <summary>Somebody else takes him to another place: he stands as he did before the turn.</summary>
    internal void CancelTurn()
    {
        if (!rotating) return;

        StopFloatingTurns();
        StopRoutine(ref rotateCharacterState);
        if (rotating) LetGoOfPivot();
        // Goes back to currentNormal, not on to currentRotatingNormal.
        if (isUsingRegularGravity()) stopGravityPower();
        else setNormal(currentNormal);
    }

    /// <summary>Goes on with a turn during which the character was switched off.</summary>
    void ResumeTurn()
    {
        if (!interrupted) return;

        interrupted = false;
        // Starts afresh from the present pose, at rotateToSurfaceSpeed and not at the speed of the
        // interrupted turn.
        if (rotating && rotateCharacterState is not { IsRunning: true }) checkRotateToSurface(currentRotatingNormal, rotateToSurfaceSpeed);
    }

    void Arrive(Vector3 normal)
    {
        // Takes the exact regular value when the two are the same by Same, so that small errors of
        // the turn aren't carried on.
        Settle(normal.Same(regularGravity) ? regularGravity : normal);
        playerControllerManager.gravityMultiplier = normalGravityMultiplier;
        if (isUsingRegularGravity()) gravityPowerActive = false;
        setRotatingToSurfaceState(false);
        playerCameraManager?.setLockedMainCameraTransformRotation(normal);
        if (zeroGravityModeOn || freeFloatingModeOn) disableCameraShake();
    }

    void PreserveVelocity(float multiplier)
    {
        // To be called before the turn, while there is still a velocity to read.
        previousRigidbodyVelocity = mainRigidbody.Velocity;
        preservingVelocity = true;
        extraMultiplierPreserveVelocity = multiplier;
    }
}
