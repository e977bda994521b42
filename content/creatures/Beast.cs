namespace HollowHunt;

/// <summary>What carries a body along: the ground, whatever is above it, or nothing that is seen.</summary>
public enum Support { Ground, Ceiling, Air }

/// <summary>One that isn't built like a human: its bones, its shape, its movements, and how its legs go.</summary>
public sealed class Beast : DataAsset
{
    public Beast(string name) => Name = name;

    public Skeleton Skeleton { get; init; }
    /// <summary>Gives the body its shape.</summary>
    public Action<Sculpture> Shape { get; init; }
    public Clip Stand { get; init; }
    /// <summary>Seconds from which on and up to which its nose is on the floor in that, if it follows a trail.</summary>
    public Vector2 Sniffs { get; init; }
    public Clip Attack { get; init; }
    /// <summary>What it does when it has found somebody, goes at a shut door, and looks into a locker; without one it strikes, or stands there.</summary>
    public Clip Greet { get; init; }
    public Clip Rams { get; init; }
    public Clip LooksIn { get; init; }
    /// <summary>What it goes on; one in the air is drawn as high as it sails.</summary>
    public Support Support { get; init; }
    /// <summary>How one from a ceiling stands where there is none.</summary>
    public Clip InTheOpen { get; init; }
    /// <summary>Metres from its middle to either side, for one that has to go through doors edgeways.</summary>
    public float Wide { get; init; }
    /// <summary>How many of it there are; each kills, and they go in file.</summary>
    public int Bodies { get; init; } = 1;
    /// <summary>Degrees by which one of several holds its bones otherwise than the one whose face is seen last.</summary>
    public Func<int, (string Bone, Vector3 Turn)[]> Differs { get; init; }
    /// <summary>Metres that one of several is high and wide, for whoever runs into it.</summary>
    public Vector2 Size { get; init; } = new(1, .4f);
    /// <summary>What else hangs on one of its bones, such as a lamp; made anew for each body.</summary>
    public (string Bone, Func<SceneObject> Make)? Wears { get; init; }
    /// <summary>How it lies or spreads by what is around it, if its clips don't say all.</summary>
    public Form Form { get; init; }
    /// <summary>How it holds its legs in the air; without one it never leaves the ground.</summary>
    public Clip Leap { get; init; }
    /// <summary>What it does by itself while nobody wants anything of it, for one that is kept.</summary>
    public Clip Grazes { get; init; }
    /// <summary>How it takes blows, for one that fights as somebody else's body: each has the name of what people do then.</summary>
    public Clip[] Answers { get; init; } = [];
    /// <summary>How it throws itself ahead, for one that can.</summary>
    public Clip Dash { get; init; }
    /// <summary>A new one for each body; one without legs has none.</summary>
    public Func<LegWalk> Legs { get; init; } = static () => new();
    /// <summary>What it falls with: bones, and how thick they are in metres. Those of the left side stand for both.</summary>
    public (string Bone, float Radius)[] Flesh { get; init; } = [];
    /// <summary>Kilograms.</summary>
    public float Weight { get; init; } = 40;

    /// <summary>The state in which it does that, until somebody calls for another.</summary>
    public const string Grazing = "Graze";

    readonly Lock making = new();
    Mesh[] meshes;

    /// <summary>Stands until "Attack" is triggered; the legs walk by themselves. In the air "State" is more than 1.</summary>
    public StateMachine States => field ??= new()
    {
        Triggers = { "Attack" }, Parameters = { "State" },
        Layers = [new("Base")
        {
            States =
            [
                new("Stand", Stand) { Next = [new("Attack", .12f, "Attack"), .. Leaps] },
                new("Attack", Attack) { Next = [new("Stand", .25f) { After = .9f }] },
                .. Dash == null ? (ReadOnlySpan<State>)[] : [new(Dash.Name, Dash) { Next = [new("Stand", .14f) { After = .9f }] }],
                .. Answers.Select(static blow => new State(blow.Name, blow) { Next = [new("Stand", .2f) { After = .9f }] }),
                .. Grazes == null ? (ReadOnlySpan<State>)[] : [new(Grazing, Grazes) { Next = [new("Attack", .12f, "Attack"), .. Leaps] }],
                .. Leap == null ? (ReadOnlySpan<State>)[] : [new("Leap", Leap) { Next = [new("Attack", .12f, "Attack"), new("Stand", .15f, "State < 2")] }],
            ]
        }],
    };

    Transition[] Leaps => Leap == null ? [] : [new("Leap", .1f, "State > 1")];

    public Mesh[] Meshes
    {
        get
        {
            lock (making)
            {
                if (meshes != null) return meshes;

                Sculpture body = new(Skeleton);
                Shape(body);
                return meshes = body.Build();
            }
        }
    }

    /// <summary>A body that walks wherever its object is moved.</summary>
    public SceneObject Make() => new(Name)
    {
        new Animator { Machine = States, Skeleton = Skeleton }, Legs(),
        new SceneObject("Skin") { new SkinnedMeshRenderer { Meshes = Drawing.Painter == null ? [] : Meshes, Skeleton = Skeleton, Material = Skin.Material } },
    };
}
