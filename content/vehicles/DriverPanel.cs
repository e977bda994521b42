namespace HollowHunt;

/// <summary>What a driver reads: speed, what the vehicle can still take, fuel and boost, and which keys it has.</summary>
public static class DriverPanel
{
    /// <summary>What takes a ball its driver's shape, and gives it back.</summary>
    public const string TurnsBack = "Become a ball or yourself";

    const float Wide = 340, Line = 30;

    /// <summary>Belongs among the player's parts.</summary>
    public static SceneObject Make(playerComponentsManager character)
    {
        playerHUDManager hud = new();
        var shown = hud.hudElements;
        shown.currentSpeed = new() { Font = Look.Titles, Size = Look.HeadingSize, Color = Look.Bone, Align = Align.Right, Wraps = false, TakesPointer = false };
        shown.weaponName = new() { Font = Look.Texts, Size = Look.SmallSize, Color = Look.Ash, Align = Align.Left, Wraps = false, TakesPointer = false };
        shown.ammoInfo = new() { Font = Look.Texts, Size = Look.TextSize, Color = Look.Bone, Align = Align.Right, Wraps = false, TakesPointer = false };
        shown.speedContent = new("Speed")
        {
            Pane.At(Align.Center, Wide, Look.HeadingSize * 1.2f), shown.currentSpeed,
            new SceneObject("Unit") { Pane.Fill(), Word("km/h", Look.Ash, Align.Left) },
        };
        shown.healthContent = Amount("Condition", Look.Ember, out shown.vehicleHealth);
        shown.fuelContent = Amount("Fuel", new(.82f, .66f, .36f), out shown.vehicleFuel);
        shown.energyContent = Amount("Boost", new(.42f, .66f, .72f), out shown.vehicleBoost);
        shown.ammoContent = new("Weapon")
        {
            Pane.At(Align.Center, Wide, 44), new SceneObject("Name") { Pane.Fill(), shown.weaponName }, new SceneObject("Left") { Pane.Fill(), shown.ammoInfo },
            new SceneObject("Bar") { new Pane { AnchorMin = default, AnchorMax = new(1, 0), Size = new(0, 4) }, Bar(Look.Bone, out shown.vehicleAmmo) },
        };
        shown.vehicleCursor = new("Aim")
        {
            Pane.At(Align.Center, 34, 34), new Image { Color = Look.Bone.WithAlpha(.8f), Radius = 99, Line = 2, TakesPointer = false }
        };
        (shown.defaultVehicleCursorColor, shown.defaultVehicleCursorSize) = (Look.Bone.WithAlpha(.8f), new(34));

        hud.vehicleHUD = new("Vehicle")
        {
            Pane.Fill(), shown.vehicleCursor,
            Board("Instruments", shown.ammoContent, shown.speedContent, shown.healthContent, shown.fuelContent, shown.energyContent, WayOut(character)),
        };
        Keys(hud, character.mainPlayerController);
        var alone = Board("Passenger", WayOut(character));
        foreach (var part in (SceneObject[])[hud.vehicleHUD, shown.ammoContent, shown.vehicleCursor, hud.vehicleControlsMenu, alone]) part.Active = false;

        character.Add(hud);
        return new("Driver's Panel")
        {
            new Canvas { Order = -1 }, new ForPassengers { who = character.mainPlayerController, driverReads = hud.vehicleHUD, shown = alone },
            hud.vehicleHUD, hud.vehicleControlsMenu, alone
        };
    }

    static SceneObject Board(string name, params SceneObject[] lines) => new(name)
    {
        Pane.At(Align.BottomRight, 30, 28, Wide + 36, 0), new Column { Margin = 18, Gap = 2 }, new FitContent { Width = false },
        new SceneObject("Board")
        {
            Pane.Fill(), new LayoutSize { IgnoredByLayout = true },
            new Image { Color = Look.Soot.WithAlpha(.5f), Radius = Look.Radius * 2, TakesPointer = false }
        },
        lines,
    };

