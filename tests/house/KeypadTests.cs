/*
 * Plays through the vault's keypad and its hack panel by clicks, arrow keys, digits and menu
 * selection. Begin has to run first: it fills the shared fields, notes where the camera hangs and
 * leaves the visitor at the pad with the view below it. StartHack then carries the view on to the
 * hack panel. AssertFree compares the camera's parent with the one noted in Begin, so it tells
 * nothing without it.
 */
namespace HollowHunt.Tests;

/// <summary>The keypad of the vault, and the panel for those who don't know its number.</summary>
public class KeypadTests : HouseTest
{
    /// <summary>
    /// Indexed by the numbers in hack.order: 0 is left, 1 right, 2 up and 3 down. Reordering the
    /// keys would make right answers wrong.
    /// </summary>
    static readonly KeyCode[] arrows = [KeyCode.LeftArrow, KeyCode.RightArrow, KeyCode.UpArrow, KeyCode.DownArrow];

    accessTerminal pad;
    hackTerminal hack;
    Transform eyes, home;

    void Begin()
    {
        Visit(new Vault());
        pad = Scenes.Find<accessTerminal>();
        hack = Scenes.Find<hackTerminal>();
        Place(visitor, -3.1f);
        eyes = Hub.mainPlayerCamera.getMainCamera().Transform;
        // Must be read before the pad is used, for using it hangs the camera below the pad and the
        // old parent would be lost.
        home = eyes.Parent;
        Use(pad.SceneObject);
        Run(1);
        Assert.True(visitor.usingDevice && eyes.IsBelow(pad.Transform));
    }

    void Place(playerController who, float z)
    {
        who.Transform.Position = new(-4.7f, House.Storey + .05f, pad.Transform.Position.Z);
        Run(.6f);
    }

    void StartHack()
    {
        pad.hackActiveButton.Get<Button>().Click();
        RunUntil(() => hack.checkHackState, 2);
        Run(.6f);
        Assert.True(eyes.IsBelow(hack.Transform));
    }

    void AssertFree(playerController who)
    {
        Run(1.5f);
        Assert.Equal((home, false, false), (eyes.Parent, who.usingDevice, pad.usingDevice));
    }

    [Fact]
    public void Whoever_repeats_the_directions_opens_the_door()
    {
        Begin();
        StartHack();
        // Loops over a copy, so a change to hack.order during the taps can't break the loop.
        foreach (int direction in hack.order.ToArray())
        {
            Tap(arrows[direction]);
            Run(.1f);
        }
        Assert.True(hack.hacked && pad.unlocked);
        Run(3);
        AssertFree(visitor);
        Assert.False(Scenes.FindAll<doorSystem>().Single(d => d.hologramDoorManager != null).locked);
        RunUntil(() => !hack.SceneObject.Active, 8);
    }

    [Theory, InlineData("wrong"), InlineData("late"), InlineData("left"), InlineData("dead"), InlineData("gone")]
    public void However_a_hack_ends_the_view_comes_back(string how)
    {
        Begin();
        StartHack();
        // The next direction, wrapped by the remainder, differs from the right one whatever that
        // is: 1 gives 2, and 3 gives 0.
        if (how == "wrong") Tap(arrows[(hack.order[0] + 1) % 4]);
        else if (how == "late") Run(11);
        else if (how == "left") Tap(KeyCode.E);
        else if (how == "dead") applyDamage.killCharacter(visitor.SceneObject);
        else pad.SceneObject.Destroy();
        // A failed hack leads back to the pad, not out of it, so the camera still hangs below the
        // pad. A second hack is begun and left with E, which brings these two cases to the same
        // final check as the others.
        if (how is "wrong" or "late")
        {
            Run(2);
            Assert.True(!pad.unlocked && eyes.Parent.Parent == pad.Transform);
            // one may try again once the bar of time is empty
            RunUntil(() => hack.CanBegin, 8);
            StartHack();
            Tap(KeyCode.E);
        }
        AssertFree(visitor);
    }

    [Fact]
    public void A_menu_that_lies_over_a_hack_takes_the_arrow_keys()
    {
        gameManager game = new();
        Add(new("Game") { game });
        Begin();
        StartHack();
        game.setGamePauseState(true);
        Tap(arrows[(hack.order[0] + 1) % 4]);
        Run(1);
        Assert.True(hack.checkHackState && hack.timeSlider.Value < 20);
        game.setGamePauseState(false);
        Tap(arrows[hack.order[0]]);
        // The index goes from 0 to 1 with this one right key, so the wrong arrow tapped under the
        // menu was neither counted nor punished.
        Assert.Equal(1, hack.currentButtonIndex);
    }

    [Fact]
    public void Two_who_want_it_take_turns()
    {
        Begin();
        var other = Enter(new(-4.7f, House.Storey + .05f, pad.Transform.Position.Z + .6f));
        Run(1);
        // Asks for a pad that is already held. The request has to fail without disturbing the
        // holder, whose digit must still arrive.
        other.Get<usingDevicesSystem>().useCurrentDevice(pad.SceneObject);
        Run(.5f);
        Assert.Equal((true, false), (visitor.usingDevice, other.usingDevice));
        Tap(KeyCode.Alpha4);
        Assert.Equal("4", pad.currectCode.Text);

        visitor.Get<usingDevicesSystem>().useDevice();
        AssertFree(visitor);
        other.Get<usingDevicesSystem>().useCurrentDevice(pad.SceneObject);
        Run(1);
        Assert.Equal((false, true), (visitor.usingDevice, other.usingDevice));
    }

    /// <summary>Without a mouse or digits: the selection goes from key to key.</summary>
    [Fact]
    public void A_gamepad_alone_enters_the_number()
    {
        Begin();
        foreach (char digit in Vault.Code)
        {
            var key = pad.keysList.Single(k => k.Name == digit.ToString()).SceneObject;
            // Goes one key at a time towards the wanted one. A selection that gets stuck fails
            // after 12 taps instead of looping forever.
            for (int steps = 0; Interface.Selected != key; steps++)
            {
                Assert.True(steps < 12, $"no way to {digit}");
                var way = key.Get<Pane>().AnchoredPosition - Interface.Selected.Get<Pane>().AnchoredPosition;
                // Rows come before columns: a way of (30, 60) gives the up arrow, and once the
                // height differs by 10 or less, (30, 0) gives the right one.
                Tap(MathF.Abs(way.Y) > 10 ? way.Y > 0 ? KeyCode.UpArrow : KeyCode.DownArrow : way.X > 0 ? KeyCode.RightArrow : KeyCode.LeftArrow);
            }
            Tap(KeyCode.Return);
        }
        Assert.True(pad.unlocked);
    }
}
