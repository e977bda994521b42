/*
 * Takes a player with a pistol and a revolver through drawing, firing, loading, parting and
 * dropping them as a pair. A test calls Begin first, which builds the yard and fills the weapons
 * and who that the helpers read. TakeBoth then asks for the pair with a key, AssertHolds waits for
 * one gun alone and checks it, and OffHands measures the grip on a pair. Moves take time, so the
 * tests wait for IsCalm or HoldsPair before they go on.
 */
namespace HollowHunt.Tests;

/// <summary>A player with a gun in each hand.</summary>
public class PairTests : SceneTest
{
    const string Pistol = "Pistol", Revolver = "Revolver";

    playerWeaponsManager weapons;
    playerController who;

    weaponInfo Gun(string name) => weapons.getWeaponSystemByName(name).weaponSettings;
    (int Pistol, int Revolver) Rounds => (Gun(Pistol).clipSize + Gun(Pistol).remainAmmo, Gun(Revolver).clipSize + Gun(Revolver).remainAmmo);
    bool IsCalm => !weapons.currentWeaponIsMoving() && !weapons.weaponsAreMoving();
    bool HoldsPair => weapons.usingDualWeapon && weapons.isPlayerCarringWeapon() && IsCalm;

    void Begin(params Capability[] abilities)
    {
        foreach (var part in Yard.Build([.. abilities, new FireWeapons()])) Add(part);
        Run(.6f);
        weapons = Scenes.Find<playerWeaponsManager>();
        who = weapons.playerManager;
    }

    void TakeBoth()
    {
        Tap(KeyCode.Backslash);
        RunUntil(() => HoldsPair, 8);
        Run(.5f);
    }

    /// <summary>Metres by which the hands miss their guns.</summary>
    float OffHands => MathF.Max(Off(weapons.currentRightIKWeapon.thirdPersonWeaponInfo.rightHandDualWeaopnInfo, Bone.RightHand),
        Off(weapons.currentLeftIkWeapon.thirdPersonWeaponInfo.leftHandDualWeaponInfo, Bone.LeftHand));
    /// <summary>
    /// Compares the hand's bone with the first entry of handsInfo, the place on the gun where this
    /// hand belongs.
    /// </summary>
    float Off(dualWeaponInfo side, Bone hand) =>
        Vector3.Distance(side.handsInfo[0].position.Position, who.SceneObject.GetBelow<Animator>().GetBone(hand).Position);

    void AssertHolds(string name)
    {
        // The half second after the wait shows whether the state lasts, and the count of one
        // catches a second gun still carried beside the right one.
        RunUntil(() => IsCalm && !weapons.usingDualWeapon && weapons.isPlayerCarringWeapon() && weapons.isUsingWeapons(), 8);
        Run(.5f);
        Assert.Equal((name, 1), (weapons.currentWeaponName, weapons.weaponsList.Count(weapon => weapon.carrying)));
        Assert.True(weapons.currentIKWeapon.isWeaponHandsOnPositionToAim());
    }

    [Fact]
    public void A_pair_stays_together_when_one_of_them_is_empty()
    {
        Begin();
        // Turned on so that the empty revolver has a reason to be taken away; the pair must
        // outlast it.
        weapons.removeCurrentWeaponAsNotUsableIfAmmoEmptyEnabled = true;
        foreach (var gun in weapons.weaponsList) gun.weaponPrefabModel = new("Left");
        TakeBoth();
        (Gun(Revolver).clipSize, Gun(Revolver).remainAmmo) = (0, 0);
        Tap(KeyCode.Mouse0);
        Run(.5f);
        Assert.True(HoldsPair && weapons.checkIfWeaponIsAvailable(Pistol) && weapons.checkIfWeaponIsAvailable(Revolver));
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(false, true)]
    [InlineData(true, true)]
    public void Each_hand_draws_fires_and_loads_its_own_gun(bool fromWithin, bool drawnBefore)
    {
        Begin();
        if (fromWithin) Tap(KeyCode.V);
        if (drawnBefore)
        {
            Tap(KeyCode.Tab);
            AssertHolds(Pistol);
        }
        // Rounds adds magazine and reserve, so a shot lowers it by one and a reload leaves it as
        // it is.
        var (pistol, revolver) = Rounds;
        TakeBoth();
        Assert.Equal((Pistol, Revolver), (weapons.currentRighWeaponName, weapons.currentLeftWeaponName));
        Assert.InRange(OffHands, 0, .03f);

        // The right button fires the pistol in the right hand and the left button the revolver;
        // the other gun's count must not change.
        Tap(KeyCode.Mouse1);
        Run(.5f);
        Assert.Equal((pistol - 1, revolver), Rounds);
        Tap(KeyCode.Mouse0);
        Run(.5f);
        Assert.Equal((pistol - 1, revolver - 1), Rounds);
        Assert.InRange(OffHands, 0, .03f);

        Run(1.5f);
        Tap(KeyCode.R);
        // 15 and 6 are full magazines, so one tap on R has to load both guns.
        RunUntil(() => Gun(Pistol).clipSize == 15 && Gun(Revolver).clipSize == 6, 5);
        Assert.Equal((pistol - 1, revolver - 1), Rounds);

        Run(1);
        Tap(KeyCode.Tab);
        RunUntil(() => !weapons.isUsingWeapons() && IsCalm && !weapons.IKManager.usingWeapons, 6);
        Assert.DoesNotContain(weapons.weaponsList, weapon => weapon.carrying || weapon.usingDualWeapon);
        // they belong together until somebody parts them
        Tap(KeyCode.Tab);
        RunUntil(() => HoldsPair, 8);
    }

