namespace Qorvel;

/// <summary>A laser on a weapon, which shows where that would hit.</summary>
public class laserAttachment : simpleLaser
{
    /// <summary>While the weapon kicks, too.</summary>
    public bool alwaysLookInCameraDirection;
    /// <summary>Called whenever the beam touches something else.</summary>
    public EventList contantFunctions = new();

    public playerWeaponsManager weaponsManager;
    public playerWeaponSystem weaponManager;
    public IKWeaponSystem IkWeaponManager;

    /// <summary>For which view the dot was put where it is.</summary>
    bool? dotInFirstPerson;

    public override void setLaserEnabledState(bool state)
    {
        if (weaponsManager == null && weaponManager != null) weaponsManager = weaponManager.weaponsManager;
        dotInFirstPerson = null;
        base.setLaserEnabledState(state);
    }

    protected override void OnAfterFrame()
    {
        if (!laserEnabled) return;

        mainCameraTransform = weaponsManager?.getMainCameraTransform();
        laserCanBeUsed = PointsAhead();
        useForwardDirection = weaponsManager is { useForwardDirectionOnLaserAttachments: true };
        Shine();
    }

    bool PointsAhead() =>
        weaponManager != null && (weaponManager.aimingInThirdPerson || weaponManager.carryingWeaponInFirstPerson) && !weaponsManager.editingWeaponAttachments
        && (IkWeaponManager == null || IkWeaponManager is { moving: false, surfaceDetected: false, weaponInRunPosition: false, meleeAtacking: false }
            && (alwaysLookInCameraDirection || !IkWeaponManager.weaponOnRecoil));

    protected override void TellContact() => contantFunctions.Call();

    // each view has a camera of its own for what belongs to a weapon
    protected override void HangDot()
    {
        bool inFirstPerson = weaponManager is { carryingWeaponInFirstPerson: true };
        if (dotInFirstPerson == inFirstPerson) return;

        dotInFirstPerson = inFirstPerson;
        laserDot.Transform.SetParent(inFirstPerson ? Transform.Parent : weaponsManager?.temporalParentForWeapons);
        weaponsManager?.setWeaponPartLayerFromCameraView(laserDot, inFirstPerson);
    }
}
