/*
 * Holds the data of a weapon to strike with and builds from it the object that lies in the world
 * until a character takes it. Make joins the visible thing, the box that hurts, the trigger for
 * taking it and the components for carrying, attacking and wear, which refer to each other.
 * Hurting builds that box, Held turns a grip into a pose below a hand, and AddOther gives a pair
 * its second half. MeleeArming.Give uses the result of Make as a prefab unless it is handed
 * another template.
 */
namespace HollowHunt;

/// <summary>A thing to strike with: what it does beside what it is.</summary>
/// <param name="Kind">How it is held; the name of a <see cref="grabbedObjectMeleeAttackSystem.grabbedWeaponInfo"/>.</param>
public sealed record MeleeArm(Thing Thing, string Kind, meleeWeaponAttackInfo Blows)
{
    /// <summary>
    /// Make writes Kind into weaponInfoName, and MeleeArming.Give lists an entry of the same Name
    /// for each of these. A new kind needs an entry there too.
    /// </summary>
    public const string OneHand = "One Hand", BothHands = "Both Hands", Spear = "Spear", Pair = "Pair", Sabre = "Sabre";

    /// <summary>What hurts; measured like the thing's shape.</summary>
    public Box Edge { get; init; }
    /// <summary>What it hangs on, and how: its grip, where its edge looks, and where its shaft goes.</summary>
    public Bone Wearer { get; init; } = Bone.Hips;
    public Carriage.Place Worn { get; init; }
    /// <summary>The share of a blow that it catches.</summary>
    public float Covers { get; init; } = .6f;
    /// <summary>Of a pair, what each hand has.</summary>
    public Thing Single { get; init; }

    /// <summary>Blows, given or caught, until it breaks.</summary>
    public int Lasts { get; init; } = 150;

    /// <summary>null for what nobody throws.</summary>
    public ArmedThrow Thrown { get; init; }

    /// <summary>Lies about until somebody takes it into his hand.</summary>
    public SceneObject Make()
    {
        Thing.Sounds.Prepare();
        SceneObject seen = (Single ?? Thing).Make(), inHand = Held("In the hand", Thing.RightHand.Value), edge = Hurting();
        // Worn is measured on the whole standing body, so the bone's own position is subtracted to
        // get a place below that bone.
        SceneObject worn = new("On the body") { Position = Worn.Grip - Skeleton.Human.Position(Wearer), Angles = Worn.Turn.Angles };
        SphereCollider near = new() { IsTrigger = true, Radius = .8f };
        Body body = new() { Mass = Thing.Weight };
        grabPhysicalObjectSystem carried = new()
        {
            objectName = Thing.Name, grabObjectTrigger = near, layerForUsers = 1 << GameLayers.Characters, mainRigidbody = body,
            colliderScale = Edge.Size, useMeleeAttackSystem = true, IKSystemEnabled = false, useRightHandForObjectParent = true, useLeftHand = false,
            rightHandPosition = seen.Get<ThingParts>().RightHand, referencePosition = inHand.Transform, useBoneToKeepObject = true, boneToKeepObject = Wearer,
            referencePositionToKeepObject = worn.Transform,
        };
        grabPhysicalObjectMeleeAttackSystem weapon = carried.mainGrabPhysicalObjectMeleeAttackSystem = new()
        {
            weaponName = Thing.Name, weaponInfoName = Kind, weaponMesh = seen, referencePositionToKeepObjectMesh = worn.Transform,
            mainGrabPhysicalObjectSystem = carried, mainHitCombat = edge.Get<hitCombat>(), objectRotationPoint = edge.Transform,
            raycastCheckTransfrom = edge.Transform, mainDamagePositionTransform = edge.Transform, raycastCheckTransfromList = [edge.Transform],
        };
        // For Spear and BothHands both flags stay false, as their left hand is led to the shaft by
        // the IK that MeleeArming sets up.
        weapon.canActivateCuttingMode = weapon.ignoreUseIKOnHands = Kind is OneHand or Pair or Sabre;
        // Half the edge's size and 3 cm more on each side: the axe's edge of .08 by .24 by .28
        // gives .07, .15 and .17.
        weapon.cutOverlapBoxSize = Edge.Size / 2 + new Vector3(.03f);
        weapon.cutPositionTransform = edge.Transform;
        weapon.cutDirectionTransform = edge.Transform;
        ArmedBlows.Give(weapon, Blows);
        ArmedGuard.Give(weapon, Covers);
        weapon.useObjectDurabilityOnAttack = weapon.useObjectDurabilityOnBlock = true;
        weapon.mainDurabilityInfo = new durabilityInfoOnMeleeWeapons { objectName = Thing.Name, durabilityAmount = Lasts, maxDurabilityAmount = Lasts };

        SceneObject all = new(Thing.Name)
        {
            Tag = Carryable.Tag,
            Parts = [body, carried, weapon, weapon.mainDurabilityInfo, new Knocking { knock = Thing.Sounds.Hit }, inHand, worn,
                new SceneObject("Reach") { Layer = GameLayers.Usable, Parts = [near] }]
        };
        // Hang takes in the thing and its edge and returns one object in place of both.
        foreach (var part in Thrown == null ? (SceneObject[])[seen, edge] : [Thrown.Hang(weapon, seen, edge)]) all.Add(part);
        // No side of a collider gets thinner than 3 cm, however thin the blade is.
        foreach (var part in Thing.Solid) all.Add(new BoxCollider { Center = part.Center, Size = Vector3.Max(part.Size, new(.03f)) });
        if (Single != null) AddOther(all, weapon);
        Whetted.Give(all, weapon, this);
        BurningBlade.Give(all, weapon, Edge);
        if (Kind == Sabre) FlyingCuts.Give(all, weapon, edge.Transform);
        return all;
    }

