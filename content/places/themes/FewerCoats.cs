namespace HollowHunt;

/// <summary>Coats on poles. Whoever looks at them a second time counts one fewer; where it stands then he finds out later.</summary>
public sealed class FewerCoats : Behaviour
{
    /// <summary>Metres from which one sees them, the cosine of how near the middle of the picture, and seconds for which one has to have looked away.</summary>
    const float Near = 60, Towards = .72f, Away = 2;

    /// <summary>Metres from the player at which one stands again, among flowers behind him, and how many may be gone.</summary>
    const float Least = 9, Most = 17;
    const int Gone = 7;

    public readonly List<Transform> coats = [];

    SunflowerField field;
    float awaySince = float.PositiveInfinity;
    bool wasSeen;
    int gone;

    public int Left => coats.Count - gone;

    protected override void OnStart() => field = Scenes.Find<SunflowerField>();

    protected override void OnFrame()
    {
        if (Camera.Main is not { } camera || gone >= Math.Min(Gone, coats.Count)) return;

        var eyes = camera.Transform;
        bool isSeen = IsSeen(eyes, coats[coats.Count / 2].Position);
        if (isSeen) awaySince = float.PositiveInfinity;
        else if (wasSeen) awaySince = Time.Now;
        wasSeen = isSeen;
        if (Time.Now < awaySince + Away || field == null) return;

        var one = coats[gone * 5 % coats.Count];
        if (IsSeen(eyes, one.Position) || Place(eyes) is not { } place) return;

        awaySince = float.PositiveInfinity;
        gone++;
        one.Position = place;
        one.Rotation = Quaternion.Look((eyes.Position - place).WithY(0));
    }

    static bool IsSeen(Transform eyes, Vector3 place) =>
        place - eyes.Position is var way && way.Length() < Near && Vector3.Dot(way.Normalized, eyes.Forward) > Towards;

    /// <summary>Behind whoever looks, where flowers hide how it came.</summary>
    Vector3? Place(Transform eyes)
    {
        for (int i = 0; i < 7; i++)
        {
            var way = Quaternion.About(Vector3.Up, (i - 3) * 22) * -eyes.Forward.WithY(0).Normalized;
            for (float far = Least; far < Most; far += SunflowerField.Side / 2)
                if (field.At(eyes.Position + way * far) is { IsCut: false } crop
                    && crop.cover.Get<BoxCollider>() != null) return crop.Transform.Position;
        }
        return null;
    }
}
