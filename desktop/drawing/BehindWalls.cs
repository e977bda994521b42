namespace HollowHunt.Desktop;

/// <summary>What a camera can't see because a wall stands before it, so that it needn't be drawn.</summary>
/// <remarks>It paints a small picture of how near the walls are. What shows only through a gap narrower than that picture's pixels may be missed.</remarks>
sealed class BehindWalls
{
    const int Columns = 256, Rows = 144;
    const float Nearest = .05f;

    /// <summary>1 through the metres that the nearest wall lies ahead; 0 without any.</summary>
    readonly float[] walls = new float[Columns * Rows];
    Matrix4x4 toClip;
    bool hidesNothing;
    /// <summary>In metres ahead. Walls are cut off there, and what reaches nearer is always seen.</summary>
    float begin;

    public void Look(Camera camera, in Frustum seen, in Matrix4x4 toClip)
    {
        this.toClip = toClip;
        hidesNothing = true;
        // an eye behind a mirror doesn't see the wall on which that hangs
        begin = MathF.Max(Nearest, camera.Near);
        // one that sees no farther away than near has no ahead
        if (camera.Projection.M34 == 0) return;

        Array.Clear(walls);
        foreach (var renderer in Drawing.Renderers)
        {
            if (renderer is not MeshRenderer { Mesh: { Slabs.Length: > 0, Parts.Length: 0 } mesh } || !renderer.IsShownTo(camera)
                || (camera.LayerMask & 1 << renderer.SceneObject.Layer) == 0) continue;
            if (!seen.Sees(renderer.Bounds) || !Paint.Of(renderer.Material).IsSolid) continue;

            var fromThere = renderer.Transform.ToWorld * toClip;
            var eye = renderer.Transform.ToLocalPoint(camera.Transform.Position);
            foreach (ref readonly var slab in mesh.Slabs.AsSpan())
            {
                // from within a wall nobody sees it, nor those that it meets
                if (slab.Contains(eye)) return;

                Draw(slab, fromThere);
            }
        }
        hidesNothing = false;
    }

    /// <summary>Whether the whole box lies behind walls.</summary>
    public bool Hides(in Box box)
    {
        if (hidesNothing) return false;

        var size = box.Size;
        Vector3 corner = Seen(new(box.Min, 1), toClip), x = Seen(new(size.X, 0, 0, 0), toClip), y = Seen(new(0, size.Y, 0, 0), toClip),
            z = Seen(new(0, 0, size.Z, 0), toClip);
        float ahead = corner.Z + MathF.Min(x.Z, 0) + MathF.Min(y.Z, 0) + MathF.Min(z.Z, 0);
        if (ahead < begin) return false;

        Vector2 low = new(float.MaxValue), high = new(float.MinValue);
        for (int i = 0; i < 8; i++)
        {
            var on = OnPicture(corner + x * (i & 1) + y * (i >> 1 & 1) + z * (i >> 2));
            (low, high) = (Vector2.Min(low, on), Vector2.Max(high, on));
        }

        // a pixel more on each side, for walls are known only in the middle of each
        int left = Math.Clamp((int)low.X - 1, 0, Columns - 1), right = Math.Clamp((int)high.X + 2, left + 1, Columns);
        int first = Math.Clamp((int)low.Y - 1, 0, Rows - 1), last = Math.Clamp((int)high.Y + 2, first + 1, Rows);
        Vector<float> near = new(1 / ahead);
        for (int row = first; row < last; row++)
        {
            var part = walls.AsSpan(row * Columns + left, right - left);
            for (; part.Length >= Vector<float>.Count; part = part[Vector<float>.Count..])
                if (Vector.LessThanAny(new Vector<float>(part), near)) return false;
            foreach (float wall in part)
                if (wall < near[0]) return false;
        }
        return true;
    }

    /// <summary>Puts the plane in the middle of a wall on the picture.</summary>
    void Draw(in Slab slab, in Matrix4x4 toClip)
    {
        Vector3 middle = Seen(new(slab.Middle, 1), toClip), across = Seen(new(slab.Across, 0), toClip), up = Seen(new(slab.Up, 0), toClip);
        if (middle.Z + MathF.Abs(across.Z) + MathF.Abs(up.Z) < begin) return;

        // 1 through the metres ahead is a plane on the picture too
        var plane = Vector3.Cross(across, up);
        float edgewise = Vector3.Dot(plane, middle);
        if (MathF.Abs(edgewise) < 1e-3f) return;

        plane /= edgewise;
        Span<Vector3> corners = [middle - across - up, middle + across - up, middle + across + up, middle - across + up];
        Span<Vector2> shape = stackalloc Vector2[6];
        int count = 0;
        Vector2 low = new(float.MaxValue), high = new(float.MinValue);
        for (int i = 0; i < 4; i++)
        {
            Vector3 corner = corners[i], next = corners[(i + 1) % 4];
            if (corner.Z >= begin) Add(OnPicture(corner), shape);
            if (corner.Z >= begin != next.Z >= begin) Add(OnPicture(Vector3.Lerp(corner, next, (begin - corner.Z) / (next.Z - corner.Z))), shape);
        }
        if (high.X <= 0 || low.X >= Columns || high.Y <= 0 || low.Y >= Rows || high.X - low.X < 2 || high.Y - low.Y < 2) return;

        // each pixel takes the farthest point within it
        float slope = (MathF.Abs(plane.X) + MathF.Abs(plane.Y)) / 2;
        for (int row = FirstFrom(low.Y, Rows), last = FirstFrom(high.Y, Rows); row < last; row++)
        {
            float y = row + .5f, left = float.MaxValue, right = float.MinValue;
            for (int i = 0; i < count; i++)
            {
                Vector2 a = shape[i], b = shape[(i + 1) % count];
                if (a.Y > y == b.Y > y) continue;

                float x = a.X + (b.X - a.X) * (y - a.Y) / (b.Y - a.Y);
                (left, right) = (MathF.Min(left, x), MathF.Max(right, x));
            }

            int first = FirstFrom(left, Columns), end = FirstFrom(right, Columns);
            if (first >= end) continue;

            float near = plane.X * (first + .5f) + plane.Y * y + plane.Z - slope;
            foreach (ref float wall in walls.AsSpan(row * Columns + first, end - first))
            {
                wall = MathF.Max(wall, near);
                near += plane.X;
            }
        }

        void Add(Vector2 corner, Span<Vector2> shape)
        {
            shape[count++] = corner;
            (low, high) = (Vector2.Min(low, corner), Vector2.Max(high, corner));
        }
    }

    /// <summary>The first pixel whose middle lies there or beyond.</summary>
    static int FirstFrom(float edge, int most) => (int)Math.Clamp(MathF.Ceiling(edge - .5f), 0, most);

    /// <summary>Across and up in pixels, times the metres ahead, which come last.</summary>
    static Vector3 Seen(Vector4 place, in Matrix4x4 toClip)
    {
        var clip = Vector4.Transform(place, toClip);
        return new((clip.X + clip.W) * Columns / 2, (clip.Y + clip.W) * Rows / 2, clip.W);
    }

    static Vector2 OnPicture(Vector3 seen) => new Vector2(seen.X, seen.Y) / seen.Z;
}
