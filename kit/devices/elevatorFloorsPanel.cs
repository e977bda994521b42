/*
 * Fills a lift's panel with one button for each floor and sends the lift to the floor whose button
 * is pressed. The buttons are made in the order of elevatorManager.floors, so a button's place in
 * floorButtonList is its floor's index.
 */
namespace Qorvel;

/// <summary>A panel in a lift with a button for each floor.</summary>
public class elevatorFloorsPanel : Behaviour
{
    public elevatorSystem elevatorManager;
    /// <summary>What the buttons are copied from; it has a text below it.</summary>
    public SceneObject floorButton;
    public Transform floorListContent;

    [RunTime] public List<SceneObject> floorButtonList = [];
    [RunTime] public bool usingPanel;
    [RunTime] public electronicDevice deviceManager;

    protected override void OnStart()
    {
        deviceManager = Get<electronicDevice>();
        if (this.Lacks(elevatorManager)) return;

        foreach (var floor in elevatorManager.floors)
        {
            var button = floorButton.Clone(floorListContent);
            button.Name = $"Floor - {floorButtonList.Count + 1}";
            if (button.GetBelow<Label>(inactiveToo: true) is { } number)
                number.Text = floor.floorNumber.ToString(System.Globalization.CultureInfo.InvariantCulture);
            floorButtonList.Add(button);
        }
        floorButton.Active = false;
    }

    public void activateElevatorFloorPanel() => usingPanel = !usingPanel;

    public void goToFloor(Button button)
    {
        // An unknown button gives -1, which the lift refuses. The device is switched off only if
        // the lift accepts the trip.
        if (elevatorManager?.goToNumberFloor(floorButtonList.IndexOf(button?.SceneObject)) == true) deviceManager?.setDeviceState(false);
    }
}
