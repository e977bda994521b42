using System.Text.Json;
/// <summary>Loads the player's record when the menu comes, and saves it whenever somebody asks.</summary>
public class GameSystem : Behaviour
{
    public const string USER_DATA_FILE_NAME = "user_data";

    public static UserData userdata;

    /// <summary>So often a record that can't be read is waited for; then a new one takes its place.</summary>
    const int Patience = 4;

    static int waits;

    static readonly JsonSerializerOptions json = new() { IncludeFields = true };

    protected override void OnCreate()
    {
        LoadUserData();
        userdata ??= new();
        userdata.CheckValid();
        GameLoop.FrameRateLimit = 60;
    }

    public void LoadUserData()
    {
        userdata = FileUtilities.DeserializeObjectFromFile<UserData>(USER_DATA_FILE_NAME) ?? new();
        // there was none, or it was damaged and is set aside
        if (!FileUtilities.IsFileExist(USER_DATA_FILE_NAME)) SaveUserDataToLocal();
    }

    public static void SaveUserDataToLocal()
    {
        string path = FileUtilities.GetWritablePath(USER_DATA_FILE_NAME, "");
        if (Files.CouldNotRead(path) && !TakeUpRecord() && ++waits < Patience) return;

        waits = 0;
        FileUtilities.SaveFile(JsonSerializer.SerializeToUtf8Bytes(userdata, json), path, isAbsolutePath: true);
    }

    /// <summary>The one that couldn't be read when the game began, with what was played since.</summary>
    static bool TakeUpRecord()
    {
        if (FileUtilities.DeserializeObjectFromFile<UserData>(USER_DATA_FILE_NAME) is not { } kept) return false;

        kept.CheckValid();
        kept.level += userdata.level;
        kept.countAdsInter += userdata.countAdsInter;
        userdata = kept;
        return true;
    }
}
