/*
 * Puts creatures before walls, doors and players and checks what their bodies and minds make of
 * it. Come lets a creature walk to a goal on bare ground, Deaths supplies a yard with a victim,
 * and Hunt loads a whole hunt and returns hunter and player; other tests build their scene by
 * hand. Many loops write positions before each RunFrame, so that the creature's own walking
 * doesn't change the distance under test, and gather an extreme or a flag that is asserted
 * afterwards. Tests with Hunt often wait first until the mind is hunting or sent out.
 */
namespace HollowHunt.Tests;

public class MonsterBodyTests : SceneTest
{
    /// <summary>
    /// Parts are attached before the creature enters the scene, and the target is given last, when
    /// creature and goal are both in it. What comes back is the controller on the body and not the
    /// root that AiTemplate makes; inactiveToo finds it even while it is switched off.
    /// </summary>
    static playerController Come(Creature who, Vector3 to, params Component[] parts)
    {
        Hunter.AddGround();
        Add(new("Eyes") { Position = new(3, 2, 6), Tag = "MainCamera", Parts = [new Camera()] });
        SceneObject hunter = AiTemplate.Make(who);
        var body = hunter.GetBelow<playerController>(inactiveToo: true);
        foreach (var part in parts) body.SceneObject.Add(part);
        Add(hunter);
        SceneObject goal = new("Goal") { Position = to };
        Add(goal);
        body.Get<AINavMesh>().setTarget(goal.Transform);
        return body;
    }

    [Fact]
    public void A_gown_trails_behind_whoever_runs_swings_on_when_she_stops_and_comes_to_rest()
    {
        var lady = Come(Curtsey.Creature, new(0, 0, 16), new Hangs { creature = Curtsey.Creature });
        // Measured while she is still running, 7 m short of her goal. The 100 steps of .08 s after
        // it make 8 seconds, enough for her to arrive, for the gown to swing and for it to hang
        // still.
        RunUntil(() => lady.Transform.Position.Z > 9);
        float runs = Trails(), least = runs, before = 0;
        for (int i = 0; i < 100; i++)
        {
            // After the loop this holds the angle from .08 s before rests. If the two are within a
            // degree, the hem has stopped and isn't just passing through the middle.
            before = Trails();
            Run(.08f);
            least = MathF.Min(least, Trails());
        }
        float rests = Trails();
        Assert.InRange(rests, -2, 2);
        // The first difference is how far the hem trails while she runs, the next how far it
        // swings forward beyond its rest when she stops.
        Assert.InRange(runs - rests, 12, 40);
        Assert.InRange(rests - least, 4, 40);
        Assert.InRange(rests - before, -1, 1);

        // degrees by which the hem is behind her
        float Trails()
        {
            Vector3 hip = lady.animator.GetBone(Bone.LeftUpperLeg).Position, knee = lady.animator.GetBone(Bone.LeftLowerLeg).Position, down = knee - hip;
            // A thigh that hangs straight down gives 0. With the knee .1 behind the hip and .4
            // below it, the result is -atan2(-.1, .4), about 14 degrees; a knee in front of the
            // hip makes it negative.
            return -MathF.Atan2(Vector3.Dot(down, lady.Transform.Forward), -down.Y) / Maths.Radians;
        }
    }

