/*
 * Keeps a list of hook points near a character, filled and emptied by the triggers of
 * grapplingHookTarget. After each frame it tests which points are seen and takes the one nearest
 * to the middle of the picture. A change of choice goes through Choose, which swaps the marks and
 * hands the point, or null, to the hooks and the teleport system. Pausing, disabling and removal
 * of the chosen point also end there, because the frame's pass doesn't run then or may find an
 * empty list.
 */
namespace Qorvel;

/// <summary>The points near a character that are made for hooks. The one nearest to the middle of his view is marked, and he throws there.</summary>
public class grapplingHookTargetsSystem : Behaviour
{
    public bool showGrapplingHookTargetsActive = true;
    /// <summary>A point behind something of these layers isn't chosen.</summary>
    public bool checkObstaclesToGrapplingHookTargets;
    public int layerForThirdPerson, layerForFirstPerson;
    /// <summary>An inactive one; each point has a copy.</summary>
    public SceneObject grapplingHookTargetIconPrefab;
    public Transform grapplingHookTargetIconsParent;
    public playerCamera mainPlayerCamera;
    /// <summary>They throw at the chosen point.</summary>
    public List<grapplingHookSystem> grapplingHookSystemList = [];
    public playerTeleportSystem mainPlayerTeleportSystem;
    /// <summary>Shares of the picture's height from its middle within which one is chosen.</summary>
    public float mostAside = float.PositiveInfinity;

    [RunTime] public List<grapplingHookTargetInfo> grapplingHookTargetInfoList = [];
    [RunTime] public bool showGrapplingHookTargetsPaused;
    [RunTime] public Transform closestTarget;

    /// <summary>
    /// Remembers what was deactivated, since such points may have left the list by the time they
    /// are to come back.
    /// </summary>
    readonly List<SceneObject> putAway = [];
    grapplingHookTargetInfo chosen;

    protected override void OnAfterFrame()
    {
        if (!showGrapplingHookTargetsActive || showGrapplingHookTargetsPaused || grapplingHookTargetInfoList.Count == 0
            || mainPlayerCamera?.getMainCamera() is not { } eye) return;

        grapplingHookTargetInfo best = null;
        float least = mostAside;
        foreach (var info in grapplingHookTargetInfoList)
        {
            // The null test has to come before IsSeen, which reads the point's position through
            // Place.
            info.targetVisible = info.targetCanBeShown && info.targetTransform != null && info.targetTransform.SceneObject.ActiveInScene && IsSeen(info, eye);
            if (!info.targetVisible) continue;

            // a screen is wider than it is high
            var share = eye.WorldToViewport(info.targetTransform.Position);
            // Sideways shares are scaled to picture heights: at an aspect of 1.6, a point at
            // (0.75, 0.5) is 0.25 * 1.6 = 0.4 away, farther than one at (0.5, 0.8) with 0.3.
            float away = new Vector2((share.X - .5f) * eye.Aspect, share.Y - .5f).Length();
            // Strictly less, so a point exactly at mostAside is left out, and of two equally near
            // the earlier in the list wins.
            if (away < least) (best, least) = (info, away);
        }
        Choose(best);
        // Placed anew on each pass, as the view moves even while the choice stays the same.
        if (best is not null) ScreenPlace.Put(best.targetRectTransform, best.Place, eye, mainPlayerCamera);
    }

    protected override void OnDisable() => Choose(null);

    bool IsSeen(grapplingHookTargetInfo info, Camera eye)
    {
        // It is the mark that must be in the picture, not the point; Z above 0 rules out what lies
        // behind the camera.
        if (eye.WorldToViewport(info.Place) is not { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 }) return false;
        if (!checkObstaclesToGrapplingHookTargets) return true;

        var way = eye.Transform.Position - info.Place;
        bool isWithin = mainPlayerCamera.isFirstPersonActive();
        // The ray runs from the mark and ends at the eye, so nothing behind the eye can hide a
        // point.
        return !Physics.Ray(info.Place, way.Normalized, way.Length(), isWithin ? layerForFirstPerson : layerForThirdPerson, triggers: false);
    }

    void Choose(grapplingHookTargetInfo info)
    {
        if (info == chosen) return;

        chosen?.Show(false);
        chosen = info;
        chosen?.Show(true);
        // With null the hooks go back to throwing along their own direction.
        closestTarget = info?.targetTransform;
        foreach (var hook in grapplingHookSystemList) hook?.setGrapplingHookTarget(closestTarget);
        mainPlayerTeleportSystem?.setTeleportHookTarget(closestTarget);
    }

    public void addNewGrapplingHookTarget(Transform newTarget)
    {
        if (grapplingHookTargetInfoList.Exists(info => info.targetTransform == newTarget)) return;

        var icon = grapplingHookTargetIconPrefab?.Clone();
        if (icon != null)
        {
            icon.Name = $"Grappling Hook Target {grapplingHookTargetInfoList.Count}";
            icon.Transform.SetParent(grapplingHookTargetIconsParent, keepWorldPose: false);
        }
        grapplingHookTargetInfoList.Add(new() { targetTransform = newTarget, targetRectTransform = icon?.Get<Pane>() });
    }

    public void removeNewGrapplingHookTarget(Transform target)
    {
        if (grapplingHookTargetInfoList.Find(info => ReferenceEquals(info.targetTransform, target)) is not { } old) return;

        grapplingHookTargetInfoList.Remove(old);
        // Comes before the mark is destroyed, because Choose still hides it.
        if (old == chosen) Choose(null);
        old.targetRectTransform?.SceneObject.Destroy();
    }

    public void enableGrapplingHookTargets() => enableOrDisableGrapplingHookTargets(true);
    public void disableGrapplingHookTargets() => enableOrDisableGrapplingHookTargets(false);

    public void enableOrDisableGrapplingHookTargets(bool state)
    {
        // a point that isn't there leaves the list by itself
        if (!state) putAway.AddRange(grapplingHookTargetInfoList.Where(static info => info.targetTransform != null).Select(static info =>
            info.targetTransform.SceneObject));
        // Goes through the copy, as deactivating a point can remove its entry from the list
        // meanwhile.
        foreach (var point in putAway) point.Active = state;
        if (state) putAway.Clear();
    }

    public void pauseOrResumeShowGrapplingHookTargets(bool state)
    {
        showGrapplingHookTargetsPaused = state;
        if (state) Choose(null);
        grapplingHookTargetIconsParent?.SceneObject.Active = !state;
    }

    public class grapplingHookTargetInfo
    {
        public Transform targetTransform;
        public Pane targetRectTransform;
        public bool targetCanBeShown = true;
        /// <summary>From the point to its mark.</summary>
        public Vector3 positionOffset;
        [RunTime] public bool targetVisible;

        internal Vector3 Place => targetTransform.Position + positionOffset;

        internal void Show(bool state) => targetRectTransform?.SceneObject.Active = state;
    }
}
