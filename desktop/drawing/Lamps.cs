using System.Runtime.Intrinsics;

namespace HollowHunt.Desktop;

/// <summary>Chooses the lamps that matter for a picture, and tells each part of the space before the camera which ones reach it.</summary>
sealed unsafe class Lamps
{
    // the space before the camera is cut into so many parts, as lamps.glsl knows; each knows its eight strongest lamps
    const int Columns = 32, Rows = 18, Slices = 64, MostInPart = 8, MostHazy = 8;
    const float FirstSlice = .5f;

    /// <summary>Beside the light that comes from everywhere, nobody sees this share of it.</summary>
    const float Faint = .02f;

    /// <summary>Where the sun or the moon stands, in metres.</summary>
    public const float SunDistance = 4000;

    readonly float[] weights = new float[512];
    readonly Light[] chosen = new Light[512];
    /// <summary>Eight numbers of lamps for each part, the first one lowest.</summary>
    readonly ulong[] lists = new ulong[Columns * Rows * Slices];
    readonly byte[] counts = new byte[Columns * Rows * Slices];
    /// <summary>How much light each lamp of a part throws there.</summary>
    readonly float[] shares = new float[Columns * Rows * Slices * MostInPart];
    readonly GpuList sent = new("lampLists", Gl.Rg32Ui);
    /// <summary>How many shine everywhere, and so lead each list.</summary>
    int suns;

    /// <summary>The strongest first, apart from those whose beam shows, which lead.</summary>
    public ReadOnlySpan<Light> Chosen => chosen.AsSpan(0, Count);
    public int Count { get; private set; }

    public void Choose(in Frustum seen, Vector3 eye, int layerMask)
    {
        int count = 0;
        foreach (var light in Drawing.Lights)
        {
            if (light.Intensity <= 0 || count == chosen.Length || (layerMask & 1 << light.SceneObject.Layer) == 0
                || light.Kind != LightKind.Directional && (light.Range <= 0 || !seen.Sees(light.Transform.Position, light.Range))) continue;

            chosen[count] = light;
            weights[count++] = -Weight(light, eye);
        }
        Array.Sort(weights, chosen, 0, count);
        int hazy = 0;
        for (int i = 0; i < count && hazy < MostHazy; i++)
        {
            if (chosen[i].Haze <= 0 || chosen[i].Kind == LightKind.Directional) continue;

            var light = chosen[i];
            Array.Copy(chosen, hazy, chosen, hazy + 1, i - hazy);
            chosen[hazy++] = light;
        }
        Hazy = hazy;
        Count = Math.Min(count, FrameData.MostLights - 1);
        Array.Clear(chosen, Count, count - Count);
    }

    public int Hazy { get; private set; }

    /// <summary>Fills in the lamps, and finds out which part is reached by which.</summary>
    public void Write(Camera camera, ref FrameData frame)
    {
        float far = MathF.Min(camera.Far, 150), perSlice = (Slices - 1) / MathF.Log2(far / FirstSlice);
        frame.Clusters = new(perSlice, perSlice + 1, camera.Far, Hazy);
        var view = camera.View;
        // where each slice begins, and half of its size there
        Span<(float Far, Vector2 Half)> ends = stackalloc (float, Vector2)[Slices + 1];
        for (int i = 0; i <= Slices; i++)
        {
            float there = i == 0 ? 0 : i == Slices ? camera.Far : FirstSlice * float.Exp2((i - 1) / perSlice);
            ends[i] = (there, camera.SeenAt(there).Half);
        }

        frame.Lights[FrameData.MostLights - 1] = new()
        {
            Place = Vector4.UnitW, Beam = Vector4.UnitY, More = -Vector4.UnitY, Side = Vector4.UnitX, Head = Vector4.One, Cone = new(0, 1, 0, -9)
        };
        ulong everywhere = ulong.MaxValue;
        suns = 0;
        for (int i = 0; i < Count; i++)
        {
            Describe(chosen[i], camera.Transform.Position, ref frame.Lights[i]);
            if (chosen[i].Kind != LightKind.Directional || suns == MostInPart) continue;

            everywhere = everywhere << 8 | (uint)i;
            suns++;
        }
        Array.Fill(lists, everywhere);
        Array.Fill(counts, (byte)suns);
        for (int i = 0; i < Count; i++)
            if (chosen[i].Kind != LightKind.Directional) Spread(i, frame.Lights[i], view, ends, perSlice);
    }

