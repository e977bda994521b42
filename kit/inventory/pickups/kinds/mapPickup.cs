namespace Qorvel;

/// <summary>Uncovers what the map beside it shows.</summary>
public class mapPickup : giftPickup
{
    protected override string Message => "Map Zone Picked";
    protected override void Give() => Get<mapZoneUnlocker>()?.unlockMapZone();
}
