namespace HollowHunt.Tests;

/// <summary>What a card says is true: whoever does it sees that it helps.</summary>
public class RuleTests : HuntToTheEnd
{
    /// <summary>Before one that has been after him for a while, with nothing in between. The others are elsewhere.</summary>
    static Mind Meet(string name, bool turnsHisBack, params string[] others)
    {
        var player = Begin(Funfair.Map, 1, [name, .. others]);
        foreach (var other in SpawnManager.Instance.monstersSpawned.Skip(1)) other.SceneObject.Active = false;
        var (hunter, rooms) = (SpawnManager.Instance.monstersSpawned[0], SpawnManager.Instance.patrol.patrolList[0].wayPoints);
        var farthest = rooms.MaxBy(room => Vector3.Distance(room.Position, player.Transform.Position)).Position;
        for (int i = 0; i < Wandering + 45; i++)
        {
            hunter.Get<AINavMesh>().placeAIOnNewPosition(farthest);
            Run(1);
        }
        var (here, there) = rooms.SelectMany(a => rooms.Select(b => (a.Position, b.Position))).First(pair =>
            Vector3.Distance(pair.Item1, pair.Item2) is > 9 and < 12 && !NavMesh.Raycast(pair.Item1, pair.Item2, NavMesh.AllAreas, out _)
                && !Engine.Physics.Line(pair.Item1 + Vector3.UnitY, pair.Item2 + Vector3.UnitY, GameLayers.Opaque, triggers: false));
        player.Transform.Position = here;
        var looks = (there - here).WithY(0) * (turnsHisBack ? -1 : 1);
        player.Get<playerComponentsManager>().mainPlayerCamera.setLookAngleValue(new(Vector3.SignedAngle(
            player.Get<playerComponentsManager>().mainPlayerCamera.playerCameraTransform.Forward.OnPlane(Vector3.UnitY), looks, Vector3.UnitY), 0));
        var mind = hunter.Get<Mind>();
        RunUntil(() => !mind.HasLostTrack, 20);
        hunter.Get<AINavMesh>().placeAIOnNewPosition(there);
        hunter.Transform.Rotation = Quaternion.Look((here - there).WithY(0));
        return mind;
    }

    [Theory, InlineData("The Footman"), InlineData("The Choir"), InlineData("The Neighbour"), InlineData("Hindsight"),
        InlineData("The Damp"), InlineData("Brolly")]
    public void Whoever_stands_still_and_looks_at_one_that_minds_only_others_sees_it_turn_away(string name)
    {
        var mind = Meet(name, turnsHisBack: false);
        RunUntil(() => mind.Now is Misses, 12);
        float near = mind.Distance;
        RunUntil(() => mind.Distance > near + 3, 8);
        Assert.False(mind.Chases);
    }

    [Fact]
    public void Nobody_is_safe_for_ever_behind_a_machine_that_has_stopped_in_the_way()
    {
        // it waits for him on the other side, and now and then goes to look elsewhere
        const float before = 2, atLast = 240;
        var mind = Meet("Pip", turnsHisBack: false);
        var player = mind.Player;
        var way = (mind.Transform.Position - player.Transform.Position).WithY(0).Normalized;
        Add(new("Machine")
        {
            Position = player.Transform.Position + way * before, Layer = GameLayers.Vehicles,
            Angles = new(0, Vector3.SignedAngle(Vector3.UnitZ, way, Vector3.UnitY), 0),
            Parts = [new BoxCollider { Center = new(0, 1.4f, 0), Size = new(8, 2.8f, 1.6f) }]
        });
        RunUntil(player.isPlayerDead, atLast);
    }

    [Fact]
    public void Whoever_never_goes_elsewhere_sees_the_Footman_wait_then_bow_and_come_by_himself()
    {
        var player = Begin(Funfair.Map, 1, "The Footman");
        Scenes.Find<Blackout>().Enabled = false;
        var mind = SpawnManager.Instance.monstersSpawned[0].Get<Mind>();
        RunUntil(() => mind.Now is Misses, Wandering + 40);
        RunUntil(() => mind.Now is Insists, 60);
        Assert.InRange(mind.Distance, 2, 8);
        RunUntil(player.isPlayerDead, 12);
    }

    [Fact]
    public void Mrs_Pardon_goes_away_from_whoever_stands_still_and_comes_for_whoever_answers_her()
    {
        var player = Begin(Funfair.Map, 1, "Mrs Pardon");
        // she comes on foot each time
        Scenes.Find<Blackout>().Enabled = false;
        var mind = SpawnManager.Instance.monstersSpawned[0].Get<Mind>();
        for (int times = 0; times < 3; times++)
        {
            RunUntil(() => mind.Now is Asks, Wandering + 60);
            RunUntil(() => mind.Distance > 12, 20);
        }
        Assert.False(player.isPlayerDead());

        RunUntil(() => mind.Now is Asks, 60);
        Run(1);
        Devices.Press(KeyCode.W);
        RunUntil(mind.Senses.isOnSpotted, 3);
        // he may run right into her
        RunUntil(() => mind.Chases, 8);
    }

    [Fact]
    public void Whoever_breaks_the_rule_of_one_before_its_face_has_it_draw_back_and_strike_at_any_time()
    {
        // he minds who looks at him
        var player = Begin(Funfair.Map, 1, "Tallow");
        var mind = SpawnManager.Instance.monstersSpawned[0].Get<Mind>();
        void LookAtHim() => player.playerCameraTransform.Rotation = Quaternion.Look((mind.Transform.Position - player.Transform.Position).WithY(0));
        RunUntil(() =>
        {
            LookAtHim();
            return mind.Now is Teases;
        }, Wandering + 40);
        RunUntil(() =>
        {
            LookAtHim();
            return mind.Now is Rears;
        }, 1);
        RunUntil(() => mind.Distance > 3.5f, 1);
        Run(1);
        Assert.False(player.isPlayerDead());
        // it may play with him first, three times at most
        RunUntil(player.isPlayerDead, 40);
    }

