/*
 * Builds the furnishings of a theatre out of simple shapes, from seats and stage sets to lamps and
 * cloakroom hooks. Each builder takes a Site, shifts or turns it, and hangs shapes, solids and
 * lights on it; some hand back the shifted site, so a caller who chains on builds from there.
 * Variety comes from Luck, whose number picks the draw: the same number gives the same value, so
 * separate choices need separate numbers. The materials are shared by the builders. Only Follows
 * works frame by frame: FollowSpot makes it with its lamp, and it then turns the lamp after the
 * player.
 */
namespace HollowHunt;

/// <summary>What stands and hangs in a theatre, before and behind its curtain.</summary>
public static class Playhouse
{
    /// <summary>
    /// One set for the whole theatre, so a change of colour here shows in several builders at once.
    /// The one named covered has no colour of its own, because the simplified benches carry theirs
    /// in the mesh.
    /// </summary>
    static readonly Material
        plush = new() { Surface = SurfaceKind.Cloth, Color = new(.34f, .03f, .03f), Size = 1.5f },
        bright = new() { Surface = SurfaceKind.Cloth, Color = new(.75f, .05f, .04f), Size = 1.5f },
        gilt = new() { Surface = SurfaceKind.Metal, Color = new(.62f, .42f, .14f), SecondColor = new(.3f, .16f, .06f), Metal = .35f, Shine = .55f, Wear = .7f },
        walnut = new() { Surface = SurfaceKind.Wood, Color = new(.22f, .11f, .06f), Shine = .5f },
        hemp = new() { Surface = SurfaceKind.Cloth, Color = new(.5f, .4f, .26f) },
        canvas = new() { Surface = SurfaceKind.Cloth, Color = new(.45f, .37f, .27f), Size = 3 },
        black = new() { Surface = SurfaceKind.Cloth, Color = new(.05f, .035f, .035f), Size = 2 },
        satin = new() { Surface = SurfaceKind.Cloth, Color = new(.62f, .4f, .1f), Size = 1.5f, Shine = .5f },
        bill = new() { Surface = SurfaceKind.Plaster, Color = new(.5f, .07f, .05f), SecondColor = new(.62f, .5f, .36f), Size = .3f, Wear = .3f },
        ochre = new() { Surface = SurfaceKind.Plaster, Color = new(.68f, .43f, .12f), SecondColor = new(.62f, .5f, .36f), Size = .3f, Wear = .3f },
        midnight = new() { Surface = SurfaceKind.Plaster, Color = new(.08f, .08f, .16f), SecondColor = new(.62f, .5f, .36f), Size = .3f, Wear = .3f },
        covered = new() { Surface = SurfaceKind.Cloth, Size = 1.5f },
        kid = new() { Color = new(.8f, .76f, .68f) }, stem = new() { Color = new(.17f, .15f, .06f) }, rose = new() { Color = new(.32f, .04f, .05f) };

    /// <summary>Two rows of seats across the spot, for those who look south.</summary>
    /// <param name="isFree">One seat is kept, and lit.</param>
    public static Site Stalls(this Site at, bool isFree = false)
    {
        // Turned once for both rows: from here on +Z is the way the seats look, and the caller
        // gets this turned site back.
        at = at.North().Turned(180);
        Spectators.At(at, isFree ? 1 : 0);
        foreach (int row in (int[])[-1, 1])
        {
            var seats = at.At(0, 0, row);
            // The first renderer is seen but throws no shadow; the second throws the shadow of the
            // full bench and is shown only to a camera that nobody looks through. The order of the
            // materials has to match the parts of the mesh: plush, walnut, then the part of the
            // simplified shapes.
            seats.Put(new("Bench")
            {
                new MeshRenderer { Meshes = benches.Value, Materials = [plush, walnut, covered], CastsShadows = false },
                new MeshRenderer { Mesh = benches.Value[0], Material = walnut, ShownTo = nobody }
            });
            // Only the row at +1 keeps a seat. It is seat 0, at (0 - 2.5) * .64 = -1.6, so the
            // candles start at 1 there and the bright cushions below stand at the same -1.6.
            bool kept = isFree && row == 1;
            for (int i = kept ? 1 : 0; i < 6; i++)
                if (seats.Luck(i) < .22f) seats.At((i - 2.5f) * .64f, 0, 0).Flame(new(.03f, .6f, .4f), seats.Luck(.08f, .17f, i + 6));
            // Has to come before the continue, or the row without a kept seat could be walked
            // through.
            seats.Solid(new(0, .5f, -.05f), new(3.9f, 1, .62f), Ground.Carpet);
            if (!kept) continue;

            // Laid over the bench and not in place of it: the back reaches z -.215 where the plush
            // ends at -.255, and the cushion reaches .49 over a seat at .45. Sunk any deeper, the
            // red would vanish in the plush.
            seats.Box(bright, new(-1.6f, .66f, -.24f), new(.56f, .6f, .05f)).Box(bright, new(-1.6f, .46f, .02f), new(.56f, .06f, .5f));
            seats.At(-1.6f, 2.9f, .4f).Turned(180, 80).Lit(new(1, .8f, .6f), 11, 5, 46, 30, haze: .5f);
        }
        return at;
    }

    /// <summary>Sees what only throws shadows: those of the plain shapes would let light through.</summary>
    static readonly Camera nobody = new();

