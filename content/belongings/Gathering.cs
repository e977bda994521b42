namespace HollowHunt;

/// <summary>Whoever holds the button that takes something takes what lies around it as well, until he has no room.</summary>
public class Gathering : Behaviour
{
    /// <summary>Seconds from one thing to the next: a hand has to reach.</summary>
    const float Every = .3f;

    public usingDevicesSystem devices;

    float next;
    bool wasPickup;
    SceneObject last;

    /// <summary>What hangs on a wall is taken on purpose.</summary>
    bool LiesLoose => devices.objectToUse?.GetAbove<Body>() is not { IsKinematic: true } fixedOne
        || fixedOne.GetAbove<chestSystem>() is not null;

    protected override void OnFrame()
    {
        if (devices.playerControllerManager is { playerMenuActive: true }
            || devices.playerInput?.isKeyboardButtonPressed(KeyNames.HandsPage, KeyNames.Use) != true)
        {
            next = 0;
            last = null;
            wasPickup = devices.currentDeviceIsPickup && devices.hasDeviceToUse() && LiesLoose;
            return;
        }
        // a door that was opened so isn't followed by what lies behind it
        if (next == 0) next = wasPickup ? Time.Now + devices.holdButtonTime : float.PositiveInfinity;
        if (Time.Now < next || !devices.hasDeviceToUse() || !devices.currentDeviceIsPickup || !LiesLoose) return;

        // what is still there didn't fit
        next = devices.objectToUse == last ? float.PositiveInfinity : Time.Now + Every;
        last = devices.objectToUse;
        if (next < float.PositiveInfinity) devices.inputActivateDevice();
    }
}
