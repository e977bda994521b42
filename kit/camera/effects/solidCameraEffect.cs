namespace Qorvel;

/// <summary>A picture put together from tiles, each of which shows the same small image in its own colour.</summary>
public class solidCameraEffect : cameraEffect
{
    /// <summary>Its height in pixels is the size of a tile.</summary>
    public Texture mainTexture;
    public Color regularColor = Color.White;
    public bool useEffectColor;
    public Color effectColor = Color.White;

    public override void renderEffect(ScreenEffects picture, Camera mainCamera)
    {
        if (picture is null || mainCamera is null || mainTexture is not { Height: > 0 }) return;

        picture.Blocks = Math.Max((int)(mainCamera.Area.Width / mainTexture.Height), 1);
        picture.Tile = mainTexture;
        picture.Tint = useEffectColor ? regularColor * effectColor : regularColor;
    }
}
