namespace Qorvel;

/// <summary>Being carried in another way than on one's feet, by one at a time; and every way back from there.</summary>
/// <remarks>
/// Whoever carries him tells what he needs, moves him in each physics step, and gives him back in one line. Nobody has to think
/// of what may come between: who dies, falls limp, gets into a car, is struck off his feet, moved elsewhere or turned to
/// another ground, and whose rope is cut, is let go by itself.
/// </remarks>
public partial class playerController
{
    /// <summary>Metres by which somebody is moved in a step without being torn away.</summary>
    const float MostInAStep = 2;
    /// <summary>Seconds in which he stands upright again.</summary>
    const float Rights = .3f;

    Grasp hold;
    Behaviour holder;
    Action letsGo;
    Vector3 heldAt, heldUp, placeOnHold, speedOfHold;
    Quaternion turnOfHold;
    string cameraStateBefore = "";
    Routine standUpright;

    public bool IsHeld => hold is not null;
    /// <summary>By somebody who doesn't give way to others.</summary>
    public bool IsHeldFast => hold is { GivesWay: false };

    /// <summary>He wants to be faster in the air.</summary>
    [RunTime] public bool hurries;

    /// <summary>How large he is beside a grown man: so much farther he reaches, and hangs from what he holds.</summary>
    public float Size => animator?.Skeleton?.Size ?? 1;

    /// <summary>What he hangs on, if it is a thing.</summary>
    public Transform HeldOn => hold?.On;

    public bool IsHeldBy(Behaviour by) => hold is not null && holder == by;

    /// <summary>Whether somebody can take hold of him at all. Another body has nothing to hang by.</summary>
    public bool CanBeHeld => IsOnHisFeet && !customCharacterControllerActive && !turnBasedCombatActionActive && canRagdollMove
        && !characterRotatingToSurface && !IsLedByAction;

    /// <summary>He is carried from now on. Whoever had him before has let go.</summary>
    /// <param name="lets">Ends it for the one who carries him, who then calls <see cref="BeFree"/>.</param>
    public void BeHeld(Behaviour by, Grasp what, Action lets)
    {
        LetGo();
        hold = what;
        holder = by;
        letsGo = lets;
        heldUp = currentNormal;
        StopRoutine(ref standUpright);
        if (crouching) setCrouchState(false);
        // he needs his hands
        if ((what.Meanwhile & (While.Climbing | While.Swimming)) != 0 && Get<grabObjects>() is { } hands)
        {
            hands.checkToDropObjectIfCarryingRegularPhysicalObject();
            hands.checkIfDropObjectIfNotPhysical(false);
        }
        ForgetJump();
        jumpsAmount = 0;

        if (what.Carries)
        {
            setOnGroundState(false);
            if (!what.KeepsSpeed) setPlayerVelocityToZero();
            pushOnce = null;
            externalControlBehaviorForAirTypeActive = ignoreExternalActionsActiveState = true;
            if (!what.HasSteps) setFootStepManagerState(true);
        }
        if (what.Faces) FixBody(true);
        if (what.PassesThrough) mainCollider?.IsTrigger = true;
        currentAirID = what.Air;
        if (what.Movement != 0) PlayHeld(what.Movement);
        if (what.CameraState != "" && getPlayerCameraManager() is { } view)
        {
            cameraStateBefore = view.currentStateName;
            view.setCameraStateOnlyOnThirdPerson(what.CameraState);
        }
        Claims.Set(by, what.Meanwhile, true);
        RememberHold();
    }

