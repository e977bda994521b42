namespace HollowHunt;

/// <summary>Lays a long body on the way that it came.</summary>
public abstract class Trailing : Bearing
{
    /// <summary>Metres from one mark on its way to the next.</summary>
    const float Mark = .1f;

    /// <summary>Metres between two marks from which on it has been put elsewhere.</summary>
    const float Put = 3;

    readonly List<Vector3> way = [];

    protected abstract Lengthy Body { get; }

    /// <summary>Of its bones, and where their joints are, from the front to the end of the last one.</summary>
    protected float[] Lengths { get; private set; }
    protected Vector3[] Joints { get; private set; }

    /// <summary>Metres.</summary>
    protected float Gone { get; private set; }

    protected override void Begin()
    {
        Lengths = Body.Lengths(Animator.Skeleton);
        Joints = new Vector3[Body.Spine.Length + 1];
    }

    /// <summary>Remembers where it is.</summary>
    protected void Follow()
    {
        var here = Walker.Position;
        if (way.Count == 0 || Vector3.Distance(way[0], here) > Put) way.Clear();
        if (way.Count == 0) way.AddRange(CameFrom.Behind(Walker, (int)(Lengths.Sum() / Mark) + 6, Mark));
        Gone += Vector3.Distance(way[0], here);
        way[0] = here;
        if (Vector3.Distance(way[1], here) < Mark) return;

        way.Insert(0, here);
        way.RemoveAt(way.Count - 1);
    }

    /// <summary>Brings its bones to their joints.</summary>
    /// <param name="behind">How many metres of its way lie before each.</param>
    protected void Lay(Func<int, float> behind)
    {
        Transform.SetPose(Walker.Position, Quaternion.Identity);
        for (int i = 0; i < Body.Spine.Length; i++)
        {
            var along = Joints[i] - Joints[i + 1];
            var ahead = (At(behind(i)) - At(behind(i) + .3f)).WithY(0);
            var side = Vector3.Cross(Vector3.UnitY, ahead.LengthSquared() > .0001f ? ahead.Normalized : Walker.Forward);
            Animator.GetBone(Body.Spine[i]).SetPose(Joints[i], Quaternion.Look(along.Normalized, Vector3.Cross(along, side).Normalized));
        }
    }

    /// <summary>So many metres back on its way, or ahead of it.</summary>
    protected Vector3 At(float far)
    {
        if (far <= 0) return way[0] - Walker.Forward * far;

        float first = Vector3.Distance(way[0], way[1]);
        if (far < first) return Vector3.Lerp(way[0], way[1], far / first);

        float at = 1 + (far - first) / Mark;
        int i = Math.Min((int)at, way.Count - 2);
        return Vector3.Lerp(way[i], way[i + 1], at - i);
    }
}
