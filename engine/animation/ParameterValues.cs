namespace Engine;

/// <summary>The parameters of one animated character, by the hash of their names.</summary>
sealed class ParameterValues
{
    readonly Dictionary<int, int> places = [];
    readonly float[] first, values;
    readonly int firstTrigger;

    public ParameterValues(StateMachine machine)
    {
        List<float> found = [];
        void Take(ParameterList list)
        {
            foreach (var (name, value) in list)
                if (places.TryAdd(Animator.Hash(name), found.Count)) found.Add(value);
        }
        Take(machine.Parameters);
        firstTrigger = found.Count;
        Take(machine.Triggers);
        first = [.. found];
        values = [.. found];
    }

    public bool Has(int id) => places.ContainsKey(id);

    /// <summary>0 for one that doesn't exist.</summary>
    public float Get(int id) => places.TryGetValue(id, out int place) ? values[place] : 0;

    public void Set(int id, float value)
    {
        if (places.TryGetValue(id, out int place)) values[place] = value;
    }

    /// <summary>Comes nearer to a value: after the damping time about two thirds of the way are done.</summary>
    public void Set(int id, float value, float damping, float seconds)
    {
        if (!places.TryGetValue(id, out int place)) return;

        values[place] = damping <= 0 ? value : values[place] + (value - values[place]) * (1 - MathF.Exp(-seconds / damping));
    }

    /// <summary>A trigger that has led somewhere falls back; other parameters stay.</summary>
    public void Spend(int id)
    {
        if (places.TryGetValue(id, out int place) && place >= firstTrigger) values[place] = 0;
    }

    public void Reset() => first.CopyTo(values, 0);
}
