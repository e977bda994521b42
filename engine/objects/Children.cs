using System.Collections;

namespace Engine;

/// <summary>What hangs on a transform, in its order. To go through it allocates nothing.</summary>
public readonly struct Children : IReadOnlyList<Transform>
{
    static readonly List<Transform> none = [];

    readonly List<Transform> all;

    internal Children(List<Transform> all) => this.all = all;

    /// <summary>Those of nobody are none.</summary>
    List<Transform> All => all ?? none;

    public int Count => All.Count;
    public Transform this[int place] => All[place];

    public List<Transform>.Enumerator GetEnumerator() => All.GetEnumerator();
    IEnumerator<Transform> IEnumerable<Transform>.GetEnumerator() => All.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => All.GetEnumerator();
}
