namespace Qorvel;

/// <summary>What lies on the screen beside a fighter.</summary>
public partial class turnBasedCombatUISystem
{
    public void updateMainActionButtonsPanelToCharacter() { }
    public void updateCurrentCharacterIcon() { }
    public void enableOrDisableMainActionButtonsPanel(bool state) => ShowOnly(mainActionButtonsPanel, state);
    public void enableOrDisableCurrentCharacterIcon(bool state) => ShowOnly(currentCharacterIcon, state);
    public void enableOrDisabeExitCombatAfterResultPanel(bool state) => ShowOnly(exitCombatAfterResultPanel, state);

    /// <summary>Puts something on the screen where a fighter stands.</summary>
    void PlaceAt(SceneObject element, Transform fighter) { }

    static void ShowOnly(SceneObject element, bool state)
    {
        if (element != null && element.Active != state) element.Active = state;
    }
}
