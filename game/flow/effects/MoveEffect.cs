/// <summary>Carries an object from one place to another.</summary>
public class MoveEffect : GameEffect
{
    public Transform startPos, endPos;
    public SceneObject objectToMove;
    public float time = .5f;
    public Ease ease = Ease.OutBack;

    public override void Prepare()
    {
        Tween.StopAll(objectToMove.Transform);
        objectToMove.Transform.Position = startPos.Position;
    }

    public override void DoEffect() => objectToMove.Transform.MoveTo(endPos.Position, time).WithEase(ease);
}
