/*
 * Checks how experience turns into levels, how points buy skills, how a reward is paid, and how
 * stats and skills survive a save. The three systems are built as fields with small round numbers,
 * and Begin puts them on one character and runs a frame so that they find each other. It has to
 * come before a test calls them, and further components can be handed to it. The tests then call
 * the systems directly and compare values, prices and events.
 */
using static Qorvel.playerExperienceSystem;

namespace HollowHunt.Tests;

public class LevelTests : SceneTest
{
    readonly playerStatsSystem stats = new()
    {
        saveCurrentPlayerStatsToSaveFile = true,
        statInfoList = [new() { Name = "Strength", currentValue = 1 }, .. from name in (string[])["Level", "Skill Points", "Experience"] select Stat(name)],
    };
    readonly playerSkillsSystem skills = new()
    {
        saveCurrentPlayerSkillsToSaveFile = true,
        skillCategoryInfoList =
        [
            new() { Name = "Body", skillInfoList = [Skill("Sprint", 3)] },
            new() { Name = "Mind", skillInfoList = [Ladder("Calm", 1, 2, 4), Skill("Listen", 1)] },
        ],
    };
    readonly playerExperienceSystem experience = new()
    {
        levelInfoList = [Level(100), Level(200), Level(300), Level(400)],
    };

    static playerStatsSystem.statInfo Stat(string name) => new() { Name = name };

    static levelInfo Level(int needs) => new()
    {
        experienceRequiredToNextLevel = needs, experiencePointsAmount = 2, statInfoList = [new() { Name = "Strength", statExtraValue = 1 }]
    };

    static playerSkillsSystem.skillInfo Skill(string name, int price) =>
        new() { Name = name, neededSkillPoints = price, skillUnlocked = true, useFloatValue = true, valueToConfigure = 5 };

    /// <summary>
    /// The price buys the skill itself, and the levels are paid for one after the other. A level's
    /// value equals its price, so an event shows which level was reached.
    /// </summary>
    static playerSkillsSystem.skillInfo Ladder(string name, int price, params int[] levels) => new()
    {
        Name = name, neededSkillPoints = price, skillUnlocked = true, useSkillLevel = true,
        skillLevelInfoList = [.. from level in levels
            select new playerSkillsSystem.skillLevelInfo { neededSkillPoints = level, useFloatValue = true, currentValue = level }]
    };

    SceneObject Begin(params Component[] others)
    {
        var body = Add(KitCharacter.Make("Somebody", false, [stats, skills, experience, .. others]));
        RunFrame();
        // The object with the controller sits somewhere below the one added to the scene, and it
        // is the one that rewards and lookups need.
        return body.GetBelow<playerController>().SceneObject;
    }

    [Fact]
    public void One_great_deed_can_bring_several_levels()
    {
        Begin();
        experience.getExperienceAmount(650);
        // 650 pays for 100, 200 and 300 and leaves 50 on level 4. Three levels passed bring 3 * 2
        // = 6 points.
        Assert.Equal((4, 50, 650, 6), (experience.currentLevel, experience.currentLevelExperienceAmount, experience.totalExperienceAmount,
            experience.totalExperiencePoints));
        // Strength is 1 + 3 = 4, followed by level, skill points and total experience.
        Assert.Equal([4f, 4f, 6f, 650f], stats.statInfoList.Select(stat => stat.currentValue));

        experience.getExperienceAmount(1000);
        // Level 4 is the last, so 50 + 1000 is cut to the 400 it needs and no level is added.
        Assert.Equal((4, 400), (experience.currentLevel, experience.currentLevelExperienceAmount));
    }

    [Fact]
    public void For_a_while_everything_counts_half_as_much_again()
    {
        Begin();
        experience.setExperienceMultiplier(1.5f, 1);
        experience.getExperienceAmount(10);
        // Outlasts the one second of the multiplier, so the sum is 10 * 1.5 + 10 = 25.
        Run(1.1f);
        experience.getExperienceAmount(10);
        Assert.Equal(25, experience.totalExperienceAmount);
    }

    [Fact]
    public void A_skill_is_bought_and_then_gets_better()
    {
        List<float> heard = [];
        Begin();
        foreach (var level in skills.skillCategoryInfoList[1].skillInfoList[0].skillLevelInfoList) level.eventToIncreaseSkill.AddListener(heard.Add);
        // The result is the price paid, or -1 if nothing was bought: 1 for the skill, 2 for its
        // first level, -1 because 3 points do not cover 4, then 4, and -1 because no level is
        // left. Select buys only while Assert.Equal reads it, one after the other.
        Assert.Equal([1, 2, -1, 4, -1], new[] { 10, 10, 3, 10, 10 }.Select(points => skills.useSkillPoints(1, 0, points, false)));
        // Only the two levels raise this event; buying the skill itself does not.
        Assert.Equal([2f, 4f], heard);

        skills.getSkillByName("Calm");
        // Getting a skill that is already complete must not raise its levels again.
        Assert.Equal(2, heard.Count);
    }

