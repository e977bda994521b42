using System.Text.Json;
/// <summary>Loads the player's record when the menu comes, and saves it whenever somebody asks.</summary>
public class GameSystem : Behaviour
{
    public const string USER_DATA_FILE_NAME = "user_data";

    public static UserData userdata;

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

    public static void SaveUserDataToLocal() =>
        FileUtilities.SaveFile(JsonSerializer.SerializeToUtf8Bytes(userdata, json), FileUtilities.GetWritablePath(USER_DATA_FILE_NAME, ""),
            isAbsolutePath: true);
}
