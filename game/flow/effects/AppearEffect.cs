/// <summary>Fades in and grows to its size.</summary>
public class AppearEffect : GameEffect
{
    public float maxAlpha = 1;

    CanvasGroup canvasGroup;

    CanvasGroup Group => canvasGroup ??= Utils.GetOrCreateComponent<CanvasGroup>(SceneObject);

    public override void Prepare()
    {
        Tween.StopAll(Group);
        Group.Opacity = 0;
    }

    public override void DoEffect()
    {
        Prepare();
        Tween.Run(Group, 0, maxAlpha, .5f, value => Group.Opacity = value);
        Transform.LocalScale = new(.8f);
        Tween.Run(Group, .8f, 1, .2f, value => Transform.LocalScale = new(value)).WithEase(Ease.OutBack);
    }
}