    /// <summary>He is his own master again, and stands or falls like anybody else.</summary>
    public void BeFree(Behaviour by)
    {
        if (!IsHeldBy(by)) return;

        var had = hold;
        hold = null;
        holder = null;
        letsGo = null;
        Claims.Set(by, had.Meanwhile, false);
        if (had.Carries)
        {
            externalControlBehaviorForAirTypeActive = ignoreExternalActionsActiveState = false;
            if (!had.HasSteps) setFootStepManagerState(firstPersonActive);
            // what carried him moves on in him
            if (mainRigidbody != null) currentVelocity = mainRigidbody.Velocity += speedOfHold;
            momentum = speedOfHold.OnPlane(playerTransform.Up);
        }
        if (had.Faces) FixBody(false);
        if (had.PassesThrough) mainCollider?.IsTrigger = false;
        (currentAirID, currentAirSpeed) = (regularAirboneID, 1);
        if (had.Movement != 0) PlayHeld(0);
        if (cameraStateBefore != "" && getPlayerCameraManager() is { } view && view.currentStateName == had.CameraState)
            view.setCameraStateOnlyOnThirdPerson(cameraStateBefore);
        cameraStateBefore = "";
        setLastTimeFalling();
        speedOfHold = default;
        if (!playerTransform.Up.Same(currentNormal) && !isDead && !characterRotatingToSurface && ActiveAndEnabled)
            StartRoutine(ref standUpright, StandUpright(seconds: had.RightsHim));
    }

    /// <summary>Whoever carries him lets go now.</summary>
    public void LetGo()
    {
        if (hold is null) return;

        var by = holder;
        letsGo?.Invoke();
        // who didn't answer has nothing all the same
        BeFree(by);
    }

    /// <summary>Another movement of the one who carries him: over an edge, round a corner.</summary>
    public void ChangeMovement(int movement)
    {
        if (hold is null) return;

        hold = hold with { Movement = movement };
        PlayHeld(movement);
    }

    /// <summary>He has got from one thing to another, which takes him along from now on.</summary>
    public void HoldOn(Transform other)
    {
        if (hold is null || hold.On == other) return;

        hold = hold with { On = other };
        RememberHold();
    }

    /// <summary>He goes through things, as long as he is held.</summary>
    public void PassThrough(bool state)
    {
        if (hold is null || mainCollider == null) return;

        hold = hold with { PassesThrough = state };
        mainCollider.IsTrigger = state;
    }

    /// <summary>The view turns with him; out of his own eyes it also leans back with him.</summary>
    /// <param name="before">How his body was turned a moment ago.</param>
    public void TurnViewFrom(Quaternion before)
    {
        if (playerCameraTransform is not { } view) return;

        float turned = Vector3.SignedAngle(before.Forward.OnPlane(currentNormal), playerTransform.Forward.OnPlane(currentNormal), currentNormal);
        if (MathF.Abs(turned) > .001f) view.Turn(view.Up, turned);
        if (fullBodyAwarenessActive || firstPersonActive) view.Rotation = Quaternion.Normalize(Quaternion.Between(view.Up, playerTransform.Up) * view.Rotation);
    }

    /// <summary>His view points that way, more or less.</summary>
    public bool LooksTo(Vector3 way) =>
        fullBodyAwarenessActive || firstPersonActive || playerCameraTransform is { } view && Vector3.Dot(view.Forward, way) > .4f;

    public void inputLeap()
    {
        if (canMove) hold?.Leap?.Invoke();
    }

    public void inputPullUp()
    {
        if (canMove) hold?.PullUp?.Invoke();
    }

    public void inputHangFreely()
    {
        if (canMove) hold?.HangFreely?.Invoke();
    }

    /// <summary>When he last let go by himself: he wants to fall then.</summary>
    [RunTime] public float letGoAt = float.NegativeInfinity;

    public void inputRise(bool state)
    {
        if (hold is null && state) inputJump();
        holdsJump = state && canMove;
        if (canMove || !state) hold?.Rise?.Invoke(state);
    }

    /// <summary>He falls with nothing to carry him, and gets ready for the ground.</summary>
    public EventList eventOnReadyForGround = new();

    public void inputSink(bool state)
    {
        if (hold is null && state && canMove) eventOnReadyForGround.Call();
        if (canMove || !state) hold?.Sink?.Invoke(state);
    }

    public void inputHurry(bool state)
    {
        hurries = state && canMove;
        if (canMove || !state) hold?.Hurry?.Invoke(state);
    }

    public void inputBrake(bool state)
    {
        if (canMove || !state) hold?.Brake?.Invoke(state);
    }

    public void inputLetGo()
    {
        if (!canMove || hold is null) return;

        letGoAt = Time.Now;
        LetGo();
    }

    /// <summary>Whoever leaps off backwards turns to where he flies. In his own eyes he does that himself.</summary>
    public void TurnRoundInAir(Vector3 to, float seconds = Rights)
    {
        if (!fullBodyAwarenessActive && !firstPersonActive) StartRoutine(ref standUpright, StandUpright(to, seconds));
    }

