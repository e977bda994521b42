/*
 * Builds a standing tram out of boxes, tubes and solids on a Site, plus the rails and wire that go
 * with it. Tram is the way in: it draws livery and lighting by luck, then has Flank build the
 * sides, Face both ends, Inside the cabin if the doors are open, Bow the current collector and
 * Shine the front lamps and sign. A closed tram is one solid block whose interior is faked with
 * thin layers on its window panels, while an open one gets a floor, benches and a lamp. Line is
 * called separately and meets the bow because both take their height from Wire.
 */
namespace HollowHunt;

/// <summary>Trams that stand in rows, and what hangs over them. A spot is on the ground in the middle of one, with its nose ahead.</summary>
public static class Trams
{
    /// <summary>Half as wide as one is, and how high its floor lies, which is a step.</summary>
    const float Half = 1.05f, Floor = .25f, Belt = 1.05f, Glass = 1.98f, Top = 2.36f, Slant = .42f;

    /// <summary>Metres over the ground at which the wires run.</summary>
    const float Wire = 3.42f;

    public static readonly Color Glare = new(1, .9f, .74f);

    public static readonly Material
        Cream = new() { Surface = SurfaceKind.Metal, Color = new(.66f, .57f, .42f), SecondColor = new(.3f, .17f, .1f), Shine = .7f, Wear = .5f },
        Brass = new() { Surface = SurfaceKind.Metal, Color = new(.62f, .43f, .17f), Metal = .6f, Shine = .75f };

    /// <summary>
    /// Built once and then shared, so changing one of these materials at run time repaints each
    /// tram that drew it.
    /// </summary>
    static readonly Material[] liveries = [.. ((Color[])[new(.36f, .05f, .035f), new(.5f, .31f, .06f), new(.27f, .07f, .12f), new(.42f, .14f, .05f)])
        .Select(c => new Material { Surface = SurfaceKind.Metal, Color = c, SecondColor = new(.2f, .1f, .07f), Shine = .75f, Wear = .5f })];

    /// <summary>
    /// The glowing ones fake a lit interior without a light source. The haze has no colour of its
    /// own here; the halo's particles bring it.
    /// </summary>
    static readonly Material
        roof = new() { Surface = SurfaceKind.Metal, Color = new(.23f, .2f, .19f), Shine = .6f, Wear = .8f },
        dark = new() { Color = new(.035f, .03f, .03f), Shine = 1 },
            slats = new() { Surface = SurfaceKind.Planks, Color = new(.42f, .26f, .13f), Size = .5f, Shine = .4f },
        leather = new() { Surface = SurfaceKind.Cloth, Color = new(.25f, .1f, .06f), Shine = .4f },
        lit = Stuffs.Glow(new(.56f, .36f, .18f)), shade = Stuffs.Glow(new(.13f, .06f, .03f)), night = Stuffs.Glow(new(.17f, .105f, .07f)),
        glare = Stuffs.Glow(new(6, 5.3f, 4.2f)), haze = new(Shader.Glowing), sign = Stuffs.Glow(new(1.5f, 1.25f, .85f)),
            tail = Stuffs.Glow(new(1.4f, .09f, .05f));

