public enum PlayerState { Playing, Dead }

/// <summary>Somebody who can be caught.</summary>
public abstract class PlayerBase : Behaviour
{
    public virtual void Die(Monster monster) { }
}

/// <summary>The one who plays: falls over and sees the killer's face.</summary>
public class Player : PlayerBase
{
    const int InFront = 1000;

    /// <summary>What moves the player.</summary>
    public Behaviour control;
    public VirtualCamera virtualCamera;

    [RunTime] public PlayerState state;

    public override void Die(Monster monster)
    {
        if (state == PlayerState.Dead) return;

        state = PlayerState.Dead;
        if (control is not null) control.Enabled = false;
        monster.virtualCamera.Priority = InFront;
        monster.virtualCamera.Get<CameraShake>()?.Shake(4, 4, 2);
        AudioSystem.Instance?.PlaySFX(DataManager.GetMonsterData(monster.id)?.scream);
        Tween.After(this, 4, () =>
        {
            monster.virtualCamera.Priority = -InFront;
            var (from, angles) = (Transform.Rotation, Transform.Angles);
            var to = Quaternion.Euler(angles.X, angles.Y, 30);
            Tween.Run(this, 1, share => Transform.Rotation = Quaternion.Slerp(from, to, share));
        }, realTime: true);
    }
}

/// <summary>Runs from place to place until caught.</summary>
public class PlayerBot : PlayerBase
{
    const float Arrived = .2f;

    NavAgent character;
    float nextChangeDestination;

    protected override void OnCreate() => character = GetBelow<NavAgent>();

    protected override void OnFrame()
    {
        if (character is not { Enabled: true } || Level.Instance is not { wayPoints.Count: > 0 }) return;

        if (Time.Now > nextChangeDestination)
        {
            nextChangeDestination = Time.Now + Chance.Range(3f, 5f);
            ChangeDestination();
        }
        if (character.RemainingDistance < Arrived) ChangeDestination();
    }

    public void ChangeDestination() => character.Destination = Utils.RandomElement(Level.Instance.wayPoints).Position.WithY(Transform.Position.Y);

    public override void Die(Monster monster)
    {
        character.Speed = 0;
        character.Enabled = false;
        Tween.After(this, 3, () => SceneObject.Active = false, realTime: true);
    }
}
