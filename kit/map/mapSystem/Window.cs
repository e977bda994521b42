namespace Qorvel;

/// <summary>The window grows to a page and shrinks again.</summary>
public partial class mapSystem
{
    /// <summary>Seconds.</summary>
    const float Growing = .25f;

    public bool miniMapWindowEnabledInGame = true, miniMapWindowSmoothOpening = true;
    (Vector2 Size, Vector2 Place) small;
    /// <summary>From the window in the game, at 0, to the page.</summary>
    float grown;
    Vector2 pictureSize, ownSize;
    (float Grown, Vector2 Screen) placed;
    int begun;
    bool hasRoom;

    /// <summary>Not while he uses something, nor while the game stands still.</summary>
    public bool getCanOpenOrCloseMenuResult() => mapEnabled && mapInitialized
        && playerControllerManager is not { usingDevice: true, driving: false, usingGeneralDriveRiderSystem: false }
        && (mapOpened || pauseManager?.isGamePaused() != true);

    public void inputOpenOrCloseMapMenu()
    {
        if (openMenuEnabled && (mapOpened || getCanOpenOrCloseMenuResult()) && pauseManager is not { openOrClosePlayerOpenMenuByNamePaused: true })
            openOrCLoseMapFromTouch();
    }

    public void openOrCLoseMapFromTouch() => openOrCloseMapExternally(!mapOpened);
    public void openOrCloseMapExternally(bool state) => mainMapUISystem?.openOrCloseMenuPanel(state);

    /// <summary>Told by its page.</summary>
    public void openOrCloseMap(bool state)
    {
        // whatever has taken hold of him meanwhile, an open one can be closed
        if (state == mapOpened || state && !getCanOpenOrCloseMenuResult()) return;

        mapOpened = state;
        playerControllerManager?.Claims.Set(this, While.Map, state);
        Choose(null);
        mainMapUISystem.setMapCursorActiveState(false);
        zoomingIn = zoomingOut = movingMap = byKeys = false;
        stillWalks = state;
        steps = 0;
        if (!state)
        {
            setQuick2dMap();
            mainMapUISystem.setMapIndexWindowActiveState(false);
            ShowWhereHeIs();
        }
        ShowWindow();
        PlaceWindow();
        var (middle, whole) = Whole;
        setCameraSize(state ? MathF.Min(zoomWhenOpen, whole) : zoomWhenClose * pictureSize.Y / MathF.Max(1, small.Size.Y));
        // what fits onto the page is seen as a whole
        centerGoal = state && whole <= zoomWhenOpen ? middle : Player.Position;
    }

    public void enableOrDisableMapWindow(bool state) => mainMapUISystem?.mapWindow?.SceneObject.Active = state;

    /// <summary>Also his compass.</summary>
    public void enableOrDisableMiniMap(bool state)
    {
        if (!state || miniMapWindowEnabledInGame) enableOrDisableMapWindow(state && mapEnabled);
        if (compassEnabled) enableOrDisableCompass(state);
    }

    public void enableOrDisableHUD(bool state) => enableOrDisableMiniMap(state);

    public void setMiniMapWindowEnabledInGameStateAndUpdateState(bool state)
    {
        miniMapWindowEnabledInGame = state;
        if (mapInitialized) ShowWindow();
    }

    void BeginWindow()
    {
        small = (mainMapUISystem.mapWindow.Size, mainMapUISystem.mapWindow.AnchoredPosition);
        ownSize = mainMapUISystem.playerMapIcon?.Size ?? default;
        mainMapUISystem.setMapMenuActiveState(false);
        mainMapCamera.Target = null;
        begun = Time.FrameCount;
        ShowWindow();
        PlaceWindow();
    }

    /// <summary>Memory for a whole page takes a while, so it is there before he opens it, but after he has seen where he is.</summary>
    void MakeRoom()
    {
        const int firstFrames = 3;
        if (hasRoom || Time.FrameCount < begun + firstFrames) return;

        hasRoom = true;
        if (mainMapUISystem.mapWindowTargetPosition is not { } page) return;

        var size = pictureSize;
        pictureSize = page.Rect.Size;
        Eye(1).Draw();
        pictureSize = size;
    }

    void ShowWindow() => enableOrDisableMapWindow(mapEnabled && (mapOpened || miniMapWindowEnabledInGame));

    /// <summary>The middle of the building, and how much has to be seen to see all of it.</summary>
    (Vector3 Middle, float Size) Whole
    {
        get
        {
            const float margin = 1.12f;
            var box = mapCreatorManager.BoundsOf(currentBuildingIndex);
            float aspect = pictureSize.X / MathF.Max(1, pictureSize.Y);
            return (box.Center, MathF.Max(box.Size.Z, box.Size.X / aspect) / 2 * margin);
        }
    }

    void PlaceWindow()
    {
        float goal = mapOpened ? 1 : 0;
        grown = miniMapWindowSmoothOpening && miniMapWindowEnabledInGame ? Maths.MoveTowards(grown, goal, Time.RealFrameTime / Growing) : goal;
        if (placed == (grown, Screen.Size)) return;

        placed = (grown, Screen.Size);
        var (window, page) = (mainMapUISystem.mapWindow, mainMapUISystem.mapWindowTargetPosition);
        (window.Size, window.AnchoredPosition) = small;
        if (grown == 0 || page == null)
        {
            FitPicture(small.Size);
            return;
        }
        float share = Maths.SmoothStep(grown);
        var middle = Vector2.Lerp(window.Middle, page.Middle, share);
        window.Size = Vector2.Lerp(small.Size, page.Rect.Size, share);
        window.Transform.Position += new Vector3(middle - window.Middle, 0);
        FitPicture(page.Rect.Size);
    }

    /// <summary>The picture has its final size at once, and the window uncovers it.</summary>
    void FitPicture(Vector2 size)
    {
        if (size == pictureSize) return;

        // nothing on it jumps
        if (pictureSize.Y > 0) currentOrthographicSize *= size.Y / pictureSize.Y;
        pictureSize = mainMapUISystem.mapRender.Size = size;
        if (!mapOpened) sizeGoal = zoomWhenClose;
        mainMapCamera.Target = Eye(1).Target;
    }
}
