namespace Qorvel;

/// <remarks>Hanging on the rope, like the weight of a pendulum.</remarks>
public partial class grapplingHookSystem
{
    /// <summary>The hook doesn't pull him to it.</summary>
    public bool useSwingForcesActive;
    /// <summary>On his own body; it is made for him if there is none.</summary>
    public SpringJoint swingJoint;
    /// <summary>Against a rope that stretches.</summary>
    public float swingDamper = 6, swingDamper2_5d = 2;
    /// <summary>Metres a second by which the rope is wound up or let out; 0 for at once.</summary>
    public float ropeSpeed = 7;

    // each step adds them by this mode
    public float gravityForceDown = 9.8f, gravityForceDownMultiplier2_5d = .8f;
    public float airControlPrecisionRegularSpeed = 3, airControlPrecisionIncreasedSpeed = 7;
    public ForceMode swingForceMode = ForceMode.Impulse;
    /// <summary>Metres a second; 0 for any speed.</summary>
    public float maxSwingSpeedClamp = 40;

    /// <summary>The rope is wound up at first for so many seconds, when it hangs too low, and when it is too long.</summary>
    public float durationAutoPullOnThrowHookOnGround = .5f, durationAutoPullOnThrowHookOnAir = .5f;
    public float raycastDistanceToCheckBelowPlayer = 5;
    public bool useMaxSwingLength;
    public float maxSwingLength;
    public float hookPullForceOnGround = 300, hookPullForceOnAir = 300, hookPullForceMultiplier2_5d = .2f;
    public ForceMode hookPullForceMode = ForceMode.Force;

    public bool manualPullEnabled = true, manualExtendEnabled = true;
    /// <summary>Metres by which the rope is to become shorter or longer, as long as he wants.</summary>
    public float hookManualPullForce = 130, hookManualExtendForce = 130;

    public bool checkIfTooCloseToGroundToStopSwing, onlyCheckIfCloseToGroundWhenAutomaticPullNotActive;
    public float minDistanceToStopSwingOnGroundDetected;

    public bool jumpOnSwingEnabled = true;
    /// <summary>Metres a second: Y along his up, Z ahead.</summary>
    public Vector3 jumpOnSwingForceAmount, jumpOnSwingForceAmount2_5d = new(0, 5, 0);
    public bool useSwingJumpOnAir;
    // "Action ID" as he leaps off, beyond the lowest point, and before it
    public int swingJumpOnAirID = 39475, swingMovingPassCenterID = 92783, swingMovingForwardID = 92782;

    /// <summary>If nothing lies where he looks, what is nearest above does, within so many degrees to both sides.</summary>
    public bool getClosestSurfaceIfNotFoundOnMainRaycast;
    public Vector2 swingClosestSurfaceAngleSearchRange = new(-40, 40);

    /// <summary>Degrees above level: nobody swings on what hangs lower.</summary>
    public float leastSteepness = -90;

    [RunTime] public bool manualExtendActive, manualPullActive, automaticPullActive;
    /// <summary>He is beyond the lowest point, and rises.</summary>
    [RunTime] public bool swingPassCenterChecked;

    /// <summary>Shares of the way to the hook: the rope's length, and how near he may come before it pushes.</summary>
    const float Taut = .8f, Slack = .25f;
    /// <summary>Metres: shorter a rope is at its end, and nobody winds it up further than his own body is long.</summary>
    const float Shortest = 3, BodyLength = 1.8f;
    /// <summary>Seconds for which it winds on, and newtons by which a rope resists for each metre.</summary>
    const float WindsOn = .5f, Firm = 60000;
    /// <summary>Shares by which his body hangs along the rope, seen from outside and from within.</summary>
    const float Hangs = .8f, HangsWithin = .3f;

    float ropeLength, lastTimeAutomaticPullActive, lastTimeSwingPassCenterChecked;
    bool windsByHand;

