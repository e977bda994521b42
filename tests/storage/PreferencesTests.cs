namespace HollowHunt.Tests;

public class PreferencesTests : SceneTest
{
    static string FilePath => UserFolders.Data + "/preferences";

    [Fact]
    public void Values_outlive_a_program_that_is_killed()
    {
        Preferences.Set("saveNumber", 3);
        Preferences.Set("Delete Player Prefs Active", -1);
        Preferences.Set("x", 1 / 3f);
        Preferences.Set("chapterInfo", "Kapitel\t1\nÜber %41");
        Preferences.Set("gone", 1);
        Preferences.Delete("gone");
        Preferences.Set("saveNumber", 4);

        for (int start = 0; start < 3; start++)
        {
            StartAgain();
            Assert.Equal((4, -1, 1 / 3f), (Preferences.GetInt("saveNumber"), Preferences.GetInt("Delete Player Prefs Active"), Preferences.GetFloat("x")));
            Assert.Equal("Kapitel\t1\nÜber %41", Preferences.GetText("chapterInfo"));
            Assert.False(Preferences.Has("gone"));
            Assert.Equal(7, Preferences.GetInt("gone", 7));
        }

        Preferences.DeleteAll();
        StartAgain();
        Assert.False(Preferences.Has("saveNumber"));
    }

    [Fact]
    public void A_line_cut_off_costs_that_line_alone()
    {
        Preferences.Set("a", 1);
        Preferences.Set("b", 12345);
        byte[] whole = File.ReadAllBytes(FilePath);
        for (int cut = 1; cut < 10; cut++)
        {
            File.WriteAllBytes(FilePath, whole[..^cut]);
            StartAgain();
            Preferences.Set("c", 3);
            AssertLogged("1 of 2 lines");

            StartAgain();
            Assert.Equal((1, 0, 3), (Preferences.GetInt("a"), Preferences.GetInt("b"), Preferences.GetInt("c")));
        }
    }
}
