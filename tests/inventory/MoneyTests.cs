namespace HollowHunt.Tests;

public class MoneyTests : SceneTest
{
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
    public void The_shown_total_runs_towards_the_new_one()
    {
        string told = "";
        Label text = new();
        currencySystem purse = new() { currentMoneyAmount = 100, showTotalMoneyAmountOnChange = true, increaseMoneyTextSmoothly = true, totalMoneyAmountText = text };
        purse.eventOnReceiveMoneyWithString.AddListener(t => told = t);
        Add(new SceneObject("Purse") { purse });
        purse.increaseTotalMoneyAmount(1000);
        Assert.Equal(("+1000$", "100 $"), (told, text.Text));
        RunUntil(() => text.Text == "1108 $", 3);
        RunUntil(() => text.Text == "1100 $", 1);

        purse.increaseTotalMoneyAmount(-50);
        Assert.Equal("-50$", told);
        RunUntil(() => text.Text == "1060 $", 3);
        RunUntil(() => text.Text == "1050 $", 1);
    }
}
