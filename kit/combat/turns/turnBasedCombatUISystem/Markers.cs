/*
 * Keeps the action buttons and the icons of the fight beside the fighter they belong to. The
 * update methods show a marker and then place it at currentCharacterInfo, so that has to be set
 * first; the icon over a target goes through the same PlaceAt and ShowOnly.
 */
namespace Qorvel;

/// <summary>What lies on the screen beside a fighter.</summary>
public partial class turnBasedCombatUISystem
{
    public void updateMainActionButtonsPanelToCharacter()
    {
        Log.If(showDebugPrint, "updateMainActionButtonsPanelToCharacter");
        enableOrDisableMainActionButtonsPanel(true);
        PlaceAt(mainActionButtonsPanel, currentCharacterInfo?.mainTransform);
    }

    public void updateCurrentCharacterIcon()
    {
        enableOrDisableCurrentCharacterIcon(true);
        PlaceAt(currentCharacterIcon, currentCharacterInfo?.mainTransform);
    }

    public void enableOrDisableMainActionButtonsPanel(bool state) => ShowOnly(mainActionButtonsPanel, state);
    public void enableOrDisableCurrentCharacterIcon(bool state) => ShowOnly(currentCharacterIcon, state);
    public void enableOrDisabeExitCombatAfterResultPanel(bool state) => ShowOnly(exitCombatAfterResultPanel, state);

    /// <summary>Puts something on the screen where a fighter stands.</summary>
    void PlaceAt(SceneObject element, Transform fighter)
    {
        ScreenPlace.Put(element?.Get<Pane>(), fighter, mainCamera, mainPlayerCamera);
    }

    /// <summary>
    /// Writes Active only when it changes, since marking a target asks for the same state again and
    /// again; a missing element is skipped.
    /// </summary>
    static void ShowOnly(SceneObject element, bool state)
    {
        if (element != null && element.Active != state) element.Active = state;
    }
}
