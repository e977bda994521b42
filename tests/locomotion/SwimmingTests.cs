/*
 * Puts a player, and at times a kart, into the lake and checks swimming, diving, breath, going
 * limp and getting out again. Begin builds the yard with the lake and whatever further exhibits a
 * test needs, and fills the fields used by Depth and the tests. Many scripts place him by world
 * coordinates with a negative height, which is under water at once; the others let him walk, leap
 * or drive in. IsHeld tells that something other than walking moves him, which here is mostly the
 * swimming.
 */
namespace HollowHunt.Tests;

public class SwimmingTests : SceneTest
{
    playerController who;
    swimSystem swimmer;
    Transform corner;

    void Begin(params Exhibit[] others)
    {
        Swimming way = new();
        foreach (var thing in Yard.Build([new Playground([way]), way, .. others])) Add(thing);
        Run(1);
        who = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        swimmer = who.Get<swimSystem>();
        corner = Scenes.FindAll<CornerMark>().Find(mark => mark.exhibit is Playground).Transform;
    }

    /// <summary>Metres of water above his soles.</summary>
    float Depth => swimmer.currentDistanceToSurface;

    [Theory, InlineData(false), InlineData(true)]
    public void One_key_leads_into_the_lake_and_the_other_out_of_it(bool fromWithin)
    {
        Begin();
        if (fromWithin) Tap(KeyCode.V);
        Play("at 5 0 -9 180\n wait .3");
        Devices.Press(KeyCode.W);
        RunUntil(() => who.IsHeld, 8);
        // He begins to swim only when the water reaches 1.1 to 1.6 m above his soles, so in the
        // shallows he still walks.
        Assert.InRange(Depth, 1.1f, 1.6f);
        Run(4);
        Assert.True(swimmer.currentlyOnSurface);
        // the bottom is 3.6 m below, and his head is out of the water
        for (int i = 0; i < 60; i++)
        {
            RunFrame();
            Assert.True(who.animator.GetBone(Bone.Head).Position.Y > who.Transform.Position.Y + Depth - .05f, "his head is under water");
        }
        // The way in is done; he is put back into the lake facing the shore, so that the same key
        // now has to lead him out.
        Devices.Release(KeyCode.W);
        Play("mouse 0 0 .1\n key RightShift .1\n wait .5");
        Play("at 5 -1.9 -30 0\n wait .5");
        Devices.Press(KeyCode.W);
        int changes = 0;
        bool held = who.IsHeld;
        // Each flip of IsHeld is counted on the way to the shore, and exactly one is allowed, or
        // he would flicker between swimming and walking in the shallows. The 900 frames only keep
        // a swimmer who gets stuck from looping forever.
        for (int i = 0; i < 900 && who.Transform.Position.Z < -10; i++)
        {
            RunFrame();
            if (who.IsHeld != held) (held, changes) = (who.IsHeld, changes + 1);
        }
        Devices.Release(KeyCode.W);
        Run(.4f);
        Assert.True(who.playerOnGround && who.Transform.Position.Y > -.1f, $"is at {who.Transform.Position}");
        Assert.Equal(1, changes);
    }

    [Fact]
    public void Whoever_leaps_from_the_tower_comes_up_by_himself_and_climbs_out_over_the_edge()
    {
        Begin(new FireWeapons());
        var (spot, yaw) = Trail.Spot(Stretch.Pool);
        var at = corner.ToWorldPoint(spot);
        Play(string.Create(System.Globalization.CultureInfo.InvariantCulture, $"at {at.X} {at.Y} {at.Z} {corner.Angles.Y + yaw}\n key Tab\n wait 1.5"));
        var guns = who.Get<playerWeaponsManager>();
        Assert.True(guns.isUsingWeapons());
        Devices.Press(KeyCode.W);
        Run(1);
        float deepest = 0;
        // The leap has had a second to reach the water; these 240 frames find how deep it takes
        // him. He has to go well under but be back at the surface by their end, with W as the only
        // key held.
        for (int i = 0; i < 240; i++)
        {
            RunFrame();
            deepest = MathF.Max(deepest, Depth);
        }
        Assert.InRange(deepest, 2.1f, 3.4f);
        // The water puts the gun away by itself, and once he is ashore it has to return without
        // another press of Tab.
        Assert.True(swimmer.currentlyOnSurface && !guns.isUsingWeapons());
        Assert.Equal(100, who.Get<health>().healthAmount);

        // W stays down for five more seconds, so he swims against the wall of the pool all that
        // time before his head is checked.
        Run(5);
        // his head stays on this side of the wall
        Assert.True(corner.ToLocalPoint(who.animator.GetBone(Bone.Head).Position).X < Trail.PoolRight - .05f, "his head is in the wall");
        Devices.Release(KeyCode.W);
        Tap(KeyCode.Space);
        Run(1.8f);
        Assert.True(who.playerOnGround && !who.IsHeld, $"is at {corner.ToLocalPoint(who.Transform.Position)}");
        Assert.Equal(0, who.Transform.Position.Y, .05f);
        Run(1);
        Assert.True(guns.isUsingWeapons());
    }

