namespace HollowHunt;

/// <summary>Comes near, and strikes or shoots.</summary>
public sealed class Strikes : FightState
{
    /// <summary>Seconds that a blow takes which one sees coming.</summary>
    const float Drawn = .95f;

    /// <summary>Seconds after which he strikes again at somebody who has lain there.</summary>
    const float Spares = .3f;

    float drawnAt, sparedAt = -9;

    public override bool IsDue => senses.onSpotted;
    public override bool LetsBrain => Time.Now > sparedAt + Spares && (Hands.IsFromAfar || !mind.State<Evades>().KeepsAway);

    public override string ToString() =>
        Hands.IsFromAfar ? senses.insideMinDistanceToAttack ? "shoots" : "comes to shoot" : Foe.IsNear ? "strikes" : "comes to strike";

    /// <summary>Nothing light keeps him from it: nobody would take it from him again.</summary>
    public void Draw() => (mind.Answer.goesOnBelow, drawnAt) = (Skill.Firmness, Time.Now);

    public override void GoOn() => Hands.Aim(low: Foe.Who is { crouching: true });

    public override void Notice()
    {
        if (Foe.Who?.Get<health>() is { BlowsPass: true }) sparedAt = Time.Now;
        if (drawnAt > 0 && !(Hands.Strikes && Time.Now < drawnAt + Drawn)) drawnAt = mind.Answer.goesOnBelow = 0;
    }
}
