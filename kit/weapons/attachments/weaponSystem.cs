/*
 * Runs a gun mounted on another gun, whose carry and aim states it copies. OnFrame copies them,
 * refills an empty clip, marks targets and goes on with a burst; the input methods copy them again
 * through mayFire before they shoot. A shot passes from shootWeapon with one argument, which deals
 * with the bearer, to the one with two, which checks rounds and timing and launches the
 * projectiles. When sharesRounds is true, reloads and spent rounds go to the host gun instead.
 * getWeaponComponents has to supply a manager first, as mayFire is false without one.
 */
namespace Qorvel;

/// <summary>A second, smaller gun that sits on another one, such as a launcher below its barrel. Where that is held and aimed, this one is too.</summary>
/// <remarks>The events of its attachment fire it.</remarks>
public class weaponSystem : firingWeapon
{
    /// <summary>What it is and does, beside what guns have in common.</summary>
    public class weaponInfo : Qorvel.weaponInfo
    {
        /// <summary>Degrees to each side.</summary>
        public float spreadAmount, thirdPersonSpreadAmount, lowerSpreadAmount;
        public bool sameSpreadInThirdPerson;
        /// <summary>Who aims before his eyes scatters as well, perhaps less.</summary>
        public bool useSpreadAming, useLowerSpreadAiming;
        public float reloadTime;
        public Texture weaponIconHUD;
    }

    /// <summary>
    /// The property below casts what the base holds to the nested weaponInfo, so an object of that
    /// type has to be there before anything reads it. A plain base weaponInfo would make the cast
    /// throw.
    /// </summary>
    public weaponSystem() => base.weaponSettings = new weaponInfo();

    public new weaponInfo weaponSettings
    {
        get => (weaponInfo)base.weaponSettings;
        set => base.weaponSettings = value;
    }

    /// <summary>It fires the rounds of the gun that it sits on.</summary>
    public bool useAmmoFromMainPlayerWeaponSystem;
    public playerWeaponSystem mainPlayerWeaponSystem;
    public IKWeaponSystem IKWeaponManager;
    public playerWeaponsManager weaponsManager;
    public SoundSource weaponsEffectsSource;

    [RunTime] public bool reloading, shootingBurst;
    [RunTime] public bool carryingWeaponInThirdPerson, carryingWeaponInFirstPerson;
    [RunTime] public bool aimingInThirdPerson, aimingInFirstPerson;
    /// <summary>Its rounds are on the player's display.</summary>
    [RunTime] public bool usingWeapon;

    int currentBurstAmount;
    float originalWeaponSpeed;
    Routine reloadCoroutine;

    protected override playerWeaponsManager manager => weaponsManager == null ? null : weaponsManager;
    protected override Transform eyes => manager?.getMainCameraTransform();
    protected override Collider ownBody => manager?.mainCollider;
    protected override SoundSource effectsSource => weaponsEffectsSource;
    /// <summary>
    /// Reserve and infinite ammo are read through this, so with shared rounds getRemainAmmo and
    /// infiniteAmmoActive answer for the host gun.
    /// </summary>
    protected override Qorvel.weaponInfo loaded => sharesRounds ? mainPlayerWeaponSystem.weaponSettings : base.loaded;

    bool sharesRounds => useAmmoFromMainPlayerWeaponSystem && mainPlayerWeaponSystem != null;
    /// <summary>
    /// In first person it is enough to carry the gun; in third person it has to be aimed. Carried
    /// in third person without aim, it neither fires nor reloads by itself in OnFrame.
    /// </summary>
    bool pointsAhead => aimingInThirdPerson || carryingWeaponInFirstPerson;

