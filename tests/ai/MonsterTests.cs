/*
 * Tests monsters from AiTemplate together with the player from PlayerTemplate, in a scene with two
 * walls. The player is no enemy at first, so a test makes him one by changing the relation of the
 * faction at index 1, or sends the monster after him itself. It then waits for the monster to spot
 * him, reach him or return to its route. Others kill and revive monsters, or read the state of the
 * Mind component and its tag. The player enters the scene only with AddPlayer, which has to come
 * before anything that should find him there.
 */
namespace HollowHunt.Tests;

/// <summary>Monsters as the game has them.</summary>
public class MonsterTests : SceneTest
{
    /// <summary>
    /// Both are only made here and not yet in any scene, so a test can still change them. xUnit
    /// creates a new instance for each test, so no change reaches the next one.
    /// </summary>
    readonly factionSystem factions = Factions.Make();
    /// <summary>
    /// This is the inner character, the first child of the template, as it is the one that moves
    /// and gets hurt.
    /// </summary>
    readonly SceneObject player = PlayerTemplate.Make().Transform.Children[0].SceneObject;

    public MonsterTests()
    {
        Add(new("Factions") { factions });
        // The walls stand at z = 8 and x = -8. Most hunts take place at a negative Z, in the open.
        Hunter.AddGround(Hunter.Wall(new(0, 2, 8), new(10, 4, .3f)), Hunter.Wall(new(-8, 2, -2), new(.3f, 4, 8)));
    }

    findObjectivesSystem AddMonster(Vector3 at, params Vector3[] points) => AddOne(Porter.Creature, at, points);

    findObjectivesSystem AddOne(Creature creature, Vector3 at, params Vector3[] points)
    {
        var (monster, body) = AiTemplate.Make(creature);
        body.Transform.Position = at;
        // The route is set before the monster enters the scene, so that it starts with it. Without
        // points it has an empty patrol and stays where it is.
        body.Get<AIPatrolSystem>().patrolPath = MindTests.Route(points);
        Add(monster);
        return body.Get<findObjectivesSystem>();
    }

    void AddPlayer(Vector3 at)
    {
        player.Transform.Position = at;
        // The parent is added, as the character is only a part of it.
        Add(player.Transform.Parent.SceneObject);
    }

    /// <summary>As the one who plays.</summary>
    void MakeKnown() => Add(new("Players")
    {
        new playerCharactersManager { playerList = [new() { playerControllerGameObject = player }], ignoreCheckEmptyCharactersOnStartEnabled = true }
    });

    [Fact]
    public void A_monster_patrols_past_the_player_until_it_is_sent_after_him()
    {
        AddPlayer(new(0, 0, 3));
        // Player and route are 9 apart, near enough to be seen. For 4 seconds nothing may happen,
        // so it is the changed relation and not the distance that starts the hunt.
        var monster = AddMonster(new(0, 0, -6), new(3, 0, -6), new(-3, 0, -6));
        Run(4);
        Assert.False(monster.isOnSpotted());
        factions.changeFactionRelation(1, "Player", factionSystem.relationType.enemy);
        RunUntil(() => monster.isOnSpotted(), 8);
        RunUntil(() => Vector3.Distance(monster.AITransform.Position, player.Transform.Position) < 1.3f, 8);
    }

    /// <summary>
    /// At 6 metres somebody who stands still goes unnoticed and one who runs is heard. At 1.5
    /// standing still does not help either.
    /// </summary>
    [Theory]
    [InlineData(6, false, false)]
    [InlineData(6, true, true)]
    [InlineData(1.5f, false, true)]
    public void Somebody_who_is_all_ears_finds_who_runs_or_stands_in_its_way(float metres, bool runs, bool found)
    {
        factions.changeFactionRelation(1, "Player", factionSystem.relationType.enemy);
        var (monster, who) = AiTemplate.Make(Bundle.Creature);
        who.Transform.Position = new(0, 0, -6 - metres);
        Add(monster);
        AddPlayer(new(0, 0, -6));
        // Counts off about 60 frames, one second. The velocity is set again before each frame, so
        // that nothing slows the player down in between.
        for (float passed = 0; passed < 1; passed += 1 / 60f)
        {
            if (runs) player.Get<Body>().Velocity = new(5, 0, 0);
            RunFrame();
        }
        Assert.Equal(found, monster.GetBelow<findObjectivesSystem>().isOnSpotted());
    }

