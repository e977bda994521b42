/*
 * Tests characterCustomizationManager, which decides which parts of a character model are shown.
 * The constructor builds a wardrobe of body parts, clothes and accessories, each with its own
 * object below one model, and puts on short hair and a full beard. Tests change the look through
 * Wear and Choose and compare Seen, the names of the active objects. Others cover templates, body
 * shapes, the inventory helper and pieces that are spawned on demand.
 */
using static Qorvel.characterCustomizationManager;

namespace HollowHunt.Tests;

/// <summary>Clothes cover the body, hats hide hair, and nothing is left bare or doubled.</summary>
public class LooksTests : SceneTest
{
    readonly characterCustomizationManager looks = new();

    public LooksTests()
    {
        // Body parts are matched to clothes by typeName: whatever has the type "Torso" covers the
        // element "Torso".
        looks.mainCharacterBaseInfo.characterObjectInfoList = [Element("Head"), Element("Torso"), Element("Legs")];
        looks.characterObjectTypeInfoList =
        [
            Group("Torso", Element("Jacket", "Torso"), Element("Coat", "Torso", "Legs"), Element("Sash", "Torso")), Group("Legs", Element("Trousers", "Legs")),
            Group("Head", Element("Helmet", "Head"), Element("Cap", "Head"), Element("Glasses", "Head")),
        ];
        looks.characterAccessoriesTypeInfoList = [Group("Hair", Element("Short", "Head"), Element("Long", "Head")), Group("Beard", Element("Full", "Head"))];
        looks.objectsOnHeadList = ["Hair", "Beard"];
        // Helmet and cap both hide accessories. The helmet has no list of its own, so all of
        // objectsOnHeadList goes; the next line narrows the cap to the hair, and the beard stays.
        Piece("Helmet").disableAccesoriesSameTypeName = Piece("Cap").disableAccesoriesSameTypeName = true;
        (Piece("Cap").useCustomAccessoryTypeListToDisable, Piece("Cap").customAccessoryTypeListToDisable) = (true, ["Hair"]);
        // These three leave the body part below them visible, as a sash does not replace a torso.
        Piece("Cap").ignoreDisableSameTypeName = Piece("Glasses").ignoreDisableSameTypeName = Piece("Sash").ignoreDisableSameTypeName = true;

        SceneObject model = new("Model") { looks };
        // Objects are added in list order, body first, then clothes, then accessories, and Seen
        // reports them in that order whatever was put on first.
        foreach (var part in looks.mainCharacterBaseInfo.characterObjectInfoList) model.Add(part.elementObject = new(part.Name));
        foreach (var element in looks.characterObjectTypeInfoList.Concat(looks.characterAccessoriesTypeInfoList).SelectMany(g => g.characterObjectInfoList))
        {
            model.Add(element.elementObject = new(element.Name));
            // Only clothes and accessories start switched off; the bare body stays visible.
            element.elementObject.Active = false;
        }
        Add(model);
        Choose("Short");
        Choose("Full");
    }

    [Fact]
    public void What_is_worn_covers_the_body_and_what_comes_off_bares_it()
    {
        Assert.Equal("Head Torso Legs Short Full", Seen);
        Wear("Coat");
        Assert.Equal("Head Coat Short Full", Seen);
        // The trousers go on while the coat already covers the legs. When the coat comes off, the
        // torso is bared but the legs stay covered by the trousers.
        Wear("Trousers");
        Wear("Coat", false);
        Assert.Equal("Head Torso Trousers Short Full", Seen);
        // one piece takes another's place
        Wear("Jacket");
        // Jacket, coat and sash share the group "Torso", so each one pushes out the one before.
        // The trousers belong to another group and stay through all three changes.
        Wear("Coat");
        Wear("Sash");
        Assert.Equal("Head Torso Sash Trousers Short Full", Seen);
        // The first call asks what is worn in a category, the second in which category a piece
        // belongs, worn or not. A category with nothing on gives an empty string.
        Assert.Equal(("Sash", "Torso", ""),
            (looks.getArmorClothPieceByName("Torso"), looks.getArmorClothCategoryByName("Coat"), looks.getArmorClothPieceByName("Head")));
        Assert.False(looks.setObjectState(true, "Crown", false, "", true));
    }

