namespace HollowHunt;

/// <summary>What the keys for walking do at the controls of something, in one line for each list of keys.</summary>
static class Steering
{
    /// <summary>In the order of the keys; null where nothing moves.</summary>
    static string Words(vehicleController drive) => drive switch
    {
        null or turretController => null, airCraftController => "Nose down, left, nose up, right",
        flyingController or wolfCharacterController or spiderCharacterController or sphereController => "Ahead, left, back, right",
        _ => "Throttle, left, brake, right",
    };

    public static bool IsWalking(string action) => Array.IndexOf(KeyNames.Ways, action) >= 0;

    public static (string Keys, string Words)? Of(playerController driver, inputManager table)
    {
        // passengers ride, too
        if (driver is not { driving: true, currentVehicle: { } vehicle } || (driver.Claims.Meanwhile & While.Passenger) != 0
            || Words(vehicle.Get<vehicleController>()) is not { } words) return null;

        return (KeyLine.Keys(table, KeyNames.Ways, driver.playerInput.ShowsGamepad), words);
    }
}
