namespace HollowHunt;

/// <summary>Finds out how somebody has been caught.</summary>
public static class Catching
{
    /// <summary>Seconds after which nobody is said to hide any more.</summary>
    const float Lately = 3;

    /// <summary>Metres to where he hid within which he still counts as hidden.</summary>
    const float Near = 1.6f;

    /// <summary>Metres by which killer and victim stand at different heights if they are on stairs.</summary>
    const float Step = .16f;

    /// <summary>Metres behind a victim to a wall at which he has it at his back.</summary>
    const float Wall = .9f;

    /// <summary>Metres down to the ground.</summary>
    const float Falls = 1.5f;

    /// <summary>The least that he looks towards his killer, as a cosine.</summary>
    const float Sees = -.2f;

    static readonly Vector3 breast = new(0, 1.2f, 0);

    public static Catch Of(Transform killer)
    {
        if (Qorvel_Utils.findMainPlayerTransformOnScene() is not { } victim) return Catch.Anywhere;

        // whoever dies is thrown into the air
        var feet = NavMesh.Sample(victim.Position, Falls, NavMesh.AllAreas, out var ground) ? ground.Position : victim.Position;
        var back = (feet - killer.Position).WithY(0).Normalized;
        var looks = (victim.Get<usingDevicesSystem>()?.mainCamera?.Transform ?? victim).Forward.WithY(0).Normalized;
        if (Scenes.FindAll<Hidden>().Exists(place => Time.Now < place.LeftAt + Lately && Vector3.Distance(place.Before, feet) < Near)) return Catch.Hidden;

        var caught = Catch.Anywhere;
        if (MathF.Abs(feet.Y - killer.Position.Y) > Step) caught |= Catch.OnStairs;
        if (Vector3.Dot(looks, -back) < Sees || killer.Get<Mind>()?.State<Seizes>() is { WasLate: true }) caught |= Catch.FromBehind;
        if (Physics.Ray(feet + breast, back, Wall, GameLayers.Ground, triggers: false)) caught |= Catch.AtWall;
        return caught;
    }
}
