namespace HollowHunt;

/// <summary>Looks for nobody: it goes on its patrol, or wherever else it is led.</summary>
public sealed class Wanders : MindState
{
    const float Patrols = .5f;

    public override bool IsDue => true;
    public override float Pace => legs.patrolling ? Patrols : 1;
}