    protected override void OnStart()
    {
        // The host is looked up through IKWeaponManager, so that has to be found first. What is
        // already assigned stays.
        if (IKWeaponManager == null) IKWeaponManager = SceneObject.GetAbove<IKWeaponSystem>();
        if (mainPlayerWeaponSystem == null) mainPlayerWeaponSystem = IKWeaponManager?.weaponSystemManager;
        // The manager of the gun above wins over an assigned one, which serves only when that has
        // none.
        getWeaponComponents(IKWeaponManager != null && IKWeaponManager.weaponsManager != null ? IKWeaponManager.weaponsManager : weaponsManager);
        InitializeSounds();

        // A capacity of 0 is filled from the present count. This has to come before the clip may
        // be emptied on the next line, or the capacity could be taken from an empty clip.
        if (weaponSettings.ammoPerClip == 0) weaponSettings.ammoPerClip = getClipSize();
        if (weaponSettings.startWithEmptyClip) weaponSettings.clipSize = 0;
        weaponSettings.auxRemainAmmo = weaponSettings.remainAmmo;
        originalWeaponSpeed = weaponSpeed;
        ShowAmmo();
    }

    /// <summary>Finds what belongs to it, for a weapon that is given to a character.</summary>
    public void getWeaponComponents(playerWeaponsManager newPlayerWeaponsManager)
    {
        // The manager and the two player objects are replaced at each call, even by null, while
        // the sound source, animation and arc are searched for only when missing. A weapon can
        // thus change its bearer and keep its own parts.
        weaponsManager = newPlayerWeaponsManager;
        (playerControllerGameObject, playerCameraGameObject) = (manager?.getPlayerGameObject(), manager?.playerCameraManager?.SceneObject);
        if (weaponsEffectsSource == null) weaponsEffectsSource = SceneObject.Get<SoundSource>();
        if (weaponAnimation == null) weaponAnimation = SceneObject.GetBelow<ClipPlayer>(inactiveToo: true);
        if (parable == null) parable = SceneObject.GetBelow<launchTrayectory>(inactiveToo: true);
    }

    protected override void OnFrame()
    {
        DarkenMuzzle();
        checkCarryAndAimStates();
        CheckShells();
        if (pointsAhead)
        {
            // hasAnyAmmo matters here: with nothing in reserve, Reload only clicks and ends
            // without setting reloading, so an empty gun would otherwise click again in each
            // frame.
            if (!reloading && !WaitsForClip() && !sharesRounds && weaponSettings is { clipSize: < 1, autoReloadWhenClipEmpty: true } && hasAnyAmmo())
                reloadWeapon(weaponSettings.reloadTime);
            MarkTargets();
            GoOnWithBurst();
        }
        else shootingBurst = false;
        RemoveOldShells();
    }

    protected override void OnDisable()
    {
        // A reload cut short would leave reloading true, and shootWeapon refuses to fire while it
        // is.
        reloading = shootingBurst = false;
        ForgetTargets();
        DarkenMuzzle(atOnce: true);
    }

    public void inputShootWeaponOnPressDown()
    {
        // A press fires single shots and starts bursts. Plain automatic fire is left to
        // inputShootWeaponOnPress, so that one press isn't handled twice.
        if (mayFire && (!weaponSettings.automatic || weaponSettings.useBurst)) shootWeapon(true);
    }

    public void inputShootWeaponOnPress()
    {
        // Bursts are excluded, since a trigger held down would start the next one as soon as the
        // last had ended.
        if (mayFire && weaponSettings is { automatic: true, useBurst: false }) shootWeapon(true);
    }

    public void inputShootWeaponOnPressUp()
    {
        // The release is passed on for all kinds of fire, because it may launch homing
        // projectiles, runs the up action of an ability and ends the shooting state.
        if (mayFire) shootWeapon(false);
    }

    bool mayFire
    {
        get
        {
            // The host may have changed its state since the last frame of this gun, so it is
            // copied again before pointsAhead is read.
            checkCarryAndAimStates();
            return pointsAhead && manager is { cursorLocked: true } && manager.canUseWeaponsInput();
        }
    }

