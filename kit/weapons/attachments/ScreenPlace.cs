namespace Qorvel;

/// <summary>Puts what is on the screen where a camera sees something.</summary>
static class ScreenPlace
{
    public static void Put(Pane element, Transform seen, Camera camera, playerCamera view)
    {
        if (seen != null) Put(element, seen.Position, camera, view);
    }

    /// <returns>Whether the point is within the picture.</returns>
    public static bool Put(Pane element, Vector3 point, Camera camera, playerCamera view)
    {
        if (element == null || camera == null) return false;

        var share = camera.WorldToViewport(point);
        if (share is not { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 }) return false;

        if (view is { usingScreenSpaceCamera: true }) element.AnchoredPosition = (new Vector2(share.X, share.Y) - new Vector2(.5f)) * view.mainCanvasSizeDelta;
        else element.Transform.Position = camera.WorldToScreen(point) with { Z = 0 };
        return true;
    }
}
