/*
 * Tests taking, carrying, throwing and putting down things, by the right mouse button and by
 * direct calls to grabObjects. The constructor loads a small yard as a scene, so that it can be
 * loaded again, and keeps the player's legs, his hands and the corner in whose coordinates places
 * are given. Most tests move a thing or the player into place, wait for physics to settle, and
 * then check both the thing and its carrier: whatever the carrying changes on either has to be
 * undone when it ends, however it ends.
 */
namespace HollowHunt.Tests;

public class GrabbingTests : SceneTest
{
    readonly playerController legs;
    readonly grabObjects hands;
    readonly Transform corner;

    public GrabbingTests()
    {
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(new("Corner", () => Yard.Build(new Guide(), new Life(), new Carrying(), new Driving())));
        Scenes.Load(0);
        Run(.8f);
        legs = Scenes.Find<GuidedTour>().Get<playerController>();
        hands = legs.Get<grabObjects>();
        // Its transform is the measure for places and directions below, so the tests don't depend
        // on where the yard sets the corner down.
        corner = Scenes.FindAll<CornerMark>().Find(c => c.exhibit is Carrying).Transform;
    }

    /// <summary>
    /// The length matters: with a thing floating before the eyes a short press lets it drop and a
    /// longer one throws it. The extra frame lets the release be noticed before the caller goes on.
    /// </summary>
    static void Press(float seconds)
    {
        Devices.Press(KeyCode.Mouse1);
        Run(seconds);
        Devices.Release(KeyCode.Mouse1);
        RunFrame();
    }

    /// <summary>
    /// Puts him on the ground on the near side of the thing, facing as the corner does, with the
    /// camera turned along. The .3 s give the hands time to find what lies before them, without
    /// which a press would take nothing.
    /// </summary>
    void StandBefore(Transform thing, float away = 1)
    {
        var ahead = corner.Forward;
        legs.Transform.SetPose(thing.Position.WithY(0) - ahead * away, corner.Rotation);
        legs.playerCameraGameObject.Transform.Rotation = corner.Rotation;
        Run(.3f);
    }

    static List<grabPhysicalObjectSystem> Loads(string name) => Scenes.FindAll<grabPhysicalObjectSystem>().FindAll(l => l.SceneObject.Name == name);

    [Fact]
    public void A_crate_is_carried_before_the_chest_slows_its_carrier_and_is_put_down_again()
    {
        // Takes a crate that lies higher than .4 m; the next test takes one from the ground, for
        // which he has to bend.
        var crate = Loads("Crate").Find(c => c.Transform.Position.Y > .4f);
        StandBefore(crate.Transform);
        // whoever is slow to let go of the button doesn't put it down with that
        Press(.7f);
        Assert.Equal(crate.SceneObject, hands.objectHeld);
        Run(.9f);
        // Seen from the carrier: about chest height and roughly half a metre ahead of him.
        var place = legs.Transform.ToLocalPoint(crate.Transform.Position);
        Assert.True(place.Y is > .9f and < 1.3f && place.Z is > .4f and < .7f, $"at {place}");
        Devices.Press(KeyCode.C);
        Run(.2f);
        Devices.Release(KeyCode.C);
        // Crouching is paused while he carries, so the key must have no effect.
        Assert.False(legs.crouching);

        Press(.1f);
        Run(1.5f);
        Assert.Null(hands.objectHeld);
        // Lower than it was carried, and moved by physics again.
        Assert.True(crate.Transform.Position.Y < .8f && !crate.Get<Body>().IsKinematic);
        // Everything that carrying had paused or marked on the player has to be back as it was.
        Assert.Equal((false, false, false, 0), (legs.crouchInputPaused, legs.runInputPaused, legs.jumpInputPaused, legs.playerStatusID));
        Assert.Equal(Carryable.Tag, crate.SceneObject.Tag);
    }

