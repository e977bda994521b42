namespace HollowHunt;

/// <summary>Lets a player get up whom he has felled, or think after his first blows: he waits some steps before his eyes.</summary>
public sealed class GivesRoom : AsideState
{
    /// <summary>Metres to whoever has lost all hold and to whoever was only knocked over, and seconds until he comes again.</summary>
    const float Away = 4.5f, Near = 2.4f, Waits = .6f;

    float until, away;

    public override bool IsDue => senses.onSpotted && Time.Now < until;
    public override string ToString() => "gives him time";

    public override void Notice()
    {
        if (Foe.Who is not { usedByAI: false } who) return;

        bool lies = who.ragdollCurrentlyActive;
        if (lies || !Hands.IsFromAfar && who.Get<health>().BlowsPass) (until, away) = (Time.Now + Waits, lies ? Away : Near);
        else if (who.Get<Answer>() is { } answer && answer.learnsUntil > Time.Now)
        {
            // whoever strikes doesn't read
            if (Foe.Strikes) until = answer.learnsUntil = 0;
            else (until, away) = (answer.learnsUntil, Away);
        }
    }

    public override void Begin()
    {
        if (Foe.Metres > away) return;

        var ahead = Foe.Who.Get<usingDevicesSystem>()?.mainCamera?.Transform.Forward.WithY(0).Normalized ?? -Foe.Way.Normalized;
        foreach (var way in (Vector3[])[ahead, -Foe.Way.Normalized])
            if (Circling.Ground(senses, Foe.Who.Transform.Position + way * away) is { } spot && GoTo(spot, Waits)) return;
    }
}
