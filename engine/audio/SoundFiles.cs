using System.Buffers.Binary;
using NLayer;
using NVorbis;

namespace Engine;

/// <summary>Reads .wav, .ogg and .mp3 files, whatever they are called, and writes .wav files.</summary>
public static class SoundFiles
{
    /// <summary>Ten minutes of stereo; longer files are refused.</summary>
    const int MostSamples = Sound.Rate * 2 * 600;

    /// <summary>Null, and a line in the log, for what is no sound.</summary>
    public static Sound Read(string path)
    {
        try
        {
            using var file = File.OpenRead(path);
            string name = Path.GetFileNameWithoutExtension(path);
            Span<byte> begins = stackalloc byte[4];
            file.ReadAtLeast(begins, begins.Length, throwOnEndOfStream: false);
            file.Position = 0;
            var (samples, channels, rate) = begins.SequenceEqual("OggS"u8) ? ReadOgg(file) : begins.StartsWith("ID3"u8) || begins[0] == 0xff
                ? ReadMp3(file) : ReadWav(file);
            return new(name, Resample(samples, channels, rate), channels) { Variety = 0 };
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException or ArgumentException)
        {
            Log.Warning($"{Path.GetFileName(path)} can't be played: {error.Message}");
            return null;
        }
    }

    /// <summary>What <see cref="Mixer.Fill"/> gave, as a .wav file.</summary>
    public static byte[] ToWav(IReadOnlyList<float> heard)
    {
        const int head = 44, sample = sizeof(short), channels = 2;
        byte[] file = new byte[head + heard.Count * sample];
        using BinaryWriter to = new(new MemoryStream(file));
        to.Write("RIFF"u8);
        to.Write(file.Length - 8);
        to.Write("WAVEfmt "u8);
        to.Write(16);
        to.Write((short)1);
        to.Write((short)channels);
        to.Write(Sound.Rate);
        to.Write(Sound.Rate * channels * sample);
        to.Write((short)(channels * sample));
        to.Write((short)(8 * sample));
        to.Write("data"u8);
        to.Write(heard.Count * sample);
        foreach (float value in heard) to.Write((short)(Math.Clamp(value, -1, 1) * short.MaxValue));
        return file;
    }

    static (float[], int, int) ReadOgg(Stream file)
    {
        using VorbisReader reader = new(file, closeOnDispose: false);
        return (ReadAll(reader.Channels, reader.ReadSamples), reader.Channels, reader.SampleRate);
    }

    static (float[], int, int) ReadMp3(Stream file)
    {
        using MpegFile reader = new(file);
        return (ReadAll(reader.Channels, reader.ReadSamples), reader.Channels, reader.SampleRate);
    }

    static float[] ReadAll(int channels, Func<float[], int, int, int> more)
    {
        if (channels is < 1 or > 2) throw new InvalidDataException($"{channels} channels");

        List<float> samples = [];
        float[] part = new float[channels * 4096];
        for (int read; (read = more(part, 0, part.Length)) > 0;)
        {
            samples.AddRange(part.AsSpan(0, read));
            if (samples.Count > MostSamples) throw new InvalidDataException("too long");
        }
        return [.. samples];
    }

    static (float[], int, int) ReadWav(Stream file)
    {
        if (file.Length > MostSamples * 4L) throw new InvalidDataException("too long");

        byte[] all = new byte[file.Length];
        file.ReadExactly(all);
        ReadOnlySpan<byte> rest = all;
        if (rest.Length < 12 || !rest[..4].SequenceEqual("RIFF"u8) || !rest[8..12].SequenceEqual("WAVE"u8)) throw new InvalidDataException("no wave file");

        int format = 0, channels = 0, rate = 0, bits = 0;
        for (rest = rest[12..]; rest.Length >= 8;)
        {
            var name = rest[..4];
            int length = (int)Math.Min(BinaryPrimitives.ReadUInt32LittleEndian(rest[4..]), (uint)rest.Length - 8);
            var data = rest.Slice(8, length);
            if (name.SequenceEqual("fmt "u8) && length >= 16)
            {
                format = BinaryPrimitives.ReadUInt16LittleEndian(data);
                channels = BinaryPrimitives.ReadUInt16LittleEndian(data[2..]);
                rate = BinaryPrimitives.ReadInt32LittleEndian(data[4..]);
                bits = BinaryPrimitives.ReadUInt16LittleEndian(data[14..]);
            }
            else if (name.SequenceEqual("data"u8))
            {
                if (channels is < 1 or > 2 || rate is < 1000 or > 400_000) throw new InvalidDataException($"{channels} channels at {rate} a second");
                return (Decode(data, format, bits), channels, rate);
            }
            rest = rest[Math.Min(rest.Length, 8 + length + (length & 1))..];
        }
        throw new InvalidDataException("no samples");
    }

    static float[] Decode(ReadOnlySpan<byte> data, int format, int bits)
    {
        int size = bits / 8;
        if (size is < 1 or > 4) throw new InvalidDataException($"{bits} bits");

        float[] samples = new float[data.Length / size];
        for (int i = 0; i < samples.Length; i++)
        {
            var at = data.Slice(i * size, size);
            samples[i] = size switch
            {
                1 => (at[0] - 128) / 128f,
                2 => BinaryPrimitives.ReadInt16LittleEndian(at) / 32768f,
                3 => (at[0] << 8 | at[1] << 16 | at[2] << 24) / 2147483648f,
                _ when format == 3 => BinaryPrimitives.ReadSingleLittleEndian(at),
                _ => BinaryPrimitives.ReadInt32LittleEndian(at) / 2147483648f,
            };
        }
        return samples;
    }

    static float[] Resample(float[] samples, int channels, int rate)
    {
        if (rate == Sound.Rate) return samples;

        if ((long)samples.Length * Sound.Rate / rate > MostSamples) throw new InvalidDataException("too long");

        int frames = samples.Length / channels;
        float[] result = new float[(int)((long)frames * Sound.Rate / rate) * channels];
        for (int i = 0; i < result.Length / channels; i++)
        {
            double at = (double)i * rate / Sound.Rate;
            int before = (int)at, after = Math.Min(before + 1, frames - 1);
            for (int c = 0; c < channels; c++)
                result[i * channels + c] = float.Lerp(samples[before * channels + c], samples[after * channels + c], (float)(at - before));
        }
        return result;
    }
}
