/*
 * Gives the player the means to control things from afar, and builds a corner with things to try
 * it on. Give joins an overrideElementControlSystem to a Remote, which answers the key and shows
 * or hides the hints. The puppet and the gun bring their own keys and view, while the ball and the
 * crates carry just an objectToOverrideSystem and are left to the default Roller.
 */
using static Qorvel.inputManager;

namespace HollowHunt;

/// <summary>One's own body waits while one is somebody else: a ball, a gun on a post, another character.</summary>
sealed class RemoteControl : Capability
{
    const float Reach = 40;

    /// <summary>What can be looked at to take it over.</summary>
    static readonly int Seen = 1 << 0 | 1 << GameLayers.Hunters | 1 << GameLayers.Vehicles | 1 << GameLayers.Knobs;

    static readonly Material
        rubber = new() { Surface = SurfaceKind.Plain, Color = new(.82f, .24f, .1f), Shine = .5f },
        stripe = new() { Surface = SurfaceKind.Plain, Color = new(.93f, .89f, .78f), Shine = .4f },
        track = new() { Surface = SurfaceKind.Concrete, Color = new(.5f, .48f, .45f), Wear = .5f },
        planks = new() { Surface = SurfaceKind.Planks, Color = new(.56f, .42f, .28f), Wear = .4f };

    public override string Name => "Remote control";
    public override string Hint => "Look at the ball, somebody, a crate or the gun";

    public override KeyAction[] Keys =>
    [
        new(Remote.TakeControl, KeyCode.F8, joystickButtons.LeftStickClick)
        {
            // The same key lets go again, and TakeOrLetGo does so when the player's components are
            // paused, so it has to work in that state as well.
            OnPad = While.WithBumper,
            During = While.OnFoot | While.ControllingAfar | While.InVehicle, WorksWhilePaused = true,
            Pressed = c => new() { c.SceneObject.Get<Remote>().TakeOrLetGo },
        },
        // in the table for whatever is controlled
        new(Remote.Act, KeyCode.Mouse0, joystickButtons.RightTrigger) { During = While.ControllingAfar },
    ];

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        overrideElementControlSystem control = new()
        {
            layer = Seen, raycastDistance = Reach, raycastRadius = .3f, raycastPosition = character.mainPlayerCamera.lookTransform,
            checkForExternalObjectsToDriveOrRideEnabled = false, useSmoothTransition = true, launchCameraSpeed = 22, backCameraSpeed = 7,
            cameraRotationSpeed = 6, defaultOverrideController = Roller.Make(),
        };
        // These words are replaced as Remote looks around: it takes the first two labels of each
        // hint as key and text, and fills in the key from the table.
        SceneObject hint = Pieces.KeyHint("F8", "Take control"), deed = Pieces.KeyHint("", "Fire");
        SceneObject mark = new("Mark")
        {
            Pane.At(Align.Center, 12, 12), new Image { Color = Look.Bone.WithAlpha(.85f), Radius = 8, Line = 2, TakesPointer = false }
        };
        deed.Get<Pane>().AnchoredPosition = new(0, 184);
        // Hidden until Remote finds something to control or control has begun.
        hint.Active = deed.Active = mark.Active = false;
        character.SceneObject.Add(control);
        character.SceneObject.Add(new Remote { control = control, hint = hint, deedHint = deed, mark = mark });
        player.Add(new SceneObject("Remote") { new Canvas { Order = 1 }, hint, deed, mark });
    }

    public override Corner Corner => new(20, 26, at =>
    {
        Ball(at.At(-4, .45f, 3));
        Course(at);

        // who lives here has a place of his own, and can be sent into the course as well
        at.At(3, 0, 2.4f).Put(Puppet.Give(StandIn.Make(MrLong.Creature, default)));
        for (int i = 0; i < 3; i++) at.Loose(Stuffs.Crate, new(5.5f + i * .9f, .3f, 3.4f + i % 2), new(.6f), 9).Add(new objectToOverrideSystem());

        at.Tube(Stuffs.Iron, new(8, 0, 5), new(8, 1.2f, 5), .045f, sides: 10).Tube(Stuffs.Iron, new(8, 0, 5), new(8, .06f, 5), .4f, sides: 16);
        at.At(8, 1.25f, 5).Put(RemoteGun.Make(Firearms.Rifle));
        foreach (float x in (float[])[5.4f, 7.2f, 9]) ShootingRange.Target(at.At(x, 0, 22));
    });

    /// <summary>
    /// The collider's radius is .4. The stripe's is .403, just enough to show above the rubber.
    /// </summary>
    static void Ball(Site at)
    {
        const float size = .8f;
        at.Moving("Ball", ball =>
        {
            ball.Ball(rubber, default, new(size), 20);
            ball.Tube(stripe, new(0, 0, -.04f), new(0, 0, .04f), size * .504f, sides: 36);
            foreach (int side in (int[])[-1, 1]) ball.Ball(stripe, new(0, 0, side * size * .42f), new(.24f, .24f, .16f), 12);
        }, new Body { Mass = 8, Smooth = true, AngularDrag = .4f }, new SphereCollider { Radius = size / 2 }, new objectToOverrideSystem());
    }

    /// <summary>Round a bend, up a ramp, over a gap and through the gates.</summary>
    static void Course(Site at)
    {
        at.Box(track, new(-4, -.06f, 12), new(9, .2f, 22));
        foreach (int side in (int[])[-1, 1]) at.Block(planks, new(-4 + side * 4.6f, .15f, 12), new(.2f, .3f, 22), Ground.Wood);
        at.Block(planks, new(-4, .15f, 23), new(9.4f, .3f, .2f), Ground.Wood);
        // The first plank covers x from -8.5 to -3.5, the second from -4.5 to .5. They overlap by
        // a metre, so one must weave through, and the first two gates stand in the openings left
        // beside them.
        at.Block(planks, new(-6, .2f, 7.4f), new(5, .4f, .3f), Ground.Wood).Block(planks, new(-2, .2f, 10), new(5, .4f, .3f), Ground.Wood);
        // Climbs to about .79 m near z = 16.2. The platform beyond begins at z = 18.2 with its top
        // at .76, which leaves a gap of some 2 m to jump.
        at.At(-4, 0, 13).Turned(pitch: -14).Block(planks, new(0, -.05f, 1.6f), new(3, .1f, 3.3f), Ground.Wood);
        at.Block(planks, new(-4, .38f, 19.4f), new(3, .76f, 2.4f), Ground.Wood);
        // Starts level with the platform's top and comes down to about .06 m, close to the track's
        // surface at .04, so a ball rolls off without a step.
        at.At(-4, .76f, 20.6f).Turned(pitch: 20).Block(planks, new(0, -.05f, 1), new(3, .1f, 2.1f), Ground.Wood);
        (float X, float Y, float Z)[] gates = [(-2.2f, 0, 7.4f), (-6, 0, 10), (-4, .76f, 19.4f), (-7, 0, 17)];
        // The third gate is raised by .76 to stand on the platform; move both together.
        foreach (var (x, y, z) in gates) Gate.Build(at.At(x, y, z));
    }
}
