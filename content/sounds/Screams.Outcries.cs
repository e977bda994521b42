/*
 * Builds one fixed scream per method: layers are mixed, shaped over time and handed to Finish,
 * which levels, distorts and tears them. Finish begins by normalizing, so only the proportions
 * between layers count, not their sum. All but Honked lay a Cry among them. Mind the two
 * envelopes: Held takes its rise and fall in seconds, Cords.Held takes their reciprocals, so
 * Held(length, .01f, .2f) is Cords.Held(t, length, 100, 5).
 */
namespace HollowHunt;

// Those who have no throat cry out with what they have.
public static partial class Screams
{
    /// <summary>A wire grows too hot, and the glass goes.</summary>
    public static Wave Burst()
    {
        // Everything turns at bursts: the hum has climbed from 110 to 526 hertz and starts to
        // wobble, the flicker stops, and the cry, mute until then, is let in.
        const float length = 2.2f, bursts = .8f;
        var glass = Wave.Silence(length);
        // As 7 and 16 share no divisor, i * 7 % 16 gives each of the 16 pitches once, in leaps.
        // The gaps between splinters widen, from .053 s at first.
        for (int i = 0; i < 16; i++)
            glass.With(Wave.Tone(.3f, 2300 + 410 * (i * 7 % 16)).Struck(.25f), .5f, bursts + .05f * i * (1 + .06f * i));
        // Before the burst the light flickers nine times a second, open for .6 of each turn and at
        // .05 for the rest.
        return Throatless.Filament(length, t => 110 + 520 * MathF.Min(t, bursts) + (t > bursts ? 160 * MathF.Sin(t * 39) : 0), 3)
            .With(Cry(length, t => 1900 - 700 * t, _ => .7f, _ => 1, _ => 1, .7f, 31).Shape(t => t > bursts ? 1 : 0), 1.1f).With(glass, .6f)
            .Shape(t => (t > bursts || t * 9 % 1 < .6f ? 1 : .05f) * Cords.Held(t, length, 50, 3)).Finish(2.6f, 100, .6f);
    }

    /// <summary>Seven throats, and no leader.</summary>
    public static Wave Honked()
    {
        const float length = 1.8f, each = .26f;
        var all = Wave.Silence(length);
        // A new honk starts every .13 s and lasts .26, so each is overlapped by the next. i * 5 %
        // 7 runs 0, 5, 3, 1, 6, 4, 2: seven pitches, and neighbours never share one.
        for (int i = 0; i < 12; i++)
            all.With(Throatless.Reed(each, t => 300 + 47 * (i * 5 % 7) + 500 * Cords.Hump(t, 0, each), i).Shape(t => Cords.Held(t, each, 80, 20)), 1, i * .13f);
        return all.Shape(Held(length, .01f, .2f)).Finish(3, 70, .3f);
    }

    /// <summary>He has held his breath all the time.</summary>
    public static Wave Gasped()
    {
        const float length = 1.4f;
        // Loudness grows from .15 to full and then stops within 1/120 s. A slower fall would sound
        // like breathing out.
        return Cords.Air(length, t => .3f + .5f * t, t => 1 - .4f * t, 12, .8f).Normalized(1)
            .With(Cry(length, t => 900 + 700 * t * t, t => .8f, t => .4f + .4f * t, _ => .9f, .85f, 12), .7f)
            .Shape(t => (.15f + .85f * t / length) * Cords.Held(t, length, 60, 120)).Finish(2.4f, 140, .5f);
    }

    /// <summary>A floor that opens its mouth, with all the dust that was in it.</summary>
    public static Wave Beaten()
    {
        const float length = 2.1f;
        // Drive comes before the dust is mixed in, so only the voice is roughened here. The gate
        // then chops both, five times a second.
        return Cry(length, t => 92 + 40 * MathF.Exp(-t * 5) + 9 * MathF.Sin(t * 21), _ => 1, t => .9f - .2f * t, _ => 0, 1.9f, 41).Drive(3)
            .With(Wave.Noise(length, 42).Band(t => 500 + 900 * MathF.Exp(-t * 3), .8f).Normalized(1), .7f)
            .Shape(t => (t * 5 % 1 < .55f ? 1 : .06f) * Cords.Held(t, length, 100, 1.4f)).Finish(2.8f, 31, .6f);
    }

