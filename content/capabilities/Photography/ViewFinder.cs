namespace HollowHunt;

/// <summary>What one sees of a camera that is one's own eye: thirds of the picture, the keys, and for a moment what has been taken.</summary>
public class ViewFinder : Behaviour
{
    const int Order = 26;
    const float FlashGoes = .22f, Shown = 2.2f, Goes = .4f;

    public photoModeSystem photo;
    public cameraCaptureSystem pictures;
    public menuPause pause;
    public playerCamera rig;
    public cameraEffectSystem filters;
    public setCameraFOVValue lens;
    public SceneObject window;
    /// <summary>What leads home; a menu that lies over it is left first.</summary>
    public SceneObject wayHome;
    public CanvasGroup flash, print;
    public Image printed;

    readonly CleanScreen screen = new();
    float takenAt = -Shown, usualView;

    internal SceneObject Make((string, string[])[] keys)
    {
        flash = new() { Opacity = 0, TakesPointer = false };
        print = new() { Opacity = 0, TakesPointer = false };
        printed = new() { KeepsAspect = true };
        SceneObject thirds = new("Thirds") { Pane.Fill(), new CanvasGroup { Opacity = .5f, TakesPointer = false } };
        foreach (float share in (float[])[1 / 3f, 2 / 3f])
        {
            thirds.Add(Stroke(new(share, 0), new(share, 1), new(1, 0)));
            thirds.Add(Stroke(new(0, share), new(1, share), new(0, 1)));
        }
        wayHome = new("Way Home") { Pane.Fill(), new WayBack { Taken = { photo.enableOrDisablePhotoMode } } };
        window = new("View Finder")
        {
            Pane.Fill(), new CanvasGroup(), wayHome, thirds,
            new SceneObject("Shade")
            {
                new Pane { AnchorMin = Vector2.Zero, AnchorMax = new(1, 0), Pivot = new(.5f, 0), Size = new(0, 190) },
                new Image { Color = Look.Soot.WithAlpha(.85f), FadesTo = Direction.Up, TakesPointer = false }
            },
            new SceneObject("Keys")
            {
                new Pane { AnchorMin = Vector2.Zero, AnchorMax = new(1, 0), Pivot = new(.5f, 0), Size = new(-120, 46), AnchoredPosition = new(0, 26) },
                new Row { Gap = 30, Align = Align.Center }, new KeyLine { tells = keys },
            },
            Pieces.BackHint("Back", Pane.At(Align.BottomRight, 44, 84, 300, 44)),
            new SceneObject("Print")
            {
                Pane.At(Align.TopRight, 44, 44, 336, 196), print,
                new SceneObject("Paper") { Pane.Fill(), new Image { Color = Look.Bone, TakesPointer = false } },
                new SceneObject("Picture") { Pane.Fill(8, 8, 8, 8), printed }
            },
            new SceneObject("Flash") { Pane.Fill(), flash, new Image { Color = Color.White, TakesPointer = false } },
        };
        window.Active = false;
        return new("Photography") { new Canvas { Order = Order }, this, window };

        static SceneObject Stroke(Vector2 from, Vector2 to, Vector2 thick) => new("Stroke")
        {
            new Pane { AnchorMin = from, AnchorMax = to, Size = thick }, new Image { Color = Look.Bone.WithAlpha(.35f), TakesPointer = false }
        };
    }

    public void Open()
    {
        screen.Clear(pause);
        window.Active = true;
        usualView = lens.mainCamera.FieldOfView;
        lens.enableOrDisableCameraFOVChange(true);
    }

    public void Close()
    {
        window.Active = false;
        if (filters.cameraEffectActive) filters.setCameraEffectActiveState(false);
        filters.currentCameraEffectIndex = 0;
        lens.setCameraFOV(usualView);
        lens.enableOrDisableCameraFOVChange(false);
        screen.Restore();
        (printed.Texture, takenAt) = (null, -Shown);
    }

    public void Take()
    {
        rig.takeCapture();
        Sounds.Play(Forces.Shutter);
        takenAt = Time.RealNow;
        if (pictures.lastCapture is not { } taken) return;

        printed.Texture = new(taken);
        pictures.lastCapture = null;
    }

    protected override void OnDisable() => screen.Restore();

    protected override void OnFrame()
    {
        if (!window.Active) return;

        bool isCovered = pause.playerMenuActive || pause.gamePaused;
        window.Get<CanvasGroup>().Opacity = isCovered ? 0 : 1;
        wayHome.Active = !isCovered;
        float since = Time.RealNow - takenAt;
        flash.Opacity = .8f * (1 - since / FlashGoes);
        print.Opacity = printed.Texture == null ? 0 : MathF.Min(since / FlashGoes, (Shown - since) / Goes);
    }
}
