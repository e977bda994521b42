using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>One sound that is being played. The game says what it should be like, and the mixer follows without a jump.</summary>
sealed class Voice
{
    /// <summary>Samples that are mixed at once, 5 ms: nothing changes faster than from one part to the next.</summary>
    public const int Part = 256;

    /// <summary>More samples than a head is wide.</summary>
    const int Reach = 32;

    /// <summary>How much nearer each part comes to what it should be like, and by how much it fades in or out.</summary>
    const float Follows = .4f, Fades = .5f;

    /// <summary>How much ears lose of what is bright in a sound from behind, and the far one in a sound from the side; and where that begins.</summary>
    const float Behind = .7f, Beside = .3f, Bright = .145f;

    /// <summary>
    /// Samples by which the rim of an ear sends back a sound from straight ahead, and by how many fewer one from above: both together lack a tone
    /// that tells how high it comes from.
    /// </summary>
    const float Rim = 3, Higher = .9f;
    const int Soonest = 2, Latest = 4;

    /// <summary>How much of it comes back.</summary>
    const float Returns = .55f;

    /// <summary>Samples within which a sound that doesn't begin or end at rest is brought there.</summary>
    const int Edge = 48;

    public Sound Sound;
    public SoundSource Source;
    /// <summary>A sound without a source ends with its scene.</summary>
    public Scene Scene;
    public double At;
    /// <summary>Which share of the sound it leaves out at first.</summary>
    public float From;
    public float Volume, OwnVolume, Pitch, OwnPitch, Spatial, NearDistance, FarDistance, Muffled;
    public Vector3 Place;
    public SoundGroup Group;
    public bool Loop;
    public volatile bool Paused, Stops, Ended;

    // what the ears and the room get, and by how many samples the left ear hears it later than the right one
    float left, right, room, open, shadeLeft, shadeRight, rim;
    int late;
    float nowLeft, nowRight, nowRoom, nowOpen, nowShadeLeft, nowShadeRight, nowRim, shown, dullLeft, dullRight;
    int nowLate;
    bool begun;

    readonly float[] heardLeft = new float[Reach + Part], heardRight = new float[Reach + Part], bare = new float[Reach + Part];

    public Voice Begin(Sound sound, SoundGroup group)
    {
        Sound = sound;
        Group = group;
        Source = null;
        Scene = Scenes.Current;
        At = 0;
        From = 0;
        Volume = OwnVolume = Pitch = OwnPitch = 1;
        Spatial = 0;
        (NearDistance, FarDistance) = (1.5f, 40);
        Muffled = 0;
        Loop = Paused = Stops = Ended = begun = false;
        return this;
    }

    /// <summary>No two steps or shots are alike.</summary>
    public void Vary()
    {
        OwnPitch = 1 + Sounds.Lot() * Sound.Variety;
        OwnVolume *= 1 + Sounds.Lot() * Sound.Variety * 4;
    }

    /// <summary>Works out what the ears get.</summary>
    public void Hear(SoundListener listener)
    {
        float volume = Volume * OwnVolume * Sounds.VolumeOf(Group) * Sounds.Volume;
        left = right = volume;
        (room, late) = (0, 0);
        rim = Rim;
        shadeLeft = shadeRight = 0;
        float heard = Group == SoundGroup.Interface || listener is null ? 0 : listener.Dullness, dullness = MathF.Max(Muffled, heard);
        if (Spatial > 0 && listener is null) left = right = volume * (1 - Spatial);
        else if (Spatial > 0)
        {
            var way = listener.Transform.ToLocalDirection(Place - listener.Transform.Position);
            float distance = way.Length();
            float near = MathF.Max(NearDistance, .01f), far = MathF.Max(FarDistance, near + .01f);
            float reaches = (1 - Maths.SmoothStep(Maths.Share(far * .6f, far, distance))) * (1 - .55f * Muffled), loud = near / MathF.Max(distance, near);
            float side = distance < .01f ? 0 : way.X / distance * MathF.Min(1, distance / near);
            left = volume * float.Lerp(1, loud * reaches * MathF.Sqrt(1 - side * .85f), Spatial);
            right = volume * float.Lerp(1, loud * reaches * MathF.Sqrt(1 + side * .85f), Spatial);
            // a room rings everywhere alike, so that what is far away is heard more by its ring
            room = volume * reaches * MathF.Sqrt(loud) * Spatial;

            rim = Rim - Higher * way.Y / MathF.Max(distance, near);

            // the far ear hears it up to 0.6 ms later, and both are open to the front
            late = (int)MathF.Round(side * .0006f * Sound.Rate * Spatial);
            float behind = MathF.Max(0, -way.Z) / MathF.Max(distance, near) * Behind;
            shadeLeft = MathF.Min(behind + MathF.Max(side, 0) * Beside, 1) * Spatial;
            shadeRight = MathF.Min(behind + MathF.Max(-side, 0) * Beside, 1) * Spatial;
            dullness = Math.Clamp(dullness + distance / far * .35f * Spatial, 0, .95f);
        }
        // one pole; squared so that equal steps of dullness sound equal
        open = (1 - dullness) * (1 - dullness);
    }

