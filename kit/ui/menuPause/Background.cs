/*
 * Covers the screen in two independent ways. The black image follows darkness: BeginFade or
 * StartFade sets the value to start from, each call of Fade moves it one frame's step towards
 * fadeTarget, and Dim drops the fade for a fixed value. The blur panel is moved between parents by
 * changeBlurUIPanelValue, and the ChangeBlur routine then shifts its strength and opacity frame by
 * frame. Neither half reads the other's state.
 */
namespace Qorvel;

/// <summary>What lies between the game and its menus: the dark that a scene begins with, the dimming, and the blur.</summary>
public partial class menuPause
{
    const float PauseDarkness = .5f;

    public bool fadeScreenActive = true;
    /// <summary>Seconds from black to clear.</summary>
    public float fadeScreenSpeed = 2;
    /// <summary>Covers the whole screen.</summary>
    public Image blackBottomImage;

    public bool blurPanelEnabled = true, useBlurUIPanelOnPause, useBlurUIPanelOnPlayerMenu;
    public SceneObject blurUIPanel;
    /// <summary>Its property "_Size" tells how strongly it blurs.</summary>
    public Material blurUIPanelMaterial;
    public Image blurUIPanelImage;
    public Transform blurUIPanelParent, pauseMenuParent;
    /// <summary>
    /// The speed is per second, so the blur goes from none to 4.4 in 0.44 seconds, while the
    /// opacity below, at 10 of its 120 a second, takes 12.
    /// </summary>
    public float blurUIPanelValue = 4.4f, blurUIPanelSpeed = 10;
    /// <summary>From 0 to 255.</summary>
    public float blurUIPanelAlphaValue = 120, blurUIPanelAlphaSpeed = 10;

    [RunTime] public bool externalFadeScreenActive, ignoreBlurPanelActive, blurUIPanelActive;

    static readonly int blurSizeID = Material.PropertyId("_Size");

    /// <summary>
    /// From 0, clear, to 1, black. BeginFade leaves fadeTarget alone, so a first fade relies on the
    /// field's initial 0.
    /// </summary>
    float darkness, fadeTarget;
    Routine blurring;

    /// <summary>From black.</summary>
    public void activateFadePanelBackgroundIn() => StartFade(from: 1, to: 0);
    /// <summary>To black, which then stays.</summary>
    public void activateFadePanelBackgroundOut() => StartFade(from: 0, to: 1);
    public void setCustomFadeScreenSpeed(float newValue) => fadeScreenSpeed = newValue;

    /// <summary>Shows the blur behind the children of a transform, or takes it away.</summary>
    public void changeBlurUIPanelValue(bool state, Transform blurUIParent, bool useBlurUIPanel)
    {
        if (!blurPanelEnabled || ignoreBlurPanelActive || !useBlurUIPanel || blurUIPanel == null || blurUIPanelParent == null) return;

        // The panel changes its parent before it fades, in both directions. Shown without a parent
        // given, it blurs where it is.
        if (!state) blurUIPanel.Transform.SetParent(blurUIPanelParent);
        else if (blurUIParent != null)
        {
            blurUIPanel.Transform.SetParent(blurUIParent);
            blurUIPanel.Transform.SiblingIndex = 0;
        }
        StartRoutine(ref blurring, ChangeBlur(state));
    }

    public void resetPauseMenuBlurPanel() => changeBlurUIPanelValue(true, pauseMenuParent, true);
    public void setBlurPanelEnabledState(bool state) => blurPanelEnabled = state;
    public void setIgnoreBlurPanelActiveState(bool state) => ignoreBlurPanelActive = state;

    void BeginFade()
    {
        darkness = fadeScreenActive ? 1 : 0;
        ShowDarkness(fadeScreenActive);
    }

    void StartFade(float from, float to)
    {
        (darkness, fadeTarget) = (from, to);
        fadeScreenActive = true;
        // Once a fade to black is over, fadeScreenActive is false, and this flag is what makes
        // Fade keep the image enabled.
        externalFadeScreenActive = to == 1;
        ShowDarkness(true);
    }

    void Fade()
    {
        // At 2 seconds, a frame of 0.02 moves darkness by 0.01, so black to clear takes 100
        // frames. The lower bound keeps a duration of 0 from dividing by zero.
        darkness = Maths.MoveTowards(darkness, fadeTarget, getDeltaTime() / MathF.Max(fadeScreenSpeed, 1e-3f));
        fadeScreenActive = darkness != fadeTarget;
        ShowDarkness(fadeScreenActive || externalFadeScreenActive);
    }

    /// <summary>Also ends a fade.</summary>
    void Dim(bool state)
    {
        fadeScreenActive = externalFadeScreenActive = false;
        darkness = state ? PauseDarkness : 0;
        ShowDarkness(state);
    }

    void ShowDarkness(bool state)
    {
        if (blackBottomImage == null) return;

        blackBottomImage.Enabled = state;
        blackBottomImage.Color = blackBottomImage.Color.WithAlpha(darkness);
    }

    void ClearBlur() => blurUIPanelMaterial?.SetFloat(blurSizeID, 0);

    IEnumerator<Wait> ChangeBlur(bool state)
    {
        blurUIPanelActive = state;
        if (state) blurUIPanel.Active = true;
        float size = blurUIPanelMaterial.GetFloat(blurSizeID), alpha = blurUIPanelImage.Color.A * 255;
        float sizeGoal = state ? blurUIPanelValue : 0, alphaGoal = state ? blurUIPanelAlphaValue : 0;
        do
        {
            // While the game stands still there may be no frame time to move by, so the goal is
            // taken in one step. Asked anew each frame, this also finishes a blur that a pause
            // interrupts.
            bool atOnce = Time.Scale == 0;
            size = atOnce ? sizeGoal : Maths.MoveTowards(size, sizeGoal, getDeltaTime() * blurUIPanelSpeed);
            alpha = atOnce ? alphaGoal : Maths.MoveTowards(alpha, alphaGoal, getDeltaTime() * blurUIPanelAlphaSpeed);
            blurUIPanelMaterial.SetFloat(blurSizeID, size);
            blurUIPanelImage.Color = blurUIPanelImage.Color.WithAlpha(alpha / 255);
            yield return Wait.Frame;
        }
        while (size != sizeGoal || alpha != alphaGoal);
        // Deactivated any sooner, the panel would vanish instead of fading out.
        if (!blurUIPanelActive) blurUIPanel.Active = false;
    }
}
