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
        Assert.False(guns.isUsingWeapons());
        Tap(KeyCode.Mouse0, .05f);
        Run(.1f);
        Assert.True(fists.combatPlaying);
        Assert.False(guns.isUsingWeapons());
        Run(1.5f);

        Tap(KeyCode.Quote);
        Run(1.5f);
        Assert.False(fists.currentPlayerMode);
        Assert.True(guns.isUsingWeapons());
        Tap(KeyCode.Mouse0, .05f);
        Assert.False(fists.combatPlaying);
    }
}
