/*
 * Builds a timed course that goes out along x = -3 and comes back along x = 4.5, and the machines
 * beside its start. The Corner callback places the stretches in the order they are run, then the
 * machines, and at last the run itself, which needs the prize machine that Machine returns. Run
 * puts up the arches as way points, and each arch reports to the shared path system when its
 * trigger is entered. The start button resets that path, and completing it makes the prize machine
 * hand out a tin. Positions of the parts depend on each other through the shared heights and ways,
 * so moving one stretch usually means moving its neighbours.
 */
namespace HollowHunt;

/// <summary>
/// A run against the clock: over a bridge that turns, past padded hammers, up through a grating, and back through a
/// gate that wants a crate on its plate.
/// </summary>
sealed class ObstacleRun : Exhibit
{
    /// <summary>The height of the course and of the grating, and where the two ways lie.</summary>
    const float High = 1, Grating = 3.6f, Out = -3, Back = 4.5f;

    static readonly Material
        stone = new() { Surface = SurfaceKind.Concrete, Color = new(.62f, .59f, .53f), Size = 1.6f, Wear = .4f },
        planks = new() { Surface = SurfaceKind.Planks, Color = new(.55f, .38f, .2f), Wear = .3f },
        leather = new() { Surface = SurfaceKind.Plain, Color = new(.62f, .13f, .1f), Shine = .35f },
        enamel = new() { Surface = SurfaceKind.Metal, Color = new(.16f, .42f, .4f), Shine = .5f, Wear = .2f },
        flag = new() { Color = new(.9f, .55f, .1f), Glow = new(1.3f, .7f, .1f) };

    static readonly Sound
        passed = new("point passed", () => Wave.Tone(.25f, 880).Struck(.2f).With(Wave.Tone(.2f, 1320).Struck(.15f), .5f, .06f).Loud(-24).Samples),
        won = new("run is won", () => Wave.Tone(1, 523).Struck(.8f).With(Wave.Tone(1, 659).Struck(.8f), .8f, .12f)
            .With(Wave.Tone(1.2f, 784).Struck(1), .8f, .24f).Loud(-22).Samples),
        lost = new("run is lost", () => Wave.Tone(.9f, t => 220 - t * 90, Wave.Saw).Low(900).Struck(.8f).Loud(-23).Samples),
        tick = new("clock ticks", () => Wave.Tone(.04f, 1700).Struck(.02f).Loud(-28).Samples),
        hum = new("recharger hums", () => Wave.Tone(1, 110).With(Wave.Tone(1, 220), .4f).Loud(-28).Samples),
        knock = new("crate knocks", () => Wave.Tone(.3f, 150).Struck(.2f).With(Wave.Noise(.15f, 4).Low(1200).Struck(.1f), .6f).Loud(-20).Samples);

    public override string Name => "Obstacle Run";
    public override string Hint => "Press the button on the post and run";

    public override Corner Corner => new(16, 23, at =>
    {
        at.At(Out, 0, 2).Flight(stone, 2, High, 1.6f);
        // The first block ends at z = 5.2 and the second begins at 10.2. The bridge, 4.9 long
        // around z = 7.7, fills that gap with .05 to spare at either end.
        at.Block(stone, new(Out, High / 2, 4.4f), new(2, High, 1.6f)).Block(stone, new(Out, High / 2, 15), new(2.2f, High, 9.6f));
        Bridge(at.At(Out, High, 7.7f));
        Hammer(at.At(Out, High, 11.8f), 1.7f);
        Hammer(at.At(Out, High, 14.2f), -2.1f);
        Tower(at.At(Out, 0, 18));
        at.Put(Helpful.Touched(Coffee.Thing, new staminaPickup(), 60, "Your legs believe you again.", new(Out, High + .14f, 16.6f)));
        PlateAndGate(at.At(Back, 0, 9));
        // Machine comes before Run because the run's reward is bound to the machine it returns.
        var prizes = Machine(at.At(-6.6f, 0, 1.6f));
        Recharger(at.At(6.8f, 0, 1.6f));
        Run(at, prizes);
    });

