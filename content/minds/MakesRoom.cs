namespace HollowHunt;

/// <summary>However a body sweeps round that isn't built like a human, it gives way to the eyes of whoever stands there: nobody looks out of it.</summary>
public class MakesRoom : Behaviour
{
    /// <summary>Metres that stay free around his eyes, those within which somebody is looked at, and how often it gives way in a frame.</summary>
    const float Free = .28f, Near = 5;
    const int Times = 6;

    public Guise guise;

    Flesh[] parts;
    Mind mind;

    protected override void OnStart() => (mind, parts) = (guise.Get<Mind>(), [.. Flesh.Of(guise.creature, Get<Animator>())]);

    protected override void OnAfterFrame()
    {
        // one that looks into a locker is as near as it should be
        if (guise.IsShown || guise.BroughtTo != null || mind.Player is not { } him || him.isPlayerDead()
            || Vector3.Distance(him.Transform.Position, guise.Transform.Position) > Near) return;

        var eyes = him.Get<usingDevicesSystem>().mainCamera.Transform.Position + him.mainRigidbody.Velocity * Time.FrameTime;
        Vector3 away = default;
        for (int i = 0; i < Times; i++)
        {
            var (nearest, least) = (Vector3.Zero, Free);
            foreach (var part in parts)
                if (part.NearestTo(eyes, least) is { } there) (nearest, least) = (there, Vector3.Distance(there, eyes));
            if (least >= Free) return;

            // all of it to the same side, or he would end between two cloths
            if (i == 0) away = (nearest - eyes).WithY(0).Normalized;
            Transform.Position += away * (Free - least);
        }
    }
}
