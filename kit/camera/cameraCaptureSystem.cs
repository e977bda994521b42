namespace Qorvel;

/// <summary>Keeps what a camera sees as a picture among the player's files.</summary>
public class cameraCaptureSystem : Behaviour
{
    const string Glyphs = "abcdefghijklmnopqrstuvwxyz0123456789";

    public bool useScreenResolution;
    /// <summary>Pixels, otherwise.</summary>
    public Vector2 captureResolution = new(960, 540);
    /// <summary>The scene's own, from its <see cref="gameManager"/>, when there is one.</summary>
    public string captureFolderName = "Captures", captureFileName = "Photo";

    public void takeCapture(Camera currentCamera)
    {
        if (currentCamera == null) return;

        var size = useScreenResolution ? Screen.Size : captureResolution;
        var before = currentCamera.Target;
        RenderTexture film = new((int)size.X, (int)size.Y);
        currentCamera.Target = film;
        currentCamera.Draw();
        currentCamera.Target = before;
        // without a window there is nothing to be seen
        if (film.Read() is not { } picture) return;

        Files.Write(NewFile(), picture.ToPng());
    }

    string NewFile()
    {
        var game = Scenes.Find<gameManager>();
        string folder = game?.getSaveCaptureFolder() ?? captureFolderName, file = $"{game?.getSaveCaptureFileName() ?? captureFileName}_";
        for (int left = Random.Shared.Next(10, 20); left > 0; left--) file += Glyphs[Random.Shared.Next(Glyphs.Length)];
        string path = game is { useRelativePath: true } ? folder : Path.Combine(UserFolders.Data, folder);
        while (File.Exists(Path.Combine(path, file + ".png"))) file += Glyphs[Random.Shared.Next(Glyphs.Length)];
        return Path.Combine(path, file + ".png");
    }
}
