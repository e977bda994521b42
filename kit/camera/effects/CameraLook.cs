namespace Qorvel;

/// <summary>How a camera's picture looks without an effect, to go back to.</summary>
sealed class CameraLook
{
    public readonly ScreenEffects Picture;

    readonly (Color Tint, float Saturation, float Blur, float Split, int Blocks, Texture Tile) plain;

    public CameraLook(SceneObject camera)
    {
        Picture = camera.Get<ScreenEffects>() ?? camera.Add<ScreenEffects>();
        plain = (Picture.Tint, Picture.Saturation, Picture.Blur, Picture.Split, Picture.Blocks, Picture.Tile);
    }

    public void Restore() => (Picture.Tint, Picture.Saturation, Picture.Blur, Picture.Split, Picture.Blocks, Picture.Tile) = plain;
}
