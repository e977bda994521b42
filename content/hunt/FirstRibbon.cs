namespace HollowHunt;

/// <summary>Whoever is hunted for the first time has a place to hide before his eyes when he begins, with its white ribbon.</summary>
public sealed class FirstRibbon : Behaviour
{
    /// <summary>Metres from which a ribbon is seen.</summary>
    const float Far = 16;

    /// <summary>Degrees from the middle of his view at which one may hang.</summary>
    const float Aside = 34;

    static readonly Vector3 eyes = new(0, 1.65f, 0), ribbon = new(0, 1, 0);

    protected override void OnFrame()
    {
        Enabled = false;
        var here = Transform.Position + eyes;
        var degrees = Scenes.FindAll<Hidden>().Select(static place => place.Before + ribbon)
            .Where(place => Vector3.Distance(place, here) < Far && !Physics.Line(here, place, GameLayers.Ground, triggers: false))
            .Select(place => Vector3.SignedAngle(Transform.Forward, (place - here).WithY(0), Vector3.UnitY)).ToList();
        if (degrees.Count == 0) return;

        float nearest = degrees.MinBy(MathF.Abs), turn = MathF.CopySign(MathF.Max(MathF.Abs(nearest) - Aside, 0), nearest);
        Transform.Rotation = Quaternion.About(Vector3.UnitY, turn) * Transform.Rotation;
        Get<playerController>().playerCameraGameObject?.Transform.Rotation = Transform.Rotation;
    }
}
