namespace Qorvel;

/// <summary>Keeps a character's feet on uneven ground.</summary>
public class IKFootSystem : OnAnimatorIKComponent
{
    [RunTime] public bool IKFootPaused;
}
