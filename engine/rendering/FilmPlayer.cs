namespace Engine;

/// <summary>Plays a film on a texture, in real time: also while the game stands still.</summary>
public sealed class FilmPlayer : Behaviour
{
    /// <summary>Staged films are drawn so often a second.</summary>
    const float PicturesPerSecond = 24;

    /// <summary>Far from everything else, each player's in its own place.</summary>
    static readonly Vector3 offStage = new(0, -1400, 0);

    static readonly List<Light> strangers = [];
    static int places;

    public Film Film;
    public bool Loop;
    /// <summary>The size of a staged film.</summary>
    public int Width = 640, Height = 360;
    /// <summary>Where its sound comes from; silent without one.</summary>
    public SoundSource Voice;
    /// <summary>Shows the film by itself; others take the <see cref="Texture"/>.</summary>
    public Image Screen;

    /// <summary>It has come to its end, or was skipped; a loop never ends.</summary>
    public event Action Ended;

    readonly int place = places++;
    RenderTexture canvas;
    SceneObject stage;
    Camera camera;
    Atmosphere air;
    float drawnAt;

    public bool IsPlaying { get; private set; }
    /// <summary>Seconds from the beginning.</summary>
    public float Played { get; private set; }
    /// <summary>What is seen now; stays when the film is over.</summary>
    public Texture Texture { get; private set; }

    public void Play()
    {
        Stop();
        if (Film == null || !ActiveAndEnabled) return;

        IsPlaying = true;
        Begin();
    }

    /// <summary>Breaks it off: nobody is told.</summary>
    public void Stop()
    {
        if (!IsPlaying) return;

        IsPlaying = false;
        if (Voice != null) Voice.Stop();
        Clear();
    }

    /// <summary>Goes to its end at once.</summary>
    public void Skip()
    {
        if (!IsPlaying) return;

        Stop();
        Ended?.Invoke();
    }

    protected override void OnDisable() => Stop();

    protected override void OnAfterFrame()
    {
        if (!IsPlaying) return;

        Played += Time.RealFrameTime;
        if (Played >= Film.Length)
        {
            if (!Loop)
            {
                Skip();
                return;
            }
            Begin();
        }
        Show();
    }

    void Begin()
    {
        (Played, drawnAt) = (0, float.MinValue);
        if (Voice != null && Film.Sound != null)
        {
            Voice.Sound = Film.Sound;
            Voice.Play();
        }
        Clear();
        if (Film.Stage is { } make)
        {
            stage = make();
            stage.Transform.Position += offStage + new Vector3(place % 8 * 400, 0, 0);
            camera = stage.GetBelow<Camera>();
            air = stage.GetBelow<Atmosphere>();
            if (camera != null) (camera.Enabled, camera.Target) = (false, canvas ??= new(Width, Height));
            if (air != null) air.Enabled = false;
            Scenes.Current.Add(stage);
        }
        Show();
    }

    void Show()
    {
        if (Film.Stage == null) Texture = Film.PictureAt(Played);
        else if (camera != null && Played - drawnAt >= 1 / PicturesPerSecond)
        {
            drawnAt = Played;
            Texture = canvas;
            Draw();
        }
        if (Screen != null) Screen.Texture = Texture;
    }

    /// <summary>In its own air, and without the sun and the moon of the game.</summary>
    void Draw()
    {
        if (air != null) air.Enabled = true;
        foreach (var light in Drawing.Lights)
            if (light.Kind == LightKind.Directional && !light.Transform.IsBelow(stage.Transform)) strangers.Add(light);
        foreach (var light in strangers) Drawing.LightList.Remove(light);
        camera.Draw();
        Drawing.LightList.InsertRange(0, strangers);
        strangers.Clear();
        if (air != null) air.Enabled = false;
    }

    void Clear()
    {
        if (stage != null) stage.Destroy();
        stage = null;
        camera = null;
        air = null;
    }
}