    /// <summary>
    /// Origin is the level of the course, so the pillar starts at -High to stand on the ground.
    /// </summary>
    static void Bridge(Site at)
    {
        at.Tube(Stuffs.Iron, new(0, -High, 0), new(0, -.15f, 0), .16f, sides: 14);
        // The collider is thicker than the planks: centred at -.1 and .2 high, its top lies at 0,
        // flush with the stone at both ends. Turns of 90 degrees leave the bridge either along the
        // way or across it, and while it lies across, the gap is open.
        at.At(0, -.1f, 0).Moving("Bridge", own => own.Box(planks, default, new(1.2f, .12f, 4.9f)).Box(Stuffs.Iron, new(0, -.08f, 0), new(.3f, .06f, 4.6f)),
            new Body { IsKinematic = true, Smooth = true }, new BoxCollider { Size = new(1.2f, .2f, 4.9f) },
            new rotatingPlatform { rotationAmount = 90, rotationSpeed = 1.4f, rotationDelay = 2.4f, rotationAxis = Vector3.UnitY });
    }

    /// <summary>Swings across the way and knocks over whoever it meets.</summary>
    static void Hammer(Site at, float speed)
    {
        // The legs stand 2.6 to either side, clear of the course, which reaches 1.1 from its
        // middle, and therefore go down by High to the ground.
        const float beam = 3, wide = 2.6f;
        at.Rod(Stuffs.Iron, new(-wide, beam, 0), new(wide, beam, 0), .09f);
        foreach (int side in (int[])[-1, 1]) at.Rod(Stuffs.Iron, new(side * wide, -High, 0), new(side * wide, beam, 0), .12f);
        // The rod ends at beam - 1.1 because the hammer's own origin is 1.1 above the course; that
        // brings it up to the beam. Its settings make a hit push and cost a fixed 8 rather than
        // kill.
        at.At(0, 1.1f, 0).Moving("Hammer", own => own.Tube(leather, new(0, -.75f, 0), new(0, .7f, 0), .34f, sides: 20)
            .Tube(Stuffs.Dark, new(0, .7f, 0), new(0, .76f, 0), .3f, .1f, 20).Rod(Stuffs.Steel, new(0, .7f, 0), new(0, beam - 1.1f, 0), .05f),
            new Body { IsKinematic = true, Smooth = true }, new CapsuleCollider { Radius = .34f, Height = 1.5f },
            new moveObject { speed = speed, moveAmount = 4.2f, direction = Vector3.UnitX },
            new damageCharacterOnCollision
            {
                killCharacterOnCollision = false, pushCharacterOnCollision = true, extraForceOnCollision = 4, applyDamageWhenPushCharacter = true,
                applyFixedDamageValue = true, fixedDamageValue = 8, addForceToRigidbodies = false
            });
    }

    /// <summary>A spring throws up through a grating that bears whoever has passed it. Stairs lead down.</summary>
    static void Tower(Site at)
    {
        const float half = 1.1f;
        foreach (int side in (int[])[-1, 1])
            foreach (int end in (int[])[-1, 1]) at.Rod(Stuffs.Iron, new(side * half, 0, end * half), new(side * half, Grating, end * half), .12f);
        oneWayPlatformSystem grating = new()
        {
            tagToCheck = ["Player", "friend", "enemy"], ignoreCollisionOnBottom = true, ignoreCollisionOnTop = true, useOnlyCrouchToIgnore = true
        };
        // Kept in a variable because the one-way platform must be told which of the two colliders
        // on the slab is the floor.
        BoxCollider floor = new() { Size = new(half * 2, .1f, half * 2) };
        // The trigger is centred on the slab and 4.4 high, so it reaches from 1.35 to 5.75 and
        // meets whoever rises from the spring well before the slab does. Collider and transform
        // are assigned afterwards, since the transform exists only once the slab has been made.
        var slab = at.At(0, Grating - .05f, 0)
            .Moving("Grating", Bars, floor, new BoxCollider { IsTrigger = true, Size = new(half * 2, 4.4f, half * 2) }, grating);
        (grating.platformCollider, grating.platformTransform) = (floor, slab.Transform);

        at.Tube(leather, new(0, High, 0), new(0, High + .12f, 0), .7f, .55f, 24);
        // The trigger spans heights 1.1 to 1.7, right over the pad. The jump force has to carry a
        // body from High to above Grating, 2.6 higher, so raise it if the grating goes up.
        at.Put(new("Spring")
        {
            Position = new(0, High + .4f, 0),
            Parts = [new BoxCollider { IsTrigger = true, Size = new(.8f, .6f, .8f) },
                new jumpPlatform { useWithPlayer = true, useWithNPC = true, jumpForce = 290, playJumpPlatformAnimation = false }]
        });
        // The stairs start 4.4 beyond the edge of the grating and are 4.4 long, so their top meets
        // that edge at the height of Grating.
        at.At(half + 4.4f, 0, 0).Turned(-90).Flight(stone, 2, Grating, 4.4f);

        // Draws 13 bars each way, from -half to half. They are looks alone: what bears weight is
        // the floor box, whose top lies at Grating.
        static void Bars(Site own)
        {
            for (int i = -6; i <= 6; i++)
                own.Box(Stuffs.Steel, new(i * half / 6, 0, 0), new(.03f, .06f, half * 2)).Box(Stuffs.Steel, new(0, 0, i * half / 6), new(half * 2, .06f, .03f));
        }
    }

