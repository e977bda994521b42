namespace HollowHunt.Bench;

/// <summary>From choosing a place to standing in it, drawing aside.</summary>
sealed class Maps : Room
{
    public override void Measure()
    {
        foreach (var map in Gazetteer.Maps)
            Measure($"{map.Name} is built, with its ground to walk on", 2000, "ms", () => Milliseconds(() =>
            {
                SceneObject place = new(map.Name) { map.Build() };
                Scenes.Current.Add(place);
                _ = NavMesh.Map;
                Objects.DestroyNow(place);
            }));
    }
}
