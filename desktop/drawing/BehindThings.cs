namespace HollowHunt.Desktop;

/// <summary>What a camera didn't see in its last picture because anything at all stood before it, so that it needn't be drawn now.</summary>
/// <remarks>
/// Whatever comes into sight from behind something is drawn one picture late, which is no more than a seam beside a corner for a moment.
/// Only a processor has the last picture at hand; a card would have to be waited for.
/// </remarks>
sealed class BehindThings
{
    /// <summary>Metres between two pictures from which on the last one tells nothing, and the cosine of how far one has turned.</summary>
    const float Moved = .4f, Turned = .93f;

    /// <summary>Metres from which on nothing may come into sight unnoticed at the edges of the picture.</summary>
    const float Close = 1.5f;

    /// <summary>What lies on a surface isn't behind it.</summary>
    const float Slack = .03f;

    /// <summary>1 through the metres that the farthest thing in each square of the picture lies ahead.</summary>
    float[] seen = [];
    int columns, rows;
    Matrix4x4 toClip, projection;
    Vector3 eye, ahead;
    /// <summary>How wide a square is one metre ahead.</summary>
    float square;
    float near;
    int takenAt = -2;
    bool isKnown;

    /// <summary>The part of the picture, from 0 to 1, in which the sky may be seen: all of it, unless the last picture tells more.</summary>
    public Rect Sky { get; private set; } = Rect.Whole;

    /// <summary>Where the last picture ends for what is seen now: nowhere on a side where nothing new comes into sight.</summary>
    Vector2 least, most;

    /// <summary>They are looked for before the last picture is known, and so two pictures late when they come into sight.</summary>
    readonly HashSet<SkinnedMeshRenderer> bodies = [];

    /// <summary>Remembers how a picture of so many squares was seen.</summary>
    public void Take(Camera camera, in Matrix4x4 toClip, int columns, int rows)
    {
        (this.toClip, projection) = (toClip, camera.Projection);
        near = camera.Near;
        takenAt = Time.FrameCount;
        (eye, ahead) = (camera.Transform.Position, camera.Transform.Forward);
        (this.columns, this.rows) = (columns, rows);
        square = 2 * camera.SeenAt(1).Half.X / columns;
        if (seen.Length != columns * rows) seen = new float[columns * rows];
    }

    /// <summary>Whether the last picture tells anything about the next one; then its depths have to be filled in, row by row from below.</summary>
    public bool Knows(Camera camera, out Span<float> depths)
    {
        depths = seen;
        // a door may have been opened since
        isKnown = takenAt == Time.FrameCount - 1 && Vector3.Distance(camera.Transform.Position, eye) < Moved
            && Vector3.Dot(camera.Transform.Forward, ahead) > Turned;
        if (!isKnown) bodies.Clear();
        return isKnown;
    }

    /// <summary>To be called once the depths are there.</summary>
    public void Look(Camera camera)
    {
        // 1 through the metres ahead grows evenly with the depth
        float each = 2 / projection.M43, begin = (-1 - projection.M33) / projection.M43;
        Sky = SkySeen(camera);
        foreach (ref float place in seen.AsSpan()) place = begin + place * each;

        const float slack = .5f;
        Vector2 low = new(float.MaxValue), high = new(float.MinValue);
        var at = camera.Transform;
        foreach (float far in (ReadOnlySpan<float>)[Close, 1000])
        {
            var (half, middle) = camera.SeenAt(far);
            for (int i = 0; i < 4; i++)
            {
                var corner = middle + half * new Vector2((i & 1) * 2 - 1, (i & 2) - 1);
                var on = Seen(new(at.Position + at.Forward * far + at.Right * corner.X + at.Up * corner.Y, 1));
                var place = new Vector2(on.X, on.Y) / MathF.Max(on.Z, .01f);
                (low, high) = (Vector2.Min(low, place), Vector2.Max(high, place));
            }
        }
        least = new(low.X < -slack ? 0 : float.MinValue, low.Y < -slack ? 0 : float.MinValue);
        most = new(high.X > columns + slack ? columns : float.MaxValue, high.Y > rows + slack ? rows : float.MaxValue);
    }

    /// <summary>Where nothing at all was seen, with room for what has come into sight since.</summary>
    Rect SkySeen(Camera camera)
    {
        const float aside = .06f, still = .02f;
        // things move faster at the edges of a picture than in its middle
        var turned = new Vector2(2 * Vector3.Distance(camera.Transform.Forward, ahead)) / (2 * camera.SeenAt(1).Half);
        int left = columns, right = -1, low = rows, high = -1;
        for (int row = 0; row < rows; row++)
        {
            var squares = seen.AsSpan(row * columns, columns);
            int first = squares.IndexOf(1f);
            if (first < 0) continue;

            (left, right) = (Math.Min(left, first), Math.Max(right, squares.LastIndexOf(1f)));
            (low, high) = (Math.Min(low, row), row);
        }
        if (right < 0) return turned.X > still ? Rect.Whole : default;

        Vector2 size = new(columns, rows), room = new Vector2(aside) + turned;
        var from = Vector2.Max(new Vector2(left, low) / size - room, Vector2.Zero);
        var to = Vector2.Min(new Vector2(right + 1, high + 1) / size + room, Vector2.One);
        return new(from.X, from.Y, to.X - from.X, to.Y - from.Y);
    }

