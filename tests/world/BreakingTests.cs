/*
 * Tests how things break in the Crafting scene: a crate struck while held, a crate thrown down,
 * and a drum that explodes beside a loose box. The constructor makes that recipe the whole build
 * list, loads it and lets it run for .6 before the test body picks its objects from the scene.
 */
namespace HollowHunt.Tests;

public class BreakingTests : SceneTest
{
    public BreakingTests()
    {
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(Crafting.Recipe);
        Scenes.Load(0);
        Run(.6f);
    }

    [Fact]
    public void A_crate_that_is_struck_in_somebodys_hands_breaks_there_and_leaves_what_it_held()
    {
        var player = Scenes.Find<GuidedTour>().Get<playerComponentsManager>();
        var crate = Scenes.FindAll<crate>().MaxBy(one => one.Transform.Position.Y);
        player.mainGrabObjects.grabPhysicalObjectExternally(crate.SceneObject);
        Run(1.5f);
        Assert.Equal(crate.SceneObject, player.mainGrabObjects.objectHeld);
        // Counted after the grab, so that what the crate releases is the one thing expected to add
        // to it.
        int before = Scenes.FindAll<pickUpObject>().Count;
        var place = crate.Transform.Position;

        applyDamage.Hurt(crate.SceneObject, new(50, Vector3.UnitZ, place));
        // A break asked for on top of the blow: one more pickup and one child with a "Piece" show
        // that contents and fragments come out once.
        crate.breakCrate();
        Run(1);

        player.mainGrabObjects.grabPhysicalObjectExternally(crate.SceneObject);
        Assert.Null(player.mainGrabObjects.objectHeld);
        Assert.Equal(before + 1, Scenes.FindAll<pickUpObject>().Count);
        Assert.Equal(1, crate.Transform.Children.Count(part => part.Find("Piece") != null));
        Assert.True(Vector3.Distance(place, crate.Transform.Position) < .1f, $"{place} {crate.Transform.Position}");
        RunUntil(() => crate == null, 12);
    }

    [Fact]
    public void A_crate_that_is_thrown_down_breaks()
    {
        var crate = Scenes.FindAll<crate>().MaxBy(one => one.Transform.Position.Y);
        crate.Transform.Position += new Vector3(0, 1, -2);
        crate.Get<Body>().Velocity = new(0, -9, 0);
        RunUntil(() => crate.broken, 1);
    }

    [Fact]
    public void A_drum_throws_what_stands_beside_it_no_farther_than_a_blast_would()
    {
        var drum = Scenes.Find<explosiveBarrel>();
        Body box = new() { Mass = 12 };
        Add(new("Box") { Position = drum.Transform.Position + new Vector3(1, 0, 0), Parts = [new BoxCollider { Size = new(.5f) }, box] });
        RunFrame();

        drum.explodeBarrel();
        RunFrame();
        // The lower bound shows that the push reached the box 1 away, the upper one caps its
        // speed.
        Assert.InRange(box.Velocity.Length(), 2, 12);
    }
}
