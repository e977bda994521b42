namespace HollowHunt;

/// <summary>Lays a hunter's head on one side, as quickly as a bird does, when its <see cref="Mind"/> says so.</summary>
public class CockedHead : Behaviour
{
    /// <summary>Shares of what is left by which it turns in a second.</summary>
    const float Quick = 14;

    Mind mind;
    Transform head;
    float tilt;

    protected override void OnStart() => (mind, head) = (Get<Mind>(), Get<Animator>().GetBone(Bone.Head));

    protected override void OnAfterFrame()
    {
        // its face is being shown
        if (mind.Now == null || Get<Body>().IsKinematic || !Transform.IsSeenClosely()) return;

        tilt = float.Lerp(tilt, mind.Now.Cocks, Maths.Approach(Quick, Time.FrameTime));
        head.LocalRotation *= Quaternion.About(Vector3.UnitZ, tilt);
    }
}
