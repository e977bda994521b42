/*
 * Gives a character saved games: the system that writes them, the menu of slots, and the list of
 * what is kept. Give creates the save system and the menu, and Menu builds the page and hands its
 * buttons, slots and signs to both. Connect then registers a category of data for each system the
 * character has, so those systems must be there before it runs. While the menu is open,
 * SavedGamesMenu and the ChosenSlot on each row follow the save system's current button.
 * DamagedFiles reports files that were set aside, and SavedGamesLog opens the same menu from a
 * book in the world.
 */
namespace HollowHunt;

/// <summary>Keeps a game with all that one carries, in slots to go on from. What lies in a deposit box is found in every other one, too.</summary>
sealed class SavedGames : Capability
{
    const int Order = 32;
    /// <summary>
    /// Height of a slot's row. The picture in it is High - 8 = 100 high and 176 wide, which is
    /// close to the 16 to 9 of the 960 by 540 captures.
    /// </summary>
    const float High = 108;

    /// <summary>The boxes, and things to put into them.</summary>
    public static readonly SceneRecipe Recipe = new("Saved games", () => Yard.Build(new Belongings(), new Carrying(), new FireWeapons(), new Guide(),
        new Looks(), new MeleeWeapons(), new SavedGames(), new ShootingRange()));

    public override string Name => "Saved games";
    public override string Hint => "Both chests hold the same";

    /// <summary>Nobody saves there himself: what he has is only brought along.</summary>
    public bool IsQuiet { get; init; }

