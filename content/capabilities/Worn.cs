namespace HollowHunt;

/// <summary>Goes with a body: a thing on somebody's back, or one that he holds with both hands.</summary>
public class Worn : Behaviour
{
    public Animator body;
    /// <summary>It lies between them.</summary>
    public Bone from, to;
    /// <summary>Upright along the back; else as its bearer stands, and leaning with him.</summary>
    public bool followsBack;
    /// <summary>As it sees it itself.</summary>
    public Vector3 off;

    /// <summary>Degrees, also while his hands still come to it out of a blow.</summary>
    const float MostLean = 30;

    protected override void OnAfterFrame()
    {
        if (body.GetBone(from) is not { } one || body.GetBone(to) is not { } other) return;

        var bearer = body.Transform;
        var turn = bearer.Rotation;
        if (followsBack) turn = Quaternion.Look(Vector3.Cross(bearer.Right, (other.Position - one.Position).Normalized),
            (other.Position - one.Position).Normalized);
        else turn *= Quaternion.Euler(0, 0,
            Math.Clamp(Vector3.SignedAngle(bearer.Right, (other.Position - one.Position).Normalized, bearer.Forward), -MostLean, MostLean));
        Transform.SetPose((one.Position + other.Position) / 2 + Vector3.Transform(off, turn), turn);
    }
}
