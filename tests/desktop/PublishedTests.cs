/*
 * Publishes the desktop project into a folder of the test and looks at the libraries, notices and
 * fonts in it. A second test finds out which font file was taken by measuring the same words in
 * each.
 */
using System.Diagnostics;

namespace HollowHunt.Tests;

/// <summary>The folder that somebody without an SDK is given.</summary>
public class PublishedTests : SceneTest
{
    [Fact]
    public void A_published_game_brings_its_fonts_and_a_notice_for_each_library()
    {
        string game = Path.Combine(UserFolders.Data, "game"), project = Path.GetFullPath("../../../../desktop", AppContext.BaseDirectory);
        // Publishing doesn't build, so a Release build has to be there already.
        using var publishing = Process.Start(new ProcessStartInfo("dotnet", ["publish", project, "-c", "Release", "--no-build", "-m:1", "-o", game])
        {
            RedirectStandardOutput = true
        });
        // Read to the end before waiting, because a full pipe would hold up the publishing.
        string told = publishing.StandardOutput.ReadToEnd();
        publishing.WaitForExit();
        Assert.True(publishing.ExitCode == 0, told);

        string[] own = ["Content", "Engine", "Game", "HollowHunt", "Kit"];
        var libraries = Directory.GetFiles(game, "*.dll").Select(Path.GetFileNameWithoutExtension).Except(own).Select(name => name.ToLowerInvariant());
        // The name is the third part from the end: notices/raylib-cs/x/y gives raylib-cs. A notice
        // at another depth would be taken for another library.
        var noticed = Directory.GetFiles(Path.Combine(game, "notices"), "*", SearchOption.AllDirectories).Select(file => file.Split('/')[^3]);
        // Without this, an empty list of libraries would pass the next check.
        Assert.Contains("raylib-cs", libraries);
        Assert.Empty(libraries.Except(noticed));

        string fonts = Path.Combine(game, Path.GetFileName(Font.Delivered));
        Assert.All([Look.Titles, Look.Texts, Look.Texts.Bold, Font.Standard], font => Assert.True(File.Exists(Path.Combine(fonts, font.Name)), font.Name));
    }

    [Fact]
    public void Fonts_beside_the_game_are_taken_before_the_systems()
    {
        float Width(string font) => new Label { Text = "It hears you breathe", Font = Font.Find(font) }.Measure().X;

        Font.Delivered = Path.Combine(UserFolders.Data, "fonts");
        Directory.CreateDirectory(Font.Delivered);
        const string system = "/usr/share/fonts/truetype/";
        // One font under the name of another: if Lato-Regular measures like DejaVuSans, it came
        // from this folder.
        File.Copy(system + "dejavu/DejaVuSans.ttf", Path.Combine(Font.Delivered, "Lato-Regular.ttf"));
        Assert.Equal(Width("DejaVuSans.ttf"), Width("Lato-Regular.ttf"));
        // Lato-Bold is not in the folder, so it has to be looked for elsewhere.
        Assert.NotEqual(Width("DejaVuSans.ttf"), Width("Lato-Bold.ttf"));
    }
}
