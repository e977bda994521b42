namespace HollowHunt;

/// <summary>Leaves a player's screen to the world: whatever lies over it goes, and comes back. Menus stay.</summary>
public sealed class CleanScreen
{
    /// <summary>Canvases below it belong to the world.</summary>
    internal const int LowestMenu = 20;

    readonly List<Canvas> hidden = [];
    readonly List<OverTheWorld> parts = [];

    public void Clear(menuPause pause)
    {
        if (hidden.Count + parts.Count > 0 || pause == null) return;

        pause.Get<BehindMenus>()?.LookAround();
        foreach (var one in pause.canvasInfoList)
        {
            if (one.mainCanvas is not { Enabled: true } canvas) continue;

            if (canvas.Order < LowestMenu) hidden.Add(canvas);
            else parts.AddRange(canvas.SceneObject.GetAllBelow<OverTheWorld>(inactiveToo: true));
        }
        hidden.ForEach(static canvas => canvas.Enabled = false);
        parts.ForEach(static part => part.Clear(true));
    }

    public void Restore()
    {
        foreach (var canvas in hidden)
            if (canvas != null) canvas.Enabled = true;
        foreach (var part in parts)
            if (part != null) part.Clear(false);
        hidden.Clear();
        parts.Clear();
    }
}

/// <summary>Belongs to the game, although it lies among menus: it goes with the world, and with whatever else a clean screen leaves out.</summary>
public class OverTheWorld : Behaviour
{
    int cleared;

    /// <summary>How much of the world is shown behind menus.</summary>
    public float Shown { get; set => Set(field = value); } = 1;

    internal void Clear(bool state)
    {
        cleared += state ? 1 : -1;
        Set(Shown);
    }

    void Set(float shown) => Get<CanvasGroup>().Opacity = cleared > 0 ? 0 : shown;
}
