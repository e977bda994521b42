/*
 * Gives other components the calls about a character's usable things: multipleInteractionSystem
 * asks for a device to be dropped through removeDeviceFromList, and a button press goes from
 * inputActivateDevice to useDevice.
 */
namespace Qorvel;

/// <summary>Finds the usable things in a character's reach, and uses them.</summary>
public class usingDevicesSystem : Behaviour
{
    public bool useMinDistanceToUseDevices;

    public void addDeviceToList(SceneObject deviceToAdd) { }
    public void removeDeviceFromList(SceneObject objToRemove) { }
    public void clearDeviceList() { }
    public void updateClosestDeviceList() { }
    public void setCurrentVehicle(SceneObject newCurrentVehicle) { }
    public void useDevice() { }
    public void inputActivateDevice() => useDevice();
    public void useCurrentDevice(SceneObject currentObjectToUse) { }
    public void disableIcon() { }
    public void updateUIInfo() { }
}
