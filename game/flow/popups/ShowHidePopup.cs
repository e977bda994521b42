/*
 * Shows and hides panels handed in by the caller, either with a short EasyEffect or at once
 * together with the pace of time, which PauseGame sets to 0 and ResumeGame to 1.
 */
namespace Mirthwell;

/// <summary>Panels that are no popups.</summary>
public static class ShowHidePopup
{
    public static void ShowPopup(SceneObject panel) => EasyEffect.Appear(panel, .8f, 1, .15f, 1.2f);
    public static void HidePopup(SceneObject panel) => EasyEffect.Disappear(panel, 1, .8f, .15f, 1.2f, null);

    public static void PauseGame(SceneObject panel)
    {
        panel.Active = true;
        if (panel.Transform.Parent is { } parent) panel.Transform.SiblingIndex = parent.ChildCount - 1;
        Time.SetPace(panel, 0);
    }

    public static void ResumeGame(SceneObject panel)
    {
        panel.Active = false;
        Time.SetPace(panel, 1);
    }
}
