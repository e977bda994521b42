/*
 * Exercises storage with real files under UserFolders.Data: single writes, group writes through
 * Files.WriteTogether, and ownership of the folder through SoleOwner. The tests write with Files,
 * disturb the folder with plain File and Directory calls or an exclusive FileStream, and then look
 * at what Files returns. A group write that can't be finished leaves a plan, a file whose name
 * starts with a dot, and a later read completes it; some tests find that plan and damage or block
 * it. Failures come back as null or false, and AssertLogged checks that they were reported as
 * well.
 */
using System.Text;

namespace HollowHunt.Tests;

public class FilesTests : SceneTest
{
    static string At(string name) => UserFolders.Data + "/" + name;

    [Fact]
    public void What_was_written_last_is_read()
    {
        Assert.Null(Files.ReadText(At("Save/a.txt")));
        Assert.True(Files.WriteText(At("Save/a.txt"), "a long first text"));
        // Shorter than the first text, so writing over it in place would leave the tail of the
        // longer one behind. The Ü takes more than one byte in UTF-8, which shows that both
        // directions agree on the encoding.
        Assert.True(Files.WriteText(At("Save/a.txt"), "Ünder"));

        Assert.Equal("Ünder", Files.ReadText(At("Save/a.txt")));
        // No temporary file may remain beside the finished one.
        Assert.Equal(["a.txt"], Directory.GetFiles(At("Save")).Select(Path.GetFileName));
    }

    [Fact]
    public void A_write_that_fails_leaves_the_old_file()
    {
        Files.WriteText(At("a.txt"), "old");
        Directory.CreateDirectory(At($"a.txt.{Environment.ProcessId}.new")); // where the unfinished file would go

        // The directory occupies the name of the temporary file, so the write fails before it has
        // anything to put in place of a.txt.
        Assert.False(Files.WriteText(At("a.txt"), "new"));

        Assert.Equal("old", Files.ReadText(At("a.txt")));
        AssertLogged("a.txt");
    }

    [Fact]
    public void Damaged_and_oversized_files_are_set_aside_and_reported()
    {
        // 0xff can't occur in UTF-8, and the 0xc3 below begins a two-byte character that never
        // ends. Both are damage, not text.
        File.WriteAllBytes(At("a.txt"), [0xff, 0xfe, 0x00]);
        Assert.Null(Files.ReadText(At("a.txt")));
        File.WriteAllBytes(At("a.txt"), [0xc3]);
        Assert.Null(Files.ReadText(At("a.txt")));
        // 1L << 40 bytes are a tebibyte, set as a length without writing any content. The read has
        // to refuse the file for its size instead of loading it.
        using (var huge = File.Create(At("huge"))) huge.SetLength(1L << 40);
        Assert.Null(Files.ReadText(At("huge")));

        // A second damaged a.txt takes the next number, so it doesn't replace the first; the 0xc3
        // found in number 2 confirms the order.
        Assert.Equal(["a.txt.damaged1", "a.txt.damaged2", "huge.damaged1"], Directory.GetFiles(UserFolders.Data).Select(Path.GetFileName).Order());
        Assert.Equal([0xc3], File.ReadAllBytes(At("a.txt.damaged2")));
        foreach (string name in new[] { "a.txt.damaged1", "a.txt.damaged2", "huge.damaged1" }) AssertLogged(name);
    }

    [Fact]
    public void A_file_that_somebody_else_keeps_to_himself_is_neither_damaged_nor_written_over()
    {
        // FileShare.None makes other attempts to open the file fail while this stream is open.
        // Such a file can't be read, but that says nothing about its content, so it must not be
        // renamed as damaged.
        FileStream Hold() => new(At("a.txt"), FileMode.Open, FileAccess.Read, FileShare.None);
        Files.WriteText(At("a.txt"), "old");
        using (Hold())
        {
            Assert.Null(Files.ReadText(At("a.txt")));
            Assert.False(Files.WriteText(At("a.txt"), "new"));
        }
        AssertLogged("Could not read");

        // The file is free again, yet the write is still refused: after a failed read nobody here
        // knows what would be overwritten. Only a read that succeeds lifts this.
        Assert.False(Files.WriteText(At("a.txt"), "new"));
        Assert.False(Files.WriteTogether(UserFolders.Data, () =>
        {
            Files.WriteText(At("a.txt"), "new");
            Files.WriteText(At("b.txt"), "new");
        }));
        // b.txt was never held, but it shares the fate of its group and isn't written. Reading
        // a.txt succeeds here and so makes it writable again.
        Assert.Equal(("old", null), (Files.ReadText(At("a.txt")), Files.ReadText(At("b.txt"))));
        // what is written with others was made from what was read
        Assert.False(Files.WriteTogether(UserFolders.Data, () =>
        {
            string read;
            // This read fails and the next one succeeds. The group must be refused all the same,
            // because its text was put together from a null that stands for content nobody saw.
            using (Hold()) read = Files.ReadText(At("a.txt"));
            Files.WriteText(At("a.txt"), Files.ReadText(At("a.txt")) + read);
        }));
        AssertLogged("Could not read");
        // The last read of a.txt, inside the group, succeeded, so a write on its own goes through.
        Assert.True(Files.WriteText(At("a.txt"), "new"));
    }

