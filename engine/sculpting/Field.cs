using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Engine;

enum Deed { Add, Carve, Paint, Roughen }

/// <summary>One thing that a sculptor did. Holds plain values alone: their bytes tell one sculpture from another.</summary>
readonly struct Stroke(Deed deed, Shape shape, Clay clay, Bone bone, Hold hold, int number, float care)
{
    public readonly Shape Shape = shape;
    public readonly Clay Clay = clay;
    public readonly Deed Deed = deed;
    public readonly Bone Bone = bone;
    public readonly Hold Hold = hold;
    /// <summary>Shapes with the same number were set together: they meet without melting, and melt as one into the rest.</summary>
    public readonly int Number = number;
    /// <summary>How many times finer than its shape asks for the surface is to be.</summary>
    public readonly float Care = care;
}

/// <summary>The colour, wetness and glow of eight points, and how closely players look there.</summary>
struct Coat8
{
    public Vector256<float> R, G, B, Wet, Glow, Care;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public void Cover(in Coat8 with, Vector256<float> share)
    {
        R += (with.R - R) * share;
        G += (with.G - G) * share;
        B += (with.B - B) * share;
        Wet += (with.Wet - Wet) * share;
        Glow += (with.Glow - Glow) * share;
        Care += (with.Care - Care) * share;
    }
}

/// <summary>
/// How far eight points are from the surface that all strokes together make: below 0 inside. Strokes that are far from the points
/// change next to nothing there, so callers first choose those that are near.
/// </summary>
sealed class Field
{
    readonly Stroke[] strokes;
    readonly Solid[] solids;
    /// <summary>More than what strokes that are left out as too far can change at the surface, in metres.</summary>
    public readonly float Negligible;

    /// <summary>How much steeper the field may be than a true distance: stretched and bumpy shapes are not exact.</summary>
    public readonly float Steepness = 1.35f;

    /// <summary>What the kernels need of a shape, worked out once.</summary>
    struct Solid
    {
        public Vector3 Origin, Right, Up, Forward, Narrow, Middle, Half;
        public float Sine, Cosine, Reach, Blend, Edge, Fineness, Relief;
        public bool IsBlock, IsBall, IsRound;
    }

    public ReadOnlySpan<Stroke> Strokes => strokes;

    /// <param name="scale">See <see cref="Sculpture.Scale"/>: on a small thing all is finer.</param>
    public Field(Stroke[] strokes, float scale = 1)
    {
        this.strokes = strokes;
        solids = new Solid[strokes.Length];
        for (int i = 0; i < strokes.Length; i++)
        {
            var deed = strokes[i].Deed;
            var shape = strokes[i].Shape;
            var clay = strokes[i].Clay;
            var (middle, half) = shape.Frame();
            float slope = shape.Length > 1e-6f ? (shape.Radius0 - shape.Radius1) / shape.Length : 0;
            float sine = shape.Kind == ShapeKind.Cone ? slope / MathF.Sqrt(1 + slope * slope) : Math.Clamp(slope, -.999f, .999f);
            float blend = MathF.Max(clay.Blend, 1e-5f);
            if (deed != Deed.Paint && clay.Relief != 0)
                Steepness = MathF.Max(Steepness, 1.35f + 3 * MathF.Abs(clay.Relief) / MathF.Min(clay.Grain.X, MathF.Min(clay.Grain.Y, clay.Grain.Z)));
            solids[i] = new()
            {
                Origin = shape.Origin, Right = shape.Right, Up = shape.Up, Forward = shape.Forward, Narrow = Vector3.One / shape.Stretch,
                Middle = middle, Half = half, Sine = sine, Cosine = MathF.Sqrt(1 - sine * sine),
                // Colours part more sharply than shapes, but no more than the corners can show, or edges look torn.
                Edge = MathF.Max(MathF.Min(blend * .2f, .006f), .005f * scale / MathF.Sqrt(strokes[i].Care)),
                Blend = blend, Reach = blend + (deed == Deed.Roughen ? 0 : MathF.Abs(clay.Relief)),
                Fineness = MathF.Min(deed is Deed.Paint or Deed.Roughen ? float.MaxValue : shape.Fineness(),
                    deed == Deed.Paint ? float.MaxValue : BumpBend(clay)) / strokes[i].Care,
                Relief = MathF.Abs(clay.Relief), IsBlock = shape.Kind == ShapeKind.Block,
                IsBall = shape.Kind == ShapeKind.Limb && shape.Length == 0 && shape.Radius0 == shape.Radius1, IsRound = shape.Stretch == Vector3.One,
            };
        }

        // Worked out for a chain of three that melt into each other, each as far away as it can be.
        Negligible = MathF.Max(.0001f * scale, solids.Length == 0 ? 0 : .003f * solids.Max(solid => solid.Blend));

        // A stroke can also reach the surface through a later one that melts into it, or be moved by it.
        float melting = 0, moving = 0;
        for (int i = strokes.Length - 1; i >= 0; i--)
        {
            float own = solids[i].Blend;
            solids[i].Reach += melting + moving;
            if (strokes[i].Deed == Deed.Roughen) moving += MathF.Abs(strokes[i].Clay.Relief);
            else if (strokes[i].Deed != Deed.Paint) melting = MathF.Max(melting, own - MathF.Sqrt(2 * own * Negligible));
        }
    }

