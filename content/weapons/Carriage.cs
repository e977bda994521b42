namespace HollowHunt;

/// <summary>How a gun lies on the body that carries it: in its holster, in both hands, and on the ways between.</summary>
public sealed record Carriage
{
    /// <summary>
    /// Where its grip is on a man of 1.8 m who stands upright, from the ground below him: X to his right, Y up, Z
    /// ahead; where the barrel points, and where its top looks.
    /// </summary>
    public readonly record struct Place(Vector3 Grip, Vector3 Barrel, Vector3 Top)
    {
        public Place(Vector3 grip, Vector3 barrel) : this(grip, barrel, Vector3.UnitY) { }
        public Quaternion Turn => Quaternion.Look(Barrel, Top);
        public Place Mirrored => new(Mirror(Grip), Mirror(Barrel), Mirror(Top));
    }

    /// <summary>What the holster hangs on.</summary>
    public Bone Wearer { get; init; }
    public Place Kept { get; init; }
    /// <summary>Where there is room for one gun only, of all that name the same place; null for a place of its own.</summary>
    public string SharedPlace { get; init; }
    /// <summary>Where it passes on its way to the hands.</summary>
    public Place[] Way { get; init; } = [];
    public Place Carried { get; init; }
    public Place Moving { get; init; }
    /// <summary>In front of the eye.</summary>
    public Place Aimed { get; init; }
    /// <summary>Before a wall.</summary>
    public Place Lifted { get; init; }
    /// <summary>How the right hand has it while there is another gun in the left one; null for what takes both.</summary>
    public OneHanded InRightHand { get; init; }
    public sealed record OneHanded(Place Carried, Place Moving, Place Aimed, Place Lifted);

    /// <summary>Degrees by which the chest turns aside to aim, so that both arms reach.</summary>
    public float Sideways { get; init; }

    /// <summary>How fast it comes into the hands, in metres a second: a long gun is brought over the shoulder, not torn from there.</summary>
    public float Haste { get; init; } = 4.4f;

    const float beforeMuzzle = .2f;

    // where the elbows point
    static readonly Vector3 elbow = new(.5f, 1, -.1f);

    /// <summary>Gives the weapon its poses and the hands their places on it.</summary>
    internal void Lay(IKWeaponSystem weapon, playerWeaponSystem fires, SceneObject model)
    {
        var holder = weapon.SceneObject;
        var parts = model.Get<ThingParts>();
        var poses = weapon.thirdPersonWeaponInfo;
        (fires.useHumanBodyBonesEnum, fires.weaponParentBone) = (true, Wearer);
        poses.keepPosition = Mark("Kept", Kept with { Grip = Kept.Grip - Skeleton.Human.Position(Wearer) });
        poses.walkPosition = poses.crouchPosition = Mark("Carried", Carried);
        poses.runPosition = Mark("Moving", Moving);
        poses.aimPosition = Mark("Aimed", Aimed);
        poses.keepPath = [.. Way.Select(place => Mark("On its way", place)), poses.walkPosition];
        poses.useRunPosition = true;
        poses.runMovementSpeed = poses.aimMovementSpeed = 5;
        poses.drawWeaponMovementSpeed = Haste;
        weapon.extraRotation = Sideways;

        // what is there, where the barrel would be, has it lifted and drawn back; one looks from the chest on, because the hands may be in the wall already
        SceneObject barrel = new("Barrel") { Position = new(0, .06f, -Aimed.Grip.Z) };
        poses.aimPosition.SceneObject.Add(barrel);
        poses.surfaceCollisionRayPosition = barrel.Transform;
        poses.collisionRayDistance = parts.Muzzle.LocalPosition.Z + Aimed.Grip.Z + beforeMuzzle;
        poses.surfaceCollisionPosition = Mark("Lifted", Lifted);
        poses.checkSurfaceCollision = poses.avoidShootOnSurfaceDetected = true;
        weapon.layer = GameLayers.Ground;

        // the head looks along the barrel
        SceneObject ahead = new("Ahead") { Position = new(0, .08f, 20) };
        poses.aimPosition.SceneObject.Add(ahead);
        weapon.headLookWhenAiming = true;
        weapon.headLookSpeed = 4;
        weapon.headLookTarget = ahead.Transform;

        if (parts.RightHand is { } right)
        {
            poses.handsInfo.Add(Hand(LimbGoal.RightHand, LimbHint.RightElbow, right));
            var turn = InHand(weapon.newAnimatorWeaponID, right, parts.LeftHand);
            SceneObject inHand = new("In the hand") { Position = turn * -right.LocalPosition, Angles = turn.Angles };
            holder.Add(inHand);
            poses.weaponPositionInHandForDeactivateIK = inHand.Transform;
        }
        if (parts.LeftHand is { } left) poses.handsInfo.Add(Hand(LimbGoal.LeftHand, LimbHint.LeftElbow, left));
        if (InRightHand != null)
        {
            var grip = parts.RightHand;
            SceneObject other = new("Left hand alone")
            {
                Position = Mirror(grip.LocalPosition),
                Angles = Quaternion.Look(Mirror(grip.LocalRotation * Vector3.UnitZ), Mirror(grip.LocalRotation * Vector3.UnitY)).Angles
            };
            model.Add(other);
            parts.LeftHandAlone = other.Transform;
            LayInOneHand(poses.rightHandDualWeaopnInfo, Hand(LimbGoal.RightHand, LimbHint.RightElbow, grip), static place => place);
            LayInOneHand(poses.leftHandDualWeaponInfo, Hand(LimbGoal.LeftHand, LimbHint.LeftElbow, other.Transform), static place => place.Mirrored);
        }

        void LayInOneHand(dualWeaponInfo one, IKWeaponsPosition hand, Func<Place, Place> ofSide)
        {
            one.keepPosition = poses.keepPosition;
            one.walkPosition = one.crouchPosition = Mark("Carried in one hand", ofSide(InRightHand.Carried));
            one.runPosition = Mark("Moving in one hand", ofSide(InRightHand.Moving));
            one.aimPosition = Mark("Aimed in one hand", ofSide(InRightHand.Aimed));
            one.surfaceCollisionPosition = Mark("Lifted in one hand", ofSide(InRightHand.Lifted));
            one.keepPath = [.. poses.keepPath.SkipLast(1), one.walkPosition];
            SceneObject barrel = new("Barrel") { Position = new(0, .06f, -InRightHand.Aimed.Grip.Z) };
            one.aimPosition.SceneObject.Add(barrel);
            (one.surfaceCollisionRayPosition, one.collisionRayDistance) = (barrel.Transform, poses.collisionRayDistance);

            hand.usedToDrawWeapon = true;
            one.handsInfo.Add(hand);
            var turn = hand.position.LocalRotation.Inverted;
            SceneObject inHand = new("In one hand") { Position = turn * -hand.position.LocalPosition, Angles = turn.Angles };
            holder.Add(inHand);
            one.weaponPositionInHandForDeactivateIK = inHand.Transform;
        }

        Transform Mark(string name, Place place)
        {
            SceneObject mark = new(name) { Position = place.Grip, Angles = place.Turn.Angles };
            holder.Add(mark);
            return mark.Transform;
        }

        IKWeaponsPosition Hand(LimbGoal limb, LimbHint hint, Transform grip)
        {
            bool isRight = limb == LimbGoal.RightHand;
            SceneObject follower = new($"{grip.Name} on its way"), bend = new("Elbow"),
                side = new($"{grip.Name}'s elbow") { Position = isRight ? elbow : elbow with { X = -elbow.X }, Parts = [bend] };
            holder.Add(follower);
            holder.Add(side);
            return new()
            {
                Name = grip.Name, limb = limb, position = grip, IKSpeed = Haste * 2.3f, waypointFollower = follower.Transform, wayPoints = [grip],
                usedToDrawWeapon = isRight,
                elbowInfo = new() { elbow = hint, position = bend.Transform, elbowOriginalPosition = side.Transform },
            };
        }
    }

