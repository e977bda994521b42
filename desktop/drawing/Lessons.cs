/*
 * Prepares a driver that works without a graphics card for draw calls before they are needed.
 * Learn swaps the three draw pointers in Gl, so that a trial drawing only puts notes of the
 * driver's state into a queue. Learner threads take them out, set up the same state in contexts
 * that share the window's objects, and draw a triangle of which nothing shows. ShareOut lends the
 * same kind of threads to other work, and Share reads a program back from its own binary. Learn
 * and ShareOut need the window's context on the calling thread, and wait for their threads before
 * they return.
 */
using System.Collections.Concurrent;
using System.Runtime.InteropServices;

namespace HollowHunt.Desktop;

/// <summary>
/// A processor has to learn each way of drawing, which takes up to a fifth of a second. Here all cores learn them side by side, each with a context of
/// its own; the driver keeps what they have learnt in files, where the window's own thread finds it.
/// </summary>
static unsafe class Lessons
{
    /// <summary>
    /// How many texture units, vertex attributes and uniform blocks are noted. What is bound beyond
    /// them doesn't reach the learners, so a shader that uses a twelfth attribute or a third block
    /// needs these raised.
    /// </summary>
    const int Units = 16, Corners = 11, Blocks = 2;

    // questions to the driver that nothing else asks
    const uint Program = 0x8B8D, BlendTarget = 0x80C8, ColorMask = 0xC23, DepthMask = 0xB72, DepthFunc = 0xB74, Unit = 0x84E0,
        BlockBuffer = 0x8A28, PartKind = 0x8CD0, PartName = 0x8CD1, PartLayer = 0x8CD4,
        CornerIsOn = 0x8622, CornerSize = 0x8623, CornerStride = 0x8624, CornerType = 0x8625, CornerPlace = 0x8645, CornerIsShare = 0x886A,
        CornerBuffer = 0x889F, CornerIsWhole = 0x88FD, CornerDivisor = 0x88FE;

    /// <summary>
    /// Both lists run in the same order: the answer to bound[i] is a texture of kinds[i].
    /// </summary>
    static readonly uint[] kinds = [Gl.Texture2D, Gl.Texture3D, Gl.TextureArray, Gl.TextureBuffer], bound = [0x8069, 0x806A, 0x8C1D, 0x8C2C];
    /// <summary>
    /// Blend has to stay first, since Number looks at Switches[0] to decide whether the blending
    /// counts.
    /// </summary>
    static readonly uint[] switches = [Gl.Blend, Gl.DepthTest, Gl.CullFaces, Gl.DepthOffset];
    /// <summary>
    /// TakeTarget relies on this order: the two colours at 0 and 1, then the depth.
    /// </summary>
    static readonly uint[] parts = [Gl.Color0, Gl.Color0 + 1, Gl.DepthPart];

    /// <summary>
    /// IsShare means that whole numbers are scaled to fractions, so that a byte of 255 becomes 1;
    /// IsWhole means that they reach the shader as integers. Place is an offset into Buffer while
    /// one is bound.
    /// </summary>
    record struct Corner(bool IsOn, int Size, int Stride, uint Type, bool IsShare, uint Buffer, int Divisor, bool IsWhole, nint Place);

    /// <summary>All that decides how the driver draws.</summary>
    sealed class Lesson
    {
        /// <summary>
        /// These initialisers question the driver, so a Lesson must be created on the drawing
        /// thread, at the moment of the draw call. They get just what Number needs; NoteRest asks
        /// for the remainder once the lesson proves to be new.
        /// </summary>
        public readonly uint Program = (uint)Ask(Lessons.Program);
        public readonly bool IsWindow = Ask(Gl.BoundFrame) == 0;
        public readonly bool[] Switches = Array.ConvertAll(switches, what => Gl.IsEnabled(what) != 0);
        public readonly int[] Blending = [.. Enumerable.Range(0, 4).Select(i => Ask(BlendTarget + (uint)i))], Colors = new int[4];
        public readonly int WritesDepth = Ask(DepthMask), Depth = Ask(DepthFunc);
        public readonly (uint Name, int Layer)[] Parts = new (uint, int)[parts.Length];
        public readonly uint[] Pictures = new uint[Units * kinds.Length], Blocks = new uint[Lessons.Blocks];
        public readonly Corner[] Corners = new Corner[Lessons.Corners];