    /// <summary>He has found him, and tells the whole house.</summary>
    public static Wave Bayed()
    {
        const float length = 2, bark = .24f;
        // Three barks fill .72 s, t % bark starting each afresh; then the howl climbs for a
        // quarter of a second and sinks to 510 hertz. The hump starts at -.02, so that a bark is
        // already open at its first moment.
        return Cry(length, t => t < 3 * bark ? 330 + 380 * Cords.Hump(t % bark, 0, bark) : 420 + 330 * MathF.Min(1, (t - 3 * bark) * 4) - 120 * t,
            t => t < 3 * bark ? .9f : .3f, t => t < 3 * bark ? 1 : .45f, _ => .1f, 1.15f, 51)
            .Shape(t => (t < 3 * bark ? Cords.Hump(t % bark, -.02f, bark * .6f) : 1) * Cords.Held(t, length, 90, 3)).Finish(3, 60, .35f);
    }

    /// <summary>All its silk opens at once, in a wind of its own.</summary>
    public static Wave Unfurled()
    {
        const float length = 1.6f;
        var ribs = Wave.Silence(length);
        for (int i = 0; i < 8; i++) ribs.With(Knocks.Steel.Struck(5200, i, 1.4f + .1f * i), .8f, .022f * i);
        // The flapping, about 15 beats a second, shapes wind and cry only. The ribs join after it,
        // or it would chop their clicks.
        return Wave.Noise(length, 61).Band(t => 700 + 2600 * MathF.Exp(-t * 4), 1.3f).Normalized(1)
            .With(Cry(length, t => 1300 - 800 * t, _ => .6f, _ => .5f, _ => .5f, 1, 61), .6f)
            .Shape(t => (.45f + .55f * MathF.Sin(t * 96)) * Held(length, .003f, .3f)(t)).With(ribs, .9f).Finish(2.6f, 45, .3f);
    }

    /// <summary>Every string that is left breaks.</summary>
    public static Wave Snapped()
    {
        const float length = 2.4f;
        // The knock is short; the silence mixed in stretches it to the full length.
        var all = Knocks.Panel.Struck(3000, 5, .6f).With(Wave.Silence(length));
        for (int i = 0; i < 11; i++)
        {
            // Three steps of 1.26 make an octave, and i * 5 % 11 takes each of the eleven steps
            // once, from 98 to about 988 hertz. Each string starts at 1.9 times its note and
            // slackens, and length - from lets them all end together.
            float note = 98 * MathF.Pow(1.26f, i * 5 % 11), from = .06f * i;
            all.With(Throatless.Strings(length - from, t => note * (1 + .9f * MathF.Exp(-t * 9)), i).Struck(3.4f), .5f, from);
        }
        return all.With(Cry(length, t => 247 + 9 * MathF.Sin(t * 17), _ => .5f, _ => .8f, _ => .1f, 1.5f, 71), .5f).Shape(Held(length, .002f, .5f))
            .Finish(2.6f, 50, .4f);
    }

    /// <summary>White light, and then everybody has to hold still.</summary>
    public static Wave Flashed()
    {
        const float length = 1.3f;
        // Only the hiss dies away by itself, and it is normalized after that; cry and clack keep
        // their strength until Held closes.
        return Wave.Noise(length, 81).High(1800).Shape(t => MathF.Exp(-t * 2.2f)).Normalized(1)
            .With(Cry(length, t => 2200 - 300 * t, _ => .2f, _ => .7f, _ => 1, .6f, 81), .8f).With(Gunfire.Clack(1500, .2f, 8), 1.5f)
            .Shape(Held(length, .001f, .15f)).Finish(2.4f, 125, .2f);
    }

    /// <summary>Pulled through a wheel that is too small for it.</summary>
    public static Wave Wrung()
    {
        const float length = 1.7f;
        // The wheel is at its pitch after a third of a second, while the voice is pulled on
        // upwards, from 760 to 1168 hertz.
        return Throatless.Pulley(length, t => 130 + 120 * MathF.Min(1, t * 3) + 14 * MathF.Sin(t * 33), 91)
            .With(Cry(length, t => 760 + 240 * t, _ => .9f, _ => .8f, _ => .7f, .9f, 91), .55f).With(Throat.Bubbles(length, 30, 5), 1.5f)
            .Shape(Held(length, .03f, .2f)).Finish(2.8f, 80, .5f);
    }

