/*
 * Seats the player in vehicles, saves, loads, and checks seat, place, health and fuel. Place sets
 * one of each vehicle in a row beside the yard. The first test goes through them all in one scene
 * and gathers what went wrong, and the second does the same for a passenger's seat. Hub finds a
 * vehicle by name and has to be asked again after a load.
 */
namespace HollowHunt.Tests;

/// <summary>Whoever saves at the wheel goes on at the wheel, where he was.</summary>
public class KeptVehicleTests : KeptGame
{
    protected override Capability[] Abilities => [new Carrying(), new Driving(), new FireWeapons(), new MeleeWeapons(), new Riding(), new SavedGames()];
    protected override SceneObject[] Place()
    {
        SceneObject[] place = [.. Yard.Build(Abilities)], vehicles = [.. Vehicles.All.Select(vehicle => vehicle.Make())];
        // Eight units apart along X: -60, -52, -44 and so on.
        for (int i = 0; i < vehicles.Length; i++) vehicles[i].Transform.Position = new(-60 + i * 8, .3f, 60);
        // whoever found them so has filled them up since
        foreach (var vehicle in vehicles) vehicle.Get<vehicleHUDManager>().startWithGasTankEmpty = true;
        return [.. place, .. vehicles];
    }

    /// <summary>
    /// Takes the last if several have the name, and gives null if none has.
    /// </summary>
    static vehicleHUDManager Hub(string name) => Scenes.FindAll<vehicleHUDManager>().FindLast(hub => hub.vehicleName == name);

    /// <summary>
    /// Empty, as the tests here compare the vehicles themselves and don't call FindsAllAgain.
    /// </summary>
    protected override string Everything => "";

    [Fact]
    public void He_sits_in_any_vehicle_as_he_did_where_he_drove_it()
    {
        // Failures are gathered and compared at the end, so one vehicle doesn't hide those after
        // it.
        List<string> wrong = [];
        foreach (string name in Vehicles.All.Select(vehicle => vehicle.Name))
        {
            // Gets him out of the vehicle of the round before.
            Player.mainPlayerController.leaveVehicle();
            Run(.5f);
            var hub = Hub(name);
            // Moved by 20 and turned, so a vehicle that loading puts back where it first stood is
            // found more than 1 away.
            hub.Transform.SetPose(hub.Transform.Position.WithY(.5f) + new Vector3(0, 0, 20), Quaternion.Euler(0, 130, 0));
            Player.Transform.Position = hub.Transform.Position + new Vector3(0, 0, 4);
            Run(.5f);
            mainRiderSystem.Of(hub.SceneObject).Get<riderSeats>().setDriverExternally(Player.SceneObject);
            // Counts up to 600 frames itself, so that a vehicle he can't enter is noted and the
            // round goes on.
            for (int i = 0; i < 600 && !Player.mainPlayerController.driving; i++) RunFrame();
            if (!Player.mainPlayerController.driving) wrong.Add($"{name}: never got in");
            Run(1.5f);
            // Health and fuel are changed by more than the tolerance of 1 used below, so a value
            // that wasn't restored shows.
            hub.healthAmount -= 7;
            hub.getFuel(30);
            float health = hub.healthAmount, fuel = hub.fuelAmount;
            var place = hub.Transform.Position;
            SaveIn(1);
            Saves.loadGameBySlotIndex(1);
            Run(1);
            var again = Hub(name);
            // A vehicle that is gone also ends up here, and its place is then left blank in the
            // message.
            if (again == null || Player.mainPlayerController.currentVehicle != again.SceneObject) 
                wrong.Add($"{name}: on foot at {Player.Transform.Position}, the vehicle at {again?.Transform.Position}");
            else if (Vector3.Distance(place, again.Transform.Position) > 1) wrong.Add($"{name}: {place} became {again.Transform.Position}");
            if (again != null && MathF.Abs(again.healthAmount - health) > 1) wrong.Add($"{name}: health {health} became {again.healthAmount}");
            if (again != null && MathF.Abs(again.fuelAmount - fuel) > 1) wrong.Add($"{name}: fuel {fuel} became {again.fuelAmount}");
        }
        Assert.Equal([], wrong);
    }

    [Fact]
    public void A_passenger_sits_where_he_sat()
    {
        var seats = (riderSeats)mainRiderSystem.Of(Hub("Estate").SceneObject);
        Player.Transform.Position = seats.Transform.Position + new Vector3(0, 0, 4);
        seats.setPassengerExternally(Player.SceneObject);
        RunUntil(() => Player.mainPlayerController.driving, 8);
        Run(1);
        // Reads the variable seats at each call, so after it is set anew below it looks into the
        // loaded vehicle. It gives -1 if he sits nowhere.
        int Seat() => seats.IKVehiclePassengersList.FindIndex(seat => seat.vehicleSeatInfo.currentPassenger == Player.SceneObject);
        int sat = Seat();
        // Also proves that he had a seat before saving, as -1 would throw here.
        Assert.False(seats.IKVehiclePassengersList[sat].vehicleSeatInfo.isDriverSeat);
        SaveIn(1);
        Load(1);
        seats = (riderSeats)mainRiderSystem.Of(Hub("Estate").SceneObject);
        Assert.Equal(sat, Seat());
    }
}
