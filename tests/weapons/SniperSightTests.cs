/*
 * Checks that the sniper sight switches the view of the player's camera and puts it back. The
 * constructor wires sight, camera and controller of one character and gives the camera its named
 * states. Tests change aiming, crouching or first person, switch the sight, and compare Seen: the
 * state's name, the field of view and whether the sight's panel is shown. They let .1 s run before
 * each look, so that the changes have been taken over.
 */
using static Qorvel.playerCamera;

namespace HollowHunt.Tests;

public class SniperSightTests : SceneTest
{
    /// <summary>
    /// The first is the camera that zooms. The second draws the weapons and has to be off while the
    /// sight is used in first person.
    /// </summary>
    readonly Camera eye = new() { FieldOfView = 60 }, weapons = new();
    readonly playerCamera view;
    readonly simpleSniperSightSystem sight;

    public SniperSightTests()
    {
        sight = new() { weaponsCamera = weapons, sniperSightPanelGameObject = new("Tube") { Active = false } };
        var character = KitCharacter.Make("Ada", false, new Body { IsKinematic = true }, new CapsuleCollider(), sight);
        var controller = character.GetBelow<playerController>();
        view = character.GetBelow<playerCamera>();
        sight.mainPlayerCamera = view;
        sight.mainPlayerController = controller;
        view.mainCamera = eye;
        string[] states =
        [
            "Third Person", "Third Person Crouch", "Aim Right", "Aim Right Crouch", "First Person",
            "Sniper Camera View Third Person", "Sniper Camera View Third Person Crouch", "Sniper Camera View First Person",
        ];
        // Every state has a field of view of 60, so the 20 and 15 seen later come from the sight
        // and not from the state.
        view.playerCameraStates = [.. states.Select(name => new cameraStateInfo { Name = name, initialFovValue = 60 })];
        view.pivotCameraTransform.SceneObject.Add(new SceneObject("Eye") { eye });
        Add(character);
        Add(new("Weapons") { weapons });
        RunFrame();
    }

    (string, float, bool) Seen => (view.currentStateName, eye.FieldOfView, sight.sniperSightPanelGameObject.Active);

    [Fact]
    public void Who_aims_sees_far_crouching_too_and_as_before_afterwards()
    {
        view.activateAiming();
        sight.enableOrDisableSniperSight(true);
        Run(.1f);
        Assert.Equal(("Sniper Camera View Third Person", 20, true), Seen);
        view.crouch(true);
        Run(.1f);
        Assert.Equal(("Sniper Camera View Third Person Crouch", 20, true), Seen);

        // He crouched after the sight came on, so the view must return to aiming while crouched
        // and not to the state it was switched on from.
        sight.disableSniperSightIfActive();
        Run(.1f);
        Assert.Equal(("Aim Right Crouch", 60, false), Seen);
        view.crouch(false);
        view.deactivateAiming();
        // He no longer aims, so this call must not bring the sight back, although it was active
        // before.
        sight.enableSniperSightIfActivePreviously();
        Run(.1f);
        Assert.Equal(("Third Person", 60, false), Seen);
    }

    [Fact]
    public void A_weapon_before_the_eyes_comes_back_even_if_the_view_changes_meanwhile()
    {
        view.firstPersonActive = true;
        sight.enableOrDisableSniperSight(true);
        Run(.1f);
        Assert.Equal(("Sniper Camera View First Person", 15, true), Seen);
        Assert.False(weapons.Enabled);
        // Leaves first person while the sight is still on. Switching it off must turn the weapons
        // camera on again and end in the third person view, not in the one it began with.
        view.firstPersonActive = false;
        sight.disableSniperSight();
        Run(.1f);
        Assert.Equal(("Third Person", 60, false), Seen);
        Assert.True(weapons.Enabled);
    }
}
