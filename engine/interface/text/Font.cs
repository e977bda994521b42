namespace Engine;

/// <summary>The shapes of letters, read from a TrueType file.</summary>
public sealed class Font : DataAsset
{
    /// <summary>What knows many characters on one system or another.</summary>
    static readonly string[] plain = ["DejaVuSans.ttf", "Arial Unicode.ttf", "segoeui.ttf", "Arial.ttf"];

    static readonly string[] folders =
    [
        "/usr/share/fonts", "/usr/local/share/fonts", Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), ".local/share/fonts"),
        Environment.GetFolderPath(Environment.SpecialFolder.Fonts), "/System/Library/Fonts", "/Library/Fonts",
    ];

    /// <summary>Where a published game has its own, which are taken before the system's.</summary>
    internal static string Delivered { get; set; } = Path.Combine(AppContext.BaseDirectory, "fonts");

    static Dictionary<string, string> files;
    static Font standard, last;

    static int count;

    readonly TrueTypeFile file;

    internal readonly int Number = ++count;

    Font(TrueTypeFile file) => this.file = file;

    /// <summary>What labels without a font use.</summary>
    public static Font Standard
    {
        get => standard ??= Find(plain);
        set => standard = value;
    }

    /// <summary>Its heavy letters; null to thicken its own.</summary>
    public Font Bold { get; set; }

    /// <summary>The first of these files that the system has; else any font of the system, else plain boxes, so that a text always takes its room.</summary>
    public static Font Find(params ReadOnlySpan<string> names)
    {
        foreach (string name in names)
            if (Read(name) is { } found) return new(found) { Name = name };

        if (names.Length > 0) Log.Warning($"The font {names[0]} is missing; another one takes its place");
        return Plain();
    }

    /// <summary>Height of a capital letter, for a size of 1.</summary>
    internal float CapitalHeight => file is null ? .7f : (float)file.CapitalHeight / file.UnitsPerEm;

    /// <summary>The shape of a character, in this font or in the one that knows most characters.</summary>
    internal (Font Font, int Shape) ShapeOf(int character)
    {
        if (file is null) return (this, character <= ' ' ? 0 : 1);
        if (file.ShapeOf(character) is > 0 and var own) return (this, own);

        last ??= Plain();
        return last.file?.ShapeOf(character) is > 0 and var other ? (last, other) : (this, 0);
    }

    internal float AdvanceOf(int shape) => file is null ? .55f : (float)file.AdvanceOf(shape) / file.UnitsPerEm;

    internal float KerningOf(int left, int right) => file is null ? 0 : (float)file.KerningOf(left, right) / file.UnitsPerEm;

    /// <summary>Outlines for a size of 1, up being positive.</summary>
    internal void Outline(int shape, List<OutlinePoint> points)
    {
        points.Clear();
        if (file is null)
        {
            if (shape == 0) return;
            foreach (var corner in (ReadOnlySpan<Vector2>)[new(.08f, 0), new(.08f, .6f), new(.47f, .6f), new(.47f, 0)])
                points.Add(new() { Place = corner, OnLine = true, EndsContour = corner == new Vector2(.47f, 0) });
            return;
        }

        file.Outline(shape, points);
        foreach (ref var point in System.Runtime.InteropServices.CollectionsMarshal.AsSpan(points)) point.Place /= file.UnitsPerEm;
    }

    static TrueTypeFile Read(string name)
    {
        files ??= FindFiles();
        if (!files.TryGetValue(name, out string path)) return null;

        try
        {
            return new(File.ReadAllBytes(path));
        }
        catch (Exception error)
        {
            Log.Warning($"The font {path} can't be read: {error.Message}");
            files.Remove(name);
            return null;
        }
    }

    static Font Plain() => new(plain.Select(Read).FirstOrDefault(file => file is not null) ?? AnyFile()) { Name = "Fallback" };

    static TrueTypeFile AnyFile()
    {
        foreach (string name in files.Keys.OrderByDescending(name => name.Contains("Sans")).ToArray())
            if (Read(name) is { } found && found.ShapeOf('e') > 0) return found;
        return null;
    }

    static Dictionary<string, string> FindFiles()
    {
        Dictionary<string, string> found = new(StringComparer.OrdinalIgnoreCase);
        EnumerationOptions all = new() { RecurseSubdirectories = true, IgnoreInaccessible = true };
        foreach (string folder in (ReadOnlySpan<string>)[Delivered, .. folders])
            if (folder.Length > 0 && Directory.Exists(folder))
                foreach (string path in Directory.EnumerateFiles(folder, "*.ttf", all)) found.TryAdd(Path.GetFileName(path), path);
        return found;
    }
}