    [Fact]
    public void He_bends_for_a_crate_has_it_up_within_half_a_second_and_turns_round_at_a_press()
    {
        var crate = Loads("Crate").Find(c => c.Transform.Position.Y < .4f && c.Transform.Position.Z > 0);
        // Moves the crate to a spot of its own near the ground, then lets it settle before its
        // place is noted.
        crate.Get<Body>().Position = corner.ToWorldPoint(new(6, .23f, 4));
        Run(.3f);
        var lay = crate.Transform.Position;
        // The height of his head while he stands, against which the bending is measured.
        float standing = legs.animator.GetBone(Bone.Head).Position.Y;
        StandBefore(crate.Transform);

        Press(.15f);
        // Shortly after the press he is already bending, but the crate may not stir before his
        // hands reach it.
        Assert.True(Vector3.Distance(crate.Transform.Position, lay) < .05f, "it went before his hands were there");
        Assert.True(legs.animator.GetBone(Bone.Head).Position.Y < standing - .3f, "he doesn't bend");
        Run(.08f);
        // A second press on the way down calls it off: the crate stays where it lay, and he can
        // move and steer again.
        Press(.05f);
        Run(.5f);
        Assert.True(hands.objectHeld == null && Vector3.Distance(crate.Transform.Position, lay) < .1f, $"at {crate.Transform.Position}, not {lay}");
        Assert.True(legs.canMove && legs.Claims.IsFree(Claim.Steering));

        Press(.1f);
        // Together with the press this is the half second within which the crate has to be up.
        Run(.4f);
        Assert.True(legs.Transform.ToLocalPoint(crate.Transform.Position).Y > .95f);
        Devices.Press(KeyCode.W);
        Run(.6f);
        Devices.Release(KeyCode.W);
        Press(.1f);
        Run(1);
        var put = legs.Transform.ToLocalPoint(crate.Transform.Position);
        // On the ground and more than .6 m ahead of him, even though he has just been walking.
        Assert.True(hands.objectHeld == null && put.Y < .25f && put.Z > .6f, $"on his feet, at {put}");
    }

    [Theory]
    [InlineData(.1f)]
    [InlineData(.3f)]
    [InlineData(1)]
    public void Who_dies_with_a_crate_lets_go_of_it_and_can_lift_it_again(float after)
    {
        // He dies at three moments: after .1 and .3 s he is still bending or lifting, after 1 s he
        // has the crate up.
        var crate = Loads("Crate").Find(c => c.Transform.Position.Y < .4f && c.Transform.Position.Z > 0);
        crate.Get<Body>().Position = corner.ToWorldPoint(new(6, .23f, 4));
        Run(.3f);
        StandBefore(crate.Transform);
        Press(.05f);
        Run(after);
        applyDamage.killCharacter(legs.SceneObject);
        Run(1);
        Assert.True(hands.objectHeld == null && !crate.Get<Body>().IsKinematic && crate.Transform.Position.Y < .6f);
        // The dead player comes back by himself; the crate can only be tried again once he lives,
        // may move and stands.
        RunUntil(() => !legs.isDead && legs.canMove && legs.playerOnGround, 14);
        Run(1.5f);
        StandBefore(crate.Transform);
        Press(.1f);
        Run(.8f);
        // Had his death left any part of the lifting unfinished, this second attempt would fail.
        Assert.Equal(crate.SceneObject, hands.objectHeld);
    }

    [Fact]
    public void Who_is_sent_elsewhere_takes_nothing_from_where_he_was()
    {
        var crate = Loads("Crate").Find(c => c.Transform.Position.Y < .4f);
        StandBefore(crate.Transform);
        // Makes sure that there was something to forget, otherwise the rest would prove nothing.
        Assert.NotNull(hands.currentPhysicalObjectToGrabFound);
        legs.Transform.Position = new(0, 0, -5);
        Run(.6f);
        Press(.1f);
        // Far from the crate now, the hands must not use what they had found before.
        Assert.Null(hands.objectHeld);
    }

    [Fact]
    public void A_painted_stone_lights_the_lamp_of_its_own_slot_and_can_be_taken_out_again()
    {
        var stone = Scenes.FindAll<objectToPlaceSystem>().Find(s => s.objectName == "Sea").SceneObject;
        // The lamp is off until its stone lies in the slot, so a search among active things alone
        // would miss it.
        var lamp = Scenes.FindAll<Light>(inactiveToo: true).Find(l => l.SceneObject.Name == "Lamp Sea").SceneObject;
        // Starts 2 m before the slot and walks up to it, since the stone is placed by being
        // brought near, without a press.
        void GoTo(string slot)
        {
            StandBefore(Scenes.FindObject("Slot " + slot).Transform, 2);
            Devices.Press(KeyCode.W);
            Run(1.5f);
            Devices.Release(KeyCode.W);
            Run(1.5f);
        }

        StandBefore(stone.Transform);
        Press(.1f);
        Run(.5f);
        GoTo("Sun");
        // The wrong slot neither takes the stone nor lights the lamp of the right one.
        Assert.Equal((stone, false), (hands.objectHeld, lamp.Active));
        GoTo("Sea");
        Assert.Equal((null, true), (hands.objectHeld, lamp.Active));
        Assert.True(Vector3.Distance(stone.Transform.Position, Scenes.FindObject("Slot Sea").Transform.Position) < .4f);

        Press(.1f);
        Assert.Equal((stone, false), (hands.objectHeld, lamp.Active));
        // The stone is still close to its slot; a second later it must not have been drawn back
        // in.
        Run(1);
        Assert.Equal(stone, hands.objectHeld);
    }

