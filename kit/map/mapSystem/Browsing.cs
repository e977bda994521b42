namespace Qorvel;

/// <summary>What mouse, fingers, keys and sticks do on the open page.</summary>
public partial class mapSystem
{
    /// <summary>How far the map goes with the pointer that drags it.</summary>
    public float mouseDragMapSpeed = 1;
    /// <summary>By keys, in halves of the page's height per second, from above and from the side.</summary>
    public float keysDragMapSpeed = 1.4f, map3dPositionSpeed = 1.4f;
    /// <summary>Degrees per pixel, and by stick per second.</summary>
    public float map3dRotationSpeed = .25f, stickRotationSpeed = 120;

    [RunTime] public bool zoomingIn, zoomingOut, movingMap;

    readonly List<SceneObject> underPointer = [];
    Vector2 lastPoint;
    int steps;
    /// <summary>He goes over the map with a cross in its middle.</summary>
    bool byKeys;
    /// <summary>He was walking as he opened it, and the keys still mean that.</summary>
    bool stillWalks;

    public void zoomInEnabled() => zoomingIn = true;
    public void zoomInDisabled() => zoomingIn = false;
    public void zoomOutEnabled() => zoomingOut = true;
    public void zoomOutDisabled() => zoomingOut = false;
    // one turn of the wheel
    public void inputZoomIn() => steps--;
    public void inputZoomOut() => steps++;

    void Browse()
    {
        if (Input.Touches.Length == 0) Follow(Input.MouseTouch);
        foreach (var touch in Input.Touches) Follow(touch);

        var keys = playerInput?.getPlayerMovementAxisWithoutCheckingEnabled() ?? default;
        bool steers = keys.LengthSquared() > .01f;
        stillWalks &= steers;
        if (steers && !stillWalks)
        {
            byKeys = true;
            Move(keys.ClampLength(1) * ((mapViewIn2dActive ? keysDragMapSpeed : map3dPositionSpeed) * Time.RealFrameTime * currentOrthographicSize));
        }
        else if (Input.MouseMoved.LengthSquared() > 4) byKeys = false;
        if (playerInput != null) LookRound(playerInput.getRealMouseGamepadAxisInput() * stickRotationSpeed * Time.RealFrameTime);
        Zoom((zoomingOut ? 1 : 0) - (zoomingIn ? 1 : 0));
        Ease();
        if (!useMapCursor) return;

        mainMapUISystem.setMapCursorActiveState(byKeys);
        if (byKeys && showInfoIconInsideCursor) PointAtNearest();
    }

    void Zoom(int way)
    {
        float by = way * Time.RealFrameTime + steps * .2f;
        steps = 0;
        if (by != 0)
        {
            centerGoal = null;
            // as much of what is seen each time, near and far
            if (mapViewIn2dActive)
                sizeGoal = Math.Clamp((sizeGoal ?? currentOrthographicSize) * MathF.Exp(by * zoomSpeed / MathF.Max(1, zoomWhenOpen)), minZoom,
                    MathF.Max(minZoom, MathF.Min(maxZoom, Whole.Size)));
            else currentFieldOfView = Math.Clamp(currentFieldOfView + by * zoomSpeed3d, minZoom3d, maxZoom3d);
        }
        if (usingScrollbarZoom) return;

        mainMapUISystem.setZoomScrollbarValue(mapViewIn2dActive ? (currentOrthographicSize - minZoom) / MathF.Max(.01f, maxZoom - minZoom)
            : (currentFieldOfView - minZoom3d) / MathF.Max(.01f, maxZoom3d - minZoom3d));
    }

    /// <summary>The point of the map that he means: under the pointer, or else in the middle. Counted in halves of what is seen from top to bottom.</summary>
    Vector2 Pointed
    {
        get
        {
            var picture = mainMapUISystem.mapRender;
            if (byKeys || Find(Input.MousePosition) is not { } seen || seen != picture.SceneObject && IconOf(seen) is null) return default;

            return picture.PlaceOf(Input.MousePosition) / MathF.Max(1, picture.Rect.Height / 2);
        }
    }

    void Follow(Touch touch)
    {
        if (touch.Phase == TouchPhase.Began) Press(touch.Position);
        if (touch.Phase is TouchPhase.Ended or TouchPhase.Canceled) movingMap = false;
        if (!movingMap || touch.Phase is not (TouchPhase.Moved or TouchPhase.Stationary)) return;

        var way = touch.Position - lastPoint;
        lastPoint = touch.Position;
        if (way == default) return;

        if (mapViewIn2dActive)
        {
            float pixels = mainMapUISystem.mapRender.Rect.Height * mainMapUISystem.mapRender.Transform.Scale.Y;
            Move(-way * mouseDragMapSpeed * 2 * currentOrthographicSize / MathF.Max(1, pixels));
        }
        else LookRound(way * map3dRotationSpeed);
    }

    void LookRound(Vector2 by) =>
        look = new(Math.Clamp(look.X - by.Y, rangeAngleX.X, rangeAngleX.Y), Math.Clamp(look.Y + by.X, rangeAngleY.X, rangeAngleY.Y));

    void Press(Vector2 point)
    {
        // what lies over the map is pressed instead of it
        if (Find(point) is not { } seen) return;

        var icon = IconOf(seen);
        if (icon is null && seen != mainMapUISystem.mapRender.SceneObject) return;

        movingMap = true;
        lastPoint = point;
        byKeys = false;
        Choose(icon);
    }

    SceneObject Find(Vector2 point)
    {
        Interface.FindAt(point, underPointer);
        return underPointer.Count > 0 ? underPointer[0] : null;
    }

    mapObjectInfo IconOf(SceneObject seen) =>
        mapObjects.Find(icon => icon.mapIcon is { } pane && (pane.Transform == seen.Transform || seen.Transform.IsBelow(pane.Transform)));

    /// <summary>To the right and up, as the page shows it.</summary>
    void Move(Vector2 by)
    {
        centerGoal = null;
        var eye = mainMapCamera.Transform;
        var ahead = mapViewIn2dActive ? eye.Up : Vector3.Cross(eye.Right, Vector3.UnitY);
        center += eye.Right * by.X + ahead * by.Y;
    }

    /// <summary>Only a cross in the middle has to get to the very edge.</summary>
    Vector3 OnPaper(Vector3 place)
    {
        const float seen = .88f;
        return mapCreatorManager.Within(currentBuildingIndex, place, byKeys || !mapViewIn2dActive ? default
            : new Vector2(pictureSize.X / MathF.Max(1, pictureSize.Y), 1) * ((sizeGoal ?? currentOrthographicSize) * seen));
    }
}