    bool In3dWorld => mainPlayerController?.isPlayerMovingOn3dWorld() != false;

    /// <summary>Hangs him on a rope from there.</summary>
    public void addJoint(Vector3 point)
    {
        if (playerTransform is null) return;

        if (swingJoint == null) playerTransform.SceneObject.Add(swingJoint = new() { Enabled = false });
        // from his middle, so that it doesn't turn him
        (swingJoint.Anchor, swingJoint.ConnectedAnchor) = (Vector3.UnitY, point);
        (swingJoint.Spring, swingJoint.Damper) = (Firm, In3dWorld ? swingDamper : swingDamper2_5d);
        swingJoint.MaxDistance = Vector3.Distance(Middle, point);
        swingJoint.Enabled = true;
        (swingPassCenterChecked, lastTimeAutomaticPullActive) = (false, 0);
        SetRope(swingJoint.MaxDistance);
    }

    public void removeJoint()
    {
        if (swingJoint != null) swingJoint.Enabled = false;
        manualExtendActive = manualPullActive = automaticPullActive = false;
    }

    void SetRope(float distance)
    {
        ropeLength = MathF.Max(BodyLength, Taut * distance);
        swingJoint.MinDistance = MathF.Min(ropeLength, Slack * distance);
    }

    void Swing()
    {
        if (swingJoint is not { Enabled: true }) addJoint(HookPoint);
        float seconds = Time.FrameTime, distance = Distance;
        var point = HookPoint;
        // nobody hangs higher than his hook
        if (distance < Shortest || Vector3.Dot(point - Middle, Up) < 0)
        {
            removeHook();
            return;
        }

        if (!point.Same(swingJoint.ConnectedAnchor ?? default)) swingJoint.ConnectedAnchor = point;
        Steer();
        WindRope(distance, (point - Middle) / distance);
        swingJoint.MaxDistance = ropeSpeed <= 0 ? ropeLength : Maths.MoveTowards(swingJoint.MaxDistance, ropeLength, ropeSpeed * seconds);
        if (maxSwingSpeedClamp != 0) SetSpeed(mainRigidbody.Velocity.ClampLength(maxSwingSpeedClamp));
        else SetSpeed(mainRigidbody.Velocity);
        HangAlong(point);
        TellWhereHeIs(point);

        bool mayLand = checkIfTooCloseToGroundToStopSwing && Time.Now > lastTimeHookActive + .6f
            && !(onlyCheckIfCloseToGroundWhenAutomaticPullNotActive && automaticPullActive);
        if (mayLand && GroundWithin(minDistanceToStopSwingOnGroundDetected)) removeHook();
    }

    bool GroundWithin(float length) => Physics.Ray(Middle, -Up, length, layerToCheckSurfaces, triggers: false);

    /// <summary>His weight, and what he does to swing higher.</summary>
    void Steer()
    {
        var who = mainPlayerController;
        Vector3 to;
        if (In3dWorld)
        {
            var (wish, view) = (who.rawAxisValues, who.playerCameraTransform ?? playerTransform);
            to = (view.Forward.OnPlane(Up).Normalized * wish.Y + view.Right.OnPlane(Up).Normalized * wish.X).Normalized;
        }
        else to = (mainPlayerCamera?.getLockedCameraTransform() ?? playerTransform).Right * who.rawAxisValues.X;

        to *= increaseSpeedActive ? airControlPrecisionIncreasedSpeed : airControlPrecisionRegularSpeed;
        // who hangs aslant has nothing to push against
        float steep = MathF.Max(0, Vector3.Dot((HookPoint - Middle).Normalized, Up));
        to *= steep * steep * steep;
        mainRigidbody.AddForce(to - Up * (gravityForceDown * (In3dWorld ? 1 : gravityForceDownMultiplier2_5d)), swingForceMode);
    }

