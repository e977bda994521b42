using static Qorvel.inputManager;

namespace HollowHunt;

/// <summary>The keys of whatever one sits in. Who drives steers with those that he walks with.</summary>
sealed class Driving : Capability
{
    public const string Page = "Driving";

    public override string Name => Page;

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        character.mainPlayerController.canGetOnVehicles = character.mainPlayerController.canDrive = true;
        player.Add(DriverPanel.Make(character, player));
    }

    public override KeyAction[] Keys =>
    [
        new("Hand Brake", KeyCode.Space, joystickButtons.A), new("Change Vehicle View", KeyCode.V, joystickButtons.Back), new("Look Closer", KeyCode.Mouse1, joystickButtons.LeftTrigger),
        new("Headlamps", KeyCode.F, joystickButtons.Y), new("Horn", KeyCode.N, joystickButtons.LeftStickClick),
    ];
}
