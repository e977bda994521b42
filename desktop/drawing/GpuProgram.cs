using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.InteropServices;
using System.Text;

namespace HollowHunt.Desktop;

/// <summary>A pair of shaders, made from the files in "shaders".</summary>
sealed unsafe class GpuProgram
{
    /// <summary>Which picture the shaders find under which name, whatever program runs.</summary>
    static readonly string[] samplers = ["picture", "shadowMaps", "looks", "slopes", "lampLists", "stains", "depths", "bloom", "air",
        "before", "shape", "overcast", "lamps", "notes", "paints", "halo"];

    /// <summary>What shows beside a material's own surface: on bodies, on what is sawn, close by.</summary>
    static readonly string[] layers = [$"CLOTH_LAYER {(int)SurfaceKind.Cloth}.0", $"WOOD_LAYER {(int)SurfaceKind.Wood}.0",
        $"PLASTER_LAYER {(int)SurfaceKind.Plaster}.0", $"SAWN_LAYER {(int)SurfaceKind.Sawn}.0", $"SAND_LAYER {(int)SurfaceKind.Sand}.0",
        $"FIRST_LAMP {(sizeof(FrameData) - sizeof(FrameData.LampList)) / sizeof(Vector4)}", $"BODY_VALUES {Scenery.BodyValues}", $"WOUNDS {Paint.ListedCount}"];

    const string Version = "#version 330\n";

    /// <summary>Four pixels that are painted together can tell each other what they found, if the driver says exactly how they differ.</summary>
    const string ForProcessor = "#extension GL_ARB_derivative_control : enable\n#extension GL_ARB_texture_gather : enable\n";

    static readonly string[] lists = ["lamps", "lampLists", "paints", "notes"];
    /// <summary>Where no picture ever is.</summary>
    public static readonly int FreeUnit = samplers.Length;

    /// <summary>
    /// Milliseconds of work within which the driver reads a small program from its files, and any on average. Making takes ten times that.
    /// On a busy machine reading can take three times as long, so where most are sure to be known it takes more to doubt it.
    /// </summary>
    const double MostToRead = 1.5;
    static double MeanToRead => DriverFiles.AreOffered ? 7.5 : 2.5;
    static int madeCount;
    static double madeIn;

    /// <summary>Those that are made once all are known; null while each is made at once.</summary>
    static List<GpuProgram> waiting;

    uint id = Gl.CreateProgram();
    readonly string vertex, fragment;
    readonly string[] defines;
    int listCount, pictureCount;
    readonly Dictionary<string, int> places = [];

    /// <param name="defines">Names that the shaders ask for with #ifdef.</param>
    public GpuProgram(string vertex, string fragment, params string[] defines)
    {
        this.vertex = vertex;
        this.fragment = fragment;
        this.defines = defines;
        if (waiting != null) waiting.Add(this);
        else Count(MakeOrLeave());
    }

    /// <summary>Makes all that are asked for meanwhile, side by side if the driver doesn't know them yet. None can be used before.</summary>
    public static void MakeTogether(Action ask)
    {
        List<GpuProgram> all = waiting = [];
        try
        {
            ask();
        }
        finally
        {
            waiting = null;
        }
        int next = 0;
        for (double took = 0; next < all.Count && took < 2 * MeanToRead; next++) Count(took = all[next].MakeOrLeave());
        if (next == all.Count) return;

        var times = new double[all.Count];
        Lessons.ShareOut(new(Enumerable.Range(next, all.Count - next).Select(i => (Action)(() => times[i] = all[i].MakeOrLeave()))));
        for (; next < all.Count; next++) Count(times[next]);
    }

    static void Count(double took)
    {
        madeCount++;
        madeIn += took;
    }

    public bool IsRefused => id == 0;

    /// <summary>Without menus there is no game, so it ends if the driver refuses them. Whatever else it refuses is missing, and all the rest shows.</summary>
    public static bool CanLeave;

    double MakeOrLeave()
    {
        try
        {
            return Make();
        }
        catch (InvalidOperationException refusal) when (CanLeave)
        {
            Log.Error($"The driver refuses a shader. {refusal.Message}");
            id = 0;
            return 0;
        }
    }

    /// <returns>The milliseconds that it took.</returns>
    double Make()
    {
        double begun = ThreadWork.Milliseconds;
        foreach (var (kind, file) in (ReadOnlySpan<(uint, string)>)[(Gl.VertexShader, vertex), (Gl.FragmentShader, fragment)])
        {
            uint shader = Compile(kind, file, defines);
            Gl.AttachShader(id, shader);
            Gl.DeleteShader(shader);
        }
        Gl.LinkProgram(id);
        int done;
        Gl.GetProgramiv(id, Gl.LinkStatus, &done);
        if (done == 0) throw new InvalidOperationException($"{vertex} + {fragment}: {Complaint(Gl.GetProgramInfoLog, id)}");

        double took = ThreadWork.Milliseconds - begun;
        if (took > MostToRead) Lessons.Share(id);
        UseAsItIs();
        for (int i = 0; i < samplers.Length; i++) Gl.Uniform1i(this[samplers[i]], i);
        listCount = lists.Count(list => this[list] >= 0);
        pictureCount = samplers.Count(sampler => this[sampler] >= 0) - listCount;
        Bind("Frame", 0);
        Bind("Bones", 1);
        return took;
    }

