/*
 * Takes a character up and down the ladders and ropes of the playground, and checks his limbs, his
 * leaps and what he carries. Begin must run first in these tests: it builds the yard, fills who
 * and corner, and sets him before the given way. Place is his position as the corner sees it, so
 * heights compare with Trail.High above and Trail.OnLedges below. The test of the body without
 * legs builds its own small scene instead and calls playerLadderSystem directly.
 */
namespace HollowHunt.Tests;

public class LaddersAndRopesTests : SceneTest
{
    playerController who;
    Transform corner;

    Vector3 Place => corner.ToLocalPoint(who.Transform.Position);

    void Begin(WayAbout way, bool fromWithin = false, params Exhibit[] others)
    {
        foreach (var thing in Yard.Build([new Playground([way]), way, .. others])) Add(thing);
        Run(1);
        who = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        corner = Scenes.FindAll<CornerMark>().Find(mark => mark.exhibit is Playground).Transform;
        if (fromWithin) Tap(KeyCode.V);
        var (spot, yaw) = Trail.Spot(way.Stretch);
        var at = corner.ToWorldPoint(spot);
        Play(string.Create(System.Globalization.CultureInfo.InvariantCulture, $"at {at.X} {at.Y} {at.Z} {corner.Angles.Y + yaw}\n wait .4"));
    }

