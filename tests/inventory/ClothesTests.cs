/*
 * Puts clothes on and takes them off, then compares three accounts of the result: the wearer's
 * stats, the look of the model and the equipped slots of the bag. The constructor joins bag,
 * stats, looks and clothing system into one character who carries one of each piece. PutOn and
 * TakeOff go through the bag, while other steps call the clothing or look system directly, and the
 * accounts must still agree. xUnit builds the class anew for each case, so changes to these shared
 * objects do not reach the next one.
 */
namespace HollowHunt.Tests;

/// <summary>Armour and clothes out of the bag: what they do for their wearer, and that nothing of it stays.</summary>
public class ClothesTests : SceneTest
{
    /// <summary>
    /// Piece to part of the body. Helmet and Cap share Head, so putting one on has to push the
    /// other out. The same names identify the item, the look, the pickup and the entries in the
    /// templates, and must match in all of them.
    /// </summary>
    static readonly Dictionary<string, string> pieces = new() { ["Helmet"] = "Head", ["Cap"] = "Head", ["Breastplate"] = "Torso", ["Greaves"] = "Legs" };

    readonly characterCustomizationManager looks = new();
    /// <summary>
    /// Armour begins 5 below its limit, so the helmet's 20 can raise it by only 5. Taking the
    /// helmet off must give back what was really added: subtracting the full 20 from 100 would
    /// leave 80 instead of 95.
    /// </summary>
    readonly playerStatsSystem stats = new()
    {
        statInfoList = [new() { Name = "Strength", currentValue = 10 }, new() { Name = "Armour", currentValue = 95, useMaxAmount = true, maxAmount = 100 },
            new() { Name = "Night Vision" }]
    };
    readonly inventoryCharacterCustomizationSystem clothes = new() { checkAvailableArmorClothQuickAccessSlotsWhenEquippingObjectsEnabled = false };
    readonly Belongings owner;

    public ClothesTests()
    {
        // GroupBy turns the map into one group for each part: Head with Helmet and Cap, Torso with
        // Breastplate, Legs with Greaves. Each look starts inactive, so an active one later shows
        // that the piece was put on.
        looks.characterObjectTypeInfoList = [.. pieces.GroupBy(p => p.Value, (part, worn) => new characterCustomizationManager.characterObjectTypeInfo
        {
            Name = part, categoryName = part,
            characterObjectInfoList = [.. worn.Select(
                p => new characterCustomizationManager.characterObjectInfo { Name = p.Key, typeName = part, elementObject = new(p.Key) { Active = false } })],
        })];
        SceneObject model = new("Model") { looks };
        foreach (var piece in looks.characterObjectTypeInfoList.SelectMany(group => group.characterObjectInfoList)) model.Add(piece.elementObject);

        (clothes.mainCharacterCustomizationManager, clothes.mainPlayerStatsSystem) = (looks, stats);
        clothes.mainCharacterAspectCustomizationUISystem = new() { currentCharacterCustomizationManager = looks };
        Add(new SceneObject("Menu") { clothes.mainCharacterAspectCustomizationUISystem });
        // Helmet and greaves both switch on Night Vision, so removing one while the other is worn
        // must leave it on. The helmet's Strength is drawn between -4 and 4 and has to be taken
        // back as it was drawn. Cap and Breastplate have no entry here and change Strength through
        // the sets below.
        clothes.mainArmorClothPieceTemplateData = new()
        {
            armorClothPieceTemplateList =
            [
                Piece("Helmet", new() { Name = "Armour", statAmount = 20 }, new() { Name = "Strength", useRandomRange = true, randomRange = new(-4, 4) },
                    new() { Name = "Night Vision", statIsAmount = false, newBoolState = true }),
                Piece("Greaves", new() { Name = "Strength", statAmount = 1.5f, useStatMultiplier = true },
                    new() { Name = "Night Vision", statIsAmount = false, newBoolState = true }),
            ],
        };
        // The sets share the breastplate and differ in the headpiece, so changing the cap for the
        // helmet has to end Squire's 50 and begin Knight's 100 in one step.
        clothes.mainFullArmorClothTemplateData = new()
        {
            fullArmorClothTemplateList =
            [
                new()
                {
                    Name = "Knight", fullArmorPiecesList = ["Helmet", "Breastplate"], armorClothStatsInfoList = [new() { Name = "Strength", statAmount = 100 }]
                },
                new()
                {
                    Name = "Squire", fullArmorPiecesList = ["Cap", "Breastplate"], armorClothStatsInfoList = [new() { Name = "Strength", statAmount = 50 }]
                },
            ],
        };
        // A slot takes one piece at most, so a second helmet gets a slot of its own with its own
        // durability, on which the test of the twins relies. Unlimited slots keep want of room out
        // of these tests.
        owner = new(
            bag =>
            {
                bag.infiniteSlots = true;
                // Bag and clothes refer to each other, so a change begun on either side can reach
                // the other.
                bag.mainInventoryCharacterCustomizationSystem = clothes;
                bag.setObjectsAsBrokenOnEmptyDurability = bag.setTotalAmountWhenDropObject = true;
                clothes.mainInventoryManager = bag;
            },
            [clothes, stats, new Body { IsKinematic = true }, new CapsuleCollider()],
            [.. pieces.Select(p => new inventoryInfo
            {
                Name = p.Key, canBeEquiped = true, canBeDropped = true, isArmorClothAccessory = true, useDurability = true, setMaximumAmountPerSlot = true,
                maximumAmountPerSlot = 1, inventoryObjectPrefab = Template(p.Key, p.Value),
            })]);
        owner.Character.Add(model);
        owner.Character.Get<playerComponentsManager>().mainInventoryCharacterCustomizationSystem = clothes;
        foreach (string name in pieces.Keys) owner.Pick(name, 1);
    }

