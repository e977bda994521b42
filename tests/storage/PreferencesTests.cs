/*
 * Tests Preferences by way of its file in the data folder. The tests set values, change or block
 * the file with plain File calls, and then use StartAgain so that the values have to come from
 * disk. The file holds one value per line, and a line that can't be used is dropped and reported
 * while the others stay.
 */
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
        // Tab and newline also separate the parts of the file, and %41 looks like an escaped A;
        // all of them must come back as they were given.
        Preferences.Set("chapterInfo", "Kapitel\t1\nÜber %41");
        Preferences.Set("gone", 1);
        Preferences.Delete("gone");
        Preferences.Set("saveNumber", 4);

        // Repeated, so that loading itself is shown to change nothing.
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
    public void Damage_costs_the_lines_that_it_is_in_and_nothing_that_isn_t_a_number_is_one()
    {
        Preferences.Set("a", 1);
        Preferences.Set("b", 12345);
        Preferences.Set("c", .5f);
        byte[] whole = File.ReadAllBytes(FilePath);
        int b = whole.AsSpan().IndexOf("12345"u8);
        for (int bit = 0; bit < 8; bit++)
        {
            // Flips one bit of the leading 1 per round; bit 1, for example, turns 0x31 into 0x33,
            // the digit 3. The shift binds tighter than ^. Whatever becomes of b, its neighbours a
            // and c must survive.
            File.WriteAllBytes(FilePath, [.. whole[..b], (byte)(whole[b] ^ 1 << bit), .. whole[(b + 1)..]]);
            StartAgain();
            Assert.Equal((1, .5f), (Preferences.GetInt("a"), Preferences.GetFloat("c")));
            if (!Preferences.Has("b")) AssertLogged("of 3 lines");
        }

        // A decimal comma, two values that are no finite numbers, and one too large for a float:
        // for each, the caller gets the fallback .5.
        foreach (string number in new[] { "0,75", "NaN", "1e999", "-Infinity" })
        {
            File.WriteAllText(FilePath, $"float\tspeed\t{number}\t.");
            StartAgain();
            Assert.Equal(.5f, Preferences.GetFloat("speed", .5f));
            AssertLogged("1 of 1 lines");
        }
    }

    [Fact]
    public void What_couldn_t_be_written_is_written_with_the_next_change()
    {
        // A directory under the name of the file makes the write fail.
        Directory.CreateDirectory(FilePath);
        Preferences.Set("a", 1);
        AssertLogged("Could not write");
        AssertLogged("Could not write");
        Directory.Delete(FilePath);
        // chosen again, or something else
        Preferences.Set("a", 1);
        // Setting the same value again has to write too, since it never reached the disk.
        Assert.True(File.Exists(FilePath));
        Preferences.Set("b", 2);
        StartAgain();
        Assert.Equal((1, 2), (Preferences.GetInt("a"), Preferences.GetInt("b")));
    }

    [Fact]
    public void A_line_cut_off_costs_that_line_alone()
    {
        Preferences.Set("a", 1);
        Preferences.Set("b", 12345);
        byte[] whole = File.ReadAllBytes(FilePath);
        // Each cut ends within the line of b, and a single missing byte is enough to lose it.
        for (int cut = 1; cut < 10; cut++)
        {
            File.WriteAllBytes(FilePath, whole[..^cut]);
            StartAgain();
            Preferences.Set("c", 3);
            AssertLogged("1 of 2 lines");

            StartAgain();
            // c must stand on a line of its own; joined to the remains of b it would be lost with
            // them.
            Assert.Equal((1, 0, 3), (Preferences.GetInt("a"), Preferences.GetInt("b"), Preferences.GetInt("c")));
        }
    }
}
