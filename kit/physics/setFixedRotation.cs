namespace Qorvel;

/// <summary>Keeps its object turned one way, whatever it hangs on.</summary>
public class setFixedRotation : Behaviour
{
    /// <summary>Degrees, in the world.</summary>
    public Vector3 rotationValue;

    protected override void OnFrame() => Transform.Angles = rotationValue;
}
