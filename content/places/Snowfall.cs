namespace HollowHunt;

/// <summary>Keeps the snow, or whatever falls from its object, over whoever looks.</summary>
public sealed class Snowfall : Behaviour
{
    public float Height = 4;

    protected override void OnAfterFrame()
    {
        if (Camera.Main is { } eyes) Transform.Position = eyes.Transform.Position + eyes.Transform.Forward.WithY(0) * 7 + new Vector3(0, Height, 0);
    }
}
