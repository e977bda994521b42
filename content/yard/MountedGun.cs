/*
 * Lets a character aim and fire a gun on a stand just by standing behind it. On each frame Gunner
 * picks the nearest gun within reach that he faces, keeps it in held, and has it point at what the
 * middle of his view meets. OnIkPass lays his hands on that gun, and Gunner.Fire passes the shot
 * on to it, or does nothing when he holds none.
 */
namespace HollowHunt;

/// <summary>A gun on a stand. It turns to wherever the one behind it looks, and is always loaded.</summary>
public class MountedGun : Behaviour
{
    /// <summary>How fast it follows, in shares a second.</summary>
    const float Follows = 16;

    /// <summary>Degrees to either side, and up and down.</summary>
    const float Widest = 50, Highest = 25;

    Quaternion ahead;
    simpleWeaponSystem fires;

    public Transform RightHand { get; private set; }
    public Transform LeftHand { get; private set; }

    protected override void OnStart()
    {
        ahead = Transform.Rotation;
        fires = GetBelow<simpleWeaponSystem>();
        fires.weaponSettings.infiniteAmmo = true;
        var gun = GetBelow<ThingParts>();
        (RightHand, LeftHand) = (gun.RightHand, gun.LeftHand);
    }

    public void PointAt(Vector3 place)
    {
        // Turns the wanted direction into angles from the one at the start, so the limits go with
        // the stand and not with the world. AngleBetween makes them signed first: 350 becomes -10,
        // which Clamp leaves alone, while 70 degrees of yaw end at 50.
        var angles = (ahead.Inverted * Quaternion.Look(place - Transform.Position)).Angles;
        float pitch = Math.Clamp(Maths.AngleBetween(0, angles.X), -Highest, Highest), yaw = Math.Clamp(Maths.AngleBetween(0, angles.Y), -Widest, Widest);
        Transform.Rotation = Quaternion.Blend(Transform.Rotation, ahead * Quaternion.Euler(pitch, yaw, 0), Maths.Approach(Follows, Time.FrameTime));
    }

    public void Fire(Transform eyes, Collider shooter)
    {
        (fires.mainCameraTransform, fires.playerCollider) = (eyes, shooter);
        fires.shootWeapon(true);
    }
}

/// <summary>Takes hold of a mounted gun as soon as its character stands behind it.</summary>
public class Gunner : Behaviour
{
    const float Reach = 1.15f, Farthest = 150, Ahead = .5f;

    public Transform eyes;
    /// <summary>Shows the middle of the view.</summary>
    public SceneObject mark;

    static readonly int[] hands = [Animator.Hash("Right Hand Grabbing ID"), Animator.Hash("Left Hand Grabbing ID")];

    List<MountedGun> guns;
    MountedGun held;
    Animator animator;
    float grip;

    protected override void OnStart() => (guns, animator) = (Scenes.FindAll<MountedGun>(), Get<Animator>());

    protected override void OnFrame()
    {
        bool hadOne = held != null;
        held = null;
        // With full hands the reach is 0, and no length is below that, so every gun is passed
        // over.
        float nearest = HasFreeHands ? Reach : 0;
        foreach (var gun in guns)
        {
            var way = (gun.Transform.Position - Transform.Position).WithY(0);
            // A dot product above .5 means less than 60 degrees off his front. The limit shrinks
            // with each find, so the closest gun wins.
            if (way.Length() < nearest && Vector3.Dot(way.Normalized, Transform.Forward) > Ahead && !Get<playerController>().isDead)
                (held, nearest) = (gun, way.Length());
        }
        mark.Active = held != null;
        Get<playerController>().Claims.Set(this, While.MountedGun, held != null);
        // others close his hands as well
        if (hadOne != (held != null))
            foreach (int hand in hands) animator.SetInteger(hand, held != null ? 1 : 0);
        grip = Maths.MoveTowards(grip, held != null ? 1 : 0, Time.FrameTime * 5);
        // The ray begins 2.5 m ahead of the eyes, so that things right before him don't count, and
        // that much is added again: a hit after 10 m means a point 12.5 m away. With no hit the
        // point is 150 m off.
        held?.PointAt(eyes.Position + eyes.Forward * (Physics.Ray(eyes.Position + eyes.Forward * 2.5f, eyes.Forward, out var hit, Farthest, Firearm.Targets,
            triggers: false) ? hit.Distance + 2.5f : Farthest));
    }

    bool HasFreeHands => Get<playerComponentsManager>() is var parts && parts.mainPlayerWeaponsManager?.isPlayerCarringWeapon() != true
        && parts.mainGrabObjects?.getGrabbedObject() == null;

    protected override void OnIkPass(int layer)
    {
        if (held == null) return;

        Hold(LimbGoal.RightHand, held.RightHand);
        Hold(LimbGoal.LeftHand, held.LeftHand);
    }

    void Hold(LimbGoal hand, Transform place)
    {
        animator.SetIkPosition(hand, place.Position);
        animator.SetIkRotation(hand, place.Rotation);
        animator.SetIkPositionWeight(hand, grip);
        animator.SetIkRotationWeight(hand, grip);
    }

    public void Fire()
    {
        if (held != null) held.Fire(eyes, Get<CapsuleCollider>());
    }
}