    /// <summary>Notes whether something stood before all of a body, with some room around it.</summary>
    public void Note(SkinnedMeshRenderer body)
    {
        const float room = .25f;
        if (Hides(body.Bounds.Grown(room))) bodies.Add(body);
        else bodies.Remove(body);
    }

    /// <summary>What was noted of it, for a picture of which nothing more is known yet.</summary>
    public bool HidBody(SkinnedMeshRenderer body) => bodies.Contains(body);

    /// <summary>Whether something stood before all of it.</summary>
    public bool Hides(Renderer thing)
    {
        if (!isKnown) return false;
        if (thing is not MeshRenderer { Mesh: { Drawn: GpuMesh { Clumps.Length: > 1 } drawn } mesh } || drawn.Version != mesh.Version)
            return Hides(thing.Bounds);

        var toWorld = thing.Transform.ToWorld;
        bool isStill = toWorld.IsIdentity;
        // most of what was seen is still seen in the same place
        for (int i = 0, at = drawn.SeenClump; i < drawn.Clumps.Length; i++, at = (at + 1) % drawn.Clumps.Length)
        {
            if (Hides(isStill ? drawn.Clumps[at] : drawn.Clumps[at].Moved(toWorld))) continue;

            drawn.SeenClump = at;
            return false;
        }
        return true;
    }

    public bool Hides(Box box)
    {
        if (!isKnown) return false;

        // a square more on each side, for how far things are is known only in the middle of each
        box = box.Grown(MathF.Max(Vector4.Transform(new Vector4(box.Center, 1), toClip).W, 0) * square + Slack);
        var size = box.Size;
        Vector3 corner = Seen(new(box.Min, 1)), x = Seen(new(size.X, 0, 0, 0)), y = Seen(new(0, size.Y, 0, 0)), z = Seen(new(0, 0, size.Z, 0));
        if (corner.Z + MathF.Max(x.Z, 0) + MathF.Max(y.Z, 0) + MathF.Max(z.Z, 0) < 0) return true;
        if (corner.Z + MathF.Min(x.Z, 0) + MathF.Min(y.Z, 0) + MathF.Min(z.Z, 0) < near) return false;

        Vector2 low = new(float.MaxValue), high = new(float.MinValue);
        for (int i = 0; i < 8; i++)
        {
            var on = corner + x * (i & 1) + y * (i >> 1 & 1) + z * (i >> 2);
            Vector2 place = new Vector2(on.X, on.Y) / on.Z;
            (low, high) = (Vector2.Min(low, place), Vector2.Max(high, place));
        }
        // nothing is known of what lay beside the picture
        if (low.X < least.X || low.Y < least.Y || high.X > most.X || high.Y > most.Y) return false;
        if (high.X <= 0 || high.Y <= 0 || low.X >= columns || low.Y >= rows) return true;

        // the planes of its sides that face the eye, and of those behind them, each as 1 through the metres ahead
        Span<(Vector3 Near, Vector3 End)> sides = stackalloc (Vector3, Vector3)[3];
        int count = 0;
        foreach (var (way, across) in (ReadOnlySpan<(Vector3, Vector3)>)[(Vector3.Cross(y, z), x), (Vector3.Cross(z, x), y), (Vector3.Cross(x, y), z)])
        {
            float one = Vector3.Dot(way, corner), other = Vector3.Dot(way, corner + across);
            // the eye is between both
            if (one > 0 != other > 0 || MathF.Min(MathF.Abs(one), MathF.Abs(other)) < 1e-9f) continue;

            sides[count++] = MathF.Abs(one) < MathF.Abs(other) ? (way / one, way / other) : (way / other, way / one);
        }
        if (count == 0) return false;

        int left = (int)MathF.Max(low.X, 0), right = Math.Min((int)high.X + 1, columns);
        for (int row = (int)MathF.Max(low.Y, 0), last = Math.Min((int)high.Y + 1, rows); row < last; row++)
            for (int column = left; column < right; column += Vector<float>.Count)
            {
                int at = row * columns + column;
                if (at + Vector<float>.Count > seen.Length) return false;

                var across = new Vector<float>(column + .5f) + Vector<float>.Indices;
                Vector<float> begins = new(float.MaxValue), ends = Vector<float>.Zero;
                foreach (var (front, back) in sides[..count])
                {
                    begins = Vector.Min(begins, across * front.X + new Vector<float>(front.Y * (row + .5f) + front.Z));
                    ends = Vector.Max(ends, across * back.X + new Vector<float>(back.Y * (row + .5f) + back.Z));
                }
                // where the box is met at all, and before whatever was seen there
                if (Vector.GreaterThanAny(Vector.ConditionalSelect(Vector.LessThan(across, new Vector<float>(right)), begins, Vector<float>.Zero),
                    Vector.Max(ends, new Vector<float>(seen, at)))) return false;
            }
        return true;
    }

    /// <summary>Across and up in squares, times the metres ahead, which come last.</summary>
    Vector3 Seen(Vector4 place)
    {
        var clip = Vector4.Transform(place, toClip);
        return new((clip.X + clip.W) * columns / 2, (clip.Y + clip.W) * rows / 2, clip.W);
    }
}
