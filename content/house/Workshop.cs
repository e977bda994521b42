/*
 * Builds a room in which a closet opens once a wall machine has both power and its gear. Build
 * makes the closet door and the loose gear first, because Machine wires both into the mechanism,
 * and Sledge comes last because it needs the machine that Machine returns. In play two separate
 * chains reach that machine: the sledge at the end of its rail enables its rotation, and the gear
 * on its axle activates the gear state after a delay. The door's movement hangs on the unlock call
 * of the device beside it.
 */
namespace HollowHunt;

/// <summary>A machine that opens a closet: its sledge has to be pushed home, and the gear that somebody took out put back and turned until it fits.</summary>
sealed class Workshop : HouseRoom
{
    /// <summary>Of the rail and of the gear's axle over the floor, and how far both stand out from the wall.</summary>
    const float Rail = 1.05f, Axle = 1.4f, Out = .22f;
    /// <summary>
    /// Shared by the wheel, its collider and the red mark on the plate, so that they change size
    /// together.
    /// </summary>
    const float Radius = .17f;

    static readonly Material
        iron = new() { Surface = SurfaceKind.Metal, Color = new(.3f, .33f, .36f), Metal = .6f, Shine = .4f, Wear = .4f },
        red = new() { Surface = SurfaceKind.Metal, Color = new(.6f, .16f, .1f), Shine = .4f, Wear = .4f },
        brass = new() { Surface = SurfaceKind.Metal, Color = new(.75f, .56f, .24f), Metal = .8f, Shine = .55f, Wear = .3f };

    static readonly Sound
        clank = new("sledge is home",
            () => Wave.Tone(.5f, 140).Struck(.4f).With(Wave.Noise(.2f, 6).Band(900, 3).Struck(.2f), .7f).InRoom(.2f, .7f).Loud(-18).Samples),
        knock = new("gear falls", () => Wave.Tone(.4f, 640).Struck(.35f).With(Wave.Tone(.3f, 1010).Struck(.25f), .5f).Loud(-22).Samples);

    public override string Name => "Workshop";

    public override void Build(Site at)
    {
        var door = at.At(Wide / 2, 0, House.Wall / 2 + Deep).Closet(Shell.Walls, 1, Shell.Height);
        // In this frame X runs along the wall and negative Z points into the room, hence every
        // -Out below.
        var wall = at.At(-Wide / 2, 0, Deep * .5f).Turned(-90);
        wall.At(0, 0, -1).Shine(2.9f, Lamps.White, 4, 5, angle: 120);
        at.At(.6f, 0, 3.4f).Table(Stuffs.Oak, 1.5f, .8f, .8f);
        at.At(-1.6f, 0, .6f).Crates(2);

        var gear = at.At(.6f, .86f, 3.4f).Moving("Gear", own => Gear(own, brass, Radius, 10), new Body { Mass = 5, Smooth = true },
            new BoxCollider { Size = new(Radius * 2, Radius * 2, .07f) }, new rotatoryGear());
        // Multiplied on the right, the turn is about the gear's own X, which lays the wheel flat.
        gear.Transform.Rotation = Quaternion.Normalize(gear.Transform.Rotation * Quaternion.Euler(90, 0, 0));
        gear.CanBeTaken(knock);

        var machine = Machine(wall.At(1.1f, Axle, 0), gear, door);
        Sledge(wall.At(-1.1f, Rail, -Out), machine);
    }

    /// <summary>A wheel with teeth about Z.</summary>
    static void Gear(Site own, Material metal, float radius, int teeth)
    {
        own.Tube(metal, new(0, 0, -.025f), new(0, 0, .025f), radius * .82f, sides: 24)
            .Tube(iron, new(0, 0, -.035f), new(0, 0, .035f), radius * .22f, sides: 14);
        // Teeth are centred at .88 of the radius and .24 of it high, so they end exactly at the
        // radius and sink into the disc, which ends at .82.
        for (int i = 0; i < teeth; i++) own.Turned(roll: i * 360f / teeth).Box(metal, new(0, radius * .88f, 0), new(radius * .26f, radius * .24f, .05f));
        // shows how it is turned
        own.Box(red, new(0, radius * .55f, -.027f), new(.025f, radius * .4f, .004f));
    }

