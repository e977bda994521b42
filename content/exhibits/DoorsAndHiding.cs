/*
 * Sets out three things side by side: a sliding door, a grate that a winch lifts, and a small
 * house with lockers, drawn as a floor plan. Build places them all and leaves the grate to
 * Portcullis, which joins leaf, door system and winch. Turning the winch calls the door system,
 * which has the leaf and a marker for its raised place.
 */
namespace HollowHunt;

/// <summary>Doors to open, and lockers to disappear in.</summary>
sealed class DoorsAndHiding : Exhibit
{
    /// <summary>
    /// Both letters of the plan use this one room, and the gable takes its outer boards from it, so
    /// a change here shows in all of them.
    /// </summary>
    static readonly Room room = new()
    {
        Floor = new() { Surface = SurfaceKind.Planks, Color = new(.46f, .33f, .21f) },
        Walls = new() { Surface = SurfaceKind.Plaster, Color = new(.74f, .68f, .56f), Wear = .4f }, Ceiling = Stuffs.Oak,
        Height = 2.7f, Underfoot = Ground.Wood, Outside = new() { Surface = SurfaceKind.Planks, Color = new(.5f, .2f, .15f), Wear = .4f },
    };

    public override string Name => "Doors and hiding";
    public override string Hint => "One of the lockers stands open";

    public override Corner Corner => new(16, 14, Build);

    static void Build(Site at)
    {
        at.At(5.2f, 0, .9f).SlidingDoor(new() { Surface = SurfaceKind.Planks, Color = new(.5f, .2f, .15f), Wear = .4f }, Stuffs.Oak, 1.8f, 2.1f);
        Portcullis(at.At(-5, 0, .9f));
        // its front looks to the avenue
        new FloorPlan("""
            +--+--+--+
            |a |bo b |
            +  +     +
            |a*db* b d
            +ww+dd+ww+
            """)
        {
            // The keys must match the letters drawn in the plan: a and b are rooms, d and w
            // openings, o and the star things set down there.
            Rooms = new() { ['a'] = room, ['b'] = room }, Frames = Stuffs.Oak,
            Openings = new() { ['d'] = new(1.3f, 0, 2.15f) { Leaf = Stuffs.Oak }, ['w'] = new(1.6f, .95f, 2.1f, 2) },
            Things = new() { ['o'] = spot => spot.Lockers(Stuffs.Steel, 1.88f), ['*'] = spot => spot.HangingLamp(2.5f, .6f, Lamps.Warm, 5, 9) },
        }.Build(at.At(0, .03f, 7));
        at.At(0, 2.95f, 7).Gable(new() { Surface = SurfaceKind.Planks, Color = new(.3f, .24f, .2f), Wear = .7f }, room.Outside, 12.4f, 8.4f, 2.6f);
    }

    /// <summary>Too heavy to be opened by a touch: somebody has to turn the winch beside it.</summary>
    static void Portcullis(Site at)
    {
        // The leaf's middle goes from 1.05 up to 3, which leaves 1.95 free to walk under. Its top
        // then reaches 4.05, just the height of the posts.
        const float half = .95f, high = 2.1f, lifted = 1.95f;
        var leaf = at.At(0, high / 2, 0).Moving("Grate", own =>
        {
            for (int i = -3; i <= 3; i++) own.Box(Stuffs.RedRust, new(i * .27f, 0, 0), new(.05f, high, .05f));
            for (int i = 0; i < 4; i++) own.Box(Stuffs.RedRust, new(0, (i - 1.4f) * .58f, 0), new(half * 2, .06f, .035f));
        }, new Body { IsKinematic = true }, new BoxCollider { Size = new(half * 2, high, .1f) });
        leaf.Layer = GameLayers.Doors;
        // The marker for the open place is put on the site and not on the leaf; otherwise it would
        // rise along with what it is meant to stop.
        doorSystem gate = new()
        {
            doorTypeInfo = doorSystem.doorType.button, openSpeed = 1.3f, openSound = Hinges.Slides, closeSound = Hinges.Slides,
            doorsInfo = { new() { doorMesh = leaf, openedPosition = at.Put(new("Open") { Position = new(0, high / 2 + lifted, 0) }) } },
        };
        at.Put(new("Gate") { gate, new SoundSource { NearDistance = 1.5f, FarDistance = 22 } });
        // Two posts on either side leave a slot .06 wide between them, enough for bars .05 thick
        // to run in.
        foreach (int side in (int[])[-1, 1])
            foreach (int z in (int[])[-1, 1])
                at.Block(Stuffs.Oak, new(side * (half + .06f), (high + lifted) / 2, z * .08f), new(.14f, high + lifted, .1f), Ground.Wood);
        at.Box(Stuffs.Oak, new(0, high + lifted + .08f, 0), new(half * 2 + .5f, .16f, .3f));

        // The winch stands beside the right posts, and its rope runs from the drum up to the end
        // of the beam.
        var winch = at.At(half + .62f, 0, -.25f);
        winch.Box(Stuffs.Oak, new(0, .5f, 0), new(.12f, 1, .12f)).Solid(new(0, .6f, 0), new(.3f, 1.2f, .3f), Ground.Wood)
            .Tube(Stuffs.Oak, new(0, 1.05f, -.12f), new(0, 1.05f, .16f), .13f, sides: 14)
            .Tube(Stuffs.Iron, new(0, 1.05f, -.2f), new(0, 1.05f, .2f), .025f, sides: 8)
            .Rod(Stuffs.Iron, new(0, 1.05f, -.19f), new(.2f, 1.2f, -.19f), .03f).Rod(Stuffs.Oak, new(.2f, 1.2f, -.34f), new(.2f, 1.2f, -.18f), .045f)
            .Rod(Stuffs.Bark, new(0, 1.16f, .1f), new(-.45f, high + lifted + .06f, .12f), .025f);
        // The winch only acts after being held for 1.4 seconds, and then asks the gate made above
        // to change its state.
        winch.Device("Winch", "Hold to turn", null, null, gate.changeDoorsStateByButton, held: 1.4f);
        at.Prepare(Hinges.Slides);
    }
}