    /// <summary>Before the eyes, with its left side towards them, and the camera so close that the gun fills the picture.</summary>
    internal static void HoldUp(IKWeaponSystem weapon, Thing thing)
    {
        const float ahead = .53f, high = 1.46f, aside = .06f;
        var middle = MiddleOf(thing);
        var info = weapon.thirdPersonWeaponInfo;
        info.editAttachmentPosition = Mark("Held up", new(aside + middle.Z, high - middle.Y, ahead), Quaternion.Look(Left));
        info.attachmentCameraPosition = Mark("Seen from here", new(aside, high, ahead - DistanceTo(thing)), Quaternion.Identity);
        weapon.firstPersonWeaponInfo.editAttachmentPosition = Mark("Held up before the eyes", new(middle.Z, -middle.Y, DistanceTo(thing)),
            Quaternion.Look(Left));

        foreach (var (one, side) in new[] { (info.rightHandDualWeaopnInfo, 1), (info.leftHandDualWeaponInfo, -1) })
        {
            // one above the other, and each points to the other side
            const float apart = .09f;
            if (one.walkPosition == null) continue;

            one.editAttachmentPosition = Mark("One of two held up", new(aside + side * middle.Z, high - middle.Y + side * apart, ahead - .1f),
                Quaternion.Look(side * Left));
            one.attachmentCameraPosition = Mark("Both seen from here", new(aside, high, .1f), Quaternion.Identity);
        }

        Transform Mark(string name, Vector3 place, Quaternion turn)
        {
            SceneObject mark = new(name) { Position = place, Angles = turn.Angles };
            weapon.SceneObject.Add(mark);
            return mark.Transform;
        }
    }

    /// <summary>A point on a gun that is held up, or beside it: from the middle of the picture to the right and up, in halves of its height.</summary>
    internal static Vector3 InPicture(Thing thing, float right, float up)
    {
        const float halfOfPicture = .67f;
        float half = DistanceTo(thing) * halfOfPicture;
        return MiddleOf(thing) + new Vector3(0, up * half, -right * half);
    }

