namespace Qorvel;

/// <summary>Shows a player where things lie that can be picked up.</summary>
public class playerPickupIconManager : Behaviour
{
    public void pauseOrResumeShowIcons(bool state) { }
}