    /// <summary>
    /// The key looks the menu up on the character when it is pressed, so it relies on Give having
    /// added one. A quiet capability has no key, but Give still adds the save system and the menu.
    /// </summary>
    public override KeyAction[] Keys => IsQuiet ? [] : [new("Save or load", KeyCode.F5)
    {
        During = While.Anywhere | While.Playing | While.Pages, Pressed = c => new() { c.SceneObject.Get<SavedGamesMenu>().OpenOrClose }
    }];

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        var saves = character.Add(new saveGameSystem
        {
            isPhysicalSaveStation = false, mainPlayerComponentsManager = character, usePlayerCameraOrientation = true, checkpointSlotCanBeDeletedEnabled = true,
            disableButtonsColor = Look.Blood.WithAlpha(.05f), useSavingIcon = true, showSavingGamePanelDuration = 1.6f,
            captureResolution = new(960, 540),
        });
        // The same Name goes into ingameMenuInfoList below, and OpenOrClose asks the pause manager
        // to make way by it. Keep the two alike.
        var menu = character.Add(new SavedGamesMenu { menuPanelName = Name });
        player.Add(Menu(character, saves, menu));
        player.Add(Stop.Menu(character));
        // Failures go through the menu because it knows whether it is open, and so whether to tell
        // him on the page or in the world.
        saves.eventOnSavingFailed.Add(menu.TellFailure);
        menu.pauseManager.ingameMenuInfoList.Add(new() { Name = Name, closeMenuIfGamePaused = true, closeMenuEvent = new() { menu.closeMenuPanelIfOpened } });
    }

    /// <summary>
    /// Categories are added only for what this character has, so one without skills or a map gets
    /// no such entry. A few, such as the travel stations and the scene elements, are added for
    /// everyone.
    /// </summary>
    public override void Connect(playerComponentsManager character)
    {
        var saves = character.mainSaveGameSystem;
        void Keep(string name, saveGameInfo category)
        {
            // The category becomes a component of the character and an entry in the save list. Its
            // name is also the file name, and DamagedFiles looks its words up by it, so a renamed
            // category needs its entry there renamed too.
            character.SceneObject.Add(category);
            saves.saveInfoList.Add(new() { Name = name, saveFileName = name, mainSaveGameInfo = category });
        }

        if (character.SceneObject.Get<characterCustomizationBlendshapesHelper>() is { } looks)
            Keep("Player Blendshapes", new savePlayerBlendshapesInfo { mainCharacterCustomizationBlendshapesHelper = looks });
        KeepAmounts(character);
        // each has a switch of its own that says whether it is kept
        if (character.mainPlayerStatsSystem is { } stats) Keep("Player Stats", new saveStatsInfo { mainPlayerStatsSystem = stats });
        if (character.mainPlayerSkillsSystem is { } skills) Keep("Player Skills", new saveSkillsInfo { mainPlayerSkillsSystem = skills });
        if (character.mainObjectiveLogSystem is { } missions) Keep("Player Missions", new saveMissionsInfo { mainObjectiveLogSystem = missions });
        Keep("Travel Stations", new saveTravelStationInfo { mainTravelStationUISystem = character.mainTravelStationUISystem });
        if (character.mainDialogSystem != null) Keep("Dialog", new saveDialogInfo());
        // The wheels need both the abilities' wheel and the list of powers. If either is missing,
        // neither is kept.
        if (character.mainPlayerAbilitiesSystem?.mainPlayerAbilitiesUISystem is { } abilities && character.mainOtherPowers?.powersManager is { } powers)
            Keep("Wheels", new saveWheelsInfo { mainPlayerAbilitiesUISystem = abilities, mainPowersListManager = powers });
        if (ShownParts.Give(character) is { } options) Keep("Player Options", new savePlayerOptionsInfo { mainPlayerOptionsEditorSystem = options });
        if (character.mainFriendListManager != null) Keep("Companions", new saveCompanionsInfo());
        if (character.mainMapSystem is { } map) Keep("Map", new saveMapInfo { mainMapSystem = map });
        Keep("Scene Elements", new saveElementsOnSceneInfo());

        var bag = character.mainInventoryManager;
        var guns = character.mainPlayerWeaponsManager;
        var blades = character.mainMeleeWeaponsGrabbedManager;
        if (guns != null)
        {
            // One chain turns on four switches: saving and loading, for the weapons and for their
            // attachments.
            guns.saveCurrentPlayerWeaponsToSaveFile =
                guns.loadCurrentPlayerWeaponsFromSaveFile = guns.saveWeaponAttachmentsInfoToSaveFile = guns.loadWeaponAttachmentsInfoFromSaveFile = true;
            Keep("Player Weapons", new savePlayerWeaponsInfo());
        }
        if (blades != null) Keep("Melee Weapons", new saveMeleeWeaponsInfo());
        // What follows needs a bag. Without one, the bank, vendors, chests and lying things aren't
        // registered either.
        if (bag == null) return;

        Keep("Player Inventory", new savePlayerInventoryInfo { mainInventoryManager = bag });
        Keep("Inventory Bank", new saveInventoryBankInfo());
        Keep("Vendor", new saveVendorInfo());
        Keep("Chests", new saveChestsInfo());
        Keep("Lying Things", new saveLyingThingsInfo());
        // The inventory list is looked for below the character's parent, not below himself, so he
        // has to have a parent by now. The bank manager made in the next line is both assigned to
        // the list and added beside it.
        var list = character.Transform.Parent.SceneObject.GetBelow<inventoryListManager>();
        list.SceneObject.Add(list.mainInventoryBankManager = new() { saveCurrentBankInventoryToSaveFile = true });
        // a new game empties the holsters, and the bag fills them
        foreach (var gun in guns?.weaponsList.FindAll(gun => guns.storePickedWeaponsOnInventory && gun.weaponEnabled) ?? [])
            bag.inventoryListManagerList.Add(
                new() { Name = gun.getWeaponSystemName(), inventoryObjectName = gun.getWeaponSystemName(), amount = 1, isEquipped = true });
    }

    /// <summary>Nobody is healed, or has new strength, by loading a game.</summary>
    static void KeepAmounts(playerComponentsManager character)
    {
        // Health, shield and energy go through the stats, so "Player Stats" covers them. Where
        // there is a maximum, it is registered before the amount that it limits.
        var stats = Stats.Of(character);
        if (character.mainHealth is { } life)
        {
            Keep(life.maxHealthStatName, life.maxHealthAmount, life.initializeMaxHealthAmount, life.updateMaxHealthAmountWithoutUpdatingStatManager);
            Keep(life.healthStatName, life.healthAmount, life.initializeHealthAmount, life.updateHealthAmountWithoutUpdatingStatManager);
        }
        if (character.SceneObject.Get<shieldSystem>() is { } shield)
        {
            Keep(shield.maxShieldStatName, shield.maxShieldAmount, shield.initializeMaxShieldAmount, shield.updateMaxShieldAmountWithoutUpdatingStatManager);
            Keep(shield.shieldStatName, shield.shieldAmount, shield.initializeShieldAmount, shield.updateShieldAmountWithoutUpdatingStatManager);
        }
        if (character.mainOtherPowers is { } powers)
            Keep(powers.energyStatName, powers.shootsettings.powerAmount, powers.initializePowerAmount, powers.updateEnergyAmountWithoutUpdatingStatManager);

        void Keep(string name, float now, Action<float> initialize, Action<int, float> update)
        {
            // A stat that is already there keeps its own value, and only a new one starts from the
            // present amount. Either way it gets both handlers: one takes the starting value, the
            // other later changes.
            var stat = stats.Find(stat => stat.Name == name);
            if (stat == null) stats.Add(stat = new() { Name = name, currentValue = now });
            (stat.initializeStatWithThisValue, stat.useEventToSendValueOnUpdateStatExternally) = (true, true);
            stat.eventToInitializeStat.Add(initialize);
            stat.eventToSendValueOnUpdateStatExternally.Add(update);
        }
    }

    public override void BuildElsewhere(Site avenue, float length, IReadOnlyDictionary<string, Site> corners)
    {
        // The first stop stands 2.5 before the start of the avenue, the second 1.5 beyond its end,
        // so the second moves along when the length changes.
        Stop.Put(avenue.At(5.2f, 0, -2.5f).Turned(60), "By the lake");
        Stop.Put(avenue.At(-5.4f, 0, length + 1.5f).Turned(-40), "The last house");
    }

    static SceneObject Menu(playerComponentsManager character, saveGameSystem saves, SavedGamesMenu menu)
    {
        // The list starts with a single slot, which serves as the pattern for the others.
        SceneObject slots = new("Slots") { new Pane(), new Column { Gap = Look.Gap }, Slot(saves) }, save = Page.Command("Save", menu.Save),
            load = Page.Command("Load", menu.Load), erase = Page.Command("Erase", menu.Erase);
        (saves.saveButton, saves.loadButton) = (save.Get<Image>(), load.Get<Image>());
        // The save system gets the images of the three commands, not the commands themselves. What
        // a press does is decided by Save, Load and Erase of the menu.
        saves.deleteButton = erase.Get<Image>();
        menu.picture = new() { KeepsAspect = true, TakesPointer = false };
        menu.place = Page.Name();
        menu.question = Confirmation.Make();
        var page = menu.menuPanelObject = new Page("Saved games")
        {
            Choices = [Page.Scrolls(slots)],
            Chosen = [new("Picture") { Pane.At(Align.Center, Page.Told, Page.Told * 9 / 16), menu.picture }, Page.Words(menu.place)],
            Commands = [save, load, erase], LeadsOn = [save],
        }.For(character);
        page.Audible(rustles: true);
        page.Add(menu.question.SceneObject);
        saves.saveGameList = slots;
        saves.savingIcon = Sign();
        Label lost = Pieces.Words("", Look.SmallSize, Look.Texts, Look.Bone);
        // DamagedFiles writes a list here whose words it has already translated one by one.
        lost.IsPlain = true;
        // It gets the label and also the banner that holds it, since it writes the one and shows
        // the other. It sits on the root and not on the banner, which it switches on and off
        // itself.
        DamagedFiles damage = new()
        {
            saves = saves, lost = lost,
            told = Banner.Make("Damaged files were set aside", 290, Pieces.Words("Some of your game is lost", Look.HeadingSize, Look.Titles, Look.Bone), lost)
        };
        // The label has to exist before the banner that takes it in. The menu keeps both, so
        // TellFailure can change the reason without building a new banner.
        menu.why = Pieces.Words("", Look.SmallSize, Look.Texts, Look.Bone);
        menu.failure = Banner.Make("Not saved", 290, menu.why);
        return new("Saved games") { new Canvas { Order = Order }, damage, page, saves.savingIcon, damage.told, menu.failure };
    }

    /// <summary>Comes and goes at the edge of the screen.</summary>
    static SceneObject Sign()
    {
        SceneObject sign = new("Saved")
        {
            Pane.At(Align.BottomRight, 40, 110, 10, 10), new CanvasGroup { Opacity = 0, TakesPointer = false },
            new Row { Gap = 14, Margin = 14, FillsHeight = false }, new FitContent(),
            new Image { Color = Look.Ground, Radius = Look.Radius * 2, TakesPointer = false },
            new SceneObject("Ember") { Pane.At(Align.Center, 14, 14), new Image { Color = Look.Ember, Radius = 7, TakesPointer = false } },
            new SceneObject("Words") { new Pane(), Pieces.Words("Saved", Look.SmallSize, Look.Texts, Look.Bone) },
        };
        // It starts out switched off as well as at opacity 0. The save system holds it as its
        // savingIcon.
        sign.Active = false;
        return sign;
    }

    /// <summary>Copied for every slot.</summary>
    internal static SceneObject Slot(saveGameSystem saves)
    {
        static Label Text(float size, Color color, Align align) =>
            new() { Font = Look.Texts, Size = size, Color = color, Align = align, Wraps = false, TakesPointer = false };
        saveGameSlot slot = new();
        var row = Pieces.Button("", null);
        var press = row.Get<Button>();
        // The button hands over itself, and that is how the save system learns which slot is
        // meant. ChosenSlot later compares the same button with currentButton.
        press.Clicked = new() { { saves.getSaveButtonSelected, press } };
        row.Get<Pane>().Size = new(420, High);
        // These labels are made here and placed in the row further down. SavedGamesMenu reads the
        // icon and chapter name again for its large picture and place.
        slot.buttonInfo = new()
        {
            button = press, icon = new() { KeepsAspect = true, TakesPointer = false }, chapterName = Text(Look.TextSize, Look.Bone, Align.Left),
            playTime = Text(Look.SmallSize, Look.Ash, Align.Left),
            saveDate = Text(Look.SmallSize, Look.Ash, Align.Right), saveHour = Text(Look.TextSize, Look.Bone, Align.Right),
        };
        var shown = slot.buttonInfo;
        row.Add(slot);
        var mark = Choice.Lit("Mark", .16f);
        row.Add(mark);
        // The picture ends at 16 + 176 = 192, and the words begin at 214. Place and hour share the
        // upper line, time played and day the lower.
        SceneObject told = new("Told")
        {
            Pane.Fill(),
            new SceneObject("Picture") { Pane.At(Align.Left, 16, 0, 176, High - 8), shown.icon },
            new SceneObject("Place") { Pane.At(Align.Left, 214, 18, 300, 40), shown.chapterName },
            new SceneObject("Played") { Pane.At(Align.Left, 214, -20, 300, 32), shown.playTime },
            new SceneObject("Hour") { Pane.At(Align.Right, 24, 18, 200, 40), shown.saveHour },
            new SceneObject("Day") { Pane.At(Align.Right, 24, -20, 200, 32), shown.saveDate },
        }, byItself = new("By Itself") { Pane.At(Align.Left, 310, -20, 190, 32), Text(Look.SmallSize, Look.Flame, Align.Left) },
            nothing = new("Nothing") { Pane.At(Align.Left, 24, 0, 300, 40), Text(Look.TextSize, Look.Ash, Align.Left) };
        // between how long he has played and the day
        (byItself.Get<Label>().Text, byItself.Get<Label>().LeastSize) = ("Saved by itself", 12);
        nothing.Get<Label>().Text = "Empty";
        foreach (var part in (SceneObject[])[told, byItself, nothing]) row.Add(part);
        // It sits on the row itself, which stays active, and switches only the parts in it.
        row.Add(new ChosenSlot { saves = saves, slot = press, mark = mark, told = told, byItself = byItself, nothing = nothing });
        return row;
    }

    /// <summary>A log that one writes in, between two chests that are one.</summary>
    public override Corner Corner => new(5, 5, at =>
    {
        const float wide = 4.4f, high = 2.5f;
        at.Block(Stuffs.Oak, new(0, .04f, 3), new(wide, .08f, 2.4f), Ground.Wood);
        // The floor is .08 thick around a middle of .04, so its top is at .08, and all that
        // belongs to the wall stands on that.
        var wall = at.At(0, .08f, 4.1f);
        wall.Block(Stuffs.Crate, new(0, high / 2, .04f), new(wide, high, .08f), Ground.Wood)
            .Box(Stuffs.Oak, new(0, high + .04f, -.6f), new(wide + .3f, .08f, 1.6f));
        foreach (int side in (int[])[-1, 1])
        {
            wall.Box(Stuffs.Oak, new(side * wide / 2, high / 2, 0), new(.14f, high, .14f));
            wall.At(side * 1.55f, 0, -.7f).Chest();
        }
        wall.Box(Stuffs.Dark, new(0, 1.9f, -.03f), new(3.6f, .85f, .05f));
        Says("Save or load", 2.08f, .42f);
        Says("Both chests hold the same", 1.68f, .24f);
        wall.At(0, 0, -.9f).HangingLamp(high, .35f, Lamps.Warm, 5, 7);
        Log(wall.At(0, 0, -.6f));

        // The board's front lies at -.03 - .025 = -.055. Text at -.06 is just before it, so it
        // doesn't sink into the wood.
        void Says(string text, float y, float size) =>
            wall.Put(new("Sign") { Position = new(0, y, -.06f), Parts = [new WorldText { Text = text, Size = size, Widest = 3.4f, Color = Look.Bone }] });
    });

    static void Log(Site at)
    {
        at.Table(Stuffs.Oak, 1, .6f).Box(Stuffs.Dark, new(0, .76f, -.04f), new(.62f, .015f, .42f))
            .Rod(Stuffs.Steel, new(.36f, .76f, -.16f), new(.42f, .76f, .04f), .012f);
        // Two pages that slope by 5 degrees in opposite directions make an open book. The left one
        // has nine lines and the right one four, as if somebody had stopped writing there. A
        // line's middle at .0155 puts its underside on the page's surface at .015.
        foreach (int side in (int[])[-1, 1])
        {
            var page = at.At(side * .145f, .785f, -.04f).Turned(roll: side * 5);
            page.Box(Stuffs.Paper, default, new(.28f, .03f, .39f));
            for (int line = 0; line < (side < 0 ? 9 : 4); line++) page.Box(Stuffs.Dark, new(0, .0155f, .14f - line * .035f), new(.21f, .001f, .006f));
        }
        SavedGamesLog log = new() { device = new() { useOnlyForTrigger = true } };
        // Using the device calls the log, which asks the device who is using it. So both must be
        // parts of the same object and know each other.
        log.device.functionToUseDevice.Add(log.OpenOrClose);
        at.Put(new("Log")
        {
            Position = new(0, .8f, -.1f), Tag = Usable.Tag, Layer = GameLayers.Usable,
            Parts = [new BoxCollider { IsTrigger = true, Center = new(0, .2f, -.4f), Size = new(1.4f, 2, 2) },
                Usable.Prompt("Saved games", "Save or load", "Save or load"), log.device, log],
        });
    }
}

