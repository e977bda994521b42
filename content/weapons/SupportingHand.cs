namespace HollowHunt;

/// <summary>Crouched, a gun rests in the right hand; the left one still holds it where it always does, and loads it.</summary>
public class SupportingHand : OnAnimatorIKComponent
{
    const float Comes = 6;

    public playerWeaponsManager weapons;

    float weight;

    IKWeaponSystem Gun => weapons.usingDualWeapon ? null : weapons.currentIKWeapon;
    bool Rests => Gun is { carryingWeapon: true, aiming: false, moving: false }
        && weapons is { fullBodyAwarenessActive: false, firstPersonActive: false } && weapons.playerManager is { crouching: true, isDead: false };

    // others have to place hands as well, and there is room for one at a time
    protected override void OnFrame()
    {
        if (Rests || weight > 0) weapons.IKManager.setTemporalOnAnimatorIKComponentActiveIfNotInUse(this);
        else weapons.IKManager.removeThisTemporalOnAnimatorIKComponentIfIsCurrent(this);
    }

    public override void updateOnAnimatorIKState()
    {
        weight = Maths.MoveTowards(weight, Rests ? 1 : 0, Time.FrameTime * Comes);
        var hand = Gun?.thirdPersonWeaponInfo.handsInfo.Find(static hand => hand.limb == LimbGoal.LeftHand);
        if (weight == 0 || hand == null) return;

        var body = weapons.playerManager.animator;
        body.SetIkPlace(LimbGoal.LeftHand, hand.position);
        body.SetIkPositionWeight(LimbGoal.LeftHand, Maths.SmoothStep(weight));
        body.SetIkRotationWeight(LimbGoal.LeftHand, Maths.SmoothStep(weight));
    }
}
