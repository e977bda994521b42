/*
 * Moves a panel under another parent when activateParentChange is called, resets its local pose
 * and scale, and then raises an event if one is wanted; unless both panels are set nothing
 * happens.
 */
namespace Qorvel;

/// <summary>Hangs a panel elsewhere.</summary>
public class setCanvasParentSystem : Behaviour
{
    public bool setNewPanelScale;
    public Vector3 newPanelScale;
    public bool useEventOnParentChanged;
    public EventList eventOnParentChanged = new();
    public Pane panelToChange, newPanelParent;

    public void activateParentChange()
    {
        if (panelToChange == null || newPanelParent == null) return;

        var panel = panelToChange.Transform;
        panel.SetParent(newPanelParent.Transform);
        panel.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        // Without setNewPanelScale the scale becomes one, so whatever scale the panel had before
        // is lost either way.
        panel.LocalScale = setNewPanelScale ? newPanelScale : Vector3.One;
        if (useEventOnParentChanged) eventOnParentChanged.Call();
    }
}