        public Lesson()
        {
            // This question has four answers, which Ask has no room for.
            fixed (int* colors = Colors) Gl.GetIntegerv(ColorMask, colors);
        }

        /// <summary>
        /// Tells lessons apart within one call of Learn. Textures, targets and corners are left
        /// out: two draws that differ in nothing else count as one, and the first stands for both.
        /// Blending is left out while it is switched off, as it has no effect then.
        /// </summary>
        public int Number
        {
            get
            {
                HashCode hash = new();
                foreach (int value in (ReadOnlySpan<int>)[(int)Program, IsWindow ? 1 : 0, WritesDepth, Depth, .. Colors,
                    .. Switches[0] ? Blending : []]) hash.Add(value);
                foreach (bool isOn in Switches) hash.Add(isOn);
                return hash.ToHashCode();
            }
        }

        public void NoteRest()
        {
            // The window has no textures attached, so its parts stay zero. So does a part with
            // nothing attached, and TakeTarget then detaches whatever the lesson before had there.
            for (int i = 0; i < parts.Length && !IsWindow; i++)
                if (AskPart(parts[i], PartKind) != 0) Parts[i] = ((uint)AskPart(parts[i], PartName), AskPart(parts[i], PartLayer));
            int unit = Ask(Unit);
            for (int i = 0; i < Pictures.Length; i++)
            {
                // Four kinds to each unit: i = 6 is unit 1, kind 2, a texture array.
                Gl.ActiveTexture(Gl.Texture0 + (uint)(i / kinds.Length));
                Pictures[i] = (uint)Ask(bound[i % kinds.Length]);
            }
            // Asking moved the active unit, and the drawing code goes on after this call as if
            // nothing had happened. The driver's answer already includes Texture0, so it goes back
            // as it is.
            Gl.ActiveTexture((uint)unit);
            for (uint i = 0; i < Blocks.Length; i++)
            {
                int name;
                Gl.GetIntegeri_v(BlockBuffer, i, &name);
                Blocks[i] = (uint)name;
            }
            for (uint i = 0; i < Corners.Length; i++)
            {
                void* place;
                Gl.GetVertexAttribPointerv(i, CornerPlace, &place);
                Corners[i] = new(AskCorner(i, CornerIsOn) != 0, AskCorner(i, CornerSize), AskCorner(i, CornerStride), (uint)AskCorner(i, CornerType),
                    AskCorner(i, CornerIsShare) != 0, (uint)AskCorner(i, CornerBuffer), AskCorner(i, CornerDivisor),
                    AskCorner(i, CornerIsWhole) != 0, (nint)place);
            }
        }
    }

    /// <summary>Null while nothing is noted.</summary>
    static BlockingCollection<Lesson> noted;
    /// <summary>
    /// Touched by the drawing thread alone, so it needs no lock; the learners get their lessons
    /// through the queue.
    /// </summary>
    static readonly HashSet<int> known = [];
    /// <summary>
    /// The driver's real function, for the learners: while they work, Gl.DrawArrays leads to
    /// NoteArrays, which would note their triangles instead of drawing them.
    /// </summary>
    static delegate* unmanaged<uint, int, int, void> drawArrays;

    /// <summary>Nothing of it is drawn, but whatever it takes is learnt.</summary>
    /// <param name="always">Also if the driver knows most of the programs that were used last.</param>
    public static void Learn(Action draw, bool always = false)
    {
        // If any of this holds, draw isn't called at all, so it must do nothing that is needed
        // besides drawing. A Learn within another's draw ends here too, because noted is set.
        if (!CanLearn || noted != null || !GpuProgram.AreNew() && !always) return;

        BlockingCollection<Lesson> lessons = noted = [];
        known.Clear();
        // The learners start before drawArrays is set, but they wait at the empty queue, and the
        // first lesson comes only from draw, further down.
        var learners = BeginOnOthers(() => Learn(lessons));
        drawArrays = Gl.DrawArrays;
        var (elements, copies) = ((nint)Gl.DrawElements, (nint)Gl.DrawElementsInstanced);
        Gl.DrawArrays = &NoteArrays;
        Gl.DrawElements = &NoteElements;
        Gl.DrawElementsInstanced = &NoteInstanced;
        try
        {
            draw();
        }
        finally
        {
            // The pointers come back even if draw throws; otherwise nothing would be drawn from
            // then on. CompleteAdding must precede Join, as the learners wait for more lessons
            // until they are told that none will come.
            Gl.DrawArrays = drawArrays;
            Gl.DrawElements = (delegate* unmanaged<uint, int, uint, nint, void>)elements;
            Gl.DrawElementsInstanced = (delegate* unmanaged<uint, int, uint, nint, int, void>)copies;
            noted.CompleteAdding();
            foreach (var learner in learners) learner.Join();
            noted = null;
        }
    }