    [Fact]
    public void Below_the_surface_he_goes_where_he_looks_until_he_is_out_of_breath()
    {
        Begin();
        Play("at 0 -1.9 -40 180\n wait 1\n key C 1.2");
        Assert.True(swimmer.currentlyDiving && Depth > 2);
        var from = who.Transform.Position;
        Tap(KeyCode.W, 2);
        // The view hasn't been moved, so this checks that two seconds of swimming under water take
        // him a fair way, neither stuck nor flung off.
        Assert.InRange(Vector3.Distance(from, who.Transform.Position), 1.5f, 4.5f);
        var breath = who.Get<playerComponentsManager>().mainOxygenSystem;
        Assert.True(breath.usingOxygen && breath.oxygenAmount < 34);
        // Setting the breath to half a unit saves a long wait: it runs out during the next three
        // seconds, and the rest of them cost him between 10 and 40 of his 100 health.
        breath.oxygenAmount = .5f;
        Run(3);
        Assert.InRange(who.Get<health>().healthAmount, 60, 90);
        Tap(KeyCode.Space, 3);
        Run(1);
        Assert.True(swimmer.currentlyOnSurface && !breath.usingOxygen);
        float left = who.Get<health>().healthAmount;
        Run(3);
        // Back in the air the harm has to stop, and the breath, which had run out, has to climb
        // past 10 within these few seconds.
        Assert.True(who.Get<health>().healthAmount >= left && breath.oxygenAmount > 10);
    }

    [Theory, InlineData(false, false), InlineData(true, false), InlineData(true, true)]
    public void A_limp_body_drifts_at_the_surface_and_swims_when_it_wakes(bool dead, bool swimsOn)
    {
        Begin();
        swimmer.keepSwimStateActiveOnDeath = swimsOn;
        Play("at 0 -1.9 -40 180\n wait 1\n key C .8");
        var body = who.Get<ragdollActivator>();
        if (dead) who.Get<health>().killCharacter();
        else body.pushCharacterWithoutForce();
        // The height is checked every half second, 24 times at most. The limit of 12 s also ends
        // the wait for a body that stays limp.
        for (float waited = 0; body.isRagdollActive() && waited < 12; waited += .5f)
        {
            Run(.5f);
            Assert.InRange(body.getRootMotion().Position.Y, -2.9f, -.2f);
        }
        Run(.5f);
        // Whether he woke or was killed, he has to be in the care of the swimming again and not
        // standing on the bottom.
        Assert.True(who.IsHeld && !who.playerOnGround, "doesn't swim");
        RunUntil(() => swimmer.currentlyOnSurface, 4);
    }

    [Fact]
    public void In_the_dry_hold_of_a_ship_nobody_swims()
    {
        Begin();
        // This has to be set before he is placed under the waterline, or the lake would take him
        // at once. When it is cleared, he hasn't moved, yet swimming and the use of breath have to
        // begin within 0.2 s.
        who.setMovingInsideVehicleState(true);
        Play("at 0 -3.9 -40 180\n wait .5");
        Assert.False(who.IsHeld || swimmer.cameraBelowWater || who.Get<oxygenSystem>().usingOxygen);
        who.setMovingInsideVehicleState(false);
        Run(.2f);
        Assert.True(who.IsHeld && who.Get<oxygenSystem>().usingOxygen);
    }