    /// <summary>Fires, or lets the trigger go.</summary>
    public void shootWeapon(bool state)
    {
        // Presses are refused during a burst, but a release still gets through. GoOnWithBurst
        // isn't held up by this, as it calls the other overload directly.
        if (manager is not { } bearer || bearer.playerIsBusy() || state && shootingBurst) return;

        if (state && IKWeaponManager is { cursorHidden: true } weapon)
        {
            bearer.enableOrDisableGeneralWeaponCursor(true);
            weapon.cursorHidden = false;
        }
        if (state) bearer.disablePlayerRunningState();
        bearer.setShootingState(state && !reloading && remainAmmoInClip());
        shootWeapon(!firstPerson, state);
        // Targets are forgotten only after the call above, since a homing shot may leave on
        // release and needs them.
        if (state) bearer.setLastTimeFired();
        else ForgetTargets();
    }

    public void shootWeapon(bool isThirdPersonView, bool shootAtKeyDown)
    {
        if (reloading || IKWeaponManager != null && (IKWeaponManager.moving || !IKWeaponManager.weaponCanFire())) return;

        // Ability actions run before the checks of rounds and rate of fire, so they are called
        // with an empty clip too.
        if (weaponSettings.weaponWithAbility)
        {
            if (shootAtKeyDown) Call(weaponSettings.useDownButton, weaponSettings.downButtonAction);
            else Call(weaponSettings.useUpButton, weaponSettings.upButtonAction);
        }
        if (!remainAmmoInClip())
        {
            // An empty clip clicks only when the reserve is empty as well; otherwise the shot is
            // dropped in silence and a reload can follow.
            if (shootAtKeyDown && !hasAnyAmmo()) Click();
            return;
        }
        if (!readyToFire) return;

        if (weaponSettings.shootAProjectile || weaponSettings.launchProjectile) manager?.setVisibleToAIState(true);
        // Homing projectiles leave it to FiresAtMarked whether the press or the release launches
        // them; other rounds leave on the press alone.
        bool fires = weaponSettings.isHommingProjectile ? FiresAtMarked(shootAtKeyDown) : shootAtKeyDown;
        if (!fires || WaitsForClip()) return;

        // The count is set only when no burst is running, as the later rounds come through here
        // too. With a burstAmount of 3 this call fires the first round, and GoOnWithBurst lowers
        // the count to 2 and 1 for two more; at 0 it sends the release instead.
        if (weaponSettings is { automatic: true, useBurst: true, burstAmount: > 0 } && !shootingBurst)
            (shootingBurst, currentBurstAmount) = (true, weaponSettings.burstAmount);
        Shake(isThirdPersonView);
        MakeNoise();
        PlayShot();
        LightMuzzle();
        PlayFireClip();
        ejected = false;

        FireProjectiles(isThirdPersonView, manager is { fullBodyAwarenessActive: true });

        if (weaponSettings.weaponWithAbility) lastShoot = Time.Now;
        if (weaponSettings.applyForceAtShoot) manager?.externalForce(Eyes().View * weaponSettings.forceDirection * weaponSettings.forceAmount);
        if (weaponSettings.isHommingProjectile) ForgetTargets();
    }

    void Shake(bool isThirdPersonView)
    {
        manager?.checkWeaponCameraShake(manager.currentRightIKWeapon == IKWeaponManager);
        if (weaponSettings.shakeUpperBodyWhileShooting) manager?.checkShakeUpperBodyRotationCoroutine(weaponSettings.shakeAmount, weaponSettings.shakeSpeed);
        if (IKWeaponManager == null) return;

        IKWeaponManager.startRecoil(isThirdPersonView);
        IKWeaponManager.setLastTimeMoved();
        IKWeaponManager.setShotCameraNoise();
    }

    void GoOnWithBurst()
    {
        // The count must not fall before the next round is due, or the burst would lose rounds
        // while it waits.
        if (!shootingBurst || !readyToFire || WaitsForClip()) return;

        bool fires = --currentBurstAmount > 0;
        shootWeapon(!firstPerson, fires);
        // The burst also ends early, when the round just fired was the last in the clip.
        shootingBurst = fires && remainAmmoInClip();
    }

    protected override SceneObject FindTarget(Transform muzzle, int muzzleIndex) =>
        weaponSettings.isHommingProjectile ? MarkedFor(muzzleIndex) : base.FindTarget(muzzle, muzzleIndex);

