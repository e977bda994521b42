/*
 * Plays the scene "Fist fight" as it is built, and checks that a bar and a number appear with a
 * blow and fade once the fighting stops.
 */
namespace HollowHunt.Tests;

public class SeenHarmTests : SceneTest
{
    [Fact]
    public void A_bar_and_a_number_show_who_was_hit_and_go_again()
    {
        Scenes.BuildList.AddRange(SceneList.All);
        Scenes.Load("Fist fight");
        Run(.1f);
        Assert.Empty(Seen<Label>());

        // the first blow has landed, and the next is on its way
        RunUntil(() => Seen<Slider>().Any());
        Assert.True(Seen<Slider>().Single().Value < 100);
        Assert.Contains(Seen<Label>(), label => float.TryParse(label.Text, out float harm) && harm > 0);

        // Without this a new blow would bring bar and number back during the wait.
        foreach (var fighter in Scenes.FindAll<closeCombatSystem>()) fighter.Enabled = false;
        Scenes.FindObject("Turns").Active = false;
        Run(6);
        Assert.Empty(Seen<Label>());
        Assert.Empty(Seen<Slider>());
    }

    /// <summary>
    /// A part counts as seen when the nearest CanvasGroup above it is more than .2 opaque; one
    /// without a group isn't counted.
    /// </summary>
    static IEnumerable<T> Seen<T>() where T : Component =>
        Scenes.FindObject("Told").GetAllBelow<T>().Where(part => part.SceneObject.GetAbove<CanvasGroup>() is { Opacity: > .2f });
}