/// <summary>Shows whoever uses the device his own saved games.</summary>
public class SavedGamesLog : Behaviour
{
    public electronicDevice device;

    /// <summary>
    /// Does nothing if nobody is using the device, or if whoever does has no such menu.
    /// </summary>
    public void OpenOrClose() => device.currentPlayer?.Get<SavedGamesMenu>()?.OpenOrClose();
}

/// <summary>Shows the slots over the running game.</summary>
public class SavedGamesMenu : ingameMenuPanel
{
    public saveGameSystem saves;
    public Confirmation question;
    /// <summary>What the chosen one looks like, and where it goes on.</summary>
    public Image picture;
    public Label place;
    /// <summary>Says in the world that nothing was saved, and why.</summary>
    public SceneObject failure;
    public Label why;

    /// <summary>
    /// The running countdown that hides the failure banner, kept so that a new failure can stop it.
    /// </summary>
    Tween hides;

    /// <summary>
    /// Whether the chosen slot has a game in it. An index outside the list, such as -1, gives null
    /// and so counts as holding none.
    /// </summary>
    bool HoldsGame => saves.saveGameListElements.ElementAtOrDefault(saves.currentButtonIndex) is { infoAdded: true };

    public void Save()
    {
        // He is asked only where a game would be lost. An empty slot is saved to at once, and so
        // is the call passed on if canSave is false.
        if (saves.canSave && HoldsGame)
            question.Ask("Replace this game?", "What was saved there before will be lost.", "Replace it", "Keep it", () => saves.saveGame());
        else saves.saveGame();
    }

