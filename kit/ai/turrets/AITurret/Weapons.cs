/*
 * Holds the turret's weapons, picks one by name, brings it out or puts it away, and times its
 * shots. The turret's own targeting calls activateWeapon and deactivateCurrentWeapon through
 * setOnSpottedState, while an owner goes through the input methods, which also keep weaponsActive
 * and shootingWeapons. Both ways end in setCurrentTurretWeapon, which sets the current weapon that
 * Shoot then fires, frame by frame. Until one has been chosen, Shoot does nothing.
 */
using Qorvel.Audio;

namespace Qorvel;

/// <summary>What it fires: one weapon at a time, which comes out when it is needed.</summary>
public partial class AITurret
{
    /// <summary>Seconds for which a weapon that has just come out doesn't obey the trigger.</summary>
    const float ComesOut = .6f;

    public List<turretWeaponInfo> turretWeaponInfoList = [];
    public string defaultWeaponActiveName = "";
    public bool randomWeaponAtStart;
    /// <summary>All weapons hurt whatever is on these layers.</summary>
    public bool useGeneralLayerToDamage;
    public int layerToDamage;

    [RunTime] public string currentWeaponName = "";
    [RunTime] public int currentWeaponIndex;
    /// <summary>Its owner has them out, and pulls the trigger.</summary>
    [RunTime] public bool weaponsActive, shootingWeapons;

    /// <summary>
    /// Null until a name is first found in the list. Putting the weapon away doesn't clear it.
    /// </summary>
    turretWeaponInfo current;
    float timer, lastTimeWeaponsActivated = float.NegativeInfinity;

    string RandomWeapon() => Chance.Pick(turretWeaponInfoList)?.Name;

    /// <summary>
    /// Stamps the time even if the weapon is already out, so each call starts the waits in
    /// inputSetShootState and Shoot afresh.
    /// </summary>
    public void activateWeapon()
    {
        AudioPlayer.PlayOneShot(locatedEnemyAudioElement, SceneObject, Chance.Range(.8f, 1.2f));
        setCurrentTurretWeapon(currentWeaponName);
        lastTimeWeaponsActivated = Time.Now;
    }

    public void setCurrentTurretWeapon(string weaponName)
    {
        // The first match wins, so names have to differ. An unknown name leaves the present weapon
        // as it is.
        int index = turretWeaponInfoList.FindIndex(weapon => weapon.Name == weaponName);
        if (index < 0) return;

        if (current != null && current != turretWeaponInfoList[index]) current.Show(false);
        current = turretWeaponInfoList[index];
        currentWeaponIndex = index;
        currentWeaponName = weaponName;
        current.Show(true);
        if (current.mainSimpleWeaponSystem is not { } gun) return;

        if (useGeneralLayerToDamage) gun.setTargetToDamageLayer(layerToDamage);
        // Handed over only here, so a new turretAttacker reaches the gun the next time a weapon is
        // set.
        gun.playerControllerGameObject = turretAttacker == null ? SceneObject : turretAttacker;
    }

    /// <summary>It stays the chosen one.</summary>
    public void deactivateCurrentWeapon()
    {
        current?.Show(false);
        current?.mainSimpleWeaponSystem?.shootWeapon(false);
    }

    public void deactivateWeapon() => deactivateCurrentWeapon();

    /// <summary>
    /// Either way the trigger is let go, so the owner has to pull it again after bringing the
    /// weapons out.
    /// </summary>
    public void enableOrDisableWeapons(bool state)
    {
        (weaponsActive, shootingWeapons) = (state, false);
        if (state) activateWeapon();
        else deactivateCurrentWeapon();
    }

    public void inputSetWeaponsState() => enableOrDisableWeapons(!weaponsActive);

    public void inputSetShootState(bool state)
    {
        // Letting go is obeyed at once. A pull within the first .6 seconds is dropped, not
        // remembered.
        if (!state || weaponsActive && Time.Now > lastTimeWeaponsActivated + ComesOut) shootingWeapons = state;
    }

    public void inputSetNextOrPreviousWeapon(bool next)
    {
        if (next) chooseNextWeapon();
        else choosePreviousWeapon();
    }

    public void chooseNextWeapon() => TakeWeapon(currentWeaponIndex + 1);
    public void choosePreviousWeapon() => TakeWeapon(currentWeaponIndex - 1);

    void TakeWeapon(int index)
    {
        int count = turretWeaponInfoList.Count;
        if (count == 0) return;

        // Adding the count wraps both ends: of three weapons, -1 becomes 2 and 3 becomes 0.
        setWeapon((index + count) % count);
        activateWeapon();
    }

    public void setWeapon(int index)
    {
        if (index >= 0 && index < turretWeaponInfoList.Count) setCurrentTurretWeapon(turretWeaponInfoList[index].Name);
    }

    public void setRandomWeapon() => setCurrentTurretWeapon(RandomWeapon());

    void AimAlong(Transform view)
    {
        // Given to all the weapons, not just the current one, so that the owner can change weapons
        // while he aims. Null takes it away again.
        foreach (var weapon in turretWeaponInfoList) weapon.mainSimpleWeaponSystem?.setCustommainCameraTransform(view);
    }

    void Shoot(Vector3 place, bool mayFire)
    {
        if (current == null) return;

        // Time gathers only while firing is allowed and the wait is over; otherwise it is kept,
        // not reset. With a fireRate of .5 and a speedMultiplier of .5, a shot takes about one
        // second.
        if (mayFire && (!current.useWaitTimeToStartShootAfterActivation
            || Time.Now >= lastTimeWeaponsActivated + current.waitTimeToStartShootAfterActivation)) timer += Time.FrameTime * speedMultiplier;
        if (current.weaponLookAtTargetTransform is { } barrel)
            barrel.Rotation = Quaternion.Blend(barrel.Rotation, Quaternion.Look(place - barrel.Position, Transform.Up),
                Maths.Approach(currentRotationSpeed, Time.FrameTime));
        if (timer < current.fireRate) return;

        // What ran over is dropped, so a call fires one shot at most.
        timer = 0;
        current.animationOnWeapon?.Play(current.weaponAnimationName);
        current.mainSimpleWeaponSystem?.shootWeapon(true);
    }

    public class turretWeaponInfo
    {
        public string Name = "";
        /// <summary>Seconds from one shot to the next.</summary>
        public float fireRate;
        public bool useWaitTimeToStartShootAfterActivation;
        public float waitTimeToStartShootAfterActivation;
        public simpleWeaponSystem mainSimpleWeaponSystem;
        /// <summary>Brings it out, and back in.</summary>
        public simpleAnimationSystem weaponActivationAnimationSystem;
        /// <summary>Played at every shot.</summary>
        public ClipPlayer animationOnWeapon;
        public string weaponAnimationName = "";
        /// <summary>Turns to the target by itself.</summary>
        public Transform weaponLookAtTargetTransform;
        /// <summary>Seen only while it is out.</summary>
        public SceneObject weaponObject;
        public EventList eventOnActivateWeapon = new(), eventOnDeactivateWeapon = new();

        bool isOut;

        internal void Show(bool state)
        {
            // Activating a weapon that is already out mustn't repeat its events and animation.
            if (isOut == state) return;

            isOut = state;
            (state ? eventOnActivateWeapon : eventOnDeactivateWeapon).Call();
            weaponObject?.Active = state;
            if (state) weaponActivationAnimationSystem?.playForwardAnimation();
            else weaponActivationAnimationSystem?.playBackwardAnimation();
        }
    }
}
