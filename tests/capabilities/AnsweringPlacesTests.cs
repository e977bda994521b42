/*
 * Loads one scene for each test and tries whether a place in it answers to what the player does
 * there. Open must come first, since it replaces the list of scenes and Player is looked up in the
 * one that is loaded. Positions for the scripts are worked out from the objects found, mostly in
 * their own space, so that the places can stand anywhere in the scene. Several tests also do the
 * wrong thing first, to show that the place does not answer to that.
 */
namespace HollowHunt.Tests;

/// <summary>Places in the Yard that wait for something that one can do.</summary>
public class AnsweringPlacesTests : SceneTest
{
    static playerController Player => Scenes.FindAll<playerController>().Find(static one => !one.usedByAI);

    static void Open(SceneRecipe scene)
    {
        // Without clearing, index 0 could still be a scene from before.
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(scene);
        Scenes.Load(0);
        Run(.6f);
    }

    [Fact]
    public void Gusts_lift_the_cage_which_waits_until_nobody_stands_below()
    {
        Open(Powers.Recipe);
        var wheel = Scenes.Find<WindWheel>();
        // Both are noted before anything moves: the cage's first position serves as the measure of
        // rest and as the place to stand.
        var (shaft, cage) = (wheel.wheel.Position, wheel.cage.Position);
        // any other power leaves it alone
        Play($"at {shaft.X + 4.2f} 0 {shaft.Z} 270\n wait .3\n key Mouse0\n wait 1");
        Assert.Equal(cage, wheel.cage.Position);

        Play("key RightBracket\n key RightBracket\n key RightBracket\n wait .3\n key Mouse0\n wait .9\n key Mouse0\n wait .9\n key Mouse0\n wait 2");
        Assert.True(wheel.cage.Position.Y > 1.8f, $"{wheel.cage.Position}");
        var powers = Player.Get<otherPowers>();
        // Energy is spent first, so that there is room for the more than 30 that standing at the
        // raised cage must bring back.
        powers.usePowerBar(60);
        float left = powers.getCurrentEnergyAmount();
        Play($"at {cage.X + .5f} 0 {cage.Z} 270\n wait .3");
        Assert.True(powers.getCurrentEnergyAmount() > left + 30, $"{left} {powers.getCurrentEnergyAmount()}");
        Run(14);
        Assert.True(wheel.cage.Position.Y > 1.5f);
        // He has stood below for over 14 seconds and the cage stayed up. Only now, 3 metres aside,
        // may it sink to its first height.
        Play($"at {cage.X + 3} 0 {cage.Z} 270\n wait 12");
        Assert.Equal(cage.Y, wheel.cage.Position.Y, .01f);
    }

    [Fact]
    public void A_duellist_faces_whoever_aims_for_a_moment_and_falls_when_he_is_hit_then()
    {
        Open(FireWeapons.Recipe);
        var duellist = Scenes.Find<Duellist>();
        var place = duellist.Transform.Position;
        // The player stands 9 metres off along X, so a forward X beyond .98 means turned to that
        // line within about 11 degrees. The sign is left out, so facing straight away would count
        // too.
        bool Faces() => MathF.Abs(duellist.Transform.Forward.X) > .98f;

        Play($"at {place.X + 9} 0 {place.Z} 270\n key Alpha1\n wait 1.5\n look {place.X} {place.Y + 1} {place.Z}");
        Assert.False(Faces());
        Play("down Mouse1\n wait .9");
        Assert.True(Faces());
        Play("wait 1");
        Assert.False(Faces());
        // While the aim is held he turns to the player again. The shot waits for that, as it fells
        // him only while he faces.
        RunUntil(Faces, 2);
        Play($"key Mouse0\n wait .3\n up Mouse1\n wait 1");
        Assert.True(duellist.SceneObject.GetBelow<health>().dead);
        Assert.False(Faces());
    }

