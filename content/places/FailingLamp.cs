namespace HollowHunt;

/// <summary>A lamp that burns unevenly and now and then nearly goes out.</summary>
public sealed class FailingLamp : Behaviour
{
    /// <summary>Seconds between two failures, and the share of light that is left then.</summary>
    public float Every = 5, Left = .12f;

    Light lamp;
    float full, start;

    protected override void OnStart()
    {
        lamp = Get<Light>();
        full = lamp.Intensity;
        // neighbours don't fail together
        start = MathF.Abs(Transform.Position.X * 1.7f + Transform.Position.Z * .9f);
    }

    protected override void OnFrame()
    {
        float time = Time.Now + start, round = time % Every, buzz = .94f + .06f * MathF.Sin(time * 47) * MathF.Sin(time * 31);
        bool isOut = round < .5f && MathF.Sin(round * 60) * MathF.Sin(round * 23 + start) > -.2f;
        lamp.Intensity = full * (isOut ? Left : buzz);
    }
}
