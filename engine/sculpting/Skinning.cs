/*
 * Works out up to four bones and their shares for each corner of a mesh, from the strokes of clay
 * close to it. Weigh first has the two Share methods spread raw shares over the bones, then evens
 * them out between neighbouring corners; Strongest cuts them to four and makes them sum to 1 after
 * each step. Corners are handled in parallel, with a scratch array of shares, indexed by bone
 * number, that InParts empties before each corner. The skeleton and the field are only read here.
 */
namespace Engine;

/// <summary>Tells which bones move a corner: those of the shapes that it belongs to, shared out softly around the joints.</summary>
sealed class Skinning(Skeleton skeleton, Field field)
{
    /// <summary>
    /// Looked up once, by bone number; a later change to the skeleton doesn't reach it.
    /// </summary>
    readonly Bone?[] next = [.. Enumerable.Range(0, skeleton.Count).Select(i => Next(skeleton, (Bone)i))];

    public SkinWeight[] Weigh(Vector3[] corners, Neighbours neighbours)
    {
        var weights = new SkinWeight[corners.Length];
        InParts(corners.Length, (i, shares) =>
        {
            Share(corners[i], shares);
            weights[i] = Strongest(shares);
        });
        for (int turn = 0; turn < 3; turn++)
        {
            // Each turn reads from a copy, so the result doesn't depend on which corners the
            // parallel work reaches first.
            var before = (SkinWeight[])weights.Clone();
            InParts(corners.Length, (i, shares) =>
            {
                var around = neighbours[i];
                // The corner counts 1 and its neighbours 1 together, so each side gives half once
                // Strongest divides by the total. Without neighbours a corner keeps what it had.
                Take(before[i], 1);
                foreach (int n in around) Take(before[n], 1f / around.Length);
                weights[i] = Strongest(shares);

                void Take(in SkinWeight w, float part)
                {
                    shares[w.Bone0] += w.Share0 * part;
                    shares[w.Bone1] += w.Share1 * part;
                    shares[w.Bone2] += w.Share2 * part;
                    shares[w.Bone3] += w.Share3 * part;
                }
            });
        }
        return weights;
    }

    /// <summary>
    /// Parts of 256 corners: 600 make three, the last with 88. The work must not hold on to the
    /// array, since the next corner reuses it.
    /// </summary>
    void InParts(int count, Action<int, float[]> work) => Parallel.For(0, (count + 255) / 256, () => new float[skeleton.Count], (part, _, shares) =>
    {
        for (int i = part * 256; i < Math.Min(count, part * 256 + 256); i++)
        {
            Array.Clear(shares);
            work(i, shares);
        }
        return shares;
    }, _ => { });

    void Share(Vector3 corner, float[] shares)
    {
        var strokes = field.Strokes;
        Span<ushort> near = stackalloc ushort[strokes.Length], all = stackalloc ushort[strokes.Length];
        for (int i = 0; i < all.Length; i++) all[i] = (ushort)i;
        near = near[..field.Near(corner, 0, all, near)];

        Span<float> distances = stackalloc float[near.Length];
        float nearest = float.MaxValue;
        var closest = Bone.Hips;
        Points8 point = new(corner);
        for (int i = 0; i < near.Length; i++)
        {
            // Only strokes that add clay can be the nearest; the others are put infinitely far
            // off, in effect.
            distances[i] = strokes[near[i]].Deed == Deed.Add ? field.Distance(near[i], point)[0] : float.MaxValue;
            if (distances[i] < nearest) (nearest, closest) = (distances[i], strokes[near[i]].Bone);
        }
        for (int i = 0; i < near.Length; i++)
        {
            // What melts far into the rest also moves with it far.
            float part = 1 - (distances[i] - nearest) / MathF.Max(strokes[near[i]].Clay.Blend, .003f);
            // With a blend of .02, a stroke .005 farther than the nearest gets .75, squared .56;
            // from .02 on it gets nothing. Squaring lets it fade out without a step.
            if (part > 0 && (Carries(closest, strokes[near[i]].Bone) || Carries(strokes[near[i]].Bone, closest)))
                Share(strokes[near[i]], corner, part * part, shares);
        }
    }

