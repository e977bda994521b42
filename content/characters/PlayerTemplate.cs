using Engine;
using Qorvel;

namespace HollowHunt;

/// <summary>The one who is hunted: a body, a camera that follows it, and what the player steers both with.</summary>
public static class PlayerTemplate
{
    /// <summary>A new player for a scene; the character's own object is the first child.</summary>
    public static SceneObject Make(playerController controller = null)
    {
        controller ??= new();
        var character = CharacterTemplate.Make("Survivor", Survivor.Creature, controller);
        character.Tag = "Player";

        characterFactionManager faction = new() { factionName = Factions.Survivors };
        usingDevicesSystem devices = new();
        character.Add(faction);
        character.Add(devices);

        Camera eye = new() { FieldOfView = 65 };
        playerCamera rig = new() { playerControllerManager = controller, mainCamera = eye };
        SceneObject camera = new("Eye") { Tag = "MainCamera", Parts = [eye] };
        SceneObject pivot = new("Pivot") { Position = new(0, 1.6f, 0), Parts = [camera] };
        SceneObject cameraRig = new("Camera Rig") { rig, pivot };
        (rig.pivotCameraTransform, rig.mainCameraTransform) = (pivot.Transform, camera.Transform);

        (controller.playerCameraManager, controller.playerCameraGameObject) = (rig, cameraRig);
        (controller.playerCameraTransform, controller.mainCameraTransform) = (cameraRig.Transform, camera.Transform);

        Gaze.Follow(controller.SceneObject.Get<headTrack>(), rig);
        Gaze.Draw(character, Survivor.Creature.Skeleton.Tip(Bone.Head).Y);

        menuPause pause = new();
        var hub = character.Get<playerComponentsManager>();
        (hub.mainPlayerCamera, hub.mainPauseManager, hub.mainCharacterFactionManager, hub.mainUsingDevicesSystem) = (rig, pause, faction, devices);
        Controls.Give(hub);
        return new("Player") { character, cameraRig, new SceneObject("Menus") { pause } };
    }
}
