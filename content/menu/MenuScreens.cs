namespace HollowHunt;

/// <summary>The screens between two hunts.</summary>
static class MenuScreens
{
    const int MonsterSlots = 4, MapSlots = 3, Rooms = 6;

    public static SceneObject Title(Lives lives, out BlinkingEffect prompt)
    {
        BlinkingEffect blinking = prompt = new();
        return Pieces.Popup(new PopupMainLogo(), body =>
        [
            new("Dusk") { Pane.Fill(-300, -200, -300, -200), new Image { Color = Look.Soot.WithAlpha(.34f), TakesPointer = false } },
            new("Shade")
            {
                Pane.At(Align.Center, 0, 40, 1300, 90), new Image { Color = Look.Soot.WithAlpha(.6f), Softness = 170, Radius = 45, TakesPointer = false }
            },
            new("Night below")
            {
                new Pane { AnchorMin = Vector2.Zero, AnchorMax = new(1, 0), Pivot = new(.5f, 0), Size = new(600, 420), AnchoredPosition = new(0, -60) },
                new Image { Color = Look.Soot.WithAlpha(.85f), FadesTo = Direction.Up, TakesPointer = false }
            },
            new("Logo")
            {
                Pane.At(Align.Center, 0, 60, 1700, 260),
                new Label { Text = "HOLLOW HUNT", Font = Look.Titles, Size = 190, Spacing = .14f, Color = Look.Bone, Wraps = false, TakesPointer = false },
            },
            new("Motto") { Pane.At(Align.Center, 0, -90, 900, 50), Pieces.Words("You will hear it first.", 34, Look.Titles, Look.Bone) },
            new("Level") { Pane.At(Align.TopLeft, 48, 34, 400, 40), Left(Pieces.Words("", Look.TextSize, Look.Texts, Look.Ash)), new TextLevel() },
            new("Counts") { Pane.At(Align.TopLeft, 48, 72, 400, 30), Left(Pieces.Words("One for each hunt.", Look.SmallSize, Look.Texts, Look.Ash)) },
            new("Version") { Pane.At(Align.BottomLeft, 48, 34, 400, 30), Left(Pieces.Words(GameVersion.Text, Look.SmallSize, Look.Texts, Look.Ash)) },
            new("Prompt") { Pane.At(Align.Bottom, 0, 130, 900, 50), Pieces.Words("Press any key", Look.TextSize, Look.Texts, Look.Bone), blinking },
            LivesLink.Make(lives), OwnTongue.Row(),
        ]);
    }

    public static SceneObject RoomSearch()
    {
        TextFindingRoom text = new() { displayText = "Looking for a place where nobody counts you" };
        return Pieces.Popup(new PopupFindRoom { textFinding = text }, body =>
        [
            Dusk(),
            new("Finding") { Pane.At(Align.Center, 0, 330, 1600, 80), Words(56, Look.Titles, Look.Bone), text },
            new("Rooms")
            {
                Pane.At(Align.Center, 0, -60, 900, 620), new Column { Gap = 10 },
                Enumerable.Range(0, Rooms).Select(_ => Room()),
            },
        ]);
    }

    public static SceneObject MonsterDraw()
    {
        PopupRandomMonster popup = new() { rollSound = Signals.Roll, buttonAppearSound = Signals.Appear, monsterAppearSound = Signals.Reveal };
        var all = Cards.Redraw("Draw all", new ButtonChangeALlBots { popup = popup });
        var goOn = Continue(popup.Continue);
        (popup.buttonChangeAll, popup.buttonContinue) = (all.Get<AppearEffect>(), goOn.Get<AppearEffect>());
        popup.blackOverlay = new("Darkness") { Pane.Fill(0, 0, 0, 84), new Image { Color = Color.Black, TakesPointer = false } };
        return Draw(popup, "They are looking for you", Cards.MonsterWidth, Enumerable.Range(0, MonsterSlots).Select(i => Cards.Monster(i, popup)), all, goOn);
    }

