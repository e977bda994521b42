namespace HollowHunt;

/// <summary>Leaves the heap of those who run after somebody, and comes at him from a side of his own.</summary>
public sealed class TakesAnotherWay : RunningAside
{
    /// <summary>Metres to his prey from which on he does so, and to somebody with whom he runs in a heap.</summary>
    const float Far = 7, Heap = 1.8f;

    /// <summary>Degrees by which he goes round, the share of the way that is left then, and seconds until he thinks of it again.</summary>
    static readonly Vector2 round = new(35, 70), rests = new(1.5f, 3);
    const float Left = .55f;

    float next;

    public override void Notice()
    {
        if (Time.Now < next || Hands.IsFromAfar || mind.Now is not (Strikes or WaitsForTurn) || mind.Acts || Foe.Metres is < Far or > 40) return;

        next = Time.Now + Chance.Range(rests);
        if (IsInHeap() && Circling.Place(senses, Chance.Range(round), Foe.Metres * Left) is { } spot) GoTo(spot);
    }

    /// <summary>Somebody runs before him.</summary>
    bool IsInHeap()
    {
        var own = senses.factionManager;
        return own is { factionManager: { } all } && all.characterFactionManagerList.Exists(one =>
            one != null && one != own && one.factionName == own.factionName && one.Transform.Position - Here is var way && way.Length() < Heap
                && Vector3.Dot(way, Foe.Way) > 0 && !applyDamage.checkIfDead(one.SceneObject));
    }
}
