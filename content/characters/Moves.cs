using Engine;

namespace HollowHunt;

/// <summary>The movements of one kind of character; as they stand, those of a person. A monster names only what it does in its own way.</summary>
public record Moves
{
    public Clip Idle { get; init; } = Clips.Idle;
    public Clip IdleWary { get; init; } = Clips.IdleWary;
    public Clip IdleSpent { get; init; } = Clips.IdleSpent;
    public Clip Walk { get; init; } = Clips.Walk;
    public Clip Run { get; init; } = Clips.Run;
    public Clip Sprint { get; init; } = Clips.Sprint;
    public Clip WalkBack { get; init; } = Clips.WalkBack;
    public Clip CrouchIdle { get; init; } = Clips.CrouchIdle;
    public Clip CrouchWalk { get; init; } = Clips.CrouchWalk;
    public Clip Attack { get; init; } = Clips.Swing;
    public Clip Greet { get; init; } = Clips.IdleWary;
    public Clip Kill { get; init; } = Clips.Shove;

    public static readonly Moves Person = new();

    public static readonly Moves
        Stalker = Monster(Clips.Loom, Prowls.Stalk, Prowls.Frenzy),
        Broken = Monster(Clips.Loom, Prowls.Lurch, Prowls.Frenzy with { Lame = .5f }),
        Crawler = Monster(Clips.Sniff, Prowls.Crawl, Prowls.Scuttle) with { Attack = Clips.Pounce },
        Ghost = Monster(Clips.Loom, Prowls.Glide, Prowls.Glide with { Speed = 4.5f, Cycle = .34f }),
        Inverted = Monster(Clips.BridgeIdle, Prowls.Bridge, Prowls.Bridge with { Speed = 4, Cycle = .4f, Halting = 0 }),
        Brute = Monster(Clips.Loom, Prowls.Trudge, Prowls.Trudge with { Speed = 3.4f, Cycle = .86f, Ground = .42f, Lift = .16f, Halting = 0, Bounce = -.05f, ArmSwing = 40 }) with { Attack = Clips.Smash };

    /// <summary>One that walks one way while it searches and another when it has found somebody.</summary>
    public static Moves Monster(Clip idle, Gait search, Gait hunt)
    {
        Clip walk = search, run = hunt with { Speed = hunt.Speed * .8f, Cycle = hunt.Cycle * 1.15f };
        return new()
        {
            Idle = idle, IdleWary = idle, IdleSpent = idle, Walk = walk, Run = run, Sprint = hunt,
            CrouchIdle = Clips.Sniff, CrouchWalk = Prowls.Crawl, Attack = Clips.Slash, Greet = Clips.Roar, Kill = Clips.Seize,
        };
    }
}