    static armorClothPieceTemplate Piece(string name, params armorClothStatsInfo[] effects) => new() { Name = name, armorClothStatsInfoList = [.. effects] };

    static SceneObject Template(string name, string part)
    {
        armorClothPickup pickup = new() { objectName = name, categoryName = part, storePickupOnInventory = true };
        var thing = Belongings.Template(new armorClothOnInventory { mainArmorClothPickup = pickup });
        // The template comes with a general inventoryPickup. It is destroyed at once, and the
        // clothing pickup, which also carries the part of the body, takes its place. That same
        // instance is already linked from armorClothOnInventory.
        thing.Get<inventoryPickup>().DestroyNow();
        thing.Add(pickup);
        return thing;
    }

    float Strength => stats.getStatValue("Strength");
    string Worn => string.Join(" ", clothes.currentPiecesList);
    /// <summary>
    /// Follows the order of the slots, while Worn follows that of currentPiecesList, so the tests
    /// sort both before they compare them.
    /// </summary>
    string Equipped => string.Join(" ", owner.Bag.inventoryList.Where(slot => slot.isEquipped).Select(slot => slot.Name));
    void PutOn(string name) => owner.Bag.equipObjectByName(name);

    /// <summary>
    /// Selects the slot that is both equipped and of this name, then unequips the selection, so an
    /// unworn twin is passed over. If nothing of that name is worn, Find gives null and null is
    /// what gets selected, as happens in the random test.
    /// </summary>
    void TakeOff(string name)
    {
        owner.Bag.setCurrentInventoryObject(owner.Bag.inventoryList.Find(slot => slot.isEquipped && slot.Name == name));
        owner.Bag.unEquipCurrentObject();
    }

    /// <summary>
    /// Follows Strength through one change after another: 10 plus Squire's 50 makes 60, the greaves
    /// multiply that by 1.5 to 90, and without them it is 60 again.
    /// </summary>
    [Fact]
    public void A_set_helps_once_while_all_of_it_is_worn()
    {
        PutOn("Breastplate");
        PutOn("Cap");
        Assert.Equal((60, "Squire"), (Strength, clothes.currentFullArmorClothActiveName));
        PutOn("Greaves");
        Assert.Equal(90, Strength);
        TakeOff("Greaves");
        Assert.Equal(60, Strength);
        // The cap is already worn. Putting it on again must not add the set's 50 a second time,
        // which would give 110.
        clothes.equipObject("Cap", "Head");
        Assert.Equal(60, Strength);

        // the helmet takes the cap's place
        PutOn("Helmet");
        Assert.Equal(("Breastplate Helmet", "Knight"), (Worn, clothes.currentFullArmorClothActiveName));
        Assert.Equal(Worn.Split(' ').Order(), Equipped.Split(' ').Order());
        // 10 plus Knight's 100 plus the helmet's -4 to 4. If Squire's 50 had stayed behind, the
        // result would be at least 156.
        Assert.InRange(Strength, 106, 114);
        // The set ends with the first of its pieces to go. The second must not take the 100 off
        // again, which would leave -90.
        TakeOff("Helmet");
        TakeOff("Breastplate");
        Assert.Equal((10, "", ""), (Strength, Worn, Equipped));
    }