    [Fact]
    public void A_reward_is_paid_once_and_only_to_somebody_who_can_have_it()
    {
        objectExperienceSystem reward = new()
        {
            giveRewardOnlyOnceEnabled = true, experienceAmount = 30, getSkillPoints = true, skillPointsAmount = 1, moneyAmount = 7,
            increaseStatsValues = true, statInfoList = [new() { Name = "Strength", statExtraValue = 2 }], getSkill = true, skillToGetName = "Listen",
        };
        Add(new("Chest") { reward });
        currencySystem purse = new();
        var who = Begin(purse);
        who.Get<playerComponentsManager>().mainCurrencySystem = purse;
        // A stone cannot have the reward and must not use it up either, or the player would get
        // nothing afterwards.
        reward.sendExperienceToPlayer(Add(new("Stone")));
        for (int i = 0; i < 2; i++) reward.sendExperienceToPlayer(who);
        // 30 experience is less than the first level's 100, so the one point and the rise of
        // Strength from 1 to 3 come from the reward alone.
        Assert.Equal((30, 1, 7, 3f, 5f), (experience.totalExperienceAmount, experience.totalExperiencePoints, purse.currentMoneyAmount,
            stats.getStatValue("Strength"), skills.getSkillValue("Listen")));
    }

    /// <summary>Another version of the game has its stats and skills in another order, and more of them.</summary>
    [Fact]
    public void What_one_has_become_is_saved_and_found_again_by_name()
    {
        Begin();
        // The extra 3 is not part of what comes back: Strength is expected as 1 after loading.
        stats.increaseExtraPlayerStat("Strength", 3);
        // The first call buys Calm and the second its first level, so the level worth 4 remains
        // open.
        skills.useSkillPoints(1, 0, 10, false);
        skills.useSkillPoints(1, 0, 10, false);
        skills.getSkillByName("Sprint");
        saveStatsInfo keepsStats = new() { mainPlayerStatsSystem = stats };
        saveSkillsInfo keepsSkills = new() { mainPlayerSkillsSystem = skills };
        Add(new("Saves") { keepsStats, keepsSkills });
        string folder = Qorvel_Utils.getMainDataPath();
        keepsStats.saveGame(2, 0, folder + "Stats", false, false);
        keepsSkills.saveGame(2, 0, folder + "Skills", false, false);

        List<float> told = [];
        // Luck is not in the save and has to keep its 9. Strength has moved from first to second
        // place, so matching by position would give it the wrong value.
        playerStatsSystem later = new()
        {
            saveCurrentPlayerStatsToSaveFile = true, statInfoList = [new() { Name = "Luck", currentValue = 9 }, new() { Name = "Strength" }]
        };
        later.statInfoList[1].eventToInitializeStat.AddListener(told.Add);
        // Both the categories and the skills in Mind have changed places, so neither index fits
        // the save any more.
        playerSkillsSystem trees = new()
        {
            saveCurrentPlayerSkillsToSaveFile = true,
            skillCategoryInfoList =
            [
                new() { Name = "Mind", skillInfoList = [Skill("Listen", 1), Ladder("Calm", 1, 2, 4)] },
                new() { Name = "Body", skillInfoList = [Skill("Sprint", 3)] },
            ],
        };
        trees.skillCategoryInfoList[0].skillInfoList[1].skillLevelInfoList[0].eventToInitializeSkill.AddListener(told.Add);
        (keepsStats.mainPlayerStatsSystem, keepsSkills.mainPlayerSkillsSystem) = (later, trees);
        // The savers now point at the new systems, so loading fills these and leaves the old ones
        // alone.
        keepsStats.loadGame(2, 0, folder + "Stats", false);
        keepsSkills.loadGame(2, 0, folder + "Skills", false);
        Assert.Equal([9f, 1f], later.statInfoList.Select(stat => stat.currentValue));
        // Loading tells the listeners what was restored: Strength 1, then Calm at its first level
        // with 2.
        Assert.Equal([1f, 2f], told);
        // Listen was never bought; Calm and Sprint were.
        Assert.Equal([false, true, true], trees.skillCategoryInfoList.SelectMany(tree => tree.skillInfoList).Select(skill => skill.skillActive));
        // The next price is 4, so the level reached came back too and not only the fact that the
        // skill is owned.
        Assert.Equal(4, trees.useSkillPoints(0, 1, 10, false));
    }
}
