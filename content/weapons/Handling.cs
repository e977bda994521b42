namespace HollowHunt;

/// <summary>How a gun is felt by whoever holds it: where he sees it, how it hangs back as he turns, and how a shot throws it.</summary>
public sealed record Handling
{
    /// <summary>Metres that a shot throws it back, degrees that it lifts the muzzle, and seconds until it is still again.</summary>
    public float Back { get; init; }
    public float Lift { get; init; }
    public float Settles { get; init; }
    /// <summary>Degrees that a shot lifts the view, and turns it aside.</summary>
    public float Climbs { get; init; }
    public float Strays { get; init; }
    /// <summary>Degrees by which it throws the shoulder back, seen from outside.</summary>
    public float Shoves { get; init; }

    /// <summary>From between the eyes to the grip, X to the right, Y up, Z ahead: as it is carried.</summary>
    public Vector3 Carried { get; init; }
    /// <summary>How far ahead the grip is while one looks along the barrel.</summary>
    public float Aimed { get; init; }
    /// <summary>From the grip to the line along which one aims; just above everything else when null.</summary>
    public Vector3? Sights { get; init; }

    /// <summary>Close to the body, before a wall: where the grip is, and how it is turned from looking ahead.</summary>
    public Vector3 Withdrawn { get; init; }
    public Vector3 WithdrawnAngles { get; init; }

    /// <summary>Aslant before the breast, while it is loaded: how far it comes up, and how it is turned.</summary>
    public Vector3 Loaded { get; init; } = new(-.03f, .07f, .02f);
    public Vector3 LoadedAngles { get; init; } = new(-14, -12, -24);

    public static readonly Handling
        Handgun = new()
        {
            Back = .03f, Lift = 7, Settles = .18f, Climbs = .95f, Strays = .3f, Shoves = 3,
            Carried = new(.13f, -.17f, .38f), Aimed = .46f, Withdrawn = new(.09f, -.2f, .16f),
            WithdrawnAngles = new(-74, -10, 0)
        },
        Long = new()
        {
            Back = .022f, Lift = 1.4f, Settles = .095f, Climbs = .5f, Strays = .28f, Shoves = 2.5f,
            Carried = new(.09f, -.2f, .19f), Aimed = .26f, Loaded = new(-.06f, .12f, .13f), Withdrawn = new(.12f, -.24f, .12f),
            WithdrawnAngles = new(55, -48, 0)
        },
        Heavy = Long with
        {
            Back = .06f, Lift = 5, Settles = .4f, Climbs = 1.55f, Strays = .5f, Shoves = 9, Carried = new(.09f, -.2f, .15f), Aimed = .23f,
            Sights = new(0, .0865f, 0)
        },
        Short = Long with { Climbs = .42f, Strays = .34f, Aimed = .38f },
        Shoulder = new()
        {
            Back = .05f, Lift = 3, Settles = .5f, Climbs = 1.2f, Strays = .5f, Shoves = 6,
            Carried = new(.15f, -.17f, .16f), Aimed = .18f, Loaded = new(-.02f, -.03f, -.26f), LoadedAngles = new(-4, -10, 0), Sights = new(-.0525f, .1235f, 0),
            Withdrawn = new(.2f, -.17f, .1f), WithdrawnAngles = new(-50, 0, 0)
        };

    /// <summary>For tools that throw nothing back.</summary>
    public static readonly Handling Steady = Long with { Back = 0, Lift = 0, Climbs = 0, Strays = 0, Shoves = 0 },
        Still = Handgun with { Back = 0, Lift = 0, Climbs = 0, Strays = 0, Shoves = 0 };

    /// <summary>A place before the eyes; angles in degrees.</summary>
    readonly record struct Place(Vector3 Grip, Vector3 Angles = default)
    {
        public Place Mirrored => new(Grip with { X = -Grip.X }, new(Angles.X, -Angles.Y, -Angles.Z));
    }

