using System.Globalization;

namespace Qorvel;

/// <summary>A character's money, in whole numbers. It is also a stat.</summary>
public class currencySystem : Behaviour
{
    /// <summary>From here on the shown number runs faster.</summary>
    const int Much = 900, UsualSpeed = 12;

    public int currentMoneyAmount;
    public string statName = "Money";
    /// <summary>Follows every amount.</summary>
    public string extraStringContent = "$";
    public playerStatsSystem playerStatsManager;

    public EventList eventOnReceiveMoney = new();
    /// <summary>Passes the amount as it is shown, with its sign.</summary>
    public EventList<string> eventOnReceiveMoneyWithString = new();

    public bool showTotalMoneyAmountOnChange;
    public SceneObject totalMoneyAmountPanel;
    public Label totalMoneyAmountText;
    /// <summary>Seconds.</summary>
    public float timeToShowTotalMoneyAmount;
    public bool hideTotalAmountMoneyPAnelAfterDelay = true;
    /// <summary>The number runs towards the new total.</summary>
    public bool increaseMoneyTextSmoothly;
    public float increaseMoneyTextRate = .01f, delayToStartIncreasMoneyText = .5f;

    int shown, extraSpeed;
    long toCount;
    bool countsUp = true, hasWaited = true, wasShown;
    Routine showing;

    public void increaseTotalMoneyAmount(float extraValue)
    {
        int whole = (int)extraValue;
        if (increaseMoneyTextSmoothly && toCount == 0) (shown, hasWaited) = (currentMoneyAmount, false);
        countsUp = extraValue > 0;
        currentMoneyAmount = Within((long)currentMoneyAmount + whole);

        eventOnReceiveMoney.Call();
        eventOnReceiveMoneyWithString.Call((extraValue > 0 ? "+" : "-") + MathF.Abs(extraValue).ToString(CultureInfo.InvariantCulture) + extraStringContent);
        playerStatsManager?.updateStatValue(statName, currentMoneyAmount);
        if (!showTotalMoneyAmountOnChange) return;

        if (increaseMoneyTextSmoothly) toCount += whole;
        showTotalMoneyAmountPanel();
    }

    /// <param name="changeSpeed">How much faster the shown number runs, once.</param>
    public void increaseTotalMoneyAmount(float extraValue, float changeSpeed)
    {
        extraSpeed = (int)changeSpeed;
        increaseTotalMoneyAmount(extraValue);
    }

    /// <returns>Whether there was enough; else nothing is spent.</returns>
    public bool useMoney(float amountToUse)
    {
        if (!canSpendMoneyAmount(amountToUse)) return false;

        Change(currentMoneyAmount - (int)amountToUse);
        playerStatsManager?.updateStatValue(statName, currentMoneyAmount);
        return true;
    }

    public bool canSpendMoneyAmount(float amountToSpend) => amountToSpend >= 0 && currentMoneyAmount >= (int)amountToSpend;
    public float getCurrentMoneyAmount() => currentMoneyAmount;

    public void initializeMoneyAmount(float newValue)
    {
        // a stat knows large amounts less exactly
        if (newValue != currentMoneyAmount) Change(Within((long)newValue));
        updateTotayMoneyAmountText($"{currentMoneyAmount}");
    }

    /// <summary>The stat has changed and is not told again.</summary>
    public void updateMoneyAmountWithoutUpdatingStatManager(int statId, float amount) => initializeMoneyAmount(amount);

    public void updateTotayMoneyAmountText(string newText)
    {
        if (totalMoneyAmountText != null) totalMoneyAmountText.Text = $"{newText} {extraStringContent}";
    }

    public void showTotalMoneyAmountPanel()
    {
        if (SceneObject.ActiveInScene) StartRoutine(ref showing, ShowTotal());
    }

    public void stopShowTotalMoneyAmountPanelCoroutine() => StopRoutine(ref showing);

    protected override void OnDisable()
    {
        if (hideTotalAmountMoneyPAnelAfterDelay && totalMoneyAmountPanel != null) totalMoneyAmountPanel.Active = false;
    }

    /// <summary>What is still being counted is out of date.</summary>
    void Change(int amount) => (currentMoneyAmount, toCount) = (amount, 0);

    static int Within(long amount) => (int)Math.Clamp(amount, int.MinValue, int.MaxValue);

    IEnumerator<Wait> ShowTotal()
    {
        totalMoneyAmountPanel?.Active = true;
        // the stat may have shown the new total already
        if (!wasShown || increaseMoneyTextSmoothly) updateTotayMoneyAmountText($"{shown}");
        wasShown = true;

        if (increaseMoneyTextSmoothly)
        {
            if (!hasWaited) yield return Wait.Seconds(delayToStartIncreasMoneyText);
            hasWaited = true;

            if (!countsUp) toCount = Math.Abs(toCount);
            int step = 1 + (toCount > Much ? (int)(toCount / Much) + (extraSpeed == 0 ? UsualSpeed : extraSpeed) : 0);
            while (toCount > 0)
            {
                shown += countsUp ? step : -step;
                updateTotayMoneyAmountText($"{shown}");
                toCount -= step;
                yield return Wait.Seconds(increaseMoneyTextRate);
            }
        }
        updateTotayMoneyAmountText($"{currentMoneyAmount}");
        (countsUp, extraSpeed) = (true, 0);
        yield return Wait.Seconds(timeToShowTotalMoneyAmount);
        if (hideTotalAmountMoneyPAnelAfterDelay && totalMoneyAmountPanel != null) totalMoneyAmountPanel.Active = false;
    }
}
