using static Qorvel.screenObjectivesSystem;

namespace HollowHunt;

/// <summary>What marks places and people on the screens of players: over them, or at the edge where they aren't seen.</summary>
static class ScreenMarks
{
    /// <summary>Where somebody is to go, and whom a weapon that finds its way has chosen.</summary>
    public const string Goal = MapIcons.Goal, Chosen = "Homing Located Enemy";

    /// <summary>Somebody wants to talk; his name stands there, too.</summary>
    public const string Wanted = "Wanted";

    /// <summary>Of each errand, by its number, so that one can tell several of them apart.</summary>
    static readonly Lazy<Texture>[] errands =
    [
        Drawn("40 44 26 48 66 44", "20 60"), Drawn("31 23 35 37 48 57 55 63 51 31", "35 55"), Drawn("11 44 17", "51 84 57"),
        Drawn("10 38", "80 58", "41 42", "44 45"), Drawn("11 15 48 75 71 11", "41 43"),
        // up on a hoist, an eye that looks for somebody, a rope
        Drawn("11 81", "42 48", "15 48 75"), Drawn("04 27 67 94 62 22 04", "44 54"), Drawn("49 46", "46 64 61 21 24 46")
    ];

    static readonly Lazy<Texture> speech = Drawn("17 77 73 43 21 23 13 17", "25 65");

    static Lazy<Texture> Drawn(params string[] lines) => new(() => Emblem.Of(lines));

    /// <summary>The kind of mark that leads through an errand.</summary>
    public static string Of(int errand) => errand < errands.Length ? $"Errand {errand}" : Goal;

    /// <summary>What it looks like; null where it has no sign of its own.</summary>
    public static Texture SignOf(int errand) => errand >= 0 && errand < errands.Length ? errands[errand].Value : null;

    public static screenObjectivesSystem Kinds() => new()
    {
        objectiveIconList =
        [
            Kind(Goal, Look.Ember, 0, 45), Kind(Chosen, Look.Blood, 2, 0), Sign(Wanted, speech.Value, isNamed: true),
            .. errands.Select((sign, i) => Sign(Of(i), sign.Value))
        ]
    };

    static objectiveIconElement Sign(string name, Texture drawn, bool isNamed = false)
    {
        var kind = Kind(name, Look.Ember, 0, 0);
        var parts = kind.iconInfoElement;
        var seen = parts.onScreenIcon;
        (seen.Get<Pane>().Size, seen.Get<Image>().Radius) = (new(34), 17);
        seen.Add(new SceneObject("Sign") { Pane.Fill(6, 6, 6, 6), new Image { Texture = drawn, Color = Look.Soot, TakesPointer = false } });
        if (!isNamed) return kind;

        parts.nameText = Pieces.Words("", 20, Look.Texts, Look.Bone);
        parts.nameText.Ground = Look.Ground;
        seen.Add(new SceneObject("Who") { Pane.At(Align.Center, 0, -34, 200, 26), parts.nameText });
        return kind;
    }

    static objectiveIconElement Kind(string name, Color color, float line, float turn)
    {
        SceneObject seen = new("Seen")
        {
            Angles = new(0, 0, turn), Parts = [Pane.At(Align.Center, line > 0 ? 34 : 15, line > 0 ? 34 : 15),
                new Image { Color = color, Radius = line > 0 ? 99 : 3, Line = line, TakesPointer = false }]
        },
            beyond = new("Beyond")
            {
                Pane.At(Align.Center, 46, 46), new Image { Texture = MapIcons.WayThere, Color = color, TakesPointer = false }
            };
        Label metres = Pieces.Words("", 18, Look.Texts, Look.Bone);
        metres.Ground = Look.Ground;
        objectiveIconInfo icon = new() { onScreenIcon = seen, offScreenIcon = beyond, iconText = metres };
        SceneObject mark = new(name)
        {
            Pane.At(Align.Center, 40, 40), icon, seen, beyond, new SceneObject("Metres") { Pane.At(Align.Center, 0, 28, 80, 24), metres }
        };
        mark.Active = false;
        return new() { name = name, iconInfoElement = icon, objectiveColor = color, changeObjectiveColors = false };
    }

    /// <summary>Lets a player see them.</summary>
    public static SceneObject Show(playerComponentsManager character)
    {
        SceneObject panel = new("Marks") { Pane.Fill(), new ArrowsMakeRoom() };
        character.Add(new playerScreenObjectivesSystem { objectiveIconParent = panel.Transform });
        return panel;
    }
}

/// <summary>Keeps the arrows among a player's marks off what is written in the corners of his screen.</summary>
sealed class ArrowsMakeRoom : Behaviour
{
    protected override void OnFrame()
    {
        var screen = Get<Pane>();
        InCorner.MakeRoom(screen);
        foreach (var mark in Transform.Children)
            if (mark.SceneObject.Get<objectiveIconInfo>() is { offScreenIcon.Active: true })
                mark.SceneObject.Get<Pane>().AnchoredPosition = InCorner.Before(mark.SceneObject.Get<Pane>().AnchoredPosition, screen);
    }
}