    /// <summary>The radius of the sharpest bump, as if it were a wave.</summary>
    static float BumpBend(Clay clay)
    {
        if (clay.Relief == 0) return float.MaxValue;
        float wave = MathF.Min(clay.Grain.X, MathF.Min(clay.Grain.Y, clay.Grain.Z)) / 3;
        return wave * wave / MathF.Abs(clay.Relief);
    }

    /// <summary>The box that holds all that was added.</summary>
    public Box Bounds()
    {
        Box bounds = default;
        bool any = false;
        for (int i = 0; i < strokes.Length; i++)
        {
            if (strokes[i].Deed != Deed.Add) continue;
            ref var s = ref solids[i];
            var middle = s.Origin + s.Right * s.Middle.X + s.Up * s.Middle.Y + s.Forward * s.Middle.Z;
            var half = Vector3.Abs(s.Right) * s.Half.X + Vector3.Abs(s.Up) * s.Half.Y + Vector3.Abs(s.Forward) * s.Half.Z + new Vector3(s.Reach);
            Box box = new(middle - half, middle + half);
            bounds = any ? bounds.With(box) : box;
            any = true;
        }
        return bounds;
    }

    /// <summary>Chooses the strokes that can matter within a ball, in their order.</summary>
    /// <param name="orFine">Also those beside it whose surface is finer than they are far.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public int Near(Vector3 center, float radius, ReadOnlySpan<ushort> from, Span<ushort> into, bool orFine = false)
    {
        int count = 0;
        foreach (ushort i in from)
        {
            ref var s = ref solids[i];
            var way = center - s.Origin;
            Vector3 local = new(Vector3.Dot(way, s.Right), Vector3.Dot(way, s.Up), Vector3.Dot(way, s.Forward));
            float reach = (orFine ? MathF.Max(s.Reach + .001f, s.Fineness) : s.Reach + .001f) + radius;
            if (Vector3.Max(Vector3.Abs(local - s.Middle) - s.Half, default).LengthSquared() <= reach * reach) into[count++] = i;
        }
        return count;
    }

    /// <summary>Tells for eight balls side by side which strokes can matter in them, or lie beside them and are finer than they are far.</summary>
    /// <param name="close">One bit for each ball.</param>
    /// <param name="bends">The smallest bend of a surface near each ball, growing with the distance to that surface.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Near(in Points8 centers, float radius, ReadOnlySpan<ushort> strokes, Span<byte> close, out Vector256<float> bends)
    {
        Vector256<float> zero = Vector256<float>.Zero, most = Vector256.Create(float.MaxValue);
        bends = most;
        for (int n = 0; n < strokes.Length; n++)
        {
            ref var s = ref solids[strokes[n]];
            var way = centers.Shifted(-s.Origin);
            Points8 local = new(way.Along(s.Right), way.Along(s.Up), way.Along(s.Forward));
            var x = Vector256.Max(Vector256.Abs(local.X - Vector256.Create(s.Middle.X)) - Vector256.Create(s.Half.X), zero);
            var y = Vector256.Max(Vector256.Abs(local.Y - Vector256.Create(s.Middle.Y)) - Vector256.Create(s.Half.Y), zero);
            var z = Vector256.Max(Vector256.Abs(local.Z - Vector256.Create(s.Middle.Z)) - Vector256.Create(s.Half.Z), zero);
            var distance = Vector256.Sqrt(x * x + y * y + z * z) - Vector256.Create(radius);

            var isClose = Vector256.LessThanOrEqual(distance, Vector256.Create(MathF.Max(s.Reach + .001f, s.Fineness)));
            close[n] = (byte)isClose.ExtractMostSignificantBits();
            if (close[n] == 0) continue;

            var bend = Vector256.Create(s.Fineness) + Vector256.Max(distance, zero);
            if (s.IsBlock) bend += Vector256.Max(FromEdge(local, s.Half) - Vector256.Create(radius), zero);
            bends = Vector256.Min(bends, Vector256.ConditionalSelect(isClose, bend, most));
        }
    }