    void Share(in Stroke stroke, Vector3 corner, float part, float[] shares)
    {
        if (stroke.Hold == Hold.Drapes)
        {
            var hip = skeleton.Position(Bone.LeftUpperLeg);
            float leg = hip.Y - skeleton.Position(Bone.LeftLowerLeg).Y;
            // Reaches .9 at nine tenths of a thigh below the hip, so the hips always keep a tenth.
            // Sideways, the legs share evenly at X = 0, and one and a half hip widths out a single
            // leg has it all.
            float legs = Ease((hip.Y - corner.Y) / leg + .1f) * .9f, right = Ease(.5f + corner.X / (hip.X * -3));
            shares[(int)Bone.Hips] += part * (1 - legs);
            shares[(int)Bone.LeftUpperLeg] += part * legs * (1 - right);
            shares[(int)Bone.RightUpperLeg] += part * legs * right;
            return;
        }

        if (stroke.Hold == Hold.Spans)
        {
            // Nearness is divided by its sum, so the bones below the carrier share out exactly
            // this part.
            float all = 0;
            foreach (var other in skeleton.Order) all += Nearness(corner, stroke.Bone, other);
            foreach (var other in skeleton.Order) shares[(int)other] += part * Nearness(corner, stroke.Bone, other) / all;
            return;
        }

        int bone = (int)stroke.Bone;
        if (stroke.Hold is Hold.Bends or Hold.Flows)
        {
            Vector3 joint = skeleton.Position(stroke.Bone), way = skeleton.Tip(stroke.Bone) - joint;
            float length = way.Length(), along = Vector3.Dot(corner - joint, way) / length;
            // A thick limb bends softly, a thin one sharply.
            float bend = stroke.Hold == Hold.Flows ? length * .5f
                : MathF.Min(length * .3f, MathF.Max(stroke.Shape.Radius0, stroke.Shape.Radius1) * 1.2f);
            // Half at the joint, nothing one bend further along. A bend is at most half the
            // length, so both ends never overlap and the rest below can't go negative.
            float before = skeleton.ParentOf(stroke.Bone) == null ? 0 : Ease(.5f - along / bend / 2);
            float after = next[bone] == null ? 0 : Ease(.5f + (along - length) / bend / 2);
            if (before > 0) shares[(int)skeleton.ParentOf(stroke.Bone)] += part * before;
            if (after > 0) shares[(int)next[bone]] += part * after;
            part *= 1 - before - after;
        }
        shares[bone] += part;
    }

    /// <summary>Above 0 for those that hang on the carrier.</summary>
    float Nearness(Vector3 corner, Bone carrier, Bone bone)
    {
        if (bone == carrier || !Carries(carrier, bone)) return 0;

        Vector3 joint = skeleton.Position(bone), way = skeleton.Tip(bone) - joint;
        var nearest = joint + way * Math.Clamp(Vector3.Dot(corner - joint, way) / MathF.Max(way.LengthSquared(), 1e-6f), 0, 1);
        // Falls with the cube of the distance; the .0004, which is .02 squared, keeps it finite on
        // the bone itself.
        return 1 / MathF.Pow(Vector3.DistanceSquared(corner, nearest) + .0004f, 1.5f);
    }

    /// <summary>Two legs, or two fingers, may touch and still have nothing to do with each other.</summary>
    bool Carries(Bone bone, Bone? other)
    {
        while (other != null && other != bone) other = skeleton.ParentOf(other.Value);
        return other != null;
    }

    static float Ease(float t)
    {
        t = Math.Clamp(t, 0, 1);
        return t * t * (3 - 2 * t);
    }

    /// <summary>The bone that begins where this one ends.</summary>
    static Bone? Next(Skeleton skeleton, Bone bone)
    {
        // Within a millimetre counts as the same place; the first match in the skeleton's order
        // wins.
        foreach (var other in skeleton.Order)
            if (skeleton.ParentOf(other) == bone && Vector3.DistanceSquared(skeleton.Position(other), skeleton.Tip(bone)) < 1e-6f) return other;
        return null;
    }

    static SkinWeight Strongest(float[] shares)
    {
        Span<int> bones = stackalloc int[4];
        float total = 0;
        for (int k = 0; k < 4; k++)
        {
            int best = 0;
            for (int i = 1; i < shares.Length; i++)
                if (shares[i] > shares[best]) best = i;
            bones[k] = best;
            total += shares[best];
            // Turned negative, it can't win again, yet its size survives for the division below.
            shares[best] = -shares[best];
        }
        return new((byte)bones[0], (byte)bones[1], (byte)bones[2], (byte)bones[3],
            -shares[bones[0]] / total, -shares[bones[1]] / total, -shares[bones[2]] / total, -shares[bones[3]] / total);
    }
}
