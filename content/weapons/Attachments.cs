/*
 * Fits guns with places for the parts that players find, and moves those parts from the bag to the
 * gun. Give walks the list of spots and, for each mount that the model has, builds a place with
 * the things that fit it; Fit turns a thing into a switched-off model, with events that change the
 * gun when it is put on and change it back when it is taken off. In play, LayOut draws on the bag
 * and says whether there is anything to choose. InPlaceOf and LongerBarrel hang on a part and act
 * through its being switched on and off.
 */
using static Qorvel.weaponAttachmentSystem;

namespace HollowHunt;

/// <summary>What players can put on their guns, and what it does there. A gun takes whatever it has a mount for.</summary>
static class Attachments
{
    /// <summary>
    /// A kind of mount, and where its choices stand beside the gun while somebody holds it up: from the middle of the
    /// picture, in halves of its height.
    /// </summary>
    sealed record Spot(string Mount, string Name, float Right, float Up);

    const float Above = .67f, Below = -.64f;

    /// <summary>
    /// Mount must match the key in a gun's Mounts and the Fits of a thing letter for letter; Name
    /// is only what is shown. The order here is the order of the places on the gun.
    /// </summary>
    static readonly Spot[] spots =
    [
        new("Muzzle", "Muzzle", -1.22f, Above), new("Side", "Side rail", -.54f, Above), new("Sight", "Sight", .27f, Above),
        new("Rail", "Lower rail", -.86f, Below), new("Magazine", "Magazine", .04f, Below),
    ];

    /// <summary>All that can be found, bought and fitted.</summary>
    public static IEnumerable<Thing> All => Things.All.Where(static thing => thing.Fits != null && thing != Rifle.Magazine);

    public static bool AnyFits(Thing gun) => All.Any(thing => gun.Mounts.ContainsKey(thing.Fits));

    /// <summary>Whoever has a bag must find them first.</summary>
    public static void TakeAway(IKWeaponSystem weapon)
    {
        foreach (var place in weapon.getWeaponAttachmentSystem()?.attachmentInfoList ?? [])
            foreach (var one in place.attachmentPlaceInfoList) one.attachmentEnabled = false;
    }

    /// <summary>Takes out of a player's bag what he has found for his gun, and tells him if there is nothing for it.</summary>
    /// <returns>False if he has nothing to choose from.</returns>
    public static bool LayOut(playerWeaponsManager weapons)
    {
        // While he is editing, or with no gun in hand, nothing is taken from the bag and nothing
        // refused.
        if (weapons.editingWeaponAttachments || !weapons.isPlayerCarringWeapon()) return true;

        IKWeaponSystem[] held = weapons.usingDualWeapon ? [weapons.currentRightIKWeapon, weapons.currentLeftIkWeapon] : [weapons.currentIKWeapon];
        var places = held.SelectMany(static gun => gun?.getWeaponAttachmentSystem()?.attachmentInfoList ?? []).ToList();
        // Has to come before the check below, so that what was just picked up counts as a choice.
        foreach (var gun in held) TakeFromBag(weapons, gun);
        if (places.Exists(static place => place.attachmentPlaceInfoList.Exists(static one => one.attachmentEnabled))) return true;

        weapons.usingDevicesManager?.checkShowObjectMessage(places.Count == 0 ? "Nothing fits on this one" : "You have no parts for it yet", 3);
        return false;
    }

    /// <summary>What he has found for it is put on, or lies ready beside it.</summary>
    static void TakeFromBag(playerWeaponsManager weapons, IKWeaponSystem gun)
    {
        if (gun == null || !weapons.storePickedWeaponsOnInventory || weapons.playerInventoryManager is not { } bag) return;

        // The order of the tests matters: pickupAttachment does something, so it comes last, and
        // the bag gives up a part only if it says yes. With two guns and one silencer, the right
        // gun is asked first; if it accepts, the left then finds 0 in the bag.
        foreach (var part in All)
            if (Firearm.Of(gun).Thing.Mounts.ContainsKey(part.Fits) && bag.getInventoryObjectAmountByName(part.Name) > 0 && gun.pickupAttachment(part.Name))
                bag.removeObjectAmountFromInventoryByName(part.Name, 1);
    }