    [Fact]
    public void What_floats_before_the_eyes_follows_them_stops_at_a_wall_and_slips_away_behind_it()
    {
        // The wall is .3 m thick around 7 m, so its near side lies at 6.85 m in the corner's
        // coordinates.
        Add(new("Wall")
        {
            Position = corner.ToWorldPoint(new(7.5f, 1, 7)), Angles = corner.Rotation.Angles, Parts = [new BoxCollider { Size = new(2, 6, .3f) }]
        });
        var tin = Scenes.FindAll<Body>().Find(b => b.SceneObject.Name == "Beans" && b.Transform.Position.Y > 1.2f);
        legs.Transform.SetPose(corner.ToWorldPoint(new(7.5f, 0, 5)), corner.Rotation);
        // Looks away from the wall first, to see the tin follow the eyes where nothing is in its
        // way.
        legs.playerCameraGameObject.Transform.Rotation = corner.Rotation * Quaternion.Euler(0, 180, 0);
        Run(.3f);
        tin.Position = corner.ToWorldPoint(new(7.5f, 1.5f, 3));
        hands.grabCurrenObject(tin.SceneObject);
        Run(1);
        var eyes = hands.mainCameraTransform;
        // The tin is expected straight before the eyes, a metre beyond the hold distance.
        Assert.True(hands.grabbed && Vector3.Distance(tin.Position, eyes.Position + eyes.Forward * (hands.holdDistance + 1)) < .1f);

        // a wall stands where it would have to be
        legs.playerCameraGameObject.Transform.Rotation = corner.Rotation;
        // Looks at every frame, about ninety of them, because a tin that slips through the wall
        // for a moment would be missed by a single check at the end.
        for (float passed = 0; passed < 1.5f; passed += 1 / 60f)
        {
            RunFrame();
            Assert.True(corner.ToLocalPoint(tin.Position).Z < 6.9f);
        }
        Assert.Equal(tin.SceneObject, hands.objectHeld);
        // Puts him behind the wall while the tin stays in front of it. It must then leave his hold
        // and get back its gravity and its freedom to move.
        legs.Transform.Position = corner.ToWorldPoint(new(7.5f, 0, 8));
        Run(1.4f);
        Assert.True(hands.objectHeld == null && tin.UseGravity && tin.Locks == Locks.None);
    }

    [Fact]
    public void The_longer_the_button_is_held_the_farther_a_ball_flies()
    {
        // Fetches a new ball, carries it to an open place, presses for the given time and returns
        // how far the ball got over the ground. Its fall from the hands to the floor is left out
        // of the distance.
        float Throw(float seconds)
        {
            Scenes.Find<objectDistributorSystem>().spawnObject();
            var ball = Scenes.Find<objectDistributorSystem>().currentObjectSpawned;
            StandBefore(Scenes.FindObject("Ball machine").Transform, 1.2f);
            hands.grabCurrenObject(ball);
            Run(.8f);
            legs.Transform.SetPose(corner.ToWorldPoint(new(2, 0, 2)), Quaternion.Identity);
            legs.playerCameraGameObject.Transform.Rotation = Quaternion.Identity;
            Run(.8f);
            var from = ball.Transform.Position;
            Press(seconds);
            Assert.Null(hands.objectHeld);
            Run(1.2f);
            return (ball.Transform.Position - from).WithY(0).Length();
        }

        float[] far = [Throw(.1f), Throw(.5f), Throw(1.2f)];
        // The short press only lets the ball drop, the middle one throws it more than 4 m, and the
        // long one has to reach at least half as far again.
        Assert.True(far[0] < 1.5f && far[1] > 4 && far[2] > far[1] * 1.5f, string.Join(", ", far));
        Assert.Equal(9, Scenes.Find<objectDistributorSystem>().currentUnitsAmount);
    }

