/*
 * Plays the first errand in the complete yard, from taking it on to closing the tutorial window
 * that follows. Play runs small scripts of positions, waits, keys and clicks, and the tests then
 * look at the player's state or at the layout of the button.
 */
namespace HollowHunt.Tests;

public class TutorialWindowTests : SceneTest
{
    /// <summary>With the mouse, and by a step back.</summary>
    [Theory, InlineData("click \"Go on\"\n wait .7\n click \"All right\""), InlineData("key Escape")]
    public void Whoever_takes_his_first_errand_reads_what_it_is_about_and_goes_on(string read)
    {
        foreach (var part in Yard.Build(new Missions(), new Guide())) Add(part);
        Run(1);
        var who = Scenes.Find<GuidedTour>().Get<playerController>();
        Play("at -6.6 0 8 270\n wait 1\n key E\n wait 1\n click \"Take it on\"\n wait .5\n key Escape\n wait 1.2");
        // Makes sure the window really is open; otherwise the last check would pass without
        // anything having been closed.
        Assert.True(who.playerMenuActive);
        Play(read + "\n wait 1");
        Assert.True(!who.playerMenuActive && who.canMove, $"{who.Claims}");
    }

    [Fact]
    public void The_key_on_a_button_leaves_room_for_its_words_in_german_too()
    {
        Add(Languages.Make());
        foreach (var part in Yard.Build(new Missions(), new Guide())) Add(part);
        Run(1);
        Languages.Choose(1);
        Play("at -6.6 0 8 270\n wait 1\n key E\n wait 1\n click \"Übernehmen\"\n wait .5\n key Escape\n wait 1.2\n click \"Weiter\"\n wait .7");
        var button = Scenes.Find<PressedByUse>();
        var words = button.GetBelow<Label>();
        Assert.Equal("In Ordnung", words.Shown);
        Span<Vector3> text = stackalloc Vector3[4], key = stackalloc Vector3[4];
        words.Get<Pane>().GetCorners(text);
        button.GetBelow<KeyOf>().Get<Pane>().GetCorners(key);
        // Corners 0 and 3 lie on opposite sides, so this is the ratio of the label's width on the
        // screen to its own units. Measure gives those units too and has to be scaled before it is
        // compared with corners.
        float scale = (text[3].X - text[0].X) / words.Get<Pane>().Rect.Width;
        // The right end of centred words is their middle plus half their width. It must stay at
        // least 5 units left of the key's picture.
        Assert.InRange(words.Get<Pane>().Middle.X + words.Measure().X / 2 * scale, 0, key[0].X - 5 * scale);
        Assert.InRange(words.Measure().X, 0, words.Get<Pane>().Rect.Width);
    }
}
