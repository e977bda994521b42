namespace HollowHunt;

/// <summary>Turns to the player whenever he looks elsewhere.</summary>
public sealed class Onlooker : Behaviour
{
    /// <summary>Metres from which it takes notice, and the cosine of how far from the middle of the picture one still sees it.</summary>
    const float Near = 18, Seen = .45f;

    protected override void OnFrame()
    {
        if (Camera.Main is not { } camera) return;

        var eyes = camera.Transform;
        var way = eyes.Position - Transform.Position;
        if (way.Length() > Near || Vector3.Dot(eyes.Forward, -way.Normalized) > Seen || way.WithY(0).Length() < .1f) return;

        Transform.Rotation = Quaternion.Look(way.WithY(0));
    }
}
