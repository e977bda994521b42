namespace Qorvel;

/// <summary>Holds while a vehicle is slow enough to get on or off. It needs no player.</summary>
public class QorvelVehicleConditionSystem : QorvelConditionInfo
{
    public bool checkMaxSpeedToGetOn;
    public float maxSpeedToGetOn;
    public bool checkMaxSpeedToGetOff;
    public float maxSpeedToGetOff;
    public Body mainVehicleRigidbody;

    protected override bool CanBeAsked => conditionCheckEnabled && !checkConditionPaused;

    protected override bool checkConditionResult()
    {
        if (mainVehicleRigidbody == null) return true;

        float speed = mainVehicleRigidbody.Velocity.Length();
        return !(checkMaxSpeedToGetOn && speed > maxSpeedToGetOn || checkMaxSpeedToGetOff && speed > maxSpeedToGetOff);
    }
}
