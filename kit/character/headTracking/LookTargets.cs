/*
 * Keeps the targets that have announced themselves to this character and picks the nearest. They
 * come in through checkHeadTrackTarget and go out through removeHeadTrackTarget; ChooseTarget,
 * called for each look, leaves its pick in currentLookTarget. The list and headTrackPaused are
 * shared with the rest of the class.
 */
namespace Qorvel;

/// <summary>The things around that are worth a look.</summary>
public partial class headTrack
{
    /// <summary>What hides them.</summary>
    public int obstacleLayer;
    public bool useTimeToChangeTarget;
    public float timeToChangeTarget;
    public bool useTargetsToIgnoreList;
    public List<SceneObject> targetsToIgnoreList = [];

    [RunTime] public List<headTrackTarget> lookTargetList = [];
    [RunTime] public headTrackTarget currentLookTarget;

    float lastTimeTargetChanged = float.NegativeInfinity;

    public void checkHeadTrackTarget(headTrackTarget newTarget)
    {
        if (useTargetsToIgnoreList && targetsToIgnoreList.Contains(newTarget.SceneObject) || lookTargetList.Contains(newTarget)) return;

        lookTargetList.Add(newTarget);
        // At rest ChooseTarget isn't reached, so without this the new target would wait in the
        // list unseen.
        headTrackPaused = false;
    }

    public void removeHeadTrackTarget(headTrackTarget newTarget) => lookTargetList.Remove(newTarget);

    void ChooseTarget()
    {
        if (fullBodyAwarenessActive || lookTargetList.Count == 0)
        {
            currentLookTarget = null;
            return;
        }
        // With a timeToChangeTarget of 2, a pick made at 10 stands until 12. Starting at minus
        // infinity lets the first pick through.
        if (useTimeToChangeTarget && Time.Now < lastTimeTargetChanged + timeToChangeTarget) return;

        lastTimeTargetChanged = Time.Now;
        currentLookTarget = null;
        float nearest = float.PositiveInfinity;
        // Runs backwards so that RemoveAt shifts only entries already looked at.
        for (int i = lookTargetList.Count - 1; i >= 0; i--)
        {
            var target = lookTargetList[i];
            if (target == null) lookTargetList.RemoveAt(i);
            // what is put away stays in reach without a word
            else if (target.SceneObject.ActiveInScene && Vector3.DistanceSquared(target.getLookPositon(), Transform.Position) is var far && far <= nearest)
                (nearest, currentLookTarget) = (far, target);
        }
    }
}
