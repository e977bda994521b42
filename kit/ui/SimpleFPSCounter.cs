/*
 * Shows a smoothed frame time and the frame rate that follows from it, while the counter is
 * switched on.
 */
using System.Globalization;

namespace Qorvel;

/// <summary>Tells how long frames take and how many there are in a second.</summary>
public class SimpleFPSCounter : Behaviour
{
    public bool fpsCounterEnabled = true;
    public Label fpsText;

    float deltaTime;
    bool fpsCounterActive;

    protected override void OnEnable() => enableOrDisableFPSCounter(true);
    protected override void OnStart() => enableOrDisableFPSCounter(fpsCounterEnabled);

    protected override void OnFrame()
    {
        if (!fpsCounterActive) return;

        // Goes a tenth of the way to the newest frame: from .020 s, a frame of .030 gives .021,
        // shown as "21.0 ms (48)".
        deltaTime += (Time.RealFrameTime - deltaTime) * .1f;
        if (deltaTime > 0) fpsText?.Text = string.Format(CultureInfo.InvariantCulture, "{0:0.0} ms ({1:0.})", deltaTime * 1000, 1 / deltaTime);
    }

    public void enableOrDisableFPSCounter(bool state)
    {
        if (state == fpsCounterActive) return;

        fpsCounterActive = state;
        fpsText?.SceneObject.Active = state;
    }
}