    [Fact]
    public void Hats_hide_hair_for_as_long_as_they_are_worn()
    {
        Wear("Helmet");
        Assert.Equal("Torso Legs Helmet", Seen);
        // chosen below the helmet
        Choose("Long");
        Assert.Equal("Torso Legs Helmet", Seen);
        Wear("Cap");
        Assert.Equal("Head Torso Legs Cap Full", Seen);
        Wear("Cap", false);
        Assert.Equal("Head Torso Legs Long Full", Seen);
    }

    [Fact]
    public void An_accessory_can_hide_another_one()
    {
        var hat = Element("Hat", "Head");
        looks.characterAccessoriesTypeInfoList.Add(Group("Hats", hat));
        // Without this entry the hat would not count as something on the head, and the look at the
        // bare face below is expected to remove it.
        looks.objectsOnHeadList.Add("Hats");
        looks.SceneObject.Add(hat.elementObject = new("Hat") { Active = false });
        hat.disableAccesoriesSameTypeName = hat.useCustomAccessoryTypeListToDisable = true;
        hat.customAccessoryTypeListToDisable = ["Hair"];
        looks.setObjectState(true, "Hat", false, "", false);
        Assert.Equal("Head Torso Legs Full Hat", Seen);
        // True shows the bare face with the hair that the hat was hiding; false brings the
        // headgear back.
        looks.enableOrDisableHeadTemporaly(true);
        Assert.Equal("Head Torso Legs Short Full", Seen);
        looks.enableOrDisableHeadTemporaly(false);
        looks.setObjectState(false, "Hat", false, "", false);
        Assert.Equal("Head Torso Legs Short Full", Seen);
    }

    [Theory]
    [InlineData("Helmet", "Torso Legs Helmet")]
    [InlineData("Cap", "Head Torso Legs Cap Full")]
    [InlineData("Glasses", "Head Torso Legs Glasses Short Full")]
    public void After_a_look_at_the_bare_face_everything_is_as_before(string hat, string worn)
    {
        Wear(hat);
        looks.enableOrDisableHeadTemporaly(true);
        Assert.Equal("Head Torso Legs Short Full", Seen);
        looks.enableOrDisableHeadTemporaly(false);
        Assert.Equal(worn, Seen);

        // The hat is taken off during the look at the bare face, so ending the look must not put
        // it back on.
        looks.enableOrDisableHeadTemporaly(true);
        Wear(hat, false);
        looks.enableOrDisableHeadTemporaly(false);
        Assert.Equal("Head Torso Legs Short Full", Seen);
    }

    [Fact]
    public void What_is_put_on_in_first_person_shows_later()
    {
        looks.checkCameraViewToFirstOrThirdPerson(true);
        Wear("Coat");
        Wear("Cap");
        Choose("Long");
        // First person hides the whole model, but the changes are still recorded. Back in third
        // person the long hair stays hidden, because the cap covers hair.
        Assert.Equal("", Seen);
        looks.checkCameraViewToFirstOrThirdPerson(false);
        Assert.Equal("Head Coat Cap Full", Seen);
    }

