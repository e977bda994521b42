namespace HollowHunt;

/// <summary>Music, written as names of notes with a space between them.</summary>
/// <remarks>A small letter is an octave higher, a number makes it as long, and a dash is a rest.</remarks>
public static class Song
{
    /// <summary>Named by what radios show.</summary>
    public static readonly Sound
        Lullaby = new("Lullaby for an empty house",
            () => Play(.34f, "C2 E G A G E D4 - D F A B A F C4 - C2 E G A G E D4 - G E D C4 -4", "C6 E3 D3 - G6 - C6 E3 D3 - G6 C6 -3")) { Variety = 0 },
        Waltz = new("Waltz of the lifts", () => Play(.24f, "e3 d c B3 - A3 B c G3 - F3 A c E3 - D E F G6 - e3 d c B3 - A3 B c d3 - c B A G F D C6",
            "C3 G3 F3 C3 F3 C3 G3 G3 C3 G3 F3 G3 F3 G3 C6")) { Variety = 0 },
        March = new("Somebody is on the stairs", () => Play(.3f, "A A - A c - A - F F - F A - F - E E - E G - E - D E F E D2 -2 A A - A c - e - d c B A2 -3",
            "A4 A4 F4 F4 E4 E4 D4 A4 A4 A4 E4 A4")) { Variety = 0 };

    /// <summary>Hertz.</summary>
    public static float Pitch(string note)
    {
        int place = "CDEFGAB".IndexOf(char.ToUpperInvariant(note[0]));
        int half = ((int[])[-9, -7, -5, -4, -2, 0, 2])[place] + (char.IsLower(note[0]) ? 12 : 0);
        return 440 * MathF.Pow(2, half / 12f);
    }

    /// <summary>Pitch and length of each note; a rest has no pitch.</summary>
    public static (float Hertz, float Beats)[] Notes(string notes) =>
        [.. notes.Split(' ').Select(note => (note[0] == '-' ? 0 : Pitch(note), note.Length > 1 ? note[1] - '0' : 1f))];

    /// <summary>A string that a hammer strikes.</summary>
    public static Wave Struck(float hertz, float seconds)
    {
        var all = Wave.Tone(seconds, hertz).Struck(seconds);
        for (int partial = 2; partial <= 5; partial++)
            all.With(Wave.Tone(seconds / partial, hertz * partial * (1 + .0004f * partial * partial)).Struck(seconds / partial), .55f / partial);
        return all.With(Wave.Noise(.02f, 2).Low(hertz * 4).Struck(.02f), .15f);
    }

    /// <summary>A melody over a slow bass, two octaves lower, as a small loudspeaker has them.</summary>
    static float[] Play(float beat, string melody, string bass)
    {
        var all = Wave.Silence(1);
        Add(melody, 1, .5f);
        Add(bass, .25f, .4f);
        return all.High(180).Low(3600).InRoom(.12f, .8f).Loud(-18).Samples;

        void Add(string notes, float octave, float loud)
        {
            float at = 0;
            foreach (var (hertz, beats) in Notes(notes))
            {
                if (hertz > 0) all.With(Struck(hertz * octave, MathF.Min(beats * beat + .7f, 2)), loud, at);
                at += beats * beat;
            }
        }
    }
}
