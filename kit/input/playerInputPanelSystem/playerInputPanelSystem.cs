namespace Qorvel;

/// <summary>Which touch buttons and which hints about keys a player sees.</summary>
public partial class playerInputPanelSystem : Behaviour
{
    public playerInputManager playerInput;
    public menuPause pauseManager;
}
