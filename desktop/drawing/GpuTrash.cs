using System.Collections.Concurrent;

namespace HollowHunt.Desktop;

/// <summary>Names on the graphics card that nobody holds any more. Only the thread of the window may give them back.</summary>
static unsafe class GpuTrash
{
    public enum Kind { Buffer, VertexArray, Texture, Frame }

    static readonly ConcurrentQueue<(Kind Kind, uint Name)> waiting = new();

    public static void Add(Kind kind, uint name)
    {
        if (name != 0) waiting.Enqueue((kind, name));
    }

    public static void Empty()
    {
        while (waiting.TryDequeue(out var thing))
        {
            uint name = thing.Name;
            switch (thing.Kind)
            {
                case Kind.Buffer: Gl.DeleteBuffers(1, &name); break;
                case Kind.VertexArray: Gl.DeleteVertexArrays(1, &name); break;
                case Kind.Texture: Gl.DeleteTextures(1, &name); break;
                case Kind.Frame: Gl.DeleteFramebuffers(1, &name); break;
            }
        }
    }
}
