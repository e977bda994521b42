using Qorvel.Audio;

namespace Qorvel;

/// <remarks>From the key to the projectile.</remarks>
public partial class otherPowers
{
    public float generalAttackDamageMultiplier = 1;
    /// <summary>What aims and shots can meet.</summary>
    public int layerToDamage;
    public int targetForScorchLayer;
    public bool projectilesPoolEnabled = true;
    public int maxAmountOfPoolElementsOnWeapon = 30;

    /// <summary>With a few words why nothing happens, for whoever wants to know.</summary>
    public EventList<string> eventOnRefused = new();

    /// <summary>Seconds in which the hand rises before the first shot of somebody who hasn't aimed.</summary>
    public float raisesHandIn;

    [RunTime] public bool shooting, shootingBurst;
    [RunTime] public float lastTimeFired;
    /// <summary>Since somebody last began to count.</summary>
    [RunTime] public int lastAmountOfFiredProjectiles;

    /// <summary>Seconds between two presses of a power that names none.</summary>
    const float Pause = .2f;

    float lastShoot = float.NegativeInfinity;
    int shotsOfBurst;
    bool firesByItself;
    float raisedAt;
    /// <summary>Pressed while the hand still rises, and perhaps let go again.</summary>
    bool owesShot, letGo;
    powerShooter shooter;
    Light muzzleLight;
    float muzzleDarkAt;

    bool HoldsSomething => grabObjectsManager != null && grabObjectsManager.objectHeld != null && !grabObjectsManager.isCarryingMeleeWeapon();

    /// <param name="holding">Pressed, or let go.</param>
    public void inputHoldOrReleaseShootPower(bool holding)
    {
        if (!holding && HearsKeys) ReleaseFire();
        else if (!holding) BreakOff();
        else if (HearsKeys && canMove && currentPower is not null)
        {
            RaiseHand();
            if (Time.Now < raisedAt) (owesShot, letGo) = (true, false);
            else shootPower(true);
        }
    }

    void RaiseHand()
    {
        bool aimed = isAimingPower();
        AimToFire();
        if (aimed || !isAimingPower()) return;

        raisedAt = Time.Now + raisesHandIn;
        // he aims on, though he hasn't fired yet
        setLastTimeFired();
    }

    void FireWhenRaised()
    {
        if (!owesShot || Time.Now < raisedAt) return;

        owesShot = false;
        shootPower(true);
        if (letGo) ReleaseFire();
    }

    /// <summary>In each frame in which the key is held.</summary>
    public void inputHoldShootPower()
    {
        if (!HearsKeys || !canMove || currentPower is not { automatic: true, useBurst: false }) return;

        RaiseHand();
        if (Time.Now >= raisedAt) shootPower(true);
    }

    /// <summary>Whoever is interrupted lets go of the key, and fires at nobody whom he had marked.</summary>
    void BreakOff()
    {
        owesShot = false;
        removeLocatedEnemiesIcons();
        ReleaseFire();
    }

    void ReleaseFire()
    {
        if (owesShot)
        {
            letGo = true;
            return;
        }
        if (shooting) shootPower(false);
        StopFiringByAim();
    }

    public void inputActivateSecondaryAction()
    {
        if (HearsKeys && currentPower is { useSecondaryAction: true } power) power.secondaryAction.Call();
    }

    public void shootPower(bool state)
    {
        if (state && shootingBurst) return;

        shooting = state;
        powerShoot(state);
        if (state) setLastTimeFired();
    }

    /// <param name="pressed">False as the key is let go, which matters to those with an ability, and to those that mark their targets.</param>
    public void powerShoot(bool pressed)
    {
        if (currentPower is not { powerEnabled: true } power || !canMove || !settings.shootEnabled || !isAimingPower() && !firstPersonActive) return;

        if (!pressed)
        {
            if (power is { powerWithAbility: true, useUpButton: true }) power.upButtonAction.Call();
            if (power.isHommingProjectile) fireHomingProjectiles();
            else removeLocatedEnemiesIcons();
            return;
        }
        if (Time.Now < lastShoot + (power.useFireRate || power.automatic ? power.fireRate : Pause)) return;

        lastShoot = Time.Now;
        if (HoldsSomething)
        {
            grabObjectsManager.checkGrabbedObjectAction();
            return;
        }
        if (!HasEnergy(power.amountPowerNeeded)) return;

        if (power is { powerWithAbility: true, useDownButton: true }) power.downButtonAction.Call();
        if (power.isHommingProjectile)
        {
            shooter.Begin(power);
            return;
        }
        if (power is { automatic: true, useBurst: true, burstAmount: > 0 } && !shootingBurst) (shootingBurst, shotsOfBurst) = (true, power.burstAmount);
        Fire(power);
    }

    /// <summary>At everybody whom he has marked.</summary>
    public void fireHomingProjectiles()
    {
        if (shooter is null) return;

        if (shooter.HasTargets) Fire(currentPower);
        else eventOnRefused.Call("Look at somebody while you hold it");
        removeLocatedEnemiesIcons();
    }

