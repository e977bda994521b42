namespace Qorvel;

/// <summary>Takes the look of the picture from a material: its colour as a tint, and "_Saturation", "_Blur" and "_Split" where they were set.</summary>
public class customCameraEffect : cameraEffect
{
    public Material mainMaterial;

    public override void renderEffect(ScreenEffects picture, Camera mainCamera)
    {
        if (picture is null || mainMaterial is null) return;

        picture.Tint = mainMaterial.Color;
        if (mainMaterial.Has("_Saturation")) picture.Saturation = mainMaterial.GetFloat("_Saturation");
        if (mainMaterial.Has("_Blur")) picture.Blur = mainMaterial.GetFloat("_Blur");
        if (mainMaterial.Has("_Split")) picture.Split = mainMaterial.GetFloat("_Split");
    }
}
