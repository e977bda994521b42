/*
 * Builds the archer's part of the screen and ties it to the bow's events. Make puts the arrow
 * icon, count, endless sign and panel into the arrow manager's own fields and hangs the same
 * objects in the tree it returns, so what the manager changes there is what is seen. The reticle
 * follows the start and end of aiming through Show and Hide.
 */
namespace HollowHunt;

/// <summary>What an archer sees on the screen: where his arrow will go, which kind it is, and how many are left.</summary>
static class BowDisplay
{
    public static SceneObject Make(bowSystem archer, arrowManager arrows)
    {
        arrows.arrowTypeIcon = new() { KeepsAspect = true, TakesPointer = false };
        arrows.arrowAmountText = Number("");
        arrows.infiniteArrowsIcon = new("Endless") { Pane.At(Align.Right, 22, 0, 90, 60), Number("∞") };
        arrows.arrowInfoPanel = new("Arrows")
        {
            Pane.At(Align.BottomRight, 30, 28, 260, 104), new Image { Color = Look.Soot.WithAlpha(.5f), Radius = Look.Radius * 2, TakesPointer = false },
            new SceneObject("Picture") { Pane.At(Align.Left, 22, 0, 104, 104), arrows.arrowTypeIcon },
            new SceneObject("Left") { Pane.At(Align.Right, 22, 0, 90, 60), arrows.arrowAmountText }, arrows.infiniteArrowsIcon,
        };
        var aim = Reticle.Ladder.Make();
        aim.Get<Pane>().Size = new(26);
        // Both start hidden: the reticle waits for an aim to start, and of the panel only its
        // hiding is wired here.
        aim.Active = arrows.arrowInfoPanel.Active = false;
        archer.eventOnStartAim.Add(Show, aim);
        archer.eventOnEndAim.Add(Hide, aim);
        archer.eventOnBowDisabled.Add(arrows.enableOrDisableArrowInfoPanel, false);
        return new("Bow") { new Canvas { Order = -1 }, aim, arrows.arrowInfoPanel };
    }

    static Label Number(string text) => new()
    {
        Font = Look.Texts, Bold = true, Size = Look.HeadingSize, Color = Look.Bone, Align = Align.Right, Wraps = false, TakesPointer = false, Text = text
    };

    internal static void Show(SceneObject shown) => shown.Active = true;
    internal static void Hide(SceneObject shown) => shown.Active = false;
}
