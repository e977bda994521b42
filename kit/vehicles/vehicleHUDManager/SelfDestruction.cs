/*
 * Runs the countdown as a routine that activateSelfDestruction starts or, while
 * selfDestructionActivated is set, stops. CountDown sets that flag, starts the beeping, empties
 * the seats, waits, and then calls destroyVehicle until the vehicle is destroyed.
 * StopSelfDestruction undoes the flags and the beeping, and OnDisable calls it too.
 */
namespace Qorvel;

/// <summary>A countdown at whose end it blows itself up.</summary>
public partial class vehicleHUDManager
{
    public bool canUseSelfDestruct, ejectPassengerOnSelfDestruct, getOffPassengersOnSelfDestruct;
    /// <summary>Seconds.</summary>
    public float selfDestructDelay;

    [RunTime] public bool selfDestructionActivated;
    [RunTime] public audioClipBip selfDestructAudioClipBipManager;
    [RunTime] public bool avoidActivateSelfDestructBipActive;

    Routine selfDestruction;

    /// <summary>Once more calls it off.</summary>
    public void activateSelfDestruction()
    {
        if (selfDestructionActivated) StopSelfDestruction();
        else StartRoutine(ref selfDestruction, CountDown());
    }

    /// <summary>
    /// Does not toggle: a countdown that already runs goes on with the wait it began with. The new
    /// one is silent and does not ask passengers to get off, but ejectPassengerOnSelfDestruct still
    /// counts.
    /// </summary>
    public void activateSelfDestructionOnVehicleExternally(float newSelfDestructDelayTime)
    {
        canUseSelfDestruct = getOffPassengersOnSelfDestruct = false;
        (selfDestructDelay, avoidActivateSelfDestructBipActive) = (newSelfDestructDelayTime, true);
        if (!selfDestructionActivated) activateSelfDestruction();
    }

    void StopSelfDestruction()
    {
        if (!selfDestructionActivated) return;

        selfDestructionActivated = avoidActivateSelfDestructBipActive = false;
        selfDestructAudioClipBipManager?.disableBip();
        StopRoutine(ref selfDestruction);
    }

    IEnumerator<Wait> CountDown()
    {
        selfDestructionActivated = true;
        if (selfDestructDelay > 0 && !avoidActivateSelfDestructBipActive)
        {
            selfDestructAudioClipBipManager = GetBelow<audioClipBip>();
            selfDestructAudioClipBipManager?.increasePlayTime(selfDestructDelay);
        }
        // Ejecting wins where both flags are set. The list is copied because using the vehicle may
        // take a passenger out of it during the loop.
        if (ejectPassengerOnSelfDestruct) ejectFromVehicle();
        else if (getOffPassengersOnSelfDestruct)
            foreach (var passenger in getPassengerGameObjectList().ToArray()) passenger?.Get<usingDevicesSystem>()?.useCurrentDevice(SceneObject);

        yield return Wait.Seconds(selfDestructDelay);
        // a crash just before may have made it deaf to its own harm for a moment
        while (!destroyed && !invincible)
        {
            destroyVehicle();
            yield return Wait.Frame;
        }
        selfDestructionActivated = false;
    }
}
