/*
 * Drives one player through death, falls, sleep and revival, and looks at the bones, the health
 * and the two event counters to see how he fared. The constructor lays a floor whose top is at
 * zero and sets him on it; a test then calls applyDamage or ragdollActivator, lets time run, and
 * usually ends in AssertStands. The waits matter: they must outlast falling and getting up before
 * the result is asserted. xUnit makes a new instance for each case, so the counters start at zero.
 */
namespace HollowHunt.Tests;

/// <summary>A player on a plain floor dies or is thrown down, and comes back.</summary>
public class FallingTests : SceneTest
{
    readonly playerController who = new();
    readonly SceneObject character;
    readonly health life;
    readonly ragdollActivator limbs;
    int deaths, revivals;

    public FallingTests()
    {
        // Reaches from -20 to 20 both ways, which the fall over the edge relies on.
        Add(new("Floor") { new BoxCollider { Size = new(40, 1, 40), Center = new(0, -.5f, 0) } });
        Add(PlayerTemplate.Make(who, fromBehind: true));
        character = who.SceneObject;
        (life, limbs) = (character.Get<health>(), character.Get<ragdollActivator>());
        life.deadFuncionCall.AddListener(() => deaths++);
        life.resurrectFunctionCall.AddListener(() => revivals++);
        Run(.5f);
    }

    Vector3 Of(Bone bone) => who.animator.GetBone(bone).Position;

