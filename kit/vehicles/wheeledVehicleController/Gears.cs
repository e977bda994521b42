using Qorvel.Audio;

namespace Qorvel;

public abstract partial class wheeledVehicleController
{
    /// <summary>Seconds that a change of gear takes.</summary>
    const float ShiftTime = .5f;

    public List<Gears> gearsList = [];

    [RunTime] public int currentGear;
    /// <summary>Revolutions of the motor.</summary>
    [RunTime] public float currentRPM;

    /// <summary>Each call is a change of its own.</summary>
    public void changeGear(int gear) => StartRoutine(ChangeGear(gear));

    /// <param name="rolls">The driven wheels turn forwards.</param>
    protected void ChangeGearByItself(bool rolls)
    {
        if (changingGear || usingGravityControl || gearsList.Count == 0) return;

        if (currentGear < gearsList.Count - 1 && currentSpeed >= gearsList[currentGear].gearSpeed && rolls) changeGear(currentGear + 1);
        else if (currentGear > 0 && currentSpeed < gearsList[currentGear - 1].gearSpeed) changeGear(currentGear - 1);
    }

    /// <summary>The share of the motor's torque that the present gear gives now.</summary>
    protected float TorqueByGear(bool useCurves) => useCurves && currentGear < gearsList.Count ? gearsList[currentGear].engineTorqueCurve.At(currentSpeed) : 1;

    IEnumerator<Wait> ChangeGear(int gear)
    {
        changingGear = true;
        if (gear >= 0 && gear < gearsList.Count) setAudioState(gearsList[gear].gearShiftingAudioElement, 5, .3f, false, true, false);
        yield return Wait.Seconds(ShiftTime);
        changingGear = false;
        currentGear = Math.Clamp(gear, 0, Math.Max(gearsList.Count - 1, 0));
    }

    public class Gears
    {
        public string Name = "";
        /// <summary>The share of the torque by speed.</summary>
        public Curve engineTorqueCurve = new((0, 1), (1, 1));
        /// <summary>From here on the next one serves.</summary>
        public float gearSpeed;
        public Sound gearShiftingClip;
        public AudioElement gearShiftingAudioElement = new();
    }
}
