/*
 * Tests how the mind of Hunter.Add behaves towards friends, noises and free time: following,
 * wandering, listening and fleeing. Soldiers start here as friends of the player, and the tests
 * about enemies change that relation at index 1 first. Ground and factions are made anew for each
 * test, since xUnit creates an instance of the class for each. Switches of the mind are mostly set
 * in the change callback, before it enters the scene. The last test is about the drawn field of
 * view and uses no mind.
 */
namespace HollowHunt.Tests;

/// <summary>What AI characters do when there is nobody to fight.</summary>
public class LeisureTests : SceneTest
{
    /// <summary>
    /// C# runs field initializers before the constructor of the base class, so the current scene
    /// has to accept objects before the constructor of SceneTest has run.
    /// </summary>
    readonly factionSystem factions = Hunter.AddFactions(factionSystem.relationType.friend);

    public LeisureTests() => Hunter.AddGround();

    static float Apart(findObjectivesSystem who, SceneObject other) => Vector3.Distance(who.AITransform.Position, other.Transform.Position);

    [Fact]
    public void A_friend_is_followed_until_he_is_too_far_or_becomes_an_enemy()
    {
        var companion = Hunter.Add(default,
            change: mind =>
            {
                mind.followPartnerOnTrigger = mind.removePartnerIfTooFarFromAI = true;
                mind.minDistanceToRemovePartner = 15;
            });
        companion.AINavMeshManager.minDistanceToFriend = 2;
        var player = Hunter.AddPerson(new(0, 0, 8));
        RunUntil(() => Apart(companion, player) < 2.5f, 8);
        Assert.Equal(player, companion.partner);

        // The companion is less than 2.5 from (0, 0, 8), so this move puts the player at most 14.5
        // away, within the limit of 15. The next one takes him about 30 away, and he is dropped.
        player.Transform.Position = new(12, 0, 8);
        RunUntil(() => Apart(companion, player) < 2.5f, 10);
        player.Transform.Position = new(-12, 0, -12);
        Run(.1f);
        Assert.False(companion.isPartnerFound());

        player.Transform.Position = companion.AITransform.Position + new Vector3(0, 0, 4);
        Run(.1f);
        Assert.True(companion.isPartnerFound());
        factions.changeFactionRelation(1, "Player", factionSystem.relationType.enemy);
        // The relation alone is changed first; this call then has the soldiers sort their people
        // anew. The player has to leave the role of partner and turn up among the enemies.
        factions.removeEnemiesFromNewFriendFaction(1);
        Run(.1f);
        Assert.Equal((false, 1), (companion.isPartnerFound(), companion.enemies.Count));
    }

    [Fact]
    public void A_wanderer_rests_goes_to_places_near_its_home_and_tells_of_each()
    {
        int arrivals = 0;
        var wanderer = Hunter.Add(default, change: mind =>
        {
            // A single step may be up to 9 long, but no place may be more than 5 from the start.
            // The bound of 6 below leaves some room for overshooting.
            mind.wanderEnabled = mind.useEventOnWanderPositionReached = mind.useMaxDistanceToWanderFromInitialPosition = true;
            (mind.wanderPositionRange, mind.maxDistanceToWanderFromInitialPosition) = (new(3, 9), 5);
            mind.delaySecondsToWanderToRandomPositionRange = new(.2f, .5f);
            mind.eventOnWanderPositionReached.AddListener(() => arrivals++);
        });
        SceneObject home = new("Home");
        Add(home);
        wanderer.AITransform.SetParent(home.Transform);
        float farthest = 0, way = 0;
        // 200 samples of .1 make 20 seconds. The sum of the short ways shows that it keeps
        // walking, which the greatest distance alone would not.
        for (int i = 0; i < 200; i++)
        {
            var before = wanderer.AITransform.Position;
            Run(.1f);
            way += Vector3.Distance(before, wanderer.AITransform.Position);
            farthest = MathF.Max(farthest, wanderer.AITransform.Position.Length());
        }
        Assert.True(farthest is > 1 and < 6 && way > 10 && arrivals > 3, $"{farthest} {way} {arrivals}");
    }

