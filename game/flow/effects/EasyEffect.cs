namespace Mirthwell;

/// <summary>Pops, bounces and counting numbers for whatever needs them.</summary>
public class EasyEffect : Behaviour
{
    public static EasyEffect Instance;

    protected override void OnCreate() => Instance = this;

    /// <summary>Swells beyond its size and settles.</summary>
    public static void Appear(SceneObject target, float startScale, float endScale, float stepTime, float overshoot)
    {
        target.Active = true;
        Through(target, startScale, stepTime, endScale * overshoot, endScale);
    }

    public static void Appear(float delay, SceneObject target, float startScale, float endScale, float stepTime, float overshoot) =>
        Tween.After(target, delay, () => Appear(target, startScale, endScale, stepTime, overshoot));

    public static void Disappear(SceneObject target, float startScale, float endScale, float stepTime, float overshoot, Action completed) =>
        Through(target, startScale, stepTime, startScale * overshoot, endScale).Then(() =>
        {
            completed?.Invoke();
            target.Active = false;
        });

    /// <summary>Is squeezed one way, then the other.</summary>
    public static void Bounce(SceneObject target, float stepTime, float strength)
    {
        float size = target.Transform.LocalScale.X, more = size * (1 + strength), less = size * (1 - strength);
        Tween.StopAll(target.Transform);
        target.Transform.ScaleTo(new(more, less, 0), stepTime)
            .Then(() => target.Transform.ScaleTo(new(less, more, 0), stepTime)
                .Then(() => target.Transform.ScaleTo(new(size, size, 0), stepTime)));
    }

    /// <summary>Shrinks while it is drawn upwards, and is gone.</summary>
    public static void UfoCatch(SceneObject target, float targetHeight, float time, Action completed)
    {
        target.Transform.ScaleTo(Vector3.Zero, time);
        target.Transform.MoveTo(target.Transform.Position.WithY(targetHeight), time).Then(() =>
        {
            target.Active = false;
            completed?.Invoke();
        });
    }

    public static void RunTextNumber(Label text, long from, long to, float effectTime, string suffix) =>
        Instance?.StartRoutine(Count(text, from, to, effectTime, suffix));

    static Tween Through(SceneObject target, float from, float stepTime, float over, float to)
    {
        Tween.StopAll(target);
        target.Transform.LocalScale = new(from, from, 0);
        // one tween for both steps, so that whoever waits for the end waits for the second
        return Tween.Run(target, 2 * stepTime, share =>
        {
            float size = share < .5f ? float.Lerp(from, over, Tween.Shape(Ease.OutQuad, share * 2))
                : float.Lerp(over, to, Tween.Shape(Ease.OutQuad, share * 2 - 1));
            target.Transform.LocalScale = new(size);
        }).WithEase(Ease.Linear);
    }

    static IEnumerator<Wait> Count(Label text, long from, long to, float effectTime, string suffix)
    {
        long step = (long)((to - from) / MathF.Max(effectTime / Time.FrameTime, 1));
        if (step == 0) step = from < to ? 1 : -1;
        for (long value = from + step; step > 0 ? value < to : value > to; value += step)
        {
            yield return Wait.EndOfFrame;
            text.Text = value + suffix;
        }
        text.Text = to + suffix;
    }
}
