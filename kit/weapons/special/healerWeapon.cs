namespace Qorvel;

/// <summary>Heals or refuels what its holder looks at for as long as he fires, or takes from it, for rounds of the magazine.</summary>
public class healerWeapon : Behaviour
{
    public int layer;

    // each with its seconds between two steps, and what a step gives or takes
    public bool canHeal;
    public float healRate, healtAmount;
    public bool canDamage;
    public float damageRate, damageAmount;
    public bool canRefillEnergy;
    public float energyRate, energyAmount;
    public bool canRefillFuel;
    public float fuelRate, fuelAmount;

    /// <summary>What is given is paid out of the magazine, and what is taken goes there.</summary>
    public bool canGatherHealth, canGatherEnergy, canGatherFuel;
    public bool useWithVehicles, useWithCharacters;

    public bool ignoreShield;
    public int damageTypeID = -1;
    public bool damageCanBeBlocked = true;
    public bool canActivateReactionSystemTemporally;
    public int damageReactionID = -1;
    public playerWeaponSystem weaponManager;

    /// <summary>Gives; otherwise it takes.</summary>
    public bool healModeActive;
    [RunTime] public bool searchingTargets, targetFound;
    [RunTime] public SceneObject currentHealthElement;

    float lastTime;

    protected override void OnPhysicsStep()
    {
        if (!searchingTargets) return;
        if (!Specials.IsInHand(weaponManager))
        {
            upButtonAction();
            return;
        }

        Search();
        if (!targetFound) return;
        if (healModeActive) Give();
        else Take();
    }

    protected override void OnDisable() => upButtonAction();

    public void downButtonAction() => searchingTargets = true;

    public void upButtonAction()
    {
        searchingTargets = false;
        LoseTarget();
    }

    public void changeMode() => healModeActive = !healModeActive;
    public void setHealModeActiveState(bool state) => healModeActive = state;
    public void setCanHealState(bool state) => SetOnly(ref canHeal, state);
    public void setCanDamageState(bool state) => SetOnly(ref canDamage, state);
    public void setCanRefillEnergyState(bool state) => SetOnly(ref canRefillEnergy, state);
    public void setCanRefillFuelState(bool state) => SetOnly(ref canRefillFuel, state);
    public void setCanGatherHealthState(bool state) => canGatherHealth = state;
    public void setCanGatherEnergyState(bool state) => canGatherEnergy = state;
    public void setCanGatherFuelState(bool state) => canGatherFuel = state;

    bool hasRounds => weaponManager == null || weaponManager.remainAmmoInClip();

    void SetOnly(ref bool one, bool state)
    {
        if (state) canHeal = canDamage = canRefillEnergy = canRefillFuel = false;
        one = state;
    }

    void Search()
    {
        if (currentHealthElement == null || applyDamage.checkIfDead(currentHealthElement)) LoseTarget();
        var eyes = Specials.EyesOf(weaponManager) ?? Transform;
        var bearer = Specials.BearerOf(weaponManager)?.SceneObject;
        if (!Physics.Ray(Specials.LookFrom(bearer, eyes), eyes.Forward, out var hit, layers: layer, triggers: false))
        {
            targetFound = false;
            return;
        }

        var found = applyDamage.getCharacterOrVehicle(hit.SceneObject) ?? hit.SceneObject;
        if (currentHealthElement != null)
        {
            targetFound = found == currentHealthElement;
            if (!targetFound) LoseTarget();
        }
        else if (found != bearer && !applyDamage.checkIfDead(found)
            && (useWithVehicles && applyDamage.isVehicle(found) || useWithCharacters && applyDamage.isCharacter(found)))
        {
            currentHealthElement = found;
            targetFound = true;
            lastTime = Time.Now;
        }
    }

    void LoseTarget()
    {
        targetFound = false;
        currentHealthElement = null;
        lastTime = 0;
    }

    bool IsTime(float rate) => Time.Now > lastTime + rate;

    void Give()
    {
        var target = currentHealthElement;
        if (canHeal && IsTime(healRate) && !Fill(applyDamage.checkIfMaxHealth(target), applyDamage.setHeal, healtAmount, canGatherHealth)) return;
        if (canRefillFuel && IsTime(fuelRate) && !Fill(applyDamage.checkIfMaxFuel(target), applyDamage.setFuel, fuelAmount, canGatherFuel)) return;
        if (canRefillEnergy && IsTime(energyRate)) Fill(applyDamage.checkIfMaxEnergy(target), applyDamage.setEnergy, energyAmount, canGatherEnergy);
    }

    bool Fill(bool isFull, Action<float, SceneObject> give, float amount, bool isPaid)
    {
        if (isFull || !hasRounds)
        {
            LoseTarget();
            return false;
        }
        give(amount, currentHealthElement);
        lastTime = Time.Now;
        if (isPaid) Pay(amount);
        return true;
    }

    void Take()
    {
        var target = currentHealthElement;
        if (canDamage && IsTime(damageRate))
        {
            if (!canGatherHealth && !hasRounds)
            {
                LoseTarget();
                return;
            }
            applyDamage.Hurt(target,
                new(damageAmount, Vector3.Zero, target.Transform.Position + target.Transform.Up,
                    Specials.BearerOf(weaponManager)?.SceneObject ?? SceneObject, SceneObject)
                {
                    IsConstant = true, IgnoresShield = ignoreShield, CanBeBlocked = damageCanBeBlocked,
                    ReactsTemporally = canActivateReactionSystemTemporally, Reaction = damageReactionID, Type = damageTypeID,
                });
            lastTime = Time.Now;
            if (canGatherHealth) Gain(damageAmount);
            else Pay(damageAmount);
        }
        if (canRefillFuel && IsTime(fuelRate) && !Drain(applyDamage.getCurrentFuelAmount(target), applyDamage.removeFuel, fuelAmount, canGatherFuel)) return;
        if (canRefillEnergy && IsTime(energyRate)) Drain(applyDamage.getCurrentEnergyAmount(target), applyDamage.removeEnergy, energyAmount, canGatherEnergy);
    }

    bool Drain(float has, Action<float, SceneObject> take, float amount, bool isGathered)
    {
        if (has <= 0)
        {
            LoseTarget();
            return false;
        }
        take(amount, currentHealthElement);
        lastTime = Time.Now;
        if (isGathered) Gain(amount);
        return true;
    }

    // halves go to the even number
    void Pay(float amount)
    {
        if (weaponManager != null) Specials.Pay(weaponManager, (int)MathF.Round(amount));
    }

    void Gain(float amount)
    {
        if (weaponManager != null) weaponManager.getAndUpdateAmmo((int)MathF.Round(amount));
    }
}
