namespace Qorvel;

/// <summary>A bar that shows only for a while after its value has changed.</summary>
static class HidingBar
{
    /// <param name="owner">Whose menus hide it at once.</param>
    public static IEnumerator<Wait> ShowFor(float seconds, Transform bar, Transform shown, Transform hidden, health owner)
    {
        Hang(bar, shown);
        for (float since = Time.Now; Time.Now <= since + seconds && owner is not { playerMenuActive: true };) yield return Wait.Frame;

        yield return Wait.Frame;
        Hang(bar, hidden);
    }

    public static void Hang(Transform bar, Transform parent)
    {
        if (bar == null || parent == null) return;

        bar.SetParent(parent);
        bar.SetLocalPose(Vector3.Zero, Quaternion.Identity);
    }
}
