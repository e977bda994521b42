using Qorvel.Audio;

namespace Qorvel;

/// <summary>The songs that radios play: the game's own, and those that players have put into a folder.</summary>
public class songsManager : basicSingleManager<songsManager>, INamedManager
{
    public bool loadSoundsInFolderEnabled = true;
    public string absolutePathBuild = ".";
    /// <summary>Compared letter by letter.</summary>
    public List<string> validExtensions = [".ogg", ".wav"];
    public bool useInternalSongsList;
    public List<Sound> internalClips = [], clips = [];
    public bool showDebugPrint;

    [RunTime] public List<AudioElement> audioElements = [], internalAudioElements = [];
    [RunTime] public bool songsLoaded;
    [RunTime] public int numberOfSongs;

    public static string getMainManagerName() => "Songs Manager";

    protected override void OnStart()
    {
        internalAudioElements = ElementsOf(internalClips);
        ReloadSounds();
    }

    public List<AudioElement> getSongsList() => audioElements;
    public bool allSongsLoaded() => songsLoaded;
    public bool IsValidFileType(string fileName) => validExtensions.Contains(Path.GetExtension(fileName));

    public void ReloadSounds()
    {
        StopAllRoutines();
        audioElements.Clear();
        audioElements.AddRange(ElementsOf(clips));
        if (useInternalSongsList) audioElements.AddRange(internalAudioElements);
        string[] files = LoadsFolder ? FilesIn(absolutePathBuild) : [];
        numberOfSongs = audioElements.Count + files.Length;
        foreach (string file in files) StartRoutine(LoadFile(file));
        CheckWhetherAllAreThere();
    }

    /// <summary>Read beside the game, which goes on meanwhile.</summary>
    public IEnumerator<Wait> LoadFile(string path)
    {
        var reading = Background.Run(() => SoundFiles.Read(path));
        yield return Wait.Until(() => reading.IsCompleted);

        if (reading is { IsCompletedSuccessfully: true, Result: { } song })
        {
            song.Name = Path.GetFileName(path);
            audioElements.Add(new() { clip = song });
        }
        else
        {
            Log.Warning($"some issue happening when trying to load file {path}");
            numberOfSongs--;
        }
        CheckWhetherAllAreThere();
    }

    internal static List<AudioElement> ElementsOf(List<Sound> songs) => songs.ConvertAll(song => new AudioElement { clip = song });

    bool LoadsFolder => (gameManager.Instance ?? Scenes.Find<gameManager>()) is { } game && (game.loadEnabled || loadSoundsInFolderEnabled);

    void CheckWhetherAllAreThere() => songsLoaded = audioElements.Count > 0 && audioElements.Count == numberOfSongs;

    string[] FilesIn(string folder)
    {
        try
        {
            if (Directory.Exists(folder)) return [.. Directory.EnumerateFiles(folder).Where(IsValidFileType).Order(StringComparer.Ordinal)];
            Log.If(showDebugPrint, "Directory with song files doesn't exist. "
                + $"If you want to use the radio system, place some .wav files on the folder {folder} inside the project folder.");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{folder} can't be read: {error.Message}");
        }
        return [];
    }
}