    public static SceneObject MapDraw()
    {
        PopupRandomMap popup = new() { rollSound = Signals.Roll, buttonAppearSound = Signals.Appear, monsterAppearSound = Signals.Reveal };
        var all = Cards.Redraw("Draw others", new ButtonChangeAllMap { popupRandomMap = popup });
        var goOn = Continue(popup.Continue);
        (popup.buttonChangeAll, popup.buttonContinue) = (all.Get<AppearEffect>(), goOn.Get<AppearEffect>());
        SceneObject[] places = [.. Enumerable.Range(0, MapSlots).Select(_ => Cards.Map())];
        // whoever has chosen goes on, and not to an ad
        foreach (var place in places) place.GetBelow<Button>(inactiveToo: true).Below = goOn.Get<Button>();
        var screen = Draw(popup, "Where will you hide?", Cards.MapWidth, places, all, goOn);
        // in place of the button that can't be used yet
        screen.Add(new SceneObject("Hint")
        {
            Pane.At(Align.Bottom, 0, 158, 600, 40), Pieces.Words("Choose a place first.", Look.TextSize, Look.Texts, Look.Bone), new CanvasGroup(),
            new UntilChosen { popup = popup }
        });
        return screen;
    }

    public static SceneObject Rating()
    {
        PopupRating popup = new();
        return Pieces.Popup(popup, body => [Pieces.Panel("Question", Pane.At(Align.Center, 640, 360), Pieces.Heading("Still breathing?"), Pieces.Line(),
            Pieces.Text("How do you like the hunt so far?"),
            Pieces.MainButton("I like it", popup.OnYesClicked), Pieces.Button("Not yet", popup.OnNoClicked))]);
    }

    static SceneObject Draw(Popup popup, string title, float cardWidth, IEnumerable<SceneObject> cards, SceneObject all, SceneObject goOn)
    {
        SceneObject[] row = [.. cards];
        for (int i = 0; i < row.Length; i++) row[i].Get<Pane>().AnchoredPosition = new((i - (row.Length - 1) / 2f) * (cardWidth + Cards.Gap), 10);
        // the strip below belongs to ads
        all.Get<Pane>().AnchoredPosition = new(-190, 84);
        goOn.Get<Pane>().AnchoredPosition = new(190, 78);
        return Pieces.Popup(popup,
            body => [Dusk(), new("Title") { Pane.At(Align.Top, 0, 54, 1600, 90), Pieces.Words(title, 60, Look.Titles, Look.Bone) }, .. row, all, goOn]);
    }

    /// <summary>Keeps what lies behind from being brighter than the cards; wider than the screen, because screens grow as they come.</summary>
    static SceneObject Dusk() => new("Dusk") { Pane.Fill(-300, -200, -300, -200), new Image { Color = Look.Soot.WithAlpha(.42f), TakesPointer = false } };

    static SceneObject Continue(Action clicked)
    {
        var button = Pieces.MainButton("Continue", clicked);
        button.Get<Pane>().AnchorMin = button.Get<Pane>().AnchorMax = button.Get<Pane>().Pivot = new(.5f, 0);
        button.Add(new CanvasGroup());
        button.Add(new AppearEffect());
        return button;
    }

    static SceneObject Room()
    {
        Label id = Words(Look.TextSize, Look.Texts, Look.Bone), map = Words(Look.TextSize, Look.Texts, Look.Ash),
            players = Words(Look.TextSize, Look.Texts, Look.Bone), time = Words(Look.TextSize, Look.Texts, Look.Ash);
        id.Align = map.Align = Align.Left;
        time.Align = players.Align = Align.Right;
        return new("Room")
        {
            new Pane { Size = new(900, 76) }, new Image { Color = Look.Board.WithAlpha(.8f), Radius = Look.Radius },
            new PopupFindRoomRow { txtRoomId = id, txtMapName = map, txtPlayerCount = players, txtTime = time },
            new SceneObject("Id") { Pane.At(Align.Left, 30, 0, 200, 40), id }, new SceneObject("Map") { Pane.At(Align.Left, 240, 0, 360, 40), map },
            new SceneObject("Players") { Pane.At(Align.Right, 170, 0, 100, 40), players },
            new SceneObject("Time") { Pane.At(Align.Right, 30, 0, 110, 40), time },
        };
    }

    static Label Left(Label label)
    {
        label.Align = Align.Left;
        return label;
    }

    static Label Words(float size, Font font, Color color) => Pieces.Words("", size, font, color);
}
