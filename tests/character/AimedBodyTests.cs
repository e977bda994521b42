/*
 * Checks how a body's chest follows an aim and how its hands keep to a weapon at the same time.
 * Begin puts the aim, the view and the body into the scene and must run before the animator, the
 * chest or Turned is read. TakeWeapon calls Begin itself and hangs the weapon's grips on the
 * chest, so bending the spine moves the points the hands have to reach. Results are read from the
 * bones after some frames, as bending and reaching take time.
 */
namespace HollowHunt.Tests;

public class AimedBodyTests : SceneTest
{
    /// <summary>
    /// Step of the sweep over the aim's path: 4 s in steps of .02 s make about 200 checked frames.
    /// </summary>
    const float FrameSeconds = .02f;

    readonly SceneObject body = Scenery.Body(Survivor.Creature, Survivor.Creature.States);
    readonly SceneObject aim = new("Aim") { Position = new(0, 1.4f, 20) }, view = new("View");
    upperBodyRotationSystem spine;
    Animator animator;

    /// <summary>
    /// Extra components join the body before it enters the scene, so they start together with it.
    /// The animator field is null until the last line here.
    /// </summary>
    void Begin(params Component[] others)
    {
        Add(aim);
        Add(view);
        spine = Gaze.Bend(body, aim.Transform, view.Transform);
        foreach (var other in others) body.Add(other);
        Add(body);
        animator = body.Get<Animator>();
    }

    Transform chest => animator.GetBone(Bone.UpperChest);

    /// <summary>
    /// Degrees the chest is turned around the vertical, with the same sign as the aim's offset.
    /// Flattening the direction first keeps leaning up or down out of the result.
    /// </summary>
    float Turned => Vector3.SignedAngle(Vector3.Forward, chest.Forward.WithY(0), Vector3.Up);

    /// <summary>
    /// An aim 3 degrees aside leaves the chest about where it was, 60 turns it nearly as far, and
    /// 150 stops at about 90. The test allows 6 degrees either way.
    /// </summary>
    [Theory, InlineData(3, 0), InlineData(60, 55), InlineData(-60, -55), InlineData(150, 90)]
    public void The_chest_turns_to_the_aim_and_back(float aside, float expected)
    {
        Begin();
        // Swings the aim around the world's origin, which keeps its height and its distance of 20.
        aim.Transform.Position = Quaternion.Euler(0, aside, 0) * aim.Transform.Position;
        RunFrame();
        // The animated pose may already turn the chest a little, so one frame is run and later
        // angles are compared with this one.
        float before = Turned;
        spine.enableOrDisableIKUpperBody(true);
        Run(3);
        Assert.InRange(Turned - before, expected - 6, expected + 6);

        spine.enableOrDisableIKUpperBody(false);
        Run(1);
        Assert.False(spine.IKUpperBodyActive);
        Assert.Equal(before, Turned, 4f);
    }

    [Fact]
    public void A_body_that_nobody_sees_stays_bent_and_turns_no_further()
    {
        Begin();
        aim.Transform.Position = new(20, 1.4f, 20);
        spine.enableOrDisableIKUpperBody(true);
        Run(3);
        // Taken after 3 s, when the turn to an aim 45 degrees aside has had time to settle. A body
        // that straightened while unseen would differ from it by more than 4 degrees.
        float seen = Turned;
        animator.Seen = false;
        Run(1);
        Assert.Equal(seen, Turned, 4f);
    }

    [Fact]
    public void A_kick_throws_the_chest_aside_and_lets_it_come_back()
    {
        Begin();
        spine.enableOrDisableIKUpperBody(true);
        spine.checkShakeUpperBodyRotationCoroutine(10, 5);
        Run(.2f);
        // The kick is close to its full 10 at .2 s and has died away at .5 s.
        Assert.InRange(spine.currentExtraRotation, 8, 10);
        Run(.3f);
        Assert.Equal(0, spine.currentExtraRotation, .01f);
    }

    [Fact]
    public void Weapons_pitch_with_the_view_and_rest_once_nobody_aims()
    {
        SceneObject weapon = new("Weapon");
        Begin();
        Add(weapon);
        view.Transform.LocalAngles = new(330, 0, 0);
        spine.enableOrDisableIKUpperBody(true);
        spine.setCurrentWeaponRotationPoint(weapon.Transform, new() { rotationUpPointAmountMultiplier = 2 }, 1);
        spine.setUsingWeaponRotationPointState(true);
        Run(1);
        // The view's 330 is a pitch of -30. With a multiplier of 2 the weapon takes half of it,
        // -15, which reads as 345.
        Assert.Equal(345, weapon.Transform.LocalAngles.X, .1f);

        spine.enableOrDisableIKUpperBody(false);
        Run(2);
        // Compared as a rotation, because an angle close to rest may read as either just above 0
        // or just below 360.
        Assert.True(Quaternion.Angle(Quaternion.Identity, weapon.Transform.LocalRotation) < .5f);
        Assert.False(spine.usingWeaponRotationPoint);
    }

