namespace HollowHunt;

/// <summary>Tells whoever stands beside a vehicle which seats are free, and with which key he takes one.</summary>
public sealed class SeatChoice : Behaviour
{
    public vehicleInteractionPanelSystem panel;
    public SceneObject shown;
    Label drives;

    protected override void OnFrame()
    {
        // who hangs on something has to let go of it first
        bool chooses = panel.currentIKDrivingSystem != null && panel.mainPlayerInputManager.HoldsNow(panel.enterVehicleAsDriverInputName);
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
        SceneObject drive = Pieces.KeyHint("", "Drive"), ride = Pieces.KeyHint("", "Ride along"),
            seats = new("Seats") { new Pane(), new Row { Gap = 8, Align = Align.Center } };
        // one dot for each of them
        ride.Add(seats);
        vehicleInteractionPanelSystem panel = new()
        {
            vehicleDriverIconPanel = drive, vehicleDriverText = drive.GetBelow<Label>(), vehiclePassengerText = ride.GetBelow<Label>(),
            vehiclePassengerIconPanel = ride, enterVehicleAsDriverInputName = Outfit.TakeWheel, enterVehicleAsPassengerInputName = Outfit.RideAlong,
        };
        for (int i = 0; i < 3; i++)
        {
            SceneObject seat = new("Seat")
            {
                Pane.At(Align.Center, 8, 8),
                new SceneObject("Dot") { Pane.At(Align.Center, 8, 8), new Image { Color = Look.Bone, Radius = 99, TakesPointer = false } }
            };
            seats.Add(seat);
            panel.vehicleSeatsAvailableIconList.Add(seat);
        }
        panel.vehicleFullPanel = new("Free") { Pane.At(Align.Bottom, 0, 140, 1200, 44), new Row { Gap = 52, Align = Align.Center }, drive, ride };
        SceneObject shown = new("Choice") { Pane.Fill(), panel.vehicleFullPanel };
        shown.Active = false;
        character.SceneObject.Add(panel);
        character.SceneObject.Add(new SeatChoice { panel = panel, shown = shown, drives = drive.Get<KeyTip>().Words });
        return new("Seats of a Vehicle") { new Canvas { Order = 2 }, shown };
    }
}
