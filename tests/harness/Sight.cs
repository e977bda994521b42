/*
 * Finds how much of a creature's face a camera could see, by testing the line from the eye to
 * sample spots of the face against the triangles of what that camera draws. FaceOf picks the spots
 * once for each creature and face on the unposed mesh, Posed puts them where the bones are now,
 * and Hide marks those behind a triangle. The share in the picture and the share that is free are
 * counted apart, so a spot outside the picture can still be free.
 */
namespace HollowHunt.Tests;

/// <summary>What can be seen of a face through a camera, found out without a window: from the triangles that a painter would draw.</summary>
static class Sight
{
    /// <summary>Metres between the spots of a face that are looked for, and how deep under the skin one still counts as seen.</summary>
    const float Grain = .018f, Skin = .02f;

    /// <summary>The level of detail that is looked at: still with a whole face.</summary>
    const int Level = 3;

    /// <summary>
    /// Holds indices of corners and not their places, so an entry stays good in whatever pose the
    /// body is.
    /// </summary>
    static readonly Dictionary<(Creature, Face), int[]> faces = [];

    /// <summary>
    /// The share of the face that is in the picture; the share that nothing hides but the head itself; and whether a
    /// lamp shines on it from close by.
    /// </summary>
    public static (float Inside, float Free, bool Lit) Of(FaceToFace killer, Camera eye)
    {
        var creature = killer.creature;
        var known = killer.Face;
        var body = Guise.Seen(killer.animator.SceneObject).SceneObject.GetBelow<SkinnedMeshRenderer>();
        var mesh = creature.Meshes[Level];
        var corners = Posed(body, mesh);
        // The indices belong to the mesh of Level, so corners must be posed from that same mesh.
        Vector3[] face = [.. FaceOf(creature, known).Select(i => corners[i])];
        var hidden = new bool[face.Length];
        // The picture runs from 0 to 1 both ways; Z above 0 keeps out spots behind the camera.
        int inside = face.Count(spot => eye.WorldToViewport(spot) is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 });

