namespace Engine;

/// <summary>The ring of a room: eight delay lines that feed each other, so that no tone rings louder or longer than the others.</summary>
sealed class Echo
{
    const int Part = Voice.Part, Lines = 8, Longest = 8192, Scattered = 512;

    /// <summary>Seconds that sound takes through a hall, each way another; a small room is a share of it.</summary>
    static readonly float[] ways = [.0311f, .0367f, .0421f, .0479f, .0541f, .0607f, .0677f, .0743f];

    /// <summary>Samples by which each way grows and shrinks, and how fast: a steady tone would else find places where it stands still.</summary>
    const float Wanders = 24, Slowest = .31f;

    /// <summary>How much of the highest tones air and walls swallow on each way, and what is too deep for a room to ring.</summary>
    const float Swallows = .35f, Deep = .016f;

    const float Unheard = 1e-6f;

    readonly float[] ring = new float[Lines * Longest], heard = new float[Lines * Part];
    readonly float[] dull = new float[Lines], back = new float[Lines];
    readonly float[] scattered = new float[3 * Scattered];
    float rumble, time, size = 1;
    int at, quiet = int.MaxValue / 2;

    /// <summary>Adds the ring of a part to what is heard on the left and on the right; a steady sound rings as loud as it was sent.</summary>
    /// <param name="seconds">Until it has faded by 60 dB.</param>
    /// <param name="hall">How large the room is against a hall, from .25 to 1.3.</param>
    public void Add(ReadOnlySpan<float> sent, Span<float> left, Span<float> right, float seconds, float hall = 1)
    {
        seconds = MathF.Max(seconds, .05f);
        if (sent.ContainsAnyExcept(0)) quiet = 0;
        // all lines are empty: what is left in one would be heard as soon as something else sounds
        else if (quiet > Longest) return;

        // somebody goes through a door; the ring follows within a second
        size += Math.Clamp(hall - size, -.01f, .01f);
        time += Part / (float)Sound.Rate;
        float kept = 0;
        for (int i = 0; i < Lines; i++)
        {
            float keep = MathF.Pow(.001f, ways[i] * size / seconds);
            kept += keep * keep / Lines;
            Read(i, keep);
        }
        float loud = MathF.Sqrt(1 - kept);
        quiet = heard.ContainsAnyExceptInRange(-Unheard, Unheard) ? 0 : quiet + Part;

        for (int n = 0; n < Part; n++)
        {
            rumble += (sent[n] - rumble) * Deep;
            float sample = Scatter(sent[n] - rumble, at + n) * .5f, sum = 0;
            for (int i = 0; i < Lines; i++) sum += heard[i * Part + n];
            // what comes out of one line goes into all
            sum *= 2f / Lines;
            for (int i = 0; i < Lines; i++)
            {
                float value = heard[i * Part + n] - sum + ((i & 2) == 0 ? sample : -sample);
                // far below hearing, numbers this small only cost time
                ring[i * Longest + at + n] = MathF.Abs(value) < 1e-9f ? 0 : value;
            }
            left[n] += (heard[n] - heard[2 * Part + n] + heard[4 * Part + n] - heard[6 * Part + n]) * loud;
            right[n] += (heard[Part + n] - heard[3 * Part + n] + heard[5 * Part + n] - heard[7 * Part + n]) * loud;
        }
        at = at + Part & Longest - 1;
    }

    /// <summary>What comes out of a line now; even the shortest is longer than a part.</summary>
    void Read(int line, float keep)
    {
        float wanted = ways[line] * size * Sound.Rate + Wanders * MathF.Sin(time * (Slowest + .07f * line) * MathF.Tau + line);
        if (back[line] == 0) back[line] = wanted;
        float late = back[line], grows = (wanted - late) / Part, last = dull[line];
        back[line] = wanted;
        var from = ring.AsSpan(line * Longest, Longest);
        var to = heard.AsSpan(line * Part, Part);
        for (int n = 0; n < Part; n++, late += grows)
        {
            int whole = (int)late;
            float near = from[at + n - whole & Longest - 1], far = from[at + n - whole - 1 & Longest - 1];
            last += (near + (far - near) * (late - whole) - last) * (1 - Swallows);
            to[n] = last * keep;
        }
        dull[line] = last;
    }

    /// <summary>Makes many small echoes of one, so that a knock doesn't rattle.</summary>
    float Scatter(float sample, int now)
    {
        sample = Pass(sample, 0, now, 113);
        sample = Pass(sample, Scattered, now, 241);
        return Pass(sample, 2 * Scattered, now, 419);
    }

    float Pass(float sample, int from, int now, int length)
    {
        float result = scattered[from + (now - length & Scattered - 1)] - .6f * sample, kept = sample + .6f * result;
        scattered[from + (now & Scattered - 1)] = MathF.Abs(kept) < 1e-9f ? 0 : kept;
        return result;
    }
}
