/// <summary>A text that comes and goes for ever.</summary>
public class BlinkingEffect : GameEffect
{
    const float Delay = 1;

    public float time = 1.2f;

    Label txt;

    Label Text => txt ??= Get<Label>();

    public override void Prepare()
    {
        Tween.StopAll(this);
        Show(0);
    }

    public override void DoEffect()
    {
        Prepare();
        Tween.Run(this, time, Show).WithEase(Ease.Linear).WithDelay(Delay).Loop(-1, yoyo: true);
    }

    void Show(float opacity) => Text.Color = Text.Color.WithAlpha(opacity);
}