    /// <summary>
    /// In first person with a spreadAmount of 2 and a lowerSpreadAmount of 0.5, a shot without aim
    /// scatters by 2. Aimed, it scatters by 0 without useSpreadAming, by 0.5 with both flags and by
    /// 2 with useSpreadAming alone.
    /// </summary>
    protected override float SpreadOf(in Shot shot)
    {
        if (!carryingWeaponInFirstPerson) return weaponSettings.sameSpreadInThirdPerson ? weaponSettings.spreadAmount : weaponSettings.thirdPersonSpreadAmount;
        if (!aimingInFirstPerson) return weaponSettings.spreadAmount;

        return !weaponSettings.useSpreadAming ? 0 : weaponSettings.useLowerSpreadAiming ? weaponSettings.lowerSpreadAmount : weaponSettings.spreadAmount;
    }

    protected override void SayWhomToHit(projectileInfo info) =>
        (info.targetToDamageLayer, info.targetForScorchLayer) = (manager?.targetToDamageLayer ?? 0, manager?.targetForScorchLayer ?? 0);

    protected override void UseRound()
    {
        // The host takes a shared round out of its own count, so the base must not take one here
        // as well.
        if (sharesRounds) mainPlayerWeaponSystem.useAmmo(1);
        else base.UseRound();
        ShowAmmo();
    }

    protected override void ShowAmmo()
    {
        if (usingWeapon) manager?.setAttachmentPanelAmmoText(getClipSize().ToString());
    }

    public int getClipSize() => getWeaponClipSize();
    public int getRemainAmmo() => loaded.remainAmmo;
    public bool infiniteAmmoActive() => loaded.infiniteAmmo;

    public void manualReload()
    {
        // A full clip or a running reload is left alone. These checks are made here and not in
        // reloadWeapon, so whoever calls that directly has to make them himself.
        if (sharesRounds) mainPlayerWeaponSystem.manualReload();
        else if (!reloading && weaponSettings.clipSize < capacity) reloadWeapon(weaponSettings.reloadTime);
    }

    public void reloadWeapon(float waitTimeAmount)
    {
        // there is only one magazine
        if (sharesRounds) mainPlayerWeaponSystem.manualReload();
        else if (ActiveAndEnabled) StartRoutine(ref reloadCoroutine, Reload(waitTimeAmount));
    }

    IEnumerator<Wait> Reload(float seconds)
    {
        shootingBurst = false;
        // This comes before reloading is set, so that a reload without reserve can't block the
        // gun.
        if (weaponSettings.remainAmmo <= 0 && !weaponSettings.infiniteAmmo)
        {
            Click();
            yield break;
        }
        reloading = true;
        playSound(weaponSettings.reloadAudioElement);
        if (weaponSettings.useReloadAnimation && weaponAnimation != null && weaponAnimation[weaponSettings.reloadAnimationName] is not null)
            weaponAnimation.Play(weaponSettings.reloadAnimationName);
        if (weaponSettings.dropClipWhenReload) DropMagazine();
        yield return Wait.Seconds(seconds);

        // The rounds arrive only after the wait; until then the count is the old one and reloading
        // holds back shots.
        Refill();
        reloading = false;
    }

    public void getAmmo(int amount)
    {
        // This is read before the reserve grows, since afterwards it would be false for any amount
        // but 0. Only a gun that had nothing at all reloads from here.
        bool wasEmpty = weaponSettings is { remainAmmo: 0, clipSize: 0 };
        SetReserve(weaponSettings.remainAmmo + amount);
        if (wasEmpty && weaponSettings.autoReloadWhenClipEmpty && pointsAhead) manualReload();
    }

    public void getAndUpdateAmmo(int amount)
    {
        getAmmo(amount);
        ShowAmmo();
    }

