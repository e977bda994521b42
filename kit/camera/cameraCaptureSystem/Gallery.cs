namespace Qorvel;

/// <summary>The pictures that were taken: a list of them, and each as large as the screen.</summary>
public partial class cameraCaptureSystem
{
    /// <summary>Pixels across of what the list shows.</summary>
    const int Small = 320;

    public Color disableButtonsColor = new(1, 1, 1, .3f), originalColor = Color.White;
    public ScrollView captureListScrollRect;
    /// <summary>Has a <see cref="captureSlot"/>; the slots lie beside it.</summary>
    public SceneObject captureSlotPrefab;
    public ScrollBar scrollBar;
    public SceneObject expandedCaptureMenu;
    public Image expandedCaptureImage;
    /// <summary>Their colour tells whether they do something.</summary>
    public Graphic expandButton, deleteButton;

    [RunTime] public bool galleryOpened, canDelete, canExpand;
    /// <summary>-1 for none.</summary>
    [RunTime] public int currentCaptureIndex = -1;
    [RunTime] public List<captureButtonInfo> captureList = [];

    Routine loading;

    protected override void OnStart()
    {
        captureSlotPrefab?.Active = false;
        expandedCaptureMenu?.Active = false;
        changeButtonsColor(false, false);
    }

    public void openCaptureGallery() => openOrCloseCapturesGallery(true);
    public void closeCaptureGallery() => openOrCloseCapturesGallery(false);

    public void openOrCloseCapturesGallery(bool state)
    {
        galleryOpened = state;
        if (state) loadCaptures();
        else
        {
            changeButtonsColor(false, false);
            expandedCaptureMenu?.Active = false;
            // it may be as large as the screen
            expandedCaptureImage?.Texture = null;
        }
    }

    /// <summary>Shows what is in the folder now, the oldest first.</summary>
    public void loadCaptures()
    {
        string[] names = FileNames();
        if (names.SequenceEqual(captureList.Select(static one => one.fileName))) return;

        for (int i = captureList.Count - 1; i >= 0; i--)
            if (!names.Contains(captureList[i].fileName)) destroyCaptureSlot(i);
        for (int i = 0; i < names.Length; i++)
            if (i >= captureList.Count || captureList[i].fileName != names[i]) addCaptureSlot(i, names[i]);
        currentCaptureIndex = -1;
        changeButtonsColor(false, false);
        ShowTop();
        StartRoutine(ref loading, LoadPictures());
    }

    public void addCaptureSlot(int index, string fileName)
    {
        if (captureSlotPrefab == null || captureList.Find(one => one.fileName == fileName) is not null) return;

        var slot = captureSlotPrefab.Clone(captureSlotPrefab.Transform.Parent);
        slot.Name = $"Capture Slot {index + 1}";
        slot.Active = true;
        var info = slot.Get<captureSlot>().captureInfo;
        (info.slotGameObject, info.fileName) = (slot, fileName);
        captureList.Insert(Math.Min(index, captureList.Count), info);
    }

    /// <summary>Chooses the one whose button it is.</summary>
    public void getSaveButtonSelected(Button button)
    {
        currentCaptureIndex = button == null ? -1 : captureList.FindIndex(one => one.button == button);
        changeButtonsColor(currentCaptureIndex >= 0, currentCaptureIndex >= 0);
    }

    public void changeButtonsColor(bool deleteButtonState, bool expandButtonState)
    {
        (canDelete, canExpand) = (deleteButtonState, expandButtonState);
        deleteButton?.Color = deleteButtonState ? originalColor : disableButtonsColor;
        expandButton?.Color = expandButtonState ? originalColor : disableButtonsColor;
    }

    public void expandCapture()
    {
        if (!canExpand || !IsChosen) return;

        expandedCaptureMenu?.Active = true;
        ShowChosen();
    }

    public void expandNextCapture() => Step(1);
    public void expandPreviousCapture() => Step(-1);

