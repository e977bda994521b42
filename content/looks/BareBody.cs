using static Engine.Shape;

namespace HollowHunt;

/// <summary>The survivor without his clothes, in parts that pieces can cover.</summary>
static class BareBody
{
    public static readonly Color Skin = new(.7f, .54f, .45f);

    public static readonly string[] Parts = ["Head", "Torso", "Hands", "Legs", "Feet"];
    public static readonly string[] Face = ["Jaw", "Cheeks", "Nose", "Brow"];
    public static readonly Dye[] Dyes = [new("Skin Pale", new(.86f, .7f, .62f)), new("Skin Tan", new(.5f, .34f, .24f)),
        new("Skin Dark", new(.24f, .14f, .095f))];
    /// <summary>What can be changed about it, in the order in which its meshes have it.</summary>
    public static IEnumerable<string> Shapes => Physique.Shapes.Concat(Face).Concat(Dyes.Select(dye => dye.Name));

    static readonly Lock making = new();
    static Mesh[] whole;
    static readonly Dictionary<string, Mesh[]> parts = [];

    /// <summary>The meshes of one part, cut along the joints.</summary>
    public static Mesh[] Of(string part)
    {
        lock (making)
        {
            whole ??= Make();
            if (!parts.TryGetValue(part, out var meshes))
                parts[part] = meshes = Array.ConvertAll(whole, mesh => mesh.PartOf(corner => PartAt(mesh, corner) == part));
            return meshes;
        }
    }

    /// <summary>Neck and hands reach a little into what is worn.</summary>
    static string PartAt(Mesh mesh, int corner)
    {
        var at = mesh.Positions[corner];
        var body = Survivor.Creature.Skeleton;
        var (bone, neck) = ((Bone)mesh.Skin[corner].Bone0, body.Position(Bone.Neck));
        // down into the collar, which ends higher behind
        bool isThroat = at.Y > neck.Y - (at.Z < neck.Z ? .015f : .06f) && new Vector2(at.X - neck.X, at.Z - neck.Z).Length() < .072f;
        if (isThroat || Skeleton.Hangs(bone, Bone.Neck) || Near(Bone.Neck, .07f) && (at.Z > neck.Z + .02f || at.Y > neck.Y - .015f)) return "Head";
        if (Skeleton.Hangs(bone, Bone.LeftHand) || Skeleton.Hangs(bone, Bone.RightHand) || Near(Bone.LeftHand, .05f) || Near(Bone.RightHand, .05f))
            return "Hands";
        if (Skeleton.Hangs(bone, Bone.LeftFoot) || Skeleton.Hangs(bone, Bone.RightFoot)) return "Feet";
        return bone == Bone.Hips || Skeleton.Hangs(bone, Bone.LeftUpperLeg) || Skeleton.Hangs(bone, Bone.RightUpperLeg) ? "Legs" : "Torso";

        bool Near(Bone joint, float within) => Vector3.Distance(at, body.Position(joint)) < within;
    }

    static Mesh[] Make()
    {
        Sculpture body = new(Survivor.Creature.Skeleton);
        Clay skin = new(Skin) { Blend = .03f, Spots = new(.62f, .4f, .34f, .35f), SpotSize = .04f, Wet = .3f }, nail = new(new(.78f, .62f, .55f)) { Wet = .6f };
        body.Torso(skin, .65f);
        body.At(Bone.Chest).Add(skin with { Blend = .05f }, Ball(new(0, -.05f, .022f), new Vector3(.142f, .2f, .1f)));
        body.At(Bone.UpperChest).Add(skin with { Blend = .05f }, Ball(new(0, .015f, .012f), new Vector3(.155f, .085f, .088f)));
        body.Throat(skin);
        body.BothSides(side =>
        {
            side.Arm(skin, .9f);
            side.Leg(skin, .9f);
            side.Foot(skin, nail);
        });
        body.Finely().BothSides(side => side.Hand(skin, nail));

        var cotton = Clothes.Cloth(new(.2f, .22f, .26f), .002f) with { Blend = .006f };
        body.At(Bone.Hips).Add(cotton, Cone(new(0, -.06f, 0), new(0, .075f, 0), .128f, .124f, .01f).Wide(1.2f, .95f),
            Ball(new(0, -.01f, -.012f), new Vector3(.14f, .105f, .118f)));
        body.BothSides(side =>
        {
            var leg = side.At(Bone.LeftUpperLeg);
            leg.Add(cotton, Hold.Bends, Cone(new(0, .02f, 0), leg.Tip(Bone.LeftUpperLeg) * .42f, .096f, .094f, .008f));
        });

        var face = skin with { SpotSize = .15f };
        Survivor.Head(body, face).BothSides(side => side.Add(new Clay(new(.12f, .08f, .06f)) { Blend = .02f },
            Strand([side.Front(-.06f, .545f), side.Front(-.15f, .57f), side.Front(-.24f, .53f)], .014f, .009f)));

        body.Grows(skin, 0);
        body.Change("Jaw", wide => wide.At(Bone.Head).In(.21f)
            .BothSides(side => side.Add(face with { Blend = .1f }, Limb(new(-.21f, .17f, .06f), new(-.09f, -.05f, .3f), .1f, .085f))));
        body.Change("Cheeks", full => full.At(Bone.Head).In(.21f)
            .BothSides(side => side.Add(face with { Blend = .1f }, Ball(new(-.19f, .2f, .25f), new Vector3(.11f, .12f, .1f)))));
        body.Change("Nose", large => large.At(Bone.Head).In(.21f).Add(face with { Blend = .05f }, Limb(new(0, .4f, .44f), new(0, .24f, .57f), .035f, .07f)));
        body.Change("Brow", heavy => heavy.At(Bone.Head).In(.21f)
            .Add(face with { Blend = .06f }, Bow(new(-.25f, .5f, .27f), new(0, .59f, .57f), new(.25f, .5f, .27f), .045f, .045f)));
        var meshes = body.Build();
        foreach (var mesh in meshes) mesh.Shapes = [.. mesh.Shapes, .. Dyes.Select(dye => MeshShape.Dye(dye.Name, mesh, Skin, dye.Color))];
        return meshes;
    }
}
