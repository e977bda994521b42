namespace HollowHunt;

/// <summary>Leaves a player's screen to the world: whatever lies over it goes, and comes back. Menus stay.</summary>
public sealed class CleanScreen
{
    const int LowestMenu = 20;

    readonly List<Canvas> hidden = [];

    public void Clear(menuPause pause)
    {
        if (hidden.Count > 0 || pause == null) return;

        foreach (var one in pause.canvasInfoList)
            if (one.mainCanvas is { Enabled: true, Order: < LowestMenu } canvas) hidden.Add(canvas);
        hidden.ForEach(static canvas => canvas.Enabled = false);
    }

    public void Restore()
    {
        foreach (var canvas in hidden)
            if (canvas != null) canvas.Enabled = true;
        hidden.Clear();
    }
}
