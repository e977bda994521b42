using static Qorvel.consoleMode;

namespace HollowHunt;

/// <summary>A line to type into: what is on its list happens, and nothing else. With a gamepad one chooses from the list.</summary>
sealed class CommandLine : Capability
{
    const string Open = "Type a command";
    const int Order = 36;
    const float High = 520;

    public override string Name => "Command line";
    public override bool IsEverywhere => true;

    public override KeyAction[] Keys =>
    [
        new(Open, KeyCode.Minus)
        {
            During = While.Anywhere | While.Playing, Pressed = c => new() { c.SceneObject.Get<consoleMode>().inputActivateConsoleMode }
        },
    ];

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        consoleMode console = new()
        {
            cheatsEnabled = Settings.Cheats, firstLine = "Type help to see what can be done.", openingGroup = Name, openingAction = Open,
            incorrectCommandMessage = "There is no such command. Type help to see all there are."
        };
        Orders orders = new() { character = character, console = console };
        const string wrong = "Something is missing there, or too much.";
        console.commandInfoList =
        [
            new() { Name = "help", description = "tells what can be typed", eventToCall = { console.showCommandList } },
            new() { Name = "clear", description = "wipes all this away", eventToCall = { console.clearCommandList } },
            new() { Name = "album", description = "shows your pictures", eventToCall = { orders.OpenAlbum } },
            new()
            {
                Name = "frames", description = "tells how fast pictures follow each other, or no longer", containsBool = true, eventSendValues = true,
                eventToCallBool = { orders.ShowPace }, incorrectParametersText = wrong
            },
            new()
            {
                Name = "log", description = "shows what the game notes down, or no longer", containsBool = true, eventSendValues = true,
                eventToCallBool = { orders.ShowLog }, incorrectParametersText = wrong
            },
            new()
            {
                Name = "go", description = "takes you to a corner", isCheat = true, containsName = true, eventSendValues = true,
                eventToCallName = { orders.Go }, namesToComplete = Orders.Corners, incorrectParametersText = wrong
            },
            new() { Name = "heal", description = "makes you well", isCheat = true, eventToCall = { orders.Heal }, commandExecutedText = "As good as new." },
            new()
            {
                Name = "learn", description = "teaches you a little of everything", isCheat = true, eventToCall = { orders.Learn },
                commandExecutedText = "One never stops learning."
            },
            new()
            {
                Name = "spawn", description = "puts so many of a thing before you", isCheat = true, containsName = true, containsAmount = true, mostAmount = 20,
                eventToCall = { console.spawnObject }, namesToComplete = NamesToSpawn, incorrectParametersText = "A thing and a number, 20 at most."
            },
            new() { Name = "things", description = "tells what can be put there", isCheat = true, eventToCall = { console.showSpawnObjectsList } },
            new()
            {
                Name = "defeat enemies", description = "throws everybody down who isn't a friend", isCheat = true, eventToCall = { console.killAllEnemies },
                commandExecutedText = "It has become quiet."
            },
            new()
            {
                Name = "wreck vehicles", description = "leaves no vehicle whole", isCheat = true, eventToCall = { console.destroyAllVehicles },
                commandExecutedText = "Somebody will have to clean that up."
            },
        ];
        SceneObject before = new("Before him") { Position = new(0, 1, 2.6f) };
        character.SceneObject.Add(before);
        (console.spawnPosition, console.maxRadiusToInstantiate) = (before.Transform, 1.3f);
        character.Add(console);
        character.mainPauseManager.ingameMenuInfoList.Add(
            new() { Name = "Console Mode", closeMenuIfGamePaused = true, closeMenuEvent = new() { console.closeConsoleMode } });
        player.Add(Page(console, orders));
        HelpPage.Offer(character, "Cheats on the command line", Settings.Cheats, orders.AllowCheats);
        player.Add(Things());
    }

    static SceneObject Page(consoleMode console, Orders orders)
    {
        Label line = Words(Align.Left);
        // what a player types is no text of the game
        line.IsPlain = true;
        console.currentConsoleCommandText = line;
        SceneObject typed = new("Line") { new Pane { Size = new(10, 32) }, line };
        var list = Pieces.ScrollList("Lines", Pane.Fill(Look.Margin, 20, Look.Margin, 16), typed);
        console.commandTextParent = typed.Transform.Parent;
        console.commandListScrollRect = list.Get<ScrollView>();
        SceneObject rows = new("Rows") { new Pane(), new Column { Gap = 2 }, new FitContent { Width = false } };
        orders.rows = rows;
        orders.choices = Pieces.ScrollList("Choices", Pane.At(Align.Right, Look.Margin, 0, 620, High - 40), rows);
        orders.choices.Active = false;
        console.consoleWindow = new("Command line")
        {
            new Pane { AnchorMin = new(0, 1), AnchorMax = Vector2.One, Pivot = new(.5f, 1), Size = new(0, High) }, new CanvasGroup(), new FadesIn(),
            new Image { Color = Look.Soot.WithAlpha(.9f) },
            new SceneObject("Edge")
            {
                new Pane { AnchorMin = Vector2.Zero, AnchorMax = new(1, 0), Size = new(0, 2) }, new Image { Color = Look.Ember, TakesPointer = false }
            },
            // beside the bar of the list
            list, Pieces.BackHint("Back", Pane.At(Align.BottomRight, Look.Margin + 24, 18, 300, 44)), orders.choices,
        };
        console.consoleWindow.Active = false;
        orders.pace = Words(Align.TopRight);
        orders.noted = Words(Align.BottomLeft);
        (orders.pace.IsPlain, orders.noted.IsPlain) = (true, true);
        orders.noted.Size = 16;
        orders.readout = new() { fpsText = orders.pace, fpsCounterEnabled = false };
        SceneObject pace = new("Pace") { Pane.At(Align.TopRight, 30, 20, 400, 40), orders.pace },
            log = new("Log")
            {
                Pane.At(Align.BottomLeft, 30, 340, 900, 300), orders.noted,
                new consoleLogOnScreenSystem { consoleLogText = orders.noted, maxTextLength = 900, textLenghtToRemoveOnMaxAmount = 800 }
            };
        log.Active = false;
        orders.log = log;
        return new("Command line") { new Canvas { Order = Order }, orders, orders.readout, pace, log, console.consoleWindow };

        static Label Words(Align align) => new() { Font = Look.Texts, Size = Look.SmallSize, Color = Look.Bone, Align = align, TakesPointer = false };
    }

    /// <summary>What can be put into the world by its name.</summary>
    static SceneObject Things() => new("Prefabs Manager")
    {
        new prefabsManager
        {
            prefabTypeInfoList = [new()
            {
                Name = "Things", prefabInfoList = [.. new (string Name, Func<SceneObject> Make)[]
                {
                    ("Crate", static () => Crate.Thing.MakeLoose().TakesBothHands(new(.52f, .42f, .68f), Crate.Thing.Sounds.Hit)),
                    ("Porter", static () => StandIn.Make(Porter.Creature, default)), ("Pip", static () => StandIn.Make(Pip.Creature, default)),
                    ("Mr Long", static () => StandIn.Make(MrLong.Creature, default)),
                }.Select(thing => new prefabsManager.prefabInfo { Name = thing.Name, prefabGameObject = thing.Make() })]
            }],
        },
    };
}

