namespace Qorvel;

/// <summary>A picture of each saved game, and the sign that the game is being saved.</summary>
public partial class saveGameSystem
{
    /// <summary>What the pictures are taken with; without one, the player's camera.</summary>
    public Camera photoCapturer;
    /// <summary>Pixels.</summary>
    public Vector2 captureResolution = new(480, 270);

    public bool useSavingIcon;
    public SceneObject savingIcon;
    /// <summary>The sign fades in and out, or else plays its animation.</summary>
    public bool useCanvasGroupOnShowSavingGamePanel = true;
    public float showSavingGamePanelDuration = 3;
    /// <summary>Share of the opacity in a second.</summary>
    public float showSavingGamePanelFadeSpeed = 5;
    public ClipPlayer savingGameAnimation;
    public string savingGameAnimationName = "";
    public float animationSpeed = .5f;

    Routine savingSign;

    string CaptureFile(int slot) => $"{FileStart}_{slot}.png";

    /// <summary>Nothing in a game without a window.</summary>
    public void saveCameraView(string saveNumber)
    {
        if (photoCapturer == null) photoCapturer = mainPlayerCameraManager?.getMainCamera();
        if (photoCapturer == null || Game == null) return;

        var (before, seesOnlyWorld) = (photoCapturer.Target, photoCapturer.SeesOnlyWorld);
        RenderTexture view = new((int)captureResolution.X, (int)captureResolution.Y);
        photoCapturer.Target = view;
        photoCapturer.SeesOnlyWorld = true;
        // he saves on a page, behind which his world is far away
        var effects = photoCapturer.Get<ScreenEffects>();
        float blur = effects?.Blur ?? 0;
        effects?.Blur = 0;
        photoCapturer.Draw();
        effects?.Blur = blur;
        (photoCapturer.Target, photoCapturer.SeesOnlyWorld) = (before, seesOnlyWorld);
        if (view.Read() is { } picture) Files.Write($"{FileStart}_{saveNumber}.png", picture.ToPng(opaque: true));
    }

    /// <summary>A station's camera sees only while it is used.</summary>
    public void setPhotoCapturerState(bool state)
    {
        if (isPhysicalSaveStation && photoCapturer != null) photoCapturer.Enabled = state;
    }

    public void playSavingGameAnimation()
    {
        if (useCanvasGroupOnShowSavingGamePanel) showSavingGamePanelInfo();
        else if (savingGameAnimation?[savingGameAnimationName] is { } clip)
        {
            savingGameAnimation.Stop();
            clip.Speed = animationSpeed;
            savingGameAnimation.Play(savingGameAnimationName);
        }
    }

    public void showSavingGamePanelInfo()
    {
        if (savingIcon != null && ActiveAndEnabled) StartRoutine(ref savingSign, ShowSavingSign());
    }

    IEnumerator<Wait> ShowSavingSign()
    {
        if (savingIcon.Get<CanvasGroup>() is not { } group) yield break;

        savingIcon.Active = true;
        while (group.Opacity < 1)
        {
            group.Opacity = Maths.MoveTowards(group.Opacity, 1, showSavingGamePanelFadeSpeed * Time.FrameTime);
            yield return Wait.Frame;
        }
        yield return Wait.Seconds(showSavingGamePanelDuration);
        while (group.Opacity > 0)
        {
            group.Opacity = Maths.MoveTowards(group.Opacity, 0, showSavingGamePanelFadeSpeed * Time.FrameTime);
            yield return Wait.Frame;
        }
        savingIcon.Active = false;
    }
}