    /// <summary>One more.</summary>
    public static Wave Stamped()
    {
        const float length = 1.5f, blow = .5f;
        var stamp = Knocks.Panel.Struck(3600, 9, .7f).With(Knocks.Steel.Struck(2600, 9, .6f), .5f);
        // The minus binds before %, and the remainder keeps its sign, so -t % blow falls from 0 to
        // -.5 and starts again: each blow begins loud and is down to .22 before the next. The
        // pitch steps 610, 700, 790 along with them. The last blow may use up the stamp itself, as
        // nothing needs it afterwards.
        return Cry(length, t => 610 + 90 * MathF.Floor(t / blow), _ => .5f, _ => .75f, _ => .6f, 1.05f, 111)
            .Shape(t => MathF.Exp(-t % blow * 3) * Cords.Held(t, length, 200, 20)).With(stamp.Copy(), .9f).With(stamp.Copy(), .9f, blow)
            .With(stamp, .9f, 2 * blow)
            .Finish(2.8f, 90, .3f);
    }

    /// <summary>A thousand scales of dust in one's ears.</summary>
    public static Wave Fluttered()
    {
        const float length = 1.9f;
        // The square keeps the beat from going below zero and doubles it, to some 13 a second.
        return Cry(length, t => 1050 + 240 * MathF.Sin(t * 6) - 150 * t, _ => .15f, _ => .35f, _ => .9f, .75f, 121)
            .With(Wave.Noise(length, 122).Band(3900, 1).Normalized(1), .8f).Shape(t => MathF.Pow(MathF.Sin(t * 42), 2) * Cords.Held(t, length, 12, 2))
            .Finish(2.2f, 33, .5f);
    }

    /// <summary>She has been answered.</summary>
    public static Wave Pardoned()
    {
        const float length = 2;
        // The arms are tried from the top, so their limits must rise. The voice is nearly mute
        // from .8 to 1.05 s, which hides the pitch's drop to 420; it comes back at 560 and climbs.
        // From 1.8 s the mouth is shut.
        return Cry(length, t => t switch { < .18f => 380, < .9f => 520 + 260 * t, < 1.05f => 420, _ => 560 + 420 * (t - 1.05f) },
            t => .3f + .3f * t, t => t switch { < .1f => 0, < .9f => 1, < 1.05f => .1f, < 1.8f => .45f, _ => 0 }, t => t < .9f ? .35f : 0, 1, 101)
            .Shape(t => (t is > .8f and < 1.05f ? .02f : 1) * Cords.Held(t, length, 90, 6)).Finish(3, 48, .4f);
    }

    /// <summary>Both bells are shaken, and two old women with them.</summary>
    public static Wave Pealed()
    {
        const float length = 2.4f;
        var bells = Wave.Silence(length);
        // Two bells take turns, each stroke 3 percent of the first pitch lower. Higher partials
        // are quieter and shorter: the one at 2.7 gets .22 and .3 s.
        for (int i = 0; i < 9; i++)
            foreach (float part in (float[])[1, 1.19f, 2.02f, 2.7f])
                bells.With(Wave.Tone(.9f, (i % 2 == 0 ? 587 : 349) * part * (1 - .03f * i)).Struck(.8f / part), .6f / part, .02f + .14f * i);
        // The voices lie a fifth apart, with different throats and seeds so that they stay two.
        // The 36 bell tones are normalized first, to be weighed against cries that peak at 1 as
        // well.
        return Cry(length, t => 610 - 130 * t + 30 * MathF.Sin(t * 31), t => .5f, _ => .9f, _ => .4f, .85f, 131)
            .With(Cry(length, t => 407 - 60 * t + 24 * MathF.Sin(t * 23), t => .7f, _ => .6f, _ => .1f, 1.15f, 132), .9f).With(bells.Normalized(1), 1.1f)
            .Shape(Held(length, .01f, .4f)).Finish(2.6f, 66, .4f);
    }
}