/// <summary>What some commands do; and the list from which a gamepad chooses them.</summary>
public class Orders : Behaviour
{
    public playerComponentsManager character;
    public consoleMode console;
    public SceneObject choices, rows, log;
    public Label pace, noted;
    public SimpleFPSCounter readout;

    public void OpenAlbum()
    {
        console.closeConsoleMode();
        character.SceneObject.Get<Album>()?.OpenOrClose();
    }

    public void AllowCheats(bool state) => Settings.Cheats = console.cheatsEnabled = state;
    public void ShowPace(bool state) => readout.enableOrDisableFPSCounter(state);
    public void ShowLog(bool state) => log.Active = state;
    public void Learn()
    {
        if (character.SceneObject.Get<playerSkillsUISystem>() is not { } skills) return;

        // as many points as all that costs
        for (int i = 0; i < skills.skillUICategoryInfoList.Count; i++)
        {
            character.mainPlayerExperienceSystem.getSkillPoints(skills.playerSkillsManager.skillCategoryInfoList[i].skillInfoList.Sum(skill => skill.Price));
            skills.activateAllSkills(i);
        }
    }

    public void Heal() => character.mainHealth.getHealth(character.mainHealth.maxHealthAmount);

    public static IEnumerable<string> Corners() => Scenes.FindAll<CornerMark>().Select(static corner => corner.exhibit.Name);

    public void Go(string name)
    {
        if (Scenes.FindAll<CornerMark>().Find(corner => corner.exhibit.Name.Equals(name, StringComparison.OrdinalIgnoreCase)) is not { } corner)
        {
            console.Tell("There is no such corner.");
            return;
        }
        console.closeConsoleMode();
        character.Arrive(corner.Transform.ToWorldPoint(CornerMark.Arrival), corner.Transform.Rotation);
    }

    protected override void OnFrame()
    {
        bool chooses = console.consoleOpened && Interface.SeatOf(SceneObject).GamepadInHand;
        if (choices.Active == chooses) return;

        choices.Active = chooses;
        while (rows.Transform.ChildCount > 0) Remove(rows.Transform.Children[0].SceneObject);
        if (!chooses) return;

        foreach (string command in console.Ready())
        {
            var row = Pieces.Button(command, null);
            simpleUIButtonInfo stands = new() { currentName = command };
            row.Add(stands);
            row.Get<Button>().Clicked.AddListener(() => console.checkCurrentCommand(stands.getCurrentName()));
            row.Get<Pane>().Size = new(600, 40);
            rows.Add(row);
        }

        static void Remove(SceneObject old)
        {
            old.Transform.SetParent(null);
            old.Destroy();
        }
    }
}
