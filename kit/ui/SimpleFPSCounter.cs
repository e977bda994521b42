using System.Globalization;

namespace Qorvel;

/// <summary>Tells how long frames take and how many there are in a second.</summary>
public class SimpleFPSCounter : Behaviour
{
    /// <summary>The text is made anew only so often, or it could not be read.</summary>
    const float LookEvery = .25f;

    public bool fpsCounterEnabled = true;
    public Label fpsText;

    float deltaTime, nextLook;
    bool fpsCounterActive;

    protected override void OnEnable() => enableOrDisableFPSCounter(true);
    protected override void OnStart() => enableOrDisableFPSCounter(fpsCounterEnabled);

    protected override void OnFrame()
    {
        if (!fpsCounterActive) return;

        deltaTime += (Time.RealFrameTime - deltaTime) * .1f;
        if (Time.RealNow < nextLook || deltaTime <= 0) return;

        nextLook = Time.RealNow + LookEvery;
        fpsText?.Text = string.Format(CultureInfo.InvariantCulture, "{0:0.0} ms ({1:0.})", deltaTime * 1000, 1 / deltaTime);
    }

    public void enableOrDisableFPSCounter(bool state)
    {
        if (state == fpsCounterActive) return;

        fpsCounterActive = state;
        fpsText?.SceneObject.Active = state;
    }
}
