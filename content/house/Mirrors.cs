/*
 * Builds a puzzle in which a red beam has to reach a receiver as a green one. The emitter shines
 * on the first mirror, which starts out aimed at the receiver; the button turns it to the cube,
 * whose own green beam goes to the second mirror and from there to the receiver, which switches
 * the Reward lamps. Each BeamMirror checks every frame whether its beam meets it, then either
 * hands the beam on through connectTo or draws a line itself as far as it gets. Receiver, cube and
 * emitter are made first because the mirrors take them as arguments.
 */
namespace HollowHunt;

/// <summary>A red beam, two mirrors and a cube that makes it green, which is what a receiver in the wall waits for.</summary>
sealed class Mirrors : HouseRoom
{
    /// <summary>
    /// Metres from the ground to the middle of emitter, mirrors, cube and receiver. They share it
    /// so that the beams run level, and Stand measures down from it.
    /// </summary>
    const float High = 1.25f;

    static readonly Color red = new(3, .25f, .15f), green = new(.3f, 2.6f, .7f);

    static readonly Material beam = new(Shader.Glowing) { Color = red },
        glass = new() { Surface = SurfaceKind.Glass, Shader = Shader.LitTransparent, Color = green.WithAlpha(.5f) },
        brass = new() { Surface = SurfaceKind.Metal, Color = new(.7f, .52f, .25f), Metal = .8f, Shine = .6f };

    public override string Name => "Light and mirrors";
    public override int Storey => 1;

    public override void Build(Site at)
    {
        var receiver = Receiver(at.At(HouseRoom.Wide / 2 - .06f, High, 6.6f));
        // First mirror, cube and second mirror stand in one line: from (2.6, 2.4) to (.6, 4.9) is
        // (-2, 2.5), and on to (-1, 6.9) is (-1.6, 2), the same direction. Whoever moves one has
        // to move the others to keep it.
        var (cube, second) = Cube(at.At(.6f, High, 4.9f));
        var first = Emitter(at.At(-HouseRoom.Wide / 2 + .1f, High, 2.4f).Turned(90), beam);

        // The order of the aims is the order of the turns. The receiver comes first, so the beam
        // arrives there red until the button is pressed.
        var turning = Mirror(at.At(2.6f, High, 2.4f), first, receiver, cube);
        Mirror(at.At(-1, High, 6.9f), second, receiver);
        at.At(HouseRoom.Wide / 2 - .02f, 1.3f, 2.4f).Turned(90)
            .PushButton("Mirror", "Turn", new(.4f, 1.5f, 1.8f), new() { objectToCallFunctions = { turning.Turn } });
    }

    static laserDevice Emitter(Site at, Material light)
    {
        at.Tube(Stuffs.Dark, new(0, 0, -.1f), new(0, 0, .12f), .07f).Tube(brass, new(0, 0, .1f), new(0, 0, .14f), .05f);
        var device = Device(light);
        at.Put(new("Emitter") { Position = new(0, 0, .16f), Parts = [new LineRenderer { Material = light }, device] });
        at.Put(device.laserConnector);
        return device;
    }

    /// <summary>With what carries its beam on; that has to stand beside it in the scene.</summary>
    static laserDevice Device(Material light)
    {
        SceneObject connector = new("Connector")
        {
            Parts = [new LineRenderer { Material = light }, new laserConnector { layer = Solid, maxWidth = .05f, minWidth = .5f }]
        };
        // Off at first, so that no carried-on beam shows before there is a connection.
        connector.Active = false;
        // The mirrors are on the Knobs layer, so the device needs it in its mask to find them. The
        // connector and the mirrors' own rays go without it.
        return new() { layer = Solid | 1 << GameLayers.Knobs, laserConnector = connector, maxWidth = .05f, minWidth = .5f };
    }

    /// <summary>
    /// Ground is used as a mask already, while Characters is the number of a layer and has to be
    /// shifted. Characters are in it so that somebody in the way interrupts the beam.
    /// </summary>
    const int Solid = GameLayers.Ground | 1 << GameLayers.Characters;

    static (SceneObject Cube, laserDevice Beam) Cube(Site at)
    {
        Stand(at);
        var own = Device(beam);
        SceneObject emitter = new("Beam") { Parts = [new LineRenderer { Material = beam }, own] };
        // The cube's own beam stays off until the cube is lit; BeamMirror checks for that through
        // ActiveAndEnabled.
        emitter.Active = false;
        at.Put(own.laserConnector);
        return (at.Put(new("Cube")
        {
            Scale = new(.3f), Parts = [new MeshRenderer { Mesh = Stage.Block, Material = glass }, new BoxCollider(),
                new refractionCube { refractionCubeColor = green, cubeLaserDeviceGameObject = emitter }, emitter]
        }), own);
    }

