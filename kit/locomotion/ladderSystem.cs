namespace Qorvel;

/// <summary>A ladder.</summary>
/// <remarks>Not built yet: whoever has one does without.</remarks>
public class ladderSystem : WayVolume
{
    public bool ladderActive = true;
    public bool useLadderHorizontalMovement = true;
    public bool moveInLadderCenter;
    public bool useLocalMovementDirection;
    public bool jumpOnThirdPersonEnabled = true;
    public bool jumpOnFirstPersonEnabled = true;
    public bool useEventsEnterExitLadder;
    public EventList<SceneObject> eventToSendCurrentPlayerOnEnter = new();
    public EventList<SceneObject> eventToSendCurrentPlayerOnExit = new();
    public bool useEventsOnJump;
    public EventList eventOnJump = new();
    public Transform ladderDirectionTransform;
    public Transform ladderRaycastDirectionTransform;
}
