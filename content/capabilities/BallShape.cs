/*
 * Lets a character turn into a rolling ball and back. Give registers the ball made by Make as a
 * vehicle and adds CurlingUp, whose Turn answers the key: on foot he leaps, curls up and only then
 * becomes the ball, otherwise the change is immediate. ClosingPlates sits on the ball, lets its
 * shell grow to full size whenever it is enabled, and hides the plates from a camera inside. Build
 * sets up a pipe and a wall to try it on.
 */
using static Engine.Shape;
using static Qorvel.inputManager;

namespace HollowHunt;

/// <summary>He curls up into an armoured ball, rolls through whatever is too low for him, and up walls.</summary>
sealed class BallShape : WayAbout
{
    /// <summary>
    /// Shell, collision shape, seat and rolling plan all build on this one number.
    /// </summary>
    const float Radius = .5f;

    static readonly Finish plates = Finish.Painted(new(.16f, .2f, .24f), .7f), brass = Finish.Brass, light = Finish.Glowing(new(.5f, 1.6f, 2.4f));

    static readonly Material
        concrete = new() { Surface = SurfaceKind.Concrete, Color = new(.55f, .53f, .49f), Wear = .5f },
        tiles = new() { Surface = SurfaceKind.Bricks, Color = new(.28f, .42f, .46f), SecondColor = new(.2f, .3f, .33f), Wear = .4f };

    /// <summary>Nobody sees what is in it.</summary>
    static readonly Thing middle = new("Sphere") { Solid = [new(new(-Radius, 0, -Radius), new(Radius, 2 * Radius, Radius))], Shape = static _ => { } };

    /// <summary>Plates, with light between them.</summary>
    static readonly Thing shell = new("Shell")
    {
        Scale = 1,
        Shape = static shell =>
        {
            Place armour = shell.Piece("Plates", plates), seams = shell.Piece("Seams", light, grain: .6f);
            armour.Add(plates, Ball(default, Radius));
            // At .14 above or below the middle the ball is .48 wide in radius, so the groove runs
            // right along its surface.
            foreach (int end in (int[])[-1, 1]) armour.Carve(plates, Ring(new(0, end * .14f, 0), .48f, .014f));
            for (int i = 0; i < 3; i++)
            {
                // Three full circles, 60 degrees apart, cut .024 deep. The light in them reaches
                // out to .474 + .011 = .485, above the groove's floor at .476 but still below the
                // plates at .5.
                armour.Carve(plates, Ring(default, Radius, .024f).Turned(yaw: i * 60, roll: 90));
                seams.Add(light, Ring(default, Radius - .026f, .011f).Turned(yaw: i * 60, roll: 90));
            }
            var hubs = shell.Piece("Hubs", brass);
            // Ends at .505, so the hubs stand 5 millimetres out of the plates.
            foreach (int end in (int[])[-1, 1]) hubs.Add(brass, Cone(new(0, end * .44f, 0), new(0, end * .505f, 0), .17f, .13f, .012f));
        },
    };

    static readonly RollingBall plan = new() { Inside = middle, Skin = shell, Radius = Radius, Mass = 70, Behind = 3.6f };

    public override string Name => RollingBall.KeyPage;
    public override string Hint => "Become a ball; roll through the pipe and up the wall";
    public override Stretch Stretch => Stretch.Pipe;
    public override While During => While.Rolling;

    /// <summary>
    /// The first key works on foot and rolling alike, since Turn goes both ways. The others have no
    /// handler here; they only give name and button.
    /// </summary>
    public override KeyAction[] Keys =>
    [
        new(DriverPanel.TurnsBack, KeyCode.F7)
        {
            During = While.OnFoot | While.Rolling, Pressed = static c => new() { c.SceneObject.Get<CurlingUp>().Turn }
        },
        new(RollingBall.Jump, KeyCode.Space, joystickButtons.A), new(RollingBall.Hold, KeyCode.Mouse0, joystickButtons.RightBumper),
        new(RollingBall.Brake, KeyCode.C, joystickButtons.LeftTrigger),
    ];