    public void Send() => sent.Send<ulong>(lists);

    /// <summary>Adds a lamp to the parts that it reaches, eight side by side at once.</summary>
    void Spread(int index, in LampData data, in Matrix4x4 view, ReadOnlySpan<(float Far, Vector2 Half)> ends, float perSlice)
    {
        var light = chosen[index];
        var center = Vector3.Transform(light.Transform.Position, view);
        var ahead = Vector3.TransformNormal(light.Transform.Forward, view);
        // wet floors show lamps that are too faint for others
        float range = light.Range, least = data.Head.W / 16, size = data.Head.X, brightness = Brightness(light);
        var (sin, cos) = MathF.SinCos(MathF.Min(light.Angle / 2, 90) * Maths.Radians);
        int last = Slice(center.Z + range, perSlice);
        for (int slice = Slice(center.Z - range, perSlice); slice <= last; slice++)
        {
            var (near, nearSize) = ends[slice];
            var (end, endSize) = ends[slice + 1];
            float z = Outside(center.Z, near, end), middleZ = (near + end) / 2 - center.Z;
            for (int row = 0; row < Rows; row++)
            {
                var (low, high) = Span(row, Rows, nearSize.Y, endSize.Y);
                float y = Outside(center.Y, low, high), middleY = (low + high) / 2 - center.Y, square = y * y + z * z;
                if (square > range * range) continue;

                for (int column = 0; column < Columns; column += Vector256<float>.Count)
                {
                    var from = (Vector256<float>.Indices + Vector256.Create((float)column)) * (2f / Columns) - Vector256<float>.One;
                    var to = from + Vector256.Create(2f / Columns);
                    var left = Vector256.Min(from * nearSize.X, from * endSize.X) - Vector256.Create(center.X);
                    var right = Vector256.Max(to * nearSize.X, to * endSize.X) - Vector256.Create(center.X);
                    var x = Vector256.Max(Vector256.Max(left, -right), Vector256<float>.Zero);
                    var apart = x * x + Vector256.Create(square);
                    var faded = Vector256.Max(Vector256<float>.One - apart * apart * (1 / (range * range * range * range)), Vector256<float>.Zero);
                    faded *= faded;
                    var reached = Vector256.GreaterThan(faded, (apart + Vector256.Create(size)) * least);
                    if (reached == Vector256<float>.Zero) continue;
                    if (light.Kind == LightKind.Spot)
                    {
                        // the side of the cone that faces a part's middle may have all of it beyond
                        var middle = (left + right) * .5f;
                        var along = middle * ahead.X + Vector256.Create(middleY * ahead.Y + middleZ * ahead.Z);
                        var outX = middle - along * ahead.X;
                        var outY = Vector256.Create(middleY) - along * ahead.Y;
                        var outZ = Vector256.Create(middleZ) - along * ahead.Z;
                        var across = Vector256.Sqrt(outX * outX + outY * outY + outZ * outZ);
                        var steep = Vector256.Create(cos) / Vector256.Max(across, Vector256.Create(1e-4f));
                        var half = (Vector256.Abs(outX * steep - Vector256.Create(sin * ahead.X)) * (right - left)
                            + Vector256.Abs(outY * steep - Vector256.Create(sin * ahead.Y)) * (high - low)
                            + Vector256.Abs(outZ * steep - Vector256.Create(sin * ahead.Z)) * (end - near)) * .5f;
                        reached &= Vector256.LessThanOrEqual(across * cos - along * sin, half);
                    }
                    var strength = faded * brightness / (apart + Vector256<float>.One);
                    for (uint all = reached.ExtractMostSignificantBits(); all != 0; all &= all - 1)
                    {
                        int one = BitOperations.TrailingZeroCount(all);
                        Add(column + one + Columns * (slice + Slices * row), index, strength[one]);
                    }
                }
            }
        }
    }

