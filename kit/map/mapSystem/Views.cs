namespace Qorvel;

/// <summary>How its camera looks at the level: from above, or from the side with all floors at once.</summary>
/// <remarks>Seen from far away through a narrow lens things look flat: so one view goes over into the other without a jump.</remarks>
public partial class mapSystem
{
    /// <summary>Degrees at which nobody can tell a lens from a drawing.</summary>
    const float Narrow = 2;
    const float Above = 200, Straight = 90;

    public Camera mainMapCamera;

    /// <summary>The plane in which it follows the player.</summary>
    public mapCameraMovement mapCameraMovementType = mapCameraMovement.XZ;

    /// <summary>Half of what it shows from top to bottom, in metres.</summary>
    public float zoomWhenOpen = 30, zoomWhenClose = 15, minZoom = 8, maxZoom = 80;
    /// <summary>Metres per second.</summary>
    public float zoomSpeed = 40;
    /// <summary>How fast it turns to where it should be, per second.</summary>
    public float playerIconMovementSpeed = 8, rotationSpeed = 8, recenterCameraSpeed = 6;
    /// <summary>The map turns under the player, and not he on it.</summary>
    public bool rotateMap, smoothRotationMap = true;

    public bool map3dEnabled;
    /// <summary>Degrees of the lens.</summary>
    public float zoomWhenOpen3d = 40, minZoom3d = 15, maxZoom3d = 70, zoomSpeed3d = 40;
    /// <summary>Seconds from one view to the other.</summary>
    public float maxTimeBetweenTransition = .5f;
    /// <summary>Degrees down, and to the side: at first, and the least and the most.</summary>
    public Vector2 inital3dCameraRotation = new(45, 30), rangeAngleX = new(15, 85), rangeAngleY = new(-180, 180);
    public bool setColorOnCurrent3dMapPart;
    public Color colorOnCurrent3dMapPart = new(0, 0, 1);

    [RunTime] public bool mapViewIn2dActive = true;
    /// <summary>Metres from above, degrees from the side.</summary>
    [RunTime] public float currentOrthographicSize, currentFieldOfView;
    [RunTime] public bool usingScrollbarZoom;

    /// <summary>What is in the middle.</summary>
    Vector3 center;
    /// <summary>How much it is seen from the side, from 0 to 1.</summary>
    float spatial;
    float turn;
    Vector2 look;
    float? sizeGoal;
    Vector3? centerGoal;

    public float currentCameraSize => mapViewIn2dActive ? currentOrthographicSize : currentFieldOfView;

    public void set2dOr3ddMapView(bool state)
    {
        if (!map3dEnabled || !mapOpened || state == mapViewIn2dActive) return;

        mapViewIn2dActive = state;
        if (!state) (look, currentFieldOfView) = (inital3dCameraRotation, zoomWhenOpen3d);
        mapCreatorManager.enableOrDisabled3dMap(!state, currentBuildingIndex);
        if (setColorOnCurrent3dMapPart)
            mapCreatorManager.set3dMapPartMeshColor(colorOnCurrent3dMapPart, state, currentBuildingIndex, currentFloorIndex, currentMapPartIndex);
        // the plan would lie between the floors
        if (state) updateCurrentFloorNumber();
        else mapCreatorManager.setCurrentFloorByFloorIndex(currentBuildingIndex, -1);
    }

    /// <summary>At once, as the page closes.</summary>
    public void setQuick2dMap()
    {
        set2dOr3ddMapView(true);
        spatial = 0;
        if (mapViewIn2dActive) return;

        mapViewIn2dActive = true;
        mapCreatorManager.enableOrDisabled3dMap(false, currentBuildingIndex);
    }

    public void setCameraSize(float newValue) => sizeGoal = newValue;
    public void recenterCameraPosition() => centerGoal = Player.Position;

    /// <summary>From closest to farthest.</summary>
    public void setZoomByScrollBar(ScrollBar scrollbar)
    {
        sizeGoal = null;
        if (mapViewIn2dActive) currentOrthographicSize = Maths.Lerp(minZoom, maxZoom, scrollbar.Value);
        else currentFieldOfView = Maths.Lerp(minZoom3d, maxZoom3d, scrollbar.Value);
    }

    public void setUsingScrollbarZoomState(bool state) => usingScrollbarZoom = state;

    /// <summary>For levels that are seen from the side.</summary>
    public void setMapOrientation(int mapCameraMovementTypeIndex, Transform mapOrientationTransform) =>
        mapCameraMovementType = (mapCameraMovement)mapCameraMovementTypeIndex;

    public void enableOrDisableMapRotation(Slider slider) => rotateMap = slider.Value != 0;

    void FollowPlayer()
    {
        center = Vector3.Lerp(center, Player.Position, Share(playerIconMovementSpeed));
        float yaw = rotateMap ? Player.Angles.Y : 0;
        turn = smoothRotationMap ? Maths.LerpAngle(turn, yaw, Share(rotationSpeed)) : yaw;
        Ease();
    }

    void Ease()
    {
        if (sizeGoal is { } size)
        {
            currentOrthographicSize = Maths.Lerp(currentOrthographicSize, size, Share(playerIconMovementSpeed));
            if (MathF.Abs(currentOrthographicSize - size) < .05f) sizeGoal = null;
        }
        if (centerGoal is not { } goal) return;

        center = Vector3.Lerp(center, goal, Share(recenterCameraSpeed));
        if (Vector3.Distance(center, goal) < .1f) centerGoal = null;
    }

    void PoseCamera()
    {
        spatial = Maths.MoveTowards(spatial, mapViewIn2dActive ? 0 : 1, Time.RealFrameTime / MathF.Max(.01f, maxTimeBetweenTransition));
        var eye = mainMapCamera;
        eye.Orthographic = spatial == 0;
        eye.OrthographicSize = currentOrthographicSize;
        var flat = mapCameraMovementType switch
        {
            mapCameraMovement.XY => Quaternion.Identity,
            mapCameraMovement.YZ => Quaternion.Euler(new(0, -Straight, 0)),
            _ => Quaternion.Euler(new(Straight, mapOpened ? 0 : turn, 0)),
        };
        if (spatial == 0)
        {
            eye.Transform.SetPose(center - Vector3.Transform(Vector3.UnitZ, flat) * Above, flat);
            (eye.Near, eye.Far) = (1, Above * 2);
            return;
        }
        float share = Maths.SmoothStep(spatial), lens = Maths.Lerp(Narrow, currentFieldOfView, share);
        // as much is seen as before, through whatever lens
        float half = Maths.Lerp(currentOrthographicSize, zoomWhenOpen * Half(currentFieldOfView) / Half(zoomWhenOpen3d), share), away = half / Half(lens);
        var turned = Quaternion.Slerp(flat, Quaternion.Euler(new(look.X, look.Y, 0)), share);
        eye.FieldOfView = lens;
        eye.Transform.SetPose(center - Vector3.Transform(Vector3.UnitZ, turned) * away, turned);
        (eye.Near, eye.Far) = (MathF.Max(.5f, away - Above), away + Above);
    }

    static float Half(float lens) => MathF.Tan(lens / Maths.Degrees / 2);
    /// <summary>The map moves while the game stands still.</summary>
    static float Share(float speed) => Maths.Approach(speed, Time.RealFrameTime);

    public enum mapCameraMovement { XY, XZ, YZ }
}
