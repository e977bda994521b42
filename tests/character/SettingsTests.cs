/*
 * Checks how a settings component takes values over from a template and which listeners it calls
 * when it applies them. The constructor fills one category with four settings, and the listeners
 * that Setting attaches write into the told list, which the tests compare afterwards. Both tests
 * work on the same kind of settings object through its lists, then read back the calls, the stored
 * values and the name of the object it sits on.
 */
using static Qorvel.buildPlayer;

namespace HollowHunt.Tests;

/// <summary>A character's named settings, and the templates that keep their values.</summary>
public class SettingsTests : SceneTest
{
    readonly List<string> told = [];
    readonly buildPlayer settings = new() { characterTemplateID = 3 };

    public SettingsTests()
    {
        settings.settingsInfoCategoryList =
        [
            new() { Name = "Combat", settingsInfoList = [Setting("AI Is Enemy"), Setting("AI Is Neutral"), Setting("Speed"), Setting("Off")] }
        ];
        Find("Speed").settingEnabled = true;
        Find("Off").settingEnabled = false;
        Add(new("Somebody") { settings });
    }

    [Theory]
    [InlineData(true, true, "AI Enemy Wolf")]
    [InlineData(false, true, "AI Neutral Wolf")]
    [InlineData(false, false, "AI Friend Wolf")]
    public void Somebody_new_gets_the_values_of_his_template_and_is_named_after_what_he_is(bool enemy, bool neutral, string name)
    {
        // The template writes "SPEED", "combat" and "wolf" where the settings and the call have
        // "Speed", "Combat" and "Wolf", so the value 7 arrives just if names are matched without
        // regard to case.
        settingsInfo fast = new() { Name = "SPEED", useFloatValue = true, floatValue = 7 };
        settings.characterSettingsTemplateInfoList = [new()
        {
            Name = "wolf", template = new() { characterTemplateID = 4, settingsInfoCategoryList = [new() { Name = "combat", settingsInfoList = [fast] }] }
        }];
        settings.setCharacterValuesAndAdjustSettingsExternally(false, true, enemy, neutral, "Wolf", true, false, false, true);
        Assert.Equal(name, settings.SceneObject.Name);
        // The whole list is compared, so a call for Off or a second one for Speed would fail as
        // well.
        Assert.Equal([$"AI Is Enemy {enemy}", $"AI Is Neutral {neutral}", "Speed 7"], told);
        AssertLogged("which is 3");
    }

    [Fact]
    public void A_template_keeps_values_and_no_bindings()
    {
        settings.loadSettingsListFromFile();
        AssertLogged("no character template");
        settings.newCharacterSettingsTemplate = new();
        (Find("Speed").useFloatValue, Find("Speed").floatValue) = (true, 5);
        Find("Speed").vector3Value = Vector3.One;
        settings.saveSettingsListToFile();
        // Both values change after saving, so loading shows what the template kept: the float goes
        // back from 1 to 5, the vector stays at zero.
        Find("Speed").floatValue = 1;
        Find("Speed").vector3Value = Vector3.Zero;
        settings.loadSettingsListFromFile();
        settings.adjustSettings();
        Assert.Equal((5, Vector3.Zero, "Somebody"), (Find("Speed").floatValue, Find("Speed").vector3Value, settings.SceneObject.Name));
        Assert.Contains("Speed 5", told);
        Assert.Equal(3, settings.newCharacterSettingsTemplate.characterTemplateID);
    }

    settingsInfo Find(string name) => settings.settingsInfoCategoryList[0].settingsInfoList.Find(s => s.Name == name);

    settingsInfo Setting(string name)
    {
        // Speed goes without the regular value because the tests give it a float instead.
        settingsInfo made = new() { Name = name, useRegularValue = name != "Speed" };
        made.eventToSetFloatValue.AddListener(value => told.Add($"{name} {value}"));
        made.eventToEnableActiveValue.AddListener(() => told.Add(name + " True"));
        made.eventToDisableActiveValue.AddListener(() => told.Add(name + " False"));
        return made;
    }
}
