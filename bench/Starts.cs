namespace HollowHunt.Bench;

/// <summary>Everybody's first deed is to hold W: what comes of it in each place.</summary>
sealed class Starts : Room
{
    const float Most = 60;

    public override void Measure()
    {
        foreach (var map in Gazetteer.Maps)
        {
            Scenes.BuildList.Add(new(map.Name, () => map.Build()));
            Scenes.Load(Scenes.BuildList.Count - 1);
            for (int i = 0; i < 10; i++) GameLoop.Frame(1 / 60f);
            var start = Scenes.FindObject("PlayerStart").Transform;
            NavMesh.Raycast(start.Position, start.Position + start.Forward * Most, NavMesh.AllAreas, out var end);
            Within($"{map.Name}: free ground straight ahead", Vector3.Distance(start.Position, end.Position), 25, Most + 1, "m");
        }
    }
}
