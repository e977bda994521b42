namespace HollowHunt;

/// <summary>What a capability adds to a body's state machine. States lead back to "Grounded", where everybody stands and goes.</summary>
public sealed class Moves
{
    /// <summary>Besides those that every body has, which <see cref="CharacterStates"/> lists.</summary>
    public string[] Parameters { get; init; } = [];
    public string[] Triggers { get; init; } = [];

    /// <summary>Of the whole body.</summary>
    public State[] States { get; init; } = [];
    /// <summary>Lead to them from whatever the body does.</summary>
    public Transition[] FromAny { get; init; } = [];
    /// <summary>Lead to them from standing and going, upright or crouched.</summary>
    public Transition[] FromGround { get; init; } = [];

    /// <summary>Of the upper body alone, whatever the legs do; they lead to "Nothing".</summary>
    public State[] Meanwhile { get; init; } = [];

    // Other ways to stand, to go, to strafe, to crouch and to be in the air: the kit asks for them by the numbers
    // that it writes to "Idle ID", "Player Status ID", "Strafe ID", "Crouch ID" and "Air ID".
    public Variant[] Standing { get; init; } = [];
    public Variant[] Going { get; init; } = [];
    public Variant[] Strafing { get; init; } = [];
    public Variant[] Crouching { get; init; } = [];
    public Variant[] InAir { get; init; } = [];

    public Holding[] Holds { get; init; } = [];

    /// <summary>Over all others.</summary>
    public AnimationLayer[] Layers { get; init; } = [];
}

/// <summary>What a body does while a parameter has this number.</summary>
public sealed record Variant(int Id, Motion Motion);
