/*
 * Shows an icon on the screen over a point in the world. setLasetDotIconActiveState switches it
 * and finds a camera if none is set; updateLaserDotPosition then moves it and hides it while the
 * point is outside the picture.
 */
namespace Qorvel;

/// <summary>Marks on the screen where a player's laser ends.</summary>
public class laserDotOnScreenSystem : Behaviour
{
    public bool laserDotEnabled = true;
    public SceneObject laserDotIcon;
    public Pane laserDotIconRectTransform;
    /// <summary>The player's, when empty.</summary>
    public Camera mainCamera;
    public playerCamera mainPlayerCamera;

    [RunTime] public bool laserDotActive, targetOnScreen;

    public void setLasetDotIconActiveState(bool state)
    {
        if (!laserDotEnabled) return;

        laserDotActive = state;
        if (state && mainCamera == null) mainCamera = mainPlayerCamera?.getMainCamera();
        laserDotIcon?.Active = state;
    }

    public void updateLaserDotPosition(Vector3 newPosition)
    {
        targetOnScreen = ScreenPlace.Put(laserDotIconRectTransform, newPosition, mainCamera, mainPlayerCamera);
        // An inactive dot is left as it is, so a late position can't bring it back.
        if (laserDotActive && laserDotIcon != null) laserDotIcon.Active = targetOnScreen;
    }
}