    /// <summary>One that is locked, so long; some have their lights on for nobody.</summary>
    /// <param name="isOpen">Its doors stand open on both sides, and one gets through it to the next lane.</param>
    public static Site Tram(this Site at, float length, bool isOpen, float strength, bool casts = false)
    {
        // Needs Luck() to stay below 1: .99 gives index 3 of the four, but exactly 1 would run
        // past the end.
        var paint = liveries[(int)(at.Luck() * liveries.Length)];
        bool isLit = isOpen || at.Luck(1) < .55f;
        // Where the straight side ends and the slanted corner begins. A length of 10 gives 4.58,
        // measured from the middle.
        float side = length / 2 - Slant;
        at.Box(Stuffs.Dark, new(0, .2f, 0), new(1.7f, .22f, length - 1.6f));
        // Wheel centres lie as high as their radius, .24, so the rims just reach the ground.
        foreach (float z in (float[])[-length / 4, length / 4])
            foreach (int x in (int[])[-1, 1])
                foreach (float wheel in (float[])[-.5f, .5f]) at.Tube(Stuffs.Iron, new(x * .7f, .24f, z + wheel), new(x * .82f, .24f, z + wheel), .24f,
                    sides: 12);

        at.Box(roof, new(0, Top + .06f, 0), new(2, .12f, length - .3f)).Box(roof, new(0, Top + .2f, 0), new(1.25f, .2f, length - 1.6f));
        const float door = .75f;
        // An open side is built as two stretches, which leaves a gap of 1.5 between -door and
        // door; a closed one is a single stretch.
        foreach (int x in (int[])[-1, 1])
            foreach (var (from, to) in isOpen ? ((float, float)[])[(-side, -door), (door, side)] : [(-side, side)])
                Flank(at, paint, x, from, to, isOpen, isLit);
        // The turn comes before the shift, so the shift follows the turned Z and the second face
        // lands at the rear. The other way round, both would stand at the front.
        foreach (int end in (int[])[0, 180]) at.Turned(end).At(0, 0, length / 2).Face(paint, isOpen, isLit);
        // The corner has already fallen back by about .1 at x = .72, (.72 - .62) * .42 / .43, so
        // the lamps are set in by .13 to sit on it.
        foreach (int x in (int[])[-1, 1]) at.Box(tail, new(x * .72f, .62f, -length / 2 + .13f), new(.1f, .1f, .06f));
        if (isOpen) Inside(at, length, side, door);
        else at.Solid(new(0, Top / 2, 0), new(Half * 2, Top, length), Ground.Metal);
        Bow(at);
        at.Shine(length, strength, casts);
        at.At(0, 0, length / 2 + .5f).Ribbon(new(-.3f, 1.5f, -.42f)).Hideout(new(0, 1.62f, -.42f), Windscreen(), 65);
        return at;
    }

    /// <summary>Two lamps, and where it goes.</summary>
    static void Shine(this Site at, float length, float strength, bool casts)
    {
        // From here on everything is measured from the nose and no longer from the middle of the
        // tram.
        at = at.At(0, 0, length / 2);
        at.Box(Brass, new(0, 2.17f, .03f), new(1.2f, .32f, .05f)).Box(sign, new(0, 2.17f, .05f), new(1.12f, .25f, .03f));
        // The sign's front lies at .065, so the letters at .075 stand just clear of it.
        at.Says("YOUR STREET", new(0, 2.17f, .075f), .2f, new(.07f, .05f, .05f), 1.06f);
        foreach (int x in (int[])[-1, 1]) at.Tube(Brass, new(x * .42f, .76f, -.02f), new(x * .42f, .76f, .07f), .2f, .23f, 14);
        // A single particle that neither moves, grows nor changes colour, and lives for 1e6: a
        // standing glow made with the particle system.
        Particles halo = new()
        {
            Material = haze, Rate = 0, Burst = 1, Loops = false, Life = 1e6f, Speed = 0, Size = 2.7f, EndSize = 2.7f, Spread = 0, Sudden = true,
                InWorld = false,
            Color = Glare.WithAlpha(.42f), EndColor = Glare.WithAlpha(.42f),
        };
        // Lamp glass, halo and beam hang on one object, which TramLights is handed below, so it
        // has to exist before that.
        var shine = at.At(0, .76f, .08f).Moving("Shine", own =>
        {
            foreach (int x in (int[])[-1, 1]) own.Tube(glare, new(x * .42f, 0, -.04f), new(x * .42f, 0, .012f), .19f, .17f, 12);
        }, halo);
        // At a strength of zero the lamps still glow but throw no light. The test also keeps zero
        // out of the division for Haze.
        if (strength > 0) shine.Add(new SceneObject("Beam")
        {
            Position = new(0, 0, .1f), Angles = new(7, 0, 0), Parts = [new Light
            {
                // Haze shrinks as strength grows, so their product stays at .3 / 17 and a brighter
                // beam gets no thicker air. At strength 2 it is about .009.
                Kind = LightKind.Spot, Color = Glare, Intensity = strength, Range = casts ? 15 : 12, Angle = 74, InnerAngle = 20, CastsShadows = casts,
                Haze = casts ? .3f / (strength * 17) : 0
            }]
        });
        at.Put(new("Lights") { Position = new(0, 1.4f, 0), Parts = [new TramLights { shine = shine, halo = halo }] });
        // The rod starts at its own origin, so the wiper swings about its foot at the belt line.
        if (at.Luck(4) < .45f) at.At(0, Belt + .04f, .012f).Moving("Wiper", own => own.Rod(Stuffs.Dark, default, new(0, .66f, 0), .025f),
            new ToAndFro { Turns = new(0, 0, 74), Seconds = 2.3f, Late = at.Luck(5) });
        // Half a length back from the nose is the middle of the tram.
        if (at.Luck(6) < .4f) at.At(0, .5f, -length / 2).Hum(TramSounds.Motor, .5f, 9);
    }

