namespace Qorvel;

/// <remarks>What powers, and some other things, cost.</remarks>
public partial class otherPowers
{
    public bool infinitePower;
    /// <summary>Comes back some time after the last use: evenly, or in steps.</summary>
    public bool regeneratePower, constantRegenerate;
    /// <summary>Of the first a second; of the second so much every so many seconds.</summary>
    public float regenerateSpeed, regenerateTime, regenerateAmount;
    public playerStatsSystem playerStatsManager;
    public string energyStatName = "Current Energy";

    /// <summary>Energy together with all that pickups on their way have promised.</summary>
    [RunTime] public float auxPowerAmount;

    float lastTimeUsed = float.NegativeInfinity;
    float shownAmount = float.NaN;

    /// <summary>One amount for all who use it: where the character has a stat for it, that is it.</summary>
    float Energy
    {
        get => playerStatsManager?.getStatValue(energyStatName) is { } amount and >= 0 ? amount : shootsettings.powerAmount;
        set
        {
            shootsettings.powerAmount = value;
            playerStatsManager?.updateStatValue(energyStatName, value);
            auxPowerAmount = value;
        }
    }

    float MostEnergy => shootsettings.maxPowerAmount;

    void BeginEnergy()
    {
        if (MostEnergy == 0) shootsettings.maxPowerAmount = Energy;
        auxPowerAmount = Energy;
    }

    void Regenerate()
    {
        if (!regeneratePower || infinitePower || !canMove || Energy >= MostEnergy || Time.Now <= lastTimeUsed + regenerateTime) return;

        if (constantRegenerate) getEnergy(regenerateSpeed * Time.FrameTime);
        else
        {
            getEnergy(regenerateAmount);
            lastTimeUsed = Time.Now;
        }
    }

    void ShowEnergy()
    {
        if (settings.powerBar == null || shownAmount == Energy && settings.powerBar.Most == MostEnergy) return;

        shownAmount = Energy;
        (settings.powerBar.Most, settings.powerBar.Value) = (MostEnergy, shownAmount);
        if (settings.powerBarText != null) settings.powerBarText.Text = shownAmount.ToString("0");
    }

    public void getEnergy(float amount) => Energy = isDead ? Energy : MathF.Min(Energy + amount, MostEnergy);
    public void removeEnergy(float amount) => Energy = MathF.Max(0, Energy - amount);

    public void usePowerBar(float amount)
    {
        if (infinitePower) return;

        removeEnergy(amount);
        PauseRegeneration();
    }

    /// <summary>Whoever has just used some waits for more.</summary>
    internal void PauseRegeneration() => lastTimeUsed = Time.Now;

    /// <summary>Whoever hasn't so much is told.</summary>
    public bool HasEnergy(float amount)
    {
        if (infinitePower || Energy >= amount) return true;

        eventOnRefused.Call("Not enough energy");
        return false;
    }

    /// <summary>Gives back what a shot has cost that had no effect.</summary>
    public void TakeBack(string why)
    {
        if (currentPower is { } power) getEnergy(power.amountPowerNeeded);
        eventOnRefused.Call(why);
    }

    public bool isThereEnergy() => infinitePower || Energy > 0;
    public float getCurrentEnergyAmount() => Energy;
    public float getMaxEnergyAmount() => MostEnergy;
    public float getAuxEnergyAmount() => auxPowerAmount;
    public float getEnergyAmountToLimit() => MostEnergy - auxPowerAmount;
    public void addAuxEnergyAmount(float amount) => auxPowerAmount += amount;
    public void increaseMaxPowerAmount(float amount) => shootsettings.maxPowerAmount += amount;
    public void setPowerAmountOnMaxValue() => getEnergy(MostEnergy - Energy);

    // for the character's stats, as a game begins or one of them changes
    public void initializePowerAmount(float newValue) => shootsettings.powerAmount = newValue;
    public void initializeMaxPowerAmount(float newValue) => shootsettings.maxPowerAmount = newValue;
    public void initializeRegenerateSpeed(float newValue) => regenerateSpeed = newValue;
    public void increaseRegenerateSpeed(float newValue) => regenerateSpeed += newValue;
    public void updateEnergyAmountWithoutUpdatingStatManager(int statId, float amount) => shootsettings.powerAmount = auxPowerAmount = amount;
    public void updateMaxEnergyAmountWithoutUpdatingStatManager(int statId, float amount) => shootsettings.maxPowerAmount = amount;
    public void updateRegenerateSpeedAmountWithoutUpdatingStatManager(int statId, float amount) => regenerateSpeed = amount;
}
