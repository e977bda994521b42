/*
 * Tests bodies modelled from clay on a skeleton: how a named shape changes them by its weight, and
 * how a still copy keeps a pose. Body makes a small figure of one ball at the spine, one at the
 * right hand and a change called Belly. Both tests measure the corners of StillCopy, which gives
 * the mesh as it is posed and shaped at that moment.
 */
namespace HollowHunt.Tests;

public class BodyShapeTests : SceneTest
{
    static readonly Clay flesh = new(new(.8f, .7f, .6f)) { Blend = .02f };

    static SkinnedMeshRenderer Body()
    {
        Sculpture body = new(Skeleton.Human) { Corners = 3000, Levels = 2 };
        body.At(Bone.Spine).Add(flesh, Shape.Ball(default, new Vector3(.15f, .25f, .1f)));
        body.At(Bone.RightHand).Add(flesh, Shape.Ball(default, .05f));
        // The spine's ball reaches .1 forward and the belly's .1 + .12 = .22, so at full weight
        // the front moves out by .12.
        body.Change("Belly", fat => fat.At(Bone.Spine).Add(flesh with { Blend = .05f }, Shape.Ball(new(0, 0, .1f), .12f)));
        return new() { Meshes = body.Build() };
    }

    [Fact]
    public void A_belly_grows_by_its_weight_and_nothing_else_changes()
    {
        var body = Body();
        Add(new("Body") { new Animator(), new SceneObject("Skin") { body } });
        RunFrame();
        // The foremost corner near the middle; the narrow strip keeps arms and hands out of the
        // measure.
        float Belly() => body.StillCopy().Positions.Where(p => MathF.Abs(p.X) < .05f).Max(p => p.Z);
        Vector3[] Hand() => [.. body.StillCopy().Positions.Where(p => p.X > .4f)];
        float lean = Belly();
        var hand = Hand();

        body.SetShape(body.FindShape("Belly"), 50);
        // Half the weight gives half of the .12. The tolerance takes up the blending and the
        // coarse mesh.
        Assert.Equal(lean + .06f, Belly(), .015f);
        body.SetShape(body.FindShape("Belly"), 100);
        Assert.Equal(lean + .12f, Belly(), .02f);
        // Compared without tolerance: corners beyond x = .4 must not move at all.
        Assert.Equal(hand, Hand());

        body.SetShape(0, 0);
        Assert.Equal(lean, Belly(), .001f);
        // A name that is not there gives -1, and the weight of a shape that is not there gives 0.
        Assert.Equal((-1, 0f), (body.FindShape("Tail"), body.GetShape(7)));
    }

    [Fact]
    public void A_still_copy_stays_where_the_body_was()
    {
        var body = Body();
        var owner = Add(new("Body")
        {
            new Animator { Machine = new() { Layers = [new("Base") { States = [new("Only", Clips.Roar)] }] } }, new SceneObject("Skin") { body }
        });
        owner.Transform.SetPose(new(5, 1, -3), Quaternion.Euler(0, 70, 0));
        Run(.5f);
        // Noted before the owner moves away, since the bone goes with him.
        var hand = body.GetBone(Bone.RightHand).Position;

        SceneObject copy = new("Copy") { new MeshRenderer { Mesh = body.StillCopy(1) } };
        // The copy's corners are measured from the skin's own place, so it needs the same position
        // and rotation to cover the body.
        Add(copy).Transform.SetPose(body.Transform.Position, body.Transform.Rotation);
        owner.Transform.Position = default;
        Run(.5f);

        var corners = copy.Get<MeshRenderer>().Mesh.Positions.Select(copy.Transform.ToWorldPoint).ToArray();
        // The hand is a ball of radius .05 around its bone, so the nearest corner lies that far
        // from where the bone was.
        Assert.Equal(.05f, corners.Min(c => Vector3.Distance(c, hand)), .01f);
        // The owner went from (5, 1, -3) to the origin, nearly 6 away; 3 leaves room for what the
        // roar does with the arm meanwhile. It shows that the body left while the copy stayed.
        Assert.True(Vector3.Distance(hand, body.GetBone(Bone.RightHand).Position) > 3);
    }
}