    void Fire(Powers power)
    {
        AudioPlayer.PlayOneShot(power.shootAudioElement, SceneObject);
        usePowerBar(power.amountPowerNeeded);
        if (!usedByAI) checkPowerShake();
        if (power.useEventToCall)
        {
            power.eventToCall.Call();
            return;
        }
        if (!power.powerWithAbility) fireProjectiles();
        if (power.applyForceAtShoot) playerControllerManager.externalForce(mainCameraTransform.Rotation * power.forceDirection * power.forceAmount);
        activatePowerHandRecoil();
    }

    /// <summary>For powers that ask first whether there is anything to hit.</summary>
    public void fireProjectiles() => lastAmountOfFiredProjectiles += currentPower is { } power ? shooter.Fire(power) : 0;

    /// <summary>Whom a shot would hit now; null for nobody.</summary>
    public SceneObject getCharacterAimedAt() => shooter?.Meant();

    public void activatePowerHandRecoil()
    {
        if (currentPower is { useRecoil: true } power) IKSystemManager?.startRecoil(power.recoilSpeed, power.recoilAmount);
    }

    /// <summary>Lights up what stands around the hand, for powers that fire nothing.</summary>
    public void enableMuzzleFlashLight()
    {
        if (currentPower is not { useMuzzleFlash: true, muzzleFlahsLight: { } light } power) return;

        DarkenMuzzle(atOnce: true);
        muzzleLight = light;
        light.Enabled = true;
        muzzleDarkAt = Time.Now + power.muzzleFlahsDuration;
    }

    void DarkenMuzzle(bool atOnce = false)
    {
        if (muzzleLight == null || !atOnce && Time.Now < muzzleDarkAt) return;

        muzzleLight.Enabled = false;
        muzzleLight = null;
    }

    public void checkPowerShake()
    {
        if (currentPower is not { useShake: true } power || headBobManager is not { } view) return;

        if (power.sameValueBothViews || !firstPersonActive && power.useShakeInThirdPerson) view.setShotShakeState(power.thirdPersonShakeInfo);
        else if (firstPersonActive && power.useShakeInFirstPerson) view.setShotShakeState(power.firstPersonShakeInfo);
    }

    void GoOnWithBurst()
    {
        if (!shootingBurst || currentPower is not { } power || Time.Now <= lastShoot + power.fireRate) return;

        if (--shotsOfBurst > 0) powerShoot(true);
        else (shootingBurst, shooting) = (false, false);
    }

    /// <summary>Fires at whom it knows as soon as he is aimed at.</summary>
    public void checkAutoShootOnTag()
    {
        bool fires = isAimingPower() && currentPower is { autoShootOnTag: true } power && SeesTarget(power);
        if (fires) shootPower(true);
        else if (firesByItself) ReleaseFire();
        firesByItself = fires;
    }

    bool SeesTarget(Powers power)
    {
        var (from, ahead) = (mainCameraTransform.Position, mainCameraTransform.Forward);
        if (!Physics.Ray(from, ahead, out var hit, power.maxDistanceToRaycast, power.layerToAutoShoot)) return false;

        var found = applyDamage.getCharacterOrVehicle(hit.SceneObject) ?? hit.SceneObject;
        return found != SceneObject && (power.autoShootTagList.Contains(found.Tag) || power.shootAtLayerToo);
    }

    public void removeLocatedEnemiesIcons() => shooter?.Forget();

    /// <summary>Fires once without aiming, for events and for those who think.</summary>
    public void shootPowerExternally()
    {
        bool aimed = aimingInThirdPerson;
        aimingInThirdPerson = true;
        shootPower(true);
        shootPower(false);
        aimingInThirdPerson = aimed;
    }

    public void shootPowerExternally(string powerName)
    {
        setCurrentPowerByName(powerName);
        shootPowerExternally();
    }

    public void setLastTimeFired()
    {
        lastTimeFired = Time.Now;
        playerControllerManager?.setLastTimeFiring();
    }

    public float getLastTimeFired() => lastTimeFired;
    public void resetLastShoot() => lastShoot = float.NegativeInfinity;
    public bool isShootingBurst() => shootingBurst;

    public void setBurstModeState(bool state)
    {
        if (currentPower is { } power) power.useBurst = state;
    }

    public void setBurstAmount(int newBurstAmount)
    {
        if (currentPower is { } power) power.burstAmount = newBurstAmount;
    }

    public void resetLastAmountOfFiredProjectiles() => lastAmountOfFiredProjectiles = 0;
    public int getLastAmountOfFiredProjectiles() => lastAmountOfFiredProjectiles;
    public void createShootParticles() => shooter?.ShowShot(currentPower);

    public void setGeneralAttackDamageMultiplierValue(float newValue) => generalAttackDamageMultiplier = newValue;
    public void initializeGeneralAttackDamageMultiplierStatAmount(float newValue) => generalAttackDamageMultiplier = newValue;
    public void generalAttackDamageMultiplierIncreaseStat(float extraValue) => generalAttackDamageMultiplier += extraValue;
    public float getGeneralAttackDamageMultiplierValue() => generalAttackDamageMultiplier;
}