    [Fact]
    public void A_wanderer_goes_on_from_places_beside_a_wall()
    {
        int arrivals = 0;
        // The walls fill z from 1 to 4 and from -4 to -1, which leaves a corridor 2 wide. With
        // steps of 1 to 2, many chosen places lie at a wall or inside it.
        foreach (int side in (int[])[-1, 1]) Add(Hunter.Wall(new(0, 1, 2.5f * side), new(9, 2, 3)));
        Hunter.Add(default, change: mind =>
        {
            mind.wanderEnabled = mind.useEventOnWanderPositionReached = true;
            (mind.wanderPositionRange, mind.delaySecondsToWanderToRandomPositionRange) = (new(1, 2), new(.1f, .2f));
            mind.eventOnWanderPositionReached.AddListener(() => arrivals++);
        });
        // Every single arrival gets its own 8 seconds, up to the twelfth, so one place where it
        // hangs fails the test even if it was quick before.
        for (int before = 0; before < 12; before = arrivals) RunUntil(() => arrivals > before, 8);
    }

    [Fact]
    public void An_unarmed_listener_comes_back_from_a_noise()
    {
        SceneObject home = new("Home");
        Add(home);
        var listener = Hunter.Add(default, change: mind =>
        {
            // Without any attack there is no fight to lead it back, so the return depends only on
            // the settings for noises.
            mind.attackType = findObjectivesSystem.AIAttackType.none;
            mind.timeToCheckNoise = 1;
            mind.returnToPositionWhenNoiseChecked = true;
            mind.positionToReturnAfterNoiseChecked = home.Transform;
        });
        Run(.1f);
        listener.checkNoisePosition(new(0, 0, 5), 1, false, -1);
        // It first has to be past z = 3, or the check for its return would be true from the start.
        RunUntil(() => listener.AITransform.Position.Z > 3);
        RunUntil(() => listener.AITransform.Position.Z < 1);
        Assert.False(listener.checkingNoiseActive);
    }

    /// <summary>
    /// The coward starts 5 from its enemy and has to be over 9 away after 2 seconds. It must also
    /// come to an end: once far enough, it stops running.
    /// </summary>
    [Fact]
    public void A_coward_runs_from_enemies()
    {
        factions.changeFactionRelation(1, "Player", factionSystem.relationType.enemy);
        var coward = Hunter.Add(default, change: mind => (mind.avoidEnemies, mind.attackType) = (true, findObjectivesSystem.AIAttackType.none));
        var player = Hunter.AddPerson(new(0, 0, 5));
        Run(2);
        Assert.True(coward.runningAway && Apart(coward, player) > 9, $"{Apart(coward, player)}");
        RunUntil(() => !coward.runningAway, 10);
    }

    /// <summary>
    /// Noise 7 makes the listener flee. The entry for 8 says the same but is switched off, and -1
    /// has no entry, so both get the usual answer, going to look.
    /// </summary>
    [Theory, InlineData(7, false), InlineData(8, true), InlineData(-1, true)]
    public void Some_noises_have_answers_of_their_own(int id, bool looks)
    {
        noiseReactionData reactions = new()
        {
            noiseReactionInfoList = [new() { ID = 7, runAwayFromNoiseOrigin = true },
                new() { ID = 8, noiseReactionEnabled = false, runAwayFromNoiseOrigin = true }]
        };
        var listener = Hunter.Add(default, change: mind => (mind.useNoiseReactionInfo, mind.mainNoiseReactionData) = (true, reactions));
        Run(.1f);
        listener.checkNoisePosition(new(0, 0, 5), 1, false, id);
        Run(1.5f);
        Assert.Equal((looks, !looks), (listener.checkingNoiseActive, listener.runningAwayFromPosition));
        // The noise is at z = 5, so going there gives a positive Z and fleeing a negative one.
        Assert.Equal(looks, listener.AITransform.Position.Z > 0);
    }

