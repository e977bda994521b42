/*
 * Swings a claw, a trigger collider with a hitCombat, at victims near the origin and checks their
 * health and what the claw's owner is told. The monster waits 20 units away, and Swing brings it
 * in and out again, so contact begins while the claw is active. Fighter records the messages the
 * owner gets.
 */
namespace HollowHunt.Tests;

public class HitTriggerTests : SceneTest
{
    /// <summary>
    /// The claw reaches these methods by name, as messages, so their names and parameters must stay
    /// as they are.
    /// </summary>
    class Fighter : Behaviour
    {
        public List<string> Heard = [];
        public void setDamageDetectedOnTriggerById(int id) => Heard.Add($"hit by {id}");
        public void setNoDamageDetectedOnTriggerById(SceneObject what) => Heard.Add($"struck {what.Name}");
    }

    readonly Fighter fighter = new();
    readonly hitCombat claw = new() { hitDamage = 10, layerMask = Layers.Everything, triggerId = 2, sendMessageOnSurfaceWithNoDamageDetected = true };
    readonly SceneObject monster;

    public HitTriggerTests()
    {
        monster = new("Monster") { Tag = "enemy", Position = new(0, 0, -20) };
        monster.Add(fighter);
        monster.Add(new SphereCollider { Radius = .3f });
        monster.Add(new SceneObject("Claw") { new SphereCollider { IsTrigger = true, Radius = .5f }, new Body { IsKinematic = true }, claw });
        Add(monster);
        claw.getOwner(monster);
    }

    /// <summary>
    /// Head and belly are two receivers of one health at the same place, so a single swing touches
    /// both; the tests expect the damage once.
    /// </summary>
    static health AddVictim(string name, float x)
    {
        health life = new() { checkDamageReceiverOnChildrenTransform = true };
        Add(new(name)
        {
            Position = new(x, 0, 0),
            Parts = [life, new SceneObject("Head") { new SphereCollider { Radius = .2f }, new characterDamageReceiver() },
                new SceneObject("Belly") { new SphereCollider { Radius = .2f }, new characterDamageReceiver() }],
        });
        return life;
    }

    /// <summary>
    /// The claw is switched on before the monster moves in, and the way back ends the contact, so
    /// that the next swing can begin a new one.
    /// </summary>
    void Swing()
    {
        claw.setCurrentState(true);
        monster.Transform.Position = Vector3.Zero;
        Run(.1f);
        monster.Transform.Position = new(0, 0, -20);
        Run(.4f);
    }

    [Fact]
    public void A_claw_hurts_only_while_it_strikes_and_whom_it_reaches_first()
    {
        health ada = AddVictim("Ada", .2f), ben = AddVictim("Ben", -.2f);
        // On and off again before the contact: the claw passes through both without harm.
        claw.setCurrentState(true);
        claw.setCurrentState(false);
        monster.Transform.Position = Vector3.Zero;
        Run(.1f);
        Assert.Equal(200, ada.healthAmount + ben.healthAmount);

        monster.Transform.Position = new(0, 0, -20);
        Run(.1f);
        Swing();
        // Which victim is touched first isn't settled, so the sum is checked: 200 less one blow of
        // 10.
        Assert.Equal(190, ada.healthAmount + ben.healthAmount);
        Assert.Equal(["hit by 2"], fighter.Heard);
        Assert.True(claw.getDamageAppliedInLastAttackState());
    }

    [Fact]
    public void A_wide_blow_hits_everyone_once_and_tells_what_it_struck()
    {
        health ada = AddVictim("Ada", .2f), ben = AddVictim("Ben", -.2f);
        Add(new("Wall") { new BoxCollider { Size = new(.1f) } });
        claw.storeDetectedObjectOnList = true;
        // The extra value multiplies: 10 times 2 takes 20 from each, leaving 80.
        claw.setCurrentExtraDamageValue(2);
        Swing();
        Assert.Equal((80, 80), (ada.healthAmount, ben.healthAmount));
        Assert.Equal(["hit by 2", "hit by 2", "struck Wall"], fighter.Heard.Order());

        // Neither victim sets a tag, so Ada's tag is Ben's too and both are spared.
        claw.setCustomTagsToIgnore([ada.Tag]);
        Swing();
        Assert.Equal((80, 80), (ada.healthAmount, ben.healthAmount));
    }

    [Fact]
    public void What_was_inside_already_is_hit_when_the_blow_begins()
    {
        var ada = AddVictim("Ada", 0);
        claw.mainSphereCollider = claw.Get<SphereCollider>();
        monster.Transform.Position = Vector3.Zero;
        Run(.1f);
        claw.setCurrentState(true);
        // Ada has been inside since before the blow, so no new contact will report her. The cast
        // finds her within this call, as no frame runs before the check.
        claw.setUseCastAllDamageDetectionState(true);
        Assert.Equal(90, ada.healthAmount);
    }
}
