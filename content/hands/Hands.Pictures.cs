namespace HollowHunt;

/// <summary>What there is to look at afterwards.</summary>
partial class Hands
{
    const int Columns = 4, Width = 480, Height = 360, Gap = 4;
    const float LeastLight = .4f;

    Viewpoint view;
    readonly Dictionary<int, Camera> cameras = [];

    /// <summary>Whoever can show the frame as the player sees it; without a window there are no pictures, and time passes all the same.</summary>
    public Func<Picture> Screenshot = static () => null;

    IEnumerable<float> TakePicture(string name)
    {
        if (See(Screen.Width, Screen.Height) is { } picture) Keep(name, picture);
        yield break;
    }

    /// <summary>Several in one sheet, row by row.</summary>
    IEnumerable<float> TakeRow(string name, int count, float every)
    {
        int height = view == null ? Width * Screen.Height / Screen.Width : Height;
        int columns = Math.Min(count, Columns), rows = (count + columns - 1) / columns;
        Picture sheet = new(columns * (Width + Gap) - Gap, rows * (height + Gap) - Gap);
        for (int i = 0; i < count; i++)
        {
            if (See(Width, height) is { } picture) sheet.Paste(picture, i % columns * (Width + Gap), i / columns * (height + Gap));
            if (i < count - 1) yield return every;
        }
        if (Drawing.Painter != null) Keep(name, sheet);
    }

    void Keep(string name, Picture picture) => Keep(name, Path.HasExtension(name) ? "" : ".png", picture.ToPng());

    void Keep(string name, string kind, byte[] data)
    {
        string file = Path.GetFullPath(name + kind);
        if (!Files.Write(file, data)) throw now.Wrong($"{file} can't be written");
    }

    Picture See(int width, int height)
    {
        if (Drawing.Painter == null) return null;
        if (view == null) return Screenshot() is { } seen ? seen.Width == width ? seen : seen.Shrunk(width, height) : null;

        if (!cameras.TryGetValue(width, out var camera))
        {
            cameras[width] = camera = new() { Target = new(width, height), Enabled = false };
            _ = new SceneObject("Onlooker") { camera };
        }
        camera.LayerMask = ~(1 << GameLayers.OnMap | 1 << GameLayers.Examined | GameLayers.OnlyFelt);
        view.Aim(camera, !view.IsWithPlayer ? null : view.OfHunter ? Hunter : Player);
        Water.LookFrom(camera.Transform.Position);
        var air = Atmosphere.Current;
        var above = air.AmbientAbove;
        var around = air.AmbientAround;
        var below = air.AmbientBelow;
        if (view.IsWithPlayer)
        {
            air.AmbientAbove = Lit(above);
            air.AmbientAround = Lit(around);
            air.AmbientBelow = Lit(below);
        }
        // floors mirror the picture before, and lamps take a while until they throw shadows
        for (int i = 0; i < 3; i++) camera.Draw();
        air.AmbientAbove = above;
        air.AmbientAround = around;
        air.AmbientBelow = below;
        if (Camera.Main is { } own) Water.LookFrom(own.Transform.Position);
        return camera.Target.Read();
    }

    playerController Hunter =>
        Scenes.FindAll<playerController>().FindAll(who => who.usedByAI).MinBy(who => Vector3.DistanceSquared(who.Transform.Position, Player.Transform.Position))
            ?? throw now.Wrong("nobody hunts here");

    /// <summary>How he holds himself can be seen at night too.</summary>
    static Color Lit(Color ambient) => new(MathF.Max(ambient.R, LeastLight), MathF.Max(ambient.G, LeastLight), MathF.Max(ambient.B, LeastLight));
}
