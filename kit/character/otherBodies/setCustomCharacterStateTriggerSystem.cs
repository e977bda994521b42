/*
 * Swaps the body of a character handed to it, through the customCharacterControllerManager in his
 * hub, and does nothing for an object without one.
 */
namespace Qorvel;

/// <summary>Gives whoever is sent to it another body, or his own again.</summary>
public class setCustomCharacterStateTriggerSystem : Behaviour
{
    public bool triggerEnabled = true;
    public bool setRegularCharacter;
    public string customCharacterNameToConfigure = "";

    public void checkCustomCharacterToActivate(SceneObject newCharacterGameObject)
    {
        if (!triggerEnabled || newCharacterGameObject?.Get<playerComponentsManager>()?.mainCustomCharacterControllerManager is not { } bodies) return;

        // The name counts only here; the way back needs none.
        if (!setRegularCharacter) bodies.setCustomCharacterControllerState(customCharacterNameToConfigure);
        else if (bodies.isCustomCharacterControllerActive()) bodies.disableCustomCharacterControllerState();
    }
}
