namespace HollowHunt.Desktop;

/// <summary>
/// A program's pictures are numbered as they are declared. Where it has a list, the driver goes by how the last program looked at its picture of that
/// number, and compiles everything anew whenever that was another way: a tenth of a second, in the middle of a hunt. So lists are declared before
/// pictures, and before a program with lists is used, whatever is left of others is replaced by always the same.
/// </summary>
static unsafe class Leftovers
{
    const int MostLists = 4;
    const uint DrawsNothing = 0x8C89;

    static GpuProgram same;
    static delegate* unmanaged<uint, int, int, void> draw;
    /// <summary>How many of the first numbers are as they should be.</summary>
    static int clean;

    /// <summary>Only a processor's driver does so.</summary>
    public static void Begin()
    {
        if (Gl.HasCard) return;

        draw = Gl.DrawArrays;
        GpuProgram made = new("leftovers.vert", "leftovers.frag");
        // nothing is ever there
        foreach (string name in (ReadOnlySpan<string>)["first", "second", "third", "fourth"]) made.Set(name, GpuProgram.FreeUnit);
        same = made;
    }

    /// <summary>To be called before a program is used.</summary>
    public static void Before(int lists, int pictures)
    {
        if (same == null) return;

        if (clean < lists)
        {
            Clear();
            clean = MostLists;
        }
        if (pictures > 0) clean = Math.Min(clean, lists);
    }

    /// <summary>In whatever context is this thread's own.</summary>
    public static void Clear()
    {
        Gl.Enable(DrawsNothing);
        same.UseAsItIs();
        draw(Gl.Triangles, 0, 3);
        Gl.Disable(DrawsNothing);
    }
}
