/*
 * Plays random sequences of deeds with guns and bag, then checks that hands, weapon flags and bag
 * agree. The constructor builds the yard and finds the player; the test picks twelve deeds a round
 * with uneven pauses, lets the player recover and calls AssertAtRest. The four rounds run on the
 * same player, so a later one starts from whatever the last one left. The names in done go into
 * the failure message.
 */
namespace HollowHunt.Tests;

/// <summary>A player with a bag who does one thing with his guns before the last one has ended.</summary>
public class ManyHandsTests : SceneTest
{
    readonly playerWeaponsManager weapons;
    readonly playerComponentsManager player;
    readonly List<string> done = [];
    inventoryManager Bag => player.mainInventoryManager;

    public ManyHandsTests()
    {
        foreach (var part in Yard.Build(new HollowHunt.Belongings(), new FireWeapons(), new Life(), new HollowHunt.Looks())) Add(part);
        Run(.6f);
        weapons = Scenes.Find<playerWeaponsManager>();
        player = weapons.Get<playerComponentsManager>();
    }

    [Theory, InlineData(25), InlineData(72), InlineData(73), InlineData(111)]
    public void Whatever_he_does_in_the_end_he_holds_one_of_them_or_none(int seed)
    {
        // Deeds, guns and pauses come from Chance, so a seed that fails can be played again.
        Chance.Seed(seed);
        string[] guns = [.. Firearms.All.Select(gun => gun.Thing.Name)];
        (string, Action)[] deeds =
        [
            ("number", () => Tap(KeyCode.Alpha1 + Chance.Range(0, 4))), ("draw", () => Tap(KeyCode.Tab)), ("next", () => Tap(KeyCode.RightBracket, .05f)),
            ("drop", () => Tap(KeyCode.Delete)), ("throw", () => Tap(KeyCode.Delete, .5f)), ("fire", () => Tap(KeyCode.Mouse0, .2f)),
            ("reload", () => Tap(KeyCode.R, .05f)),
            ("view", () => Tap(KeyCode.V)), ("crouch", () => Tap(KeyCode.C, .05f)), ("fall", () => player.mainRagdollActivator.pushCharacterWithoutForce()),
            ("find", () => Bag.tryToPickUpObjectByName(Chance.Pick(guns), 1)), ("find", () => Bag.tryToPickUpObjectByName(Chance.Pick(guns), 1)),
            ("put on", () => Bag.equipObjectByName(Chance.Pick(guns))),
            ("take off", () =>
            {
                // With no weapon worn there is nothing to take off, and the deed does nothing.
                if (Bag.inventoryList.Find(slot => slot is { isWeapon: true, isEquipped: true }) is not { } worn) return;

                Bag.setCurrentInventoryObject(worn);
                Bag.unEquipCurrentObject();
            }),
        ];
        for (int round = 0; round < 4; round++)
        {
            for (int i = 0; i < 12; i++)
            {
                var (name, deed) = Chance.Pick(deeds);
                done.Add(name);
                deed();
                // About half of the pauses are .1 s, so that the next deed cuts into the one
                // before.
                Run(Chance.Share < .5f ? .1f : Chance.Range(.1f, 1.5f));
            }
            // He may still be down after a fall, so the tap on C and the five seconds of rest wait
            // until he can move again.
            RunUntil(() => player.mainPlayerController is { isDead: false, canMove: true }, 15);
            if (player.mainPlayerController.crouching) Tap(KeyCode.C);
            Run(5);
            AssertAtRest();
        }
    }

    void AssertAtRest()
    {
        var held = weapons.weaponsList.FindAll(weapon => weapon.carrying || weapon.carryingWeapon);
        string state = $"{string.Join(", ", done.TakeLast(12))}: holds {string.Join(" and ", held.Select(weapon => weapon.getWeaponSystemName()))}, has "
            + $"chosen {weapons.currentWeaponName}";
        Assert.False(weapons.weaponsAreMoving() || weapons.currentWeaponIsMoving(), state);
        // isUsingWeapons decides how many: one gun if it is true, none if it is not, so two at
        // once fail either way.
        Assert.True(held.Count == (weapons.isUsingWeapons() ? 1 : 0), state);
        // This goes for the guns he isn't carrying too: enabled in the weapon list must match
        // equipped in the bag.
        Assert.All(weapons.weaponsList, weapon => Assert.Equal(Bag.checkIfInventoryObjectEquipped(weapon.getWeaponSystemName()), weapon.weaponEnabled));
        if (held.Count == 0) return;

        var model = held[0].weaponSystemManager.weaponSettings.weaponMesh;
        Assert.True(held[0] == weapons.currentIKWeapon && held[0].weaponEnabled && model.ActiveInScene, state);
        Assert.True(Vector3.Distance(player.mainPlayerController.animator.GetBone(Bone.RightHand).Position, model.Transform.Find("Right hand").Position) < .05f,
            "not in the hand after " + state);
    }
}
