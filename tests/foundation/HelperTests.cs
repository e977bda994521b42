/*
 * Checks the static helpers of Qorvel_Utils: loading scenes, the speed of a throw, holding a
 * vector's length, and questions about a character. The scene tests fill the build list, load, and
 * run one frame, because the change shows only after it. The others compare returned values, with
 * most weight on odd input such as equal points, a zero vector or a character without the parts
 * asked for.
 */
namespace HollowHunt.Tests;

public class HelperTests : SceneTest
{
    static void LoadScene(int index, string screenName = "Loading Screen Scene") =>
        Qorvel_Utils.loadScene(index, true, 1, "SceneToLoadAsync", true, true, screenName);

    /// <summary>
    /// The last scene in the list is number 2. If it bears the given name it opens, and the wanted
    /// number waits in the preferences, even if that is 0. With another name the wanted scene opens
    /// directly and nothing is stored, which reads as -1.
    /// </summary>
    [Theory]
    [InlineData(0, "Loading Screen Scene", 2, 0)]
    [InlineData(1, "Loading Screen Scene", 2, 1)]
    [InlineData(1, "Another", 1, -1)]
    public void A_scene_is_reached_through_the_loading_screen_if_that_is_what_the_last_scene_is(int wanted, string screenName, int loaded, int stored)
    {
        Scenes.BuildList.AddRange([new("Menu", () => []), new("Cellar", () => []), new("Loading Screen Scene", () => [])]);
        LoadScene(wanted, screenName);
        RunFrame();
        Assert.Equal((loaded, stored), (Scenes.Current.Index, Preferences.GetInt("SceneToLoadAsync", -1)));
    }

    [Fact]
    public void For_an_unknown_scene_no_loading_screen_opens()
    {
        // Of two scenes, 7 is past the end and -1 before the start. The current index stays -1, as
        // no scene of the list was opened.
        Scenes.BuildList.AddRange([new("Menu", () => []), new("Loading Screen Scene", () => [])]);
        LoadScene(7);
        LoadScene(-1);
        RunFrame();
        Assert.Equal((-1, false), (Scenes.Current.Index, Preferences.Has("SceneToLoadAsync")));
        AssertLogged("There is no scene 7");
    }

    [Fact]
    public void What_is_thrown_reaches_its_target()
    {
        var view = Add(new("View")).Transform;
        Vector3 from = new(0, 1, 0), to = new(3, 5, 20);
        var speed = Qorvel_Utils.getParableSpeed(view, true, false, from, to, default, 0);
        // The throw takes the distance divided by 20: here the square root of 9 + 16 + 400, about
        // 20.6, so about 1.03 seconds. Start, speed and gravity over that time must end at the
        // target.
        float time = Vector3.Distance(from, to) / 20;
        Assert.True(Vector3.Distance(from + speed * time + Physics.Gravity * time * time / 2, to) < .001f);

        // Equal points give a flight time of 0, which must not end in a division by zero.
        Assert.Equal(Vector3.Zero, Qorvel_Utils.getParableSpeed(view, true, false, from, from, default, 0));
        // With the first switch off there is no target, and the answer is -1 on each axis.
        Assert.Equal(-Vector3.One, Qorvel_Utils.getParableSpeed(view, false, false, from, to, default, 0));
    }

    /// <summary>
    /// The limits are 2 and 1. Length 5 shrinks by 2/5 and length .5 doubles; zero has no direction
    /// and stays, and 1, 1 is about 1.41 long and stays too.
    /// </summary>
    [Theory]
    [InlineData(3, 4, 1.2f, 1.6f)]
    [InlineData(.3f, .4f, .6f, .8f)]
    [InlineData(0, 0, 0, 0)]
    [InlineData(1, 1, 1, 1)]
    public void A_vector_is_held_between_two_lengths(float x, float y, float clampedX, float clampedY) =>
        Assert.True(Qorvel_Utils.ClampMagnitude(new(x, y, 0), 2, 1).Same(new(clampedX, clampedY, 0)));

    [Fact]
    public void Whoever_lacks_a_part_answers_as_if_nothing_was_asked()
    {
        // No character at all, an object without any of the kit's parts, and a character without
        // money, inventory or weapons.
        foreach (var character in (SceneObject[])[null, new("Chair"), KitCharacter.Make().Transform.Children[0].SceneObject])
        {
            Assert.Equal(-1, Qorvel_Utils.getStateValueByName("Money", character));
            Assert.Equal(-1, Qorvel_Utils.getInventoryObjectAmountByName("Lamp", character));
            Assert.Equal("", Qorvel_Utils.getCurrentPlayersModeName(character?.Transform));
            Assert.True(Qorvel_Utils.checkIfObjectCanBePlaced(character, character));
            Assert.Equal("", Qorvel_Utils.getCharacterFactionName(character));
            // These return nothing; it is enough that they don't throw.
            Qorvel_Utils.useObjectExternally(character, character);
            Qorvel_Utils.drawOrHolsterWeapon(character, true, "", false);
        }
    }
}