    [Fact]
    public void Who_dives_and_comes_up_is_told_of_once_each()
    {
        Begin();
        List<string> told = [];
        // The events for diving and for coming up have switches of their own, which are turned on
        // before anything happens.
        swimmer.useEventOnChangeSwimToDive = swimmer.useEventOnChangeDiveToSwim = true;
        swimmer.eventBeforeActivatingSwimSystem.AddListener(() => told.Add("swims"));
        swimmer.eventOnChangeSwimToDive.AddListener(() => told.Add("dives"));
        swimmer.eventOnChangeDiveToSwim.AddListener(() => told.Add("comes up"));
        swimmer.eventBeforeDeactivatingSwimSystem.AddListener(() => told.Add("leaves"));
        Play("at 0 -1.9 -40 180\n wait 2\n key C .8\n wait .2\n key Space 2\n wait 1\n at 5 0 -5 0\n wait .5");
        // Comparing the whole list checks the order and also that nothing is told twice; the last
        // step of the script puts him ashore, which brings the final entry.
        Assert.Equal(["swims", "dives", "comes up", "leaves"], told);
    }

    [Fact]
    public void A_vehicle_that_has_left_the_water_sinks_anew_the_next_time()
    {
        Begin(new Driving());
        // The lake is picked by a point inside it, so the test doesn't depend on which water is
        // found first.
        var lake = Scenes.FindAll<swimTriggerSystem>().Find(water => water.mainTrigger.Bounds.Contains(new(0, -1, -40)));
        (lake.checkVehiclesOnEnteringWater, lake.vehicleLayerToCheck) = (true, Layers.Everything);
        var kart = Kart.Make();
        Add(kart);
        // In, out and in again: the middle step has to take the kart off the list, and the last
        // has to put it back, which fails if a kart is noticed only once.
        foreach (bool isIn in (bool[])[true, false, true])
        {
            kart.Transform.SetPose(isIn ? new(0, -1, -40) : new(8, .2f, -5), Quaternion.Identity);
            Run(.3f);
            Assert.Equal(isIn, lake.vehicleDetectedList.Contains(kart));
        }
    }

    [Fact]
    public void A_car_around_him_is_no_air()
    {
        Begin(new Driving());
        var kart = Kart.Make();
        kart.Transform.SetPose(new(6, .1f, -6), Quaternion.Euler(0, 180, 0));
        Add(kart);
        // He gets in with E, has three seconds to sit down, and then drives for seven straight
        // into the lake.
        Play("at 4.4 0 -6 90\n wait .5\n key E .1\n wait 3\n down W\n wait 7\n up W");
        Assert.True(who.driving);
        RunUntil(() => who.Get<oxygenSystem>().usingOxygen, 15);
        // With hardly any breath left, two seconds are enough to show the harm, though he is still
        // sitting in the kart.
        who.Get<oxygenSystem>().oxygenAmount = .2f;
        Run(2);
        Assert.InRange(who.Get<health>().healthAmount, 60, 95);

        // nor does the lake take the breath of whoever is ashore again
        var sinks = who.Get<vehiclePassengerUnderwater>();
        Assert.True(sinks.vehiclePassengerUnderwaterActive);
        // He is put ashore without getting out, so driving stays true while both the sinking and
        // the use of breath have to end.
        Play("at 0 0 -4 0\n wait 3");
        Assert.Equal((true, false, false), (who.driving, sinks.vehiclePassengerUnderwaterActive, who.Get<oxygenSystem>().usingOxygen));
    }

    [Fact]
    public void A_current_takes_him_along_and_he_gets_on_faster_with_it()
    {
        Begin();
        Scenes.FindAll<Water>().ForEach(water => water.Current = new(.5f, 0, 0));
        Play("at 0 -1.9 -40 90\n wait 4");
        float drifted = who.Transform.Position.X;
        // At 0.5 m/s a full four seconds would carry him 2 m from X 0; the lower bound leaves time
        // for the water to get him moving.
        Assert.InRange(drifted, 1, 2.2f);
        Play("key W 3");
        // He faces along the current, which adds about 1.5 m in these three seconds to what he
        // swims himself.
        Assert.InRange(who.Transform.Position.X - drifted, 3.5f, 8);
    }
}
