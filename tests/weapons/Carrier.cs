/*
 * Builds a character with a weapons manager, links manager, controller, input and camera, and puts
 * the character into the current scene. The constructor passes its keys to Give, which tests can
 * also call later for a weapon with another name. Press drives the simulated keyboard and the game
 * loop, after which Current and Carries read the outcome from the manager.
 */
namespace HollowHunt.Tests;

/// <summary>Somebody who has weapons on the keys from 1 on, each named after its key, and draws them the quick way.</summary>
sealed class Carrier
{
    public readonly playerWeaponsManager Weapons = new() { weaponsModeActive = true, useQuickDrawWeapon = true, weaponsSlotsAmount = 5 };
    public readonly playerController Who;

    public Carrier(params int[] keys)
    {
        var character = KitCharacter.Make("Carrier", false, new Body { IsKinematic = true },
            new CapsuleCollider { Height = 1.8f, Center = new(0, .9f, 0) }, Weapons);
        Who = character.GetBelow<playerController>(true);
        Who.weaponsManager = Weapons;
        Weapons.playerManager = Who;
        Weapons.playerInput = Who.playerInput;
        Weapons.playerCameraManager = (playerCamera)Who.playerCameraManager;
        foreach (int key in keys) Give(key.ToString(), key);
        Scenes.Current.Add(character);
    }

    public IKWeaponSystem Give(string name, int key)
    {
        playerWeaponSystem fires = new() { weaponSettings = new() { Name = name, numberKey = key, clipSize = 5, ammoName = $"Rounds {name}" } };
        SceneObject gun = new("Gun") { fires, new SoundSource() };
        IKWeaponSystem place = new() { weaponGameObject = gun, weaponSystemManager = fires, weaponsManager = Weapons, weaponEnabled = true };
        Who.SceneObject.Add(new SceneObject(name) { place, gun });
        Weapons.weaponsList.Add(place);
        return place;
    }

    public string Current => Weapons.currentWeaponName;
    public bool Carries => Weapons.isUsingWeapons();

    /// <summary>Presses the key of a digit.</summary>
    public void Press(int digit)
    {
        // Key down and key up get a frame each, so that code which reads the keyboard once a frame
        // can see both. Digit 3 becomes Alpha0 + 3, which is Alpha3.
        Devices.Press(KeyCode.Alpha0 + digit);
        GameLoop.Frame(.02f);
        Devices.Release(KeyCode.Alpha0 + digit);
        GameLoop.Frame(.02f);
    }
}