    /// <summary>Nothing was saved, and he would rely on it.</summary>
    public void TellFailure()
    {
        const float Seconds = 6;

        // once the question is gone that he has just answered
        if (menuPanelOpened) Tween.After(this, .2f, () => question.Tell("Not saved", KeptLife.Failure), realTime: true);
        else
        {
            why.Text = KeptLife.Failure;
            failure.Active = true;
            // Without this, a failure 4 seconds after another would be hidden by the first
            // countdown, after 2 seconds instead of 6.
            hides?.Stop();
            hides = Tween.After(this, Seconds, () => failure.Vanish());
        }
    }

    /// <summary>The slot that is chosen now, once he has said so.</summary>
    public void Load()
    {
        // The order counts: only if loading is possible at all is he told that the place is gone.
        // Past this line the index is used without a check of its range.
        if (!saves.canLoad || TellsGone(saves, question)) return;

        // A game saved by itself is a different risk from one in a slot, so the question names
        // what would be lost in each case.
        bool isKeptByItself = saves.saveGameListElements[saves.currentButtonIndex].isCheckpointSave;
        question.Ask("Load this game?",
            isKeptByItself ? "What you have done since it was saved will be lost." : "What you haven't saved in a slot of your own will be lost.",
            "Load it", "Play on", saves.loadGame);
    }

