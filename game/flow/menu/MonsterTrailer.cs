/// <summary>One shot of the trailer. The virtual camera with the highest priority is the one that shows.</summary>
public abstract class MonsterTrailer : Behaviour
{
    const int InFront = 9000;

    public VirtualCamera virtualCamera;

    public virtual void Show()
    {
        SceneObject.Active = true;
        virtualCamera.Priority = InFront;
    }

    public virtual void Hide()
    {
        SceneObject.Active = false;
        virtualCamera.Priority = -InFront;
    }
}

/// <summary>A shot with a moving camera.</summary>
public class MonsterTrailerMoveCamera : MonsterTrailer
{
    public GameEffect gameEffect;

    public override void Show()
    {
        base.Show();
        gameEffect?.Test();
    }
}

/// <summary>The last shot: they run at the camera.</summary>
public class MonsterTrailerRunToCamera : MonsterTrailer
{
    public List<MoveEffect> moveMonsterEffects = [];

    public override void Show()
    {
        base.Show();
        foreach (var effect in moveMonsterEffects)
        {
            effect.Test();
            effect.Get<Animator>()?.Play("Walk");
        }
    }
}
