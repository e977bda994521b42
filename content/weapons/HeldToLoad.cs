namespace HollowHunt;

/// <summary>
/// Whoever loads a gun holds it up aslant before his breast, and sees what his hands do. Whoever comes up to a wall
/// takes it in, so that the muzzle stays on his side.
/// </summary>
public class HeldToLoad : Behaviour
{
    const float Lifts = 5, TakesIn = 7;
    /// <summary>Metres from the spine to the wall: nothing changes yet, and it is taken in as far as it can be.</summary>
    const float Roomy = .95f, Close = .55f;
    /// <summary>Metres by which it is drawn back there, by somebody who stands and by somebody who runs.</summary>
    const float Upright = .05f, Leaning = .2f;

    public playerWeaponsManager weapons;

    IKWeaponSystem gun;
    float share, takenIn;

    protected override void OnFrame()
    {
        var now = weapons.usingDualWeapon ? null : weapons.currentIKWeapon;
        if (now != gun)
        {
            if (share + takenIn > 0 && gun != null) Hold(0, 0);
            gun = now;
            share = takenIn = 0;
        }
        // what was only raised to fire comes down at once
        if (gun is { weaponSystemManager.reloading: true } && weapons.checkToKeepWeaponAfterAimingWeaponFromShooting)
            weapons.disableFreeFireModeAfterStopFiring();
        // one that is aimed stays up, and the chest straightens first
        bool isStraight = weapons.extraRotation == 0;
        // a blow moves it by itself
        if (gun == null || gun.meleeAtacking || gun.actionActive)
        {
            takenIn = 0;
            return;
        }
        bool isAtHand = weapons.isUsingWeapons() && !weapons.aimingInThirdPerson && isStraight;
        bool loads = isAtHand && gun.weaponSystemManager is { reloading: true };
        float near = isAtHand && !loads && gun is { carryingWeapon: true, moving: false } && !weapons.fullBodyAwarenessActive ? Nearness() : 0;
        if (!loads && share == 0 && near == 0 && takenIn == 0) return;

        share = isStraight ? Maths.MoveTowards(share, loads ? 1 : 0, Time.FrameTime * Lifts) : 0;
        takenIn = isStraight ? Maths.MoveTowards(takenIn, near, Time.FrameTime * TakesIn) : 0;
        Hold(Maths.SmoothStep(share), Maths.SmoothStep(takenIn));
    }

    /// <summary>How near a wall is, as high as the gun; 1 for one that he leans on.</summary>
    float Nearness()
    {
        var body = Transform;
        var at = body.Position + body.Up * Vector3.Dot(gun.weaponTransform.Position - body.Position, body.Up);
        return Physics.Ray(at, body.Forward, out var hit, Roomy, GameLayers.Ground) ? Math.Clamp((Roomy - hit.Distance) / (Roomy - Close), 0, 1) : 0;
    }

    void Hold(float loaded, float beforeWall)
    {
        // an aimed gun is turned back by as much as the chest is turned aside
        var atRest = Quaternion.Euler(0, -weapons.extraRotation, 0);
        var held = Firearm.Of(gun).Handling;
        var turn = Quaternion.Euler(held.LoadedAngles * loaded);
        var grip = gun.weaponTransform.LocalPosition;
        var place = grip + held.Loaded * loaded;
        if (beforeWall > 0 && gun.thirdPersonWeaponInfo.surfaceCollisionPosition is { } lifted)
        {
            var now = gun.weaponTransform.LocalRotation;
            turn = Quaternion.Slerp(now, lifted.LocalRotation, beforeWall) * now.Inverted * turn;
            place = Vector3.Lerp(place, lifted.LocalPosition - Vector3.UnitZ * (gun.weaponInRunPosition ? Leaning : Upright), beforeWall);
        }
        gun.Transform.SetLocalPose(atRest * (place - turn * grip), atRest * turn);
    }
}
