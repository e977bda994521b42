using static Qorvel.inputManager;

namespace HollowHunt;

/// <summary>Whoever gets ready just before the ground rolls off his fall, instead of being hurt by it.</summary>
sealed class Rolling : WayAbout
{
    /// <summary>Seconds before the ground in which one has to get ready, and of a fall that nobody rolls off.</summary>
    const float Ready = .45f, TooDeep = 1.75f;

    static readonly Material
        sand = new() { Surface = SurfaceKind.Earth, Color = new(.82f, .72f, .52f), Size = .4f },
        paint = new() { Surface = SurfaceKind.Planks, Color = new(.86f, .5f, .16f), Wear = .5f };

    // one can fall anywhere
    public override bool IsEverywhere => true;
    public override string Name => "Rolling off";
    public override string Hint => "Leap down, and roll just before the ground";
    public override Stretch Stretch => Stretch.Drop;

    public override KeyAction[] Keys =>
    [
        new("Roll off the fall", KeyCode.C, joystickButtons.B)
        {
            During = While.InAir, OnPad = While.AnyHands & ~(While.Load | While.Floating), Pressed = c => new() { { c.mainPlayerController.inputSink, true } }
        }
    ];

    public override Moves Moves(Creature who) => new()
    {
        States = [new(Clips.RollOffFall.Name, Clips.RollOffFall) { Hooks = [new FromWithin.Tumbling()], Next = [new("Grounded", 0) { After = .97f }] }]
    };

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        var body = character.SceneObject;
        var roll = Actions.Add(body, Clips.RollOffFall.Name, Clips.RollOffFall.Length * .96f);
        // it begins above the ground, and the fall goes on
        roll.checkIfPlayerOnGround = false;
        roll.actionCanHappenOnAir = roll.allowDownVelocityDuringAction = true;
        rollOnLandingSystem system = new()
        {
            rollOnLandingCheckDuration = Ready, distanceFromGroundToActivateRollOnLanding = .7f, raycastLayermask = GameLayers.Ground,
            useMaxTimeOnAirToActivateRollOnLanding = true, maxTimeOnAirToActivateRollOnLanding = TooDeep,
        };
        character.Add(system);
        character.mainPlayerController.eventOnReadyForGround.Add(system.inputActivateRollOnLanding);
        SoundSource thud = new() { Sound = Gestures.Fall, NearDistance = 2, FarDistance = 25 };
        body.Add(new SceneObject("Back") { thud });
        system.eventsOnRollOnLandingThirdPerson.Add(character.mainPlayerController.activateCustomAction, Clips.RollOffFall.Name);
        system.eventsOnRollOnLandingThirdPerson.Add(thud.Play);
        system.eventsOnRollOnLandingThirdPerson.Add(Dust, body.Transform);
    }

    /// <summary>The roll begins before he touches the ground.</summary>
    static void Dust(Transform feet)
    {
        const float high = 3;
        if (Physics.Ray(feet.Position + Vector3.Up * .3f, -Vector3.Up, out var ground, high, GameLayers.Ground, triggers: false))
            Sprays.EarthDust.Throw(9, ground.Point, Quaternion.Look(feet.Forward + Vector3.Up));
    }

    public override void Build(Site at)
    {
        // a board over the edge, and sand far below it
        const float edge = Trail.ToEdge, deep = Trail.High;
        at.Block(paint, new(0, -.04f, edge + .45f), new(.9f, .08f, 1.3f), Ground.Wood);
        var pit = at.At(0, -deep, edge + 6);
        pit.Box(sand, new(0, .02f, 0), new(3.4f, .05f, 8));
        foreach (int side in (int[])[-1, 1]) pit.Box(paint, new(side * 1.76f, .05f, 0), new(.12f, .12f, 8.1f));
    }
}
