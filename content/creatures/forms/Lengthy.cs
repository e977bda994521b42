namespace HollowHunt;

/// <summary>A long soft body that lies on the way it came.</summary>
/// <param name="Spine">Its bones from the front to the back; each lies behind its joint.</param>
public abstract record Lengthy(string[] Spine) : Form
{
    public float[] Lengths(Skeleton skeleton) => Array.ConvertAll(Spine, name =>
    {
        var bone = skeleton.Find(name).Value;
        return Vector3.Distance(skeleton.Position(bone), skeleton.Tip(bone));
    });

    /// <summary>Its spine in a clip.</summary>
    /// <param name="lie">Says by the second where its joints are, from the front to the end of the last bone.</param>
    protected ObjectTrack[] Tracks(float seconds, Action<float, Vector3[]> lie)
    {
        const int keys = 16;
        var places = new Vector3[Spine.Length + 1];
        var (front, angles) = (new (float, Vector3)[keys + 1], Array.ConvertAll(Spine, _ => new (float, Vector3)[keys + 1]));
        for (int key = 0; key <= keys; key++)
        {
            float time = seconds * key / keys, before = 0;
            var turned = Quaternion.Identity;
            lie(time, places);
            front[key] = (time, places[0]);
            for (int i = 0; i < Spine.Length; i++)
            {
                var along = places[i] - places[i + 1];
                float pitch = -MathF.Atan2(along.Y, along.Z) / Maths.Radians;
                var turn = Quaternion.About(Vector3.UnitX, pitch) * Quaternion.About(Vector3.UnitY, MathF.Asin(along.X / along.Length()) / Maths.Radians);
                // one that doesn't bend aside may roll itself up
                angles[i][key] = (time, places.All(static place => place.X == 0) ? new(pitch - before, 0, 0) : (Quaternion.Inverse(turned) * turn).Angles);
                (before, turned) = (pitch, turn);
            }
        }
        return
        [
            new(Spine[0]) { Position = front, Angles = angles[0] },
            .. Enumerable.Range(1, Spine.Length - 1).Select(i => new ObjectTrack(Spine[i]) { Angles = angles[i] }),
        ];
    }
}
