using System.Runtime.CompilerServices;

namespace Qorvel;

/// <summary>What a designer has left out.</summary>
static class Missing
{
    /// <summary>Switches a part off that lacks what it can't do without, and says so in the log.</summary>
    /// <returns>Whether it lacks it.</returns>
    public static bool Lacks(this Behaviour part, object needed, [CallerArgumentExpression(nameof(needed))] string name = "")
    {
        if (needed is not null) return false;

        Log.Warning($"WARNING: {part.Name} has no {name}, and its {part.GetType().Name} does nothing without it");
        part.Enabled = false;
        return true;
    }
}
