/*
 * Makes a button for each listed scene from a template at the start, and goes to the scene whose
 * button is handed to loadScene. Fill stores the new button in its sceneInfo, and that link is how
 * loadScene finds the scene number. The methods that renumber entries or put them on the list
 * change just the data; which entries get a button is settled in OnStart.
 */
namespace Qorvel;

/// <summary>A list of scenes, each behind a button.</summary>
public class sceneLoadSystem : SceneChanger
{
    /// <summary>Hidden once a scene was chosen.</summary>
    public SceneObject mainMenuContent;
    public SceneObject sceneLoadMenu;
    /// <summary>The template of a button, with a <see cref="sceneSlot"/>.</summary>
    public SceneObject sceneSlotPrefab;
    public Transform sceneSlotsParent;
    public ScrollBar mainScrollbar;
    public ScrollView mainScrollRect;
    public List<sceneInfo> sceneInfoList = [];
    public int startingSceneIndex = 1;
    public bool addSceneNumberToName = true;
    public bool instantiateScenePanelsActivated = true;

    protected override void OnStart()
    {
        if (!instantiateScenePanelsActivated || this.Lacks(sceneSlotPrefab)) return;

        int count = 0;
        // The slot's name counts all entries, its label just the listed ones: with the second of
        // three left out, "Scene Slot 3" is labelled 2.
        for (int i = 0; i < sceneInfoList.Count; i++)
            if (sceneInfoList[i].addSceneToList) Fill(sceneInfoList[i], $"Scene Slot {i + 1}", ++count);
        sceneSlotPrefab.Active = false;
        StartRoutine(LayOut());
    }

    /// <summary>Goes to the scene behind a button.</summary>
    public void loadScene(Button buttonToCheck)
    {
        // Hidden even if no scene belongs to the button.
        mainMenuContent?.Active = false;
        // Entries without a button hold null, and the first check keeps a null argument from
        // matching them.
        if (sceneInfoList.Find(s => s.sceneButton != null && s.sceneButton == buttonToCheck) is { } scene) GoTo(scene.sceneNumber);
    }

    public void setSceneNumberInOrder() => setSceneNumberInOrderByIndex(0);

    public void setSceneNumberInOrderByIndex(int index)
    {
        // With index 2 and a starting index of 1, entries 2, 3 and 4 get the numbers 1, 2 and 3,
        // and those before keep theirs.
        for (int i = Math.Max(index, 0); i < sceneInfoList.Count; i++) sceneInfoList[i].sceneNumber = startingSceneIndex + i - index;
    }

    public void enableAddSceneToListByIndex(int index) => AddToList(index, true);
    public void disableAddSceneToListByIndex(int index) => AddToList(index, false);

    void AddToList(int index, bool state)
    {
        // Changes the entry at the index and all after it; zero or less means the whole list, an
        // index past the end nothing.
        foreach (var scene in sceneInfoList.Skip(index)) scene.addSceneToList = state;
    }

    void Fill(sceneInfo scene, string name, int number)
    {
        var made = sceneSlotPrefab.Clone(sceneSlotsParent);
        made.Name = name;
        made.Transform.LocalScale = Vector3.One;
        // The template must carry a sceneSlot with its labels, image and button assigned.
        var slot = made.Get<sceneSlot>().mainSceneSlotInfo;
        slot.sceneNameText.Text = addSceneNumberToName ? $"{number} - {scene.Name}" : scene.Name;
        (slot.sceneDescriptionText.Text, slot.sceneDescriptionText.Size) = (scene.sceneDescription, scene.fontSize);
        slot.sceneImage.Texture = scene.sceneImage;
        scene.sceneButton = slot.sceneButton;
    }

    // shown for a moment, so that it opens with its list in place
    IEnumerator<Wait> LayOut()
    {
        yield return Wait.EndOfFrame;
        // There is no wait between showing and hiding, so both happen within the same frame.
        // Unlike the scroll parts, this menu must be assigned.
        sceneLoadMenu.Active = true;
        mainScrollRect?.Position = new(.5f, 0);
        mainScrollbar?.Value = 0;
        sceneLoadMenu.Active = false;
    }

    public class sceneInfo
    {
        public string Name;
        public string sceneDescription;
        /// <summary>The scene's place in the build.</summary>
        public int sceneNumber;
        public Texture sceneImage;
        public bool addSceneToList = true;
        public int fontSize = 20;
        /// <summary>
        /// Null until Fill has made the button, and for entries kept off the list.
        /// </summary>
        [RunTime] public Button sceneButton;
    }

    public class sceneSlotInfo
    {
        public Label sceneNameText, sceneDescriptionText;
        public Image sceneImage;
        public Button sceneButton;
    }
}

/// <summary>The parts of a scene's button.</summary>
public class sceneSlot : Behaviour
{
    public sceneLoadSystem.sceneSlotInfo mainSceneSlotInfo = new();
}
