namespace Qorvel;

/// <summary>The touch buttons that actions are bound to.</summary>
public partial class inputManager
{
    public List<touchButtonsInfo> touchButtonsInfoList = [];
    public List<touchButtonListener> buttonsToIgnoreSetVisibleStateList = [];
    public List<SceneObject> buttonsDisabledAtStart = [];

    [RunTime] public List<touchButtonListener> touchButtonList = [];
    [RunTime] public bool touchButtonsCurrentlyVisible = true;

    public void getTouchButtonList() { }
    public void setTouchButtonVisibleState(bool state) { }
    public void toggleTouchButtonsVisibleState() => setTouchButtonVisibleState(!touchButtonsCurrentlyVisible);
    public void resetButtonStateOnTouchButtonList() { }
    public void enableTouchButtonByName(string touchButtonName) => enableOrDisableTouchButtonByName(true, touchButtonName);
    public void disableTouchButtonByName(string touchButtonName) => enableOrDisableTouchButtonByName(false, touchButtonName);
    public void enableOrDisableTouchButtonByName(bool state, string touchButtonName) { }

    public int getAxesListIndexByName(string axesListName) => -1;
    public int getTouchPanelIndexByName(string touchPanelName) => -1;
    public int getTouchButtonIndexByName(string touchPanelName, string touchButtonName) => -1;

    // how many are held, so that two fingers on buttons aren't taken for a pinch
    public void increaseCurrentNumberOfTouchButtonsPressed() { }
    public void decreaseCurrentNumberOfTouchButtonsPressed() { }
    public int getCurrentNumberOfTouchButtonsPressed() => 0;

    public class touchButtonsInfo
    {
        public string Name;
        public List<touchButtonListener> touchButtonList = [];
    }
}
