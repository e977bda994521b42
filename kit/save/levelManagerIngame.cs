namespace Qorvel;

/// <summary>A place where players leave for another scene, or arrive from one.</summary>
public class levelManagerIngame : Behaviour
{
    public int levelManagerID;
    public Transform spawPlayerPositionTransform;
}
