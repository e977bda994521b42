/*
 * Checks harm and healing that come from a place: blasts, burning areas, traps, healing places and
 * a bursting barrel. The tests build their things with Add and AddVictim, let game time pass with
 * Run, and compare the health that is left. Many numbers depend on how many effect periods fit
 * into the time run, so change rates, amounts and run times together.
 */
namespace HollowHunt.Tests;

/// <summary>Blasts, fires and healing places.</summary>
public class AreaTests : SceneTest
{
    /// <summary>
    /// The body doesn't fall, so a victim stays wherever a test puts it. It begins with 100 health,
    /// on which the expected numbers rest.
    /// </summary>
    static health AddVictim(string name, Vector3 at, params Component[] more)
    {
        health life = new();
        Add(new(name) { Position = at, Parts = [life, new Body { UseGravity = false }, new CapsuleCollider(), .. more] });
        return life;
    }

    /// <summary>
    /// The 5 is its reach and the 40 its damage: a victim 2 away drops from 100 to 60, one 9 away
    /// keeps 100.
    /// </summary>
    static void Explode(Vector3 at, SceneObject owner, bool kills = false) =>
        applyDamage.setExplosion(at, 5, false, 0, owner, false, null, kills, true, false, 40, true, true, .2f, 4, ForceMode.Impulse, false, null, false, false,
            "", -1, false, 0, 0, 0, 0, false, true, false);

    [Fact]
    public void A_blast_hurts_everyone_around_once_but_not_whoever_set_it_off()
    {
        health owner = AddVictim("Owner", new(0, 0, 1)), near = AddVictim("Near", new(2, 0, 0)), far = AddVictim("Far", new(9, 0, 0));
        // Near now has three colliders, his own and two of body parts, yet the blast may take its
        // 40 from him once.
        near.checkDamageReceiverOnChildrenTransform = true;
        foreach (string part in (string[])["Head", "Belly"])
            near.SceneObject.Add(new SceneObject(part) { new SphereCollider(), new characterDamageReceiver() });
        var crate = Add(new("Crate") { Position = new(-2, 0, 0), Parts = [new Body { Mass = 5 }, new BoxCollider()] });
        RunFrame();
        Explode(Vector3.Zero, owner.SceneObject);
        Assert.Equal((100, 60, 100), (owner.healthAmount, near.healthAmount, far.healthAmount));
        Run(.2f);
        Assert.True(crate.Transform.Position.X < -2.1f);

        // Far is 4 away from this one, Near 11. Far still has 100, so 40 alone wouldn't kill him;
        // the flag does.
        Explode(new(13, 0, 0), owner.SceneObject, kills: true);
        Assert.Equal((false, true), (near.dead, far.dead));
    }

    [Fact]
    public void A_fire_burns_again_and_again_and_on_outside_and_a_spring_heals()
    {
        SphereCollider heat = new() { IsTrigger = true }, water = new() { IsTrigger = true };
        Add(new("Fire")
        {
            heat, new applyDamageOnArea
            {
                mainCollider = heat, activateAreaEffectAtStart = true, useEffectRate = true, effectRate = 1, effectAmount = 10, layerToAffect = 1,
                applyEffectOnExit = true, damageObjectOverTimeOnExit = true, damageOverTimeOnExitDuration = 1.1f, damageOverTimeOnExitAmount = 5,
                damageOverTimeOnExitRate = .5f,
            },
        });
        Add(new("Spring")
        {
            Position = new(20, 0, 0),
            Parts = [water, new applyHealOnArea { mainCollider = water, activateAreaEffectAtStart = true, effectAmount = 30, layerToAffect = 1 }]
        });
        var ada = AddVictim("Ada", new(10, 0, 0));
        Run(1.5f);
        ada.Transform.Position = new(.2f, 0, 0);
        Run(2.5f);
        // Three burns of 10 fit into the 2.5 s: as she comes in, after 1 s and after 2 s.
        Assert.Equal(70, ada.healthAmount);
        ada.Transform.Position = new(10, 0, 0);
        Run(2);
        // Outside she burns on for 1.1 s, losing 5 every half second: two bites, 70 - 10 = 60.
        Assert.Equal(60, ada.healthAmount);
        ada.Transform.Position = new(20, 0, 0);
        Run(2);
        // The spring has no effect rate, so it gives its 30 once, however long she stays.
        Assert.Equal(90, ada.healthAmount);
    }

