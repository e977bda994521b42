/*
 * Checks where ropes and balance lines end once an anchor has looked for surfaces around it, and
 * that a character can use them. The first two tests build bare slabs and an anchor that acts on
 * start, then compare the end points with the slabs' faces. The other two build a yard, clone an
 * arrow to where it would have stuck, call Lay on its reel and lead the character there with a
 * script.
 */
namespace HollowHunt.Tests;

/// <summary>Ropes and beams that are put up during the game.</summary>
public class AnchorsTests : SceneTest
{
    /// <summary>
    /// Layer 0 is the one that the anchors' raycastLayermask of 1 selects; on another layer the
    /// rays would miss the slab.
    /// </summary>
    void Slab(Vector3 center, Vector3 size) => Add(new("Slab") { Position = center, Layer = 0, Parts = [new BoxCollider { Size = size }] });

    [Theory]
    // over a floor; so low that it hangs from the ceiling; over nothing
    [InlineData(10, 30, 10, .5f), InlineData(2, 6, 6, .5f), InlineData(25, 60, 25, 5.5f)]
    public void A_rope_hangs_down_to_the_ground_or_as_far_as_it_reaches(float high, float ceiling, float top, float bottom)
    {
        // The floor's upper face lies at 0 and the ceiling's lower face at the given height. An
        // anchor at 2 under a ceiling at 6 moves its top up to 6, and the bottom stays .5 above
        // the floor. From 25 the floor is out of the 20 m reach, so the bottom is 25 - 20 + .5 =
        // 5.5.
        Slab(new(0, -.5f, 0), new(20, 1, 20));
        Slab(new(0, ceiling + .5f, 0), new(20, 1, 20));
        SceneObject upper = new("Top"), lower = new("Bottom"), pivot = new("Rope");
        climbRopeTriggerSystem rope = new() { topTransform = upper.Transform, bottomTransform = lower.Transform };
        portableClimbRopeTriggerSystem anchor = new()
        {
            useDownRaycastDirection = true, raycastLayermask = 1, maxRaycastDistance = 20, activateOnStart = true, mainClimbRopeTriggerSystem = rope,
            ropePivotTransform = pivot.Transform
        };
        Add(new("Anchor") { Position = new(0, high, 0), Parts = [anchor, rope, upper, lower, pivot] });
        RunFrame();
        Assert.Equal(top, upper.Transform.Position.Y, .01f);
        Assert.Equal(bottom, lower.Transform.Position.Y, .01f);
        // what is seen begins above and ends in the ground
        Assert.Equal(top, pivot.Transform.Position.Y, .01f);
        // The visible rope is longer than the climb. From 10 down to .5 it measures (9.5 + .5) *
        // 1.01 + .5 = 10.6, which sinks its end into the floor.
        Assert.Equal((top - bottom + .5f) * 1.01f + .5f, pivot.Transform.LocalScale.Z, .01f);
        Assert.True(pivot.Transform.Forward.Y < -.99f);
    }

    /// <summary>
    /// The walls reach from -4 to 4 along X. The first case stands at 0 between them, the second at
    /// 39, where no wall is found and the anchor destroys itself.
    /// </summary>
    [Theory, InlineData(1, true), InlineData(40, false)]
    public void A_line_leaves_its_wall_at_a_right_angle_and_ends_at_the_next(float farthest, bool finds)
    {
        Slab(new(0, 5, 1.5f), new(8, 10, 1));
        Slab(new(0, 5, -9.5f), new(8, 10, 1));
        SceneObject from = new("Beginning"), to = new("End"), pivot = new("Line");
        portableWalkOnBalanceTriggerSystem anchor = new()
        {
            raycastLayermask = 1, maxRaycastDistance = 20, activateOnStart = true, checkSurfaceLayer = true, raycastRadius = 1.2f,
            destroyObjectIfSurfaceNotFound = true, checkSurfaceInclination = true, minSurfaceInclination = 50, pivotTransform = pivot.Transform,
            startTransform = from.Transform, endTransform = to.Transform
        };
        SceneObject thing = new("Anchor") { Position = new(farthest - 1, 4, 0), Angles = new(0, 20, 0), Parts = [anchor, from, to, pivot] };
        Add(thing);
        Run(.1f);
        Assert.Equal(finds, !thing.IsDestroyed);
        if (!finds) return;

        // The near wall's face is at 1 and the line starts .1 before it; the far face is at -9.
        // Equal X at both ends proves the right angle, although the anchor itself is turned by 20
        // degrees.
        Assert.Equal(.9f, from.Transform.Position.Z, .01f);
        Assert.Equal(-9, to.Transform.Position.Z, .01f);
        Assert.Equal(from.Transform.Position.X, to.Transform.Position.X, .01f);
    }

