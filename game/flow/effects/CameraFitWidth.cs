namespace Mirthwell;

/// <summary>Keeps the width that an orthographic camera shows, whatever the form of the screen.</summary>
public class CameraFitWidth : Behaviour
{
    public float ratio = 1;

    protected override void OnStart() => OnFrame();

    protected override void OnFrame()
    {
        if (Camera.Main is { } camera) camera.OrthographicSize = ratio * Screen.Size.Y / MathF.Max(Screen.Size.X, 1);
    }
}
