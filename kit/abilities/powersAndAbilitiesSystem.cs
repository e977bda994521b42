/*
 * Calls the events kept under a power's name, one list to enable it and one to disable it; an
 * unknown name does nothing, and of equal names the first counts.
 */
namespace Qorvel;

/// <summary>A character's powers by name, each bound to whatever it needs.</summary>
public class powersAndAbilitiesSystem : Behaviour
{
    public List<powerInfo> powerInfoList = [];

    public void enableGeneralPower(string powerName) => powerInfoList.Find(power => power.Name == powerName)?.eventToEnable.Call();
    public void disableGeneralPower(string powerName) => powerInfoList.Find(power => power.Name == powerName)?.eventToDisable.Call();

    public class powerInfo
    {
        public string Name = "";
        public EventList eventToEnable = new(), eventToDisable = new();
    }
}