    /// <summary>Adds the voice to a part of what the ears and the room get.</summary>
    /// <param name="waits">The game stands still.</param>
    /// <param name="share">How much of it is left beside what matters more.</param>
    public void Mix(Span<float> toLeft, Span<float> toRight, Span<float> toRoom, bool waits, float share)
    {
        if (!IsReady || !begun && Mixer.SeenIn > 0 && Scene == Scenes.Current)
        {
            Ended |= Stops;
            return;
        }
        if (!begun)
        {
            // what happens meanwhile is over when it ends, and isn't heard all at once
            if (waits)
            {
                Ended |= Stops || !Loop;
                return;
            }
            (nowLeft, nowRight) = (left * share, right * share);
            nowLate = late;
            nowRoom = room * share;
            nowOpen = open;
            (nowShadeLeft, nowShadeRight) = (shadeLeft, shadeRight);
            nowRim = rim;
            // a loop begins anywhere; a shot begins at once
            shown = Loop || At > 0 ? 0 : 1;
            dullLeft = dullRight = 0;
            begun = true;
            Array.Clear(heardLeft);
            Array.Clear(heardRight);
            Array.Clear(bare);
        }

        float before = shown;
        shown = Math.Clamp(shown + (Stops || Paused || waits ? -Fades : Fades), 0, 1);
        if (before + shown == 0)
        {
            Ended |= Stops;
            return;
        }

        var fromLeft = nowLeft * before;
        var fromRight = nowRight * before;
        var fromRoom = nowRoom * before;
        nowLeft += (left * share - nowLeft) * Follows;
        nowRight += (right * share - nowRight) * Follows;
        nowRoom += (room * share - nowRoom) * Follows;
        nowOpen += (open - nowOpen) * Follows;
        var thenLeft = nowLeft * shown;
        var thenRight = nowRight * shown;
        var thenRoom = nowRoom * shown;
        if (Sound.Frames == 0 || fromLeft + fromRight + nowLeft + nowRight < .0002f)
        {
            Skip(Step * Part);
            return;
        }

        double from = At;
        Read(0, heardLeft, ref dullLeft);
        if (Sound.Channels == 2)
        {
            At = from;
            Read(1, heardRight, ref dullRight);
            Add(heardLeft, 0, toLeft, fromLeft, thenLeft);
            Add(heardRight, 0, toRight, fromRight, thenRight);
            return;
        }

        Add(heardLeft, 0, toRoom, fromRoom, thenRoom);
        if (Spatial > 0) SendBack();
        Shade();
        float shadedLeft = nowShadeLeft, shadedRight = nowShadeRight;
        nowShadeLeft += (shadeLeft - nowShadeLeft) * Follows;
        nowShadeRight += (shadeRight - nowShadeRight) * Follows;
        if (nowLate == late)
        {
            AddToEar(toLeft, Math.Max(late, 0), fromLeft, thenLeft, shadedLeft, nowShadeLeft);
            AddToEar(toRight, Math.Max(-late, 0), fromRight, thenRight, shadedRight, nowShadeRight);
            return;
        }
        // from one side to the other without a jump
        AddToEar(toLeft, Math.Max(nowLate, 0), fromLeft, 0, shadedLeft, shadedLeft);
        AddToEar(toLeft, Math.Max(late, 0), 0, thenLeft, nowShadeLeft, nowShadeLeft);
        AddToEar(toRight, Math.Max(-nowLate, 0), fromRight, 0, shadedRight, shadedRight);
        AddToEar(toRight, Math.Max(-late, 0), 0, thenRight, nowShadeRight, nowShadeRight);
        nowLate = late;
    }

    /// <summary>Adds what the rim of an ear sends back.</summary>
    void SendBack()
    {
        Array.Copy(bare, Part, bare, 0, Reach);
        Array.Copy(heardLeft, Reach, bare, Reach, Part);
        float from = nowRim, whole = 1 / (1 + Returns * Spatial);
        nowRim += (rim - nowRim) * Follows;
        var both = heardLeft.AsSpan(Reach);
        both.Clear();
        Add(bare, 0, both, whole, whole);
        for (int by = Soonest; by <= Latest; by++) Add(bare, by, both, Share(from, by), Share(nowRim, by));

        float Share(float at, int by) => MathF.Max(0, 1 - MathF.Abs(at - by)) * Returns * Spatial * whole;
    }

    /// <summary>A sound that comes from a place has one channel, so the other one is free for what a head lets round itself.</summary>
    void Shade()
    {
        Array.Copy(heardRight, Part, heardRight, 0, Reach);
        dullRight = Dull(heardLeft.AsSpan(Reach), heardRight.AsSpan(Reach), dullRight, Bright);
    }