    /// <summary>Letters that are read from ahead of the spot.</summary>
    /// <param name="widest">Metres that they have.</param>
    public static void Says(this Site at, string text, Vector3 middle, float size, Color color, float widest) => at.Put(new("Words")
    {
        Position = middle, Angles = new(0, 180, 0), Parts = [new WorldText { Text = text, Size = size, Widest = widest, Color = color }]
    });

    /// <summary>What whoever stands at the controls sees of the cab.</summary>
    static SceneObject Windscreen()
    {
        // The bars are only centimetres thick and hang this close in front of the object's origin;
        // they are not the cab at its true size.
        const float ahead = .13f;
        MeshBuilder frame = new();
        foreach (int side in (int[])[-1, 1]) frame.Box(new(side * .135f, 0, ahead), new(.016f, .5f, .01f));
        frame.Box(new(0, -.11f, ahead), new(.8f, .05f, .02f)).Box(new(0, .1f, ahead), new(.8f, .02f, .01f))
            .Cylinder(new(.05f, -.12f, ahead - .03f), new(.05f, -.07f, ahead - .03f), .012f, sides: 8)
                .Box(new(.07f, -.068f, ahead - .03f), new(.06f, .006f, .01f));
        return new("Windscreen") { new MeshRenderer { Mesh = frame.Build("Windscreen"), Material = Stuffs.Dark, CastsShadows = false } };
    }

    /// <summary>
    /// Builds one stretch of side wall; x is -1 or 1 for the side, and from must be less than to.
    /// An open tram is done after wall, posts and solid, while a closed one goes on to fake what
    /// lies behind its panes.
    /// </summary>
    static void Flank(Site at, Material paint, int x, float from, float to, bool isOpen, bool isLit)
    {
        float middle = (from + to) / 2, wide = to - from;
        at.Box(paint, new(x * (Half - .04f), (Floor + Belt) / 2 - .03f, middle), new(.08f, Belt - Floor + .1f, wide))
            .Box(Cream, new(x * (Half - .04f), (Glass + Top) / 2, middle), new(.08f, Top - Glass, wide))
            .Box(Brass, new(x * Half, Belt, middle), new(.05f, .045f, wide)).Box(Brass, new(x * Half, .5f, middle), new(.02f, .03f, wide));
        // Panes come out near 1.1 wide: a stretch of 9.16 gets 8 of 1.145. At least one is kept
        // because the count is divided by below.
        int panes = Math.Max(1, (int)MathF.Round(wide / 1.1f));
        // Runs up to and including panes, since there is one post more than there are panes.
        for (int i = 0; i <= panes; i++)
            at.Box(Cream, new(x * (Half - .04f), (Belt + Glass) / 2, from + .04f + (wide - .08f) * i / panes), new(.08f, Glass - Belt, .1f));
        // The open tram's walls are solid stretch by stretch, so the doorway stays passable and
        // the windows can be seen through. The closed one gets an opaque panel here, as Tram makes
        // it solid as a whole.
        if (isOpen) at.Solid(new(x * (Half - .06f), Top / 2, middle), new(.12f, Top, wide), Ground.Metal);
        else at.Box(isLit ? lit : dark, new(x * (Half - .09f), (Belt + Glass) / 2, middle), new(.02f, Glass - Belt, wide));
        if (isOpen) return;

        if (!isLit)
        {
            Misted(at, x, from, wide, panes);
            return;
        }

        // rows of empty seats, and straps that nobody holds
        for (int i = 0; i < panes; i++)
        {
            // Middle of pane i. With from -4.58, 9.16 wide and 8 panes, the first lies at about
            // -4.01.
            float z = from + wide * (i + .5f) / panes;
            // the windows of the other side, with the night in them
            at.Box(night, new(x * (Half - .078f), (Belt + Glass) / 2 + .06f, z - .07f), new(.006f, .56f, wide / panes * .52f))
                .Box(sign, new(x * (Half - .077f), Glass - .07f, z + .1f), new(.006f, .03f, .34f));
            at.Box(shade, new(x * (Half - .076f), Belt + .13f, z + .2f), new(.008f, .3f, .42f))
                .Box(shade, new(x * (Half - .076f), Glass - .12f, z - .2f), new(.008f, .26f, .03f))
                .Box(shade, new(x * (Half - .076f), Glass - .27f, z - .2f), new(.008f, .07f, .1f));
        }
    }

