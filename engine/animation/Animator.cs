namespace Engine;

/// <summary>Animates the body below its object: plays the states of a state machine and moves the bones.</summary>
public sealed partial class Animator : Behaviour, IAnimated
{
    public StateMachine Machine;
    public Skeleton Skeleton = Skeleton.Human;
    /// <summary>What the bones hang on; the object itself when null. For somebody who takes on another body: its bones may have the same names.</summary>
    public Transform Root;
    public float Speed = 1;
    /// <summary>Goes on while the game stands still.</summary>
    public bool InRealTime;
    /// <summary>For a body that something else moves over the ground: its steps are as quick as it goes.</summary>
    public bool KeepPace;
    /// <summary>What is left out while nobody sees the body.</summary>
    public AnimatorCulling WhenUnseen = AnimatorCulling.Bones;

    /// <summary>Written by whoever draws the body.</summary>
    [RunTime] public bool Seen = true;

    /// <summary>Seconds by which the last step went on.</summary>
    public float StepTime { get; private set; }

    StateMachine played;
    ParameterValues parameters;
    LayerPlayer[] layers = [];
    Figure figure;
    Transform boundTo;
    float[] pose = [];

    /// <summary>Where figures are measured from.</summary>
    internal Transform Trunk => Root != null ? Root : Transform;

    protected override void OnCreate() => Rebind();
    protected override void OnEnable() => Animation.Join(this);
    protected override void OnDisable() => Animation.Leave(this);

    /// <summary>Begins anew, with all parameters as they were at first; also finds the bones again.</summary>
    public void Rebind()
    {
        if (figure?.Skeleton != Skeleton)
        {
            figure = new(Skeleton);
            pose = new float[Skeleton.Rest.Length];
            then = null;
        }
        FindBones();
        StartMachine();
    }

    void IAnimated.Animate() => Advance(InRealTime ? Time.RealFrameTime : Time.FrameTime);

    /// <summary>Goes on by hand; 0 seconds only brings the body into its present pose.</summary>
    public void Advance(float seconds)
    {
        if (Machine != played || figure?.Skeleton != Skeleton || boundTo != Trunk) Rebind();
        if (!Seen && WhenUnseen == AnimatorCulling.All) return;

        StepTime = seconds;
        seconds *= Speed;
        if (KeepPace) seconds *= Pace(seconds);
        Way way = default;
        foreach (var layer in layers)
        {
            var step = layer.Advance(seconds);
            if (!layer.MovesBody || layer.Weight <= 0) continue;

            // what a layer leaves to those before it goes on as they go
            float left = 1 - layer.Weight * layer.Covered;
            way = new(way.Place * left + step.Place * layer.Weight, way.Heading * left + step.Heading * layer.Weight);
        }
        stepped = way.Place.Length() * Skeleton.Stride;
        Move(way);
        foreach (var layer in layers) layer.Decide();

        if (Seen || WhenUnseen == AnimatorCulling.Nothing) Pose();
    }

    Vector3 lastPlace;
    float stepped, pace = 1;

    /// <summary>How much quicker than usual the feet have to go to keep up with the object.</summary>
    float Pace(float seconds)
    {
        float gone = Vector3.Distance(Transform.Position, lastPlace);
        lastPlace = Transform.Position;
        if (seconds <= 0) return pace;

        // What the last step covered was covered at the last pace.
        float wanted = stepped > 1e-4f ? Math.Clamp(gone / stepped * pace, .3f, 2.5f) : 1;
        return pace += (wanted - pace) * (1 - MathF.Exp(-seconds * 12));
    }

    void StartMachine()
    {
        played = Machine;
        if (Machine == null)
        {
            (parameters, layers) = (null, []);
            return;
        }

        parameters = new(Machine);
        layers = [.. Machine.Layers.Select((layer, i) => new LayerPlayer(this, layer, i, parameters))];
        foreach (var layer in layers) layer.Reset();
    }

    void Pose()
    {
        Skeleton.Rest.CopyTo(pose);
        foreach (var layer in layers)
            if (layer.Weight > 0) layer.Cover(pose);
        if (Skeleton.IsHuman) Stoop(ref Engine.Pose.Of(pose.AsSpan()));
        figure.Take(pose);
        if (Skeleton.IsHuman) WatchHead();
        WriteBones();
        PlaceLimbs();
    }
}

/// <summary>What an unseen body saves: nothing, its bones while states and movement go on, or everything.</summary>
public enum AnimatorCulling { Nothing, Bones, All }
