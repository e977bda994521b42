/*
 * Sculpts human figures out of yew and places them on a site. A pose method adds shapes to a
 * Place, Grown turns the result into a mesh, and the public methods show that mesh in the material
 * they are given. Meshes are built when first needed and then shared by later figures, so only
 * position and material differ between them.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>Yews that somebody cuts into people, and doesn't stop.</summary>
public static class YewPeople
{
    static readonly Clay leaves = new(new(.9f, .95f, .85f)) { Blend = .09f, Relief = .03f, Grain = new(.07f) };

    /// <summary>
    /// The order here is what the pose index means: 0 flees, 1 begs, 2 weeps. Another index throws
    /// when a person is placed.
    /// </summary>
    static readonly Lazy<Mesh>[] poses = [.. ((Action<Place>[])[Fleeing, Begging, Weeping]).Select(pose => new Lazy<Mesh>(() => Grown(pose, 1)))];

    static readonly Lazy<Mesh> gardener = new(() => Grown(Cutting, 6.2f));

    /// <summary>Somebody who didn't get away, in one of three poses, looking ahead.</summary>
    public static Site YewPerson(this Site at, Material yew, int pose)
    {
        at.Tube(Stuffs.Bark, default, new(0, .4f, 0), .06f, sides: 6)
            .Put(new("Yew") { Parts = [new MeshRenderer { Mesh = poses[pose].Value, Material = yew, CastsShadows = false }] });
        // One box from the ground to 1.8 serves all poses, so outstretched limbs stick out of it:
        // begging hands end at 2.3.
        return at.Solid(new(0, .9f, 0), new(.6f, 1.8f, .6f), Ground.Grass);
    }

    /// <summary>Higher than houses, with shears; it looks over the hedges and tells where one is.</summary>
    public static void YewGardener(this Site at, Material yew) =>
        at.Put(new("Gardener") { Parts = [new MeshRenderer { Mesh = gardener.Value, Material = yew, CastsShadows = false }] });

    static Mesh Grown(Action<Place> pose, float size)
    {
        // Scale grows with the figure, 3 for a person and 18.6 for the gardener, who also gets the
        // larger corner budget.
        Sculpture yew = new() { Scale = 3 * size, Corners = size > 1 ? 2000 : 800, Levels = 1 };
        pose(yew.In(size));
        return yew.Build()[0];
    }

    static void Fleeing(Place at)
    {
        // Chest and head move towards positive Z as they rise, from 0 through .22 to .36, which
        // makes the body lean into its run.
        at.Add(leaves, Limb(new(0, 1.05f, 0), new(0, 1.5f, .22f), .19f, .21f).Wide(1.25f), Ball(new Vector3(0, 1.84f, .36f), new Vector3(.14f, .18f, .15f)),
            Limb(new(0, 1.5f, .22f), new(0, 1.75f, .33f), .09f, .08f));
        at.Add(leaves, Strand([new(.12f, 1, 0), new(.14f, .75f, .42f), new(.13f, .2f, .3f)], .15f, .1f));
        at.Add(leaves, Strand([new(-.12f, 1, 0), new(-.14f, .55f, -.12f), new(-.14f, .3f, -.6f)], .15f, .09f));
        at.Add(leaves, Strand([new(-.26f, 1.52f, .22f), new(-.36f, 1.4f, .6f), new(-.3f, 1.72f, .95f)], .085f, .055f));
        at.Add(leaves, Strand([new(.26f, 1.52f, .22f), new(.4f, 1.3f, .5f), new(.3f, 1.55f, .88f)], .085f, .055f));
        // A low lump that swallows the front foot, which ends at .2; the rear foot stays in the
        // air at .3.
        at.Add(leaves, Limb(new(.1f, .1f, .22f), new(-.05f, .08f, -.1f), .2f, .16f));
    }

    static void Begging(Place at)
    {
        // A cone from the ground to the waist stands in for legs.
        at.Add(leaves, Cone(new(0, .06f, 0), new(0, 1, 0), .4f, .19f, .08f), Limb(new(0, 1, 0), new(0, 1.5f, -.04f), .18f, .2f).Wide(1.25f),
            Limb(new(0, 1.5f, -.04f), new(0, 1.75f, -.06f), .09f, .08f), Ball(new Vector3(0, 1.86f, -.09f), new Vector3(.14f, .17f, .15f)));
        at.BothSides(side => side.Add(leaves, Strand([new(-.25f, 1.54f, -.04f), new(-.45f, 1.85f, .12f), new(-.3f, 2.3f, .16f)], .085f, .05f)));
    }

    static void Weeping(Place at)
    {
        at.Add(leaves, Cone(new(0, .06f, 0), new(0, 1, 0), .4f, .2f, .08f), Limb(new(0, 1, 0), new(0, 1.44f, .08f), .19f, .21f).Wide(1.25f),
            Ball(new Vector3(0, 1.72f, .24f), new Vector3(.14f, .17f, .16f)), Limb(new(0, 1.44f, .08f), new(0, 1.65f, .2f), .1f, .09f));
        // The hands end at Z .46 with radius .06, just touching the face, whose front is at .24 +
        // .16 = .4.
        at.BothSides(side => side.Add(leaves, Strand([new(-.27f, 1.46f, .08f), new(-.36f, 1.2f, .4f), new(-.07f, 1.66f, .46f)], .085f, .06f)));
    }

    static void Cutting(Place at)
    {
        at.Add(leaves, Cone(new(0, 0, -.1f), new(0, .95f, 0), .42f, .22f, .08f), Limb(new(0, .95f, 0), new(0, 1.45f, .1f), .2f, .24f).Wide(1.35f),
            Limb(new(0, 1.45f, .1f), new(0, 1.68f, .24f), .1f, .09f));
        at.Add(leaves, Ball(new Vector3(0, 1.78f, .3f), new Vector3(.14f, .18f, .16f)), Cone(new(0, 1.84f, .28f), new(0, 1.87f, .28f), .32f, .3f, .01f),
            Cone(new(0, 1.86f, .28f), new(0, 2, .27f), .17f, .14f, .03f));
        // Eye hollows, cut after the head exists. They are only .035 in half width, so the usual
        // blend of .09 would smear them.
        at.BothSides(side => side.Carve(leaves with { Blend = .02f }, Ball(new Vector3(-.06f, 1.77f, .45f), new Vector3(.035f, .03f, .06f))));
        at.Add(leaves, Strand([new(-.3f, 1.46f, .1f), new(-.56f, 1.12f, .2f), new(-.42f, .98f, .62f)], .1f, .08f));
        // the other hand is raised, with open shears
        at.Add(leaves, Strand([new(.3f, 1.46f, .1f), new(.62f, 1.5f, .2f), new(.62f, 1.92f, .32f)], .1f, .075f));
        // The blades cross near height 2.05 and their tips end .46 apart, so they read as open.
        // The small blend keeps them from melting together.
        at.Add(leaves with { Blend = .03f }, Limb(new(.56f, 1.9f, .32f), new(.86f, 2.62f, .36f), .05f, .015f),
            Limb(new(.68f, 1.9f, .32f), new(.4f, 2.6f, .36f), .05f, .015f));
    }
}
