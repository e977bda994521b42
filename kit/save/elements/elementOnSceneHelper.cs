/*
 * Forwards calls to the elementOnScene it points to, so that callers need only the helper. Element
 * is null when the helper is switched off or has no target; the setters then do nothing.
 */
namespace Qorvel;

/// <summary>Leads from an object, such as a vehicle, to the part of it that is saved with the scene.</summary>
public class elementOnSceneHelper : Behaviour
{
    public bool checkElementOnSceneEnabled = true;
    public elementOnScene mainElementOnScene;

    elementOnScene Element => checkElementOnSceneEnabled && mainElementOnScene != null ? mainElementOnScene : null;

    /// <summary>
    /// Gives -1 in place of a scene when there is no element to ask.
    /// </summary>
    public int getElementScene() => Element?.elementScene ?? -1;
    public int getElementID() => Element?.elementID ?? -1;
    public void setElementActiveState(bool state) => Element?.setElementActiveState(state);
    /// <summary>
    /// Unlike setElementActiveState, which only sets the flag, this also tells the scene's manager,
    /// and an element that came while playing may be destroyed by it.
    /// </summary>
    public void setElementActiveStateToMainElementOnSceneManager(bool state) => Element?.setElementActiveStateToMainElementOnSceneManager(state);
    public void setNewInstantiatedElementOnSceneManagerIngameWithInfo() => Element?.setNewInstantiatedElementOnSceneManagerIngameWithInfo();
    public void setStatsSearchingByInfo(int currentElementScene, int currentElementID) =>
        Element?.setStatsSearchingByInfo(currentElementScene, currentElementID);
}
