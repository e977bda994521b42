namespace HollowHunt;

/// <summary>The needles before the driver: how fast it goes, how hard its motor works, and in the air how high it is.</summary>
sealed class Needles : Behaviour
{
    /// <summary>Degrees from upright to the least and to the most.</summary>
    const float Sweep = 125;

    /// <summary>Metres at which it has gone round once.</summary>
    const float High = 120;

    public vehicleController drive;
    /// <summary>Turns a minute; 0 for a motor that is told no more than how hard to work.</summary>
    public float fastestMotor;
    public Transform speed, motor, height;

    /// <summary>A vehicle that has the pieces "Speed needle", "Motor needle" or "Height needle", which point upwards.</summary>
    public static void Give(SceneObject vehicle, SceneObject chassis, vehicleController drive, float fastestMotor = 0)
    {
        var parts = chassis.Transform;
        if (parts.FindBelow("Speed needle") is not { } speed) return;

        vehicle.Add(new Needles
        {
            drive = drive, fastestMotor = fastestMotor, speed = speed, motor = parts.FindBelow("Motor needle"), height = parts.FindBelow("Height needle")
        });
    }

    protected override void OnFrame()
    {
        if (!drive.driving && speed.LocalAngles.Z == Sweep) return;

        Point(speed, drive.driving ? Share(drive.getCurrentSpeed(), drive.getMaxForwardSpeed()) : 0);
        Point(motor, Works());
        Point(height, drive.Transform.Position.Y / High);
    }

    float Works() => drive switch
    {
        { isTurnedOn: false } or airCraftController { Works: false } => 0,
        wheeledVehicleController car => Share(car.currentRPM, fastestMotor),
        _ => .35f + .65f * MathF.Abs(drive.motorInput),
    };

    static float Share(float now, float most) => most > 0 ? now / most : 0;

    static void Point(Transform needle, float share)
    {
        if (needle != null) needle.LocalAngles = new(0, 0, Sweep - 2 * Sweep * Math.Clamp(share, 0, 1.05f));
    }
}
