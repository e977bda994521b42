using static Qorvel.inputManager;

namespace HollowHunt;

/// <summary>The keys of everybody who hangs on something, whatever it is: a ladder, a rope, a wall, an edge.</summary>
sealed class Climbing : Capability
{
    public const string LeapOff = "Leap off", PullUp = "Pull yourself up";

    public override string Name => "Climbing";
    public override bool IsEverywhere => true;
    public override While During => While.Climbing;

    public override KeyAction[] Keys =>
    [
        new(LeapOff, KeyCode.Space, joystickButtons.RightTrigger) { Pressed = c => new() { c.mainPlayerController.inputLeap } },
        new("Let yourself drop", KeyCode.C, joystickButtons.B) { Pressed = c => new() { c.mainPlayerController.inputLetGo } },
        new(PullUp, KeyCode.None, joystickButtons.A) { Pressed = c => new() { c.mainPlayerController.inputPullUp } },
        new("Hang freely", KeyCode.G, joystickButtons.Y) { Pressed = c => new() { c.mainPlayerController.inputHangFreely } },
    ];
}