    /// <summary>Has the driver do what takes it long on all cores; this one works, too.</summary>
    public static void ShareOut(ConcurrentQueue<Action> work)
    {
        // A thread leaves as soon as it finds the queue empty, so all work must be in it
        // beforehand. If the others can't get a context, or none are begun, this thread does
        // everything itself.
        void Work()
        {
            while (work.TryDequeue(out var one)) one();
        }
        var others = CanLearn ? BeginOnOthers(() =>
        {
            Work();
            // the window's own thread goes on with it
            Gl.Finish();
        }) : [];
        Work();
        foreach (var other in others) other.Join();
    }

    /// <summary>On each other core, with a context that knows all that the window's own does.</summary>
    static Thread[] BeginOnOthers(Action work)
    {
        // Made here and not in the new threads, because the current context belongs to a thread,
        // and theirs have none yet.
        Window window = new();
        // One core is left to the calling thread: 4 cores give 3 threads, 16 give 7, and a single
        // core still gives 1.
        var others = new Thread[Math.Clamp(Environment.ProcessorCount - 1, 1, 7)];
        for (int i = 0; i < others.Length; i++)
        {
            others[i] = new(() => window.Work(work)) { IsBackground = true, Name = "Learner" };
            others[i].Start();
        }
        return others;
    }

    /// <summary>
    /// The order matters: libGL.so.1 is looked for only on Linux, and KeepsPrograms needs a current
    /// context to ask.
    /// </summary>
    static bool CanLearn => !Gl.HasCard && OperatingSystem.IsLinux() && glXGetCurrentContext() != 0 && KeepsPrograms;

    /// <summary>A driver without files of its own gives no program away, and none could be read back.</summary>
    static bool KeepsPrograms
    {
        get
        {
            const uint binaryKinds = 0x87FE;
            // Stays 0 if the driver doesn't know the question, for it then writes nothing.
            int count = 0;
            Gl.GetIntegerv(binaryKinds, &count);
            return count > 0;
        }
    }

    /// <summary>
    /// A program that has just been made is another to the driver than the same one read from a file, and what is learnt of one doesn't help the other.
    /// So it is read back at once.
    /// </summary>
    public static void Share(uint program)
    {
        if (!CanLearn) return;

        const uint binaryLength = 0x8741;
        // Looked up at the first call and kept. The names need a zero byte at their end, which C#
        // puts behind u8 literals.
        if (getBinary == null)
        {
            fixed (byte* get = "glGetProgramBinary"u8, set = "glProgramBinary"u8)
            {
                getBinary = (delegate* unmanaged<uint, int, int*, uint*, void*, void>)glXGetProcAddressARB(get);
                setBinary = (delegate* unmanaged<uint, uint, void*, int, void>)glXGetProcAddressARB(set);
            }
        }
        int length, written;
        uint kind;
        Gl.GetProgramiv(program, binaryLength, &length);
        var binary = new byte[length];
        fixed (byte* first = binary)
        {
            // The driver names the binary's form in kind, and wants the same form back. The
            // program keeps its number, so whoever holds it notices nothing.
            getBinary(program, length, &written, &kind, first);
            setBinary(program, kind, first, written);
        }
    }

    static delegate* unmanaged<uint, int, int*, uint*, void*, void> getBinary;
    static delegate* unmanaged<uint, uint, void*, int, void> setBinary;

    /// <summary>
    /// The signatures must match the pointers they replace. What is passed is ignored, since the
    /// state alone is learnt: indexed and repeated draws are learnt with plain triangles, too.
    /// </summary>
    [UnmanagedCallersOnly] static void NoteArrays(uint mode, int first, int count) => Note();
    [UnmanagedCallersOnly] static void NoteElements(uint mode, int count, uint type, nint first) => Note();
    [UnmanagedCallersOnly] static void NoteInstanced(uint mode, int count, uint type, nint first, int copies) => Note();

