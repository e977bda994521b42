using Engine;
using Qorvel;

namespace HollowHunt;

/// <summary>On the camera of somebody who has a body: while it looks out of the head, the head is only a shadow; and so is the whole body when a wall pushes the camera into it from behind.</summary>
public class FromWithin : Behaviour
{
    const float Near = .45f;

    public SceneObject Body;

    SkinnedMeshRenderer whole, headless;
    Transform head;
    playerController who;

    protected override void OnStart()
    {
        whole = Body.GetBelow<SkinnedMeshRenderer>();
        // a game without a window has no skins
        if (whole == null) return;

        head = whole.GetBone(Bone.Head);
        who = Body.Get<playerController>();
        headless = new() { Meshes = whole.Meshes, Skeleton = whole.Skeleton, Materials = whole.Materials, Headless = true, CastsShadows = false };
        whole.SceneObject.Add(headless);
    }

    protected override void OnAfterFrame()
    {
        if (whole == null) return;

        var from = Transform.Position - head.Position;
        // a body that falls turns about the eyes, and isn't seen again before it stands
        bool lies = who.isPlayerDead();
        if (!lies) whole.OnlyCastsShadows = from.LengthSquared() < Near * Near;
        headless.Enabled = whole.OnlyCastsShadows && !lies && Vector3.Dot(from, whole.Transform.Forward) > 0;
    }
}
