/*
 * Fires on calls from outside: a press passes the checks for rounds, rate of fire and magazine,
 * plays the effects of the shot and hands over to the base class. The overrides give that class
 * the eyes, the body, the layers and the object to fire, and lastFired collects the projectiles of
 * the latest shot. OnFrame keeps the effects going and reloads an empty clip by itself, while a
 * held trigger is a coroutine that presses in each physics step. OnStart has to come first,
 * because it settles the clip's capacity and remembers the normal speed.
 */
namespace Qorvel;

/// <summary>A weapon that nobody carries as such: that of a turret, a bow or a blade that throws.</summary>
public class simpleWeaponSystem : firingWeapon
{
    public Camera mainCamera;
    public Transform mainCameraTransform;
    public Collider playerCollider;
    /// <summary>Of the character that it belongs to, if it has such.</summary>
    public playerWeaponsManager mainPlayerWeaponsManager;
    public SoundSource weaponsEffectsSource;

    public int targetToDamageLayer, targetForScorchLayer;
    public bool useCustomIgnoreTags;
    public List<string> customTagsToIgnoreList = [];

    public bool sendProjectileEventOnFire;
    public EventList<SceneObject> projectileEventOnFire = new();

    [RunTime] public bool reloading;

    readonly List<projectileSystem> lastFired = [];
    Transform aimsFrom;
    SceneObject nextProjectile;
    Routine holds, reload;
    float originalSpeed;

    protected override playerWeaponsManager manager => mainPlayerWeaponsManager == null ? null : mainPlayerWeaponsManager;
    protected override Transform eyes => aimsFrom == null ? mainCameraTransform : aimsFrom;
    protected override Collider ownBody => playerCollider;
    protected override SoundSource effectsSource => weaponsEffectsSource;

    protected override void OnStart()
    {
        if (weaponsEffectsSource == null) weaponsEffectsSource = SceneObject.Get<SoundSource>();
        if (weaponAnimation == null) weaponAnimation = SceneObject.GetBelow<ClipPlayer>(inactiveToo: true);
        InitializeSounds();

        // clipSize is what is loaded now, ammoPerClip what fits in. With no capacity given, the
        // starting load becomes the capacity, and this must happen before the clip is emptied: 30
        // and 0 with startWithEmptyClip end as 0 loaded of 30.
        if (weaponSettings.ammoPerClip == 0) weaponSettings.ammoPerClip = weaponSettings.clipSize;
        if (weaponSettings.startWithEmptyClip) weaponSettings.clipSize = 0;
        weaponSettings.auxRemainAmmo = weaponSettings.remainAmmo;
        originalSpeed = weaponSpeed;
    }

    protected override void OnFrame()
    {
        DarkenMuzzle();
        CheckShells();
        RemoveOldShells();
        // The test of reloading keeps a reload under way from being begun again in each frame. The
        // reserve is tested here too, since Reload would otherwise click in every frame once all
        // rounds are gone.
        if (!reloading && !WaitsForClip() && weaponSettings is { clipSize: 0, weaponUsesAmmo: true, autoReloadWhenClipEmpty: true }
            && (weaponSettings.remainAmmo > 0 || weaponSettings.infiniteAmmo))
            reloadWeapon(weaponSettings.reloadDelayThirdPerson);
    }

    protected override void OnDisable()
    {
        // Left set by an unfinished reload, it would make both manualReload and the automatic
        // reload refuse from then on.
        reloading = false;
        DarkenMuzzle(atOnce: true);
    }

    /// <param name="pressed">False as the key is let go: that fires nothing, and only a weapon with an ability hears of it.</param>
    public void shootWeapon(bool pressed)
    {
        // Comes before the checks for rounds and rate, so an ability answers the key even when no
        // shot can be fired.
        if (weaponSettings.weaponWithAbility)
        {
            if (pressed && weaponSettings.useDownButton) weaponSettings.downButtonAction.Call();
            if (!pressed && weaponSettings.useUpButton) weaponSettings.upButtonAction.Call();
        }
        if (!pressed) return;

        // An empty clip fires nothing. It clicks only if the reserve is empty as well; otherwise a
        // reload can still help.
        if (weaponSettings.clipSize < 1 && weaponSettings.weaponUsesAmmo)
        {
            if (weaponSettings.remainAmmo <= 0 && !weaponSettings.infiniteAmmo) Click();
            return;
        }
        if (!readyToFire || WaitsForClip()) return;

        MakeNoise();
        PlayShot();
        LightMuzzle();
        PlayFireClip();
        ejected = false;
        // Emptied before firing, because TakeObject adds to it and UseRound reports its last
        // entry.
        lastFired.Clear();
        FireProjectiles(!firstPerson, false);
        if (weaponSettings.weaponWithAbility) lastShoot = Time.Now;
    }

    /// <summary>
    /// An object handed in by addExternalProjectileToFire goes before those of the base class, and
    /// only once: if a shot takes several objects, just the first is the given one. It is moved to
    /// the muzzle, as it may lie anywhere.
    /// </summary>
    protected override SceneObject TakeObject(Transform muzzle, Quaternion view)
    {
        var taken = nextProjectile;
        if (taken != null)
        {
            taken.Transform.SetPose(muzzle.Position, muzzle.Rotation);
            if (taken.Get<projectileSystem>() is { } given)
            {
                given.checkEventOnProjectileFiredExternally();
                // from now on whoever sends it off answers for it
                given.setProjectileOnwer(playerControllerGameObject);
            }
            nextProjectile = null;
        }
        else taken = base.TakeObject(muzzle, view);

        if (taken?.Get<projectileSystem>() is { } projectile) lastFired.Add(projectile);
        return taken;
    }