    /// <summary>
    /// No transition leads into this state; CurlingUp fades to it by the clip's name. Of the two
    /// ways out the one with the condition stands first, so that it is tried before the one that
    /// fits any case.
    /// </summary>
    public override Moves Moves(Creature who) => new()
    {
        States = [new(Clips.CurlUp.Name, Clips.CurlUp) { Next = [new("Airborne", .1f, "!OnGround") { After = 1 }, new("Grounded", .1f) { After = 1 }] }]
    };

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        // the first time it is there at once, too
        if (Drawing.Painter != null) Background.Prepare(shell.Prepare);
        var who = character.mainPlayerController;
        // The ball is a vehicle, so the right to be one is given together with the rights to enter
        // and drive.
        who.canUseSphereMode = who.canGetOnVehicles = who.canDrive = true;
        SoundSource refusal = new() { Sound = Signals.Refused, Spatial = 0, Group = SoundGroup.Effects };
        player.Add(new SceneObject("No room") { refusal });
        // The entry's name is the same as the one Make gives the vehicle.
        playerSphereModeSystem shape = new()
        {
            sphereModeEnabled = true, vehicleInfoList = [new() { Name = "Sphere", vehiclePrefab = Make() }], eventOnNoRoom = { refusal.Play }
        };
        character.Add(shape);
        character.SceneObject.Add(new CurlingUp { shape = shape });
    }

    internal static SceneObject Make() => plan.Make(static (vehicle, inside) =>
    {
        // Puts his feet at the bottom of the ball, one radius below its middle.
        SceneObject place = new("Place") { Position = new(0, -Radius, 0) };
        inside.Add(place);
        vehicle.Add(new ClosingPlates());
        // he stands up right where it lies
        var stands = Sitting.Mark(vehicle, "Stands up", new(0, .3f, 0));
        return new()
        {
            Name = "Sphere", useIKOnVehicle = false,
            vehicleSeatInfo = new()
            {
                seatTransform = place.Transform, isDriverSeat = true, leftGetOffPosition = stands, rightGetOffPosition = stands, getOffDistance = .6f
            },
        };
    });

    /// <summary>A pipe through which nobody else fits, and a wall behind it.</summary>
    public override void Build(Site at)
    {
        // The opening is 1.3 wide and 1.2 high. A ball one metre across has .15 to spare on each
        // side and .2 above.
        const float near = 2.4f, far = 7.4f, wide = 1.3f, high = 1.2f, thick = .25f, wall = 9.2f, top = 3;
        var pipe = at.At(0, 0, (near + far) / 2);
        foreach (int side in (int[])[-1, 1]) pipe.Block(concrete, new(side * (wide + thick) / 2, high / 2, 0), new(thick, high, far - near));
        pipe.Block(concrete, new(0, high + thick / 2, 0), new(wide + 2 * thick, thick, far - near));
        // Its face is at 9.2, which leaves 1.8 metres behind the pipe's end to gather speed.
        at.Block(tiles, new(0, top / 2, wall + 2), new(5, top, 4));
    }
}

/// <summary>He leaps, curls up, and is a ball before he comes down.</summary>
public class CurlingUp : Behaviour
{
    /// <summary>Seconds, and metres a second.</summary>
    const float Lasts = .24f, Leaps = 3.4f, Drops = 4;

    public playerSphereModeSystem shape;

    Routine curls;

    /// <summary>
    /// Presses during the curl are ignored, or a second one would undo the first. The leap needs a
    /// player on his feet and on the ground; in the air, or when turning back, the shape changes at
    /// once.
    /// </summary>
    public void Turn()
    {
        if (curls is { IsRunning: true }) return;

        // Only on the way into the ball, while usingSphereMode is still false.
        if (!shape.usingSphereMode) OneShape.PutOff(SceneObject);
        if (shape.usingSphereMode || Get<playerController>() is not { playerOnGround: true, IsOnHisFeet: true } who) shape.toggleSphereModeActiveState();
        else StartRoutine(ref curls, Curl(who));
    }

    IEnumerator<Wait> Curl(playerController who)
    {
        who.animator.CrossFade(Clips.CurlUp.Name, .06f);
        who.externalForce(who.Transform.Up * Leaps);
        Sounds.PlayAt(Gestures.Leap, who.Transform.Position);
        yield return Wait.Seconds(Lasts);
        // Set rather than toggled, so a change during the leap can't turn it round. The vehicle
        // may take some frames to appear; the wait ends after 12, so the routine also finishes
        // when there is no room for a ball.
        shape.setSphereModeActiveState(true);
        for (int i = 0; i < 12 && who.currentVehicle == null; i++) yield return Wait.Frame;
        // steel doesn't hang in the air as he did
        if (shape.usingSphereMode && who.currentVehicle?.Get<Body>() is { } ball) ball.Velocity -= who.Transform.Up * Drops;
    }
}

/// <summary>The plates of a ball close round who is in it. An eye within sees only their shadow.</summary>
public class ClosingPlates : Behaviour
{
    const float Seconds = .14f, Least = .6f;

    static readonly Sound clack = new("plates close", 3, i => Knocks.Panel.Struck(1300 + 120 * i, 40 + i, .12f)
        .With(Knocks.Panel.Struck(700, 50 + i, .2f), .7f, .06f).Loud(-20).Samples);

    readonly List<Renderer> plates = [];
    float since;

    protected override void OnEnable()
    {
        // Starts over with each enabling; the list is emptied first, or plates would be in it
        // twice.
        since = 0;
        plates.Clear();
        Get<sphereController>().sphereTransform.SceneObject.GetAllBelow(plates);
        Sounds.PlayAt(clack, Transform.Position);
    }

    protected override void OnFrame()
    {
        // Grows from .6 to 1, for example .8 after .07 seconds. The frame that passes .14 is held
        // at exactly 1 by the Min, and later ones stop here.
        if (since > Seconds) return;

        since += Time.FrameTime;
        Get<sphereController>().sphereTransform.LocalScale = new(float.Lerp(Least, 1, MathF.Min(1, since / Seconds)));
    }

    protected override void OnAfterFrame()
    {
        var ball = Get<sphereController>();
        // An eye nearer to the middle than the radius is inside. Otherwise, or without a main
        // camera, this is null, which makes the plates visible again once the eye has left.
        var within = Camera.Main is { } eye && Vector3.Distance(eye.Transform.Position, ball.sphereTransform.Position) < ball.sphereRadius ? eye : null;
        foreach (var plate in plates) plate.HiddenFrom = within;
    }
}
