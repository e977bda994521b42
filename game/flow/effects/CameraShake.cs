/// <summary>Shakes a virtual camera as an unsteady hand does.</summary>
public class CameraShake : Behaviour
{
    [RunTime] public float shakeTimer;

    VirtualCamera virtualCamera;
    float shakeMagnitude, shakeFrequency;

    protected override void OnStart()
    {
        virtualCamera = Get<VirtualCamera>();
        FunctionTester.Register(KeyCode.S, static () => Scenes.Find<CameraShake>()?.Shake(2, 2, .5f));
    }

    protected override void OnFrame()
    {
        bool shakes = shakeTimer > 0;
        if (shakes) shakeTimer -= Time.FrameTime;
        virtualCamera.Noise.Amplitude = shakes ? shakeMagnitude : 0;
        virtualCamera.Noise.Frequency = shakes ? shakeFrequency : 0;
    }

    public void Shake(float magnitude, float frequency, float seconds)
    {
        shakeMagnitude = magnitude;
        shakeFrequency = frequency;
        shakeTimer = seconds;
    }
}
