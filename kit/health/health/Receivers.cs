/*
 * Ties the damage receivers on the body to this health, so that a hit on a limb comes here, and
 * gives them the multipliers of the weak spots. FindReceivers is the way in for play: it adopts
 * the receivers below the character, or makes one on its own object if there are none. The other
 * methods build or change the setup: humanoid spots, receivers on colliders or on chosen parts.
 * Spots and receivers are matched by their transform, so updateDamageReceivers must follow a
 * change to the spots.
 */
namespace Qorvel;

/// <summary>The parts of the body that pass their hits on to this health.</summary>
public partial class health
{
    /// <summary>Takes over every receiver on the body; else only the one on the character's own object.</summary>
    public bool checkDamageReceiverOnChildrenTransform;
    public characterDamageReceiver mainDamageReceiver;
    /// <summary>Further parts that shall receive damage.</summary>
    public List<Transform> customTransformListDamageReceiver = [];
    public bool showWeakSpotsInScannerMode;
    public SceneObject weakSpotMesh;
    public float weakSpotMeshAlphaValue;

    [RunTime] public List<characterDamageReceiver> damageReceiverList = [];
    [RunTime] public List<characterDamageReceiver> customDamageReceiverList = [];

    /// <summary>
    /// Damage multipliers by bone: with 10 damage, a spot of 2 takes 20 and one of .5 takes 5. A
    /// bone that the model lacks gets no spot.
    /// </summary>
    static readonly (string Name, Bone Bone, float Multiplier)[] humanoidSpots =
    [
        ("Head", Bone.Head, 1), ("Upper Body", Bone.Chest, 2), ("Lower Body", Bone.Spine, 2),
        ("Upper Left Leg", Bone.LeftUpperLeg, 2), ("Lower Left Leg", Bone.LeftLowerLeg, .5f),
        ("Upper Right Leg", Bone.RightUpperLeg, 2), ("Lower Right Leg", Bone.RightLowerLeg, .5f),
        ("Upper Left Arm", Bone.LeftUpperArm, 2), ("Lower Left Arm", Bone.LeftLowerArm, .5f),
        ("Upper Right Arm", Bone.RightUpperArm, 2), ("Lower Right Arm", Bone.RightLowerArm, .5f),
        ("Right Foot", Bone.RightFoot, 1), ("Left Foot", Bone.LeftFoot, 1),
    ];

    /// <summary>Gives a humanoid its thirteen spots, or moves those that it has to the bones of a new model.</summary>
    public void setHumanoidWeaKSpots(bool clearPreviousWeakSpotList)
    {
        // The model must be the first child, with an animator on or below it; otherwise the spots
        // are left as they were, even if clearing was asked for.
        if (Transform.Children.Count == 0 || Transform.Children[0].SceneObject.GetBelow<Animator>() is not { } body) return;

        // Clearing throws away any settings made by hand. Without it the spots keep them and only
        // their transforms change; a spot whose bone isn't found keeps its old transform.
        if (clearPreviousWeakSpotList)
        {
            advancedSettings.weakSpots.Clear();
            foreach (var (name, bone, multiplier) in humanoidSpots)
                if (body.GetBone(bone) is { } transform) addWeakSpot(transform, name, multiplier, false, (int)bone);
        }
        else
            foreach (var spot in advancedSettings.weakSpots)
                if (body.GetBone(spot.weakSpotHumanBodybone) is { } transform) spot.spotTransform = transform;
                else
                    Log.Warning($"WARNING: not human body bone found on the new model on the bone {spot.name}, assign it manually or remove that weak spot "
                        + "from the health component\n\n");
        // The spots now point at other transforms, whose receivers don't have the multipliers yet.
        updateDamageReceivers();
    }

    public void addWeakSpot(Transform spotTransform, string spotName, float damageMultiplier, bool killedInOneShot, int newHumanBodyBone) =>
        advancedSettings.weakSpots.Add(new()
        {
            name = spotName, spotTransform = spotTransform, damageMultiplier = damageMultiplier, killedWithOneShoot = killedInOneShot,
            weakSpotHumanBodybone = newHumanBodyBone,
        });

    /// <summary>Has the receivers on weak spots multiply damage as the spots do.</summary>
    public void updateDamageReceivers()
    {
        foreach (var spot in advancedSettings.weakSpots)
        {
            // Adds no receiver: a spot without a transform, or whose transform has no receiver, is
            // passed over. Receivers must therefore be there before this is called.
            if (spot.spotTransform == null || spot.spotTransform.Get<characterDamageReceiver>() is not { } receiver) continue;

            receiver.setCharacter(SceneObject, this);
            receiver.damageMultiplier = spot.damageMultiplier;
        }
        Log.Info($"Damage receivers of {Name} have been updated");
    }

    public void resetWeakSpotDamageMultipliers()
    {
        // Changes the spots alone. The receivers hold copies of the multipliers and keep them
        // until updateDamageReceivers runs.
        foreach (var spot in advancedSettings.weakSpots) (spot.damageMultiplier, spot.killedWithOneShoot) = (1, false);
    }

