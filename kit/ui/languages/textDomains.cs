namespace Qorvel.Localization;

/// <summary>The labels of the interface.</summary>
public class UIElementsLocalizationManager : TextDomain<UIElementsLocalizationManager>;

/// <summary>What can be done with things in the world.</summary>
public class interactionObjectsLocalizationManager : TextDomain<interactionObjectsLocalizationManager>
{
    protected override void RefreshDisplays() => Scenes.FindAll<usingDevicesSystem>().ForEach(d => d.updateUIInfo());
}

/// <summary>What a character carries, buys and sells.</summary>
public class inventoryLocalizationManager : TextDomain<inventoryLocalizationManager>
{
    protected override void RefreshDisplays()
    {
        Scenes.FindAll<inventoryManager>().ForEach(i => i.updateFullInventorySlots());
        Scenes.FindAll<vendorUISystem>().ForEach(v => v.updateAllInventoryVendorUI());
    }
}

/// <summary>Missions and their rewards.</summary>
public class missionLocalizationManager : TextDomain<missionLocalizationManager>
{
    protected override void RefreshDisplays() => Scenes.FindAll<objectiveLogSystem>().ForEach(l => l.updateUIElements());
}

/// <summary>What can be clicked on in the world.</summary>
public class pointAndClickLocalizationManager : TextDomain<pointAndClickLocalizationManager>;

/// <summary>Skills and what they do.</summary>
public class skillsLocalizationManager : TextDomain<skillsLocalizationManager>;
