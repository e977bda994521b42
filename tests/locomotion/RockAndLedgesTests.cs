/*
 * Tests climbing rock and hanging from ledges: getting on, along, up, over and off, with bodies of
 * several sizes and from both views. Begin builds a yard with both ways and puts the player where
 * the chosen one starts; a test with another yard calls Find and Put itself. Play feeds in keys,
 * IsHeld tells whether something has hold of him, and Place gives his position relative to the
 * playground's corner. AssertHolds measures from the bones to the nearest surface, so that a pose
 * which merely looks like hanging fails.
 */
using System.Globalization;

namespace HollowHunt.Tests;

public class RockAndLedgesTests : SceneTest
{
    playerController who;
    Transform corner;

    Vector3 Place => corner.ToLocalPoint(who.Transform.Position);

    /// <param name="aside">Metres to the right of the spot where its piece begins, and ahead of it.</param>
    void Begin(WayAbout way, float aside = 0, float ahead = 0, bool fromWithin = false, Creature body = null)
    {
        // Both ways are built whichever is asked for; the parameter only picks the stretch where
        // he starts.
        Exhibit[] ways = [new Playground([new RockClimbing(), new Ledges()]), new RockClimbing(), new Ledges(), new FireWeapons()];
        foreach (var thing in Yard.Build(body ?? Survivor.Creature, ways)) Add(thing);
        Run(1);
        Find();
        // Before he is put in place, so that the change of view is over when the test begins.
        if (fromWithin) Tap(KeyCode.V);
        var (spot, yaw) = Trail.Spot(way.Stretch);
        Put(spot + new Vector3(aside, 0, ahead), yaw);
    }

    void Find()
    {
        // Apart from Begin, since these can be found only after the scene has been built and run.
        who = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        corner = Scenes.FindAll<CornerMark>().Find(mark => mark.exhibit is Playground).Transform;
    }

    void Put(Vector3 place, float yaw)
    {
        // The yaw given is relative to the corner, so 0 faces the way the corner does and 180 the
        // opposite one.
        var at = corner.ToWorldPoint(place);
        Play(string.Create(CultureInfo.InvariantCulture, $"at {at.X} {at.Y} {at.Z} {corner.Angles.Y + yaw}\n wait .4"));
    }

    /// <summary>Metres from a wrist or an ankle to the nearest thing.</summary>
    float Off(Bone limb)
    {
        var at = who.animator.GetBone(limb).Position;
        List<Hit> near = [];
        Physics.Nearest(at, 1, near, GameLayers.Ground, triggers: false);
        // With nothing within a metre the answer is 1, which fails the limit of .19 instead of
        // throwing on an empty list.
        return near.Count == 0 ? 1 : near.Min(hit => hit.Distance);
    }

    void AssertHolds(params ReadOnlySpan<Bone> limbs)
    {
        foreach (var limb in limbs) Assert.True(Off(limb) < .19f, $"{limb} is {Off(limb)} m off what it should hold");
    }

    [Fact]
    public void Whoever_walks_over_the_edge_of_the_tower_is_left_hanging_from_it()
    {
        Begin(new Ledges());
        var top = Scenes.Find<ledgeZoneSystem>().Transform;
        // The place and direction are taken from the ledge zone itself: a little beneath its
        // origin, and turned right round from it.
        var at = top.Position - Vector3.Up * .85f;
        Play(string.Create(CultureInfo.InvariantCulture, $"at {at.X} {at.Y} {at.Z} {top.Angles.Y + 180}\n wait .4"));
        Devices.Press(KeyCode.W);
        RunUntil(() => who.IsHeld, 4);
        Devices.Release(KeyCode.W);
        Run(1);
        // He may hang up to 2.4 m beneath where he stood; farther down he would have fallen.
        Assert.True(who.IsHeld && who.Transform.Position.Y > at.Y - 2.4f, $"is at {Place}");
    }

