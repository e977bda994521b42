using System.Collections;

namespace Engine;

/// <summary>What hangs on a transform, in its order. To go through it allocates nothing.</summary>
public readonly struct Children : IReadOnlyList<Transform>
{
    readonly List<Transform> all;

    internal Children(List<Transform> all) => this.all = all;

    public int Count => all.Count;
    public Transform this[int place] => all[place];

    public List<Transform>.Enumerator GetEnumerator() => all.GetEnumerator();
    IEnumerator<Transform> IEnumerable<Transform>.GetEnumerator() => all.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => all.GetEnumerator();
}