    /// <summary>The weapon stays where it is and only looks different from within and from outside.</summary>
    internal void Lay(IKWeaponSystem weapon, Thing thing)
    {
        var line = Sights ?? new Vector3(0, thing.Solid.Max(part => part.Max.Y) + .005f, 0);
        Place carried = new(Carried), aimed = new(new(-line.X, -line.Y, Aimed)), lowered = new(Carried + new Vector3(0, -.02f, -.02f)),
            running = new(Carried + new Vector3(-.04f, -.05f, -.05f), new(16, -38, 8)), withdrawn = new(Withdrawn, WithdrawnAngles),
            leaping = new(Carried + new Vector3(-.02f, .02f, 0), new(-8, -10, 0)), landing = new(Carried + new Vector3(0, -.06f, -.02f), new(6, -6, 0));

        ShowWithin(weapon.thirdPersonWeaponInfo, carried, aimed, lowered, running, withdrawn, leaping, landing);
        ShowAlone(weapon, carried, aimed, lowered, running, withdrawn, leaping, landing);
        Kick(weapon);
        Slow(weapon);
        Sway(weapon);
        Strike(weapon);
    }

    Place Kicked(Place from) => new(from.Grip - Vector3.UnitZ * Back, from.Angles - Vector3.UnitX * Lift);

    /// <summary>Out of the head of the whole body.</summary>
    void ShowWithin(IKWeaponInfo info, Place carried, Place aimed, Place lowered, Place running, Place withdrawn, Place leaping, Place landing)
    {
        info.overrideFBAValuesForOffset = info.useFBARunPosition = true;
        (info.FBAWalkPositionOffset, info.FBAWalkRotationOffset) = Below(carried);
        (info.FBAWalkRecoilPositionOffset, info.FBAWalkRecoilRotationOffset) = Below(Kicked(carried));
        (info.FBAAimPositionOffset, info.FBAAimRotationOffset) = Below(aimed);
        (info.FBAAimRecoilPositionOffset, info.FBAAimRecoilRotationOffset) = Below(Kicked(aimed));
        (info.FBACrouchPositionOffset, info.FBACrouchRotationOffset) = Below(lowered);
        (info.FBACrouchRecoilPositionOffset, info.FBACrouchRecoilRotationOffset) = Below(Kicked(lowered));
        (info.FBARunPositionOffset, info.FBARunRotationOffset) = Below(running);
        (info.FBAObstaclePositionOffset, info.FBAObstacleRotationOffset) = Below(withdrawn);
        (info.FBAJumpStartPositionOffset, info.FBAJumpStartRotationOffset) = Below(leaping);
        (info.FBAJumpEndPositionOffset, info.FBAJumpEndRotationOffset) = Below(landing);

        // what holds the weapons hangs on the eyes, and stands on the ground below them
        static (Vector3, Vector3) Below(Place seen) => (seen.Grip - eyes, seen.Angles);
    }

    static readonly Vector3 eyes = new playerWeaponsManager().fullBodyAwarenessWeaponsParentOffsetPosition;

