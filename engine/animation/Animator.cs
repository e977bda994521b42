namespace Engine;

/// <summary>Animates the body below its object: plays the states of a state machine and moves the bones.</summary>
public sealed partial class Animator : Behaviour
{
    public StateMachine Machine;
    public Skeleton Skeleton = Skeleton.Human;
    public float Speed = 1;
    /// <summary>Goes on while the game stands still.</summary>
    public bool InRealTime;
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
    Pose pose;

    protected override void OnCreate() => Rebind();
    protected override void OnEnable() => Animation.Join(this);
    protected override void OnDisable() => Animation.Leave(this);

    /// <summary>Begins anew, with all parameters as they were at first; also finds the bones again.</summary>
    public void Rebind()
    {
        if (figure?.Skeleton != Skeleton) figure = new(Skeleton);
        FindBones();
        StartMachine();
    }

    /// <summary>Goes on by hand; 0 seconds only brings the body into its present pose.</summary>
    public void Advance(float seconds)
    {
        if (Machine != played || figure?.Skeleton != Skeleton) Rebind();
        if (!Seen && WhenUnseen == AnimatorCulling.All) return;

        StepTime = seconds;
        seconds *= Speed;
        Way way = default;
        foreach (var layer in layers)
        {
            var step = layer.Advance(seconds);
            if (layer.MovesBody && layer.Weight > 0) way = Way.Lerp(way, step, layer.Weight);
        }
        Move(way);
        foreach (var layer in layers) layer.Decide();

        if (Seen || WhenUnseen == AnimatorCulling.Nothing) Pose();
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
        pose = Engine.Pose.Standing;
        foreach (var layer in layers)
            if (layer.Weight > 0) layer.Cover(ref pose);
        figure.Take(pose);
        WriteBones();
        PlaceLimbs();
    }
}

/// <summary>What an unseen body saves: nothing, its bones while states and movement go on, or everything.</summary>
public enum AnimatorCulling { Nothing, Bones, All }
