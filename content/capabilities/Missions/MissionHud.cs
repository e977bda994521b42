using static Qorvel.showGameInfoHud;

namespace HollowHunt;

/// <summary>What is next, how much time is left, and marks that show the way.</summary>
static class MissionHud
{
    public static SceneObject Make(playerComponentsManager character)
    {
        Label name = Pieces.Words("", Look.SmallSize, Look.Texts, Look.Flame), next = Pieces.Words("", Look.SmallSize, Look.Texts, Look.Bone),
            clock = Pieces.Words("", 44, Look.Texts, Look.Bone);
        name.Bold = true;
        Image sign = new() { Color = Look.Soot, TakesPointer = false };
        (name.Align, next.Align) = (Align.Right, Align.Right);
        (name.Wraps, next.Wraps) = (false, false);
        clock.Ground = Look.Ground;
        SceneObject top = new("Name") { new Pane(), name }, line = new("Next") { new Pane(), next },
            panel = new("Mission")
            {
                Pane.At(Align.TopRight, 300, 60), new InCorner(), new Column { Top = 16, Bottom = 16, Right = 16, Left = 68, Gap = 4 }, new FitContent(),
                new Image { Color = Look.Soot.WithAlpha(.5f), Radius = Look.Radius * 2, TakesPointer = false }, top, line,
                new SceneObject("Sign")
                {
                    Pane.At(Align.Left, 16, 0, 38, 38), new LayoutSize { IgnoredByLayout = true },
                    new Image { Color = Look.Ember, Radius = 19, TakesPointer = false },
                    new SceneObject("Drawn") { Pane.Fill(7, 7, 7, 7), sign }, new FollowedSign { log = character.mainObjectiveLogSystem, sign = sign }
                }
            },
            left = new("Time left") { Pane.At(Align.Top, 0, 70, 160, 56), clock };
        panel.Active = left.Active = false;

        var hud = character.gameInfoHudManager ?? character.Add(new showGameInfoHud());
        objectiveEventSystem names = new();
        hud.hudElements.Add(new()
        {
            name = names.objectiveInfoMainPanelName, hudParent = panel,
            rectTransformList =
                [Of(names.objectiveInfoPanelName, panel), Of(names.objectiveTextInfoPanelName, top), Of(names.objectiveDescriptionTextName, line)],
        });
        hud.hudElements.Add(new() { name = names.timerPanelName, hudParent = left, rectTransformList = [Of(names.timerTextPanelName, left)] });
        return new("Next Thing")
        {
            new Canvas { Order = 1 }, new NextThing { panel = panel.Get<Pane>() }, ScreenMarks.Show(character), left,
            new SceneObject("Place") { Pane.At(Align.TopRight, 30, 30, 0, 0), panel },
        };
    }

    static rectTransformInfo Of(string name, SceneObject part) => new() { name = name, rectTransform = part.Get<Pane>() };
}

/// <summary>What a player has to do next, as it stands on his screen.</summary>
public sealed class NextThing : Behaviour
{
    public Pane panel;

    /// <summary>Null for who has no errands.</summary>
    /// <remarks>He may stand on a lift, which carries him but not his menus.</remarks>
    public static NextThing Of(playerComponentsManager character) =>
        character.mainPauseManager?.Transform.Parent.SceneObject.GetBelow<NextThing>(inactiveToo: true);
}

/// <summary>The marks of the mission that the line is about look the same.</summary>
public class FollowedSign : Behaviour
{
    public objectiveLogSystem log;
    public Image sign;

    protected override void OnFrame()
    {
        if (log.currentObjectiveEventManager is not { } mission) return;

        sign.Texture = ScreenMarks.SignOf(mission.missionID);
        sign.Enabled = sign.Texture != null;
    }
}