    static void Note()
    {
        Lesson lesson = new();
        if (!known.Add(lesson.Number)) return;

        lesson.NoteRest();
        // others see what was made here only once the driver has been told of it
        Gl.Flush();
        noted.Add(lesson);
    }

    /// <summary>
    /// For questions with a single answer; one with more would write past value.
    /// </summary>
    static int Ask(uint what)
    {
        int value;
        Gl.GetIntegerv(what, &value);
        return value;
    }

    static int AskPart(uint part, uint what)
    {
        int value;
        Gl.GetFramebufferAttachmentParameteriv(Gl.DrawFrame, part, what, &value);
        return value;
    }

    static int AskCorner(uint corner, uint what)
    {
        int value;
        Gl.GetVertexAttribiv(corner, what, &value);
        return value;
    }

    [DllImport("libGL.so.1")] static extern nint glXGetCurrentDisplay();
    [DllImport("libGL.so.1")] static extern nint glXGetCurrentContext();
    [DllImport("libGL.so.1")] static extern int glXQueryContext(nint display, nint context, int what, int* value);
    [DllImport("libGL.so.1")] static extern nint* glXChooseFBConfig(nint display, int screen, int* attributes, int* count);
    [DllImport("libGL.so.1")] static extern nint glXCreatePbuffer(nint display, nint config, int* attributes);
    [DllImport("libGL.so.1")] static extern void glXDestroyPbuffer(nint display, nint buffer);
    [DllImport("libGL.so.1")] static extern void glXDestroyContext(nint display, nint context);
    [DllImport("libGL.so.1")] static extern int glXMakeContextCurrent(nint display, nint draw, nint read, nint context);
    [DllImport("libGL.so.1")] static extern nint glXGetProcAddressARB(byte* name);

    /// <summary>What the window's own context is like, to make more of its kind.</summary>
    sealed class Window
    {
        const int Config = 0x8013, Screen = 0x800C, Width = 0x8041, Height = 0x8040, Major = 0x2091, Minor = 0x2092, Profile = 0x9126, Core = 1;

        readonly nint display = glXGetCurrentDisplay(), own = glXGetCurrentContext(), config;

        public Window()
        {
            int number, screen, count;
            glXQueryContext(display, own, Config, &number);
            glXQueryContext(display, own, Screen, &screen);
            int* wanted = stackalloc int[] { Config, number, 0 };
            var configs = glXChooseFBConfig(display, screen, wanted, &count);
            // Stays 0 if none is found, and Work then returns without doing anything.
            if (configs != null && count > 0) config = configs[0];
        }

        public void Work(Action work)
        {
            // Lists of names and values, ended by 0: a core context of version 3.3, and a buffer
            // of 16 by 16 pixels, there because the context needs something to draw into.
            int* version = stackalloc int[] { Major, 3, Minor, 3, Profile, Core, 0 }, size = stackalloc int[] { Width, 16, Height, 16, 0 };
            delegate* unmanaged<nint, nint, nint, int, int*, nint> create;
            fixed (byte* name = "glXCreateContextAttribsARB"u8) create = (delegate* unmanaged<nint, nint, nint, int, int*, nint>)glXGetProcAddressARB(name);
            if (config == 0 || create == null) return;

            // Naming own makes textures, buffers and programs common to both contexts.
            // Framebuffers and vertex arrays are never shared, so each learner makes its own.
            nint context = create(display, config, own, 1, version), buffer = glXCreatePbuffer(display, config, size);
            if (glXMakeContextCurrent(display, buffer, buffer, context) == 0) return;

            work();
            glXMakeContextCurrent(display, 0, 0, 0);
            glXDestroyContext(display, context);
            glXDestroyPbuffer(display, buffer);
        }
    }

    static void Learn(BlockingCollection<Lesson> lessons)
    {
        uint frame, array;
        Gl.GenFramebuffers(1, &frame);
        Gl.GenVertexArrays(1, &array);
        Gl.BindVertexArray(array);
        // no pixel is drawn
        Gl.Enable(Gl.ScissorTest);
        Gl.Scissor(0, 0, 0, 0);
        // Lessons don't carry this. It has to agree with what Painter.Open sets.
        Gl.FrontFace(Gl.Clockwise);
        // as the window's own has been made
        Gl.Enable(Gl.SeamlessCubes);
        bool isRestless = false;
        // Each lesson goes to one learner. The loop waits while the queue is empty and ends after
        // CompleteAdding.
        foreach (var lesson in lessons.GetConsumingEnumerable()) Take(lesson, frame, ref isRestless);
    }

