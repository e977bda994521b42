/*
 * Builds a small open two-seater entirely from code. Body describes a shell, with solid boxes and
 * a Shape callback that models the car piece by piece; Plan joins such a shell to wheels,
 * windscreen, driving settings and seats; Make asks the one plan kept here for another car. Left
 * is negative X and the front is positive Z throughout. Axle positions and door names are shared
 * between the model and the plan, so that what is drawn and what drives stay in step.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>A tiny open car for two: light, lively, and soon sideways.</summary>
public static class Cricket
{
    public static readonly Vehicle Vehicle = new("Cricket", Make);

    static readonly Finish paint = Finish.Painted(new(.78f, .5f, .1f), .75f), trim = Finish.Plastic(new(.07f, .065f, .06f), .25f),
        leather = new(new(new(.16f, .1f, .08f)) { Blend = .012f }, new() { Surface = SurfaceKind.Cloth, Shine = .35f, Size = .4f }, new(.4f, .28f, .2f, .5f),
            new(.05f, .04f, .03f, .6f)),
        chrome = Finish.Metal(new(.64f, .64f, .62f), .85f, new(.82f, .82f, .8f, .4f));
    /// <summary>
    /// Handed to every cut in the body. Its Blend of .004 keeps the edges of cockpit, arches and
    /// doorways crisp, where the bodywork flows together over .07.
    /// </summary>
    static readonly Clay inside = new(new(.1f, .09f, .085f)) { Blend = .004f };

    /// <summary>
    /// Front axle first. The fenders, the wheel arches and the plan's Axles all read these, so a
    /// changed value moves all three; the boxes in Solid are plain numbers and stay where they are.
    /// </summary>
    static readonly float[] axles = [1.02f, -.98f];
    /// <summary>
    /// Left, then right. The same strings name the modelled pieces and tell each seat which door is
    /// its own, so the order matters: the driver takes the first.
    /// </summary>
    static readonly string[] doors = ["Door left", "Door right"];
    /// <summary>
    /// The door is given by the middle of the left leaf; the right one comes from flipping X. Its
    /// size also sets the opening that is cut for it.
    /// </summary>
    static readonly Vector3 steeringWheel = new(-.3f, .78f, .28f), door = new(-.655f, .51f, -.1f), doorSize = new(.07f, .4f, .74f);

    /// <summary>Its shape, also for others of its kind.</summary>
    internal static Thing Body(string name, Finish paint) => new(name)
    {
        Scale = 2.4f,
        Solid =
        [
            new(new(-.68f, .26f, .45f), new(.68f, .72f, 1.6f)), new(new(-.68f, .2f, -1.55f), new(.68f, .3f, .45f)),
            new(new(-.68f, .26f, -1.55f), new(.68f, .74f, -.72f)),
            new(new(-.68f, .3f, -.72f), new(-.6f, .7f, .45f)), new(new(.6f, .3f, -.72f), new(.68f, .7f, .45f)),
            new(new(-.45f, .74f, -.82f), new(.45f, 1.12f, -.72f)),
        ],
        Shape = car =>
        {
            // A copy with a wider blend, so that bonnet, tail and fenders melt into the block
            // instead of meeting it in a crease; the paint's own clay stays as it was.
            var soft = paint.Clay with { Blend = .07f };
            var body = car.Piece("Body", paint);
            body.Add(paint, Block(new(0, .47f, .03f), new(1.3f, .46f, 3.06f), .16f));
            body.Add(soft, Ball(new(0, .6f, 1.1f), new Vector3(.52f, .17f, .6f)), Ball(new(0, .62f, -1.1f), new Vector3(.56f, .2f, .55f)));
            body.BothSides(side =>
            {
                // fenders that swell over the wheels
                foreach (float z in axles) side.Add(soft, Ball(new(-.56f, .47f, z), new Vector3(.15f, .25f, .46f)));
            });
            // The block reaches from .24 to .7 in height and this cut starts at .31, which leaves
            // a floor .07 thick. Sideways it stops at .58 of .65, which leaves walls of the same
            // thickness for the doors to sit in.
            body.Carve(inside, Block(new(0, .86f, -.16f), new(1.16f, 1.1f, 1.18f), .07f));
            body.BothSides(side =>
            {
                // A radius of .335 around a tyre of .29 leaves .045 of room all round.
                foreach (float z in axles) side.Carve(inside, Cone(new(-.42f, .3f, z), new(-1, .3f, z), .335f, .335f, .01f));
                // The extra .3 in width takes the cut from X -.84 to -.47, right through the wall
                // that stands between -.65 and -.58. Height and length stay those of the door.
                side.Carve(inside, Block(door, doorSize + new Vector3(.3f, 0, 0), .05f));
            });
            // Takes away whatever hangs below .24, the underside of the block: the fenders, .25
            // high to each side of .47, would otherwise reach down to .22.
            body.Carve(inside, Block(new(0, .02f, 0), new(2, .44f, 5), .01f));

            for (int i = 0; i < 2; i++)
            {
                // -1 for the left and 1 for the right, in the order of the door names.
                int side = i * 2 - 1;
                var middle = door with { X = -door.X * side };
                float front = door.Z + doorSize.Z / 2;
                // The piece has its origin on the front edge of the door, at Z -.1 + .37 = .27,
                // because CarDoor swings a door by turning it about its own Y axis. With the
                // origin in the middle it would spin on the spot.
                var leaf = car.Piece(doors[i], paint, new(side * .655f, .51f, front));
                // A little smaller than the opening, so that a gap of .006 is left along each
                // edge.
                leaf.Add(paint, Block(middle, doorSize - new Vector3(.01f, .012f, .012f), .03f));
                var handle = car.Piece(doors[i] + "/Fittings", chrome, grain: .4f);
                handle.Add(chrome, Limb(new(side * .7f, .64f, front - .6f), new(side * .7f, .64f, front - .5f), .009f, .009f));
            }

            var bright = car.Piece("Chrome", chrome, grain: .6f);
            bright.BothSides(side =>
            {
                side.Add(chrome, Limb(new(-.57f, .7f, .46f), new(-.5f, 1.06f, .28f), .014f, .012f),
                    Limb(new(-.5f, 1.06f, .28f), new(0, 1.08f, .3f), .012f, .012f));
                side.Add(chrome, Limb(new(-.58f, .72f, .4f), new(-.68f, .82f, .38f), .008f, .008f),
                    Ball(new(-.71f, .86f, .37f), new Vector3(.07f, .05f, .025f)));
                side.Add(chrome, Cone(new(-.44f, .62f, 1.36f), new(-.44f, .62f, 1.53f), .1f, .125f, .012f));
                // a bar that keeps heads whole
                side.Add(chrome, Limb(new(-.48f, .62f, -.78f), new(-.44f, 1.08f, -.78f), .022f, .022f),
                    Limb(new(-.44f, 1.08f, -.78f), new(0, 1.13f, -.78f), .022f, .022f));
                side.Add(chrome, Limb(new(-.3f, .33f, -1.3f), new(-.3f, .31f, -1.62f), .028f, .03f));
            });
            foreach (int end in (int[])[-1, 1]) bright.Add(chrome, Limb(new(-.56f, .36f, end * 1.55f), new(.56f, .36f, end * 1.55f), .026f, .026f));

            car.Piece("Mirrors", Outfit.Mirror, grain: .4f).BothSides(side =>
                side.Add(Outfit.Mirror, Ball(new(-.71f, .86f, .35f), new Vector3(.06f, .041f, .012f))));

            var dark = car.Piece("Trim", trim, grain: .8f);
            dark.Add(trim, Block(new(0, .66f, .46f), new(1.14f, .16f, .16f), .05f), Limb(new(-.3f, .7f, .42f), steeringWheel, .022f, .02f),
                Block(new(0, .4f, -.05f), new(.16f, .14f, .9f), .04f));
            dark.Add(trim, Block(new(0, .47f, 1.535f), new(.56f, .12f, .05f), .03f), Limb(new(0, .45f, .12f), new(0, .6f, .14f), .008f, .008f),
                Ball(new(0, .61f, .14f), .024f));
            // Three pedals at X -.2, -.3 and -.4, centred on the driver like the steering wheel.
            for (int i = 0; i < 3; i++) dark.Add(trim, Block(new(-.2f - i * .1f, .38f, .5f), new(.055f, .08f, .02f), .006f).Turned(pitch: -35));

            var dials = car.Piece("Dials", Finish.Glowing(new(.45f, .5f, .4f)), grain: .3f);
            foreach (float x in (float[])[-.43f, -.17f])
            {
                Vector3 middle = new(x, .69f, .372f);
                dials.Add(new(Color.White), Ring(default, .038f, .003f).Turned(pitch: 90).Moved(middle));
                // Each needle is a piece of its own with its origin in the middle of its dial, so
                // that it can turn there. It is modelled pointing straight up, and at .034 it ends
                // just within the ring, whose inner edge is at .035.
                car.Piece(x < -.3f ? "Speed needle" : "Motor needle", Finish.Glowing(new(.9f, .35f, .15f)), middle, grain: .3f)
                    .Add(new(Color.White), Limb(middle, middle + new Vector3(0, .034f, 0), .0025f, .0015f));
            }

            var wheel = car.Piece("Steering wheel", trim, steeringWheel, grain: .4f);
            wheel.Add(trim, Ring(steeringWheel, .185f, .013f).Turned(pitch: 90), Ball(steeringWheel, new Vector3(.04f, .04f, .02f)));
            // Spokes to the right, to the left and down, with the top left open. At .18 they end
            // inside the rim, which is .013 thick around a radius of .185.
            foreach (float angle in (float[])[0, 180, 270])
            {
                var (sin, cos) = MathF.SinCos(angle * Maths.Radians);
                wheel.Add(trim, Limb(steeringWheel, steeringWheel + new Vector3(cos, sin, 0) * .18f, .011f, .009f));
            }

            var seats = car.Piece("Seats", leather);
            seats.BothSides(side =>
                side.Add(leather, Block(new(-.3f, .36f, -.16f), new(.44f, .14f, .48f), .055f).Turned(pitch: -7),
                    Block(new(-.3f, .64f, -.47f), new(.43f, .56f, .12f), .05f).Turned(pitch: -15)));

            var white = car.Piece("Headlamps", Finish.Plastic(new(.8f, .8f, .74f), .9f), grain: .5f);
            var red = car.Piece("Rear lamps", Finish.Plastic(new(.5f, .03f, .02f), .8f), grain: .5f);
            foreach (int side in (int[])[-1, 1])
            {
                // The lamp fills the mouth of the chrome cone, which opens to .125 at Z 1.53.
                white.Add(new(new(.8f, .8f, .74f)), Ball(new(side * .44f, .62f, 1.525f), new Vector3(.105f, .105f, .035f)));
                red.Add(new(new(.5f, .03f, .02f)), Ball(new(side * .47f, .56f, -1.49f), new Vector3(.055f, .055f, .05f)));
            }
        },
    };

    /// <summary>
    /// Static fields are set from top to bottom, and this one reads the paint, the axles and the
    /// door names, so it has to stay below them or it would be built from nulls.
    /// </summary>
    static readonly Motorcar plan = Plan(Body("Cricket", paint));

    /// <summary>
    /// Others of its kind pass their own shell, and a function that arms the car if it has weapons;
    /// null leaves it without. Wheel and Radius both say .29 and have to change together, as do the
    /// pipe's place and the end of the modelled exhaust at Z -1.62. Settings is a function, so each
    /// call yields a fresh object that can be changed without touching another car's.
    /// </summary>
    internal static Motorcar Plan(Thing shell, Func<SceneObject, vehicleWeaponSystem> arm = null) => new()
    {
        Boost = 5, Arm = arm,
        Shell = shell, Wheel = Motorcar.Tyre("Cricket wheel", .29f, .08f), Glass = Windscreen(), Mass = 720, Axles = axles, HalfTrack = .6f, Radius = .29f,
        Spring = 24000, SteeringTilt = 20, Floor = .25f, TopSpeed = 135,
        Settings = static () => new()
        {
            engineTorque = 900, rearEngineTorque = 650, steerAngleLimit = 38, highSpeedSteerAngle = 11, steerInputSpeed = 13, brake = 520,
            maxBackWardSpeed = 20, antiRoll = 5000, chassisLean = new(2, 2), chassisLeanLimit = 3,
        },
        Outfit = new() { Eyes = new(-.3f, 1.07f, -.2f), Behind = 4.4f, Pipe = new(-.3f, .31f, -1.66f),
            Motor = Motors.Four, AtWork = Motors.FourWork, Horn = Motors.Beep, Tyres = .16f },
        Seats = [new("Driver", new(-.3f, -.06f, -.12f), doors[0]) { Drives = true }, new("Beside the driver", new(.3f, -.06f, -.12f), doors[1])],
    };

    /// <summary>A new one, ready to be driven off.</summary>
    public static SceneObject Make() => plan.Make();

    /// <summary>
    /// One pane just inside the chrome frame. It leans back .17 over a height of .35, about 26
    /// degrees, as the posts do, so the frame and these corners have to move together.
    /// </summary>
    static Mesh Windscreen() =>
        new MeshBuilder().Quad(new(.56f, .71f, .455f), new(.49f, 1.06f, .285f), new(-.49f, 1.06f, .285f), new(-.56f, .71f, .455f)).Build("Windscreen");
}