    /// <summary>
    /// A flight changes how the hunter treats its targets, and that must not last. It is broken off
    /// either by an enemy in sight or by a pause before that.
    /// </summary>
    [Theory, InlineData(true), InlineData(false)]
    public void Whoever_fled_from_a_noise_until_something_else_happened_hunts_as_before(bool falls)
    {
        factions.changeFactionRelation(1, "Player", factionSystem.relationType.enemy);
        var hunter = Hunter.Add(default, change: mind => (mind.useNoiseReactionInfo, mind.mainNoiseReactionData) =
            (true, new() { noiseReactionInfoList = [new() { ID = 7, runAwayFromNoiseOrigin = true }] }));
        Run(.1f);
        // The noise is behind it, so the flight leads towards +Z, where the player appears
        // afterwards.
        hunter.checkNoisePosition(new(0, 0, -5), 1, false, 7);
        Run(.5f);
        Assert.True(hunter.AITransform.Position.Z > .3f);
        if (falls)
        {
            hunter.pauseAction(true);
            Run(.5f);
            hunter.pauseAction(false);
        }
        var player = Hunter.AddPerson(new(0, 0, 9));
        RunUntil(() => Apart(hunter, player) < 2, 5);
    }

    /// <summary>
    /// The row completes the name of the test. A partner may die and still be in the scene, or be
    /// destroyed so that nothing is left to ask for its health; both have to free the companion.
    /// </summary>
    [Theory, InlineData("dies"), InlineData("is gone")]
    public void A_companion_wanders_again_when_the_one_he_followed(string ends)
    {
        var companion = Hunter.Add(default, change: mind =>
        {
            mind.followPartnerOnTrigger = mind.removePartnerIfDead = mind.wanderEnabled = true;
            (mind.wanderPositionRange, mind.delaySecondsToWanderToRandomPositionRange) = (new(3, 6), new(.1f, .2f));
        });
        var player = Hunter.AddPerson(new(0, 0, 3));
        Run(1);
        // Following switches wandering off, so the loss of the partner has to switch it on again.
        Assert.Equal((true, false), (companion.partnerFound, companion.wanderEnabled));
        if (ends == "dies") player.Get<health>().killCharacter();
        else player.Destroy();
        Run(.1f);
        Assert.False(companion.partnerFound);
        var before = companion.AITransform.Position;
        RunUntil(() => Vector3.Distance(before, companion.AITransform.Position) > 1.5f, 5);
    }

    [Fact]
    public void The_view_is_drawn_up_to_the_wall()
    {
        // Seen from the origin, the wall reaches about 22 degrees to each side. Both of its edges
        // are therefore inside the view of 90 degrees, which the count of points below relies on.
        Add(Hunter.Wall(new(0, 1, 5), new(4, 2, .2f)));
        fieldOfViewMeshSystem view = new()
        {
            fieldOfViewActive = true, useObstacleRaycast = true, obstacleMask = Layers.Everything, viewAngle = 90, viewRadius = 10, meshResolution = .5f,
            edgeResolveIterations = 6, edgeDstThreshold = .5f, maskCutawayDst = 0, mainMeshRenderer = new(),
        };
        Add(new("View") { Position = new(0, 1, 0), Parts = [view, view.mainMeshRenderer] });
        RunFrame();
        // The 45 steps come from 90 degrees times .5. They need 46 rays, the two edges add 4
        // points, and the last one is the tip of the fan.
        var fan = view.mainMeshRenderer.Mesh;
        // 45 steps, and two points for each edge of the wall
        Assert.Equal((46 + 4) + 1, fan.Positions.Length);
        // The wall is .2 thick around z = 5, so its near face is at 4.9. Rays that miss it end at
        // the radius of 10.
        Assert.Contains(fan.Positions, p => MathF.Abs(p.Z - 4.9f) < .01f);
        Assert.Equal(10, fan.Positions.Max(p => p.Length()), .01f);

        // An angle of 0 gives 0 steps, and the points still have to be finite numbers.
        view.viewAngle = 0;
        RunFrame();
        Assert.All(fan.Positions, p => Assert.True(float.IsFinite(p.Z)));
    }
}
