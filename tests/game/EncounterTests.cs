/*
 * Plays hunts with chosen hunters on chosen maps and checks how they treat the player, in the
 * wandering time and after it. Begin starts a hunt and returns the player; the hunters stand in
 * SpawnManager.Instance.monstersSpawned in the order in which they were named. Many tests keep a
 * hunter at the farthest waypoint until the right time has come and then set it down near the
 * player with placeAIOnNewPosition. From there they go on frame by frame and read its Mind: the
 * state in Now, GoesOff and Distance.
 */
namespace HollowHunt.Tests;

/// <summary>They wander for thirty seconds. Then they come for him, and not before.</summary>
public class EncounterTests : HuntToTheEnd
{
    [Theory, InlineData("After the Bell", 2), InlineData("Mercy Lane", 1), InlineData("Idle Hands", 5), InlineData("Low Water", 4)]
    public void Whoever_runs_about_without_looking_is_harmed_by_nobody_in_the_half_minute(string map, int dice)
    {
        var player = Begin(Gazetteer.Maps.First(m => m.Name == map), dice);
        Add(new("Explorer") { new Explorer { player = player } });
        Run(Wandering);
        Assert.False(player.isPlayerDead(), $"{SpawnManager.Instance.monsterKilledPlayer?.monsterName} killed him");
    }

    [Fact]
    public void Nobody_stays_on_the_head_of_another_hunter()
    {
        Begin(School.Map, 1);
        var hunters = SpawnManager.Instance.monstersSpawned;
        // The lower one is held so that it can't walk out from under the other, which would bring
        // that one down without its doing.
        hunters[0].Get<AINavMesh>().pauseAI(true);
        hunters[1].Get<AINavMesh>().placeAIOnNewPosition(hunters[0].Transform.Position + new Vector3(0, 1.8f, 0));
        Run(1.5f);
        // It started 1.8 m higher; within .4 m of the same height it has come down to the floor.
        Assert.InRange(hunters[1].Transform.Position.Y - hunters[0].Transform.Position.Y, -.4f, .4f);
    }

    [Fact]
    public void A_piano_that_jumps_down_lands_with_its_weight()
    {
        Begin(Funfair.Map, 1, "The Upright");
        var (piano, legs) = (SpawnManager.Instance.monstersSpawned[0], SpawnManager.Instance.monstersSpawned[0].Get<AINavMesh>());
        legs.placeAIOnNewPosition(piano.Transform.Position + new Vector3(0, 2.6f, 0));
        Run(.1f);
        // It has to be in the air first, or the wait for the ground would end at once with the
        // state from before the jump.
        Assert.False(legs.onGround);
        RunUntil(() => legs.onGround, 2);
        // The body that is seen sinks between 8 and 40 cm below the hunter's own position on
        // landing. A second later it must be level again to within 2 cm.
        Assert.InRange(LowestIn(.4f), -.4f, -.08f);
        Run(1);
        Assert.InRange(LowestIn(.4f), -.02f, .02f);

        float LowestIn(float seconds)
        {
            // Starts at infinity so that the first frame sets it, even when the body never goes
            // below its place.
            float lowest = float.PositiveInfinity;
            for (; seconds > 0; seconds -= FrameTime)
            {
                RunFrame();
                lowest = MathF.Min(lowest, Guise.Seen(piano.SceneObject).Transform.Position.Y - piano.Transform.Position.Y);
            }
            return lowest;
        }
    }

    [Fact]
    public void Geese_that_turn_up_with_their_backs_to_a_wall_do_not_come_out_of_it()
    {
        Begin(Freighter.Map, 1, "Gaggle");
        var geese = SpawnManager.Instance.monstersSpawned[0];
        Vector3 breast = new(0, .9f, 0);
        int tried = 0;
        foreach (var room in SpawnManager.Instance.patrol.patrolList[0].wayPoints)
        {
            // Only waypoints with an edge of the walkable ground within 2 m are of use.
            if (!NavMesh.NearestEdge(room.Position, NavMesh.AllAreas, out var wall) || wall.Distance > 2) continue;

            tried++;
            geese.Get<AINavMesh>().placeAIOnNewPosition(room.Position);
            // Looks straight away from the wall, so that whatever follows behind the leader has
            // the wall at its back.
            geese.Transform.Rotation = Quaternion.Look((room.Position - wall.Position).WithY(0));
            RunFrame();
            // over the edge of a stair there is something in between by right
            foreach (var goose in geese.Get<Guise>().bodies.Where(goose => MathF.Abs(goose.Transform.Position.Y - room.Position.Y) < .1f))
                // below a stair there is room for them
                Assert.False(Engine.Physics.Line(geese.Transform.Position + breast, goose.Transform.Position + breast, out var hit, GameLayers.Built,
                    triggers: false) && hit.Collider.SceneObject.Name != "Slanting", $"one is behind the wall at {wall.Position}");
        }
        // Without enough such places the loop would pass having checked next to nothing.
        Assert.True(tried > 10, $"only {tried} places");
    }