    /// <param name="weapon">Of a character, who is told to it already.</param>
    public static void Give(IKWeaponSystem weapon, Thing gun)
    {
        var model = weapon.weaponSystemManager.weaponSettings.weaponMesh;
        weaponAttachmentSystem attachments = new()
        {
            useOffsetPanels = true, showCurrentAttachmentHoverInfo = true, disableHUDWhenEditingAttachments = true,
            thirdPersonCameraMovementSpeed = 3, UILinesScaleMultiplier = 1, startEditWeaponSound = gun.Sounds.Draw, stopEditWeaponSound = gun.Sounds.Keep,
            removeAttachmentSound = Rifle.Foregrip.Sounds.Use,
        };
        foreach (var spot in spots)
        {
            if (model.Get<ThingParts>().Mount(spot.Mount) is not { } mount) continue;

            Thing[] fitting = [.. All.Where(thing => thing.Fits == spot.Mount)];
            // The board stands beside the gun at the spot's place, and at half the distance when
            // there is a gun in each hand: Muzzle goes from -1.22 and .67 to -.61 and .335.
            attachmentPlace place = new()
            {
                Name = spot.Name, offsetAttachmentPointTransform = mount,
                offsetAttachmentPlaceTransform = Mark(model, Carriage.InPicture(gun, spot.Right, spot.Up)),
                dualWeaponOffsetAttachmentPlaceTransform = Mark(model, Carriage.InPicture(gun, spot.Right * .5f, spot.Up * .5f)),
                attachmentPlaceInfoList = [.. fitting.Select(thing => Fit(thing, weapon, model, mount))],
            };
            if (fitting.Length > 0) attachments.attachmentInfoList.Add(place);
        }
        // Stops before the gun's events and hand are touched, so a gun that nothing fits keeps
        // working as it did.
        if (attachments.attachmentInfoList.Count == 0) return;

        MakeRoomForHand(weapon, model);
        weapon.weaponGameObject.Add(attachments);
        weapon.setWeaponAttachmentSystem(attachments);

        var fires = weapon.weaponSystemManager.weaponSettings;
        // Each flag belongs to one of the event lists filled below. The secondary trigger goes
        // through the attachments, which pass it on to a part that has a use for it, such as the
        // grenade launcher.
        fires.useStartDrawAction = fires.useStopDrawAction = fires.useSecondaryActionOnDownPress = fires.useSecondaryActionOnUpPress = true;
        fires.startDrawAction.Add(attachments.checkAttachmentsOnDrawWeapon);
        fires.stopDrawAction.Add(attachments.checkAttachmentsOnKeepWeapon);
        fires.secondaryActionOnDownPress.Add(attachments.useEventOnPressDown);
        fires.secondaryActionOnUpPress.Add(attachments.useEventOnPressUp);
    }

    static Transform Mark(SceneObject parent, Vector3 place)
    {
        SceneObject mark = new("Place in the picture") { Position = place };
        parent.Add(mark);
        return mark.Transform;
    }

