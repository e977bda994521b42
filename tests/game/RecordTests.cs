namespace HollowHunt.Tests;

public class RecordTests : SceneTest
{
    static string Path => System.IO.Path.Combine(UserFolders.Data, GameSystem.USER_DATA_FILE_NAME);

    void Start() => Add(new("Game") { new GameSystem() });

    [Fact]
    public void The_first_start_makes_a_record_and_later_ones_find_it_as_it_was_saved()
    {
        Start();
        Assert.Equal("""{"level":0,"maxLevel":0,"gold":0,"diamond":0,"currentExp":0,"countAdsInter":0,"dicSetting":{},"shipCoordinate":{}}""",
            File.ReadAllText(Path));
        GameSystem.userdata.level = 7;
        GameSystem.userdata.dicSetting[SettingKey.Music] = false;
        GameSystem.SaveUserDataToLocal();

        StartAgain();
        Start();
        Assert.Equal((7, false, true),
            (GameSystem.userdata.level, GameSystem.userdata.dicSetting[SettingKey.Music], GameSystem.userdata.dicSetting[SettingKey.Sound]));
    }

    [Fact]
    public void A_record_that_can_t_be_read_for_a_while_is_taken_up_again()
    {
        Files.WriteText(Path, """{"level":12,"gold":5}""");
        using (new FileStream(Path, FileMode.Open, FileAccess.Read, FileShare.None))
        {
            Start();
            AssertLogged("Could not read");
            GameSystem.userdata.level++;
            GameSystem.SaveUserDataToLocal();
        }
        GameSystem.SaveUserDataToLocal();
        Assert.Equal((13, 5), (GameSystem.userdata.level, GameSystem.userdata.gold));
        StartAgain();
        Start();
        Assert.Equal(13, GameSystem.userdata.level);
    }

    [Theory]
    [InlineData("not a record at all", 0, true, true)]
    [InlineData("null", 0, true, false)]
    [InlineData("[3]", 0, true, true)]
    [InlineData("""{"level":3,"dicSet""", 3, true, true)]
    [InlineData("""{"gold":1e999,"level":3.0,"diamond":"many"}""", 3, true, false)]
    [InlineData("""{"level":-3,"dicSetting":{"Subtitles":true,"Vibration":false,"Sound":"loud"},"news":{}}""", 0, false, false)]
    public void A_damaged_record_costs_no_more_than_what_can_t_be_read(string content, int level, bool vibration, bool isSetAside)
    {
        Files.WriteText(Path, content);
        Start();
        var read = GameSystem.userdata;
        Assert.Equal((level, vibration, 0, 0, true),
            (read.level, read.dicSetting[SettingKey.Vibration], read.gold, read.diamond, read.dicSetting[SettingKey.Sound]));
        if (isSetAside) AssertLogged("damaged1");
        Assert.Equal(isSetAside, File.Exists(Path + ".damaged1"));

        GameSystem.SaveUserDataToLocal();
        StartAgain();
        Start();
        Assert.Equal(level, GameSystem.userdata.level);
    }

    [Fact]
    public void Monsters_whose_mind_changes_again_and_again_hunt_every_other_time()
    {
        factionSystemCustom hunt = new()
        {
            useTimeToChangeFactionRelation = true, timeFirstDelay = 1, timeToChangeRepeatRelation = 2, useTargetPlayer = true,
            otherFactionName = Factions.Survivors, fromRelation = factionSystem.relationType.enemy, toRelation = factionSystem.relationType.friend,
        };
        Add(new("Sides") { Factions.Make(), hunt });
        hunt.StartGame();
        Run(.5f);
        List<bool> hunts = [];
        for (int i = 0; i < 5; i++)
        {
            hunts.Add(hunt.isTargetPlayerActive);
            Run(i == 0 ? 1 : 2);
        }
        Assert.Equal([false, false, true, false, true], hunts);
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
