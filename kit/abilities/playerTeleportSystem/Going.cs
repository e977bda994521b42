/*
 * Carries an object to a place, either in one step or in a glide over several frames, while the
 * character's own control is taken away. teleportPlayer ends whatever still runs; then its routine
 * goes from Begin through WhereItFits and BelowCeiling to the move itself, and closes with
 * setPlayerControlState and setTeleportEndState. teleportInProcess says whether there is still
 * something to end, isLed whether control is still to be given back. A teleport that is broken off
 * goes through the same two closing steps.
 */
namespace Qorvel;

/// <remarks>The way there: he neither falls nor moves by himself, until he has arrived or is stopped.</remarks>
public partial class playerTeleportSystem
{
    public bool useCapsuleCastToCheckTargetReached = true;
    public float capsuleCastRadius = .5f, maxCapsuleCastDistance = 1.3f;
    public float teleportRotationSpeed = 5;
    /// <summary>Degrees, below which nobody turns on the way.</summary>
    public float minAngleToRotateTowardTeleportDirection = 15;
    public bool changeCameraFovOnTeleport;
    public string actionNameUsedOnTeleport = "Teleport Pose";
    public bool useEventsOnStartTeleport, useEventsOnEndTeleport;
    public EventList eventsOnStartTeleport = new(), eventsOnEndTeleport = new();

    [RunTime] public bool teleportInProcess;
    [RunTime] public bool currentUseActionSystemOnTeleportValue;

    /// <summary>Degrees between his up and the surface, from which on that hangs over him, and metres that he is set down below it.</summary>
    const float Ceiling = 150, Room = 2;

    bool isLed;
    Routine teleportCoroutine;

    public void teleportPlayer(Transform objectToMove, Vector3 teleportPosition, bool checkPositionAngle, bool changeFov, float newFovValue,
        float fovChangeSpeed, float teleportSpeed,
        bool rotatePlayerTowardPosition, bool teleportInstantlyToPositionValue, bool useActionSystemOnTeleportValue,
        bool useSmoothCameraFollowStateOnTeleportValue, float smoothCameraFollowDurationValue, float teleportDistanceOffsetValue, int layermaskToDetect,
        bool checkPlayerHeightToTeleportPosition)
    {
        if (objectToMove is null) return;

        // The old teleport is ended first, with its own action and events, because Begin
        // overwrites what that end has to know.
        resumeIfTeleportActive();
        StartRoutine(ref teleportCoroutine, Go());

        IEnumerator<Wait> Go()
        {
            const float AtLeast = .01f;

            Begin(useActionSystemOnTeleportValue);
            if (useSmoothCameraFollowStateOnTeleportValue) mainPlayerCamera?.activateUseSmoothCameraFollowStateDuration(smoothCameraFollowDurationValue);
            if (changeCameraFovOnTeleport && changeFov) mainPlayerCamera?.setMainCameraFov(newFovValue, fovChangeSpeed);

            var goal = checkPlayerHeightToTeleportPosition ? WhereItFits(teleportPosition, layermaskToDetect) : teleportPosition;
            var way = (goal - objectToMove.Position).Normalized;
            // The way was taken before this, so it still leads to the place aimed at and not to
            // the spot below the ceiling.
            if (checkPositionAngle) goal += BelowCeiling(objectToMove.Up);
            // The glide ends when less than this is left, which could never happen at zero; so
            // without an offset it is a centimetre.
            float margin = teleportDistanceOffsetValue > 0 ? teleportDistanceOffsetValue : AtLeast;
            if (teleportInstantlyToPositionValue)
            {
                objectToMove.Position = goal - way * margin;
                if (rotatePlayerTowardPosition && InSpace) objectToMove.Turn(objectToMove.Up, AngleTo(objectToMove, way));
                yield return Wait.Frame;
            }
            else
                foreach (var wait in Glide(objectToMove, goal, way, teleportSpeed, margin, rotatePlayerTowardPosition, layermaskToDetect)) yield return wait;

            setPlayerControlState(true);
            setTeleportEndState();
        }
    }

    /// <summary>
    /// For someone upright a level ceiling faces 180 degrees away from his up, and the goal moves 2
    /// metres down; a wall, at 90, leaves it where it is.
    /// </summary>
    Vector3 BelowCeiling(Vector3 up) => Vector3.Angle(up, currentTeleportPositionNormal) > Ceiling ? currentTeleportPositionNormal * Room : default;

    void Begin(bool withMovement)
    {
        teleportInProcess = true;
        if (useEventsOnStartTeleport) eventsOnStartTeleport.Call();
        // Kept for the end, which stops the action only if this teleport was to play it.
        currentUseActionSystemOnTeleportValue = withMovement;
        if (withMovement && actionNameUsedOnTeleport != "") mainPlayerController?.activateCustomAction(actionNameUsedOnTeleport);
        setPlayerControlState(false);
    }

