namespace Engine;

/// <remarks>Wounds lie in the skin itself and go along with it.</remarks>
partial class SkinnedMeshRenderer
{
    /// <summary>The shaders have the same numbers, and room for a bone more; a new one takes the place of the oldest.</summary>
    const int MostWounds = 10, FirstWound = 56 * 3;

    int wounds;

    internal const int WoundValues = MostWounds * 2;

    internal ReadOnlySpan<Vector4> Wounds => rows.AsSpan(FirstWound);

    internal bool IsWounded => rows[FirstWound].W > 0;

    /// <param name="place">Where something went in, or close before it.</param>
    /// <param name="way">Where it was going: the wound opens on the side that it came from.</param>
    /// <param name="size">Metres from its middle to its edge.</param>
    public void Wound(Vector3 place, Vector3 way, float size)
    {
        if (bones[0] == null) FindBones();
        Bone nearest = default;
        float least = float.PositiveInfinity;
        for (int i = 0; i < Skeleton.Count; i++)
        {
            if (bones[i] == null) continue;

            var middle = bones[i].ToWorldPoint((Skeleton.Tip((Bone)i) - Skeleton.Position((Bone)i)) / 2);
            if (Vector3.DistanceSquared(middle, place) is var far && far < least) (nearest, least) = ((Bone)i, far);
        }
        if (bones[(int)nearest] is not { } bone) return;

        int at = FirstWound + wounds++ % MostWounds * 2;
        rows[at] = new(Skeleton.Position(nearest) + bone.ToLocalPoint(place), size);
        rows[at + 1] = new((bone.Rotation.Inverted * way).Normalized, 0);
    }

    public void Heal()
    {
        rows.AsSpan(FirstWound).Clear();
        wounds = 0;
    }
}
