/*
 * Collects targets while the key is held, to be fired at on release. FiresAtMarked takes the state
 * of the key, MarkTargets adds at most one target per call while it is held, and MarkedFor shares
 * them out by muzzle. ForgetTargets has to clear the list and the icons, since firing here
 * doesn't.
 */
namespace Qorvel;

/// <remarks>Whom its shots follow: the nearest, or each one that was marked while the key was held.</remarks>
public abstract partial class firingWeapon
{
    protected readonly List<SceneObject> marked = [];
    bool marking;

    /// <summary>Whom it can mark.</summary>
    protected virtual int targets => manager?.targetToDamageLayer ?? 0;
    protected virtual int mostMarked => weaponSettings.projectilePosition.Count;

    protected bool FiresAtMarked(bool pressed)
    {
        marking = pressed;
        // True only when the key is up and something was marked.
        return !pressed && marked.Count > 0;
    }

    protected void MarkTargets()
    {
        if (!marking || marked.Count >= mostMarked) return;

        if (LookedAt() is not { } found || found == playerControllerGameObject || !weaponSettings.tagToLocate.Contains(found.Tag)) return;
        // The list holds the place to shoot at, not the character, so duplicates can be told only
        // after this step.
        if (applyDamage.getPlaceToShootGameObject(found) is not { } place || marked.Contains(place)) return;

        marked.Add(place);
        Qorvel_Utils.addElementToPlayerScreenObjectivesManager(playerControllerGameObject, place, weaponSettings.locatedEnemyIconName);
    }

    protected virtual SceneObject LookedAt()
    {
        var (eyes, view) = Eyes();
        return Physics.Ray(eyes, view * Vector3.Forward, out var hit, reach, targets) ? applyDamage.getCharacterOrVehicle(hit.SceneObject) : null;
    }

    protected void ForgetTargets()
    {
        marking = false;
        foreach (var place in marked) Qorvel_Utils.removeElementToPlayerScreenObjectivesManager(playerControllerGameObject, place);
        marked.Clear();
    }

    /// <summary>
    /// With 2 marked and 4 muzzles, muzzles 2 and 3 get null.
    /// </summary>
    protected SceneObject MarkedFor(int muzzleIndex) => muzzleIndex < marked.Count && marked[muzzleIndex] != null ? marked[muzzleIndex] : null;
}