    [Fact]
    public void Nobody_is_lifted_by_what_he_stands_on()
    {
        var crate = Loads("Crate").Find(c => c.Transform.Position.Y < .4f).Get<Body>();
        crate.Position = corner.ToWorldPoint(new(0, .25f, 3));
        crate.Rotation = Quaternion.Identity;
        var below = Loads("Box")[0].Get<Body>();
        crate.Position = corner.ToWorldPoint(new(0, .6f, 3));
        // The box goes under the crate, so the player will stand on top of both and then reach for
        // the lower one.
        below.Position = corner.ToWorldPoint(new(0, .17f, 3));
        Run(.5f);
        legs.Transform.Position = crate.Position + new Vector3(0, .25f, 0);
        Run(.5f);
        Assert.True(legs.playerOnGround && legs.Transform.Position.Y > .6f);
        hands.grabObjectsPhysicallyEnabled = false;
        hands.grabCurrenObject(below.SceneObject);
        // Checked at every frame for two seconds, as a ride upwards could be over before the end.
        // The box must have left his hold by then.
        for (int i = 0; i < 120; i++)
        {
            RunFrame();
            Assert.True(legs.Transform.Position.Y is > -.05f and < 1, $"at {legs.Transform.Position}");
        }
        Assert.Null(hands.objectHeld);
    }

    [Fact]
    public void Somebody_without_a_camera_takes_a_crate_out_of_the_players_hands_and_loses_it_with_his_life()
    {
        var thief = Add(StandIn.Make(Neighbour.Creature, corner.ToWorldPoint(new(0, 0, 1)))).Get<playerController>();
        SceneObject load = new("Load") { Position = new(0, 1.1f, .22f) };
        thief.SceneObject.Add(load);
        // Hands for a man without a camera, put together here: he carries the crate at the point
        // set up just above, and may take things that carry either of the two tags.
        grabObjects others = new()
        {
            usedByAI = true, playerControllerManager = thief, mainCollider = thief.mainCollider, ableToGrabTags = [Carryable.Tag, "Untagged"],
            placeToCarryPhysicalObjectsThirdPerson = load.Transform
        };
        thief.SceneObject.Add(others);
        // Tells his hands of his death, so that they let go of what they hold.
        thief.Get<health>().deadFuncionCall.AddListener(others.checkToDropObjectOnDeath);
        Run(.2f);

        var crate = Loads("Crate")[0];
        hands.grabCurrenObject(crate.SceneObject);
        Run(.5f);
        others.grabCurrenObject(crate.SceneObject);
        // No time has run since he took it: the crate has to change owners within the call, and
        // the player's pauses must end with it.
        Assert.Equal((null, crate.SceneObject), (hands.objectHeld, others.objectHeld));
        Assert.False(legs.crouchInputPaused || legs.carryingPhysicalObject);
        Run(1);
        Assert.Equal(load.Transform, crate.Transform.Parent);

        applyDamage.killCharacter(thief.SceneObject);
        Run(1.5f);
        // It hangs from nobody, lies low and has its own tag back, so it could be taken again.
        Assert.True(others.objectHeld == null && crate.Transform.Parent == null && crate.Transform.Position.Y < .8f && crate.SceneObject.Tag == Carryable.Tag);
    }

    [Fact]
    public void Nobody_takes_a_crate_along_into_the_drivers_seat()
    {
        var car = Estate.Make();
        car.Transform.Position = corner.ToWorldPoint(new(0, .1f, -3));
        Add(car);
        Run(1);
        var crate = Loads("Crate")[0];
        hands.grabCurrenObject(crate.SceneObject);
        car.Get<vehicleHUDManager>().IKDrivingManager.setDriverExternally(legs.SceneObject);
        Run(2);
        // Getting in has to make him put the crate down where it can move freely, not take it into
        // the car.
        Assert.True(legs.driving && hands.objectHeld == null && crate.Transform.Parent == null && !crate.Get<Body>().IsKinematic);
    }