    /// <summary>Without a lamp one sees the street in the panes, seats behind it, and breath. Somebody has wiped a hole into that, from within.</summary>
    static void Misted(Site at, int x, float from, float wide, int panes)
    {
        // Lies .003 outside the dark panel. After the turn by x * 90 a pane's own Z points
        // outwards, so the small Z values below stack the plates from breath to hand.
        float each = wide / panes, outside = x * (Half - .077f);
        for (int i = 0; i < panes; i++)
        {
            // backs of seats, and here and there somebody who got in before it was locked
            var pane = at.At(outside, (Belt + Glass) / 2, from + each * (i + .5f)).Turned(x * 90);
            pane.Plate(breath, new(0, -.02f, 0), each - .1f, .86f).Plate(dark, new(-.16f, -.3f, .002f), .46f, .32f)
                .Plate(sheen, new(-.16f, -.15f, .003f), .46f, .025f);
            // These numbers begin at 59 and those for the hand at 39, so the two draws share none
            // up to 18 panes.
            if (at.Luck(i + 60 + x) < .16f) pane.At(-.16f, -.12f, .001f).Bust(dark, dark, .72f);
            // Whatever is added below this line appears only on panes with a hand.
            if (at.Luck(i + 40 + x) > .22f) continue;

            // a hand, and no one behind it
            var hand = pane.At(.24f, -.2f, .004f).Turned(roll: at.Luck(-25, 25, i));
            hand.Plate(dark, default, .095f, .1f).At(.065f, -.01f, 0).Turned(roll: -48).Plate(dark, new(0, .03f, 0), .025f, .08f);
            // Taking the distance from 1.4 makes the second finger reach highest: the plates are
            // centred at about .074, .082, .080 and .072.
            for (int finger = 0; finger < 4; finger++) hand.Plate(dark, new(finger * .026f - .039f, .085f - MathF.Abs(finger - 1.4f) * .008f, 0), .019f,
                .085f);
        }
    }

    static readonly Material sheen = Stuffs.Glow(new(.19f, .12f, .08f)), breath = Stuffs.Glow(new(.105f, .08f, .072f));

    /// <summary>One end, bent back at both sides; the spot is at its foremost point.</summary>
    static void Face(this Site at, Material paint, bool isOpen, bool isLit)
    {
        const float flat = .62f;
        // A corner panel spans .42 back and .43 aside, which makes it .60 wide, turned by about 44
        // degrees, with its middle at x = .835. All three follow from Half, flat and Slant, so the
        // panels still meet if those change.
        float aside = (Half - flat) / 2 + flat, slope = MathF.Sqrt(Slant * Slant + (Half - flat) * (Half - flat)),
            turn = MathF.Atan2(Slant, Half - flat) * Maths.Degrees;
        for (int i = -1; i <= 1; i++)
        {
            // Here the shift comes first, so that each corner panel turns about its own middle.
            var part = i == 0 ? at : at.At(i * aside, 0, -Slant / 2).Turned(i * turn);
            float wide = i == 0 ? flat * 2 : slope;
            part.Box(paint, new(0, (Floor + Belt) / 2 - .03f, -.04f), new(wide, Belt - Floor + .1f, .08f)).Box(Cream, new(0, (Glass + Top) / 2, -.04f),
                new(wide, Top - Glass, .08f)).Box(Brass, new(0, Belt, 0), new(wide, .045f, .05f));
            // one looks out of one into which one gets
            if (!isOpen) part.Box(isLit ? lit : dark, new(0, (Belt + Glass) / 2, -.1f), new(wide, Glass - Belt, .02f));
            // the back of a seat, and a lamp that burns over it
            if (isLit && !isOpen) part.Box(night, new(0, (Belt + Glass) / 2 + .05f, -.089f), new(wide * .5f, .5f, .004f))
                .Box(shade, new(0, Belt + .13f, -.088f), new(wide * .6f, .3f, .006f)).Box(sign, new(0, Glass - .1f, -.088f), new(wide * .3f, .035f, .006f));
            // Neighbouring panels both put a post on their shared edge, and together these cover
            // the joint.
            foreach (int edge in (int[])[-1, 1]) part.Box(Cream, new(edge * wide / 2, (Belt + Glass) / 2, -.04f), new(.07f, Glass - Belt, .08f));
        }
        at.Box(Stuffs.Iron, new(0, .34f, .06f), new(1.5f, .12f, .14f)).Tube(Stuffs.Iron, new(0, .36f, 0), new(0, .36f, .26f), .07f, sides: 8);
    }