    /// <summary>Close by, across the hall, and from its other end, where those who sit there hide most of it.</summary>
    static readonly Lazy<Mesh[]> benches = new(static () =>
    {
        // Taken from the boxes of the full bench below: half is 3.86 / 2, back and front are -.3
        // less and plus .045, and lap is .52 / 2. Change them together, or the bench jumps when
        // one shape gives way to another.
        const float half = 1.93f, top = 1.02f, back = -.345f, front = -.255f, lap = .26f;
        // Back and seat go into the first part, which is plush; after NextPart come the rail, the
        // foot and the ends in walnut.
        MeshBuilder near = new();
        near.Box(new(0, .66f, -.3f), new(3.86f, .66f, .09f)).Box(new(0, .4f, 0), new(3.86f, .1f, .52f)).NextPart()
            .Box(new(0, 1, -.31f), new(3.9f, .05f, .13f)).Box(new(0, .17f, -.1f), new(3.8f, .34f, .1f));
        foreach (int end in (int[])[-1, 1]) near.Box(new(end * 1.94f, .42f, -.04f), new(.06f, .84f, .6f));
        var fine = near.Build("Bench");
        // From the finest to the plainest. The first two entries are one and the same mesh, and
        // the first also serves for the shadow.
        return [fine, fine, Plain(false), Plain(true)];

        static Mesh Plain(bool isFar)
        {
            // Two empty parts are skipped so that all that follows lands in the third, the one for
            // the covered material. Plush and wood can then share one part, told apart by the
            // colour that is set before each shape.
            MeshBuilder mesh = new() { Color = plush.Color };
            mesh.NextPart().NextPart();
            Ahead(.45f, top, front);
            mesh.Quad(new(-half, .33f, back), new(-half, top, back), new(half, top, back), new(half, .33f, back));
            if (!isFar)
            {
                // The edge and the top of the seat. The farthest shape goes without them and gets
                // one walnut board from the floor to .45 instead.
                Ahead(.35f, .45f, lap);
                mesh.Quad(new(half, .45f, lap), new(half, .45f, front), new(-half, .45f, front), new(-half, .45f, lap));
            }
            mesh.Color = walnut.Color;
            // The test picks the faces to keep, and && binds before ||: the rail always keeps its
            // top, and its front and back only in the nearer of the two plain shapes.
            mesh.Box(new(0, 1, -.31f), new(3.9f, .05f, .13f), side => side.Y > 0 || side.Z != 0 && !isFar);
            Ahead(0, isFar ? .45f : .34f, isFar ? lap : -.05f);
            // Far away an end keeps its outer face, where side.X equals end, and its front. Nearer
            // by, !isFar lets all six through.
            foreach (int end in (int[])[-1, 1]) mesh.Box(new(end * 1.94f, .42f, -.04f), new(.06f, .84f, .6f), side => side.X == end || side.Z > 0 || !isFar);
            return mesh.Build("Bench");

            // An upright board that faces +Z. The order of its corners decides that; the back of
            // the bench is drawn with x the other way round, to face -Z.
            void Ahead(float low, float high, float z) => mesh.Quad(new(half, low, z), new(half, high, z), new(-half, high, z), new(-half, low, z));
        }
    });

    /// <summary>A candle of the fewest corners: there are a hundred.</summary>
    static void Flame(this Site at, Vector3 foot, float tall) =>
        at.Rod(Stuffs.Paper, foot, foot + new Vector3(0, tall, 0), .035f).Ball(Stuffs.Glow(Lamps.Flame * 6), foot + new Vector3(0, tall + .035f, 0),
            new(.026f, .07f, .026f), 4);

    /// <summary>Gilt and plush, as high as one leans on, across the spot.</summary>
    public static void Parapet(Site at)
    {
        at.Block(gilt, new(0, .42f, 0), new(4, .84f, .14f), Ground.Wood).Tube(plush, new(-2, .88f, 0), new(2, .88f, 0), .11f, sides: 8);
        // The posts stand at -2, -1, 0 and 1. There is none at 2, where a next span set four
        // metres further along brings its own.
        for (int i = 0; i < 4; i++)
            at.Ball(gilt, new(i - 1.5f, .45f, 0), new(.42f, .5f, .24f), 8).Box(walnut, new(i - 2, .42f, 0), new(.06f, .84f, .2f));
    }

    /// <summary>A doorway as wide as a corridor, with curtains that close behind whoever runs through, and sway.</summary>
    public static void Portiere(Site at)
    {
        // The opening is 2.3 wide and 2.5 high. Each side piece is .85 wide around half + .43, so
        // it runs from 1.155 to 2.005 and the whole fills four metres of wall.
        const float height = 3.3f, half = 1.15f, top = 2.5f;
        foreach (int side in (int[])[-1, 1])
        {
            at.Block(walnut, new(side * (half + .43f), height / 2, 0), new(.85f, height, .3f), Ground.Wood)
                .Box(gilt, new(side * (half + .04f), top / 2, 0), new(.09f, top, .36f));
            // Each leaf hangs from the top of the opening, so heights inside are negative: 1 - top
            // is a point one metre above the floor. The two leaves are set .05 before and behind
            // the middle, which keeps them from meeting in one plane.
            at.At(side * half / 2, top, side * .05f).Swaying(new(0, 1 - top, 0), 1.1f, own =>
            {
                // Folds turn by -30 and 30 in alternation. At that angle a width of .32 covers .32
                // * cos 30 = .277, which just about fills the spacing of .28. The cloth ends .06
                // above the floor.
                for (int fold = 0; fold < 4; fold++)
                    own.At((fold - 1.5f) * .28f, 0, 0).Turned(fold % 2 * 60 - 30).Box(plush, new(0, .03f - top / 2, 0), new(.32f, top - .06f, .015f));
            });
        }
        at.Block(walnut, new(0, (height + top) / 2, 0), new(half * 2, height - top, .3f), Ground.Wood)
            .Box(gilt, new(0, top + .05f, 0), new(half * 2, .1f, .38f));
        // The folds are only drawn; this thin box across the whole opening is what can be hit in
        // their place. Its layer matters: on one that bodies collide with, it would shut the
        // doorway.
        at.Put(new("Hides")
        {
            Layer = GameLayers.OpenDoors, Parts = [new BoxCollider { Center = new(0, top / 2, 0), Size = new(half * 2, top, .1f) }]
        });
    }

