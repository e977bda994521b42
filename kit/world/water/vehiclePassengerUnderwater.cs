/*
 * Watches, while a passenger's vehicle sinks, whether the camera is within the bounds of the
 * water's collider, and calls events when that changes. The vehicle hands over the swim trigger,
 * then switches the state on, which starts the Watch routine. Switching it off calls the closing
 * events; the other way out stops the routine silently.
 */
namespace Qorvel;

/// <summary>Tells whether the eyes of somebody who sits in a sinking vehicle are under water.</summary>
public class vehiclePassengerUnderwater : Behaviour
{
    public bool passengerUnderWaterStateEnabled = true;
    public EventList eventOnCameraUnderWaterStart = new(), eventOnCameraUnderWaterEnd = new();
    public bool useEventsOnUnderwaterStateChange;
    public EventList eventOnStartUnderWater = new(), eventOnEndUnderwater = new();
    public Transform mainCameraTransform;

    [RunTime] public bool vehiclePassengerUnderwaterActive, cameraBelowWater;
    [RunTime] public Collider currentSwimTrigger;

    Routine watching;

    public void setVehiclePassengerUnderwaterState(bool state)
    {
        // A state that already holds is ignored, so repeated calls neither start the routine again
        // nor repeat the events.
        if (!passengerUnderWaterStateEnabled || vehiclePassengerUnderwaterActive == state) return;

        vehiclePassengerUnderwaterActive = state;
        if (state) StartRoutine(ref watching, Watch());
        else
        {
            StopRoutine(ref watching);
            // Gives the start event its counterpart when the watching stops with the camera still
            // under water.
            if (cameraBelowWater) eventOnCameraUnderWaterEnd.Call();
            cameraBelowWater = false;
        }
        if (useEventsOnUnderwaterStateChange) (state ? eventOnStartUnderWater : eventOnEndUnderwater).Call();
    }

    public void setCurrentSwimTrigger(Collider newSwimTrigger) => currentSwimTrigger = newSwimTrigger;

    /// <summary>For passengers who get out.</summary>
    public void disableVehiclePassengerUnderwaterStateWithoutCallingEvents()
    {
        if (!vehiclePassengerUnderwaterActive) return;

        (vehiclePassengerUnderwaterActive, cameraBelowWater) = (false, false);
        StopRoutine(ref watching);
    }

    IEnumerator<Wait> Watch()
    {
        while (true)
        {
            bool isBelow = currentSwimTrigger != null && mainCameraTransform != null && currentSwimTrigger.Bounds.Contains(mainCameraTransform.Position);
            // Without a trigger the last known state stays and no event is called.
            if (currentSwimTrigger != null && isBelow != cameraBelowWater)
            {
                cameraBelowWater = isBelow;
                (isBelow ? eventOnCameraUnderWaterStart : eventOnCameraUnderWaterEnd).Call();
            }
            yield return Wait.PhysicsStep;
        }
    }
}
