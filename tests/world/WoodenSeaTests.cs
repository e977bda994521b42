/*
 * Plays the ship exhibit with its storm, which starts when the gull is taken and ends when the
 * gull reaches the nest or the bell is struck three times. Board builds the yard and performs the
 * theft; the calm test builds the same yard without it.
 */
namespace HollowHunt.Tests;

public class WoodenSeaTests : SceneTest
{
    static StageShip Ship => Scenes.Find<StageShip>();

    void Board()
    {
        foreach (var part in Yard.Build(new WoodenSea(), new WallWalking(), new HollowHunt.Carrying())) Add(part);
        Run(1);
        Play("at -2 0 10.5 -90\nwait .3\nwalk -9.5 10.5\nwalk -10.5 7.9\nlook -11 1.8 6.8\nwait .3\nkey Mouse1\nwait 1");
    }

    [Fact]
    public void Whoever_takes_the_gull_has_a_storm_until_it_is_at_the_bow()
    {
        Board();
        Assert.True(Ship.IsInStorm);
        Run(1);
        Assert.InRange(Vector3.Angle(Ship.deck.Up, Vector3.UnitY), 5, 13);
        // whoever stands on the deck leans with it
        var who = Qorvel_Utils.findMainPlayerOnScene();
        Assert.InRange(Vector3.Angle(who.Transform.Up, Ship.deck.Up), 0, 6);

        // Set down just above the nest instead of being carried there.
        Ship.gull.Transform.Position = Ship.nest.Position + Vector3.UnitY * .4f;
        Run(4);
        Assert.False(Ship.IsInStorm);
        Assert.True(Ship.flag.Active && Ship.deck.Up.Same(Vector3.UnitY));
        Run(12);
        // Once the storm is over the gull returns to its stow, and the barrels are held fast
        // again.
        Assert.InRange(Vector3.Distance(Ship.gull.Transform.Position, Ship.stows.customTransform.Position), 0, 1);
        Assert.All(Ship.barrels, barrel => Assert.True(barrel.Get<Body>().IsKinematic));
    }

    [Fact]
    public void Three_strokes_of_the_bell_end_it_and_two_dont()
    {
        Board();
        Run(6);
        for (int i = 0; i < 2; i++) Ship.Ring();
        // The pause separates the two strokes from the three that follow.
        Run(3);
        Assert.True(Ship.IsInStorm);
        for (int i = 0; i < 3; i++) Ship.Ring();
        Run(2);
        Assert.False(Ship.IsInStorm);
        Assert.True(Ship.deck.Up.Same(Vector3.UnitY));
    }

    [Fact]
    public void In_a_calm_the_bell_only_rings()
    {
        foreach (var part in Yard.Build(new WoodenSea(), new WallWalking(), new HollowHunt.Carrying())) Add(part);
        Run(1);
        Vector3[] lashed = [.. Ship.barrels.Select(barrel => barrel.Transform.Position)];
        Play("at -7.2 0 12.2 0\nlook -6.9 1.4 12.2\nwait .4\nkey E\nwait .4\nkey E\nwait .4\nkey E\nwait 1");
        // Three strokes, enough to end a storm, must not shift a barrel at all; the positions are
        // compared exactly.
        Assert.Equal(lashed, Ship.barrels.Select(barrel => barrel.Transform.Position));
    }
}
