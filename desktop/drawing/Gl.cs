/*
 * Binds OpenGL's functions to static function pointers, so that other code calls the driver
 * directly, and settles whether pictures are drawn as for a card or as for a processor. The
 * pointers are null until Load has run, which needs a current context. Load walks the public
 * fields by reflection, looks up each by its name and throws if one can't be found. Then it reads
 * the renderer's name, on which ProcessorDraws, HasCard and LooksAlongSurfaces depend. Where the
 * processor draws, it also sets up the C library's allocator and has background threads touch
 * memory ahead of its use.
 */
using System.Runtime.InteropServices;
using System.Text;

namespace HollowHunt.Desktop;

/// <summary>The graphics card's functions, those of OpenGL 3.3 that the game uses, without their prefix.</summary>
static unsafe class Gl
{
    public const uint
        Depth = 0x100, ColorBit = 0x4000, Points = 0, Triangles = 4,
        Zero = 0, One = 1, SourceAlpha = 0x302, OneMinusSourceAlpha = 0x303, TargetColor = 0x306,
        Never = 0x200, Equal = 0x202, LessOrEqual = 0x203, Greater = 0x204, Always = 0x207,
        Back = 0x405, Clockwise = 0x900, CounterClockwise = 0x901,
        CullFaces = 0xB44, DepthTest = 0xB71, Blend = 0xBE2, ScissorTest = 0xC11, DepthOffset = 0x8037, SeamlessCubes = 0x884F,
        Texture2D = 0xDE1, Texture3D = 0x806F, TextureArray = 0x8C1A, TextureBuffer = 0x8C2A, Texture0 = 0x84C0,
        MagFilter = 0x2800, MinFilter = 0x2801, WrapS = 0x2802, WrapT = 0x2803, MostSlanted = 0x84FE,
        CompareMode = 0x884C, CompareFunc = 0x884D, CompareToTexture = 0x884E,
        Bytes = 0x1401, Shorts = 0x1402, Ints = 0x1405, Floats = 0x1406, Halves = 0x140B,
        ArrayBuffer = 0x8892, IndexBuffer = 0x8893, UniformBuffer = 0x8A11,
        VertexShader = 0x8B31, FragmentShader = 0x8B30, CompileStatus = 0x8B81, LinkStatus = 0x8B82,
        Frame = 0x8D40, ReadFrame = 0x8CA8, DrawFrame = 0x8CA9, Color0 = 0x8CE0, DepthPart = 0x8D00,
        FrameComplete = 0x8CD5, BoundFrame = 0x8CA6,
        StaticDraw = 0x88E4, StreamDraw = 0x88E0, MapToWrite = 0xA, Vendor = 0x1F00, RendererName = 0x1F01, Version = 0x1F02;

    /// <summary>
    /// These are signed because they go into signed parameters, such as the last of TexParameteri
    /// or the inner format of TexImage2D. A constant int that isn't negative still converts by
    /// itself where a uint is wanted, but a constant uint doesn't convert to int.
    /// </summary>
    public const int
        Nearest = 0x2600, Linear = 0x2601, LinearMipNearest = 0x2701, LinearMipLinear = 0x2703, Repeat = 0x2901, ClampToEdge = 0x812F,
        Red = 0x1903, Rgba = 0x1908, DepthComponent = 0x1902, RgbaInteger = 0x8D99,
        Rg32Ui = 0x823C, Rgba32Ui = 0x8D70, Rgba8 = 0x8058, Rgba16F = 0x881A, Rgba32F = 0x8814, Depth24 = 0x81A6;

