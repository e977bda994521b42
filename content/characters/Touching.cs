namespace HollowHunt;

/// <summary>Keeps somebody's hands where they touch the other one, however big both are.</summary>
public class Touching : Behaviour
{
    /// <summary>Seconds in which a hand comes and goes, and metres by which it leaves its way at the most.</summary>
    const float Comes = .12f, Farthest = .5f;

    Animator body, other;
    HandOn[] touches = [];
    float began;

    protected override void OnStart() => body = Get<Animator>();

    public void Begin(Animator whom, HandOn[] how, float at = 0) => (other, touches, began) = (whom, how, Time.Now - at);
    public void LetGo() => touches = [];

    /// <summary>Seconds since both began; a picture stays where it is.</summary>
    public float? Stands;

    protected override void OnIkPass(int layer)
    {
        if (touches.Length == 0 || other is not { IsDestroyed: false }) return;

        float now = Stands ?? Time.Now - began;
        foreach (var touch in touches)
        {
            float weight = Maths.SmoothStep(Math.Clamp(MathF.Min(now - touch.From + Comes, touch.To + Comes - now) / Comes, 0, 1));
            if (weight <= 0 || other.GetBone(touch.On) is not { } part) continue;

            var own = body.GetIkPosition(touch.Limb);
            var way = part.ToWorldPoint(touch.At * other.Skeleton.Stride) - own;
            if (way.Length() > Farthest) way = way.Normalized * Farthest;
            body.SetIkPosition(touch.Limb, own + way);
            body.SetIkPositionWeight(touch.Limb, weight);
        }
    }
}
