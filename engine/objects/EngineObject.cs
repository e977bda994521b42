namespace Engine;

/// <summary>Whatever a scene can hold or refer to; once destroyed it equals null.</summary>
public abstract class EngineObject
{
    static int lastId;

    /// <summary>Unique within one run of the program.</summary>
    public readonly int Id = Interlocked.Increment(ref lastId);

    public virtual string Name { get; set; } = "";

    public bool IsDestroyed { get; internal set; }

    public static bool operator ==(EngineObject a, EngineObject b)
    {
        bool noA = a is null || a.IsDestroyed, noB = b is null || b.IsDestroyed;
        return noA || noB ? noA == noB : ReferenceEquals(a, b);
    }

    public static bool operator !=(EngineObject a, EngineObject b) => !(a == b);

    /// <summary>Lists tell even destroyed objects apart, so that each can be taken out of them.</summary>
    public override bool Equals(object other) => ReferenceEquals(this, other) || other is null && IsDestroyed;

    public override int GetHashCode() => Id;

    public override string ToString() => $"{Name} ({GetType().Name})";
}

/// <summary>Data that objects share instead of owning: meshes, clips, sounds, settings. Cloning an object never copies it.</summary>
public abstract class DataAsset : EngineObject
{
    /// <summary>What the graphics card has of it; the painter's own.</summary>
    internal object Drawn;
}
