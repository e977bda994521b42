using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace HollowHunt.Desktop;

sealed unsafe partial class PlacedBodies
{
    /// <summary>Pixels along each side of a square, as squares.vert has it.</summary>
    const int Side = 8, Pixels = Side * Side;

    const int MostInChunk = 3 * 1024;

    /// <summary>How far beyond a triangle's edge a pixel may lie, so that none is left out between two.</summary>
    const float Slack = 1 / 1024f;

    /// <summary>Triangles that are looked at in one go.</summary>
    record struct Chunk(int Part, int First, int End);

    /// <summary>A picture or a map for which pixels were found out: its size, and which squares are its own.</summary>
    /// <param name="Depths">A depth is the first, and the second divided by the metres ahead.</param>
    public record struct View(int First, int Count, int Across, int Up, Vector2 Size, Vector2 Depths)
    {
        /// <summary>The pixels around all of them.</summary>
        public Rect Part;
    }

    readonly GpuList sent = new("notes", Gl.Rgba32Ui);
    readonly (uint Array, uint Buffer) drawn = SquareArray();
    SharedWork placing, seeing, covering, noting;
    Chunk[] chunks = new Chunk[64];
    /// <summary>Across and up in pixels, 1 / the metres ahead, and 1. What isn't ahead has -1, then the metres, not dividing the first two.</summary>
    Vector128<float>[] seen = [];
    /// <summary>For each pixel, square by square, how near the nearest triangle is, then its body's part and its number; 0 when there is none.</summary>
    long[] nearest = [];
    /// <summary>Whether any pixel of it shows something.</summary>
    bool[] shows = [];
    /// <summary>Those that do: columns and rows.</summary>
    uint[] squares = [];
    uint[] notes = [];
    /// <summary>Numbers for each square.</summary>
    int NoteLength => Pixels * (forShadows ? 1 : 8);
    int chunkCount, squareCount, across, up;
    bool isSent;
    Matrix4x4 toClip;
    Vector2 size;
    /// <summary>The last pixel across and up.</summary>
    Vector128<float> last;
    float near, offset;

    static (uint Array, uint Buffer) SquareArray()
    {
        uint array, buffer;
        Gl.GenVertexArrays(1, &array);
        Gl.GenBuffers(1, &buffer);
        Gl.BindVertexArray(array);
        Gl.BindBuffer(Gl.ArrayBuffer, buffer);
        Gl.VertexAttribIPointer(0, 1, Gl.Ints, 4, 0);
        Gl.EnableVertexAttribArray(0);
        return (array, buffer);
    }

    /// <summary>Finds out which pixels show what was added since the last time.</summary>
    /// <param name="offset">How much farther away it is taken to be, in shares of what its depth changes from pixel to pixel.</param>
    public View Find(in Matrix4x4 toClip, float width, float height, float offset = 0)
    {
        (this.toClip, this.offset) = (toClip, offset);
        size = new(width, height);
        last = Vector128.Create(width - 1, height - 1, 0, 0);
        // depth is a share of the way ahead and something that is always the same
        Vector3 ahead = new(toClip.M14, toClip.M24, toClip.M34), deep = new(toClip.M13, toClip.M23, toClip.M33);
        float share = Vector3.Dot(ahead, deep) / ahead.LengthSquared(), same = toClip.M43 - share * toClip.M44;
        near = -same / (share + 1);

        (across, up) = (((int)width + Side - 1) / Side, ((int)height + Side - 1) / Side);
        if (corners.Length < cornerCount) Array.Resize(ref corners, cornerCount * 2);
        if (seen.Length < seenCount) seen = new Vector128<float>[seenCount * 2];
        if (shows.Length < across * up) (shows, nearest) = (new bool[across * up], new long[across * up * Pixels]);
        int first = squareCount, most = first + across * up;
        if (squares.Length < most)
        {
            Array.Resize(ref squares, most);
            Array.Resize(ref notes, most * NoteLength);
        }
        (placing ??= new(Place)).Do(placedCount - placedBefore, cornerCount / Share);
        (seeing ??= new(See)).Do(partCount, seenCount / Share);
        (covering ??= new(Cover)).Do(chunkCount, triangleCount / Share);
        (noting ??= new(Note)).Do(up, triangleCount / Share);
        placedBefore = placedCount;
        partCount = seenCount = triangleCount = chunkCount = 0;
        return new(first, squareCount - first, across, up, size, new Vector2(share + 1, same) / 2) { Part = PartOf(squares.AsSpan(first..squareCount)) };
    }