    /// <summary>
    /// From here on a field's name is part of the lookup: Load puts "gl" before it, so renaming one
    /// asks the driver for another function. A new public field needs no other registration.
    /// Nothing compares the parameter types with the driver's, so they must match OpenGL's own
    /// declaration exactly.
    /// </summary>
    public static delegate* unmanaged<int, int, int, int, void> Viewport, Scissor;
    public static delegate* unmanaged<uint, void> Clear, Enable, Disable, DepthFunc, CullFace, FrontFace, ActiveTexture, CompileShader, LinkProgram, UseProgram,
        DeleteShader, DeleteProgram, BindVertexArray, GenerateMipmap, ReadBuffer;
    public static delegate* unmanaged<float, float, float, float, void> ClearColor;
    public static delegate* unmanaged<byte, void> DepthMask;
    public static delegate* unmanaged<byte, byte, byte, byte, void> ColorMask;
    public static delegate* unmanaged<uint, uint, void> BlendFunc, BindTexture, BindBuffer, AttachShader, BindFramebuffer, VertexAttribDivisor;
    public static delegate* unmanaged<uint, uint, uint, uint, void> BlendFuncSeparate;
    public static delegate* unmanaged<float, void> PointSize;
    public static delegate* unmanaged<float, float, void> PolygonOffset;
    public static delegate* unmanaged<uint, int, void> PixelStorei;
    public static delegate* unmanaged<uint, int*, void> GetIntegerv;
    public static delegate* unmanaged<uint, uint, int*, void> GetIntegeri_v, GetVertexAttribiv;
    public static delegate* unmanaged<uint, uint, void**, void> GetVertexAttribPointerv;
    public static delegate* unmanaged<uint, uint, uint, int*, void> GetFramebufferAttachmentParameteriv;
    public static delegate* unmanaged<uint, byte> IsEnabled;
    public static delegate* unmanaged<void> Flush, Finish;
    public static delegate* unmanaged<uint> GetError;
    public static delegate* unmanaged<uint, byte*> GetString;

    public static delegate* unmanaged<int, uint*, void> GenTextures, DeleteTextures, GenBuffers, DeleteBuffers, GenVertexArrays, DeleteVertexArrays,
        GenFramebuffers, DeleteFramebuffers, DrawBuffers;
    public static delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void> TexImage2D;
    public static delegate* unmanaged<uint, int, int, int, int, int, int, uint, uint, void*, void> TexImage3D;
    public static delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void> TexSubImage2D;
    public static delegate* unmanaged<uint, int, int, int, int, int, int, int, uint, uint, void*, void> TexSubImage3D;
    public static delegate* unmanaged<uint, uint, int, void> TexParameteri;

    public static delegate* unmanaged<uint, nint, void*, uint, void> BufferData;
    public static delegate* unmanaged<uint, nint, nint, void*, void> BufferSubData;
    /// <summary>
    /// What it returns may be written only until UnmapBuffer; GpuMesh.Take fills its corners
    /// through it.
    /// </summary>
    public static delegate* unmanaged<uint, nint, nint, uint, void*> MapBufferRange;
    public static delegate* unmanaged<uint, byte> UnmapBuffer;
    public static delegate* unmanaged<uint, int, uint, void> TexBuffer;
    public static delegate* unmanaged<uint, uint, uint, void> BindBufferBase, UniformBlockBinding;
    /// <summary>
    /// The last parameter is a number, not a pointer, since it counts bytes from the start of the
    /// buffer bound to ArrayBuffer at the time of the call.
    /// </summary>
    public static delegate* unmanaged<uint, int, uint, byte, int, nint, void> VertexAttribPointer;
    public static delegate* unmanaged<uint, int, uint, int, nint, void> VertexAttribIPointer;
    public static delegate* unmanaged<uint, void> EnableVertexAttribArray, DisableVertexAttribArray;
    public static delegate* unmanaged<uint, int, int, void> DrawArrays;
    public static delegate* unmanaged<uint, int, uint, nint, void> DrawElements;
    public static delegate* unmanaged<uint, int, uint, nint, int, void> DrawElementsInstanced;

