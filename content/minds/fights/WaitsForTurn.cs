namespace HollowHunt;

/// <summary>Keeps out of the way of others who strike, and goes round his prey.</summary>
public sealed class WaitsForTurn : FightState
{
    /// <summary>Metres from his prey to where he waits.</summary>
    const float Away = 3.1f;

    /// <summary>Degrees by which he goes round it, and seconds from one step to the next.</summary>
    static readonly Vector2 round = new(25, 60), rests = new(.5f, 1.6f);

    float next;

    public override bool IsDue => senses.onSpotted && !Hands.IsFromAfar && Hands.Brain.waitToActivateAttackActive;
    public override bool LetsBrain => true;
    public override string ToString() => "waits for his turn";

    public override void Begin() => senses.AINavMeshManager.setDistanceToEnemy(Away);

    public override void GoOn()
    {
        if (Time.Now < next || !mind.IsFree || Hands.Brain.walkActive) return;

        next = Time.Now + Chance.Range(rests);
        if (Foe.Metres < Away - 1) mind.Do(Clips.EvadeBack);
        else if (Foe.Metres < Away + 1 && Circling.Place(senses, Chance.Range(round), Away) is { } spot) Hands.Brain.StepTo(spot, 0);
    }

    public override void End()
    {
        senses.AINavMeshManager.setDistanceToEnemy(Hands.Reach);
        Hands.Brain.resetRandomWalkState();
    }
}
