/*
 * Throws out empty shells at the weapon's ports and clears them away later. CheckShells has to be
 * polled: once ejected is false and the fire clip has run forward, it sets a time, and at that
 * time it calls EjectShells. Shells that are to be removed wait in a queue, oldest first, until
 * there are too many, the weapon rests, or it is destroyed.
 */
namespace Qorvel;

/// <remarks>The empty cases that it throws out.</remarks>
public abstract partial class firingWeapon
{
    readonly Queue<SceneObject> shells = new();
    /// <summary>
    /// False asks CheckShells to throw out the shells of a shot.
    /// </summary>
    protected bool ejected = true;
    /// <summary>
    /// Infinity means that nothing is due, so the comparison with the time fails by itself.
    /// </summary>
    float ejectAt = float.PositiveInfinity;

    protected void CheckShells()
    {
        if (!ejected && weaponSettings is { useShellOnWeaponShootEnabled: true, createShellsOnReload: false } && !fireClipRuns)
        {
            ejected = true;
            // The delay counts from the end of the clip's forward run, not from the shot. Without
            // a delay the shells come out in this same call.
            ejectAt = Time.Now + (!weaponSettings.useShellDelay ? 0 : firstPerson ? weaponSettings.shellDelayFirsPerson : weaponSettings.shellDelayThirdPerson);
        }
        if (Time.Now < ejectAt) return;

        ejectAt = float.PositiveInfinity;
        EjectShells();
    }

    protected void EjectShells()
    {
        if (weaponSettings.shell == null || weaponSettings.checkToCreateShellsIfNoRemainAmmo && !hasAnyAmmo()) return;

        foreach (var port in weaponSettings.shellPosition)
        {
            var shell = projectilesPoolEnabled
                ? Qorvel_PoolingSystem.Spawn(weaponSettings.shell, port.Position, port.Rotation, maxAmountOfPoolElementsOnWeapon)
                : weaponSettings.shell.Clone(port.Position, port.Rotation);
            if (shell.Get<weaponShellSystem>() is { } flying)
            {
                var sounds = weaponSettings.shellDropAudioElements;
                flying.setShellValues(port.Right * (weaponSettings.shellEjectionForce * Qorvel_Utils.getCurrentScaleTime()), ownBody,
                    sounds.Count == 0 ? null : Chance.Pick(sounds));
                if (manager != null) flying.setExtraColliderToIgnore(manager.extraColliderOnFireWeaponOnFBA);
            }
            // Shells that may stay don't enter the queue, so OnDestroy leaves them too.
            if (!weaponSettings.removeDroppedShellsAfterTime) continue;

            shells.Enqueue(shell);
            // With a limit of 10, the eleventh shell removes the oldest.
            if (shells.Count > weaponSettings.maxAmountOfShellsBeforeRemoveThem) Remove(shells.Dequeue());
        }
    }

    protected void RemoveOldShells()
    {
        const float afterLastShot = 3;
        // Click sets lastShoot as well, so a click on an empty magazine also puts off the
        // clearing.
        if (shells.Count == 0 || Time.Now <= lastShoot + afterLastShot) return;

        while (shells.TryDequeue(out var shell)) Remove(shell);
    }

    protected override void OnDestroy()
    {
        while (shells.TryDequeue(out var shell)) Remove(shell);
    }

    // one that is no copy of the pool is destroyed by it
    static void Remove(SceneObject shell) => Qorvel_PoolingSystem.Despawn(shell);
}