    [Fact]
    public void A_wanderer_who_comes_upon_the_player_stands_looks_at_him_and_goes()
    {
        var player = Begin(School.Map, 1);
        // The first two waypoints that are 11 to 14 m apart with nothing between them on the
        // walkable ground.
        var (wanderer, rooms) = (SpawnManager.Instance.monstersSpawned[0], SpawnManager.Instance.patrol.patrolList[0].wayPoints);
        // at both ends of a straight way
        var (here, there) = rooms.SelectMany(a => rooms.Select(b => (a.Position, b.Position))).First(pair =>
            Vector3.Distance(pair.Item1, pair.Item2) is > 11 and < 14 && !NavMesh.Raycast(pair.Item1, pair.Item2, NavMesh.AllAreas, out _));
        player.Transform.Position = here;
        wanderer.Get<AINavMesh>().placeAIOnNewPosition(there);
        Run(.2f);
        // A noise draws it towards him: with 12 m between them it sounds 7.2 m from the hunter and
        // 4.8 m from the player.
        wanderer.Get<findObjectivesSystem>().checkNoisePosition(Vector3.Lerp(there, here, .6f), 1, true, -1);

        float looked = 0, nearest = float.PositiveInfinity;
        // Fifteen seconds, which together with the start still lie before the hunt.
        for (int i = 0; i < 900; i++)
        {
            GameLoop.Frame(1 / 60f);
            var towards = player.Transform.Position - wanderer.Transform.Position;
            nearest = MathF.Min(nearest, towards.Length());
            // A frame counts as looking only if it is within 9 m, all but stands still and faces
            // him to within 25 degrees. Walking past or resting with its back to him adds nothing.
            if (towards.Length() < 9 && wanderer.Get<Body>().Velocity.Length() < .3f && Vector3.Angle(wanderer.Transform.Forward, towards.WithY(0)) < 25)
                looked += 1 / 60f;
        }
        // It comes nearer than 9 m but never closer than 3, looks for one to five seconds in all,
        // and has gone beyond 9 m again by the end.
        Assert.InRange(nearest, 3, 9);
        Assert.InRange(looked, 1, 5);
        Assert.True(Vector3.Distance(player.Transform.Position, wanderer.Transform.Position) > 9, "it went");
    }

    [Theory, InlineData("Pip"), InlineData("Tuft"), InlineData("Inchmeal"), InlineData("Heel"), InlineData("Hold Still"), InlineData("The Census")]
    public void Nobody_who_stands_there_waits_long_for_one_that_has_come_to_him(string name)
    {
        // Counted from the moment when it begins to tease, not from when it was put there.
        const float most = 6;
        var player = Begin(Funfair.Map, 1, name);
        Run(Wandering + 2);
        var hunter = SpawnManager.Instance.monstersSpawned[0];
        var mind = hunter.Get<Mind>();
        hunter.Get<AINavMesh>().placeAIOnNewPosition(player.Transform.Position + player.Transform.Forward * 2.4f);
        RunUntil(() => mind.Now is Teases, 10);
        // it goes away, or draws back to strike
        RunUntil(() => mind.GoesOff || mind.Now is Rears, most);
        Assert.False(player.isPlayerDead());
    }

    [Theory, InlineData("Pip"), InlineData("Wash Day"), InlineData("Heel"), InlineData("Miss Curtsey")]
    public void Whoever_looks_after_one_that_leaves_him_sees_it_go_without_hurry_and_then_there_is_nothing_of_it(string name)
    {
        const float most = 8;
        var player = Begin(Funfair.Map, 1, name);
        // A blackout puts hunters elsewhere by itself, and the test would take that for the
        // hunter's own way of leaving.
        Scenes.Find<Blackout>().Enabled = false;
        Run(Wandering + 2);
        var hunter = SpawnManager.Instance.monstersSpawned[0];
        var mind = hunter.Get<Mind>();
        hunter.Get<AINavMesh>().placeAIOnNewPosition(player.Transform.Position + player.Transform.Forward * 2.4f);
        RunUntil(() => mind.GoesOff, 12);
        var here = hunter.Transform.Position;
        float fastest = 0, seconds = 0;
        // Measures how far it gets in each frame while he keeps his eyes on it. A step of more
        // than 1 m within one frame is no walking any more but its disappearance, and ends the
        // loop before it can count as a speed.
        for (; seconds < most; seconds += FrameTime)
        {
            player.playerCameraTransform.Rotation = Quaternion.Look((hunter.Transform.Position - player.Transform.Position).WithY(0));
            RunFrame();
            float goes = Vector3.Distance(here, hunter.Transform.Position);
            // now it is somewhere else
            if (goes > 1) break;

            fastest = MathF.Max(fastest, goes / FrameTime);
            here = hunter.Transform.Position;
        }
        // If it never disappears, seconds runs up to 8 and is above the limit of 7. Under 2 it
        // would be gone before his eyes too soon.
        Assert.InRange(seconds, 2, most - 1);
        // It must really walk, at 1 m/s or more at some time, but never faster than it chases.
        Assert.InRange(fastest, 1, mind.creature.Chase.Speed);
        Assert.False(mind.IsSeen);
        // nor does its body stand there once more
        var body = Guise.Seen(hunter.SceneObject).Transform;
        // Whatever leaving does to the body that is seen, it has to be in full size again and with
        // its hunter, not left behind at the old place.
        Assert.Equal(Vector3.One, body.LocalScale);
        Assert.InRange(Vector3.Distance(body.Position, hunter.Transform.Position), 0, 1.5f);
    }