    /// <returns>Whether the chosen game goes on nowhere, which he is told.</returns>
    internal static bool TellsGone(saveGameSystem saves, Confirmation question)
    {
        // Also used outside Load, hence static: it needs only the save system and a question to
        // answer through.
        if (saves.HasPlace(saves.currentButtonIndex)) return false;

        question.Tell("This place is gone", "It isn't part of the game any more, so nobody can go on from there.");
        return true;
    }

    public void Erase()
    {
        if (saves.canDelete) question.Ask("Erase this game?", "It can't be brought back.", "Erase it", "Keep it", saves.deleteGame);
    }

    /// <summary>
    /// Lets go of the time that openMenuPanelState holds. Both pass this menu as the holder, so the
    /// two calls belong together.
    /// </summary>
    public override void closeMenuPanelState() => pauseManager.HoldTime(this, false);

    public void OpenOrClose()
    {
        // Closing is always possible, while opening needs the pause manager's consent. If that
        // refuses, nothing happens.
        if (menuPanelOpened || pauseManager.MakeWayFor(menuPanelName)) openOrCloseMenuPanel(!menuPanelOpened);
    }

    public override void openMenuPanelState()
    {
        pauseManager.HoldTime(this, true);
        // Opened before the slots are read, so that the choice below is made from the list as the
        // save system has it now.
        saves.openSaveGameMenu();
        var slots = saves.saveGameListElements;
        int newest = saves.Newest()?.saveNumber ?? -1;
        // The newest game is chosen if its slot is shown, otherwise the first slot that is. With
        // no saved game, newest is -1, ElementAtOrDefault gives null, and the search takes over.
        Choose(IsShown(slots.ElementAtOrDefault(newest)) ? newest : slots.FindIndex(IsShown));
        // keys go on from there, too
        saves.currentButton?.Select();

        // A missing slot isn't shown. One without an object counts as shown, and one with an
        // object only while that is active.
        static bool IsShown(saveGameSystem.buttonInfo slot) => slot is { slotObject: null or { Active: true } };
    }

