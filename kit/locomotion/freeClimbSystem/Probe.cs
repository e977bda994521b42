/*
 * Lets a separate probe body lead the climb: while FollowsProbe holds, Climb passes the wish to
 * Follow in place of Move. Follow sends the probe out if need be, hands it the wish, and draws him
 * after it through Settle. What it touches comes in through Feel, and lostFor is shared with Move.
 */
namespace Qorvel;

/// <summary>Follows a ball that feels its way over the surface, instead of feeling for it himself.</summary>
public partial class freeClimbSystem
{
    public bool useRaycastDetectionToClimb = true;
    public climbDetectionCollisionSystem mainClimbDetectionCollisionSystem;

    [RunTime] public int climbContactCount;
    [RunTime] public Vector3 contactNormal, lastClimbNormal;

    /// <summary>Seconds without anything to cling to, until he lets go.</summary>
    const float Misses = 1.2f;

    bool FollowsProbe => !useRaycastDetectionToClimb && mainClimbDetectionCollisionSystem != null;

    public Vector3 getCurrentNormal() => mainPlayerController?.getCurrentNormal() ?? Vector3.UnitY;

    /// <summary>What the ball has touched.</summary>
    internal void Feel(int contacts, Vector3 normal, Vector3 climbed)
    {
        (climbContactCount, contactNormal) = (contacts, normal);
        lastClimbNormal = climbed;
    }

    void SendProbe(bool state)
    {
        if (mainClimbDetectionCollisionSystem is not { IsDestroyed: false } probe) return;
        // Only sending needs FollowsProbe; calling back doesn't, so a probe already out can still
        // be stopped after useRaycastDetectionToClimb is switched on.
        if (state == probe.climbDetectionActive || state && !FollowsProbe) return;

        probe.enableOrDisableClimbDetection(state, playerTransform.Position + playerTransform.Up * Middle);
        if (state) mainPlayerController.PassThrough(true);
    }

    /// <returns>False once he has let go.</returns>
    bool Follow(Vector2 wish, float seconds)
    {
        var probe = mainClimbDetectionCollisionSystem;
        SendProbe(true);
        probe.moveInput = new(wish.X, 0, wish.Y);
        var at = probe.getMainRigidbodyPosition();
        velocity = new(Vector3.Dot(probe.velocity, playerTransform.Right), Vector3.Dot(probe.velocity, playerTransform.Up));

        // One contact clears the whole count: 1.1 seconds without, a touch, then 1.1 more don't
        // reach Misses.
        lostFor = climbContactCount > 0 ? 0 : lostFor + seconds;
        if (lostFor > Misses)
        {
            stopClimbAndDetectState();
            return false;
        }
        var outwards = -playerTransform.Forward;
        // Without a climbed normal, or when the ray meets nothing within 3 metres, he keeps the
        // way he faces.
        if (lastClimbNormal != default && Physics.Ray(at, -lastClimbNormal, out var face, 3, raycastLayermask, triggers: false)) outwards = face.Normal;
        return Settle(Vector3.Lerp(playerTransform.Position + playerTransform.Up * Middle, at, Maths.Approach(18, seconds)), outwards, probe.touched, seconds);
    }
}
