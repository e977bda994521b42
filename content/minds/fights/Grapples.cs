namespace HollowHunt;

/// <summary>
/// Lays hands on somebody who covers himself for too long, who reels, or who turns his back.
/// One sees it coming, and whoever steps away or strikes first isn't there to be seized.
/// </summary>
public sealed class Grapples : FightState
{
    /// <summary>Metres within which he tries it, and reaches.</summary>
    const float Tries = 1.7f, Reach = 1.45f;

    /// <summary>Seconds: for which somebody can cover himself, and until his arms close.</summary>
    const float Patience = 1, Closes = .44f;

    /// <summary>Seconds until he tries it again.</summary>
    static readonly Vector2 rests = new(8, 15);

    /// <summary>Degrees from which on somebody has turned his back.</summary>
    const float Behind = 120;

    SceneObject target;
    float next, coveredSince, closes;

    public override bool IsDue => target != null;

    /// <summary>Not everybody has learnt it.</summary>
    public static void Teach(SceneObject character) => character.Get<FightMind>().grapples = true;

    public override void Notice()
    {
        if (!mind.grapples || target != null || Foe.Who == null) return;
        if (next == 0) next = Time.Now + Chance.Range(rests);
        if (Time.Now < next || !mind.IsFree || !mind.IsOnGround || Foe.Metres > Tries) return;

        var who = Foe.Who.SceneObject;
        if (who.Get<health>() is not { blockDamageActive: true }) coveredSince = Time.Now;
        if (Time.Now > coveredSince + Patience || who.Get<Answer>() is { IsHeld: true } || TurnsBack(who)) target = who;
    }

    bool TurnsBack(SceneObject who) => Vector3.Angle(who.Transform.Forward, Here - who.Transform.Position) > Behind;

    public override void Begin()
    {
        next = Time.Now + Chance.Range(rests);
        closes = Time.Now + Closes;
        mind.Do(Clips.Grasp);
        Sounds.PlayAt(Gestures.Rustle, Here + Vector3.Up);
    }

    public override void GoOn()
    {
        if (Time.Now < closes) return;

        if (Vector3.Distance(target.Transform.Position, Here) < Reach)
            mind.Get<sharedActionSystemRemoteActivator>().checkSharedActionSystemByExternalDetection(Company.Against(mind.SceneObject, target));
        target = null;
    }

    public override void End() => target = null;
}