    public void closeExpandCaptureMenu()
    {
        changeButtonsColor(false, false);
        expandedCaptureMenu?.Active = false;
        expandedCaptureImage?.Texture = null;
    }

    public void deleteCapture()
    {
        if (!canDelete || !IsChosen || !Delete()) return;

        currentCaptureIndex = -1;
        changeButtonsColor(false, false);
    }

    /// <summary>The one that is shown large; the next takes its place.</summary>
    public void deleteExpandedCapture()
    {
        if (!IsChosen || !Delete()) return;

        currentCaptureIndex = Math.Min(currentCaptureIndex, captureList.Count - 1);
        if (IsChosen) ShowChosen();
        else closeExpandCaptureMenu();
    }

    public void destroyCaptureSlot(int index)
    {
        if (captureList.ElementAtOrDefault(index) is not { } slot) return;

        slot.slotGameObject.Destroy();
        captureList.RemoveAt(index);
    }

    bool IsChosen => currentCaptureIndex >= 0 && currentCaptureIndex < captureList.Count;

    /// <summary>Of all pictures that lie there, whoever named them, the oldest first.</summary>
    public string[] FileNames()
    {
        checkSettings();
        try
        {
            DirectoryInfo folder = new(currentSaveDataPath);
            return !folder.Exists ? []
                : [.. folder.GetFiles("*.png").OrderBy(static file => file.CreationTimeUtc).ThenBy(static file => file.Name)
                    .Select(static file => file.Name)];
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Could not look for pictures: {e.Message}");
            return [];
        }
    }

    void Step(int by)
    {
        if (!galleryOpened || captureList.Count == 0) return;

        currentCaptureIndex = (currentCaptureIndex + by + captureList.Count) % captureList.Count;
        ShowChosen();
    }

    void ShowChosen()
    {
        if (expandedCaptureImage != null) expandedCaptureImage.Texture = Read(captureList[currentCaptureIndex].fileName) is { } picture ? new(picture) : null;
    }

    /// <returns>False when the file can't be deleted; it is still there then.</returns>
    bool Delete()
    {
        string file = currentSaveDataPath + captureList[currentCaptureIndex].fileName;
        if (File.Exists(file) && !Files.Delete(file)) return false;

        destroyCaptureSlot(currentCaptureIndex);
        ShowTop();
        return true;
    }

    void ShowTop()
    {
        if (captureListScrollRect != null) captureListScrollRect.VerticalPosition = 1;
        if (scrollBar != null) scrollBar.Value = 1;
    }

    /// <summary>Null for one that is gone or damaged.</summary>
    public Picture Read(string fileName) => Files.Read(currentSaveDataPath + fileName, Picture.FromPng);

    /// <summary>One after the other, so that nobody waits for many.</summary>
    IEnumerator<Wait> LoadPictures()
    {
        foreach (var one in captureList.ToArray())
        {
            if (one.capture == null || one.capture.Texture != null) continue;

            string file = one.fileName;
            var reading = Background.Run(() => Read(file) is { } whole ? whole.Shrunk(Small, Math.Max(whole.Height * Small / whole.Width, 1)) : null);
            while (!reading.IsCompleted) yield return Wait.Frame;
            if (one.capture == null) continue;

            if (reading is { IsCompletedSuccessfully: true, Result: { } small }) one.capture.Texture = new(small);
            else one.damaged?.Active = true;
        }
    }

    /// <summary>A picture in the list.</summary>
    public class captureButtonInfo
    {
        public SceneObject slotGameObject;
        public Button button;
        public Image capture;
        /// <summary>Shown in place of a picture that can't be read.</summary>
        public SceneObject damaged;
        /// <summary>Without its folder.</summary>
        [RunTime] public string fileName;
    }
}

/// <summary>On the template of what stands for a picture in the list.</summary>
public class captureSlot : Behaviour
{
    public cameraCaptureSystem.captureButtonInfo captureInfo = new();
}
