/*
 * Offers itself to the headTrack of characters who enter its trigger and withdraws when they
 * leave. From then on the headTrack does the asking: getLookPositon tells it where to look,
 * lookTargetVisible whether it may. Lookers are remembered only with storeHeadTrackFound, and
 * removeTagToLocate and removeAllHeadTracksFoundAndDisableHeadTrack reach only those remembered.
 */
namespace Qorvel;

/// <summary>Worth a look for every character that comes into the trigger around it.</summary>
public class headTrackTarget : Behaviour
{
    public enum targetVisibilityTypes { None, Raycast }

    public bool targetEnabled = true;
    /// <summary>Of the point to look at; else the object's own place.</summary>
    public Transform targetToLook;
    public Vector3 positionOffset;
    /// <summary>Metres from the head.</summary>
    public float minDistanceToLook = 4;
    public targetVisibilityTypes visibilityTypes;
    public bool useCustomLayer;
    public int customLayer;
    /// <summary>Of the characters that notice it.</summary>
    public List<string> tagsToLocate = [];
    /// <summary>Remembers who looks, to send them away.</summary>
    public bool storeHeadTrackFound;

    readonly List<headTrack> headTrackFoundList = [];
    Collider mainCollider;

    protected override void OnTriggerEnter(Collider other)
    {
        if (Looker(other) is not { } looker) return;

        looker.checkHeadTrackTarget(this);
        // Checked for duplicates because SwitchTrigger can make the same character enter again.
        if (storeHeadTrackFound && !headTrackFoundList.Contains(looker)) headTrackFoundList.Add(looker);
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (Looker(other) is not { } looker) return;

        looker.removeHeadTrackTarget(this);
        headTrackFoundList.Remove(looker);
    }

    public void setEnableState(bool state) => targetEnabled = state;
    public void disableState() => targetEnabled = false;

    public void addTagToLocate(string newTag)
    {
        if (tagsToLocate.Contains(newTag)) return;

        tagsToLocate.Add(newTag);
        // so that whoever is there already comes in anew
        SwitchTrigger(false);
        SwitchTrigger(true);
    }

    public void removeTagToLocate(string tagToRemove)
    {
        if (!tagsToLocate.Remove(tagToRemove)) return;

        foreach (var looker in headTrackFoundList)
            if (looker != null && looker.SceneObject.Tag == tagToRemove) looker.removeHeadTrackTarget(this);
        // Done after the loop, since a list mustn't change while foreach walks it. Lookers that
        // are gone are dropped as well.
        headTrackFoundList.RemoveAll(looker => looker == null || looker.SceneObject.Tag == tagToRemove);
    }

    public void removeAllHeadTracksFoundAndDisableHeadTrack()
    {
        foreach (var looker in headTrackFoundList) looker?.removeHeadTrackTarget(this);
        headTrackFoundList.Clear();
        SwitchTrigger(false);
        // Lookers that weren't remembered still have this target in their lists; the flag makes
        // lookTargetVisible turn them down.
        targetEnabled = false;
    }

    public void enableHeadTrack()
    {
        targetEnabled = true;
        SwitchTrigger(true);
    }

    /// <summary>
    /// With targetToLook the offset runs along the world's axes; without it, along this object's
    /// own, so it turns with the object.
    /// </summary>
    public Vector3 getLookPositon() => targetToLook != null ? targetToLook.Position + positionOffset : Transform.ToWorldPoint(positionOffset);

    public bool lookTargetVisible(Vector3 headPosition, int layer)
    {
        var point = getLookPositon();
        // Despite its name, minDistanceToLook is the furthest distance allowed: at 4, a head 3
        // metres away goes on to the next test and one 5 metres away doesn't.
        if (!targetEnabled || !SceneObject.ActiveInScene || Vector3.Distance(headPosition, point) > minDistanceToLook) return false;

        // A hit on this object itself doesn't count as an obstacle, because the point may lie
        // inside or behind its own collider.
        return visibilityTypes == targetVisibilityTypes.None || !Physics.Line(headPosition, point, out var between, useCustomLayer ? customLayer : layer)
            || between.SceneObject == SceneObject;
    }

    /// <summary>
    /// Gives null for a tag that isn't listed, so with an empty tagsToLocate nobody notices the
    /// target.
    /// </summary>
    headTrack Looker(Collider other) =>
        tagsToLocate.Contains(other.SceneObject.Tag) && other.SceneObject.TryGet(out headTrack looker) && looker.headTrackEnabled ? looker : null;

    void SwitchTrigger(bool state)
    {
        // Looked up on first use and then kept. Without a collider the call does nothing.
        if (mainCollider == null) mainCollider = Get<Collider>();
        if (mainCollider != null) mainCollider.Enabled = state;
    }
}
