namespace HollowHunt;

/// <summary>Has a bow on the back, and takes it to hand.</summary>
public class BowBearer : Behaviour
{
    public bowSystem archer;
    public SceneObject bow;
    public Transform hand, back;

    bool hadGun;

    protected override void OnStart() => ToBack();

    protected override void OnFrame()
    {
        // who draws a gun needs both hands
        bool hasGun = Guns is { } guns && guns.isPlayerCarringWeapon();
        if (hasGun && !hadGun) PutAway();
        hadGun = hasGun;
    }

    public void TakeOrPutAway()
    {
        if (archer.bowActive) PutAway();
        else if (archer.canUseWeaponsInput()) Take();
    }

    void Take()
    {
        if (Guns is { } guns && guns.isPlayerCarringWeapon()) guns.checkIfKeepSingleOrDualWeapon();
        Hold(bow.Transform);
        archer.setBowActiveState(true);
    }

    public void PutAway()
    {
        if (!archer.bowActive) return;

        archer.setBowActiveState(false);
        Hold(null);
        // nobody's arm does it
        if (!archer.mainPlayerController.canMove) ToBack();
    }

    void Hold(Transform held) =>
        (archer.mainGrabbedObjectMeleeAttackSystem.carryingObject, archer.mainGrabbedObjectMeleeAttackSystem.currentGrabbedObjectTransform) = (held != null, held);

    public void ToHand()
    {
        var grip = bow.Transform.Find("Left hand");
        var turn = Arming.HandFrame(Bone.LeftHand) * grip.LocalRotation.Inverted;
        Hang(hand, turn * -grip.LocalPosition, turn, Holds.Bow);
    }

    public void ToBack() => Hang(back, new(-.02f, -.02f, -.15f), Quaternion.Euler(0, 180, 38), 0);

    void Hang(Transform on, Vector3 place, Quaternion turn, int armHolds)
    {
        bow.Transform.SetParent(on);
        bow.Transform.SetLocalPose(place, turn);
        archer.mainPlayerController.setLeftArmIDAnimatorIDValue(armHolds);
    }

    playerWeaponsManager Guns => archer.mainPlayerController.weaponsManager;
}
