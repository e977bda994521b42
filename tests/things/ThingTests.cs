/*
 * Holds each entry of Things.All to the same rules: its movements and grips must fit its parts,
 * and once dropped it must come to rest on a floor. A second test builds a plain block with
 * Sculpture and looks at the resulting mesh.
 */
namespace HollowHunt.Tests;

public class ThingTests : SceneTest
{
    /// <summary>
    /// Hands over names, so that each thing is a case of its own; the test finds the thing again
    /// with Single, which throws if two share a name.
    /// </summary>
    public static TheoryData<string> Names => [.. Things.All.Select(thing => thing.Name)];

    [Theory, MemberData(nameof(Names))]
    public void A_thing_can_be_held_moves_only_pieces_that_it_has_and_comes_to_rest_on_the_floor(string name)
    {
        var thing = Things.All.Single(t => t.Name == name);
        // Centred half a metre down and one metre high, so its upper side lies at 0, the height
        // that the result is measured against.
        Add(new SceneObject("Floor") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(4, 1, 4) }] });
        var loose = Add(thing.MakeLoose());
        loose.Transform.Position = new(0, 1, 0);

        Assert.All(thing.Movements.SelectMany(movement => movement.Tracks), track => Assert.NotNull(loose.Transform.Find(track.Path)));
        // OfType skips a hand that has no grip.
        Assert.All(new[] { thing.RightHand, thing.LeftHand }.OfType<Grip>(), grip =>
            Assert.Contains(thing.Solid, part => part.Grown(.05f).Contains(grip.Palm)));

        Run(4);
        // Goes through the corners of all solid boxes in world space, so it doesn't matter which
        // way the thing fell.
        float lowest = thing.Solid.Min(part => Corners(part).Min(corner => loose.Transform.ToWorldPoint(corner).Y));
        Assert.InRange(lowest, -.008f, .01f);
        Assert.True(loose.Get<Body>().Velocity.Length() < .1f);
    }

    static IEnumerable<Vector3> Corners(Box box) =>
        from x in new[] { box.Min.X, box.Max.X } from y in new[] { box.Min.Y, box.Max.Y } from z in new[] { box.Min.Z, box.Max.Z } select new Vector3(x, y, z);

    [Fact]
    public void Flat_sides_of_a_cut_block_need_few_corners_and_face_straight_ahead()
    {
        Sculpture block = new() { Scale = .3f, Crisp = true, Levels = 1 };
        block.Add(new Clay(Color.White) { Blend = .001f }, Shape.Block(default, new(.2f, .1f, .1f), .004f));

        var mesh = block.Build()[0];

        Assert.InRange(mesh.Positions.Length, 8, 1500);
        // Takes only corners of the upper side that keep clear of its edges, where the rounding
        // would tilt the normals.
        var above = Enumerable.Range(0, mesh.Positions.Length)
            .Where(i => mesh.Positions[i].Y > .0499f && MathF.Abs(mesh.Positions[i].X) < .09f && MathF.Abs(mesh.Positions[i].Z) < .04f);
        Assert.All(above, i => Assert.True(mesh.Normals[i].Y > .99f));
    }
}
