/*
 * Times how long a shooter's prey stays hidden, then walks him to the nearest spot with an open
 * view, and ends the walk once he has a clear line.
 */
namespace HollowHunt;

/// <summary>Goes to where he sees whoever hides from him.</summary>
public sealed class LooksBehind : AsideState
{
    /// <summary>Seconds for which he waits for somebody to come out.</summary>
    static readonly Vector2 waits = new(1.8f, 3.6f);

    float hiddenUntil, looksAgain;

    public override string ToString() => "looks behind things";

    public override void Notice()
    {
        // Any break sets the count back to 0, so only an unbroken wait leads to a search.
        if (!senses.AINavMeshManager.useHalfMinDistance || !HasTime || Brain.walkActive) hiddenUntil = 0;
        else if (hiddenUntil == 0) hiddenUntil = Time.Now + Chance.Range(waits);
        else if (Time.Now > hiddenUntil) Look();
    }

    void Look()
    {
        // Without a spot, a new full wait precedes the next search.
        hiddenUntil = 0;
        if (Circling.View(senses, mind.State<LooksForHim>().Seen ?? senses.targetToAttack.Transform.Position) is { } found) GoTo(found);
    }

    public override void GoOn()
    {
        if (Time.Now < looksAgain) return;

        looksAgain = Time.Now + .2f;
        // Sight through a narrow gap isn't enough: IsOpen sweeps a sphere of .3 m radius.
        if (senses.checkIfTargetVisible(0) && Circling.IsOpen(Here, senses.placeToShoot.Position)) Return();
    }
}
