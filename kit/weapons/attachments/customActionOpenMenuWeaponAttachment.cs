/*
 * Opens and closes the weapon attachment editor for a player who uses an object, and raises for
 * that time the flags that let it work there. openOrCloseMenu keeps the player in who and raises
 * them through Allow. Closing, OnFrame once it sees the editor closed, or OnDisable puts them back
 * and forgets him.
 */
namespace Qorvel;

/// <summary>Opens the editor of the gun in somebody's hands, though he stands at something that he could use.</summary>
public class customActionOpenMenuWeaponAttachment : customActionOpenMenuSystem
{
    playerComponentsManager who;
    /// <summary>As his hands were before.</summary>
    (bool Menu, bool Device) ignored;

    public override void openOrCloseMenu(bool state, SceneObject currentPlayer)
    {
        var hub = currentPlayer?.Get<playerComponentsManager>();
        if (!customActionEnabled || hub?.mainPlayerWeaponsManager is not { } weapons || !weapons.isPlayerCarringWeapon()) return;

        // Only the first opening gets in here; a second would save the raised flags as the earlier
        // ones.
        if (state && who == null)
        {
            who = hub;
            Allow(true);
        }
        // he may have closed it by himself
        if (weapons.editingWeaponAttachments != state) weapons.editWeaponAttachmentsByCheckingBusyState();
        // Where the editor stayed shut, this takes back at once what was raised above.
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
        if (who.mainUsingDevicesSystem is { } hands)
        {
            if (state) ignored = (hands.ignoreIfPlayerMenuActiveState, hands.ignoreIfUsingDeviceActiveState);
            hands.setIgnoreIfPlayerMenuActiveState(state || ignored.Menu);
            hands.setIgnoreIfUsingDeviceActiveState(state || ignored.Device);
        }
        if (!state) who = null;
    }
}