    /// <summary>
    /// Links three things: a grille that moves between two named positions, a sprung plate, and a
    /// watcher that calls for "Up" or "Down" as the plate sinks or rises. Those names must match
    /// the ones in the state list.
    /// </summary>
    static void PlateAndGate(Site at)
    {
        const float wide = 1.4f, high = 2.3f, side = 1.6f;
        foreach (int left in (int[])[-1, 1]) at.Block(stone, new(left * (wide + side) / 2, high / 2, 0), new(side, high, .3f));
        at.Block(stone, new(0, high + .2f, 0), new(wide + side * 2, .4f, .3f));
        moveObjectSmoothlySystem lift = new()
        {
            objectPositionStateInfoList = [new() { Name = "Up", movementSpeed = 1.6f }, new() { Name = "Down", movementSpeed = 2.5f }]
        };
        var grille = at.Moving("Grille", own =>
        {
            for (int i = -3; i <= 3; i++) own.Rod(Stuffs.Iron, new(i * wide / 7, .04f, 0), new(i * wide / 7, high, 0), .05f);
            for (int i = 1; i <= 4; i++) own.Rod(Stuffs.Iron, new(-wide / 2, i * high / 5, 0), new(wide / 2, i * high / 5, 0), .04f);
        }, new BoxCollider { Center = new(0, high / 2, 0), Size = new(wide, high, .1f) }, lift);
        grille.Layer = GameLayers.Doors;
        // Targets are in local space and derive from where the grille was placed, so they can be
        // filled in only after Moving. Index 0 is "Up" and 1 is "Down". Up is 2.1 above shut,
        // which leaves .2 of the 2.3 high grille hanging into the opening.
        var shut = grille.Transform.LocalPosition;
        (lift.objectPositionStateInfoList[0].targetPosition, lift.objectPositionStateInfoList[1].targetPosition) = (shut + Vector3.UnitY * (high - .2f), shut);

        // a spring bears the plate, which only goes up and down
        const float rest = .12f;
        var spot = at.At(-2.1f, 0, 3);
        spot.Box(Stuffs.Iron, new(0, .03f, 0), new(1.3f, .08f, 1.3f));
        // The joint locks all turning and sideways movement and limits the vertical to .05. The
        // spring hangs the plate from a fixed point 1 above its rest, with both distances 1, so it
        // is slack at rest and pulls back up under load. Without gravity the plate's own mass does
        // not stretch it.
        var plate = spot.At(0, rest, 0).Moving("Plate", own => own.Box(flag, default, new(1, .05f, 1)),
            new Body { Mass = 5, UseGravity = false, Smooth = true }, new BoxCollider { Size = new(1, .06f, 1) },
            new ConfigurableJoint
            {
                MoveX = Freedom.Locked, MoveY = Freedom.Limited, MoveZ = Freedom.Locked, MoveLimit = .05f, TurnX = Freedom.Locked,
                TurnY = Freedom.Locked, TurnZ = Freedom.Locked
            },
            new SpringJoint { ConnectedAnchor = spot.ToWorld(new(0, rest + 1, 0)), MinDistance = 1, MaxDistance = 1, Spring = 900, Damper = 60 });
        // The mark for "Down" lies .05 below rest, at the end of the joint's travel. minDistance
        // must stay smaller than that travel, or a plate at rest would already be near enough to
        // count as pressed.
        pressurePlate watch = new()
        {
            plate = plate, finalPosition = spot.Put(new("Down") { Position = new(0, rest - .05f, 0) }).Transform, minDistance = .015f,
            unlockFunctionCall = { { lift.moveObjectToPosition, "Up" } }, lockFunctionCall = { { lift.moveObjectToPosition, "Down" } },
        };
        spot.Put(new("Frame") { watch, new BoxCollider { IsTrigger = true, Center = new(0, .5f, 0), Size = new(1, .8f, 1) } });
        // it says what it wants
        foreach (int end in (int[])[-1, 1])
            spot.At(0, .02f, end * .95f).Turned(end < 0 ? 0 : 180).Box(Stuffs.Oak, new(0, .11f, 0), new(1.2f, .24f, .04f)).Put(new("Words")
            {
                Position = new(0, .11f, -.024f), Parts = [new WorldText { Text = "Put a crate here", Size = .13f, Widest = 1.1f, Color = new(.97f, .9f, .75f) }]
            });
        spot.Prepare(knock);
        // Both crates lie on the side of the gate that the runner reaches first, coming from the
        // tower. Their centres are at .3 with a half height of .275, so they start just above the
        // ground.
        for (int i = 0; i < 2; i++) spot.At(.3f + i * .9f, .3f, 2.6f + i * .5f).Turned(i * 25).Loose(Stuffs.Crate, default, new(.55f), 14).CanBeTaken(knock);
    }