    static Rect PartOf(ReadOnlySpan<uint> squares)
    {
        uint left = ushort.MaxValue, low = left, right = 0, high = 0;
        foreach (uint square in squares)
        {
            (left, right) = (Math.Min(left, square & ushort.MaxValue), Math.Max(right, (square & ushort.MaxValue) + 1));
            (low, high) = (Math.Min(low, square >> 16), Math.Max(high, (square >> 16) + 1));
        }
        return right == 0 ? default : new(left * Side, low * Side, (right - left) * Side, (high - low) * Side);
    }

    /// <summary>Has all squares painted that show something there.</summary>
    public void Paint(GpuProgram program, in View view)
    {
        if (!isSent)
        {
            isSent = true;
            sent.Send<uint>(notes.AsSpan(0, squareCount * NoteLength));
            Gl.BindBuffer(Gl.ArrayBuffer, drawn.Buffer);
            fixed (uint* first = squares) Gl.BufferData(Gl.ArrayBuffer, squareCount * 4, first, Gl.StreamDraw);
        }
        program.Use();
        program.Set("squares", 2f / view.Across, 2f / view.Up, view.Depths.X, view.Depths.Y);
        Gl.BindVertexArray(drawn.Array);
        Gl.Viewport(0, 0, view.Across * Side, view.Up * Side);
        Gl.PointSize(Side);
        Gl.DrawArrays(Gl.Points, view.First, view.Count);
        Gl.Viewport(0, 0, (int)view.Size.X, (int)view.Size.Y);
    }

    void See(int number)
    {
        ref var part = ref parts[number];
        var places = corners.AsSpan(part.FirstCorner, part.CornerCount);
        var into = seen.AsSpan(part.Seen, places.Length);
        // the middle of the first pixel is 0
        var m = toClip;
        float x = size.X / 2, y = size.Y / 2;
        Vector128<float> Row(float across, float up, float ahead, float same) =>
            Vector128.Create(across * x + ahead * (x - .5f), up * y + ahead * (y - .5f), same, ahead);
        Vector128<float> rowX = Row(m.M11, m.M12, m.M14, 0), rowY = Row(m.M21, m.M22, m.M24, 0), rowZ = Row(m.M31, m.M32, m.M34, 0),
            step = Row(m.M41, m.M42, m.M44, 1);
        for (int i = 0; i < places.Length; i++)
        {
            var place = places[i].Place;
            var on = rowX * place.X + rowY * place.Y + (rowZ * place.Z + step);
            into[i] = on[3] > near ? on / on[3] : on.WithElement(2, -1);
        }
    }

    void Cover(int number)
    {
        var (part, first, end) = chunks[number];
        fixed (Vector128<float>* at = &seen[parts[part].Seen])
        fixed (int* triangles = parts[part].Triangles)
            for (int i = first; i < end; i += 3)
            {
                Vector128<float> a = at[triangles[i]], b = at[triangles[i + 1]], c = at[triangles[i + 2]];
                uint what = (uint)part << 24 | (uint)(i / 3);
                var low = Vector128.MinNative(Vector128.MinNative(a, b), c);
                if (low[2] < 0) CoverAhead([a, b, c], what);
                else Cover(a, b, c, low, what);
            }
    }

