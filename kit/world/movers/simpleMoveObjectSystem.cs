namespace Qorvel;

/// <summary>Takes an object to where another one is, and turns it as that one stands.</summary>
public class simpleMoveObjectSystem : Behaviour
{
    public bool movementEnabled = true;
    /// <summary>Metres a second.</summary>
    public float movementSpeed = 5;
    public Transform targetPositionTransform, objectToMove;

    Tween moving;
    bool wasMoved, beginsThere;

    /// <summary>What was still on its way has arrived by the time that the game goes on.</summary>
    [Kept] bool IsThere
    {
        get => wasMoved;
        set => beginsThere = value;
    }

    protected override void OnStart()
    {
        if (!beginsThere) return;

        wasMoved = true;
        objectToMove.SetPose(targetPositionTransform.Position, targetPositionTransform.Rotation);
    }

    public void activateMovement()
    {
        if (!movementEnabled || objectToMove is null || targetPositionTransform is null) return;

        stopActivateMovement();
        wasMoved = true;
        var (from, turn) = (objectToMove.Position, objectToMove.Rotation);
        var (to, end) = (targetPositionTransform.Position, targetPositionTransform.Rotation);
        moving = Tween.Run(this, movementSpeed > 0 ? Vector3.Distance(from, to) / movementSpeed : 0,
            share => objectToMove.SetPose(Vector3.Lerp(from, to, share), Quaternion.Slerp(turn, end, share)));
    }

    public void stopActivateMovement() => moving?.Stop();
}