    protected override void UseRound()
    {
        // Infinite ammo spares the round but not the event below, which is sent either way when a
        // projectile was noted.
        if (!weaponSettings.infiniteAmmo) base.UseRound();
        if (sendProjectileEventOnFire && lastFired.Count > 0) projectileEventOnFire.Call(lastFired[^1].SceneObject);
    }

    protected override void SayWhomToHit(projectileInfo info)
    {
        info.targetToDamageLayer = targetToDamageLayer;
        // A manager's scorch layer goes before the weapon's own; the layer for damage is the
        // weapon's own in both cases.
        info.targetForScorchLayer = manager == null ? targetForScorchLayer : manager.targetForScorchLayer;
        info.useCustomIgnoreTags = useCustomIgnoreTags;
        info.customTagsToIgnoreList = customTagsToIgnoreList;
    }

    public void inputShootWeaponOnPressDown() => shootWeapon(true);
    public void inputShootWeaponOnPressUp() => shootWeapon(false);

    public void inputShootWeaponOnPress()
    {
        if (weaponSettings.automatic) shootWeapon(true);
    }

    public void inputHoldOrReleaseShootWeapon(bool holding) => setHoldShootWeaponState(holding);

    public void setHoldShootWeaponState(bool state)
    {
        // Must be read before the routine is stopped. Ending a hold sends one release, so that an
        // ability's up action follows its down action; letting go when nothing was held sends
        // none.
        bool held = holds is { IsRunning: true };
        StopRoutine(ref holds);
        if (held) shootWeapon(false);
        if (state) StartRoutine(ref holds, Hold());
    }

    /// <summary>
    /// Sets no pace of its own: readyToFire in shootWeapon spaces out the shots. An ability's down
    /// action has no such brake and is called in each physics step.
    /// </summary>
    IEnumerator<Wait> Hold()
    {
        while (true)
        {
            yield return Wait.PhysicsStep;
            shootWeapon(true);
        }
    }

    public void shootWeaponExternally()
    {
        shootWeapon(true);
        shootWeapon(false);
    }

    public void manualReload()
    {
        if (!reloading && weaponSettings.clipSize < capacity) reloadWeapon(weaponSettings.reloadDelayThirdPerson);
    }

    public void reloadWeapon(float waitTimeAmount)
    {
        if (ActiveAndEnabled) StartRoutine(ref reload, Reload(waitTimeAmount));
    }

    IEnumerator<Wait> Reload(float seconds)
    {
        // Ends before reloading is set, so an attempt without reserve leaves nothing that would
        // block a later one.
        if (weaponSettings.remainAmmo <= 0 && !weaponSettings.infiniteAmmo)
        {
            Click();
            yield break;
        }
        reloading = true;
        playSound(weaponSettings.reloadAudioElement);
        if (weaponSettings.dropClipWhenReload) DropMagazine();
        yield return Wait.Seconds(seconds);

        // The clip is filled only after the wait; a reload broken off before has loaded nothing.
        Refill();
        reloading = false;
    }

    public void getAmmo(int amount)
    {
        SetReserve(weaponSettings.remainAmmo + amount);
        // With an empty clip the new rounds are put to use at once, unless a reload is running
        // already.
        if (weaponSettings is { clipSize: 0, autoReloadWhenClipEmpty: true }) manualReload();
    }

    public void getAndUpdateAmmo(int amount) => getAmmo(amount);

    /// <summary>Fires an object that is there already.</summary>
    public void addExternalProjectileToFire(SceneObject newObject) => nextProjectile = newObject;

    public void removeExternalProjectileToFire(SceneObject newObject)
    {
        // Withdraws only the object that is still waiting, so a late call for an earlier one does
        // not take away its successor.
        if (nextProjectile == newObject) nextProjectile = null;
    }

    public void sendRemoteEventToExternalProjectile(string remoteEventName) =>
        nextProjectile?.Get<projectileSystem>()?.checkRemoteEventOnProjectile(remoteEventName);
    public projectileSystem getCurrentProjectileSystem() => lastFired.Count == 0 ? null : lastFired[^1];
    /// <summary>
    /// Hands out the list itself, not a copy: the next shot empties and refills it, so whoever
    /// needs it longer must copy it.
    /// </summary>
    public List<projectileSystem> getLastProjectilesSystemListFired() => lastFired;

    public void setTargetToDamageLayer(int newLayer) => targetToDamageLayer = newLayer;

    public void setCustomTagsToIgnore(List<string> newTags)
    {
        // Null turns the custom tags off and leaves an empty list, never null. An empty list keeps
        // them on, with no tag in it.
        useCustomIgnoreTags = newTags is not null;
        customTagsToIgnoreList = newTags ?? [];
    }

    public void setCustomprojectilePosition(List<Transform> newPositions) => weaponSettings.projectilePosition = newPositions;
    /// <summary>Aims from there, or as before when it is called with nothing.</summary>
    public void setCustommainCameraTransform(Transform newTransform) => aimsFrom = newTransform;
    /// <summary>
    /// Works on the current speed, so calls add up: .5 called twice turns 100 into 25.
    /// setNormalVelocity goes back to the speed seen in OnStart, however many calls there were.
    /// </summary>
    public void setReducedVelocity(float multiplier) => weaponSpeed *= multiplier;
    public void setNormalVelocity() => weaponSpeed = originalSpeed;
}
