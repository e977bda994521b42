namespace HollowHunt;

/// <summary>Vehicles stand where the map shows free ground: he walks round them, or else he would push them along.</summary>
partial class Companion
{
    /// <summary>Metres that he needs to each side, up to where he looks for them, and to which he sees them before he walks or runs into them.</summary>
    const float Girth = .4f, Hip = .7f, WalksInto = 1.2f, RunsInto = 2.2f;

    /// <summary>Seconds for which he keeps to the side that he has chosen.</summary>
    const float Decided = 1;

    int side;
    float roundUntil;

    void GoRoundVehicles()
    {
        var wish = legs.currentMovementDirection.WithY(0);
        if (wish.Length() < .05f || body.driving || !body.playerOnGround || legs.agent.Crossing is not null) return;

        // what he touches already is seen from behind him
        var ahead = wish.Normalized;
        if (!Physics.SphereCast(Transform.Position + Vector3.Up * Hip - ahead * Girth, Girth, ahead, out var met,
            Girth + (body.running ? RunsInto : WalksInto), 1 << GameLayers.Vehicles, triggers: false)
            || finds.currentVehicleToGet is { } wanted && met.Transform.IsBelow(wanted))
        {
            if (Time.Now > roundUntil) side = 0;
            return;
        }

        var away = met.Normal.WithY(0).Normalized;
        var along = Vector3.Cross(Vector3.Up, away);
        if (side == 0) side = Vector3.Dot(along, ahead) < 0 ? -1 : 1;
        roundUntil = Time.Now + Decided;
        GoStraight(Transform.Position + along * side + away * Girth, MathF.Min(1, wish.Length()));
    }
}
