namespace Engine;

/// <summary>The names of the 32 layers, and masks made of them.</summary>
public static class Layers
{
    public const int Everything = ~0, Nothing = 0;

    static readonly string[] names = new string[32];

    public static int Mask(params ReadOnlySpan<string> layers)
    {
        int mask = 0;
        foreach (var layer in layers)
            if (Find(layer) is var index and >= 0) mask |= 1 << index;
        return mask;
    }

    /// <summary>The layer's number, or -1.</summary>
    public static int Find(string name) => Array.IndexOf(names, name);

    public static string NameOf(int layer) => layer is >= 0 and < 32 ? names[layer] ?? "" : "";

    public static void Name(int layer, string name) => names[layer] = name;

    public static bool Has(int mask, int layer) => (mask & 1 << layer) != 0;
}
