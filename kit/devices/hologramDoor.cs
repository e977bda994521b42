namespace Qorvel;

/// <summary>The panel of light in front of a door, which shows whether it is locked.</summary>
public class hologramDoor : Behaviour
{
    public bool openOnTrigger;

    public void lockHologram() { }
    public void unlockHologram() { }
    public void openHologramDoorByExternalInput() { }
}
