namespace Qorvel;

/// <summary>Which touch buttons and which hints about keys a player sees.</summary>
public partial class playerInputPanelSystem : Behaviour
{
    public playerInputManager playerInput;
    public menuPause pauseManager;

    static void Show(SceneObject shown, bool state)
    {
        if (shown != null) shown.Active = state;
    }
}
