/*
 * Gives whoever is in the air his controls, and makes a long fall one that can be steered. The
 * keys set switches on the main player controller: pressing sends true and releasing sends false,
 * so a movement lasts as long as its key is held. Give then adds the free fall activator and an
 * Airstream, which is handed that same controller.
 */
using static Qorvel.inputManager;

namespace HollowHunt;

/// <summary>The keys of everybody who is carried through the air, whatever carries him; and a long fall, in which one can dive.</summary>
sealed class Soaring : Capability
{
    public override string Name => "In the air";
    public override bool IsEverywhere => true;
    public override While During => While.Soaring;

    public override KeyAction[] Keys =>
    [
        new("Rise", KeyCode.Space, joystickButtons.A)
        {
            Pressed = c => new() { { c.mainPlayerController.inputRise, true } }, Released = c => new() { { c.mainPlayerController.inputRise, false } }
        },
        new("Sink", KeyCode.C, joystickButtons.B)
        {
            Pressed = c => new() { { c.mainPlayerController.inputSink, true } }, Released = c => new() { { c.mainPlayerController.inputSink, false } }
        },
        new("At full strength", KeyCode.LeftShift, joystickButtons.RightTrigger)
        {
            FormerName = "With all one's strength", OnPad = While.AnyHands & ~While.Gun,
            Pressed = c => new() { { c.mainPlayerController.inputHurry, true } }, Released = c => new() { { c.mainPlayerController.inputHurry, false } }
        },
        new("Brake in the air", KeyCode.LeftControl, joystickButtons.LeftTrigger)
        {
            OnPad = While.AnyHands & ~While.Gun,
            Pressed = c => new() { { c.mainPlayerController.inputBrake, true } }, Released = c => new() { { c.mainPlayerController.inputBrake, false } }
        },
    ];

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        // Time and speed go together here: under a gravity of 9.81 m/s² one second of falling
        // covers about 4.9 m and ends at about 9.8 m/s, just over the 9 asked for. Whoever changes
        // one of the two should work out the other, or the later one alone will decide.
        character.Add(new freeFallCharacterActivator
        {
            // as long as a fall of five metres
            minTimeOnAirToActivateFreeFall = 1, useMinFallSpeedToActivateState = true, minFallSpeedToActivateState = 9, fallTurboMultiplier = 2.2f,
            useMaxFallSpeed = true, maxFallSpeed = 55, useCameraShake = true, regularCameraShakeName = "Shaking",
        });
        character.SceneObject.Add(new Airstream { who = character.mainPlayerController });
    }
}
