namespace HollowHunt;

/// <summary>Goes to another side than those whose turn it is to shoot.</summary>
public sealed class GoesRound : AsideState
{
    /// <summary>Degrees by which he goes round his prey, and seconds from one time to the next.</summary>
    static readonly Vector2 round = new(30, 65), rests = new(3.5f, 6);

    float next;

    public override bool LetsBrain => true;

    public override void Notice()
    {
        if (!HasTime || !Brain.waitToActivateAttackActive || Brain.walkActive || Time.Now < next) return;

        next = Time.Now + Chance.Range(rests);
        if (Circling.Place(senses, Chance.Range(round)) is { } spot) GoTo(spot);
    }
}
