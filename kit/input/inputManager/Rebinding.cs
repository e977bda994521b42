namespace Qorvel;

/// <summary>The menu in which players change keys, and the file that keeps them.</summary>
public partial class inputManager
{
    public SceneObject editInputPanelPrefab;
    public SceneObject editInputMenu;
    public Label currentInputPanelListText;
    public ScrollBar scroller;
    public bool showActionKeysOnMenu = true;
    public bool useRelativePath;
    public bool checkInputKeyDuplicatedOnRebindAction;
    public bool checkInputKeyDuplicatedOnlyOnSameInputCategory;
    public string saveFileFolderName = "Input";
    public string saveFileName = "Input File";
    public string defaultSaveFileName = "Default Input File";

    [RunTime] public bool editInputMenuOpened, newKeyAssigned;

    public void getGameManagerSettings() { }
    public string getDataPath(string fileName) => "";
    public void loadButtonsInput() { }
    public void saveButtonsInput() { }
    public void changeKeyValue(string keyName, int multiAxesIndex, int axesIndex) { }
    public void changeGamepadKeyValue(string buttonName, int multiAxesIndex, int axesIndex) { }

    public void openInputMenu() { }
    public void reloadInputMenu() { }
    public void updateCurrentInputPanel(int index) { }
    public void setNextInputPanel() { }
    public void setPreviousInputPanel() { }
    public void setKeyNamesInActionsList() { }
    public void setEditInputMenuOpenedState(bool state) => editInputMenuOpened = state;
    public void startEditingInput(SceneObject button) { }
    public bool isEditingInput() => false;
    public void cancelEditingInput() { }
    public void checkIfSaveInputAfterRebind() { }
}