    void AddToEar(Span<float> ear, int delay, float from, float then, float shadedFrom, float shadedThen)
    {
        Add(heardLeft, delay, ear, from * (1 - shadedFrom), then * (1 - shadedThen));
        Add(heardRight, delay, ear, from * shadedFrom, then * shadedThen);
    }

    /// <summary>Goes on unheard.</summary>
    public void Skip(double by)
    {
        if (!IsReady) return;

        At += by;
        int frames = Sound.Frames;
        if (At < frames) return;
        if (Loop && frames > 0) At %= frames;
        else Ended = true;
    }

    /// <summary>Its samples may still be made beside the game.</summary>
    bool IsReady
    {
        get
        {
            if (!Sound.IsMade) return false;

            if (From > 0) (At, From) = (From * Sound.Frames, 0);
            return true;
        }
    }

    public double Step => Math.Clamp(Pitch * OwnPitch, 0, 8);

    /// <summary>Adds a part whose loudness goes from one value to another.</summary>
    /// <param name="delay">Samples by which it comes later.</param>
    static void Add(float[] heard, int delay, Span<float> to, float from, float then)
    {
        if (from + then == 0) return;

        float step = (then - from) / Part;
        var loud = Vector<float>.Indices * step + new Vector<float>(from);
        Vector<float> steps = new(step * Vector<float>.Count);
        for (int i = 0; i < Part; i += Vector<float>.Count, loud += steps)
            (new Vector<float>(to[i..]) + new Vector<float>(heard, Reach - delay + i) * loud).CopyTo(to[i..]);
    }

    /// <summary>Takes the next part of one channel at the voice's pitch, after what a head still hears of the last.</summary>
    void Read(int channel, float[] heard, ref float dull)
    {
        Array.Copy(heard, Part, heard, 0, Reach);
        var (samples, loud) = Sound.Held;
        int channels = Sound.Channels, frames = samples.Length / channels;
        double step = Math.Max(Step, 1e-6), at = At;
        for (int i = 0; i < Part;)
        {
            if (at >= frames)
            {
                if (!Loop)
                {
                    Array.Clear(heard, Reach + i, Part - i);
                    Ended = true;
                    break;
                }
                at %= frames;
            }
            // as long as there is a next sample
            int safe = (int)Math.Clamp(Math.Floor((frames - 1 - at) / step), 0, Part - i);
            ref short first = ref Unsafe.Add(ref MemoryMarshal.GetArrayDataReference(samples), channel);
            foreach (ref float sample in heard.AsSpan(Reach + i, safe))
            {
                int before = (int)at;
                float a = Unsafe.Add(ref first, before * channels), b = Unsafe.Add(ref first, (before + 1) * channels);
                sample = (a + (b - a) * (float)(at - before)) * loud;
                at += step;
            }
            i += safe;
            if (i == Part || at >= frames) continue;

            float ends = samples[(frames - 1) * channels + channel], begins = Loop ? samples[channel] : 0;
            heard[Reach + i++] = (ends + (begins - ends) * (float)(at - (int)at)) * loud;
            at += step;
        }
        var now = heard.AsSpan(Reach);
        dull = Dull(now, now, dull, nowOpen);
        if (!Loop) CalmEdges(heard, frames, step);
        At = at;
    }

    /// <summary>Takes away what is bright, four samples at a time: one that waits for the last takes three times as long.</summary>
    /// <param name="last">What came out before.</param>
    /// <param name="open">How much nearer to the sound each sample comes.</param>
    static float Dull(ReadOnlySpan<float> sound, Span<float> to, float last, float open)
    {
        float keep = 1 - open, two = keep * keep;
        var keeps = Vector128.Create(keep, two, two * keep, two * two);
        Vector128<float> one = Vector128.Create(0, keep, keep, keep), other = Vector128.Create(0, 0, two, two), before = Vector128.Create(last);
        for (int i = 0; i < Part; i += 4)
        {
            var now = Vector128.Create(sound[i..]) * open;
            now += Vector128.Shuffle(now, Vector128.Create(0, 0, 1, 2)) * one;
            now += Vector128.Shuffle(now, Vector128.Create(0, 0, 0, 1)) * other;
            now += before * keeps;
            now.CopyTo(to[i..]);
            before = Vector128.Shuffle(now, Vector128.Create(3));
        }
        return before[0];
    }

    void CalmEdges(float[] heard, int frames, double step)
    {
        for (int i = 0; i < Edge && At + i * step < Edge; i++) heard[Reach + i] *= (float)((At + i * step) / Edge);
        int end = (int)Math.Min((frames - At) / step, int.MaxValue / 2);
        for (int i = Math.Max(end - Edge, 0); i < Math.Min(end, Part); i++) heard[Reach + i] *= (end - i) / (float)Edge;
    }
}
