namespace Qorvel;

/// <summary>The camera's own reticle, which gives way to those of weapons and powers.</summary>
public partial class playerCamera
{
    public bool updateReticleActiveState;
    public bool useCameraReticleThirdPerson, useCameraReticleFirstPerson;
    public SceneObject cameraReticleGameObject, mainCameraReticleGameObject;
    /// <summary>Holds the named ones.</summary>
    public Pane mainCustomReticleParent;
    public List<customReticleInfo> customReticleInfoList = [];

    [RunTime] public bool externalReticleCurrentlyActive;
    [RunTime] public bool cameraReticleCurrentlyActive = true;

    /// <param name="state">Somebody else's reticle shows.</param>
    public void checkUpdateReticleActiveState(bool state)
    {
        if (!updateReticleActiveState) return;

        (externalReticleCurrentlyActive, cameraReticleCurrentlyActive) = (state, !state);
        updateReticleActive();
    }

    public void updateReticleActive()
    {
        if (updateReticleActiveState && cameraReticleGameObject != null)
            // a gun's own sights need no other
            cameraReticleGameObject.Active = cameraReticleCurrentlyActive && isCameraTypeFree() && !playerAiming
                && (firstPersonActive || fullBodyAwarenessActive ? useCameraReticleFirstPerson : useCameraReticleThirdPerson);
    }

    public void enableOrDisableMainCameraReticle(bool state)
    {
        if (mainCameraReticleGameObject != null) mainCameraReticleGameObject.Active = state;
        // the other one only belongs to the free camera
        updateReticleActive();
    }

    public void enableCustomReticle(string reticleName) => enableOrDisableCustomReticle(true, reticleName);
    public void disableCustomReticle(string reticleName) => enableOrDisableCustomReticle(false, reticleName);
    public void disableAllCustomReticle() => enableOrDisableCustomReticle(false, "");

    /// <param name="reticleName">Empty, to hide them all.</param>
    public void enableOrDisableCustomReticle(bool state, string reticleName)
    {
        if (state) PlaceCustomReticles();

        var wanted = customReticleInfoList.Find(reticle => reticle.Name == reticleName);
        if (wanted == null && (state || !string.IsNullOrEmpty(reticleName))) return;

        foreach (var reticle in customReticleInfoList)
            if (reticle.customReticleObject != null) reticle.customReticleObject.Active = state && reticle == wanted;
        checkUpdateReticleActiveState(state);
    }

    /// <summary>With the icon of a target, which is the cursor of a locked camera.</summary>
    void PlaceCustomReticles()
    {
        if (mainCustomReticleParent == null || lookAtTargetIcon == null) return;

        mainCustomReticleParent.Transform.SetParent(isCameraTypeFree() ? lookAtTargetIcon.Transform.Parent : lookAtTargetIcon.Transform);
        mainCustomReticleParent.AnchoredPosition = Vector2.Zero;
    }

    public class customReticleInfo
    {
        public string Name = "";
        public SceneObject customReticleObject;
    }
}
