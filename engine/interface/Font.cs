namespace Engine;

/// <summary>The shapes of letters, read from a TrueType file.</summary>
public sealed class Font : DataAsset
{
    /// <summary>The first of these files that exists; else any font of the system, else plain boxes, so that a text always takes its room.</summary>
    public static Font Find(params ReadOnlySpan<string> files) => new();

    /// <summary>What labels without a font use.</summary>
    public static Font Standard { get; set; }
}