    public static delegate* unmanaged<uint, uint> CreateShader, CheckFramebufferStatus;
    public static delegate* unmanaged<uint> CreateProgram;
    public static delegate* unmanaged<uint, int, byte**, int*, void> ShaderSource;
    public static delegate* unmanaged<uint, uint, int*, void> GetShaderiv, GetProgramiv;
    public static delegate* unmanaged<uint, int, int*, byte*, void> GetShaderInfoLog, GetProgramInfoLog;
    public static delegate* unmanaged<uint, byte*, int> GetUniformLocation;
    public static delegate* unmanaged<uint, byte*, uint> GetUniformBlockIndex;
    public static delegate* unmanaged<int, int, void> Uniform1i;
    public static delegate* unmanaged<int, float, void> Uniform1f;
    public static delegate* unmanaged<int, int, float*, void> Uniform4fv;
    public static delegate* unmanaged<int, int, byte, float*, void> UniformMatrix4fv;

    public static delegate* unmanaged<uint, uint, uint, uint, int, void> FramebufferTexture2D;
    public static delegate* unmanaged<uint, uint, uint, int, int, void> FramebufferTextureLayer;
    public static delegate* unmanaged<int, int, int, int, int, int, int, int, uint, uint, void> BlitFramebuffer;
    public static delegate* unmanaged<int, int, int, int, uint, uint, void*, void> ReadPixels;

    /// <summary>Finds all functions; needs the window's context.</summary>
    /// <param name="asWithCard">Draws as for a graphics card even if there is none.</param>
    public static void Load(bool asWithCard)
    {
        // The names are tried in order and the first that loads is kept, so on Linux the plain
        // name counts only where the numbered one is missing.
        string[] libraries = OperatingSystem.IsWindows() ? ["opengl32.dll"]
            : OperatingSystem.IsMacOS() ? ["/System/Library/Frameworks/OpenGL.framework/OpenGL"] : ["libGL.so.1", "libGL.so"];
        nint library = 0;
        foreach (string name in libraries)
            if (NativeLibrary.TryLoad(name, out library)) break;

        // Stays null where the library exports neither name, as on macOS; every function is then
        // taken from the library's own exports.
        delegate* unmanaged<byte*, nint> ask = null;
        foreach (string name in (string[])["glXGetProcAddressARB", "wglGetProcAddress"])
            if (NativeLibrary.TryGetExport(library, name, out nint address)) ask = (delegate* unmanaged<byte*, nint>)address;

        // Without flags GetFields returns only public fields, so private state such as
        // ProcessorDraws isn't taken for a function.
        foreach (var field in typeof(Gl).GetFields())
        {
            // Constants are literal fields and have no address to find. A public static field that
            // isn't const would be looked up like a function.
            if (field.IsLiteral) continue;

            nint function = 0;
            // Windows answers small numbers for what it doesn't have
            if (ask != null) fixed (byte* text = Encoding.ASCII.GetBytes("gl" + field.Name + "\0")) function = ask(text);
            // Takes what the driver's lookup didn't give from the library itself. On Windows that
            // holds for the oldest functions, such as glClear, which only opengl32.dll exports. A
            // failed search sets the address to 0, so an answer of 1 or -1 also ends in the
            // exception below.
            if (function is >= -1 and <= 3) NativeLibrary.TryGetExport(library, "gl" + field.Name, out function);
            if (function == 0) throw new PlatformNotSupportedException($"The graphics driver lacks gl{field.Name}");

            field.SetValue(null, function);
        }
        // Can't come before the loop, because Text calls GetString, which the loop fills.
        string renderer = Text(RendererName);
        ProcessorDraws = ((string[])["llvmpipe", "softpipe", "SwiftShader", "Basic Render"]).Any(renderer.Contains);
        // With llvmpipe and asWithCard, HasCard is true while ProcessorDraws stays true: drawing
        // goes as for a card, yet LooksAlongSurfaces is false and KeepMemory still runs.
        HasCard = asWithCard || !ProcessorDraws;
        Log.Info(!ProcessorDraws ? $"Drawing with {renderer}"
            : $"There is no graphics card: the processor draws ({renderer}){(asWithCard ? ", as a card would" : "")}");
        if (ProcessorDraws) KeepMemory();
    }

