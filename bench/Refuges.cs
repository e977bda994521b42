namespace HollowHunt.Bench;

/// <summary>How far one has to run in each place to hide, from wherever hunters pass.</summary>
sealed class Refuges : Room
{
    public override void Measure()
    {
        NavPath way = new();
        foreach (var map in Gazetteer.Maps.Where(map => map.Name.Contains(Wishes.ElementAtOrDefault(0) ?? "")))
        {
            Scenes.BuildList.Add(new(map.Name, () => map.Build()));
            Scenes.Load(Scenes.BuildList.Count - 1);
            for (int i = 0; i < 10; i++) GameLoop.Frame(1 / 60f);
            List<Vector3> refuges = [.. Scenes.FindAll<hideCharacterFixedPlaceSystem>()
                .Select(refuge => (refuge.Transform.Position + refuge.Transform.Forward * .7f - Vector3.Up * Usable.High))];
            var ways = Scenes.Find<AIWayPointPatrol>().patrolList.SelectMany(patrol => patrol.wayPoints).Select(point => point.Position).Distinct()
                .Select(from => (Far: refuges.Min(to => Length(from, to)), From: from)).OrderBy(one => one.Far).ToList();
            Figure($"{map.Name}: metres to one of {refuges.Count} hiding places, in the middle", ways[ways.Count / 2].Far, 22, "m");
            Figure($"{map.Name}: from {ways[^1].From:0}", ways[^1].Far, 50, "m");
            if (Wishes.Length > 0)
                Console.WriteLine($"  they are at {string.Join(", ", refuges.Select(one => $"{one:0}"))};\n  "
                    + string.Join(", ", ways.FindAll(one => one.Far > 22).Select(one => $"{one.From:0} {one.Far:0} m")));
        }

        float Length(Vector3 from, Vector3 to)
        {
            if (!NavMesh.FindPath(from, to, NavMesh.AllAreas, way)) return float.PositiveInfinity;

            float far = 0;
            for (int i = 1; i < way.Count; i++) far += Vector3.Distance(way[i - 1], way[i]);
            return far;
        }
    }
}