        foreach (var renderer in Drawing.Renderers)
        {
            if (!Layers.Has(eye.LayerMask, renderer.SceneObject.Layer) || !renderer.IsShownTo(eye) || renderer.Material.Shader.Blending > Blending.Cutout)
                continue;

            // The body's own arm may hide its face, but triangles of the head are left out, or the
            // skin around a spot would cover it.
            if (renderer is SkinnedMeshRenderer other)
                Hide(eye.Transform.Position, face, hidden, other == body ? corners : Posed(other, LevelOf(other)), LevelOf(other),
                    other == body ? corner => IsHead(mesh, corner, creature, known) : null);
            else if (renderer is MeshRenderer { Mesh: not null } still && Box.Around(face).With(eye.Transform.Position).Touches(still.Bounds))
                Hide(still.Transform.ToLocalPoint(eye.Transform.Position), [.. face.Select(still.Transform.ToLocalPoint)], hidden,
                    still.Mesh.Positions, still.Mesh, null);
        }
        // Close by means within half the lamp's range, measured to the first spot alone, so the
        // face needs at least one.
        bool lit = Array.Exists(Drawing.Lights.ToArray(),
            lamp => Layers.Has(eye.LayerMask, lamp.SceneObject.Layer) && Vector3.Distance(lamp.Transform.Position, face[0]) < lamp.Range / 2);
        return (inside / (float)face.Length, hidden.Count(h => !h) / (float)face.Length, lit);
    }

    /// <summary>How high a face is in the picture, as a share of that.</summary>
    public static float SizeOf(Animator body, Face face, Camera eye)
    {
        // At a distance d the picture is 2 * d * tan(half the angle) high: a face of .25 m, 2 m
        // away at 60 degrees, fills .25 / 2.31 = .11 of it.
        float far = Vector3.Distance(body.GetBone(face.Bone).ToWorldPoint(face.Middle), eye.Transform.Position);
        return face.Height / (far * 2 * MathF.Tan(eye.FieldOfView / 2 * Maths.Radians));
    }

    static Mesh LevelOf(SkinnedMeshRenderer body) => body.Meshes[Math.Min(Level, body.Meshes.Length - 1)];

    /// <summary>Its foremost corners.</summary>
    static int[] FaceOf(Creature creature, Face face)
    {
        if (faces.TryGetValue((creature, face), out var found)) return found;

        var mesh = creature.Meshes[Level];
        // Middle and back bring a corner into the face's own space, where Z points out of the
        // face. The skeleton's resting places fit here because mesh.Positions is unposed too.
        var middle = Bones(creature).Position(Bones(creature).Find(face.Bone).Value) + face.Middle;
        var turned = Quaternion.Euler(face.Turn);
        var back = Quaternion.Conjugate(turned);
        var places = Array.ConvertAll(mesh.Positions, at => Vector3.Transform(at - middle, back));
        // Kept are corners of the head whose normal is within some 66 degrees of the face's
        // direction and which lie in its box. Of each cell of 18 mm only the foremost stays, so
        // finely modelled parts don't outweigh plain ones: X of .020 and .030 both fall into cell
        // 1.
        return faces[(creature, face)] = [.. Enumerable.Range(0, mesh.Positions.Length)
            .Where(i => IsHead(mesh, i, creature, face) && Vector3.Dot(mesh.Normals[i], turned * Vector3.UnitZ) > .4f
                && places[i] is var at && MathF.Abs(at.X) < face.Height * .5f && MathF.Abs(at.Y) < face.Height * .55f && at.Z < face.Height * .5f)
            .GroupBy(i => (MathF.Floor(places[i].X / Grain), MathF.Floor(places[i].Y / Grain)))
            .Select(spots => spots.MaxBy(i => places[i].Z))];
    }

    static Skeleton Bones(Creature creature) => creature.Beast?.Skeleton ?? creature.Skeleton;

    /// <summary>
    /// Goes by the first bone of a corner alone. The jaw counts only for a face on the head bone,
    /// the eyes only where they sit on the face's bone and don't swing open.
    /// </summary>
    static bool IsHead(Mesh mesh, int corner, Creature who, Face face) =>
        (Bone)mesh.Skin[corner].Bone0 is var bone && (bone == Bones(who).Find(face.Bone) || bone == Bone.Jaw && face.Bone == Bone.Head
            || bone is Bone.LeftEye or Bone.RightEye && who.Proportions.EyesOn == face.Bone && !SwingsOpen(who, bone));

    /// <summary>Like a door before a face, which shows nothing of it then.</summary>
    static bool SwingsOpen(Creature who, Bone bone) => who.Stirs?.Invoke().Any(part => part.Bone == bone && part.Show(0) != null) == true;

    /// <summary>
    /// Each bone has three rows in Rows, so bone 2 uses rows 6 to 8. A corner is placed by each of
    /// its four bones, and the places are mixed by their shares.
    /// </summary>
    static Vector3[] Posed(SkinnedMeshRenderer body, Mesh mesh)
    {
        var rows = body.Rows.ToArray();
        return [.. mesh.Positions.Select((at, i) =>
        {
            var w = mesh.Skin[i];
            return Place(w.Bone0) * w.Share0 + Place(w.Bone1) * w.Share1 + Place(w.Bone2) * w.Share2 + Place(w.Bone3) * w.Share3;

            Vector3 Place(int bone) => new(Row(bone * 3), Row(bone * 3 + 1), Row(bone * 3 + 2));
            float Row(int row) => Vector4.Dot(rows[row], new(at, 1));
        })];
    }

    /// <summary>
    /// Only adds to hidden, so it can be called for one renderer after another. Eye, face and
    /// corners must be in the same space, which may be the local one of a still mesh.
    /// </summary>
    static void Hide(Vector3 eye, Vector3[] face, bool[] hidden, Vector3[] corners, Mesh mesh, Func<int, bool> isHead)
    {
        var between = Box.Around(face).With(eye);
        for (int i = 0; i < mesh.Triangles.Length; i += 3)
        {
            int first = mesh.Triangles[i];
            Vector3 a = corners[first], b = corners[mesh.Triangles[i + 1]], c = corners[mesh.Triangles[i + 2]];
            if (!between.Touches(new(Vector3.Min(a, Vector3.Min(b, c)), Vector3.Max(a, Vector3.Max(b, c)))) || isHead?.Invoke(first) == true)
                continue;

            for (int spot = 0; spot < face.Length; spot++)
                if (!hidden[spot]) hidden[spot] = Crosses(eye, face[spot], a, b, c);
        }
    }

    /// <summary>
    /// Solves eye + at * way = a + u * ab + v * ac, where at runs from 0 at the eye to 1 at the
    /// spot. Skin ends the line a little early: for a spot 2 m away a hit beyond .99 hides nothing,
    /// so the surface the spot lies on doesn't count.
    /// </summary>
    static bool Crosses(Vector3 eye, Vector3 spot, Vector3 a, Vector3 b, Vector3 c)
    {
        Vector3 way = spot - eye, ab = b - a, ac = c - a, side = Vector3.Cross(way, ac), from = eye - a;
        float turn = Vector3.Dot(ab, side);
        // The line runs along the triangle's plane, or the triangle has no area; dividing by turn
        // would give nonsense.
        if (MathF.Abs(turn) < 1e-9f) return false;

        float u = Vector3.Dot(from, side) / turn;
        var up = Vector3.Cross(from, ab);
        float v = Vector3.Dot(way, up) / turn, at = Vector3.Dot(ac, up) / turn;
        return u >= 0 && v >= 0 && u + v <= 1 && at > 0 && at < 1 - Skin / way.Length();
    }
}