    /// <summary>With arms of their own, and no body.</summary>
    void ShowAlone(IKWeaponSystem weapon, Place carried, Place aimed, Place lowered, Place running, Place withdrawn, Place leaping, Place landing)
    {
        const float aside = .05f, settles = .2f;
        var info = weapon.firstPersonWeaponInfo;
        Show(info, static place => place);
        if (weapon.thirdPersonWeaponInfo.rightHandDualWeaopnInfo.walkPosition != null)
        {
            Show(info.rightHandDualWeaopnInfo, Aside);
            Show(info.leftHandDualWeaponInfo, static place => Aside(place).Mirrored);
        }
        info.avoidShootOnSurfaceDetected =
            info.checkSurfaceCollision = info.useRunPosition = info.useCrouchPosition = info.useJumpPositions = info.useReloadMovement = true;
        info.runMovementSpeed = 5;
        info.aimMovementSpeed = 6;
        info.drawWeaponMovementSpeed = 1.2f;

        static Place Aside(Place place) => place with { Grip = place.Grip + Vector3.UnitX * aside };

        void Show(weaponPoses poses, Func<Place, Place> ofSide)
        {
            (poses.walkPosition, poses.walkRecoilPosition) = (Mark(carried), Mark(Kicked(carried)));
            (poses.aimPosition, poses.aimRecoilPosition) = (Mark(aimed), Mark(Kicked(aimed)));
            (poses.crouchPosition, poses.crouchRecoilPosition) = (Mark(lowered), Mark(Kicked(lowered)));
            poses.runPosition = Mark(running);
            poses.surfaceCollisionPosition = Mark(withdrawn);
            (poses.jumpStartPosition, poses.jumpEndPosition) = (Mark(leaping), Mark(landing));
            poses.keepPosition = Mark(new(Carried + new Vector3(.05f, -.45f, -.2f), new(50, 0, 0)));
            poses.meleeAttackPosition = Mark(new(Carried + new Vector3(-.1f, .06f, .16f), new(-20, -55, 0)));
            poses.surfaceCollisionRayPosition = Mark(new(new(Carried.X / 2, Carried.Y / 2, 0)));
            poses.collisionRayDistance = Carried.Z + .25f;

            // aslant before the breast, while it is loaded
            var (home, open) = (poses.walkPosition, Mark(new(Carried + new Vector3(-.03f, -.01f, -.04f), new(-20, -20, 25))));
            var (down, up) = (home.LocalPosition, open.LocalPosition);
            poses.reloadSpline = new() { points = [down, down, up, up, up, up, up, up, down, down], lookDirectionList = [open, open, home] };
            poses.reloadDuration = weapon.weaponSystemManager.weaponSettings.reloadTimeFirstPerson - settles;
            weapon.SceneObject.Add(new SceneObject("Loaded") { poses.reloadSpline });

            Transform Mark(Place seen)
            {
                seen = ofSide(seen);
                SceneObject mark = new("Before the eyes") { Position = seen.Grip, Angles = seen.Angles };
                weapon.SceneObject.Add(mark);
                return mark.Transform;
            }
        }
    }

    void Kick(IKWeaponSystem weapon)
    {
        const float thereAndBack = .14f;
        var gun = weapon.weaponSystemManager.weaponSettings;
        gun.shakeUpperBodyWhileShooting = Shoves > 0;
        gun.shakeAmount = Shoves;
        gun.shakeSpeed = 2 / thereAndBack;
        var outside = weapon.thirdPersonWeaponInfo;
        foreach (var poses in (weaponPoses[])[outside, outside.rightHandDualWeaopnInfo, outside.leftHandDualWeaponInfo])
        {
            if (poses.aimPosition is not { } aim) continue;

            SceneObject back = new("Thrown back")
            {
                Position = aim.LocalPosition - aim.LocalRotation * Vector3.UnitZ * Back * 1.5f,
                Angles = (aim.LocalRotation * Quaternion.Euler(-Lift, 0, 0)).Angles
            };
            weapon.SceneObject.Add(back);
            poses.aimRecoilPosition = back.Transform;
        }
        foreach (var info in (IKWeaponInfo[])[weapon.thirdPersonWeaponInfo, weapon.firstPersonWeaponInfo])
        {
            // it goes back in a quarter of the time; a speed of 1 is half a second
            (info.recoilSpeed, info.endRecoilSpeed) = (.5f / (Settles * .25f), .5f / (Settles * .75f));
            info.useExtraRandomRecoil = true;
            info.extraRandomRecoilPosition = new(Back * .1f, Back * .15f, Back * .3f);
            info.extraRandomRecoilRotation = new(Lift * .3f, Lift * .3f, Lift * .5f);
        }
    }