    static SceneObject Receiver(Site at)
    {
        SceneObject lamps = new("Lamps") { new Light { Kind = LightKind.Point, Color = new(.5f, 1, .6f), Intensity = 9, Range = 7 } };
        SceneObject eye = new("Eye")
        {
            Angles = new(0, 0, 90), Scale = new(.16f), Parts = [new MeshRenderer { Mesh = Stage.Block, Material = new(Shader.Unlit) }]
        };
        lamps.Active = false;
        at.Tube(brass, new(-.03f, 0, 0), new(.05f, 0, 0), .2f, sides: 24);
        return at.Put(new("Receiver")
        {
            Position = new(-.1f, 0, 0),
            Parts = [eye, new BoxCollider { Size = new(.2f, .3f, .3f) },
                new laserReceiver
                {
                    colorNeeded = green, objectToConnect = at.Put(new("Reward") { Position = new(-1.2f, 1, 0), Parts = [lamps, new Reward { lamps = lamps }] }),
                    activeFunctionName = nameof(Reward.Show)
                }],
        });
    }

    static BeamMirror Mirror(Site at, laserDevice caught, params List<SceneObject> aims)
    {
        Stand(at);
        BeamMirror mirror = new() { caught = caught, aims = aims };
        at.Put(new("Mirror")
        {
            Layer = GameLayers.Knobs,
            Parts =
            [
                new SphereCollider { Radius = .12f }, mirror, new LineRenderer { Material = beam, StartWidth = .025f, EndWidth = .025f },
                new SceneObject("Glass")
                {
                    Parts = [.. new Site().Tube(Stuffs.Mirror, default, new(0, 0, .015f), .15f, sides: 24)
                        .Tube(brass, new(0, 0, -.02f), new(0, 0, .002f), .165f, sides: 24).Finish()]
                },
            ],
        });
        return mirror;
    }

    /// <summary>
    /// The origin is the middle of what is carried, High above the ground. The pole ends .16 below
    /// it, just under the cube's half of .15, and the solid part ends at .25 below, out of the
    /// beam's way.
    /// </summary>
    static void Stand(Site at) => at.Tube(brass, new(0, -High, 0), new(0, -.16f, 0), .03f).Tube(brass, new(0, -High, 0), new(0, -High + .03f, 0), .2f)
        .Solid(new(0, -.75f, 0), new(.2f, 1, .2f), Ground.Metal);

    /// <summary>Is lit while the receiver has what it wants.</summary>
    sealed class Reward : Behaviour
    {
        /// <summary>
        /// An object of its own below this one, so that switching it off leaves the Reward active.
        /// </summary>
        public SceneObject lamps;

        public void Show(bool state) => lamps.Active = state;
    }
}

/// <summary>Sends a beam that meets it on to one of several things.</summary>
public class BeamMirror : Behaviour
{
    const int Solid = GameLayers.Ground | 1 << GameLayers.Characters;

    public laserDevice caught;
    /// <summary>
    /// Must hold at least one thing by the time OnStart runs, as Point takes the first.
    /// </summary>
    public List<SceneObject> aims = [];

    LineRenderer line;
    int aim;

    protected override void OnStart()
    {
        line = Get<LineRenderer>();
        Point();
    }

    protected override void OnFrame()
    {
        // Hidden first, so that each early return below leaves no line of its own behind.
        line.Enabled = false;
        // Nothing to do while the beam is off, is already carried on by its connector, or ends on
        // something else.
        if (!caught.ActiveAndEnabled || caught.assigned || caught.lastObjectDetected != SceneObject) return;

        var (from, way) = (Transform.Position, aims[aim].Transform.Position - Transform.Position);
        bool meets = Physics.Ray(from, way, out var hit, 30, Solid, triggers: false);
        if (meets && hit.SceneObject == aims[aim] && caught.connectTo(aims[aim], caught.BeamColor)) return;

        line.Enabled = true;
        // way has its full length, so from + way is the aim itself. If something stands between,
        // the line ends where the ray met it.
        line.Points = [from, meets ? hit.Point : from + way];
        // The material is shared with the other beams, so it is copied before it takes a new
        // colour, and only when the colour differs.
        if (line.Material.Color != caught.BeamColor) line.Material = new(line.Material) { Color = caught.BeamColor };
    }

    /// <summary>To the next thing.</summary>
    public void Turn()
    {
        // The old connection has to go first: while assigned is set, OnFrame returns early and the
        // beam would keep going to the last aim.
        if (caught.assigned) caught.laserConnector.Get<laserConnector>().disableRefractionState();
        aim = (aim + 1) % aims.Count;
        Point();
    }

    /// <summary>Half way between where the light comes from and where it goes.</summary>
    void Point()
    {
        // Both are made one long, so that their sum halves the angle whatever the distances: (0,
        // 0, 1) and (-1, 0, 0) give (-1, 0, 1), 45 degrees from each. Exact opposites would add up
        // to zero and leave no direction.
        Vector3 there = (aims[aim].Transform.Position - Transform.Position).Normalized, back = (caught.Transform.Position - Transform.Position).Normalized;
        Transform.Rotation = Quaternion.Look(there + back);
    }
}