    [Fact]
    public void Pieces_for_one_part_of_the_body_exclude_each_other_unless_they_are_listed_together()
    {
        Assert.Empty(looks.checkIfArmorPartCanBeEquippedOnSameBodyPart("Jacket"));
        Wear("Jacket");
        // The result names the worn piece that is in the way. The empty entry after it is there
        // when the two exclude each other and missing when one enabled list holds both, as with
        // sash and jacket below; the coat is not in that list.
        Assert.Equal(["Jacket", ""], looks.checkIfArmorPartCanBeEquippedOnSameBodyPart("Sash"));
        looks.useMultipleBodyPartsInfoList = true;
        looks.multipleBodyPartsInfoList = [new() { listEnabled = true, armorPartsAllowedTogetherList = ["Sash", "Jacket"] }];
        Assert.Equal(["Jacket"], looks.checkIfArmorPartCanBeEquippedOnSameBodyPart("Sash"));
        Assert.Equal(["Jacket", ""], looks.checkIfArmorPartCanBeEquippedOnSameBodyPart("Coat"));
    }

    [Fact]
    public void A_template_gives_a_whole_look_or_changes_part_of_one()
    {
        Wear("Helmet");
        characterCustomizationInfo Option(string type, string name, string category = "") =>
            new() { typeName = type, Name = name, categoryName = category, boolValue = true };
        characterAspectCustomizationTemplate Template(params characterCustomizationInfo[] options) =>
            new() { characterCustomizationTypeInfoList = [new() { characterCustomizationInfoList = [.. options] }] };

        // With true the template is the whole look: the helmet goes, and so does the beard that it
        // does not mention. The long hair is set but hidden by the cap.
        looks.setCustomizationFromTemplate(Template(Option("Accessories", "Long"), Option("Object", "Coat"), Option("Object", "Cap")), true);
        Assert.Equal("Head Coat Cap", Seen);
        // With false only the named categories change. "none" empties the category "Head", which
        // uncovers the long hair, and the jacket replaces the coat, which bares the legs.
        looks.setCustomizationFromTemplate(Template(Option("Object", "Jacket", "Torso"), Option("Object", "none", "Head")), false);
        Assert.Equal("Head Legs Jacket Long", Seen);
        Assert.Equal("Jacket", string.Join(" ", looks.currentPiecesList));
    }

    [Fact]
    public void A_shape_goes_to_the_body_and_to_what_is_worn_and_comes_back_from_a_saved_game()
    {
        // The smallest mesh that can carry a shape: one vertex and no triangles.
        SkinnedMeshRenderer Mesh() => new() { Mesh = new() { Positions = new Vector3[1], Normals = new Vector3[1], Skin = new SkinWeight[1], Triangles = [] } };
        SkinnedMeshRenderer body = Mesh(), coat = Mesh();
        looks.characterBlendShapeTypeInfoList = [.. new[] { body, coat }.Select(mesh => new characterBlendShapeTypeInfo
        {
            mainSkinnedMeshRenderer = mesh, characterBlendShapeInfoList = [new() { Name = "Belly", blendShapeIndex = 1, blendShapeLimits = new(0, 50) }],
        })];
        // The last argument is the scale of the value: 40 of 100 within the limits 0 to 50 puts 20
        // on each mesh, and reading with the same scale gives 40 again. An unknown name reads as
        // -1.
        looks.setBlendShapeValue("Belly", 40, false, 100);
        Assert.Equal((20, 20, 40, -1), (body.GetShape(1), coat.GetShape(1), looks.getBlendShapeValue("Belly", 100), looks.getBlendShapeValue("Nose", 100)));

        characterCustomizationBlendshapesHelper helper = new() { playerGameObject = looks.SceneObject };
        helper.storeBlendshapesCustomization();
        List<temporalBlendshapeInfo> saved = [.. helper.temporalBlendshapeInfoList];
        // One entry is stored for each mesh. These values are in mesh units, without a scale, so
        // 90 is cut to the limit 50; taken as a percentage it would give 45.
        saved[0].blendShapeValue = saved[1].blendShapeValue = 90;
        looks.setBlendShapeValue("Belly", 0, true, -1);
        // The value itself is left open here; what matters is that body and coat get the same one,
        // or the body would show through.
        Assert.Equal(body.GetShape(1), coat.GetShape(1));
        helper.temporalBlendshapeInfoList = saved;
        helper.setBlendshapeList();
        Assert.Equal((50, 50), (body.GetShape(1), coat.GetShape(1)));
        Assert.Equal("Head Torso Legs Short Full", Seen);
    }

