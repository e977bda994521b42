/*
 * Furnishes a study whose desk drawer is held shut by a padlock with number wheels. Build places
 * the furniture, Drawer makes the moving drawer and returns the list of calls that open it, and
 * Padlock hangs the lock on that drawer. On the right number the padlock's unlock event lets the
 * Shackle spring up and begins the device's look at the drawer, which was given the opening list.
 * That list moves the drawer and makes the sheet in it reachable.
 */
namespace HollowHunt;

/// <summary>A desk whose drawer has a padlock. Its number stands on the back of a note.</summary>
sealed class Study : HouseRoom
{
    /// <summary>
    /// Padlock makes one wheel for each character, and they must be digits, as the wheels carry
    /// nothing else. The note in Build spells the number out by hand, so both have to change
    /// together.
    /// </summary>
    internal const string Code = "527";

    static readonly Material
        brass = new() { Surface = SurfaceKind.Metal, Color = new(.72f, .55f, .24f), Metal = .8f, Shine = .55f },
        ivory = new() { Surface = SurfaceKind.Plain, Color = new(.86f, .82f, .7f), Shine = .4f };

    static readonly Sound
        click = new("wheel clicks", () => Wave.Noise(.03f, 12).Band(2600, 5).Struck(.03f).Loud(-24).Samples),
        opens = new("padlock opens",
            () => Wave.Noise(.05f, 4).Band(1900, 4).Struck(.05f).With(Wave.Tone(.3f, 520).Struck(.25f), .3f, .05f).Loud(-20).Samples);

    public override string Name => "Study";

    public override void Build(Site at)
    {
        at.At(-Wide / 2 + .8f, 0, 2).Turned(90).Books(.8f);
        at.At(2.2f, 0, Deep).Turned(180).Books(-House.Wall / 2 + .02f);
        var shelf = at.At(Wide / 2 - .45f, 0, 2.4f);
        shelf.Table(Stuffs.Oak, .8f, 1.4f, .8f);
        shelf.At(-.1f, .802f, 0).Turned(90)
            .Put(Closely.Sheet("Note", "To whoever minds the house<br><br>I never forget a number.<br>I only turn away from it.", "Drawer<br><br>5  2  7"));

        Cupboard.Build(at.At(Wide / 2, 0, 5.3f).Turned(90), Stuffs.Oak,
            Closely.Sheet("Letter", "Whoever opens every door<br>finds my letters.<br><br>My numbers lie<br>before his eyes."));

        var desk = at.At(-Wide / 2 + .8f, 0, Deep * .62f).Turned(-90);
        // The cabinet on the left ends at x = -.42 and the board on the right begins at .74. The
        // gap of 1.16 has its middle at x = .16, where the drawer's front of 1.1 fits with .03 to
        // spare on either side.
        desk.Box(Stuffs.Oak, new(0, .77f, .35f), new(1.7f, .05f, .85f)).Box(Stuffs.Oak, new(-.62f, .38f, .35f), new(.4f, .74f, .75f))
            .Box(Stuffs.Oak, new(.78f, .38f, .35f), new(.08f, .74f, .75f)).Solid(new(0, .4f, .35f), new(1.7f, .8f, .8f), Ground.Wood);
        // Arguments are evaluated from left to right, so Drawer has already filled the out
        // variable when it is passed as the third.
        Padlock(desk, Drawer(desk, out var drawer), drawer);
    }

    /// <summary>What lies in it can't be reached before it is open.</summary>
    static EventList Drawer(Site desk, out SceneObject drawer)
    {
        // The drawer starts at z = .35 and its goal lies at -.1, so it comes out by .45. The goal
        // hangs on the desk, since on the drawer it would move away along with it.
        simpleMoveObjectSystem pull = new() { movementSpeed = .5f };
        drawer = desk.At(.16f, .64f, .35f).Moving("Drawer", box => box
            .Box(Stuffs.Oak, new(0, 0, -.4f), new(1.1f, .2f, .03f)).Box(Stuffs.Crate, new(0, -.09f, 0), new(1.04f, .015f, .76f))
            .Box(Stuffs.Crate, new(-.52f, -.02f, 0), new(.015f, .14f, .76f)).Box(Stuffs.Crate, new(.52f, -.02f, 0), new(.015f, .14f, .76f))
            .Tube(brass, new(.3f, 0, -.44f), new(.42f, 0, -.44f), .01f, sides: 8), pull);
        (pull.objectToMove, pull.targetPositionTransform) = (drawer.Transform, desk.Put(new("Pulled out") { Position = new(.16f, .64f, -.1f) }).Transform);

        var sheet = Closely.Sheet("Sheet of music", $"For the piano<br><br>{MusicRoom.Tune}");
        sheet.Transform.SetLocalPose(new(-.2f, -.07f, -.2f), Quaternion.Identity);
        drawer.Add(sheet);
        // or it would be nearer than the lock
        var reach = sheet.Get<SphereCollider>();
        reach.Enabled = false;
        EventList opens = new() { pull.activateMovement };
        // Comes with the start of the movement, not with its end.
        opens.AddListener(() => reach.Enabled = true);
        return opens;
    }

