/*
 * Applies a named set of weak spot settings to a health component. setHealthCustomWeakSpotIDByName
 * looks the set up in customStateInfoList and hands the settings of each spot in it to mainHealth,
 * under the spot's name. Two flags here can hold that back, and each set has a switch of its own.
 * Nothing is undone here: going back takes another set that names the same spots.
 */
namespace Qorvel;

/// <summary>Changes what a character's weak spots can take, several at once: with a helmet on, say.</summary>
public class setHealthCustomWeakSpotID : Behaviour
{
    public bool healthCustomWeakSpotEnabled = true;
    public List<customStateInfo> customStateInfoList = [];
    public health mainHealth;

    /// <summary>
    /// Holds changes back while true, as healthCustomWeakSpotEnabled does while false.
    /// </summary>
    [RunTime] public bool healthCustomWeakSpotIgnoreActive;

    public void setHealthCustomWeakSpotIDByName(string customStateName)
    {
        if (!healthCustomWeakSpotEnabled || healthCustomWeakSpotIgnoreActive || mainHealth == null) return;
        // An unknown name and a switched-off set both end here silently.
        if (Find(customStateName) is not { customStateEnabled: true } state) return;

        foreach (var spot in state.healthCustomWeakSpotInfoList)
        {
            // Passed on for each spot, so a false here is sent too; the ID follows only with true.
            mainHealth.setUseCustomStateHealthAmountOnSpotEnabledState(spot.useCustomStateHealthAmountOnSpotEnabled, spot.Name);
            if (spot.useCustomStateHealthAmountOnSpotEnabled) mainHealth.setCurrentCustomStateHealthAmountOnSpotID(spot.ID, spot.Name);
            if (spot.setSendFunctionWhenDamageState) mainHealth.setSendFunctionWhenDamageStateOnWeakSpot(spot.Name, spot.sendFunctionWhenDamageState);
            if (spot.setUseHealthAmountOnSpot) mainHealth.setUseHealthAmountOnSpotState(spot.useHealthAmountOnSpotState, spot.Name);
        }
    }

    public void enableOrDisableCustomStateInfo(bool state, string customStateName)
    {
        if (Find(customStateName) is { } found) found.customStateEnabled = state;
    }

    public void enableCustomStateInfo(string customStateName) => enableOrDisableCustomStateInfo(true, customStateName);
    public void disableCustomStateInfo(string customStateName) => enableOrDisableCustomStateInfo(false, customStateName);
    public void setHealthCustomWeakSpotEnabledState(bool state) => healthCustomWeakSpotEnabled = state;
    public void setHealthCustomWeakSpotIgnoreActiveState(bool state) => healthCustomWeakSpotIgnoreActive = state;

    /// <summary>
    /// Case matters, and of two sets with the same name the first one is used.
    /// </summary>
    customStateInfo Find(string name) => customStateInfoList.Find(s => s.Name == name);

    public class customStateInfo
    {
        public string Name;
        public bool customStateEnabled = true;
        public List<healthCustomWeakSpotInfo> healthCustomWeakSpotInfoList = [];
    }

    /// <summary>What happens to one weak spot.</summary>
    public class healthCustomWeakSpotInfo
    {
        public string Name;
        public int ID;
        public bool useCustomStateHealthAmountOnSpotEnabled;
        /// <summary>
        /// The first flag tells whether to touch the setting at all, the second which value it
        /// gets.
        /// </summary>
        public bool setSendFunctionWhenDamageState, sendFunctionWhenDamageState;
        public bool setUseHealthAmountOnSpot, useHealthAmountOnSpotState;
    }
}