    /// <summary>The frame of the stage: gilt pillars, and a valance from which the curtain comes.</summary>
    public static Site Proscenium(this Site at, float width, float height, float top)
    {
        // Height 0 is the floor of the stage: the pillars go down 1.2 below it and up to top,
        // which is why they are top + 1.2 high around top / 2 - .6.
        foreach (int side in (int[])[-1, 1])
            at.Block(gilt, new(side * (width / 2 - .3f), top / 2 - .6f, 0), new(.6f, top + 1.2f, .7f), Ground.Wood)
                .Tube(gilt, new(side * (width / 2 - .75f), -1.2f, .2f), new(side * (width / 2 - .75f), height, .2f), .19f, sides: 10)
                .Ball(gilt, new(side * (width / 2 - .75f), height, .2f), new(.75f), 10);
        at.Box(gilt, new(0, (height + top) / 2, .1f), new(width, top - height, .3f));
        // below the footlights
        at.Box(walnut, new(0, -.6f, .34f), new(width, 1.2f, .06f)).Box(gilt, new(0, -.04f, .25f), new(width, .1f, .36f));
        // Ten panels at every tenth of the width, each a twelfth wide. With a width of 12 that is
        // 1 wide every 1.2, so .2 of walnut shows between them.
        for (int i = 0; i < 10; i++) at.Box(gilt, new((i - 4.5f) * width / 10, -.62f, .38f), new(width / 12, .7f, .03f));
        // festoons
        for (int i = 0; i < 9; i++)
        {
            float x = (i - 4) * width / 9;
            // Each fold hangs lower, stands further out and is shorter than the one behind. Their
            // upper ends drop from 1 to .34 above the opening while the lower ends stay close
            // together, between .5 and .56 below it.
            for (int fold = 0; fold < 3; fold++)
                at.At(x, height + .25f - fold * .18f, .38f + fold * .04f).Ball(i % 2 == 0 ? plush : bright, default, new(width / 9.5f, 1.5f - fold * .3f,
                    .2f), 8);
            // A cord over the seam to the right of each swag. The last one falls on width / 2; the
            // left end has none.
            at.Tube(gilt, new(x + width / 18, height + .6f, .45f), new(x + width / 18, height - .7f, .45f), .05f, .02f, 6);
        }
        // A face over the middle of the stage. The gilt ball bulges to about z .63 where the eyes
        // sit, so they are centred there and half of each stands out; move or flatten the ball and
        // they sink in or float.
        return at.Ball(gilt, new(0, height + 1, .4f), new(1.9f, 1.6f, .5f), 14).Ball(Stuffs.Dark, new(-.3f, height + 1.1f, .63f), new(.26f, .16f, .1f), 8)
            .Ball(Stuffs.Dark, new(.3f, height + 1.1f, .63f), new(.26f, .16f, .1f), 8).Box(Stuffs.Dark, new(0, height + .68f, .62f), new(.6f, .07f, .08f));
    }

    /// <summary>Shells with a flame in each, along the edge of the stage; they light whoever stands there from below.</summary>
    public static Site Footlights(this Site at, float width)
    {
        // The row starts .6 from the left and goes on as long as it is short of the right edge, so
        // the gap there depends on the width: with 10 it is nine shells, from -4.4 to 4.4.
        for (float x = -width / 2 + .6f; x < width / 2; x += 1.1f)
            at.Ball(gilt, new(x, .07f, 0), new(.36f, .3f, .2f), 7).Ball(Stuffs.Glow(Lamps.Flame * 5), new(x, .13f, -.12f), new(.08f, .12f, .06f), 5);
        // Two lamps do the work for the whole row, however many shells there are. They look back
        // over the stage, 24 degrees upwards.
        foreach (float x in (float[])[-.28f, .28f])
            at.At(x * width, .25f, -.3f).Turned(180, -24).Lit(Lamps.Flame, 16, 15, 150, 80);
        return at;
    }

    /// <summary>The set of the last act: a red evening over the sea, whose waves still go to and fro.</summary>
    public static Site Seascape(this Site at, float width, float height)
    {
        Color[] evening = [new(.42f, .2f, .1f), new(.62f, .3f, .1f), new(.66f, .25f, .1f), new(.5f, .13f, .09f), new(.33f, .07f, .09f), new(.18f, .05f, .09f)];
        // The first colour is the lowest strip, and the strips share the height evenly, so colours
        // can be added here without other sums. The clouds below count on six, though.
        for (int i = 0; i < evening.Length; i++)
            at.Box(new() { Surface = SurfaceKind.Cloth, Color = evening[i], Size = 4 }, new(0, (i + .5f) * height / evening.Length, 0), new(width,
                height / evening.Length, .04f));
        at.Tube(Stuffs.Glow(new(1.5f, .5f, .16f)), new(-width * .12f, height * .32f, .03f), new(-width * .12f, height * .32f, .06f), 1.5f, sides: 28);
        // The colour is taken three strips further on, with the 6 standing for the length of
        // evening, and is made a fifth brighter. The clouds reach z .08 and the sun only .06, so a
        // cloud that crosses the sun covers it.
        for (int i = 0; i < 9; i++)
            at.Ball(new() { Surface = SurfaceKind.Cloth, Color = evening[(i + 3) % 6] * 1.2f, Size = 4 },
                new(at.Luck(-.48f, .48f, i) * width, height * at.Luck(.5f, .92f, i + 10), .03f), new(at.Luck(3, 6, i + 20), at.Luck(.3f, .7f, i + 30), .1f),
                    12);
        for (int row = 0; row < 3; row++)
        {
            // Each row nearer to the hall is darker: 1, then .78, then .56 of the colour.
            Material paint = new() { Surface = SurfaceKind.Wood, Color = new Color(.36f, .11f, .08f) * (1 - row * .22f), Wear = .6f };
            // Gives -1, 1, -1, so neighbouring rows go opposite ways. A row starts half a metre on
            // one side and moves one metre towards the other, which keeps the swing centred; 7, 8
            // and 9 seconds keep the rows from falling into step.
            int right = row % 2 * 2 - 1;
            at.At(-right * .5f, 0, .5f + row * .55f).Moving("Waves", own =>
            {
                // Squares stood on a corner make the crests, and the board below hides their lower
                // halves. The crests sink by .1 from row to row so that the ones behind still
                // show.
                for (float x = -width / 2 + 1; x < width / 2 - .4f; x += 1.3f)
                    own.At(x, .42f - row * .1f, 0).Turned(roll: 45).Box(paint, default, new(.86f, .86f, .03f));
                own.Box(paint, new(0, .2f, 0), new(width - 1.6f, .4f, .03f));
            }, new ToAndFro { Moves = new(right, 0, 0), Seconds = 7 + row });
        }
        // One fixed block from z .2 to 1.8 stands for all three rows, so what one bumps into does
        // not move with the waves.
        return at.Solid(new(0, .5f, 1), new(width, 1, 1.6f), Ground.Wood);
    }

