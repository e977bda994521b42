namespace Qorvel;

/// <summary>A row of the save menu.</summary>
public class saveGameSlot : Behaviour
{
    public saveGameSystem.buttonInfo buttonInfo = new();
}
