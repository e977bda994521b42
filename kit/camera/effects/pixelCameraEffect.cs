namespace Qorvel;

/// <summary>Large square pixels.</summary>
public class pixelCameraEffect : cameraEffect
{
    /// <summary>From the left edge to the right.</summary>
    public float BlockCount = 128;
    public bool useEffectColor;
    public Color effectColor = Color.White;

    public override void renderEffect(ScreenEffects picture, Camera mainCamera)
    {
        if (picture is null) return;

        picture.Blocks = (int)BlockCount;
        if (useEffectColor) picture.Tint = effectColor;
    }
}
