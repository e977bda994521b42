/*
 * Checks how holding, blocking with and letting go of a melee weapon or shield changes its
 * carrier, and that the change is undone afterwards. The constructor wires one character from
 * separate components that refer to each other, then lets the scene run before a test starts. Take
 * builds a weapon with Weapon, puts it in the hand and proves that it got there; State is a
 * snapshot to compare before and after. Several effects need scene time, so the length of a Run
 * between an action and its assertion is part of what is tested.
 */
using static Qorvel.grabbedObjectMeleeAttackSystem;

namespace HollowHunt.Tests;

public class HeldWeaponTests : SceneTest
{
    /// <summary>
    /// The IDs all differ, so an assertion shows at once when one field has been used in place of
    /// another. Name has to equal the weaponInfoName that Weapon sets, as that ties a weapon to
    /// these settings.
    /// </summary>
    readonly grabbedWeaponInfo kind = new()
    {
        Name = "Sword", setNewIdleID = true, idleIDUsed = 3, setNewCrouchID = true, crouchIDUsed = 4, setNewMovementID = true,
        movementIDUsed = 5, useStrafeMode = true, strafeIDUsed = 6, setPreviousStrafeModeOnDropObject = true, setSprintEnabledStateWithWeapon = true,
        ignoreParryOnPerfectBlock = true, weaponCanUseShield = true, strafeMovementBlockShieldID = 7, shieldIDStrafeMovement = 8, shieldIDFreeMovement = 9,
        getHealthFromBlocks = true, healthAmountFromBlocks = 10,
    };
    /// <summary>
    /// The two places a shield can hang. The shield test tells them apart by comparing the shield's
    /// parent with them.
    /// </summary>
    readonly SceneObject back = new("Back"), arm = new("Arm");
    readonly health life = new();
    readonly grabObjects hands = new();
    readonly grabbedObjectMeleeAttackSystem arms = new();
    readonly meleeWeaponsGrabbedManager carries = new() { meleeWeaponsGrabbedManagerActive = true, storeEachGrabbedWeapon = true };
    readonly playerController legs;

    /// <summary>
    /// No playerController is passed in, yet one is fetched from the object that holds the
    /// components, so KitCharacter.Make must supply it. It is switched off and told that it stands
    /// on the ground, because there is no floor under this character.
    /// </summary>
    public HeldWeaponTests()
    {
        var character = KitCharacter.Make("Ada", others: [life, hands, arms, carries, new CapsuleCollider()]);
        Add(character);
        var body = arms.SceneObject;
        legs = body.Get<playerController>();
        (legs.Enabled, legs.playerOnGround) = (false, true);
        foreach (var place in (SceneObject[])[back, arm]) body.Add(place);
        // The references run both ways: the hands know the attack system and it knows them, and
        // the manager of stored weapons knows both. A wire left out here would leave a test
        // without the path it checks, such as putting a weapon away.
        hands.playerControllerManager = legs;
        hands.mainGrabbedObjectMeleeAttackSystem = arms;
        (hands.grabObjectsEnabled, hands.ableToGrabTags) = (true, ["box"]);
        arms.mainPlayerController = legs;
        arms.mainGrabObjects = hands;
        arms.mainHealth = life;
        arms.mainMeleeWeaponsGrabbedManager = carries;
        // The right hand and the shield hand share one mount point, so "on the arm" means the same
        // parent for a sword and a shield.
        arms.rightHandMountPoint = arm.Transform;
        arms.shieldLeftHandMountPoint = arm.Transform;
        arms.shieldBackMountPoint = back.Transform;
        arms.grabbedWeaponInfoList.Add(kind);
        carries.mainGrabObjects = hands;
        carries.mainGrabbedObjectMeleeAttackSystem = arms;
        carries.playerGameObject = body;
        // Lets the components start before a test takes its first snapshot; values set on starting
        // would otherwise look like changes made by the weapon.
        Run(.1f);
    }