    /// <summary>Whoever aims walks by a third more slowly, and doesn't run.</summary>
    static void Slow(IKWeaponSystem weapon)
    {
        // strides with a gun at the eye are shorter by themselves
        const float aimed = .84f;
        foreach (var info in (IKWeaponInfo[])[weapon.thirdPersonWeaponInfo, weapon.firstPersonWeaponInfo])
        {
            (info.useNewAimSpeed, info.newAimSpeed) = (true, aimed);
            info.canRunWhileAiming = false;
            (info.useNewCarrySpeed, info.newCarrySpeed) = (true, 1);
        }
    }

    static void Strike(IKWeaponSystem weapon)
    {
        SceneObject breast = new("Strikes from") { Position = new(0, 1.3f, .1f) };
        weapon.SceneObject.Add(breast);
        foreach (var info in (IKWeaponInfo[])[weapon.thirdPersonWeaponInfo, weapon.firstPersonWeaponInfo])
        {
            info.useMeleeAttack = info.useActionSystemForMeleeAttack = true;
            info.meleeAttackActionName = Clips.GunBlow.Name;
            (info.meleeAttackStartMovementSpeed, info.meleeAttackEndMovementSpeed) = (7, 3.5f);
            info.meleeAttackEndDelay = .08f;
            info.meleeAttackRaycastPosition = breast.Transform;
            info.meleeAttackRaycastDistance = 1.3f;
            info.meleeAttackRaycastRadius = .3f;
            (info.useCustomMeleeAttackLayer, info.customMeleeAttackLayer) = (true, Firearm.Targets);
            (info.meleeAttackDamageAmount, info.damageReactionID) = (20, Fighting.ReactionTo(Blow.Fists[0]));
            info.applyMeleeAtackForce = true;
            info.meleeAttackForceAmount = 3;
            info.meleeAttackForceMode = ForceMode.Impulse;
            info.useMeleeAttackSound = true;
            info.meleeAttackSurfaceSound = hits;
            info.meleeAttackAirSound = swings;
            info.useMeleeAttackShakeInfo = true;
        }
        weapon.thirdPersonMeleeAttackShakeInfo =
            weapon.firstPersonMeleeAttackShakeInfo = new() { shakeRotation = new(3, 2, 2), shotForce = 12, shakeSmooth = 8, shakeDuration = .15f };
    }

    static readonly Sound hits = Blows.Metal("Gun", 900, .12f), swings = Blows.Swing("Gun", 700);

    static void Sway(IKWeaponSystem weapon)
    {
        weaponSwayInfo before = weapon.firstPersonSwayInfo = new()
        {
            useSway = true, usePositionSway = true, swayPositionVertical = .012f, swayPositionHorizontal = .01f, swayPositionMaxAmount = .014f,
            swayPositionSmooth = 6, resetSwayPositionSmooth = 6, useRotationSway = true, swayRotationVertical = 3, swayRotationHorizontal = 4,
            swayRotationSmooth = 6, resetSwayRotationSmooth = 6,
            // as often as the feet
            useBobPosition = true, bobPositionSpeed = new(9.2f, 18.4f, 9.2f), bobPositionAmount = new(.006f, .004f, .002f),
            useInputMultiplierForBobPosition = true, useBobRotation = true, bobRotationVertical = 1.2f, bobRotationHorizontal = -2,
            bobPositionRunningMultiplier = 1.8f, swayPositionPercentageAiming = .3f, swayRotationPercentageAiming = .3f, bobPositionPercentageAiming = .5f,
            bobRotationPercentageAiming = .3f,
        };
        weapon.runFirstPersonSwayInfo = before;
        weapon.thirdPersonSwayInfo = weapon.runThirdPersonSwayInfo = new()
        {
            useSway = true, useBobPosition = true, bobPositionSpeed = before.bobPositionSpeed, bobPositionAmount = new(.004f, .006f, 0),
            resetSwayPositionSmooth = 6
        };
        weapon.useWeaponIdle = true;
        weapon.idleSpeed = new(.8f, 1.3f, .6f);
        weapon.idlePositionAmount = new(.002f, .003f, 0);
        weapon.idleRotationAmount = new(.5f, .4f, .6f);
    }
}
