namespace HollowHunt;

/// <summary>Crouched, a gun rests in the right hand; the left one still holds it where it always does, and loads it.</summary>
public class SupportingHand : OnAnimatorIKComponent
{
    const float Comes = 6;

    public playerWeaponsManager weapons;

    float weight;

    protected override void OnFrame() => weapons.IKManager.setTemporalOnAnimatorIKComponentActiveIfNotInUse(this);

    public override void updateOnAnimatorIKState()
    {
        var gun = weapons.usingDualWeapon ? null : weapons.currentIKWeapon;
        bool rests = gun is { carryingWeapon: true, aiming: false, moving: false }
            && weapons is { fullBodyAwarenessActive: false, firstPersonActive: false } && weapons.playerManager is { crouching: true, isDead: false };
        weight = Maths.MoveTowards(weight, rests ? 1 : 0, Time.FrameTime * Comes);
        var hand = gun?.thirdPersonWeaponInfo.handsInfo.Find(static hand => hand.limb == LimbGoal.LeftHand);
        if (weight == 0 || hand == null) return;

        var body = weapons.playerManager.animator;
        body.SetIkPlace(LimbGoal.LeftHand, hand.position);
        body.SetIkPositionWeight(LimbGoal.LeftHand, Maths.SmoothStep(weight));
        body.SetIkRotationWeight(LimbGoal.LeftHand, Maths.SmoothStep(weight));
    }
}