    /// <summary>Hands out tins of beans, as long as it has some; prizes it always has.</summary>
    static vendingMachine Machine(Site at)
    {
        at.Block(leather, new(0, 1, .45f), new(1.1f, 2, .8f), Ground.Metal).Box(Stuffs.Dark, new(0, 1.25f, .04f), new(.8f, 1, .03f))
            .Box(Stuffs.Dark, new(0, .42f, .04f), new(.6f, .26f, .03f)).Box(Stuffs.Glow(Lamps.Warm * 2), new(0, 1.88f, .04f), new(.9f, .12f, .02f));
        // Lays the tins out in two rows of four: i % 4 is the column and i / 4, a whole-number
        // division, the row. For i = 5 that is x = (1 - 1.5) * .18 = -.09 and y = 1.4.
        for (int i = 0; i < 8; i++)
            at.Tube(i % 3 == 0 ? enamel : flag, new((i % 4 - 1.5f) * .18f, 1 + i / 4 * .4f, .015f),
                new((i % 4 - 1.5f) * .18f, 1.14f + i / 4 * .4f, .015f), .05f, sides: 12);
        var flap = at.Put(new("Flap") { Position = new(0, .5f, -.25f) }).Transform;
        var tin = Beans.Thing.MakeLoose().CanBeTaken(Beans.Thing.Sounds.Hit);
        // Two dispensers share one tin and one flap. The limit of 20 is set on the one for sale
        // alone, so buying it empty does not use up the prizes.
        vendingMachine sells = new() { objectToSpawn = tin, radiusToSpawn = .12f, useSpawnLimitAmount = true, spawnLimitAmount = 20, spawnPosition = flap },
            prizes = new() { objectToSpawn = tin, radiusToSpawn = .12f, spawnPosition = flap };
        at.Put(new("Machine") { sells });
        at.Put(new("Prizes") { prizes });
        // Button and handler refer to each other, so the handler is made first, then the button
        // that calls its Take, and the button is stored back in it.
        TinButton takes = new() { machine = sells };
        takes.button = new() { objectToCallFunctions = { takes.Take } };
        at.At(.47f, 1.2f, .02f).PushButton("Vending machine", "Take a tin", new(1.4f, .9f, .3f), takes.button).Add(takes);
        return prizes;
    }

    /// <summary>
    /// The station is made before its button, as the button calls healPlayer on it, and then gets
    /// the button assigned.
    /// </summary>
    static void Recharger(Site at)
    {
        at.Block(enamel, new(0, .75f, .3f), new(.6f, 1.5f, .4f), Ground.Metal).Tube(Stuffs.Steel, new(0, 1.5f, .3f), new(0, 1.7f, .3f), .2f, .12f, 20)
            .Ball(Stuffs.Glow(new Color(.3f, 1.2f, .6f) * 2), new(0, 1.82f, .3f), new(.26f), 18);
        at.Put(new("Glow") { Position = new(0, 1.8f, 0), Parts = [new Light { Color = new(.4f, 1, .6f), Intensity = 1.5f, Range = 3.5f }] });
        rechargerStation station = new() { healSpeed = 15, sound = hum };
        station.button = at.At(0, 1.2f, .07f).PushButton("Recharger", "Recover", new(.3f, 1.4f, .6f), new() { objectToCallFunctions = { station.healPlayer } });
        // The trigger reaches from z = -1.8 to .2, so it covers the ground in front of the cabinet
        // where a user stands.
        at.Prepare(hum).Put(new("Recharger")
        {
            station, new SoundSource { NearDistance = 1, FarDistance = 12 },
            new BoxCollider { IsTrigger = true, Center = new(0, 1, -.8f), Size = new(2, 1.8f, 2) }
        });
    }

