using System.Globalization;

namespace Qorvel;

/// <summary>How finely and in which size the game is drawn, chosen by the names of a menu.</summary>
public class graphicQualitySettingsSystem : Behaviour
{
    public bool graphicSettingsEnabled = true;
    public bool canChangeGameWindowedStateEnabled = true;
    public bool canChangeAntiAliasingEnabled = true;
    public List<qualitySettingInfo> qualitySettingInfoList = [];
    public List<resolutionSettingInfo> resolutionSettingInfoList = [];
    /// <summary>A game in a window stays there when a size is chosen; otherwise each size fills the screen.</summary>
    public bool sizesKeepWindow;
    public bool useEventsOnResolutionChange;
    public EventList eventOnResolutionChange = new();
    public bool showDebugPrint;

    [RunTime] public int currentSettingIndex, currentResolutionIndex;

    public void setGraphicQualityValue(string newValue)
    {
        if (Choose(qualitySettingInfoList, newValue, "Quality", ref currentSettingIndex) is not { } chosen) return;

        var quality = (PictureQuality)Math.Clamp(chosen.qualityValue, 0, (int)PictureQuality.Finest);
        if (Screen.Quality == quality) return;

        Screen.Quality = quality;
        if (chosen.useEventsOnStateChange) chosen.eventOnStateChange.Call();
    }

    public void setScreenResolution(string newValue)
    {
        if (Choose(resolutionSettingInfoList, newValue, "Resolution", ref currentResolutionIndex) is not { } chosen) return;

        var (width, height) = ((int)chosen.resolutionValues.X, (int)chosen.resolutionValues.Y);
        // a full screen keeps its own size and only draws fewer rows
        if ((Screen.Width, Screen.Height) != (width, height) || Screen.WantedSize is { } wanted && wanted != (width, height))
            Screen.Resize(width, height, Screen.FullScreen || !sizesKeepWindow);
        if (chosen.useEventsOnStateChange) chosen.eventOnStateChange.Call();
        if (useEventsOnResolutionChange) eventOnResolutionChange.Call();
    }

    /// <param name="state">Whether the game fills the screen.</param>
    public void setGameWindowedState(bool state)
    {
        if (!graphicSettingsEnabled || !canChangeGameWindowedStateEnabled) return;

        if (state != Screen.FullScreen)
        {
            if (currentResolutionIndex < resolutionSettingInfoList.Count && resolutionSettingInfoList[currentResolutionIndex].resolutionValues is var size)
                Screen.Resize((int)size.X, (int)size.Y, state);
            else Screen.FullScreen = state;
        }
        Log.If(showDebugPrint, $"Windowed Settings configured as {state}");
    }

    public void setAntiAliasingState(string valueString)
    {
        if (int.TryParse(valueString, NumberStyles.Integer, CultureInfo.InvariantCulture, out int value)) setAntiAliasingState(value);
    }

    public void setAntiAliasingState(int newValue)
    {
        if (!graphicSettingsEnabled || !canChangeAntiAliasingEnabled) return;

        Screen.Smoothing = Math.Max(newValue, 0);
        Log.If(showDebugPrint, $"AntiAliasing Settings configured as {newValue}");
    }

    /// <returns>Null for an unknown name, and for what is chosen already.</returns>
    T Choose<T>(List<T> list, string name, string kind, ref int index) where T : settingInfo
    {
        if (!graphicSettingsEnabled) return null;

        int found = list.FindIndex(entry => entry.Name == name);
        if (found < 0) Log.If(showDebugPrint, $"{kind} Settings not found {name}");
        if (found < 0 || list[found].isCurrentSetting) return null;

        foreach (var entry in list) entry.isCurrentSetting = false;
        list[found].isCurrentSetting = true;
        index = found;
        Log.If(showDebugPrint, $"{kind} Settings configured as {name}");
        return list[found];
    }

    public class settingInfo
    {
        public string Name = "";
        public bool isCurrentSetting;
        public bool useEventsOnStateChange;
        public EventList eventOnStateChange = new();
    }

    public class qualitySettingInfo : settingInfo
    {
        /// <summary>0 for as the machine allows, then finer and finer.</summary>
        public int qualityValue;
    }

    public class resolutionSettingInfo : settingInfo
    {
        /// <summary>Width and height in pixels.</summary>
        public Vector2 resolutionValues;
    }
}