    /// <summary>
    /// Metres to the side of the start choose what he meets on the way up, and the flag repeats it
    /// from the other view.
    /// </summary>
    [Theory, InlineData(0, false), InlineData(0, true), InlineData(2, false), InlineData(2, true), InlineData(-2, false)]
    public void One_key_leads_up_the_rock_its_pillar_and_its_bulge_and_over_the_edge(float aside, bool fromWithin)
    {
        // To the left he starts a metre farther back.
        Begin(new RockClimbing(), aside, aside < 0 ? -1 : 0, fromWithin);
        Devices.Press(KeyCode.W);
        RunUntil(() => who.IsHeld, 2);
        Run(1.2f);
        Devices.Release(KeyCode.W);
        Run(.6f);
        Assert.True(Place.Y > .6f, $"is at {Place}");
        // Checked at rest, as hands and feet leave the rock while he moves.
        AssertHolds(Bone.LeftHand, Bone.RightHand, Bone.LeftFoot, Bone.RightFoot);

        Devices.Press(KeyCode.W);
        var before = who.Transform.Rotation;
        // The limit of 900 frames keeps the loop from running for ever if he sticks; the height
        // checked at the end tells that case.
        for (int i = 0; i < 900 && who.IsHeld; i++)
        {
            RunFrame();
            // Compared from frame to frame, so he may turn as far as the rock demands, but not by
            // 12 degrees at once.
            Assert.True(Quaternion.Angle(before, who.Transform.Rotation) < 12, $"turns at once at {Place}");
            before = who.Transform.Rotation;
        }
        Devices.Release(KeyCode.W);
        Run(.6f);
        Assert.True(who.playerOnGround && MathF.Abs(Place.Y - Trail.OnWall) < .05f, $"stands at {Place}");
    }

    [Fact]
    public void Sideways_he_gets_round_the_corners_of_the_pillar_and_back_down_to_the_ground()
    {
        Begin(new RockClimbing(), -2, -1);
        Play("key W 1.6\n down D");
        float most = 0;
        for (int i = 0; i < 360; i++)
        {
            RunFrame();
            Assert.True(who.IsHeld, $"falls at {Place}");
            // The largest turn either way from the corner's forward: more than 70 shows that he
            // was on a side of the pillar and not only on its front.
            most = MathF.Max(most, MathF.Abs(Vector3.SignedAngle(corner.Forward, who.Transform.Forward, Vector3.Up)));
        }
        Assert.True(most > 70 && Place.X > -13.5f, $"turned by {most}, and is at {Place}");
        Play("up D\n key S 2.5\n wait .3");
        Assert.True(who.playerOnGround && !who.IsHeld && Place.Y < .05f, $"is at {Place}");
        // He has to climb down; a fall that hurts would show here.
        Assert.Equal(100, who.Get<health>().healthAmount);
    }

    [Fact]
    public void A_ball_that_feels_the_way_leads_him_up_as_well()
    {
        // Another recipe takes the place of Begin's yard, so Find and Put are called one by one.
        foreach (var thing in AfterABall.Recipe.Build(null)) Add(thing);
        Run(1);
        Find();
        var (spot, yaw) = Trail.Spot(Stretch.Wall);
        Put(spot, yaw);
        Play("key W 2\n wait .3");
        Assert.True(who.IsHeld && Place.Y is > .7f and < 3, $"is at {Place}");
        AssertHolds(Bone.LeftHand, Bone.RightHand, Bone.LeftFoot, Bone.RightFoot);
        float from = Place.X;
        Play("key D .8\n wait .3");
        Assert.True(who.IsHeld && Place.X > from + .3f, $"went from {from} to {Place}");
        Devices.Press(KeyCode.W);
        RunUntil(() => !who.IsHeld, 6);
        Devices.Release(KeyCode.W);
        Run(.5f);
        // The capsule has to be solid again, or he would stand there without touching things.
        Assert.True(who.playerOnGround && !who.capsule.IsTrigger && MathF.Abs(Place.Y - Trail.OnWall) < .05f, $"stands at {Place}");
    }

    [Fact]
    public void A_gun_is_put_away_while_he_hangs_and_drawn_again_below()
    {
        // 1.1 m ahead of the start brings him near enough to catch the edge with one jump.
        Begin(new Ledges(), ahead: 1.1f);
        var guns = who.Get<playerComponentsManager>().mainPlayerWeaponsManager;
        Play("key Tab\n wait 1.5");
        Assert.True(guns.isUsingWeapons());
        Play("key Space .05\n wait 1.5");
        // The gun goes without a key for it, simply because he hangs.
        Assert.True(who.IsHeld && !guns.isUsingWeapons(), "hangs by the hands that hold a gun");
        AssertHolds(Bone.LeftHand, Bone.RightHand);
        // on down the wall, and off it
        Play("key S .6\n wait .5");
        Assert.True(who.IsHeld && !guns.isUsingWeapons(), "climbs with a gun in his hands");
        Play("key C .05\n wait 2.5");
        // Only C was pressed, so the gun has come back by itself.
        Assert.True(who.playerOnGround && guns.isUsingWeapons(), "doesn't draw it again");
    }