    /// <summary>
    /// Standing takes more than an upright pose: the root must lie on the floor within .2 m of the
    /// hips, and the stick must move him 1.5 to 5 m in a second. A player whose limbs got up but
    /// whose control stayed off fails only in that last step. It leaves him displaced and the stick
    /// at zero.
    /// </summary>
    void AssertStands()
    {
        Assert.InRange(Of(Bone.Head).Y, 1.4f, 1.8f);
        Assert.InRange(character.Transform.Position.Y, -.05f, .05f);
        Assert.InRange(Vector3.Distance(Of(Bone.Hips).WithY(0), character.Transform.Position.WithY(0)), 0, .2f);
        var from = character.Transform.Position;
        who.playerInput.overrideInputValues(0, 1, true);
        Run(1);
        who.playerInput.overrideInputValues(0, 0, true);
        Assert.InRange(Vector3.Distance(character.Transform.Position, from), 1.5f, 5);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_killed_player_lies_there_until_revived_and_then_stands_and_walks_with_full_health(bool running)
    {
        if (running) who.playerInput.overrideInputValues(0, 1, true);
        var view = (playerCamera)who.playerCameraManager;
        view.inputEnableOrDisableRightLean(true);
        Run(1);
        applyDamage.killCharacter(null, character, Vector3.Back, character.Transform.Position + new Vector3(0, 1.3f, .2f), null, false);
        who.playerInput.overrideInputValues(0, 0, true);
        // Measured after the kill but before any frame, so it is the length of the living spine; 8
        // cm either way over the next 240 frames shows that the limp joints neither tear nor fold.
        var hips = Vector3.Distance(Of(Bone.Hips), Of(Bone.Chest));
        for (int i = 0; i < 240; i++)
        {
            RunFrame();
            Assert.InRange(Vector3.Distance(Of(Bone.Hips), Of(Bone.Chest)), hips - .08f, hips + .08f);
            Assert.InRange(Of(Bone.Head).Y, -.02f, 1.9f);
        }
        Assert.InRange(Of(Bone.Head).Y, 0, .5f);
        Assert.InRange(Of(Bone.Hips).Y, 0, .4f);
        Assert.True(who.isPlayerDead() && life.dead);

        applyDamage.resurrectCharacter(character);
        Assert.Equal((false, 100), (life.dead, life.healthAmount));
        Run(5);
        Assert.Equal((false, false), (who.isPlayerDead(), view.isLeanActive()));
        AssertStands();

        // the killer still stands there
        applyDamage.killCharacter(character);
        // About 6 s after the revival, 5 here and 1 in AssertStands, a kill is still refused; 3 s
        // later it takes. The refused one is not counted, hence two deaths and not three.
        Assert.False(life.dead);
        Run(3);
        applyDamage.killCharacter(character);
        Run(3);
        applyDamage.resurrectCharacter(character);
        Run(5);
        AssertStands();
        Assert.Equal((2, 2), (deaths, revivals));
    }

    [Fact]
    public void Whoever_is_thrown_down_alive_gets_up_alone()
    {
        applyDamage.pushCharacter(character, new(3, 1, 0));
        Run(.5f);
        Assert.True(limbs.isRagdollActive());
        Run(7);
        Assert.Equal((0, 100), (deaths, life.healthAmount));
        AssertStands();
    }

    [Fact]
    public void Whoever_lies_there_alive_can_be_hurt_and_burns_as_long_as_he_lies_in_the_fire()
    {
        SphereCollider heat = new() { IsTrigger = true, Radius = 1.5f };
        var fire = Add(new("Fire")
        {
            heat,
            new applyDamageOnArea
            {
                mainCollider = heat, activateAreaEffectAtStart = true, useEffectRate = true, effectRate = .5f, effectAmount = 2,
                layerToAffect = 1 << character.Layer
            }
        });
        Run(.5f);
        float standing = life.healthAmount;
        Assert.True(standing < 100);

        applyDamage.pushCharacterWithoutForceAndPauseGetUp(character);
        Run(2);
        // four times, and a head that lies in it counts more
        Assert.InRange(standing - life.healthAmount, 6, 20);
        fire.Transform.Position = new(10, 0, 0);
        Run(.2f);
        float left = life.healthAmount;
        Run(1);
        Assert.Equal(left, life.healthAmount);

        Assert.True(Physics.Ray(Of(Bone.Chest) + Vector3.Up * 2, Vector3.Down, out var hit));
        // The ray finds one limb, and harm done to that limb must reach the health of the whole
        // character, 20 for 20.
        applyDamage.checkToDamageQorvelCharacterExternally(20, hit.Collider.SceneObject, null);
        Assert.Equal(left - 20, life.healthAmount);
        // A blast spares its owner. The same one without an owner takes its 40 once, however many
        // limbs it meets: 20 + 40 = 60.
        Blast(hit.Point, character);
        Assert.Equal(left - 20, life.healthAmount);
        Blast(hit.Point, null);
        Assert.Equal(left - 60, life.healthAmount);
    }

    static void Blast(Vector3 at, SceneObject owner) =>
        applyDamage.setExplosion(at, 4, false, 0, owner, false, null, false, true, false, 40, false, true, 1, 9, ForceMode.Impulse, false, null, false, false,
            "", -1, false, 0, 0, 0, 0, false, true, false);

    [Fact]
    public void A_limp_body_takes_harm_where_it_strikes()
    {
        life.advancedSettings.ragdollCanReceiveDamageOnImpact = limbs.ragdollCanReceiveDamageOnImpact = true;
        limbs.minVelocityToReceiveDamageOnImpact = 4;
        limbs.receiveDamageOnImpactMultiplier = 3;
        // Five seconds are as long as both runs below, 2 + 3, so that he does not get up before
        // his health is read.
        limbs.minTimToReceiveImpactDamageAgain = limbs.timeToGetUp = 5;
        applyDamage.pushCharacterWithoutForce(character);
        Run(2);
        Assert.Equal(100, life.healthAmount);
        // Thrown up at 8 m/s he comes down at about 8 m/s again, twice the threshold of 4. Three
        // times 8 would be 24, leaving 76, well inside the range; the first fall from his own
        // height cost nothing.
        foreach (var limb in limbs.getBodyRigidbodyList()) limb.Velocity = new(0, 8, 0);
        Run(3);
        Assert.InRange(life.healthAmount, 60, 85);
    }

    [Fact]
    public void A_blast_throws_the_dead_about()
    {
        applyDamage.killCharacter(character);
        Run(3);
        var lay = Of(Bone.Hips);
        Blast(lay - Vector3.Forward, null);
        Run(1);
        Assert.InRange(Vector3.Distance(lay, Of(Bone.Hips)), .8f, 12);
    }

    [Fact]
    public void Without_a_body_to_look_out_of_the_view_sinks_to_the_ground_and_rises_again()
    {
        var rig = who.playerCameraGameObject.Get<playerCamera>();
        rig.fullBodyAwarenessEnabled = false;
        rig.changeCameraToThirdOrFirstView();
        Run(1);
        var place = rig.getMainCamera().Transform;
        float height = place.Position.Y;
        applyDamage.killCharacter(character);
        Run(1.5f);
        Assert.Equal(.3f, place.Position.Y, .02f);
        applyDamage.resurrectCharacter(character);
        Run(2);
        Assert.Equal(height, place.Position.Y, .05f);
        Assert.False(who.isPlayerDead());
    }

    [Fact]
    public void Whoever_fell_out_of_the_world_is_revived_where_he_stood()
    {
        character.Transform.Position = new(0, 0, 19.5f);
        Run(.2f);
        // Half a metre from the edge at 6 m/s; killed before the next frame, his limbs carry that
        // speed over it. Three seconds of falling come to some 40 m, hence the wide range.
        who.mainRigidbody.Velocity = new(0, 0, 6);
        applyDamage.killCharacter(null, character, Vector3.Back, character.Transform.Position + Vector3.Up, null, false);
        Run(3);
        Assert.InRange(Of(Bone.Hips).Y, -100, -5);
        applyDamage.resurrectCharacter(character);
        Run(6);
        Assert.InRange(Vector3.Distance(character.Transform.Position, new(0, 0, 19.5f)), 0, .4f);
        Assert.False(who.isPlayerDead());
    }

    [Fact]
    public void Whoever_gets_up_without_the_usual_movement_has_control_all_the_same()
    {
        limbs.setPauseAnimatorStatesToGetUpState(true);
        applyDamage.pushCharacter(character, new(3, 1, 0));
        Run(7);
        AssertStands();
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Under_a_table_one_gets_up_only_as_far_as_there_is_room(bool atOnce)
    {
        limbs.timeToGetUp = 1.5f;
        applyDamage.pushCharacter(character, new(0, 0, .5f));
        Run(1);
        // The underside is at 1.2 - .05 = 1.15 m, the limit for the head below. The table comes
        // only when he is down, and before the 1.5 s after which he gets up.
        Add(new("Table") { Position = character.Transform.Position.WithY(1.2f), Parts = [new BoxCollider { Size = new(5, .1f, 5) }] });
        if (atOnce) limbs.quickGetUp();
        for (int i = 0; i < 400; i++)
        {
            RunFrame();
            // at once means out of the standing pose
            if (!atOnce || i > 20) Assert.True(Of(Bone.Head).Y < 1.15f, $"the head is at {Of(Bone.Head).Y} after {i} frames");
        }
        Assert.False(who.isPlayerDead());
        Assert.True(who.crouching);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Who_sleeps_from_the_start_wakes_in_his_time_or_when_hurt(bool timed)
    {
        // Sleep from the start has to be set before the character enters the scene, so the
        // constructor's player goes; who, life and limbs are not to be used after this.
        who.SceneObject.Transform.Root.SceneObject.Destroy();
        playerController sleeper = new();
        var other = PlayerTemplate.Make(sleeper, fromBehind: true);
        var rest = sleeper.SceneObject.Get<ragdollActivator>();
        rest.setSleepStateOnStart = true;
        (rest.useDurationForSleepStateOnStart, rest.durationForSleepStateOnStart) = (timed, 2);
        Add(other);
        Run(1.5f);
        // 1.5 s is short of the 2 s set above, so even the timed sleeper still sleeps.
        Assert.True(rest.sedateActive && rest.isRagdollActive());
        if (!timed)
            applyDamage.checkHealth(null, sleeper.SceneObject, 5, Vector3.Forward, sleeper.Transform.Position, null, false, true, false,
                false, false, false, -1, -1);
        Run(7);
        Assert.False(rest.sedateActive || sleeper.isPlayerDead());
    }

    [Fact]
    public void Whoever_is_woken_by_a_revival_is_no_longer_asleep_when_he_falls_again()
    {
        limbs.sedateCharacter(0, true, 0);
        Run(1);
        limbs.quickGetUp();
        Run(.5f);
        // Sleep is noted in two places, and both notes must go; one left behind could keep him
        // down at the next fall.
        Assert.False(limbs.sedateActive || life.sedateActive);
        applyDamage.pushCharacter(character, new(3, 1, 0));
        Run(7);
        AssertStands();
    }

    [Fact]
    public void The_dead_cannot_fall_asleep_and_so_a_revival_finds_them_awake()
    {
        applyDamage.killCharacter(character);
        Run(1);
        limbs.sedateCharacter(0, true, 0);
        Run(1);
        applyDamage.resurrectCharacter(character);
        Run(7);
        AssertStands();
    }

    [Fact]
    public void A_fall_ends_the_slide_that_a_runner_was_in()
    {
        int ends = 0;
        (who.crouchSlidingEnabled, who.useCrouchSlidingOnThirdPersonEnabled) = (true, true);
        who.eventOnCrouchSlidingThirdPersonEnd.AddListener(() => ends++);
        who.playerInput.overrideInputValues(0, 1, true);
        Run(.5f);
        who.activateRun();
        who.crouch();
        Assert.True(who.slidindOnThirdPersonActive);
        applyDamage.pushCharacter(character, new(3, 1, 0));
        // No frame passes between the push and this, so the slide has to end within the call, and
        // its event come just once.
        Assert.Equal((1, false), (ends, who.slidindOnThirdPersonActive));
    }

    [Fact]
    public void A_quick_revival_stands_at_once()
    {
        applyDamage.killCharacter(character);
        Run(2);
        limbs.forceQuickGetUpOnCharacter = true;
        applyDamage.resurrectCharacter(character);
        // The other revivals that end in AssertStands get 5 s or more.
        Run(.3f);
        AssertStands();
    }
}
