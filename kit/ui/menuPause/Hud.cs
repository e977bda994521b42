/*
 * Passes requests to show or hide the HUD on to event lists and to the player's managers, and
 * keeps a list of canvases. One call to enableOrDisableDynamicElementsOnScreen fans out to three
 * managers and a parent object, skipping those that are null. addNewCanvasToList relies on the
 * lookup by canvas to refuse one that is already listed. The getters for the main canvas supply
 * what setCanvasInfo hands to the camera.
 */
namespace Qorvel;

/// <summary>The HUD, which makes room for menus, and the canvases that it is shown on.</summary>
public partial class menuPause
{
    /// <summary>
    /// Called with true to show and false to hide. The lists are separate: calling one here doesn't
    /// call the others.
    /// </summary>
    public EventList<bool> eventToEnableOrDisableAllPlayerHUD = new(), eventToEnableOrDisableSecondaryPlayerHUD = new(),
        eventToEnableOrDisableAllVehicleHUD = new();
    public SceneObject dynamicUIElementsParent;
    public playerHealthBarManagementSystem mainPlayerHealthBarManager;
    public playerScreenObjectivesSystem playerScreenObjectivesManager;
    public playerPickupIconManager mainPlayerPickupIconManager;

    public Canvas mainCanvas;
    /// <summary>Shows the HUD when the screen is split.</summary>
    public Camera mainCanvasCamera;
    public List<canvasInfo> canvasInfoList = [];

    [RunTime] public bool ignoreChangeHUDElements;

    public void enableOrDisablePlayerHUD(bool state) => eventToEnableOrDisableAllPlayerHUD.Call(state);
    public void enableOrDisableSecondaryPlayerHUD(bool state) => eventToEnableOrDisableSecondaryPlayerHUD.Call(state);
    public void enableOrDisableVehicleHUD(bool state) => eventToEnableOrDisableAllVehicleHUD.Call(state);

    /// <summary>What marks things of the world on the screen.</summary>
    public void enableOrDisableDynamicElementsOnScreen(bool state)
    {
        // The managers are told whether to pause, not whether to show, so the state is turned
        // round for them; the parent object takes it as it is.
        pauseOrResumeShowHealthSliders(!state);
        pauseOrResumeShowObjectives(!state);
        pauseOrResumeShowIcons(!state);
        enableOrDisableDynamicUIElementsParent(state);
    }

    public void enableOrDisableDynamicUIElementsParent(bool state) => dynamicUIElementsParent?.Active = state;
    public void pauseOrResumeShowHealthSliders(bool state) => mainPlayerHealthBarManager?.pauseOrResumeShowHealthSliders(state);
    public void pauseOrResumeShowObjectives(bool state) => playerScreenObjectivesManager?.pauseOrResumeShowObjectives(state);
    public void pauseOrResumeShowIcons(bool state) => mainPlayerPickupIconManager?.pauseOrResumeShowIcons(state);
    public void setIgnoreChangeHUDElementsState(bool state) => ignoreChangeHUDElements = state;
    public void checkUpdateReticleActiveState(bool state) => playerCameraManager?.checkUpdateReticleActiveState(state);

    public void addNewCanvasToList(Canvas newCanvas)
    {
        // The name is taken now and doesn't follow a later renaming.
        if (newCanvas != null && !isCanvasAlreadyOnInfoList(newCanvas)) canvasInfoList.Add(new() { Name = newCanvas.SceneObject.Name, mainCanvas = newCanvas });
    }

    public bool isCanvasAlreadyOnInfoList(Canvas newCanvas) => getCanvasInfoListByCanvasObject(newCanvas) is not null;
    /// <summary>
    /// Null is answered before the search, so that it can't match an entry whose own canvas is
    /// null.
    /// </summary>
    public canvasInfo getCanvasInfoListByCanvasObject(Canvas newCanvas) => newCanvas == null ? null : canvasInfoList.Find(c => c.mainCanvas == newCanvas);
    /// <summary>
    /// The list itself, not a copy: what a caller adds or removes changes it here too.
    /// </summary>
    public List<canvasInfo> getCanvasInfoList() => canvasInfoList;
    public Canvas getMainCanvas() => mainCanvas;
    public Camera getMainCanvasCamera() => mainCanvasCamera;
    /// <summary>
    /// Zero without a canvas, so setCanvasInfo still has a size to pass on.
    /// </summary>
    public Vector2 getMainCanvasSizeDelta() => mainCanvas?.Size ?? default;
    public bool isUsingScreenSpaceCamera() => mainCanvas is { Space: CanvasSpace.Camera };

    /// <summary>Tells the player's camera how large the HUD is.</summary>
    public void setCanvasInfo(bool creatingCharactersOnEditor) => playerCameraManager?.setCanvasInfo(getMainCanvasSizeDelta(), isUsingScreenSpaceCamera());

    /// <summary>A canvas of this player.</summary>
    public class canvasInfo
    {
        public string Name;
        public Canvas mainCanvas;
    }
}
