using System.Collections;
using System.Globalization;

namespace Engine;

/// <summary>Which movements a kind of character has, and what leads from one to the other.</summary>
/// <example><code>
/// new StateMachine
/// {
///     Parameters = { "Speed", { "OnGround", 1 } },
///     Triggers = { "Jump" },
///     Layers =
///     [
///         new("Base")
///         {
///             States =
///             [
///                 new("Going", new Blend("Speed") { { 0, idle }, { 1, walk } }) { Next = [new("Falling", .2f, "!OnGround")] },
///                 new("Falling", fall) { Next = [new("Going", .1f, "OnGround")] },
///             ],
///         },
///     ],
/// }
/// </code></example>
public sealed class StateMachine : DataAsset
{
    /// <summary>Numbers and flags; a flag is 0 or 1.</summary>
    public ParameterList Parameters { get; } = new();
    /// <summary>Flags that fall back as soon as they have led somewhere.</summary>
    public ParameterList Triggers { get; } = new();
    /// <summary>Each covers those before it.</summary>
    public AnimationLayer[] Layers { get; init; } = [];
}

public sealed class ParameterList : IEnumerable<(string Name, float Value)>
{
    readonly List<(string Name, float Value)> all = [];

    public void Add(string name) => all.Add((name, 0));
    public void Add(string name, float value) => all.Add((name, value));

    public IEnumerator<(string Name, float Value)> GetEnumerator() => all.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => all.GetEnumerator();
}

/// <summary>States of which one plays at a time, for the whole body or parts of it.</summary>
public sealed class AnimationLayer(string name)
{
    public string Name => name;
    /// <summary>At the start; rules may change it while the game runs.</summary>
    public float Weight { get; init; } = 1;
    public BodyParts Parts { get; init; } = BodyParts.All;
    /// <summary>For bodies that aren't human: the bones that it moves, with all that hang on them. The whole body when empty.</summary>
    public string[] Bones { get; init; } = [];
    /// <summary>Adds what its motion differs from standing at ease, instead of covering the layers before it.</summary>
    public bool Adds { get; init; }
    /// <summary>The first is the first to play.</summary>
    public State[] States { get; init; } = [];
    /// <summary>Lead away from whatever state plays, before its own transitions are asked.</summary>
    public Transition[] FromAny { get; init; } = [];

    /// <summary>For each number of a pose, 1 where the layer moves it, else 0; null where it moves all.</summary>
    internal float[] MaskFor(Skeleton skeleton)
    {
        if (skeleton.IsHuman) return Parts == BodyParts.All ? null : Parts.Mask();
        if (Bones.Length == 0) return null;

        var mask = new float[skeleton.Rest.Length];
        foreach (var name in Bones)
            if (skeleton.Find(name) is { } root)
                foreach (var bone in skeleton.Below(root)) mask.AsSpan((int)bone * Figure.NumbersOfBone, Figure.NumbersOfBone).Fill(1);
        return mask;
    }

    internal State Find(int id) => Array.Find(States, s => s.Id == id);
}

/// <summary>A movement that goes on until a transition leads away from it; without a motion, the body is left to the layers before.</summary>
public sealed class State(string name, Motion motion = null)
{
    public readonly int Id = Animator.Hash(name);

    public string Name => name;
    public Motion Motion => motion;
    public string Tag { get; init; } = "";
    public float Speed { get; init; } = 1;
    /// <summary>A parameter that multiplies the speed; none when null.</summary>
    public string SpeedBy { get; init; }
    /// <summary>Seconds over which the body's pose follows when its motion is mixed anew; the way it covers follows at once.</summary>
    public float Softness { get; init; }
    public StateHook[] Hooks { get; init; } = [];
    /// <summary>The first one that is due is taken.</summary>
    public Transition[] Next { get; init; } = [];

    internal void Enter(Animator animator, int layer)
    {
        foreach (var hook in Hooks) hook.OnEnter(animator, layer);
    }

    internal void Exit(Animator animator, int layer)
    {
        foreach (var hook in Hooks) hook.OnExit(animator, layer);
    }
}

/// <summary>Leads to another state as soon as all conditions hold: "Crouch", "!Crouch", "Speed > 1", "Speed &lt; 1", "Mode = 2", "Mode != 2".</summary>
/// <param name="fade">Seconds from one state to the other.</param>
public sealed class Transition(string to, float fade, params string[] when)
{
    internal readonly Condition[] Conditions = [.. when.Select(Condition.Read)];

    public string To => to;
    public float Fade => fade;
    /// <summary>Waits for this share of the old state's length; 1 is its end. A loop passes it in every round.</summary>
    public float? After { get; init; }
    /// <summary>Where in the new state to begin, as a share of its length.</summary>
    public float StartAt { get; init; }
    /// <summary>Begins the new state where the old one is, so that the feet keep in step.</summary>
    public bool InStep { get; init; }
    /// <summary>May lead from a state to itself.</summary>
    public bool ToItself { get; init; }

    internal readonly int ToId = Animator.Hash(to);

    internal bool Holds(ParameterValues parameters)
    {
        foreach (var condition in Conditions)
            if (!condition.Holds(parameters)) return false;
        return true;
    }

    internal void Spend(ParameterValues parameters)
    {
        foreach (var condition in Conditions) parameters.Spend(condition.Parameter);
    }
}

/// <summary>What a state tells when it begins and ends, to whoever is animated.</summary>
public abstract class StateHook
{
    public virtual void OnEnter(Animator animator, int layer) { }
    public virtual void OnExit(Animator animator, int layer) { }
}

/// <summary>A parameter compared with a number.</summary>
readonly record struct Condition(int Parameter, char Sign, float Value)
{
    public static Condition Read(string text)
    {
        foreach (var (sign, meaning) in (ReadOnlySpan<(string, char)>)[(" != ", '!'), (" > ", '>'), (" < ", '<'), (" = ", '=')])
        {
            int at = text.IndexOf(sign);
            if (at > 0) return new(Animator.Hash(text[..at]), meaning, float.Parse(text[(at + sign.Length)..], CultureInfo.InvariantCulture));
        }
        return text[0] == '!' ? new(Animator.Hash(text[1..]), '=', 0) : new(Animator.Hash(text), '!', 0);
    }

    public bool Holds(ParameterValues parameters)
    {
        float value = parameters.Get(Parameter);
        return Sign switch
        {
            '>' => value > Value,
            '<' => value < Value,
            '=' => value == Value,
            _ => value != Value,
        };
    }
}
