/*
 * Builds the grabbing and fighting components of a test character, and weapons for them. The
 * constructor registers one weapon prefab for each name. Parts has to be added to a character
 * before Connect is called, because Connect finds the body and its controller through Hands; it
 * then ties the components to each other and, if there is one, to an inventory. Make is static and
 * needs none of this.
 */
namespace HollowHunt.Tests;

/// <summary>Hands that can strike, and weapons for them.</summary>
class Blades
{
    /// <summary>
    /// The tag has to be the one that Make gives to its weapons.
    /// </summary>
    public readonly grabObjects Hands = new() { grabObjectsEnabled = true, ableToGrabTags = ["box"] };
    public readonly grabbedObjectMeleeAttackSystem Fights = new() { checkDurabilityOnAttackEnabled = true, checkDurabilityOnBlockEnabled = true };
    public readonly meleeWeaponsGrabbedManager Carries = new() { storeEachGrabbedWeapon = true, meleeWeaponsGrabbedManagerActive = true };

    /// <summary>
    /// Reading this again returns the same three systems but a new Body and a new collider, so it
    /// is meant to be read once for a character.
    /// </summary>
    public Component[] Parts => [Hands, Fights, Carries, new Body { IsKinematic = true }, new CapsuleCollider()];

    public Blades(params string[] names)
    {
        // A name of exactly "Bow" is registered as a bow, any other as an ordinary melee weapon.
        foreach (string name in names) Carries.addNewMeleeWeaponPrefab(Make(name), name, useBowWeaponType: name == "Bow");
    }

    /// <summary>They belong to this character from now on.</summary>
    public void Connect(inventoryManager bag = null)
    {
        var (body, legs) = (Hands.SceneObject, Hands.Get<playerController>());
        SceneObject hand = new("Hand");
        body.Add(hand);
        (Hands.playerControllerManager, Hands.mainGrabbedObjectMeleeAttackSystem) = (legs, Fights);
        Fights.mainPlayerController = legs;
        Fights.mainGrabObjects = Hands;
        Fights.mainMeleeWeaponsGrabbedManager = Carries;
        Fights.rightHandMountPoint = hand.Transform;
        Carries.playerGameObject = body;
        Carries.mainGrabObjects = Hands;
        Carries.mainGrabbedObjectMeleeAttackSystem = Fights;
        Carries.playerInput = body.Get<playerInputManager>();
        // Without a bag the links above are enough, and storing weapons in an inventory is not
        // switched on here.
        if (bag == null) return;

        (Carries.mainInventoryManager, Carries.storePickedWeaponsOnInventory) = (bag, true);
        // The link goes both ways: the weapons know the bag and the bag knows them.
        bag.mainMeleeWeaponsGrabbedManager = Carries;
    }

    /// <summary>One that lies about.</summary>
    public static SceneObject Make(string name, float sound = 100)
    {
        grabPhysicalObjectSystem carried = new()
        {
            useMeleeAttackSystem = true, IKSystemEnabled = false, rightHandPosition = new SceneObject("Grip").Transform
        };
        // The same number is the maximum and the present state, so a weapon made with 5 has 5 of 5
        // and is undamaged.
        durabilityInfoOnMeleeWeapons wear = new() { objectName = name, maxDurabilityAmount = sound, durabilityAmount = sound };
        // The edge starts with its collider disabled, so it touches nothing until something
        // enables it.
        SceneObject edge = new("Edge") { new hitCombat(), new BoxCollider { IsTrigger = true, Enabled = false } }, seen = new("Seen");
        // The two components refer to each other: this assignment gives carried its weapon, and
        // mainGrabPhysicalObjectSystem points back.
        grabPhysicalObjectMeleeAttackSystem weapon = carried.mainGrabPhysicalObjectMeleeAttackSystem = new()
        {
            weaponName = name, weaponMesh = seen, mainHitCombat = edge.Get<hitCombat>(), mainGrabPhysicalObjectSystem = carried,
            useObjectDurabilityOnAttack = true, mainDurabilityInfo = wear,
        };
        // The grip object becomes a child of the weapon, so the hand position moves along with it.
        return new(name) { Tag = "box", Parts = [new Body { UseGravity = false }, carried, weapon, wear, edge, seen, carried.rightHandPosition.SceneObject] };
    }
}
