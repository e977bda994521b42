namespace Qorvel;

/// <summary>What mouse, fingers, keys and sticks do on the open page.</summary>
public partial class mapSystem
{
    /// <summary>How far the map goes with the pointer that drags it.</summary>
    public float mouseDragMapSpeed = 1;
    /// <summary>By keys, in heights of the page per second.</summary>
    public float keysDragMapSpeed = 1;
    /// <summary>Degrees per pixel.</summary>
    public float map3dRotationSpeed = .25f;

    [RunTime] public bool zoomingIn, zoomingOut, movingMap;

    readonly List<SceneObject> underPointer = [];
    Vector2 lastPoint;
    int steps;

    public void zoomInEnabled() => zoomingIn = true;
    public void zoomInDisabled() => zoomingIn = false;
    public void zoomOutEnabled() => zoomingOut = true;
    public void zoomOutDisabled() => zoomingOut = false;
    // one turn of the wheel
    public void inputZoomIn() => steps--;
    public void inputZoomOut() => steps++;

    void Browse()
    {
        Ease();
        if (Input.Touches.Length == 0) Follow(Input.MouseTouch);
        foreach (var touch in Input.Touches) Follow(touch);

        var keys = playerInput?.getPlayerRawMovementAxisWithoutCheckingEnabled() ?? default;
        if (keys != default) Move(keys * keysDragMapSpeed * Time.RealFrameTime * 2 * Shown);
        Zoom((zoomingOut ? 1 : 0) - (zoomingIn ? 1 : 0));
        if (useMapCursor) PointAtNearest();
    }

    float Shown => mapViewIn2dActive ? currentOrthographicSize : zoomWhenOpen;

    void Zoom(int way)
    {
        float by = way * Time.RealFrameTime + steps * .12f;
        steps = 0;
        if (by != 0)
        {
            sizeGoal = null;
            if (mapViewIn2dActive) currentOrthographicSize = Math.Clamp(currentOrthographicSize + by * zoomSpeed, minZoom, maxZoom);
            else currentFieldOfView = Math.Clamp(currentFieldOfView + by * zoomSpeed3d, minZoom3d, maxZoom3d);
        }
        if (usingScrollbarZoom) return;

        mainMapUISystem.setZoomScrollbarValue(mapViewIn2dActive ? (currentOrthographicSize - minZoom) / MathF.Max(.01f, maxZoom - minZoom)
            : (currentFieldOfView - minZoom3d) / MathF.Max(.01f, maxZoom3d - minZoom3d));
    }

    void Follow(Touch touch)
    {
        if (touch.Phase == TouchPhase.Began) Press(touch.Position);
        if (touch.Phase is TouchPhase.Ended or TouchPhase.Canceled) movingMap = false;
        if (!movingMap || touch.Phase is not (TouchPhase.Moved or TouchPhase.Stationary)) return;

        var way = touch.Position - lastPoint;
        lastPoint = touch.Position;
        if (way == default) return;

        if (mapViewIn2dActive) Move(-way * mouseDragMapSpeed * 2 * currentOrthographicSize / MathF.Max(1, mainMapUISystem.mapWindow.Rect.Height));
        else
            look = new(Math.Clamp(look.X - way.Y * map3dRotationSpeed, rangeAngleX.X, rangeAngleX.Y),
                Math.Clamp(look.Y + way.X * map3dRotationSpeed, rangeAngleY.X, rangeAngleY.Y));
    }

    void Press(Vector2 point)
    {
        Interface.FindAt(point, underPointer);
        if (underPointer.Exists(found => mapObjects.Exists(icon => icon.mapIcon?.SceneObject == found)))
        {
            Choose(mapObjects.Find(icon => icon.mapIcon != null && underPointer.Contains(icon.mapIcon.SceneObject)));
            return;
        }
        if (!underPointer.Contains(mainMapUISystem.mapRender.SceneObject)) return;

        (movingMap, lastPoint) = (true, point);
        Choose(null);
    }

    /// <summary>To the right and up, as the page shows it.</summary>
    void Move(Vector2 by)
    {
        centerGoal = null;
        var eye = mainMapCamera.Transform;
        var ahead = mapViewIn2dActive ? eye.Up : Vector3.Cross(eye.Right, Vector3.UnitY);
        center += eye.Right * by.X + ahead * by.Y;
    }
}
