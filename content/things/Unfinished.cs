namespace HollowHunt;

/// <summary>Shows a thing as soon as it is sculpted. That takes seconds once for each version of the game, and nobody has to wait for it.</summary>
public class Unfinished : Behaviour
{
    public Thing Thing;

    static readonly Lock ordering = new();
    static readonly HashSet<Thing> ordered = [];
    static Task last = Task.CompletedTask;

    protected override void OnCreate()
    {
        lock (ordering)
            if (!ordered.Add(Thing)) return;

        // a game that stands still meanwhile would never get to it
        if (Background.HoldsGame) Order();
        else Background.Prepare(Order);
    }

    void Order()
    {
        lock (ordering) last = last.ContinueWith(_ => Thing.Prepare());
    }

    protected override void OnFrame()
    {
        if (!Thing.IsSculpted) return;

        foreach (var piece in Thing.Model.Pieces)
            if (Transform.Find(piece.Name) is { } shown) shown.Get<MeshRenderer>().Meshes = piece.Meshes;
        Enabled = false;
    }
}
