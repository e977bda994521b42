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

    public override void Give(playerComponentsManager character, SceneObject player) =>
        character.SceneObject.Add(new timeBullet { timeBulletEnabled = true, timeBulletTimeSpeed = .25f });

    public override void Connect(playerComponentsManager character) => character.mainPauseManager.timeManager = character.SceneObject.Get<timeBullet>();
}