    [Fact]
    public void Arms_that_hold_all_of_him_give_in()
    {
        Begin(new RockClimbing());
        Play("key W 1.8\n key G");
        // No key is down any more, so only his own strength can end it, within 30 s.
        RunUntil(() => !who.IsHeld, 30);
        Assert.False(who.IsHeld);
        // A second later he still may not take hold, although W leads him to the rock.
        Play("wait 1\n key W .5");
        Assert.False(who.IsHeld, "holds on again at once");
    }

    [Fact]
    public void Whoever_is_led_leaps_along_the_rock_and_else_off_it()
    {
        Begin(new RockClimbing());
        // W is down again before the leap, because the same Space leads up with it and off the
        // rock without it.
        Play("key W .9\n down W\n wait .1");
        float from = Place.Y;
        Play("key Space .05\n wait .5\n up W\n wait .2");
        Assert.True(who.IsHeld && Place.Y > from + .8f, $"leapt from {from} to {Place}");
        Play("key Space .05\n wait 1.3");
        // A z below 3 shows that he came away from the wall instead of sliding down it.
        Assert.True(who.playerOnGround && Place.Z < 3, $"lands at {Place}");
    }

    [Fact]
    public void Leaps_alone_lead_from_edge_to_edge_up_the_tower()
    {
        Begin(new Ledges());
        // Another place than the stretch's own start, beneath edges that lie one above the other.
        Put(new(-17.1f, 0, 9.2f), 0);
        for (int i = 0; i < 4; i++)
        {
            Play("key Space .05\n wait 1.1");
            // Checked after each leap, so the message tells which one missed.
            Assert.True(who.IsHeld, $"leap {i} ends at {Place}");
            // the second one is a bar, which stops nobody
            if (i != 1) AssertHolds(Bone.LeftHand, Bone.RightHand);
        }
        Play("key W 2\n wait .3");
        Assert.True(who.playerOnGround && MathF.Abs(Place.Y - Trail.OnLedges) < .05f, $"stands at {Place}");
    }

