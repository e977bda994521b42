namespace Engine;

/// <summary>The components beside the animator that take part in its steps.</summary>
public sealed partial class Animator
{
    readonly List<Behaviour> movers = [], limbPlacers = [];
    int neighbourCount = -1;

    bool WantsIkPass
    {
        get
        {
            FindNeighbours();
            return limbPlacers.Count > 0;
        }
    }

    /// <returns>Whether anybody took the movement.</returns>
    bool CallRootMotion()
    {
        FindNeighbours();
        bool taken = false;
        foreach (var mover in movers)
        {
            if (!mover.ActiveAndEnabled) continue;

            mover.RootMotion();
            taken = true;
        }
        return taken;
    }

    void CallIkPass()
    {
        foreach (var placer in limbPlacers)
            if (placer.ActiveAndEnabled) placer.IkPass(0);
    }

    void FindNeighbours()
    {
        var all = SceneObject.Components;
        if (all.Count == neighbourCount) return;

        neighbourCount = all.Count;
        movers.Clear();
        limbPlacers.Clear();
        foreach (var component in all)
        {
            if (component is not Behaviour behaviour) continue;
            if (StepLookup.Has(behaviour.GetType(), nameof(OnRootMotion))) movers.Add(behaviour);
            if (StepLookup.Has(behaviour.GetType(), nameof(OnIkPass))) limbPlacers.Add(behaviour);
        }
    }
}
