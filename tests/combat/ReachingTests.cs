/*
 * Checks how an attacker is moved and turned to a target, whom he picks, when he stops, and two
 * moves beside it: the perfect dodge that slows others and the attack that comes down out of the
 * air. Attacker and Target build bare characters with a known radius, so end distances can be
 * worked out exactly. Targets reach the matcher by addCharacterAround or through a trigger around
 * them, and activateMatchPosition then starts a movement that takes some frames.
 */
namespace HollowHunt.Tests;

/// <summary>How attackers come to whom they strike, from the ground and out of the air.</summary>
public class ReachingTests : SceneTest
{
    /// <summary>
    /// Unless solid is asked for, no body or collider is passed in, so nothing here makes physics
    /// hold him back. The radius is written after he is in the scene, and the end distances depend
    /// on it.
    /// </summary>
    static (matchPlayerToTargetSystem, SceneObject) Attacker(matchPlayerToTargetSystem matcher, bool solid = false)
    {
        var all = KitCharacter.Make("Attacker", usedByAI: true,
            solid ? [matcher, new Body { UseGravity = false }, new CapsuleCollider { Radius = .3f, Height = 1.8f, Center = new(0, .9f, 0) }] : [matcher]);
        Add(all);
        var body = matcher.SceneObject;
        body.Get<playerController>().characterRadius = .3f;
        return (matcher, body);
    }

    static SceneObject Target(Vector3 place, bool dead = false)
    {
        playerController who = new() { usedByAI = true, characterRadius = .3f };
        health life = new() { healthAmount = 100, maxHealthAmount = 100 };
        var target = Add(new("Target") { Position = place, Parts = [who, life] });
        // Set after the target has entered the scene, like the radius below, so that nothing the
        // components do on entering can replace it.
        life.dead = dead;
        who.characterRadius = .3f;
        return target;
    }

    /// <summary>
    /// Builds a new matcher at each reading, so a test may change its own without touching
    /// another's. Read it once and keep the result.
    /// </summary>
    static matchPlayerToTargetSystem Usual => new()
    {
        getClosestTargetWithoutConditionsActive = true, minDistanceToMatchPosition = .5f, maxDistanceToMatchPosition = 6, minAngleToMatchRotation = 5,
        maxAngleToMatchRotation = 181,
    };

    /// <summary>
    /// He ends at the offset plus both radii: 1.6 + .3 + .3 = 2.2 and 0 + .6 = .6. From 1.2 with an
    /// offset of 1 he goes back to 1.6. Distances below .5 or above 6 leave him where he is.
    /// </summary>
    [Theory]
    [InlineData(3, 1.6f, 2.2f)]
    [InlineData(3, 0, .6f)]
    // he steps back from who is too near
    [InlineData(1.2f, 1, 1.6f)]
    // out of reach
    [InlineData(.4f, 1.6f, .4f)]
    [InlineData(7, 1.6f, 7)]
    [InlineData(0, 1, 0)]
    public void An_attacker_comes_as_close_as_his_blow_asks_and_turns_to_its_target(float distance, float offset, float ends)
    {
        var (matcher, attacker) = Attacker(Usual);
        var target = Target(new(distance, 0, 0));
        matcher.addCharacterAround(target.Transform);
        matcher.activateMatchPosition(offset);
        Run(.5f);

        Assert.Equal(ends, Vector3.Distance(attacker.Transform.Position, target.Transform.Position), .02f);
        // He turns exactly when he moves. The targets lie along X, so Forward.X near 1 means that
        // he faces his target; out of reach he must not even turn.
        Assert.Equal(ends != distance, attacker.Transform.Forward.X > .99f);
        Assert.False(matcher.movementActive);
    }

    [Theory]
    [InlineData("wall")]
    [InlineData("teleport")]
    [InlineData("death")]
    public void An_attacker_goes_through_no_wall_and_no_further_once_he_is_elsewhere_or_dead(string what)
    {
        var (matcher, attacker) = Attacker(Usual);
        if (what == "wall") Add(new("Wall") { Position = new(1.5f, 1, 0), Parts = [new BoxCollider { Size = new(.2f, 2, 4) }] });
        matcher.addCharacterAround(Target(new(5, 0, 0)).Transform);
        Run(.1f);
        matcher.activateMatchPosition(1);
        // One frame gets the movement going, so what follows happens in the middle of it.
        // Undisturbed he would end at 5 - 1.6 = 3.4.
        RunFrame();
        if (what == "teleport") attacker.Transform.Position = new(0, 0, 50);
        else if (what == "death") attacker.Get<playerController>().isDead = true;
        var place = attacker.Transform.Position;
        Run(1);

        // The near face of the wall is at 1.5 - .1 = 1.4, and with his radius of .3 he has to stop
        // at about 1.1.
        if (what == "wall") Assert.InRange(attacker.Transform.Position.X, .5f, 1.2f);
        else Assert.True(Vector3.Distance(place, attacker.Transform.Position) < .1f);
        Assert.False(matcher.movementActive);
    }

