namespace Qorvel;

/// <summary>A way in which a camera can show the world.</summary>
public class cameraEffect : Behaviour
{
    public bool useRenderEffect = true;

    /// <summary>Says how the camera's next picture shall look; it begins as without any effect.</summary>
    public virtual void renderEffect(ScreenEffects picture, Camera mainCamera) { }
}
