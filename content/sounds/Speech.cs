namespace HollowHunt;

/// <summary>Somebody's voice: words without words, which rise and fall as the line does and last as long as it takes to appear.</summary>
/// <param name="Pitch">Hertz.</param>
/// <param name="Length">The throat's, against a man's.</param>
public sealed record Speech(float Pitch, float Rough = .12f, float Length = 1)
{
    /// <summary>For each letter.</summary>
    public const float Seconds = .034f;

    public Sound Of(string line) => new($"{line} at {Pitch}", () => Say(line).Loud(-25).Samples);

    internal Wave Say(string line)
    {
        float length = line.Length * Seconds + .15f;
        // how far the mouth is open, where the tongue is, and how loud it is by that
        (float Open, float Front, float Loud)[] mouth = [.. line.Select(letter => char.ToLowerInvariant(letter) switch
        {
            'a' => (.75f, .3f, 1f), 'e' => (.45f, .75f, .9f), 'i' or 'y' => (.2f, 1, .8f), 'o' => (.5f, .1f, 1), 'u' => (.25f, .05f, .8f),
            'l' or 'm' or 'n' or 'r' or 'w' => (.15f, .4f, .5f), 'b' or 'd' or 'g' or 'v' or 'j' => (.1f, .4f, .3f),
            '.' or ',' or '!' or '?' or ';' or ':' => (.1f, .3f, 0), ' ' => (.2f, .4f, .35f), _ => (.12f, .6f, .1f)
        })];
        bool asks = line.EndsWith('?');
        var voice = Cords.Sing(length, Tone, _ => Rough, line.Length).Through(t => At(t).Open, t => At(t).Front, Length).Normalized(1);
        return voice.Shape(t => At(t).Loud * Cords.Held(t, length, 30, 10));

        // between two letters it is on its way from one to the other
        (float Open, float Front, float Loud) At(float t)
        {
            float place = t / Seconds;
            int first = Math.Clamp((int)place, 0, mouth.Length - 1), next = Math.Min(first + 1, mouth.Length - 1);
            float share = Maths.SmoothStep(Math.Clamp(place - first, 0, 1));
            var (a, b) = (mouth[first], mouth[next]);
            return (Maths.Lerp(a.Open, b.Open, share), Maths.Lerp(a.Front, b.Front, share), Maths.Lerp(a.Loud, b.Loud, share));
        }

        float Tone(float t)
        {
            float share = t / length, end = asks ? .35f * MathF.Max(0, share - .75f) * 4 : -.12f * share;
            return Pitch * (1.08f + end + .07f * MathF.Sin(t * 7.3f) + .04f * MathF.Sin(t * 17.1f));
        }
    }
}
