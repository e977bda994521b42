namespace Qorvel;

/// <summary>A ladder, with the volume in which one can reach it. It stands where the object does.</summary>
public class ladderSystem : WayVolume
{
    public bool ladderActive = true;
    public bool useLadderHorizontalMovement = true;
    public bool moveInLadderCenter;
    /// <summary>Who looks at it from the side climbs with the keys that lead him sideways.</summary>
    public bool useLocalMovementDirection;
    public bool jumpOnThirdPersonEnabled = true, jumpOnFirstPersonEnabled = true;
    public bool useEventsEnterExitLadder;
    public EventList<SceneObject> eventToSendCurrentPlayerOnEnter = new(), eventToSendCurrentPlayerOnExit = new();
    public bool useEventsOnJump;
    public EventList eventOnJump = new();
    /// <summary>Up leads up the ladder; this object when there is none.</summary>
    public Transform ladderDirectionTransform;
    /// <summary>Looks from the climber to the ladder; this object when there is none.</summary>
    public Transform ladderRaycastDirectionTransform;

    /// <summary>Metres to the floor to which it leads, and from rung to rung.</summary>
    public float height = 3, rungs = .3f;

    protected override bool IsOn => ladderActive;

    public bool isJumpOnThirdPersonEnabled() => jumpOnThirdPersonEnabled;
    public bool isJumpOnFirstPersonEnabled() => jumpOnFirstPersonEnabled;

    public void checkEventOnJump()
    {
        if (useEventsOnJump) eventOnJump.Call();
    }

    protected override bool Enter(playerComponentsManager who)
    {
        if (who.mainPlayerLadderSystem is not { } climber) return false;

        ladderDirectionTransform ??= Transform;
        ladderRaycastDirectionTransform ??= Transform;
        climber.setLadderFoundState(true, this);
        if (useEventsEnterExitLadder) eventToSendCurrentPlayerOnEnter.Call(who.SceneObject);
        return true;
    }

    protected override bool Leave(playerComponentsManager who)
    {
        if (who.mainPlayerLadderSystem is not { } climber) return false;

        climber.setLadderFoundState(false, this);
        if (useEventsEnterExitLadder) eventToSendCurrentPlayerOnExit.Call(who.SceneObject);
        return true;
    }
}