    [Fact]
    public void What_somebody_wears_can_be_read_as_an_inventory()
    {
        // The list knows the coat but not the cap, so the cap, though worn, is missing from the
        // result.
        inventoryListManager list = new() { inventoryCategoryInfoList = { new() { Name = "Clothes", inventoryList = [new() { Name = "Coat" }] } } };
        characterCustomizationInventoryHelper helper = new() { mainCharacterCustomizationManager = looks, mainInventoryListManager = list };
        Add(new("List") { list, helper });
        Wear("Coat");
        Wear("Cap");
        helper.storeCustomizationElementsAsInventory();
        var only = Assert.Single(helper.getInventoryList());
        // The returned coat is marked as equipped while the entry in the list is not, so the
        // helper must hand out a copy and leave the shared list unchanged.
        Assert.Equal(("Coat", 1, true, false), (only.Name, only.amount, only.isEquipped, list.getInventoryInfoFromName("Coat").isEquipped));
    }

    [Fact]
    public void What_is_made_from_a_template_hangs_on_the_body_once_it_is_needed()
    {
        var head = looks.characterObjectTypeInfoList[2].characterObjectInfoList;
        head.Add(new()
        {
            Name = "Lamp", typeName = "Head", ignoreDisableSameTypeName = true, spawnElementObject = true, humanBodyBone = Bone.Head,
            objectToSpawn = new("Lamp"), useCustomSpawnPositionRotation = true, customSpawnPosition = new(0, .1f, 0)
        });
        Wear("Lamp");
        // There is no animator yet and so no bone to hang the lamp on; nothing is spawned until
        // the same call is repeated with one.
        Assert.Null(head[^1].elementObject);

        var character = Add(KitCharacter.Make());
        Animator animator = new();
        character.Add(new SceneObject("Body") { animator });
        looks.mainAnimator = animator;
        looks.setCharacterTransform(character.GetBelow<playerController>().Transform);
        Wear("Lamp");
        Assert.Equal((animator.GetBone(Bone.Head), true, .1f),
            (head[^1].elementObject.Transform.Parent, head[^1].elementObject.Active, head[^1].elementObject.Transform.LocalPosition.Y));
    }

    /// <summary>
    /// Reads the direct children only. The spawned lamp hangs on a bone and would not appear here.
    /// </summary>
    string Seen => string.Join(" ", looks.Transform.Children.Where(part => part.SceneObject.Active).Select(part => part.Name));
    characterObjectInfo Piece(string name) => looks.getcharacterObjectInfoByName(name);
    /// <summary>
    /// Every name except "Full" is looked for in "Hair", so an accessory of another group has to
    /// call setObjectState itself, as the hat does.
    /// </summary>
    void Choose(string accessory) => looks.setObjectState(true, accessory, true, accessory == "Full" ? "Beard" : "Hair", false);

    /// <summary>
    /// The last argument of setObjectState is true for clothes and false for accessories. The
    /// equipped state is updated only when the piece was found and set, so a refused change leaves
    /// no trace.
    /// </summary>
    void Wear(string piece, bool state = true)
    {
        string part = looks.getArmorClothCategoryByName(piece);
        if (looks.setObjectState(state, piece, true, part, true)) looks.checkEquippedStateOnObject(state, piece, part);
    }

    static characterObjectTypeInfo Group(string name, params characterObjectInfo[] elements) =>
        new() { Name = name, categoryName = name, characterObjectInfoList = [.. elements] };
    static characterObjectInfo Element(string name, string part = null, params string[] more) =>
        new() { Name = name, typeName = part ?? name, useExtraTypeNameList = more.Length > 0, extraTypeNameList = [.. more] };
}
