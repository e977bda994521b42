namespace HollowHunt.Tests;

public class FilesTests : SceneTest
{
    static string At(string name) => UserFolders.Data + "/" + name;

    [Fact]
    public void What_was_written_last_is_read()
    {
        Assert.Null(Files.ReadText(At("Save/a.txt")));
        Assert.True(Files.WriteText(At("Save/a.txt"), "a long first text"));
        Assert.True(Files.WriteText(At("Save/a.txt"), "Ünder"));

        Assert.Equal("Ünder", Files.ReadText(At("Save/a.txt")));
        Assert.Equal(["a.txt"], Directory.GetFiles(At("Save")).Select(Path.GetFileName));
    }

    [Fact]
    public void A_write_that_fails_leaves_the_old_file()
    {
        Files.WriteText(At("a.txt"), "old");
        Directory.CreateDirectory(At($"a.txt.{Environment.ProcessId}.new")); // where the unfinished file would go

        Assert.False(Files.WriteText(At("a.txt"), "new"));

        Assert.Equal("old", Files.ReadText(At("a.txt")));
        AssertLogged("a.txt");
    }

    [Fact]
    public void Damaged_and_oversized_files_are_set_aside_and_reported()
    {
        File.WriteAllBytes(At("a.txt"), [0xff, 0xfe, 0x00]);
        Assert.Null(Files.ReadText(At("a.txt")));
        File.WriteAllBytes(At("a.txt"), [0xc3]);
        Assert.Null(Files.ReadText(At("a.txt")));
        using (var huge = File.Create(At("huge"))) huge.SetLength(1L << 40);
        Assert.Null(Files.ReadText(At("huge")));

        Assert.Equal(["a.txt.damaged1", "a.txt.damaged2", "huge.damaged1"], Directory.GetFiles(UserFolders.Data).Select(Path.GetFileName).Order());
        Assert.Equal([0xc3], File.ReadAllBytes(At("a.txt.damaged2")));
        foreach (string name in new[] { "a.txt.damaged1", "a.txt.damaged2", "huge.damaged1" }) AssertLogged(name);
    }

    [Theory]
    [InlineData("../outside")]
    [InlineData("Save/../../outside")]
    [InlineData("..\\outside")]
    public void No_name_leads_out_of_its_folder(string name)
    {
        Assert.False(Files.WriteText(At("inner/" + name), "x"));
        Assert.Null(Files.ReadText(At("inner/" + name)));
        Assert.False(Directory.Exists(At("inner")));
        AssertLogged("outside");
        AssertLogged("outside");
    }

    [Fact]
    public void Files_written_together_are_all_old_or_all_new_wherever_it_breaks_off()
    {
        bool Save(string text) => Files.WriteTogether(At("Save"), () =>
        {
            Files.WriteText(At("Save/a"), text + "a");
            Files.WriteText(At("Save/b"), text + Files.ReadText(At("Save/a"))); // what is gathered can be read
        });
        string Loaded() => Files.ReadText(At("Save/a")) + " " + Files.ReadText(At("Save/b"));

        // something in the way of the second file keeps the plan from being finished
        Directory.CreateDirectory(At("Save/b/in the way"));
        Assert.True(Save("new "));
        AssertLogged("Save/b");
        Assert.Equal("new a", File.ReadAllText(At("Save/a")));
        Directory.Delete(At("Save/b"), true);
        string plan = Assert.Single(Directory.GetFiles(At("Save"), ".*"));
        Assert.Equal("new a new new a", Loaded());
        Assert.False(File.Exists(plan));

        Assert.True(Save("old "));
        Assert.Equal("old a old old a", Loaded());
        Assert.Equal(["a", "b"], Directory.GetFiles(At("Save")).Select(Path.GetFileName).Order());
        Assert.Throws<InvalidOperationException>(() => Files.WriteTogether(At("Save"), () =>
        {
            Files.WriteText(At("Save/a"), "half");
            throw new InvalidOperationException();
        }));
        Assert.Equal("old a old old a", Loaded());
    }

    [Fact]
    public void A_plan_that_leads_elsewhere_is_set_aside()
    {
        Directory.CreateDirectory(At("Save/bbbbb"));
        Files.WriteTogether(At("Save"), () =>
        {
            Files.WriteText(At("Save/aaaaa"), "x");
            Files.WriteText(At("Save/bbbbb"), "x");
        });
        AssertLogged("bbbbb");
        string plan = Assert.Single(Directory.GetFiles(At("Save"), ".*"));
        File.WriteAllText(plan, File.ReadAllText(plan).Replace("bbbbb", "../bb"));

        Assert.Equal("x", Files.ReadText(At("Save/aaaaa")));
        Assert.False(File.Exists(At("bb")));
        AssertLogged("no name of a file");
    }
}