    /// <summary>
    /// An index outside the list passes null on as the button, so nothing is thrown here.
    /// </summary>
    void Choose(int slot) => saves.getSaveButtonSelected(saves.saveGameListElements.ElementAtOrDefault(slot)?.button);

    protected override void OnFrame()
    {
        if (!menuPanelOpened) return;

        // whoever has saved there stays there
        if (saves.currentButton == null) Choose(Math.Max(saves.currentButtonIndex, 0));
        // Read anew in each frame, so picture and place follow when he chooses another slot, saves
        // or erases.
        var shown = saves.saveGameListElements.ElementAtOrDefault(saves.currentButtonIndex);
        picture.Texture = shown?.icon?.Texture;
        // An empty slot may still have a texture, so both are checked before the picture is shown.
        picture.SceneObject.Active = shown is { infoAdded: true } && picture.Texture is not null;
        // Three cases: no slot at all leaves the text blank, a filled one gives its chapter name,
        // and an empty one says so.
        place.Text = shown is null ? "" : shown.infoAdded ? shown.chapterName.Text : "Empty";
    }
}

/// <summary>Tells him what he can't get back, once he sees the world again.</summary>
public class DamagedFiles : Behaviour
{
    const float Seconds = 10;

    /// <summary>
    /// From the names that Connect registers to words for the player. Both kinds of weapons share
    /// one word, and names not listed here, such as "Vendor", become "Other things".
    /// </summary>
    static readonly Dictionary<string, string> words = new()
    {
        ["Player Missions"] = "Missions", ["Player Skills"] = "Skills", ["Player Inventory"] = "Bag", ["Player Weapons"] = "Weapons",
        ["Melee Weapons"] = "Weapons", ["Player Blendshapes"] = "Looks", ["Companions"] = "Companions", ["Map"] = "Map",
    };

