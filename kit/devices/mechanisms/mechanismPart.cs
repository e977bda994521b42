namespace Qorvel;

/// <summary>A rotor that turns by itself, or one that waits for a gear: once that is turned to fit, both run and a device opens.</summary>
public class mechanismPart : Behaviour
{
    /// <summary>Degrees by which a gear may be askew.</summary>
    const float Fits = 10;

    public bool enableRotation;
    /// <summary>0 turns by itself, 1 waits for a gear.</summary>
    public int mechanimType;
    public Vector3 rotateDirection;
    /// <summary>Degrees a second.</summary>
    public float rotationSpeed = 10;
    public SceneObject rotor, gear;

    [RunTime, Kept] public bool gearActivated, rotatoryGearEngaged;

    electronicDevice electronicDeviceManager;

    protected override void OnStart() => electronicDeviceManager = Get<electronicDevice>();

    protected override void OnFrame()
    {
        if (!enableRotation) return;

        if (mechanimType == 0) TurnRotor();
        else if (rotatoryGearEngaged)
        {
            gear?.Transform.Turn(new Vector3(0, 0, rotationSpeed * Time.FrameTime));
            TurnRotor();
        }
        if (mechanimType == 1 && gearActivated && gear != null
            && MathF.Abs(Vector3.SignedAngle(gear.Transform.Up, Transform.Up, gear.Transform.Forward)) < Fits) Engage();
    }

    public void setVelocity(float newVelocity) => rotationSpeed = newVelocity;
    public void setEnableRotationState(bool state) => enableRotation = state;

    /// <summary>A gear is in its seat, and can be turned there.</summary>
    public void setGearActivatedState(bool state)
    {
        gearActivated = state;
        if (gear?.Get<rotatoryGear>() is not { } mark) return;

        mark.setRotationEnabledState(true);
        gear.Tag = "box";
    }

    void TurnRotor() => rotor?.Transform.Turn(rotateDirection * (-rotationSpeed * Time.FrameTime));

    void Engage()
    {
        (gearActivated, rotatoryGearEngaged) = (false, true);
        Qorvel_Utils.checkDropObject(gear);
        gear.Tag = "Untagged";
        electronicDeviceManager?.unlockObject();
    }
}