    [Fact]
    public void Of_two_games_the_second_only_reads()
    {
        Files.WriteText(At("Save/a"), "first");
        // Has the form of a temporary file, with the number of another process in its name. Taking
        // the folder clears it away, as the check below shows.
        File.WriteAllText(At("Save/a.77.new"), "half"); // killed while it wrote
        using (SoleOwner first = new())
        {
            Assert.True(first.Keeps);
            Assert.False(File.Exists(At("Save/a.77.new")));
            using SoleOwner second = new();
            // The chain goes on only while each part is false, so passing means that all four were
            // tried and refused.
            Assert.False(second.Keeps || Files.WriteText(At("Save/a"), "second") || Files.Append(At("log"), "second") || Files.Delete(At("Save/a")));
            Assert.False(Files.WriteTogether(At("Save"), () => Files.WriteText(At("Save/a"), "second")));
            Assert.Equal("first", Files.ReadText(At("Save/a")));
            // Ownership covers the data folder; the cache may be written by a program that doesn't
            // own it.
            Assert.True(Files.WriteText(UserFolders.Cache + "/shared", "second"));
        }
        using SoleOwner later = new();
        Assert.True(later.Keeps);
    }

    [Fact]
    public void Whoever_waits_for_the_folder_has_it_as_the_other_one_left_it()
    {
        using SoleOwner first = new();
        Preferences.Set("language", "German");
        using SoleOwner second = new();
        Assert.Equal("German", Preferences.GetText("language"));
        second.Take();
        // Take doesn't wait or take the folder by force: while the first owner exists, it leaves
        // Keeps false.
        Assert.False(second.Keeps);

        // meanwhile, in the other program
        File.AppendAllText(At("preferences"), "\ntext\tlanguage\tFrench\t.");
        first.Dispose();
        // Taking the folder has to bring in what changed on disk since the values were first read.
        // Otherwise German would still be in memory, and the French of the other program would be
        // lost to it.
        second.Take();
        Assert.True(second.Keeps && !SoleOwner.BelongsToAnother);
        Preferences.Set("volume", 1);
        StartAgain();
        Assert.Equal(("French", 1), (Preferences.GetText("language"), Preferences.GetInt("volume")));
    }

    [Theory]
    [InlineData("Save/in\0side")]
    [InlineData("../outside")]
    [InlineData("Save/../../outside")]
    [InlineData("..\\outside")]
    public void No_name_leads_out_of_its_folder(string name)
    {
        // Refused before anything is created: even the harmless folder "inner" must not exist
        // afterwards.
        Assert.False(Files.WriteText(At("inner/" + name), "x"));
        Assert.Null(Files.ReadText(At("inner/" + name)));
        Assert.False(Directory.Exists(At("inner")));
        // "side" is the part that all four names share. It is asked for twice because the write
        // and the read each have to report the name.
        AssertLogged("side");
        AssertLogged("side");
    }

    /// <summary>
    /// The words in held choose the obstacle, and last is what must be loaded in the end. With
    /// nothing else in the way, save 2 and then the single write of a succeed, which gives "3a 2b".
    /// If the plan of save 1 can't be read or replaced, both are refused and "1a 1b" stays.
    /// </summary>
    [Theory]
    [InlineData("nothing else", "3a 2b")]
    [InlineData("the plan, so that it can't be read", "1a 1b")]
    [InlineData("the plan, so that it can't be replaced", "1a 1b")]
    public void No_older_save_takes_a_newer_one_s_place_while_somebody_holds_a_file_and(string held, string last)
    {
        bool Save(string text) => Files.WriteTogether(At("Save"), () =>
        {
            Files.WriteText(At("Save/a"), text + "a");
            Files.WriteText(At("Save/b"), text + "b");
        });
        string Loaded() => Files.ReadText(At("Save/a")) + " " + Files.ReadText(At("Save/b"));

        // A directory that isn't empty stands where file b belongs, so the first save can't finish
        // and its plan stays in the folder.
        Directory.CreateDirectory(At("Save/b/held"));
        Assert.True(Save("1"));
        // b is still a directory here, so its text can only come from the plan.
        Assert.Equal("1a 1b", Loaded());
        // unfinished is the temporary name under which a new plan would be written; a directory of
        // that name keeps the old plan from being replaced.
        string plan = Assert.Single(Directory.GetFiles(At("Save"), ".*")), unfinished = $"{plan}.{Environment.ProcessId}.new";
        if (held.Contains("replaced")) Directory.CreateDirectory(unfinished);
        if (held.Contains("read")) Directory.CreateDirectory(plan + ".damaged1"); // where it would be set aside
        bool isKept = last != "1a 1b";
        using (held.Contains("read") ? new FileStream(plan, FileMode.Open, FileAccess.Read, FileShare.None) : null)
        {
            Assert.Equal(isKept, Save("2"));
            // A single write has to be refused too: the old plan still holds "1a" and would put it
            // over the newer text once it is carried out.
            Assert.Equal(isKept, Files.WriteText(At("Save/a"), "3a"));
        }
        Assert.Equal(last, Loaded());

        Directory.Delete(At("Save/b"), true);
        if (held.Contains("replaced")) Directory.Delete(unfinished);
        StartAgain();
        Assert.Equal(last, Loaded());
        // With the obstacles gone the plan has been carried out and removed, so the two files are
        // alone.
        Assert.Equal(["a", "b"], Directory.GetFiles(At("Save")).Select(Path.GetFileName).Order());
        AssertLoggedOften("Could not");
    }