    static void Inside(Site at, float length, float side, float door)
    {
        // The floor's upper face lies exactly at Floor, and the underside of the solid roof at
        // Top.
        at.Block(slats, new(0, Floor - .06f, 0), new(Half * 2 - .02f, .12f, length - .4f), Ground.Wood)
            .Solid(new(0, Top + .06f, 0), new(Half * 2, .12f, length), Ground.Metal).Box(slats, new(0, Top - .02f, 0), new(Half * 2 - .1f, .03f, length - .5f));
        // The sign picks both the end and the side, so the benches stand diagonally opposite and
        // each half keeps a way through beside its own.
        foreach (int end in (int[])[-1, 1])
        {
            // A straight block stands in for the slanted corners, which have no solid of their
            // own.
            at.Solid(new(0, Top / 2, end * (length / 2 - .2f)), new(Half * 2, Top, .4f), Ground.Metal);
            // The bench runs from 1.05 to side - .9, which is 2.63 for a length of 10. It needs a
            // length above 4.74, or its size turns negative.
            float from = door + .3f, to = side - .9f, middle = end * (from + to) / 2;
            at.Box(slats, new(end * .68f, Floor + .42f, middle), new(.5f, .06f, to - from))
                .Box(slats, new(end * .93f, Floor + .72f, middle), new(.05f, .5f, to - from))
                .Solid(new(end * .7f, .5f, middle), new(.5f, .6f, to - from), Ground.Wood).Rod(Brass, new(0, 2.05f, end * door), new(0, 2.05f, end * to), .03f);
            // The last strap hangs at 3.45 whatever the length, so the rail reaches it from a
            // length of 9.54 upwards.
            for (int i = 0; i < 4; i++) at.Box(leather, new(0, 1.9f, end * (from + i * .8f)), new(.03f, .3f, .05f));
        }
        foreach (int x in (int[])[-1, 1])
            foreach (int z in (int[])[-1, 1]) at.Rod(Brass, new(x * (Half - .03f), Floor, z * (door - .06f)), new(x * (Half - .03f), Top, z * (door - .06f)),
                .045f);
        at.Box(Stuffs.Glow(Lamps.Warm * 3), new(0, Top - .05f, 0), new(.14f, .04f, 1.6f));
        // The strip above is just a glowing box; this is what lights the cabin.
        at.Put(new("Lamp") { Position = new(0, Top - .25f, 0), Parts = [new Light { Color = Lamps.Warm, Intensity = 2.2f, Range = 5.5f }] });
    }

    /// <summary>It still presses against the wire.</summary>
    static void Bow(Site at)
    {
        // The feet stand at Top + .3, exactly the upper face of the raised roof.
        foreach (int x in (int[])[-1, 1])
            at.Rod(Stuffs.Iron, new(x * .5f, Top + .3f, -.3f), new(x * .35f, Wire - .03f, .5f), .035f);
        at.Rod(Stuffs.Iron, new(-.7f, Wire - .03f, .5f), new(.7f, Wire - .03f, .5f), .05f);
    }

    /// <summary>Rails in the setts, and the wire over them, along the spot's Z.</summary>
    public static Site Line(this Site at, float length)
    {
        // The dark groove lies on the inner side of each rail and a little lower, so the steel
        // stands out.
        foreach (int x in (int[])[-1, 1])
            at.Box(Stuffs.Steel, new(x * .72f, .002f, 0), new(.06f, .02f, length)).Box(Stuffs.Dark, new(x * .67f, 0, 0), new(.04f, .016f, length));
        return at.Rod(Stuffs.Iron, new(0, Wire, -length / 2), new(0, Wire, length / 2), .025f);
    }
}
