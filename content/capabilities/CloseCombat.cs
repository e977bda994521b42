/*
 * Supplies the animation states for fighting with hands, feet and held weapons. Moves adds a guard
 * stance, states of the upper body for blocking and for drawing or keeping a weapon, and a layer
 * named "Fighting" with blows, answers and falls. States are named after their clips, and those of
 * that layer find their way back to "At ease" by themselves.
 */
namespace HollowHunt;

/// <summary>Hands and feet, and whatever one can strike with.</summary>
sealed class CloseCombat : Capability
{
    /// <summary>For "Idle ID": hands up, ready to strike.</summary>
    public const int Guard = 10;

    /// <summary>
    /// Several weapons may share a blow, and each blow becomes a state. Only the first of each name
    /// is kept, so the same one isn't added twice.
    /// </summary>
    static readonly Blow[] blows = [.. Blow.Fists.Concat(Blow.Axe).Concat(Blow.Knife).Concat(Blow.Hammer).Concat(Blow.Spear).Concat(Blow.Knives).DistinctBy(b => b.Name)];

    static readonly Clip[] answers = [Clips.Parry, Clips.EvadeBack, Clips.EvadeLeft, Clips.EvadeRight, Clips.HitHigh, Clips.HitLow, Clips.HitFromLeft, Clips.HitFromRight];
    static readonly Clip[] blocks = [Clips.BlockBare, Clips.BlockArmed, Clips.BlockShield], hands = [Clips.DrawWeapon, Clips.KeepWeapon, Clips.DrawFromHip, Clips.KeepAtHip];

    public override string Name => "Close combat";

    public override Moves Moves(Creature who) => new()
    {
        Standing = [new(Guard, Clips.GuardIdle)],
        Meanwhile =
        [
            .. blocks.Select(clip => new State(clip.Name, clip) { Next = [new("Nothing", .2f, "!Action Active Upper Body")] }),
            .. hands.Select(clip => new State(clip.Name, clip) { Next = [new("Nothing", .2f) { After = .85f }] }),
        ],
        // over the arms that hold something: they strike with it
        Layers =
        [
            new("Fighting")
            {
                // Death breaks off whatever is playing in this layer. Otherwise a blow or an
                // answer runs to .88 of its clip, and a fall plays out and passes through getting
                // up first.
                FromAny = [new("At ease", .1f, "Dead")],
                States =
                [
                    new("At ease"),
                    .. blows.Select(blow => blow.Clip).Concat(answers).Select(clip => new State(clip.Name, clip) { Next = [new("At ease", .16f) { After = .88f }] }),
                    new(Clips.KnockedBack.Name, Clips.KnockedBack) { Next = [new("Up From Back", .15f) { After = 1 }] }, new("Up From Back", Clips.GetUpFromBack) { Speed = 1.3f, Next = [new("At ease", .2f) { After = .95f }] },
                    new(Clips.KnockedRound.Name, Clips.KnockedRound) { Next = [new("Up From Belly", .15f) { After = 1 }] }, new("Up From Belly", Clips.GetUpFromBelly) { Speed = 1.25f, Next = [new("At ease", .2f) { After = .95f }] },
                ],
            },
        ],
    };
}
