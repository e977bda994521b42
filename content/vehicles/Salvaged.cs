namespace HollowHunt;

/// <summary>A vehicle that has sunk stands in its place again as soon as nobody sees that, and nothing is in its way there.</summary>
public class Salvaged : NeverLost
{
    /// <summary>Metres from where it stands up to where water must not get.</summary>
    const float Dry = .7f;

    /// <summary>Metres within which somebody notices it anyhow, and those within which he does if he looks there.</summary>
    const float Near = 15, InSight = 40;

    public vehicleHUDManager hub;

    readonly List<Collider> there = [];

    protected override float Patience => 12;

    protected override bool IsLost => Water.At(Transform.Position + Vector3.UnitY * Dry) != null;

    protected override bool IsWayFree => !playerController.All.Any(who => who.IsPlayed && (Notices(who, Transform.Position) || Notices(who, Home.Place)))
        && IsPlaceFree;

    static bool Notices(playerController who, Vector3 place) => Vector3.Distance(who.Transform.Position, place) is var away
        && (away < Near || away < InSight && who.playerCameraManager is playerCamera { mainCamera: { } eye }
            && eye.WorldToViewport(place) is { X: > -.2f and < 1.2f, Z: > 0 });

    bool IsPlaceFree
    {
        get
        {
            Physics.OverlapBox(Home.Place + Vector3.UnitY * hub.halfSize.Y / 2, hub.halfSize * new Vector3(1, .5f, 1), Home.Turn, there, triggers: false);
            return !there.Exists(static part => part.Body != null);
        }
    }
}