    /// <summary>How far a place is from the nearest edge of a block; its sides are flat, but a thin board must not fall between the cells.</summary>
    static Vector256<float> FromEdge(in Points8 local, Vector3 half)
    {
        var x = Vector256.Abs(Vector256.Abs(local.X) - Vector256.Create(half.X));
        var y = Vector256.Abs(Vector256.Abs(local.Y) - Vector256.Create(half.Y));
        var z = Vector256.Abs(Vector256.Abs(local.Z) - Vector256.Create(half.Z));
        float thin = MathF.Min(half.X, MathF.Min(half.Y, half.Z));
        var edge = Vector256.Max(Vector256.Min(x, y), Vector256.Min(Vector256.Max(x, y), z));
        return Vector256.Min(edge, Vector256.Create(250 * thin * thin));
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public Vector256<float> Distance(in Points8 p, ReadOnlySpan<ushort> near)
    {
        var distance = Vector256.Create(10f);
        for (int n = 0; n < near.Length; n++)
        {
            int i = near[n];
            var deed = strokes[i].Deed;
            if (deed == Deed.Paint) continue;

            var blend = Vector256.Create(solids[i].Blend);
            // what is farther than this changes nothing
            var far = deed == Deed.Add ? distance + blend : deed == Deed.Carve ? blend - distance : blend;
            var own = Distance(i, p, far);
            while (n + 1 < near.Length && strokes[near[n + 1]].Number == strokes[i].Number) own = Vector256.Min(own, Distance(near[++n], p, far));
            if (Vector256.GreaterThanOrEqualAll(own, far)) continue;

            if (deed == Deed.Roughen) distance -= Bumps(i, p) * Inside(own, solids[i].Blend);
            else if (deed == Deed.Add) distance = Join(distance, own, solids[i].Blend);
            else distance = -Join(-distance, own, solids[i].Blend);
        }
        return distance;
    }

    /// <summary>The colours of the surface at points that lie on it.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public Coat8 Coat(in Points8 p, ReadOnlySpan<ushort> near)
    {
        var distance = Vector256.Create(10f);
        Coat8 coat = default;
        for (int n = 0; n < near.Length; n++)
        {
            int i = near[n];
            var deed = strokes[i].Deed;
            if (deed == Deed.Roughen) continue;

            var (own, along) = (Distance(i, p), Along(i, p));
            while (n + 1 < near.Length && strokes[near[n + 1]].Number == strokes[i].Number)
            {
                var other = Distance(near[++n], p);
                along = Vector256.ConditionalSelect(Vector256.LessThan(other, own), Along(near[n], p), along);
                own = Vector256.Min(own, other);
            }
            Vector256<float> share;
            if (deed == Deed.Paint) share = Inside(own, solids[i].Blend);
            else if (deed == Deed.Add)
            {
                share = Inside(own - distance, solids[i].Edge);
                distance = Join(distance, own, solids[i].Blend);
            }
            else
            {
                share = Inside(own + distance, solids[i].Edge);
                distance = -Join(-distance, own, solids[i].Blend);
            }
            if (deed != Deed.Add) share *= strokes[i].Clay.Color.A;
            if (Vector256.EqualsAll(share, Vector256<float>.Zero)) continue;

            coat.Cover(ClayAt(i, p, along), share);
        }
        return coat;
    }

    /// <summary>Goes from so far away towards a point, and on, until it meets the surface; the point itself when there is none.</summary>
    public Vector3 Touch(Vector3 aim, Vector3 from, float far)
    {
        var near = new ushort[strokes.Length];
        for (int i = 0; i < near.Length; i++) near[i] = (ushort)i;
        for (float way = far; way > -far;)
        {
            var at = aim + from * way;
            float distance = Distance(new Points8(at), near)[0];
            if (distance < .0002f) return at;
            way -= distance / Steepness;
        }
        return aim;
    }

    /// <summary>The distance to one shape alone.</summary>
    public Vector256<float> Distance(int stroke, in Points8 p) => Distance(stroke, p, Vector256.Create(float.MaxValue));

    /// <summary>A smooth minimum.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Vector256<float> Join(Vector256<float> a, Vector256<float> b, float blend)
    {
        var h = Vector256.Max(Vector256.Create(blend) - Vector256.Abs(a - b), Vector256<float>.Zero) * (1 / blend);
        var half = h * h * .5f;
        return Vector256.Min(a, b) - half * (blend * .5f);
    }

    /// <summary>1 within a shape, 0 outside, soft between.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Vector256<float> Inside(Vector256<float> distance, float softness)
    {
        var t = Vector256.Min(Vector256.Max(Vector256.Create(.5f) - distance * (.5f / softness), Vector256<float>.Zero), Vector256<float>.One);
        return t * t * (Vector256.Create(3f) - t * 2);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    Coat8 ClayAt(int i, in Points8 p, Vector256<float> along)
    {
        ref readonly var clay = ref strokes[i].Clay;
        Coat8 coat = new()
        {
            R = Vector256.Create(clay.Color.R), G = Vector256.Create(clay.Color.G), B = Vector256.Create(clay.Color.B),
            Wet = Vector256.Create(Math.Clamp(clay.Wet, .01f, .99f) - (int)clay.Stuff), Glow = Vector256.Create(clay.Glow),
            Care = Vector256.Create(strokes[i].Care),
        };
        if (clay.Tip.A > 0) Tint(clay.Tip, along);
        if (clay.Spots.A > 0)
        {
            float size = 1 / clay.SpotSize;
            var noise = Noise8.At(p.X * size, p.Y * size, p.Z * size) + Noise8.At(p.X * (size * 2.3f), p.Y * (size * 2.3f), p.Z * (size * 2.3f)) * .5f;
            Tint(clay.Spots, Inside(-noise, .45f));
        }
        return coat;

        void Tint(Color color, Vector256<float> share)
        {
            share *= color.A;
            coat.R += (Vector256.Create(color.R) - coat.R) * share;
            coat.G += (Vector256.Create(color.G) - coat.G) * share;
            coat.B += (Vector256.Create(color.B) - coat.B) * share;
        }
    }

    /// <summary>Goes from 0 to 1 from one end of the shape to the other.</summary>
    Vector256<float> Along(int i, in Points8 p)
    {
        ref readonly var shape = ref strokes[i].Shape;
        ref var s = ref solids[i];
        var ends = Vector256.Create(s.Half.Y);
        var part = (p.Shifted(-s.Origin).Along(s.Up) - Vector256.Create(s.Middle.Y) + ends) / (ends * 2);
        return Vector256.Min(Vector256.Max(part, Vector256<float>.Zero), Vector256<float>.One) * (shape.PieceTo - shape.PieceFrom)
            + Vector256.Create(shape.PieceFrom);
    }

    /// <param name="far">From there on it doesn't matter how far it is.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    Vector256<float> Distance(int i, in Points8 p, Vector256<float> far)
    {
        ref readonly var shape = ref strokes[i].Shape;
        ref var s = ref solids[i];
        Vector256<float> zero = Vector256<float>.Zero, one = Vector256<float>.One;
        var way = p.Shifted(-s.Origin);
        Vector256<float> x = way.Along(s.Right), y = way.Along(s.Up), z = way.Along(s.Forward);

        Vector256<float> distance;
        if (s.IsBlock)
        {
            var round = Vector256.Create(shape.Rounding);
            x = Vector256.Abs(x) - Vector256.Create(shape.Stretch.X) + round;
            y = Vector256.Abs(y) - Vector256.Create(shape.Stretch.Y) + round;
            z = Vector256.Abs(z) - Vector256.Create(shape.Stretch.Z) + round;
            Vector256<float> ox = Vector256.Max(x, zero), oy = Vector256.Max(y, zero), oz = Vector256.Max(z, zero);
            distance = Vector256.Sqrt(ox * ox + oy * oy + oz * oz) + Vector256.Min(Vector256.Max(x, Vector256.Max(y, z)), zero) - round;
        }
        else
        {
            // Measured in a space where the shape is round, then scaled back by how steep that space is here.
            x *= s.Narrow.X;
            y *= s.Narrow.Y;
            z *= s.Narrow.Z;
            Vector256<float> xx = x * x, yy = y * y, zz = z * z, tiny = Vector256.Create(1e-18f), square = Vector256.Max(xx + zz, tiny);
            Vector256<float> steepAcross = xx * (s.Narrow.X * s.Narrow.X) + zz * (s.Narrow.Z * s.Narrow.Z);
            float steepAlong = s.Narrow.Y * s.Narrow.Y;

            if (s.IsBall)
            {
                square = Vector256.Max(square + yy, tiny);
                distance = ScaledBack(Vector256.Sqrt(square) - Vector256.Create(shape.Radius0), square, steepAcross + yy * steepAlong, s.IsRound);
            }
            else if (shape.Kind == ShapeKind.Cone)
            {
                Vector256<float> length = Vector256.Create(shape.Length), t = Vector256.Min(Vector256.Max(y / length, zero), one);
                var side = (Vector256.Sqrt(square) - Vector256.Create(shape.Radius0) - t * (shape.Radius1 - shape.Radius0)) * s.Cosine;
                side = ScaledBack(side, square, steepAcross, s.IsRound);
                if (shape.Wall > 0) side = Vector256.Abs(side + Vector256.Create(shape.Wall / 2)) - Vector256.Create(shape.Wall / 2);
                var round = Vector256.Create(shape.Rounding);
                side += round;
                var cap = Vector256.Abs(y - length * .5f) - length * .5f + round;
                Vector256<float> outSide = Vector256.Max(side, zero), outCap = Vector256.Max(cap, zero);
                distance = Vector256.Sqrt(outSide * outSide + outCap * outCap) + Vector256.Min(Vector256.Max(side, cap), zero) - round;
            }
            else if (shape.Kind == ShapeKind.Ring)
            {
                var out0 = Vector256.Sqrt(square) - Vector256.Create(shape.Radius0);
                var whole = Vector256.Max(out0 * out0 + yy, tiny);
                distance = ScaledBack(Vector256.Sqrt(whole) - Vector256.Create(shape.Radius1), whole, out0 * out0 * steepAcross / square + yy * steepAlong,
                    s.IsRound);
            }
            else
            {
                // Past either end it is a ball, between them a cone that touches both.
                Vector256<float> length = Vector256.Create(shape.Length), across = Vector256.Sqrt(square), k = y * s.Cosine - across * s.Sine;
                Vector256<float> first = Vector256.LessThan(k, zero), ends = first | Vector256.GreaterThan(k, length * s.Cosine);
                var beyond = Vector256.ConditionalSelect(first, y, y - length);
                beyond *= beyond;
                var ball = Vector256.Sqrt(square + beyond)
                    - Vector256.ConditionalSelect(first, Vector256.Create(shape.Radius0), Vector256.Create(shape.Radius1));
                distance = Vector256.ConditionalSelect(ends, ball, across * s.Cosine + y * s.Sine - Vector256.Create(shape.Radius0));
                if (!s.IsRound)
                    distance = ScaledBack(distance, Vector256.ConditionalSelect(ends, square + beyond, square), Vector256.ConditionalSelect(ends,
                        steepAcross + beyond * steepAlong, steepAcross * (s.Cosine * s.Cosine) + square * (s.Sine * s.Sine * steepAlong)), isRound: false);
            }
        }
        if (s.Relief == 0 || strokes[i].Deed == Deed.Roughen || Vector256.GreaterThanOrEqualAll(distance - Vector256.Create(s.Relief), far)) return distance;

        return distance - Bumps(i, p);

        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        static Vector256<float> ScaledBack(Vector256<float> distance, Vector256<float> square, Vector256<float> steepness, bool isRound) =>
            isRound ? distance : distance * Vector256.Sqrt(square / Vector256.Max(steepness, square * 1e-9f));
    }

    Vector256<float> Bumps(int i, in Points8 p)
    {
        ref readonly var clay = ref strokes[i].Clay;
        ref var s = ref solids[i];
        // Only turned to the shape's axes, not moved to its origin: the bumps run on across shapes that join.
        Vector256<float> x = p.Along(s.Right) * (1 / clay.Grain.X), y = p.Along(s.Up) * (1 / clay.Grain.Y), z = p.Along(s.Forward) * (1 / clay.Grain.Z);
        var noise = Noise8.At(x, y, z);
        noise += Noise8.At(x * 2.1f, y * 2.1f, z * 2.1f) * .4f;
        var folds = Vector256.Create(.5f) - Vector256.Abs(noise) * 2;
        var height = noise + (folds - noise) * clay.Folds;
        return Vector256.Min(Vector256.Max(height, -Vector256<float>.One), Vector256<float>.One) * clay.Relief;
    }
}
