namespace HollowHunt;

/// <summary>Whoever comes without steps is heard by the gown that sweeps the ground.</summary>
public class Gown : Behaviour
{
    /// <summary>Metres a second at which it is loudest.</summary>
    const float Fast = 4;

    /// <summary>Metres after which its tread is heard again.</summary>
    const float Far = 2.2f;

    public Sound tread;

    static readonly Sound silk = new("gown", () =>
        Wave.Noise(2.6f, 5).Band(t => 2300 + 900 * MathF.Sin(t * MathF.Tau / 1.2f), .8f).Shape(t => .2f + MathF.Pow(MathF.Sin(t * MathF.PI / .6f), 2))
            .Seamless(.2f).Loud(-19).Samples);

    readonly SoundSource hem = new()
    {
        Sound = silk, Loop = true, PlayOnStart = true, Volume = 0, NearDistance = 3, FarDistance = 30, Group = SoundGroup.Danger
    };

    float way;

    protected override void OnCreate() => SceneObject.Add(new SceneObject("Hem") { hem });

    protected override void OnFrame()
    {
        float speed = Get<Body>().Velocity.WithY(0).Length();
        hem.Volume = Maths.MoveTowards(hem.Volume, MathF.Min(1, speed / Fast), Time.FrameTime * 3);
        hem.Pitch = .85f + .08f * speed;
        way += speed * Time.FrameTime;
        if (tread == null || way < Far) return;

        way = 0;
        hem.PlayOnce(tread, 1.5f);
    }
}