    /// <summary>Burns on every empty stage, so that those who never left can go on playing.</summary>
    public static Site GhostLight(this Site at)
    {
        at.Tube(Stuffs.Iron, default, new(0, .05f, 0), .24f, sides: 12).Rod(Stuffs.Iron, default, new(0, 1.5f, 0), .03f)
            .Ball(Stuffs.Glow(Lamps.Warm * 6), new(0, 1.6f, 0), new(.11f, .16f, .11f), 8).Solid(new(0, .8f, 0), new(.2f, 1.6f, .2f), Ground.Metal);
        for (int i = 0; i < 4; i++)
            at.Turned(i * 90 + 45).Rod(Stuffs.Iron, new(0, 1.48f, .05f), new(0, 1.6f, .1f), .012f).Rod(Stuffs.Iron, new(0, 1.6f, .1f), new(0, 1.75f, 0), .012f);
        // The light comes from above the cage and shines down in a wide cone, not from the bulb
        // itself, which only glows.
        at.At(0, 1.9f, 0).Turned(pitch: 90).Lit(Lamps.Warm, 9, 10, 165, 100);
        return at;
    }

    /// <summary>Black cloths at the side of the stage, one behind the other; whoever slips between them is gone, but they sway.</summary>
    public static Site Legs(this Site at, float height)
    {
        at.At(0, height, 0).Swaying(new(0, 1 - height, 0), 1.4f, own =>
        {
            // The same way of hanging as in Portiere, with flatter folds: .4 * cos 25 = .363
            // closes the spacing of .36. The cloth stops .12 above the boards.
            for (int fold = 0; fold < 6; fold++)
                own.At((fold - 2.5f) * .36f, 0, 0).Turned(fold % 2 * 50 - 25).Box(black, new(0, .06f - height / 2, 0), new(.4f, height - .12f, .015f));
        });
        at.Put(new("Hides") { Layer = GameLayers.OpenDoors, Parts = [new BoxCollider { Center = new(0, height / 2, 0), Size = new(2, height, .1f) }] });
        return at;
    }

    /// <summary>Ropes made fast to a rail, each with its sandbag, against the wall, and up to the ceiling.</summary>
    public static Action<Site> Lines(float ceiling) => at =>
    {
        // The ceiling is bound first, and what comes back is a builder that still waits for its
        // spot.
        at.Box(walnut, new(0, 1.1f, .12f), new(3, .16f, .12f)).Box(walnut, new(0, .5f, .12f), new(3, .12f, .1f));
        for (int i = 0; i < 9; i++)
        {
            float x = (i - 4) * .33f;
            at.Rod(walnut, new(x, .95f, .2f), new(x, 1.3f, .2f), .035f).Rod(hemp, new(x, 1.1f, .2f), new(x, ceiling, .1f), .03f)
                .Tube(hemp, new(x, .78f, .2f), new(x, 1, .2f), .07f, .05f, 6);
            // The rope leans from z .2 at the rail to .1 at the ceiling. A bag around .16 reaches
            // from .06 to .26, so the rope runs through it at whatever height it is drawn. The
            // range needs a ceiling above 2.1.
            if (at.Luck(i) < .4f) at.Ball(canvas, new(x, at.Luck(1.7f, ceiling - .4f, i + 9), .16f), new(.2f, .34f, .2f), 8);
        }
    };

    /// <summary>
    /// Posters picks by Luck times the length, so names may be added freely, but that also changes
    /// which name an existing poster gets.
    /// </summary>
    internal static readonly string[] leads =
    [
        "E. Marsh", "Otto Quill", "Ida Voss", "R. Pell", "Nell Hark", "J. Tarn", "Ada Crewe", "Wim Sorrel", "T. Lunt", "May Orchard", "P. Wick", "Lou Farrow"
    ];

    /// <summary>One play, and each night somebody else in it: frames in a row. Nobody has played it twice, and some have no name yet.</summary>
    public static void Posters(Site at)
    {
        for (int i = 0; i < 3; i++)
        {
            var one = at.At((i - 1) * 1.15f, 1.6f, .03f);
            // Luck stays below 1, so this gives 0, 1 or 2, and the last case of the switch below
            // stands for 2.
            int print = (int)(at.Luck(i + 20) * 3);
            var (ground, rays, ink) = print switch { 0 => (bill, ochre, kid), 1 => (ochre, kid, bill), _ => (midnight, bill, kid) };
            // One loop for all four sides: side moves the upright in x and the crosspiece in y.
            // The crosspiece is .94 long, 2 * (.435 + .035), and so closes the corners.
            foreach (int side in (int[])[-1, 1])
                one.Box(gilt, new(side * .435f, 0, 0), new(.07f, 1.33f, .06f)).Box(gilt, new(0, side * .63f, 0), new(.94f, .07f, .07f));
            // The print is built in layers two millimetres apart: ground at .012, rays at .014,
            // figure at .016, letters at .018. In one plane they would flicker through each other.
            one.Plate(ground, new(0, 0, .012f), .82f, 1.22f);
            // all light comes from the one in the middle
            for (int ray = 0; ray < 11; ray++)
                one.At(0, -.12f, .014f).Turned(roll: ray * 15 - 75)
                    .Quad(rays, new(.01f, .2f, 0), new(.035f, .46f, 0), new(-.035f, .46f, 0), new(-.01f, .2f, 0));
            var lead = one.At(0, -.1f, .016f);
            // Half the width of the coat at its hem; the shoulders take .55 of it. With .3 the
            // coat is .6 wide below and .33 above.
            float stout = at.Luck(.2f, .3f, i + 6);
            lead.Quad(Stuffs.Dark, new(stout, -.32f, 0), new(stout * .55f, -.14f, 0), new(-stout * .55f, -.14f, 0), new(-stout, -.32f, 0))
                .Quad(kid, new(.05f, -.32f, .002f), new(.05f, -.14f, .002f), new(-.05f, -.14f, .002f), new(-.05f, -.32f, .002f));
            lead.At(0, .02f, .02f).Mask(.34f, at.Luck(i + 12) < .5f);
            // The hat needs .075 because the mask before it starts at .02 and has depth of its
            // own. Its band lies another two millimetres out.
            if (at.Luck(i + 9) < .5f)
                lead.Quad(Stuffs.Dark, new(.2f, .15f, .075f), new(.2f, .175f, .075f), new(-.2f, .175f, .075f), new(-.2f, .15f, .075f))
                    .Quad(Stuffs.Dark, new(.11f, .17f, .075f), new(.125f, .33f, .075f), new(-.125f, .33f, .075f), new(-.11f, .17f, .075f))
                    .Quad(bill, new(.11f, .18f, .077f), new(.113f, .21f, .077f), new(-.113f, .21f, .077f), new(-.11f, .18f, .077f));
            one.At(0, .5f, .018f).Written(ink, "NO RETURNS", .12f, .74f, .15f, 0);
            // Leaves a poster without a name. Only the name and its bar may stand below this line,
            // or the nameless ones would lose more than that.
            if (at.Luck(i + 3) < .15f) continue;

            // The bar is placed from the spot of the name and three millimetres before it, so it
            // lies over the letters and tilts with them at 2 to 7 degrees.
            one.At(0, -.5f, .018f).Written(ink, leads[(int)(at.Luck(i + 15) * leads.Length)], .085f, .7f, .14f)
                .At(0, -.005f, .003f).Turned(roll: at.Luck(2, 7, i)).Plate(rays, default, .6f, .013f);
        }
    }

