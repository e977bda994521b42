namespace HollowHunt;

/// <summary>Tells whoever stands beside a vehicle which seats are free, and with which key he takes one.</summary>
public sealed class SeatChoice : Behaviour
{
    public vehicleInteractionPanelSystem panel;
    public SceneObject shown;
    Label drives;

    protected override void OnFrame()
    {
        bool chooses = panel.currentIKDrivingSystem != null;
        if (shown.Active != chooses) shown.Active = chooses;
        if (!chooses) return;

        drives.Text = panel.currentIKDrivingSystem.HUDManager?.mainVehicleController switch
        {
            airCraftController or flyingController => "Fly", turretController => "Man the gun", { DrivenWhile: While.OnBack } => "Ride", _ => "Drive"
        };
        // one hint is enough
        panel.mainUsingDevicesSystem.setIconButtonCanBeShownState(false);
    }

    /// <summary>Belongs among the player's parts.</summary>
    public static SceneObject Make(playerComponentsManager character)
    {
        SceneObject drive = Hint("Drive", 166), ride = Hint("Ride along", 110),
            seats = new("Seats") { Pane.At(Align.Bottom, 0, 94, 200, 8), new Row { Gap = 10, Align = Align.Center } };
        vehicleInteractionPanelSystem panel = new()
        {
            vehicleDriverIconPanel = drive, vehicleDriverText = drive.GetBelow<Label>(), vehiclePassengerText = ride.GetBelow<Label>(),
            vehiclePassengerIconPanel = new("Beside the driver") { Pane.Fill(), ride, seats },
        };
        for (int i = 0; i < 3; i++)
        {
            SceneObject seat = new("Seat") { Pane.At(Align.Center, 8, 8), new Image { Color = Look.Bone, Radius = 99, TakesPointer = false } };
            seats.Add(seat);
            panel.vehicleSeatsAvailableIconList.Add(seat);
        }
        panel.vehicleFullPanel = new("Free") { Pane.Fill(), drive, panel.vehiclePassengerIconPanel };
        SceneObject shown = new("Choice") { Pane.Fill(), panel.vehicleFullPanel };
        shown.Active = false;
        character.SceneObject.Add(panel);
        character.SceneObject.Add(new SeatChoice { panel = panel, shown = shown, drives = drive.Get<KeyTip>().Words });
        return new("Seats of a Vehicle") { new Canvas { Order = 2 }, shown };

        static SceneObject Hint(string text, float above)
        {
            var hint = Pieces.KeyHint("", text);
            hint.Get<Pane>().AnchoredPosition = new(0, above);
            return hint;
        }
    }
}
