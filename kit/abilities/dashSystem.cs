namespace Qorvel;

/// <summary>Rolls and quick steps to any side.</summary>
public class dashSystem : Behaviour
{
    /// <summary>To the side and ahead, as a player would steer.</summary>
    public void activateDashStateWithCustomDirection(Vector3 dashDirection) { }
}
