using static Qorvel.inputManager;

namespace HollowHunt;

/// <summary>Any wall can be the ground, once one has stepped onto it or flown there; and without weight one floats.</summary>
sealed class WallWalking : Capability
{
    /// <summary>Metres a second.</summary>
    const float FlightSpeed = 16;

    /// <summary>Degrees a second, without weight.</summary>
    const float Rolls = 70;

    static readonly Material
        slabs = new() { Surface = SurfaceKind.Tiles, Color = new(.74f, .72f, .66f), SecondColor = new(.45f, .5f, .5f), Size = 3, Wear = .4f },
        trim = new() { Surface = SurfaceKind.Metal, Color = new(.2f, .45f, .45f), Metal = .4f };

    static readonly Color power = new(.45f, .8f, 1), bodyInFlight = new(.75f, .9f, 1.45f);
    static readonly Lazy<Mesh> toEarth = new(static () => new MeshBuilder()
        .Cylinder(new(0, .11f, 0), new(0, -.01f, 0), .011f, sides: 8).Cylinder(new(0, -.01f, 0), new(0, -.1f, 0), .036f, 0, 12).Build("Arrow"));

    public override string Name => "Walking on walls";
    public override string Hint => "Carry a blue box into the light";

    public override While During => While.OnFoot | While.Flying;

