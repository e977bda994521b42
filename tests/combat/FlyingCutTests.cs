namespace HollowHunt.Tests;

/// <summary>A blade that cuts from afar, and what it asks for that.</summary>
public class FlyingCutTests : SceneTest
{
    readonly playerComponentsManager who;

    float Health => who.mainHealth.healthAmount;

    public FlyingCutTests()
    {
        Capability[] all = Capability.With(new HollowHunt.Belongings(), new Carrying(), new FireWeapons(), new MeleeWeapons());
        Add(new("Ground") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(300, 1, 300) }] });
        Add(Controls.Manager(all));
        Add(new("Factions") { Factions.Make() });
        who = Add(PlayerTemplate.Make(fromBehind: true, capabilities: all)).GetBelow<playerComponentsManager>();
        Run(1);
        Duel.Arm(who, "Hungry Sabre");
        Run(2);
    }

    static health Stand(float ahead)
    {
        var somebody = Add(StandIn.Make(Survivor.Creature, new(0, 0, ahead)));
        Run(.3f);
        Play($"look 0 1.2 {ahead:0.#}");
        return somebody.Get<health>();
    }

    [Fact]
    public void A_cut_flies_on_for_some_blood_once_that_is_chosen()
    {
        var far = Stand(7);
        Play("key Mouse0\nwait 1");
        Assert.Equal((100, 100), (far.healthAmount, Health));
        Play("key BackQuote\nwait .2\nkey Mouse0\nwait 1");
        Assert.True(far.healthAmount < 100 && Health is < 100 and > 90, $"{far.healthAmount}, {Health}");
    }

    [Fact]
    public void Its_arts_cost_more_and_never_the_life_of_its_owner()
    {
        var far = Stand(6);
        Play("key Mouse2\nwait 1.5");
        Assert.True(far.healthAmount < 100 && Health < 95, $"{far.healthAmount}, {Health}");
        Play("key BackQuote\nwait .1");
        for (int i = 0; i < 10; i++) Play("key Mouse2\nwait 1.3");
        Assert.InRange(Health, 1, 30);
    }

    [Fact]
    public void What_it_cuts_itself_heals_whoever_holds_it()
    {
        var near = Stand(1.1f);
        who.mainHealth.takeHealthWithoutDamageReaction(50);
        Run(1);
        Play("key Mouse0\nwait .7\nkey Mouse0\nwait 1");
        Assert.True(near.healthAmount < 100 && Health > 52, $"{near.healthAmount}, {Health}");
    }
}