    static attachmentInfo Fit(Thing thing, IKWeaponSystem weapon, SceneObject model, Transform mount)
    {
        var part = thing.Make();
        // Off before anything is added to it: InPlaceOf and LongerBarrel act as soon as they are
        // enabled, and would change the gun before the part is chosen.
        part.Active = false;
        attachmentInfo one = new()
        {
            Name = thing.Name, attachmentGameObject = part, selectAttachmentSound = thing.Sounds.Use, useAttachmentHoverInfo = true,
            attachmentHoverInfo = thing.Description,
        };
        // a magazine moves with the one that it takes the place of
        var usual = thing.Fits == "Magazine" ? model.Transform.Piece("Magazine") : null;
        (usual ?? mount).SceneObject.Add(part);
        if (usual != null) part.Add(new InPlaceOf { Part = usual.SceneObject });

        // Read here and handed to events, so the weapon must know its manager before Give is
        // called.
        var manager = weapon.weaponsManager;
        if (thing == Rifle.Sight) LookThrough(one, weapon, manager, mount);
        else if (thing == Rifle.Telescope) part.Add(new Telescope { weapon = weapon });
        else if (thing == Rifle.Silencer)
        {
            var muzzle = model.Get<ThingParts>().Muzzle;
            // How far the silencer's front end lies beyond the muzzle, both measured from the
            // mount. A silencer ending .2 ahead of the mount, with the muzzle .03 ahead of it,
            // gives .17. Muzzle and mount need the same parent for this to hold.
            part.Add(new LongerBarrel { Muzzle = muzzle, By = thing.Solid[0].Max.Z - (muzzle.LocalPosition - mount.LocalPosition).Z });
            one.activateEvent.Add(manager.setSilencerState, true);
            one.deactivateEvent.Add(manager.setSilencerState, false);
        }
        else if (thing == Rifle.LargeMagazine)
        {
            one.activateEvent.Add(manager.setMagazineSize, 60);
            one.deactivateEvent.Add(manager.setOriginalMagazineSize);
        }
        else if (thing == Rifle.Foregrip)
        {
            one.activateEvent.Add(weapon.setWeaponHasRecoilState, false);
            one.deactivateEvent.Add(weapon.setWeaponHasRecoilState, true);
        }
        else if (thing == Rifle.Laser) Shine(one, part, weapon);
        else if (thing == Rifle.HiddenLaser) ShineUnseen(one, part, weapon);
        else if (thing == Rifle.GrenadeLauncher) Load(one, part, weapon);
        // Stands apart from the chain above, since a part of any kind may bring its own place for
        // the hand.
        if (thing.LeftHand != null) Hold(one, part, weapon, model);
        return one;
    }

    /// <summary>The eye goes up to the dot.</summary>
    static void LookThrough(attachmentInfo one, IKWeaponSystem weapon, playerWeaponsManager manager, Transform mount)
    {
        const float dot = .0295f;
        var info = weapon.thirdPersonWeaponInfo;
        // Height is the offset that brings the dot level with the eye, lower the change from the
        // usual aim. With a mount at .06, no parent offset and a usual offset of -.05, height is
        // -.06 - .0295 = -.0895 and lower is -.0395. The recoil offset moves by as much, so the
        // kick keeps its size.
        float height = -mount.LocalPosition.Y - dot - manager.fullBodyAwarenessWeaponsParentOffsetPosition.Y, lower = height - info.FBAAimPositionOffset.Y;
        info.FBAAimInfoList.Add(new()
        {
            Name = one.Name, FBAAimPositionOffset = info.FBAAimPositionOffset + new Vector3(0, lower, 0), FBAAimRotationOffset = info.FBAAimRotationOffset,
            FBAAimRecoilPositionOffset = info.FBAAimRecoilPositionOffset + new Vector3(0, lower, 0),
            FBAAimRecoilRotationOffset = info.FBAAimRecoilRotationOffset,
        });
        // Refers to the entry above by its name, so the two must be the same.
        one.activateEvent.Add(weapon.setNewFBAAimInfo, one.Name);
        one.activateEvent.Add(manager.setUsingSightState, true);
        one.deactivateEvent.Add(weapon.setRegularFBAAimInfo);
        one.deactivateEvent.Add(manager.setUsingSightState, false);
    }

