namespace Qorvel;

/// <summary>The window grows to a page and shrinks again.</summary>
public partial class mapSystem
{
    /// <summary>Seconds.</summary>
    const float Growing = .25f;

    public bool miniMapWindowEnabledInGame = true, miniMapWindowSmoothOpening = true;

    (Vector3 Place, Vector2 Size) small;
    Routine moveMapCoroutine;

    /// <summary>Not while he uses something, nor while the game stands still.</summary>
    public bool getCanOpenOrCloseMenuResult() => mapEnabled && mapInitialized
        && playerControllerManager is not { usingDevice: true, driving: false } && (mapOpened || pauseManager?.isGamePaused() != true);

    public void inputOpenOrCloseMapMenu()
    {
        if (openMenuEnabled && getCanOpenOrCloseMenuResult() && pauseManager is not { openOrClosePlayerOpenMenuByNamePaused: true }) openOrCLoseMapFromTouch();
    }

    public void openOrCLoseMapFromTouch() => openOrCloseMapExternally(!mapOpened);
    public void openOrCloseMapExternally(bool state) => mainMapUISystem?.openOrCloseMenuPanel(state);

    /// <summary>Told by its page.</summary>
    public void openOrCloseMap(bool state)
    {
        if (state == mapOpened || !getCanOpenOrCloseMenuResult()) return;

        mapOpened = state;
        mainMapUISystem.removeMapObjectInfo();
        mainMapUISystem.setMapCursorActiveState(state && useMapCursor);
        if (state) (previousBuildingIndex, currentOrthographicSize) = (currentBuildingIndex, MathF.Max(zoomWhenClose, currentOrthographicSize));
        else
        {
            setQuick2dMap();
            mainMapUISystem.setMapIndexWindowActiveState(false);
            updateCurrentBuilding(previousBuildingIndex);
        }
        setCameraSize(state ? zoomWhenOpen : zoomWhenClose);
        center = Player.Position;
        ShowCamera();
        StartRoutine(ref moveMapCoroutine, Grow());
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
        if (mapInitialized) ShowCamera();
    }

    void BeginWindow()
    {
        small = (mainMapUISystem.mapWindow.Transform.Position, mainMapUISystem.mapWindow.Size);
        mainMapUISystem.setMapMenuActiveState(false);
        ShowCamera();
    }

    /// <summary>What nobody sees isn't drawn.</summary>
    void ShowCamera()
    {
        bool shown = mapEnabled && (mapOpened || miniMapWindowEnabledInGame);
        mainMapCamera.Enabled = shown;
        enableOrDisableMapWindow(shown);
    }

    IEnumerator<Wait> Grow()
    {
        var window = mainMapUISystem.mapWindow;
        var goal = mapOpened ? (mainMapUISystem.mapWindowTargetPosition.Transform.Position, mainMapUISystem.mapWindowTargetPosition.Size) : small;
        var (place, size) = (window.Transform.Position, window.Size);
        for (float t = miniMapWindowSmoothOpening && miniMapWindowEnabledInGame ? 0 : 1; ; t += Time.RealFrameTime / Growing)
        {
            float share = Maths.SmoothStep(Math.Min(1, t));
            window.Transform.Position = Vector3.Lerp(place, goal.Item1, share);
            window.Size = Vector2.Lerp(size, goal.Item2, share);
            if (t >= 1) yield break;

            yield return Wait.Frame;
        }
    }
}