    [Fact]
    public void Of_several_bodies_each_kills_and_shows_its_own_face()
    {
        Hunter.AddGround();
        Add(new("Eyes") { Tag = "MainCamera", Parts = [new Camera()] });
        // as a map does it, from a template
        SceneObject geese = HollowHunt.Hunter.Make(Gaggle.Creature).Whole.Clone(default, Quaternion.Identity);
        Run(.2f);
        // The root may have other children, so a body has to bear the name and have a LegWalk as
        // well.
        var bodies = geese.Transform.Children.Where(child => child.SceneObject.Name == "Gaggle" && child.Get<LegWalk>() != null).ToList();
        Assert.Equal(7, bodies.Count);
        Assert.True(Vector3.Distance(bodies[0].Position, bodies[6].Position) > 2);

        var guise = geese.GetBelow<Guise>();
        // Shown at the place of the fifth body, so the guise has to pick the one that is there,
        // and the kill with it.
        guise.Show(bodies[4].Position, Gaggle.Creature.Kills[0]);
        Assert.Equal(bodies[4], guise.Shown.Transform);
    }

    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(.8f, 0, false)]
    [InlineData(0, .5f, false)]
    public void A_carpet_kills_whoever_treads_on_it_and_nobody_beside_or_above_it(float aside, float high, bool dies)
    {
        Deaths yard = new(Waterworks.Map);
        var him = yard.Victim;
        SceneObject hunter = HollowHunt.Hunter.Make(Underfoot.Creature);
        var front = hunter.GetBelow<playerController>(inactiveToo: true);
        var (here, ahead) = (him.Transform.Position, him.Transform.Forward);
        Add(hunter);
        // Kinematic, so that gravity doesn't pull him down from half a metre and he stays at the
        // height that the case names.
        him.Get<Body>().IsKinematic = true;
        for (float passed = 0; passed < 1.5f && !him.isPlayerDead(); passed += 1 / 60f)
        {
            // The front is held 3 m ahead of him and looks away from him, so the carpet behind it
            // lies across the place where he stands.
            front.Transform.SetPose(here + ahead * 3, Quaternion.Look(ahead));
            him.Transform.Position = here + Quaternion.Look(ahead) * new Vector3(aside, high, 0);
            RunFrame();
        }
        Assert.Equal(dies, him.isPlayerDead());
    }

    [Fact]
    public void An_umbrella_shuts_in_a_door_and_sees_nobody_until_it_is_through()
    {
        const float door = 8;
        // Each wall is 4 m wide and centred 2.6 m to its side, so it begins at .6 and leaves a
        // doorway of 1.2 m.
        foreach (int side in (int[])[-1, 1]) Add(new("Wall") { Position = new(side * 2.6f, 1.5f, door), Parts = [new BoxCollider { Size = new(4, 3, .6f) }] });
        Hunter.AddGround();
        Add(new("Eyes") { Tag = "MainCamera", Parts = [new Camera()] });
        SceneObject hunter = HollowHunt.Hunter.Make(Brolly.Creature);
        var (body, mind) = (hunter.GetBelow<playerController>(), hunter.GetBelow<Mind>());
        Add(hunter);
        List<bool> blind = [];
        for (float way = 0; way < door * 2; way += .02f)
        {
            body.Transform.SetPose(new(0, 0, way), Quaternion.Identity);
            RunFrame();
            // Only changes are noted, so the list tells the whole story: it sees, is blind in the
            // door, sees again. A flicker on the way would add entries and fail the test.
            if (blind.Count == 0 || blind[^1] != mind.IsBlind) blind.Add(mind.IsBlind);
        }
        Assert.Equal([false, true, false], blind);
    }

    [Fact]
    public void The_neighbour_draws_his_neck_in_under_a_lintel_and_looks_over_everything_where_he_stands()
    {
        // high is the underside of the lintel, which is 1 m tall and centred half a metre above
        // that. crown is added to the height of the Head bone to get the top of his head.
        const float door = 6, high = 2.15f, speed = 5, crown = .65f;
        Add(new("Lintel") { Position = new(0, high + .5f, door), Parts = [new BoxCollider { Size = new(8, 1, .2f) }] });
        Hunter.AddGround();
        Add(new("Eyes") { Tag = "MainCamera", Parts = [new Camera()] });
        SceneObject hunter = HollowHunt.Hunter.Make(Neighbour.Creature);
        var (body, head) = (hunter.GetBelow<playerController>(), hunter.GetBelow<Guise>().Shown.GetBone("Head"));
        Add(hunter);
        float below = 0;
        for (float way = 0; way < door * 2; way += speed * FrameTime)
        {
            Go(way, speed);
            if (MathF.Abs(head.Position.Z - door) < .3f) below = MathF.Max(below, head.Position.Y + crown);
        }
        // below starts at 0, so the lower limit also proves that the head was measured near the
        // lintel at all.
        Assert.InRange(below, 1, high);

        // Two seconds on one spot at speed 0, in which the neck has to come up again.
        for (float passed = 0; passed < 2; passed += FrameTime) Go(door * 2, 0);
        Assert.True(head.Position.Y + crown > 2.8f, $"only {head.Position.Y + crown} m high");

        // SetPose alone moves him without any speed, so the velocity is set to match; whatever
        // reads it then finds him walking or standing.
        void Go(float way, float fast)
        {
            body.Transform.SetPose(new(0, 0, way), Quaternion.Identity);
            body.Get<Body>().Velocity = new(0, 0, fast);
            RunFrame();
        }
    }

    [Theory, InlineData("Gaggle"), InlineData("Wash Day")]
    public void Whatever_is_wide_or_follows_goes_through_a_door_and_not_through_the_wall(string who)
    {
        // The walls begin .65 m from the middle, so the doorway is 1.3 m wide. half - nearest =
        // .25 leads the way past the right post at a distance of .4 m.
        const float door = 8, half = .65f, thick = .2f, nearest = .4f, speed = 5.4f;
        foreach (int side in (int[])[-1, 1])
            Add(new("Wall") { Position = new(side * (half + 5), 1.5f, door), Parts = [new BoxCollider { Size = new(10, 3, thick) }] });
        Add(new("Corridor") { Position = new(0, 1.5f, door + 2.5f), Parts = [new BoxCollider { Size = new(20, 3, thick) }] });
        Hunter.AddGround();
        Add(new("Eyes") { Tag = "MainCamera", Parts = [new Camera()] });
        var creature = Bestiary.Monsters.First(monster => monster.Name == who);
        var beast = creature.Beast;
        SceneObject hunter = HollowHunt.Hunter.Make(creature);
        Add(hunter);
        var (body, guise) = (hunter.GetBelow<playerController>(), hunter.GetBelow<Guise>());
        // Where there are several bodies, half a width is added to each, since its Transform marks
        // just one point of it. Otherwise the bones or the body are measured as points.
        float wide = beast.Bodies > 1 ? beast.Size.Y / 2 : 0, deepest = 0;
        // close to the post round which it turns
        Vector3[] way =
        [
            new(-1.5f, 0, 3), new(half - nearest, 0, door - .2f), new(half - nearest, 0, door + .2f), new(1, 0, door + .8f), new(7, 0, door + 1.2f)
        ];
        for (int i = 1; i < way.Length; i++)
            for (float gone = 0; gone < Vector3.Distance(way[i - 1], way[i]); gone += speed * FrameTime)
            {
                var towards = (way[i] - way[i - 1]).Normalized;
                body.Transform.SetPose(way[i - 1] + towards * gone, Quaternion.Look(towards));
                body.Get<Body>().Velocity = towards * speed;
                RunFrame();
                // A line is measured at the bones by which things hang, anything else at its
                // bodies, and just while they are within the thickness of the wall. A body at .5
                // with a half width of .2 gives .7 - .65, so it is .05 m deep in the post; what
                // stays clear gives less than 0 and leaves deepest alone.
                foreach (var part in beast.Form is Spans line ? line.Hung.Select(guise.Shown.GetBone) : guise.bodies.Select(one => one.Transform))
                    if (MathF.Abs(part.Position.Z - door) < thick / 2) deepest = MathF.Max(deepest, MathF.Abs(part.Position.X) + wide - half);
            }
        Assert.True(deepest < .01f, $"{deepest} m in the wall");
    }

    [Theory, InlineData(false, 7, true), InlineData(true, 7, false), InlineData(true, 16, true)]
    public void Washing_takes_whoever_stands_in_its_way_and_goes_over_whoever_ducks_but_not_for_ever(bool ducks, float seconds, bool dies)
    {
        Deaths yard = new(Waterworks.Map);
        var him = yard.Victim;
        SceneObject hunter = HollowHunt.Hunter.Make(WashDay.Creature);
        var line = hunter.GetBelow<playerController>(inactiveToo: true);
        var (here, ahead) = (him.Transform.Position, him.Transform.Forward);
        line.Transform.SetPose(here + ahead * 3, Quaternion.Look(-ahead));
        Run(.5f);
        if (ducks) him.crouch();
        Assert.Equal(ducks, him.crouching);
        // Added after he has ducked, so that it can't take him while he is still on his feet.
        Add(hunter);
        for (float passed = 0; passed < seconds && !him.isPlayerDead(); passed += 1 / 60f)
        {
            // It comes at 2 m/s: after 1 s it is 1 m away, and from 1.5 s on it stays right over
            // him. That is how one who ducks can live through 7 seconds and still die within 16.
            line.Transform.SetPose(here + ahead * MathF.Max(3 - passed * 2, 0), Quaternion.Look(-ahead));
            RunFrame();
        }
        Assert.Equal(dies, him.isPlayerDead());
    }

    [Theory, InlineData(0, 2, true), InlineData(.7f, 8, false), InlineData(.7f, 30, true)]
    public void Tuft_takes_ankles_and_nobody_who_stands_on_something_until_it_has_heaped_itself_up(float high, float seconds, bool dies)
    {
        Deaths yard = new(Waterworks.Map);
        var him = yard.Victim;
        SceneObject hunter = HollowHunt.Hunter.Make(Tuft.Creature);
        var heap = hunter.GetBelow<playerController>(inactiveToo: true);
        var (here, ahead) = (Scenes.Find<AIWayPointPatrol>().patrolList[0].wayPoints[0].Position, him.Transform.Forward);
        Add(hunter);
        him.Get<Body>().IsKinematic = true;
        for (float passed = 0; passed < seconds && !him.isPlayerDead(); passed += 1 / 60f)
        {
            // Both are put back in each frame, he at his height over the way point and the heap .4
            // m in front of him. Between the two cases at .7 m just the time differs: 8 seconds
            // are too few for it, 30 are enough.
            him.Transform.Position = here + new Vector3(0, high, 0);
            heap.Transform.SetPose(here + ahead * .4f, Quaternion.Look(-ahead));
            RunFrame();
        }
        Assert.Equal(dies, him.isPlayerDead());
    }

    [Theory, InlineData(1, true), InlineData(-1, false)]
    public void A_camera_sees_only_whose_face_is_in_its_picture(int looks, bool known)
    {
        Deaths yard = new(Waterworks.Map);
        var him = yard.Victim;
        // Read before he is moved. The loop changes his position and not his view, so this
        // direction holds for the whole test.
        var ahead = him.Get<usingDevicesSystem>().mainCamera.Transform.Forward;
        var rooms = Scenes.Find<AIWayPointPatrol>().patrolList[0].wayPoints.ConvertAll(point => point.Position);
        // Looks for two way points 5 to 16 m apart with nothing between them on the NavMesh. For
        // looks = 1 the way from him to the camera must agree with his view by more than .8, so it
        // stands before him; for -1 the product turns the sign and it stands at his back. First
        // throws if the map has no such pair.
        var (here, there) = rooms.SelectMany(a => rooms.Select(b => (a, b)))
            .First(pair => Vector3.Distance(pair.a, pair.b) is > 5 and < 16 && Vector3.Dot((pair.b - pair.a).Normalized, ahead) * looks > .8f
                && !NavMesh.Raycast(pair.a, pair.b, NavMesh.AllAreas, out _));
        SceneObject hunter = HollowHunt.Hunter.Make(HoldStill.Creature);
        var (camera, mind) = (hunter.GetBelow<playerController>(), hunter.GetBelow<Mind>());
        Add(hunter);
        bool saw = false;
        for (float passed = 0; passed < 11; passed += 1 / 60f)
        {
            him.Transform.Position = here;
            camera.Transform.SetPose(there, Quaternion.Look((here - there).WithY(0)));
            RunFrame();
            // The first tenth of a second is left out, so that what the mind knew before both were
            // in place doesn't count. After that a single frame of sight is enough.
            saw |= passed > .1f && !mind.IsBlind;
        }
        Assert.Equal(known, saw);
    }

    [Fact]
    public void Hands_lie_on_a_wall_that_they_would_go_through()
    {
        // as close as a way may lead past it
        const float wall = .4f;
        // The wall is .2 thick and centred .1 beyond, so its near face is at x = .4. It reaches
        // from z = 2 to z = 10, beside a way that runs along x = 0.
        Add(new("Wall") { Position = new(wall + .1f, 1, 6), Parts = [new BoxCollider { Size = new(.2f, 2.4f, 8) }] });
        var pip = Come(Pip.Creature, new(0, 0, 14), new Palms());
        float beyond = float.NegativeInfinity, touched = 0;
        RunUntil(() =>
        {
            float hand = pip.animator.GetBone(Bone.RightMiddle1).Position.X;
            // Measured from 3.5 to 8 only, clear of both ends of the wall. A hand counts as
            // touching from .28 on, which is .12 short of the face.
            if (pip.Transform.Position.Z is > 3.5f and < 8) (beyond, touched) = (MathF.Max(beyond, hand), touched + (hand > wall - .12f ? 1 : 0));
            return pip.Transform.Position.Z > 10;
        });
        // The hand may stop .1 m short of the face or sink in by .04. If no frame was measured,
        // beyond is still minus infinity and this fails.
        Assert.InRange(beyond, wall - .1f, wall + .04f);
        Assert.True(touched > 10, $"only {touched} frames on the wall");
    }

    [Fact]
    public void Whoever_carries_a_door_bows_until_it_fits_through_another()
    {
        const float door = 6, high = 2.15f;
        Add(new("Lintel") { Position = new(0, high + .5f, door), Parts = [new BoxCollider { Size = new(8, 1, .2f) }] });
        // The posts reach up to 2.2, a little above the underside of the lintel at 2.15, so no gap
        // is left between them.
        foreach (int side in (int[])[-1, 1]) Add(new("Wall") { Position = new(side * 2.6f, 1, door), Parts = [new BoxCollider { Size = new(4, 2.4f, .2f) }] });
        var porter = Come(Porter.Creature, new(0, 0, 14));
        float before = 0, below = 0;
        RunUntil(() =>
        {
            // Load is a point in the space of the chest bone. Turned into world space it sinks
            // when he bows, which is what is measured.
            var top = porter.animator.GetBone(Bone.UpperChest).ToWorldPoint(Porter.Creature.Load);
            before = MathF.Max(before, top.Y);
            if (MathF.Abs(top.Z - door) < .1f) below = MathF.Max(below, top.Y);
            return porter.Transform.Position.Z > door + 2;
        });
        // Proves that the load is too high for the door while he walks upright. Otherwise the next
        // check could pass without any bowing.
        Assert.True(before > high + .05f, $"only {before} m high");
        Assert.InRange(below, 1, high);
    }

    [Theory]
    [InlineData("Tallow")]
    [InlineData("The Bundle")]
    [InlineData("The Choir")]
    public void A_shut_door_jolts_under_each_blow_and_no_arm_comes_through_it_before_it_bursts_open(string who)
    {
        // where he would see it
        var (hunter, _) = Hunt(who, new(-15, 0, 2));
        var door = Scenes.Find<doorSystem>();
        var leaf = door.doorsInfo[0].doorMesh.Transform;
        float shut = leaf.LocalAngles.Y, jolt = 0, reaches = float.PositiveInfinity;
        RunUntil(() => hunter.animator.CurrentState().Is("Ram"), 60);
        // Which side of the leaf it rams from, 1 or -1. Multiplied by this, the distance of a hand
        // from the leaf is positive on its own side and negative once the hand is through.
        int side = MathF.Sign(hunter.Transform.Position.X - leaf.Position.X);
        RunUntil(() =>
        {
            // Checked before anything is measured, or the swing of the open leaf would count as a
            // jolt and an arm in the open doorway as one through the wood.
            if (!door.isDoorClosed()) return true;

            // The shorter way round from the shut angle, without the jump at 360. Shut at 0 and
            // now at 358, Repeat(538, 360) is 178, less 180 is -2, so the jolt is 2 degrees.
            jolt = MathF.Max(jolt, MathF.Abs(Maths.Repeat(leaf.LocalAngles.Y - shut + 180, 360) - 180));
            // from whichever side it comes
            foreach (var hand in new[] { Bone.LeftHand, Bone.RightHand })
                reaches = MathF.Min(reaches, (hunter.animator.GetBone(hand).Position.X - leaf.Position.X) * side);
            return false;
        }, 3);
        Assert.InRange(jolt, 1, 6);
        Assert.True(reaches > 0, $"a hand came through by {-reaches} m");
    }

    [Fact]
    public void A_piano_that_rolls_goes_past_whoever_steps_aside_and_has_to_stand_then()
    {
        var (hunter, him) = Hunt("The Upright", new(-15, 0, 2));
        // he keeps away from it until it is awake
        RunUntil(() =>
        {
            // He leaps to the far end whenever it comes within 4 m: from -15 to -6, and from there
            // to -17.
            if (Vector3.Distance(hunter.Transform.Position, him.Transform.Position) < 4)
                him.Transform.Position = new(him.Transform.Position.X > -11 ? -17 : -6, 0, 2);
            return hunter.Get<Mind>().Now is Rolls;
        }, 150);
        // Fixed at the moment when it begins to roll: where it starts, the level way to where he
        // stands then, and the direction square to that way.
        Vector3 from = hunter.Transform.Position, way = (him.Transform.Position - from).WithY(0), aside = Vector3.Cross(way.Normalized, Vector3.UnitY);
        Run(.8f);
        // He steps 2.4 m to one side, or to the other if there is no ground to walk on within half
        // a metre of that place.
        if (!NavMesh.Sample(him.Transform.Position + aside * 2.4f, .5f, NavMesh.AllAreas, out var ground))
            NavMesh.Sample(him.Transform.Position - aside * 2.4f, .5f, NavMesh.AllAreas, out ground);
        him.Transform.Position = ground.Position;
        float most = 0;
        RunUntil(() =>
        {
            // Counts progress along the first line only, so a turn after him adds little. More
            // than the length of way means that it has rolled past the place where he stood.
            most = MathF.Max(most, Vector3.Dot(hunter.Transform.Position - from, way.Normalized));
            return hunter.Get<Mind>().Now is not Rolls;
        }, 8);
        Assert.False(him.isPlayerDead());
        Assert.True(most > way.Length(), $"only {most} of {way.Length()} m");
        Assert.True(hunter.Get<Mind>().HasLostTrack);
    }

    [Fact]
    public void Whoever_hides_where_he_hid_before_finds_the_subtenant_at_home_unless_he_heeds_the_chain()
    {
        var (hunter, him) = Hunt("The Subtenant", new(-15, 0, 2));
        var (lair, mind) = (hunter.Transform.Position, hunter.Get<Mind>());
        RunUntil(() => mind.IsHunting, 60);
        // The three calls build on each other in one hunt: the first hiding makes the place known,
        // in the second he leaves after 1.5 s, and in the third he stays too long.
        Assert.False(Hides(4));
        Assert.False(Hides(1.5f));
        // he comes from wherever he is
        Assert.True(Hides(7));

        // Hides him, lets the time pass and brings him out with useDevice if he is still alive.
        // The second after that belongs to it, so a death just outside counts as well.
        bool Hides(float seconds)
        {
            Fugitive.Hide(him);
            for (float passed = 0; passed < seconds && !him.isPlayerDead(); passed += 1 / 60f)
            {
                // Held at its lair until it moves in, so that it doesn't meet him on a stroll and
                // sets out from the same place each time.
                if (mind.Now is not MovesIn) hunter.Transform.Position = lair;
                RunFrame();
            }
            if (!him.isPlayerDead()) him.Get<usingDevicesSystem>().useDevice();
            Run(1);
            return him.isPlayerDead();
        }
    }

    [Fact]
    public void Whoever_hides_before_the_subtenants_eyes_is_looked_at_and_left_alone_until_he_hears_the_chain()
    {
        var (hunter, him) = Hunt("The Subtenant", new(-15, 0, 2));
        var mind = hunter.Get<Mind>();
        RunUntil(() => !mind.Mercy.IsDazed && mind.IsSentOut, 120);
        var refuge = Scenes.Find<Hidden>();
        var before = refuge.Before + refuge.Transform.Forward;
        him.Transform.Position = before;
        RunUntil(() =>
        {
            // Held 4 m in front of him with its face to the refuge until its senses report him.
            // Only then may he hide, or it wouldn't have seen him do it.
            hunter.Transform.SetPose(before + refuge.Transform.Forward * 4, Quaternion.Look(-refuge.Transform.Forward));
            return mind.Senses.isOnSpotted();
        }, 20);
        Fugitive.Hide(him);
        // The order of these waits is the test: it looks inside, gives up, and he is still alive;
        // then it moves in, and since he stays where he is, he dies.
        RunUntil(() => mind.Now is LooksInside, 2);
        RunUntil(() => mind.Now is Misses, 15);
        Assert.False(him.isPlayerDead());
        RunUntil(() => mind.Now is MovesIn, 25);
        RunUntil(him.isPlayerDead, 10);
    }

    [Theory, InlineData(true, true), InlineData(false, false)]
    public void The_downbeat_sees_only_who_moves_on_the_beat(bool onTheBeat, bool seen)
    {
        var (hunter, him) = Hunt("The Downbeat", new(-15, 0, 2));
        var (mind, ticking) = (hunter.Get<Mind>(), hunter.Get<Guise>().Shown.Get<Ticking>());
        bool saw = false;
        RunUntil(() => mind.IsHunting, 60);
        for (float passed = 0; passed < 6; passed += 1 / 60f)
        {
            hunter.Transform.Position = new(-10, 0, 2);
            him.Transform.Position = new(-15, 0, 2);
            // The comparison with onTheBeat turns the rule round. If it is true he walks while
            // Until is below .6, if false he walks the rest of the time, so he moves in both cases
            // and just the moment differs.
            him.playerInput.overrideInputValues(0, ticking.Until < .6f == onTheBeat ? 1 : 0, true);
            RunFrame();
            saw |= !mind.IsBlind;
        }
        Assert.Equal(seen, saw);
    }

    [Fact]
    public void Inchmeal_takes_a_measure_each_time_he_comes_to_see_him_and_is_faster_then()
    {
        var (hunter, him) = Hunt("Inchmeal", new(-15, 0, 2));
        var (mind, looping) = (hunter.Get<Mind>(), hunter.Get<Guise>().Shown.Get<Looping>());
        RunUntil(() => mind.IsSentOut, 60);
        // behind a shut door, and in his room
        Stay(2, 5);
        Assert.Equal(0, looping.Taken);
        float before = mind.Haste;
        // Each round brings him 6 m before the player for 1.5 s and then puts him away for 5 s, so
        // that the next sight counts as a new one. Taken must go up by one each time, not by one
        // for each frame.
        for (int time = 1; time < 4; time++)
        {
            Stay(-9, 1.5f);
            Assert.Equal(time, looping.Taken);
            Stay(2, 5);
        }
        // before was read when none was taken, so the ratio is what three measures bring: 30 to 40
        // percent.
        Assert.InRange(mind.Haste / before, 1.3f, 1.4f);

        void Stay(float where, float seconds)
        {
            for (float passed = 0; passed < seconds; passed += 1 / 60f)
            {
                him.Transform.Position = new(-15, 0, 2);
                hunter.Transform.SetPose(new(where, 0, 2), Quaternion.Look(-Vector3.UnitX));
                RunFrame();
            }
        }
    }

    [Fact]
    public void Mrs_Pardon_forgets_whoever_stands_still_when_she_has_asked_and_finds_who_takes_another_step()
    {
        var (hunter, him) = Hunt("Mrs Pardon", new(-15, 0, 2));
        var mind = hunter.Get<Mind>();
        // Silence comes first: she forgets him and goes, and has to come and ask again in the
        // second round, where a step gives him away.
        foreach (bool answers in (bool[])[false, true])
        {
            hunter.Transform.Position = new(-6, 0, 2);
            // she has gone away before she comes back
            RunUntil(() => Steps() && mind.Now is Asks, 45);
            Run(1);
            if (answers) RunUntil(() => Steps() && mind.State<Asks>().IsAnswered, 1);
            else
            {
                // With the second before, he has stood still for 5 seconds by now. No answer may
                // be noted, and she must have stopped asking.
                Run(4);
                Assert.False(mind.State<Asks>().IsAnswered);
                Assert.IsNotType<Asks>(mind.Now);
            }
        }

        // He treads on the spot: his place is put back but he has a speed. The result is true in
        // any case, so that it can stand in a condition before && and take effect in each frame.
        bool Steps()
        {
            him.Transform.Position = new(-15, 0, 2);
            him.Get<Body>().Velocity = new(0, 0, 2);
            return true;
        }
    }

    [Fact]
    public void Heel_goes_round_by_every_place_where_somebody_was()
    {
        var (hunter, him) = Hunt("Heel", new(-15, 0, 2));
        Run(1);
        Vector3 detour = new(-15, 0, -4), end = new(-9, 0, 2);
        for (int i = 0; i <= 40; i++)
        {
            // He is led in small steps of .05 s, 6 m down to the detour and then slantwise to the
            // end, so that there is a trail along both legs and not just at the corners.
            him.Transform.Position = i < 20 ? Vector3.Lerp(new(-15, 0, 2), detour, i / 20f) : Vector3.Lerp(detour, end, (i - 20) / 20f);
            Run(.05f);
        }
        hunter.Transform.Position = new(-15, 0, 2);
        float nearest = float.PositiveInfinity;
        RunUntil(() =>
        {
            nearest = MathF.Min(nearest, Vector3.Distance(hunter.Transform.Position, detour));
            return Vector3.Distance(hunter.Transform.Position, end) < 2;
        }, 20);
        // On the straight way from (-15, 2) to (-9, 2) it would stay 6 m or more from the detour,
        // so 2.5 m shows that it went where he had gone.
        Assert.InRange(nearest, 0, 2.5f);
    }

    /// <param name="past">Metres from where he crossed his way to where he stands.</param>
    [Theory, InlineData(7), InlineData(3.5f)]
    public void Heel_loses_himself_in_a_ring_that_somebody_ran(float past)
    {
        Vector3 start = new(-15, 0, 2), middle = new(-15, 0, -.2f), end = new(-15 + past, 0, 2);
        var (hunter, him) = Hunt("Heel", start);
        Run(1);
        for (int i = 0; i <= 40; i++)
        {
            // Fifteen degrees a step round the middle, at a radius of 2.2 m. i = 24 makes 360 and
            // closes the ring at start; from 25 on he walks straight to end and gets there at i =
            // 40.
            him.Transform.Position = i < 25 ? middle + Quaternion.About(Vector3.Up, i * 15) * (start - middle) : Vector3.Lerp(start, end, (i - 25) / 15f);
            Run(.05f);
        }
        hunter.Transform.Position = start;
        var mind = hunter.Get<Mind>();
        RunUntil(() => mind.Now is Misses, 15);
        // How far off he is when it gives up. Eight seconds later it may have come less than a
        // metre nearer and must not be chasing.
        float near = mind.Distance;
        Run(8);
        Assert.True(mind.Distance > near - 1);
        Assert.False(mind.Chases);
    }

    [Fact]
    public void Whoever_stays_behind_a_shut_door_hears_the_Census_try_it_twice_and_then_open_it()
    {
        var (hunter, him) = Hunt("The Census", new(-15, 0, 2));
        var (mind, door) = (hunter.Get<Mind>(), Scenes.Find<doorSystem>());
        hunter.Transform.Position = new(8, 0, 2);
        for (int times = 0; times < 2; times++)
        {
            // One try is a pair of waits: she is at this door, then she gives up. Without the
            // second wait the next round could count the same try again.
            RunUntil(() => mind.Now is TriesDoors && Vector3.Distance(hunter.Transform.Position, door.Transform.Position) < 2.5f, 60);
            RunUntil(() => mind.Now is Misses, 12);
            Assert.True(door.isDoorClosed());
        }
        RunUntil(() => !door.isDoorClosed(), 60);
        // she may come up to him once before
        RunUntil(him.isPlayerDead, 40);
    }

    [Theory, InlineData(false, false), InlineData(true, true)]
    public void At_twenty_the_Census_comes_for_him_unless_a_shut_door_lies_between_them(bool isOpen, bool comes)
    {
        var (hunter, him) = Hunt("The Census", new(-15, 0, 2));
        var door = Scenes.Find<doorSystem>();
        if (isOpen) door.openDoors();
        var counts = hunter.Get<Mind>().State<Counts>();
        bool came = false;
        int last = 0;
        RunUntil(() =>
        {
            (hunter.Transform.Position, him.Transform.Position) = (new(2, 0, 2), new(-15, 0, 2));
            last = Math.Max(last, counts.Number);
            came |= counts.IsDue;
            // Goes on until the count has begun again after 20, so that IsDue was watched for as
            // long as the twenty lasted.
            return last == 20 && counts.Number < 20;
        }, 40);
        Assert.Equal(20, last);
        Assert.Equal(comes, came);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Mothering_finds_whoever_holds_a_lamp_and_flies_round_others_while_he_is_dark(bool isLit)
    {
        var (hunter, him) = Hunt("Mothering", new(-15, 0, 2));
        var mind = hunter.Get<Mind>();
        // Toggle turns over whatever state the lamp is in. The cases rest on its being lit when
        // the hunt begins.
        if (!isLit) him.Get<playerComponentsManager>().mainPlayerCamera.SceneObject.GetBelow<Flashlight>().Toggle();
        Run(.5f);
        hunter.Transform.SetPose(him.Transform.Position + new Vector3(5, 0, 0), Quaternion.Look(new(-1, 0, 0)));
        Assert.Equal(isLit, mind.Notices(him.SceneObject));
        bool dotes = false;
        for (float passed = 0; passed < 8; passed += 1 / 60f)
        {
            him.Transform.Position = new(-15, 0, 2);
            RunFrame();
            dotes |= mind.Now is Dotes;
        }
        Assert.Equal(!isLit, dotes);
    }

    [Theory, InlineData(.5f, true), InlineData(1.9f, false)]
    public void The_Damp_reaches_whoever_is_near_its_wall_and_nobody_in_the_middle(float away, bool reaches)
    {
        var (hunter, him) = Hunt("The Damp", new(-15, 0, 2));
        // Finds the wall behind him at chest height, with nothing but the ground layer in the way
        // of the ray. Asserted, because both places below are reckoned from this hit.
        Assert.True(Engine.Physics.Ray(new(-15, 1.15f, 2), -Vector3.UnitX, out var wall, 20, GameLayers.Ground, triggers: false));
        bool touched = false;
        for (float passed = 0; passed < 2; passed += 1 / 60f)
        {
            // The normal points from the wall into the room, so he stands away metres from it. The
            // hunter is .45 m from the same wall and .3 m to the side.
            him.Transform.Position = wall.Point.WithY(0) + wall.Normal * away;
            hunter.Transform.Position = wall.Point.WithY(0) + new Vector3(0, 0, .3f) + wall.Normal * .45f;
            RunFrame();
            // The first second doesn't count, so that a touch from before they stood here isn't
            // taken for one of this case.
            touched |= passed > 1 && hunter.Get<Mind>().IsTouched;
        }
        Assert.Equal(reaches, touched);
    }

    [Theory, InlineData(-12, false), InlineData(4, true)]
    public void Hither_and_Yon_know_only_whom_the_one_sees_who_stands(float where, bool blind)
    {
        // behind a shut door, or in his room
        var (hunter, him) = Hunt("Hither and Yon", new(-15, 0, 2));
        // A second in fixed places, 3 m apart in his room or 19 m with the door between, before
        // the mind is asked.
        for (float passed = 0; passed < 1; passed += 1 / 60f)
        {
            (hunter.Transform.Position, him.Transform.Position) = (new(where, 0, 2), new(-15, 0, 2));
            RunFrame();
        }
        Assert.Equal(blind, hunter.Get<Mind>().IsBlind);
    }

    [Theory, InlineData(.85f), InlineData(1), InlineData(1.15f)]
    public void A_door_that_he_has_shut_behind_him_holds_the_rope_of_Hither_and_Yon_however_fast_they_are(float pace)
    {
        const float held = 8;
        // The same chase in two fresh hunts, with the door as the one difference. Comparing them
        // leaves the pace out of it: whatever it is, the shut door must cost them more than 8
        // seconds.
        float open = Takes(false), shut = Takes(true);
        Assert.True(shut > open + held, $"through an open door in {open} s, through a shut one in {shut}");

        // from the door into his room
        float Takes(bool shuts)
        {
            var (hunter, _) = Hunt("Hither and Yon", new(-12, 0, 2));
            var mind = hunter.Get<Mind>();
            // He walks to the door, looks at it and presses E to open it. If he shuts it, a second
            // E follows before he goes to his place.
            Hands his = new($"walk -4.2 -1.5\nlook -3 1 -1.5\nkey E\nwait 1{(shuts ? "\nkey E\nwait 1" : "")}\nwalk -15 2");
            // GoOn stands first so that his script advances in each pass; after || it would be
            // skipped as long as the track is lost.
            while (his.GoOn() || mind.HasLostTrack)
            {
                hunter.Transform.Position = new(12, 0, -3);
                RunFrame();
            }
            mind.Haste = pace;
            // they come on foot
            Scenes.Find<Blackout>().Enabled = false;
            // The clock starts when they are past -4.5 and stops at -9, so the long way to the
            // door isn't in it. If they are held for good, the count ends at 60 s.
            RunUntil(() => Comes() < -4.5f, 40);
            float passed = 0;
            for (; passed < 60 && Comes() > -9; passed += FrameTime) RunFrame();
            return passed;

            // More than a question: each call also clears the lost track and lets the counting
            // know of him, so that they keep coming. It has to be asked in each frame for that.
            float Comes()
            {
                // they go straight to him
                mind.LoseTrack(0);
                mind.State<Counts>().Know();
                return hunter.Transform.Position.X;
            }
        }
    }

    [Theory, InlineData(true, false), InlineData(false, true)]
    public void Whoever_treads_on_a_carpet_stumbles_at_once_and_has_to_get_off_it_again(bool goesOn, bool dies)
    {
        var (hunter, him) = Hunt("Underfoot", new(-15, 0, 2));
        var mind = hunter.Get<Mind>();
        RunUntil(() => mind.IsSentOut, 60);
        // He starts 1.8 m short of the line z = 2, on which the carpet lies behind its front at x
        // = -8. Turned to identity he looks along +z and so walks straight across it.
        him.Transform.Position = new(-11.5f, 0, .2f);
        him.playerCameraTransform.Rotation = Quaternion.Identity;
        float trodAt = 0, slowest = 9;
        for (float passed = 0; passed < 4 && !him.isPlayerDead(); passed += FrameTime)
        {
            hunter.Transform.SetPose(new(-8, 0, 2), Quaternion.Look(Vector3.UnitX));
            // trodAt is 0 until he has trodden on it, and until then he walks in both cases.
            // Afterwards he goes on only if the case says so.
            him.playerInput.overrideInputValues(0, trodAt == 0 || goesOn ? 1 : 0, true);
            RunFrame();
            if (trodAt == 0 && mind.IsTouched) trodAt = passed;
            // The lowest speed within .4 s of the first touch. It starts at 9, so without such a
            // frame the check for 0 to 1 fails.
            if (trodAt > 0 && passed < trodAt + .4f) slowest = MathF.Min(slowest, him.Get<Body>().Velocity.Length());
        }
        Assert.True(trodAt > 0, $"he never got there: {him.Transform.Position}");
        Assert.InRange(slowest, 0, 1);
        Assert.Equal(dies, him.isPlayerDead());
    }

    [Theory, InlineData(.25f, false), InlineData(4, true)]
    public void Geese_run_from_whoever_charges_and_not_from_a_step(float far, bool scatters)
    {
        var (hunter, him) = Hunt("Gaggle", new(-15, 0, 2));
        var mind = hunter.Get<Mind>();
        RunUntil(() => mind.IsSentOut, 60);
        him.playerCameraTransform.Rotation = Quaternion.Look(Vector3.UnitX);
        bool ran = false;
        for (float passed = 0; passed < 2; passed += FrameTime)
        {
            // Held 7 m from him until they scatter, then let go so that they can run.
            if (!ran) hunter.Transform.Position = new(-8, 0, 2);
            // Shift and forward are held in both cases until he has gone far metres from -15. So
            // it is the length of the run that decides: .25 m is a step, 4 m a charge.
            bool goes = him.Transform.Position.X < -15 + far;
            him.playerInput.overrideInputValues(0, goes ? 1 : 0, true);
            if (goes) Devices.Press(KeyCode.LeftShift);
            else Devices.Release(KeyCode.LeftShift);
            RunFrame();
            ran |= mind.Now is Scatters;
        }
        Assert.Equal(scatters, ran);
    }

    [Fact]
    public void Tuft_stays_on_the_ground_and_looks_elsewhere_when_somebody_gets_on_a_table()
    {
        var (hunter, him) = Hunt("Tuft", new(-15, 0, 2));
        Add(new("Table") { Position = new(-15, .4f, 4), Parts = [new BoxCollider { Size = new(1.6f, .8f, 1) }] });
        var mind = hunter.Get<Mind>();
        RunUntil(() => mind.Now is Comes && mind.Distance < 6, 90);
        // W stays down from before the leap until .6 s after it, so that he is carried forward
        // onto the table and then stops there.
        Play("look -15 1 4\ndown W\nkey Space .1\nwait .6\nup W");
        float highest = 0;
        for (int i = 0; i < 360; i++)
        {
            RunFrame();
            // elsewhere it goes where it likes
            if (Vector3.Distance(hunter.Transform.Position, him.Transform.Position) < 5) highest = MathF.Max(highest, hunter.Transform.Position.Y);
        }
        // The table is .8 high and centred at .4, so its top is at .8. Standing there proves that
        // the leap came off; on the floor the rest would show nothing.
        Assert.InRange(him.Transform.Position.Y, .75f, .85f);
        Assert.InRange(highest, 0, .2f);
        Assert.True(mind.Distance > 4, $"it is {mind.Distance} m away");
    }

    /// <summary>
    /// Loads a hunt with one named creature and returns it with the player. Services and the Game
    /// object go in first, and the spawn manager is told its monsters before the scene is loaded.
    /// Two frames pass before Begin starts the hunt, and the player is put in his place after that,
    /// so his spawn point doesn't matter to the tests.
    /// </summary>
    static (playerController Hunter, playerController Him) Hunt(string who, Vector3 him)
    {
        HuntScene.Wandering = .1f;
        Scenes.BuildList.Add(Rehearsal.Recipe);
        foreach (var service in Services.All()) Add(service);
        Add(new("Game") { new GameSystem() });
        SpawnManager.Instance.monsters = Catalogue.Named([who]);
        Scenes.Load(0);
        RunFrame();
        RunFrame();
        Scenes.Find<StartOfHunt>().Begin();
        var player = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        player.Transform.Position = him;
        return (SpawnManager.Instance.monstersSpawned[0].Get<playerController>(), player);
    }
}
