/*
 * Builds small weapons and poses by hand and checks what the weapon builder and the copying of
 * poses make of them. Part hangs a named object below another, and Poses uses it to make a weapon
 * whose poses are gathered into a list. Copying goes through a buffer that several weapons share,
 * so a copy has to come before the paste, and weaponID decides whether a list of poses is taken
 * over.
 */
namespace HollowHunt.Tests;

/// <summary>New weapons out of old ones, and poses that go from one to another.</summary>
public class WeaponMakingTests : SceneTest
{
    /// <summary>
    /// The place is set before the part is added and counts from the parent: a part at (1, 0, 0)
    /// below one at (1, 0, 0) stands at (2, 0, 0). The transform is returned so that further parts
    /// can be hung from it.
    /// </summary>
    static Transform Part(Transform below, string name, Vector3 place = default)
    {
        SceneObject part = new(name) { Position = place };
        below.SceneObject.Add(part);
        return part.Transform;
    }

    [Fact]
    public void A_weapon_gets_other_parts_and_a_name_of_its_own_and_keeps_the_marks_of_the_hands()
    {
        Carrier carrier = new(1, 2);
        var weapon = carrier.Weapons.weaponsList[0];
        var model = Part(weapon.weaponGameObject.Transform, "Model");
        // The mark hangs from the barrel that is about to be replaced, so it goes with that barrel
        // unless the builder moves it over.
        Transform barrel = Part(model, "Barrel"), mark = Part(barrel, "Left hand"), stock = Part(model, "Stock"), strap = Part(model, "Strap"),
            bolt = Part(model, "Bolt");
        List<string> told = [];
        // The three entries take three ways: the barrel has a new mesh and is replaced, the stock
        // has none but is flagged for removal and takes its strap along, and the bolt has neither
        // and stays.
        weaponBuilder builder = new()
        {
            mainPlayerWeaponsManager = carrier.Weapons, mainIKWeaponSystem = weapon, mainPlayerWeaponSystem = weapon.weaponSystemManager,
            weaponMeshParent = model.SceneObject, createWeaponInventoryActive = true, createWeaponAmmoInventoryActive = true,
            weaponName = "1", weaponPartInfoList =
            [
                new()
                {
                    currentWeaponMesh = barrel.SceneObject, newWeaponMesh = new("Long barrel"), weaponMeshParent = model, containsIKTransform = true,
                    IKPositionsListOnMesh = [mark]
                },
                new()
                {
                    currentWeaponMesh = stock.SceneObject, extraWeaponPartMeshesList = [strap.SceneObject], removeWeaponPartIfNoNewMesh = true,
                    useEventOnUseWeaponPartDisabled = true, useEventOnUseWeaponPartEnabled = true
                },
                new() { currentWeaponMesh = bolt.SceneObject },
            ],
            weaponSettingsInfoList = [new() { useFloatValue = true, floatValue = 3 }],
        };
        // Both events are listened to, so that the wrong one would show up in the list too.
        builder.weaponPartInfoList[1].eventOnUseWeaponPartDisabled.AddListener(() => told.Add("no stock"));
        builder.weaponPartInfoList[1].eventOnUseWeaponPartEnabled.AddListener(() => told.Add("stock"));
        builder.weaponSettingsInfoList[0].eventToSetFloatValue.AddListener(value => told.Add($"{value}"));
        weapon.SceneObject.Add(builder);
        weapon.weaponAmmoMesh = new("Box");
        SceneObject kept = new("Carbine on the ground");
        // The name "Carbine", set later, is looked up here: the weapon gets the prefab listed
        // under it, and the build adds "Carbine Ammo", which the list does not hold yet.
        inventoryListManager list = new()
        {
            inventoryCategoryInfoList =
            {
                new() { Name = "Weapons", inventoryList = [new() { Name = "Carbine", inventoryObjectPrefab = kept }] }, new() { Name = "Ammo" }
            },
        };
        Add(new("List") { list });
        list.updateSingleInventoryList();
        Run(.1f);

        Texture icon = new();
        builder.setNewWeaponName("Carbine");
        builder.setWeaponInventorySlotIconInEditor(icon);
        // A null icon has to leave the earlier one in place, as the check after the build shows.
        builder.setWeaponInventorySlotIconInEditor(null);
        builder.buildWeapon();
        Assert.Equal(icon, weapon.weaponSystemManager.getWeaponInventorySlotIcon());
        // The new mesh is put in as a copy with "(Clone)" in its name, and the order of the
        // children does not matter, hence the trimming and the sorting.
        Assert.Equal(["Bolt", "Long barrel"], model.Children.Select(part => part.SceneObject.Name.Replace("(Clone)", "")).Order());
        // By now the entry points to the new barrel, no longer to the one it was made with.
        Assert.Equal(builder.weaponPartInfoList[0].currentWeaponMesh.Transform, mark.Parent);
        Assert.Equal(["no stock", "3"], told);
        Assert.Equal((weapon, null, kept),
            (carrier.Weapons.getIKWeaponSystem("Carbine"), carrier.Weapons.getIKWeaponSystem("1"), weapon.inventoryWeaponPrefabObject));
        Assert.Equal(("Carbine Ammo", 10), (weapon.getWeaponSystemAmmoName(), list.getInventoryInfoFromName("Carbine Ammo")?.amountPerUnit));
    }