    [Fact]
    public void What_is_not_worn_takes_nothing_off_with_it()
    {
        PutOn("Helmet");
        owner.Pick("Helmet", 1);
        // Unequips what is not worn: the cap and the second helmet. The latter shares its name
        // with the one on the head, so going by the name alone would undress the wearer. FindAll
        // collects the slots first, so the loop does not run over the bag's own list.
        foreach (var slot in owner.Bag.inventoryList.FindAll(slot => !slot.isEquipped && slot.Name is ("Cap" or "Helmet")))
        {
            owner.Bag.setCurrentInventoryObject(slot);
            owner.Bag.unEquipCurrentObject();
        }
        clothes.unequipObject("Cap", "Head");
        Assert.Equal(("Helmet", "Helmet", true), (Worn, Equipped, looks.getcharacterObjectInfoByName("Helmet").elementObject.Active));

        // worn from the beginning, and gone when it is torn off
        clothes.equipObject("Breastplate", "Torso");
        clothes.instantiatePiecesDroppedExternallyEnabled = false;
        clothes.dropArmorClothPieceByName("Breastplate");
        Assert.Equal(("Helmet", 1), (Worn, owner.Held("Breastplate")));
    }

    /// <summary>
    /// Makes 800 random moves from a fixed seed, so a failure can be repeated. After each move
    /// clothes and bag must agree on what is worn, each piece must exist exactly once in the bag or
    /// on the ground, and Night Vision must be on exactly while helmet or greaves are worn.
    /// </summary>
    [Fact]
    public void After_hundreds_of_changes_of_clothes_nobody_is_stronger_or_has_lost_anything()
    {
        Chance.Seed(5);
        int changes = 0;
        for (int move = 0; move < 800; move++)
        {
            string name = Chance.Pick([.. pieces.Keys]), before = Worn;
            switch (Chance.Range(0, 7))
            {
                case 0 or 1: PutOn(name); break;
                case 2: TakeOff(name); break;
                case 3: clothes.dropArmorClothPieceByName(name); break;
                // Switches the look off at the look manager, past bag and clothes. Both have to
                // follow, or the comparison of Worn and Equipped fails.
                case 4: looks.setObjectState(false, name, false, "", false); break;
                // The blow falls on a part of the body, not on a piece: drawing Cap wears out the
                // helmet if that is what is on the head.
                case 5: clothes.addOrRemoveDurabilityAmountToObjectByCategoryName(pieces[name], -3, false); break;
                case 6:
                    foreach (var thing in Scenes.FindAll<pickUpObject>())
                    {
                        thing.getComponents();
                        thing.setCurrentUser(owner.Character);
                        thing.pickObjectByButton();
                        if (thing.amount < 1) thing.SceneObject.DestroyNow();
                    }
                    break;
            }
            RunFrame();
            if (Worn != before) changes++;
            Assert.Equal(Worn.Split(' ').Order(), Equipped.Split(' ').Order());
            foreach (string piece in pieces.Keys)
                Assert.Equal(1, owner.Held(piece) + Scenes.FindAll<pickUpObject>().Where(p => p.getPickupObjectName() == piece).Sum(p => p.amount));
            Assert.Equal(clothes.currentPiecesList.Exists(n => n is "Helmet" or "Greaves"), stats.getBoolStatValue("Night Vision"));
        }
        // Too few changes would mean that the rules above were hardly put to the test.
        Assert.InRange(changes, 200, 800);
        foreach (string name in pieces.Keys) TakeOff(name);
        // Undressed, the wearer must be back at his first values with no remembered stat change
        // left over. Strength is rounded because many changes by fractions leave small errors in a
        // float.
        Assert.Equal((10f, 95f, 0), (MathF.Round(Strength, 2), stats.getStatValue("Armour"), clothes.temporalStatValueList.Count));
    }

    [Fact]
    public void The_piece_that_was_hit_wears_out_and_not_its_twin_in_the_bag()
    {
        int felt = 0;
        (looks.useEventOnDurabilityAffectedEnabled, clothes.useEventOnDurabilityAffectedEnabled) = (true, true);
        looks.durabilityPartInfoList = [new() { Name = "Head" }];
        looks.durabilityPartInfoList[0].eventOnDurabilityAffectedEnabled.AddListener(() => felt++);
        owner.Pick("Helmet", 1);
        var helmets = owner.Bag.inventoryList.FindAll(slot => slot.Name == "Helmet");
        // Chooses the second helmet by its slot, since the name would not tell which of the two is
        // meant.
        owner.Bag.setCurrentInventoryObject(helmets[1]);
        owner.Bag.equipCurrentObject();
        clothes.addOrRemoveDurabilityAmountToObjectByCategoryName("Head", -30, false);
        clothes.updateDurabilityAmountStateOnAllObjects();
        Assert.Equal((100f, 70f, 1), (helmets[0].durabilityAmount, helmets[1].durabilityAmount, felt));
        // Far more than the 70 that are left: durability must stop at 0 and break the worn helmet,
        // while the twin stays whole.
        clothes.addOrRemoveDurabilityAmountToObjectByCategoryName("Head", -300, false);
        Assert.Equal((false, true, 0f), (helmets[0].objectIsBroken, helmets[1].objectIsBroken, clothes.getDurabilityAmountStateOnObjectByName("Helmet")));
        clothes.repairObjectFully("Helmet");
        TakeOff("Helmet");
        Assert.Equal((100f, false), (helmets[1].durabilityAmount, helmets[1].objectIsBroken));
    }

