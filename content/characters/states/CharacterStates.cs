using System.Collections.Concurrent;

namespace HollowHunt;

/// <summary>The state machine of everybody who is moved by a character controller, people and monsters.</summary>
public static class CharacterStates
{
    static readonly ConcurrentDictionary<Creature, StateMachine> usual = [], all = [];

    extension(Creature who)
    {
        /// <summary>Plays its movements as a character controller or an actor tells it.</summary>
        public StateMachine States => usual.GetOrAdd(who, static who => For(who));

        /// <summary>Those of all capabilities as well, for whoever does more than hunt or be hunted.</summary>
        public StateMachine AllStates => all.GetOrAdd(who, static who => For(who, Capability.All));
    }

    /// <summary>With what everybody can do, and with what these capabilities add.</summary>
    public static StateMachine For(Creature who, params Capability[] capabilities)
    {
        Moves[] more = [.. capabilities.Select(c => c.Moves(who))];
        Holding[] holds = [.. Holds.All, .. more.SelectMany(m => m.Holds)];
        StateMachine machine = new()
        {
            Layers =
            [
                WholeBody.Of(who, more), OverTheBody.Bending,
                Holds.Layer("Arms", BodyParts.Arms, holds), Holds.Layer("Right Arm", Holding.Right, holds), Holds.Layer("Left Arm", Holding.Left, holds),
                .. OverTheBody.Hands, OverTheBody.Meanwhile(who, more), .. OverTheBody.Weightless, .. more.SelectMany(m => m.Layers),
            ],
        };
        foreach (var (name, value) in BodyParameter.All) machine.Parameters.Add(name, value);
        foreach (string name in more.SelectMany(m => m.Parameters)) machine.Parameters.Add(name);
        foreach (string name in BodyParameter.Triggers.Concat(more.SelectMany(m => m.Triggers))) machine.Triggers.Add(name);
        return machine;
    }
}
