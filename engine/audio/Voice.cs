namespace Engine;

/// <summary>One sound that is being played.</summary>
sealed class Voice
{
    public Sound Sound;
    public SoundSource Source;
    public double At;
    public float Volume = 1, OwnVolume = 1, Pitch = 1, Spatial, NearDistance = 1.5f, FarDistance = 40, Muffled;
    public Vector3 Place;
    public SoundGroup Group;
    public bool Loop;
    public volatile bool Paused, Ended;
    /// <summary>Nobody mixes it any more, so it can sound anew.</summary>
    public volatile bool Rests;

    // what the ears get: loudness, and by how many samples the sound reaches one later than the other
    public float Left, Right, LeftDelay, RightDelay, Dullness;

    float nowLeft, nowRight, dullLeft, dullRight;
    bool begun;

    public Voice Begin(Sound sound)
    {
        (Sound, At, OwnVolume) = (sound, 0, 1);
        (dullLeft, dullRight, begun) = (0, 0, false);
        Paused = Ended = Rests = false;
        return this;
    }

    /// <summary>Works out what the ears get.</summary>
    public void Hear(SoundListener listener)
    {
        float volume = Volume * Sounds.VolumeOf(Group) * Sounds.Volume;
        Left = Right = volume;
        LeftDelay = RightDelay = 0;
        float heard = Group == SoundGroup.Interface || listener is null ? 0 : listener.Dullness;
        Dullness = MathF.Max(Muffled, heard);
        if (Spatial <= 0 || listener is null) return;

        var way = listener.Transform.ToLocalDirection(Place - listener.Transform.Position);
        float distance = way.Length();
        float near = MathF.Max(NearDistance, .01f), far = MathF.Max(FarDistance, near + .01f);
        float loud = near / MathF.Max(distance, near) * (1 - Maths.SmoothStep(Maths.Share(far * .6f, far, distance)));
        loud *= 1 - .55f * Muffled;
        float side = distance < .01f ? 0 : way.X / distance * MathF.Min(1, distance / near);
        float left = MathF.Sqrt((1 - side * .85f) / 2) * 1.414f, right = MathF.Sqrt((1 + side * .85f) / 2) * 1.414f;
        Left = volume * float.Lerp(1, loud * left, Spatial);
        Right = volume * float.Lerp(1, loud * right, Spatial);

        // the far ear hears it up to 0.6 ms later; what is behind or far away sounds duller
        float delay = side * .0006f * Sound.Rate * Spatial;
        (LeftDelay, RightDelay) = (MathF.Max(delay, 0), MathF.Max(-delay, 0));
        float behind = distance < .01f ? 0 : MathF.Max(0, -way.Z / distance) * .25f;
        Dullness = Math.Clamp(MathF.Max(Muffled, heard) + (behind + distance / far * .35f) * Spatial, 0, .95f);
    }

    /// <summary>Adds the voice to a block of left and right samples in turns.</summary>
    public void Mix(Span<float> block)
    {
        var samples = Sound.Samples;
        int channels = Sound.Channels, frames = samples.Length / channels, count = block.Length / 2;
        if (frames == 0)
        {
            Ended = true;
            return;
        }
        if (!begun) (nowLeft, nowRight, begun) = (Left, Right, true);

        double step = Math.Clamp(Pitch, 0, 8);
        if (Left + Right + nowLeft + nowRight < .0005f)
        {
            Skip(step * count, frames);
            return;
        }

        float stepLeft = (Left - nowLeft) / count, stepRight = (Right - nowRight) / count;
        // one pole; squared so that equal steps of dullness sound equal
        float open = (1 - Dullness) * (1 - Dullness);
        for (int i = 0; i < count; i++)
        {
            float left = Read(samples, channels, frames, 0, At - LeftDelay), right = Read(samples, channels, frames, channels - 1, At - RightDelay);
            dullLeft += (left - dullLeft) * open;
            dullRight += (right - dullRight) * open;
            block[2 * i] += dullLeft * nowLeft;
            block[2 * i + 1] += dullRight * nowRight;
            nowLeft += stepLeft;
            nowRight += stepRight;
            At += step;
            if (At < frames) continue;
            if (!Loop)
            {
                Ended = true;
                return;
            }
            At -= frames;
        }
    }

    /// <summary>Goes on unheard.</summary>
    public void Skip(double by, int frames)
    {
        At += by;
        if (At < frames) return;
        if (Loop && frames > 0) At %= frames;
        else Ended = true;
    }

    float Read(float[] samples, int channels, int frames, int channel, double at)
    {
        if (at < 0)
        {
            if (!Loop) return 0;
            at += frames;
        }
        int before = (int)at, after = before + 1;
        if (before >= frames) return 0;
        if (after >= frames) after = Loop ? 0 : before;
        float a = samples[before * channels + channel];
        return a + (samples[after * channels + channel] - a) * (float)(at - before);
    }
}
