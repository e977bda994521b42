namespace HollowHunt.Tests;

/// <summary>Somebody in one place who is killed again and again, wherever it is hardest to see by whom.</summary>
sealed class Deaths
{
    const float Frame = 1 / 60f;

    readonly playerController victim = new();
    readonly JumpScare scare = new();

    /// <summary>Against walls and in corners, on stairs, in doors and before lockers; the same ones each time.</summary>
    public List<Vector3> Spots { get; } = [];

    /// <summary>Where nothing is near.</summary>
    public Vector3 Middle { get; private set; }

    public Deaths(Map map)
    {
        Scenes.BuildList.Add(new("Deaths", () => Build(map)));
        Scenes.Load(Scenes.BuildList.Count - 1);
        for (int i = 0; i < 30; i++) GameLoop.Frame(Frame);
        FindSpots();
    }

    public playerController Victim => victim;

    IEnumerable<SceneObject> Build(Map map)
    {
        SceneObject[] place = [.. map.Build()];
        // from here on bodies have skins
        Drawing.Painter ??= new Blind();
        var factions = Factions.Make();
        factions.factionList[1].relationWithFactions[0].relation = factionSystem.relationType.enemy;
        var player = PlayerTemplate.Make(victim);
        victim.SceneObject.Add(scare);
        return [new("Players") { new playerCharactersManager { searchPlayersAtStart = true } }, new("Game") { new gameManager() }, Controls.Manager(),
            new("Sides") { factions }, .. place, player];
    }

    void FindSpots()
    {
        static IEnumerable<Vector3> Those(IEnumerable<Vector3> places, int most)
        {
            var all = places.ToList();
            return Enumerable.Range(0, Math.Min(most, all.Count)).Select(i => all[i * all.Count / Math.Min(most, all.Count)]);
        }

        var ground = Scenes.Find<AIWayPointPatrol>().patrolList[0].wayPoints.Select(p => p.Position).ToList();
        Middle = ground.MaxBy(static p => NavMesh.NearestEdge(p, NavMesh.AllAreas, out var edge) ? Vector3.Distance(edge.Position, p) : 0);
        var walls = ground.ConvertAll(p => NavMesh.NearestEdge(p, NavMesh.AllAreas, out var edge) ? edge.Position : p);
        var corners = walls.Select(p => Enumerable.Range(0, 12).Select(way => p + Quaternion.About(Vector3.UnitY, way * 30) * Vector3.UnitZ * .7f)
            .Select(near => NavMesh.Sample(near, 1, NavMesh.AllAreas, out var hit) ? hit.Position : p).MaxBy(Enclosed)).Where(p => Enclosed(p) >= 4);
        var stairs = walls.Where(p => Enumerable.Range(0, 4).Any(way =>
            NavMesh.Sample(p + Quaternion.About(Vector3.UnitY, way * 90) * Vector3.UnitZ * .8f, 1.2f, NavMesh.AllAreas, out var hit)
                && MathF.Abs(hit.Position.Y - p.Y) > .3f));
        Spots.AddRange(Those(corners, 20));
        Spots.AddRange(Those(stairs, 10));
        Spots.AddRange(Those(Scenes.FindAll<doorSystem>().Select(d => d.Transform.Position - Vector3.UnitY * Usable.High), 10));
        Spots.AddRange(Those(
            Scenes.FindAll<hideCharacterFixedPlaceSystem>().Select(h => h.Transform.Position - Vector3.UnitY * Usable.High + h.Transform.Forward * .5f), 10));
        Spots.AddRange(Those(walls, 60));
    }

    /// <summary>How many walls are within reach, of eight sides.</summary>
    static int Enclosed(Vector3 place) =>
        Enumerable.Range(0, 8).Count(way => Physics.Ray(place + Vector3.UnitY * 1.4f, Quaternion.About(Vector3.UnitY, way * 45) * Vector3.UnitZ, .8f,
            GameLayers.Ground, triggers: false));

    /// <summary>What is looked at before each frame until he dies, and with whom; then he keeps his eyes on it.</summary>
    public Action<playerController> Watches { get; set; }

    /// <summary>One more death; the killer stays as it is until the next.</summary>
    /// <returns>The killer, or null where nobody comes near enough.</returns>
    public playerController Die(Vector3 where, Creature creature, int side)
    {
        GoOn();
        scare.isJumpScareActive = true;
        victim.Transform.SetPose(where, Quaternion.Euler(0, side * 137, 0));
        var from = Enumerable.Range(0, 12).Select(way => where + Quaternion.Euler(0, side * 77 + way * 30, 0) * Vector3.UnitZ * 1.7f)
            .Select(at => NavMesh.Sample(at, .6f, NavMesh.AllAreas, out var ground) ? ground.Position : where)
            .FirstOrDefault(at => Vector3.Distance(at, where) > .9f && !NavMesh.Raycast(at, where, NavMesh.AllAreas, out _));
        if (from == default) return null;

        hunter = HollowHunt.Hunter.Make(creature);
        var killer = hunter.GetBelow<playerController>(inactiveToo: true);
        killer.Transform.SetPose(from, Quaternion.Look((where - from).WithY(0)));
        Scenes.Current.Add(hunter);
        // whoever dies before a place to hide has just been found in it
        var refuge = Scenes.FindAll<Hidden>().Find(place => Vector3.Distance(place.Before, where) < 1);
        for (int i = 0; i < 240 && !victim.isDead; i++)
        {
            refuge?.LeftAt = Time.Now;
            // wherever it would rather run
            if (i > 60) killer.Transform.Position = Vector3.Lerp(killer.Transform.Position, victim.Transform.Position, .05f);
            if (Watches != null) LookAt(killer);
            GameLoop.Frame(Frame);
        }
        return victim.isDead ? killer : null;
    }

    void LookAt(playerController killer)
    {
        Watches(killer);
        var view = victim.Get<playerComponentsManager>().mainPlayerCamera;
        var way = Guise.FaceOf(killer.SceneObject, killer.Get<Mind>().creature.Face) - view.mainCamera.Transform.Position;
        float turn = Vector3.SignedAngle(view.playerCameraTransform.Forward.WithY(0), way.WithY(0), Vector3.Up);
        view.setLookAngleValue(new(turn, -MathF.Atan2(way.Y, way.WithY(0).Length()) / Maths.Radians));
    }

    SceneObject hunter;

    void GoOn()
    {
        if (hunter != null)
        {
            scare.ResetCamera();
            hunter.Destroy();
        }
        hunter = null;
        if (!victim.isDead) return;

        applyDamage.resurrectCharacter(victim.SceneObject);
        for (int i = 0; i < 600 && victim.isDead; i++) GameLoop.Frame(Frame);
        victim.SceneObject.Get<health>().setInvincibleStateDuration(.01f);
    }

    /// <summary>Draws nothing.</summary>
    internal sealed class Blind : IPainter
    {
        public void Draw(Camera camera) { }
        public Picture Read(RenderTexture texture) => new(1, 1);
        public Picture ReadScreen() => new(1, 1);
    }
}