    /// <summary>An array whose corners have been told anew so many times is read another way from then on, as those of the window are.</summary>
    const int Restless = 30;

    static void Take(Lesson lesson, uint frame, ref bool isRestless)
    {
        for (int i = 0; i < switches.Length; i++)
            if (lesson.Switches[i]) Gl.Enable(switches[i]);
            else Gl.Disable(switches[i]);
        var (blending, colors) = (lesson.Blending, lesson.Colors);
        // The answers were noted with the target before the source, and this call wants the source
        // first.
        Gl.BlendFuncSeparate((uint)blending[1], (uint)blending[0], (uint)blending[3], (uint)blending[2]);
        Gl.ColorMask((byte)colors[0], (byte)colors[1], (byte)colors[2], (byte)colors[3]);
        Gl.DepthMask((byte)lesson.WritesDepth);
        Gl.DepthFunc((uint)lesson.Depth);

        // Here 0 is the learner's small buffer, which has the window's own configuration and so
        // stands in for it.
        Gl.BindFramebuffer(Gl.Frame, lesson.IsWindow ? 0 : frame);
        if (!lesson.IsWindow) TakeTarget(lesson.Parts);
        for (int i = 0; i < lesson.Pictures.Length; i++)
        {
            Gl.ActiveTexture(Gl.Texture0 + (uint)(i / kinds.Length));
            Gl.BindTexture(kinds[i % kinds.Length], lesson.Pictures[i]);
        }
        for (uint i = 0; i < Blocks; i++)
            if (lesson.Blocks[i] != 0) Gl.BindBufferBase(Gl.UniformBuffer, i, lesson.Blocks[i]);
        Leftovers.Clear();
        Gl.UseProgram(lesson.Program);
        bool hasCorners = lesson.Corners[0].IsOn;
        // The first lesson with corners is drawn 30 times, later ones once: three such lessons on
        // one learner make 32 draws. The array belongs to the learner, and so does isRestless.
        for (int times = hasCorners && !isRestless ? Restless : 1; times > 0; times--)
        {
            for (uint i = 0; i < Corners; i++) TakeCorner(i, lesson.Corners[i]);
            drawArrays(Gl.Triangles, 0, 3);
        }
        isRestless |= hasCorners;
        Gl.Flush();
    }

    static void TakeTarget((uint Name, int Layer)[] pictures)
    {
        // Without a first colour its place is given as none, so a target with depth alone gets one
        // output that goes nowhere.
        uint* colors = stackalloc uint[] { pictures[0].Name == 0 ? 0 : Gl.Color0, Gl.Color0 + 1 };
        for (int i = 0; i < parts.Length; i++)
        {
            var (name, layer) = pictures[i];
            // This fails for a texture with layers, and the error, which asking also clears, leads
            // to the other call.
            Gl.FramebufferTexture2D(Gl.Frame, parts[i], Gl.Texture2D, name, 0);
            // one of many
            if (Gl.GetError() != 0) Gl.FramebufferTextureLayer(Gl.Frame, parts[i], name, 0, layer);
        }
        Gl.DrawBuffers(pictures[1].Name == 0 ? 1 : 2, colors);
    }

    static void TakeCorner(uint at, Corner corner)
    {
        if (!corner.IsOn)
        {
            // The array keeps its state between lessons, so a corner that the last one used must
            // be switched off.
            Gl.DisableVertexAttribArray(at);
            return;
        }
        Gl.EnableVertexAttribArray(at);
        // Has to come before the pointer is told, which takes the buffer bound at that moment.
        Gl.BindBuffer(Gl.ArrayBuffer, corner.Buffer);
        if (corner.IsWhole) Gl.VertexAttribIPointer(at, corner.Size, corner.Type, corner.Stride, corner.Place);
        else Gl.VertexAttribPointer(at, corner.Size, corner.Type, corner.IsShare ? (byte)1 : (byte)0, corner.Stride, corner.Place);
        Gl.VertexAttribDivisor(at, (uint)corner.Divisor);
    }
}