    /// <summary>For every mesh the driver takes memory and gives it back. If the system had it again, a fifth of the time would go into clearing it.</summary>
    static void KeepMemory()
    {
        // The numbers by which glibc's mallopt knows two settings: how much free memory at the
        // heap's end is kept, and from what size a request gets a mapping of its own.
        const int largestKept = -1, leastFromSystem = -3;
        // Leaves all as it was on other systems, or where this C library or its function isn't
        // found.
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libc.so.6", out nint library)
            || !NativeLibrary.TryGetExport(library, "mallopt", out nint function)) return;

        // Keeps up to 256 + 128 = 384 MB, and lets requests below 32 MB come from the heap. A
        // larger one is mapped by itself and goes back to the system when freed.
        var set = (delegate* unmanaged<int, int, int>)function;
        set(largestKept, MemoryOfPlace + (128 << 20));
        set(leastFromSystem, 32 << 20);
        // Must follow both settings: the 16 MB parts lie below the 32 MB limit and their sum below
        // the 384 MB kept, so freeing them doesn't return them to the system.
        FetchMemory();
    }

    /// <summary>What the driver takes at least until it has drawn the first picture of a place.</summary>
    const int MemoryOfPlace = 256 << 20;

    /// <summary>
    /// The system hands memory over only when it is first touched, which can take a quarter of a start, most of all on a machine within another.
    /// So other cores touch what this thread is about to need.
    /// </summary>
    static void FetchMemory()
    {
        // 256 MB make 16 parts of 8 pages each, 128 pages in all. A part must remain a whole
        // number of pages and below the limit set in KeepMemory.
        const int part = 16 << 20, page = 2 << 20;
        var parts = new nint[MemoryOfPlace / part];
        // All parts are held at once before any is freed; otherwise the allocator could hand out
        // the same piece again and again.
        for (int i = 0; i < parts.Length; i++) parts[i] = (nint)NativeMemory.Alloc(part);
        // given back it is still there, because so much is kept
        for (int i = parts.Length - 1; i >= 0; i--) NativeMemory.Free((void*)parts[i]);
        // Shared by the threads. It starts at -1 because Increment returns the raised value, so
        // the first page taken is 0 and no two threads get the same one.
        int next = -1;
        // Page 19, for example, lies in part 19 / 8 = 2, at 19 % 8 = 3 pages or 6 MB from its
        // start. Or with 0 is atomic, so it can't overwrite what another thread stores there
        // meanwhile. Load doesn't wait for these threads, and as background threads they don't
        // keep the program from ending.
        for (int i = 0; i < 4; i++)
            new Thread(() =>
            {
                // changes nothing, since it may be in use by now
                for (int at; (at = Interlocked.Increment(ref next)) < MemoryOfPlace / page;)
                    Interlocked.Or(ref *(int*)(parts[at / (part / page)] + at % (part / page) * (nint)page), 0);
            }) { IsBackground = true }.Start();
    }

    /// <summary>
    /// False until Load has read the renderer's name. It tells who really draws, whatever
    /// asWithCard asks for.
    /// </summary>
    static bool ProcessorDraws;

    /// <summary>Whether all is drawn as suits a graphics card. Without one the processor draws, in ways of its own.</summary>
    public static bool HasCard { get; private set; } = true;

    /// <summary>Looking along surfaces that are seen from the side takes a processor half a minute for each picture.</summary>
    public static bool LooksAlongSurfaces => !ProcessorDraws;

    /// <summary>
    /// Copies the driver's text into a string, and gives an empty one where the driver answers
    /// null, so callers needn't check.
    /// </summary>
    public static string Text(uint what) => Marshal.PtrToStringUTF8((nint)GetString(what)) ?? "";
}