    public override KeyAction[] Keys =>
    [
        // what counts in the air is told first
        new("Rise, then fly where I look", KeyCode.KeypadEnter)
        {
            During = While.OnFoot | While.Flying | While.FreeHands, Pressed = c => new() { c.SceneObject.Get<WallStep>().RiseOrFly }
        },
        new("Fly no farther", KeyCode.B, joystickButtons.X)
        {
            OnPad = While.WithBumper, During = While.Flying,
            Pressed = c => new() { { c.mainGravitySystem.inputSetGravityPowerState, false }, c.mainGravitySystem.disableFreeFloatingModeOnIfActive }
        },
        new("Fly faster", KeyCode.LeftShift, joystickButtons.RightTrigger)
        {
            OnPad = While.AnyHands & ~While.Gun,
            During = While.Flying, Pressed = c => new()
            {
                { c.mainGravitySystem.inputChangeGravitySpeed, true }, { c.mainPlayerController.inputSetChangeZeroGravityMovementSpeeState, true },
                { c.mainPlayerController.inputSetChangeFreeFloatingMovementSpeeState, true }
            },
            Released = c => new()
            {
                { c.mainGravitySystem.inputChangeGravitySpeed, false }, { c.mainPlayerController.inputSetChangeZeroGravityMovementSpeeState, false },
                { c.mainPlayerController.inputSetChangeFreeFloatingMovementSpeeState, false }
            }
        },
        new("Hold to rise and sink", KeyCode.G)
        {
            During = While.Flying, Pressed = c => new() { { c.mainPlayerController.inputSetMoveVerticallyState, true } },
            Released = c => new() { { c.mainPlayerController.inputSetMoveVerticallyState, false } }
        },
        new("Step onto the wall", KeyCode.Y)
        {
            During = While.OnFoot | While.Flying | While.Soaring, Pressed = c => new() { c.SceneObject.Get<WallStep>().Step }
        },
        new("Fly where I look", KeyCode.N, joystickButtons.RightBumper)
        {
            OnPad = While.WithBumper | While.FreeHands, Pressed = c => new() { { c.mainGravitySystem.inputSetGravityPowerState, true } }
        },
        new("Turn over", KeyCode.U)
        {
            During = While.OnFoot | While.Flying | While.Soaring, Pressed = c => new() { c.SceneObject.Get<WallStep>().ReverseGravity }
        },
        new("Float upright", KeyCode.J, joystickButtons.Y)
        {
            During = While.Flying, Pressed = c => new() { c.mainGravitySystem.inputResetRotationOnZeroGravity }
        },
        new("Glide onto what lies ahead", KeyCode.M, joystickButtons.X)
        {
            OnPad = While.World | While.AnyHands & ~While.Gun, During = While.Flying,
            Pressed = c => new() { c.mainGravitySystem.inputAdjustToSurfaceOnZeroGravity }
        },
    ];

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        GiveGravity(character);
        character.SceneObject.Add(new WallStep());
        var view = character.mainPlayerCamera;
        (view.canRotateForwardOnZeroGravityModeOn, view.rotateForwardOnZeroGravitySpeed) = (true, Rolls);
        ShowFlight(character, player);
    }

    /// <summary>A ring while he chooses where to fly; another colour and an arrow to the earth until he stands there again.</summary>
    static void ShowFlight(playerComponentsManager character, SceneObject player)
    {
        var gravity = character.SceneObject.Get<gravitySystem>();
        var ring = Reticle.Circle.Make();
        ring.Get<Pane>().Size = new(44);
        ring.Active = false;
        player.Add(new SceneObject("Where to fly") { new Canvas { Order = -2 }, ring });
        SceneObject arrow = new("To the earth")
        {
            Position = new(0, 2.2f, 0), Parts = [new MeshRenderer { Mesh = toEarth.Value, Material = Stuffs.Glow(power * 1.5f), CastsShadows = false }]
        };
        arrow.Active = false;
        character.SceneObject.Add(arrow);
        (gravity.cursor, gravity.arrow) = (ring, arrow);
        gravity.hoverSpeed = 2.5f;
        gravity.hoverAmount = .004f;
        gravity.hoverSmooth = .25f;
        gravity.changeModelColor = true;
        gravity.powerColor = bodyInFlight;
        gravity.materialToChange = [true];
    }

    /// <summary>For hunters as well.</summary>
    public static void GiveGravity(playerComponentsManager character)
    {
        var (body, controller) = (character.SceneObject, character.mainPlayerController);
        SceneObject middle = new("Middle") { Position = new(0, 1, 0) };
        // they feel for the wall ahead, and for what lies beyond an edge
        SceneObject ahead = new("Ahead") { Position = new(0, .35f, 0) }, beyond = new("Beyond") { Position = new(0, -.3f, .7f), Angles = new(0, 180, 0) },
            feelers = new("Feelers") { ahead, beyond };
        gravitySystem gravity = new()
        {
            playerCameraGameObject = controller.playerCameraGameObject,
            mainRigidbody = controller.mainRigidbody, playerCollider = controller.capsule, gravityCenter = middle.Transform, layer = GameLayers.Ground,
            gravityAdherenceRaycastParent = feelers.Transform,
            surfaceInFrontRaycastTransform = ahead.Transform, surfaceBelowRaycastTransform = beyond.Transform, surfaceInFrontRaycastDistance = .55f,
            surfaceBelowLedgeRaycastDistance = 1, circumnavigateRotationSpeed = 8, surfaceInFrontRotationSpeed = 5.5f, belowLedgeRotationSpeed = 5.5f,
            checkSurfaceInFront = true, checkSurfaceBelowLedge = true, gravityPowerEnabled = true, gravityPowerInputEnabled = true,
            searchSurfaceSpeed = FlightSpeed / (9.8f * controller.mainRigidbody.Mass), rotateToSurfaceSpeed = 1.6f, rotateToRegularGravitySpeed = 1.6f,
            canResetRotationOnZeroGravityMode = true, canAdjustToForwardSurface = true, canAdjustToForwardSurfaceUpright = true,
            setOnGroundStateOnTeleportToSurfaceOnZeroGravity = true,
            forwardSurfaceRayPosition = controller.mainCameraTransform,
        };
        body.Add(middle);
        body.Add(feelers);
        body.Add(gravity);
        controller.gravityManager = gravity;
        controller.zeroGravityMovementSpeed = 3;
        controller.canMoveVerticallyOnZeroGravity = true;
        controller.zeroGravityControlSpeed = 1.2f;
        controller.zeroGravityLookCameraSpeed = 5;
        (controller.pauseCheckOnGroundStateZG, controller.pushPlayerWhenZeroGravityModeIsEnabled) = (true, true);
        (controller.freeFloatingMovementSpeed, controller.freeFloatingControlSpeed) = (3, 1.2f);
        controller.canMoveVerticallyOnFreeFloating = true;
    }

    public override Corner Corner => new(14, 18, at =>
    {
        // a hollow cube without a front, in which every side can be walked on
        const float size = 8, thick = .6f;
        var room = at.At(0, 0, 9);
        SceneObject walls = new("Walls") { Tag = "sphere", Parts = [new footStepSurfaceSystem { surfaceName = nameof(Ground.Concrete) }] };
        void Side(Vector3 center, Vector3 size)
        {
            room.Box(slabs, center, size);
            walls.Add(new BoxCollider { Center = center, Size = size });
        }
        Side(new(0, size / 2, size / 2 + thick / 2), new(size + thick * 2, size, thick));
        Side(new(0, size + thick / 2, 0), new(size + thick * 2, thick, size + thick));
        Side(new(0, -.01f, 0), new(size, .1f, size));
        room.Put(walls);
        foreach (int side in (int[])[-1, 1])
        {
            Side(new(side * (size + thick) / 2, size / 2, 0), new(thick, size, size));
            // something to walk round on each wall
            room.Block(trim, new(side * (size / 2 - .3f), size * .6f, side * 1.4f), new(.6f, 1.2f, 1.2f), Ground.Metal);
            room.Box(trim, new(side * (size / 2 + thick / 2), size / 2, -size / 2 - .02f), new(thick + .04f, size, .06f));
        }
        room.Box(trim, new(0, size + thick / 2, -size / 2 - .02f), new(size + thick * 2, thick + .04f, .06f));
        Shaft(room.At(2, 0, 1.6f), size);
        room.At(0, size / 2, 0).Put(new("Glow") { new Light { Color = new(.75f, .95f, 1), Intensity = 7, Range = 12 } });
    });

    /// <summary>In it blue boxes fall upwards, and only they.</summary>
    static void Shaft(Site at, float high)
    {
        Material blue = new() { Surface = SurfaceKind.Plain, Color = new(.1f, .35f, .8f), Glow = new(.05f, .2f, .6f) };
        at.Tube(Stuffs.Glow(new Color(.3f, .6f, 1) * .7f), new(0, .045f, 0), new(0, .055f, 0), 1.05f, sides: 30);
        var knock = Crate.Thing.Sounds.Hit;
        at.Prepare(knock).Put(new("Shaft")
        {
            new BoxCollider { IsTrigger = true, Center = new(0, high / 2, 0), Size = new(1.9f, high, 1.9f) },
            new setGravity { checkOnlyForArtificialGravitySystem = true, useCustomGravityDirection = true, customGravityDirection = Vector3.Up },
            new setGravity { checkOnlyForArtificialGravitySystem = true, typeOfTrigger = setGravity.triggerType.exit, setRegularGravity = true }
        });
        for (int i = 0; i < 3; i++)
            at.Loose(blue, new(-2.4f - i % 2 * .5f, .3f, -1.2f + i * .5f), new(.36f), 3).CanBeTaken(knock).Add(new objectToUseArtificialGravitySystem());
        at.Loose(Stuffs.Crate, new(-2.2f, .3f, -2), new(.36f), 3).CanBeTaken(knock);
    }
}

