/*
 * Equips a character with the components to take, hold, wear and swing the weapons of MeleeArms,
 * and a shield. Somebody of the AI goes through GiveHands first, because Give reads the
 * character's grabObjects and its camera transform. Give then sets up the attack system with its
 * mounts and kinds of hold, fills the manager with prefabs, and lets the Armed classes and
 * FlyingCuts add their share. Last it ties each blow that lands to the body's Stillness, which
 * therefore has to be on the body beforehand.
 */
namespace HollowHunt;

/// <summary>Gives characters what it takes to carry weapons to strike with, and a shield.</summary>
public static class MeleeArming
{
    /// <summary>The place of a shield that isn't used, seen from the chest.</summary>
    internal static SceneObject OnBack() =>
        new("On the back") { Position = new Vector3(0, 1.27f, -.2f) - Skeleton.Human.Position(Bone.UpperChest), Angles = new(0, 180, 0) };

    /// <summary>Hands for somebody of the AI, who needs no view to take things.</summary>
    public static void GiveHands(playerComponentsManager character)
    {
        // The body's own transform stands in for the camera, and Give passes it on to the attack
        // system. The tag is the one that MeleeArm.Make puts on its weapons.
        var body = character.SceneObject;
        character.Add(new grabObjects
        {
            usedByAI = true, grabObjectsEnabled = true, ableToGrabTags = [Carryable.Tag], grabbedObjectTag = "Untagged", grabbedObjectLayer = "Carried",
            mainCollider = body.Get<Collider>(), mainCameraTransform = body.Transform,
        });
        character.Introduce(body);
    }