    /// <summary>
    /// Builds a weapon that lies in the scene and isn't held yet. Its tag "box" has to be among the
    /// tags the hands may grab, and its blade's collider starts switched off, which is the state
    /// expected again once the weapon has left the hand.
    /// </summary>
    static grabPhysicalObjectMeleeAttackSystem Weapon(string name)
    {
        grabPhysicalObjectSystem carried = new() { useMeleeAttackSystem = true, IKSystemEnabled = false };
        // This mask of 1 is the blade's own; the test of what a weapon may hurt expects it back
        // after a drop.
        hitCombat edge = new() { layerMask = 1 };
        grabPhysicalObjectMeleeAttackSystem weapon = new()
        {
            weaponName = name, weaponInfoName = "Sword", canUseBlock = true, blockDamageProtectionAmount = .5f, mainHitCombat = edge,
            mainGrabPhysicalObjectSystem = carried
        };
        // The two components need each other, so the link back can be set only after both exist.
        carried.mainGrabPhysicalObjectMeleeAttackSystem = weapon;
        weapon.weaponMesh = new("Blade");
        carried.rightHandPosition = weapon.weaponMesh.Transform;
        return Add(new SceneObject(name)
        {
            Tag = "box",
            Parts = [new Body(), carried, weapon, weapon.weaponMesh, new SceneObject("Edge") { edge, new BoxCollider { IsTrigger = true, Enabled = false } }]
        }).Get<grabPhysicalObjectMeleeAttackSystem>();
    }

    /// <summary>
    /// The name is registered with the manager before the grab, so that the weapon can be stored
    /// under it. The assertion at the end keeps a failed grab from letting a later check pass for
    /// the wrong reason.
    /// </summary>
    grabPhysicalObjectMeleeAttackSystem Take(string name = "Sword")
    {
        carries.meleeWeaponPrefabInfoList.Add(new() { Name = name });
        var weapon = Weapon(name);
        hands.grabPhysicalObjectExternally(weapon.SceneObject);
        Run(.3f);
        Assert.True(arms.carryingObject && hands.objectHeld == weapon.SceneObject);
        return weapon;
    }

    /// <summary>
    /// The tuple is boxed, and Assert.Equal then compares it value by value. It holds whether there
    /// is a current weapon, not which one, and even the time of the last draw, so that has to go
    /// back to its earlier value too.
    /// </summary>
    object State() => (legs.playerUsingMeleeWeapons, legs.currentIdleID, legs.currentCrouchID, legs.playerStatusID, legs.currentStrafeID,
        legs.lookAlwaysInCameraDirection, legs.sprintEnabled,
        legs.currentShieldActive, hands.grabObjectsInputPaused, life.blockDamageActive, arms.carryingObject, arms.blockActive, arms.currentMeleeWeapon == null,
        arms.lastTimeDrawMeleeWeapon, carries.carryingObject, arms.getCurrentMeleeWeaponName());

    [Theory, InlineData("dropped"), InlineData("put away"), InlineData("destroyed"), InlineData("dead")]
    public void However_a_weapon_leaves_the_hand_its_carrier_is_as_before(string how)
    {
        // Taken before the sword and before the flag below is set. The flag is no part of the
        // snapshot and may stay on.
        var before = State();
        arms.disableGrabObjectsInputWhenCarryingMeleeWeapon = true;
        var sword = Take();
        // The weapon leaves in the middle of a block and while a timed pause of .2 seconds runs,
        // so both have to end along with it, not just the stance.
        arms.inputActivateBlock();
        arms.disableBlockInputPausedStateWithDuration(.2f);
        // The first four numbers are the idle, crouch, movement and strafe IDs from kind, which
        // proves that the stance really changed. Without this the final comparison would also pass
        // if the weapon had never done anything.
        Assert.Equal((3, 4, 5, 6, true, false),
            ((int)legs.currentIdleID, legs.currentCrouchID, legs.playerStatusID, legs.currentStrafeID, legs.lookAlwaysInCameraDirection, legs.sprintEnabled));
        Assert.True(life.blockDamageActive && hands.grabObjectsInputDisabled);

        if (how == "dropped") arms.dropMeleeWeaponsExternally();
        else if (how == "put away") carries.checkToKeepWeapon();
        else if (how == "destroyed") sword.SceneObject.Destroy();
        else hands.checkToDropObjectOnDeath();
        // Longer than the pause of .2 seconds, so a timer that outlives the weapon would have run
        // out by now and shown its effect in the snapshot.
        Run(.6f);
        Assert.Equal(before, State());
        Assert.False(hands.grabObjectsInputDisabled || arms.blockInputPaused);
        // The sword is gone in this case, so there is nothing left on it to ask about.
        if (how == "destroyed") return;

        // Putting away is the one way out of the four that leaves the weapon in the store; dropped
        // or lost through death, it must be off the list.
        Assert.Equal(how == "put away", carries.isWeaponInGrabbedInfoList("Sword"));
        Assert.False(sword.isWeaponCarriedByCharacter() || sword.mainHitCombat.mainCollider.Enabled);
    }

