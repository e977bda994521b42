namespace Qorvel;

/// <summary>Has things rest that are far from whoever looks, and wakes them as he comes near.</summary>
public class enableOrDisableObjectsOnDistanceSystem : basicSingleManager<enableOrDisableObjectsOnDistanceSystem>, INamedManager
{
    /// <summary>Seconds between two looks at all of them.</summary>
    const float Pause = .1f;
    /// <summary>What has woken rests only from so much farther away, so that nothing flickers at the edge.</summary>
    const float Slack = 1.05f;

    public bool checkObjectsActive = true;
    /// <summary>Metres, for what is in the picture and for all else.</summary>
    public float maxDistanceObjectEnabledOnScreen = 100, maxDistanceObjectEnableOutOfScreen = 40;
    /// <summary>The main player's when empty.</summary>
    public Camera mainCamera;

    [RunTime] public bool showObjectsPaused;
    [RunTime] public List<enableOrDisableObjectOnDistanceManager> objectInfoList = [];

    float next;

    public static string getMainManagerName() => "Disable Objects On Distance Manager";

    protected override void OnFrame()
    {
        if (!checkObjectsActive || showObjectsPaused || Time.Now < next) return;

        next = Time.Now + Pause;
        var seenBy = mainCamera != null ? mainCamera : Qorvel_Utils.findMainPlayerCameraOnScene()?.getMainCamera();
        if (seenBy == null) return;

        for (int i = objectInfoList.Count - 1; i >= 0; i--)
        {
            var thing = objectInfoList[i];
            if (thing == null || thing.mainTransform == null) objectInfoList.RemoveAt(i);
            else thing.setActiveState(IsNear(thing, seenBy));
        }
    }

    public void addObject(enableOrDisableObjectOnDistanceManager thing)
    {
        if (!objectInfoList.Contains(thing)) objectInfoList.Add(thing);
    }

    public void removeObject(Transform objectToRemove) => objectInfoList.RemoveAll(thing => thing == null || thing.mainTransform == objectToRemove);

    bool IsNear(enableOrDisableObjectOnDistanceManager thing, Camera seenBy)
    {
        var place = thing.mainTransform.Position;
        var (onScreen, offScreen) = thing.useCustomDistance ? (thing.maxDistanceObjectEnabledOnScreen, thing.maxDistanceObjectEnableOutOfScreen)
            : (maxDistanceObjectEnabledOnScreen, maxDistanceObjectEnableOutOfScreen);
        float away = Vector3.Distance(place, seenBy.Transform.Position) / (thing.objectActive ? Slack : 1);
        return away <= offScreen || away <= onScreen && seenBy.WorldToViewport(place) is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 };
    }
}
