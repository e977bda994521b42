namespace Qorvel;

/// <summary>Names what an object is made of, for those who step on it.</summary>
public class footStepSurfaceSystem : Behaviour
{
    public string surfaceName = "";

    public string getSurfaceName() => surfaceName;
}
