namespace Qorvel;

/// <summary>A look that cuts: whatever its beam is drawn across falls in two.</summary>
public class laserVisionSystem : Behaviour
{
    public bool laserVisionEnabled = true, sliceWithLaserEnabled = true;
    /// <summary>Seconds between two cuts, and metres by which its end has to move for one.</summary>
    public float sliceObjectsActiveRate = .5f, minLaserMovementToActivateSlice;
    public int mainLayermask;
    public float laserRaycastDistance;
    public SceneObject laserGameObject;
    public Transform laserPositionTransform, laserDirectionTransform;

    public sliceSystem mainSliceSystem;
    public Vector3 cutOverlapBoxSize;
    /// <summary>Comes before what is met, and turns to where the beam is drawn; the others hang on it.</summary>
    public Transform cutParentRefence;
    public Transform cutPositionTransform, cutDirectionTransform, planeDefiner1, planeDefiner2, planeDefiner3;

    public EventList eventOnLaserVisionEnabled = new(), eventOnLaserVisionDisabled = new();

    [RunTime] public bool laserVisionActive;

    /// <summary>Metres from the middle of a cut to what the eyes rest on.</summary>
    public const float Before = 1.5f;

    /// <summary>Where its end was at the last cut.</summary>
    Vector3? cutAt;
    float lastTimeSliceActive;

    protected override void OnStart() => laserGameObject?.Active = laserVisionActive;

    protected override void OnDisable() => Set(false);

    protected override void OnAfterFrame()
    {
        if (!laserVisionActive || !sliceWithLaserEnabled || Time.FrameTime <= 0 || laserDirectionTransform is null || laserPositionTransform is null) return;

        var way = laserDirectionTransform.Forward;
        if (!Physics.Ray(laserPositionTransform.Position, way, out var hit, laserRaycastDistance, mainLayermask, triggers: false))
        {
            // drawn over the edge of something it begins anew on the next
            cutAt = null;
            return;
        }

        cutAt ??= hit.Point;
        var drawn = (hit.Point - cutAt.Value).OnPlane(way);
        if (Time.Now <= lastTimeSliceActive + sliceObjectsActiveRate || drawn.Length() <= minLaserMovementToActivateSlice) return;

        (cutAt, lastTimeSliceActive) = (hit.Point, Time.Now);
        cutParentRefence.SetPose(hit.Point - way * Before, drawn == default ? Quaternion.Look(way) : Quaternion.Look(way, Vector3.Cross(way, drawn)));
        mainSliceSystem.setCustomCutTransformValues(cutOverlapBoxSize, cutPositionTransform, cutDirectionTransform,
            planeDefiner1, planeDefiner2, planeDefiner3);
        mainSliceSystem.activateCutExternally();
    }

    public void setLaserVisionActiveState(bool state)
    {
        if (laserVisionEnabled) Set(state);
    }

    public void toggleLaserVisionActiveState() => setLaserVisionActiveState(!laserVisionActive);

    void Set(bool state)
    {
        if (state == laserVisionActive) return;

        laserVisionActive = state;
        cutAt = null;
        lastTimeSliceActive = 0;
        laserGameObject?.Active = state;
        (state ? eventOnLaserVisionEnabled : eventOnLaserVisionDisabled).Call();
    }
}
