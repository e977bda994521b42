namespace Qorvel;

/// <remarks>What the player is shown about it.</remarks>
public partial class weaponInfo
{
    public Texture weaponIcon, weaponInventorySlotIcon, weaponIConHUD;

    /// <summary>Its character's display of weapons shows this one.</summary>
    public bool useCanvasHUD = true;
    public bool showWeaponNameInHUD = true, showWeaponIconInHUD = true;
    public bool showWeaponAmmoSliderInHUD = true, showWeaponAmmoTextInHUD = true;

    public bool useReticleThirdPerson, useAimReticleThirdPerson = true;
    public bool useReticleFirstPerson = true, useAimReticleFirstPerson = true;
    public bool useCustomReticle;
    public Texture regularCustomReticle;
    public bool useAimCustomReticle;
    public Texture aimCustomReticle;
    public bool useDynamicReticle;
    public string dynamicReticleName = "";
    public bool sniperSightThirdPersonEnabled, sniperSightFirstPersonEnabled;

    /// <summary>A display on the weapon itself.</summary>
    public bool useHUD;
    public SceneObject HUD;
    public Label clipSizeText, remainAmmoText;
    public bool disableHUDInFirstPersonAim, useHUDOnFBA;
    public bool useHUDDualWeaponThirdPerson, useHUDDualWeaponFirstPerson;

    /// <summary>The part of it that stands elsewhere in each view.</summary>
    public SceneObject ammoInfoHUD;
    public bool changeHUDPosition;
    public Transform HUDTransformInThirdPerson, HUDTransformInFirstPerson;
    public bool changeHUDPositionDualWeapon;
    public Transform HUDRightHandTransformThirdPerson, HUDLeftHandTransformThirdPerson;
    public Transform HUDRightHandTransformFirstPerson, HUDLeftHandTransformFirstPerson;
}
