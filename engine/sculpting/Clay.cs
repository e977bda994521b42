namespace Engine;

/// <summary>What a body's surface is, where it is looked at closely.</summary>
public enum Stuff { Skin, Cloth, Wood }

/// <summary>What a shape is made of and how it joins what is there.</summary>
public record struct Clay(Color Color)
{
    /// <summary>Blotches of another colour; its opacity says how strong they are.</summary>
    public Color Spots { get; init; }
    public float SpotSize { get; init; } = .03f;
    /// <summary>The colour towards the far end of a shape; its opacity says how strong it gets there.</summary>
    public Color Tip { get; init; }

    public Stuff Stuff { get; init; }
    /// <summary>0 dry and dull, 1 wet and shining.</summary>
    public float Wet { get; init; }
    /// <summary>Light of its own.</summary>
    public float Glow { get; init; }

    /// <summary>How far, in metres, shapes melt into what is there already; for paint, how soft its edge is.</summary>
    public float Blend { get; init; } = .02f;

    /// <summary>How far, in metres, the surface rises and falls; <see cref="Grain"/> is the size of the bumps along a shape's own axes.</summary>
    public float Relief { get; init; }
    public Vector3 Grain { get; init; } = new(.03f);
    /// <summary>0 round bumps, 1 sharp folds.</summary>
    public float Folds { get; init; }

    internal readonly Clay Scaled(float by) => this with { Blend = Blend * by, Relief = Relief * by, Grain = Grain * by, SpotSize = SpotSize * by };
}