    [Fact]
    public void A_pair_is_parted_and_either_gun_goes_on_alone()
    {
        Begin();
        TakeBoth();
        // Parts them, and the revolver goes on alone. As the gun already in hand it is the right
        // one of the next pair, and the pistol goes to the left.
        weapons.inputDrawLeftWeapon();
        AssertHolds(Revolver);
        TakeBoth();
        Assert.Equal((Revolver, Pistol), (weapons.currentRighWeaponName, weapons.currentLeftWeaponName));
        Tap(KeyCode.Alpha4);
        AssertHolds("Rifle");
    }

    /// <summary>
    /// The left hand is asked to take a rifle, "Nothing", and the pistol that the right one is to
    /// hold.
    /// </summary>
    [Theory]
    [InlineData(Pistol, "Rifle")]
    [InlineData(Pistol, "Nothing")]
    [InlineData(Pistol, Pistol)]
    public void Who_cant_have_both_keeps_what_he_has(string right, string left)
    {
        Begin();
        Tap(KeyCode.Tab);
        AssertHolds(Pistol);
        Assert.False(weapons.changeDualWeapons(right, left));
        // Gives a change that began in spite of the refusal time to show.
        Run(1);
        AssertHolds(Pistol);
    }

    [Theory]
    [InlineData("falls")]
    [InlineData("falls while he draws")]
    [InlineData("dies")]
    [InlineData("changes the view")]
    [InlineData("crouches")]
    public void Whatever_comes_between_the_guns_are_in_his_hands_or_in_their_holsters(string what)
    {
        Begin();
        Tap(KeyCode.Backslash);
        // One case falls .2 s after the key, amid the draw; the others wait for the pair first.
        if (what != "falls while he draws") RunUntil(() => HoldsPair, 8);
        else Run(.2f);
        if (what == "dies") applyDamage.killCharacter(who.SceneObject);
        else if (what.StartsWith("falls")) who.Get<playerComponentsManager>().mainRagdollActivator.pushCharacterWithoutForce();
        else Tap(what == "crouches" ? KeyCode.C : KeyCode.V);
        Run(1);
        if (what == "changes the view" || what == "crouches") Tap(what == "crouches" ? KeyCode.C : KeyCode.V);
        if (what == "dies") who.Get<ragdollActivator>().getUp();
        RunUntil(() => !who.isDead && who.canMove && IsCalm, 15);
        Run(1.5f);

        // The pair need not have survived. With one gun in hand Backslash asks for both; with
        // empty hands Tab brings back the pair, which still belongs together.
        if (!weapons.usingDualWeapon) Tap(weapons.isUsingWeapons() ? KeyCode.Backslash : KeyCode.Tab);
        RunUntil(() => HoldsPair, 8);
        Run(.5f);
        Assert.InRange(OffHands, 0, .03f);
        Assert.Equal(2, weapons.weaponsList.Count(weapon => weapon.carrying));
    }

    [Fact]
    public void Out_of_a_bag_two_are_drawn_parted_and_dropped_with_their_rounds()
    {
        Begin(new HollowHunt.Belongings());
        var bag = who.Get<playerComponentsManager>().mainInventoryManager;
        bag.tryToPickUpObjectByName(Revolver, 1);
        Run(2);
        TakeBoth();
        // the one that he has just found is the one in his right hand
        Assert.Contains(bag.mainInventoryQuickAccessSlotsSystem.getCurrentQuickAccessList(),
            slot => slot is { secondarySlotActive: true, firstElementName: Revolver, secondElementName: Pistol });

        // One call has to drop both guns, and their slots in the bag may stay only with an amount
        // of 0.
        weapons.dropWeapon();
        Run(1);
        Assert.Equal((false, false, false), (weapons.usingDualWeapon, weapons.isUsingWeapons(), weapons.checkIfWeaponsAvailable()));
        Assert.DoesNotContain(bag.inventoryList, slot => slot.Name is Pistol or Revolver && slot.amount > 0);
    }

    [Fact]
    public void Who_gives_one_of_them_away_goes_on_with_the_other_alone()
    {
        Begin(new HollowHunt.Belongings());
        who.Get<playerComponentsManager>().mainInventoryManager.tryToPickUpObjectByName(Revolver, 1);
        Run(2);
        TakeBoth();
        Tap(KeyCode.Tab);
        RunUntil(() => !weapons.isUsingWeapons() && IsCalm && !weapons.IKManager.usingWeapons, 6);

        // Both guns are put away at this point. No key follows, so the drop itself has to part the
        // pair and bring the pistol into his hand.
        Assert.True(weapons.dropCurrentWeapon(weapons.getIKWeaponSystem(Revolver), false, true, false, false));
        AssertHolds(Pistol);
    }
}
