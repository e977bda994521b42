namespace HollowHunt;

/// <summary>Keeps a game with all that one carries, in slots to go on from. What lies in a deposit box is found in every other one, too.</summary>
sealed class SavedGames : Capability
{
    const int Slots = 4, Order = 32;
    const float High = 108;

    /// <summary>The boxes, and things to put into them.</summary>
    public static readonly SceneRecipe Recipe = new("Saved games", () => Yard.Build(new Belongings(), new Carrying(), new FireWeapons(), new Guide(), new Looks(), new MeleeWeapons(), new SavedGames(), new ShootingRange()));

    public override string Name => "Saved games";

    public override KeyAction[] Keys => [new("Save or load", KeyCode.F5) { Pressed = c => new() { c.SceneObject.Get<SavedGamesMenu>().OpenOrClose } }];

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        saveGameSystem saves = character.mainSaveGameSystem = new()
        {
            isPhysicalSaveStation = false, mainPlayerComponentsManager = character, usePlayerCameraOrientation = true, checkpointSlotCanBeDeletedEnabled = true,
        };
        SavedGamesMenu menu = new() { saves = saves, menuPanelName = Name, pauseManager = character.mainPauseManager };
        character.SceneObject.Add(saves);
        character.SceneObject.Add(menu);
        player.Add(Menu(saves, menu));
        menu.pauseManager.ingameMenuInfoList.Add(new() { Name = Name, closeMenuIfGamePaused = true, closeMenuEvent = new() { menu.closeMenuPanelIfOpened } });
    }

    public override void Connect(playerComponentsManager character)
    {
        var saves = character.mainSaveGameSystem;
        void Keep(string name, saveGameInfo category)
        {
            character.SceneObject.Add(category);
            saves.saveInfoList.Add(new() { Name = name, saveFileName = name, mainSaveGameInfo = category });
        }

        var (bag, guns, blades) = (character.mainInventoryManager, character.mainPlayerWeaponsManager, character.mainMeleeWeaponsGrabbedManager);
        if (guns != null)
        {
            guns.saveCurrentPlayerWeaponsToSaveFile = guns.loadCurrentPlayerWeaponsFromSaveFile = guns.saveWeaponAttachmentsInfoToSaveFile = guns.loadWeaponAttachmentsInfoFromSaveFile = true;
            Keep("Player Weapons", new savePlayerWeaponsInfo { mainPlayerWeaponsManager = guns });
        }
        if (blades != null) Keep("Melee Weapons", new saveMeleeWeaponsInfo { mainMeleeWeaponsGrabbedManager = blades });
        if (bag == null) return;

        Keep("Player Inventory", new savePlayerInventoryInfo { mainInventoryManager = bag });
        Keep("Inventory Bank", new saveInventoryBankInfo());
        var list = character.Transform.Parent.SceneObject.GetBelow<inventoryListManager>();
        list.SceneObject.Add(list.mainInventoryBankManager = new() { saveCurrentBankInventoryToSaveFile = true });
        // a new game empties the holsters, and the bag fills them
        foreach (var gun in guns?.weaponsList.FindAll(gun => guns.storePickedWeaponsOnInventory && gun.weaponEnabled) ?? [])
            bag.inventoryListManagerList.Add(new() { Name = gun.getWeaponSystemName(), inventoryObjectName = gun.getWeaponSystemName(), amount = 1, isEquipped = true });
    }

    /// <summary>The scene's game, which goes on from a slot if its player can save.</summary>
    public static SceneObject Game(SceneObject player, string place)
    {
        var character = player.GetBelow<playerComponentsManager>();
        playerCharactersManager players = new() { searchPlayersAtStart = true };
        gameManager game = new() { saveInputFileName = "Yard Input File" };
        if (character.mainSaveGameSystem != null)
        {
            (game.loadEnabled, game.slotBySaveStation, game.chapterInfo, game.layer) = (true, Slots, place, GameLayers.Ground);
            (game.charactersManager, game.currentPlayerCamera) = (players, character.mainPlayerCamera);
            (game.mainPlayerGameObject, game.mainPlayerCameraGameObject) = (character.SceneObject, character.mainPlayerController.playerCameraGameObject);
        }
        return new("Game") { players, game };
    }

    static SceneObject Menu(saveGameSystem saves, SavedGamesMenu menu)
    {
        SceneObject slots = new("Slots") { Pane.At(Align.Center, 400, 100), new Column { Gap = Look.Gap }, Slot(saves) }, commands = new("Commands") { Pane.At(Align.Center, 400, Look.RowHeight + 8), new Row { Gap = Look.Gap * 2, Align = Align.Center } };
        Image Command(string text, Action act)
        {
            var button = Pieces.MainButton(text, act);
            button.Get<Pane>().Size = new(230, Look.RowHeight + 8);
            commands.Add(button);
            return button.Get<Image>();
        }
        (saves.saveButton, saves.loadButton, saves.deleteButton) = (Command("Save", saves.saveGame), Command("Load", saves.loadGame), Command("Delete", saves.deleteGame));
        var panel = menu.menuPanelObject = Pieces.Panel("Saved games", Pane.At(Align.Center, 860, 700), Pieces.Heading("Saved games"), slots, commands);
        // the checkpoint's slot is seen only once there is something in it
        foreach (var part in panel.Transform.Children)
            if (part.SceneObject.Name != "Content") part.SceneObject.Add(new LayoutSize { IgnoredByLayout = true });
        foreach (var part in (Component[])[new Column(), new FitContent { Width = false }, new FadesIn(), new CanvasGroup()]) panel.Add(part);
        panel.Active = false;
        saves.saveGameList = slots;
        return new("Saved games") { new Canvas { Order = Order }, panel.Audible() };
    }

    /// <summary>Copied for every slot.</summary>
    static SceneObject Slot(saveGameSystem saves)
    {
        static Label Text(float size, Color color, Align align) => new() { Font = Look.Texts, Size = size, Color = color, Align = align, Wraps = false, TakesPointer = false };
        saveGameSlot slot = new();
        var row = Pieces.Button("", null);
        var press = row.Get<Button>();
        press.Clicked = new() { { saves.getSaveButtonSelected, press } };
        row.Get<Pane>().Size = new(420, High);
        slot.buttonInfo = new()
        {
            button = press, icon = new() { KeepsAspect = true, TakesPointer = false }, chapterName = Text(Look.TextSize, Look.Bone, Align.Left), playTime = Text(Look.SmallSize, Look.Ash, Align.Left),
            saveDate = Text(Look.SmallSize, Look.Ash, Align.Right), saveHour = Text(Look.TextSize, Look.Bone, Align.Right),
        };
        var shown = slot.buttonInfo;
        row.Add(slot);
        Image edge = new() { Color = Look.Ember, Radius = Look.Radius, Line = 2, TakesPointer = false };
        row.Add(new SceneObject("Mark") { Pane.Fill(), edge });
        row.Add(new ChosenSlot { saves = saves, slot = press, mark = edge });
        row.Add(new SceneObject("Picture") { Pane.At(Align.Left, 16, 0, 176, High - 8), shown.icon });
        row.Add(new SceneObject("Place") { Pane.At(Align.Left, 214, 18, 300, 40), shown.chapterName });
        row.Add(new SceneObject("Played") { Pane.At(Align.Left, 214, -20, 300, 32), shown.playTime });
        row.Add(new SceneObject("Hour") { Pane.At(Align.Right, 24, 18, 200, 40), shown.saveHour });
        row.Add(new SceneObject("Day") { Pane.At(Align.Right, 24, -20, 200, 32), shown.saveDate });
        return row;
    }

    public override Corner Corner => new(5, 5, at =>
    {
        at.Block(Stuffs.Oak, new(0, .04f, 3), new(3.6f, .08f, 2), Ground.Wood);
        foreach (int side in (int[])[-1, 1]) at.At(side * .9f, .08f, 3.2f).Chest();
    });
}

/// <summary>Shows the slots over the running game.</summary>
public class SavedGamesMenu : ingameMenuPanel
{
    public saveGameSystem saves;

    public void OpenOrClose()
    {
        if (menuPanelOpened || pauseManager is { gamePaused: false, playerMenuActive: false }) openOrCloseMenuPanel(!menuPanelOpened);
    }

    public override void openMenuPanelState() => saves.openSaveGameMenu();
}

/// <summary>Marks the slot that is saved to or loaded from next.</summary>
public class ChosenSlot : Behaviour
{
    public saveGameSystem saves;
    public Button slot;
    public Image mark;

    protected override void OnFrame() => mark.Enabled = saves.currentButton == slot;
}