    /// <summary>A panel between gilt mouldings, with candles before it.</summary>
    public static void Sconce(Site at)
    {
        // As with the posters, one pass makes an upright and a crosspiece. The rod ends and the
        // candle begins at the same point, so the two have to be changed together.
        foreach (int side in (int[])[-1, 1])
            at.Box(gilt, new(side * 1.5f, 1.85f, .02f), new(.07f, 2.1f, .05f)).Box(gilt, new(0, 1.85f + side * 1.03f, .02f), new(3.07f, .07f, .05f))
                .Rod(gilt, new(0, 1.7f, .05f), new(side * .2f, 1.78f, .22f), .03f).Flame(new(side * .2f, 1.78f, .22f), .16f);
        at.Ball(gilt, new(0, 1.75f, .04f), new(.2f, .46f, .1f), 8);
    }

    /// <summary>On nails, each with its number in the play: a crown, a dagger, a mask, and a head that is no mask. A lamp for whoever changes there.</summary>
    public static void Props(Site at)
    {
        at.Box(walnut, new(0, 1.75f, .03f), new(2.8f, .16f, .05f));
        for (int i = 0; i < 5; i++)
        {
            var one = at.At(i * .56f - 1.12f, 1.6f, .09f);
            one.Plate(kid, new(.1f, .17f, -.03f), .07f, .06f);
            // Five equal chances for four kinds of things: 0 is the crown, 1 the dagger, 2 and 3
            // both the mask, and 4 falls to the default, a length of plush with a gilt hem.
            switch ((int)(at.Luck(i) * 5))
            {
                case 0:
                    one.Tube(gilt, new(0, -.12f, 0), default, .13f, .15f, 10, false);
                    // The band widens from .13 to .15 at its upper rim. The points start within
                    // that rim, at .14, and lean out to .16, one every 72 degrees.
                    for (int point = 0; point < 5; point++) one.Turned(point * 72).Rod(gilt, new(0, 0, .14f), new(0, .11f, .16f), .02f);
                    break;
                case 1:
                    one.Turned(roll: 8).Box(Stuffs.Steel, new(0, -.38f, 0), new(.045f, .5f, .012f)).Box(gilt, new(0, -.12f, 0), new(.2f, .03f, .04f))
                        .Rod(walnut, new(0, -.11f, 0), new(0, .03f, 0), .035f);
                    break;
                case 2:
                case 3:
                    one.At(0, -.17f, 0).Turned(roll: at.Luck(-7, 7, i + 30)).Mask(at.Luck(.34f, .42f, i + 40), at.Luck(i + 9) < .5f);
                    one.Rod(plush, new(0, 0, 0), new(0, .03f, -.03f), .012f);
                    break;
                default:
                    one.Tube(plush, new(0, -.9f, .02f), new(0, -.1f, .02f), .2f, .05f, 9).Tube(gilt, new(0, -.92f, .02f), new(0, -.88f, .02f), .205f, sides: 9);
                    break;
            }
        }
        // About half of these walls stay dark. Whatever has to be on every one belongs above this
        // line.
        if (at.Luck(20) > .5f) return;

        at.Rod(gilt, new(1.6f, 2.1f, 0), new(1.6f, 2.05f, .2f), .025f).Flame(new(1.6f, 1.9f, .2f), .14f);
        // Set .3 before the candle, so that the light falls back onto the things on the wall.
        at.At(1.5f, 2, .5f).Glimmer(Lamps.Flame, 2.2f, 5);
    }

    /// <summary>Thrown, caught by nobody, and dry for years.</summary>
    public static void Bouquets(Site at)
    {
        for (int i = 0; i < 5; i++)
        {
            var one = at.At(at.Luck(-1.4f, 1.4f, i), .05f, at.Luck(.3f, .9f, i + 6)).Turned(at.Luck(0, 360, i + 12));
            one.Tube(stem, new(0, 0, -.2f), new(0, .03f, .12f), .03f, .07f, 5).Tube(kid, new(0, 0, -.06f), new(0, .01f, 0), .06f, .07f, 6);
            // The blooms zigzag: the odd ones sit .04 higher and further on than the even ones,
            // which makes a bunch of what would be a row.
            for (int bloom = 0; bloom < 5; bloom++)
                one.Ball(rose, new((bloom - 2) * .055f, .06f + bloom % 2 * .04f, .16f + bloom % 2 * .04f), new(.075f), 5);
        }
    }

    /// <summary>Programmes with the name of whoever reads them.</summary>
    public static void Programmes(Site at)
    {
        for (int i = 0; i < 8; i++)
        {
            var one = at.At(at.Luck(-1.6f, 1.6f, i), .006f, at.Luck(-1.5f, 1.5f, i + 10)).Turned(at.Luck(0, 360, i + 20));
            // Three flat sheets make a programme. The rose block and the dark line lie one
            // millimetre above the paper, which keeps them visible on it.
            Sheet(kid, .003f, 0, .15f, .22f);
            Sheet(rose, .004f, .04f, .1f, .05f);
            Sheet(Stuffs.Dark, .004f, -.05f, .09f, .012f);

            void Sheet(Material stuff, float high, float middle, float wide, float deep) => one.Quad(stuff, new(-wide / 2, high, middle - deep / 2),
                new(-wide / 2, high, middle + deep / 2), new(wide / 2, high, middle + deep / 2), new(wide / 2, high, middle - deep / 2));
        }
    }