    static float Most(Vector4 color) => MathF.Max(color.X, MathF.Max(color.Y, color.Z));

    static float Weight(Light light, Vector3 eye)
    {
        if (light.Kind == LightKind.Directional) return float.MaxValue;

        float far = MathF.Max(Vector3.Distance(light.Transform.Position, eye), 1);
        return Brightness(light) * MathF.Sqrt(light.Range) / far;
    }

    static float Brightness(Light light) => light.Intensity * (light.Color.R + light.Color.G + light.Color.B);

    static void Describe(Light light, Vector3 eye, ref LampData data)
    {
        var color = Paint.Linear(light.Color) * light.Intensity;
        if (light.Kind == LightKind.Directional)
        {
            // so far away that its light is the same everywhere
            data.Place = new(eye - light.Transform.Forward * SunDistance, 1e9f);
            color *= SunDistance * SunDistance;
        }
        else data.Place = new(light.Transform.Position, light.Range);

        float size = light.Kind == LightKind.Directional ? 1 : light.Size * light.Size;
        // as bright at one metre, whatever its size
        color *= (1 + size) / 2;
        var around = Paint.Linear(Atmosphere.Current.AmbientAround);
        data.Head = new(size, .02f, light.Focus, Faint * Most(around) / MathF.Max(Most(color), 1e-6f));
        float edge = light.Kind == LightKind.Spot ? MathF.Cos(MathF.Min(light.Angle / 2, 89) * Maths.Radians) : -2;
        float middle = light.Kind == LightKind.Spot ? MathF.Cos(MathF.Min(light.InnerAngle, light.Angle * .98f) / 2 * Maths.Radians) : -1.9f;
        data.Color = new(color.X, color.Y, color.Z, 0);
        data.Beam = new(light.Transform.Forward, edge);
        data.More = new(1 / MathF.Max(middle - edge, 1e-3f), -1, 0, light.Haze);
        data.Cone = data.Beam * -data.More.X;
        data.Packed = new(Halves(MathF.Sqrt(size) / 64, light.Focus), 0, data.Head.W, 0);
    }

    /// <summary>Two numbers from 0 to 1 in one.</summary>
    static float Halves(float one, float other) =>
        BitConverter.UInt32BitsToSingle((uint)(Math.Clamp(one, 0, 1) * 65535 + .5f) | (uint)(Math.Clamp(other, 0, 1) * 65535 + .5f) << 16);

    /// <summary>Says briefly what is known of the lamps' shadows, once it is.</summary>
    public void Pack(ref FrameData frame)
    {
        for (int i = 0; i < Count; i++)
        {
            ref var light = ref frame.Lights[i];
            (light.Packed.Y, light.Packed.W) = (Halves((light.More.Y + 1) / 65535, light.Head.Y), light.More.Z);
        }
    }

    /// <summary>Where too many lamps meet, the weakest there is left out.</summary>
    void Add(int part, int light, float share)
    {
        int first = part * MostInPart, at = counts[part];
        if (at < MostInPart) counts[part]++;
        else
        {
            if (suns == MostInPart) return;

            at = suns;
            for (int i = suns + 1; i < MostInPart; i++)
                if (shares[first + i] < shares[first + at]) at = i;
            if (shares[first + at] >= share) return;
        }
        lists[part] = lists[part] & ~(255UL << at * 8) | (ulong)light << at * 8;
        shares[first + at] = share;
    }

    static int Slice(float distance, float perSlice) =>
        distance < FirstSlice ? 0 : Math.Clamp((int)(MathF.Log2(distance / FirstSlice) * perSlice) + 1, 0, Slices - 1);

    /// <summary>From where to where one of so many parts goes, given that the whole widens with the distance.</summary>
    static (float Low, float High) Span(int index, int of, float nearHalf, float endHalf)
    {
        float low = index * 2f / of - 1, high = (index + 1) * 2f / of - 1;
        return (MathF.Min(low * nearHalf, low * endHalf), MathF.Max(high * nearHalf, high * endHalf));
    }

    static float Outside(float value, float low, float high) => value < low ? low - value : value > high ? value - high : 0;
}
