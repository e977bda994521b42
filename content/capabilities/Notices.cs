/*
 * Shows words to a player while he is inside a box around a thing. Give puts two hidden panels on
 * a character's screen, one that floats and one with a fixed place, and registers both with his
 * playerInfoPanelOnScreenSystem. Says sets an unseen trigger into the world that carries the words
 * and picks one of the panels by name. The constants Over and Aside tie the two halves together,
 * so both must use the same ones.
 */
namespace HollowHunt;

/// <summary>Words that float over a thing while somebody stands by it, for what no prompt tells.</summary>
sealed class Notices : Capability
{
    /// <summary>They float over a thing, or stand at the edge of the screen.</summary>
    public const string Over = "Default", Aside = "Aside";

    const float Wide = 400;

    public override string Name => "Notices";
    public override bool IsEverywhere => true;

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        // Only a spot of one by one, whose Transform tells the second panel where to stand. It
        // joins the canvas below, as its place is reckoned on the screen.
        SceneObject corner = new("Place") { Pane.At(Align.BottomLeft, Look.BesideMap, 150, 1, 1) };
        // A pivot of .5 centres the floating panel across its point. It gets no place, since it
        // has to follow the thing.
        var (over, aside) = (Panel(Over, new(.5f, 0), null), Panel(Aside, default, corner.Transform));
        character.Add(new playerInfoPanelOnScreenSystem
        {
            useFadePanel = true, fadeOnPanelSpeed = 6, fadeOffPanelSpeed = 5, panelGameObjectList = [over, aside],
        });
        player.Add(new SceneObject("Notices") { new Canvas { Order = 1 }, over.panelGameObject, aside.panelGameObject, corner });
    }

    static playerInfoPanelOnScreenSystem.infoPanel Panel(string name, Vector2 pivot, Transform place)
    {
        Label title = Words(Look.TextSize, Look.Flame), words = Words(Look.SmallSize, Look.Bone);
        title.Bold = true;
        Image picture = new() { KeepsAspect = true, TakesPointer = false };
        // The width stays at 400 and the height grows with the words. The picture is 364 wide,
        // which is 400 less the margin of 18 on both sides.
        SceneObject panel = new("Notice " + name)
        {
            new Pane { Pivot = pivot, Size = new(Wide, 10) }, new CanvasGroup { TakesPointer = false }, new Column { Margin = 18, Gap = 6 },
            new FitContent { Width = false }, new Image { Color = Look.Soot.WithAlpha(.78f), Radius = Look.Radius * 2, TakesPointer = false },
            new SceneObject("Title") { new Pane(), title }, new SceneObject("Picture") { Pane.At(Align.Center, Wide - 36, 180), picture },
            new SceneObject("Words") { new Pane(), words },
        };
        panel.Active = false;
        return new()
        {
            Name = name, panelGameObject = panel, panelRectTransform = panel.Get<Pane>(), panelText = words, panelNameText = title, panelImage = picture,
            mainCanvasGroup = panel.Get<CanvasGroup>(), fixedPanelPosition = place
        };

        static Label Words(float size, Color color) => new() { Font = Look.Texts, Size = size, Color = color, Align = Align.Left, TakesPointer = false };
    }
}

/// <summary>Puts them up.</summary>
public static class Posted
{
    /// <param name="around">Metres to all sides within which it is read.</param>
    /// <param name="high">Metres over the ground; 0 for the edge of the screen.</param>
    /// <param name="action">Whose key stands in the words for "-ACTION NAME-".</param>
    public static Site Says(this Site at, string title, string words, float around, float high, string action = "")
    {
        // With around 2.2 the box is 4.4 by 4.4 and reaches from the ground to 2 m, so its corners
        // lie about 3.1 m away. A high of 0 or less picks the edge panel and its fixed place
        // together; 1.5 would pick the floating one and lift it by that much.
        at.Put(new("Notice: " + title)
        {
            Layer = GameLayers.Unseen,
            Parts =
            [
                new BoxCollider { IsTrigger = true, Center = new(0, 1, 0), Size = new(around * 2, 2, around * 2) },
                new infoPanelOnScreenSystem
                {
                    panelName = high > 0 ? Notices.Over : Notices.Aside, useFixedPanelPosition = high <= 0,
                    tagsToCheck = ["Player"], layermaskToCheck = 1 << GameLayers.Characters, panelOffset = new(0, high, 0), usePanelNameText = true,
                    panelNameText = title, panelOnScreenText = words, includedActionNameOnText = action,
                },
            ],
        });
        // Hands back the site it was given, so that further calls build from the same spot.
        return at;
    }
}
