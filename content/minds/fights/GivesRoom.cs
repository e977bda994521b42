namespace HollowHunt;

/// <summary>Lets a player get up whom he has felled, or think after his first blows: he waits some steps before his eyes.</summary>
public sealed class GivesRoom : AsideState
{
    /// <summary>Metres to him, and seconds until he comes again.</summary>
    const float Away = 4.5f, Waits = .6f;

    float until;

    public override bool IsDue => senses.onSpotted && Time.Now < until;
    public override string ToString() => "gives him time";

    public override void Notice()
    {
        if (Foe.Who is { usedByAI: false, ragdollCurrentlyActive: true }) until = Time.Now + Waits;
        else if (Foe.Who?.Get<Answer>() is { } answer && answer.learnsUntil > until) until = answer.learnsUntil;
    }

    public override void Begin()
    {
        if (Foe.Metres > Away) return;

        var ahead = Foe.Who.Get<usingDevicesSystem>()?.mainCamera?.Transform.Forward.WithY(0).Normalized ?? -Foe.Way.Normalized;
        foreach (var way in (Vector3[])[ahead, -Foe.Way.Normalized])
            if (Circling.Ground(senses, Foe.Who.Transform.Position + way * Away) is { } spot && GoTo(spot, Waits)) return;
    }
}
