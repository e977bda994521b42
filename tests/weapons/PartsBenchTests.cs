/*
 * Plays scripted keys, moves and clicks to check when a gun's parts can be changed, at the bench
 * or with the K key, and how a found part gets onto a found gun. The first test goes from empty
 * hands to an armed player, opens and closes the editing both ways and then tries the far side of
 * the bench. The second adds a bag, where the gun comes bare and a part has to be picked up and
 * combined with it first.
 */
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
        // He walks off before he presses K, so the bench, once used and left, must not keep the
        // key from working.
        Play("down S\nwait 1.5\nup S\nkey K\nwait 1");
        Assert.True(weapons.editingWeaponAttachments, "the key is dead");
        Play("key K\nwait 1");

        var bench = Scenes.Find<PartsBench>().Transform;
        // A point 1.1 m out on the side that Forward points to; even facing the bench from there,
        // he must not be offered it.
        var behind = bench.Position + bench.Forward * 1.1f;
        // Invariant keeps the decimal point in the script under cultures that write a comma.
        Play(FormattableString.Invariant($"at {behind.X} 0 {behind.Z} {bench.Angles.Y + 180}\nwait .5"));
        Assert.NotEqual(bench.SceneObject, weapons.Get<usingDevicesSystem>().objectToUse);
    }

    [Fact]
    public void A_found_gun_is_bare_until_its_owner_fits_what_he_found()
    {
        foreach (var part in Yard.Build(new HollowHunt.Belongings(), new FireWeapons(), new ShootingRange())) Add(part);
        Run(1);
        var player = Qorvel_Utils.findMainPlayerOnScene().Get<playerComponentsManager>();
        var (weapons, bag) = (player.mainPlayerWeaponsManager, player.mainInventoryManager);
        bag.tryToPickUpObjectByName("Rifle", 1);
        bag.equipObjectByName("Rifle");
        Run(3);
        Assert.Equal("Rifle", weapons.getCurrentWeaponName());
        Play("key K\nwait 1");
        Assert.False(weapons.editingWeaponAttachments, "there is nothing to choose");
        Assert.Contains(Scenes.FindAll<Label>(), text => text.ActiveAndEnabled && text.Text.Contains("You have no parts for it yet"));

        var grip = Scenes.FindAll<weaponAttachmentPickup>().First(part => part.attachmentName == "Vertical Grip").Transform.Position;
        // On the floor, .9 m from the grip, on the side that the bench's Forward points away from.
        var before = grip + new Vector3(0, -grip.Y, 0) + Scenes.Find<PartsBench>().Transform.Forward * -.9f;
        Play(FormattableString.Invariant($"at {before.X} 0 {before.Z} 0\nlook {grip.X} {grip.Y} {grip.Z}\nwait .5\nkey E\nwait 1"));
        Assert.Equal(1, bag.getInventoryObjectAmountByName("Vertical Grip"));
        // Tries the pistol first and the rifle second, so the grip must stay in the bag when a gun
        // doesn't take it.
        Play("""
            key I
            wait .5
            click "Vertical Grip"
            wait .2
            click "Combine with"
            wait .2
            click "Pistol"
            wait .2
            click "Vertical Grip"
            wait .2
            click "Combine with"
            wait .2
            click "Rifle"
            wait .2
            key I
            wait .5
            down S
            wait 1.5
            up S
            key K
            wait 1
            """);
        Assert.True(bag.getInventoryObjectAmountByName("Vertical Grip") < 1);
        Assert.True(weapons.editingWeaponAttachments);
        // Joins the places on the gun into one list, so a second part switched on at another place
        // fails the next check too.
        var parts = weapons.currentIKWeapon.mainWeaponAttachmentSystem.attachmentInfoList.SelectMany(place => place.attachmentPlaceInfoList);
        Assert.Equal(["Vertical Grip"], parts.Where(part => part.attachmentEnabled).Select(part => part.Name));
        Assert.True(parts.First(part => part.attachmentEnabled).attachmentGameObject.ActiveInScene);
    }
}
