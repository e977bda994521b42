namespace HollowHunt;

/// <summary>Opens where there is room, and shuts in doors: then it sees nobody.</summary>
/// <param name="Ribs">The bones that open it, each pointing away from the middle; those of their ends follow them.</param>
/// <param name="Wide">Metres from the middle to its edge when it is open.</param>
/// <param name="Falls">Degrees by which a rib falls when it is shut, and by which its end bends in then.</param>
public sealed record Folds(string[] Ribs, string[] Ends, float Wide, Vector2 Falls) : Form
{
    /// <summary>How a rib lies, from shut at 0 to open at 1; above that it turns up.</summary>
    public Quaternion Rib(Skeleton skeleton, int rib, float open) => Fall(skeleton, rib, Falls.X * (1 - open));
    public Quaternion End(Skeleton skeleton, int rib, float open) => Fall(skeleton, rib, Falls.Y * (1 - open));

    Quaternion Fall(Skeleton skeleton, int rib, float degrees)
    {
        var bone = skeleton.Find(Ribs[rib]).Value;
        var away = (skeleton.Tip(bone) - skeleton.Position(bone)).WithY(0).Normalized;
        return Quaternion.About(Vector3.Cross(away, -Vector3.UnitY), degrees);
    }

    /// <summary>For clips: how far each rib is open, by the second.</summary>
    public IEnumerable<ObjectTrack> Tracks(Skeleton skeleton, float seconds, Func<float, int, float> open)
    {
        const int keys = 20;
        for (int i = 0; i < Ribs.Length; i++)
        {
            int rib = i;
            yield return new(Ribs[i]) { Angles = Keys(time => Rib(skeleton, rib, open(time, rib))) };
            yield return new(Ends[i]) { Angles = Keys(time => End(skeleton, rib, open(time, rib))) };
        }

        (float, Vector3)[] Keys(Func<float, Quaternion> turn) =>
            [.. Enumerable.Range(0, keys + 1).Select(key => (seconds * key / keys, Signed(turn(seconds * key / keys).Angles)))];

        static Vector3 Signed(Vector3 angles) => new(Half(angles.X), Half(angles.Y), Half(angles.Z));
        static float Half(float degrees) => degrees > 180 ? degrees - 360 : degrees;
    }
}
