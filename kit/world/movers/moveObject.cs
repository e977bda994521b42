namespace Qorvel;

/// <summary>Swings to and fro in the steps of physics, so that bodies notice it.</summary>
public class moveObject : swingingObject
{
    protected override void OnPhysicsStep() => Swing();

    protected override void MoveTo(Vector3 place)
    {
        if (Get<Body>() is { IsKinematic: true } body) body.MovePosition(place);
        else base.MoveTo(place);
    }
}