    [Fact]
    public void A_trap_hurts_once_whoever_comes_in_whatever_he_comes_in_with_and_again_when_he_returns()
    {
        SphereCollider teeth = new() { IsTrigger = true };
        Add(new("Trap") { teeth, new applyDamageOnArea { mainCollider = teeth, activateAreaEffectAtStart = true, effectAmount = 10, layerToAffect = 1 } });
        var ada = AddVictim("Ada", default);
        ada.checkDamageReceiverOnChildrenTransform = true;
        foreach (string part in (string[])["Arm", "Leg"])
            ada.SceneObject.Add(new SceneObject(part) { new SphereCollider { Radius = .3f }, new characterDamageReceiver() });
        Run(1);
        Assert.Equal(90, ada.healthAmount);
        ada.Transform.Position = new(10, 0, 0);
        Run(.5f);
        ada.Transform.Position = default;
        Run(.5f);
        Assert.Equal(80, ada.healthAmount);
        // She dies and rises without leaving the trap. Rising brings her back to 100, and the trap
        // must take her for a newcomer: 90.
        ada.killCharacter();
        Run(.5f);
        ada.resurrect();
        Run(.5f);
        Assert.Equal(90, ada.healthAmount);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Whoever_was_carried_out_of_a_fire_without_a_body_burns_no_more(bool old)
    {
        SphereCollider heat = new() { IsTrigger = true };
        Add(new("Fire")
        {
            heat, old ? new damageOrHealTrigger { useWithPlayer = true, removeAmountEnabled = true, canHeal = true, healRate = .3f, healtAmount = 10 }
                : new applyDamageOnArea
                {
                    mainCollider = heat, activateAreaEffectAtStart = true, useEffectRate = true, effectRate = .3f, effectAmount = 10, layerToAffect = 1
                },
        });
        var ada = AddVictim("Ada", default);
        ada.SceneObject.Tag = "Player";
        Run(.5f);
        // as somebody who gets into a car
        ada.Get<Collider>().Enabled = false;
        // Her collider is already off when she is moved, so the fire must find out that she has
        // left without a collider passing its edge.
        ada.Transform.Position = new(20, 0, 0);
        Run(.1f);
        // Six periods of .3 s fit into the 2 s that follow, so a fire that still held her would
        // show against this number.
        float left = ada.healthAmount;
        ada.Get<Collider>().Enabled = true;
        Run(2);
        Assert.True(left is > 60 and < 100 && left == ada.healthAmount, $"{left} {ada.healthAmount}");
    }

    [Fact]
    public void A_healing_place_lets_go_of_who_is_whole()
    {
        var ada = AddVictim("Ada", new(10, 0, 0));
        ada.SceneObject.Tag = "Player";
        damageOrHealTrigger place = new() { useWithPlayer = true, addAmountEnabled = true, canHeal = true, healRate = .5f, healtAmount = 20 };
        Add(new("Place") { new SphereCollider { IsTrigger = true }, place });
        RunFrame();
        ada.takeHealth(50);
        ada.Transform.Position = new(.2f, 0, 0);
        Run(1.2f);
        // The first healing comes after half a second, not at once: 50 + 20 + 20 = 90.
        Assert.Equal(90, ada.healthAmount);
        Run(1.2f);
        // The third 20 is cut off at 100, and the place forgets her though she still stands in it.
        Assert.Equal((100, false), (ada.healthAmount, place.objectInside));
    }

    [Fact]
    public void A_destroyed_thing_falls_to_pieces_that_fade_and_takes_its_neighbours_along()
    {
        var near = AddVictim("Near", new(2, 0, 0));
        var mesh = new MeshBuilder().Box(default, Vector3.One).Build("Block");
        var lid = new SceneObject("Lid") { new MeshRenderer { Mesh = mesh, Material = new() } };
        destroyableObject barrel = new() { useExplosionForceWhenDestroyed = true, explosionRadius = 4, explosionDamage = 30, timeToFadePieces = 1 };
        var whole = Add(new("Barrel") { barrel, lid });
        RunFrame();
        barrel.destroyObject();
        // A second call must do nothing: the neighbour loses 30 once and keeps 70, not 40.
        barrel.destroyObject();
        Assert.Equal(70, near.healthAmount);
        Run(.5f);
        Assert.True(lid.Transform.LocalPosition.Length() > .2f);
        Assert.False(Physics.Ray(lid.Transform.Position + Vector3.Up * 3, Vector3.Down, out _, 3, Firearm.Targets));
        Run(5);
        // The variable keeps its reference, so it is the overloaded == that tells whether the
        // barrel is destroyed: not yet after 5.5 s, but after 6.5 s.
        Assert.False(whole == null);
        Run(1);
        Assert.True(whole == null);
    }
}
