using HollowHunt.Tests;

namespace HollowHunt.Bench;

/// <summary>What becomes of whoever runs straight into one of those that hunt.</summary>
/// <remarks>It is met at a walk and at a run, from ahead and from behind, before the hunt, when it comes for the first time and later.
/// <c>bench/run Collisions Bundle</c> tries one of them, and with <c>"first, behind"</c> after it only those meetings, each tenth of a second of
/// them.</remarks>
sealed class Collisions : Room
{
    const float Frame = 1 / 60f;

    /// <summary>Metres from which he goes to it, those between two middles at which he has run into it, and seconds for which he goes on.</summary>
    const float From = 6, Into = .7f, GoesOn = 3;

    /// <summary>Seconds after which it has to have him, and metres that stay free before his eyes.</summary>
    const float Most = .5f, Free = .1f;

    readonly SpawnManager spawner = new();
    int met, late, inside;

    public override void Measure()
    {
        // bodies have skins
        Engine.Drawing.Painter = new Deaths.Blind();
        Scenes.BuildList.AddRange(SceneList.All);
        Scenes.Current.Add(new("Spawner") { spawner });
        string name = Wishes.ElementAtOrDefault(0) ?? "";
        foreach (var monster in Catalogue.Monsters.Where(monster => monster.Name.Contains(name, StringComparison.OrdinalIgnoreCase)))
            foreach (string when in (string[])["before", "first", "later"])
                foreach (bool ahead in (bool[])[true, false])
                    foreach (bool runs in (bool[])[true, false])
                    {
                        string how = $"{when}, {(ahead ? "ahead" : "behind")}, {(runs ? "run" : "walk")}";
                        if (Wishes.Length < 2 || how.Contains(Wishes[1]))
                            Console.WriteLine($"{$"{monster.Name}, {how}",-44} {Meet(monster, when, ahead, runs)}");
                    }
        Figure($"of {met} who ran into one, those whom it hadn't caught in time", late, 0, "");
        Figure("those whose eyes were in its skin", inside, 0, "");
    }

    string Meet(MonsterData monster, string when, bool ahead, bool runs)
    {
        Chance.Seed(1);
        HuntScene.Wandering = when == "before" ? 30 : 1;
        spawner.monsters = [monster];
        Scenes.Load(HuntScene.NameOf(Gazetteer.Maps.First(static map => map.Name == "Idle Hands")));
        Run(.5f);
        var player = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        Scenes.Find<Blackout>().Enabled = false;
        Scenes.Find<StartOfHunt>().Begin();
        var hunter = spawner.monstersSpawned[0];
        var (mind, legs) = (hunter.Get<Mind>(), hunter.Get<AINavMesh>());
        var view = player.Get<playerComponentsManager>().mainPlayerCamera;
        var rooms = SpawnManager.Instance.patrol.patrolList[0].wayPoints;
        var (here, there) = rooms.SelectMany(a => rooms.Select(b => (a.Position, b.Position))).First(pair =>
            Vector3.Distance(pair.Item1, pair.Item2) is > From and < From * 3 && !NavMesh.Raycast(pair.Item1, pair.Item2, NavMesh.AllAreas, out _)
                && !Engine.Physics.Line(pair.Item1 + Vector3.UnitY, pair.Item2 + Vector3.UnitY, GameLayers.Opaque, triggers: false));
        var way = (there - here).WithY(0).Normalized;
        player.Transform.Position = here = there - way * From;
        var farthest = rooms.MaxBy(room => Vector3.Distance(room.Position, here)).Position;
        for (int i = 0; i < (when == "later" ? 60 : 4); i++)
        {
            legs.placeAIOnNewPosition(farthest);
            Run(1);
        }
        legs.placeAIOnNewPosition(there);
        hunter.Transform.Rotation = Quaternion.Look(ahead ? -way : way);

        Skins skins = new(hunter);
        float passed = 0, touched = float.PositiveInfinity, nearest = 10, pushed = 0;
        string does = "";
        Hold(KeyCode.LeftShift, runs);
        Hold(KeyCode.W, true);
        for (; passed < 8 && passed < touched + GoesOn; passed += Frame)
        {
            var towards = (hunter.Transform.Position - player.Transform.Position).WithY(0);
            float turn = Vector3.SignedAngle(view.playerCameraTransform.Forward.OnPlane(Vector3.Up), towards, Vector3.Up);
            if (view.cameraCanRotate) view.setLookAngleValue(new(Math.Clamp(turn, -7, 7), 0));
            var stood = hunter.Transform.Position;
            GameLoop.Frame(Frame);
            if (player.isPlayerDead()) break;

            float near = mind.Distance < 4 ? skins.NearestTo(view.mainCamera.Transform.Position) : 10;
            // nobody runs into what goes along the ceiling, nor into several who run apart before him
            if (towards.Length() < Into && near < Into && mind.Now is not Scatters) touched = MathF.Min(touched, passed);
            if (passed >= touched) pushed += Vector3.Distance(stood, hunter.Transform.Position);
            nearest = MathF.Min(nearest, near);
            if (!does.EndsWith(mind.Now.ToString())) does += $" {passed:0.0} {mind.Now}";
            if (Wishes.Length > 1 && Maths.Repeat(passed, .1f) < Frame)
                Console.WriteLine($"  {passed:0.0} {mind.Now} {mind.Distance:0.00} m, its skin {near:0.00} m{(hunter.Tag == Passers.Hunter ? ", kills" : "")}");
        }
        Hold(KeyCode.W, false);
        Hold(KeyCode.LeftShift, false);
        met++;
        bool isLate = when != "before" && passed > touched + Most, isInside = nearest < Free;
        if (isLate) late++;
        if (isInside) inside++;
        return $"{(player.isPlayerDead() ? $"dies after {MathF.Max(passed - touched, 0):0.0} s" : "lives"),-17} skin {nearest:0.00} m, it goes {pushed:0.0} m "
            + $"{(isLate ? "LATE " : "")}{(isInside ? "INSIDE" : "")}{does}";
    }

    static void Run(float seconds)
    {
        for (float passed = 0; passed < seconds; passed += Frame) GameLoop.Frame(Frame);
    }

    static void Hold(KeyCode key, bool down)
    {
        if (down) Devices.Press(key);
        else Devices.Release(key);
    }

    /// <summary>All that is drawn of it.</summary>
    sealed class Skins(playerController hunter)
    {
        readonly List<(SkinnedMeshRenderer Skin, Mesh Copy)> all =
            hunter.Transform.Parent.SceneObject.GetAllBelow<SkinnedMeshRenderer>().ConvertAll(static skin => (skin, new Mesh()));

        public float NearestTo(Vector3 eye)
        {
            float least = 100;
            foreach (var (skin, copy) in all)
            {
                skin.StillCopy(Math.Min(1, skin.Meshes.Length - 1), copy);
                var here = Vector3.Transform(eye - skin.Transform.Position, skin.Transform.Rotation.Inverted);
                foreach (var corner in copy.Positions) least = MathF.Min(least, Vector3.DistanceSquared(corner, here));
            }
            return MathF.Sqrt(least);
        }
    }
}
