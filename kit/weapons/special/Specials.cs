namespace Qorvel;

/// <summary>What weapons that do more than fire have in common.</summary>
static class Specials
{
    const float EyeHeight = 1.6f;

    /// <summary>The hub of whoever carries this weapon.</summary>
    public static playerComponentsManager BearerOf(playerWeaponSystem weapon) =>
        weapon == null || weapon.weaponsManager == null ? null : weapon.weaponsManager.SceneObject.Get<playerComponentsManager>();

    /// <summary>Where its shots would be aimed from.</summary>
    public static Transform EyesOf(playerWeaponSystem weapon) => weapon == null || weapon.weaponsManager == null ? null
        : weapon.weaponsManager.getMainCameraTransform() ?? BearerOf(weapon)?.mainPlayerCamera?.getCameraTransform();

    /// <summary>On the line of sight, beside the head: who is seen from behind reaches no farther than others, and nothing at his back.</summary>
    public static Vector3 LookFrom(SceneObject bearer, Transform eyes)
    {
        if (bearer == null || bearer.Get<playerController>() is null) return eyes.Position;

        var head = bearer.Transform.ToWorldPoint(new(0, EyeHeight, 0));
        return eyes.Position + eyes.Forward * MathF.Max(0, Vector3.Dot(head - eyes.Position, eyes.Forward));
    }

    /// <summary>Somebody alive has it drawn, or it is no part of a weapon at all.</summary>
    public static bool IsInHand(playerWeaponSystem weapon) =>
        weapon == null || weapon.carryingWeapon() && weapon.weaponsManager is not { playerManager.isDead: true };

    /// <summary>Loaded, and in somebody's hands.</summary>
    public static bool IsReady(playerWeaponSystem weapon) =>
        weapon != null && weapon.remainAmmoInClip() && weapon.carryingWeapon() && !weapon.isWeaponReloading();

    /// <summary>Burns rounds of the magazine, so many at once.</summary>
    /// <param name="seconds">Between two times.</param>
    /// <returns>Whether there are more.</returns>
    public static bool Burn(playerWeaponSystem weapon, ref float lastTimeUsed, float seconds, int rounds)
    {
        if (Time.Now <= lastTimeUsed + seconds) return true;
        if (weapon == null || !weapon.remainAmmoInClip() || weapon.isWeaponReloading()) return false;

        lastTimeUsed = Time.Now;
        if (rounds > 0) Pay(weapon, rounds);
        return weapon.remainAmmoInClip();
    }

    public static void Pay(playerWeaponSystem weapon, int rounds)
    {
        weapon.useAmmo(rounds);
        if (weapon.weaponsManager != null) weapon.weaponsManager.checkToUpdateInventoryWeaponAmmoText();
    }
}