    /// <summary>The pose of a thing below a hand that has it so.</summary>
    internal static SceneObject Held(string name, Grip grip)
    {
        // A grip tells where the wrist is as seen from the thing, but here the thing is wanted as
        // seen from the hand, so the pose is inverted. Without a turn, a wrist at (0, .1, 0) puts
        // the thing at (0, -.1, 0).
        var turn = grip.Turn.Inverted;
        return new(name) { Position = turn * -grip.Wrist, Angles = turn.Angles };
    }

    /// <summary>
    /// The collider starts disabled, so the edge does not hurt merely by being carried. It is
    /// centred on its own object, which already stands at Edge.Center.
    /// </summary>
    SceneObject Hurting()
    {
        BoxCollider reach = new() { IsTrigger = true, Enabled = false, Size = Edge.Size };
        return new("Edge")
        {
            Position = Edge.Center, Parts = [reach, new hitCombat
            {
                layerMask = Firearm.Targets, mainCollider = reach, mainBoxCollider = reach, storeDetectedObjectOnList = true,
                sendMessageOnSurfaceWithNoDamageDetected = true
            }]
        };
    }

    /// <summary>The one for the left hand lies beside the first. On a body hang both, as one thing.</summary>
    void AddOther(SceneObject all, grabPhysicalObjectMeleeAttackSystem weapon)
    {
        // The right hand's grip with its back flipped serves the left hand, so a pair needs no
        // left grip of its own.
        var grip = Thing.RightHand.Value;
        SceneObject both = Thing.Make(), edge = Hurting(), inHand = Held("In the left hand", grip with { Back = -grip.Back });
        both.Active = false;
        // Hits of the second blade go to the methods for dual wielding, found by name; nameof
        // keeps these names in step when a method is renamed.
        var hurts = edge.Get<hitCombat>();
        (hurts.messageOnDamageDetectedName, hurts.messageOnSurfaceWithNoDamageDetectedName) =
            (nameof(grabbedObjectMeleeAttackSystem.setDamageDetectedOnDualWieldTriggerById),
                nameof(grabbedObjectMeleeAttackSystem.setNoDamageDetectedOnDualWieldTriggerById));
        (weapon.useCustomWeaponMeshToInstantiate, weapon.customWeaponMeshToInstantiate) = (true, both);

        // A pair's Solid must hold at least two boxes, first the one for the right hand, then the
        // one for the left; their distance tells where the second thing lies.
        var place = Thing.Solid[1].Center - Thing.Solid[0].Center;
        SceneObject beside = new("Beside") { Position = place }, other = new("Other") { Position = place, Parts = [Single.Make(), edge] };
        weapon.isDualWieldWeapon = true;
        weapon.mainDualWieldMeleeWeaponObjectSystem = new()
        {
            mainHitCombat = hurts, meleeWeaponObject = other.Transform, meleeWeaponParent = all.Transform, meleeWeaponHandTransformReference = inHand.Transform,
            meleeWeaponTransformReference = beside.Transform, raycastCheckTransfrom = edge.Transform, mainDamagePositionTransform = edge.Transform,
            raycastCheckTransfromList = [edge.Transform], cutPositionTransform = edge.Transform, cutDirectionTransform = edge.Transform,
        };
        all.Add(weapon.mainDualWieldMeleeWeaponObjectSystem);
        foreach (var part in (SceneObject[])[both, inHand, beside, other]) all.Add(part);
    }
}
