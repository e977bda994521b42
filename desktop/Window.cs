using System.Diagnostics;
using Raylib_cs;

namespace HollowHunt.Desktop;

/// <summary>The game's window: runs the frames and shows them.</summary>
sealed class Window(Options options)
{
    Painter painter;

    public bool Open(string title)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint);
        Raylib.InitWindow(options.Width, options.Height, title);
        if (!Raylib.IsWindowReady()) return false;

        Raylib.SetExitKey(KeyboardKey.Null);
        Gl.Load();
        Log.Info($"Drawing with {Gl.Text(Gl.RendererName)}");
        Drawing.Painter = painter = new();
        return true;
    }

    public void Run()
    {
        long last = Stopwatch.GetTimestamp();
        while (!GameLoop.IsQuitting)
        {
            if (Raylib.WindowShouldClose()) GameLoop.Quit();
            Screen.Changed(Raylib.GetRenderWidth(), Raylib.GetRenderHeight(), Raylib.GetWindowScaleDPI().X, Raylib.IsWindowFocused());
            long now = Stopwatch.GetTimestamp();
            GameLoop.Advance((float)Stopwatch.GetElapsedTime(last, now).TotalSeconds);
            last = now;
            painter.DrawFrame();
            if (options.Picture != null && Time.SinceSceneLoaded >= options.After && Time.FrameCount > 2)
            {
                File.WriteAllBytes(options.Picture, painter.ReadScreen().ToPng());
                GameLoop.Quit();
            }
            Raylib.SwapScreenBuffer();
            GameLoop.EndFrame();
            Raylib.PollInputEvents();
        }
        Raylib.CloseWindow();
    }
}