    [Theory, InlineData(false), InlineData(true)]
    public void An_edge_is_caught_followed_and_climbed_and_a_short_step_leads_down_over_it_again(bool fromWithin)
    {
        Begin(new Ledges(), ahead: 1.1f, fromWithin: fromWithin);
        Play("key Space .05\n wait 1.2");
        Assert.True(who.IsHeld, $"is at {Place}");
        // Taken once he hangs, so the drift of the jump isn't counted as following the edge.
        float from = Place.X;
        Play("key D 1.2\n wait .3");
        Assert.True(who.IsHeld && Place.X > from + .5f, $"went along from {from} to {Place}");
        AssertHolds(Bone.LeftHand, Bone.RightHand);
        Play("key W 1.6\n wait .5");
        Assert.True(who.playerOnGround && MathF.Abs(Place.Y - Trail.OnLedges) < .05f, $"stands at {Place}");

        // Keeps his x and height and only sets him back to z = 10.4, facing the edge he came over.
        Put(Place with { Z = 10.4f }, 180);
        Play("key W .1\n wait 1.8");
        // His origin is at his feet, so hanging by the hands puts it well beneath the top.
        Assert.True(who.IsHeld && Place.Y < Trail.OnLedges - 1.8f, $"is at {Place}");
        AssertHolds(Bone.LeftHand, Bone.RightHand);
        Play("key C .05\n wait .8");
        Assert.True(who.playerOnGround && MathF.Abs(Place.Y - Trail.OnWall) < .05f, $"stands at {Place}");
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_child_and_a_giant_hang_by_their_own_arms_and_get_up_again(bool isLarge)
    {
        var body = isLarge ? Survivor.Giant : Survivor.Child;
        const float high = 4;
        Begin(new Ledges(), body: body);
        // 3 m deep around z = 6, so the edge he goes over is at z = 4.5.
        Add(new SceneObject("Wall") { Position = corner.ToWorldPoint(new(2, high / 2, 6)), Parts = [new BoxCollider { Size = new(3, high, 3) }] });
        // The giant starts .7 m behind the edge and the child .4, as their steps differ.
        Put(new(2, high, isLarge ? 5.2f : 4.9f), 180);
        Play("key W .1\n wait 1.8");
        Assert.True(who.IsHeld, $"is at {Place}");
        // The hang grows with the body: at size 1 the feet would be at 4 - 1.9 = 2.1, and a
        // smaller body hangs higher.
        Assert.Equal(high - 1.9f * body.Proportions.Size, Place.Y, .1f);
        AssertHolds(Bone.LeftHand, Bone.RightHand);
        Play("key W 1.6\n wait .5");
        Assert.True(who.playerOnGround && MathF.Abs(Place.Y - high) < .05f, $"stands at {Place}");
    }

    [Fact]
    public void A_designers_own_action_takes_him_over_the_edge_of_the_rock()
    {
        Begin(new RockClimbing());
        var climb = who.Get<freeClimbSystem>();
        // Inactive at first, so that its being active later shows that the climb switched it on.
        var place = Add(new SceneObject("Over the edge") { Active = false }).Transform;
        climb.climbSurfaceActionSystemTransform = place;
        // Keeps each call, so the comparison below fails also if the event comes twice.
        List<SceneObject> told = [];
        climb.eventToActivateClimbSurfaceActionSystem.AddListener(told.Add);
        Devices.Press(KeyCode.W);
        RunUntil(() => told.Count > 0, 12);
        Devices.Release(KeyCode.W);
        Assert.Equal([who.SceneObject], told);
        // The climb has let go of him, so that the action can take over.
        Assert.True(place.SceneObject.Active && !who.IsHeld);
        Assert.Equal(Trail.OnWall, corner.ToLocalPoint(place.Position).Y, .1f);
        // The place has to face the way he does, within 10 degrees, or the action would start
        // askew.
        Assert.InRange(Vector3.Angle(place.Forward, who.Transform.Forward), 0, 10);
    }

    /// <summary>
    /// The same wall is tried twice: without a direction he comes down where he was, with W he ends
    /// on top.
    /// </summary>
    [Theory, InlineData(1.3f), InlineData(1.5f), InlineData(1.7f), InlineData(1.9f)]
    public void Whoever_jumps_at_a_wall_no_higher_than_himself_gets_over_it_and_else_stays_on_the_ground(float high)
    {
        Begin(new Ledges());
        Add(new SceneObject("Wall") { Position = corner.ToWorldPoint(new(2, high / 2, 6)), Parts = [new BoxCollider { Size = new(3, high, 3) }] });
        // The wall's face is at z = 4.5, which leaves .9 m between it and him.
        Put(new(2, 0, 3.6f), 0);
        Play("key Space .05\n wait 1.3");
        Assert.True(!who.IsHeld && who.playerOnGround && Place.Y < .05f, $"is at {Place}");
        // W goes down a moment before Space, so he is already led forward when he jumps.
        Play("down W\n wait .1\n key Space .05\n wait 1.3\n up W\n wait .8");
        Assert.True(!who.IsHeld && who.playerOnGround && MathF.Abs(Place.Y - high) < .05f, $"stands at {Place}");
    }

    [Fact]
    public void Whoever_comes_to_a_slippery_wall_slides_down_it_whatever_he_presses()
    {
        Begin(new RockClimbing());
        // Two walls side by side, which meet at x = 3.5. Only the second one makes him slide.
        for (int i = 0; i < 2; i++)
            Add(new SceneObject("Wall")
            {
                Position = corner.ToWorldPoint(new(2 + 3 * i, 4, 6)),
                Parts = [new BoxCollider { Size = new(3, 8, 3) }, new freeClimbZoneSystem { activateAutoSlideDownOnSurface = i == 1 }]
            });
        // In the air before the wall that holds, half a metre from the seam.
        Put(new(3, 5, 3.9f), 0);
        Play("key G .05\n wait .6");
        // Taken while he still hangs on the first wall, from where D leads him over to the second.
        float from = Place.Y;
        Play("down D\n down W");
        RunUntil(() => Place.Y < from - 1, 4);
        // He went down more than a metre with W held all the time, and is still on the wall.
        Assert.True(who.IsHeld && Place.X > 3.3f, $"is at {Place}");
        Play("up D\n up W");
        // The slide ends at the ground and lets go of him there, without another key.
        RunUntil(() => !who.IsHeld, 2);
        Run(.3f);
        Assert.True(who.playerOnGround && Place.Y < .05f, $"is at {Place}");
    }

    [Theory, InlineData(true), InlineData(false)]
    public void No_fall_hurts_whoever_looks_for_hold_on_a_rock(bool looks)
    {
        Begin(new RockClimbing());
        Vector3 free = new(-4, 0, -6);
        // The zone is 14 m high around a height of 6, so he is in it from 9 m down to the ground.
        if (looks)
            Add(new SceneObject("Near a high rock")
            {
                Position = corner.ToWorldPoint(free + new Vector3(0, 6, 0)),
                Parts = [new freeClimbZoneSystem { stopClimbOnTriggerExit = true }, new BoxCollider { IsTrigger = true, Size = new(4, 14, 4) }]
            });
        Put(free + new Vector3(0, 9, 0), 0);
        Run(3);
        var life = who.Get<health>();
        // Reads as: being unhurt must equal looks. Without the zone the same fall has to cost him
        // health, which shows that it is high enough to matter.
        Assert.True(who.playerOnGround && life.healthAmount == life.maxHealthAmount == looks, $"has {life.healthAmount} left at {Place}");
    }

    [Fact]
    public void No_edge_is_held_where_that_is_forbidden_also_after_a_pause()
    {
        Begin(new Ledges(), ahead: 1.1f);
        // Laid around him where he stands, and wide enough to hold him through the jump.
        Add(new SceneObject("Greased")
        {
            Position = who.Transform.Position,
            Parts = [new ledgeZoneSystem { avoidPlayerGrabLedge = true }, new BoxCollider { IsTrigger = true, Size = new(9) }]
        });
        Run(.1f);
        // The pause lasts .2 s and the script waits .3, so it is over when he jumps; its end must
        // not lift the ban.
        who.Get<climbLedgeSystem>().setClimbLedgeActionPausedStateWithDuration(.2f);
        Play("wait .3\n key Space .05");
        // Each of the 70 frames is checked, as a short grip would be gone by the end.
        for (int i = 0; i < 70; i++)
        {
            RunFrame();
            Assert.False(who.IsHeld);
        }
    }

    [Theory, InlineData(.8f), InlineData(2.5f)]
    public void He_takes_his_time_over_an_edge(float seconds)
    {
        Begin(new Ledges(), ahead: 1.1f);
        who.Get<climbLedgeSystem>().timeToClimbLedgeThirdPerson = seconds;
        Play("key Space .05\n wait 1.2\n key W .1");
        // With the tenth for W, .65 of .8 s or 2.35 of 2.5 s have passed, about .81 and .94 of the
        // climb. Both lie between .7 and .98.
        Run(seconds - .25f);
        Assert.True(who.IsHeld && who.animator.CurrentState() is { Name: "Climbs Ledge", Time: > .7f and < .98f }, $"is at {Place}");
        // Brings both cases .15 s past the end.
        Run(.3f);
        Assert.True(!who.IsHeld && MathF.Abs(Place.Y - Trail.OnLedges) < .05f, $"is at {Place}");
    }

    [Theory, InlineData(0), InlineData(1200)]
    public void He_may_have_to_see_the_edge_over_which_he_lets_himself_down(int looksDown)
    {
        // From within, because the rule set below is for the first-person view.
        Begin(new Ledges(), fromWithin: true);
        who.Get<climbLedgeSystem>().hasToLookAtLedgePositionOnFirstPerson = true;
        Put(new(-13, Trail.OnLedges, 10.7f), 180);
        // The mouse either stays or moves down by 1200 before the same short step, so only the
        // look differs.
        Play($"mouse 0 {looksDown} .3\n wait .3\n key W .1\n wait .5");
        Assert.Equal(looksDown > 0, who.IsHeld);
    }

    [Fact]
    public void A_leap_up_the_rock_ends_with_his_hands_at_its_edge()
    {
        Begin(new RockClimbing());
        Play("key W 1.8\n down W\n wait .05\n key Space .05\n wait .1\n up W\n wait 1.5");
        // Higher than the climb alone would need, but still well beneath the top: he hangs at the
        // edge and hasn't gone over it.
        Assert.True(who.IsHeld && Place.Y is > 1.8f and < Trail.OnWall - 1.2f, $"is at {Place}");
        AssertHolds(Bone.LeftHand, Bone.RightHand);
    }
}