    [Fact]
    public void A_block_takes_its_share_of_a_blow_and_ends_with_the_button()
    {
        Take();
        // A blow of 20 that goes straight to the health, without an attacker.
        void Hit() => applyDamage.checkHealth(null, arms.SceneObject, 20, Vector3.UnitZ, Vector3.UnitZ, null, false, false, false, false, true, false, -1, -1);

        arms.inputActivateBlock();
        Hit();
        // The sword's protection of .5 halves the blow: 100 - 20 x .5 = 90. The 10 health that
        // kind gives for a block isn't added by the blow itself, or this would not be 90.
        Assert.Equal(90, life.healthAmount);
        // With a factor of 4 the protection would be .5 x 4 = 2, more than the whole blow. The
        // health must then stay at 90 and not rise through negative damage. The block is already
        // up, so checkIfBlockActive is called before the next blow.
        arms.setGeneralBlockProtectionMultiplierValue(4);
        arms.checkIfBlockActive();
        Hit();
        Assert.Equal(90, life.healthAmount);
        // This call is what pays out healthAmountFromBlocks: 90 + 10 = 100.
        arms.checkOnAttackBlocked();
        Assert.Equal(100, life.healthAmount);

        arms.inputDeactivateBlock();
        Hit();
        // With the button up the whole 20 counts again: 100 - 20 = 80.
        Assert.Equal(80, life.healthAmount);

        // let go while it waits to go on
        arms.disableBlockInputPausedStateWithDuration(.2f);
        // Marks the block as one to take up again when the wait of .2 seconds ends. The run of .1
        // stops halfway, so the release arrives while the wait still lasts and has to cancel the
        // return.
        arms.blockActivePreviously = true;
        Run(.1f);
        arms.inputDeactivateBlock();
        Run(1);
        Assert.False(arms.blockActive);
        arms.disableBlockInputPausedStateWithDuration(.2f);
        // The same wait without a release. The block comes back by itself, which shows that the
        // release made the difference above.
        arms.blockActivePreviously = true;
        Run(1);
        Assert.True(arms.blockActive);
    }

    [Fact]
    public void Whoever_catches_a_blow_feels_it_and_is_heard_to()
    {
        // Stands at x = 20, well away from the character of the constructor. Its top is at -.5 +
        // .5 = 0, where the player is placed.
        Add(new("Floor") { Position = new(20, -.5f, 0), Parts = [new BoxCollider { Size = new(9, 1, 9) }] });
        var player = PlayerTemplate.Make(fromBehind: true, capabilities: [new Carrying(), new CloseCombat()]);
        player.Transform.Position = new(20, 0, 0);
        var ben = player.GetBelow<playerComponentsManager>();
        // The weapons are given before the player enters the scene.
        var carried = MeleeArming.Give(ben);
        Add(player);
        Run(.5f);
        var (fights, surface) = (ben.mainGrabbedObjectMeleeAttackSystem, ben.Get<meleeAttackSurfaceInfo>());
        int turned = 0;
        (fights.useEventOnAttackBlockedPerfectly, fights.getHealthFromPerfectBlocksActive) = (true, false);
        fights.eventOnAttackBlockedPerfectly.AddListener(() => turned++);
        // Every weapon gives 5 health for a block, while health from perfect blocks is off, so a
        // perfect block has to show a loss of exactly nothing.
        fights.grabbedWeaponInfoList.ForEach(info => (info.getHealthFromBlocks, info.healthAmountFromBlocks) = (true, 5));
        carried.enableOrDisableMeleeWeaponsGrabbedManager(true);
        carried.checkMeleeWeaponToUse(MeleeArms.Sledgehammer.Thing.Name, false);
        Run(2);
        // Returns the net loss, health before less health after, so anything a block gives back
        // lowers the result. The blow comes from one unit in front of him, on the side he guards.
        float Loses()
        {
            float before = ben.mainHealth.healthAmount;
            applyDamage.checkHealth(null, ben.SceneObject, 20, Vector3.UnitZ, ben.Transform.Position + ben.Transform.Forward, null, false, false, false,
                false, true, false, -1, -1);
            return before - ben.mainHealth.healthAmount;
        }

        // Half of the health is missing, so health given back can't be hidden by the upper limit.
        ben.mainHealth.healthAmount = 50;
        fights.inputActivateBlock();
        Run(.1f);
        // The tuple is evaluated from left to right: the surface is read before the blow and the
        // counter after it. The blow falls .1 seconds into the block, which is early enough to
        // count as perfect, so it costs nothing and raises the counter to 1.
        Assert.Equal(("Wood", 0, 1), (surface.surfaceName, MathF.Round(Loses()), turned));
        Run(1);
        fights.checkIfBlockActive();
        Run(1);
        // Two seconds into the block the same blow isn't perfect any more: it costs 3 net and the
        // counter stays at 1.
        Assert.Equal((3, 1), (MathF.Round(Loses()), turned));
        fights.inputDeactivateBlock();
        // While he blocks he sounds like the weapon's wood; letting go has to give him back his
        // own surface.
        Assert.Equal("Flesh", surface.surfaceName);
    }

