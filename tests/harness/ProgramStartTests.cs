/*
 * Dirties the state that tests share (chance, scenes, listeners, time, files) and checks that
 * Restore and EmptyDataFolder undo it, while a sound once made outlives the same Restore.
 */
namespace HollowHunt.Tests;

public class ProgramStartTests : SceneTest
{
    [Fact]
    public void Nothing_that_one_test_leaves_behind_reaches_the_next()
    {
        // Two draws are kept to be compared with two more after Restore, which shows that the
        // sequence begins again at the same point.
        float[] Draws() => [Chance.Share, Chance.Share];
        var first = Draws();
        var scene = Scenes.Current;
        Scenes.BuildList.Add(new("Cellar", () => []));
        Scenes.Loaded += _ => Assert.Fail("heard by a listener of another test");
        Time.SetPace(this, .5f);
        Add(new SceneObject("left behind"));
        Run(.1f);
        Files.WriteText(UserFolders.Data + "/Save/slot", "left behind");

        ProgramStart.Restore();
        ProgramStart.EmptyDataFolder();

        Assert.Same(scene, Scenes.Current);
        Assert.Empty(Scenes.Current.RootObjects);
        Assert.Empty(Scenes.BuildList);
        Assert.Equal((0, 1), (Time.Now, Time.Scale));
        Assert.Equal(first, Draws());
        Assert.Empty(Directory.GetFileSystemEntries(UserFolders.Data));
        // A scene is loaded once more because a listener still subscribed to Loaded would fail the
        // test here.
        Scenes.BuildList.Add(new("Attic", () => []));
        Scenes.Load(0);
        RunFrame();
        Assert.Equal("Attic", Scenes.Current.Name);
    }

    /// <summary>A third of the time of all tests would go into making the same sounds.</summary>
    [Fact]
    public void A_sound_that_one_test_has_needed_is_there_for_the_next()
    {
        Beds.Deep.Prepare();

        ProgramStart.Restore();

        Assert.True(Beds.Deep.IsMade);
    }
}