    /// <summary>Metres from a wrist or an ankle to the nearest thing of a name that it could hold.</summary>
    float Off(Bone limb, Func<Vector3, Vector3> nearest)
    {
        // The limb's own position is handed to nearest, so the caller decides what counts as a
        // hold, and the distance is measured to that.
        var at = who.animator.GetBone(limb).Position;
        return Vector3.Distance(at, nearest(at));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void One_key_leads_up_a_ladder_and_the_other_down_again_with_hands_and_feet_on_its_rungs(bool fromWithin)
    {
        Begin(new Ladders(), fromWithin);
        Devices.Press(KeyCode.W);
        RunUntil(() => who.IsHeld, 2);
        Run(.5f);
        // The smallest and the largest rise in one frame. A smallest above 0 rules out halts and
        // slips, a largest below .06 rules out jerks.
        float slow = 0, fast = 0, last = Place.Y;
        for (int i = 0; i < 60; i++)
        {
            RunFrame();
            // The first frame compares with 9, higher than any likely step; the initial 0 would
            // otherwise remain the minimum.
            slow = MathF.Min(i == 0 ? 9 : slow, Place.Y - last);
            fast = MathF.Max(fast, Place.Y - last);
            last = Place.Y;
        }
        Assert.True(slow > 0 && fast < .06f, $"climbs by {slow} to {fast} a frame");
        Devices.Release(KeyCode.W);
        // He stands still before his limbs are measured, since a hand or foot on its way between
        // two rungs would be far from both.
        Run(.5f);
        var ladder = Scenes.Find<ladderSystem>();
        Vector3 Rung(Vector3 at)
        {
            var seen = ladder.Transform.ToLocalPoint(at);
            // Rounds the height to a whole number of rungs: were they .3 apart, 1.0 would give 3
            // rungs, or .9. Sideways the hold is limited to .22 from the middle.
            return ladder.Transform.ToWorldPoint(new(Math.Clamp(seen.X, -.22f, .22f), MathF.Round(seen.Y / ladder.rungs) * ladder.rungs, 0));
        }
        foreach (var limb in (Bone[])[Bone.LeftHand, Bone.RightHand, Bone.LeftFoot, Bone.RightFoot])
            Assert.True(Off(limb, Rung) < .21f, $"{limb} is {Off(limb, Rung)} m off its rung");

        Devices.Press(KeyCode.W);
        RunUntil(() => !who.IsHeld, 5);
        Devices.Release(KeyCode.W);
        Run(.5f);
        Assert.True(who.playerOnGround);
        Assert.Equal(Trail.High, Place.Y, .05f);

        // back over the edge, and down on the same side
        Devices.Press(KeyCode.S);
        // The hold has to come before the wait for its end, or the second wait would be over at
        // once while he still stood above.
        RunUntil(() => who.IsHeld, 3);
        RunUntil(() => !who.IsHeld, 8);
        Devices.Release(KeyCode.S);
        Run(.5f);
        Assert.Equal(Trail.OnLedges, Place.Y, .05f);
        Assert.Equal(100, who.Get<health>().healthAmount);
    }

    [Fact]
    public void Who_walks_onto_a_ladder_from_above_goes_on_down_until_he_lets_go_of_the_key()
    {
        Begin(new Ladders());
        var above = corner.ToWorldPoint(new(-13, Trail.High, 15.5f));
        // Turned by 180 degrees, so that he faces the ladder from above and W leads him over the
        // edge.
        Play(string.Create(System.Globalization.CultureInfo.InvariantCulture, $"at {above.X} {above.Y} {above.Z} {corner.Angles.Y + 180}"));
        Play("wait .5\n down W\n wait .8");
        Assert.True(who.IsHeld, $"is at {Place}");
        RunUntil(() => !who.IsHeld, 8);
        // W is still down for 2 s after he has reached the ground. It mustn't take him up again;
        // that needs a new press, which the last step tries.
        Play("wait 2\n up W\n wait .5");
        Assert.True(!who.IsHeld && who.playerOnGround && MathF.Abs(Place.Y - Trail.OnLedges) < .05f, $"is at {Place}");
        Tap(KeyCode.W, .8f);
        Assert.True(who.IsHeld, "can't climb up again");
    }

    [Fact]
    public void Who_leaps_off_a_ladder_lands_behind_him_and_who_lets_go_below_him()
    {
        Begin(new Ladders());
        // Z grows towards the ladder, so the leap has to end before 13.2 and letting go beyond 13.
        // The second script starts from where the first left him and walks back.
        Play("key W 1.6\n key Space .05\n wait 1.2");
        Assert.True(who.playerOnGround && Place.Z < 13.2f, $"lands at {Place}");
        Play("key W 2\n key C .05\n wait 1.2");
        Assert.True(who.playerOnGround && Place.Z > 13, $"lands at {Place}");
    }

    [Fact]
    public void A_gun_is_put_away_on_the_ladder_and_in_his_hands_again_above()
    {
        // The exhibit is passed by name to skip fromWithin, which stays false.
        Begin(new Ladders(), others: new FireWeapons());
        var guns = who.Get<playerWeaponsManager>();
        Tap(KeyCode.Tab);
        Run(1.5f);
        Assert.True(guns.isUsingWeapons());
        Devices.Press(KeyCode.W);
        RunUntil(() => who.IsHeld, 3);
        // Putting the gun away takes time, so it is asked for after 1 s on the ladder, not at the
        // first moment of the hold.
        Run(1);
        Assert.False(guns.isUsingWeapons());
        RunUntil(() => !who.IsHeld, 5);
        Devices.Release(KeyCode.W);
        Run(1.5f);
        Assert.True(guns.isUsingWeapons());
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Who_leaps_off_a_rope_backwards_sees_where_he_flies(bool fromWithin)
    {
        Begin(new Ropes(), fromWithin);
        var climber = who.Get<climbRopeSystem>();
        // Both are switched off so that neither his look nor a matching rope decides the direction
        // of the leap.
        climber.leapsWhereHeLooks = climber.checkClimbRopeTriggerMatchSystemListOnJump = false;
        climber.jumpRotationSpeedFirstPerson = 1;
        Play("down W\n wait .5\n key Space .05\n wait 1\n up W\n wait .3");
        Assert.True(climber.movementSystemActive);
        Play("key Space .05\n wait .55");
        // In first person the camera has to turn with the flight, in third person the body.
        var seen = fromWithin ? who.playerCameraTransform : who.Transform;
        // The fall is taken out of the velocity, as it would tilt the direction down and spoil the
        // angle.
        Assert.True(Vector3.Angle(seen.Forward, who.mainRigidbody.Velocity.WithY(0)) < 15, $"sees {seen.Forward}, flies {who.mainRigidbody.Velocity}");
    }

    [Fact]
    public void From_rope_to_rope_one_gets_over_the_gap()
    {
        Begin(new Ropes());
        // He runs and leaps over the edge to reach the first rope, and W, still down, then takes
        // him up it.
        Play("down LeftShift\n down W\n wait .3\n key Space .05\n wait .8\n up LeftShift\n wait 1.2\n up W");
        // Sorted along X, because the order in which the scene finds them needn't be the order in
        // which he meets them.
        var ropes = Scenes.FindAll<climbRopeTriggerSystem>().OrderBy(rope => corner.ToLocalPoint(rope.Transform.Position).X).ToList();
        var climber = who.Get<climbRopeSystem>();
        Assert.Equal(ropes[0], climber.currentClimbRopeTriggerSystem);
        Assert.True(Place.Y > Trail.High + 1, $"climbed to {Place.Y}");

        Tap(KeyCode.Space);
        // Waits for the next hold, up to 2 s; the rope is compared afterwards, as catching the
        // first one again would also end the wait.
        RunUntil(() => who.IsHeld, 2);
        Assert.Equal(ropes[1], climber.currentClimbRopeTriggerSystem);
        Run(.6f);
        Tap(KeyCode.Space);
        RunUntil(() => who.playerOnGround, 3);
        Run(.4f);
        Assert.Equal(Trail.High, Place.Y, .05f);
    }

    [Fact]
    public void In_first_person_a_body_without_legs_is_moved_along_the_ladder()
    {
        // This body has no gravity, so a rise can't be mistaken for anything but the ladder's
        // doing, nor a stop for a fall.
        var tree = Add(KitCharacter.Make(others: [new Body { UseGravity = false }, new CapsuleCollider { Height = 1.8f, Center = new(0, .9f, 0) }]));
        who = tree.GetBelow<playerController>();
        who.firstPersonActive = true;
        playerLadderSystem hands = new() { playerControllerManager = who, playerCameraManager = tree.GetBelow<playerCamera>() };
        who.SceneObject.Add(hands);
        ladderSystem ladder = new(), other = new();
        Add(new("Ladder") { ladder, new BoxCollider { Center = new(0, 5, 1), Size = new(1, 10, .2f) } });
        Add(new("Other") { other });
        // & binds before |: his own layer is taken out so that he doesn't find himself, then layer
        // 0 is put back in case it was his.
        hands.layerToCheckLadderEnd = Layers.Everything & ~(1 << who.SceneObject.Layer) | 1;
        // One frame lets the components start before they are told of a ladder.
        RunFrame();

        hands.setLadderFoundState(true, ladder);
        // Gives full forward input without a key.
        who.playerInput.overrideInputValues(0, 1, true);
        Run(1);
        Assert.True(hands.ladderFoundFirstPerson && who.Transform.Position.Y > .5f, $"is at {who.Transform.Position}");
        // others that he passes don't throw him off
        hands.setLadderFoundState(true, other);
        // Leaving a ladder counts when it is the one he is on. If any would do, passing a second
        // one would drop him in mid-climb.
        hands.setLadderFoundState(false, other);
        Assert.True(hands.ladderFoundFirstPerson);
        hands.setLadderFoundState(false, ladder);
        Assert.False(hands.ladderFoundFirstPerson || who.IsHeld || who.ladderFound);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_hound_climbs_neither_ladder_nor_rope(bool ladder)
    {
        Begin(ladder ? new Ladders() : new Ropes(), others: new HoundShape());
        Tap(KeyCode.RightControl);
        Run(.5f);
        // Makes sure that he really is the hound; otherwise the test would say nothing about it.
        Assert.True(who.customCharacterControllerActive);
        Devices.Press(KeyCode.W);
        Run(.3f);
        Devices.Press(KeyCode.Space);
        // Looks at every frame for 120 frames, as a hold that came and went would be missed by a
        // check at the end.
        for (int i = 0; i < 120; i++)
        {
            RunFrame();
            Assert.False(who.IsHeld);
        }
    }

    [Fact]
    public void Whoever_has_reached_back_with_a_grenade_and_climbs_a_ladder_keeps_it()
    {
        Begin(new Ladders(), others: new Grenades());
        Devices.Press(KeyCode.B);
        Devices.Press(KeyCode.W);
        RunUntil(() => who.IsHeld, 2);
        Run(.8f);
        // Letting go of B would normally throw. On the ladder nothing may appear in the scene as a
        // projectile, and he must keep his hold.
        Devices.Release(KeyCode.B);
        Run(1);
        Assert.Null(Scenes.Find<projectileSystem>());
        Assert.True(who.IsHeld);
    }

    [Fact]
    public void Whoever_lets_himself_drop_falls_past_the_rope_unless_he_is_led_to_it()
    {
        Begin(new Ropes());
        // W is let go before he drops, so nothing leads him to the rope while he falls past it.
        Play("down LeftShift\n down W\n wait .3\n key Space .05\n wait 1\n up W\n up LeftShift\n wait 1.5");
        Assert.True(who.IsHeld);
        Play("key C .05");
        // Ends at either outcome, so that a new hold is noticed at once and not after he has slid
        // or climbed on.
        RunUntil(() => who.IsHeld || who.playerOnGround, 4);
        Assert.False(who.IsHeld, $"hangs on it again at {Place}");
    }
}