    static Vector3 MiddleOf(Thing thing)
    {
        var main = thing.Solid[0];
        float back = thing.Solid.Min(part => part.Min.Z), front = thing.Solid.Max(part => part.Max.Z);
        return new(0, main.Min.Y, (back + front) / 2);
    }

    static float DistanceTo(Thing thing) => Math.Clamp((thing.Solid.Max(part => part.Max.Z) - thing.Solid.Min(part => part.Min.Z)) * .6f, .26f, .5f);

    static Vector3 Mirror(Vector3 place) => place with { X = -place.X };

    /// <summary>
    /// How a gun that rests in the right hand is turned there: as far aside as it takes to lie in the left one, too,
    /// where the arms hold that.
    /// </summary>
    static Quaternion InHand(int hold, Transform right, Transform left)
    {
        const float longGun = .15f;
        var turn = right.LocalRotation.Inverted;
        var between = left == null ? default : left.LocalPosition - right.LocalPosition;
        if (between.Length() < longGun) return turn;

        lock (others)
        {
            if (!others.TryGetValue(hold, out var other)) others[hold] = other = Measure();
            return Quaternion.Normalize(Quaternion.Between(turn * between, other) * turn);
        }

        Vector3 Measure()
        {
            Animator arms = new() { Machine = Scenery.Only("Held", Holds.All.Single(way => way.Parameter == "Weapon ID" && way.Id == hold).Carried) };
            SceneObject body = new("Arms") { arms, Skeleton.Human.CreateBones() };
            arms.Advance(0);
            var hand = arms.GetBone(Bone.RightHand);
            return (hand.Rotation * Arming.HandFrame(Bone.RightHand)).Inverted * (arms.GetBone(Bone.LeftHand).Position - hand.Position);
        }
    }

    /// <summary>From the right hand to the left one, for each way to hold a gun.</summary>
    static readonly Dictionary<int, Vector3> others = [];

    static readonly Vector3 Ahead = Vector3.UnitZ, Down = -Vector3.UnitY, Up = Vector3.UnitY, Right = Vector3.UnitX, Left = -Vector3.UnitX;

    // all six find room on one body
    public static readonly Carriage
        Holster = new()
        {
            Wearer = Bone.Hips, Kept = new(new(.212f, 1, -.02f), Down, Ahead), Way = [new(new(.27f, 1.12f, .08f), Down + Ahead * .4f, Ahead)],
            Carried = new(new(.05f, 1.16f, .36f), Ahead + Down * .6f), Moving = new(new(.06f, 1.14f, .3f), Ahead * .5f + Down + Left * .2f),
            Aimed = new(new(.03f, 1.56f, .5f), Ahead), Lifted = new(new(.05f, 1.36f, .3f), Up + Ahead * .4f, Up * .4f - Ahead),
            InRightHand = new(new(new(.2f, 1.1f, .36f), Ahead + Down * .5f), new(new(.22f, 1.08f, .28f), Ahead * .7f + Down), new(new(.13f, 1.5f, .5f), Ahead),
                new(new(.16f, 1.34f, .3f), Up + Ahead * .4f, Up * .4f - Ahead)),
        },
        // left of the buckle, where the right hand reaches it
        CrossDraw = Holster with
        {
            Haste = 4, Kept = new(new(-.1f, 1.04f, .135f), Down + Left * .35f, Left),
            Way = [new(new(-.03f, 1.13f, .26f), Left + Down * .6f + Ahead * .5f, Up)]
        },
        Sling = new()
        {
            SharedPlace = "Back", Wearer = Bone.UpperChest, Kept = new(new(0, 1.36f, -.16f), Down + Left * .3f, Right),
            Way = [new(new(.3f, 1.5f, 0), Up * .6f + Ahead * .4f, Left)], Carried = new(new(.18f, 1.27f, .17f), Ahead * .6f + Down * .45f + Left * .7f),
            Moving = new(new(.16f, 1.12f, .22f), Left + Up * .6f + Ahead * .6f), Aimed = new(new(.1f, 1.48f, .28f), Ahead),
            Lifted = new(new(.14f, 1.3f, .24f), Up + Ahead * .5f + Left * .3f, Up * .5f - Ahead), Sideways = 35, Haste = 3.4f,
        },
        SlingUpwards =
        Sling with { Haste = 3.2f, Kept = new(new(.04f, 1.1f, -.17f), Up + Left * .3f, Right), Way = [new(new(.34f, 1.15f, 0), Up * .6f + Ahead * .4f, Left)] },
        Belt = Sling with
        {
            SharedPlace = null, Haste = 3.8f, Wearer = Bone.Hips, Kept = new(new(.1f, 1.06f, -.17f), Left + Down * .15f, Up),
            Way = [new(new(.34f, 1.12f, 0), Ahead + Left * .3f)]
        },
        Shoulder = Sling with
        {
            Kept = new(new(-.02f, 1.3f, -.27f), Down + Left * .25f, -Ahead),
            Carried = new(new(.2f, 1.5f, .2f), Ahead + Up * .35f), Moving = new(new(.2f, 1.5f, .2f), Ahead + Up * .5f),
            Aimed = new(new(.18f, 1.52f, .22f), Ahead), Sideways = 0, Haste = 2.8f,
        };
}