    [Fact]
    public void Files_written_together_are_all_old_or_all_new_wherever_it_breaks_off()
    {
        bool Save(string text) => Files.WriteTogether(At("Save"), () =>
        {
            Files.WriteText(At("Save/a"), text + "a");
            // a was only gathered so far, yet it reads as "new a", so b becomes "new new a".
            Files.WriteText(At("Save/b"), text + Files.ReadText(At("Save/a"))); // what is gathered can be read
        });
        string Loaded() => Files.ReadText(At("Save/a")) + " " + Files.ReadText(At("Save/b"));

        // something in the way of the second file keeps the plan from being finished
        Directory.CreateDirectory(At("Save/b/in the way"));
        // True although b couldn't be put in place: once the plan is on disk, the save counts as
        // made.
        Assert.True(Save("new "));
        AssertLogged("Save/b");
        // Read with File, not Files, to see what is on disk without setting off the completion of
        // the plan.
        Assert.Equal("new a", File.ReadAllText(At("Save/a")));
        Directory.Delete(At("Save/b"), true);
        string plan = Assert.Single(Directory.GetFiles(At("Save"), ".*"));
        // With the way clear, this read carries out the rest of the plan and then removes it.
        Assert.Equal("new a new new a", Loaded());
        Assert.False(File.Exists(plan));

        Assert.ThrowsAny<ArgumentException>(() => Files.WriteTogether("", () => { }));
        Assert.True(Save("old "));
        Assert.Equal("old a old old a", Loaded());
        Assert.Equal(["a", "b"], Directory.GetFiles(At("Save")).Select(Path.GetFileName).Order());
        // An exception from the callback reaches the caller, and what was gathered until then is
        // dropped.
        Assert.Throws<InvalidOperationException>(() => Files.WriteTogether(At("Save"), () =>
        {
            Files.WriteText(At("Save/a"), "half");
            throw new InvalidOperationException();
        }));
        Assert.Equal("old a old old a", Loaded());
    }

    [Fact]
    public void A_damaged_plan_and_one_that_leads_elsewhere_are_set_aside()
    {
        Directory.CreateDirectory(At("Save/bbbbb"));
        Files.WriteTogether(At("Save"), () =>
        {
            Files.WriteText(At("Save/aaaaa"), "x");
            Files.WriteText(At("Save/bbbbb"), "x");
        });
        AssertLogged("bbbbb");
        string plan = Assert.Single(Directory.GetFiles(At("Save"), ".*"));
        byte[] whole = File.ReadAllBytes(plan);
        for (int at = 0; at < whole.Length; at++)
        {
            byte[] damaged = [.. whole];
            // Flips one bit in one byte per round, over the whole length of the plan, so no
            // position may go unnoticed. The plan is written anew each time because the round
            // before has set it aside.
            damaged[at] ^= 0x40;
            File.WriteAllBytes(plan, damaged);
            Assert.Equal("x", Files.ReadText(At("Save/aaaaa")));
            AssertLogged("now kept as .unfinished-writes.damaged");
        }

        // an older game wrote plans without a checksum
        int end = whole.Length - 16;
        // Latin-1 maps each byte to one character and back, so binary data survives the
        // replacement. "../bb" is as long as "bbbbb", which keeps any stored lengths right.
        File.WriteAllBytes(plan, Encoding.Latin1.GetBytes(Encoding.Latin1.GetString(whole[..end]).Replace("bbbbb", "../bb")));
        Assert.Equal("x", Files.ReadText(At("Save/aaaaa")));
        // This is where Save/../bb would have led.
        Assert.False(File.Exists(At("bb")));
        AssertLogged("no name of a file");
        Directory.Delete(At("Save/bbbbb"));
        // The same plan with its proper names is still carried out without a checksum.
        File.WriteAllBytes(plan, whole[..end]);
        Assert.Equal("x", Files.ReadText(At("Save/bbbbb")));
    }
}
