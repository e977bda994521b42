/*
 * Rides two kinds of mount, a hound on the ground and a harvestman that also walks on walls and
 * ceilings, through key presses. GetOn sets up ground, player and mount and returns once the rider
 * sits; its runs are the first frames of the scene, so tests add walls, fences or water before it.
 * Afterwards the tests hold keys, let time pass and read speed and place from the mount, and
 * health from whoever is concerned. Several go on past the ride: death and recovery, biting,
 * whistling and grazing.
 */
namespace HollowHunt.Tests;

/// <summary>People ride beasts by keys alone.</summary>
public class MountTests : SceneTest
{
    SceneObject mount;
    playerController who;

    vehicleHUDManager Hub => mount.Get<vehicleHUDManager>();
    Vector3 Place => mount.Transform.Position;

    void GetOn(Vehicle kind)
    {
        Add(new("Ground") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(400, 1, 400) }, new NavSurface { Range = 90 }] });
        Add(Controls.Manager(Capability.All));
        mount = Add(kind.Make());
        var player = PlayerTemplate.Make(fromBehind: true, capabilities: Capability.All);
        who = player.GetBelow<playerController>();
        // Beside the mount, near enough for E to reach it; the test in which it dies uses the same
        // offset to mount again.
        player.Transform.Position = new(-1.4f, 0, 0);
        Add(player);
        Add(new("Players") { new playerCharactersManager { searchPlayersAtStart = true } });
        Run(1);
        Tap(KeyCode.E);
        RunUntil(() => who.driving, 8);
        Run(1);
    }

    void Hold(KeyCode key, float seconds)
    {
        Devices.Press(key);
        Run(seconds);
        Devices.Release(key);
    }

    [Fact]
    public void A_hound_trots_gallops_leaps_and_turns_where_its_rider_looks()
    {
        GetOn(Mount.Moorhound);
        var rides = mount.Get<IKDrivingSystem>() ?? Hub.IKDrivingManager;
        // The last of the driving positions is the one his right hand has to hold, to within 3 cm.
        var hand = rides.IKVehiclePassengersList[0].IKDrivingPos[^1].position;
        Assert.InRange(Vector3.Distance(who.animator.GetBone(Bone.RightHand).Position, hand.Position), 0, .03f);

        Devices.Press(KeyCode.W);
        Run(2);
        float trots = Hub.currentVehicleVelocity().Length();
        Devices.Press(KeyCode.LeftShift);
        Run(2);
        // In metres per second, while the rider's display shows the speed times 3.6: a gallop of
        // 10 must read 36.
        float gallops = Hub.currentVehicleVelocity().Length(), high = 0;
        Assert.True(trots > 4 && gallops > trots * 2 && Place.Y < .1f);
        // he reads how fast he rides
        Assert.StartsWith($"{MathF.Round(gallops * 3.6f)} / ", who.SceneObject.GetBelow<playerHUDManager>().hudElements.currentSpeed.Text);
        Tap(KeyCode.Space);
        for (int i = 0; i < 40; i++)
        {
            RunFrame();
            // The leap is measured at the body, and the highest of 40 frames counts, since a
            // single reading could miss the top.
            high = MathF.Max(high, mount.Transform.Find("Body").Position.Y);
        }
        Assert.InRange(high, 1, 2.5f);
        Run(1.5f);
        Devices.Release(KeyCode.LeftShift);
        Run(1);
        // W is still down, so with the shift key released it must fall back to its trot, give or
        // take a tenth.
        Assert.InRange(Hub.currentVehicleVelocity().Length(), trots * .9f, trots * 1.1f);

        // against the view it turns round, and doesn't go backwards
        Devices.Release(KeyCode.W);
        Run(1);
        float from = Place.Z;
        Hold(KeyCode.S, 2.5f);
        // Both halves are needed: the distance alone would also pass if it walked backwards.
        Assert.True(Place.Z < from - 4 && mount.Transform.Forward.Z < -.9f);
        Run(1);
        Assert.InRange(Hub.currentVehicleVelocity().Length(), 0, .05f);
    }

    [Fact]
    public void Through_ones_own_eyes_the_side_keys_turn_it_and_it_backs_up()
    {
        GetOn(Mount.Moorhound);
        // The camera decides what the keys mean: here D turns the mount on the spot and S backs it
        // up, where the view from behind makes it turn round and run.
        Hub.vehicleCameraManager.setFirstPersonCameraState();
        Run(.2f);
        Hold(KeyCode.D, 1);
        Run(.5f);
        Assert.InRange(mount.Transform.Angles.Y, 40, 200);
        Assert.InRange(Place.Length(), 0, .5f);
        var ahead = mount.Transform.Forward;
        Hold(KeyCode.S, 2);
        // Place serves as the way gone from the origin, which holds because the check above keeps
        // the turn within half a metre of it.
        Assert.InRange(Vector3.Dot(Place, ahead), -12, -.8f);
        Assert.True(Vector3.Dot(ahead, mount.Transform.Forward) > .98f);
    }

    [Fact]
    public void A_harvestman_walks_up_a_wall_along_the_ceiling_above_it_and_leaps_off()
    {
        // The face of the wall is at z = 11 and its top at 10, where the ceiling begins. That slab
        // reaches from 10 to 11 in height, hence about 10 for hanging below it and 11 for standing
        // on top.
        Add(new("Wall") { Position = new(0, 5, 12), Parts = [new BoxCollider { Size = new(12, 10, 2) }] });
        Add(new("Ceiling") { Position = new(0, 10.5f, 8), Parts = [new BoxCollider { Size = new(12, 1, 10) }] });
        GetOn(Mount.Harvestman);
        Devices.Press(KeyCode.W);
        // W stays down through all three waits. The up direction tells the surface: towards -Z on
        // the wall, down below the ceiling, up again on its top.
        RunUntil(() => mount.Transform.Up.Z < -.9f, 8);
        RunUntil(() => mount.Transform.Up.Y < -.9f, 8);
        Assert.InRange(Place.Y, 9.5f, 10.1f);
        Assert.True(who.driving && who.Transform.Up.Y < -.8f);
        // on the way back towards the edge, and over it
        RunUntil(() => mount.Transform.Up.Y > .9f, 14);
        Assert.InRange(Place.Y, 10.9f, 11.1f);

        Devices.Release(KeyCode.W);
        Run(1);
        var rests = Place;
        Run(1);
        // Once W is released it must not creep: 2 cm in a second is the most.
        Assert.InRange(Vector3.Distance(rests, Place), 0, .02f);
        Hold(KeyCode.Space, .2f);
        Run(.2f);
        // More than .8 m above the top at 11, and two seconds later it has to be back on it.
        Assert.True(Place.Y > 11.8f);
        Run(2);
        Assert.InRange(Place.Y, 10.9f, 11.1f);
    }

    [Fact]
    public void A_hound_swims_with_its_rider_above_the_water()
    {
        // Without waves the water level is constant, so the same narrow range can be checked while
        // it swims and again after three seconds without keys.
        Add(new("Lake") { Position = new(0, 3, 60), Parts = [new Water { Size = new(40, 3, 100), WaveHeight = 0 }] });
        GetOn(Mount.Moorhound);
        Hold(KeyCode.W, 8);
        Assert.InRange(Place.Y, 1.85f, 2.1f);
        Run(3);
        Assert.True(who.driving);
        Assert.InRange(Place.Y, 1.85f, 2.1f);
    }

    /// <summary>
    /// The tests turn the name back into a kind, and whatever isn't the hound's name becomes the
    /// harvestman; a third mount would need more than an entry here.
    /// </summary>
    public static TheoryData<string> Both => [Mount.Moorhound.Name, Mount.Harvestman.Name];

    [Theory, MemberData(nameof(Both))]
    public void A_mount_that_dies_under_its_rider_falls_limp_throws_him_and_gets_up_later(string name)
    {
        GetOn(name == Mount.Moorhound.Name ? Mount.Moorhound : Mount.Harvestman);
        Devices.Press(KeyCode.W);
        Devices.Press(KeyCode.LeftShift);
        Run(2);
        // Enough to destroy it at once, at full speed and with the keys still down.
        Hub.damageVehicle(1000);
        Devices.Release(KeyCode.W);
        Devices.Release(KeyCode.LeftShift);
        Run(1.5f);
        Assert.False(who.driving);
        // The mount lies limp, yet the rider who was thrown is alive.
        Assert.Equal((true, false), (mount.Get<ragdollActivator>().isRagdollActive(), who.Get<health>().dead));
        Run(3);
        Assert.InRange(mount.Get<ragdollActivator>().getRootMotion().Position.Y, 0, 1.1f);
        RunUntil(() => !Hub.destroyed, 20);
        Run(3);
        // In the mount's own space, because it may have got up somewhere else and facing another
        // way.
        who.Transform.Position = mount.Transform.ToWorldPoint(new(-1.4f, 0, 0));
        Run(1);
        Tap(KeyCode.E);
        RunUntil(() => who.driving, 8);
        Run(1);
        var from = Place;
        Hold(KeyCode.W, 2);
        Assert.True(Vector3.Distance(from, Place) > 3);
    }

    [Theory, MemberData(nameof(Both))]
    public void It_bites_whoever_stands_before_it_and_not_its_rider(string name)
    {
        GetOn(name == Mount.Moorhound.Name ? Mount.Moorhound : Mount.Harvestman);
        // A metre and a half in front of the mount, which stands near the origin and looks along
        // Z.
        var victim = Add(StandIn.Make(Survivor.Creature, new(0, 0, 1.5f)));
        Run(.5f);
        float before = victim.Get<health>().healthAmount, own = who.Get<health>().healthAmount;
        Tap(KeyCode.Mouse0);
        Run(1);
        Assert.True(victim.Get<health>().healthAmount < before - 20);
        // Compared exactly: the bite may not cost the rider anything.
        Assert.Equal(own, who.Get<health>().healthAmount);
    }

    [Theory, MemberData(nameof(Both))]
    public void It_comes_when_its_rider_whistles_as_far_as_it_hears_him(string name)
    {
        GetOn(name == Mount.Moorhound.Name ? Mount.Moorhound : Mount.Harvestman);
        Tap(KeyCode.E);
        // Driving may end before the movement of getting off does, so both are waited for.
        RunUntil(() => !who.driving && !who.actionActive, 8);
        Run(1.2f);
        // Each distance counts from where the mount stands by then, so the cases build on one
        // another. From 15 and 60 m it must come close; a most of 0 marks the case in which he is
        // too far off to be heard and the distance stays near 140.
        foreach (var (away, most) in new[] { (15f, 4f), (60, 6), (-140, 0) })
        {
            who.Transform.Position = new(0, 0, Place.Z + away);
            Run(.2f);
            Tap(KeyCode.RightAlt);
            Run(9);
            float left = Vector3.Distance(who.Transform.Position, Place);
            if (most > 0) Assert.InRange(left, 1, most);
            else Assert.InRange(left, 130, 150);
        }

        who.Transform.Position = Place + new Vector3(0, 0, 15);
        // A whistle within hearing must not assign a mount that is destroyed.
        Hub.damageVehicle(1000);
        Run(.2f);
        Tap(KeyCode.RightAlt);
        Assert.False(who.Get<AIMountManager>().currentMountAssigned);
    }

    [Fact]
    public void A_hound_goes_round_a_fence_to_whoever_whistles_and_then_grazes_there_until_somebody_comes_near()
    {
        // It reaches from -7 to 7 across the straight line between the mount and the rider at z =
        // 12, so the hound has to go round an end.
        Add(new("Fence") { Position = new(0, 1, 6), Parts = [new BoxCollider { Size = new(14, 2, .4f) }] });
        GetOn(Mount.Moorhound);
        Tap(KeyCode.E);
        RunUntil(() => !who.driving && !who.actionActive, 8);
        who.Transform.Position = new(0, 0, 12);
        Run(1.2f);
        Tap(KeyCode.RightAlt);
        RunUntil(() => Vector3.Distance(who.Transform.Position, Place) < 3, 14);
        Run(2);

        // Sixteen metres away he no longer counts as near, and the lowered head shows that it
        // grazes.
        who.Transform.Position = Place + new Vector3(0, 0, 16);
        Run(3);
        var (head, left) = (mount.Transform.FindBelow("Head"), Place);
        Assert.True(head.Position.Y < 1);
        float strayed = 0;
        for (int i = 0; i < 60; i++)
        {
            Run(1);
            // Sampled once a second for a minute: it must wander at least a metre but stay within
            // 7 of where it began.
            strayed = MathF.Max(strayed, Vector3.Distance(left, Place));
        }
        Assert.InRange(strayed, 1, 7);
        who.Transform.Position = Place + mount.Transform.Right * 2.5f;
        Run(2);
        left = Place;
        // With him 2.5 m beside it the head comes up, and for the next four seconds it stands
        // still.
        Assert.True(head.Position.Y > 1.4f);
        Run(4);
        Assert.InRange(Vector3.Distance(left, Place), 0, .1f);
    }

    [Fact]
    public void One_gets_onto_it_on_a_wall_and_off_below_a_ceiling_and_it_falls_from_there_when_it_dies()
    {
        Add(new("Wall") { Position = new(0, 5, 12), Parts = [new BoxCollider { Size = new(12, 10, 2) }] });
        // The underside is at a height of 5, so getting off below it means a fall of several
        // metres that he has to survive.
        Add(new("Ceiling") { Position = new(0, 5.5f, 7), Parts = [new BoxCollider { Size = new(12, 1, 12) }] });
        GetOn(Mount.Harvestman);
        Devices.Press(KeyCode.W);
        RunUntil(() => mount.Transform.Up.Z < -.95f, 9);
        Devices.Release(KeyCode.W);
        Run(.5f);
        Tap(KeyCode.E);
        RunUntil(() => !who.driving, 4);
        Run(2);
        // He stands upright on the ground while the mount keeps its place up on the wall.
        Assert.True(who.playerOnGround && who.Transform.Up.Y > .99f && Place.Y > .5f);
        Tap(KeyCode.E);
        RunUntil(() => who.driving, 4);

        Devices.Press(KeyCode.W);
        RunUntil(() => mount.Transform.Up.Y < -.95f, 9);
        Devices.Release(KeyCode.W);
        Run(.5f);
        Tap(KeyCode.E);
        RunUntil(() => !who.driving, 4);
        Run(4);
        Assert.True(!who.isDead && who.Transform.Up.Y > .99f && who.Transform.Position.Y < .1f);
        Hub.damageVehicle(1000);
        Run(3);
        Assert.InRange(mount.Get<ragdollActivator>().getRootMotion().Position.Y, 0, 1.2f);
        RunUntil(() => !Hub.destroyed, 20);
        Run(1);
        Assert.True(mount.Transform.Up.Y > .99f);
        // It gets up on the ground where it fell and not where it hung.
        Assert.InRange(Place.Y, -.1f, .1f);
    }
}