    /// <summary>
    /// Sets up clock, path system, way points and start button. Reaching the last point calls
    /// getObject on the prize machine; 75 seconds are allowed, with ticking below 10.
    /// </summary>
    static void Run(Site at, vendingMachine prizes)
    {
        Label clock = new() { Size = 44, Font = Look.Texts, Color = Look.Bone, TakesPointer = false };
        at.Put(new("Clock") { new Canvas { Order = 1 }, new SceneObject("Seconds") { Active = false, Parts = [Pane.At(Align.Top, 0, 34, 300, 56), clock] } });

        waypointPlayerPathSystem run = new()
        {
            inOrder = true, useTimer = true, timerSpeed = 1, secondsToComplete = 75, secondSoundTimerLowerThan = 10, screenTimerText = clock,
            useLineRenderer = true, lineRendererWidth = .05f, lineRendererColor = new(1, .7f, .2f, .7f),
            pointReachedSound = passed, pathCompleteAudioSound = won, pathUncompleteAudioSound = lost, secondTimerSound = tick,
            eventOnPathComplete = { prizes.getObject },
        };
        at.Prepare(passed, won, lost, tick)
            .Put(new("Run") { Position = new(0, 1.5f, 6), Parts = [run, new SoundSource { NearDistance = 12, FarDistance = 60 }] });
        // Order matters, as inOrder is set: start block, past the bridge, past the hammers, on the
        // grating, through the gate, finish. A point's height must be that of the floor it stands
        // on, since Arch builds upwards from it.
        Vector3[] way = [new(Out, High, 4.4f), new(Out, High, 10.8f), new(Out, High, 15.6f), new(Out, Grating, 18), new(Back, 0, 9), new(Back, 0, 2.5f)];
        foreach (var place in way) run.wayPoints.Add(new() { point = Arch(at.At(place), run) });
        // Comes after the run has been put into the scene, because the button takes its
        // SceneObject as well as its resetPath.
        at.At(-4.7f, 0, 1.2f).Box(Stuffs.Oak, new(0, .65f, .06f), new(.16f, 1.3f, .08f)).At(0, 1.2f, 0).PushButton("Obstacle Run", "Run against the clock",
            new(.3f, 1.3f, .3f), new() { sendCurrentUser = true, objectToActive = run.SceneObject, objectToCallFunctions = { run.resetPath } });
    }

    /// <summary>A point of the run, which counts for players.</summary>
    static Transform Arch(Site at, waypointPlayerPathSystem run)
    {
        // The trigger is as wide as the arch, 1.9, and reaches from its foot up to 2, so walking
        // round the posts does not count.
        const float half = .95f, high = 2.25f;
        foreach (int side in (int[])[-1, 1]) at.Rod(flag, new(side * half, 0, 0), new(side * half, high, 0), .05f);
        at.Rod(flag, new(-half, high, 0), new(half, high, 0), .05f);
        electronicDevice notice = new() { useOnlyForTrigger = true, activateEventOnTriggerEnter = true };
        var point =
            at.Put(new("Point") { Position = new(0, 1, 0), Parts =
                [notice, Errands.Mark(high - .6f), new BoxCollider { IsTrigger = true, Size = new(half * 2, 2, .5f) }] }).Transform;
        // Bound only now because the event hands over the point's transform, which exists once the
        // object has been put down. That argument tells the run which arch was entered.
        notice.triggerEnterEvent = new() { { run.pointReached, point } };
        return point;
    }
}

/// <summary>Hands out a tin, or says that there is none left.</summary>
public class TinButton : Behaviour
{
    const float Told = 3;

    /// <summary>
    /// Both fields must be set before Take is called; Machine does so while it builds the button.
    /// </summary>
    public vendingMachine machine;
    public simpleSwitch button;

    /// <summary>
    /// Compares the count kept by the machine with its limit: with a limit of 20, a count of 19
    /// still gives a tin and 20 brings the message. If the button has no current player, or that
    /// player lacks the system for messages, nothing is shown.
    /// </summary>
    public void Take()
    {
        if (machine.currentSpawnAmount < machine.spawnLimitAmount) machine.getObject();
        else button.currentPlayer?.Get<usingDevicesSystem>()?.checkShowObjectMessage("It is empty", Told);
    }
}
