/*
 * Takes pictures of known widths with the player's cameraCaptureSystem and looks at them through
 * the Album and through frames on a wall. The files really lie in a folder, so the tests rename,
 * cut short and delete them behind the album's back. The list is read from the folder when the
 * album opens; changes made meanwhile show only after it has been closed and opened again.
 */
namespace HollowHunt.Tests;

public class AlbumTests : SceneTest
{
    readonly cameraCaptureSystem pictures;
    readonly Album album;

    public AlbumTests()
    {
        Add(new("Ground") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(50, 1, 50) }] });
        // The same capabilities go to the manager of the controls and to the player.
        Capability[] can = [new Photography(), new SlowMotion()];
        Add(Controls.Manager(can));
        var player = PlayerTemplate.Make(capabilities: can);
        Add(player);
        Run(1);
        (pictures, album) = (player.GetBelow<cameraCaptureSystem>(), player.GetBelow<Album>());
    }

    string Folder => pictures.currentSaveDataPath;
    /// <summary>
    /// Widths of the small pictures in their order, as in "320 320 damaged"; a file that gives no
    /// texture counts as damaged.
    /// </summary>
    string Shown => string.Join(" ", pictures.captureList.Select(one => one.capture.Texture == null ? "damaged" : $"{one.capture.Texture.Width}"));

    void Take(int width)
    {
        Assert.True(pictures.Keep(new Picture(width, width / 2)));
        // Pictures taken within one moment could share a time, so each gets its own: the width in
        // seconds is added, and 400 comes before 500.
        File.SetCreationTimeUtc(Folder + pictures.lastCaptureFileName, DateTime.UtcNow.AddHours(-1).AddSeconds(width));
    }

    [Fact]
    public void An_album_shows_what_was_taken_and_survives_whatever_happens_to_the_files()
    {
        album.OpenOrClose();
        Run(.3f);
        Assert.True(album.empty.Active);
        // nothing to step to, to enlarge or to throw away
        pictures.expandNextCapture();
        pictures.expandCapture();
        pictures.deleteExpandedCapture();
        pictures.deleteCapture();
        album.OpenOrClose();

        foreach (int width in (int[])[400, 500, 600]) Take(width);
        string broken = Folder + pictures.lastCaptureFileName;
        // Forty bytes are too few for the picture, but the file remains and keeps its place in the
        // list.
        File.WriteAllBytes(broken, File.ReadAllBytes(broken)[..40]);
        File.Move(Folder + pictures.FileNames()[0], Folder + "My holidays.png");
        File.WriteAllText(Folder + "notes.txt", "somebody else's");
        album.OpenOrClose();
        // The renamed picture still shows and the text file does not. Pictures load over several
        // frames, hence the wait.
        RunUntil(() => Shown == "320 320 damaged", 100);

        // one disappears while it is looked at
        pictures.captureList[0].button.Click();
        Assert.Equal((true, 400), (pictures.expandedCaptureMenu.Active, pictures.expandedCaptureImage.Texture.Width));
        File.Delete(Folder + pictures.captureList[1].fileName);
        pictures.expandNextCapture();
        Assert.Null(pictures.expandedCaptureImage.Texture);
        pictures.expandPreviousCapture();
        // Two steps back from the second picture lead to the first and then round to the last,
        // index 2.
        pictures.expandPreviousCapture();
        Assert.Equal(2, pictures.currentCaptureIndex);

        // delete one, take one: the same number, and others
        album.ThrowAway();
        Assert.False(File.Exists(broken));
        // The picture whose file vanished is still counted here: three less the one thrown away.
        // Reopening drops it and brings in the new one, again two.
        Assert.Equal(2, pictures.captureList.Count);
        album.OpenOrClose();
        Take(700);
        album.OpenOrClose();
        RunUntil(() => Shown == "320 320", 100);
        Assert.EndsWith(pictures.lastCaptureFileName, pictures.captureList[1].fileName);
        Assert.Equal(2, Directory.GetFiles(Folder).Count(file => file.EndsWith("holidays.png") || file.EndsWith("notes.txt")));
    }

    [Fact]
    public void The_last_picture_closes_its_view_with_it()
    {
        Take(400);
        album.OpenOrClose();
        Run(.2f);
        pictures.captureList[0].button.Click();
        album.ThrowAway();
        // With nothing left the index is -1, not 0.
        Assert.Equal((false, 0, -1), (pictures.expandedCaptureMenu.Active, pictures.captureList.Count, pictures.currentCaptureIndex));
    }

    [Fact]
    public void The_newest_picture_hangs_first()
    {
        foreach (int width in (int[])[400, 500]) Take(width);
        Hung wall = new() { frames = [Hung.Print(), Hung.Print(), Hung.Print()] };
        SceneObject place = new("Wall") { wall };
        wall.frames.ForEach(place.Add);
        Add(place);
        RunUntil(() => wall.frames[1].Active, 5);
        // Newest first, the reverse of the album, and in full width; a frame without a picture
        // stays hidden.
        Assert.Equal([500, 400], wall.frames.Take(2).Select(frame => frame.Get<MeshRenderer>().Material.Texture.Width));
        Assert.False(wall.frames[2].Active);
    }
}
