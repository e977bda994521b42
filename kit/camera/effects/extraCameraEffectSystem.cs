namespace Qorvel;

/// <summary>On another camera: shows the effect that the main one has.</summary>
public class extraCameraEffectSystem : Behaviour
{
    public cameraEffectSystem maincameraEffectSystem;
    /// <summary>The one on its own object when unset.</summary>
    public Camera mainCamera;

    CameraLook look;

    protected override void OnAfterFrame()
    {
        mainCamera ??= Get<Camera>() ?? Camera.Main;
        look ??= new(SceneObject);
        look.Restore();
        if (mainCamera is { Enabled: true }) maincameraEffectSystem?.extraRenderImage(look.Picture, mainCamera);
    }

    protected override void OnDisable() => look?.Restore();
}
