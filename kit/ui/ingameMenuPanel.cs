namespace Qorvel;

/// <summary>Base of the in-game menus with steps of their own for opening and closing.</summary>
public class ingameMenuPanel : Behaviour;