    static void Shine(attachmentInfo one, SceneObject part, IKWeaponSystem weapon)
    {
        Material light = new(Shader.Unlit) { Color = Color.Black, Glow = new(5, .25f, .15f) };
        Material beam = new(Shader.Glowing) { Color = new(1, .12f, .08f, .35f) };
        SceneObject dot = new("Laser dot")
        {
            new MeshRenderer
            {
                Mesh = new MeshBuilder().Cylinder(new(0, 0, -.001f), new(0, 0, .001f), .013f, .013f, 14).Build("Laser dot"),
                Material = light, CastsShadows = false
            },
            new SceneObject("Glow") { Position = new(0, 0, .05f), Parts = [new Light { Color = new(1, .08f, .05f), Intensity = .6f, Range = .45f }] },
        };
        dot.Active = false;
        var laser = LaserOn(one, weapon);
        laser.laserDot = dot;
        // Hung at the front of the part, so beam, laser and dot are switched off along with it.
        part.Get<ThingParts>().Muzzle.SceneObject
            .Add(new SceneObject("Beam") { new LineRenderer { Material = beam, StartWidth = .0016f, EndWidth = .0016f }, laser, dot });
    }

    /// <summary>No beam, and no dot but on the screen of whoever aims.</summary>
    static void ShineUnseen(attachmentInfo one, SceneObject part, IKWeaponSystem weapon)
    {
        var laser = LaserOn(one, weapon);
        laser.useLaserDotIconOnScreen = true;
        part.Get<ThingParts>().Muzzle.SceneObject.Add(new SceneObject("Beam") { laser });
    }

    static laserAttachment LaserOn(attachmentInfo one, IKWeaponSystem weapon)
    {
        // Ground is a mask already, Hunters a layer's number, hence the shift for one and not the
        // other.
        laserAttachment laser = new()
        {
            layer = GameLayers.Ground | 1 << GameLayers.Hunters, useLaserDot = true,
            weaponsManager = weapon.weaponsManager, weaponManager = weapon.weaponSystemManager, IkWeaponManager = weapon,
        };
        one.onlyEnabledWhileCarrying = true;
        one.activateEvent.Add(laser.setLaserEnabledState, true);
        one.deactivateEvent.Add(laser.setLaserEnabledState, false);
        return laser;
    }

    /// <summary>A barrel of its own, below the first.</summary>
    static void Load(attachmentInfo one, SceneObject part, IKWeaponSystem weapon)
    {
        var thing = Rifle.GrenadeLauncher;
        // A second weaponSystem that is tied to the gun's own and shares its manager, but has its
        // own ammunition. It holds one grenade at a time, so it has to reload, for 1.8 seconds,
        // between shots.
        weaponSystem launcher = new()
        {
            IKWeaponManager = weapon, mainPlayerWeaponSystem = weapon.weaponSystemManager, weaponsManager = weapon.weaponsManager,
            weaponProjectile = Rounds.Grenade, layer = Firearm.Targets, outOfAmmo = thing.Sounds.Empty,
            weaponSettings = new()
            {
                Name = thing.Name, clipSize = 1, remainAmmo = 6, reloadTime = 1.8f, fireRate = .4f, projectilesPerShoot = 1,
                projectilePosition = [part.Get<ThingParts>().Muzzle], shootParticles = Effects.HeavyMuzzleFlash, launchProjectile = true,
                useParableSpeed = true, useRaycastCheckingOnRigidbody = true, useMaxDistanceWhenNoSurfaceFound = true, maxDistanceWhenNoSurfaceFound = 45,
                useDisableTimer = true, noImpactDisableTimer = 6, scorchRayCastDistance = 1, isExplosive = true, explosionRadius = 5,
                explosionDamage = 120, explosionForce = 9, pushCharacters = true, forceMode = ForceMode.Impulse, impactParticles = Effects.Explosion,
                impactSoundEffect = Impacts.Explosion, animation = "Fire", playAnimationBackward = false, useReloadAnimation = true,
                reloadAnimationName = "Reload", shootSoundEffect = HollowHunt.Launcher.Thing.Sounds.Use, reloadSoundEffect = thing.Sounds.Reload,
                useNoise = true, useNoiseDetection = true, noiseRadius = 50, noiseDetectionLayer = 1 << GameLayers.Hunters, noiseDecibels = 140,
                useNoiseMesh = false, weaponIconHUD = Photographs.Of(thing),
            },
        };
        part.Add(launcher);
        part.Add(new SoundSource { NearDistance = 4, FarDistance = 160 });
        // A press runs from the gun's secondary action, hooked up in Give, to the attachments and
        // from there to these two events.
        one.attachmentUseHUD = one.useEventOnPressDown = one.useEventOnPressUp = true;
        one.eventOnPressDown.Add(launcher.inputShootWeaponOnPressDown);
        one.eventOnPressUp.Add(launcher.inputShootWeaponOnPressUp);
    }

