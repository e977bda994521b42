namespace Qorvel;

/// <summary>Lets a walking character rest its hands on walls.</summary>
public class handsOnSurfaceIKSystem : OnAnimatorIKComponent
{
    [RunTime] public bool adjustHandsPaused, smoothBusyDisableActive;
}
