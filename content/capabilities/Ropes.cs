/*
 * Lets a creature climb, hang from and leap off ropes, and hangs two of them from an iron frame
 * over a gap. Give sets up the climbing system with its speeds and its leap, and Moves supplies
 * the animation state that goes with the same action number. Build raises the frame and calls
 * Rope, which puts strands, knots, end points, swing and two trigger boxes around one
 * climbRopeTriggerSystem. Twist makes the meshes that Rope draws.
 */
namespace HollowHunt;

/// <summary>Ropes are climbed hand over hand. Who hangs from one by his hands can swing, and leap off at its speed.</summary>
sealed class Ropes : WayAbout
{
    /// <summary>
    /// Give sets this as the climbing system's actionID, and Moves enters "On Rope" by it, so both
    /// have to use the same number.
    /// </summary>
    const int Climbing = 8632954;

    /// <summary>Metres from rope to rope, and above and below the terraces to which they reach.</summary>
    const float Apart = 3.1f, Above = 5.2f, Below = Trail.High - .35f;

    static readonly Material hemp = new() { Surface = SurfaceKind.Cloth, Color = new(.66f, .53f, .34f), Size = .1f, Shine = .05f };

    /// <summary>A hand that closes round it, and the creak of what bears him.</summary>
    static readonly Sound[] grips =
    [
        .. Enumerable.Range(0, 5).Select(i => new Sound($"rope is gripped {i}", () => Wave.Noise(.18f, i + 3).Band(_ => 800 + 130 * i, 1.1f).Struck(.07f)
            .With(Treads.Creak(.34f, 42 + 8 * i, 420 + 60 * i, i + 2), .4f, .04f).Loud(-26).Samples)),
    ];

    public override string Name => "Ropes";
    public override string Hint => "Jump at it; hang freely to swing";
    public override Stretch Stretch => Stretch.Rope;

    public override Moves Moves(Creature who) => new()
    {
        FromAny = [On("On Rope", Climbing, .16f)],
        States =
        [
            new("On Rope", new Blend("Horizontal Action", "Vertical Action")
            {
                { 0, -1, Clips.LeftHandUpRope }, { 0, 1, Clips.RightHandUpRope }, { 1, -1, Clips.RopeByLeftHand }, { 1, 1, Clips.RopeByRightHand }
            }) { Next = Off },
        ],
    };

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        var limbs = Limbs(character, grips);
        limbs.stride = .62f;
        (limbs.handsAhead, limbs.feetAhead) = (1.66f, .3f);
        limbs.loudness = .35f;
        Teach(character, new climbRopeSystem
        {
            behaviorName = Name, limbs = limbs, actionID = Climbing, lookDirectionSpeed = 9, movementUpSpeed = 1.15f, movementUpTurboSpeed = 1.8f,
            movementDownSpeed = 1.7f, movementDownTurboSpeed = 5, leapsWhereHeLooks = true, checkClimbRopeTriggerMatchSystemListOnJump = true,
            minAngleWithClimbRopeTriggerMatchSystem = 35, impulseOnJump = new(0, 3.3f, -4.4f),
            jumpRotationSpeedThirdPerson = 1.7f, canBeActivatedIfOthersBehaviorsActive = true,
        });
    }

    public override void Build(Site at)
    {
        // from a frame over the gap, down to where one lands who misses them
        const float from = 1, to = 10.5f, wide = 1.7f;
        foreach (float z in (float[])[from, to])
        {
            foreach (int side in (int[])[-1, 1])
                at.Rod(Stuffs.Iron, new(side * wide, 0, z), new(side * wide, Above, z), .12f).Solid(new(side * wide, Above / 2, z), new(.14f, Above, .14f));
            at.Rod(Stuffs.Iron, new(-wide, Above, z), new(wide, Above, z), .1f);
        }
        at.Rod(Stuffs.Iron, new(0, Above, from), new(0, Above, to), .12f);
        // A rope starts Above over the terraces and is Above + Below long, so it ends .35 short of
        // the depth Trail.High. The two hang 2.1 and 5.2 past the edge. The last argument, 4.6, is
        // more than the 3.1 between them, so whoever hangs from one is already near the other.
        for (int i = 0; i < 2; i++) Rope(at.At(0, Above, Trail.ToEdge + 2.1f + i * Apart), Above + Below, Apart + 1.5f);
    }

    /// <summary>Three strands round each other; from afar a rope is as thick, and smooth.</summary>
    static Mesh[] Twist(float length)
    {
        Mesh near = Strands(8, 4), smooth = new MeshBuilder().Cylinder(new(0, -length, 0), default, .023f, sides: 5, closed: false).Build();
        // Nearest first: five entries share the full mesh, and the sixth has half the rows and
        // faces. The cylinder's radius of .023 is close to the strands' outermost .025, so the
        // rope hardly changes its thickness when it turns smooth.
        return [near, near, near, near, near, Strands(4, 2), smooth];

        // of each strand one sees the part between its neighbours
        Mesh Strands(int parts, int faces)
        {
            const float thick = .0125f, turn = .17f, seen = MathF.Tau * 2 / 3;
            MeshBuilder mesh = new();
            // A full twist takes .17 metres and has as many rows as parts says. Rounding up makes
            // the rows cover the whole length: for 1 metre and 8 parts, 47.06 becomes 48.
            int tall = (int)MathF.Ceiling(length / turn * parts);
            for (int strand = 0; strand < 3; strand++)
                mesh.Sheet(faces, tall, (face, part) =>
                {
                    // Rows run from the bottom up to 0 at the top. Those 48 rows would reach down
                    // to -1.02, so the lowest is held at -length. The strands start a third of a
                    // turn apart.
                    float high = MathF.Max((part - tall) * turn / parts, -length), round = (strand / 3f - high / turn) * MathF.Tau;
                    var (sin, cos) = MathF.SinCos(round);
                    var (outSin, outCos) = MathF.SinCos(round + ((float)face / faces - .5f) * seen);
                    return new(thick * (cos + outCos), high, thick * (sin + outSin));
                });
            return mesh.Build();
        }
    }

    /// <summary>Hangs from here.</summary>
    /// <param name="near">Metres from which one leaps to it.</param>
    internal static void Rope(Site at, float length, float near)
    {
        at.Prepare(grips);
        SceneObject top = new("Top") { Position = new(0, -.1f, 0) }, bottom = new("Bottom") { Position = new(0, -length, 0) };
        SwingingRope swing = new() { length = length * .7f, most = 24 };
        climbRopeTriggerSystem rope = new() { topTransform = top.Transform, bottomTransform = bottom.Transform, swing = swing };
        at.Moving("Rope", own =>
        {
            own.Put(new("Strands") { new MeshRenderer { Meshes = Twist(length), Material = hemp } });
            own.Ball(hemp, new(0, -length, 0), new(.09f, .12f, .09f), 8);
            for (float y = 1.2f; y < length; y += 1.2f) own.Ball(hemp, new(0, -y, 0), new(.065f, .05f, .065f), 7);
        }, top, bottom, swing, rope, new BoxCollider { IsTrigger = true, Center = new(0, -length / 2, 0), Size = new(.5f, length, .5f) });
        // This box goes to the site and not into the moving rope. It reaches near metres to each
        // side, hence the doubled size, while the rope's own box is only .5 wide.
        at.Put(new("Near the rope")
        {
            new climbRopeTriggerMatchSystem { mainClimbRopeTriggerSystem = rope },
            new BoxCollider { IsTrigger = true, Center = new(0, -length / 2, 0), Size = new(near * 2, length, near * 2) },
        });
    }
}
