namespace Qorvel;

/// <summary>Which of the opponents a command is meant for.</summary>
public partial class turnBasedCombatUISystem
{
    public int layerToCheckCharacterTargetOnPress;
    public SceneObject currentCharacterTargetIcon;

    [RunTime] public bool selectingTargetForCommandActive;
    [RunTime] public SceneObject currentCharacterTargetForCommand;
    [RunTime] public characterInfo currentCharacterTargetInfo;
    [RunTime] public int currentCharacterTargetInfoIndex;

    public void selectNextOrPreviousCharacterTarget(bool next) { }
    public void enableOrDisableCurrentCharacterTargetIcon(bool state) => ShowOnly(currentCharacterTargetIcon, state);
    public void updateCurrentCharacterTargetIcon(Transform characterTarget) { }
    /// <summary>By touch or mouse, while a command waits for its target.</summary>
    void PickTarget() { }
}
