using static Qorvel.screenObjectivesSystem;

namespace HollowHunt;

/// <summary>What marks places and people on the screens of players: over them, or at the edge where they aren't seen.</summary>
static class ScreenMarks
{
    /// <summary>Where somebody is to go, and whom a weapon that finds its way has chosen.</summary>
    public const string Goal = MapIcons.Goal, Chosen = "Homing Located Enemy";

    public static screenObjectivesSystem Kinds() => new() { objectiveIconList = [Kind(Goal, Look.Ember, 0, 45), Kind(Chosen, Look.Blood, 2, 0)] };

    static objectiveIconElement Kind(string name, Color color, float line, float turn)
    {
        SceneObject seen = new("Seen")
        {
            Angles = new(0, 0, turn), Parts = [Pane.At(Align.Center, line > 0 ? 34 : 15, line > 0 ? 34 : 15),
                new Image { Color = color, Radius = line > 0 ? 99 : 3, Line = line, TakesPointer = false }]
        },
            beyond = new("Beyond") { Pane.At(Align.Center, 40, 40), Pieces.Words("▲", Look.TextSize, Look.Texts, color) };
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
        SceneObject panel = new("Marks") { Pane.Fill() };
        character.Add(new playerScreenObjectivesSystem { objectiveIconParent = panel.Transform });
        return panel;
    }
}
