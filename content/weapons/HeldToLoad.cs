namespace HollowHunt;

/// <summary>Whoever loads a gun holds it up aslant before his breast, and sees what his hands do.</summary>
public class HeldToLoad : Behaviour
{
    const float Lifts = 5;

    public playerWeaponsManager weapons;
    /// <summary>Of his weapons, in the same order.</summary>
    public Handling[] guns;

    IKWeaponSystem gun;
    float share;

    protected override void OnFrame()
    {
        var now = weapons.usingDualWeapon ? null : weapons.currentIKWeapon;
        if (now != gun)
        {
            if (share > 0 && gun != null) Hold(0);
            (gun, share) = (now, 0);
        }
        // one that is aimed stays up, and the chest straightens first
        bool isStraight = weapons.extraRotation == 0;
        bool loads = gun != null && gun.weaponSystemManager is { reloading: true } && weapons.isUsingWeapons() && !weapons.aimingInThirdPerson && isStraight;
        if (gun == null || !loads && share == 0) return;

        share = isStraight ? Maths.MoveTowards(share, loads ? 1 : 0, Time.FrameTime * Lifts) : 0;
        Hold(Maths.SmoothStep(share));
    }

    void Hold(float part)
    {
        // an aimed gun is turned back by as much as the chest is turned aside
        var atRest = Quaternion.Euler(0, -weapons.extraRotation, 0);
        var held = guns[weapons.weaponsList.IndexOf(gun)];
        var turn = Quaternion.Euler(held.LoadedAngles * part);
        var grip = gun.weaponTransform.LocalPosition;
        gun.Transform.SetLocalPose(atRest * (grip - turn * grip + held.Loaded * part), atRest * turn);
    }
}
