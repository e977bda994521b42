namespace HollowHunt;

/// <summary>Has a bow on the back, and takes it to hand.</summary>
public class BowBearer : Behaviour
{
    /// <summary>Seconds after which the hand has reached the back.</summary>
    const float Reaches = .38f;

    public bowSystem archer;
    public SceneObject bow, quiver;
    public Transform hand, back;

    bool hadGun;
    Routine moves;

    playerWeaponsManager Guns => archer.mainPlayerController.weaponsManager;

    protected override void OnStart() => ToBack();

    protected override void OnFrame()
    {
        // who draws a gun, drives, climbs or swims needs both hands
        bool hasGun = Guns is { } guns && guns.isPlayerCarringWeapon();
        if (hasGun && !hadGun || archer.mainPlayerController is { IsOnHisFeet: false } or { ladderFound: true } or { freeClimbActive: true }
            or { swimModeActive: true } or { IsHeld: true, playerOnGround: false }) PutAway();
        hadGun = hasGun;
    }

    public void TakeOrPutAway()
    {
        if (archer.bowActive) PutAway();
        else if (archer.canUseWeaponsInput() && !archer.mainPlayerController.usingGenericModelActive) Take();
    }

    /// <summary>Not on a body that isn't his own.</summary>
    public void Show(bool state) => bow.Active = quiver.Active = state;

    public void Creak()
    {
        if (archer.bowActive) Sounds.PlayAt(Gestures.Bent, Transform.Position);
    }

    void Take()
    {
        if (Guns is { } guns && guns.isPlayerCarringWeapon()) guns.checkIfKeepSingleOrDualWeapon();
        // a blade goes to its place, and a load to the ground
        Get<playerComponentsManager>().mainPlayerStatesManager?.disableGrabMode();
        archer.mainGrabbedObjectMeleeAttackSystem.setNewGrabPhysicalObjectMeleeAttackSystem(bow.Get<grabPhysicalObjectMeleeAttackSystem>());
    }

    public void PutAway()
    {
        if (archer.bowActive) archer.mainGrabbedObjectMeleeAttackSystem.removeGrabPhysicalObjectMeleeAttackSystem();
    }

    /// <summary>It goes from the back to the hand, or back again, whoever had it drawn or put away.</summary>
    public void Follow() => StartRoutine(ref moves, Move());

    IEnumerator<Wait> Move()
    {
        yield return Wait.Seconds(Reaches);
        if (archer.bowActive) ToHand();
        else ToBack();
    }

    void ToHand()
    {
        var grip = bow.Get<ThingParts>().LeftHand;
        var turn = Arming.HandFrame(Bone.LeftHand) * grip.LocalRotation.Inverted;
        Hang(hand, turn * -grip.LocalPosition, turn, Holds.Bow);
    }

    // from the left shoulder to the right hip, over whatever gun hangs there
    void ToBack() => Hang(back, new(-.04f, -.13f, -.225f), Quaternion.Euler(0, 180, -34), 0);

    void Hang(Transform on, Vector3 place, Quaternion turn, int armHolds)
    {
        bow.Transform.SetParent(on);
        bow.Transform.SetLocalPose(place, turn);
        archer.mainPlayerController.setLeftArmIDAnimatorIDValue(armHolds);
    }
}
