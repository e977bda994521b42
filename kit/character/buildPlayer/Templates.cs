/*
 * Copies setting values between this character and a template, matching categories and settings by
 * name without regard to case. Loading walks the character's own list, so a template can change
 * values but can't add a setting; saving replaces the template's whole list with fresh copies.
 * Choosing a template by index or name makes it current and loads it at once. Loading calls no
 * events: the values reach their receivers when adjustSettings runs.
 */
namespace Qorvel;

/// <summary>Values of settings are taken from a template, or kept in one.</summary>
public partial class buildPlayer
{
    public void setTemplateFromListAsCurrentToApply(int templateIndex)
    {
        // An index outside the list gives null here, also the -1 that FindIndex returns for an
        // unknown name; the settings and the current template then stay as they were.
        if (characterSettingsTemplateInfoList.ElementAtOrDefault(templateIndex) is not { template: { } template }) return;

        newCharacterSettingsTemplate = template;
        Log.Info($"Adjusting template on character as {template.Name}");
        loadSettingsListFromFile();
    }

    public void setTemplateFromListAsCurrentToApplyByName(string templateName) =>
        setTemplateFromListAsCurrentToApply(characterSettingsTemplateInfoList.FindIndex(template => Same(template.Name, templateName)));

    /// <summary>What the template doesn't know stays as it is.</summary>
    public void loadSettingsListFromFile()
    {
        if (!HasTemplate()) return;

        // A different ID only warns; values are still taken wherever the names match.
        if (newCharacterSettingsTemplate.characterTemplateID != characterTemplateID)
            Log.Warning("WARNING: The character template id don't match, make sure to use a compatible template with this character ID, which is "
                + $"{characterTemplateID}");
        foreach (var category in settingsInfoCategoryList)
            foreach (var setting in category.settingsInfoList)
                if (newCharacterSettingsTemplate.settingsInfoCategoryList.Find(c => Same(c.Name, category.Name))?.settingsInfoList.Find(s => Same(s.Name,
                    setting.Name)) is { } kept) setting.TakeValues(kept);
        Log.Info("Settings list loaded from file");
    }

    public void saveSettingsListToFile()
    {
        if (!HasTemplate()) return;

        newCharacterSettingsTemplate.characterTemplateID = characterTemplateID;
        // New objects are made because shared ones would let later changes on the character alter
        // the template.
        newCharacterSettingsTemplate.settingsInfoCategoryList = settingsInfoCategoryList.ConvertAll(
            category => new settingsInfoCategory { Name = category.Name, settingsInfoList = category.settingsInfoList.ConvertAll(Kept) });
        Log.Info("Settings list saved to file");

        static settingsInfo Kept(settingsInfo setting)
        {
            // TakeValues doesn't copy the name, and without it a later load would find no match.
            settingsInfo kept = new() { Name = setting.Name };
            kept.TakeValues(setting);
            return kept;
        }
    }

    bool HasTemplate()
    {
        if (newCharacterSettingsTemplate == null) Log.Warning("WARNING: no character template has been assigned in the character settings template field");
        return newCharacterSettingsTemplate != null;
    }

    static bool Same(string a, string b) => string.Equals(a, b, StringComparison.OrdinalIgnoreCase);
}

/// <summary>The values of all settings for characters of one kind.</summary>
public class characterSettingsTemplate : DataAsset
{
    public int characterTemplateID;
    public List<buildPlayer.settingsInfoCategory> settingsInfoCategoryList = [];
}
