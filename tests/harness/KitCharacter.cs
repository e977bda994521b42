/*
 * Builds a character out of the components a caller hands over: it makes the controller, input,
 * camera, pause menu and hub itself, points them at one another, and only then hangs them on scene
 * objects under one parent.
 */
namespace HollowHunt.Tests;

/// <summary>A character with as much as the kit needs to know it.</summary>
static class KitCharacter
{
    public static SceneObject Make(string name = "Character", bool usedByAI = false, params Component[] others)
    {
        // These fields stay null unless a fitting component is among the others.
        playerController controller = new()
        {
            usedByAI = usedByAI, mainRigidbody = Find<Body>(others), capsule = Find<CapsuleCollider>(others), mainCollider = Find<Collider>(others)
        };
        playerInputManager input = new() { playerControllerManager = controller };
        playerCamera camera = new() { playerControllerManager = controller, pivotCameraTransform = new SceneObject("Pivot").Transform };
        menuPause pause = new();
        // The camera's pivot hangs in the rig too, so the controller's mainCameraTransform lies in
        // the returned tree.
        SceneObject rig = new("Rig") { camera, camera.pivotCameraTransform.SceneObject };
        controller.playerCameraGameObject = rig;
        controller.playerCameraManager = camera;
        controller.mainCameraTransform = camera.pivotCameraTransform;
        controller.playerInput = input;

        playerComponentsManager hub = new()
        {
            mainPlayerController = controller, mainPlayerInputManager = input, mainPlayerCamera = camera, mainPauseManager = pause,
            mainPlayerStatsSystem = Find<playerStatsSystem>(others), mainInventoryManager = Find<inventoryManager>(others),
            mainRemoteEventSystem = Find<remoteEventSystem>(others), mainFindObjectivesSystem = Find<findObjectivesSystem>(others),
        };
        SceneObject body = new(name) { Tag = usedByAI ? "enemy" : "Player" };
        controller.playerTransform = body.Transform;
        foreach (var component in (Component[])[controller, input, hub, .. others]) body.Add(component);
        // The caller gets the parent, not the body that carries the name and tag; for "Character"
        // it is called "Character's parts".
        return new($"{name}'s parts") { body, rig, new SceneObject("Menus") { pause } };
    }

    /// <summary>
    /// The first match in the order handed over wins, subclasses included.
    /// </summary>
    static T Find<T>(Component[] among) where T : Component => among.OfType<T>().FirstOrDefault();
}