    void WindRope(float distance, Vector3 way)
    {
        var who = mainPlayerController;
        if (Time.Now > lastTimeAutomaticPullActive + WindsOn) automaticPullActive = false;
        float first = beganOnGround ? durationAutoPullOnThrowHookOnGround : durationAutoPullOnThrowHookOnAir;
        if (In3dWorld && raycastDistanceToCheckBelowPlayer > 0 && GroundWithin(raycastDistanceToCheckBelowPlayer)
            || first > 0 && Time.Now < lastTimeHookActive + first || useMaxSwingLength && distance > maxSwingLength)
            (automaticPullActive, lastTimeAutomaticPullActive) = (true, Time.Now);

        if (automaticPullActive)
        {
            float force = beganOnGround ? hookPullForceOnGround : hookPullForceOnAir;
            mainRigidbody.AddForce(way * (force * (In3dWorld ? 1 : hookPullForceMultiplier2_5d) * Time.FrameTime), hookPullForceMode);
            SetRope(distance);
        }
        else if (!In3dWorld)
            (manualPullActive, manualExtendActive) = (manualPullEnabled && who.rawAxisValues.Y > 0, manualExtendEnabled && who.rawAxisValues.Y < 0);

        if (manualPullActive) SetRope(distance - hookManualPullForce);
        if (manualExtendActive) SetRope(MathF.Min(distance + hookManualExtendForce, maxRaycastDistance));
        // who stops winding keeps the rope as it is
        else if (!manualPullActive && !automaticPullActive && windsByHand) ropeLength = swingJoint.MaxDistance;
        windsByHand = manualPullActive || manualExtendActive;
    }

    /// <summary>Leans him along the rope about his middle, and turns him to where he swings.</summary>
    void HangAlong(Vector3 point)
    {
        var who = mainPlayerController;
        var (middle, before) = (Middle, playerTransform.Rotation);
        var up = Vector3.Lerp(Up, (point - middle).Normalized, who.fullBodyAwarenessActive ? HangsWithin : Hangs).Normalized;
        var flies = mainRigidbody.Velocity.OnPlane(Up);
        var ahead = playerTransform.Forward;
        // he doesn't turn round at each end
        if (rotatePlayerTowardTargetDirection && !who.fullBodyAwarenessActive && flies.Length() > 2 && Vector3.Dot(flies, ahead) > -.3f)
            ahead = Vector3.Lerp(ahead, flies.Normalized, Maths.Approach(rotatePlayerSpeed, Time.FrameTime));
        var rotation = Quaternion.Slerp(before, Quaternion.Look(ahead.OnPlane(up), up), Maths.Approach(12, Time.FrameTime));
        playerTransform.SetPose(middle - rotation.Up, rotation);
        if (who.fullBodyAwarenessActive) who.TurnViewFrom(before);
    }

    /// <summary>His legs swing ahead beyond the lowest point, and back before it.</summary>
    void TellWhereHeIs(Vector3 point)
    {
        var way = (point - Middle).OnPlane(Up);
        bool isBeyond = Vector3.Dot(way, mainRigidbody.Velocity) < 0;
        if (isBeyond == swingPassCenterChecked || way.Length() < .3f) return;

        swingPassCenterChecked = isBeyond;
        if (isBeyond) lastTimeSwingPassCenterChecked = Time.Now;
        if (setAnimatorState) ShowMovement(isBeyond ? swingMovingPassCenterID : swingMovingForwardID);
        Log.If(showDebugPrint, isBeyond ? "swing center reached" : "swing moving forward reached");
    }

    public void inputSetManualPullActiveState(bool state)
    {
        if (grapplingHookEnabled && manualPullEnabled && isBehaviorActive() && useSwingForcesActive) (manualExtendActive, manualPullActive) = (false, state);
    }

    public void inputSetManualExtendActiveState(bool state)
    {
        if (grapplingHookEnabled && manualExtendEnabled && isBehaviorActive() && useSwingForcesActive) (manualPullActive, manualExtendActive) = (false, state);
    }

