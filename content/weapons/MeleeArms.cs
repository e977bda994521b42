/*
 * Lists the weapons to strike with and builds the two things that are not in that list, the empty
 * hand and the shield. Each entry joins a Thing with its kind of hold and its blows, and states
 * only what differs from the defaults of MeleeArm. MeleeArming.Give makes prefabs of All and adds
 * EmptyHand and Shield to them.
 */
namespace HollowHunt;

/// <summary>Everything to strike with.</summary>
public static class MeleeArms
{
    /// <summary>
    /// Static fields are set in the order in which they are written, so these have to stand above
    /// the arms that use them, or those would get zero vectors.
    /// </summary>
    static readonly Vector3 Ahead = Vector3.UnitZ, Down = -Vector3.UnitY, Up = Vector3.UnitY, Right = Vector3.UnitX, Left = -Vector3.UnitX;

    /// <summary>
    /// An Edge is given by two opposite corners in the thing's own measures: the axe's reaches from
    /// .34 to .58 in height, with its centre at (0, .46, .06). Without Thrown an arm can't be
    /// thrown, as with the knives, the sledgehammer and the sabre. The things are written with
    /// their namespace because the fields here have the same names as their classes.
    /// </summary>
    public static readonly MeleeArm
        Axe = new(HollowHunt.Axe.Thing, MeleeArm.OneHand, ArmedBlows.Axe)
        {
            Edge = new(new(-.04f, .34f, -.08f), new(.04f, .58f, .2f)), Worn = new(new(-.2f, .62f, -.09f), -Ahead, Up + Left * .08f),
            Thrown = new(new(0, .45f, .02f), Ahead, 900, 19, 48) { Tip = .1f }
        },
        Cleaver = new(HollowHunt.Cleaver.Thing, MeleeArm.OneHand, ArmedBlows.Knife)
        {
            Edge = new(new(-.03f, .06f, -.04f), new(.03f, .28f, .11f)), Worn = new(new(-.14f, 1.02f, .13f), Left, Down), Covers = .4f,
            Thrown = new(new(0, .17f, .01f), Ahead, 1100, 18, 30) { Tip = .05f }
        },
        Knives = new(HuntingKnife.Pair, MeleeArm.Pair, ArmedBlows.Knives)
        {
            Single = HuntingKnife.Thing, Edge = new(new(-.03f, .05f, -.04f), new(.03f, .24f, .06f)), Wearer = Bone.UpperChest,
            Worn = new(new(-.09f, 1.2f, .15f), Right, Up), Covers = .45f
        },
        Spear = new(HollowHunt.Spear.Thing, MeleeArm.Spear, ArmedBlows.Spear)
        {
            Edge = new(new(-.05f, .3f, -.09f), new(.05f, 1.2f, .09f)), Wearer = Bone.UpperChest, Worn = new(new(.06f, 1.1f, -.2f), Right, Up + Left * .3f),
            Thrown = new(new(0, .2f, 0), Up, 0, 21, 55) { Tip = .85f }
        },
        Sledgehammer = new(HollowHunt.Sledgehammer.Thing, MeleeArm.BothHands, ArmedBlows.Hammer)
        {
            Edge = new(new(-.06f, .41f, -.12f), new(.06f, .55f, .12f)), Wearer = Bone.UpperChest,
            Worn = new(new(-.08f, 1.06f, -.2f), Right + Down * .3f, Up + Right * .3f),
            // it breaks rocks
            Lasts = 400
        },
        Sabre = new(HollowHunt.Sabre.Thing, MeleeArm.Sabre, ArmedBlows.Sabre)
        {
            Edge = new(new(-.03f, .12f, -.09f), new(.03f, .78f, .05f)), Worn = new(new(-.18f, .98f, .05f), Ahead + Down * .3f, Down + Left * .12f),
            Covers = .55f, Lasts = 300
        };

    /// <summary>
    /// Has to stay below the arms, or it would hold nulls. The order decides the prefab indices in
    /// MeleeArming.Give.
    /// </summary>
    public static readonly MeleeArm[] All = [Axe, Spear, Sledgehammer, Knives, Cleaver, Sabre];

    /// <summary>What is in the hand of whoever has only a shield.</summary>
    public const string Nothing = "Nothing";

    public static SceneObject EmptyHand()
    {
        grabPhysicalObjectSystem carried = new() { objectName = Nothing, useMeleeAttackSystem = true, IKSystemEnabled = false };
        carried.mainGrabPhysicalObjectMeleeAttackSystem = new()
        {
            weaponName = Nothing, weaponInfoName = Nothing, mainGrabPhysicalObjectSystem = carried, attacksEnabled = false, hideWeaponMeshWhenNotUsed = true,
            ignoreUseIKOnHands = true
        };
        // The body is kinematic because it has no collider and would otherwise fall without end.
        return new(Nothing) { Tag = Carryable.Tag, Parts = [new Body { IsKinematic = true }, carried, carried.mainGrabPhysicalObjectMeleeAttackSystem] };
    }

    /// <summary>Blows that a shield catches until it breaks.</summary>
    public const int ShieldLasts = 60;

    /// <summary>As somebody has it on his arm or on his back.</summary>
    public static SceneObject Shield()
    {
        // Each shield gets its own wear and starts unworn, with the amount at its maximum.
        durabilityInfoOnMeleeShields wear = new()
        {
            objectName = HollowHunt.Shield.Thing.Name, durabilityAmount = ShieldLasts, maxDurabilityAmount = ShieldLasts
        };
        meleeShieldObjectSystem shield = new()
        {
            blockDamageProtectionAmount = 1, useMaxBlockRangeAngle = true, maxBlockRangeAngle = 140,
            useObjectDurabilityOnBlock = true, mainDurabilityInfo = wear
        };
        return new(HollowHunt.Shield.Thing.Name) { shield, wear, HollowHunt.Shield.Thing.Make() };
    }
}
