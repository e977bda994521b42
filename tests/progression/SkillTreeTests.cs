/*
 * Checks the skill menu from a press on a slot to the payment. Begin builds one category with two
 * slots, Sprint and Leap, joins the menu to the skills and the experience, hands out points and
 * opens it. Asks presses a slot and tells whether the question is open, and confirming then pays.
 * The tests compare the price shown, the points taken and what becomes available.
 */
using static Qorvel.playerSkillsUISystem;

namespace HollowHunt.Tests;

public class SkillTreeTests : SceneTest
{
    readonly playerExperienceSystem experience = new();
    readonly playerSkillsUISystem tree = new();
    readonly Label price = new();
    readonly SceneObject question = new("Question") { new Pane() };
    readonly List<SceneObject> slots = [];

    void Begin(int points)
    {
        playerSkillsSystem skills = new()
        {
            skillCategoryInfoList =
            [
                new()
                {
                    Name = "Body",
                    skillInfoList =
                    [
                        new()
                        {
                            // The skill costs 1 and its levels 2 and 4, so 7 points complete it.
                            // Leap is not unlocked here and can only be opened by Sprint.
                            Name = "Sprint", neededSkillPoints = 1, skillUnlocked = true, useSkillLevel = true,
                            skillLevelInfoList = [new() { neededSkillPoints = 2 }, new() { neededSkillPoints = 4 }]
                        },
                        new() { Name = "Leap" }
                    ]
                }
            ]
        };
        skillUICategoryInfo body = new() { Name = "Body", categorySlot = new("Tab") { new Pane() }, categorySkillPanel = new("Body") { new Pane() } };
        foreach (string name in (string[])["Sprint", "Leap"])
        {
            SceneObject slot = new(name) { new Pane() };
            skillSlotPanel panel = new() { mainSkillSlotPanelInfo = new() { skillSlot = slot } };
            slot.Add(panel);
            slots.Add(slot);
            body.skillUIInfoList.Add(new()
            {
                Name = name, mainSkillSlotPanel = panel, unlockOtherSkillSlots = name == "Sprint", unlockWhenCurrentSlotIsComplete = true,
                skillNameListToUnlock = ["Leap"]
            });
        }
        tree.skillUICategoryInfoList.Add(body);
        (tree.requiredSkillPointsText, tree.confirmUseSkillPointsPanel) = (price, question);
        Add(new("Screen") { new Canvas(), body.categorySkillPanel, body.categorySlot, question, new SceneObject("Price") { new Pane(), price }, slots });
        Add(KitCharacter.Make("Ann", false, skills, experience, tree));
        (tree.playerSkillsManager, tree.playerExperienceManager) = (skills, experience);
        // Skills and experience are given to the menu before its first frame.
        RunFrame();
        experience.getSkillPoints(points);
        tree.openOrCloseSkillsMenu(true);
    }

    /// <summary>One press tells about a skill, the next one asks.</summary>
    bool Asks(int slot)
    {
        // The result is the state of the question after the press, so it also shows whether an
        // earlier question has been closed.
        tree.checkSkillPressed(slots[slot]);
        return question.Active;
    }

    [Fact]
    public void What_is_shown_is_paid_and_the_last_level_opens_what_lies_behind()
    {
        Begin(10);
        foreach (int cost in (int[])[1, 2, 4])
        {
            Assert.Equal($"{cost}", price.Text);
            // Pressing Leap first moves the choice away from Sprint, so the next press on Sprint
            // only tells about it and the one after that asks.
            Assert.False(Asks(1));
            Assert.False(Asks(0));
            Assert.True(Asks(0));
            int before = experience.getSkillPointsAmount();
            tree.confirmUseSkillPointsOnCurrentSkillSlot();
            // What was shown must be exactly what is taken.
            Assert.Equal(cost, before - experience.getSkillPointsAmount());
        }
        Assert.Equal("", price.Text);
        // 10 - 7 = 3 points are left, so it is not want of points that keeps the question closed:
        // there is nothing more to buy.
        Assert.False(Asks(0));
        Asks(1);
        // The second press asks now, which needs the completed Sprint to have unlocked Leap.
        Assert.True(Asks(1));
    }

    [Fact]
    public void Who_has_too_little_is_told_so_and_keeps_it()
    {
        Begin(0);
        bool told = false;
        tree.eventOnNotEnoughSkillPoints.AddListener(() => told = true);
        Asks(0);
        tree.confirmUseSkillPointsOnCurrentSkillSlot();
        // With 0 points against a price of 1 the event is raised, the price stays because nothing
        // was bought, and no question is left open.
        Assert.Equal((true, "1", false), (told, price.Text, question.Active));
    }
}