    [Theory, InlineData("Heel"), InlineData("Gaggle"), InlineData("Tuft"), InlineData("The Census")]
    public void No_visit_of_one_that_comes_before_it_is_time_is_like_the_last(string name)
    {
        var player = Begin(Funfair.Map, 1, name);
        Scenes.Find<Blackout>().Enabled = false;
        Run(Wandering + 1);
        var hunter = SpawnManager.Instance.monstersSpawned[0];
        var mind = hunter.Get<Mind>();
        // For each visit how long it teased, how near it came, and how far from its first place it
        // ended.
        List<(float Lasts, float Nearest, float Goes)> visits = [];
        for (int i = 0; i < 3; i++)
        {
            // The visit before has to be over, since a hunter that is still leaving wouldn't begin
            // to tease anew.
            RunUntil(() => !mind.GoesOff, 7);
            hunter.Get<AINavMesh>().placeAIOnNewPosition(player.Transform.Position + player.Transform.Forward * 3.4f);
            RunUntil(() => mind.Now is Teases, 10);
            var from = hunter.Transform.Position;
            float lasts = 0, nearest = mind.Distance;
            for (; mind.Now is Teases; lasts += FrameTime)
            {
                RunFrame();
                nearest = MathF.Min(nearest, mind.Distance);
            }
            visits.Add((lasts, nearest, Vector3.Distance(from, hunter.Transform.Position)));
        }
        for (int i = 1; i < visits.Count; i++)
        {
            var (last, next) = (visits[i - 1], visits[i]);
            // Seconds and metres are simply added up. Visits of (4, 2, 1) and (4.2, 2.1, 1.1)
            // differ by .4 and are too much alike. Each is compared only with the one before it.
            Assert.True(MathF.Abs(last.Lasts - next.Lasts) + MathF.Abs(last.Nearest - next.Nearest) + MathF.Abs(last.Goes - next.Goes) > .5f,
                string.Join(' ', visits));
        }
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Only_who_looks_into_the_flash_is_blinded_but_it_lights_up_the_place_for_both(bool turned)
    {
        var player = Begin(Funfair.Map, 1, "Hold Still");
        Run(Wandering + 2);
        var hunter = SpawnManager.Instance.monstersSpawned[0];
        hunter.Get<AINavMesh>().placeAIOnNewPosition(player.Transform.Position + player.Transform.Forward * 2.4f);
        RunUntil(() => hunter.Get<Mind>().Now is Teases, 10);
        bool blinded = false, lit = false;
        for (int i = 0; i < 240 && !player.isPlayerDead(); i++)
        {
            var towards = (hunter.Transform.Position - player.Transform.Position).WithY(0);
            // Set anew in every frame, because the hunter moves: he looks either right at it or
            // right away from it.
            player.playerCameraTransform.Rotation = Quaternion.Look(turned ? -towards : towards);
            GameLoop.Frame(1 / 60f);
            // Both are kept once seen, for the flash and the blindness may be over long before the
            // 4 seconds are.
            blinded |= Scenes.FindAll<Dazzled>().Any();
            lit |= Scenes.FindAll<Light>().Any(static light => light is { Enabled: true, SceneObject.Name: "Flash" });
        }
        Assert.True(lit);
        // The light must be there either way; only the blindness depends on where he looks.
        Assert.Equal(!turned, blinded);
    }

    [Theory, InlineData("Candle Night", 7, false), InlineData("Low Water", 3, false), InlineData("Mercy Lane", 2, false),
        InlineData("Dead Freight", 1, false), InlineData("Dead Freight", 2, true), InlineData("The Yew Walk", 5, true)]
    public void Whoever_only_stands_and_looks_has_seen_somebody_before_the_hunt(string map, int dice, bool looksAbout)
    {
        var player = Begin(Gazetteer.Maps.First(m => m.Name == map), dice);
        // With the Fugitive he doesn't merely stand there; without it nothing moves him.
        if (looksAbout) Add(new("Fugitive") { new Fugitive { player = player } });
        var eyes = player.Get<usingDevicesSystem>().mainCamera;
        bool seen = false;
        for (int i = 0; i < Wandering * 60 && !seen; i++)
        {
            GameLoop.Frame(1 / 60f);
            seen = SpawnManager.Instance.monstersSpawned.Exists(hunter => Prompter.Shows(eyes, hunter.Transform.Position));
        }
        Assert.True(seen);
    }

    [Fact]
    public void Whoever_has_left_all_of_them_far_behind_soon_sees_one_ahead()
    {
        var player = Begin(Freighter.Map, 1);
        var (eyes, here) = (player.Get<usingDevicesSystem>().mainCamera, player.Transform.Position);
        var farthest = SpawnManager.Instance.patrol.patrolList[0].wayPoints.MaxBy(room => Vector3.Distance(room.Position, here)).Position;
        Run(Wandering);
        // For 11 seconds all of them are put back twice a second to the waypoint farthest from
        // him, so that none can get near on foot.
        for (int i = 0; i < 11 * 60; i++)
        {
            if (i % 30 == 0)
                foreach (var hunter in SpawnManager.Instance.monstersSpawned) hunter.Get<AINavMesh>().placeAIOnNewPosition(farthest);
            GameLoop.Frame(1 / 60f);
        }
        // farther than anybody runs in that time
        Assert.True(Vector3.Distance(farthest, here) > 75);
        // More than 75 m away a moment ago, one has to be in his view within 20 seconds, which
        // takes more than running after him.
        RunUntil(() => SpawnManager.Instance.monstersSpawned.Exists(hunter => Prompter.Shows(eyes, hunter.Transform.Position)), 20);
    }

    [Fact]
    public void Hindsight_stands_with_his_back_to_a_wall_now_and_then()
    {
        // now and then he finds whoever hides before that
        Assert.Contains(Enumerable.Range(1, 3), dice =>
        {
            // Each dice is a hunt of its own within the same test, and one of the three in which
            // it happens is enough.
            var player = Begin(School.Map, dice, "Hindsight");
            Fugitive.Hide(player);
            var hunter = SpawnManager.Instance.monstersSpawned[0];
            // Also ends with his death, or the rest of the time would be spent on a hunt that
            // can't show anything any more.
            RunUntil(() => hunter.Get<Mind>().Now is Lurks { IsStill: true } || player.isPlayerDead(), Wandering + 150);
            // From 1.2 m above its feet something built has to be within .8 m behind its back.
            return !player.isPlayerDead()
                && Engine.Physics.Ray(hunter.Transform.Position + Vector3.Up * 1.2f, -hunter.Transform.Forward, .8f, GameLayers.Built, triggers: false);
        });
    }

    [Fact]
    public void While_one_is_at_his_heels_another_comes_to_meet_whoever_runs()
    {
        // where they get angry slowly, as in the village, they do this only after three minutes
        Assert.Contains(Enumerable.Range(1, 16), dice =>
        {
            // Up to 16 hunts, each watched for two minutes at most; the first that shows both
            // hunters in their places settles it.
            var player = Begin(Funfair.Map, dice);
            Add(new("Fugitive") { new Fugitive { player = player } });
            Run(Wandering + 30);
            HashSet<Mind> cutOff = [];
            for (int i = 0; i < 120 * 60 && !player.isPlayerDead(); i++)
            {
                GameLoop.Frame(1 / 60f);
                var runs = player.Get<Body>().Velocity;
                // Ahead means in the direction in which he moves. While he stands still the
                // product is 0 and nobody is ahead.
                bool IsAhead(Mind hunter) => Vector3.Dot(hunter.Transform.Position - player.Transform.Position, runs) > 0;
                // Whoever has cut him off stays in the set while seen, even when it has passed on
                // to another state, such as coming for him. Once out of sight in another state it
                // is taken out, so that a later meeting isn't put down to the old plan.
                foreach (var hunter in Prompter.Hunters)
                    if (hunter.Now is CutsOff) cutOff.Add(hunter);
                    else if (!hunter.IsSeen) cutOff.Remove(hunter);
                // Both in the same frame: one that cut him off in view ahead within 25 m, and
                // another not ahead that follows within 20 m. One hunter can't be both, since it
                // is either ahead or not.
                if (cutOff.Any(hunter => hunter.IsSeen && hunter.Distance < 25 && IsAhead(hunter))
                    && Prompter.Hunters.Any(hunter => hunter.Now is Comes or Tails && hunter.Distance < 20 && !IsAhead(hunter))) return true;
            }
            return false;
        });
    }

    [Theory, InlineData("Porter"), InlineData("Bundle"), InlineData("Tallow"), InlineData("Heel"), InlineData("Damp"),
        InlineData("Downbeat"), InlineData("Hither")]
    public void Whoever_is_caught_from_behind_turns_round_to_the_face_of_his_killer_first(string name)
    {
        var player = Begin(School.Map, 1, name);
        var eyes = player.Get<usingDevicesSystem>().mainCamera;
        Run(Wandering);
        var hunter = SpawnManager.Instance.monstersSpawned[0];
        // it waits behind him for a while, and he never looks round; some mind nobody who only stands there, but not for ever
        float sawIt = 0;
        for (int i = 0; i < 260 * 60 && !player.isPlayerDead(); i++)
        {
            // Until it seizes him he is turned away from it in every frame. From then on the test
            // leaves the camera alone, so whatever turns him to the face is the hunter's doing.
            if (hunter.Get<Mind>().Now is not Seizes)
            {
                var away = (player.Transform.Position - hunter.Transform.Position).WithY(0);
                player.playerCameraTransform.Rotation = Quaternion.Look(away);
                sawIt = 0;
            }
            GameLoop.Frame(1 / 60f);
            // In viewport terms the picture goes from 0 to 1 both ways, and Z is the distance
            // before the eyes. The face counts when it lies within the middle four fifths.
            var face = eyes.WorldToViewport(Guise.FaceOf(hunter.SceneObject, hunter.Get<Mind>().creature.Face));
            // nearer, he would look into it
            if (face is { X: > .1f and < .9f, Y: > .1f and < .9f, Z: > .8f }) sawIt += 1 / 60f;
        }
        Assert.True(player.isPlayerDead());
        // Long enough to see who it is, but not so long that he waits for his death.
        Assert.InRange(sawIt, 1, 2.5f);
    }

    [Theory, InlineData("Bundle", true), InlineData("Inchmeal", true), InlineData("Downbeat", true), InlineData("Pip", false)]
    public void Whoever_walks_into_a_hunter_is_caught_on_its_first_visit_and_pushes_nobody_along_before(string name, bool hunts)
    {
        var player = Begin(School.Map, 1, name);
        Scenes.Find<Blackout>().Enabled = false;
        var hunter = SpawnManager.Instance.monstersSpawned[0];
        var here = player.Transform.Position;
        var farthest = SpawnManager.Instance.patrol.patrolList[0].wayPoints.MaxBy(room => Vector3.Distance(room.Position, here)).Position;
        // One that hunts is kept away until 3 seconds after the wandering time, the other only for
        // 3 seconds, so that it is still wandering. Put back every second, neither has paid him a
        // visit before.
        for (int i = 0; i < (hunts ? Wandering + 3 : 3); i++)
        {
            hunter.Get<AINavMesh>().placeAIOnNewPosition(farthest);
            Run(1);
        }
        var ahead = player.playerCameraTransform.Forward.WithY(0).Normalized;
        hunter.Get<AINavMesh>().placeAIOnNewPosition(here + ahead * 2);
        // For the first .6 seconds he is spared, so a death falls into the time when he is already
        // walking into it.
        player.Get<health>().setInvincibleStateDuration(.6f);
        Devices.Press(KeyCode.W);
        float nearest = 10;
        for (int i = 0; i < 90 && !player.isPlayerDead(); i++)
        {
            // He walks where he looks, and so goes straight for the hunter even if it steps aside.
            player.playerCameraTransform.Rotation = Quaternion.Look((hunter.Transform.Position - player.Transform.Position).WithY(0));
            GameLoop.Frame(1 / 60f);
            nearest = MathF.Min(nearest, Vector3.Distance(hunter.Transform.Position, player.Transform.Position));
        }
        Assert.Equal(hunts, player.isPlayerDead());
        // Holds for both kinds: whether it kills him or not, he never gets into its body.
        Assert.True(nearest > .5f, $"only {nearest} m");
        // he had its face before his eyes, and it doesn't keep him waiting
        if (hunts) Assert.Equal(Rhythm.Gasp, hunter.Transform.Parent.SceneObject.GetBelow<FaceToFace>().Silence);
    }

    [Theory, InlineData("Wash Day"), InlineData("Mothering")]
    public void However_fast_one_swings_round_nobody_looks_out_of_its_body(string name)
    {
        var player = Begin(School.Map, 1, name);
        var hunter = SpawnManager.Instance.monstersSpawned[0];
        var eyes = player.Get<usingDevicesSystem>().mainCamera.Transform;
        // Held in place, so that it turns only as the loop below tells it to.
        hunter.Get<AINavMesh>().pauseAI(true);
        Run(.3f);
        var here = player.Transform.Position + player.playerCameraTransform.Forward.WithY(0).Normalized * 1.2f;
        Flesh[] parts = [.. hunter.Get<Guise>().bodies.SelectMany(body => Flesh.Of(hunter.Get<Mind>().creature, body))];
        for (int i = 0; i < 120; i++)
        {
            // Nine degrees a frame makes three full turns in 120 frames, at 1.2 m from him. Arms
            // and whatever else sticks out pass before his eyes from every side.
            hunter.Transform.SetPose(here, Quaternion.Euler(0, i * 9, 0));
            GameLoop.Frame(1 / 60f);
            // No part of any of its bodies may come within 12 cm of the eye, where he would see it
            // from inside.
            Assert.DoesNotContain(parts, part => part.NearestTo(eyes.Position, .12f) != null);
        }
    }

    [Theory, InlineData(false, 2.2f), InlineData(true, 3.8f)]
    public void Miss_Curtsey_bows_to_whoever_stands_there_though_others_hunt_him_and_for_longer_if_he_goes(bool goes, float seconds)
    {
        var player = Begin(Funfair.Map, 1, "Miss Curtsey", "Porter");
        Scenes.Find<Blackout>().Enabled = false;
        var (lady, other) = (SpawnManager.Instance.monstersSpawned[0].Get<Mind>(), SpawnManager.Instance.monstersSpawned[1].Get<Mind>());
        var here = player.Transform.Position;
        var farthest = SpawnManager.Instance.patrol.patrolList[0].wayPoints.MaxBy(room => Vector3.Distance(room.Position, here)).Position;
        // Both are kept away until well into the hunt, when more than one may come for him. Then
        // only the lady is brought back, while the other is free to set out from afar.
        for (int i = 0; i < Wandering + 37; i++)
        {
            foreach (var hunter in (Mind[])[lady, other]) hunter.Senses.placeAIOnNewPosition(farthest);
            Run(1);
        }
        lady.Senses.placeAIOnNewPosition(here + player.playerCameraTransform.Forward.WithY(0).Normalized * 2.6f);
        RunUntil(() => lady.Now is Curtsies || player.isPlayerDead(), 15);
        Assert.False(player.isPlayerDead());
        // Walking backwards he goes away from her without turning round.
        if (goes) Devices.Press(KeyCode.S);
        float bows = 0;
        for (; lady.Now is Curtsies; bows += FrameTime) RunFrame();
        // She bows 2.2 seconds to one who stays and 3.8 to one who goes, give or take .2.
        Assert.Equal(seconds, bows, .2f);
    }

    [Fact]
    public void In_the_first_half_minute_one_comes_and_the_other_leaves_him_a_way_out()
    {
        var player = Begin(School.Map, 1, "Inchmeal", "Upright");
        Scenes.Find<Blackout>().Enabled = false;
        Run(Wandering + 2);
        var (here, ahead) = (player.Transform.Position, player.playerCameraTransform.Forward.WithY(0).Normalized);
        var (first, second) = (SpawnManager.Instance.monstersSpawned[0].Get<Mind>(), SpawnManager.Instance.monstersSpawned[1].Get<Mind>());
        first.Senses.placeAIOnNewPosition(here + ahead * 5);
        second.Senses.placeAIOnNewPosition(here + ahead * 8);
        float nearest = 10;
        // The condition is asked again and again, so it also serves to note how near the second
        // one comes until the first has gone off.
        RunUntil(() =>
        {
            nearest = MathF.Min(nearest, second.Distance);
            return first.GoesOff;
        }, 20);
        // It was set down at 8 m and may come nearer by less than one, although nothing stands
        // between it and him.
        Assert.True(nearest > 7, $"the second came as near as {nearest} m");
    }

    [Theory, InlineData(-6, 24, true), InlineData(-34, 0, false)]
    public void In_a_tram_one_comes_after_the_other_however_long_the_hunt_has_lasted(float x, float z, bool isInTram)
    {
        var player = Begin(TramDepot.Map, 1, "Pip", "Heel");
        Scenes.Find<Blackout>().Enabled = false;
        var (first, second) = (SpawnManager.Instance.monstersSpawned[0].Get<Mind>(), SpawnManager.Instance.monstersSpawned[1].Get<Mind>());
        // He has to live through more than a minute of hunting and two hunters right beside him.
        player.Get<health>().setInvincibleState(true);
        player.Transform.Position = new(x, .5f, z);
        for (int i = 0; i < Wandering + 40; i++)
        {
            // Far from both places, so neither begins a visit before the hunt has lasted 40
            // seconds longer than the wandering.
            foreach (var hunter in (Mind[])[first, second]) hunter.Senses.placeAIOnNewPosition(new(44, 0, -28));
            Run(1);
        }
        bool leaves = false;
        for (int i = 0; i < 20 && !leaves; i++)
        {
            // Both are put beside him again every tenth of a second for up to 2 seconds, the first
            // at 2 m and the second at 3.5 m. The second can't simply be too far away to matter.
            first.Senses.placeAIOnNewPosition(player.Transform.Position + Vector3.UnitX * 2);
            second.Senses.placeAIOnNewPosition(player.Transform.Position + Vector3.UnitX * 3.5f);
            Run(.1f);
            leaves = second.GoesOff;
        }
        // Inside the tram the second gives way to the first. Outside, this late in the hunt, both
        // may be at him at once.
        Assert.Equal(isInTram, leaves);
        Assert.False(first.GoesOff);
    }

    [Theory, InlineData("Long Light", 0, "Upright, Underfoot, Wash Day, Hindsight"), InlineData("Low Water", 2, "Mrs Watt, Gaggle, The Footman, Underfoot"),
        InlineData("White Sunday", 2, "Mrs Watt, Gaggle, The Footman, Underfoot")]
    public void Nobody_turns_up_or_is_gone_before_the_eyes_of_whoever_runs_about_before_the_hunt_or_beside_him(string map, int dice, string hunters)
    {
        var player = Begin(Array.Find(Gazetteer.Maps, place => place.Name == map), dice, hunters.Split(", "));
        Add(new("Fugitive") { new Fugitive { player = player } });
        var eyes = player.Get<usingDevicesSystem>().mainCamera;
        var all = SpawnManager.Instance.monstersSpawned;
        for (float passed = 1; passed < Wandering; passed += FrameTime)
        {
            // one that he runs after takes itself away
            var before = all.ConvertAll(static hunter => hunter.Get<Departure>().IsOn ? (Vector3?)null : hunter.Transform.Position);
            RunFrame();
            // More than 2 m within one frame is no step but a change of place. That is allowed
            // only if the new place is out of his view and both the old and the new one are at
            // least 7.5 m from him.
            Assert.DoesNotContain(all.Zip(before), one =>
            {
                var there = one.First.Transform.Position;
                return one.Second is { } here && Vector3.Distance(there, here) > 2 && (Prompter.Shows(eyes, there) || IsBeside(there) || IsBeside(here));
            });
        }

        bool IsBeside(Vector3 place) => Vector3.Distance(place, player.Transform.Position) < 7.5f;
    }

    [Theory, InlineData("Second Harvest", 0, "The Damp, Upright, Underfoot, Wash Day"), InlineData("To Scale", 1, "Underfoot, Wash Day, Tallow, Subtenant"),
        InlineData("Dead Freight", 3, "Heel, Subtenant, Pip, Miss Curtsey")]
    public void Whoever_has_only_just_begun_and_looks_about_soon_sees_somebody_but_not_at_once(string map, int dice, string hunters)
    {
        var player = Begin(Array.Find(Gazetteer.Maps, place => place.Name == map), dice, hunters.Split(", "));
        Beginner beginner = new() { player = player };
        Add(new("Beginner") { beginner });
        Run(3);
        // Three seconds in, he must not have seen anybody yet; somebody has to turn up in the 12
        // seconds after that.
        Assert.Null(beginner.Seen);
        RunUntil(() => beginner.Seen != null, 12.1f);
    }

    [Theory, InlineData(4), InlineData(7)]
    public void Whoever_backs_away_from_where_a_slow_one_will_come_sees_another_first(int dice)
    {
        var player = Begin(Farm.Map, dice, "The Damp", "Bundle", "Tuft", "Porter");
        var eyes = player.Get<usingDevicesSystem>().mainCamera;
        // Nine seconds of walking backwards take him away from the place ahead of him, with his
        // eyes still on it. Whoever was to appear there needs longer, so any other hunter in view
        // will do.
        Devices.Press(KeyCode.S);
        Run(9);
        Devices.Release(KeyCode.S);
        RunUntil(() => SpawnManager.Instance.monstersSpawned.Exists(hunter => Prompter.Shows(eyes, hunter.Transform.Position)), 6);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Whoever_runs_after_a_hunter_as_fast_as_he_is_caught_and_before_the_hunt_left_behind(bool hunts)
    {
        var player = Begin(Array.Find(Gazetteer.Maps, static map => map.Name == "Overdue"), 1, "Heel");
        Scenes.Find<Blackout>().Enabled = false;
        var hunter = SpawnManager.Instance.monstersSpawned[0];
        var (mind, here) = (hunter.Get<Mind>(), player.Transform.Position);
        var farthest = SpawnManager.Instance.patrol.patrolList[0].wayPoints.MaxBy(room => Vector3.Distance(room.Position, here)).Position;
        for (int i = 0; i < (hunts ? Wandering + 3 : 3); i++)
        {
            hunter.Get<AINavMesh>().placeAIOnNewPosition(farthest);
            Run(1);
        }
        // where it has a long way ahead
        player.Transform.Position = new(0, 0, -18);
        // Little more than 1.2 m away from him, so he is at its heels from the start.
        hunter.Get<AINavMesh>().placeAIOnNewPosition(new(1.2f, 0, -17.8f));
        // Two ways of leaving: the one it takes in the hunt, and the one of a wanderer.
        if (hunts) mind.GoOff();
        else mind.State<Leaves>().Go();
        Run(.25f);
        Devices.Press(KeyCode.LeftShift);
        Devices.Press(KeyCode.W);
        // For two and a half seconds he runs, and since he looks at the hunter in every frame, he
        // runs after it wherever it turns.
        for (int i = 0; i < 150 && !player.isPlayerDead(); i++)
        {
            player.playerCameraTransform.Rotation = Quaternion.Look((hunter.Transform.Position - player.Transform.Position).WithY(0));
            GameLoop.Frame(1 / 60f);
        }
        // In the hunt, following it is his death. Before that he lives, but from 1.2 m the
        // distance must have grown to more than 4 m.
        Assert.Equal(hunts, player.isPlayerDead());
        Assert.True(hunts || mind.Distance > 4, $"only {mind.Distance} m");
    }

    [Theory, InlineData("After the Bell", "Heel", false), InlineData("The Yew Walk", "Gaggle", true)]
    public void Whoever_stands_still_beside_one_that_only_then_gets_to_know_him_dies(string place, string who, bool isInCorner)
    {
        var player = Begin(Array.Find(Gazetteer.Maps, map => map.Name == place), 1, who);
        var hunter = SpawnManager.Instance.monstersSpawned[0];
        var here = player.Transform.Position;
        var farthest = SpawnManager.Instance.patrol.patrolList[0].wayPoints.MaxBy(room => Vector3.Distance(room.Position, here)).Position;
        // Kept away until 45 seconds into the hunt, so it has had no chance to notice him before
        // it stands beside him.
        for (int i = 0; i < Wandering + 45; i++)
        {
            hunter.Get<AINavMesh>().placeAIOnNewPosition(farthest);
            Run(1);
        }
        // a corner into which nobody gets who goes where the ground map leads
        if (isInCorner) player.Transform.Position = new(36.1f, 0, 36.4f);
        // About .54 m from him in the corner and .5 m elsewhere: near enough that it hardly has to
        // move, which is the point, as neither of them does.
        hunter.Get<AINavMesh>().placeAIOnNewPosition(
            isInCorner ? new(35.9f, 0, 35.9f) : here + player.playerCameraTransform.Forward.WithY(0).Normalized * .5f);
        // both come to rest before its touch kills
        RunUntil(player.isPlayerDead, 12);
    }

    [Theory, InlineData(65, false), InlineData(135, true)]
    public void One_that_hunts_alone_finds_whoever_stands_right_before_it_once_it_is_tired_of_playing(float seconds, bool finds)
    {
        // it feels only who runs
        var player = Begin(School.Map, 1, "Underfoot");
        var hunter = SpawnManager.Instance.monstersSpawned[0];
        var here = player.Transform.Position;
        var farthest = SpawnManager.Instance.patrol.patrolList[0].wayPoints.MaxBy(room => Vector3.Distance(room.Position, here)).Position;
        for (int i = 0; i < Wandering + seconds; i++)
        {
            hunter.Get<AINavMesh>().placeAIOnNewPosition(farthest);
            Run(1);
        }
        var there = here + player.playerCameraTransform.Forward.WithY(0).Normalized * 4;
        bool found = false;
        // Put back in every frame of this half second, it can't come closer and find him by touch.
        // Only noticing him at 4 m counts.
        for (int i = 0; i < 30; i++)
        {
            hunter.Get<AINavMesh>().placeAIOnNewPosition(there);
            GameLoop.Frame(1 / 60f);
            found |= hunter.Get<findObjectivesSystem>().isOnSpotted();
        }
        // After 65 seconds of hunting it still overlooks one who stands still before it, after 135
        // it no longer does.
        Assert.Equal(finds, found);
    }

    [Theory, InlineData("Pip"), InlineData("Bundle")]
    public void While_one_holds_somebody_the_others_look_on_and_harm_him_not(string first)
    {
        var player = Begin(School.Map, 1, first, "Tallow");
        var eyes = player.Get<usingDevicesSystem>().mainCamera;
        Run(Wandering);
        var hunters = SpawnManager.Instance.monstersSpawned;
        Mind holder = null;
        for (int i = 0; i < 150 * 60 && !player.isPlayerDead(); i++)
        {
            // Keeps the last one that held him, since nobody may be holding him any more when the
            // loop has ended.
            holder = Seizes.HolderOf(player) ?? holder;
            if (Seizes.HolderOf(player) is { } one)
            {
                // right into him
                var other = hunters.Find(hunter => hunter.Get<Mind>() != one);
                // Put half a metre beside him in every frame of the hold, the other has every
                // opportunity to kill him.
                other.Transform.Position = player.Transform.Position + eyes.Transform.Right.WithY(0).Normalized * .5f;
            }
            else
            {
                var nearest = hunters.MinBy(hunter => hunter.Get<Mind>().Distance).Transform.Position;
                // Until one seizes him he keeps his back to whoever is nearest.
                player.playerCameraTransform.Rotation = Quaternion.Look((player.Transform.Position - nearest).WithY(0));
            }
            GameLoop.Frame(1 / 60f);
        }
        Run(.3f);
        Assert.Equal(holder?.creature.Title, SpawnManager.Instance.monsterKilledPlayer?.monsterName);
        // Without this, a hunt in which nobody held or killed him would pass, because null equals
        // null above.
        Assert.NotNull(holder);
    }

    [Fact]
    public void One_whose_way_is_blocked_comes_from_somewhere_else()
    {
        var player = Begin(Funfair.Map, 1, "Pip");
        Run(Wandering + 2);
        var hunter = SpawnManager.Instance.monstersSpawned[0];
        var here = hunter.Transform.Position;
        // Each crate is 1.4 m wide and 1.1 m away, so it begins .4 m from the hunter's middle. The
        // four overlap at the corners and reach 2.5 m up, which leaves no gap on any side.
        foreach (var side in (Vector3[])[Vector3.UnitX, -Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitZ])
            Add(new("Crate") { Position = here + side * 1.1f + Vector3.UnitY, Parts = [new BoxCollider { Size = new(1.4f, 3, 1.4f) }] });
        // More than 5 m from the place where it was shut in, it can only have turned up elsewhere.
        RunUntil(() => Vector3.Distance(here, hunter.Transform.Position) > 5 || player.isPlayerDead(), 30);
        Assert.False(player.isPlayerDead());
    }
}
