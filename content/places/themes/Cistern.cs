/*
 * Builds the large things that stand on a drained floor: a pile of pipes, a skeleton, a sunken
 * boat and a row of graves. Mains, Carcass and Punt build at once on the site they are given,
 * while Graves only keeps its sand and returns an Action that builds later. Carcass follows a
 * curve for the spine and hands points of it to Rib. What blocks the way is set by separate Solid
 * boxes, so a change of shape has to be repeated there.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>What comes to light when water is let out.</summary>
public static class Cistern
{
    static readonly Material
        bone = new() { Surface = SurfaceKind.Plaster, Color = new(.5f, .43f, .3f), SecondColor = new(.34f, .3f, .2f), Wear = .6f, Size = .7f },
        hull = new() { Surface = SurfaceKind.Planks, Color = new(.36f, .2f, .13f), Size = .6f };

    /// <summary>
    /// Sculpted when the first carcass asks for it, and then shared by all later ones.
    /// </summary>
    static readonly Lazy<Mesh[]> skull = new(() => Skull().Build());

    /// <summary>Sections of a main that was never laid, three on a pile. Somebody has made a bed in the lowest.</summary>
    public static Site Mains(this Site at, Material stuff)
    {
        const float radius = .74f, half = 1.6f;
        at = at.North().Turned(at.Luck(-14, 14) + (at.Luck(1) < .5f ? 0 : 90));
        // Two pipes touch side by side and the third rests in the groove between them: its centre
        // is at radius * (1 + √3), about 2.73 radii.
        foreach (var (x, y) in ((float, float)[])[(-radius, radius), (radius, radius), (0, radius * 2.73f)])
        {
            // The sum of x and y, cut to a whole number, is 0, 1 and 2 for the three pipes, so
            // each shifts by a draw of its own. Another radius could make these numbers meet.
            var one = at.At(x, y, at.Luck(-.15f, .15f, (int)(x + y) + 3));
            one.Tube(stuff, new(0, 0, -half), new(0, 0, half), radius, sides: 20).Tube(stuff, new(0, 0, half - .3f), new(0, 0, half + .01f), radius + .06f,
                sides: 20);
            // A black disc, .11 smaller than the pipe and barely ahead of its end, leaves a rim
            // and looks like an opening.
            foreach (int end in (int[])[-1, 1])
                one.Tube(Hideouts.Black, new(0, 0, end * half), new(0, 0, end * (half + .016f)), radius - .11f, sides: 20);
        }
        // One loop serves two directions: side is left or right for the beams, but front or back
        // for the bedding.
        foreach (int side in (int[])[-1, 1])
        {
            at.Box(Stuffs.Oak, new(side * radius * 2.1f, .09f, 0), new(.2f, .18f, 2.4f));
            var bed = at.At(radius, .2f, side * (half + .02f));
            bed.Box(bone, new(0, .08f, side * .2f), new(.8f, .1f, .5f)).Box(hull, new(.06f, .15f, side * .24f), new(.7f, .06f, .42f))
                .Candle(new(-.5f, -.2f, side * .35f), .16f);
        }
        return at.Solid(new(0, 1.2f, 0), new(radius * 4, 2.4f, half * 2 + .2f));
    }

    /// <summary>What lived in the pipes: its skull looks ahead from the spot, and one can run through its ribs.</summary>
    public static Site Carcass(this Site at)
    {
        const int bones = 24;
        const float step = .68f;
        // The first mesh takes two places, as the near one does in Spectators.Posed, and the
        // others move back by one.
        at.Put(new("Skull") { Parts = [new MeshRenderer { Meshes = [skull.Value[0], .. skull.Value], Material = bone }] });
        at.Solid(new(0, .8f, .9f), new(1, 1.6f, 2.4f));

        // The neck climbs from 1.1 to 2 over the first four bones. From 4 to 8 the back is level
        // at 2.42, and then it sinks along a cosine to about .23 at point 24, where the last bone
        // ends.
        Vector3 Spine(int i) =>
            new(MathF.Sin(i * .24f) * .7f, i < 4 ? 1.1f + i * .3f : 2.3f * MathF.Cos(MathF.Max(0, i - 8) / 16.5f * MathF.PI / 2) + .12f, -.5f - i * step);
        for (int i = 0; i < bones; i++)
        {
            Vector3 here = Spine(i), next = Spine(i + 1);
            // Falls from .19 to .075 at the last bone; it would reach zero at i = 38, which limits
            // how many bones there can be.
            float thick = .19f - i * .005f;
            at.Tube(bone, here, Vector3.Lerp(here, next, .78f), thick, thick * .8f, 8)
                .Tube(bone, here, here + new Vector3(0, thick * 2.6f, -.2f), thick * .45f, .02f, 5, false);
            // Only the odd bones from 3 to 17 carry ribs, which makes eight pairs. Adding 40 below
            // keeps the numbers positive and different for left and right.
            if (i < 3 || i > 17 || i % 2 == 0) continue;

            foreach (int side in (int[])[-1, 1]) at.Rib(here, side, at.Luck(i * side + 40) < .2f);
        }
        return at;
    }

    /// <summary>Bends from the spine down to the floor; a broken one lets somebody through.</summary>
    static void Rib(this Site at, Vector3 spine, int side, bool broken)
    {
        const int pieces = 6;
        float wide = spine.Y * .68f;
        Vector3 Point(int i)
        {
            // The angle runs from 0 to 2.5 radians, so point 0 is the spine itself. At the last
            // point the cosine is about -.8, which leaves under a hundredth of the spine's height:
            // ribs reach the floor however high they start.
            var (sin, cos) = MathF.SinCos(i * 2.5f / pieces);
            return spine + new Vector3(side * wide * sin, spine.Y * (.55f * cos - .55f), -.1f * i);
        }
        // Each piece runs 8 percent past its end to hide the joint. A broken rib stops after
        // three, and only its last piece is closed, since no other covers that end.
        for (int i = 0; i < (broken ? 3 : pieces); i++)
            at.Tube(bone, Point(i), Vector3.Lerp(Point(i), Point(i + 1), 1.08f), .085f - i * .006f, .079f - i * .006f, 7, broken && i == 2);
        // Only the foot of a whole rib blocks the way; a broken one gets no box.
        if (!broken) at.Solid(Point(pieces).WithY(.8f), new(.25f, 1.6f, .25f));
    }

    static Sculpture Skull()
    {
        Sculpture head = new() { Scale = 3, Corners = 9000, Levels = 4 };
        Clay rough = new(new(.9f, .88f, .8f)) { Blend = .12f, Relief = .02f, Grain = new(.12f) }, sharp = rough with { Blend = .03f, Relief = 0 };
        head.Add(rough, Limb(new(0, 1.2f, -.2f), new(0, 1.2f, .5f), .5f, .5f).Wide(1.15f), Limb(new(0, 1.2f, .5f), new(0, 1.2f, 2), .42f, .2f).Wide(1.25f));
        // Everything in here is given for negative x alone; BothSides sees to the other half.
        head.BothSides(side =>
        {
            side.Add(rough, Limb(new(-.5f, 1.1f, -.2f), new(-.46f, .3f, -.05f), .12f, .14f), Limb(new(-.46f, .25f, -.05f), new(-.1f, .13f, 1.9f), .15f, .1f),
                Limb(new(-.5f, 1.42f, .25f), new(-.36f, 1.46f, .85f), .1f, .07f));
            side.Carve(sharp, Ball(new(-.5f, 1.22f, .55f), new Vector3(.24f, .18f, .26f)), Ball(new(-.6f, 1.2f, -.05f), new Vector3(.18f, .24f, .2f)),
                Ball(new(-.12f, 1.4f, 1.9f), new Vector3(.07f, .1f, .14f)));
            // Teeth follow the narrowing snout inwards. Numbers 1, 4 and 7 are long: the upper tip
            // comes down to .56 and the lower up to .538, so they just miss each other.
            for (int i = 0; i < 8; i++)
            {
                float ahead = .75f + i * .17f, long1 = i % 3 == 1 ? .34f : .22f;
                side.Add(sharp, Cone(new(-.4f + i * .034f, 1, ahead), new(-.38f + i * .034f, 1 - long1 - .1f, ahead + .05f), .06f, .012f),
                    Cone(new(-.32f + i * .03f, .2f, ahead), new(-.32f + i * .03f, .3f + long1 * .7f, ahead + .03f), .05f, .012f));
            }
        });
        return head;
    }

    /// <summary>A flat boat that went down with the water; its lamp still burns.</summary>
    public static Site Punt(this Site at)
    {
        at = at.Turned(at.Luck(-30, 30));
        // Only what is built on low lists with the hull; the box at the end goes on the level
        // site.
        var low = at.At(0, .1f, 0).Turned(roll: 9);
        low.Box(hull, new(0, .04f, 0), new(1.1f, .08f, 3.4f));
        // The same side sets a wall across x, and a sloping end and a seat along z.
        foreach (int side in (int[])[-1, 1])
        {
            low.At(side * .6f, .28f, 0).Turned(roll: -side * 14).Box(hull, default, new(.06f, .55f, 3.5f))
                .Box(Stuffs.Oak, new(0, .29f, 0), new(.12f, .05f, 3.6f));
            low.At(0, .26f, side * 1.95f).Turned(pitch: -side * 38).Box(hull, default, new(1.2f, .06f, .75f));
            low.Box(Stuffs.Oak, new(0, .36f, side * .8f), new(1.2f, .05f, .28f));
        }
        low.At(.3f, .45f, .2f).Turned(0, 78, 12).Tube(Stuffs.Oak, new(0, -1.4f, 0), new(0, 1.5f, 0), .025f, sides: 6)
            .Box(Stuffs.Oak, new(0, 1.7f, 0), new(.16f, .5f, .03f));
        low.Tube(Stuffs.Iron, new(0, .38f, -.8f), new(0, .42f, -.8f), .1f).Ball(Stuffs.Glow(Lamps.Flame * 4), new(0, .52f, -.8f), new(.1f, .16f, .1f), 8)
            .Tube(Stuffs.Iron, new(0, .62f, -.8f), new(0, .7f, -.8f), .1f, .02f);
        return at.Solid(new(0, .4f, 0), new(1.4f, .8f, 4));
    }

    /// <summary>Somebody has dug here, and had much to bury.</summary>
    public static Action<Site> Graves(Material sand) => at =>
    {
        for (int i = -1; i <= 1; i++)
        {
            // The three draws use the numbers 2 to 4, 5 to 7 and, for the hat, 8 to 10, so none is
            // shared between shift, turn and hat.
            var one = at.At(i * 1.25f, 0, at.Luck(-.3f, .3f, i + 3)).Turned(at.Luck(-7, 7, i + 6));
            one.Ball(sand, default, new(.8f, .5f, 1.95f), 12).Rod(Stuffs.Oak, new(0, 0, .95f), new(.03f, .95f, 1), .05f)
                .Box(Stuffs.Oak, new(.02f, .68f, .99f), new(.48f, .06f, .04f));
            // what they wore
            if (one.Luck(i + 9) < .6f)
                one.At(.03f, .92f, 1).Turned(0, one.Luck(-15, 15), 12).Tube(Stuffs.Dark, default, new(0, .02f, 0), .17f, sides: 12)
                    .Tube(Stuffs.Dark, default, new(0, .13f, 0), .1f, .09f, 12);
        }
    };
}
