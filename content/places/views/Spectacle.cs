namespace HollowHunt;

/// <summary>Somebody looks on while his camera is elsewhere: he stands still, the screen is free, and one press leads back.</summary>
public abstract class Spectacle : Behaviour
{
    const int Order = 28;
    const float Bars = .11f, Close = 3, HintComes = .35f, Darkens = .25f, Clears = .4f;

    /// <summary>Holds him.</summary>
    public pauseOrResumePlayerControllerAndCameraSystem rest = new() { pauseAIWhenOpenMenu = true, activatePlayerMeshModel = false };
    public SceneObject window, hint;
    public Pane[] bars;
    public Image night;

    /// <summary>Somebody looks on.</summary>
    [RunTime] public bool isOn;

    /// <summary>He has everything back, and what lies over the picture is still going.</summary>
    protected bool Goes { get; private set; }

    readonly CleanScreen screen = new();
    SceneObject user;
    float opened;

    /// <summary>What lies over the picture; belongs below this object.</summary>
    /// <param name="isFlight">It ends by itself: Escape pauses it, and who has seen enough holds a key.</param>
    protected SceneObject Window(bool isFlight)
    {
        var corner = Pane.At(Align.BottomRight, Look.Margin, 30, 300, 44);
        bars = [Bar(0), Bar(1)];
        night = new() { Color = Color.Black.WithAlpha(0), TakesPointer = false };
        hint = new("Hint")
        {
            Pane.Fill(), new WayBack { Taken = { GoHome }, LeavesEscape = isFlight },
            isFlight ? HeldKey.Make("Hold to skip", "Skip", corner, new() { GoHome }) : Pieces.BackHint("Back", corner)
        };
        window = new("Window")
        {
            new Canvas { Order = Order }, new SceneObject("Above") { bars[1], Black() }, new SceneObject("Below") { bars[0], Black() }, hint,
            new SceneObject("Night") { Pane.Fill(), night }
        };
        window.Active = false;
        return window;

        static Pane Bar(int side) => new() { AnchorMin = new(0, side), AnchorMax = new(1, side), Pivot = new(.5f, side), Size = default };
        static Image Black() => new() { Color = Color.Black, TakesPointer = false };
    }

    /// <returns>False for somebody who can't be held now.</returns>
    protected bool Begin(SceneObject player)
    {
        if (isOn && !Goes || player?.Get<playerComponentsManager>() is not { mainPlayerController.isDead: false } who) return false;

        // once more, before the dark has gone
        End();
        rest.getCurrentPlayer(player);
        rest.pauseOrPlayPlayerComponents(true);
        screen.Clear(who.mainPauseManager);
        if (who.mainPauseManager.getMainCanvas() is { } own)
        {
            var canvas = window.Get<Canvas>();
            canvas.Player = own.Player;
            canvas.Space = own.Space;
            canvas.Camera = own.Camera;
        }
        isOn = true;
        Goes = false;
        window.Active = true;
        hint.Active = false;
        opened = 0;
        night.Color = Color.Black.WithAlpha(0);
        return true;
    }

    /// <summary>Everything is his again.</summary>
    protected void GiveBack()
    {
        Goes = true;
        if (rest.playerComponentsPaused) rest.pauseOrPlayPlayerComponents(false);
        hint.Active = false;
        foreach (var bar in bars) bar.Size = default;
        screen.Restore();
    }

    protected virtual void End()
    {
        if (!isOn) return;

        GiveBack();
        isOn = window.Active = false;
    }

    public void SetUser(SceneObject player) => user = player;
    public void ShowUser() => Show(user);
    public abstract void Show(SceneObject player);
    public abstract void GoHome();

    /// <summary>A cut that nobody sees. The dark stays until somebody <see cref="Clear"/>s it.</summary>
    protected IEnumerator<Wait> Darken()
    {
        for (float passed = 0; passed < Darkens; passed += Time.FrameTime)
        {
            night.Color = Color.Black.WithAlpha(passed / Darkens);
            yield return Wait.Frame;
        }
        night.Color = Color.Black;
    }

    protected IEnumerator<Wait> Clear()
    {
        for (float passed = 0; passed < Clears; passed += Time.FrameTime)
        {
            night.Color = Color.Black.WithAlpha(1 - passed / Clears);
            yield return Wait.Frame;
        }
        night.Color = Color.Black.WithAlpha(0);
    }

    protected override void OnDisable() => End();

    protected override void OnFrame()
    {
        if (!isOn || Goes) return;

        // whoever holds him by now has let him go: he has died, or somebody drove off with him
        if (!rest.playerComponentsPaused)
        {
            End();
            return;
        }
        opened += Time.RealFrameTime;
        if (opened > HintComes) hint.Active = true;
        float high = Maths.SmoothStep(MathF.Min(opened * Close, 1)) * Bars * 1080;
        foreach (var bar in bars) bar.Size = new(0, high);
    }
}
