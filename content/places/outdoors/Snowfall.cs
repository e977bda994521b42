namespace HollowHunt;

/// <summary>Keeps the snow over whoever looks, unless there is a roof.</summary>
public sealed class Snowfall : Behaviour
{
    public float Height = 4;

    /// <summary>Metres over the eyes where a roof still keeps the snow out.</summary>
    const float HighestRoof = 14;

    protected override void OnAfterFrame()
    {
        if (Camera.Main is not { } eyes) return;

        var here = eyes.Transform.Position;
        Transform.Position = here + eyes.Transform.Forward.WithY(0) * 7 + new Vector3(0, Height, 0);
        Get<Particles>().Enabled = !Physics.Line(here, here + Vector3.Up * HighestRoof, GameLayers.Ground, false);
    }
}
