namespace Qorvel;

/// <summary>Panels with information about things in the world.</summary>
public class playerInfoPanelOnScreenSystem : Behaviour;
