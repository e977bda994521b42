/*
 * Watches the contacts of its object and lets its main collider pass through what it touches, if
 * layer or tag match. OnContactEnter does the matching and fills the list of stored colliders,
 * which reactivateIgnoredCollisionsStored reads to make them solid again and then empties. Two
 * routines put a time limit on this: one ends the checking, the other restores the stored
 * colliders. Both are brought to their end early when the component is disabled.
 */
namespace Qorvel;

/// <summary>Passes through things of some kinds from the first touch on, for a while or for good.</summary>
public class ignoreCollisionHelper : Behaviour
{
    public bool collisionCheckEnabled = true;
    public int layerToIgnore;
    public bool ignoreByTagEnabled;
    public List<string> tagToIgnoreList = [];
    /// <summary>Remembers them, so that they can be touched again later.</summary>
    public bool storeObjectsIgnored;
    public Collider mainCollider;
    public bool showDebugPrint;

    [RunTime] public List<Collider> objectsIgnoredList = [];

    Routine componentTemporaryCoroutine, reactivateWithDelayCoroutine;

    protected override void OnContactEnter(Contact contact)
    {
        if (!collisionCheckEnabled || contact.Other is not { } other) return;
        // Either match is enough: a layer in layerToIgnore, or a listed tag while
        // ignoreByTagEnabled is set.
        if (!Layers.Has(layerToIgnore, other.SceneObject.Layer) && !(ignoreByTagEnabled && tagToIgnoreList.Contains(other.SceneObject.Tag))) return;

        mainCollider ??= Get<Collider>();
        if (mainCollider == null) return;

        Physics.Ignore(mainCollider, other);
        Log.If(showDebugPrint, $"collision ignored with {other.Name}");
        // Restoring works from this list alone, so a collider met while storeObjectsIgnored is off
        // isn't made solid by it.
        if (storeObjectsIgnored && !objectsIgnoredList.Contains(other)) objectsIgnoredList.Add(other);
    }

    // nobody would end it later
    protected override void OnDisable()
    {
        if (componentTemporaryCoroutine is { IsRunning: true }) disableComponentTemporary();
        if (reactivateWithDelayCoroutine is { IsRunning: true }) reactivateIgnoredCollisionsStored();
    }

    public void setCollisionCheckEnabledState(bool state) => collisionCheckEnabled = state;

    public void reactivateIgnoredCollisionsStored()
    {
        foreach (var other in objectsIgnoredList)
            if (other != null && mainCollider != null) Physics.Ignore(mainCollider, other, false);
        clearObjectsIgnoredList();
    }

    public void clearObjectsIgnoredList() => objectsIgnoredList.Clear();

    public void enableOrDisableComponentTemporary(bool state, float duration)
    {
        if (state) enableComponentTemporary(duration);
        else disableComponentTemporary();
    }

    public void enableComponentTemporary(float duration)
    {
        // A restoring still pending from an earlier call would empty the list in the middle of the
        // new period.
        stopReactivateCollisionsStoredWithDelayCoroutine();
        collisionCheckEnabled = true;
        StartRoutine(ref componentTemporaryCoroutine, After(duration, disableComponentTemporary));
    }

    public void disableComponentTemporary()
    {
        stopEnableComponentTemporaryCoroutine();
        collisionCheckEnabled = false;
    }

    public void reactivateCollisionsStoredWithDelay(float duration) =>
        StartRoutine(ref reactivateWithDelayCoroutine, After(duration, reactivateIgnoredCollisionsStored));

    public void enableComponentTemporaryAndReactivateCollisionsStoredWithDelay(float duration)
    {
        // The order matters: enabling stops a pending restoring, so the reverse would cancel the
        // one just started. With 5, checking ends and the stored colliders turn solid after about
        // five seconds.
        enableComponentTemporary(duration);
        reactivateCollisionsStoredWithDelay(duration);
    }

    public void stopEnableComponentTemporaryCoroutine() => StopRoutine(ref componentTemporaryCoroutine);
    public void stopReactivateCollisionsStoredWithDelayCoroutine() => StopRoutine(ref reactivateWithDelayCoroutine);

    static IEnumerator<Wait> After(float seconds, Action step)
    {
        yield return Wait.Seconds(seconds);
        step();
    }
}