    [Fact]
    public void An_arrow_that_sticks_in_a_beam_leaves_a_rope_that_one_can_climb()
    {
        foreach (var thing in Yard.Build(new Archery(), new Ropes(), new Balancing())) Add(thing);
        Run(1);
        var who = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        var corner = Scenes.FindAll<CornerMark>().Find(mark => mark.exhibit is Archery).Transform;
        // before the tower with the beam
        var at = corner.ToWorldPoint(new(5.2f, 0, 9.2f));
        // The invariant culture keeps the decimal point. With a decimal comma the script's numbers
        // would be written differently on some machines.
        Play(string.Create(System.Globalization.CultureInfo.InvariantCulture, $"at {at.X} {at.Y} {at.Z} {corner.Angles.Y}\n wait .4"));
        Assert.NotNull(who.Get<bowSystem>());
        // Counted beforehand, because the yard with Ropes may hold ropes of its own.
        var reel = Scenes.FindAll<climbRopeTriggerSystem>().Count;
        var beam = corner.ToWorldPoint(new(5.2f, 6.85f, 12));
        SceneObject arrow = Bows.Kinds[3].Flying.Clone(beam - new Vector3(0, .1f, 0), Quaternion.Look(Vector3.UnitY));
        arrow.Get<ArrowLines.Reel>().Lay(Scenes.FindAll<BoxCollider>()[0].SceneObject);
        Run(.2f);
        Assert.Equal(reel + 1, Scenes.FindAll<climbRopeTriggerSystem>().Count);
        // W stays down after this script, so the 3 s that follow are spent climbing.
        Play("down W\n wait 2.2");
        Assert.True(who.IsHeldBy(who.Get<climbRopeSystem>()), $"is at {corner.ToLocalPoint(who.Transform.Position)}");
        Run(3);
        Assert.True(who.Transform.Position.Y > 2.5f);
    }

    [Fact]
    public void A_line_from_an_arrow_is_walked_from_tower_to_tower()
    {
        foreach (var thing in Yard.Build(new Archery(), new Balancing())) Add(thing);
        Run(1);
        var who = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        var corner = Scenes.FindAll<CornerMark>().Find(mark => mark.exhibit is Archery).Transform;
        var at = corner.ToWorldPoint(new(5.9f, 4.45f, 14.6f));
        Play(string.Create(System.Globalization.CultureInfo.InvariantCulture, $"at {at.X} {at.Y} {at.Z} {corner.Angles.Y}\n wait .4"));
        var arrow = Bows.Kinds[4].Flying.Clone(corner.ToWorldPoint(new(5.9f, 4.25f, 20.9f)), corner.Rotation);
        arrow.Get<ArrowLines.Reel>().Lay(Scenes.FindAll<BoxCollider>()[0].SceneObject);
        Run(.2f);
        Assert.Single(Scenes.FindAll<portableWalkOnBalanceTriggerSystem>());
        Play("key W 4");
        var place = corner.ToLocalPoint(who.Transform.Position);
        // He set out at 14.6 and the arrow sticks at 20.9, so past 17 he has to be on the line
        // itself.
        Assert.True(who.IsHeld && place.Z > 17, $"is at {place}");
        // it ends at a wall, with nothing to step onto
        Play("key W 4");
        Assert.True(who.IsHeld);
    }
}
