/*
 * Checks that pages over the game replace one another, that keys and tabs turn through them, and
 * that Escape leads out of them or pauses a talk or a flight. The first two tests build the yard
 * with the parts whose pages they need, and the third loads whole scenes and plays a script. The
 * last stands apart: it checks that a delegate bound to a component is bound to the copy once its
 * object is cloned.
 */
namespace HollowHunt.Tests;

public class OneMenuTests : SceneTest
{
    /// <summary>Whoever presses the key of another page is there at once, and one step back leads into the game.</summary>
    [Fact]
    public void Each_page_closes_the_one_before()
    {
        foreach (var part in Yard.Build(new HollowHunt.Belongings(), new FireWeapons(), new Crafting(), new SavedGames())) Add(part);
        Run(.5f);
        var menus = Scenes.Find<menuPause>();
        // No key comes twice in a row, because a second press would close its page instead of
        // changing to another.
        foreach (var key in (KeyCode[])[KeyCode.I, KeyCode.Insert, KeyCode.F5, KeyCode.I, KeyCode.F5, KeyCode.Insert])
        {
            Tap(key);
            Assert.Single(menus.ingameMenuInfoList, menu => menu.menuOpened);
            Assert.Equal(1, menus.Get<BehindMenus>().pages - menus.Get<BehindMenus>().dusks);
        }
        Tap(KeyCode.Escape);
        Run(.3f);
        Assert.Equal((false, 0), (menus.playerMenuActive, menus.Get<BehindMenus>().pages));
    }

    [Fact]
    public void Two_keys_turn_through_the_pages_that_lie_beside_one_another()
    {
        foreach (var part in Yard.Build(new HollowHunt.Belongings(), new Crafting(), new Mapping(), new HollowHunt.Missions())) Add(part);
        Run(.5f);
        var menus = Scenes.Find<menuPause>();
        string Turn(KeyCode key)
        {
            Tap(key);
            return Assert.Single(menus.ingameMenuInfoList, menu => menu.menuOpened).Name;
        }
        string bag = Turn(KeyCode.I);
        string[] all = [bag, Turn(KeyCode.E), Turn(KeyCode.E), Turn(KeyCode.E), Turn(KeyCode.E)];
        Assert.Equal(["Inventory Manager", "Map System", "Missions", "Skills", "Crafting System Menu"], all);
        // The row of pages is a ring: E on the last leads to the first, and Q from there back to
        // the last. The two calls depend on being made in this order.
        Assert.Equal((bag, all[4]), (Turn(KeyCode.E), Turn(KeyCode.Q)));
        Play("click \"Map\"");
        Run(.1f);
        Assert.Equal(all[1], Assert.Single(menus.ingameMenuInfoList, menu => menu.menuOpened).Name);
        Tap(KeyCode.Escape);
        Assert.Equal((false, While.World), (menus.playerMenuActive, menus.playerInput.Now & While.World));
    }

    [Theory, InlineData("Missions", "at -5.8 0 14 270"), InlineData("Photography", "at 3.4 0 -2.2 0")]
    public void Escape_pauses_a_talk_and_a_flight_which_end_by_a_held_key(string scene, string before)
    {
        Scenes.BuildList.AddRange(SceneList.All);
        Scenes.Load(scene);
        Run(1);
        Play(before + "\nwait 1.5\nkey E\nwait 1.5\nkey Escape\nwait .3");
        var who = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        Assert.Equal((0, false), (Time.Scale, who.canPlayerMove()));
        // The second Escape only ends the pause. Backspace held for .2 is too short to end the
        // talk or the flight, as the next assertion shows, and .7 is enough.
        Play("key Escape\nwait .5\nkey Backspace .2\nwait 1");
        Assert.Equal((1, false), (Time.Scale, who.canPlayerMove()));
        Play("key Backspace .7\nwait 1.5");
        Assert.True(who.canPlayerMove());
    }

    sealed class Says : Behaviour
    {
        public Func<float, string> Words;
        public string Own(float share) => $"{Name} {share}";
    }

    [Fact]
    public void A_copy_says_what_the_original_says()
    {
        Says says = new();
        SceneObject ann = new("Ann") { says };
        // The delegate is bound to Ann's component. If the clone took it over as it is, Bob would
        // answer "Ann 1".
        says.Words = says.Own;
        Add(ann);
        var copy = ann.Clone();
        copy.Name = "Bob";
        Assert.Equal("Bob 1", copy.Get<Says>().Words(1));
    }
}