    /// <summary>The place of a value; -1 for one that the shaders don't use, which may be set all the same.</summary>
    public int this[string name]
    {
        get
        {
            if (places.TryGetValue(name, out int place)) return place;

            fixed (byte* text = Encoding.ASCII.GetBytes(name + "\0")) place = Gl.GetUniformLocation(id, text);
            return places[name] = place;
        }
    }

    /// <summary>Whether the driver had to make most of them since the last time that this was asked, and so doesn't know how to draw with them.</summary>
    public static bool AreNew()
    {
        bool areNew = madeIn > MeanToRead * madeCount;
        (madeCount, madeIn) = (0, 0);
        return areNew;
    }

    public static uint UnitOf(string sampler) => (uint)Array.IndexOf(samplers, sampler);

    public void Use()
    {
        Leftovers.Before(listCount, pictureCount);
        UseAsItIs();
    }

    public void UseAsItIs() => Gl.UseProgram(id);

    public void Set(string name, ReadOnlySpan<Vector4> values)
    {
        fixed (Vector4* first = values) Gl.Uniform4fv(this[name], values.Length, (float*)first);
    }

    public void Set(string name, float x, float y, float z = 0, float w = 0) => Set(name, [new(x, y, z, w)]);
    public void Set(string name, in Matrix4x4 value)
    {
        fixed (Matrix4x4* first = &value) Gl.UniformMatrix4fv(this[name], 1, 0, (float*)first);
    }

    /// <summary>Its values for shaders that have them as a block, and where they are listed for the others.</summary>
    public void Set(Paint paint)
    {
        if (this["material"] >= 0) Set("material", paint.Values);
        if (this["paint"] >= 0) Set("paint", paint.Place);
    }

    public void Set(string name, float value) => Gl.Uniform1f(this[name], value);
    public void Set(string name, int value) => Gl.Uniform1i(this[name], value);

    void Bind(string block, uint to)
    {
        fixed (byte* text = Encoding.ASCII.GetBytes(block + "\0"))
            if (Gl.GetUniformBlockIndex(id, text) is var index and not uint.MaxValue) Gl.UniformBlockBinding(id, index, to);
    }

    static uint Compile(uint kind, string file, string[] defines)
    {
        uint shader = Gl.CreateShader(kind);
        fixed (byte* text = Encoding.ASCII.GetBytes(TextOf(file, Gl.HasCard, defines) + "\0"))
        {
            byte* start = text;
            Gl.ShaderSource(shader, 1, &start, null);
        }
        Gl.CompileShader(shader);
        int done;
        Gl.GetShaderiv(shader, Gl.CompileStatus, &done);
        return done != 0 ? shader : throw new InvalidOperationException($"{file} ({string.Join(' ', defines)}): {Complaint(Gl.GetShaderInfoLog, shader)}");
    }

    /// <summary>What the driver gets to read of a file.</summary>
    public static string TextOf(string file, bool forCard, IEnumerable<string> defines)
    {
        int size = Quality.SurfaceSize;
        string[] machine = forCard ? ["CARD"] : [$"SURFACE_SIZE {size}.0", $"COARSEST {BitOperations.Log2((uint)size)}.0"];
        return Version + (forCard ? "" : ForProcessor) + string.Concat(layers.Concat(machine).Concat(defines).Select(d => $"#define {d}\n")) + Read(file);
    }

    /// <summary>What stands in a file, with all that it includes.</summary>
    public static string Read(string file) => texts.GetOrAdd(file, ReadAll);

    static readonly ConcurrentDictionary<string, string> texts = [];

    static string ReadAll(string file)
    {
        using var stream = Assembly.GetExecutingAssembly().GetManifestResourceStream(file) ?? throw new FileNotFoundException(file);
        StringBuilder text = new();
        using StreamReader reader = new(stream);
        while (reader.ReadLine() is { } line) text.Append(line.StartsWith("#include") ? Read(line.Split('"')[1]) : line).Append('\n');
        return text.ToString();
    }

    static string Complaint(delegate* unmanaged<uint, int, int*, byte*, void> ask, uint of)
    {
        byte* text = stackalloc byte[4096];
        ask(of, 4096, null, text);
        return Marshal.PtrToStringUTF8((nint)text).Trim();
    }
}