    /// <summary>Hats that were handed in, each with its number, on hooks in a row.</summary>
    public static void Hats(Site at)
    {
        at.Box(walnut, new(0, 1.7f, .03f), new(2.9f, .14f, .05f)).Box(walnut, new(0, 1.25f, .03f), new(2.9f, .14f, .05f));
        for (int i = 0; i < 14; i++)
        {
            // Seven hooks to a rail: i % 7 gives the place and i < 7 the upper rail. Hook 9 is the
            // third from the left below, at (2 - 3) * .4 = -.4.
            var one = at.At((i % 7 - 3) * .4f, i < 7 ? 1.68f : 1.23f, .08f);
            one.Rod(gilt, new(0, 0, -.03f), new(0, .03f, .1f), .02f).Plate(kid, new(.11f, .02f, -.02f), .07f, .05f);
            // About a quarter of the hooks stay empty. Hook and ticket are already made by then,
            // so a missing hat still has its number.
            if (at.Luck(i) < .25f) continue;

            // A hat is built standing on its brim; this tips it over by 72 degrees, so that it
            // hangs with its crown towards the room.
            var hat = one.At(0, -.02f, .12f).Turned(pitch: 72);
            // Six in ten get a crown .17 high, the others .09. The ribbon's .104 is a little more
            // than the crown measures there in either case, and has the same ten sides, so it lies
            // outside all round.
            hat.Tube(Stuffs.Dark, default, new(0, .015f, 0), .17f, sides: 10).Tube(Stuffs.Dark, new(0, .015f, 0), new(0, at.Luck(i + 15) < .6f ? .17f : .09f,
                0), .1f, .105f, 10)
                .Tube(rose, new(0, .02f, 0), new(0, .05f, 0), .104f, sides: 10, closed: false);
        }
    }

    /// <summary>White gloves over a rail, two by two, as if somebody had only just stopped clapping.</summary>
    public static void Gloves(Site at)
    {
        at.Tube(gilt, new(-1.3f, 1.05f, .14f), new(1.3f, 1.05f, .14f), .025f, sides: 6);
        for (int i = 0; i < 10; i++)
        {
            // The whole-number division makes the pairs: gloves 6 and 7 both get 3 - 2 = 1, so
            // they hang at .52 and .64. Written with a fraction, it would spread them evenly.
            var one = at.At((i / 2 - 2) * .52f + i % 2 * .12f, 1.08f, .17f).Turned(at.Luck(-9, 9, i), roll: at.Luck(-8, 8, i + 10));
            one.Box(kid, new(0, -.06f, 0), new(.075f, .14f, .018f));
            for (int finger = 0; finger < 4; finger++) one.Rod(kid, new((finger - 1.5f) * .019f, -.12f, 0), new((finger - 1.5f) * .024f, -.2f, .01f), .014f);
            one.Rod(kid, new(.035f, -.06f, 0), new(.07f, -.13f, .01f), .016f);
        }
    }

    /// <summary>A table before a mirror with bulbs around it, half of them dead.</summary>
    public static Site Vanity(this Site at, float wall)
    {
        // The wall is that many metres behind the spot. A table .6 deep, set .35 before it, leaves
        // five centimetres, and the moved site is what the caller gets back.
        at = at.At(0, 0, -wall + .35f);
        at.Table(walnut, 1.8f, .6f).Box(gilt, new(0, 1.4f, -.3f), new(1.5f, 1.1f, .05f)).Box(Stuffs.Mirror, new(0, 1.4f, -.27f), new(1.2f, .85f, .01f));
        // Five bulbs to each side of the glass, from 1 to 1.8 high. A dead one is the same ball in
        // plain kid.
        for (int i = 0; i < 10; i++)
            at.Ball(at.Luck(i) < .55f ? Stuffs.Glow(Lamps.Warm * 4) : kid, new(i < 5 ? -.68f : .68f, 1 + i % 5 * .2f, -.25f), new(.07f), 6);
        for (int i = 0; i < 5; i++)
            at.Tube(i % 2 == 0 ? rose : gilt, new(i * .3f - .7f, .75f, .05f * (i % 3)), new(i * .3f - .7f, .8f + .03f * (i % 3), .05f * (i % 3)), .035f,
                sides: 7);
        at.Ball(hemp, new(.55f, .98f, .05f), new(.24f, .28f, .26f), 10).Tube(walnut, new(.55f, .75f, .05f), new(.55f, .9f, .05f), .04f, sides: 6);
        at.At(0, 0, .7f).Turned(at.Luck(140, 220)).Chair(walnut);
        // One lamp shines for all the bulbs, so the table is as bright with two of them alive as
        // with nine.
        at.At(0, 1.5f, -.1f).Turned(pitch: 25).Lit(Lamps.Warm, 5, 7, 160, 90, at.Luck(20) < .4f);
        return at;
    }

    /// <summary>One costume in six sizes, from the first who wore it to the last, each a little smaller.</summary>
    /// <param name="isYours">The only one that hangs there is still being altered.</param>
    public static Site Costumes(this Site at, float wall, bool isYours = false)
    {
        at = at.At(0, 0, -wall + .5f);
        at.Tube(Stuffs.Iron, new(-1.6f, 1.9f, 0), new(1.6f, 1.9f, 0), .025f, sides: 6);
        foreach (int side in (int[])[-1, 1]) at.Rod(Stuffs.Iron, new(side * 1.6f, 0, 0), new(side * 1.6f, 1.9f, 0), .04f);
        // Rail and posts are there in either case, but this branch returns before Solid: one can
        // walk up to the single costume and through its rail.
        if (isYours)
        {
            // The name is placed from the hook, the ticket behind it from the floor: 1.9 - .52 =
            // 1.38 is the same height, and the letters stand a centimetre before the paper. Move
            // one and the other has to follow.
            at.At(0, 1.9f, 0).Costume(1).Put(new("Name")
            {
                Position = new(.24f, -.52f, .16f), Angles = new(0, 180, 0), Parts = [new WorldText { Text = "YOU", Size = .1f, Color = new(.08f, .05f, .04f) }]
            });
            at.Plate(kid, new(.24f, 1.38f, .15f), .2f, .11f).At(0, 2.8f, 1).Turned(180, 58).Lit(Lamps.Warm, 7, 6, 50, 30, haze: .4f);
            return at;
        }
        // Six hangers from -1.3 to 1.3, and sizes from 1.12 down to .62. The turn of about 25
        // degrees lets each be seen past its neighbour.
        for (int i = 0; i < 6; i++) at.At(i * .52f - 1.3f, 1.9f, 0).Turned(at.Luck(-8, 8, i) + 25).Costume(1.12f - i * .1f);
        return at.Solid(new(0, .9f, 0), new(3.2f, 1.8f, .5f), Ground.Wood);
    }

