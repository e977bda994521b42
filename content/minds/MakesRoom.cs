namespace HollowHunt;

/// <summary>However a body sweeps round that isn't built like a human, it gives way to the eyes of whoever stands there: nobody looks out of it.</summary>
public class MakesRoom : Behaviour
{
    /// <summary>Metres that stay free around his eyes.</summary>
    const float Free = .28f;

    /// <summary>Metres within which somebody is looked at.</summary>
    const float Near = 5;

    const int Times = 10;
    /// <summary>Metres by which it is more than enough, or it would never do.</summary>
    const float Hair = .001f;

    /// <summary>Metres from its middle within which he is in the midst of it.</summary>
    const float Middle = .3f;

    /// <summary>Metres a second at which it comes back to where it belongs.</summary>
    const float Returns = 1.5f;

    public Guise guise;

    Flesh[] parts;
    Mind mind;
    /// <summary>By how much it has given way, and where to. It goes on from there, or it would swing to his other side.</summary>
    Vector3 aside, away;

    protected override void OnStart() => (mind, parts) = (guise.Get<Mind>(), [.. Flesh.Of(guise.creature, Get<Animator>())]);

    protected override void OnAfterFrame()
    {
        // one that looks into a locker is as near as it should be
        if (guise.IsShown || guise.BroughtTo != null || mind.Player is not { } him || him.isPlayerDead()
            || Vector3.Distance(him.Transform.Position, guise.Transform.Position) > Near)
        {
            aside = default;
            return;
        }

        var place = Transform.Position;
        aside = Vector3.MoveTowards(aside, default, Returns * Time.FrameTime);
        Transform.Position += aside;
        var eyes = him.Get<usingDevicesSystem>().mainCamera.Transform.Position + him.mainRigidbody.Velocity * Time.FrameTime;
        for (int i = 0; i < Times; i++)
        {
            var (nearest, least) = (Vector3.Zero, Free);
            foreach (var part in parts)
                if (part.NearestTo(eyes, least) is { } there) (nearest, least) = (there, Vector3.Distance(there, eyes));
            if (least >= Free) return;

            // all of it to the same side, or he would end between two cloths, and straight back, or it would pass over him
            if (i == 0) away = Back((guise.bodies.Count > 1 ? nearest : place) - eyes);
            var from = nearest - eyes;
            float along = Vector3.Dot(from, away), beside = (from - away * along).LengthSquared();
            var makes = away * (MathF.Sqrt(Free * Free - beside) - along + Hair);
            Transform.Position += makes;
            aside += makes;
        }
    }

    /// <summary>While he is in the midst of it, on as before.</summary>
    Vector3 Back(Vector3 from) => away != default && from.WithY(0).Length() < Middle ? away : from.WithY(0).Normalized;
}