    static mechanismPart Machine(Site seat, SceneObject gear, simpleMoveObjectSystem door)
    {
        seat.Box(iron, new(0, .12f, -.03f), new(.9f, .8f, .06f)).Tube(iron, new(0, 0, 0), new(0, 0, -Out), .03f, sides: 14)
            .Box(red, new(0, Radius + .04f, -.064f), new(.025f, .07f, .008f));
        // The offset is about .302 from the axle, just under the two radii together (.17 + .14 =
        // .31), so the teeth mesh. Change a radius and this must move too.
        var rotor = seat.At(.25f, .17f, -Out).Moving("Rotor", own => Gear(own, brass, .14f, 8));

        mechanismPart machine = new() { mechanimType = 1, rotateDirection = new(0, 0, 1.25f), rotationSpeed = 90, rotor = rotor, gear = gear };
        seat.Put(new("Machine") { machine, new electronicDevice { unlockFunctionCall = { door.activateMovement } } });

        // Both lie on the axle's line, .2 apart, so the gear slides straight on. The 70 degrees
        // leave its red stripe away from the plate's mark.
        SceneObject over = new("Over the seat") { Position = new(0, 0, -Out - .2f) }, home = new("Seat") { Position = new(0, 0, -Out), Angles = new(0, 0, 70) };
        // it can be turned as soon as it sits
        eventInfoSystem sits = new() { eventInfoList = [new() { delayToActivate = 1.6f, eventToUse = new() { { machine.setGearActivatedState, true } } }] };
        putGear slot = new() { initPos = over, finalPos = home, parent = seat.Put(new("Axle")), eventOnGearPlaced = { sits.activateActionEventInfoList } };
        // The trigger spans .10 to .58 out from the wall, which takes in both positions, at .22
        // and .42.
        seat.Put(new("Slot") { new SphereCollider { IsTrigger = true, Center = new(0, 0, -Out - .12f), Radius = .24f }, slot, sits, over, home });
        return machine;
    }

    /// <summary>It goes to the right, and gives the machine its power there.</summary>
    static void Sledge(Site middle, mechanismPart machine)
    {
        const float half = .85f;
        foreach (float y in (float[])[-.06f, .06f]) middle.Tube(Stuffs.Steel, new(-half - .3f, y, 0), new(half + .3f, y, 0), .014f, sides: 10);
        foreach (int side in (int[])[-1, 1]) middle.Box(iron, new(side * (half + .3f), 0, Out / 2), new(.06f, .26f, Out + .06f));
        SoundSource sound = new() { Sound = clank, NearDistance = 1.5f, FarDistance = 20 };
        // Marks belong to the fixed site, not to the sledge, so they stay put while it moves. The
        // outer ones are .12 past the travel: at .97 the sledge's collider reaches 1.11, just
        // short of the bracket at 1.12.
        railMechanism rail = new()
        {
            displaceRailSpeed = .9f, movementSpeed = .8f, usePositionToMoveOnFinal = true, stopPosition = Mark(-half - .12f),
            positionToMoveOnStop = Mark(-half), initialPositionTransform = Mark(-half), finalPosition = Mark(half), positionToMoveOnFinal = Mark(half + .12f),
            eventOnMechanismConnected = { { machine.setEnableRotationState, true }, sound.Play },
        };
        var sledge = middle.At(-half, 0, 0).Turned(90).Moving("Sledge", own => own.Box(red, default, new(.16f, .24f, .26f))
            .Box(brass, new(.085f, 0, 0), new(.02f, .16f, .18f)).Tube(Stuffs.Dark, new(.09f, 0, 0), new(.15f, 0, 0), .02f, sides: 10),
            rail, sound, new BoxCollider { Size = new(.2f, .26f, .28f) }, new outlineObjectSystem());
        (sledge.Tag, sledge.Layer) = (Carryable.Tag, GameLayers.Doors);
        middle.Prepare(clank, knock);

        Transform Mark(float x) => middle.Put(new("Mark") { Position = new(x, 0, 0) }).Transform;
    }
}
