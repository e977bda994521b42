/*
 * Adds the flash of light, the muzzle particles, the empty shells and the camera shake to a shot;
 * Fire calls each of them once a shot or once a barrel. The light in flashes and the queue of
 * shells outlast the shot, so Darken and RemoveShells clear them later. Particles and shells come
 * from the pool or are cloned, as projectilesPoolEnabled says.
 */
namespace Qorvel;

/// <summary>What is seen of a shot besides what flies.</summary>
public partial class vehicleWeaponSystem
{
    readonly Queue<SceneObject> shells = new();
    float lastEjected;
    Routine muzzleFlashCoroutine;
    Light flashes;

    public void enableMuzzleFlashLight()
    {
        if (currentWeapon is not { useMuzzleFlash: true, muzzleFlahsLight: { } light } weapon) return;

        // that of the weapon before would stay on
        Darken();
        flashes = light;
        StartRoutine(ref muzzleFlashCoroutine, Flash());

        IEnumerator<Wait> Flash()
        {
            light.Enabled = true;
            yield return Wait.Seconds(weapon.muzzleFlahsDuration);
            // Darken puts out whatever light is held in flashes, which is why that field is set
            // before this routine starts.
            Darken();
        }
    }

    void Darken()
    {
        flashes?.Enabled = false;
        flashes = null;
    }

    void ShowMuzzle(vehicleWeapons weapon, Transform barrel)
    {
        if (weapon.muzzleParticles == null) return;

        var flash = projectilesPoolEnabled
            ? Qorvel_PoolingSystem.Spawn(weapon.muzzleParticles, barrel.Position, barrel.Rotation, maxAmountOfPoolElementsOnWeapon)
            : weapon.muzzleParticles.Clone(barrel.Position, barrel.Rotation);
        flash.Transform.SetParent(barrel);
        // A clone has to be removed after a second, while a pooled one is left to the pool.
        if (!projectilesPoolEnabled) flash.Destroy(1);
    }

    void EjectShells(vehicleWeapons weapon)
    {
        const int most = 15;
        if (!weapon.ejectShellOnShot || weapon.shell == null) return;

        foreach (var port in weapon.shellPosition)
        {
            var shell = projectilesPoolEnabled ? Qorvel_PoolingSystem.Spawn(weapon.shell, port.Position, port.Rotation, maxAmountOfPoolElementsOnWeapon)
                : weapon.shell.Clone(port.Position, port.Rotation);
            shell.Get<weaponShellSystem>()?.setShellValues(port.Right * (weapon.shellEjectionForce * Qorvel_Utils.getCurrentScaleTime()), null,
                weapon.shellDropAudioElements.Count == 0 ? null : Chance.Pick(weapon.shellDropAudioElements));
            shells.Enqueue(shell);
            // The queue holds 15 shells, oldest first, so the sixteenth sends the first one back.
            if (shells.Count > most) Qorvel_PoolingSystem.Despawn(shells.Dequeue());
        }
        lastEjected = Time.Now;
    }

    void RemoveOldShells()
    {
        const float afterLast = 3;
        // Every ejection restarts the wait: with the last one at 20, all the shells go once the
        // time has passed 23.
        if (shells.Count > 0 && Time.Now > lastEjected + afterLast) RemoveShells();
    }

    void RemoveShells()
    {
        while (shells.TryDequeue(out var shell))
            if (shell != null) Qorvel_PoolingSystem.Despawn(shell);
    }

    void Shake()
    {
        if (vehicleCameraManager is not { } view || currentWeapon.shootShakeInfo is not { useDamageShake: true } shake) return;

        bool within = view.isFirstPerson && !shake.sameValueBothViews;
        // If both views share one value, the third person shake serves for either and the switches
        // for the single views aren't asked. Otherwise the current view needs its own switch on,
        // and gets its own shake.
        if (shake.sameValueBothViews || (within ? shake.useDamageShakeInFirstPerson : shake.useDamageShakeInThirdPerson))
            view.setCameraExternalShake(within ? shake.firstPersonDamageShake : shake.thirdPersonDamageShake);
    }
}
