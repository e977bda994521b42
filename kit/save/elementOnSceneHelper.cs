/*
 * Passes on the scene and number of an elementOnScene, and sets its active state, as long as the
 * helper is enabled and has one.
 */
namespace Qorvel;

/// <summary>Lets the save of a scene know about an object that came later.</summary>
public class elementOnSceneHelper : Behaviour
{
    public bool checkElementOnSceneEnabled = true;
    public elementOnScene mainElementOnScene;

    elementOnScene Element => checkElementOnSceneEnabled && mainElementOnScene != null ? mainElementOnScene : null;

    /// <summary>
    /// Gives -1 when the helper is switched off or has no element, because Element is then null.
    /// </summary>
    public int getElementScene() => Element?.elementScene ?? -1;
    public int getElementID() => Element?.elementID ?? -1;
    public void setElementActiveState(bool state) => Element?.setElementActiveState(state);
    public void setNewInstantiatedElementOnSceneManagerIngameWithInfo() { }
    public void setStatsSearchingByInfo(int currentElementScene, int currentElementID) { }
}
