/*
 * Tests the purse and the money stat that mirrors it. Payments have to change both or neither,
 * changes have to pass between them in both directions without loss, and the text on screen has to
 * run towards a new total while the real amount changes at once.
 */
namespace HollowHunt.Tests;

public class MoneyTests : SceneTest
{
    /// <summary>
    /// A price loses its fraction before it is compared: 7.9 counts as 7, so 7 coins are enough and
    /// 6 aren't. Zero is paid without a change, and a negative price is refused rather than adding
    /// money.
    /// </summary>
    [Theory]
    [InlineData(7, 7.9f, 0, true), InlineData(6, 7.9f, 6, false), InlineData(5, 0, 5, true), InlineData(5, -3, 5, false)]
    public void Only_who_has_the_money_can_spend_it(int before, float price, int after, bool paid)
    {
        playerStatsSystem stats = new() { statInfoList = [new() { Name = "Money", currentValue = before }] };
        currencySystem purse = new() { currentMoneyAmount = before, playerStatsManager = stats };
        Assert.Equal(paid, purse.useMoney(price));
        Assert.Equal((after, after), (purse.currentMoneyAmount, stats.getStatValue("Money")));
    }

    [Fact]
    public void A_stat_and_the_purse_say_the_same_to_the_last_coin()
    {
        currencySystem purse = new();
        // 16777216 is 2 to the 24th, from where a float can no longer hold every whole number:
        // adding 1 in floats would give the same value again.
        playerStatsSystem.statInfo money = new() { Name = "Money", currentValue = 16777216, useEventToSendValueOnUpdateStat = true };
        money.eventToInitializeStat.AddListener(purse.initializeMoneyAmount);
        money.eventToSendValueOnUpdateStat.AddListener(purse.updateMoneyAmountWithoutUpdatingStatManager);
        purse.playerStatsManager = new() { statInfoList = [money] };
        // The listeners have to be there already, because this call hands the purse its starting
        // amount.
        purse.playerStatsManager.initializeStatsValues();
        for (int i = 0; i < 3; i++) purse.increaseTotalMoneyAmount(1);
        Assert.Equal(16777219, purse.currentMoneyAmount);
        purse.playerStatsManager.updateStatValue("Money", 12);
        Assert.Equal(12, purse.currentMoneyAmount);
    }

    [Fact]
    public void The_shown_total_runs_towards_the_new_one()
    {
        string told = "";
        Label text = new();
        currencySystem purse = new()
        {
            currentMoneyAmount = 100, showTotalMoneyAmountOnChange = true, increaseMoneyTextSmoothly = true, totalMoneyAmountText = text
        };
        purse.eventOnReceiveMoneyWithString.AddListener(t => told = t);
        Add(new SceneObject("Purse") { purse });
        purse.increaseTotalMoneyAmount(1000);
        Assert.Equal(("+1000$", "100 $"), (told, text.Text));
        // The text overshoots to 1108 before it settles on 1100.
        RunUntil(() => text.Text == "1108 $", 3);
        RunUntil(() => text.Text == "1100 $", 1);

        purse.increaseTotalMoneyAmount(-50);
        Assert.Equal("-50$", told);
        RunUntil(() => text.Text == "1060 $", 3);
        RunUntil(() => text.Text == "1050 $", 1);

        // what was spent meanwhile isn't counted again
        purse.increaseTotalMoneyAmount(300);
        RunUntil(() => text.Text == "1100 $", 3);
        // 1050 + 300 - 1000 = 350. The text is still climbing at 1100 and has to drop to 350
        // almost at once.
        purse.useMoney(1000);
        RunUntil(() => text.Text == "350 $", .1f);
        purse.increaseTotalMoneyAmount(20);
        Assert.Equal("350 $", text.Text);
        RunUntil(() => text.Text == "370 $", 1);
    }
}
