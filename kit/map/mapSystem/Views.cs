namespace Qorvel;

/// <summary>How its camera looks at the level: from above, or from the side with all floors at once.</summary>
/// <remarks>Seen from far away through a narrow lens things look flat: so one view goes over into the other without a jump.</remarks>
public partial class mapSystem
{
    /// <summary>Degrees at which nobody can tell a lens from a drawing.</summary>
    const float Narrow = 2;
    const float Above = 200, Straight = 90;
    const float sizeSpeed = 14;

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
    /// <summary>From one view to the other: seconds, and how fast they go by.</summary>
    public float maxTimeBetweenTransition = .5f, transtionTo3dSpeed = .5f;
    /// <summary>Degrees down, and to the side: at first, and the least and the most.</summary>
    public Vector2 inital3dCameraRotation = new(45, 30), rangeAngleX = new(15, 85), rangeAngleY = new(-180, 180);
    public bool setColorOnCurrent3dMapPart;
    /// <summary>Stands for the player while the map is seen from the side.</summary>
    public bool use3dMeshForPlayer;
    public SceneObject player3dMesh;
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
    /// <summary>How it looks at a level that isn't seen from above.</summary>
    Quaternion? orientation;
    Vector2 look;
    float? sizeGoal;
    Vector3? centerGoal;

    public float currentCameraSize => mapViewIn2dActive ? currentOrthographicSize : currentFieldOfView;

    public void set2dOr3ddMapView(bool state)
    {
        if (map3dEnabled && mapOpened && state != mapViewIn2dActive) ShowFromAbove(state);
    }

    public void changeMapView() => set2dOr3ddMapView(!mapViewIn2dActive);

    /// <summary>At once, as the page closes.</summary>
    public void setQuick2dMap()
    {
        if (!mapViewIn2dActive) ShowFromAbove(true);
        spatial = 0;
    }

    void ShowFromAbove(bool state)
    {
        mapViewIn2dActive = state;
        // his own floor is in the middle
        if (!state)
        {
            look = inital3dCameraRotation;
            currentFieldOfView = zoomWhenOpen3d;
            center.Y = Player.Position.Y;
        }
        if (use3dMeshForPlayer && player3dMesh != null)
        {
            player3dMesh.Active = !state;
            player3dMesh.Transform.Position = Player.Position;
        }
        mapCreatorManager.enableOrDisabled3dMap(!state, currentBuildingIndex);
        if (setColorOnCurrent3dMapPart)
            mapCreatorManager.set3dMapPartMeshColor(colorOnCurrent3dMapPart, state, previousBuildingIndex, previousCurrentFloorIndex, currentMapPartIndex);
        // the plan would lie between the floors
        if (state) updateCurrentFloorNumber();
        else mapCreatorManager.setCurrentFloorByFloorIndex(currentBuildingIndex, -1);
    }

    public void setCameraSize(float newValue) => sizeGoal = newValue;

    /// <summary>Back to where he is, on whatever floor.</summary>
    public void recenterCameraPosition()
    {
        if (mapOpened && mapViewIn2dActive && leafs) ShowWhereHeIs();
        centerGoal = Player.Position;
    }

    /// <summary>From closest to farthest.</summary>
    public void setZoomByScrollBar(ScrollBar scrollbar)
    {
        if (scrollbar is null) return;

        sizeGoal = null;
        if (mapViewIn2dActive) currentOrthographicSize = Maths.Lerp(minZoom, maxZoom, scrollbar.Value);
        else currentFieldOfView = Maths.Lerp(minZoom3d, maxZoom3d, scrollbar.Value);
    }

    public void setUsingScrollbarZoomState(bool state) => usingScrollbarZoom = state;

    /// <summary>For levels that are seen from the side.</summary>
    public void setMapOrientation(int mapCameraMovementTypeIndex, Transform mapOrientationTransform)
    {
        if ((mapCameraMovement)mapCameraMovementTypeIndex == mapCameraMovementType) return;

        mapCameraMovementType = (mapCameraMovement)mapCameraMovementTypeIndex;
        orientation = mapOrientationTransform == null ? null : mapOrientationTransform.Rotation;
    }

