namespace HollowHunt;

/// <summary>All pictures that a player has taken, with whatever camera. One press shows one of them as large as the screen.</summary>
public class Album : ingameMenuPanel
{
    const int Order = 33, Columns = 4;
    const float Wide = 1500, High = 880, Gap = 14, CellWide = 334, CellHigh = 194;

    public cameraCaptureSystem pictures;
    /// <summary>Says so when there are none.</summary>
    public SceneObject empty;
    /// <summary>Asks a second time before a picture is gone.</summary>
    public SceneObject question;

    /// <summary>What takes a character's pictures, of which there is one.</summary>
    public static cameraCaptureSystem Of(playerComponentsManager character) =>
        character.mainCameraCaptureSystem ?? character.Add(new cameraCaptureSystem { captureResolution = new(1280, 720) });

    public static SceneObject Make(playerComponentsManager character, cameraCaptureSystem pictures)
    {
        Album album = new() { menuPanelName = "Album", pictures = pictures, pauseManager = character.mainPauseManager };
        SceneObject slots = new("Pictures")
        {
            new Pane { AnchorMin = new(0, 1), AnchorMax = Vector2.One, Pivot = new(.5f, 1), Size = new(0, 0) },
            new Grid { Cell = new(CellWide, CellHigh), Gap = new(Gap), Columns = Columns, Margin = 8 }, new FitContent { Width = false }, Slot(pictures)
        };
        var list = Pieces.ScrollList("List", Pane.Fill(Look.Margin, 130, Look.Margin, 84), slots);
        pictures.captureListScrollRect = list.Get<ScrollView>();
        album.empty = Pieces.Text("No pictures yet. The telephone takes some, and so do you, when you fly off for them.", align: Align.Center);
        album.empty.Get<Pane>().Size = new(1000, 80);
        var panel = album.menuPanelObject = Pieces.Panel("Album", Pane.At(Align.Center, Wide, High), Pieces.Heading("Album"));
        foreach (var part in (SceneObject[])[list, album.empty, Pieces.BackHint("Back", Pane.At(Align.BottomRight, Look.Margin, 22, 300, 44))]) panel.Add(part);
        foreach (var part in (Component[])[new FadesIn(), new CanvasGroup(), new FitsBeside()]) panel.Add(part);
        // the newest are the last
        panel.Add(new resetScrollRectOnEnable { mainScrollRect = list.Get<ScrollView>(), useVerticalPosition = true, positionValue = 0 });
        panel.Active = false;
        character.Add(album);
        character.mainPauseManager.ingameMenuInfoList.Add(
            new() { Name = album.menuPanelName, closeMenuIfGamePaused = true, closeMenuEvent = new() { album.closeMenuPanelIfOpened } });
        return new("Album") { new Canvas { Order = Order }, panel.Audible(), album.Large().Audible() };
    }

    /// <summary>Copied for each picture.</summary>
    static SceneObject Slot(cameraCaptureSystem pictures)
    {
        Image shown = new() { KeepsAspect = true, TakesPointer = false };
        Button press = new() { Normal = new(.85f, .85f, .85f), FadeTime = Look.Quick };
        press.Clicked = new() { { pictures.getSaveButtonSelected, press }, pictures.expandCapture };
        var damaged = Pieces.Text("This picture is damaged", Look.SmallSize, Align.Center);
        damaged.Get<Pane>().Size = new(CellWide - 30, 60);
        damaged.Active = false;
        return pictures.captureSlotPrefab = new("Slot")
        {
            Pane.At(Align.Center, CellWide, CellHigh), new Image { Color = Look.Soot }, press,
            new SceneObject("Picture") { Pane.Fill(4, 4, 4, 4), shown }, damaged,
            new captureSlot { captureInfo = new() { button = press, capture = shown, damaged = damaged } },
        };
    }

    /// <summary>One picture and nothing else.</summary>
    SceneObject Large()
    {
        pictures.expandedCaptureImage = new() { KeepsAspect = true, TakesPointer = false };
        SceneObject commands = new("Commands")
        {
            Pane.At(Align.Bottom, 0, 24, 1100, Look.RowHeight + 8), new Row { Gap = Look.Gap * 2, Align = Align.Center },
            Command("Earlier", pictures.expandPreviousCapture), Command("Later", pictures.expandNextCapture), Command("Throw it away", Ask),
        };
        question = Pieces.Panel("Question", Pane.At(Align.Center, 620, 260), Pieces.Text("Throw this picture away?"),
            Pieces.Button("Keep it", Keep), Pieces.Button("Throw it away", ThrowAway)).Fitting();
        question.Add(new WayBack { HoldsSelection = true, Taken = { Keep } });
        question.Active = false;
        var large = pictures.expandedCaptureMenu = new("Large")
        {
            Pane.Fill(), new CanvasGroup(), new FadesIn(), new WayBack { HoldsSelection = true, Taken = { pictures.closeExpandCaptureMenu } },
            new Image { Color = Look.Soot.WithAlpha(.97f) }, new SceneObject("Picture") { Pane.Fill(0, 0, 0, 110), pictures.expandedCaptureImage },
            commands, Pieces.BackHint("Back", Pane.At(Align.BottomRight, Look.Margin, 34, 300, 44)), question,
        };
        large.Active = false;
        return large;

        static SceneObject Command(string text, Action act)
        {
            var button = Pieces.MainButton(text, act);
            button.Get<Pane>().Size = new(290, Look.RowHeight + 8);
            return button;
        }
    }

    public void OpenOrClose()
    {
        if (menuPanelOpened || pauseManager is { gamePaused: false, playerMenuActive: false }) openOrCloseMenuPanel(!menuPanelOpened);
    }

    public override void openMenuPanelState() => pictures.openCaptureGallery();
    public override void closeMenuPanelState() => pictures.closeCaptureGallery();

    public void Ask() => question.Active = true;
    public void Keep() => question.Active = false;

    public void ThrowAway()
    {
        question.Active = false;
        pictures.deleteExpandedCapture();
    }

    protected override void OnFrame()
    {
        if (menuPanelOpened) empty.Active = pictures.captureList.Count == 0;
    }
}
