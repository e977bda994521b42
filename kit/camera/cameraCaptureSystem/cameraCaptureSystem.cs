namespace Qorvel;

/// <summary>Keeps what a camera sees as a picture among the player's files, and shows him those that he took.</summary>
public partial class cameraCaptureSystem : Behaviour
{
    const string glyphs = "abcdefghijklmnopqrstuvwxyz0123456789";

    public bool useScreenResolution;
    /// <summary>Pixels, otherwise.</summary>
    public Vector2 captureResolution = new(960, 540);
    /// <summary>The scene's own, from its <see cref="gameManager"/>, when there is one.</summary>
    public string captureFolderName = "Captures", captureFileName = "Photo";
    /// <summary>The folder lies beside the program, and not among the player's files.</summary>
    public bool useRelativePath;

    /// <summary>Ends with a "/".</summary>
    [RunTime] public string currentSaveDataPath;
    /// <summary>The last one, without its folder.</summary>
    [RunTime] public string lastCaptureFileName;
    /// <summary>The last one, until somebody has shown it.</summary>
    [RunTime] public Picture lastCapture;

    public void takeCapture(Camera currentCamera)
    {
        if (currentCamera == null) return;

        checkSettings();
        var size = useScreenResolution ? Screen.Size : captureResolution;
        var before = (currentCamera.Target, currentCamera.Viewport, currentCamera.SeesOnlyWorld);
        RenderTexture film = new((int)size.X, (int)size.Y);
        // whoever has half the screen gets a whole picture
        currentCamera.Target = film;
        currentCamera.Viewport = Rect.Whole;
        currentCamera.SeesOnlyWorld = true;
        currentCamera.Draw();
        (currentCamera.Target, currentCamera.Viewport, currentCamera.SeesOnlyWorld) = before;
        // without a window there is nothing to be seen
        if (film.Read() is { } picture) Keep(picture);
    }

    /// <returns>False when there is no room for it.</returns>
    public bool Keep(Picture picture)
    {
        if (picture is null) return false;

        checkSettings();
        string name = NewName();
        if (!Files.Write(currentSaveDataPath + name, picture.ToPng(opaque: true))) return false;

        (lastCaptureFileName, lastCapture) = (name, picture);
        return true;
    }

    public void setMainSettings()
    {
        if (Qorvel_Utils.Registered<gameManager>() is not { } game) return;

        useRelativePath = game.useRelativePath;
        captureFolderName = game.getSaveCaptureFolder();
        captureFileName = game.getSaveCaptureFileName();
    }

    public void checkSettings()
    {
        if (currentSaveDataPath is not null) return;

        setMainSettings();
        currentSaveDataPath = getDataPath();
    }

    public string getDataPath() => Path.Combine(useRelativePath ? AppContext.BaseDirectory : UserFolders.Data, captureFolderName) + "/";

    string NewName()
    {
        string name = captureFileName + "_";
        for (int left = Random.Shared.Next(10, 20); left > 0; left--) name += Glyph;
        while (File.Exists($"{currentSaveDataPath}{name}.png")) name += Glyph;
        return name + ".png";
    }

    static char Glyph => glyphs[Random.Shared.Next(glyphs.Length)];
}