    /// <summary>It goes with the gun that it sits on.</summary>
    public void checkCarryAndAimStates()
    {
        if (mainPlayerWeaponSystem is not { } host || host == null) return;

        // The setters call draw and aim events, so they run only when a pair differs. Carrying
        // comes first, because setWeaponAimState reads the carry flags.
        if ((carryingWeaponInThirdPerson, carryingWeaponInFirstPerson) != (host.carryingWeaponInThirdPerson, host.carryingWeaponInFirstPerson))
            setWeaponCarryState(host.carryingWeaponInThirdPerson, host.carryingWeaponInFirstPerson);
        if ((aimingInThirdPerson, aimingInFirstPerson) != (host.aimingInThirdPerson, host.aimingInFirstPerson))
            setWeaponAimState(host.aimingInThirdPerson, host.aimingInFirstPerson);
    }

    public void setWeaponCarryState(bool thirdPersonCarry, bool firstPersonCarry)
    {
        (carryingWeaponInThirdPerson, carryingWeaponInFirstPerson) = (thirdPersonCarry, firstPersonCarry);
        ShowArc(false, firstPersonCarry);
        // An ability may still be held when the gun is drawn, put away or changes view, so its up
        // action is called on each such change.
        Call(weaponSettings is { weaponWithAbility: true, useUpButton: true }, weaponSettings.upButtonAction);

        var gun = weaponSettings;
        if (thirdPersonCarry || firstPersonCarry)
        {
            Call(gun.useStartDrawAction, gun.startDrawAction);
            if (firstPerson) Call(gun.useStartDrawActionFirstPerson, gun.startDrawActionFirstPerson);
            else Call(gun.useStartDrawActionThirdPerson, gun.startDrawActionThirdPerson);
        }
        else
        {
            Call(gun.useStopDrawAction, gun.stopDrawAction);
            if (firstPerson) Call(gun.useStopDrawActionFirstPerson, gun.stopDrawActionFirstPerson);
            else Call(gun.useStopDrawActionThirdPerson, gun.stopDrawActionThirdPerson);
        }
    }

    public void setWeaponAimState(bool thirdPersonAim, bool firstPersonAim)
    {
        (aimingInThirdPerson, aimingInFirstPerson) = (thirdPersonAim, firstPersonAim);
        // In first person the second value is true only while the gun is carried and not aimed;
        // the first follows the aim in third person.
        ShowArc(thirdPersonAim, carryingWeaponInFirstPerson && !firstPersonAim);
        if (carryingWeaponInThirdPerson) Call(weaponSettings is { weaponWithAbility: true, useUpButton: true }, weaponSettings.upButtonAction);

        var gun = weaponSettings;
        if (thirdPersonAim || firstPersonAim)
        {
            // Taking aim with an empty clip starts a reload, and manualReload drops the request if
            // one is running. Shared rounds are left to the host.
            if (!sharesRounds && gun is { clipSize: < 1, autoReloadWhenClipEmpty: true }) manualReload();
            if (firstPerson) Call(gun.useStartAimActionFirstPerson, gun.startAimActionFirstPerson);
            else Call(gun.useStartAimActionThirdPerson, gun.startAimActionThirdPerson);
        }
        else
        {
            ForgetTargets();
            if (firstPerson) Call(gun.useStopAimActionFirstPerson, gun.stopAimActionFirstPerson);
            else Call(gun.useStopAimActionThirdPerson, gun.stopAimActionThirdPerson);
        }
    }

    /// <summary>Shows on the player's display what is left in it.</summary>
    public void setUsingWeaponState(bool state)
    {
        // This is kept even when the panel isn't used and the method returns below, so ShowAmmo
        // goes by it in either case.
        usingWeapon = state;
        if (!weaponSettings.showWeaponIconInHUD || manager is not { } bearer) return;

        bearer.setAttachmentPanelState(state);
        if (!state) return;

        bearer.setAttachmentIcon(weaponSettings.weaponIconHUD);
        weaponSettings.clipSizeText = bearer.attachmentAmmoText;
        ShowAmmo();
    }

    /// <summary>
    /// Calls multiply: 0.5 twice leaves a quarter of the speed. setNormalVelocity undoes them all
    /// at once with the speed noted in OnStart.
    /// </summary>
    public void setReducedVelocity(float multiplierValue) => weaponSpeed *= multiplierValue;
    public void setNormalVelocity() => weaponSpeed = originalWeaponSpeed;
}
