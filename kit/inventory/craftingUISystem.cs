namespace Qorvel;

/// <summary>The menu in which objects are made.</summary>
public class craftingUISystem : ingameMenuPanel;
