using static Engine.Shape;

namespace HollowHunt;

/// <summary>What tools with a trigger are held by.</summary>
static class Handle
{
    public static readonly Grip Right = new(new(.012f, -.028f, -.018f), new(0, -.15f, 1), new(1, 0, -.1f)),
        Left = new(new(-.012f, -.012f, .165f), new(.25f, .1f, 1), new(-1, -.1f, .2f));
    /// <summary>Around the other hand.</summary>
    public static readonly Grip Below = new(new(-.02f, -.035f, .006f), new(.35f, -.1f, 1), new(-1, -.1f, .3f));

    static readonly Finish steel = Finish.Blued;

    /// <summary>A grip below the origin, with a trigger before it.</summary>
    public static void Grip(this Model thing, Finish skin)
    {
        var grip = thing.Piece("Grip", skin, grain: .6f);
        grip.Add(skin.Clay with { Blend = .004f }, Block(new(0, -.032f, -.019f), new(.029f, .1f, .041f), .0115f).Turned(pitch: 14));
        for (int i = 0; i < 4; i++)
            grip.Carve(skin.Clay with { Blend = .002f }, Ball(new(0, -.014f - i * .019f, .005f - i * .0046f), new Vector3(.03f, .0075f, .0062f)));
        var guard = thing.Piece("Guard", steel, grain: .6f);
        guard.Add(steel.Clay with { Blend = .0015f },
            Strand([new(0, .014f, .058f), new(0, -.0105f, .055f), new(0, -.0155f, .042f), new(0, -.0155f, .012f), new(0, -.004f, -.002f)], .003f, .0034f));
        var trigger = thing.Piece("Trigger", steel, new(0, .013f, .026f), .4f);
        trigger.Add(steel.Clay with { Blend = .001f },
            Strand([new(0, .013f, .026f), new(0, .003f, .0285f), new(0, -.004f, .0275f), new(0, -.0095f, .031f)], .0031f, .0021f));
    }

    /// <summary>A second one for the left hand, along the barrel.</summary>
    public static void Foregrip(this Model thing, Finish skin)
    {
        var posts = thing.Piece("Posts", steel, grain: .5f);
        foreach (float z in (float[])[.132f, .198f]) posts.Add(steel, Block(new(0, .031f, z), new(.012f, .032f, .014f), .002f));
        var grip = thing.Piece("Foregrip", skin, grain: .6f);
        grip.Add(skin.Clay with { Blend = .004f }, Block(new(0, .006f, .165f), new(.034f, .036f, .105f), .014f));
        for (int i = 0; i < 7; i++) grip.Carve(skin.Clay with { Blend = .0015f }, Block(new(0, -.0125f, .125f + i * .0132f), new(.05f, .005f, .0045f), .0015f));
    }

    /// <summary>Something that is the same in several places around the barrel.</summary>
    /// <param name="add">Gets a way outwards, and one around.</param>
    public static void Around(int count, Action<int, Vector3, Vector3> add)
    {
        for (int i = 0; i < count; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / count);
            add(i, new(sin, cos, 0), new(cos, -sin, 0));
        }
    }
}
