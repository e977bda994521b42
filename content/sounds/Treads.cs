namespace HollowHunt;

/// <summary>What is heard of each hunter's step beside the ground: who knows them needs no second look.</summary>
public static class Treads
{
    const int Versions = 5;

    /// <summary>As loud as each is from near, in LUFS.</summary>
    const float Level = -23;

    public static readonly Sound
        /// <summary>Knees that bend the other way.</summary>
        Joints = Of("joints", i =>
        {
            var all = Wave.Silence(.3f);
            for (int crack = 0; crack < 3 + i % 2; crack++)
                all.With(Knocks.Board.Struck(4200, i * 5 + crack, 2.3f + .5f * crack), 1 - .22f * crack, crack * (.035f + .012f * i));
            return all;
        }),
        /// <summary>The shoes that tell a mother where her child is.</summary>
        Squeaks = Of("squeaking shoes", i => Wave.Tone(.2f, t => (860 + 40 * i) * (1 + .5f * MathF.Sin(t / .2f * 2.6f)), Wave.Saw).Band(1900, 2)
            .With(Wave.Noise(.2f, i + 3).Band(2600, 3), .4f).Shape(t => Cords.Hump(t, 0, .2f))),
        /// <summary>Good shoes on tiptoe.</summary>
        Leather = Of("leather shoes", i => Creak(.32f, 46 + 9 * i, 1250 + 110 * i, i)),
        /// <summary>Laths that fold and unfold between their pins.</summary>
        Laths = Of("laths", i =>
        {
            var all = Wave.Silence(.4f);
            for (int joint = 0; joint < 5; joint++)
                all.With(Knocks.Board.Struck(1900 + 260 * joint, i * 5 + joint, .8f + .14f * (i % 2 == 0 ? joint : 4 - joint)), 1 - .12f * joint,
                    joint * (.034f + .004f * i));
            return all;
        }),
        /// <summary>Glasses on a salver that nobody holds.</summary>
        Salver = Of("salver", i =>
        {
            var all = Wave.Silence(1);
            foreach (var (hertz, ring, loud) in (ReadOnlySpan<Partial>)[new(594, .9f, 1), new(611, .8f, .7f), new(1190, .5f, .5f), new(1740, .3f, .4f)])
                all.With(Wave.Tone(ring, hertz * (1 + .006f * i)).Struck(ring), loud);
            for (int glass = 0; glass < 3; glass++)
                all.With(Wave.Tone(.3f, 2700 + 410 * ((glass + i) % 4)).Struck(.25f), .35f, .03f + glass * (.045f + .01f * i));
            return all;
        }),
        /// <summary>What he carries is tied with chains.</summary>
        Chains = Of("chains", i =>
        {
            Random chance = new(i + 5);
            var all = Creak(.4f, 24 + 4 * i, 620, i).Louder(.5f);
            for (int link = 0; link < 7; link++)
                all.With(Knocks.Steel.Struck(5000, link * 7 + i, .9f + .7f * chance.NextSingle()), .25f + .5f * chance.NextSingle(), .4f * chance.NextSingle());
            return all;
        }),
        /// <summary>A small bell goes before every procession.</summary>
        Bell = Of("small bell", i =>
        {
            var all = Wave.Noise(.01f, i).High(3000).Struck(.008f).Louder(.3f);
            foreach (var (hertz, ring, loud) in (ReadOnlySpan<Partial>)[new(1244, 1.3f, 1), new(1251, 1.1f, .5f), new(2488, .8f, .5f),
                new(3340, .5f, .5f), new(5120, .3f, .25f)])
                all.With(Wave.Tone(ring, hertz).Struck(ring), loud * (.7f + .1f * ((i * 3 + (int)hertz) % 5)));
            return all;
        }),
        /// <summary>Wet webs on a floor.</summary>
        Webs = Of("webbed feet", i => Wave.Noise(.07f, i + 9).Band(t => 2300 - 14000 * t, 1.6f).Struck(.05f).Normalized(1)
            .With(Throat.Bubbles(.12f, 9, i), .3f, .02f)),
        /// <summary>A large soft hand is set down, and something heavy is dragged after it.</summary>
        Felt = Of("felt hands", i => Wave.Noise(.16f, i + 4).Band(t => 240 + 20 * i - 600 * t, 1).Struck(.1f).Normalized(1)
            .With(Knocks.Scrape(900, .4f, i + 3, 1100).Louder(.45f), .6f, .12f)),
        /// <summary>A key goes down deep inside a piano that nobody has tuned.</summary>
        Chords = Of("piano keys", i =>
        {
            float hertz = ((ReadOnlySpan<float>)[110, 131, 165, 156, 98])[i];
            var all = Knocks.Board.Struck(900, i, 1.1f).Louder(.35f);
            for (int part = 1; part < 7; part++)
                foreach (float off in (ReadOnlySpan<float>)[1, 1.007f])
                    all.With(Wave.Tone(1.5f / part + .2f, hertz * part * off * (1 + .0004f * part * part)).Struck(1.2f / part + .15f),
                        .8f / (part * part) + .06f);
            return all;
        }),
        /// <summary>A bare hand is laid on plaster, and nails follow.</summary>
        Palms = Of("palms", i => Wave.Noise(.05f, i + 4).Band(520 + 60 * i, 1.2f).Struck(.04f).Normalized(1)
            .With(Knocks.Board.Struck(3600, i, 1.6f), .16f, .03f).With(Knocks.Board.Struck(3900, i + 7, 1.9f), .12f, .05f)),
        /// <summary>A carpet that is beaten, and what falls out of it.</summary>
        Beaten = Of("beaten wool", i => Wave.Noise(.2f, i + 6).Band(t => 260 + 20 * i - 500 * t, 1).Struck(.12f).Normalized(1)
            .With(Wave.Noise(.4f, i + 17).Band(3400, .8f).Shape(t => Cords.Hump(t, .02f, .36f)), .22f)),
        /// <summary>Wet silk that is drawn tight, and drips.</summary>
        Silk = Of("wet silk", i => Wave.Noise(.12f, i + 8).Band(t => 900 + 9000 * t, 1.1f).Shape(t => Cords.Hump(t, 0, .11f)).Normalized(1)
            .With(Throat.Bubbles(.5f, 16, i + 3), .7f, .09f)),
        /// <summary>A wooden leg in a good shoe.</summary>
        Walnut = Of("wooden legs", i => Knocks.Board.Struck(900 + 70 * i, i + 2, 1.2f).With(Creak(.2f, 50, 1500 + 90 * i, i), .25f, .03f)),
        /// <summary>A prop is set down, the pulley squeals, and it drips.</summary>
        Pulley = Of("pulley", i => Knocks.Board.Struck(700 + 50 * i, i + 4, 1.1f).With(Creak(.35f, 60 + 6 * i, 2300 + 160 * i, i), .35f, .06f)
            .With(Throat.Bubbles(.5f, 10, i + 8), .5f, .1f)),
        /// <summary>A comb is drawn through hair that resists, tooth by tooth.</summary>
        Comb = Of("comb", i =>
        {
            Random chance = new(i + 11);
            var all = Wave.Noise(.34f, i + 6).Band(3600, .8f).Shape(t => Cords.Hump(t, 0, .34f)).Normalized(1).Louder(.22f);
            for (int tooth = 0; tooth < 11; tooth++)
                all.With(Wave.Tone(.05f, (1500 + 130 * tooth) * (.96f + .08f * chance.NextSingle())).Struck(.035f), .5f + .4f * chance.NextSingle(),
                    .02f + tooth * (.019f + .003f * i));
            return all;
        }),
        /// <summary>A long leg of wood is set down, and twenty beads click on their wires.</summary>
        Beads = Of("beads", i =>
        {
            var all = Knocks.Board.Struck(560 + 40 * i, i + 6, .9f);
            for (int bead = 0; bead < 6; bead++)
                all.With(Knocks.Board.Struck(3300 + 170 * ((bead + i) % 4), i * 7 + bead, 1.7f + .12f * bead), .4f - .045f * bead,
                    .07f + bead * (.022f + .003f * i));
            return all;
        }),
        /// <summary>Lace beats the air, and a ring taps its rod.</summary>
        Wings = Of("curtain wings", i => Wave.Noise(.22f, i + 12).Band(t => 420 + 90 * i + 900 * t, .7f).Shape(t => Cords.Hump(t, 0, .2f)).Normalized(1)
            .With(Knocks.Board.Struck(3100 + 200 * i, i + 5, 2), .1f, .06f).With(Knocks.Board.Struck(2700, i + 9, 2), .07f, .13f)),
        /// <summary>Bath water goes to one end, and comes back.</summary>
        Slops = Of("bath water", i => Knocks.Steel.Struck(500, i + 3, .5f + .04f * i).Louder(.5f)
            .With(Wave.Noise(.5f, i + 12).Band(t => 380 + 900 * MathF.Sin(t * 6.3f), 1.3f).Shape(t => Cords.Hump(t, .02f, .46f)).Normalized(1), .9f, .03f)
            .With(Throat.Bubbles(.5f, 20, i + 2), .6f, .1f)),
        /// <summary>The chain of a plug is pulled, and it begins to run out.</summary>
        Plug = Of("plug", i =>
        {
            var all = Wave.Silence(2.2f);
            for (int link = 0; link < 14; link++) all.With(Knocks.Steel.Struck(6000, link + i, 2.1f + .05f * (link % 5)), .45f, .045f * link);
            return all.With(Wave.Noise(1.4f, i).Band(t => 260 + 190 * t, 3).Shape(t => Cords.Hump(t, 0, 1.4f)), 2, .75f).With(Throat.Bubbles(1.4f, 26, i),
                1, .75f);
        }),
        /// <summary>Somebody knocks from inside the wall, where there is only a pipe.</summary>
        Pipes = Of("knocks in a wall", i =>
        {
            var all = Wave.Silence(.9f);
            for (int knock = 0; knock < 3; knock++)
                all.With(Knocks.Steel.Struck(700, i * 3 + knock, .22f + .02f * i).With(Knocks.Stone.Struck(500, i + knock), .9f), 1 - .2f * knock,
                    knock * (.15f + .02f * i));
            return all.Low(900).With(Throat.Bubbles(.8f, 7, i + 2), .35f, .1f);
        }),
        /// <summary>A boot that hardly leaves the ground any more comes down on it, and so does an old bell; the two are out of tune with each other.</summary>
        Peal = Of("two bells", i =>
        {
            float hertz = i % 2 == 0 ? 587 : 349;
            var all = Wave.Noise(.16f, i + 5).Band(520, 1.2f).Struck(.12f).Normalized(.5f).With(Knocks.Board.Struck(380, i, .5f).Louder(2.2f), 1, .05f);
            foreach (var (part, ring, loud) in (ReadOnlySpan<Partial>)[new(.5f, 1.5f, .5f), new(1, 1.1f, 1), new(1.19f, .9f, .7f), new(1.52f, .6f, .3f),
                new(2.02f, .5f, .5f)])
                all.With(Wave.Tone(ring, hertz * part * (1 + .004f * i)).Struck(ring * .7f), loud);
            return all.Low(2600);
        }),
        /// <summary>A beat of a metronome as large as a cupboard.</summary>
        Tick = Of("metronome", i => Knocks.Board.Struck(3800, 4, 1.75f + .012f * i).With(Knocks.Board.Struck(700, 9, .8f), .8f, .004f)
            .With(Knocks.Steel.Struck(5200, 3, 1.6f), .16f, .002f)),
        /// <summary>A tape of steel runs out, and snaps back.</summary>
        Tape = Of("steel tape", i => Wave.Noise(.16f, i + 21).Band(t => 2600 + 130 * i + 17000 * t,
            3).Shape(t => (t * 240 % 1 < .5f ? 1 : .3f) * Cords.Hump(t, 0, .16f))
            .Normalized(1).Louder(.6f).With(Knocks.Steel.Struck(5600, i + 2, 2.2f), .9f, .15f)),
        /// <summary>Bare, in leather and in rubber: no two of them have the same on.</summary>
        Odd = Of("odd shoes", i => (i % 3) switch
        {
            0 => Wave.Noise(.05f, i + 4).Band(640, 1.2f).Struck(.04f),
            1 => Knocks.Board.Struck(1500 + 90 * i, i + 2, 1.4f),
            _ => Wave.Noise(.1f, i + 3).Band(t => 300 + 5000 * t, 1.6f).Struck(.08f),
        }),
        /// <summary>Something soft is pulled off the ground, and drips.</summary>
        Wax = Of("soft feet", i => Wave.Noise(.16f, i).Band(t => 700 + 5200 * t, 1.4f).Struck(.15f).Normalized(1).With(Throat.Bubbles(.5f, 22, i), .8f, .05f));

    static Sound Of(string name, Func<int, Wave> make) => new(name, Versions, i => make(i).Normalized(1).Drive(1.5f).Loud(Level).Samples);

    /// <summary>Something dry gives way in many small jerks.</summary>
    internal static Wave Creak(float seconds, float jerks, float hertz, int seed)
    {
        Random chance = new(seed);
        float phase = 0, next = 1;
        return Wave.From(seconds, t =>
        {
            phase += jerks * (.7f + 1.1f * MathF.Sin(t / seconds * 3)) / Sound.Rate;
            if (phase < next) return 0;
            next = phase + .6f + .8f * chance.NextSingle();
            return .5f + .5f * chance.NextSingle();
        }).Band(hertz, 6).With(Wave.Silence(.01f)).Normalized(1).Shape(t => Cords.Hump(t, -.1f * seconds, 1.2f * seconds)).Normalized(1);
    }
}