    [Fact]
    public void A_shield_is_on_the_arm_beside_a_weapon_and_on_the_back_without_one()
    {
        // The protection of .8 differs from the sword's .5, so the block below shows whose value
        // is used.
        carries.shieldPrefabInfoList.Add(
            new() { Name = "Shield", shieldPrefab = new("Shield") { new meleeShieldObjectSystem { blockDamageProtectionAmount = .8f } } });
        carries.equipShield("Shield");
        var shield = arms.currentShieldGameObject.Transform;
        // Equipped without a weapon, the shield hangs on the back and the controller's shield
        // value is 0. It goes to 1 beside a weapon and to 2 while blocking.
        Assert.Equal((back.Transform, 0), (shield.Parent, legs.currentShieldActive));

        Take();
        Assert.Equal((arm.Transform, 1), (shield.Parent, legs.currentShieldActive));
        arms.inputActivateBlock();
        // The shield's .8 stands in the health component in place of the sword's .5.
        Assert.Equal((2, .8f), (legs.currentShieldActive, life.blockDamageProtectionAmount));
        carries.checkToKeepWeapon();
        // Checked without running the scene, so the shield has to change its place and the block
        // has to end within the call.
        Assert.Equal((back.Transform, 0, false), (shield.Parent, legs.currentShieldActive, life.blockDamageActive));

        // who has only a shield holds it with a weapon that can't be seen
        arms.shieldCanBeUsedWithoutMeleeWeapon = true;
        // The flag marks these settings as belonging to a weapon that is there only for the
        // shield's sake. Weapon always writes "Sword" as the info name, which is why it is
        // replaced below.
        arms.grabbedWeaponInfoList.Add(new() { Name = "Nothing", weaponCanUseShield = true, isEmptyWeaponToUseOnlyShield = true });
        var nothing = Weapon("Nothing");
        nothing.weaponInfoName = "Nothing";
        carries.meleeWeaponPrefabInfoList.Add(new() { Name = "Nothing", weaponPrefab = nothing.SceneObject });
        // No weapon is in the hand at this point, so drawing the shield has to fetch "Nothing" by
        // itself.
        carries.toggleDrawOrSheatheShield("Shield");
        Run(.3f);
        Assert.Equal((arm.Transform, 1, "Nothing"), (shield.Parent, legs.currentShieldActive, arms.getCurrentMeleeWeaponName()));
        carries.unequipeShield("Shield");
        Run(.3f);
        // Taking the shield off must also take away the invisible weapon, or the character would
        // go on carrying something nobody sees, with the grab input paused.
        Assert.False(arms.carryingObject || arms.shieldActive || hands.grabObjectsInputPaused || shield.SceneObject.Active);
    }

    [Fact]
    public void What_a_weapon_may_hurt_depends_on_who_holds_it()
    {
        (arms.useCustomLayerToDetectSurfaces, arms.customLayerToDetectSurfaces) = (true, 1 << 5);
        var sword = Take();
        var (edge, ada) = (sword.mainHitCombat, arms.Get<CapsuleCollider>());
        // While held, the blade uses its holder's mask, bit 5 alone, in place of its own mask of
        // 1. Dropping it restores the 1.
        Assert.Equal(1 << 5, edge.layerMask);
        // The holder's own collider is ignored, so a swing can't strike the one who makes it.
        Assert.Contains(ada, edge.mainCollider.Ignored);
        arms.dropMeleeWeaponsExternally();
        Assert.Equal(1, edge.layerMask);
        // A new owner replaces the old one: Ada's collider must leave the ignored list, or she
        // could never be hurt by a weapon that was once hers.
        edge.getOwner(new SceneObject("Ben") { new CapsuleCollider() });
        Assert.DoesNotContain(ada, edge.mainCollider.Ignored);
    }

