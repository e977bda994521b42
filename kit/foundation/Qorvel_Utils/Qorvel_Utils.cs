/*
 * Answers questions about the main player and the scene by passing them to whichever manager is
 * registered. Registered looks up the playerCharactersManager or gameManager at each call, and
 * nothing is remembered between calls. A missing manager leads to null, an empty path or no
 * action, so callers must be ready for these.
 */
namespace Qorvel;

/// <summary>What every part of the kit asks for: the main player, the scene's managers, characters, small sums.</summary>
public static partial class Qorvel_Utils
{
    /// <summary>
    /// Null has two causes, no registered manager or a manager without a main player, and the
    /// caller can't tell them apart.
    /// </summary>
    public static SceneObject findMainPlayerOnScene() => Registered<playerCharactersManager>()?.getMainPlayerGameObject();
    public static Transform findMainPlayerTransformOnScene() => Registered<playerCharactersManager>()?.getMainPlayerTransform();
    public static playerCamera findMainPlayerCameraOnScene() => Registered<playerCharactersManager>()?.getMainPlayerCamera();
    public static Camera findMainPlayerCameraComponentOnScene() => Registered<playerCharactersManager>()?.getMainPlayerCameraComponent();
    public static Transform findMainPlayerCameraTransformOnScene() => Registered<playerCharactersManager>()?.getMainPlayerCameraTransform();

    public static void updateCanvasValuesByPlayer(SceneObject playerControllerGameObject, SceneObject pauseManagerObject, SceneObject newCanvasPanel) =>
        Registered<playerCharactersManager>()?.updateCanvasValuesByPlayer(playerControllerGameObject, pauseManagerObject, newCanvasPanel);

    /// <summary>
    /// True stands for the keyboard and false for the gamepad. The call is static, so it doesn't
    /// depend on a registered manager.
    /// </summary>
    public static void eventOnPressingKeyboardInput(int controllerNumber) =>
        playerCharactersManager.checkPanelsActiveOnGamepadOrKeyboard(true, controllerNumber);
    public static void eventOnPressingGamepadInput(int controllerNumber) =>
        playerCharactersManager.checkPanelsActiveOnGamepadOrKeyboard(false, controllerNumber);

    /// <summary>The folder of the saves, or "".</summary>
    public static string getMainDataPath() => Registered<gameManager>()?.getDataPath() ?? "";

    /// <summary>
    /// Comparisons with these tags must keep their case: this one begins with a capital, the other
    /// two don't.
    /// </summary>
    public static string getPlayerTag() => "Player";
    public static string getFriendTag() => "friend";
    public static string getEnemyTag() => "enemy";
}
