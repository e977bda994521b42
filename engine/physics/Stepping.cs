namespace Engine;

// the physics step, and how bodies are shown between two of them
partial class Physics
{
    static readonly List<Body> awake = [];
    static int pass;

    /// <summary>Everything that may have moved during the last step.</summary>
    public static IReadOnlyList<Body> Awake => awake;

    /// <summary>Tells who was awake in it.</summary>
    internal static int LastStep { get; private set; }

    const int PartsWithJoints = 4;

    /// <summary>Bodies that code has pushed since the last step.</summary>
    internal static readonly List<Body> Pushed = [];

    /// <summary>While physics steps run, objects stand where they truly are.</summary>
    internal static bool ShowsTruth { get; private set; }

    internal static void BeginSteps()
    {
        Show(1);
        foreach (var body in awake) body.Depart();
        ShowsTruth = true;
    }

    /// <param name="share">How far the picture is on its way from the last step but one to the last.</param>
    internal static void EndSteps(float share)
    {
        Sync();
        ShowsTruth = false;
        Show(share);
    }

    internal static void Step(float seconds)
    {
        foreach (var body in Pushed) body.Jump();
        Sync();
        if (world is null) return;

        foreach (var joint in Joint.All) joint.Follow();
        foreach (var joint in Joint.All)
            if (!joint.Rests) joint.Pull(seconds);
        Wheel.RollAll(seconds);

        LastStep++;
        awake.Clear();
        foreach (var body in Pushed)
        {
            if (body.Real is not { IsActive: false } sleeping) continue;

            sleeping.SetActivationState(true);
            TakeAlong(body);
        }
        Pushed.Clear();
        TakeAlongActive();

        // limbs hold together and come to rest when a step is taken in small parts
        world.SubstepCount = Joint.All.Count > 0 ? PartsWithJoints : 1;
        foreach (var body in awake) body.Prepare(seconds);
        Touches.Begin();
        Simulate(seconds);
        Surfaces.BounceSlowed();
        // some were woken by what hit them
        TakeAlongActive();
        foreach (var body in awake) body.Arrive();
        Show(1);
        BreakJoints(seconds / world.SubstepCount);
        Touches.Report(world);
    }

    static void Simulate(float seconds)
    {
        try
        {
            world.Step(seconds, false);
        }
        catch (Exception error)
        {
            // whoever brought it about is put back, and the others go on
            Log.Exception(error, awake.Find(body => body.Mend()));
        }
    }

    static void TakeAlongActive()
    {
        foreach (var real in world.RigidBodies.Active)
            if (real.Tag is Body body) TakeAlong(body);
    }

    static void TakeAlong(Body body)
    {
        if (body.TookPartIn == LastStep) return;

        body.TookPartIn = LastStep;
        awake.Add(body);
    }

    static void BreakJoints(float seconds)
    {
        for (int i = Joint.All.Count - 1; i >= 0; i--)
        {
            var joint = Joint.All[i];
            if (!joint.Breaks(seconds)) continue;

            joint.Enabled = false;
            joint.Destroy();
        }
    }

    static void Show(float share)
    {
        Sync();
        pass++;
        foreach (var body in awake) body.Show(share, pass);
    }
}