    public void addDamageReceiversToRagdoll()
    {
        if (!advancedSettings.haveRagdoll) return;

        // Triggers are left out, and so are colliders that have a receiver already, so a second
        // call adds no doubles.
        foreach (var collider in GetAllBelow<Collider>(inactiveToo: true))
            if (!collider.IsTrigger && collider.Get<characterDamageReceiver>() is null)
                collider.SceneObject.Add<characterDamageReceiver>().setCharacter(SceneObject, this);

        // Gathers all receivers below, including those that were there before.
        // removeDamageReceiversFromRagdoll destroys what is in this list, so it takes those too.
        customDamageReceiverList = GetAllBelow<characterDamageReceiver>(inactiveToo: true);
        Log.Info($"Damage receivers added to ragdoll {customDamageReceiverList.Count}");
    }

    public void removeDamageReceiversFromRagdoll()
    {
        if (!advancedSettings.haveRagdoll) return;

        foreach (var receiver in customDamageReceiverList) receiver.DestroyNow();
        customDamageReceiverList.Clear();
        Log.Info("Damage receivers removed from ragdoll");
    }

    public void setCustomTransformListDamageReceiver()
    {
        // Uses the receiver that a part already has and adds one only if there is none. Empty
        // entries are passed over.
        foreach (var part in customTransformListDamageReceiver)
            if (part != null) (part.Get<characterDamageReceiver>() ?? part.SceneObject.Add<characterDamageReceiver>()).setCharacter(SceneObject, this);
        // The list is a one-time order: once carried out it is emptied, and a second call does
        // nothing.
        customTransformListDamageReceiver.Clear();
    }

    public void updateCharacterDamageReceiverOnObject()
    {
        foreach (var receiver in GetAllBelow<characterDamageReceiver>(inactiveToo: true))
        {
            receiver.setCharacter(SceneObject, this);
            receiver.setIgnoreUseHealthAmountOnSpot(ignoreUseHealthAmountOnSpot);
        }
    }

    public void addDamageReceiverToObject()
    {
        // Takes the set receiver first, then one already on the object, and makes a new one last,
        // so repeated calls don't pile them up.
        if (mainDamageReceiver == null) mainDamageReceiver = Get<characterDamageReceiver>() ?? SceneObject.Add<characterDamageReceiver>();
        mainDamageReceiver.setCharacter(SceneObject, this);
    }

    public override List<Collider> getDamageReceiverColliderList()
    {
        // Looks for receivers only if none are known yet, even when
        // checkDamageReceiverOnChildrenTransform is off. If there are still none the answer is
        // null, not an empty list, so callers must check.
        if (damageReceiverList.Count == 0) AdoptReceivers();
        if (damageReceiverList.Count == 0) return null;

        // Receivers that have gone since the search, or that have no collider, are left out, so
        // the result can be shorter than the list, or empty.
        return [.. damageReceiverList.Where(r => r != null).Select(r => r.Get<Collider>()).Where(c => c is not null)];
    }

    void FindReceivers()
    {
        if (checkDamageReceiverOnChildrenTransform) AdoptReceivers();
        // The character's own receiver is the fallback, so that he can be hit even without any on
        // the limbs. It isn't put in the list, and gets no mark in the scanner.
        if (damageReceiverList.Count == 0) addDamageReceiverToObject();
        else if (showWeakSpotsInScannerMode && weakSpotMesh != null) damageReceiverList.ForEach(ShowInScanner);
    }

    void AdoptReceivers()
    {
        damageReceiverList = GetAllBelow<characterDamageReceiver>(inactiveToo: true);
        // the limbs of whoever lies there hang elsewhere
        if (characterIsOnRagdollState()) ragdollManager.rootMotion.SceneObject.GetAllBelow(damageReceiverList, inactiveToo: true);
        // Comes after both searches, so that receivers on the limbs of a fallen body report to
        // this health too.
        foreach (var receiver in damageReceiverList) receiver.setCharacter(SceneObject, this);
    }

    void ShowInScanner(characterDamageReceiver receiver)
    {
        if (receiver.Get<Collider>() is null) return;

        // Made a child of the receiver, so the mark moves with the limb.
        var mark = weakSpotMesh.Clone(receiver.Transform.Position, receiver.Transform.Rotation, receiver.Transform);
        mark.Transform.LocalScale = Vector3.One;
        // A receiver without a matching spot, or whose spot is ignored, keeps its mark in the
        // mesh's own colour.
        if (advancedSettings.weakSpots.Find(s => !s.ignoreWeakSpot && s.spotTransform == receiver.Transform) is not { } spot) return;

        foreach (var renderer in mark.GetAllBelow<Renderer>())
            foreach (var material in renderer.OwnMaterials) material.Color = spot.weakSpotColor.WithAlpha(weakSpotMeshAlphaValue);
    }
}
