namespace HollowHunt;

/// <summary>Has gone aside to somewhere, and comes back to the fight when he has been there.</summary>
public abstract class AsideState : FightState
{
    bool goes;

    protected AICombatBrain Brain => Hands.Brain;

    /// <summary>He shoots at somebody, and has nothing more urgent to do.</summary>
    protected bool HasTime => Hands.IsFromAfar && senses is { onSpotted: true, AIPaused: false } && mind.Now is Strikes && !mind.Acts;

    public override bool IsDue => goes && Brain.walkActive;

    /// <param name="seconds">For which he stays, from now on.</param>
    protected bool GoTo(Vector3 place, float seconds = 0) => goes = Brain.StepTo(place, seconds);

    protected void Return()
    {
        goes = false;
        Brain.resetRandomWalkState();
    }

    public override void End() => Return();
}
