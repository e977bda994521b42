namespace HollowHunt.Tests;

/// <summary>What a blow does to both bodies.</summary>
public class FeltBlowTests : SceneTest
{
    readonly SceneObject player, other;
    readonly closeCombatSystem fists;

    public FeltBlowTests()
    {
        Add(new("Floor") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(40, 1, 40) }] });
        CloseCombat combat = new();
        Add(Controls.Manager(combat));
        player = Add(PlayerTemplate.Make(fromBehind: true, capabilities: combat)).GetBelow<playerController>().SceneObject;
        other = Add(StandIn.Make(Survivor.Creature, new(0, 0, 1.6f)));
        // Turned half round to face the player.
        other.Transform.LocalAngles = new(0, 180, 0);
        Run(.5f);
        fists = player.Get<closeCombatSystem>();
        Tap(KeyCode.Quote);
        Run(.4f);
    }

    static string Doing(SceneObject who)
    {
        // During a blend the state being entered counts; the current one is read when there is
        // none. A reaction is therefore seen from its first frame.
        var animator = who.Get<Animator>();
        int layer = animator.LayerIndex(Fighting.Layer);
        return animator.NextState(layer).Name ?? animator.CurrentState(layer).Name;
    }

    void Strike(int times)
    {
        for (int i = 0; i < times; i++) Tap(KeyCode.Mouse0, .05f);
    }

    [Fact]
    public void Five_blows_follow_the_other_who_staggers_and_falls_and_is_up_again()
    {
        Assert.True(fists.currentPlayerMode);
        List<string> seen = [];
        float life = other.Get<health>().healthAmount, slowest = 1;
        Strike(5);
        for (int i = 0; i < 60 * 4; i++)
        {
            RunFrame();
            // Adds a name when the state changes, so the list is the row of reactions and not one
            // entry per frame.
            if (seen.Count == 0 || seen[^1] != Doing(other)) seen.Add(Doing(other));
            // The player's animation nearly stops for a moment when a blow lands. The lowest value
            // is kept, as the speed is back at 1 by the end.
            slowest = MathF.Min(slowest, player.Get<playerController>().getAnimSpeedMultiplier());
        }
        // some of them meet his head
        float least = Blow.Fists.Sum(blow => blow.Damage);
        // The sum of the plain damages is the floor. Hits on the head add to it, by at least 1 and
        // by no more than half in total.
        Assert.InRange(life - other.Get<health>().healthAmount, least + 1, least * 1.5f);
        Assert.Contains("Hit High", seen);
        Assert.Contains("Hit From Right", seen);
        Assert.Contains("Knocked Back", seen);
        Assert.True(slowest < .1f);
        Assert.Equal(1, player.Get<playerController>().getAnimSpeedMultiplier());
        Run(3);
        Assert.Equal(Fighting.AtEase, Doing(other));
        Assert.False(other.Get<playerController>().actionActive);
    }

    [Fact]
    public void Arms_stay_up_as_long_as_the_key_is_held_and_turn_a_blow_aside_that_meets_them_coming_up()
    {
        // Guarding plays on a layer of its own, so Arms() and Doing() can differ at the same
        // moment.
        int arms = player.Get<Animator>().LayerIndex("Meanwhile");
        string Arms() => player.Get<Animator>().CurrentState(arms).Name;
        Devices.Press(KeyCode.Mouse1);
        Run(2);
        Assert.Equal("Block Bare", Arms());
        Devices.Release(KeyCode.Mouse1);
        Run(.5f);
        Assert.Equal("Nothing", Arms());
        Assert.False(player.Get<playerController>().actionActive);

        var his = Fighting.Give(other);
        Run(.1f);
        his.setCurrentPlayerMode(true);
        // Near enough for a fist to reach.
        other.Transform.Position = player.Transform.Position + new Vector3(0, 0, 1.05f);
        his.inputAttack(Fighting.Combo);
        Run(.1f);
        float life = player.Get<health>().healthAmount;
        // The order makes the parry: his blow is already under way when the key goes down, so it
        // meets the arms while they rise. The player loses no health and the other is the one who
        // staggers.
        Devices.Press(KeyCode.Mouse1);
        Run(.3f);
        Assert.Equal(life, player.Get<health>().healthAmount);
        Assert.Equal("Parry", Doing(player));
        Assert.Equal("Hit High", Doing(other));

        // and they come up again; later ones only shake them
        Run(1.5f);
        Assert.Equal("Block Bare", Arms());
        // Both have moved in the parry, so he is put back in front, one metre away and facing the
        // player. This blow meets arms that are already up, so they are shaken and settle again.
        other.Transform.SetPose(player.Transform.Position + player.Transform.Forward, Quaternion.Look(-player.Transform.Forward));
        his.inputAttack(Fighting.Combo);
        RunUntil(() => Arms() == "Block Bare Struck", .5f);
        Run(.6f);
        Assert.Equal("Block Bare", Arms());
        Devices.Release(KeyCode.Mouse1);
        Run(1.5f);
        Assert.Equal("Nothing", Arms());
        Assert.False(player.Get<playerController>().actionActive);
    }

    /// <summary>
    /// The angle runs from the player's view to the striker: 0 is ahead, 90 to the right, 180
    /// behind. The last case shows that arms held up in front don't help against a blow from
    /// behind.
    /// </summary>
    [Theory]
    [InlineData(0, "Hit High")]
    [InlineData(90, "Hit From Right")]
    [InlineData(-90, "Hit From Left")]
    [InlineData(180, "Stagger Forward")]
    [InlineData(180, "Stagger Forward", true)]
    public void A_blow_drives_its_victim_away_from_whoever_strikes(float side, string answer, bool blocksAhead = false)
    {
        if (blocksAhead) Devices.Press(KeyCode.Mouse1);
        var his = Fighting.Give(other);
        Run(.1f);
        his.setCurrentPlayerMode(true);
        // Points from the player to the striker, who looks back along it.
        var way = Vector3.Transform(player.Transform.Forward, Quaternion.About(Vector3.Up, side));
        other.Transform.SetPose(player.Transform.Position + way * 1.05f, Quaternion.Look(-way));
        // The pose was set by hand, so the colliders must be brought along before the blow looks
        // for them.
        Physics.Sync();
        his.inputAttack(Fighting.Combo);
        var body = player.Get<Animator>();
        // Some answers play on the fighting layer and others on the base layer, so both are looked
        // at.
        RunUntil(() => Doing(player) == answer || body.CurrentState().Is(answer), .6f);
        var from = player.Transform.Position;
        Run(.8f);
        // Negative means away from the striker. Struck from behind, way points backward and the
        // player must have moved forward by more than 5 centimetres.
        Assert.True(Vector3.Dot(player.Transform.Position - from, way) < -.05f);
    }

    [Theory, InlineData(8, .6f, 9), InlineData(45, .6f, 2)]
    public void No_shield_holds_out_against_many_blows_or_a_few_heavy_ones(float damage, float pause, int most)
    {
        var his = Fighting.Give(other);
        Run(.1f);
        his.setCurrentPlayerMode(true);
        // Full protection: while he blocks, blows wear down the guard but not his health.
        his.blockDamageProtectionAmount = 1;
        his.setBlockStateWithoutInputCheck(true);
        Run(1);
        int blows = 0;
        // Counts the blow that breaks the guard too. The limit of 20 ends the loop if the guard
        // never gives way.
        for (; his.blockActive && blows < 20; blows++)
        {
            applyDamage.Hurt(other, new(damage, Vector3.Forward, other.Transform.Position + Vector3.Up, player));
            Run(pause);
        }
        // With a damage of 45 the lower and upper bounds meet, so the second blow has to break it.
        Assert.InRange(blows, 2, most);
        Assert.Equal("Hit High", Doing(other));
        // Even the blow that broke the guard took no health.
        Assert.Equal(100, other.Get<health>().healthAmount);
    }

    [Fact]
    public void Blows_that_follow_each_other_hurt_but_hold_nobody_for_much_longer_than_a_second()
    {
        float held = 0, longest = 0;
        for (int frame = 0; frame < 60 * 4; frame++)
        {
            // Three blows a second make 12 in four seconds. At 6 each they take 72 and leave 28 of
            // 100, so missing a single one would leave 34 and fail the check below.
            if (frame % 20 == 0)
                applyDamage.Hurt(player, new(6, Vector3.Back, player.Transform.Position, other) { Reaction = Fighting.ReactionTo(Blow.Fists[0]) });
            RunFrame();
            // Adds up the time he is held without a break and starts again from 0 as soon as he is
            // free.
            held = player.Get<playerController>().actionActive ? held + 1 / 60f : 0;
            longest = MathF.Max(longest, held);
        }
        // If each blow began the hold anew, it would last for nearly the whole four seconds.
        Assert.InRange(longest, .8f, 1.3f);
        Assert.InRange(player.Get<health>().healthAmount, 0, 30);
    }

    [Fact]
    public void Whoever_is_thrown_down_gets_up_by_himself_and_nobody_strikes_him_there()
    {
        var life = player.Get<health>();
        // The last blow of the row is the one whose reaction throws its victim down.
        Damage Kick(float amount) => new(amount, Vector3.Back, player.Transform.Position, other) { Reaction = Fighting.ReactionTo(Blow.Fists[^1]) };
        applyDamage.Hurt(player, Kick(24));
        Run(.1f);
        hitCombat fist = new() { layerMask = Layers.Everything, hitDamage = 10, currentlyEnabled = true };
        Add(new("Fist") { fist });
        // For 1.9 seconds he tries to strike, dodge and block while the fist keeps hitting him.
        // None of it may change his state or his health.
        for (float until = Time.Now + 1.9f; Time.Now < until;)
        {
            Strike(1);
            Tap(KeyCode.LeftAlt, .05f);
            Tap(KeyCode.Mouse1, .05f);
            // Switched on again before each hit, here and further down, so that a miss can't come
            // from a fist that is spent.
            fist.setCurrentState(true);
            fist.checkObjectDetected(player, false);
            Run(.1f);
            Assert.Contains(Doing(player), (string[])["Knocked Back", "Up From Back"]);
        }
        // 100 less the kick of 24; the fist's 10 never counted.
        Assert.Equal(76, life.healthAmount);
        // anything else hurts him there as well
        applyDamage.Hurt(player, new(10, Vector3.Back, player.Transform.Position, other));
        Assert.Equal(66, life.healthAmount);

        // Time to get up. After that his keys work again and the same fist hurts him, from 66 to
        // 56.
        Run(3);
        Strike(1);
        Assert.Equal("Jab", Doing(player));
        fist.setCurrentState(true);
        fist.checkObjectDetected(player, false);
        Assert.Equal(56, life.healthAmount);
    }

    [Fact]
    public void A_row_of_blows_goes_on_after_a_breath_and_there_are_others_out_of_a_run_and_a_jump()
    {
        // Out of reach, so that no hit disturbs the row.
        other.Transform.Position = new(9, 0, 9);
        List<string> seen = [];
        // After .7 seconds the row goes on with the next blow; after 2.5 it is forgotten and
        // begins with the Jab again.
        foreach (float breath in (float[])[.7f, .7f, 2.5f, 0])
        {
            Strike(1);
            seen.Add(Doing(player));
            Run(breath);
        }
        Assert.Equal(["Jab", "Cross", "Hook", "Jab"], seen);

        Run(2);
        Devices.Press(KeyCode.W);
        Run(1);
        Strike(1);
        Assert.Equal("Running Blow", Doing(player));
        Devices.Release(KeyCode.W);
        Run(2);
        Tap(KeyCode.Space);
        // Struck just after leaving the ground this gives the rising blow; the same key while
        // falling faster than 1 gives the kick.
        RunUntil(() => !player.Get<playerController>().playerOnGround, .5f);
        Strike(1);
        Assert.Equal("Rising Blow", Doing(player));
        Run(2);
        Tap(KeyCode.Space);
        RunUntil(() => player.Get<Body>().Velocity.Y < -1, 2);
        Strike(1);
        Assert.Equal("Flying Kick", Doing(player));
    }

    [Fact]
    public void Whoever_dodges_is_elsewhere_and_unhurt()
    {
        var from = player.Transform.Position;
        // The direction must be held when the dodge key comes, as it decides the side.
        Devices.Press(KeyCode.A);
        Run(.05f);
        Tap(KeyCode.LeftAlt, .05f);
        Devices.Release(KeyCode.A);
        Assert.Equal("Evade Left", Doing(player));
        // Lands in the middle of the dodge and must take nothing.
        applyDamage.checkToDamageQorvelCharacterExternally(20, player, other);
        Assert.Equal(player.Get<health>().maxHealthAmount, player.Get<health>().healthAmount);
        Run(1);
        Assert.InRange(Vector3.Distance(from, player.Transform.Position), .7f, 1.6f);
        Assert.False(player.Get<playerController>().actionActive);
    }

    [Fact]
    public void Whoever_is_knocked_round_sees_the_other_again_as_he_gets_up()
    {
        Tap(KeyCode.V);
        Run(1);
        var eyes = player.Get<playerComponentsManager>().mainPlayerCamera.mainCamera.Transform;
        player.Get<Answer>().Give(Clips.KnockedRound.Name);
        // The height is taken out so that just the heading counts. The other stands along Forward,
        // so more than 50 degrees means the view has really been turned away from him.
        RunUntil(() => Vector3.Angle(eyes.Forward.WithY(0), Vector3.Forward) > 50, 2);
        RunUntil(() => !player.Get<playerController>().actionActive, 4);
        Assert.InRange(Vector3.Angle(eyes.Forward.WithY(0), Vector3.Forward), 0, 6);
    }
}