    static Label Word(string text, Color color, Align align) =>
        new() { Text = text, Font = Look.Texts, Size = Look.SmallSize, Color = color, Align = align, Wraps = false, TakesPointer = false };

    /// <summary>The key that lets him out again.</summary>
    static SceneObject WayOut(playerComponentsManager character)
    {
        Label key = Word("", Look.Ember, Align.Right), does = Word("Get out", Look.Bone, Align.Left);
        KeyOf shown = new() { action = KeyNames.Use, letter = key };
        return new("Way out")
        {
            Pane.At(Align.Center, Wide, Line), new LeadsOut { key = shown, does = does, character = character },
            new SceneObject("What") { Pane.Fill(), does }, new SceneObject("Which") { Pane.Fill(), key, shown },
        };
    }

    sealed class LeadsOut : Behaviour
    {
        public KeyOf key;
        public Label does;
        public playerComponentsManager character;

        protected override void OnEnable()
        {
            var who = character.mainPlayerController;
            key.action = who.sphereModeActive ? TurnsBack : KeyNames.Use;
            does.Text = who.getCurrentVehicle()?.Get<deviceStringAction>()?.secondaryDeviceAction ?? "Get out";
        }
    }

    /// <summary>Who doesn't drive reads no more than how to get out.</summary>
    sealed class ForPassengers : Behaviour
    {
        public playerController who;
        public SceneObject driverReads, shown;

        protected override void OnFrame()
        {
            bool rides = who is { driving: true, drivingRemotely: false, playerMenuActive: false } && !driverReads.Active;
            if (shown.Active != rides) shown.Active = rides;
        }
    }

    static SceneObject Amount(string name, Color color, out Slider bar) => new(name)
    {
        Pane.At(Align.Center, Wide, Line),
        new SceneObject("Name")
        {
            Pane.Fill(),
            new Label { Text = name, Font = Look.Texts, Size = Look.SmallSize, Color = Look.Bone, Align = Align.Left, Wraps = false, TakesPointer = false }
        },
        new SceneObject("Bar") { new Pane { AnchorMin = new(.36f, .5f), AnchorMax = new(1, .5f), Size = new(0, 8) }, Bar(color, out bar) },
    };

    static SceneObject Bar(Color color, out Slider bar)
    {
        Pane filled = new() { AnchorMin = Vector2.Zero, AnchorMax = Vector2.One, Size = default };
        bar = new() { Bar = filled, Interactable = false };
        return new("Track")
        {
            Pane.Fill(), bar, new Image { Color = Look.Soot.WithAlpha(.7f), Radius = 4, TakesPointer = false },
            new SceneObject("Filled") { filled, new Image { Color = color, Radius = 4, TakesPointer = false } },
        };
    }

    sealed class SteeringRow : Behaviour
    {
        public playerController driver;

        protected override void OnEnable()
        {
            var (keys, words) = inputManager.Instance is { } table ? Steering.Of(driver, table) ?? default : default;
            var labels = SceneObject.GetAllBelow<Label>();
            (labels[0].Text, labels[1].Text) = (words ?? "", keys ?? "");
        }
    }

    static void Keys(playerHUDManager hud, playerController driver)
    {
        hud.vehicleControlsMenuElement = new("Key")
        {
            Pane.At(Align.Center, 440, 38),
            new SceneObject("What")
            {
                Pane.Fill(), new Label { Font = Look.Texts, Size = Look.SmallSize, Color = Look.Bone, Align = Align.Left, TakesPointer = false }
            },
            new SceneObject("Which")
            {
                Pane.Fill(), new Label { Font = Look.Texts, Size = Look.SmallSize, Color = Look.Ember, Align = Align.Right, TakesPointer = false }
            },
        };
        // above all others
        var steers = hud.vehicleControlsMenuElement.Clone();
        steers.Name = "Steering";
        steers.Add(new SteeringRow { driver = driver });
        hud.vehicleControlsMenu = Pieces.Panel("Vehicle Keys", Pane.At(Align.Center, 528, 500), Pieces.Heading("Driving"), Pieces.Line(), steers,
            hud.vehicleControlsMenuElement).Fitting();
    }
}
