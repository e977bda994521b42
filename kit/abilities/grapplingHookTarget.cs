namespace Qorvel;

/// <summary>A point made for hooks: whoever comes near sees it, and throws there without having to aim.</summary>
public class grapplingHookTarget : Behaviour
{
    public bool grapplingHookTargetEnabled = true;
    public int layermaskToCheck;
    public List<string> tagsToCheck = [];
    /// <summary>Its own place, when empty.</summary>
    public bool useCustomTransformTarget;
    public Transform customTransformTarget;

    readonly List<grapplingHookTargetsSystem> near = [];

    Transform Point => useCustomTransformTarget && customTransformTarget != null ? customTransformTarget : Transform;

    protected override void OnTriggerEnter(Collider other)
    {
        if (!grapplingHookTargetEnabled || TargetsOf(other) is not { } who || near.Contains(who)) return;

        near.Add(who);
        who.addNewGrapplingHookTarget(Point);
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (TargetsOf(other) is { } who && near.Remove(who)) who.removeNewGrapplingHookTarget(Point);
    }

    // nobody throws at what is gone
    protected override void OnDisable()
    {
        foreach (var who in near)
            if (who != null) who.removeNewGrapplingHookTarget(Point);
        near.Clear();
    }

    grapplingHookTargetsSystem TargetsOf(Collider other) =>
        Layers.Has(layermaskToCheck, other.SceneObject.Layer) && tagsToCheck.Contains(other.SceneObject.Tag)
            ? other.Get<playerComponentsManager>()?.mainGrapplingHookTargetsSystem : null;
}
