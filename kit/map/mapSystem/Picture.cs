namespace Qorvel;

/// <summary>Paints the map, and only when it would look different: whoever stands still has it for nothing.</summary>
public partial class mapSystem
{
    /// <summary>Seconds after which what has come to rest is painted more finely.</summary>
    const float Rests = .12f;

    /// <summary>Pixels of a picture at rest for each on the screen, to the right and up: more make smoother lines.</summary>
    public float pictureSharpness = 1.5f;

    /// <summary>Each size has an eye of its own, so that nothing has to be made anew as the map opens and closes.</summary>
    readonly List<Camera> eyes = [];
    (Vector3, Quaternion, Matrix4x4, Vector2, Vector2, int) drawn;
    float changed;
    bool isFine;

    void DrawPicture()
    {
        var from = mainMapCamera.Transform;
        var now = (from.Position, from.Rotation, mainMapCamera.Projection, pictureSize, Screen.Size, mapCreatorManager.Changes);
        if (now != drawn)
        {
            drawn = now;
            changed = Time.RealNow;
            isFine = false;
        }
        else if (isFine || Time.RealNow - changed < Rests) return;

        isFine = grown == 0 || Time.RealNow - changed >= Rests;
        var eye = Eye(isFine ? pictureSharpness : 1);
        eye.Transform.SetPose(from.Position, from.Rotation);
        (eye.Near, eye.Far) = (mainMapCamera.Near, mainMapCamera.Far);
        eye.Projection = mainMapCamera.Projection;
        eye.Draw();
        mainMapUISystem.mapRender.Get<Image>()?.Texture = eye.Target;
    }

    Camera Eye(float sharpness)
    {
        var pixels = pictureSize * (mainMapUISystem.mapRender.SceneObject.GetAbove<Canvas>()?.UnitScale ?? 1) * sharpness;
        var (width, height) = ((int)pixels.X, (int)pixels.Y);
        if (eyes.Find(known => (known.Target.Width, known.Target.Height) == (width, height)) is { } eye) return eye;

        eye = new()
        {
            Enabled = false, Target = new(width, height), LayerMask = mainMapCamera.LayerMask, TrueColors = mainMapCamera.TrueColors,
            Backdrop = mainMapCamera.Backdrop, BackdropColor = mainMapCamera.BackdropColor
        };
        mainMapCamera.SceneObject.Add(new SceneObject("Map Picture") { eye });
        eyes.Add(eye);
        // whoever pulls at the window's edge has had many sizes
        if (eyes.Count > 6)
        {
            eyes[0].SceneObject.Destroy();
            eyes.RemoveAt(0);
        }
        return eye;
    }
}
