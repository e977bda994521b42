namespace HollowHunt;

/// <summary>
/// On the camera of somebody who has a body: while it looks out of the head, it sees only the head's shadow; and only that
/// of the whole body when a wall pushes the camera into it from behind. Others see all of him.
/// </summary>
public class FromWithin : Behaviour
{
    /// <summary>Metres from the eyes to the camera, and seconds in which it comes home from a thing that was used.</summary>
    const float Near = .45f, ComesHome = .5f;

    public SceneObject Body;

    /// <summary>In place of a body of one piece.</summary>
    SkinnedMeshRenderer headless;
    Camera own;
    List<(SkinnedMeshRenderer Skin, bool IsOnHead)> skins = [];
    Transform head;
    playerController who;
    bool isWithin, looksOut;
    float awayUntil;

    protected override void OnStart()
    {
        skins = Body.GetAllBelow<SkinnedMeshRenderer>(inactiveToo: true).ConvertAll(skin => (skin, skin.Get<Tailored>() is not { IsOnHead: false }));
        // a game without a window has no skins
        if (skins.Count == 0) return;

        own = Get<Camera>();
        var whole = skins[0].Skin;
        head = whole.GetBone(Bone.Head);
        who = Body.Get<playerController>();
        if (skins.Count > 1) return;

        headless = new()
        {
            Meshes = whole.Meshes, Skeleton = whole.Skeleton, Materials = whole.Materials, Headless = true, CastsShadows = false, ShownTo = own
        };
        whole.SceneObject.Add(headless);
    }

    protected override void OnAfterFrame()
    {
        if (head == null) return;

        var from = Transform.Position - head.Position;
        // a body that falls turns about the eyes, and isn't seen again before it stands
        bool lies = who.isPlayerDead();
        if (!skins[0].Skin.SceneObject.ActiveInScene && who.isFullBodyAwarenessActive()) awayUntil = Time.Now + ComesHome;
        // whoever comes out of a locker would see his own back
        if (!lies) isWithin = from.LengthSquared() < Near * Near || Time.Now < awayUntil;
        // over the shoulder it would look into its own neck
        looksOut = isWithin && !lies && Vector3.Dot(from, who.Transform.Forward) > 0 && Vector3.Dot(Transform.Forward, who.Transform.Forward) > -.3f
            // head over heels, into its own belly
            && Vector3.Dot(head.Up, who.Transform.Up) > -.1f;
        foreach (var (skin, isOnHead) in skins) skin.HiddenFrom = isWithin && (isOnHead || !looksOut) ? own : null;
        if (headless != null) headless.Enabled = looksOut;
    }
}