    /// <summary>
    /// Hangs down from the spot, which is the hook, so heights are negative. It is 1.5 long at size
    /// 1; from a rail at 1.9 the largest in the row, at 1.12, ends .22 above the floor, and
    /// anything beyond about 1.26 would go through it.
    /// </summary>
    static Site Costume(this Site at, float size)
    {
        // Scales points only. The radii of the tubes are multiplied by size one by one, and a new
        // one has to be as well, or it stays thick on the small costumes.
        Vector3 Sized(float x, float y, float z) => new Vector3(x, y, z) * size;
        at.Rod(Stuffs.Iron, default, Sized(0, -.1f, 0), .012f).Tube(satin, Sized(0, -.72f, 0), Sized(0, -.12f, 0), .15f * size, .2f * size, 8)
            .Tube(satin, Sized(0, -1.5f, 0), Sized(0, -.72f, 0), .36f * size, .15f * size, 9)
                .Tube(rose, Sized(0, -.75f, 0), Sized(0, -.69f, 0), .165f * size, sides: 8)
            .Tube(kid, Sized(0, -.14f, 0), Sized(0, -.08f, 0), .14f * size, .1f * size, 8);
        foreach (int side in (int[])[-1, 1]) at.Tube(satin, Sized(side * .3f, -.7f, 0), Sized(side * .17f, -.15f, 0), .05f * size, .09f * size, 6);
        return at;
    }

    /// <summary>Painted houses, seen from behind and from before, that lean against each other.</summary>
    public static Site Flats(this Site at)
    {
        for (int i = 0; i < 4; i++)
        {
            var one = at.At(0, 0, i * .55f - .8f).Turned(at.Luck(-7, 7, i), at.Luck(4, 9, i + 4));
            one.Box(canvas, new(0, 1.6f, 0), new(3, 3.2f, .03f));
            foreach (int x in (int[])[-1, 0, 1]) one.Box(Stuffs.Deal, new(x * 1.45f, 1.6f, -.03f), new(.08f, 3.2f, .05f));
            // Four windows, two by two: k % 2 picks the side, and k / 2 without its remainder the
            // storey. Window 3 sits at (.65, 2.2).
            for (int k = 0; k < 4; k++) one.Plate(k % 2 == 0 ? rose : satin, new(k % 2 * 1.3f - .65f, 1 + k / 2 * 1.2f, .02f), .6f, .8f);
        }
        // One upright block around all four, since they lean and turn at random by a few degrees
        // only.
        return at.Solid(new(0, 1.6f, 0), new(3.1f, 3.2f, 2.1f), Ground.Wood);
    }

    /// <summary>Winds the traps up again, if somebody is left to turn it.</summary>
    public static Site Capstan(this Site at, float ceiling)
    {
        at.Tube(walnut, default, new(0, ceiling, 0), .16f, sides: 10).Tube(walnut, new(0, .3f, 0), new(0, 1.5f, 0), .5f, sides: 14)
            .Tube(hemp, new(0, .5f, 0), new(0, 1, 0), .56f, sides: 14);
        // The bars reach 1.5 from the middle, but the solid below ends at .6: bars and ropes are
        // only seen and stop nobody.
        for (int i = 0; i < 4; i++) at.Turned(i * 90 + 20).Beam(walnut, new(0, 1.25f, .4f), new(0, 1.25f, 1.5f), .1f);
        // The ropes spread to three metres at the ceiling, which is the room that has to be free
        // up there.
        for (int i = 0; i < 3; i++) at.Turned(i * 120).Rod(hemp, new(0, .8f, .55f), new(0, ceiling, 3), .03f);
        return at.Solid(new(0, 1, 0), new(1.2f, 2, 1.2f), Ground.Wood);
    }

    /// <summary>Holds boards up, with a brace to each side; somebody has counted the nights on it.</summary>
    public static Site Post(this Site at, float ceiling)
    {
        at.Block(walnut, new(0, ceiling / 2, 0), new(.24f, ceiling, .24f), Ground.Wood).Box(walnut, new(0, ceiling - .12f, 0), new(4, .22f, .2f));
        foreach (int side in (int[])[-1, 1]) at.Beam(walnut, new(side * .08f, ceiling - 1, 0), new(side * .9f, ceiling - .15f, 0), .14f);
        // Both ends draw their x with the same number and range, so they get the same value and
        // the rope hangs straight down. Its lower end uses another number and stops .9 to 1.7
        // above the floor.
        if (at.Luck() < .5f) at.Rod(hemp, new(at.Luck(-1.6f, 1.6f, 1), ceiling, 0), new(at.Luck(-1.6f, 1.6f, 1), at.Luck(.9f, 1.7f, 2), 0), .03f);
        return at;
    }

    /// <summary>Where one bought a seat. The window shows how many are left.</summary>
    public static Site BoxOffice(this Site at, float wall)
    {
        // The roof is the deepest piece, 1.2, so half of it brings its back flush with the wall.
        at = at.At(0, 0, -wall + .6f);
        at.Block(walnut, new(0, .55f, 0), new(3, 1.1f, 1.1f), Ground.Wood).Box(walnut, new(0, 2.5f, 0), new(3.1f, .5f, 1.2f))
            .Box(gilt, new(0, 2.22f, .02f), new(3.2f, .08f, 1.2f));
        foreach (int x in (int[])[-1, 1]) at.Box(walnut, new(x * 1.42f, 1.7f, 0), new(.16f, 1.2f, 1.1f));
        for (int i = -4; i <= 4; i++) at.Rod(gilt, new(i * .3f, 1.1f, .45f), new(i * .3f, 2.2f, .45f), .025f);
        // The gilt edge comes out to .62, and the letters stand a centimetre before it. They are
        // turned by 180 degrees to be read from the room.
        at.Put(new("Sign")
        {
            Position = new(0, 2.52f, .63f), Angles = new(0, 180, 0), Parts = [new WorldText { Text = "SOLD OUT", Size = .3f, Color = new(.85f, .6f, .2f) }]
        });
        at.At(0, 2.1f, .2f).Turned(pitch: 70).Lit(Lamps.Warm, 9, 8, 150, 70);
        // Reaches from the floor to above the roof, so the window behind the bars is closed as
        // well.
        return at.Solid(new(0, 1.6f, 0), new(3, 3.2f, 1), Ground.Wood);
    }

