namespace Qorvel;

/// <summary>Gives a follower another body, or his own back.</summary>
public class customOrderBehaviorToShapeShiftCharacter : customOrderBehavior
{
    public bool changeEnabled = true;
    /// <summary>His own, in place of the named one.</summary>
    public bool setRegularCharacter;
    public string customCharacterNameToConfigure = "";

    public override void activateOrder(Transform character)
    {
        if (!changeEnabled || character?.Get<playerComponentsManager>()?.mainCustomCharacterControllerManager is not { } bodies || bodies == null) return;

        if (!setRegularCharacter) bodies.setCustomCharacterControllerState(customCharacterNameToConfigure);
        else if (bodies.customCharacterControllerActive) bodies.disableCustomCharacterControllerState();
    }
}
