namespace Qorvel;

/// <summary>Opens the editor of the gun in somebody's hands, though he stands at something that he could use.</summary>
public class customActionOpenMenuWeaponAttachment : customActionOpenMenuSystem
{
    playerComponentsManager who;

    public override void openOrCloseMenu(bool state, SceneObject currentPlayer)
    {
        var hub = currentPlayer?.Get<playerComponentsManager>();
        if (!customActionEnabled || hub?.mainPlayerWeaponsManager is not { } weapons || !weapons.isPlayerCarringWeapon()) return;

        if (state)
        {
            who = hub;
            Allow(true);
        }
        // he may have closed it by himself
        if (weapons.editingWeaponAttachments != state) weapons.editWeaponAttachmentsByCheckingBusyState();
        if (!weapons.editingWeaponAttachments) Allow(false);
    }

    protected override void OnFrame()
    {
        if (who is { mainPlayerWeaponsManager.editingWeaponAttachments: false }) Allow(false);
    }

    protected override void OnDisable() => Allow(false);

    void Allow(bool state)
    {
        if (who == null) return;

        var weapons = who.mainPlayerWeaponsManager;
        weapons.openWeaponAttachmentsMenuPaused = weapons.ignoreCheckUsingDevicesOnWeaponAttachmentsActive = state;
        who.mainUsingDevicesSystem?.setIgnoreIfPlayerMenuActiveState(state);
        who.mainUsingDevicesSystem?.setIgnoreIfUsingDeviceActiveState(state);
        if (!state) who = null;
    }
}
