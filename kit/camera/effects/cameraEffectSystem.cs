/*
 * Shows the camera's picture through one effect from a list and shares that effect with extra
 * cameras. After each frame the picture is set back to its plain look and the current effect
 * writes into it, so effects don't pile up. Choosing an effect by name moves
 * currentCameraEffectIndex, then setCameraEffectActiveState takes the effect at that index,
 * switches this behaviour on or off and calls the entry's events. Extra cameras call
 * extraRenderImage with a picture of their own, so the switches here count for them too.
 */
namespace Qorvel;

/// <summary>On a camera: shows the world through one of several effects.</summary>
public class cameraEffectSystem : Behaviour
{
    public bool cameraEffectEnabled = true;
    public bool renderEffectActive = true;
    public bool startWithCameraEffectActive;
    /// <summary>Whatever it starts with stays.</summary>
    public bool cameraEffectChangeDisabled;
    public int currentCameraEffectIndex;
    public bool renderExtraCameras;
    public List<extraCameraEffectSystem> extraCameraEffectSystemList = [];
    public List<cameraEffectInfo> cameraEffectInfoList = [];
    /// <summary>The scene's main camera when unset.</summary>
    public Camera mainCamera;

    [RunTime] public bool cameraEffectActive;
    [RunTime] public cameraEffect currentCameraEffect;
    /// <summary>
    /// Set by the first accepted switch when the system starts with an effect. With
    /// cameraEffectChangeDisabled, canUseCameraEffect refuses whatever comes after it.
    /// </summary>
    [RunTime] public bool cameraEffectAtStartConfigured;

    CameraLook look;

    /// <summary>
    /// Null when the index lies outside the list, as it does for any index of an empty list.
    /// </summary>
    cameraEffectInfo Current =>
        currentCameraEffectIndex >= 0 && currentCameraEffectIndex < cameraEffectInfoList.Count ? cameraEffectInfoList[currentCameraEffectIndex] : null;

    protected override void OnStart()
    {
        if (startWithCameraEffectActive) setCameraEffectActiveState(true);
        else if (!cameraEffectActive) Enabled = false;
    }

    protected override void OnAfterFrame()
    {
        mainCamera ??= Camera.Main;
        if (mainCamera == null) return;

        // The plain look is read once, before this system has written to the picture. Restoring it
        // first also clears values that the last effect set and the next one doesn't touch.
        look ??= new(mainCamera.SceneObject);
        look.Restore();
        extraRenderImage(look.Picture, mainCamera);
    }

    /// <summary>
    /// Without this the last effect would stay on the picture, since only OnAfterFrame clears it.
    /// If no frame has come yet, look is still null.
    /// </summary>
    protected override void OnDisable() => look?.Restore();

    public void extraRenderImage(ScreenEffects picture, Camera camera)
    {
        if (renderEffectActive && cameraEffectActive && currentCameraEffect is { useRenderEffect: true }) currentCameraEffect.renderEffect(picture, camera);
    }

    public bool canUseCameraEffect() => cameraEffectEnabled && (!cameraEffectChangeDisabled || startWithCameraEffectActive && !cameraEffectAtStartConfigured);

    public void inputEnableOrDisableCameraEffectActive() => enableOrDisableCameraEffectActive();
    public void enableOrDisableCameraEffectActive() => setCameraEffectActiveState(!cameraEffectActive);
    public void setCameraEffectActiveState(bool state)
    {
        if (!canUseCameraEffect()) return;

        cameraEffectAtStartConfigured |= startWithCameraEffectActive;
        // Switching off moves the index to an entry marked as main, and of several marks the last
        // one wins. The effect itself is taken from there when the system is next switched on.
        if (!state)
            for (int i = 0; i < cameraEffectInfoList.Count; i++)
                if (cameraEffectInfoList[i].activeAsMainCameraEffect) TakeMain(i);

        cameraEffectActive = Enabled = state;
        if (state) currentCameraEffect = Current?.mainCameraEffect;
        (state ? Current?.eventToEnableEffect : Current?.eventToDisableEffect)?.Call();
        if (!renderExtraCameras) return;

        foreach (var extra in extraCameraEffectSystemList) extra.Enabled = state;
    }

    public void setCameraEffectByName(string cameraEffectName)
    {
        if (Take(cameraEffectName)) setCameraEffectActiveState(true);
    }

    /// <summary>Also makes it the one that is left when others are switched off.</summary>
    public void setMainCameraEffectByName(string cameraEffectName)
    {
        if (!Take(cameraEffectName)) return;

        foreach (var effect in cameraEffectInfoList) effect.activeAsMainCameraEffect = effect == Current;
        setCameraEffectActiveState(true);
    }

    public void disableMainCameraEffectActiveState(string cameraEffectName)
    {
        if (!Take(cameraEffectName)) return;

        // The mark has to go first, or switching off would choose this same entry again.
        Current.activeAsMainCameraEffect = false;
        setCameraEffectActiveState(false);
    }

    public void setIfCurrentCameraEffectRemainActive(bool state)
    {
        if (state) checkIfMainCameraEffectsAreActive();
        else if (cameraEffectActive) setCameraEffectActiveState(false);
    }

    public void checkIfMainCameraEffectsAreActive()
    {
        int main = cameraEffectInfoList.FindIndex(e => e.activeAsMainCameraEffect);
        if (main < 0) return;

        TakeMain(main);
        setCameraEffectActiveState(true);
    }

    public void inputSetNextCameraEffect() => setNextCameraEffect();
    public void setNextCameraEffect() => Step(1);
    public void inputSetPreviousCameraEffect() => setPreviousCameraEffect();
    public void setPreviousCameraEffect() => Step(-1);
    /// <summary>
    /// Leaves the index alone, so the next setCameraEffectActiveState(true) puts the list's entry
    /// back in place of this effect.
    /// </summary>
    public void setCurrentCameraEffect(cameraEffect newCameraEffect) => currentCameraEffect = newCameraEffect;

    void Step(int by)
    {
        if (!canUseCameraEffect() || cameraEffectInfoList.Count == 0) return;

        Current?.eventToDisableEffect.Call();
        // Adding the count keeps a step back from going below zero: with 3 entries, 0 by -1 gives
        // (0 - 1 + 3) % 3 = 2, and 2 by 1 gives 6 % 3 = 0.
        currentCameraEffectIndex = (currentCameraEffectIndex + by + cameraEffectInfoList.Count) % cameraEffectInfoList.Count;
        currentCameraEffect = Current.mainCameraEffect;
        // setCameraEffectActiveState calls the enable event itself, so it is called here only when
        // the system is already on.
        if (cameraEffectActive) Current.eventToEnableEffect.Call();
        else setCameraEffectActiveState(true);
    }

    bool Take(string name)
    {
        // The match is exact. Of equal names the first is taken, and an unknown one leaves the
        // index as it was.
        int found = cameraEffectInfoList.FindIndex(e => e.Name == name);
        if (found >= 0) currentCameraEffectIndex = found;
        return found >= 0;
    }

    void TakeMain(int index)
    {
        Log.Info($"main camera effect active {cameraEffectInfoList[index].Name}");
        currentCameraEffectIndex = index;
    }

    public class cameraEffectInfo
    {
        public string Name = "";
        /// <summary>What is left when other effects are switched off.</summary>
        public bool activeAsMainCameraEffect;
        public cameraEffect mainCameraEffect;
        public EventList eventToEnableEffect = new(), eventToDisableEffect = new();
    }
}
