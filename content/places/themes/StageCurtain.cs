namespace HollowHunt;

/// <summary>Velvet as high as a house. A pull at its rope lets it fall between hunter and hunted; nobody sees through it, and it goes up again by
/// itself.</summary>
public sealed class StageCurtain : Behaviour
{
    /// <summary>Seconds for which it falls, stays down and is wound up.</summary>
    const float Falls = .9f, Stays = 14, Winds = 5;

    public float height;
    public BoxCollider hides;

    Vector3 low;
    float fellAt = float.NegativeInfinity;

    // it is built wound up
    protected override void OnStart() => low = Transform.LocalPosition - new Vector3(0, height, 0);

    /// <summary>Of velvet, across the spot; its ropes are wherever <see cref="Rope"/> is built.</summary>
    public static StageCurtain Across(Site at, Material velvet, Material fringe, float width, float height)
    {
        StageCurtain curtain = new() { height = height + .3f };
        var cloth = at.At(0, curtain.height, 0).Moving("Curtain", own =>
        {
            int folds = (int)(width / .42f);
            for (int i = 0; i < folds; i++)
                own.At((i + .5f) * width / folds - width / 2, height / 2, 0).Turned(i % 2 * 84 - 42).Box(velvet, default, new(.6f, height, .02f));
            own.Box(fringe, new(0, .18f, .0f), new(width, .3f, .34f));
        }, curtain);
        curtain.hides = new() { Enabled = false, Center = new(0, height / 2, 0), Size = new(width, height, .1f) };
        cloth.Add(new SceneObject("Hides") { Layer = GameLayers.OpenDoors, Parts = [curtain.hides] });
        at.Prepare(Hall.Curtain);
        return curtain;
    }

    /// <summary>Hangs where one can reach it, with the wall behind the spot.</summary>
    public void Rope(Site at, Material hemp)
    {
        at.Tube(hemp, new(0, .5f, .2f), new(0, 3.3f, .2f), .025f, sides: 6).Tube(hemp, new(0, 1.1f, .2f), new(0, 1.45f, .2f), .045f, .04f, 8);
        at.At(0, 0, .3f).Turned(180).Device("Curtain", "Let it fall", null, null, Fall);
    }

    public void Fall()
    {
        if (Time.Now < fellAt + Falls + Stays + Winds)
        {
            Sounds.Play(Signals.Refused, group: SoundGroup.Effects);
            return;
        }

        fellAt = Time.Now;
        Sounds.PlayAt(Hall.Curtain, Transform.Parent?.Position ?? Transform.Position, 1, nearDistance: 8, farDistance: 60);
    }

    protected override void OnFrame()
    {
        float since = Time.Now - fellAt;
        if (since > Falls + Stays + Winds + .5f) return;

        float fall = Math.Clamp(since / Falls, 0, 1), wound = Math.Clamp((since - Falls - Stays) / Winds, 0, 1);
        Lift(MathF.Max(1 - fall * fall, wound));
    }

    void Lift(float share)
    {
        Transform.LocalPosition = low + new Vector3(0, height * share, 0);
        hides.Enabled = share < .6f;
    }
}
