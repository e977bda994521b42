namespace HollowHunt.Tests;

public class RecordTests : SceneTest
{
    static string Path => System.IO.Path.Combine(UserFolders.Data, GameSystem.USER_DATA_FILE_NAME);

    void Start() => Add(new("Game") { new GameSystem() });

    [Fact]
    public void The_first_start_makes_a_record_and_later_ones_find_it_as_it_was_saved()
    {
        Start();
        Assert.Equal("""{"level":0,"maxLevel":0,"gold":0,"diamond":0,"currentExp":0,"countAdsInter":0,"dicSetting":{},"shipCoordinate":{}}""", File.ReadAllText(Path));
        GameSystem.userdata.level = 7;
        GameSystem.userdata.dicSetting[SettingKey.Music] = false;
        GameSystem.SaveUserDataToLocal();

        StartAgain();
        Start();
        Assert.Equal((7, false, true), (GameSystem.userdata.level, GameSystem.userdata.dicSetting[SettingKey.Music], GameSystem.userdata.dicSetting[SettingKey.Sound]));
    }

    [Theory]
    [InlineData("""{"level":3,"dicSet""", true)]
    [InlineData("not a record at all", true)]
    [InlineData("null", false)]
    [InlineData("""{"level":"three"}""", true)]
    public void A_damaged_record_is_kept_aside_and_the_game_begins_anew(string content, bool isDamaged)
    {
        Files.WriteText(Path, content);
        Start();
        Assert.Equal((0, true), (GameSystem.userdata.level, GameSystem.userdata.dicSetting[SettingKey.Vibration]));
        if (isDamaged) AssertLogged("damaged1");
        Assert.Equal(isDamaged, File.Exists(Path + ".damaged1"));
    }

    [Fact]
    public void Leaving_a_map_before_the_hunt_begins_calls_the_hunt_off()
    {
        factionSystemCustom hunt = new() { useDelayTargetPlayer = true, delayTargetPlayer = 5 };
        var sides = Add(new("Sides") { Factions.Make(), hunt });
        hunt.StartGame();
        Run(2);
        hunt.StartGame(); // pressed again: the delay begins anew and only one hunt comes
        Run(4);
        Assert.False(hunt.isTargetPlayerActive);
        sides.DestroyNow();
        Run(5);
        Assert.False(hunt.isTargetPlayerActive);
    }
}
