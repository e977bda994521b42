namespace HollowHunt;

/// <summary>
/// A shot is felt by whoever fires it: the view climbs in a way that can be learnt, and comes back, sideways first.
/// </summary>
public class Kick : Behaviour
{
    /// <summary>Seconds in which the view follows a shot, and in which it comes back to the side and down.</summary>
    const float Rises = .014f, ComesBack = .035f, Sinks = .05f;
    /// <summary>Seconds for which it stays up, and for which it waits for the next shot of a gun that goes on by itself.</summary>
    const float Stays = .04f, Waits = .03f;
    /// <summary>By how much each shot of a row climbs less.</summary>
    const float Tamed = .22f;

    public playerWeaponsManager weapons;
    public playerCamera view;

    /// <summary>Degrees to the right and up: what is still to be felt, and what is shown of it.</summary>
    Vector2 kick, shown;
    Vector2 angle;
    float nextShot, sinksAt;
    int row, counted;
    playerWeaponSystem held;

    protected override void OnFrame()
    {
        float seconds = Time.FrameTime;
        if (seconds <= 0 || view == null) return;

        var gun = weapons.usingDualWeapon ? weapons.currentRightWeaponSystem : weapons.currentWeaponSystem;
        if (gun != held) (held, counted) = (gun, gun == null ? 0 : gun.lastAmountOfFiredProjectiles);
        if (gun != null && gun.lastAmountOfFiredProjectiles != counted)
        {
            counted = gun.lastAmountOfFiredProjectiles;
            if (counted > 0) Feel(gun, Firearm.Of(gun.IKWeaponManager).Handling);
        }

        // whoever pulls the view down by himself needs nobody to bring it back
        float pulled = view.lookAngle.Y - angle.Y;
        if (shown.Y > 0 && pulled > 0)
        {
            float taken = MathF.Min(pulled, shown.Y);
            (kick.Y, shown.Y) = (MathF.Max(0, kick.Y - taken), shown.Y - taken);
        }

        kick.X *= MathF.Exp(-seconds / ComesBack);
        if (Time.Now > sinksAt) kick.Y *= MathF.Exp(-seconds / Sinks);
        var step = (kick - shown) * (1 - MathF.Exp(-seconds / Rises));
        if (step.LengthSquared() < 1e-8f)
        {
            angle = view.lookAngle;
            return;
        }
        shown += step;
        view.setShotCameraNoise(step.X / view.currentHorizontalRotationSpeed, step.Y / view.currentVerticalRotationSpeed);
        angle = view.lookAngle - new Vector2(0, step.Y);
    }

    void Feel(playerWeaponSystem gun, Handling handling)
    {
        row = Time.Now > nextShot + .15f ? 0 : row + 1;
        nextShot = Time.Now + gun.weaponSettings.fireRate + Waits;
        sinksAt = gun.weaponSettings.automatic ? nextShot : Time.Now + Stays;
        // first to the right, then it wanders
        float aside = row == 0 ? .5f : MathF.Sin(row * .9f + .6f);
        kick += new Vector2(aside * handling.Strays, handling.Climbs / (1 + row * Tamed));
    }
}