    [Fact]
    public void A_weapon_whose_drawing_is_interrupted_is_seen_in_the_hand_and_one_put_away_is_not()
    {
        var sword = Take();
        // Set only after the sword has been taken, so the grab in Take runs without an animation.
        sword.useDrawKeepWeaponAnimation = true;
        (sword.drawWeaponActionName, sword.keepWeaponActionName) = ("Draw", "Keep");
        arms.activateStartDrawAnimation();
        Assert.False(sword.weaponMesh.Active);
        Run(.1f);
        // Nothing has reported the end of the drawing here, yet the hidden blade has to appear
        // again after a short time.
        Assert.True(sword.weaponMesh.Active);

        carries.checkToKeepWeapon();
        // Puts the stored weapon back into the hand to be seen while it is put away. After .1
        // seconds it has to vanish without any call that ends the animation.
        arms.placeLastWeaponOnCharacterHand();
        Assert.True(sword.SceneObject.Active && sword.Transform.Parent == arm.Transform);
        Run(.1f);
        Assert.False(sword.SceneObject.Active);

        // drawn again while it still goes
        carries.checkIfDrawWeapon();
        // The end of putting away arrives after the weapon has been drawn again. It is out of date
        // by then and mustn't hide the weapon.
        arms.activateEndKeepAnimation();
        Run(.3f);
        Assert.True(sword.SceneObject.Active && sword.weaponMesh.Active && arms.carryingObject);

        arms.activateStartDrawAnimation();
        arms.dropMeleeWeaponsExternally();
        // Checked at once: a drop during the drawing has to show the blade itself, since nobody
        // holds the weapon any longer to finish the drawing.
        Assert.True(sword.weaponMesh.Active);
    }

    /// <summary>
    /// The two delays lie on either side of the limit: .4 seconds after the end of an attack a
    /// parry still counts, .6 seconds after it doesn't.
    /// </summary>
    [Theory, InlineData(.4f, 1), InlineData(.6f, 0)]
    public void A_blow_can_be_parried_until_shortly_after_its_end(float later, int parried)
    {
        Take();
        int told = 0;
        arms.useEventToActivateParryStateIfAttackInProcess = true;
        arms.eventToActivateParryStateIfAttackInProcess.AddListener(() => told++);
        arms.checkIfActivateParryStateIfAttackInProcess();
        // No attack has ended yet, so the event must stay silent although its use is enabled.
        Assert.Equal(0, told);
        // Written directly in place of a real attack; the delay is counted from here.
        arms.lastTimeAttackComplete = Time.Now;
        Run(later);
        arms.checkIfActivateParryStateIfAttackInProcess();
        Assert.Equal(parried, told);
    }

    [Fact]
    public void Hands_take_hold_of_the_grip_once_the_weapon_is_at_rest_and_let_go_when_they_are_needed()
    {
        Animator animator = new() { Skeleton = Skeleton.Human };
        IKSystem limbs = new() { animator = animator, playerControllerManager = legs };
        // Index 0 is the right hand and index 1 the left, and Weights reads them in that order.
        handsOnMeleeWeaponIKSystem grips = new()
        {
            animator = animator, IKManager = limbs, playerControllerManager = legs, mainMeleeWeaponsGrabbedManager = carries,
            handInfoList = [new() { isRightHand = true, IKGoal = LimbGoal.RightHand, targetToFollow = arm.Transform },
                new() { IKGoal = LimbGoal.LeftHand, targetToFollow = back.Transform }],
        };
        Add(new SceneObject("Body") { animator, limbs, grips });
        (float, float) Weights() => (grips.handInfoList[0].currentIKWeight, grips.handInfoList[1].currentIKWeight);

        // The left hand is left out, so its weight has to stay 0 throughout.
        grips.enableOnlyRightHand();
        limbs.setTemporalOnAnimatorIKComponentActive(grips);
        Run(.25f);
        // After .25 seconds the grip hasn't begun; by .55 seconds in all the right hand has it
        // fully. Both checks are needed to tell a delay from a slow start.
        Assert.Equal((0, 0), Weights());
        Run(.3f);
        Assert.Equal((1, 0), Weights());
        arms.aimingBowActive = true;
        Run(.1f);
        // Aiming a bow lets go gradually: after .1 seconds the weight has fallen from 1 but is
        // still at least .5.
        Assert.InRange(Weights().Item1, .5f, .9f);
        legs.swimModeActive = true;
        Run(.02f);
        // Swimming lets go at once. At the pace seen just before, .02 seconds would not be enough
        // to reach 0.
        Assert.Equal((0, 0), Weights());
    }
}