    /// <summary>For whoever leaps off without looking there: out of his own eyes the view turns, and leads the body. Who is caught turns no more.</summary>
    public IEnumerator<Wait> TurnInAir(float degrees, float seconds)
    {
        var turned = fullBodyAwarenessActive || firstPersonActive ? playerCameraTransform : playerTransform;
        for (float share = 0, last = 0; share < 1 && !IsHeld && !isDead; last = share)
        {
            share = MathF.Min(1, share + Time.FrameTime / MathF.Max(seconds, Time.PhysicsStep));
            turned.Turn(currentNormal, degrees * (Maths.SmoothStep(share) - Maths.SmoothStep(last)));
            yield return Wait.Frame;
        }
    }

    /// <summary>An action has taken the lead, such as a stagger.</summary>
    bool IsLedByAction => actionActive && mainPlayerActionSystem is { } action && Claims.Has(action, Claim.Movement);

    /// <summary>At the beginning of each physics step: goes along with what he hangs on, or falls off.</summary>
    void FollowHold()
    {
        if (hold is not { } now) return;

        bool isGone = now.On is not null && (now.On == null || !now.On.SceneObject.ActiveInScene),
            isTurned = !now.TurnsGravity && (characterRotatingToSurface || !currentNormal.Same(heldUp)),
            isElsewhere = Vector3.Distance(playerTransform.Position, heldAt) > MostInAStep;
        if (isGone || isTurned || isElsewhere || holder is not { ActiveAndEnabled: true } || !IsOnHisFeet || !canRagdollMove || IsLedByAction)
        {
            // whoever was moved elsewhere isn't thrown as well
            if (isElsewhere) speedOfHold = default;
            LetGo();
            return;
        }
        if (now.On == null) return;

        var way = now.On.ToWorldPoint(placeOnHold) - heldAt;
        // what only tilts, like a rope that swings, doesn't turn him
        float turned = Vector3.SignedAngle(turnOfHold.Forward.OnPlane(currentNormal), now.On.Forward.OnPlane(currentNormal), currentNormal);
        speedOfHold = currentFixedUpdateDeltaTime > 0 ? way / currentFixedUpdateDeltaTime : default;
        if (way != default) playerTransform.Position += way;
        if (MathF.Abs(turned) < .01f) return;

        playerTransform.Turn(playerTransform.Up, turned);
        playerCameraTransform?.Turn(playerTransform.Up, turned);
    }

    /// <summary>At the end of each physics step.</summary>
    void RememberHold()
    {
        if (hold is null) return;

        heldAt = playerTransform.Position;
        if (hold.On == null) return;

        placeOnHold = hold.On.ToLocalPoint(heldAt);
        turnOfHold = hold.On.Rotation;
    }

    void FixBody(bool state)
    {
        addExtraRotationPaused = state;
        if (getPlayerCameraManager() is { } view) view.ignorePlayerRotationToCameraOnFBA = state;
    }

    void PlayHeld(int movement)
    {
        if (animator == null) return;

        animator.SetBool("External Behavior Active", movement != 0);
        animator.SetInteger("Action ID", movement);
        animator.SetFloat("Horizontal Action", 0);
        animator.SetFloat("Vertical Action", 0);
    }

    /// <param name="to">Where he looks then; the same way as before when there is none.</param>
    IEnumerator<Wait> StandUpright(Vector3 to = default, float seconds = Rights)
    {
        for (float share = 0; share < 1;)
        {
            share += Time.FrameTime / MathF.Max(seconds, Time.PhysicsStep);
            Raise(playerTransform, to, share);
            if (playerCameraTransform != null && !playerCameraTransform.Up.Same(currentNormal)) Raise(playerCameraTransform, default, share);
            yield return Wait.Frame;
        }
    }

    void Raise(Transform part, Vector3 to, float share)
    {
        var ahead = to != default ? to.OnPlane(currentNormal) : Vector3.Cross(part.Right, currentNormal);
        if (ahead != default) part.Rotation = Quaternion.Blend(part.Rotation, Quaternion.Look(ahead, currentNormal), share);
    }
}
