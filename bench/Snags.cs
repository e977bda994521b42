using HollowHunt.Tests;

namespace HollowHunt.Bench;

/// <summary>Walks every way of each place, runs against whatever stands there, and gets into each place to hide: tells where one sticks.</summary>
sealed class Snags : Room
{
    const float Frame = 1 / 60f, GivesUp = 40;

    public override void Measure()
    {
        foreach (var map in Gazetteer.Maps.Where(map => map.Name.Contains(Wishes.ElementAtOrDefault(0) ?? "")))
        {
            Chance.Seed(1);
            Scenes.BuildList.Add(EveryScene.Complete(OnFoot.In(map)));
            Scenes.Load(Scenes.BuildList.Count - 1);
            for (int i = 0; i < 30; i++) GameLoop.Frame(Frame);
            Walker walker = new() { player = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>() };
            Scenes.Current.Add(new("Walker") { walker });
            var points = Scenes.Find<AIWayPointPatrol>().patrolList.SelectMany(patrol => patrol.wayPoints).Select(point => point.Position).Distinct().ToList();
            int snags = points.Count(point => !Arrives(walker, point, true));
            Figure($"{map.Name}: of {points.Count} ways, those on which one sticks", snags, 0, "");
            var refuges = Scenes.FindAll<hideCharacterFixedPlaceSystem>();
            Figure($"{map.Name}: of {refuges.Count} hiding places, those that fail", refuges.Count(place => !Hides(walker, place)), 0, "");
        }
    }

    static bool Arrives(Walker walker, Vector3 goal, bool strays)
    {
        var player = walker.player;
        if (strays)
        {
            walker.Strays(new(Chance.Range(-1f, 1f), Chance.Range(-1f, 1f)));
            for (float passed = 0; passed < 2.5f; passed += Frame) GameLoop.Frame(Frame);
        }
        walker.GoTo(goal);
        Vector3 from = player.Transform.Position, stood = from;
        float since = 0;
        for (float passed = 0; passed < GivesUp; passed += Frame)
        {
            GameLoop.Frame(Frame);
            var here = player.Transform.Position;
            if (Vector3.Distance(here, goal) < 1.2f) return true;
            if (player.isPlayerDead())
            {
                Console.WriteLine($"  he dies at {here:0.0}, on the way from {from:0.0} to {goal:0.0}");
                player.Get<health>().resurrect();
                break;
            }

            if (Vector3.Distance(here, stood) > .3f) (stood, since) = (here, passed);
            if (passed - since < 4) continue;

            Console.WriteLine($"  he sticks at {here:0.0}, on the way from {from:0.0} to {goal:0.0}, {walker.Left:0.0} m before it");
            break;
        }
        player.Transform.Position = goal + Vector3.Up * .1f;
        for (int i = 0; i < 20; i++) GameLoop.Frame(Frame);
        return false;
    }

    static bool Hides(Walker walker, hideCharacterFixedPlaceSystem place)
    {
        var (player, spot) = (walker.player, place.Transform);
        var before = (spot.Position + spot.Forward * .7f).WithY(spot.Position.Y - Usable.High);
        if (NavMesh.Sample(before, 2, NavMesh.AllAreas, out var ground)) before = ground.Position;
        if (!Arrives(walker, before, false)) return false;

        walker.Waits();
        player.Transform.Position = before;
        for (int i = 0; i < 40; i++) GameLoop.Frame(Frame);
        var hands = player.Get<usingDevicesSystem>();
        hands.useCurrentDevice(spot.SceneObject);
        for (int i = 0; i < 90; i++) GameLoop.Frame(Frame);
        bool isIn = place.hidingCharacter;
        hands.useCurrentDevice(spot.SceneObject);
        for (int i = 0; i < 120; i++) GameLoop.Frame(Frame);
        if (isIn && !place.hidingCharacter && Vector3.Distance(player.Transform.Position, before) < 1.5f) return true;

        string fault = isIn ? $"he comes out at {player.Transform.Position:0.0}" : "he does not get in";
        Console.WriteLine($"  {spot.SceneObject.Name} at {spot.Position:0.0}: {fault}");
        return false;
    }

    sealed class Walker : Runner
    {
        Vector2? strays;

        public float Left => way.Length;

        public void GoTo(Vector3 place)
        {
            Waits();
            (goal, runs) = (place, true);
        }

        public void Waits() => (runs, strays) = (false, null);

        /// <summary>Wherever that leads, by the keys alone.</summary>
        public void Strays(Vector2 keys) => strays = Vector2.Normalize(keys);

        protected override void OnStart() => goal = player.Transform.Position;

        protected override void OnFrame()
        {
            if (strays is { } keys) player.playerInput.overrideInputValues(keys.X, keys.Y, true);
            else base.OnFrame();
        }

        protected override void Think(Vector3 here) { }
    }
}
