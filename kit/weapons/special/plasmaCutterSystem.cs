namespace Qorvel;

/// <summary>Turns the muzzles of a cutter, so that its shots lie flat or stand upright.</summary>
public class plasmaCutterSystem : Behaviour
{
    /// <summary>Degrees that count as there, and seconds after which it is there in any case.</summary>
    const float There = .2f, Longest = 1;

    public Transform mainRotor;
    // degrees around the rotor's own Z
    public float initialRotorRotation, angleRotationAmount, manualRotationAmount;
    /// <summary>Only lying and upright.</summary>
    public bool useFixedVerticalHorizontalRotations;
    public float rotationSpeed;
    public EventList eventOnFireWeapon = new(), eventOnRotateWeapon = new();

    [RunTime] public bool rotating, rotationToggleState;

    Routine rotationCoroutine;

    protected override void OnStart()
    {
        if (mainRotor != null) mainRotor.LocalAngles = new(0, 0, initialRotorRotation);
    }

    protected override void OnDisable() => stopChangeRotorRotation();

    public void firePlasmaCutter() => eventOnFireWeapon.Call();
    public void rotateRotorToRight() => mainRotor?.Turn(new Vector3(0, 0, manualRotationAmount));
    public void rotateRotorToLeft() => mainRotor?.Turn(new Vector3(0, 0, -manualRotationAmount));

    public void changeRotorRotation()
    {
        if (rotating || mainRotor == null) return;

        rotationToggleState = !rotationToggleState;
        float angle = useFixedVerticalHorizontalRotations ? rotationToggleState ? 90 : 0 : angleRotationAmount > 360 ? 360 - angleRotationAmount
            : angleRotationAmount;
        eventOnRotateWeapon.Call();
        StartRoutine(ref rotationCoroutine, TurnTo(Quaternion.Euler(0, 0, angle)));
    }

    public void stopChangeRotorRotation()
    {
        StopRoutine(ref rotationCoroutine);
        rotating = false;
    }

    IEnumerator<Wait> TurnTo(Quaternion target)
    {
        rotating = true;
        for (float gone = 0; gone <= Longest && Quaternion.Angle(mainRotor.LocalRotation, target) > There; gone += Time.FrameTime)
        {
            mainRotor.LocalRotation = Quaternion.Blend(mainRotor.LocalRotation, target, gone * rotationSpeed);
            yield return Wait.Frame;
        }
        rotating = false;
    }
}
