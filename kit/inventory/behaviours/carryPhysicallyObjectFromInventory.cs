namespace Qorvel;

/// <summary>A thing that is carried in the hands as soon as it is out of the bag.</summary>
public class carryPhysicallyObjectFromInventory : objectOnInventory
{
    public grabPhysicalObjectSystem mainGrabPhysicalObjectSystem;

    public override void carryPhysicalObjectFromInventory(SceneObject currentPlayer) =>
        mainGrabPhysicalObjectSystem?.grabPhysicalObjectExternally(currentPlayer);
}
