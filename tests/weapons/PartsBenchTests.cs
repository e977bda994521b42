namespace HollowHunt.Tests;

public class PartsBenchTests : SceneTest
{
    [Fact]
    public void Whoever_stands_at_the_bench_with_a_gun_fits_parts_to_it_and_the_key_works_afterwards()
    {
        foreach (var part in Yard.Build(new FireWeapons(), new ShootingRange())) Add(part);
        Run(1);
        var weapons = Qorvel_Utils.findMainPlayerOnScene().Get<playerWeaponsManager>();
        Play("at -5.9 0 6 180\nwait .3\nkey E\nwait .5");
        Assert.False(weapons.editingWeaponAttachments, "there is no gun in his hands");

        Duel.Arm(weapons.Get<playerComponentsManager>(), Firearms.Rifle.Thing.Name);
        Run(2);
        Play("key E\nwait 1");
        Assert.True(weapons.editingWeaponAttachments);
        Play("key Escape\nwait 1");
        Assert.False(weapons.editingWeaponAttachments);
        Play("down S\nwait 1.5\nup S\nkey K\nwait 1");
        Assert.True(weapons.editingWeaponAttachments, "the key is dead");
    }
}
