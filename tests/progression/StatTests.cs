/*
 * Checks how a stat changes within its limits, which event reports it, and where its first value
 * comes from. The table runs one change per row through Change, which picks the method of the
 * stats system by a word. The systems are used by themselves, without a character or a frame.
 */
namespace HollowHunt.Tests;

public class StatTests : SceneTest
{
    /// <summary>
    /// Breath starts at 90 of 100, so 20 more stops at 100, while the event still carries the full
    /// 20. A negative add is reported as a use of the positive amount.
    /// </summary>
    [Theory]
    [InlineData("Breath", "increase", 20, 100, "increase 20"), InlineData("Breath", "add", -200, 0, "use 200"), InlineData("Breath", "add", 5, 95, "add 5")]
    [InlineData("Breath", "use", 30, 60, "use 30"), InlineData("Breath", "update", -10, 0, "told 0"), InlineData("Breath", "update", 400, 100, "told 100")]
    [InlineData("Luck", "increase", -8, -3, "increase -8"), InlineData("Luck", "use", 8, 0, "use 8"), InlineData("Luck", "add", -8, 0, "use 8"),
        InlineData("Luck", "update", -10, -10, "told -10")]
    [InlineData("Health", "update", 200, 150, "told 150"), InlineData("Mana", "update", 200, 200, "told 200"), InlineData("None", "use", 1, -1, "")]
    public void A_change_stays_within_the_limit_and_its_owner_hears_of_it(string name, string how, float amount, float after, string heard)
    {
        string told = "";
        playerStatsSystem stats = new()
        {
            statInfoList =
            [
                new() { Name = "Luck", currentValue = 5 }, new() { Name = "Breath", currentValue = 90, useMaxAmount = true, maxAmount = 100 },
                new() { Name = "Most", currentValue = 150 },
                new() { Name = "Health", useMaxAmount = true, useOtherStatAsMaxAmount = true, otherStatAsMaxAmountName = "Most" },
                new() { Name = "Mana", useMaxAmount = true, useOtherStatAsMaxAmount = true, otherStatAsMaxAmountName = "Nothing" },
            ],
        };
        foreach (var stat in stats.statInfoList)
        {
            stat.useEventToSendValueOnUpdateStat = true;
            // Each listener overwrites the text, so the last event of a change is the one
            // compared.
            stat.eventToIncreaseStat.AddListener(a => told = $"increase {a}");
            stat.eventToUseStat.AddListener(a => told = $"use {a}");
            stat.eventToAddAmount.AddListener(a => told = $"add {a}");
            stat.eventToSendValueOnUpdateStat.AddListener((place, value) => told = $"told {value}");
        }
        Change(stats, name, how, amount);
        Assert.Equal((after, heard), (stats.getStatValue(name), told));

        stats.setPlayerStatsActiveState(false);
        // The same change again must do nothing while the stats are off; Luck, for one, would
        // otherwise fall from -3 to -11.
        Change(stats, name, how, amount);
        Assert.Equal(after, stats.getStatValue(name));
    }

    [Fact]
    public void A_new_game_begins_with_the_template_and_a_loaded_one_with_what_was_saved()
    {
        List<float> begun = [];
        playerStatsSystem stats = new()
        {
            statInfoList = [new() { Name = "Strength", currentValue = 3 }], initializeValuesWhenNotLoadingFromTemplate = true,
            initializeStatsOnlyWhenLoadingGame = true,
            mainStatsSettingsTemplate = new() { statTemplateInfoList = [new() { Name = "Strength", currentValue = 7 }] },
        };
        stats.statInfoList[0].eventToInitializeStat.AddListener(begun.Add);
        stats.initializeStatsValues();
        // Stands for a value that loading has put in. With the loading state set, the template's 7
        // must not replace it.
        stats.statInfoList[0].currentValue = 9;
        stats.setIsLoadingGameState(true);
        stats.initializeStatsValues();
        // The listener hears the template's 7 instead of the stat's own 3, and then the loaded 9.
        Assert.Equal([7f, 9f], begun);
    }

    static void Change(playerStatsSystem stats, string name, string how, float amount)
    {
        if (how == "increase") stats.increasePlayerStat(name, amount);
        else if (how == "add") stats.addOrRemovePlayerStatAmount(name, amount);
        else if (how == "use") stats.usePlayerStat(name, amount);
        else stats.updateStatValue(name, amount);
    }
}