    /// <summary>
    /// The relation becomes friendly in both rows, and in one of them the monster is also told to
    /// drop its enemies. It has to find back to its patrol either way.
    /// </summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Monsters_that_are_called_off_go_back_to_their_patrol(bool forget)
    {
        factions.factionList[1].relationWithFactions[0].relation = factionSystem.relationType.enemy;
        AddPlayer(new(0, 0, 3));
        var monster = AddMonster(new(0, 0, -6), new(3, 0, -12), new(-3, 0, -12));
        // Sends the monster out by hand: the patrol is paused first, so that it does not take the
        // target back.
        monster.AIPatrolManager.pausePatrolStateOnAI();
        monster.AINavMeshManager.setTarget(player.Transform);
        RunUntil(() => monster.isOnSpotted(), 5);
        RunUntil(() => Vector3.Distance(monster.AITransform.Position, player.Transform.Position) < 2, 5);

        factions.changeFactionRelation(1, "Player", factionSystem.relationType.friend);
        if (forget) Qorvel_Utils.removeEnemiesFromNewFriendFaction(monster.AITransform);
        // The patrol was paused by hand, so it has to be resumed by hand, after the relation has
        // changed. Otherwise the monster would still see an enemy.
        monster.AIPatrolManager.resumePatrolStateOnAI();
        RunUntil(() => Vector3.Distance(monster.AITransform.Position, new(3, 0, -12)) < 1, 20);
        RunUntil(() => Vector3.Distance(monster.AITransform.Position, new(-3, 0, -12)) < 1, 20);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void In_scenes_seen_from_the_side_a_monster_hunts_along_the_line(bool alongX)
    {
        factions.changeFactionRelation(1, "Player", factionSystem.relationType.enemy);
        // The player is 5 away, either along X or along Z, and the monster is bound to that same
        // line.
        Vector3 from = new(0, 0, -12), way = alongX ? new(5, 0, 0) : new(0, 0, 5);
        var monster = AddMonster(from);
        AddPlayer(from + way);
        RunFrame();
        monster.enableOrDisable2_5ModeOnAIWithPivotPositionValues(true, from, alongX);
        monster.AITransform.Rotation = Quaternion.Look(way);
        float aside = 0;
        // The condition also notes the greatest deviation from the line, so that a short swerve on
        // the way counts, not only the final place.
        RunUntil(() =>
        {
            var gone = monster.AITransform.Position - from;
            aside = MathF.Max(aside, MathF.Abs(alongX ? gone.Z : gone.X));
            return Vector3.Distance(monster.AITransform.Position, player.Transform.Position) < 1.8f;
        }, 8);
        Assert.InRange(aside, 0, .1f);
    }

    [Fact]
    public void A_guard_comes_back_from_a_noise_and_stands_as_before()
    {
        // The post is turned by 130 degrees, an angle that the guard would hardly take by chance
        // after walking back from the noise.
        SceneObject post = new("Post") { Position = new(0, 0, -6), Angles = new(0, 130, 0) };
        Add(post);
        var guard = AddMonster(post.Transform.Position);
        guard.returnToPositionWhenNoiseChecked = true;
        guard.positionToReturnAfterNoiseChecked = post.Transform;
        guard.adjustPlayerRotationAfterNoiseChecked = true;
        guard.timeToCheckNoise = 1;
        Run(1);
        // The noise is 6 from the post, and the guard has to get past z = -11 before its return is
        // checked, since it starts at the post.
        guard.checkNoisePosition(new(0, 0, -12), 1, false, -1);
        RunUntil(() => guard.AITransform.Position.Z < -11, 8);
        RunUntil(() => Vector3.Distance(guard.AITransform.Position, post.Transform.Position) < 1, 12);
        // Turning comes after arriving, so it gets time of its own. A difference below 7 degrees
        // is accepted.
        RunUntil(() => Vector3.Angle(guard.AITransform.Forward, post.Transform.Forward) < 7, 4);
    }

    /// <summary>
    /// The relation is left as it was made, so only the damage can turn the monster on the player.
    /// He stands 8 away from its start, on the side where its route does not lead.
    /// </summary>
    [Fact]
    public void A_monster_that_is_hurt_turns_on_whoever_did_it()
    {
        AddPlayer(new(0, 0, -14));
        var monster = AddMonster(new(0, 0, -6), new(0, 0, 5), new(0, 0, -5));
        Run(1);
        // The player is passed as the one who did it; that tells the monster whom to turn on.
        applyDamage.checkToDamageQorvelCharacterExternally(5, monster.AIGameObject, player);
        RunUntil(() => monster.isOnSpotted(), .2f);
        RunUntil(() => Vector3.Distance(monster.AITransform.Position, player.Transform.Position) < 1.3f, 8);
    }

    [Fact]
    public void A_killed_monster_lies_still_and_hunts_again_when_it_comes_back()
    {
        AddPlayer(new(0, 0, 3));
        factions.changeFactionRelation(1, "Player", factionSystem.relationType.enemy);
        // Takes a clone of the whole template, placed by Clone itself instead of by Add.
        var monster = AiTemplate.Make(Porter.Creature).Whole.Clone(new(0, 0, -10), Quaternion.Identity).GetBelow<findObjectivesSystem>();
        RunUntil(() => monster.isOnSpotted(), 8);
        Transform hips = monster.AIGameObject.Get<ragdollActivator>().rootMotion, head = hips.FindBelow("Head");
        // Measured while the monster still stands, as the scale for the fallen body.
        float length = Vector3.Distance(hips.Position, head.Position);
        applyDamage.killCharacter(monster.AIGameObject);
        Run(3);
        var lies = hips.Position;
        Assert.InRange(MathF.Max(lies.Y, head.Position.Y), 0, .6f);
        // The body may bend a little but must neither crumple below .6 of this length nor be
        // pulled apart beyond 1.2 of it.
        Assert.InRange(Vector3.Distance(lies, head.Position), length * .6f, length * 1.2f);
        Run(1);
        // After 3 seconds the fall has to be over: in one more second the hips may move by .1 at
        // most.
        Assert.InRange(Vector3.Distance(hips.Position, lies), 0, .1f);

        applyDamage.resurrectCharacter(monster.AIGameObject);
        Run(4);
        // Hips between .7 and 2 mean that it stands again, not that it lies or has been thrown
        // into the air.
        Assert.InRange(hips.Position.Y, .7f, 2);
        RunUntil(() => Vector3.Distance(monster.AITransform.Position, player.Transform.Position) < 1.3f, 12);
    }

    [Fact]
    public void A_monster_that_comes_back_to_life_goes_on_with_its_rounds()
    {
        // Keeps the player about 34 from the monster, so that no meeting disturbs its rounds.
        AddPlayer(new(0, 0, -40));
        var monster = AddMonster(new(0, 0, -6), new(0, 0, -3), new(0, 0, -9));
        Run(1);
        applyDamage.killCharacter(monster.AIGameObject);
        Run(2);
        applyDamage.resurrectCharacter(monster.AIGameObject);
        Run(5);
        // Goes to one end, the other and back again, so a monster that only finishes its first way
        // is not enough.
        foreach (float z in (float[])[-3, -9, -3]) RunUntil(() => MathF.Abs(monster.AITransform.Position.Z - z) < 1, 12);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_player_out_of_reach_is_searched_for_where_he_was_seen_last(bool sentOut)
    {
        // four walls without a door
        Vector3 cell = new(0, 0, 20);
        // Each wall is 4.3 long and stands 2 from the middle. It reaches 2.15 to each side, just
        // to the outer face of its neighbours at 2 + .15, so the corners are closed.
        foreach (int side in (int[])[-1, 1])
        {
            Add(Hunter.Wall(cell + new Vector3(side * 2, 2, 0), new(.3f, 4, 4.3f)));
            Add(Hunter.Wall(cell + new Vector3(0, 2, side * 2), new(4.3f, 4, .3f)));
        }
        factions.factionList[1].relationWithFactions[0].relation = factionSystem.relationType.enemy;
        AddPlayer(new(0, 0, -1));
        MakeKnown();
        var monster = AddOne(Survivor.Creature, new(0, 0, -8), new(6, 0, -8), new(-6, 0, -8));
        if (sentOut) monster.AIPatrolManager.pausePatrolStateOnAI();
        monster.AITransform.Forward = Vector3.UnitZ;
        RunUntil(() => monster.isOnSpotted(), 1);

        // The player vanishes from (0, 0, -1) into the cell, so the place where he was last seen
        // and the place where he is are 21 apart. The monster first has to go to the former.
        player.Transform.Position = cell;
        RunUntil(() => !monster.isOnSpotted(), 10);
        RunUntil(() => Vector3.Distance(monster.AITransform.Position, new(0, 0, -1)) < 2, 10);
        // in a hunt it goes through the rooms around; else it stands there and listens
        var mind = monster.AITransform.Get<Mind>();
        // Waits for the search or the listening to begin before it waits for the end; without
        // this, the next condition would be true at once.
        RunUntil(() => sentOut ? mind.Now is Searches : monster.checkingNoiseActive, 10);
        RunUntil(() => mind.Now is not Searches && !monster.checkingNoiseActive, 15);
        Run(.2f);
        // Asks anew at every call, as the target changes during the test and may be null in
        // between.
        Transform Goal() => monster.AINavMeshManager.getCurrentTarget();
        // it looks into the last corner before it comes again
        if (sentOut) RunUntil(() => Goal() is { } goal && Vector3.Distance(goal.Position, cell) < .5f, 12);
        else Assert.Equal("Point", Goal().Name);
    }

    /// <summary>
    /// In one row the hunter starts 3 behind the player and looks at his back, in the other 13
    /// before him and looks at him. Running must bring on its own state for each, and for a moment
    /// the tag has to be that of a wanderer.
    /// </summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Whoever_runs_at_a_hunter_or_from_one_at_his_back_has_a_moment_in_which_it_harms_nobody(bool away)
    {
        factions.changeFactionRelation(1, "Player", factionSystem.relationType.enemy);
        AddPlayer(new(7, 0, -11));
        MakeKnown();
        Add(Controls.Manager());
        var monster = AddOne(Survivor.Creature, new(7, 0, away ? -14 : 2));
        var mind = monster.AITransform.Get<Mind>();
        mind.isHunter = true;
        monster.AITransform.Forward = away ? Vector3.UnitZ : -Vector3.UnitZ;
        RunFrame();
        monster.AIPatrolManager.pausePatrolStateOnAI();
        // From the front, the monster must first be coming with the tag of a hunter. Only then
        // does the later tag show that the run has changed something.
        if (!away) RunUntil(() => mind.Now is Comes && mind.SceneObject.Tag == Passers.Hunter, 3);
        Devices.Press(KeyCode.W);
        Devices.Press(KeyCode.LeftShift);
        RunUntil(() => away ? mind.Now is Tails : mind.Now is Stares, 3);
        Run(.1f);
        // While the tag is Wanderer the monster harms nobody. Within 4 seconds of the keys being
        // released it has to be Hunter again.
        Assert.Equal(Passers.Wanderer, mind.SceneObject.Tag);
        Devices.Release(KeyCode.W);
        Devices.Release(KeyCode.LeftShift);
        RunUntil(() => mind.SceneObject.Tag == Passers.Hunter, 4);
    }

    [Fact]
    public void A_monster_looks_about_with_its_head_where_it_heard_something()
    {
        // The only waypoint is the place where the monster already stands, so all movement comes
        // from the noise, 2 away.
        var monster = AddMonster(new(0, 0, -6), [new(0, 0, -6)]);
        Run(.5f);
        monster.checkNoisePosition(new(0, 0, -4), 1, false, -1);
        // No target left means that it has arrived and begins to look around.
        RunUntil(() => monster.AINavMeshManager.getCurrentTarget() == null, 5);
        float left = 0, right = 0;
        RunUntil(() =>
        {
            // The gaze is made level first, so that a nod does not count as a turn to the side.
            float side = Vector3.SignedAngle(monster.AITransform.Forward, monster.playerControllerManager.head.Forward.WithY(0), Vector3.Up);
            (left, right) = (MathF.Min(left, side), MathF.Max(right, side));
            return !monster.checkingNoiseActive;
        });
        Assert.True(left < -30 && right > 30, $"{left} {right}");
    }

    [Fact]
    public void Monsters_copied_from_one_template_each_hunt_on_their_own()
    {
        factions.factionList[1].relationWithFactions[0].relation = factionSystem.relationType.enemy;
        AddPlayer(new(0, 0, 3));
        // The template itself is not added, only its clones are. They must not share any state, or
        // what happens to one would show in the other.
        SceneObject template = AiTemplate.Make(Porter.Creature);
        var near = template.Clone(new(0, 0, -3), Quaternion.Identity).GetBelow<findObjectivesSystem>();
        var far = template.Clone(new(0, 0, -28), Quaternion.Identity).GetBelow<findObjectivesSystem>();
        // The near one is 6 from the player, the far one 31. If sight were shared, the far one
        // would have spotted him too.
        RunUntil(() => near.isOnSpotted(), 1);
        Assert.False(far.isOnSpotted());
        RunUntil(() => Vector3.Distance(near.AITransform.Position, player.Transform.Position) < 1.3f, 5);
        applyDamage.killCharacter(near.AIGameObject);
        Run(1);
        Assert.True(near.isAIPaused() && near.AIDead);
        Assert.False(far.isAIPaused());
    }
}
