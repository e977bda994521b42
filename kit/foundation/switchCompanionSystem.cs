/*
 * Asks mainPlayerCharactersManager for the next character when the state of the present one allows
 * it, and offers two event lists to be called when a character becomes player or AI. The switch
 * itself doesn't call these events here.
 */
namespace Qorvel;

/// <summary>Hands the player's control to the next character.</summary>
public class switchCompanionSystem : Behaviour
{
    public bool switchCompanionEnabled = true;
    public EventList eventToSetCharacterAsAI = new();
    public EventList eventToSetCharacterAsPlayer = new();
    public playerController playerControllerManager;
    public playerCharactersManager mainPlayerCharactersManager;

    public void inputSwitchToNextCharacter()
    {
        var character = playerControllerManager;
        // The pattern also fails on a missing controller. Using a device blocks the switch, except
        // while driving.
        if (switchCompanionEnabled && character is { canMove: true, gamePaused: false, playerMenuActive: false }
            && (!character.usingDevice || character.driving))
            mainPlayerCharactersManager.inputSetNextCharacterToControl();
    }

    public void activateEventToSetCharacterAsPlayer() => eventToSetCharacterAsPlayer.Call();
    public void activateEventToSetCharacterAsAI() => eventToSetCharacterAsAI.Call();
}
