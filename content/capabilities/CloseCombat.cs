namespace HollowHunt;

/// <summary>Hands and feet, and whatever one can strike with.</summary>
sealed class CloseCombat : Capability
{
    /// <summary>For "Idle ID": hands up, ready to strike.</summary>
    public const int Guard = 10;

    public override string Name => "Close combat";

    public override Moves Moves(Creature who) => new()
    {
        Standing = [new(Guard, Clips.GuardIdle)],
        States = [.. Blow.Fists.Select(State)],
    };

    static State State(Blow blow) => new(blow.Name, blow.Clip) { Next = [new("Airborne", .16f, "!OnGround"), new("Grounded", .16f) { After = .88f }] };
}
