using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What some have taken of the world for a while, such as its pace or a gamepad.</summary>
/// <remarks>
/// It is theirs until they give it back, are destroyed, are switched off or leave the scene, so nobody has to remember how it
/// was before. Whoever wants to know what holds now works it out from what is left.
/// </remarks>
public sealed class Holdings<T>
{
    readonly List<(object By, T What)> all = [];

    /// <summary>In the order in which they were taken. Nobody who comes back later has his again.</summary>
    public ReadOnlySpan<(object By, T What)> Now
    {
        get
        {
            for (int i = all.Count - 1; i >= 0; i--)
                if (!IsThere(all[i].By)) all.RemoveAt(i);
            return CollectionsMarshal.AsSpan(all);
        }
    }

    /// <summary>In place of what he had.</summary>
    /// <param name="by">Nothing is taken for null.</param>
    public void Take(object by, T what)
    {
        if (by is null) return;

        GiveBack(by);
        all.Add((by, what));
    }

    public void GiveBack(object by)
    {
        for (int i = all.Count - 1; i >= 0; i--)
            if (all[i].By.Equals(by)) all.RemoveAt(i);
    }

    // what comes with a scene may take something before its turn to be created
    static bool IsThere(object by) => by switch
    {
        Component { Stage: LifeStage.Waiting } => true,
        Behaviour part => part.ActiveAndEnabled,
        Component part => !part.IsDestroyed && part.SceneObject.ActiveInScene,
        SceneObject thing => thing.ActiveInScene,
        _ => true,
    };
}
