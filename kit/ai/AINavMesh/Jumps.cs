/*
 * Turns a link crossing, or a call from outside, into a jump and holds the path logic to the
 * landing point until the character is down. GoTo calls JumpAtLink after its own move, so the jump
 * is the later input of that frame. While lookingPathAfterJump is set, GoTo heads for landingPoint
 * at speed 1 and no second jump can begin. EndJumpOnGround clears the flag.
 */
namespace Qorvel;

/// <summary>Jumps across gaps that the navigation mesh marks with a link.</summary>
public partial class AINavMesh
{
    /// <summary>Seconds before a landing counts.</summary>
    const float LeastJump = .6f;

    public bool checkOffMeshLinkJumpsEnabled = true;
    // shorter links are walked over
    public bool checkDistanceOnOffMeshLink;
    public float minDistanceOnOffMeshLink;
    public bool checkHorizontalDistanceOnOffMeshLink;
    public float minHorizontalDistanceOnOffMeshLink;
    public bool checkVerticalDistanceOnOffMeshLink;
    public float minVerticalDistanceOnOffMeshLink;
    public bool adjustJumpPowerToDistance = true;
    public float regularJumpPower = 6;
    public float maxJumpPower = 15;
    /// <summary>Added to the power for each metre.</summary>
    public float jumpMultiplierPercentage = .5f;

    /// <summary>In the air.</summary>
    [RunTime] public bool lookingPathAfterJump;

    Vector3 landingPoint;
    float lastTimeJumpDetected;

    /// <summary>Jumps towards the target; for 0 metres with the power that the character has.</summary>
    public void activateJumpExternally(float jumpDistance)
    {
        if (lookingPathAfterJump || !onGround) return;

        landingPoint = currentTarget == null ? targetCurrentPosition : currentTarget.Position;
        Jump(jumpDistance);
    }

    public void setJumpPower(float newValue) => playerControllerManager?.setJumpPower(newValue);
    public void setOriginalJumpPower() => playerControllerManager?.setOriginalJumpPower();

    void JumpAtLink()
    {
        if (!checkOffMeshLinkJumpsEnabled || lookingPathAfterJump || agent.Crossing is null) return;

        var way = agent.CrossingEnd - agent.CrossingStart;
        // A link has to pass each check that is enabled. One that goes 3 metres across and 4 down
        // measures 5 in length, 3 horizontally and 4 vertically, as a drop counts like a rise.
        if (checkVerticalDistanceOnOffMeshLink && MathF.Abs(way.Y) < minVerticalDistanceOnOffMeshLink
            || checkDistanceOnOffMeshLink && way.Length() < minDistanceOnOffMeshLink
            || checkHorizontalDistanceOnOffMeshLink && way.WithY(0).Length() < minHorizontalDistanceOnOffMeshLink) return;

        landingPoint = agent.CrossingEnd;
        Jump(way.Length());
    }

    void Jump(float distance)
    {
        lookingPathAfterJump = true;
        lastTimeJumpDetected = Time.Now;
        // With the default values, 4 metres give 6 + 4 * .5 = 8, and from 18 metres on the limit
        // of 15 holds. At 0 the power is left alone.
        if (adjustJumpPowerToDistance && distance != 0) setJumpPower(Math.Clamp(regularJumpPower + distance * jumpMultiplierPercentage, 0, maxJumpPower));
        // Without an agent, the last desiredVelocity carries the jump.
        if (agent != null) desiredVelocity = agent.DesiredVelocity;
        moveNavMesh(desiredVelocity * navSpeed, false, true);
    }

    void EndJumpOnGround()
    {
        // Just after take-off the character may still count as grounded; without the delay the
        // jump could end at once.
        if (!lookingPathAfterJump || !onGround || Time.Now <= lastTimeJumpDetected + LeastJump) return;

        lookingPathAfterJump = false;
        WarpAgent();
    }
}