    /// <summary>
    /// Makes one pose below the weapon for each place, in that order. The name and the parent of
    /// the new list must be set before addNewList, which gathers the poses into
    /// weaponsTransformInfoList.
    /// </summary>
    static weaponTransformInfoSystem Poses(int kind, weaponTransformData buffer, params Vector3[] places)
    {
        SceneObject weapon = new("Weapon");
        weaponTransformInfoSystem poses = new() { weaponID = kind, mainWeaponTransformData = buffer };
        weapon.Add(poses);
        foreach (var place in places) Part(weapon.Transform, "Pose", place);
        Add(weapon);
        (poses.newListToAddName, poses.newListToAddParent) = ("Hands", weapon.Transform);
        poses.addNewList();
        return poses;
    }

    static float[] Xs(weaponTransformInfoSystem poses) => [.. poses.weaponsTransformInfoList[0].objectTransformInfoList.Select(place => place.LocalPosition.X)];

    [Fact]
    public void Poses_go_to_weapons_of_the_same_kind_alone()
    {
        weaponTransformData buffer = new();
        var from = Poses(3, buffer, new(1, 0, 0), new(2, 0, 0));
        var to = Poses(3, buffer, default, default, new(9, 0, 0));
        var other = Poses(7, buffer, new Vector3(5, 0, 0));
        from.copyTransformValuesToBuffer();
        // The second copy has to replace the first, or the buffer would hold two entries for one
        // kind.
        from.copyTransformValuesToBuffer();
        Assert.Single(buffer.objectsTransformInfoList);
        // Two poses go onto three: the first two become 1 and 2, and the third keeps its 9. The
        // weapon of kind 7 keeps its 5.
        to.pasteTransformValuesToBuffer();
        other.pasteTransformValuesToBuffer();
        Assert.Equal([1, 2, 9], Xs(to));
        Assert.Equal([5], Xs(other));
        Assert.Equal(2, to.numberOfElements);

        other.copyTransformValuesToBuffer();
        // What was copied last is the 5 of kind 7, which must not reach a weapon of kind 3.
        from.pasteTransformValuesToBuffer();
        Assert.Equal([1, 2], Xs(from));
    }

    [Fact]
    public void Poses_are_shifted_together_and_each_as_far()
    {
        var poses = Poses(1, null, new Vector3(1, 0, 0));
        var inner = Part(poses.weaponsTransformInfoList[0].objectTransformInfoList[0], "Inner", new(1, 0, 0));
        poses.mainWeaponPositionsParentThirdPerson = [poses.Transform];
        poses.getMainWeaponPositionChildsThirdPerson();
        // The pose moves from (1, 0, 0) to (1, 1, 0) and carries the inner part along to (2, 1,
        // 0). Were the inner part shifted by itself as well, it would end at (2, 2, 0).
        poses.setCurrentOffsetParentOnThirdPersonWithOffsetValue(new(0, 1, 0));
        Assert.Equal((new Vector3(1, 1, 0), new Vector3(2, 1, 0)), (inner.Parent.Position, inner.Position));
    }

    [Fact]
    public void One_place_is_copied_from_weapon_to_weapon()
    {
        Carrier carrier = new(1, 2);
        Transform from = new SceneObject("From") { Position = new(1, 2, 3), Angles = new(0, 90, 0) }.Transform,
            to = new SceneObject("To") { Position = new(4, 4, 4) }.Transform;
        // Nothing has been copied yet, so the paste must leave the place alone.
        carrier.Weapons.weaponsList[1].pasteTransformValuesToBuffer(to);
        Assert.Equal(new(4, 4, 4), to.LocalPosition);

        carrier.Weapons.weaponsList[0].copyTransformValuesToBuffer(to);
        // The later copy wins, and it is pasted through another weapon than the one that took it,
        // so the two must share what was copied.
        carrier.Weapons.weaponsList[0].copyTransformValuesToBuffer(from);
        carrier.Weapons.weaponsList[1].pasteTransformValuesToBuffer(to);
        Assert.Equal((from.LocalPosition, from.LocalRotation), (to.LocalPosition, to.LocalRotation));
    }
}
