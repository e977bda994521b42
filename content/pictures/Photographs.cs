namespace HollowHunt;

/// <summary>The pictures on the cards. They begin as shadows in fog, until the true ones have been found or taken.</summary>
static class Photographs
{
    static readonly Dictionary<DataAsset, Texture> creatures = [];
    static readonly Dictionary<Map, Texture> maps = [];
    static readonly Dictionary<Thing, Texture> things = [];
    static readonly Picture somebody = Somebody(), somewhere = new(1, 1, [26, 29, 31, 255]), nothing = new(1, 1);

    public static Texture Of(Creature creature) => Find(creatures, creature, somebody);
    public static Texture Of(Map map) => Find(maps, map, somewhere);

    /// <summary>For inventories and menus: a thing on a clear ground. Its picture is taken soon after it was first asked for.</summary>
    public static Texture Of(Thing thing)
    {
        if (things.TryGetValue(thing, out var known)) return known;

        Texture picture = things[thing] = new(nothing);
        if (Drawing.Painter != null) ThingPhotographer.Order(thing, picture);
        return picture;
    }

    public static bool IsTaken(Texture picture) => picture.Picture != somebody && picture.Picture != somewhere;

    /// <summary>Every version of the game takes its own.</summary>
    static string Folder => field ??= Path.Combine(UserFolders.Cache, "pictures",
        $"{typeof(Photographs).Module.ModuleVersionId:N}{typeof(Texture).Module.ModuleVersionId:N}"[..40]);

    public static Picture Load(string name) => Files.Read(PathOf(name), Picture.FromPng);

    public static void Keep(string name, Picture picture)
    {
        Files.Write(PathOf(name), picture.ToPng());
        DropOld();
    }

    /// <summary>What an older game took two months ago.</summary>
    static void DropOld()
    {
        try
        {
            foreach (var version in new DirectoryInfo(Path.GetDirectoryName(Folder)).GetDirectories())
                if (version.FullName != Folder && version.LastWriteTimeUtc < DateTime.UtcNow.AddDays(-60)) version.Delete(recursive: true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Could not tidy the pictures: {e.Message}");
        }
    }

    static string PathOf(string name) => Path.Combine(Folder, name + ".png");

    static Texture Find<T>(Dictionary<T, Texture> all, T subject, Picture before) =>
        all.TryGetValue(subject, out var found) ? found : all[subject] = new(before);

    /// <summary>Head and shoulders, and no more than that.</summary>
    static Picture Somebody()
    {
        Picture picture = new(88, 98);
        for (int y = 0; y < picture.Height; y++)
            for (int x = 0; x < picture.Width; x++)
            {
                Vector2 at = new(x - 44, y);
                float head = (at - new Vector2(0, 34)).Length() / 15, body = new Vector2(at.X / 33, (at.Y - 98) / 44).Length();
                picture[x, y] = new(.02f, .022f, .024f, Math.Clamp((1.15f - MathF.Min(head, body)) * 3, 0, 1));
            }
        return picture;
    }
}