    public void inputToggleManualPullActiveState() => inputSetManualPullActiveState(!manualPullActive);

    /// <summary>Leaps off the rope with all its speed.</summary>
    public void inputUseJumpOnSwing()
    {
        if (!grapplingHookEnabled || !isBehaviorActive()) return;
        if (!useSwingForcesActive || !jumpOnSwingEnabled)
        {
            removeHook();
            return;
        }

        var who = mainPlayerController;
        var leap = In3dWorld ? jumpOnSwingForceAmount : jumpOnSwingForceAmount2_5d;
        var flies = mainRigidbody.Velocity.OnPlane(Up);
        var ahead = (flies.Length() > 2 ? flies : playerTransform.Forward.OnPlane(Up)).Normalized;
        removeHook();
        lastTimeSwingHoldStopped = Time.Now;
        if (useSwingJumpOnAir) ShowMovement(swingJumpOnAirID);
        who.externalForce(Up * leap.Y + ahead * leap.Z);
    }

    /// <summary>Straight ahead, or else the nearest of what lies above; but nothing at his feet.</summary>
    bool FindAbove(out Hit surface)
    {
        surface = default;
        bool found = In3dWorld && Meets(currentRaycastDirection, out surface) && IsSteep(surface);
        if (!found && getClosestSurfaceIfNotFoundOnMainRaycast)
            foreach (int tilt in In3dWorld ? (ReadOnlySpan<int>)[60, 50, 40, 30] : [40, 30])
                if (checkGetClosestSurfaceIfNotFoundOnMainRaycast(tilt, out surface))
                {
                    found = true;
                    break;
                }
        if (!found) return false;

        var way = surface.Point - playerTransform.Position;
        float above = Vector3.Dot(way, Up);
        if (way.Length() >= 5 || above >= 2) return true;

        Log.If(showDebugPrint, "point detected is below player, cancelling swing");
        return false;
    }

    /// <summary>Even a thin beam, from beside his own body on.</summary>
    bool MeetsAround(Vector3 direction, out Hit surface)
    {
        const float thick = .5f, beside = 1.1f;
        return Physics.SphereCast(currentRaycastPosition + direction * beside, thick, direction, out surface, maxRaycastDistance, layerToCheckSurfaces,
            triggers: false);
    }

    bool IsSteep(Hit surface) => 90 - Vector3.Angle(surface.Point - Middle, Up) >= leastSteepness;

    /// <summary>Looks to all sides, so many degrees above where he looks.</summary>
    public bool checkGetClosestSurfaceIfNotFoundOnMainRaycast(float tilt, out Hit nearest)
    {
        const int step = 5;
        float least = float.PositiveInfinity;
        nearest = default;
        if (playerTransform is null) return false;

        bool found = false, isFree = In3dWorld;
        Vector3 along, about;
        if (isFree)
        {
            var view = mainPlayerController.mainCameraTransform ?? playerTransform;
            along = Quaternion.About(view.Right.OnPlane(Up).Normalized, -tilt) * view.Forward.OnPlane(Up).Normalized;
            about = Up;
        }
        else
        {
            about = (mainPlayerCamera?.getLockedCameraTransform() ?? playerTransform).Forward;
            float side = mainPlayerController.isPlayerLookingAtRightOn2_5d() ? 1 : -1;
            along = Quaternion.About(about * side, -tilt) * Up;
        }
        for (float angle = swingClosestSurfaceAngleSearchRange.X; angle <= swingClosestSurfaceAngleSearchRange.Y; angle += step)
        {
            var direction = Quaternion.About(about, angle) * along;
            if (!MeetsAround(direction, out var met) || !IsSteep(met)) continue;

            // rather ahead than aside
            float far = met.Distance * (1 + MathF.Abs(angle) / 60);
            if (far < least)
            {
                nearest = met;
                found = true;
                least = far;
                currentRaycastDirection = direction;
            }
        }
        return found;
    }
}
