namespace HollowHunt;

/// <summary>Where somebody went, for those who can smell it: a mark at each of his steps, the oldest first.</summary>
public class Scent : Behaviour
{
    /// <summary>Seconds after which a mark is gone.</summary>
    const float Lasts = 90;

    /// <summary>Metres from one mark to the next.</summary>
    const float Step = .6f;

    readonly List<(Vector3 Place, float Since)> marks = [];
    int gone;

    /// <summary>Marks keep their numbers for as long as they last.</summary>
    public int Oldest => gone;
    public int Newest => gone + marks.Count - 1;

    public static Scent Of(SceneObject somebody)
    {
        if (somebody.Get<Scent>() is { } trail) return trail;

        trail = new();
        somebody.Add(trail);
        trail.Mark();
        return trail;
    }

    public Vector3 At(int mark) => marks[Math.Clamp(mark - gone, 0, marks.Count - 1)].Place;

    /// <returns>The oldest that is so near, if there is one.</returns>
    public int? Find(Vector3 place, float within) =>
        marks.FindIndex(mark => Vector3.DistanceSquared(mark.Place, place) < within * within) is var near and >= 0 ? gone + near : null;

    /// <returns>The last one up to a mark that is so near, if there is one.</returns>
    public int? FindLast(Vector3 place, float within, int upTo)
    {
        for (int mark = Math.Min(upTo, Newest); mark >= Oldest; mark--)
            if (Vector3.DistanceSquared(At(mark), place) < within * within) return mark;
        return null;
    }

    protected override void OnFrame()
    {
        if (Vector3.Distance(Transform.Position, marks[^1].Place) > Step) Mark();
        while (marks.Count > 1 && Time.Now > marks[0].Since + Lasts)
        {
            marks.RemoveAt(0);
            gone++;
        }
    }

    void Mark() => marks.Add((Transform.Position, Time.Now));
}