/// <summary>Turns its character onto the wall before it, or back to where all others stand.</summary>
/// <remarks>Whoever is carried through the air, or falls for long, only gets his usual gravity back.</remarks>
public class WallStep : Behaviour
{
    /// <summary>Metres to the wall ahead; and below him, beyond which the wall on which he walked has ended.</summary>
    const float Reach = 1.3f, Leaves = 3;

    /// <summary>By this he got to where he stands.</summary>
    bool onWall;
    gravitySystem gravity;

    protected override void OnStart()
    {
        gravity = Get<gravitySystem>();
        // a body of several parts keeps its clothes' colours
        if (GetAllBelow<SkinnedMeshRenderer>(inactiveToo: true) is [var skin]) gravity.setMeshCharacter(skin);
    }

    protected override void OnFrame()
    {
        if (!onWall || gravity.isCharacterRotatingToSurface()) return;

        onWall = !gravity.isUsingRegularGravity() && !gravity.powerActivated && gravity.getCurrentSetGravityManager() == null;
        if (!onWall || gravity.onGround) return;

        // past its edge he would fall along it, across all that lies there
        if (!Physics.Ray(Transform.Position + Transform.Up, -Transform.Up, Leaves + 1, GameLayers.Ground, triggers: false)) gravity.deactivateGravityPower();
    }

    public void Step()
    {
        if (!IsSoaring && Physics.Ray(Transform.ToWorldPoint(new(0, 1, 0)), Transform.Forward, out var wall, Reach, GameLayers.Ground, triggers: false)
            && wall.Body == null)
        {
            gravity.changeGravityDirectionDirectly(wall.Normal, false);
            onWall = true;
        }
        else if (!gravity.isUsingRegularGravity()) gravity.deactivateGravityPower();
    }

    /// <summary>Lifts him off the ground or holds him in the air; the next time he flies where he looks.</summary>
    public void RiseOrFly()
    {
        gravity.liftToSearchEnabled = true;
        gravity.inputSetGravityPowerState(true);
        gravity.liftToSearchEnabled = false;
    }

    public void ReverseGravity()
    {
        if (!IsSoaring || !gravity.isUsingRegularGravity()) gravity.inputToggleReverseGravity();
    }

    bool IsSoaring => (Get<playerController>().Claims.Meanwhile & While.Soaring) != 0;
}
