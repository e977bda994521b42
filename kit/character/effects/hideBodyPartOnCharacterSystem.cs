/*
 * Hides parts of a body in two ways: by scaling them to zero, or by switching their object off.
 * Parts are handed in directly or found by the name of a mount point. With
 * storeHiddenBodyPartsEnabled on, a part's scale is noted before it is hidden, and
 * resetHiddenBodyPartsList gives it back. Colliders that were switched aren't noted, so the reset
 * leaves them as they are.
 */
namespace Qorvel;

/// <summary>Takes parts of a body away, for a moment in slow motion if wanted, and gives them back.</summary>
public class hideBodyPartOnCharacterSystem : Behaviour
{
    public bool hideBodyPartEnabled = true;
    public bool useTimeBullet = true;
    public float timeBulletDuration = 3, timeScale = .2f;
    /// <summary>They can come back.</summary>
    public bool storeHiddenBodyPartsEnabled;
    /// <summary>Its own when empty.</summary>
    public Transform characterTransform;
    public Transform currentBodyPartToHide;

    readonly Dictionary<Transform, Vector3> hidden = [];

    public void hideBodyPart() => hideBodyPart(currentBodyPartToHide);

    public void hideBodyPart(Transform bodyPart)
    {
        if (bodyPart == null) return;

        if (useTimeBullet) Qorvel_Utils.activateTimeBulletXSeconds(timeBulletDuration, timeScale);
        hideBodyPartWithoutBulletTimeCheck(bodyPart);
    }

    public void hideBodyPartFromMountPoint(string bodyPartName) => hideBodyPart(Find(bodyPartName));
    public void hideBodyPartWithoutBulletTimeCheck() => hideBodyPartWithoutBulletTimeCheck(currentBodyPartToHide);

    public void hideBodyPartWithoutBulletTimeCheck(Transform bodyPart)
    {
        if (!hideBodyPartEnabled || bodyPart == null) return;

        // Has to come before the scale is zeroed, or zero would be what the reset gives back.
        Remember(bodyPart);
        bodyPart.LocalScale = default;
    }

    public void hideBodyPartFromMountPointWithoutBulletTimeCheck(string bodyPartName) => hideBodyPartWithoutBulletTimeCheck(Find(bodyPartName));
    public void activateBodyPartFromMountPoint(string bodyPartName) => Find(bodyPartName)?.SceneObject.Active = true;

    public void deactivateBodyPartFromMountPoint(string bodyPartName)
    {
        if (Find(bodyPartName) is not { } part) return;

        Remember(part);
        part.SceneObject.Active = false;
    }

    public void setEnabledStateColliderBodyPartFromMountPoint(string bodyPartName) => Find(bodyPartName)?.Get<Collider>()?.Enabled = true;
    public void setDisabledStateColliderBodyPartFromMountPoint(string bodyPartName) => Find(bodyPartName)?.Get<Collider>()?.Enabled = false;

    public void resetHiddenBodyPartsList()
    {
        foreach (var (part, scale) in hidden)
        {
            if (part == null) continue;

            part.LocalScale = scale;
            // The list doesn't tell how a part was hidden, so both ways are undone for each.
            part.SceneObject.Active = true;
        }
        // Emptied so that the next hiding notes the scale afresh.
        hidden.Clear();
    }

    public void setUseTimeBulletValue(bool state) => useTimeBullet = state;
    public void setHideBodyPartEnabledState(bool state) => hideBodyPartEnabled = state;

    /// <summary>
    /// A destroyed characterTransform counts as empty too, and the search then starts from this
    /// object's own.
    /// </summary>
    Transform Find(string bodyPartName) =>
        Qorvel_Utils.getHumanBoneMountPointTransformByName(bodyPartName, characterTransform is { IsDestroyed: false } whose ? whose : Transform);

    void Remember(Transform part)
    {
        // TryAdd keeps the first scale. A part of scale 1 that is hidden twice has scale 0 the
        // second time, and noting that would lose the 1.
        if (storeHiddenBodyPartsEnabled) hidden.TryAdd(part, part.LocalScale);
    }
}