    [Fact]
    public void The_nearest_of_those_who_live_is_struck_and_nobody_is_left_once_they_are_gone()
    {
        int gone = 0;
        var settings = Usual;
        settings.useEventOnLastTargetRemoved = true;
        settings.eventOnLastTargetRemoved.AddListener(() => gone++);
        var (matcher, _) = Attacker(settings);
        // The dead one is the nearest at 1, ahead of the living at 2 and 4. A choice by distance
        // alone would therefore pick the wrong one.
        SceneObject dead = Target(new(1, 0, 0), dead: true), near = Target(new(0, 0, 2)), far = Target(new(0, 0, -4));
        foreach (var one in (SceneObject[])[near, dead, far]) matcher.addCharacterAround(one.Transform);

        Assert.Equal(near.Transform, matcher.getCurrentTargetToMatchPosition());
        Assert.DoesNotContain(dead.Transform, matcher.charactersAround);
        // Nobody calls removeCharacterAround for him; being destroyed has to be enough.
        near.Destroy();
        RunFrame();
        Assert.Equal(far.Transform, matcher.getCurrentTargetToMatchPosition());
        matcher.removeCharacterAround(far.Transform);
        // Exactly one event, for the last to go. The loss of the nearest before must not have
        // raised it.
        Assert.Equal(1, gone);
        matcher.activateMatchPosition(1);
        Assert.False(matcher.movementActive);
    }

    [Fact]
    public void Whoever_comes_near_somebody_knows_him_as_a_target_until_he_leaves()
    {
        var (matcher, attacker) = Attacker(Usual, solid: true);
        attacker.Get<playerComponentsManager>().mainMatchPlayerToTargetSystem = matcher;
        var target = Target(new(0, 0, 5));
        objectToUseMatchTargetSystem around = new() { checkObjectTag = true, tagsToLocate = ["enemy"], mainCharacterTransform = target.Transform };
        // The trigger reaches from z = 2.5 to 7.5. The attacker at 0 is outside it and at 3.5
        // inside, and he needs the solid parts to be noticed.
        target.Add(new SceneObject("Around") { new SphereCollider { Radius = 2.5f, IsTrigger = true }, around });
        Run(.1f);
        Assert.Empty(matcher.charactersAround);

        attacker.Transform.Position = new(0, 0, 3.5f);
        Run(.1f);
        Assert.Equal([target.Transform], matcher.charactersAround);
        target.Active = false;
        // Checked without a frame in between: switching the target off has to count as the
        // attacker's leaving at once.
        Assert.Empty(matcher.charactersAround);
    }

    [Fact]
    public void A_dodge_at_the_last_moment_slows_the_others_once_and_not_the_player()
    {
        var slow = Add(StandIn.Make(Survivor.Creature, new(0, 0, 2)));
        var body = slow.Get<playerController>();
        List<string> told = [];
        perfectDodgeSystem dodge = new() { useEventsOnStateChange = true };
        dodge.eventOnPerfectDodgeEnabled.AddListener(() => told.Add("on"));
        dodge.eventOnPerfectDodgeDisabled.AddListener(() => told.Add("off"));
        Add(new("Dodger") { dodge });
        Run(.1f);
        dodge.activatePerfectDodge();
        Run(.3f);
        // A second dodge while the first still works must not raise the event again, which is why
        // the list still holds a single "on".
        dodge.activatePerfectDodge();
        Assert.Equal(["on"], told);
        Assert.Equal(.2f, body.getAnimSpeedMultiplier());
        // Long enough for the slowing to end by itself; the creature's speed then has to be
        // exactly 1 again.
        Run(4);
        Assert.Equal(["on", "off"], told);
        Assert.Equal(1, body.getAnimSpeedMultiplier());
    }

    [Fact]
    public void An_attack_out_of_the_air_comes_down_fast_and_ends_on_the_ground()
    {
        Add(new("Floor") { Position = new(0, -.5f, 0), Layer = 0, Parts = [new BoxCollider { Size = new(20, 1, 20) }] });
        // A free fall from 12 takes about the square root of 2 x 12 / 9.81, some 1.56 seconds, so
        // the limit of .9 below can be met only by a faster descent.
        var who = StandIn.Make(Survivor.Creature, new(0, 12, 0));
        int landed = 0;
        airAttackToLandSystem plunge = new()
        {
            mainPlayerController = who.Get<playerController>(), playerTransform = who.Transform, raycastLayermask = 1, minDistanceToDetectGround = 1
        };
        plunge.eventOnEndAttack.AddListener(() => landed++);
        who.Add(plunge);
        Add(who);
        RunFrame();
        plunge.activateAirAttackToLand();
        // who only falls takes a second and a half
        RunUntil(() => landed > 0, .9f);
        // Time on the ground after the landing, in which the event must not come a second time.
        Run(.5f);
        Assert.Equal(1, landed);
        Assert.False(plunge.attackLandingInProcess);
        Assert.True(who.Get<playerController>().playerOnGround);
        Assert.Equal(0, who.Transform.Position.Y, .1f);
    }
}
