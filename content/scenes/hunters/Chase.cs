namespace HollowHunt;

/// <summary>Somebody runs for his life by himself, and monsters hunt him: to see how they move.</summary>
public static class Chase
{
    public static readonly SceneRecipe
        Recipe = new("Chase", () => Build(School.Map, throughHisEyes: false)),
        ThroughHisEyes = new("Chase through his eyes", () => Build(School.Map, throughHisEyes: true));

    static IEnumerable<SceneObject> Build(Map map, bool throughHisEyes)
    {
        SceneObject[] place = [.. map.Build()];
        var start = place.First(o => o.Name == "PlayerStart").Transform;
        var route = place.Select(o => o.Get<AIWayPointPatrol>()).First(r => r != null);
        var factions = Factions.Make();
        factions.factionList[1].relationWithFactions[0].relation = factionSystem.relationType.enemy;

        var runner = Runner(route, start.Position);
        // the route knows where there is ground to stand on
        var near = route.patrolList[0].wayPoints.Select(p => p.Position).Where(p => Vector3.Distance(p, start.Position) > 3)
            .OrderBy(p => Vector3.Distance(p, start.Position)).ToArray();
        SceneObject[] hunters = [.. new[] { MrLong.Creature, Tallow.Creature, Pip.Creature }.Select((who, i) => Hunter(who, near[i], runner))];
        Onlooker eyes = new() { hunted = runner, hunters = [.. hunters.Select(h => h.Transform.Children[0])], throughHisEyes = throughHisEyes };
        return [.. place, runner.SceneObject, .. hunters, new("Factions") { factions },
            new("Eyes") { Tag = "MainCamera", Parts = [new Camera { FieldOfView = 65 }, new SoundListener(), eyes] }];
    }

    static Transform Runner(AIWayPointPatrol route, Vector3 position)
    {
        playerController controller = new() { usedByAI = true };
        var runner = CharacterTemplate.Make("Runner", Survivor.Creature, controller);
        runner.Tag = "Player";
        runner.Transform.Position = position;
        NavAgent agent = new() { Speed = 1 };
        AINavMesh legs = new() { agent = agent, playerControllerManager = controller };
        foreach (Component part in (Component[])[agent, legs, new AIPatrolSystem { mainAINavmesh = legs, patrolSpeed = 1, patrolPath = route },
            new characterFactionManager { factionName = Factions.Survivors }]) runner.Add(part);
        return runner.Transform;
    }

    static SceneObject Hunter(Creature who, Vector3 position, Transform prey)
    {
        var (hunter, body) = AiTemplate.Make(who);
        body.Transform.Position = position;
        hunter.GetBelow<AINavMesh>().setTarget(prey);
        return hunter;
    }

    /// <summary>Follows the foremost hunter, or looks back at it out of the eyes of the hunted.</summary>
    sealed class Onlooker : Behaviour
    {
        public Transform hunted;
        public Transform[] hunters;
        public bool throughHisEyes;

        Vector3 looksAt, speed;

        protected override void OnAfterFrame()
        {
            var hunter = hunters.MinBy(h => Vector3.DistanceSquared(h.Position, hunted.Position));
            var chest = hunter.Position + new Vector3(0, 1.3f, 0);
            looksAt = looksAt == default ? chest : Vector3.Smooth(looksAt, chest, ref speed, .25f);
            var from = throughHisEyes ? hunted.Position + new Vector3(0, 1.65f, 0)
                : looksAt + (hunter.Forward * -2.6f + hunter.Right * 1.2f + new Vector3(0, .5f, 0));
            if (!throughHisEyes && Physics.Line(looksAt, from, out var wall, GameLayers.Ground, triggers: false)) from = Vector3.Lerp(looksAt, wall.Point, .9f);
            Transform.SetPose(from, Quaternion.Look(looksAt - from));
        }
    }
}
