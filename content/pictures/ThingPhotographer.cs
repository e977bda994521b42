namespace HollowHunt;

/// <summary>Takes the pictures of things that somebody has asked for, no more than one in a few frames; first of those that he has before him.</summary>
sealed class ThingPhotographer : Behaviour
{
    static readonly List<(Thing Thing, Texture Picture)> orders = [];
    static ThingPhotographer atWork;

    static ThingPhotographer() => Scenes.Loaded += _ => Begin();

    public static void Order(Thing thing, Texture picture)
    {
        lock (orders) orders.Add((thing, picture));
        // a scene in the making is none of this one's business until it is there
        if (!Thread.CurrentThread.IsThreadPoolThread) Begin();
    }

    static void Begin()
    {
        if (atWork != null || orders.Count == 0) return;

        SceneObject photographer = new("Photographer") { (atWork = new()) };
        Scenes.Current.Add(photographer);
        Scenes.Keep(photographer);
    }

    protected override void OnStart() => StartRoutine(Work());

    static IEnumerator<Wait> Work()
    {
        while (true)
        {
            yield return Wait.Until(static () => orders.Count > 0);
            var (thing, picture) = Next();
            string name = "thing " + thing.Name;
            // sculpting takes long the first time
            var found = Background.Run(() =>
            {
                var kept = Photographs.Load(name);
                // its picture is kept, so it has to be finished
                if (kept is null) Parallel.ForEach(thing.Model.Pieces, static piece => _ = piece.Meshes[0].Positions);
                return kept;
            });
            yield return Wait.Until(() => found.IsCompleted);
            if (found.Result is { } kept)
            {
                picture.Picture = kept;
                continue;
            }
            var taken = picture.Picture = Studio.Portrait(thing);
            _ = Background.Run(() => Photographs.Keep(name, taken));
            for (int i = 0; i < 3; i++) yield return Wait.Frame;
        }
    }

    static (Thing Thing, Texture Picture) Next()
    {
        HashSet<Texture> seen = [.. Scenes.FindAll<Image>().Select(static image => image.Texture)];
        lock (orders)
        {
            int first = Math.Max(orders.FindIndex(order => seen.Contains(order.Picture)), 0);
            var next = orders[first];
            orders.RemoveAt(first);
            return next;
        }
    }
}