    /// <summary>A weapon before the chest, with a grip for each hand.</summary>
    (IKWeaponInfo Weapon, IKSystem Limbs) TakeWeapon()
    {
        // Asks the body for its animator, since the field is filled by Begin, which in turn needs
        // the finished limbs.
        IKSystem limbs = new() { animator = body.Get<Animator>() };
        Begin(limbs);
        SceneObject right = new("Right") { Position = new(.05f, .05f, .35f) }, left = new("Left") { Position = new(-.05f, .05f, .45f) };
        // As children of the chest the grips move with each bend, so a hand has to be placed after
        // the spine has turned to meet them.
        chest.SceneObject.Add(right);
        chest.SceneObject.Add(left);
        return (new()
        {
            handsInfo =
            [
                Hand(LimbGoal.RightHand, Bone.RightHand, right.Transform, draws: true), Hand(LimbGoal.LeftHand, Bone.LeftHand, left.Transform, draws: false),
            ],
        }, limbs);

        // The follower and the waypoint hang on the body and not on the chest. The waypoint lies
        // .2 to the right for the drawing hand and .2 to the left for the other.
        IKWeaponsPosition Hand(LimbGoal limb, Bone bone, Transform grip, bool draws)
        {
            SceneObject follower = new("Follower"), reach = new("Reach") { Position = new(.2f * (draws ? 1 : -1), 1.1f, .35f) };
            body.Add(follower);
            body.Add(reach);
            return new()
            {
                limb = limb, handTransform = animator.GetBone(bone), position = grip, usedToDrawWeapon = draws, waypointFollower = follower.Transform,
                wayPoints = [reach.Transform], useGrabbingHandID = true
            };
        }
    }

    /// <summary>
    /// Distance in metres of the hand that is further from its grip, so one good hand can't hide a
    /// bad one.
    /// </summary>
    static float Off(IKWeaponInfo weapon) => weapon.handsInfo.Max(hand => Vector3.Distance(hand.handTransform.Position, hand.position.Position));

    [Fact]
    public void Hands_stay_on_the_weapon_however_the_body_bends_and_looks()
    {
        var (weapon, limbs) = TakeWeapon();
        limbs.quickDrawWeaponState(weapon);
        spine.enableOrDisableIKUpperBody(true);
        body.Add(new Looker { Limbs = limbs });
        for (float gone = 0; gone < 4; gone += FrameSeconds)
        {
            // The aim swings up to 15 aside at a depth of 15, so up to 45 degrees, while its
            // height goes 12 up and down. Checking after each frame catches a hand that lags by a
            // single one.
            aim.Transform.Position = new(MathF.Sin(gone * 3) * 15, 1.4f + MathF.Cos(gone * 2) * 12, 15);
            RunFrame();
            Assert.True(Off(weapon) < .01f, $"{Off(weapon)} m off after {gone} s");
        }
    }

    /// <summary>Turns the body a little to what it looks at.</summary>
    class Looker : OnAnimatorIKComponent
    {
        public IKSystem Limbs;

        /// <summary>
        /// Limbs has to be set before the component starts, as the initializer at its creation
        /// does.
        /// </summary>
        protected override void OnStart() => Limbs.headTrackIKComponent = this;

        public override void updateOnAnimatorIKState()
        {
            Limbs.animator.SetLookAtWeight(1, .4f, .8f);
            // The point stays about 63 degrees to the right, so looking pulls the body away from
            // the moving aim for much of the sweep.
            Limbs.animator.SetLookAtPosition(new(12, 1, 6));
        }
    }

    [Fact]
    public void Hands_fetch_the_weapon_on_their_way_and_let_go_of_it_again()
    {
        var (weapon, limbs) = TakeWeapon();
        limbs.setIKWeaponState(true, weapon, true, "");
        // Time stands still just after drawing begins. The draw has to outlast the stop and go on
        // once the pace is 1 again.
        Time.SetPace(this, 0);
        Run(.2f);
        Time.SetPace(this, 1);
        Assert.True(limbs.usingWeapons);
        RunUntil(() => weapon.handsInfo[0].handInPositionToAim, 3);
        // The first hand is the right one, which draws. The weapon counts as held only when the
        // other hand has arrived too, which the next call brings about.
        Assert.False(weapon.handsInPosition);
        limbs.setIKWeaponState(true, weapon, false, "");
        RunUntil(() => weapon.handsInPosition, 3);
        Run(.3f);
        Assert.True(Off(weapon) < .01f, $"{Off(weapon)} m off");
        Assert.Equal(1, animator.GetInteger(limbs.leftHandGrabbingIDName));

        limbs.setIKWeaponState(false, weapon, false, "");
        // Read without running a frame: the call itself has to clear the state, while the weights
        // fade later.
        Assert.False(weapon.handsInPosition);
        // the weapon is back where it hangs, and the drawing hand lets go
        limbs.setIKHandTargetValue(weapon.handsInfo[0], 0);
        RunUntil(() => !limbs.usingWeapons, 3);
        Assert.All(weapon.handsInfo, hand => Assert.Equal(0, hand.HandIKWeight));
        Assert.Equal(0, animator.GetInteger(limbs.leftHandGrabbingIDName));
    }

    [Fact]
    public void Whoever_crouches_or_rests_the_weapon_in_one_hand_needs_no_other()
    {
        var (weapon, limbs) = TakeWeapon();
        weapon.deactivateIKIfNotAiming = true;
        limbs.quickDrawWeaponState(weapon);
        // Nobody aims, so the hands count as in position although neither is pulled to its grip.
        Assert.True(weapon.handsInPosition);
        Assert.All(weapon.handsInfo, hand => Assert.Equal(0, hand.HandIKWeight));

        limbs.setFullBodyAwarenessActiveState(true);
        weapon.usingWeaponAsOneHandWield = true;
        limbs.quickDrawWeaponState(weapon);
        // The order is right, then left: the drawing hand holds the weapon fully and the other
        // stays free.
        Assert.Equal([1, 0], weapon.handsInfo.Select(hand => hand.HandIKWeight));

        (weapon.ignoreIKElbowsOnFBA, weapon.handsInfo[0].elbowInfo.targetValue) = (true, 1);
        // The elbow is asked for a weight of 1, but with full body awareness on and its elbows
        // ignored it has to stay at 0.
        Run(.5f);
        Assert.Equal(0, weapon.handsInfo[0].elbowInfo.elbowIKWeight);
    }
}