    /// <summary>Only what is ahead of a triangle.</summary>
    void CoverAhead(ReadOnlySpan<Vector128<float>> triangle, uint what)
    {
        Span<Vector128<float>> left = stackalloc Vector128<float>[4];
        int count = 0;
        for (int i = 0; i < 3; i++)
        {
            Vector128<float> one = Whole(triangle[i]), next = Whole(triangle[(i + 1) % 3]);
            if (one[3] > near) left[count++] = one / one[3];
            if (one[3] > near == next[3] > near) continue;

            var between = one + (next - one) * ((near - one[3]) / (next[3] - one[3]));
            left[count++] = between / near;
        }
        for (int i = 2; i < count; i++)
            Cover(left[0], left[i - 1], left[i], Vector128.MinNative(Vector128.MinNative(left[0], left[i - 1]), left[i]), what);

        static Vector128<float> Whole(Vector128<float> seen) => seen[2] < 0 ? seen.WithElement(2, 1) : seen / seen[2];
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    void Cover(Vector128<float> a, Vector128<float> b, Vector128<float> c, Vector128<float> low, uint what)
    {
        Vector128<float> ab = b - a, ac = c - a;
        float area = ab[0] * ac[1] - ab[1] * ac[0];
        // what faces away turns the other way
        if (area >= 0) return;

        var from = Vector128.MaxNative(Vector128.Ceiling(low - Vector128.Create(Slack)), default);
        var to = Vector128.MinNative(Vector128.Floor(Vector128.MaxNative(Vector128.MaxNative(a, b), c) + Vector128.Create(Slack)), last);
        if ((Vector128.GreaterThan(from, to).ExtractMostSignificantBits() & 3) != 0) return;

        CoverPixels(a, b, c, from, to, area, what);
    }

    void CoverPixels(Vector128<float> a, Vector128<float> b, Vector128<float> c, Vector128<float> from, Vector128<float> to, float area, uint what)
    {
        Vector128<float> x = Vector128.Create(a[0], b[0], c[0], a[0]), y = Vector128.Create(a[1], b[1], c[1], a[1]);
        var next = Vector128.Create(1, 2, 0, 1);
        Vector128<float> along = Vector128.Shuffle(x, next) - x, above = Vector128.Shuffle(y, next) - y;
        int firstColumn = (int)from[0] / Side, lastColumn = (int)to[0] / Side, lastRow = (int)to[1];
        // how far to the left of each side the first pixel lies, times the side's length: beyond it, or a share of the corner across
        var left = along * (Vector128.Create(from[1]) - y) - above * (Vector128.Create((float)(firstColumn * Side)) - x);
        var shares = Vector128.Create(c[2], a[2], b[2], 0) / area;
        float near = Vector128.Dot(left, shares), nearRight = -Vector128.Dot(above, shares), nearUp = Vector128.Dot(along, shares);
        // as the driver does it for other things
        if (forShadows) near -= offset * MathF.Max(MathF.Abs(nearRight), MathF.Abs(nearUp));

        // eight pixels side by side
        Vector256<float> steps = Vector256<float>.Indices, right0 = steps * above[0], right1 = steps * above[1], right2 = steps * above[2],
            nearer = steps * nearRight;
        for (int row = (int)from[1]; row <= lastRow; row++, left += along, near += nearUp)
        {
            var there = left;
            float nearThere = near;
            for (int column = firstColumn; column <= lastColumn; column++, there -= above * Side, nearThere += nearRight * Side)
            {
                var beyond = Vector256.MaxNative(Vector256.MaxNative(Vector256.Create(there[0]) - right0, Vector256.Create(there[1]) - right1),
                    Vector256.Create(there[2]) - right2);
                uint covered = Vector256.LessThanOrEqual(beyond, Vector256.Create(Slack)).ExtractMostSignificantBits();
                if (covered == 0) continue;

                var nearness = (Vector256.Create(nearThere) + nearer).AsUInt32();
                int square = row / Side * across + column;
                shows[square] = true;
                for (int first = square * Pixels + row % Side * Side; covered != 0; covered &= covered - 1)
                {
                    int pixel = BitOperations.TrailingZeroCount(covered);
                    Take(ref nearest[first + pixel], (long)((uint*)&nearness)[pixel] << 32 | what);
                }
            }
        }
    }

    /// <summary>Other cores may do the same.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static void Take(ref long place, long what)
    {
        for (long there = place; what > there;)
        {
            long before = Interlocked.CompareExchange(ref place, what, there);
            if (before == there) return;

            there = before;
        }
    }

    /// <summary>What the squares of a row show.</summary>
    void Note(int row)
    {
        var shown = shows.AsSpan(row * across, across);
        for (int column = shown.IndexOf(true); column >= 0; column = shown.IndexOf(true))
        {
            shown[column] = false;
            int square = Interlocked.Increment(ref squareCount) - 1;
            squares[square] = (uint)(column | row << 16);
            var pixels = nearest.AsSpan((row * across + column) * Pixels, Pixels);
            var into = notes.AsSpan(square * NoteLength, NoteLength);
            if (!forShadows) NoteLook(pixels, new(column * Side, row * Side), into);
            else
                for (int pixel = 0; pixel < Pixels; pixel++) into[pixel] = (uint)(pixels[pixel] >> 32);
            pixels.Clear();
        }
    }

    /// <summary>As sketched.glsl reads it.</summary>
    void NoteLook(ReadOnlySpan<long> shown, Vector2 first, Span<uint> into)
    {
        for (int pixel = 0; pixel < Pixels; pixel++)
        {
            var note = into.Slice(pixel * 8, 8);
            if (shown[pixel] == 0) note[0] = 0;
            else NoteLook(shown[pixel], first + new Vector2(pixel % Side, pixel / Side), note);
        }
        // four pixels share their lamps: beside a body, one helps those that lie on it
        for (int pixel = 0; pixel < Pixels; pixel++)
        {
            if (shown[pixel] != 0) continue;

            int beside = pixel ^ 1, above = pixel ^ Side, helped = shown[beside] != 0 ? beside : shown[above] != 0 ? above : above ^ 1;
            if (shown[helped] == 0) continue;

            into.Slice(helped * 8, 8).CopyTo(into[(pixel * 8)..]);
            into[pixel * 8] |= 1u << 31;
        }
    }

    void NoteLook(long shown, Vector2 pixel, Span<uint> note)
    {
        int number = (int)(shown >> 24 & 255), triangle = (int)(shown & 0xffffff) * 3;
        ref var part = ref parts[number];
        var three = part.Triangles.AsSpan(triangle, 3);
        int i = three[0], j = three[1], k = three[2];
        Vector128<float> here = Vector128.Create(pixel.X, pixel.Y, 0, 0),
            a = seen[part.Seen + i], b = seen[part.Seen + j], c = seen[part.Seen + k];
        a -= here * a[3];
        b -= here * b[3];
        c -= here * c[3];
        // of what each corner has, nearer ones show more
        float ofA = (b[0] * c[1] - b[1] * c[0]) * MathF.Abs(a[2]), ofB = (c[0] * a[1] - c[1] * a[0]) * MathF.Abs(b[2]),
            ofC = (a[0] * b[1] - a[1] * b[0]) * MathF.Abs(c[2]), all = ofA + ofB + ofC;
        ofB = Math.Clamp(ofB / all, 0, 1);
        ofC = Math.Clamp(ofC / all, 0, 1 - ofB);
        ofA = 1 - ofB - ofC;

        Corner first = corners[part.FirstCorner + i], second = corners[part.FirstCorner + j], third = corners[part.FirstCorner + k];
        var outward = first.Outward * ofA + second.Outward * ofB + third.Outward * ofC;
        var place = part.Positions[i] * ofA + part.Positions[j] * ofB + part.Positions[k] * ofC;
        var color = part.Colors is { } colors ? Vector(colors[i]) * ofA + Vector(colors[j]) * ofB + Vector(colors[k]) * ofC : Vector4.One;
        var uv = part.Uvs is { } uvs ? uvs[i] * ofA + uvs[j] * ofB + uvs[k] * ofC : default;

        // the sphere of all directions, folded into a square
        outward /= MathF.Abs(outward.X) + MathF.Abs(outward.Y) + MathF.Abs(outward.Z);
        var (x, y) = (outward.X, outward.Y);
        if (outward.Z < 0) (x, y) = (MathF.CopySign(1 - MathF.Abs(y), x), MathF.CopySign(1 - MathF.Abs(x), y));
        var at = Whole(new(place, 0), new(32768), new(16 * 32768), 0xfffff);
        var tint = Whole(color, new(255), new(.5f), 255);
        var rest = Whole(new(x, y, uv.X, uv.Y), new(2047.5f, 2047.5f, 65535 / 8f, 65535 / 16f), new(2048, 2048, 65536 / 2f, .5f), 65535);
        note[0] = BitConverter.SingleToUInt32Bits(1 / BitConverter.UInt32BitsToSingle((uint)(shown >> 32)));
        note[1] = (uint)(rest[0] | rest[1] << 12 | number << 24);
        note[2] = (uint)(at[0] | at[2] << 20);
        note[3] = (uint)(at[1] | at[2] >> 12 << 20);
        note[4] = third.X;
        note[5] = third.Y;
        note[6] = (uint)(tint[0] | tint[1] << 8 | tint[2] << 16 | tint[3] << 24);
        note[7] = (uint)(rest[2] | rest[3] << 16);

        static Vector4 Vector(Color c) => Unsafe.BitCast<Color, Vector4>(c);
        static Vector128<int> Whole(Vector4 value, Vector4 times, Vector4 more, float most) =>
            Vector128.ConvertToInt32Native(Vector4.MinNative(Vector4.MaxNative(value * times + more, default), new(most)).AsVector128());
    }
}
