using Qorvel.Audio;

namespace Qorvel;

/// <summary>The wheels, and what they show.</summary>
public partial class padlockSystem
{
    /// <summary>In the order of the code.</summary>
    public List<wheelInfo> wheels = [];
    /// <summary>From 0 on.</summary>
    public int numbersPerWheel;
    /// <summary>Turns to another number in a second.</summary>
    public float rotateWheelSpeed;
    /// <summary>Shows which wheel the keys turn, so far from it.</summary>
    public Transform currentWheelMark;
    public Vector3 currentWheelMarkOffset;

    [RunTime] public string currentCodeOnWheels = "";
    /// <summary>Degrees between two numbers.</summary>
    [RunTime] public int anglePerWheel;
    [RunTime] public int currentWheelIndex;
    /// <summary>The one that is held, or was turned last.</summary>
    [RunTime] public wheelInfo currentWheelInfo;
    /// <summary>To the next number, or back by one.</summary>
    [RunTime] public int currentWheelRotationDirection = 1;
    /// <summary>All wheels are being set.</summary>
    [RunTime] public bool resetingPadlock;

    // a turn that was broken off is over
    protected override void OnDisable()
    {
        foreach (var wheel in wheels)
            if (wheel.wheelRotating) (wheel.wheelRotating, wheel.wheelTransform.LocalRotation) = (false, Turned(wheel));
        resetingPadlock = false;
    }

    public string getCurrentCodeOnWheels() => currentCodeOnWheels;

    public void setNextNumber() => Step(currentWheelInfo, -1);
    public void setPreviousNumber() => Step(currentWheelInfo, 1);

    public void inputRotateWheel(bool directionUp)
    {
        if (usingDevice && !unlocked && useMouseWheelToRotateActive) Step(Current, directionUp ? -1 : 1);
    }

    public void resetPadLock() => SetAll(_ => 0);

    /// <summary>Opens it.</summary>
    public void setCorrectCode() => SetAll(wheel => wheel < correctCode.Length ? correctCode[wheel] - '0' : 0);

    /// <summary>Sets the wheel that the keys turn, and goes on to the next.</summary>
    public void checkNumberByKeyboard(int number)
    {
        if (Current is not { } wheel || wheel.wheelRotating && !resetingPadlock) return;

        checkNumber(wheel, number);
        setCurrentWheelIndex(1);
    }

    /// <param name="number">-1 for the next one in the present direction. One that the wheel doesn't have changes nothing.</param>
    public void checkNumber(wheelInfo wheel, int number)
    {
        if (wheel is null || wheel.wheelRotating && !resetingPadlock) return;

        AudioPlayer.PlayOneShot(keyPressAudioElement, SceneObject);
        int count = Math.Max(numbersPerWheel, 1);
        if (number == -1) number = (wheel.currentNumber + currentWheelRotationDirection + count) % count;
        if (number >= 0 && number < count)
        {
            wheel.currentNumber = number;
            checkRotateWheel(currentWheelRotationDirection, wheel, number);
        }

        currentCodeOnWheels = string.Concat(wheels.Select(w => w.currentNumber));
        if (!unlocked && currentCodeOnWheels == correctCode) setLockedState(true);
    }

    public void checkRotateWheel(int direction, wheelInfo wheel, int number)
    {
        if (wheel?.wheelTransform is null) return;

        (currentWheelRotationDirection, wheel.currentNumber) = (direction, number);
        StartRoutine(ref wheel.turning, rotateCenter(wheel));
    }

    public void setCurrentWheelIndex(int amount)
    {
        if (wheels.Count == 0) return;

        currentWheelIndex += amount;
        if (currentWheelIndex >= wheels.Count) currentWheelIndex = 0;
        if (currentWheelIndex < 0) currentWheelIndex = wheels.Count - 1;
        if (currentWheelMark != null) currentWheelMark.LocalPosition = wheels[currentWheelIndex].wheelTransform.LocalPosition + currentWheelMarkOffset;
    }

    wheelInfo Current => currentWheelIndex < wheels.Count ? wheels[currentWheelIndex] : null;

    void Step(wheelInfo wheel, int direction)
    {
        if (wheel is null || wheel.wheelRotating) return;

        currentWheelRotationDirection = direction;
        checkNumber(wheel, -1);
    }

    void SetAll(Func<int, int> number)
    {
        resetingPadlock = true;
        for (int i = 0; i < wheels.Count; i++)
        {
            setCurrentWheelIndex(i - currentWheelIndex);
            checkNumberByKeyboard(number(i));
        }
        setCurrentWheelIndex(-currentWheelIndex);
    }

    Quaternion Turned(wheelInfo wheel) => Quaternion.Euler(wheel.pitchAndYaw.X, wheel.pitchAndYaw.Y, -anglePerWheel * wheel.currentNumber);

    IEnumerator<Wait> rotateCenter(wheelInfo wheel)
    {
        var place = wheel.wheelTransform;
        wheel.wheelRotating = true;
        var (from, to) = (place.LocalRotation, Turned(wheel));
        for (float share = 0; share < 1;)
        {
            share += rotateWheelSpeed > 0 ? Time.FrameTime * rotateWheelSpeed : 1;
            place.LocalRotation = Quaternion.Blend(from, to, share);
            yield return Wait.Frame;
        }
        wheel.wheelRotating = resetingPadlock = false;
        currentWheelRotationDirection = 1;
    }

    public class wheelInfo
    {
        public string name;
        public int currentNumber;
        /// <summary>Turns, and is what one touches.</summary>
        public Transform wheelTransform;
        /// <summary>Until it stands still, nobody can turn it further.</summary>
        public bool wheelRotating;

        internal Vector3 pitchAndYaw;
        internal Routine turning;
    }
}
