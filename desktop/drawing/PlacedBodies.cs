using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace HollowHunt.Desktop;

/// <summary>Where the corners of bodies are in this frame, and which pixels of a picture or of a lamp's map show them.</summary>
/// <remarks>
/// Their triangles cover three pixels each. A processor's driver takes as long for one as for dozens of pixels, half of it in a single thread;
/// here all cores find out in a fraction of the time which is nearest. The picture is cut into squares, of which only those are told that show any.
/// </remarks>
/// <param name="forShadows">Nobody asks what they look like.</param>
sealed unsafe partial class PlacedBodies(bool forShadows)
{
    /// <param name="X">The axes of its pattern, as sketched.glsl reads them.</param>
    record struct Corner(Vector3 Place, Vector3 Outward, uint X, uint Y);

    /// <summary>Four numbers for each column of a bone's matrix, two columns in one.</summary>
    record struct Turn(Vector256<float> XY, Vector256<float> ZAndStep);

    /// <summary>So many corners or triangles are worth having another core help.</summary>
    const int Share = 3000;

    /// <param name="First">Its first corner.</param>
    record struct Placed(SkinnedMeshRenderer Body, Mesh Mesh, int Version, int First);

    /// <summary>Some triangles of a body, and where in <see cref="seen"/> its corners are.</summary>
    record struct Part(int FirstCorner, int CornerCount, int Seen, int[] Triangles, Vector3[] Positions, Color[] Colors, Vector2[] Uvs);

    Placed[] placed = new Placed[16];
    Part[] parts = new Part[16];
    Turn[] turns = [];
    Corner[] corners = new Corner[1 << 14];
    int placedCount, placedBefore, partCount, cornerCount, seenCount, triangleCount, frame = -1;

    /// <summary>Forgets what was found for an earlier picture.</summary>
    public void Begin()
    {
        squareCount = 0;
        isSent = false;
        if (frame == Time.FrameCount) return;

        frame = Time.FrameCount;
        Array.Clear(placed, 0, placedCount);
        placedCount = placedBefore = cornerCount = 0;
    }

    /// <summary>Has some triangles of a body looked at.</summary>
    /// <param name="first">Of their corners, as the mesh lists them.</param>
    public void Add(SkinnedMeshRenderer body, Mesh mesh, int first, int count)
    {
        if (partCount == parts.Length) Array.Resize(ref parts, partCount * 2);
        for (int from = first; from < first + count; from += MostInChunk)
        {
            if (chunkCount == chunks.Length) Array.Resize(ref chunks, chunkCount * 2);
            chunks[chunkCount++] = new(partCount, from, Math.Min(from + MostInChunk, first + count));
        }
        parts[partCount++] = new(FirstCorner(body, mesh), mesh.Positions.Length, seenCount, mesh.Triangles, mesh.Positions, mesh.Colors, mesh.Uvs);
        seenCount += mesh.Positions.Length;
        triangleCount += count / 3;
    }

    int FirstCorner(SkinnedMeshRenderer body, Mesh mesh)
    {
        foreach (ref var known in placed.AsSpan(0, placedCount))
            if (known.Body == body && known.Mesh == mesh && known.Version == mesh.Version) return known.First;

        if (placedCount == placed.Length) Array.Resize(ref placed, placedCount * 2);
        if (turns.Length < placed.Length * Skeleton.BoneCount) Array.Resize(ref turns, placed.Length * Skeleton.BoneCount);
        var rows = body.Rows;
        for (int i = 0; i < Skeleton.BoneCount; i++)
        {
            Vector4 x = rows[i * 3], y = rows[i * 3 + 1], z = rows[i * 3 + 2];
            turns[placedCount * Skeleton.BoneCount + i] =
                new(Vector256.Create(x.X, y.X, z.X, 0, x.Y, y.Y, z.Y, 0), Vector256.Create(x.Z, y.Z, z.Z, 0, x.W, y.W, z.W, 0));
        }
        placed[placedCount++] = new(body, mesh, mesh.Version, cornerCount);
        cornerCount += mesh.Positions.Length;
        return placed[placedCount - 1].First;
    }

    void Place(int number)
    {
        number += placedBefore;
        var (_, mesh, _, first) = placed[number];
        Place(mesh, corners.AsSpan(first, mesh.Positions.Length), turns.AsSpan(number * Skeleton.BoneCount));
    }

    void Place(Mesh mesh, Span<Corner> into, Span<Turn> turns)
    {
        // a body casts its shadow with a coarser mesh, which must not stand out from the one that is seen
        const float inwards = .01f;
        var (positions, normals) = (mesh.Positions, mesh.Normals);
        var skin = mesh.Skin;
        fixed (Turn* turn = turns)
            for (int i = 0; i < into.Length; i++)
            {
                ref var s = ref skin[i];
                // they must add up exactly, or a corner far from the world's middle strays
                var all = Vector256.Create(1 - s.Share1 - s.Share2 - s.Share3);
                var (xy, rest) = (turn[s.Bone0].XY * all, turn[s.Bone0].ZAndStep * all);
                if (s.Share1 > 0) Add(ref xy, ref rest, turn + s.Bone1, s.Share1);
                if (s.Share2 > 0) Add(ref xy, ref rest, turn + s.Bone2, s.Share2);
                if (s.Share3 > 0) Add(ref xy, ref rest, turn + s.Bone3, s.Share3);

                var (at, normal) = (positions[i], normals[i]);
                if (forShadows) at -= normal * inwards;
                Vector128<float> x = xy.GetLower(), y = xy.GetUpper(), z = rest.GetLower();
                into[i].Place = (x * at.X + y * at.Y + (z * at.Z + rest.GetUpper())).AsVector3();
                if (forShadows) continue;

                // a thing stretched along an axis turns its normals the other way
                var outward = x * (normal.X / Square(x)) + y * (normal.Y / Square(y)) + z * (normal.Z / Square(z));
                into[i].Outward = (outward / MathF.Sqrt(Square(outward))).AsVector3();
                into[i].X = Joined(x);
                into[i].Y = Joined(y);
            }
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static void Add(ref Vector256<float> xy, ref Vector256<float> rest, Turn* turn, float share)
    {
        var all = Vector256.Create(share);
        xy += turn->XY * all;
        rest += turn->ZAndStep * all;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static float Square(Vector128<float> way) => MathF.Max(Vector128.Dot(way, way), 1e-9f);

    /// <summary>A direction no longer than 2, in a single number.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static uint Joined(Vector128<float> way)
    {
        var parts = Vector128.ConvertToInt32(Vector128.Min(Vector128.Max(way * 255 + Vector128.Create(512f), default), Vector128.Create(1023f)));
        return (uint)(parts[0] | parts[1] << 10 | parts[2] << 20);
    }
}