    /// <summary>
    /// Without a bag the clothes come from the list named Guard, and in the second case a look
    /// template is switched on as well; both must end in the same clothes. Crown has no look and
    /// has to be passed over. The template is chosen at random, but from a list of one, so the
    /// outcome is fixed.
    /// </summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Who_has_no_bag_begins_in_his_clothes(bool fromLook)
    {
        inventoryCharacterCustomizationSystem own = new()
        {
            useInventoryManager = false, mainPlayerStatsSystem = stats, mainFullArmorClothTemplateData = clothes.mainFullArmorClothTemplateData,
            setInitialArmorClothPieceList = true, initialArmorClothPieceListName = "Guard",
            initialArmorClothInfoList = [new() { Name = "Guard", initialArmorClothPieceList = ["Crown", "Cap", "Breastplate"] }],
            useCharacterAspectCustomizationTemplate = fromLook, useRandomCharacterAspectCustomizationTemplate = true, characterAspectCustomizationTemplateList =
            [
                new()
                {
                    characterCustomizationTypeInfoList = [new()
                    {
                        characterCustomizationInfoList = [new() { Name = "Cap", typeName = "Object", boolValue = true },
                            new() { Name = "Breastplate", typeName = "Object", boolValue = true }]
                    }]
                },
            ],
        };
        // Both clothing systems work on the same stats, so the first is switched off before the
        // second joins the character.
        clothes.Enabled = false;
        owner.Character.Add(own);
        Run(.1f);
        Assert.Equal(("Cap Breastplate", 60), (string.Join(" ", own.currentPiecesList), Strength));
        // Without the cap the Squire set is broken, so Strength falls from 60 to 10 although the
        // breastplate stays on. The cap becomes the one pickup on the ground.
        own.dropArmorClothPieceByCategoryName("Head");
        Assert.Equal(("Breastplate", 10, 1), (string.Join(" ", own.currentPiecesList), Strength, Scenes.FindAll<pickUpObject>().Count));
    }

    [Fact]
    public void The_view_of_oneself_closes_with_the_bag_and_leaves_all_as_it_was()
    {
        SceneObject rig = new("Rig"), eye = new("Eye") { Parts = [new Camera()] };
        rig.Add(eye);
        Add(rig);
        int opened = 0;
        clothes.mainCameraTransform = eye.Transform;
        clothes.cameraPositionOffset = new(0, 1, 3);
        clothes.currentCategoryListToUseActive = ["Things"];
        clothes.eventOnOpenMenu.AddListener(() => opened++);
        // The menu is still closed, so the request to turn the character must be refused.
        clothes.inputSetRotationInputActive(true);
        Assert.False(clothes.rotationInputActive);

        owner.Bag.openOrCloseInventory(true);
        clothes.openOrCloseCustomizationMenu(true);
        // Opening what is already open must not raise the event again, hence the single call
        // expected in opened.
        clothes.openOrCloseCustomizationMenu(true);
        Run(.1f);
        Assert.Equal((1, true, 3f), (opened, clothes.menuOpened, MathF.Round(eye.Transform.Position.Z - owner.Character.Transform.Position.Z, 2)));
        // He is turned while the view is open, and only the bag is closed afterwards. The menu has
        // to close with it, put the camera back under its rig and let him face along Z again.
        owner.Character.Transform.Rotation = Quaternion.Euler(0, 90, 0);
        owner.Bag.openOrCloseInventory(false);
        RunFrame();
        Assert.False(clothes.menuOpened);
        Assert.Equal((rig.Transform, Vector3.Zero), (eye.Transform.Parent, eye.Transform.LocalPosition));
        Assert.True(owner.Character.Transform.Forward.Z > .99f);

        // before a wall he turns round
        Add(new SceneObject("Wall") { Position = new(0, 0, 1.5f), Parts = [new BoxCollider { Size = new(9, 9, .1f) }] });
        // The wall stands at 1.5, nearer than the offset of 3, so the camera has to stay on this
        // side of it.
        owner.Bag.openOrCloseInventory(true);
        clothes.openOrCloseCustomizationMenu(true);
        Assert.True(eye.Transform.Position.Z < 1.4f);
    }
}
