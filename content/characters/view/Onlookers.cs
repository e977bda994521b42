namespace HollowHunt;

static class Onlookers
{
    /// <summary>Metres from which on nobody sees whether a head just touches a lintel.</summary>
    const float Far = 25;

    /// <summary>Small things that a body does are left out where nobody would see them.</summary>
    public static bool IsSeenClosely(this Transform body) =>
        Camera.Main is not { } eyes || Vector3.DistanceSquared(eyes.Transform.Position, body.Position) < Far * Far;
}