    public void enableOrDisableMapRotation(Slider slider) => rotateMap = slider is { Value: not 0 };

    void FollowPlayer()
    {
        centerGoal = null;
        center = Vector3.Lerp(center, Player.Position, Share(playerIconMovementSpeed));
        // whoever was taken far away isn't followed all the way
        if (Vector3.Distance(center, Player.Position) > 3 * zoomWhenClose) center = Player.Position;
        Turn(rotateMap ? Player.Angles.Y : 0);
        Ease();
    }

    void Turn(float yaw) => turn = smoothRotationMap ? Maths.LerpAngle(turn, yaw, Share(rotationSpeed)) : yaw;

    void Ease()
    {
        // a page hangs with north up
        if (mapOpened) Turn(0);
        if (sizeGoal is { } size)
        {
            float before = currentOrthographicSize;
            currentOrthographicSize = Maths.Lerp(before, size, Share(sizeSpeed));
            if (MathF.Abs(currentOrthographicSize - size) < .01f * size) (currentOrthographicSize, sizeGoal) = (size, null);
            // what he points at stays where it is
            if (mapOpened && centerGoal is null && Pointed is var at && at != default) Move(at * (before - currentOrthographicSize));
        }
        if (centerGoal is { } goal)
        {
            if (mapOpened) goal = OnPaper(goal);
            center = Vector3.Lerp(center, goal, Share(recenterCameraSpeed));
            // the less is seen, the nearer he gets to where he is
            if (sizeGoal is null && Vector3.Distance(center, goal) < .1f) centerGoal = null;
        }
        else if (mapOpened) center = OnPaper(center);
    }

    void PoseCamera()
    {
        spatial = Maths.MoveTowards(spatial, mapViewIn2dActive ? 0 : 1,
            Time.RealFrameTime * transtionTo3dSpeed / MathF.Max(.01f, maxTimeBetweenTransition));
        var eye = mainMapCamera;
        eye.Orthographic = spatial == 0;
        eye.OrthographicSize = currentOrthographicSize;
        var flat = mapCameraMovementType switch
        {
            _ when orientation is { } own => own,
            mapCameraMovement.XY => Quaternion.Identity,
            mapCameraMovement.YZ => Quaternion.Euler(new(0, -Straight, 0)),
            _ => Quaternion.Euler(new(Straight, turn, 0)),
        };
        if (spatial == 0)
        {
            eye.Transform.SetPose(center - Vector3.Transform(Vector3.UnitZ, flat) * Above, flat);
            (eye.Near, eye.Far) = (1, Above * 2);
            return;
        }
        float share = Maths.SmoothStep(spatial), lens = Maths.Lerp(Narrow, currentFieldOfView, share);
        // as much is seen as before, through whatever lens
        float half = currentOrthographicSize * Maths.Lerp(1, Half(currentFieldOfView) / Half(zoomWhenOpen3d), share), away = half / Half(lens);
        var turned = Quaternion.Slerp(flat, Quaternion.Euler(new(look.X, look.Y, 0)), share);
        eye.FieldOfView = lens;
        eye.Transform.SetPose(center - Vector3.Transform(Vector3.UnitZ, turned) * away, turned);
        (eye.Near, eye.Far) = (MathF.Max(.5f, away / 5), away * 3 + Above);
    }

    /// <summary>Degrees by which the map is turned from north to the right.</summary>
    public float Heading => mapCameraMovementType == mapCameraMovement.XZ && mainMapCamera.Transform.Right is var right
        ? MathF.Atan2(-right.Z, right.X) * Maths.Degrees : 0;

    /// <summary>How long a metre is on the page, in its units; 0 where that differs from place to place.</summary>
    public float UnitsPerMetre => mapViewIn2dActive ? pictureSize.Y / 2 / MathF.Max(.01f, currentOrthographicSize) : 0;

    static float Half(float lens) => MathF.Tan(lens / Maths.Degrees / 2);
    /// <summary>The map moves while the game stands still.</summary>
    static float Share(float speed) => Maths.Approach(speed, Time.RealFrameTime);

    public enum mapCameraMovement { XY, XZ, YZ }
}
