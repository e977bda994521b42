namespace HollowHunt;

/// <summary>A box that can be cut in two, and each half again.</summary>
public class Divisible : Behaviour
{
    /// <summary>Metres below which it isn't cut any more, and metres a second with which the halves part.</summary>
    const float Least = .24f, Parts = 1.3f;
    /// <summary>Seconds in which one stroke doesn't cut a half again.</summary>
    const float Rests = .4f;

    float madeAt;

    /// <param name="along">The way of the stroke: the upper half slides off that way.</param>
    /// <returns>False if it stays whole.</returns>
    public bool Divide(Vector3 place, Vector3 normal, Vector3 along)
    {
        var size = Get<BoxCollider>().Size;
        var (across, at) = (Transform.ToLocalDirection(normal), Transform.ToLocalPoint(place));
        // along the side that lies nearest to the cut
        int axis = 0;
        for (int i = 1; i < 3; i++)
            if (MathF.Abs(across[i]) > MathF.Abs(across[axis])) axis = i;
        if (dissolveObject.Spares(SceneObject) || size[axis] < Least || madeAt > 0 && Time.Now < madeAt + Rests) return false;

        float share = Math.Clamp(at[axis] / size[axis] + .5f, .25f, .75f);
        var body = Get<Body>();
        foreach (bool upper in (bool[])[false, true])
        {
            Vector3 middle = default, part = size;
            part[axis] *= upper ? 1 - share : share;
            middle[axis] = (upper ? size[axis] - part[axis] : part[axis] - size[axis]) / 2;
            var half = SceneObject.Clone(Transform.ToWorldPoint(middle), Transform.Rotation);
            half.Get<BoxCollider>().Size = half.Transform.Children.First().LocalScale = part;
            half.Get<Divisible>().madeAt = Time.Now;
            var own = half.Get<Body>();
            own.Mass = body.Mass * part[axis] / size[axis];
            var apart = Transform.Rotation * middle.Normalized;
            own.Velocity = body.Velocity + apart * Parts;
            if (apart.Y < -.5f) continue;

            own.Velocity += along * Parts;
            own.AngularVelocity = Vector3.Cross(Vector3.Up, along) * Parts;
        }
        SceneObject.Destroy();
        return true;
    }
}
