namespace Qorvel;

/// <summary>Swings to and fro in the steps of physics, so that bodies notice it.</summary>
public class moveObject : swingingObject
{
    protected override void OnPhysicsStep() => Swing();
}
