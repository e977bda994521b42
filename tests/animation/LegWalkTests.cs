/*
 * Scene tests for bodies other than the plain human one. LegWalk is tried on beasts whose body the
 * test moves itself, while the legs must find their footing on steps, a floor or a wall and report
 * it through SetDown. The other tests use an Animator with skeletons made from scene objects or
 * from a list of bones, for flat pictures, machine parts, a swapped body and a reaching hand.
 * RunFrame and Run drive the scene, and results are read from transforms or from a Figure.
 */
namespace HollowHunt.Tests;

public class LegWalkTests : SceneTest
{
    public static TheoryData<string> Beasts => [Lurcher.Beast.Name, Spinster.Beast.Name];

    [Theory, MemberData(nameof(Beasts))]
    public void Feet_stay_where_they_stand_on_steps_and_slopes(string name)
    {
        var beast = name == Lurcher.Beast.Name ? Lurcher.Beast : Spinster.Beast;
        Add(new("Floor") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(40, 1, 40) }] });
        for (int i = 0; i < 8; i++)
            Add(new("Step") { Position = new(0, i % 3 * .06f - .4f, 2 + i * .5f), Parts = [new BoxCollider { Size = new(4, 1, .5f) }] });
        var body = Add(beast.Make());
        var legs = body.Get<LegWalk>();
        var animator = body.Get<Animator>();

        int steps = 0;
        float slid = 0, off = 0;
        Dictionary<string, Vector3> stands = new(8);
        legs.SetDown += (leg, place) =>
        {
            steps++;
            stands[leg.UpperBone] = place;
        };
        // The place of the foot's tip in the world: its offset from the end bone in the resting
        // skeleton, carried along by the animated bone.
        Vector3 Ball(SkeletonLimb limb) => animator.Bones[(int)limb.End].ToWorldPoint(beast.Skeleton.Tip(limb.End) - beast.Skeleton.Position(limb.End));

        for (int frame = 0; frame < 420; frame++)
        {
            float z = frame / 60f;
            // The body goes 1 m/s for 7 s and sways by up to 8 degrees, so feet are tested while
            // it turns too.
            body.Transform.SetPose(new(0, 0, z), Quaternion.Euler(0, 8 * MathF.Sin(z), 0));
            stands.Clear();
            RunFrame();
            // A copy is needed, as the RunFrame inside the loop can raise SetDown and change the
            // dictionary.
            foreach (var (leg, place) in stands.ToArray())
            {
                var limb = beast.Skeleton.Limbs[(int)beast.Skeleton.FindLimb(leg)];
                Assert.True(Physics.Ray(place + Vector3.Up, Vector3.Down, out var ground));
                // The reported place is that of the foot's tip, which rests above the ground by
                // its height in the resting skeleton.
                off = MathF.Max(off, MathF.Abs(place.Y - ground.Point.Y - beast.Skeleton.Tip(limb.End).Y));
                // and it is still there a little later
                var from = Ball(limb);
                // The body moves on by 1.5 cm, more than the slide allowed, so a foot dragged
                // along with it would be noticed. The next SetPose puts the body back on its
                // course.
                body.Transform.Position += new Vector3(0, 0, .015f);
                RunFrame();
                slid = MathF.Max(slid, Vector3.Distance(from, Ball(limb)));
            }
        }
        // With hardly any steps the two largest errors would stay at 0 and prove nothing.
        Assert.True(steps > 30, $"{steps} steps");
        Assert.InRange(slid, 0, .012f);
        Assert.InRange(off, 0, .02f);

        // Walking must not allocate once it is under way. The handler still runs here, but it
        // writes into storage the dictionary has from the walk before.
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int frame = 0; frame < 60; frame++)
        {
            body.Transform.Position += new Vector3(0, 0, .02f);
            RunFrame();
        }
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        // who stands still comes to rest
        Run(3);
        // ToArray fixes the places now. A lazy query would read them after the second has passed
        // and compare each foot with itself.
        var all = beast.Skeleton.Limbs.Select(Ball).ToArray();
        Run(1);
        Assert.All(beast.Skeleton.Limbs.Zip(all), pair => Assert.True(Vector3.Distance(Ball(pair.First), pair.Second) < .003f));
    }

    sealed class Sheet : Behaviour
    {
        public string Shown;
        public void Show(string frame) => Shown = frame;
    }

    [Fact]
    public void A_flat_picture_has_states_that_tell_it_what_to_show()
    {
        Sheet sheet = new();
        SceneObject flat = new("Flat") { sheet };
        var none = Skeleton.Of(flat);
        Clip Frames(string name) =>
            new ObjectClip(name, .4f) { Loops = true, Events = [new(.1f, "Show", name + " 1"), new(.3f, "Show", name + " 2")] }.On(none);
        Animator animator = new()
        {
            Skeleton = none,
            Machine = new()
            {
                Parameters = { "Moving" },
                Layers = [new("Base") { States = [new("Idle", Frames("Idle")) { Next = [new("Walk", 0, "Moving")] }, new("Walk", Frames("Walk"))] }]
            },
        };
        flat.Add(animator);
        Add(flat);
        Run(.2f);
        Assert.Equal("Idle 1", sheet.Shown);
        animator.SetBool("Moving", true);
        Run(.37f);
        // An object without parts gets no bones from its animator either.
        Assert.Equal(("Walk 2", 0), (sheet.Shown, flat.Transform.Children.Count));
    }

    [Fact]
    public void A_wall_is_ground_for_whoever_stands_on_it()
    {
        Add(new("Wall") { Position = new(5.5f, 0, 0), Parts = [new BoxCollider { Size = new(1, 40, 40) }] });
        var body = Add(Spinster.Beast.Make());
        var legs = body.Get<LegWalk>();
        List<Vector3> places = [];
        legs.SetDown += (_, place) => places.Add(place);
        for (int frame = 0; frame < 120; frame++)
        {
            // up the wall, with the back to the room
            body.Transform.SetPose(new(5, frame / 60f, 0), Quaternion.Look(Vector3.Up, Vector3.Left));
            RunFrame();
        }
        Assert.True(places.Count > 8);
        Assert.All(places, place => Assert.Equal(5, place.X, .02f));
    }

    [Fact]
    public void Who_takes_on_another_body_moves_that_one_and_has_his_own_back_afterwards()
    {
        var beast = Lurcher.Beast;
        SceneObject model = new("Model") { beast.Skeleton.CreateBones() };
        Animator animator = new() { Machine = Survivor.Creature.States };
        Add(new("Somebody") { animator, Survivor.Creature.Skeleton.CreateBones(), model });
        RunFrame();
        // Kept to show later that the first body stood still meanwhile and that its very same bone
        // comes back.
        var own = animator.GetBone(Bone.Head);

        animator.Skeleton = beast.Skeleton;
        animator.Machine = beast.States;
        animator.Root = model.Transform;
        Run(.3f);
        var (head, still) = (animator.GetBone("Head"), own.Rotation);
        // Name and Bone.Head must both lead to the bone below the model, not to the one of the
        // same name in the body left behind.
        Assert.True(head.IsBelow(model.Transform) && head == animator.GetBone(Bone.Head));
        var before = head.Rotation;
        Run(.5f);
        Assert.NotEqual(before, head.Rotation);
        Assert.Equal(still, own.Rotation);

        animator.Skeleton = Skeleton.Human;
        animator.Machine = Survivor.Creature.States;
        // Without a root the animator goes back to the bones of its own object.
        animator.Root = null;
        RunFrame();
        Assert.Same(own, animator.GetBone(Bone.Head));
    }

    [Fact]
    public void States_move_the_parts_of_a_machine_from_where_they_are()
    {
        SceneObject slide = new("Slide") { Position = new(0, .1f, .2f), Angles = new(0, 30, 0) }, trigger = new("Trigger") { Position = new(0, -.05f, 0) };
        SceneObject gun = new("Gun") { new SceneObject("Frame") { Angles = new(0, 90, 0), Parts = [slide, trigger] } };
        // Taken before the animator is added, while the parts are as they were built. Their places
        // and angles are what a state without tracks has to keep.
        var parts = Skeleton.Of(gun);
        var shot =
            new ObjectClip("Shoot", .2f) { Tracks = [new("Slide") { Position = [(0, new(0, .1f, .2f)), (.1f, new(0, .1f, .12f)), (.2f, new(0, .1f, .2f))] }] }
                .On(parts);
        Animator animator = new()
        {
            Skeleton = parts,
            Machine = new()
            {
                Triggers = { "Shoot" },
                Layers = [new("Base")
                {
                    States = [new("Idle", new ObjectClip("Idle", 1) { Loops = true }.On(parts)) { Next = [new("Shoot", 0, "Shoot")] },
                        new("Shoot", shot) { Next = [new("Idle", 0) { After = 1 }] }]
                }],
            },
        };
        gun.Add(animator);
        Add(gun);
        RunFrame();
        Assert.True(Vector3.Distance(new(0, .1f, .2f), slide.Transform.LocalPosition) < 1e-4f);
        Assert.Equal(30, slide.Transform.LocalAngles.Y, .01f);

        animator.SetTrigger("Shoot");
        RunFrame();
        Run(.1f);
        Assert.Equal(.12f, slide.Transform.LocalPosition.Z, .005f);
        // The shot has no track for the trigger, which therefore stays where it was.
        Assert.True(Vector3.Distance(new(0, -.05f, 0), trigger.Transform.LocalPosition) < 1e-4f);
        Run(.2f);
        Assert.Equal(.2f, slide.Transform.LocalPosition.Z, .001f);
        Assert.Same(slide.Transform, animator.GetBone("Slide"));
        Assert.Null(animator.GetBone(Bone.Head));
    }

    [Fact]
    public void A_hand_gets_to_its_place_however_the_body_bows_and_its_sleeve_stretches_for_what_is_farther()
    {
        // The arm is .6 m long from shoulder to hand, so a place 1.5 m ahead of the head can be
        // reached only by stretching it.
        Skeleton body = new("Mannequin",
        [
            new("Hips", null, new(0, 1, 0)), new("Head", "Hips", new(0, 1.6f, 0), new(0, 1.8f, 0)),
            new("Left Arm", "Hips", new(-.2f, 1.5f, 0)), new("Left Elbow", "Left Arm", new(-.2f, 1.2f, 0)),
            new("Left Hand", "Left Elbow", new(-.2f, .9f, 0), new(-.2f, .8f, 0))
        ]);
        Vector3 near = new(-.1f, -.1f, .35f), far = new(-.1f, 0, 1.5f);
        var clip = new ObjectClip("Reach", 2)
        {
            Tracks = [new("Hips") { Angles = [(0, default), (1, new(40, 25, 0)), (2, default)] }],
            Limbs = [new("Left Arm", "Head") { Place = [(0, near), (1, near), (2, far)], Angles = [(0, new(-90, 0, 0))], Begins = .2f }]
        }.On(body);

        Figure figure = new(body);
        Vector3 HandAt(float time)
        {
            // The clip adds to the numbers in place, so each call begins with its own copy of the
            // resting pose.
            var numbers = (float[])body.Rest.Clone();
            clip.Add(time / clip.Length, 1, numbers, body);
            figure.Take(numbers);
            return figure.Positions[(int)body.Find("Left Hand")];
        }
        Assert.True(Vector3.Distance(new(-.2f, .9f, 0), HandAt(.1f)) < .15f, "it begins too early");
        int head = (int)body.Find("Head");
        foreach (var (time, place) in new[] { (.5f, near), (.8f, near), (1, near), (2, far) })
        {
            // This also poses the figure, and the head and fingers read below belong to that same
            // moment, so the call has to come first.
            var hand = HandAt(time);
            Assert.Equal(0, Vector3.Distance(figure.Positions[head] + figure.Turns[head] * place, hand), .01f);
            // its fingers point ahead of the face
            var fingers = (figure.Tip((Bone)body.Find("Left Hand")) - hand).Normalized;
            Assert.True(Vector3.Dot(fingers, figure.Turns[head] * Vector3.UnitZ) > .99f, $"{fingers} at {time} s");
        }
    }
}