    static void Padlock(Site desk, EventList opened, SceneObject drawer)
    {
        const float high = .64f - Usable.High, radius = .028f, wide = .026f;
        Site body = new();
        body.Box(brass, new(0, 0, .03f), new(.15f, .1f, .03f)).Box(brass, new(-.062f, 0, 0), new(.018f, .07f, .05f))
            .Box(brass, new(.062f, 0, 0), new(.018f, .07f, .05f))
            // between them stands what counts
            .Box(Stuffs.Dark, new(-.06f, 0, -.0255f), new(.014f, .003f, .002f)).Box(Stuffs.Dark, new(.06f, 0, -.0255f), new(.014f, .003f, .002f));
        // Kept apart from the body, as the clip lifts the bow alone.
        Site bow = new();
        foreach (int side in (int[])[-1, 1]) bow.Tube(Stuffs.Steel, new(side * .045f, .02f, .03f), new(side * .045f, .1f, .03f), .007f, sides: 8);
        bow.Tube(Stuffs.Steel, new(-.05f, .1f, .03f), new(.05f, .1f, .03f), .007f, sides: 8);

        // wheels turn about their own Z, which lies across the lock
        SceneObject mark = new("Mark")
        {
            new MeshRenderer
            {
                Mesh = new MeshBuilder().Box(default, new(.004f, .004f, wide * .8f)).Build("Mark"),
                Material = Stuffs.Glow(new(1.2f, .5f, .1f)), CastsShadows = false
            }
        };
        // The quarter turn lays the wheels' Z along the lock from left to right and points their
        // own X at the viewer. So the digit at a wheel's +X is the one that is read, and the
        // mark's offset of radius in X brings it forward.
        SceneObject axle = new("Axle") { Angles = new(0, 90, 0), Parts = [mark] };
        padlockSystem padlock = new()
        {
            correctCode = Code, numbersPerWheel = 10, waitDelayAfterUnlock = 1.5f, allowToUseKeyboard = true, allowKeyboardControls = true,
            // faster than anybody taps, since a wheel that turns is deaf
            rotateWheelSpeed = 25,
            useSwipeToRotateWheels = true, useSwipeAndClickForWheels = true, minSwipeDist = 14, useEventsOnUnlock = true,
            keyPressSound = click, corretPassSound = opens, currentWheelMark = mark.Transform, currentWheelMarkOffset = new(radius, -radius - .008f, 0),
        };
        for (int i = 0; i < Code.Length; i++)
        {
            // With a pitch of .026 + .006 the wheels sit at -.032, 0 and .032. Subtracting 1
            // centres them for three digits and for no other length.
            var wheel = Wheel(radius, wide, new(0, 0, (i - 1) * (wide + .006f)));
            axle.Add(wheel);
            padlock.wheels.Add(new() { name = $"Wheel {i + 1}", wheelTransform = wheel.Transform });
        }
        // Has to follow the loop, which fills wheels[0]. Mark and wheels are children of the same
        // axle, so the local position and the offset can be added directly.
        mark.Transform.LocalPosition = padlock.wheels[0].wheelTransform.LocalPosition + padlock.currentWheelMarkOffset;

        // it hangs on the drawer, and comes out with it
        ClipPlayer springs = new() { Clips = [new("Open", .1f) { Tracks = [new("Shackle") { Position = [(0, default), (.1f, new(0, .028f, 0))] }] }] };
        Shackle shackle = new();
        padlock.eventOnUnlock.Add(shackle.Spring);
        SceneObject whole = new("Lock")
        {
            Position = new(0, 0, -.44f), Parts = [axle, springs, shackle, new SceneObject("Shackle") { Parts = [.. bow.Finish()] }]
        };
        whole.Add(body.Finish());
        drawer.Add(whole);
        var device = desk.Prepare(click, opens)
            .Device("Padlock", "Take a closer look", new("View") { Position = new(.16f, high + .02f, -.34f), Angles = new(3, 0, 0) },
            new() { padlock.activatePadlock }, false, padlock,
            DeviceKeys.Of(("Turn the wheels", [DeviceKeys.Walking])));
        // Waits until here because it needs the device, and the device needs the padlock.
        padlock.eventOnUnlock.Add(device.LooksAt(drawer.Transform, opened).Begin);
    }

    /// <summary>With its numbers around it.</summary>
    static SceneObject Wheel(float radius, float wide, Vector3 place)
    {
        SceneObject wheel = new("Wheel")
        {
            Position = place,
            Parts = [new MeshRenderer
            {
                Mesh = new MeshBuilder().Cylinder(new(0, 0, -wide / 2), new(0, 0, wide / 2), radius, sides: 20).Build("Wheel"),
                Material = ivory, CastsShadows = false
            },
                new BoxCollider { Size = new(radius * 2, radius * 2, wide) }],
        };
        for (int number = 0; number < 10; number++)
        {
            // Ten steps of 36 degrees fill the circle, matching numbersPerWheel. Number 5 gets 180
            // degrees, which takes its place from x = .0286 to -.0286, on the side away from
            // number 0. The extra .0006 lifts the text off the surface, and Look points its
            // forward at the axis, so that it reads from outside.
            var turn = Quaternion.Euler(0, 0, number * 36);
            SceneObject digit = new($"{number}") { new WorldText { Text = $"{number}", Size = .02f, Color = new(.1f, .07f, .05f), Font = Look.Titles } };
            digit.Transform.SetLocalPose(turn * new Vector3(radius + .0006f, 0, 0), turn * Quaternion.Look(new(-1, 0, 0)));
            wheel.Add(digit);
        }
        return wheel;
    }
}

/// <summary>Of an open padlock.</summary>
public class Shackle : Behaviour
{
    /// <summary>
    /// The name must match the clip in Padlock, and the ClipPlayer must sit on the same object as
    /// this, as it does on the lock.
    /// </summary>
    public void Spring() => Get<ClipPlayer>().Play("Open");
}
