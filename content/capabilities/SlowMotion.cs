using static Qorvel.inputManager;

namespace HollowHunt;

/// <summary>Time goes at a quarter of its pace: best just after a barrel has caught fire.</summary>
sealed class SlowMotion : Capability
{
    public override string Name => "Time";

    public override KeyAction[] Keys =>
    [
        new("Slow motion", KeyCode.T, joystickButtons.A)
        {
            OnPad = While.WithBumper, During = While.OnHisOwn,
            Pressed = c => new() { c.SceneObject.Get<timeBullet>().inputActivateBulletTime, c.SceneObject.Get<OwnHands>().TurnTime }
        }
    ];

    public override void Give(playerComponentsManager character, SceneObject player) => Time(character);

    public override void Connect(playerComponentsManager character) => character.mainPauseManager.timeManager = Time(character);

    /// <summary>What slows down time for a character, of which there is one.</summary>
    internal static timeBullet Time(playerComponentsManager character)
    {
        if (character.SceneObject.Get<timeBullet>() is { } known) return known;

        timeBullet time = new() { timeBulletEnabled = true, timeBulletTimeSpeed = .25f };
        character.SceneObject.Add(time);
        return time;
    }
}
