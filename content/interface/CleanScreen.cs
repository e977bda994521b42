namespace HollowHunt;

/// <summary>Leaves a player's screen to the world: whatever lies over it goes, and comes back. Menus stay.</summary>
public sealed class CleanScreen
{
    /// <summary>Canvases below it belong to the world.</summary>
    internal const int LowestMenu = 20;

    readonly List<Canvas> hidden = [];
    readonly List<CanvasGroup> parts = [];

    public void Clear(menuPause pause)
    {
        if (hidden.Count + parts.Count > 0 || pause == null) return;

        foreach (var one in pause.canvasInfoList)
        {
            if (one.mainCanvas is not { Enabled: true } canvas) continue;

            if (canvas.Order < LowestMenu) hidden.Add(canvas);
            else parts.AddRange(canvas.SceneObject.GetAllBelow<OverTheWorld>(inactiveToo: true).Select(static part => part.Get<CanvasGroup>()));
        }
        hidden.ForEach(static canvas => canvas.Enabled = false);
        parts.ForEach(static part => part.Opacity = 0);
    }

    public void Restore()
    {
        foreach (var canvas in hidden)
            if (canvas != null) canvas.Enabled = true;
        foreach (var part in parts)
            if (part != null) part.Opacity = 1;
        hidden.Clear();
        parts.Clear();
    }
}

/// <summary>Belongs to the game, although it lies among menus.</summary>
public class OverTheWorld : Behaviour;
