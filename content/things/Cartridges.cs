/*
 * Describes the empty shells of pistol, rifle and shotgun as static Things. Pistol and rifle come
 * from Case, which works out solid, sound and model from a few measures; the shotgun shell is
 * written out by itself because it is made of a hull and a brass head. All of them lie along z,
 * with the base at the negative end and the open mouth at the positive one.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>What weapons throw out after a shot.</summary>
public static class Cartridges
{
    public static readonly Thing
        Pistol = Case("Pistol Shell", .0049f, .019f, 4200), Rifle = Case("Rifle Shell", .0048f, .045f, 3600, neck: .0034f),
        Shotgun = new("Shotgun Shell")
        {
            Description = "Smells of last night.", Weight = .008f, Scale = .05f, Solid = [new(new(-.0105f, -.0105f, -.03f), new(.0105f, .0105f, .036f))],
            Portrait = new(16, -58, 0),
            Sounds = new() { Hit = Blows.Soft("shotgun shell", 900, .15f) },
            Shape = shell =>
            {
                var hull = Finish.Plastic(new(.55f, .06f, .05f), .3f);
                var paper = shell.Piece("Hull", hull);
                paper.Add(hull, Cone(new(0, 0, -.016f), new(0, 0, .036f), .0099f, .0102f, .0008f));
                // Starts .012 in front of the hull's back end, so the bottom stays closed, and
                // runs past the mouth to leave it open.
                paper.Carve(hull, Cone(new(0, 0, -.004f), new(0, 0, .05f), .009f, .0092f, .0004f));
                // Eight notches, .785 or about an eighth of a turn apart, crimp the rim of the
                // mouth.
                for (int i = 0; i < 8; i++)
                    paper.Carve(hull, Block(new(MathF.Sin(i * .785f) * .0105f, MathF.Cos(i * .785f) * .0105f, .035f), new(.003f, .003f, .004f), .0006f));
                shell.Piece("Head", Finish.Brass).Add(Finish.Brass, Cone(new(0, 0, -.0295f), new(0, 0, -.0125f), .0103f, .0103f, .0006f),
                    Cone(new(0, 0, -.031f), new(0, 0, -.029f), .0113f, .0113f, .0005f));
            },
        };

    /// <summary>
    /// A neck of 0 means a straight case. Length counts from base to mouth and is centred on the
    /// origin.
    /// </summary>
    static Thing Case(string name, float radius, float length, float hertz, float neck = 0) => new(name)
    {
        Description = "Empty.", Weight = .006f, Scale = .035f, Solid = [new(new(-radius, -radius, -length / 2), new(radius, radius, length / 2))],
        Portrait = new(16, -58, 0),
        Sounds = new() { Hit = Blows.Metal(name, hertz, .16f, .2f) },
        Shape = shell =>
        {
            Finish brass = Finish.Brass;
            var body = shell.Piece("Case", brass);
            // For the rifle, end is .0225 and from is .0225 - .0135 = .009. The shoulder then
            // narrows until .0126, and the neck starts a little before that, so the parts overlap
            // without a gap.
            float end = length / 2, from = neck > 0 ? end - length * .3f : end;
            body.Add(brass, Cone(new(0, 0, -end), new(0, 0, from), radius, radius * .97f, .0003f));
            if (neck > 0)
                body.Add(brass, Cone(new(0, 0, from - .0004f), new(0, 0, from + length * .08f), radius * .97f, neck, .0002f),
                    Cone(new(0, 0, from + length * .07f), new(0, 0, end), neck, neck, .0002f));
            float open = neck > 0 ? neck : radius;
            // The bore is a share of the narrowest radius, so it can't break through the neck. It
            // goes .6 of the length deep.
            body.Carve(brass.Clay with { Color = new(.2f, .16f, .1f) },
                Cone(new(0, 0, end - length * .6f), new(0, 0, end + .01f), open * .84f, open * .86f, .0002f));
            // The groove that the extractor takes hold of, and the struck cap.
            body.Carve(brass, Ring(new(0, 0, -end + .0022f), radius * 1.06f, .0009f).Turned(pitch: 90),
                Ball(new(0, 0, -end - .0004f), new Vector3(.0009f, .0009f, .0012f)));
        },
    };
}