    /// <summary>Takes, throws, drops, dies, is frozen and loses things in his hands, in any order.</summary>
    [Fact]
    public void Whatever_happens_to_somebody_who_carries_things_nothing_stays_behind()
    {
        // The fixed seed gives the same choices in each run, so the step number in a failure
        // message can be found again.
        Random chance = new(7);
        var all = Scenes.FindAll<grabObjectProperties>().ConvertAll(p => p.SceneObject);
        // Matches the list of things by index, so a destroyed thing stays in that list as an empty
        // entry and is skipped, not removed.
        var before = all.ConvertAll(t => (t.Tag, t.Layer));
        var body = legs.SceneObject;
        var power = body.Get<grabObjectsPowerSystem>();
        for (int i = 0; i < 200; i++)
        {
            var thing = all[chance.Next(all.Count)];
            if (thing == null) continue;

            // Five numbers out of twelve take something, so his hands are often full when one of
            // the others comes. A number whose condition fails does nothing, and only time passes.
            switch (chance.Next(12))
            {
                case < 5: if (!legs.isDead) hands.grabCurrenObject(thing); break;
                case 5: hands.dropObject(); break;
                case 6: hands.holdTimer = chance.Next(900); hands.launchObject(); break;
                case 7 when i % 3 == 0: applyDamage.killCharacter(body); break;
                case 8 when !legs.isDead: body.Active = false; Run(.05f); body.Active = true; break;
                case 9 when i % 4 == 0 && hands.objectHeld != null: hands.objectHeld.Destroy(); break;
                case 10: power.inputGrabObjects(); break;
                case 11: power.currentForceToLaunchObjects = chance.Next(900); power.dropObjects(); break;
            }
            // Anything from no time to .7 s, so that the next event often falls into the middle of
            // a movement.
            Run(chance.NextSingle() * .7f);
            // After each step, the player may neither have sunk into the ground nor been carried
            // up by what he holds.
            Assert.True(legs.Transform.Position.Y is > -.3f and < 3, $"{i}: at {legs.Transform.Position}");
            // some fly into the lake or off the edge of the land
            foreach (var lost in all.FindAll(t => t != null && t.Transform.Position.Y < -.3f))
            {
                // Only what has left the land may be this low; anywhere else it must have gone
                // through the ground. It is then taken out of the game.
                Assert.True(lost.Transform.Position.Z < -10 || MathF.Abs(lost.Transform.Position.X) > 60 || lost.Transform.Position.Z > 70,
                    $"{i}: {lost.Name} at {lost.Transform.Position}");
                lost.Destroy();
            }
        }
        // Sets the mark by hand, whether he holds anything or not, so that dropping also has to
        // cope with a hold that has no thing in it.
        hands.grabbed = true;
        hands.dropObject();
        power.dropObjects();
        // He may have been killed in one of the last steps. Once alive he is moved to a known
        // place, and the things get 5 s to come to rest.
        RunUntil(() => !legs.isDead, 15);
        legs.Transform.Position = corner.ToWorldPoint(new(0, 0, -3));
        Run(5);

        Assert.Equal((false, false, false, false), (legs.crouchInputPaused, legs.jumpInputPaused, legs.runInputPaused, legs.carryingPhysicalObject));
        for (int i = 0; i < all.Count; i++)
        {
            if (all[i] == null) continue;

            var thing = all[i].Get<Body>();
            string what = $"{all[i].Name} at {thing.Position}";
            // Tag, layer, gravity and locks are all changed somewhere in the carrying, and each
            // has to be as it was before the first step.
            Assert.True((all[i].Tag, all[i].Layer) == before[i] && thing.UseGravity && thing.Locks == Locks.None, what);
            Assert.True(all[i].Get<grabbedObjectState>() == null, what);
            // While a thing is held its collisions with the carrier can be switched off; a pair
            // left that way would let him walk through it later.
            Assert.All(all[i].GetAllBelow<Collider>(),
                part => Assert.False(Physics.Ignores(part, legs.mainCollider) || Physics.Ignores(part, hands.grabbedObjectClonnedCollider), what));
            // Only a thing that lies in a slot may be held fast; the others must be free and
            // nearly still.
            Assert.True(thing.IsKinematic ? all[i].GetAbove<putObjectSystem>() != null : thing.Velocity.Length() < .3f, what);
        }
    
        // and into another scene with his hands full
        hands.grabCurrenObject(Loads("Crate")[0].SceneObject);
        Run(.5f);
        Assert.True(hands.carryingPhysicalObject);
        // Loads the same scene again while he carries, which ends the old player and the old crate
        // together.
        Scenes.Load(0);
        Run(1);
        // The crates are looked up in the new scene: all seven are there, and none is marked as
        // held or kept from moving.
        Assert.Equal(7, Loads("Crate").FindAll(c => !c.objectGrabed && !c.Get<Body>().IsKinematic).Count);
    }
}