    [Fact]
    public void Every_shut_door_hides_whoever_is_behind_it_from_the_Census()
    {
        Begin(School.Map, 1, "The Census");
        var mind = SpawnManager.Instance.monstersSpawned[0].Get<Mind>();
        NavPath way = new();
        int tried = 0;
        foreach (var leaf in Scenes.FindAll<DoorLeaf>().Where(static leaf => leaf.door.isDoorClosed()))
        {
            var middle = leaf.Transform.ToWorldPoint(leaf.Get<BoxCollider>().Center);
            if (!NavMesh.Sample(middle + leaf.Transform.Forward, 1.5f, NavMesh.AllAreas, out var here)
                || !NavMesh.Sample(middle - leaf.Transform.Forward, 1.5f, NavMesh.AllAreas, out var there)
                || !NavMesh.FindPath(here.Position, there.Position, NavMesh.AllAreas, way) || way.Length > 3) continue;

            tried++;
            mind.Transform.Position = here.Position;
            Assert.True(mind.State<Counts>().IsShutOff(there.Position), $"seen through the door at {middle}");
        }
        Assert.True(tried > 10, $"only {tried} doors");
    }

    [Fact]
    public void Whoever_never_moves_has_the_Downbeat_come_nearer_each_time_until_it_takes_him()
    {
        var player = Begin(Funfair.Map, 1, "The Downbeat");
        var mind = SpawnManager.Instance.monstersSpawned[0].Get<Mind>();
        List<float> turnsAt = [];
        bool misses = false;
        for (float passed = 0; passed < Wandering + 170 && !player.isPlayerDead(); passed += FrameTime)
        {
            RunFrame();
            if (mind.Now is Misses && !misses) turnsAt.Add(mind.Distance);
            misses = mind.Now is Misses;
        }
        Assert.True(player.isPlayerDead());
        Assert.True(turnsAt.Count > 2, $"it turned away only {turnsAt.Count} times");
        Assert.Equal(turnsAt.OrderDescending(), turnsAt);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Whoever_stands_still_is_taken_in_the_end_if_he_never_leaves_his_place_and_gets_by_again_if_he_does(bool movesOn)
    {
        var player = Begin(Funfair.Map, 1, "The Choir");
        var mind = SpawnManager.Instance.monstersSpawned[0].Get<Mind>();
        var rooms = SpawnManager.Instance.patrol.patrolList[0].wayPoints;
        for (int visit = 0; visit < mind.Temper.Bears + (movesOn ? 2 : 0); visit++)
        {
            RunUntil(() => mind.Now is Misses, Wandering + 60);
            RunUntil(() => mind.Now is not Misses, 30);
            var here = player.Transform.Position;
            if (movesOn) player.Transform.Position = rooms.Select(static room => room.Position).Where(room => Vector3.Distance(room, here) > 8)
                .MinBy(room => Vector3.Distance(room, here));
        }
        Assert.False(player.isPlayerDead());
        if (movesOn) return;

        RunUntil(() => mind.Now is Rears, 60);
        RunUntil(player.isPlayerDead, 12);
    }

    [Theory, InlineData("Mothering"), InlineData("Tallow"), InlineData("Mrs Watt")]
    public void Whoever_only_stands_there_lives_for_half_a_minute_whatever_the_rule_is(string name)
    {
        var player = Begin(Funfair.Map, 1, name);
        Run(Wandering + 30);
        Assert.False(player.isPlayerDead());
    }

    [Fact]
    public void Whoever_turns_his_back_to_Hindsight_has_him_come()
    {
        var mind = Meet("Hindsight", turnsHisBack: true);
        RunUntil(() => mind.Chases, 12);
    }

    [Theory, InlineData, InlineData("Tuft")]
    public void Whoever_stands_still_in_the_dark_sees_the_lamp_of_Mrs_Watt_go_out_and_burn_again_elsewhere(params string[] others)
    {
        const float beside = 3, lit = 6;
        var mind = Meet("Mrs Watt", turnsHisBack: false, others);
        var lamp = mind.Get<Guise>().Shown.SceneObject.GetBelow<Light>();
        float full = lamp.Intensity;
        RunUntil(() => lamp.Intensity == 0, 30);
        float near = mind.Distance;
        Assert.True(near > lit, $"She lit him from {near:0.0} m away");
        RunUntil(() => lamp.Intensity == full && mind.Distance > near + beside, 12);
        Assert.False(mind.Player.isPlayerDead());
    }

    [Theory, InlineData("Pip"), InlineData("Inchmeal")]
    public void Whoever_hides_unseen_has_it_go_away_but_not_for_ever(string name)
    {
        const float unheard = 16, soon = 20;
        var player = Begin(School.Map, 1, name);
        Run(Wandering + 5);
        var hunter = SpawnManager.Instance.monstersSpawned[0].Get<Mind>();
        float From(Transform place) => Vector3.Distance(place.Position, hunter.Transform.Position);
        var place = Scenes.FindAll<hideCharacterFixedPlaceSystem>().Select(static place => place.Transform).Where(place => From(place) > unheard).MinBy(From);
        player.Transform.Position = (place.Position + place.Forward * .7f).WithY(place.Position.Y - Usable.High);
        Run(.5f);
        player.Get<usingDevicesSystem>().useCurrentDevice(place.SceneObject);
        RunUntil(() => hunter.Now is Misses, 2);
        Run(soon);
        Assert.False(player.isPlayerDead());
        RunUntil(player.isPlayerDead, 240);
    }
}
