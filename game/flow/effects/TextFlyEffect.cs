/// <summary>Words that rise from a place in the world and fade.</summary>
public class TextFlyEffect : Behaviour
{
    WorldText text;

    protected override void OnCreate() => text = Get<WorldText>();

    public void Fly(string message, Vector3 startPosition)
    {
        Tween.StopAll(Transform);
        text.Text = message;
        text.Color = text.Color.WithAlpha(1);
        Transform.Position = startPosition;
        Transform.MoveTo(startPosition + Vector3.Up, 1).WithEase(Ease.OutCubic).Then(() =>
            Tween.Run(Transform, 1, 0, 1, opacity => text.Color = text.Color.WithAlpha(opacity)).Then(() => SceneObject.Active = false));
    }
}
