namespace HollowHunt;

/// <summary>A streak of light over what has fallen out of something: the more it is worth, the higher and the warmer.</summary>
public class Glint : Behaviour
{
    /// <summary>From so much money on.</summary>
    static readonly (int Worth, float High, Material Look)[] ranks =
        [(30, .75f, Lit(new(1.1f, .3f, .06f, .9f))), (9, .48f, Lit(new(.95f, .62f, .16f, .75f))), (0, .26f, Lit(new(.42f, .47f, .52f, .55f)))];

    const float Breathes = 2.2f;

    public LineRenderer streak;
    public float high;

    /// <remarks>What nobody would buy shows nothing.</remarks>
    public static void Show(SceneObject thing)
    {
        if (thing.Get<inventoryObject>()?.inventoryObjectInfo is not { } record) return;

        float worth = record.vendorPrice * (thing.Get<pickUpObject>()?.amount ?? 1);
        var rank = Array.Find(ranks, rank => worth >= rank.Worth);
        LineRenderer streak = new() { Material = rank.Look, StartWidth = .016f, EndWidth = 0, CastsShadows = false, PointCount = 2 };
        thing.Add(new SceneObject("Glint") { streak, new Glint { streak = streak, high = rank.High } });
    }

    protected override void OnFrame()
    {
        var foot = Transform.Position;
        float now = high * (1 + .14f * MathF.Sin(Time.Now * Breathes));
        (streak.Points[0], streak.Points[1]) = (foot, foot + new Vector3(0, now, 0));
    }

    static Material Lit(Color color) => new(Shader.Glowing) { Color = color };
}