    [Fact]
    public void An_engine_is_lifted_below_the_hoist_alone_and_falls_where_that_ends()
    {
        Open(HideAndSeek.Recipe);
        var hoist = Scenes.Find<Gantry>().Transform;
        // Given in the hoist's own space, as are the places to stand: 1.9 in front is outside the
        // frame, 1 is within it and 3 is well away.
        var engine = hoist.ToWorldPoint(new(-1.4f, -1, 0));
        var hands = Player.Get<grabObjects>();
        string TakeIt(Vector3 from) => $"at {from.X} 0 {from.Z} 0\n look {engine.X} .4 {engine.Z}\n wait .4\n key Mouse1\n wait 2.4";

        // from outside the frame
        Play(TakeIt(hoist.ToWorldPoint(new(-1.4f, 0, -1.9f))));
        Assert.Null(hands.objectHeld);
        Play(TakeIt(hoist.ToWorldPoint(new(-1.4f, 0, -1))));
        Assert.Equal("Engine", hands.objectHeld?.Name);
        var away = hoist.ToWorldPoint(new(-1.4f, 0, -3));
        Play($"walk {away.X} {away.Z}\n wait .3");
        // Walking out takes the engine from his hands and leaves his strength at the usual 40.
        Assert.Null(hands.objectHeld);
        Assert.Equal(40, hands.strengthAmount);

        // as after loading a game that was saved below it
        hands.strengthAmount = 400;
        var below = hoist.ToWorldPoint(new(-1.4f, 0, -1));
        Play($"at {below.X} 0 {below.Z}\n wait .3\n at {away.X} 0 {away.Z}\n wait .3");
        Assert.Equal(40, hands.strengthAmount);
    }

    [Fact]
    public void Whoever_has_swum_drips_until_he_is_dry_or_stands_at_a_fire()
    {
        Open(Arena.Recipe);
        var states = Player.Get<playerStateSystem>();
        Play("at 7 0 -26 0\n wait 1.5\n at 0 .25 -22 0\n wait .3");
        // Single throws unless exactly one state is active, so no other may run beside "Soaked".
        Assert.True(states.playerStateInfoList.Single(static state => state.stateActive).Name == "Soaked");
        Play("at 7 -.6 -13.5 0\n wait .5\n at 7 0 -8 0\n wait .5");
        Assert.True(states.playerStateInfoList.Single(static state => state.stateActive).Name == "Soaked");
        Play("at -3.4 0 -7.9 180\n wait .3");
        // Here no active state at all is accepted, or only the dry one.
        Assert.DoesNotContain(states.playerStateInfoList, static state => state.stateActive && state.Name != DriesClothes.Dry);
    }

    [Fact]
    public void Whoever_runs_at_a_low_wall_goes_over_it()
    {
        Open(Acrobatics.Recipe);
        // He starts 2.8 to the right of the rightmost hurdle and runs left. Ending beyond it at
        // height 0 rules out that he stands on top.
        var wall = Scenes.FindAll<Hurdle>().MaxBy(static one => one.Transform.Position.X).Transform.Position;
        Play($"at {wall.X + 2.8f} 0 {wall.Z} 270\n wait .3\n down W\n wait 1.2\n up W\n wait .5");
        Assert.True(Player.Transform.Position.X < wall.X - .5f);
        Assert.Equal(0, Player.Transform.Position.Y, .1f);
    }

    [Fact]
    public void Whoever_takes_hold_of_the_sheds_door_draws_it_to_by_hand()
    {
        Open(HideAndSeek.Recipe);
        var leaf = Scenes.Find<movableDoor>().Transform;
        var (frame, opened) = (leaf.Parent, leaf.LocalAngles.Y);
        Vector3 within = frame.ToWorldPoint(new(.7f, 0, .9f)), edge = leaf.ToWorldPoint(new(1, 1.1f, 0));
        Play($"at {within.X} 0 {within.Z} 90\n wait .3\n look {edge.X} {edge.Y} {edge.Z}\n wait .4\n key Mouse1\n wait .6");
        Assert.True(Player.Get<grabObjects>().usingDoor);
        // Taking hold may move the door by less than 12 degrees; the drawing comes only with the
        // mouse.
        Assert.Equal(opened, leaf.LocalAngles.Y, 12f);
        float Draw(int pixels)
        {
            Play($"mouse 0 {pixels} 1.2\n wait .2");
            return Maths.AngleBetween(0, leaf.LocalAngles.Y);
        }

        // The second draw starts where the first one ended. Which direction closes the door is
        // left open: angles of 5 and 90 pass, while 80 and 100 fail, being only 20 apart and
        // neither of them near closed.
        float one = Draw(900), other = Draw(-900);
        Assert.True(MathF.Abs(one - other) > 30 && MathF.Min(one, other) < 25 && MathF.Max(one, other) < 120, $"{one} {other}");
        Play("key Mouse1\n wait .3");
        Assert.False(Player.Get<grabObjects>().usingDoor);
    }
}
