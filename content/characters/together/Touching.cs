namespace HollowHunt;

/// <summary>Keeps somebody's hands where they touch the other one, however big both are.</summary>
public class Touching : Behaviour
{
    /// <summary>Seconds in which a hand comes and goes, and metres by which it leaves its way at the most.</summary>
    const float Comes = .12f, Farthest = .5f;

    Animator body, other;
    sharedActionSystem shared;
    HandOn[] touches = [];
    float began, letsGo;

    /// <summary>When an opponent has seized him last.</summary>
    [RunTime] public float seizedAt = float.NegativeInfinity;

    protected override void OnStart() => (body, shared) = (Get<Animator>(), Get<sharedActionSystem>());

    public void Begin(Animator whom, HandOn[] how, float at = 0)
    {
        other = whom;
        touches = how;
        began = Time.Now - at;
        letsGo = float.PositiveInfinity;
    }

    /// <summary>Seconds since both began; a picture stays where it is.</summary>
    public float? Stands;

    protected override void OnIkPass(int layer)
    {
        if (touches.Length == 0 || other is not { IsDestroyed: false }) return;

        float now = Stands ?? Time.Now - began;
        // one of them was torn out of it
        if (shared is { sharedActionActive: false }) letsGo = MathF.Min(letsGo, now);
        foreach (var touch in touches)
        {
            float weight = Maths.SmoothStep(Math.Clamp(MathF.Min(now - touch.From + Comes, MathF.Min(touch.To, letsGo) + Comes - now) / Comes, 0, 1));
            if (weight <= 0 || other.GetBone(touch.On) is not { } part) continue;

            var own = body.GetIkPosition(touch.Limb);
            var way = part.ToWorldPoint(touch.At * other.Skeleton.Stride) - own;
            if (way.Length() > Farthest) way = way.Normalized * Farthest;
            body.SetIkPosition(touch.Limb, own + way);
            body.SetIkPositionWeight(touch.Limb, weight);
        }
    }
}
