/*
 * Checks how weapons change between the body and the camera. The constructor joins a carrier, a
 * camera and two parents, one on the body and one before the eyes, and gives each weapon a mesh
 * with a part below it. The tests set firstPersonActive on the camera themselves and then call
 * setCurrentWeaponsParent, which moves the weapons' common parent and changes the layer of their
 * meshes.
 */
namespace HollowHunt.Tests;

public class WeaponViewTests : SceneTest
{
    readonly Carrier carrier = new(1, 2);
    readonly playerCamera view;
    readonly Transform onBody = new SceneObject("On the body").Transform, beforeEyes = new SceneObject("Before the eyes").Transform;

    playerWeaponsManager Weapons => carrier.Weapons;

    public WeaponViewTests()
    {
        // The layer must be named before weaponsLayer refers to it by that name.
        Layers.Name(7, "Hands");
        SceneObject all = new("Weapons");
        view = Weapons.playerCameraManager;
        view.weaponsManager = Weapons;
        carrier.Who.SceneObject.Add(onBody.SceneObject);
        view.SceneObject.Add(beforeEyes.SceneObject);
        onBody.SceneObject.Add(all);
        Weapons.weaponsParent = all.Transform;
        (Weapons.thirdPersonParent, Weapons.firstPersonParent) = (onBody, beforeEyes);
        Weapons.weaponsLayer = "Hands";
        // The sight lies below the mesh, so that a change of layer that stops at the mesh itself
        // is noticed.
        foreach (var weapon in Weapons.weaponsList)
            weapon.weaponGameObject.Add(weapon.weaponSystemManager.weaponSettings.weaponMesh = new("Mesh") { new SceneObject("Sight") });
        Run(.1f);
    }

    [Fact]
    public void A_drawn_weapon_goes_along_into_the_view_that_begins()
    {
        Weapons.inputDrawWeapon();
        Run(.5f);
        Assert.True(Weapons.carryingWeaponInThirdPerson);

        // The camera's flag and the call must agree, as the test takes the place of the code that
        // changes the view.
        view.firstPersonActive = true;
        Weapons.setCurrentWeaponsParent(true);
        Run(.5f);
        Assert.Equal((false, true, false), (Weapons.carryingWeaponInThirdPerson, Weapons.carryingWeaponInFirstPerson, Weapons.weaponsAreMoving()));
        Assert.Equal((beforeEyes, 7), (Weapons.weaponsParent.Parent, LayerOfSight));

        view.firstPersonActive = false;
        Weapons.setCurrentWeaponsParent(false);
        // Checked before a frame runs: the weapon must count as carried on the body at once, and
        // the wait below shows that it stays so.
        Assert.Equal((true, false, true), (Weapons.carryingWeaponInThirdPerson, Weapons.carryingWeaponInFirstPerson, Weapons.currentIKWeapon.carrying));
        Run(.5f);
        Assert.True(Weapons.carryingWeaponInThirdPerson);
        Assert.Equal((onBody, 0), (Weapons.weaponsParent.Parent, LayerOfSight));
    }

    [Fact]
    public void Weapons_are_picked_up_and_dropped_before_the_eyes_too()
    {
        view.firstPersonActive = true;
        Weapons.setCurrentWeaponsParent(true);
        // With these flags a drop brings out the next weapon and a pick-up draws what was picked:
        // "1" is dropped and "2" is held, and after the second drop nothing is left.
        Weapons.canDropWeapons = Weapons.changeToNextWeaponWhenDrop = Weapons.setWeaponWhenPicked = true;
        foreach (var weapon in Weapons.weaponsList) weapon.weaponPrefabModel = new("Left");
        Weapons.inputDrawWeapon();
        Run(.5f);

        Weapons.dropWeapon();
        Run(1);
        AssertHeld("2");
        Weapons.dropWeapon();
        Run(1);
        Assert.Equal((false, false), (Weapons.isUsingWeapons(), Weapons.anyWeaponAvailable));
        // The second pick-up runs if the first succeeds, and the one picked last ends up in the
        // hands.
        Assert.True(Weapons.pickWeapon("1") && Weapons.pickWeapon("2"));
        Run(1);
        AssertHeld("2");

        void AssertHeld(string name)
        {
            Assert.Equal((name, true, false), (carrier.Current, Weapons.carryingWeaponInFirstPerson, Weapons.weaponsAreMoving()));
            // The mesh of the held weapon must be shown and that of the other hidden, so a mesh
            // left visible fails as well.
            Assert.All(Weapons.weaponsList,
                weapon => Assert.Equal(weapon.getWeaponSystemName() == name, weapon.weaponSystemManager.weaponSettings.weaponMesh.Active));
        }
    }

    [Fact]
    public void Weapons_hang_from_the_camera_while_it_rides_in_the_head()
    {
        Weapons.setFullBodyAwarenessActiveState(true, false, view.pivotCameraTransform);
        // The weapons hang from the camera here, yet their layer stays 0 and not the 7 of the
        // first-person view.
        Assert.Equal((view.pivotCameraTransform, Weapons.fullBodyAwarenessWeaponsParentOffsetPosition, 0),
            (Weapons.weaponsParent.Parent, Weapons.weaponsParent.LocalPosition, LayerOfSight));
        Assert.All(Weapons.weaponsList, weapon => Assert.True(weapon.fullBodyAwarenessActive));

        Weapons.setFullBodyAwarenessActiveState(false, false, view.pivotCameraTransform);
        Assert.Equal(onBody, Weapons.weaponsParent.Parent);
    }

    /// <summary>
    /// Reads the layer of the part below the mesh, not of the mesh, to see that children are
    /// reached.
    /// </summary>
    int LayerOfSight => Weapons.currentIKWeapon.weaponSystemManager.weaponSettings.weaponMesh.Transform.Children[0].SceneObject.Layer;
}
