/*
 * Hands the limits set here to a character's camera, when this object starts if
 * startGameWithThisLimit is set, or later on a call. setCurrentPlayer first finds out who moves
 * and remembers him with his camera; setCameraLimitOnPlayer then passes the limits to that camera.
 * One character is remembered at a time, so calls without a parameter reach the one named last.
 */
namespace Qorvel;

/// <summary>How far a view from the side goes around this place.</summary>
public class camera2_5dZoneLimitSystem : Behaviour
{
    public bool useCameraLimit = true;
    /// <summary>Also moves the view to this depth.</summary>
    public bool setCameraForwardPosition;
    public float cameraForwardPosition;

    public bool useWidthLimit = true;
    public float widthLimitRight, widthLimitLeft;
    public bool useHeightLimit = true;
    public float heightLimitUpper, heightLimitLower;
    public bool useDepthLimit;
    public float depthLimitFront, depthLimitBackward;

    public bool startGameWithThisLimit;
    public SceneObject playerForView;
    public bool useMultiplePlayers;
    public List<SceneObject> playerForViewList = [];

    [RunTime] public SceneObject currentPlayer;
    [RunTime] public playerController playerControlerManager;
    [RunTime] public playerCamera playerCameraManager;

    protected override void OnStart()
    {
        if (!startGameWithThisLimit) return;

        // With a list, the characters get the limits in turn, and the last of them stays the
        // current player for later calls.
        if (!useMultiplePlayers) setCameraLimitOnPlayer(playerForView);
        else
            foreach (var player in playerForViewList) setCameraLimitOnPlayer(player);
    }

    /// <summary>A character, or the vehicle that somebody drives.</summary>
    public void setCurrentPlayer(SceneObject newPlayer)
    {
        // An empty player leaves the former one in place, and setCameraLimitOnPlayer then applies
        // nothing.
        if (newPlayer == null)
        {
            Log.Warning("WARNING: the zone limit system is trying to assign an empty player, make sure the system is properly configured");
            return;
        }

        // whoever can't be made out has nothing to do with those who came before him
        var hub = Qorvel_Utils.WhoMoves(newPlayer);
        currentPlayer = hub?.SceneObject;
        playerControlerManager = hub?.mainPlayerController;
        playerCameraManager = hub?.mainPlayerCamera;
    }

    public void setCameraLimitOnPlayer(SceneObject newPlayer)
    {
        setCurrentPlayer(newPlayer);
        if (newPlayer != null) setCameraLimitOnPlayer();
    }

    public void setConfigurationToPlayer() => setCameraLimitOnPlayer();

    public void setCameraLimitOnPlayer()
    {
        if (currentPlayer == null || playerCameraManager is not { } rig) return;

        // useCameraLimit is passed on, not asked here, so false reaches the camera too. The
        // position is that of this moment; after moving this object, call again.
        rig.setCameraLimit(useCameraLimit, useWidthLimit, useHeightLimit, widthLimitRight, widthLimitLeft, heightLimitUpper, heightLimitLower,
            Transform.Position, useDepthLimit, depthLimitFront, depthLimitBackward);
        if (setCameraForwardPosition) rig.setNewCameraForwardPosition(cameraForwardPosition);
    }
}