    /// <summary>On its stand in the circle, and nobody behind it: whoever is on the stage stands in its light, wherever he goes.</summary>
    public static Site FollowSpot(this Site at)
    {
        at.Rod(Stuffs.Iron, default, new(0, 1.3f, 0), .06f).Solid(new(0, .7f, 0), new(.5f, 1.4f, .5f), Ground.Metal);
        for (int i = 0; i < 3; i++) at.Turned(i * 120).Rod(Stuffs.Iron, new(0, .5f, 0), new(0, 0, .5f), .04f);
        // The tube lies along Z because Follows turns that axis to the player. The turn given here
        // is only how it stands until then. The lamp has to be handed over with the behaviour,
        // since it is put to use when that is created.
        at.At(0, 1.5f, 0).Turned(180, 11).Moving("Follow spot", own => own.Tube(Stuffs.Iron, new(0, 0, -.5f), new(0, 0, .45f), .2f, .24f, 12)
            .Tube(Stuffs.Glow(new(5, 4.4f, 3.4f)), new(0, 0, .45f), new(0, 0, .46f), .2f, sides: 12), new Follows
        {
            lamp = new() { Kind = LightKind.Spot, Color = new(1, .9f, .74f), Intensity = 520, Range = 46, Angle = 9.5f, InnerAngle = 7, CastsShadows = true,
                Haze = .00012f }
        });
        return at;
    }

    /// <summary>A globe on a gilt rod, from the ceiling.</summary>
    public static Site Globe(this Site at, float height, float ceiling, float strength = 16, float range = 9.5f, bool failing = false)
    {
        at.Rod(gilt, new(0, height, 0), new(0, ceiling, 0), .035f).Ball(Stuffs.Glow(new(2.4f, 1.5f, .75f)), new(0, height, 0), new(.36f), 12)
            .Tube(gilt, new(0, height + .14f, 0), new(0, height + .22f, 0), .14f, .05f, 10);
        // The globe has a radius of .18, so the light at .2 below its middle sits just outside the
        // glass.
        return at.Shine(height - .2f, Lamps.Warm, strength, range, failing);
    }

    /// <summary>Hangs over the stalls by one rope that has been mended often.</summary>
    public static Site Chandelier(this Site at, float height, float ceiling)
    {
        at.Rod(hemp, new(0, height, 0), new(0, ceiling, 0), .06f).Tube(gilt, new(0, height - .5f, 0), new(0, height + 1, 0), .16f, .05f, 10);
        for (int ring = 0; ring < 2; ring++)
            for (int i = 0; i < 12; i++)
            {
                // Twelve arms 30 degrees apart; the upper ring is turned by half of that, so its
                // candles stand over the gaps of the lower one.
                var arm = at.Turned(i * 30 + ring * 15);
                float far = 1.9f - ring * .8f, up = height + ring * .7f;
                // Each arm carries a straight piece of its ring. Twelve such pieces meet when half
                // of one is tan 15 = .268 of the radius, and .26 comes close to that; another
                // count of arms needs another share.
                arm.Rod(gilt, new(0, up - .3f, 0), new(0, up, far), .035f).Rod(gilt, new(-far * .26f, up, far), new(far * .26f, up, far), .04f)
                    .Flame(new(0, up, far), .16f);
            }
        // A single lamp below stands for all 24 flames.
        at.At(0, height - .6f, 0).Turned(pitch: 90).Lit(Lamps.Flame, 46, 20, 165, 100, haze: .2f);
        return at;
    }
}

/// <summary>Turns its lamp to the player for as long as he is on the stage, a little late.</summary>
public sealed class Follows : Behaviour
{
    /// <summary>The share of the way that is left after a second, and metres on the stage by which he has to have moved.</summary>
    const float Late = .06f, Moved = .15f;

    /// <summary>The corners of the stage, in the world.</summary>
    public Vector3 least = new(-14, -.5f, -24), most = new(14, 3, -7.5f);
    /// <summary>
    /// Has to be set before OnCreate runs, which hangs it on a child object.
    /// </summary>
    public Light lamp;

    Transform player;
    /// <summary>
    /// The point on the floor that the lamp is turned to, which trails behind the player. Zero
    /// means that he has not been seen yet.
    /// </summary>
    Vector3 looks;

    /// <summary>
    /// Half a metre ahead is just beyond the lens, which ends at .46. Further back, the housing
    /// would stand in the beam of a lamp that casts shadows.
    /// </summary>
    protected override void OnCreate() => SceneObject.Add(new SceneObject("Beam") { Position = new(0, 0, .5f), Parts = [lamp] });

    protected override void OnFrame()
    {
        // Asked again each frame until there is a player, and kept from then on.
        player ??= playerController.Played?.Transform;
        if (player == null) return;

        var here = player.Position;
        // The first sight of him only sets the starting point, on the stage or off it: the
        // distance is then 0, so the next line returns and the lamp does not turn yet.
        if (looks == default) looks = here;
        // Clamping changes a point only if it lies outside the box, so this holds the lamp still
        // while he is off the stage. It also rests once it is within .15 of him.
        if (Vector3.Clamp(here, least, most) != here || Vector3.Distance(here, looks) < Moved) return;

        // The old point comes second, so the power is the share of the gap that stays. At 60
        // frames a second that is .06 to the power of 1/60, about .954 a frame, which leaves .06
        // after a second at any frame rate.
        looks = Vector3.Lerp(here, looks, MathF.Pow(Late, Time.FrameTime));
        // Aims a metre above the point, at his body and not at the floor he stands on.
        Transform.Rotation = Quaternion.Look(looks + Vector3.UnitY - Transform.Position);
    }
}
