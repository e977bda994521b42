namespace HollowHunt;

/// <summary>The games that one can go on with, and how one begins anew.</summary>
public class Lives : Behaviour
{
    const string Replaced = "What the game kept by itself will be replaced. What you saved in a slot of your own stays.";

    public const string Lost = "Your saved games can't be read any more";

    const float High = 112;

    public homeMenu menu;
    public string homeName, questionName;

    /// <summary>Lies over the slots.</summary>
    public readonly Confirmation question = Confirmation.Make();

    readonly saveGameSystem saves = new()
    {
        isPhysicalSaveStation = false, useLoadScreen = true, saveButton = null, checkpointSlotCanBeDeletedEnabled = true,
        // single games are found among the others, and nobody comes back to them by himself
        scenesToContinue = [VillageByDay.Name, MillByDay.Name]
    };

    readonly Label place = Text(Look.TextSize, Look.Bone), played = Text(Look.SmallSize, Look.Ash);
    readonly SceneObject warning = Pieces.Text(Replaced);
    readonly Image picture = new() { KeepsAspect = true, TakesPointer = false };
    readonly List<SceneObject> onlyWithOne = [], onlyWithout = [], onlyWithSaved = [];
    SceneObject newest;

    /// <summary>Null for who has none.</summary>
    public saveGameSystem.saveStationInfo Last { get; private set; }

    public SceneObject Make() => new("Lives") { new gameManager { useLoadScreen = true, slotBySaveStation = GameInSlots.Slots }, saves, this };

    /// <summary>There were some, and nobody can say which.</summary>
    internal bool AreLost => saves.indexIsLost;

    bool KeepsByItself => saves.saveGameListElements.Exists(static slot => slot is { isCheckpointSave: true, infoAdded: true });

    protected override void OnCreate() => Last = saves.Newest();

    public void GoOn()
    {
        MainMenu.Instance.Leave();
        saves.continueGame();
    }

    public void Open() => menu.openPauseMenuByName(homeName);

    /// <summary>Only who has something to lose is asked.</summary>
    public void Ask()
    {
        warning.Get<Label>().Text = AreLost ? Lost : Replaced;
        if (KeepsByItself || AreLost) menu.openPauseMenuByName(questionName);
        else BeginAnew();
    }

    public void BeginAnew()
    {
        saves.sceneToLoadNewGame = Scenes.IndexOf(VillageByDay.Name);
        MainMenu.Instance.Leave();
        saves.newGame();
    }

    /// <summary>Whoever lives on in a slot of his own has what the game keeps by itself replaced, as if he began anew.</summary>
    public void LoadSlot(Button slot)
    {
        saves.getSaveButtonSelected(slot);
        if (!saves.canLoad || SavedGamesMenu.TellsGone(saves, question)) return;

        if (saves.saveGameListElements[saves.currentButtonIndex].isCheckpointSave || !KeepsByItself || !IsLife(saves.currentButtonIndex)) Load();
        else question.Ask("Load this game?", Replaced, "Load it", "Back", Load);

        void Load()
        {
            MainMenu.Instance.Leave();
            saves.loadGame();
        }
    }

    bool IsLife(int slot) => saves.loadFile().Find(entry => entry.saveNumber == slot) is { } entry && saves.IsToContinue(entry);

    /// <summary>As they are now.</summary>
    public void Show()
    {
        saves.openSaveGameMenu();
        foreach (var slot in saves.saveGameListElements) slot.slotObject.Active = slot is { infoAdded: true, usedForAutoLoadSave: false };
        foreach (var part in onlyWithOne) part.Active = Last != null;
        foreach (var part in onlyWithout) part.Active = Last == null;
        foreach (var part in onlyWithSaved) part.Active = saves.saveGameListElements.Exists(static slot => slot.slotObject.Active);
        if (Last == null) return;

        var shown = saves.saveGameListElements[Last.saveNumber];
        (place.Text, played.Text) = (shown.chapterName.Text, shown.playTime.Text);
        picture.Texture = shown.icon.Texture;
    }

    /// <summary>Going on with the last one.</summary>
    public SceneObject Newest()
    {
        newest = Pieces.Button("", GoOn);
        newest.Get<Pane>().Size = new(420, High + 16);
        newest.Add(new SceneObject("Picture") { Pane.At(Align.Left, Look.RowIndent, 0, 200, High), picture });
        newest.Add(new SceneObject("What") { Pane.At(Align.Left, 244, 34, 340, 40), Text(Look.TextSize, Look.Flame, "Go on") });
        newest.Add(new SceneObject("Place") { Pane.At(Align.Left, 244, -2, 340, 40), place });
        newest.Add(new SceneObject("Played") { Pane.At(Align.Left, 244, -36, 340, 32), played });
        return OnlyWithOne(newest);
    }

    public SceneObject OnlyWithOne(SceneObject part)
    {
        onlyWithOne.Add(part);
        return part;
    }

    public SceneObject OnlyWithout(SceneObject part)
    {
        onlyWithout.Add(part);
        return part;
    }

    public SceneObject OnlyWithSaved(SceneObject part)
    {
        onlyWithSaved.Add(part);
        return part;
    }

    public SceneObject Question(SceneObject back) => Pieces.Panel("Begin anew", Pane.At(Align.Center, 760, 420),
        Pieces.Heading("Begin anew?"), Pieces.Line(),
        warning,
        // what comes first is lit, and one Return too many may cost nobody his life
        new("Air") { new Pane { Size = new(10, 40) } }, back, Pieces.MainButton("Begin anew", BeginAnew)).Fitting();

    public SceneObject Slots(SceneObject back)
    {
        var slot = SavedGames.Slot(saves);
        var press = slot.Get<Button>();
        press.Clicked = new() { { LoadSlot, press } };
        saves.saveGameList = new("Slots") { Pane.At(Align.Center, 400, 100), new Column { Gap = Look.Gap }, slot };
        return Pieces.Panel("Saved games", Pane.At(Align.Center, 860, 700), Pieces.Heading("Saved games"), Pieces.Line(),
            saves.saveGameList, Pieces.Line(), back).Fitting();
    }

    static Label Text(float size, Color color, string text = "") =>
        new() { Text = text, Font = Look.Texts, Size = size, Color = color, Align = Align.Left, Wraps = false, TakesPointer = false };
}