    IEnumerable<Wait> Glide(Transform who, Vector3 goal, Vector3 way, float speed, float margin, bool turns, int layers)
    {
        const float Late = .5f, Near = 1, LooksAfter = .7f, Tall = 2;

        // The glide is given half a second more than it should need: 10 metres at 20 a second take
        // .5, and it ends after 1 at the latest.
        float duration = speed > 0 ? Vector3.Distance(who.Position, goal) / speed : 0, share = 0, passed = 0, latest = duration + Late;
        for (bool there = false; !there;)
        {
            share += Maths.ShareOf(Time.FrameTime, duration);
            who.Position = Vector3.Blend(who.Position, goal, share);
            // Turns by a part of the angle that is left: at 60 degrees, speed 5 and .02 seconds a
            // frame that is .05 of it, so 3 degrees. The part is held at 1, so that a long frame
            // does not turn him too far.
            if (turns && InSpace && AngleTo(who, way) is var angle && MathF.Abs(angle) > minAngleToRotateTowardTeleportDirection)
                who.Turn(who.Up, angle * MathF.Min(.5f * teleportRotationSpeed * Time.FrameTime, 1));

            passed += Time.FrameTime;
            float left = Vector3.Distance(who.Position, goal);
            // passed only grows, so the first frame within a metre sets this limit and later ones
            // cannot put it off.
            if (left < Near) latest = MathF.Min(latest, passed + Late);
            there = left < margin || passed > latest || useCapsuleCastToCheckTargetReached && passed > LooksAfter
                && Physics.CapsuleCast(who.Position, who.Position + who.Up * Tall, capsuleCastRadius, way, maxCapsuleCastDistance, layers, triggers: false);
            yield return Wait.Frame;
        }
    }

    /// <summary>
    /// A way straight up or down leaves nothing on his plane; 0 then means no turn.
    /// </summary>
    static float AngleTo(Transform who, Vector3 way) =>
        way.OnPlane(who.Up).Normalized is var flat && flat != Vector3.Zero ? Vector3.SignedAngle(who.Forward, flat, who.Up) : 0;

    /// <summary>Lower, below a ceiling; not into the ground.</summary>
    Vector3 WhereItFits(Vector3 place, int layers)
    {
        const float Above = .2f;

        if (mainPlayerController is not { } who) return place;

        var up = who.Transform.Up;
        float high = who.originalHeight + Above;
        if (!Physics.Ray(place, up, out var ceiling, high, layers, triggers: false)) return place;

        // At a height of 1.8 the ray is 2 metres long; a ceiling at 1.5 asks for .5 less, but with
        // ground .3 below the place he is lowered by .3 only.
        float lower = high - ceiling.Distance;
        return place - up * (Physics.Ray(place, -up, out var ground, lower, layers, triggers: false) ? ground.Distance : lower);
    }

    public void resumeIfTeleportActive()
    {
        if (!teleportInProcess) return;

        // This leaves teleportInProcess set, without which the next call would do nothing.
        stopTeleporting();
        setTeleportEndState();
    }

    public void stopTeleporting()
    {
        StopRoutine(ref teleportCoroutine);
        setPlayerControlState(true);
    }

    public void setTeleportEndState()
    {
        if (!teleportInProcess) return;

        // Cleared before the events are called, so a listener that stops the teleport again finds
        // nothing left to end.
        teleportInProcess = false;
        if (currentUseActionSystemOnTeleportValue && actionNameUsedOnTeleport != "") mainPlayerController?.stopCustomAction(actionNameUsedOnTeleport);
        if (changeCameraFovOnTeleport) mainPlayerCamera?.setOriginalCameraFov();
        if (useEventsOnEndTeleport) eventsOnEndTeleport.Call();
    }

    /// <summary>Off, the character neither moves nor falls by itself.</summary>
    public void setPlayerControlState(bool state)
    {
        // Control is given back only if it was taken: otherwise a stop without a teleport would
        // take a standing character off the ground.
        if (mainPlayerController is not { } who || state && !isLed) return;

        isLed = !state;
        who.changeScriptState(state, this);
        who.Claims.Set(this, Claim.Falling | Claim.Footing, !state);
        // Done both ways, so he takes no speed into the teleport and brings none out.
        who.setRigidbodyVelocityToZero();
        who.physicMaterialAssigmentPaused = who.usingAbilityActive = !state;
        if (state) return;

        who.setZeroFrictionMaterial();
        who.playerOnGround = false;
        who.setLastTimeFalling();
    }
}
