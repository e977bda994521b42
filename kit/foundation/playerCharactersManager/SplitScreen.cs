namespace Qorvel;

/// <summary>Which part of the screen each of several players has, with his view and his HUD.</summary>
public partial class playerCharactersManager
{
    public string cameraStateNameToUse = "1 Player";
    public List<cameraStates> cameraStatesList = [];
    /// <summary>What the HUD is measured for, alone and on a part of the screen.</summary>
    public Vector2 regularReferenceResolution = new(1280, 720), splitReferenceResolution = new(2560, 1440);
    /// <summary>Divides the screen between two players only while they are far apart.</summary>
    public dynamicSplitScreenSystem mainDynamicSplitScreenSystem;

    public cameraStates getCameraStateByName(string cameraStateName) => cameraStatesList.Find(layout => layout.Name == cameraStateName);

    public void setCameraConfiguration()
    {
        var layout = getCameraStateByName(cameraStateNameToUse);
        bool fits = layout is not null && layout.cameraInfoList.Count >= currentNumberOfPlayers;
        for (int i = 0; i < playerList.Count; i++)
        {
            var player = playerList[i];
            if (i > 0) player.playerCameraManager?.enableOrDisableCameraAudioListener(false);
            if (!fits)
            {
                Log.Warning($"WARNING: Camera state called {cameraStateNameToUse} is not assigned");
                continue;
            }
            if (i < layout.cameraInfoList.Count) Look(player, layout.cameraInfoList[i]);
            ShowHud(player);
        }
        Log.Info("Player cameras configured");
    }

    static void Look(playerInfo player, cameraInfo through)
    {
        if (player.playerCameraManager is not { } rig) return;

        foreach (var camera in rig.getCameraList().Append(rig.getMainCamera()))
            if (camera != null) camera.Viewport = new(through.newX, through.newY, through.newW, through.newH);
    }

    void ShowHud(playerInfo player)
    {
        if (player.pauseManager is not { } pause) return;

        if (pause.mainCanvasCamera is { } view) view.SceneObject.Active = currentNumberOfPlayers > 1;
        if (pause.canvasInfoList.Count == 0) pause.addNewCanvasToList(pause.mainCanvas);
        foreach (var canvas in pause.canvasInfoList)
            if (canvas.mainCanvas != null) Show(player, canvas.mainCanvas);
    }

    void Show(playerInfo player, Canvas canvas)
    {
        bool isSplit = currentNumberOfPlayers > 1;
        canvas.Space = isSplit ? CanvasSpace.Camera : CanvasSpace.Screen;
        canvas.Camera = player.pauseManager.mainCanvasCamera ?? player.playerCameraManager?.getMainCamera();
        canvas.ReferenceSize = isSplit ? splitReferenceResolution : regularReferenceResolution;
        canvas.Player = isSplit ? playerList.IndexOf(player) : 0;
    }

    /// <summary>A panel that was made while the game runs goes where the rest of its player's HUD is.</summary>
    public void updateCanvasValuesByPlayer(SceneObject playerControllerGameObject, SceneObject pauseManagerObject, SceneObject newCanvasPanel)
    {
        var player = playerList.Find(p =>
            pauseManagerObject != null && p.pauseManager?.SceneObject == pauseManagerObject
                || playerControllerGameObject != null && p.playerControllerGameObject == playerControllerGameObject);
        if (player?.pauseManager is not { } pause || newCanvasPanel?.Get<Canvas>() is not { } canvas) return;

        pause.addNewCanvasToList(canvas);
        if (currentNumberOfPlayers > 1 && getCameraStateByName(cameraStateNameToUse) is not { numberfOfPlayers: 1 }) Show(player, canvas);
    }

    void updateHUD()
    {
        foreach (var player in playerList) player.pauseManager?.setCanvasInfo(false);
        Log.Info("Player HUD Updated");
    }

    /// <summary>Every view follows all players together.</summary>
    public void enableOrDisableSingleCameraState(bool state)
    {
        List<Transform> all = [.. playerList.Select(player => player.playerControllerGameObject.Transform)];
        foreach (var player in playerList)
        {
            player.playerCameraManager?.setFollowingMultipleTargetsState(state, false);
            player.playerCameraManager?.setMultipleTargetsToFollowList(state ? all : [], false);
        }
        Log.Info($"Single Camera State configured as {state}");
    }

    public void enableOrDisableDynamicSplitCameraState(bool state)
    {
        if (playerList.Count == 0) return;

        if (playerList.Count == 1) mainDynamicSplitScreenSystem?.setDynamicSplitScreenActiveState(false);
        else
            mainDynamicSplitScreenSystem?.setDynamicSplitScreenActiveState(state, playerList[0].playerControllerGameObject,
                playerList[1].playerControllerGameObject, false);
        // what marks places on one view would be wrong on the other
        foreach (var player in playerList.Take(2)) player.pauseManager?.enableOrDisableDynamicElementsOnScreen(!state);
    }

    /// <summary>A way to divide the screen.</summary>
    public class cameraStates
    {
        public string Name;
        public int numberfOfPlayers;
        /// <summary>In the order of the players.</summary>
        public List<cameraInfo> cameraInfoList = [];
    }

    /// <summary>A player's part of the screen, in shares of it from the lower left.</summary>
    public class cameraInfo
    {
        public float newX, newY, newW, newH;
    }
}
