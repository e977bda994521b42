/*
 * Turns what a character's controller tells about ground, turning and speed into parameters of an
 * animator. The names are hashed once at creation, and updateCharacterControllerState then sends
 * turn, forward, ground and input values. "State" is sent apart from these, by SetState, when the
 * ground is lost or found or he leaps. currentState remembers the last number sent, so the ground
 * can be reported again and again while "State" goes out only on a change.
 */
namespace Qorvel;

/// <summary>A body that is animated by how fast it goes and turns, and by whether it stands, leaps or falls.</summary>
public class basicAnimatorController : customCharacterControllerBase
{
    // what "State" says
    const int Moves = 1, Falls = 3;

    // parameters of its animator
    public string horizontalAnimatorName = "Horizontal", verticalAnimatorName = "Vertical", stateAnimatorName = "State",
        groundedStateAnimatorName = "Grounded", movementAnimatorName = "Movement";
    public int jumpState = 2;

    [RunTime] public int currentState;

    int horizontalAnimatorID, verticalAnimatorID, stateAnimatorID, groundedStateAnimatorID, movementAnimatorID;

    protected override void OnCreate()
    {
        (horizontalAnimatorID, verticalAnimatorID) = (Animator.Hash(horizontalAnimatorName), Animator.Hash(verticalAnimatorName));
        stateAnimatorID = Animator.Hash(stateAnimatorName);
        groundedStateAnimatorID = Animator.Hash(groundedStateAnimatorName);
        movementAnimatorID = Animator.Hash(movementAnimatorName);
    }

    public override void setCharacterControllerActiveState(bool state)
    {
        // The base ignores the call when characterControllerEnabled is false, so
        // characterControllerActive is asked below, not just state. Going back to 0 matters
        // because 0 isn't Moves: the next report of ground then sends 1 to the animator, even if
        // the body was last left while at 1.
        base.setCharacterControllerActiveState(state);
        // its animator begins anew, too
        if (state && characterControllerActive) currentState = 0;
    }

    public override void updateCharacterControllerState()
    {
        updateAnimatorFloatValueLerping(horizontalAnimatorID, turnAmount, animatorTurnInputLerpSpeed, Time.PhysicsStep);
        updateAnimatorFloatValueLerping(verticalAnimatorID, forwardAmount, animatorForwardInputLerpSpeed, Time.PhysicsStep);
        updateAnimatorBoolValue(groundedStateAnimatorID, onGround);
        updateAnimatorBoolValue(movementAnimatorID, playerUsingInput);
    }

    /// <summary>
    /// This body works from forwardAmount and turnAmount, so movementInput, horizontalInput and
    /// verticalInput keep their defaults here.
    /// </summary>
    public override void updateMovementInputValues(Vector3 newValues) { }
    public override void updateHorizontalVerticalInputValues(Vector2 newValues) { }
    public override void activateJumpAnimatorState() => SetState(jumpState);

    public override void updateOnGroundValue(bool state)
    {
        base.updateOnGroundValue(state);
        // From 1, losing the ground gives 3, and landing gives 1 again. A leap at 2 stays 2 in the
        // air, since only Moves turns into Falls, and becomes 1 on landing. At 0 in the air
        // nothing is sent until he lands.
        if (currentState == Moves && !onGround) SetState(Falls);
        else if (currentState != Moves && onGround) SetState(Moves);
    }

    void SetState(int state)
    {
        currentState = state;
        updateAnimatorIntegerValue(stateAnimatorID, state);
    }
}
