/*
 * Checks that fists, guns and powers give way to each other, and that an opponent fights only
 * whoever is in his ring. Each test builds a yard from just the capabilities it needs, lets it
 * settle and then switches by key, with a wait after each key because a change takes time to
 * finish.
 */
namespace HollowHunt.Tests;

public class FistsAndWeaponsTests : SceneTest
{
    [Fact]
    public void Whoever_raises_his_fists_puts_his_gun_away_and_has_it_again_afterwards()
    {
        Capability[] all = [new HollowHunt.Belongings(), new Carrying(), new CloseCombat(), new FireWeapons(), new HollowHunt.Looks(), new MeleeWeapons()];
        foreach (var part in Yard.Build(all)) Add(part);
        Run(1);
        var player = Scenes.Find<playerWeaponsManager>().GetAbove<playerController>().SceneObject;
        var (guns, fists) = (player.Get<playerComponentsManager>().mainPlayerWeaponsManager, player.Get<closeCombatSystem>());
        Tap(KeyCode.Tab);
        Run(1.5f);
        Assert.True(guns.isUsingWeapons());

        Tap(KeyCode.Quote);
        Run(1.5f);
        Assert.True(fists.currentPlayerMode);
        // Nobody pressed Tab: raising the fists alone has to put the gun away.
        Assert.False(guns.isUsingWeapons());
        Tap(KeyCode.Mouse0, .05f);
        Run(.1f);
        Assert.True(fists.combatPlaying);
        Assert.False(guns.isUsingWeapons());
        Run(1.5f);

        Tap(KeyCode.Quote);
        Run(1.5f);
        Assert.False(fists.currentPlayerMode);
        // The gun comes back by itself, because it was out when the fists went up.
        Assert.True(guns.isUsingWeapons());
        Tap(KeyCode.Mouse0, .05f);
        // The same click that struck before must no longer start a blow.
        Assert.False(fists.combatPlaying);
    }

    [Fact]
    public void Whoever_goes_from_fists_to_powers_and_back_lays_down_both()
    {
        foreach (var part in Yard.Build(new HollowHunt.Belongings(), new Carrying(), new CloseCombat(), new FireWeapons(), new Powers())) Add(part);
        Run(1);
        // The second row of keys starts from whatever the first has left behind, as the yard isn't
        // built again.
        foreach (string keys in (string[])["Quote Z Quote Quote Z", "Z Quote Z Z Quote"])
        {
            foreach (string key in keys.Split(' ')) Play($"key {key}\nwait 1.2");
            Assert.DoesNotContain("hands", Play("tell")[0]);
        }
    }

    [Fact]
    public void The_opponent_strikes_whoever_stands_in_his_ring_and_lets_him_go_who_leaves_it()
    {
        foreach (var part in Yard.Build(new CloseCombat())) Add(part);
        Run(1);
        var (ring, player) = (Scenes.Find<RingFighter>(), Scenes.Find<FightingHands>());
        var life = player.Get<health>();
        Run(2);
        // The player hasn't entered the ring yet, so the opponent has to keep still.
        Assert.False(ring.Get<closeCombatSystem>().combatPlaying);

        player.Transform.Position = ring.Transform.ToWorldPoint(new(0, 0, 2));
        RunUntil(() => life.healthAmount < life.maxHealthAmount - 15, 12);
        // Fourteen metres ahead of the opponent and down on the ground, out of his ring.
        player.Transform.Position = ring.Transform.Position.WithY(0) + ring.Transform.Forward * 14;
        Run(3);
        // Read after 3 s, so a blow already on its way doesn't count. Life may grow afterwards,
        // but not shrink.
        float left = life.healthAmount;
        Run(6);
        Assert.True(life.healthAmount >= left);
    }
}
