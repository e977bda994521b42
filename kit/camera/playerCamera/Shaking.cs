namespace Qorvel;

/// <summary>What makes the view tremble: noise, the kick of a shot, and the head bob's shakes.</summary>
public partial class playerCamera
{
    public List<cameraNoiseState> cameraNoiseStateList = [];

    [RunTime] public cameraNoiseState currentCameraNoiseState;
    [RunTime] public bool cameraNoiseActive;
    [RunTime] public float tick;
    [RunTime] public bool addNoiseToCamera;
    [RunTime] public Vector2 shotCameraNoise;
    [RunTime] public bool shotCameraNoiseDurationActive;
    [RunTime] public float shotCameraNoiseDuration, lastTimeShotCameraNoiseDurationActive;
    [RunTime] public string currentCameraShakeStateName = "";

    public void setCameraNoiseState(string newName)
    {
        if (cameraNoiseStateList.FindLast(s => s.Name == newName) is not { } found) return;

        (currentCameraNoiseState, cameraNoiseActive) = (found, true);
        tick = Chance.Range(-100, 100);
    }

    public void disableCameraNoiseState() => cameraNoiseActive = false;

    /// <summary>One kick, in units of the look input.</summary>
    public void setShotCameraNoise(float x, float y) => setShotCameraNoiseWithDuration(x, y, 0);
    public void setShotCameraNoiseWithDuration(float x, float y, float duration)
    {
        addNoiseToCamera = true;
        shotCameraNoise = new(x, y);
        (shotCameraNoiseDuration, shotCameraNoiseDurationActive) = (duration, duration != 0);
        lastTimeShotCameraNoiseDurationActive = Time.Now;
    }

    public void setShakingCameraActiveState(bool state)
    {
        if (!state || !currentState.ignoreCameraShakeOnRunState) settings.shakingCameraActive = state;
    }

    public override void setShakeCameraState(bool state, string stateName)
    {
        setShakingCameraActiveState(state);
        currentCameraShakeStateName = stateName;
    }

    public void startShakeCamera() => setShakeCameraState(true, "Shaking");
    public override void stopShakeCamera()
    {
        settings.shakingCameraActive = settings.accelerateShaking = false;
        setDefaultHeadbobState();
    }

    public bool isCameraShaking() => settings.shakingCameraActive;
    public void accelerateShake(bool state) => settings.accelerateShaking = state;

    public headBob getHeadBobManager() => headBobManager;
    public void playOrPauseHeadBob(bool state) => headBobManager?.playOrPauseHeadBob(state);
    public void stopAllHeadbobMovements() => headBobManager?.stopAllHeadbobMovements();
    public void pauseHeadBodWithDelay(float delayAmount) => headBobManager?.pauseHeadBodWithDelay(delayAmount);
    public void setHeadbobState(string stateName) => headBobManager?.setState(stateName);
    public void setDefaultHeadbobState() => headBobManager?.setDefaultState();
    public void setFirstOrThirdHeadBobView(bool state) => headBobManager?.setFirstOrThirdHeadBobView(state);

    /// <summary>Shares a second by which the view returns from where a lasting tremble has led it.</summary>
    const float ComesBack = 4;

    /// <summary>How far that is by now.</summary>
    Vector2 wandered;

    /// <summary>What trembling adds to the look input in this frame.</summary>
    Vector2 Noise(float seconds)
    {
        Vector2 sum = default;
        if (addNoiseToCamera)
        {
            bool goesOn = shotCameraNoiseDurationActive && Time.Now <= lastTimeShotCameraNoiseDurationActive + shotCameraNoiseDuration;
            sum = shotCameraNoise * (shotCameraNoiseDurationActive ? seconds / .02f : 1);
            addNoiseToCamera = goesOn;
        }
        if (cameraNoiseActive && currentCameraNoiseState is { } noise)
        {
            tick += seconds * noise.roughness;
            // the amounts are meant for each 0.02 s
            sum += noise.currentNoise = noise.noiseAmount * new Vector2(Wander(tick, 0), Wander(tick, 57)) * noise.noiseSpeed * seconds;
            wandered += noise.currentNoise;
        }
        if (wandered != default)
        {
            // or he would look elsewhere after a while
            var back = wandered * Maths.Approach(ComesBack, seconds);
            wandered = back.Length() < .00001f ? default : wandered - back;
            sum -= back;
        }
        return sum;
    }

    /// <summary>Goes to and fro between -0.5 and 0.5 without a pattern, about once for each whole number.</summary>
    static float Wander(float at, int row)
    {
        float whole = MathF.Floor(at);
        return Maths.Lerp(Lot((int)whole), Lot((int)whole + 1), Maths.SmoothStep(at - whole));

        float Lot(int number)
        {
            uint mixed = (uint)(number * 374761393 + row * 668265263);
            mixed = (mixed ^ mixed >> 13) * 1274126177;
            return (mixed ^ mixed >> 16) / (float)uint.MaxValue - .5f;
        }
    }

    /// <summary>A lasting tremble of the hand.</summary>
    public class cameraNoiseState
    {
        public string Name = "";
        public Vector2 noiseAmount, noiseSpeed;
        [RunTime] public Vector2 currentNoise;
        /// <summary>Changes a second.</summary>
        public float roughness;
    }
}
