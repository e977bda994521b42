namespace Qorvel;

/// <summary>One step back, out of an open menu, from building or from the device that holds the player, before any pause.</summary>
public partial class menuPause
{
    /// <summary>Belongs on a canvas of this player, and leads to <see cref="goBack"/>.</summary>
    public WayBack wayOut;

    playerComponentsManager character;

    public void goBack()
    {
        if (CloseOpenMenus()) return;
        if (character?.mainCraftingSystem is { IsPlacing: true } building)
        {
            building.mainCraftingPlacementSystem.inputCancelPlaceObject();
            return;
        }
        if (character?.mainUsingDevicesSystem is not { } finder) return;

        if (finder.useDeviceButtonEnabled) finder.inputActivateDevice();
        // whoever was spoken to hasn't used anybody
        else if (character.mainDialogSystem is { dialogActive: true, currentDialogContentSystem: { } talk } && talk.Get<electronicDevice>() is { } somebody)
            somebody.cancelUseElectronicDevice();
        // a keyboard that writes doesn't use anything meanwhile
        else finder.objectToUse?.Get<electronicDevice>()?.cancelUseElectronicDevice();
    }

    /// <summary>For the other keys and buttons that pause.</summary>
    bool StepsBackInstead() => WayBack.Take(wayOut == null ? 0 : Interface.PlayerOf(wayOut.SceneObject), likeEscape: true);

    /// <summary>Those who open something need not tell anybody that it can be left.</summary>
    void OfferWayOut()
    {
        if (wayOut == null || playerControllerManager == null) return;

        if (character == null) character = playerControllerManager.Get<playerComponentsManager>();
        // somebody may stand before a hiding place, and nobody hears the end of a talk that he has left: who wants to rest there pauses
        wayOut.LeavesEscape = character != null && ((character.Now & While.Hidden) != 0
            || (character.Now & While.Device) != 0 && character.mainDialogSystem is { dialogActive: true });
        // what is open can be closed, by the dead as well: some menus stop time
        wayOut.Enabled = !gamePaused && character != null && (ingameMenuInfoList.Exists(static menu => menu.menuOpened)
            || !dead && (character.Now & (While.Menu | While.ToPlace | While.Device | While.Puzzle | While.Hidden)) != 0);
    }

    /// <returns>Whether there was one.</returns>
    bool CloseOpenMenus()
    {
        // a fight by turns can't be left so, only paused
        bool wasActive = playerMenuActive && playerControllerManager is not { turnBasedCombatActionActive: true };
        foreach (var menu in ingameMenuInfoList)
        {
            if (!menu.menuOpened || !menu.closeMenuIfGamePaused) continue;

            Close(menu);
            wasActive = true;
        }
        // a driver's own menus lie in his car
        if (playerMenuActive && playerControllerManager is { driving: true } driver) driver.currentVehicle?.Get<vehicleHUDManager>()?.CloseDriversMenus();
        return wasActive;
    }
}
