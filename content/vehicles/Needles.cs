namespace HollowHunt;

/// <summary>The needles before the driver: how fast it goes, and how fast its motor turns.</summary>
sealed class Needles : Behaviour
{
    /// <summary>Degrees from upright to the least and to the most.</summary>
    const float Sweep = 125;

    public wheeledVehicleController drive;
    public float fastestMotor;
    public Transform speed, motor;

    /// <summary>A vehicle that has the pieces "Speed needle" and "Motor needle", which point upwards.</summary>
    public static void Give(SceneObject vehicle, SceneObject chassis, wheeledVehicleController drive, float fastestMotor)
    {
        if (chassis.Transform.FindBelow("Speed needle") is not { } speed) return;

        vehicle.Add(new Needles { drive = drive, fastestMotor = fastestMotor, speed = speed, motor = chassis.Transform.FindBelow("Motor needle") });
    }

    protected override void OnFrame()
    {
        if (!drive.driving && speed.LocalAngles.Z == Sweep) return;

        Point(speed, drive.driving ? drive.currentSpeed / drive.vehicleControllerSettings.maxForwardSpeed : 0);
        Point(motor, drive.isTurnedOn ? drive.currentRPM / fastestMotor : 0);
    }

    static void Point(Transform needle, float share)
    {
        if (needle != null) needle.LocalAngles = new(0, 0, Sweep - 2 * Sweep * Math.Clamp(share, 0, 1.05f));
    }
}