    /// <summary>The left hand takes hold of it.</summary>
    static void Hold(attachmentInfo one, SceneObject part, IKWeaponSystem weapon, SceneObject model)
    {
        var usual = model.Get<ThingParts>().LeftHand;
        // Where the part wants the hand, put in terms of the usual grip. The part must hang on its
        // mount by now, or its position would be wrong, so Fit calls this last.
        SceneObject grip = new($"Grip of {one.Name}") { Position = usual.ToLocalPoint(part.Get<ThingParts>().LeftHand.Position) };
        usual.SceneObject.Add(grip);
        one.useEventHandPosition = true;
        one.activateEventHandPosition.Add(weapon.setNewSecondPositionHandTransformThirdPerson, grip.Transform);
        one.activateEventHandPosition.Add(weapon.setUsingSecondPositionHandState, true);
        one.deactivateEventHandPosition.Add(weapon.setUsingSecondPositionHandState, false);
    }

    /// <summary>The left hand can leave its grip, and goes out of the picture while attachments are changed.</summary>
    static void MakeRoomForHand(IKWeaponSystem weapon, SceneObject model)
    {
        var info = weapon.thirdPersonWeaponInfo;
        // A gun that has no entry for the left hand is left as it is.
        if (info.handsInfo.Find(hand => hand.limb == LimbGoal.LeftHand) is not { } left) return;

        // The palm is a separate object so that it can be moved away from the grip and back
        // without disturbing the grip.
        SceneObject palm = new("Left palm"),
            below = new("Left hand meanwhile") { Position = new(-.2f, 1.02f, .26f), Angles = Quaternion.Look(new(.4f, -.5f, 1), new(-1, .2f, .3f)).Angles };
        model.Get<ThingParts>().LeftHand.SceneObject.Add(palm);
        weapon.SceneObject.Add(below);
        (left.position, left.wayPoints) = (palm.Transform, [palm.Transform]);
        info.hasAttachments = true;
        info.leftHandMesh = palm;
        // Read after the palm was hung on the grip; earlier it would have no parent.
        info.leftHandParent = palm.Transform.Parent;
        info.leftHandEditPosition = below.Transform;
    }
}

/// <summary>As long as it is there, a part of the gun isn't seen.</summary>
public class InPlaceOf : Behaviour
{
    public SceneObject Part;

    protected override void OnEnable() => Show(false);
    protected override void OnDisable() => Show(true);

    void Show(bool state)
    {
        // Hides the mesh and leaves the object on, because the part that replaces it hangs below
        // it and would vanish too.
        if (Part?.Get<MeshRenderer>() is { } shown) shown.Enabled = state;
    }
}

/// <summary>As long as it is there, shots leave the gun further ahead.</summary>
public class LongerBarrel : Behaviour
{
    public Transform Muzzle;
    public float By;

    /// <summary>
    /// OnDisable takes off just what this adds, so By and Muzzle must not change in between, or the
    /// muzzle stays displaced.
    /// </summary>
    protected override void OnEnable() => Muzzle.LocalPosition += new Vector3(0, 0, By);
    protected override void OnDisable() => Muzzle.LocalPosition -= new Vector3(0, 0, By);
}
