/*
 * Puts a player character into vehicles and mounts and gets him out again in a simulated scene,
 * then checks where he is and what has stayed changed on him. Begin comes first in each test: it
 * fills car, player and character, which the short properties and GetIn read. GetIn seats him
 * through the seat system; a test then disturbs the ride, lets him out and waits with RunUntil.
 * Tests that want him "as before" take two Portraits of the player before the ride and one after
 * it, and Portrait.Against lists what differs.
 */
using System.Collections;
using System.Reflection;

namespace HollowHunt.Tests;

public class RidingTests : SceneTest
{
    /// <summary>
    /// Null until Begin has run. The player is the root that Portrait walks through; character is
    /// the object below it that carries the playerController and is the one moved about.
    /// </summary>
    SceneObject car, player, character;

    /// <summary>
    /// These are looked up anew at each use, so they work only while car and character still exist.
    /// </summary>
    vehicleHUDManager Hub => car.Get<vehicleHUDManager>();
    IKDrivingSystem Seats => Hub.IKDrivingManager;
    playerController Who => character.Get<playerController>();
    usingDevicesSystem Hands => character.Get<usingDevicesSystem>();

    /// <summary>
    /// Builds the scene in a fixed order and leaves the character standing at (-9, 0, 0), clear of
    /// the car at the origin. Without a maker the car is an Estate. Tests that compare Portraits
    /// put him back on this same spot, or his place would count as a change.
    /// </summary>
    void Begin(bool fromBehind, Func<SceneObject> make = null)
    {
        car = (make ?? Estate.Make)();
        // The box is 1 m high and its middle lies at -0.5, so its upper face is at height 0, and
        // the car is set down 0.1 m above it.
        Add(new("ground") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(600, 1, 600) }] });
        Add(Controls.Manager(Capability.All));
        car.Transform.Position = new(0, .1f, 0);
        Add(car);
        player = PlayerTemplate.Make(fromBehind: fromBehind, capabilities: Capability.All);
        character = player.GetBelow<playerController>().SceneObject;
        player.Transform.Position = new(-9, 0, 0);
        Add(player);
        Run(1);
        // he has seen the car before
        character.Transform.Position = new(-1.6f, 0, 0);
        Run(.5f);
        // Back to the starting spot, with three seconds to settle before a test begins.
        character.Transform.Position = new(-9, 0, 0);
        Run(3);
    }

    /// <summary>
    /// Seat 0 is the driver's and goes through another call than the rest. He is moved onto the
    /// seat beforehand, so the way to the door plays no part here. Who.driving is awaited for
    /// passengers too: it tells that he sits in a vehicle, not that he steers.
    /// </summary>
    void GetIn(int seat)
    {
        character.Transform.Position = Seats.IKVehiclePassengersList[seat].vehicleSeatInfo.seatTransform.Position;
        if (seat == 0) Seats.setDriverExternally(character);
        else Seats.setPassengerExternally(character);
        // The seat is given to him within the call itself, so it can be checked before any time
        // has run.
        Assert.Equal(seat, Seats.IKVehiclePassengersList.IndexOf(Seats.getIKVehiclePassengerInfo(character)));
        RunUntil(() => Who.driving, 6);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Everybody_sits_whatever_his_seat(bool fromBehind)
    {
        // All seats are tried in one scene, so getting out of one is a condition for getting into
        // the next.
        Begin(fromBehind);
        for (int seat = 0; seat < Seats.getVehicleSeatsAmount(); seat++)
        {
            GetIn(seat);
            Run(2);
            float high = Who.animator.GetBone(Bone.Head).Position.Y - Seats.IKVehiclePassengersList[seat].vehicleSeatInfo.seatTransform.Position.Y;
            Assert.True(high < 1.25f, $"the head is {high} m above seat {seat}");
            // With him seated, using the car as a device means getting out. He may take up to 22
            // seconds, as some vehicles and falls need long.
            Hands.useCurrentDevice(car);
            RunUntil(() => !Who.driving, 22);
            Run(1);
        }
    }

    [Fact]
    public void Whoever_wants_to_get_out_of_what_creeps_on_doesnt_wait_for_long()
    {
        Begin(fromBehind: true);
        GetIn(0);
        Run(1);
        Hands.useCurrentDevice(car);
        // The condition sets the speed anew each time it is asked, so the car goes on at walking
        // pace and can't come to rest. He has to be out within 7 seconds all the same, and not
        // only once it stands.
        RunUntil(() =>
        {
            Hub.mainRigidbody.Velocity = car.Transform.Forward;
            return !Who.driving;
        }, 7);
    }

    /// <summary>
    /// The spear must leave his hands for the ride without being lost. Whether it comes back
    /// afterwards depends on drawMeleeWeaponIfCarryingPreviously alone.
    /// </summary>
    [Theory, InlineData(true), InlineData(false)]
    public void A_blade_is_put_away_for_the_ride(bool drawsAgain)
    {
        Begin(fromBehind: true);
        Seats.drawMeleeWeaponIfCarryingPreviously = drawsAgain;
        var (carries, fights) = (character.Get<meleeWeaponsGrabbedManager>(), character.Get<grabbedObjectMeleeAttackSystem>());
        character.Get<playerStatesManager>().setPlayerModeByName("Melee Weapons");
        carries.checkMeleeWeaponToUse(MeleeArms.Spear.Thing.Name, false);
        Run(2);
        // Makes sure that he really holds the spear, with the left hand within 2 cm of its mark,
        // since otherwise its absence in the car would prove nothing.
        Assert.Equal((true, Holds.LongBlade), (fights.carryingObject, Who.playerStatusID));
        Assert.InRange(Vector3.Distance(Who.animator.GetBone(Bone.LeftHand).Position,
            character.Transform.FindBelow("Held with both hands").Find("Left hand").Position), 0, .02f);

        GetIn(0);
        Run(1);
        // Nothing in his hands and status 0, yet the spear is still in the list of what he
        // carries: it is put away, not dropped.
        Assert.Equal((false, 0, true), (fights.carryingObject, Who.playerStatusID, carries.isWeaponInGrabbedInfoList(MeleeArms.Spear.Thing.Name)));
        Hands.useCurrentDevice(car);
        RunUntil(() => !Who.driving, 22);
        Run(3);
        // With drawsAgain this expects (true, Holds.LongBlade), without it (false, 0).
        Assert.Equal((drawsAgain, drawsAgain ? Holds.LongBlade : 0), (fights.carryingObject, Who.playerStatusID));
    }

    /// <summary>
    /// Each vehicle goes through four incidents on each of its seats, so one with two seats makes
    /// eight rides. They share one scene and one earlier Portrait, so whatever a ride leaves behind
    /// shows up at the latest in the next comparison.
    /// </summary>
    [Theory]
    [InlineData("Estate", false)]
    [InlineData("Estate", true)]
    [InlineData("Cricket", false)]
    [InlineData("Cricket", true)]
    [InlineData("Motorbike", false)]
    [InlineData("Motorbike", true)]
    [InlineData("Sphere", false)]
    [InlineData("Sphere", true)]
    [InlineData("Biplane", false)]
    [InlineData("Biplane", true)]
    [InlineData("Dart", false)]
    [InlineData("Dart", true)]
    [InlineData("Dragonfly", false)]
    [InlineData("Dragonfly", true)]
    [InlineData("Gun Turret", false)]
    [InlineData("Gun Turret", true)]
    [InlineData("Boat", false)]
    [InlineData("Boat", true)]
    [InlineData("Hovercraft", false)]
    [InlineData("Hovercraft", true)]
    [InlineData("Hoverboard", false)]
    [InlineData("Hoverboard", true)]
    [InlineData("Moorhound", true)]
    [InlineData("Harvestman", false)]
    public void Whoever_was_in_a_vehicle_is_afterwards_as_he_was_before(string vehicle, bool fromBehind)
    {
        Begin(fromBehind, () => Vehicles.Make(vehicle));
        var body = Hub.mainRigidbody;
        // whoever has been hurt and fallen once is no longer quite the same, vehicle or not
        applyDamage.Hurt(character, new(5, Vector3.UnitX, character.Transform.Position) { IsConstant = true, SearchesWeakSpot = false });
        character.Get<ragdollActivator>().pushCharacterWithoutForce();
        RiseAgain();
        // Two Portraits 2.3 seconds apart, with nothing done between them, show which values
        // change by themselves. Against leaves those out later.
        Portrait first = new(player);
        Run(2.3f);
        Portrait before = new(player);
        // The damage is a share of the health that is left, so it asks for 80 of 100 on the first
        // seat and for 16 of the remaining 20 on the next. Speed and pose are put right after each
        // ride but the damage isn't, so an incident placed after "burning" would start with a
        // damaged vehicle.
        foreach (var (name, happens) in new (string, Action)[]
        {
            ("at rest", () => { }),
            ("at speed", () => body.Velocity = body.Rotation.Forward * 14),
            ("upside down", () => (body.Position, body.Rotation) = (body.Position + new Vector3(0, 2, 0), Quaternion.Euler(0, 0, 175))),
            ("burning", () => Hub.damageVehicle(Hub.healthAmount * .8f)),
        })
            for (int seat = 0; seat < Seats.getVehicleSeatsAmount(); seat++)
            {
                GetIn(seat);
                Run(.5f);
                Assert.True(Who.driving);
                // He has to be carried along with the seat, not merely be marked as driving.
                Assert.InRange(Vector3.Distance(character.Transform.Position, Seats.IKVehiclePassengersList[seat].vehicleSeatInfo.seatTransform.Position),
                    0, .01f);
                happens();
                Run(.4f);
                Hands.useCurrentDevice(car);
                RunUntil(() => !Who.driving, 22);
                (body.Velocity, body.AngularVelocity) = (default, default);
                // Stopped, upright and back in its place, the vehicle offers the next seat the
                // same start as the first.
                body.Rotation = Quaternion.Identity;
                body.Position = new(0, .1f, 0);
                // He may have been thrown down on leaving, so he has to be on his feet and healed
                // before he is compared.
                RiseAgain();
                character.Transform.Position = new(-9, 0, 0);
                // he goes on looking where he looked in the car
                var eyes = Who.getPlayerCameraManager();
                eyes.lookAngle = default;
                eyes.Transform.Rotation = Quaternion.Identity;
                character.Transform.Rotation = Quaternion.Identity;
                Run(3);
                // The incident and the seat go into the message, since one run of the test covers
                // many of them.
                string changed = new Portrait(player).Against(before, first, $"{name}, seat {seat}");
                if (changed != "") Assert.Fail(changed);
            }

        // Serves both before the first Portrait and after each ride, so that he is compared in the
        // same state: standing, healed, looking straight ahead and on his starting spot.
        void RiseAgain()
        {
            // A fall needs a moment to begin. Asked at once, he could still count as able to move,
            // and the wait below would end too early.
            Run(.1f);
            RunUntil(() => Who.canRagdollMove, 22);
            Run(3);
            var life = character.Get<health>();
            life.getHealth(life.maxHealthAmount);
            var eyes = Who.getPlayerCameraManager();
            eyes.lookAngle = default;
            eyes.Transform.Rotation = Quaternion.Identity;
            character.Transform.Rotation = Quaternion.Identity;
            character.Transform.Position = new(-9, 0, 0);
            Run(1);
        }
    }

    [Fact]
    public void Whoever_jumps_out_of_a_fast_car_rolls_on_and_is_hurt()
    {
        Begin(true);
        GetIn(0);
        Run(1);
        // The speed is set directly on the body, and a tenth of a second passes before he jumps,
        // so that the car is truly under way.
        Hub.mainRigidbody.Velocity = new(0, 0, 14);
        Run(.1f);
        Hands.useCurrentDevice(car);
        RunUntil(() => !Who.driving, 2);
        var from = character.Transform.Position;
        Assert.True(character.Get<ragdollActivator>().isRagdollActive());
        // Unhurt he has 100, so the jump must cost him between 10 and 40: it has to hurt but not
        // kill.
        Assert.InRange(character.Get<health>().healthAmount, 60, 90);
        // Measured along the car's own length, he must come out beside it. At 14 m/s an exit spot
        // that lagged by a quarter of a second would already lie 3.5 m behind.
        Assert.InRange(MathF.Abs(car.Transform.ToLocalPoint(from).Z), 0, 1.5f);
        Run(1);
        Assert.True(character.Transform.Position.Z > from.Z + 4);
        // One second has passed since he came out, so he may lie for about four in all. The longer
        // limit of the wait lets the check below report the time.
        float lay = Time.Now;
        RunUntil(() => Who.canMove && !character.Get<ragdollActivator>().isRagdollActive(), 9);
        Assert.InRange(Time.Now - lay, 0, 3);
    }

    [Fact]
    public void An_engine_without_fuel_runs_again_once_he_has_rolled_over_a_can()
    {
        Begin(fromBehind: true);
        // The can lies 25 m straight ahead, in the path of the push given further down.
        Add(PetrolCan.Lying(60)).Transform.Position = new(0, 0, 25);
        Joined.AddTank(Hub, 60);
        GetIn(0);
        Hub.fuelAmount = 1;
        var drive = Hub.mainVehicleController;
        // Full throttle is held by overriding the input, so the last unit of fuel is used up
        // without any key being pressed.
        drive.mainInputActionManager.overrideInputValues(new(0, 1), 0, 0, true);
        RunUntil(() => !drive.isTurnedOn, 3);
        // The engine must stay off for half a second more, although the throttle is still held.
        Run(.5f);
        Assert.False(drive.isTurnedOn);
        // A car without an engine can't reach the can, so it is pushed and rolls there.
        Hub.mainRigidbody.Velocity = new(0, 0, 10);
        RunUntil(() => drive.isTurnedOn, 6);
        // The tank was empty, so a level of 55 to 60 can only come from the can, less what has
        // been burnt since.
        Assert.InRange(Hub.fuelAmount, 55, 60);
    }

    [Fact]
    public void A_pilot_fires_himself_out_and_the_plane_blows_up_without_him()
    {
        Begin(fromBehind: true, Dart.Make);
        GetIn(0);
        Run(.5f);
        // This key fires the seat. A second later he must be out and more than 2 m up.
        Tap(KeyCode.K);
        Run(1);
        Assert.False(Who.driving);
        Assert.True(character.Transform.Position.Y > 2);
        // he has time to get away from it
        Run(5);
        // Six seconds after the shot the plane is still whole and he is alive. It then has six
        // more to blow up.
        Assert.False(Hub.destroyed || Who.isDead);
        RunUntil(() => Hub.destroyed, 6);
    }

    /// <summary>
    /// The same jump that makes him roll on the ground has to lead straight into the falling state
    /// when there is nothing beneath him.
    /// </summary>
    [Fact]
    public void Whoever_jumps_out_high_up_falls_from_the_first_moment()
    {
        Begin(true);
        GetIn(0);
        Hub.mainRigidbody.Position = new(0, 80, 0);
        Hub.mainRigidbody.Velocity = new(0, 0, 14);
        Run(.1f);
        Hands.useCurrentDevice(car);
        RunUntil(() => !Who.driving, 2);
        Run(.35f);
        Assert.True(Who.animator.CurrentState().Is("Airborne"));
    }

    [Fact]
    public void Whoever_leaves_a_climbing_plane_flies_on_unhurt_until_he_comes_down()
    {
        Begin(true, Dart.Make);
        GetIn(0);
        Hub.mainRigidbody.Position = new(0, 80, 0);
        // The nose points up by 50 degrees and the velocity fits it: 30 up and 25 forward also
        // give an angle of about 50 degrees.
        Hub.mainRigidbody.Rotation = Quaternion.Euler(-50, 0, 0);
        Hub.mainRigidbody.Velocity = new(0, 30, 25);
        Run(.1f);
        Hands.useCurrentDevice(car);
        RunUntil(() => !Who.driving, 2);
        Run(3);
        Assert.Equal(100, character.Get<health>().healthAmount);
        // He must keep the plane's velocity. From 80 m, ordinary gravity and no drag would bring
        // him in 3 seconds to about 80 + 90 - 44 = 126 m and 75 m forward. Had he lost it he would
        // be at about 36 m and not forward at all, so the bounds tell the two apart.
        Assert.True(character.Transform.Position is { Y: > 90, Z: > 40 }, $"he is at {character.Transform.Position}");
    }

    /// <summary>
    /// Each case names a way for the ride to end, and the vehicle is an Estate unless one is given.
    /// The name also steers the test: whatever starts with "killed" has him die and be revived once
    /// before the first Portrait.
    /// </summary>
    [Theory]
    [InlineData("thrown out")]
    [InlineData("vehicle destroyed around him")]
    [InlineData("vehicle taken away")]
    [InlineData("vehicle put away")]
    [InlineData("menu open")]
    [InlineData("killed")]
    [InlineData("killed with the vehicle")]
    [InlineData("vehicle destroyed around him", "Boat")]
    [InlineData("vehicle destroyed around him", "Hovercraft")]
    [InlineData("vehicle destroyed around him", "Hoverboard")]
    [InlineData("killed", "Hoverboard")]
    [InlineData("killed", "Moorhound")]
    [InlineData("vehicle destroyed around him", "Moorhound")]
    [InlineData("vehicle taken away", "Harvestman")]
    [InlineData("vehicle taken away", "Hovercraft")]
    public void However_he_leaves_it_he_can_walk_on_as_before(string end, string vehicle = "Estate")
    {
        Begin(true, () => Vehicles.Make(vehicle));
        var (life, hub) = (character.Get<health>(), Hub);
        if (end.StartsWith("killed"))
        {
            // whoever has died once is no longer quite the same, vehicle or not
            life.killCharacter();
            Revive();
        }
        Portrait first = new(player);
        Run(2.3f);
        Portrait before = new(player);
        GetIn(0);
        Run(1);
        // Decides whether the destruction of the vehicle throws him out alive or takes him with
        // it. The two cases share the call to destroyVehicle and differ only here.
        Seats.ejectPlayerWhenDestroyed = end != "killed with the vehicle";
        switch (end)
        {
            case "thrown out":
                hub.ejectFromVehicle();
                break;
            case "vehicle destroyed around him" or "killed with the vehicle":
                hub.destroyVehicle();
                break;
            case "vehicle taken away":
                // The vehicle vanishes with him in it, and he must neither vanish with it nor stay
                // attached to it.
                car.Destroy();
                break;
            case "vehicle put away":
                car.Active = false;
                break;
            case "menu open":
                // An open menu must not keep him in his seat: getting out is asked for while it
                // still shows.
                Seats.openOrCloseControlsMenu(true);
                Run(.2f);
                Assert.True(Who.playerMenuActive);
                Hands.useCurrentDevice(car);
                break;
            case "killed":
                life.killCharacter();
                break;
        }
        Run(1);
        RunUntil(() => !Who.driving, 22);
        // Back below his own root, not left hanging on the vehicle, and dead only in the cases
        // that kill him.
        Assert.Equal(player, character.Transform.Parent.SceneObject);
        Assert.Equal(end.StartsWith("killed"), life.dead);
        if (life.dead) Revive();
        var eyes = Who.getPlayerCameraManager();
        // A destroyed object compares equal to null, so this is passed over when the vehicle has
        // already been taken away.
        if (car != null) car.Destroy();
        character.Transform.Position = new(-9, 0, 0);
        eyes.lookAngle = default;
        eyes.Transform.Rotation = Quaternion.Identity;
        character.Transform.Rotation = Quaternion.Identity;
        Run(5);
        string changed = new Portrait(player).Against(before, first, end);
        if (changed != "") Assert.Fail(changed);

        // He needs time to fall before getUp and time to rise after it. Then he goes back to the
        // starting spot, so that both Portraits are taken there.
        void Revive()
        {
            Run(3);
            character.Get<ragdollActivator>().getUp();
            Run(9);
            character.Transform.Position = new(-9, 0, 0);
            Run(1);
        }
    }

    /// <summary>
    /// One mount, built by hand, is ridden three times and left in a different way each time. The
    /// third ride ends in death and so comes after the comparison.
    /// </summary>
    [Fact]
    public void A_mount_carries_its_rider_until_he_gets_off_is_thrown_or_dies()
    {
        Begin(true);
        SceneObject back = new("Back") { Position = new(0, .9f, 0) }, left = new("Left") { Position = new(-1.2f, 0, 0) },
            right = new("Right") { Position = new(1.2f, 0, 0) };
        QorvelSimpleRiderSystem saddle = new() { passengerParent = back.Transform, obstacleLayer = GameLayers.Ground };
        saddle.IKRiderInfo.vehicleSeatInfo = new()
        {
            seatTransform = back.Transform, isDriverSeat = true, leftGetOffPosition = left.Transform, rightGetOffPosition = right.Transform
        };
        // The back and the two spots for getting off are parts of the mount, so their positions
        // count from it and move with it.
        var mount = saddle.vehicleGameObject = Add(new("Mount") { Position = new(-9, 0, 8), Parts = [saddle, back, left, right] });
        Portrait first = new(player);
        Run(2.3f);
        Portrait before = new(player);

        saddle.setCurrentPassenger(character);
        saddle.setRiderState(true);
        Run(.2f);
        // Moved 3 m, the mount stands at (-6, 0, 8). The rider must then be at (-6, 0.9, 8), and
        // later get off at (-7.2, 0, 8) on the left.
        mount.Transform.Position += new Vector3(3, 0, 0);
        Run(.1f);
        Assert.True(Who.driving && saddle.isBeingDriven && applyDamage.getVehicleDriver(mount) == character);
        Assert.InRange(Vector3.Distance(character.Transform.Position, back.Transform.Position), 0, .01f);
        saddle.inputGetOffFromVehicle();
        Run(.2f);
        Assert.InRange(Vector3.Distance(character.Transform.Position, left.Transform.Position), 0, .1f);

        // The passenger isn't set again: the saddle still knows him from the first ride.
        saddle.setRiderState(true);
        Run(.2f);
        saddle.ejectCharacterFromVehicle();
        // A single frame is enough: the throw has to lift him above 3 m at once.
        RunFrame();
        Assert.True(character.Transform.Position.Y > 3 && !saddle.isBeingDriven);
        Run(2);
        character.Transform.Position = new(-9, 0, 0);
        var eyes = Who.getPlayerCameraManager();
        eyes.lookAngle = default;
        eyes.Transform.Rotation = Quaternion.Identity;
        character.Transform.Rotation = Quaternion.Identity;
        Run(3);
        string changed = new Portrait(player).Against(before, first, "after the ride");
        if (changed != "") Assert.Fail(changed);

        saddle.setRiderState(true);
        Run(.2f);
        saddle.killCharacterOnVehicle();
        Run(.2f);
        Assert.True(character.Get<health>().dead && !saddle.isBeingDriven && character.Transform.Parent == player.Transform);
    }

    /// <summary>
    /// The number is how long he has been on his way when he falls or dies. The case at one second
    /// falls further along the way in.
    /// </summary>
    [Theory, InlineData(.1f, true), InlineData(.1f, false), InlineData(1, false)]
    public void Who_falls_on_his_way_into_a_car_gets_up_beside_it_and_can_take_another(float after, bool dies)
    {
        Begin(true);
        character.Transform.Position = new(-2.5f, 0, -2);
        Seats.setDriverExternally(character);
        Run(after);
        // He must not be seated yet, or the fall would no longer happen on the way in.
        Assert.False(Who.driving);
        var limbs = character.Get<ragdollActivator>();
        if (dies) character.Get<health>().killCharacter();
        else limbs.damageToFall();
        Run(3);
        // A dead man has to be told to get up, while one who has merely fallen rises by himself.
        if (dies) limbs.getUp();
        RunUntil(() => Who.IsOnHisFeet && !limbs.isRagdollActive() && Who.canMove, 9);
        Run(2);
        Assert.False(Who.driving || Who.usingDevice);

        // Taking a second vehicle shows that nothing of the broken-off entry still holds him.
        var kart = Kart.Make();
        kart.Transform.Position = new(-9, .1f, 0);
        Add(kart);
        Run(.3f);
        character.Transform.Position = new(-11, 0, 0);
        kart.Get<vehicleHUDManager>().IKDrivingManager.setDriverExternally(character);
        RunUntil(() => Who.currentVehicle == kart, 8);
    }

    /// <summary>
    /// One key walks him away, the other is the key that began the entry, pressed again.
    /// </summary>
    [Theory, InlineData(KeyCode.S), InlineData(KeyCode.E)]
    public void Whoever_changes_his_mind_on_the_way_into_a_car_stays_outside(KeyCode key)
    {
        Begin(fromBehind: true);
        character.Transform.Position = new(1.7f, 0, 2.2f);
        Run(.5f);
        Tap(KeyCode.E);
        Run(.25f);
        // He must really be walking to the door at this moment, or there would be nothing to break
        // off.
        Assert.True(Who.Get<Body>().Velocity.Length() > 1);
        Devices.Press(key);
        Run(.2f);
        Devices.Release(key);
        Run(1);
        // He has had a second to come to a stop. If he set off for the car again in the two
        // seconds that follow, he would be further than 5 cm from here.
        var here = character.Transform.Position;
        Run(2);
        Assert.False(Who.driving);
        Assert.InRange(Vector3.Distance(character.Transform.Position, here), 0, .05f);
    }

    /// <summary>
    /// The second press comes early or late in the movement at the door. In both cases he has to
    /// end up on the left outside, with his feet on the ground.
    /// </summary>
    [Theory, InlineData(.4f), InlineData(.9f)]
    public void Whoever_changes_his_mind_at_the_door_stands_beside_the_car(float after)
    {
        Begin(fromBehind: true);
        character.Transform.Position = new(-1.6f, 0, 0);
        Run(.5f);
        Tap(KeyCode.E);
        Run(after);
        Tap(KeyCode.E);
        Run(1);
        Assert.False(Who.driving);
        Assert.True(Who.animator.CurrentState(0).Is("Grounded"));
        Assert.True(character.Transform.Position is { X: < -.9f, Y: < .1f }, $"he is at {character.Transform.Position}");
    }

    /// <summary>
    /// The cases are: climbing in while the car races off, climbing in while it is moved 8 m away,
    /// and climbing out while it races off. A speed or distance of zero leaves that disturbance
    /// out.
    /// </summary>
    [Theory, InlineData(true, 45, 0), InlineData(true, 0, 8), InlineData(false, 45, 0)]
    public void Whoever_climbs_when_the_car_races_off_or_is_taken_away_is_left_behind_and_can_take_it_again(bool getsIn, float speed, float away)
    {
        Begin(fromBehind: true);
        if (!getsIn) GetIn(0);
        else character.Transform.Position = new(-1.6f, 0, 0);
        Run(1);
        Tap(KeyCode.E);
        // Waits for the middle of the climb. On the way in he is recognised by hanging below the
        // car already, on the way out by the action for getting off.
        RunUntil(() => getsIn ? character.Transform.IsBelow(car.Transform) : Who.actionToGetOffFromVehicleActive, 3);
        car.Transform.Position += new Vector3(0, 0, away);
        Hub.mainRigidbody.Velocity = new(0, 0, speed);
        // At 45 m/s this takes the car about 9 m away, much like the case that moves it by 8.
        Run(.2f);
        Hub.mainRigidbody.Velocity = default;
        Run(1);
        // whoever was half out of it has fallen
        RunUntil(() => Who.IsOnHisFeet, 6);
        Assert.False(Who.driving || Who.actionActive || character.Transform.IsBelow(car.Transform));
        // An entry left in this list would mean that the car still counts him as a passenger.
        Assert.Empty(Seats.passengerGameObjectList);

        // The car may be many metres away by now, so it goes back before he tries the same door
        // again, facing it from the left.
        car.Transform.SetPose(new(0, .1f, 0), Quaternion.Identity);
        Play("at -1.6 0 0 90\nwait .5\nkey E");
        RunUntil(() => Who.driving, 6);
    }

    /// <summary>
    /// He runs at the car from 4 m behind it for three seconds and may shift it by no more than a
    /// metre.
    /// </summary>
    [Fact]
    public void Nobody_runs_a_parked_car_away_before_him()
    {
        Begin(fromBehind: true);
        character.Transform.SetPose(new(0, 0, -4), Quaternion.Identity);
        Run(.5f);
        var parked = car.Transform.Position;
        Devices.Press(KeyCode.W);
        Devices.Press(KeyCode.LeftShift);
        Run(3);
        Devices.Release(KeyCode.W);
        Devices.Release(KeyCode.LeftShift);
        Assert.InRange(Vector3.Distance(car.Transform.Position, parked), 0, 1);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void From_either_side_of_a_car_he_is_at_its_wheel_within_two_seconds(bool fromBehind)
    {
        Begin(fromBehind);
        foreach (int side in (int[])[-1, 1])
        {
            // For side -1 this gives "at -2 0 0 90" and for side 1 "at 2 0 0 -90", so he faces the
            // car both times.
            Play($"at {side * 2} 0 0 {side * -90}\nwait .5");
            Tap(KeyCode.E);
            float began = Time.Now;
            RunUntil(() => Who.driving, 6);
            // Whichever door he takes, he must end up in seat 0 and not in the one nearest to him.
            Assert.Equal(0, Seats.IKVehiclePassengersList.IndexOf(Seats.getIKVehiclePassengerInfo(character)));
            Assert.InRange(Time.Now - began, 0, 2);
            Hands.useCurrentDevice(car);
            RunUntil(() => !Who.driving, 6);
            Run(1);
        }
    }

    /// <summary>
    /// The entry goes on while the page is open. Closing it in the car must not leave him held,
    /// which shows only when he is out and able to move again.
    /// </summary>
    [Fact]
    public void A_page_that_was_opened_on_the_way_into_a_car_lets_go_of_him_there()
    {
        Begin(true);
        character.Transform.Position = new(-2.5f, 0, 0);
        Seats.setDriverExternally(character);
        Run(.2f);
        Tap(KeyCode.F11);
        Assert.True(Who.playerMenuActive);
        RunUntil(() => Who.driving, 8);
        Tap(KeyCode.F11);
        Assert.False(Who.playerMenuActive);
        Hands.useCurrentDevice(car);
        RunUntil(() => !Who.driving, 8);
        RunUntil(() => Who.canMove, 3);
    }

    /// <summary>
    /// The desk holds the rider system and the ball is what he steers. His own body stays where it
    /// stood, so he must get it back even if the ball is gone.
    /// </summary>
    [Theory, InlineData("he gets off"), InlineData("it is gone"), InlineData("he dies")]
    public void Who_rides_something_by_becoming_it_is_himself_again_when(string end)
    {
        Begin(true);
        objectToOverrideSystem mark = new();
        var ball = Add(new("Ball") { Position = new(-9, .4f, 6), Parts = [mark, new Body { Mass = 8 }, new SphereCollider { Radius = .4f }] });
        QorvelSimpleRiderSystem core = new() { objectUseOverrideSystem = true, mainObjectToOverrideSystem = mark, vehicleOnlyForOnePlayer = false };
        var desk = core.vehicleGameObject = Add(new("Desk") { Position = new(-9, 0, 4), Parts = [core] });
        core.IKRiderInfo.vehicleSeatInfo = new() { seatTransform = desk.Transform, isDriverSeat = true };
        Portrait first = new(player);
        Run(2.3f);
        Portrait before = new(player);
        var place = character.Transform.Position;

        core.setCurrentPassenger(character);
        core.activateDevice();
        var control = character.Get<overrideElementControlSystem>();
        RunUntil(() => control.usingOverride, 5);
        Assert.True(core.isBeingDriven && Who.driving);
        Assert.InRange(Vector3.Distance(character.Transform.Position, place), 0, .02f);
        if (end == "he gets off") core.getOffFromVehicle();
        else if (end == "it is gone") ball.Destroy();
        else character.Get<health>().killCharacter();
        // Both have to be over: the ride, and the pause of his own components.
        RunUntil(() => !control.playerComponentsPaused && !Who.driving, 5);
        // A dead character can't match the Portrait of a living one, so that case ends here.
        if (end == "he dies") return;

        var eyes = Who.getPlayerCameraManager();
        eyes.lookAngle = default;
        eyes.Transform.Rotation = Quaternion.Identity;
        character.Transform.Rotation = Quaternion.Identity;
        Run(3);
        string changed = new Portrait(player).Against(before, first, end);
        if (changed != "") Assert.Fail(changed);
    }

    [Fact]
    public void Who_drives_from_afar_stays_where_he_is()
    {
        Begin(true);
        Portrait first = new(player);
        Run(2.3f);
        Portrait before = new(player);
        var place = character.Transform.Position;
        // With this state set, the call that otherwise seats him gives him the controls only. The
        // car must count as driven while he stays within 2 cm of his place.
        Seats.setCanBeDrivenRemotelyState(true);
        Seats.setDriverExternally(character);
        Run(1);
        Assert.True(Who.drivingRemotely && Hub.isBeingDriven && car.Get<carController>().driving);
        Assert.InRange(Vector3.Distance(character.Transform.Position, place), 0, .02f);

        Hands.useCurrentDevice(car);
        Run(1);
        Assert.False(Who.driving || Who.drivingRemotely || Hub.isBeingDriven);
        var eyes = Who.getPlayerCameraManager();
        (eyes.lookAngle, eyes.Transform.Rotation) = (default, Quaternion.Identity);
        Run(3);
        string changed = new Portrait(player).Against(before, first, "driven from afar");
        if (changed != "") Assert.Fail(changed);
    }

    [Fact]
    public void Nobody_is_left_behind_when_the_scene_ends_with_him_in_a_vehicle()
    {
        Begin(true);
        GetIn(0);
        Run(.5f);
        Scenes.BuildList.Add(new("Elsewhere", () => []));
        Scenes.Load("Elsewhere");
        // The new scene isn't there at once, so its name is awaited before anyone is looked for.
        RunUntil(() => Scenes.Current.Name == "Elsewhere");
        Run(.5f);
        // Inactive ones count too, since a character who was merely switched off would also have
        // been left behind.
        Assert.Empty(Scenes.FindAll<playerController>(inactiveToo: true));
        Assert.True(character == null);
    }

    /// <summary>All that can be told of an object and what hangs on it, so that nothing is forgotten.</summary>
    sealed class Portrait
    {
        /// <summary>What is only remembered of a fall, an action or a thing in reach, until the next one.</summary>
        static readonly string[] memories = ["lastStand", "limpHips", "limpHeading", "damagePos", "noAttackerFound", "deviceStringManager",
            "iconButtonCanBeShown", "restsUntil", "overriddenOnGroundUntil", "hasBegun", "struckFrom", "toldAt",
            "actionList", "eventsInUse", "currentObjectToGrabFound", "currentDeviceActionText", "currentOverrideControllerGameObject",
            "checkpointManagerChecked", "around", "landingSpeed", "next", "breathesOut", "shakes", "due", "lookedAlwaysAhead", "player", "looks",
            "done", "blowsPassUntil", "currentMountAssigned", "currentMountGameObject", "currentMountTransform", "mountPlayerController",
            "currentRemoteEventSystem"];

        /// <summary>
        /// The keys are built from the path below the root and the name of the value, so the same
        /// part is found again in another Portrait.
        /// </summary>
        readonly Dictionary<string, object> values = [];

        public Portrait(SceneObject of) => Note(of, "");

        /// <summary>What isn't as before, apart from what doesn't stay the same anyway.</summary>
        public string Against(Portrait before, Portrait first, string when)
        {
            List<string> changed = [];
            // Names from both sides are taken, so a part that has appeared or vanished counts as
            // well, with null on the side where it is missing.
            foreach (string name in values.Keys.Union(before.values.Keys))
            {
                object now = values.GetValueOrDefault(name), then = before.values.GetValueOrDefault(name);
                // A value is reported only if it differs now and was steady earlier. If a hand lay
                // at height 1.00 at first and at 1.15 before the ride, it moved by more than the
                // 0.1 allowed and isn't reported, wherever it is now.
                if (!Same(now, then) && Same(then, first.values.GetValueOrDefault(name))) changed.Add($"{name}: {then ?? "null"} -> {now ?? "null"}");
            }
            // An empty text means that nothing has changed, and the tests check for just that.
            return changed.Count == 0 ? "" : $"{when}\n{string.Join('\n', changed)}";
        }

        void Note(SceneObject part, string path)
        {
            // Written down ahead of the exits below, so a part that is otherwise passed over still
            // shows whether it was switched on or off.
            values[path + " active"] = part.Active;
            // nobody sees it, and it is filled anew before anybody does
            if (!part.Active && part.Get<Pane>() != null) return;
            // these go with him wherever he is
            if (part.Name is "Compass" or "Small map" or "Guide" or "Points for hooks" or "Reach of a power") return;

            values[path + " layer"] = part.Layer;
            values[path + " tag"] = part.Tag;
            // the light that a wall throws back lies wherever the lamp points
            if (path != "" && part.Name != "Thrown back") values[path + " place"] = part.Transform.LocalPosition;
            foreach (var component in part.GetAll<Component>())
            {
                if (component is Behaviour behaviour) values[$"{path} {component.GetType().Name}"] = behaviour.Enabled;
                var kind = component.GetType();
                if (component is Transform) continue;
                if (component is Animator { Machine: { } machine } body)
                    foreach (string name in (string[])["Action ID", "Player Status ID", "Idle ID", "Strafe ID", "Right Hand Grabbing ID",
                        "Left Hand Grabbing ID"]) values[name] = body.GetInteger(name);
                // the engine's own parts tell what counts by their properties, the kit's by whatever they remember
                if (kind.Namespace == "Engine")
                {
                    // The conditions stand in front of the read because it would fail without
                    // them: a ref-like value can't be boxed, and an indexer needs arguments.
                    // IsSleeping is left out as it changes by itself.
                    foreach (var property in kind.GetProperties())
                        if (property.CanRead && property.Name != nameof(Body.IsSleeping) && !property.PropertyType.IsByRefLike
                            && !property.PropertyType.IsByRef && property.GetIndexParameters().Length == 0 && Worth(property.GetValue(component)) is { } value)
                            values[$"{path} {kind.Name}.{property.Name}"] = value;
                    continue;
                }
                // Climbs from the component's own type to the first one in the engine's namespace,
                // taking the fields declared at each step. Private fields of a base type aren't
                // listed for the derived one, so a single look would miss them. Whatever Worth
                // turns into null isn't stored and later compares as null.
                for (var type = kind; type.Namespace != "Engine"; type = type.BaseType)
                    foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                        if (!field.Name.Contains("time", StringComparison.OrdinalIgnoreCase) && !memories.Contains(field.Name)
                            && Worth(field.GetValue(component)) is { } value) values[$"{path} {kind.Name}.{field.Name}"] = value;
            }
            // Neighbours of the same name get their index, so that they don't overwrite each
            // other: three named Wheel at the places 0, 1 and 2 become Wheel, Wheel1 and Wheel2.
            for (int i = 0; i < part.Transform.ChildCount; i++)
                if (part.Transform.Children[i].SceneObject is var child)
                    Note(child, $"{path}/{child.Name}{(i > 0 && part.Transform.Children[i - 1].Name == child.Name ? i : "")}");
        }

        /// <summary>
        /// Reduces a value to something that can be compared later. A destroyed engine object is
        /// still a reference but equals null, so it counts as null. A collection counts by its
        /// size, as in "3 of them", and kinds not named here are dropped.
        /// </summary>
        static object Worth(object value) => value switch
        {
            EngineObject { } known when known == null => null,
            bool or int or float or Enum or string or Vector2 or Vector3 or EngineObject => value,
            ICollection list => $"{list.Count} of them",
            _ => null,
        };

        /// <summary>
        /// Numbers and vectors may differ a little, everything else must be equal. A value against
        /// null falls to the last case and so counts as a change.
        /// </summary>
        static bool Same(object a, object b) => (a, b) switch
        {
            (float x, float y) => MathF.Abs(x - y) < .02f,
            (Vector2 x, Vector2 y) => Vector2.Distance(x, y) < .02f,
            // whoever waits shifts his weight
            (Vector3 x, Vector3 y) => Vector3.Distance(x, y) < .1f,
            _ => Equals(a, b),
        };
    }
}
