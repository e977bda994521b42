/*
 * Puts together the scene objects for a monster card, a map card and the small redraw button. Each
 * card method first makes the pictures and labels, hands them to a display slot that keeps hold of
 * them, and then hangs the same instances into the tree, so slot and screen share them. Children
 * are listed from back to front, and whatever only decorates lets the pointer through.
 */
namespace HollowHunt;

/// <summary>The cards of the two draws.</summary>
static class Cards
{
    /// <summary>
    /// A monster card takes more room than MonsterHeight says: its outer pane is 84 taller, 56 for
    /// the redraw button and 28 for the space above it.
    /// </summary>
    public const float MonsterWidth = 372, MonsterHeight = 600, MapWidth = 500, MapHeight = 500, Gap = 36;

    /// <summary>Behind the monsters, so that even a shadow shows who it is.</summary>
    static readonly Color mist = new(.34f, .38f, .40f, .6f);

    /// <summary>
    /// index and popup go only to the redraw button's action, which needs them to know which card
    /// of which draw to change.
    /// </summary>
    public static SceneObject Monster(int index, PopupRandomMonster popup)
    {
        Image picture = new() { TakesPointer = false };
        Label name = Pieces.Words("", 38, Look.Titles, Look.Bone), rarity = Pieces.Words("", Look.SmallSize, Look.Texts, Look.Ash),
            description = Pieces.Words("", Look.SmallSize, Look.Texts, Look.Ash);
        name.LeastSize = 24;
        rarity.Bold = true;
        rarity.Spacing = .2f;
        (description.Align, description.LeastSize) = (Align.Top, 17);
        // Made before slot and voice, since both take parts out of it: the slot its AppearEffect,
        // the voice its Button, which stands for the card when keys are used.
        var redraw = Redraw("Draw another", new ButtonChangeBot { index = index, popup = popup });
        MonsterDisplaySlot slot = new()
        {
            imgDemo = picture, txtName = name, txtRare = rarity, txtDescription = description, buttonChange = redraw.Get<AppearEffect>()
        };
        CardVoice voice = new() { card = slot, below = redraw.Get<Button>() };
        // Measured from the lower edge, the texts stack up without touching: description 12 to
        // 104, rarity 112 to 142, name 142 to 194, and the picture begins at 196. The shade, 186
        // to 336, comes after the picture to darken its foot. The picture has an object of its
        // own, as CardVoice scales it.
        return new("Monster card")
        {
            new Pane { Size = new(MonsterWidth, MonsterHeight + 84) }, slot, voice,
            new SceneObject("Card")
            {
                Pane.At(Align.Top, MonsterWidth, MonsterHeight), Board(), Edge(),
                new UIMouseHoverEvent { eventOnTriggerEnter = { voice.TurnTo }, eventOnTriggerExit = { voice.TurnAway } },
                new SceneObject("Mist") { Pane.Fill(10, 10, 10, 196), new Image { Color = mist, FadesTo = Direction.Down, TakesPointer = false } },
                new SceneObject("Glow") { Pane.At(Align.Top, 0, 110, 130, 130), new Image { Color = mist, Softness = 110, Radius = 65, TakesPointer = false } },
                new SceneObject("Picture") { Pane.Fill(10, 10, 10, 196), picture },
                new SceneObject("Shade")
                {
                    Pane.At(Align.Bottom, 0, 186, MonsterWidth - 20, 150), new Image { Color = Look.Board, FadesTo = Direction.Up, TakesPointer = false }
                },
                new SceneObject("Name") { Pane.At(Align.Bottom, 0, 142, MonsterWidth - 30, 52), name },
                new SceneObject("Rarity") { Pane.At(Align.Bottom, 0, 112, MonsterWidth - 40, 30), rarity },
                new SceneObject("Description") { Pane.At(Align.Bottom, 0, 12, MonsterWidth - 56, 92), description },
            },
            redraw,
        };
    }

    public static SceneObject Map()
    {
        // Two marks that must not be mixed up: chosen belongs to the button, which shows it as its
        // highlight, while frame and arrow are handed to the slot to mark the map that is picked.
        CanvasGroup chosen = new();
        Image picture = new() { TakesPointer = false }, frame = new() { Color = Look.Ember, Line = 4, Radius = Look.Radius, TakesPointer = false };
        Label name = Pieces.Words("", 38, Look.Titles, Look.Bone), description = Pieces.Words("", Look.SmallSize, Look.Texts, Look.Ash);
        (name.Align, name.LeastSize) = (Align.Left, 24);
        (description.Align, description.LeastSize) = (Align.TopLeft, 17);
        // Negative margins push it 4 beyond the card on each side, so its line of 4 runs around
        // the card and not over it.
        SceneObject selection = new("Selection") { Pane.Fill(-4, -4, -4, -4), frame };
        // Starts 50 above the card's top and is 44 high, which leaves 6 between them.
        SceneObject arrow = new("Arrow")
        {
            Pane.At(Align.Top, 0, -50, 60, 44), Pieces.Words("▾", 44, Look.Texts, Look.Ember), new EffectBubble { speed = .25f, minScale = .85f }
        };
        MapDisplaySlot slot = new() { imgDemo = picture, imgSelect = frame, txtName = name, txtDescription = description, arrow = arrow };
        return new("Map card")
        {
            new Pane { Size = new(MapWidth, MapHeight) }, slot, Board(),
            new Button { Highlight = chosen, FadeTime = Look.Quick, Clicked = { slot.OnClick } },
            Edge(),
            new SceneObject("Picture") { Pane.Fill(10, 10, 10, 172), picture },
            new SceneObject("Name") { Pane.At(Align.BottomLeft, 28, 112, MapWidth - 56, 52), name },
            new SceneObject("Description") { Pane.At(Align.BottomLeft, 28, 16, MapWidth - 56, 92), description },
            Frame(chosen, Look.Radius), selection, arrow,
        };
    }

    /// <summary>A small button that costs an ad.</summary>
    public static SceneObject Redraw(string text, ButtonWithEvent action)
    {
        // Sits on the ring alone, so the highlight fades the ring and not the whole button, which
        // has a CanvasGroup of its own. A radius of 28 is half the height of 56 and makes the ends
        // round.
        CanvasGroup chosen = new();
        return new("Redraw")
        {
            Pane.At(Align.Bottom, 250, 56), new CanvasGroup(), new AppearEffect(), new Image { Color = Look.Soot.WithAlpha(.85f), Radius = 28 },
            // nobody who only wants to go on has to see an ad
            new Button { ComesLast = true, Highlight = chosen, Normal = new(1, 1, 1, .9f), FadeTime = Look.Quick }, action,
            new SceneObject("Edge") { Pane.Fill(), new Image { Color = Look.Hairline, Radius = 28, Line = 1, TakesPointer = false } },
            Frame(chosen, 28),
            new SceneObject("Text") { Pane.Fill(), Pieces.Words($"{text}  <color=#CC4A2E>▸ ad</color>", Look.SmallSize, Look.Texts, Look.Bone) },
        };
    }

    static Image Board() => new() { Color = Look.Board, Radius = Look.Radius };

    /// <summary>Around what would be picked.</summary>
    static SceneObject Frame(CanvasGroup chosen, float radius) =>
        new("Frame") { Pane.Fill(), chosen, new Image { Color = Look.Bone.WithAlpha(.8f), Radius = radius, Line = 2, TakesPointer = false } };

    static SceneObject Edge() => new("Edge") { Pane.Fill(), new Image { Color = Look.Hairline, Radius = Look.Radius, Line = 1, TakesPointer = false } };
}