    public saveGameSystem saves;
    public Label lost;
    public SceneObject told;

    readonly List<string> categories = [];
    /// <summary>
    /// Seconds for which the banner has really been visible, not since the damage was found.
    /// </summary>
    float seen;

    protected override void OnFrame()
    {
        // Paths that belong to no category are passed over. Damage found while the banner is up
        // joins the list, but doesn't start its time again.
        foreach (string path in Files.TakeDamaged())
            if (saves.CategoryIn(path) is { } category) categories.Add(words.GetValueOrDefault(category.Name, "Other things"));
        if (categories.Count == 0) return;

        // nobody reads two things at once
        told.Active = saves.mainPlayerComponentsManager.mainPauseManager is not ({ fadeScreenActive: true } or { playerMenuActive: true });
        // While a menu or a dark screen is in the way, the list is kept and the time stands still.
        if (!told.Active) return;

        // False sorts before true, so "Other things" goes last and the rest stay in order. Damaged
        // "Vendor", "Player Weapons" and "Melee Weapons" files read "Weapons, Other things".
        lost.Text = string.Join(", ", categories.Distinct().OrderBy(one => one == "Other things").Select(one => Translation.Of(one)));
        seen += Time.FrameTime;
        if (seen < Seconds) return;

        told.Active = false;
        // List and time are both cleared, so that damage found later gets a banner of its own for
        // the full ten seconds.
        categories.Clear();
        seen = 0;
    }
}

/// <summary>Marks the slot that is saved to or loaded from next, and says what is in each.</summary>
public class ChosenSlot : Behaviour
{
    public saveGameSystem saves;
    public Button slot;
    public SceneObject mark, told, byItself, nothing;

    protected override void OnFrame()
    {
        // whoever goes on from there to "Load" means this one
        if (slot.IsReachedByKeys && saves.currentButton != slot) saves.getSaveButtonSelected(slot);
        // Only one button can be the current one, so choosing another slot takes the mark from
        // this row without any call between rows.
        mark.Active = saves.currentButton == slot;
        // A row whose button isn't in the list stops here and leaves its parts as they are.
        if (saves.saveGameListElements.Find(one => one.button == slot) is not { } shown) return;

        told.Active = shown.infoAdded;
        // This label lies beside told and not within it, so it has to check for itself that the
        // slot is filled.
        byItself.Active = shown is { infoAdded: true, isCheckpointSave: true };
        nothing.Active = !shown.infoAdded;
    }
}
