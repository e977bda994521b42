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
    /// <summary>He goes head over heels, and would look into his own belly.</summary>
    bool tumbles;
    /// <summary>What he wears and carries, which would be before his eyes too.</summary>
    readonly List<Renderer> outOfSight = [];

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
            && !tumbles;
        foreach (var (skin, isOnHead) in skins) skin.HiddenFrom = isWithin && (isOnHead || !looksOut) ? own : null;
        if (headless != null) headless.Enabled = looksOut;
    }

    /// <summary>For a movement that is a whole turn.</summary>
    public sealed class Tumbling : StateHook
    {
        public override void OnEnter(Animator animator, int layer) => Set(animator, true);
        public override void OnExit(Animator animator, int layer) => Set(animator, false);

        static void Set(Animator animator, bool state) =>
            animator.Get<playerController>()?.playerCameraTransform?.SceneObject.GetBelow<FromWithin>()?.Tumble(state);
    }

    void Tumble(bool state)
    {
        tumbles = state;
        foreach (var thing in outOfSight)
            if (thing != null && thing.HiddenFrom == own) thing.HiddenFrom = null;
        outOfSight.Clear();
        if (!state || !isWithin) return;

        outOfSight.AddRange(Body.GetAllBelow<MeshRenderer>().Where(static thing => thing.HiddenFrom == null));
        foreach (var thing in outOfSight) thing.HiddenFrom = own;
    }
}
