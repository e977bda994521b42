namespace HollowHunt;

/// <summary>Gives characters what it takes to carry guns.</summary>
public static class Arming
{
    /// <summary>The weapons hang on the chest, and the hands have places to hold them.</summary>
    /// <param name="character">With its animator and its bones.</param>
    public static playerWeaponsManager Give(SceneObject character, IKSystem limbs, params Firearm[] arms)
    {
        Transform Of(Bone bone) => character.Transform.FindBelow(Skeleton.NameOf(bone));

        SceneObject weapons = new("Weapons") { Position = -Skeleton.Human.Position(Bone.UpperChest) },
            place = new("Place of the weapons") { Position = weapons.Transform.LocalPosition };
        Of(Bone.UpperChest).SceneObject.Add(weapons);
        Of(Bone.UpperChest).SceneObject.Add(place);
        var (right, left) = (Mount(Bone.RightHand), Mount(Bone.LeftHand));
        playerWeaponsManager manager = new()
        {
            playerManager = character.Get<playerController>(), IKManager = limbs, mainCollider = character.Get<Collider>(),
            targetToDamageLayer = Firearm.Targets, targetForScorchLayer = GameLayers.Ground,
            weaponsParent = weapons.Transform, thirdPersonParent = Of(Bone.UpperChest), weaponsTransformInThirdPerson = place.Transform,
            rightHandTransform = right, leftHandTransform = left, rightHandMountPoint = right, leftHandMountPoint = left,
        };
        limbs.weaponsManager = manager;
        // guns change within a second
        limbs.handsLateBy = .15f;
        character.Add(manager);
        foreach (var arm in arms)
        {
            var weapon = arm.Make().Get<IKWeaponSystem>();
            weapon.weaponsManager = manager;
            weapon.player = character;
            weapon.weaponEnabled = true;
            weapon.setHandTransform(manager.rightHandTransform, manager.leftHandTransform, manager.rightHandMountPoint, manager.leftHandMountPoint);
            weapon.weaponSystemManager.weaponSettings.weaponParent = Of(weapon.weaponSystemManager.weaponParentBone);
            weapons.Add(weapon.SceneObject);
            manager.weaponsList.Add(weapon);
            Attachments.Give(weapon, arm.Thing);
            if (Drawing.Painter != null) Hang(arm, weapon);
        }
        return manager;

        void Hang(Firearm arm, IKWeaponSystem weapon)
        {
            var (kept, bone) = (arm.Carriage.Kept, arm.Carriage.Wearer);
            var worn = arm.Carriage.SharedPlace != null ? Of(bone).Find("Sling") is null ? Leather.Sling(Skeleton.Human.Position(bone)) : null
                : arm.Thing.Solid[0].Max.Z < .2f && !weapon.weaponSystemManager.weaponSettings.weaponWithAbility
                    ? Leather.Holster(arm.Thing, kept.Grip - Skeleton.Human.Position(bone), kept.Turn) : null;
            if (worn == null) return;

            WornWith follows = new() { weapon = weapon, endsAt = arm.Carriage.SharedPlace != null ? Of(Bone.Hips) : null };
            worn.Add(follows);
            character.Get<playerController>()?.characterMeshesListToDisableOnEvent.Add(follows.Show);
            Of(bone).SceneObject.Add(worn);
        }

        Transform Mount(Bone hand)
        {
            SceneObject mount = new("Mount") { Angles = HandFrame(hand).Angles };
            Of(hand).SceneObject.Add(mount);
            return mount.Transform;
        }
    }

    /// <summary>Z runs along the fingers, Y up from the back of the hand, which rests 45° down.</summary>
    internal static Quaternion HandFrame(Bone hand)
    {
        int side = hand == Bone.RightHand ? 1 : -1;
        return Quaternion.Look(new(side, -1, 0), new(side, 1, 0));
    }
}

/// <summary>Is seen on whoever has the weapon that belongs there.</summary>
public class WornWith : Behaviour
{
    public IKWeaponSystem weapon;
    /// <summary>Of what reaches from one bone to another: it turns half as far as they do.</summary>
    public Transform endsAt;

    /// <summary>With the rest of its bearer, who may be out of sight.</summary>
    public void Show(bool state) => Get<MeshRenderer>().Enabled = state && wasWorn;

    protected override void OnAfterFrame()
    {
        if (endsAt != null) Transform.Rotation = Quaternion.Slerp(Transform.Parent.Rotation, endsAt.Rotation, .5f);
    }

    bool wasWorn = true;

    protected override void OnFrame()
    {
        bool isWorn = weapon.weaponEnabled && !weapon.weaponsManager.editingWeaponAttachments;
        // others hide it with the rest of its bearer
        if (isWorn != wasWorn) Get<MeshRenderer>().Enabled = wasWorn = isWorn;
    }
}