    /// <param name="character">With hands that can take things.</param>
    /// <param name="template">Of which his weapons are made, if not of the usual ones.</param>
    public static meleeWeaponsGrabbedManager Give(playerComponentsManager character, Func<MeleeArm, SceneObject> template = null)
    {
        // The template is called once for each entry of MeleeArms.All, and what it returns serves
        // as that weapon's prefab.
        template ??= static arm => arm.Make();
        var body = character.SceneObject;
        var legs = character.mainPlayerController;
        var hands = character.mainGrabObjects;
        Transform Of(Bone bone) => body.Transform.FindBelow(Skeleton.NameOf(bone));

        // whoever has a bow has this already
        var fights = character.mainGrabbedObjectMeleeAttackSystem;
        // An attack system that is already there is kept and set up anew, so that the character
        // doesn't end up with two.
        if (fights == null) fights = character.Add(new grabbedObjectMeleeAttackSystem());
        fights.playerControllerGameObject = body;
        (fights.useAttackTypes, fights.playerOnGroundToActivateAttack) = (true, false);
        fights.mainCameraTransform = hands.mainCameraTransform;
        fights.mainAnimator = body.Get<Animator>();
        fights.mainAudioSource = body.Get<SoundSource>();
        fights.rightHandMountPoint = Mount(Bone.RightHand);
        fights.leftHandMountPoint = Mount(Bone.LeftHand);
        fights.shieldCanBeUsedWithoutMeleeWeapon = true;
        // Weapons find their entry by Name, which has to equal their weaponInfoName. Only the
        // kinds that leave the left hand free may go with a shield: a pair has its second knife
        // there, and long weapons are held with both hands.
        fights.grabbedWeaponInfoList =
        [
            new() { Name = MeleeArm.OneHand, setNewMovementID = true, movementIDUsed = Holds.Blade, weaponCanUseShield = true },
            new() { Name = MeleeArm.Pair, setNewMovementID = true, movementIDUsed = Holds.Blade },
            new() { Name = MeleeArm.BothHands, setNewMovementID = true, movementIDUsed = Holds.LongBlade },
            new() { Name = MeleeArm.Spear, setNewMovementID = true, movementIDUsed = Holds.LongBlade },
            new() { Name = MeleeArm.Sabre, setNewMovementID = true, movementIDUsed = Holds.Blade, weaponCanUseShield = true },
            new() { Name = MeleeArms.Nothing, weaponCanUseShield = true, isEmptyWeaponToUseOnlyShield = true },
        ];
        // The mounts are shared with the weapons, since each call of Mount would hang another
        // object below the hand.
        fights.shieldRightHandMountPoint = fights.rightHandMountPoint;
        fights.shieldLeftHandMountPoint = fights.leftHandMountPoint;
        fights.shieldBackMountPoint = Of(Bone.UpperChest);

        SceneObject onArm = MeleeArm.Held("On the arm", Shield.Thing.LeftHand.Value), onBack = OnBack();
        // The index of each prefab is its place in MeleeArms.All, and the empty hand follows after
        // the last: with six arms they have 0 to 5 and it has 6.
        var carries = character.Add(new meleeWeaponsGrabbedManager
        {
            playerGameObject = body, storeEachGrabbedWeapon = true,
            meleeWeaponPrefabInfoList = [.. MeleeArms.All.Select((arm,
                i) => new meleeWeaponsGrabbedManager.meleeWeaponPrefabInfo { Name = arm.Thing.Name, weaponPrefab = template(arm), weaponPrefabIndex = i }),
                new() { Name = MeleeArms.Nothing, weaponPrefab = MeleeArms.EmptyHand(), weaponPrefabIndex = MeleeArms.All.Length }],
            shieldPrefabInfoList =
            [
                new()
                {
                    Name = Shield.Thing.Name, shieldPrefab = MeleeArms.Shield(), shieldHandMountPointTransformReference = onArm.Transform,
                    shieldBackMountPointTransformReference = onBack.Transform, equipShieldWhenPickedIfNotShieldEquippedPrevioulsy = true,
                },
            ],
        });
        // Only who has a camera of his own can change between the views; for others there is
        // nothing to listen to.
        if (character.mainPlayerCamera is { } view)
        {
            view.useEventOnFBAViewChange = true;
            view.eventOnEnableFBA.Add(carries.setFullBodyAwarenessActiveState, true);
            view.eventOnDisableFBA.Add(carries.setFullBodyAwarenessActiveState, false);
        }
        // Needs the right hand's mount and the manager, so it can't run before both are set.
        HoldWithBoth();
        ArmedBlows.Teach(body);
        ArmedGuard.Teach(character);
        ArmedThrow.Teach(character);
        FlyingCuts.Teach(character);
        // without this nobody hears what they hit
        int most = MeleeArms.All.Max(arm => arm.Blows.mainMeleeWeaponInfo.mainAttackInfoList.Count);
        // Every kind gets an entry for each blow number up to that of the arm with the most blows.
        // If that arm had five, the numbers would be 0 to 4, also for kinds with fewer.
        foreach (var kind in fights.grabbedWeaponInfoList)
        {
            kind.useEventsOnDamageDetected = true;
            for (int i = 0; i < most; i++)
                kind.eventOnDamageInfoList.Add(new() { damageInfoID = i, eventOnDamageDetected = new() { body.Get<Stillness>().Begin } });
        }
        body.Add(onArm);
        body.Add(onBack);
        return carries;

        // what is long enough has the left hand on it as well, close below the other
        void HoldWithBoth()
        {
            const float below = .13f;
            var grip = Spear.Thing.LeftHand.Value with { Palm = new(0, -below, 0) };
            // The shaft lies below the right hand's mount just as a held spear would, and the
            // target for the left hand is its child, 13 cm down from the spear's origin. The
            // spear's grips serve for the other long weapons too, because the target belongs to
            // the mount and not to the weapon.
            SceneObject shaft = MeleeArm.Held("Held with both hands", Spear.Thing.RightHand.Value),
                other = new("Left hand") { Position = grip.Wrist, Angles = grip.Turn.Angles };
            shaft.Add(other);
            fights.rightHandMountPoint.SceneObject.Add(shaft);
            handsOnMeleeWeaponIKSystem holds = new()
            {
                animator = fights.mainAnimator,
                // it goes along with a weapon in the right hand
                handInfoList = [new() { Name = other.Name, isRightHand = true, IKGoal = LimbGoal.LeftHand, targetToFollow = other.Transform }],
            };
            (carries.useIKOnHands, carries.handsOnMeleeWeaponIKSystem) = (true, holds);
            body.Add(holds);
        }

        Transform Mount(Bone hand)
        {
            // Poses from MeleeArm.Held count from this turned mount, not from the bare bone; it
            // only turns and stays at the bone's own point.
            SceneObject mount = new("Grip") { Angles = Arming.HandFrame(hand).Angles };
            Of(hand).SceneObject.Add(mount);
            return mount.Transform;
        }
    }
}
