namespace Engine;

/// <summary>The window that the game is seen in. Places on it are pixels from the lower left corner.</summary>
public static class Screen
{
    /// <summary>What a game without a window takes for granted.</summary>
    public const int StandardWidth = 1280, StandardHeight = 720;

    public static int Width { get; private set; } = StandardWidth;
    public static int Height { get; private set; } = StandardHeight;

    public static Vector2 Size => new(Width, Height);
    public static Rect Area => new(0, 0, Width, Height);

    /// <summary>Pixels for one point of the measure in which the system counts a window's size: 2 on a Mac's dense display.</summary>
    public static float PixelRatio { get; private set; } = 1;

    /// <summary>How many pixels the display has on which the window is. Without a window there is room for any size.</summary>
    public static (int Width, int Height) Display { get; set; } = (int.MaxValue, int.MaxValue);

    /// <summary>Pictures that the display shows in a second.</summary>
    public static int DisplayRate { get; set; } = 60;

    /// <summary>Wanted by the game; the window follows.</summary>
    public static bool FullScreen { get; set; }

    /// <summary>How finely the world is drawn; menus and texts are always sharp.</summary>
    public static PictureQuality Quality { get; set; }

    /// <summary>How much lighter the world is drawn than it is; 1 for as it is.</summary>
    public static float Brightness { get; set; } = 1;

    /// <summary>How often each edge is looked at to smooth it; 0 leaves edges ragged, null decides by the quality.</summary>
    public static int? Smoothing { get; set; }

    /// <summary>The size that was asked for last; null as long as players size the window themselves.</summary>
    public static (int Width, int Height)? WantedSize { get; private set; }

    /// <summary>
    /// Gives the window another size; without one it stays as it is. A full screen keeps its own, and the world is drawn in no more rows than this.
    /// </summary>
    public static void Resize(int width, int height, bool fullScreen)
    {
        WantedSize = width > 0 && height > 0 ? (width, height) : null;
        FullScreen = fullScreen;
    }

    public static bool Holds(int width, int height) => width <= Display.Width && height <= Display.Height;

    /// <summary>The share of the pixels, along each side, that a size wanted for the full screen leaves.</summary>
    internal static float DrawnShare => FullScreen && WantedSize is { } wanted ? Math.Clamp((float)wanted.Height / Height, .1f, 1) : 1;

    /// <summary>False while another program has the keyboard.</summary>
    public static bool HasFocus { get; internal set; } = true;

    public static Cursor Cursor { get; set; }

    public static event Action Resized;

    /// <summary>The picture as the player last saw it, or null without a window.</summary>
    public static Picture TakePicture() => Drawing.Painter?.ReadScreen();

    /// <summary>For the window, and for tests that play another size.</summary>
    public static void Changed(int width, int height, float pixelRatio = 1)
    {
        // a window folded away reports no size at all
        (width, height) = (Math.Max(width, 1), Math.Max(height, 1));
        bool resized = (width, height, pixelRatio) != (Width, Height, PixelRatio);
        (Width, Height) = (width, height);
        PixelRatio = pixelRatio;
        if (resized) Resized?.Invoke();
    }
}

public enum Cursor
{
    Shown,
    Hidden,
    /// <summary>Hidden and held in the window; the mouse then tells only how far it moved.</summary>
    Locked,
}

public enum PictureQuality
{
    /// <summary>As the machine allows.</summary>
    Automatic,
    Plain, Fine, Finest,
}
