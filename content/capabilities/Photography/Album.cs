/*
 * Builds the page on which a character's pictures are listed, the large view of one of them and
 * the question before it is thrown away. Of finds or adds the one cameraCaptureSystem, and Make
 * builds the screens around it and hands it the list, the slot to copy and the large view. From
 * then on that system fills the list and shows, steps through and deletes pictures, while the
 * album passes on opening, closing and the answer to the question.
 */
namespace HollowHunt;

/// <summary>All pictures that a player has taken, with whatever camera. One press shows one of them as large as the screen.</summary>
public class Album : ingameMenuPanel
{
    const int Order = 33, Columns = 5;
    const float Gap = 14, CellWide = 306, CellHigh = 176;

    public cameraCaptureSystem pictures;
    /// <summary>Says so when there are none.</summary>
    public SceneObject empty;
    /// <summary>Asks a second time before a picture is gone.</summary>
    public SceneObject question;

    /// <summary>What takes a character's pictures, of which there is one.</summary>
    public static cameraCaptureSystem Of(playerComponentsManager character) =>
        character.mainCameraCaptureSystem ?? character.Add(new cameraCaptureSystem { captureResolution = new(1280, 720) });

    /// <summary>
    /// Writes the list, the slot and the large view into the given system, so a second album made
    /// for the same one would take these over.
    /// </summary>
    public static SceneObject Make(playerComponentsManager character, cameraCaptureSystem pictures)
    {
        Album album = new() { menuPanelName = "Album", pictures = pictures, pauseManager = character.mainPauseManager };
        // Five cells of 306, four gaps of 14 and a margin of 8 on both sides make a grid 1602
        // wide.
        SceneObject slots = new("Pictures")
        {
            new Pane(), new Grid { Cell = new(CellWide, CellHigh), Gap = new(Gap), Columns = Columns, Margin = 8 }, Slot(pictures)
        }, list = Page.Scrolls(slots);
        pictures.captureListScrollRect = list.Get<ScrollView>();
        album.empty = Page.Words(Pieces.Words("No pictures yet. The telephone takes some, and so do you, when you fly off for them.", Look.TextSize, Look.Texts,
            Look.Ash));
        var panel = album.menuPanelObject = new Page("Album") { Choices = [album.empty, list] }.For(character);
        // the newest are the last
        panel.Add(new resetScrollRectOnEnable { mainScrollRect = list.Get<ScrollView>(), useVerticalPosition = true, positionValue = 0 });
        character.Add(album);
        // The same name is given to MakeWayFor in OpenOrClose, so the two must stay alike. The
        // event closes the album only if it is open.
        character.mainPauseManager.ingameMenuInfoList.Add(
            new() { Name = album.menuPanelName, closeMenuIfGamePaused = true, closeMenuEvent = new() { album.closeMenuPanelIfOpened } });
        return new("Album") { new Canvas { Order = Order }, panel.Audible(rustles: true), album.Large().Audible() };
    }

    /// <summary>Copied for each picture.</summary>
    static SceneObject Slot(cameraCaptureSystem pictures)
    {
        Image shown = new() { KeepsAspect = true, TakesPointer = false };
        Button press = new() { Normal = new(.85f, .85f, .85f), FadeTime = Look.Quick };
        // The order matters: the first call tells which button was pressed, and expandCapture is
        // given nothing and relies on that.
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
        // The system keeps this image to show the chosen picture in, and the same one is placed in
        // the view below.
        pictures.expandedCaptureImage = new() { KeepsAspect = true, TakesPointer = false };
        question = Pieces.Panel("Question", Pane.At(Align.Center, 620, 260), Pieces.Text("Throw this picture away?"),
            Page.Command("Keep it", Keep), Page.Command("Throw it away", ThrowAway, leadsOn: true)).Fitting().SpokenBy("Photography");
        // Going back from the question counts as "Keep it", so nothing is lost by leaving it.
        question.Add(new WayBack { HoldsSelection = true, Taken = { Keep } });
        question.Active = false;
        var large = pictures.expandedCaptureMenu = new("Large")
        {
            Pane.Fill(), new CanvasGroup(), new FadesIn(), new WayBack { HoldsSelection = true, Taken = { pictures.closeExpandCaptureMenu } },
            new Image { Color = Look.Soot },
            new SceneObject("Picture") { Pane.Fill(bottom: KeyStrip.Above + Look.RowHeight + 40), pictures.expandedCaptureImage },
            new SceneObject("Commands")
            {
                Pane.At(Align.Bottom, 0, KeyStrip.Above + 20, Page.All, Look.RowHeight), new Row { Gap = Look.Gap * 2, Align = Align.Center },
                Page.Command("Earlier", pictures.expandPreviousCapture), Page.Command("Later", pictures.expandNextCapture), Page.Command("Throw it away", Ask),
            },
            KeyStrip.Make(), question,
        };
        large.Active = false;
        return large;
    }

    public void OpenOrClose()
    {
        // An open album closes without asking anyone. A closed one opens only if the pause manager
        // makes way; otherwise the press does nothing.
        if (menuPanelOpened || pauseManager.MakeWayFor(menuPanelName)) openOrCloseMenuPanel(!menuPanelOpened);
    }

    public override void openMenuPanelState() => pictures.openCaptureGallery();
    public override void closeMenuPanelState() => pictures.closeCaptureGallery();

    public void Ask() => question.Active = true;
    public void Keep() => question.Active = false;

    public void ThrowAway()
    {
        // The question goes first, or it would still stand over the next picture that is shown
        // large.
        question.Active = false;
        pictures.deleteExpandedCapture();
    }

    protected override void OnFrame()
    {
        // Looked at in each frame while open, so the words also appear when the last picture is
        // thrown away.
        if (menuPanelOpened) empty.Active = pictures.captureList.Count == 0;
    }
}
