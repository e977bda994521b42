/*
 * Builds a stage ship that tilts and surges in a storm, and runs that storm. Ship assembles the
 * deck, barrels, gull and helper systems and ties their events to StageShip. Grabbing the gull
 * calls BeginStorm, whose routine Roll heels the deck and frees the barrels. The storm ends either
 * in Arrive, when the gull reaches the bow and the flag flies for a while, or in EndStorm, after
 * three strokes of the bell. Both ways lead through Calm and then Stow, which puts everything back
 * so that it can begin again. StageBarrel remembers where each barrel was lashed.
 */
namespace HollowHunt;

/// <summary>A ship on a stage, among waves of painted boards. Whoever takes its golden gull has a storm until he has brought that to the bow.</summary>
sealed class WoodenSea : Exhibit
{
    public static readonly SceneRecipe Recipe = new("Wooden sea", () => Yard.Build(new WoodenSea(), new WallWalking(), new Carrying()));

    /// <summary>
    /// StageShip asks for tilts and sail states by these names, and Ship gives the same names to
    /// the entries in the lists, so both sides must use the constants.
    /// </summary>
    internal const string Gull = "Golden gull", Even = "Even keel", Port = "Port", Starboard = "Starboard", Furled = "Furled", Set = "Set";

    /// <summary>Half the deck's length and width, and how high it lies.</summary>
    const float Half = 4.5f, Beam = 2, High = .9f;

    /// <summary>
    /// The gull's size, used for its collider as well as for the grip of both hands.
    /// </summary>
    static readonly Vector3 bird = new(.3f, .42f, .5f);

    static readonly Material
        planks = new() { Surface = SurfaceKind.Planks, Color = new(.55f, .4f, .24f), Wear = .5f },
        hull = new() { Surface = SurfaceKind.Planks, Color = new(.18f, .26f, .3f), Wear = .6f },
        canvas = new() { Surface = SurfaceKind.Cloth, Color = new(.82f, .76f, .62f), Wear = .3f },
        gold = new() { Surface = SurfaceKind.Metal, Color = new(.95f, .68f, .2f), Metal = .8f, Shine = .75f };

    /// <summary>Painted waves, the farther the paler.</summary>
    static readonly Material[] waves =
        [.. Enumerable.Range(0, 3).Select(i => new Material { Surface = SurfaceKind.Planks, Color = new(.1f + i * .1f, .3f + i * .1f, .42f + i * .1f) })];

    static readonly Sound
        strikes = new("ship's bell", 2, i => Signals.Strings([1180 + i * 4, 2390, 3550, 4900], 1.6f, t => MathF.Exp(-t * 3)).Loud(-18).Samples),
        safe = new("safe at last", () => Wave.Tone(1, 392).Struck(.8f).With(Wave.Tone(1, 494).Struck(.8f), .8f, .14f)
            .With(Wave.Tone(1.4f, 587).Struck(1.2f), .8f, .28f).Loud(-20).Samples),
        rolls = Blows.Wood("barrel", 130, .8f), creaks = new("hull creaks", 3, i => Knocks.Scrape(210 + i * 30, .7f, i + 3, 260).Loud(-25).Samples);

    public override string Name => "Wooden sea";
    public override string Hint => "Carry the golden gull to the bow, and mind the barrels";

    public override Corner Corner => new(15, 13, at =>
    {
        var ship = at.At(0, 0, 7);
        at.At(0, 0, 7 - Beam - 1.75f).Flight(planks, 1.5f, High, 1.6f, Ground.Wood);
        for (int row = 0; row < 3; row++)
        {
            Waves(at.At(0, 0, 7 + Beam + .9f + row * .5f), row, 7);
            // Only two rows stand in front, left and right of the steps. Their shades are turned
            // round with 1 - row, so that the row nearest the audience is the darkest.
            if (row < 2) foreach (int side in (int[])[-1, 1]) Waves(at.At(side * 4.1f, 0, 7 - Beam - .7f - row * .5f), 1 - row, 2.6f);
        }
        var whole = Ship();
        ship.Prepare(strikes, safe, rolls, creaks).Put(whole.SceneObject);
        // Gull and barrels are put beside the ship and not inside it, as they must be able to move
        // without it. Their places count from the same origin as the ship's.
        foreach (var thing in (SceneObject[])[whole.gull, .. whole.barrels.Select(barrel => barrel.SceneObject)]) ship.Put(thing);

        // ashore, for whoever has had enough
        simpleActionButton rope = new() { functionName = nameof(StageShip.Ring), objectToActive = whole.SceneObject };
        var bell = at.At(1.7f, 0, 7 - Beam - 2.1f);
        bell.Block(Stuffs.Oak, new(0, .8f, .15f), new(.12f, 1.6f, .12f), Ground.Wood).Box(Stuffs.Oak, new(0, 1.6f, 0), new(.1f, .08f, .4f))
            .Tube(gold, new(0, 1.3f, -.1f), new(0, 1.5f, -.1f), .11f, .05f, 14).Ball(Stuffs.Iron, new(0, 1.28f, -.1f), new(.05f), 8);
        // The device reaches StageShip.Ring through the button, which holds the ship's object and
        // the method's name. Nameof keeps that name right if the method is renamed.
        bell.Device("Ship's bell", "Ring it; three strokes end a storm", rope, null, rope.activateDevice);
    });

    /// <summary>A board of them, which goes to and fro.</summary>
    static void Waves(Site at, int row, float half)
    {
        const float round = .62f;
        // Neighbouring rows start in opposite directions and differ in speed: 1.1 for row 0, -1.3
        // for row 1 and 1.5 for row 2.
        at.Moving("Waves", own =>
        {
            // Discs of radius .62 stand .93 apart and so overlap into a wavy edge; a half of 7
            // gives sixteen. On each lie a pale disc and a smaller coloured one, each a few
            // millimetres nearer the audience. In row 0 their tops are at .87, .85 and .77, which
            // leaves a pale crest under a thin rim.
            for (float x = -half; x <= half; x += round * 1.5f)
                own.Tube(waves[row], new(x, .25f + row * .16f, 0), new(x, .25f + row * .16f, .04f), round, sides: 22)
                    .Tube(canvas, new(x, .29f + row * .16f, -.005f), new(x, .29f + row * .16f, 0), round * .9f, round * .9f, 22)
                    .Tube(waves[row], new(x, .22f + row * .16f, -.01f), new(x, .22f + row * .16f, -.004f), round * .88f, sides: 22);
        }, new moveObjectLateUpdate { direction = Vector3.UnitX, moveAmount = .7f, speed = (row % 2 == 0 ? 1 : -1) * (1.1f + row * .2f) });
    }

    /// <summary>
    /// What is added to the deck tilts with it, and its heights count from the planks. What is
    /// added to the whole ship only surges.
    /// </summary>
    static StageShip Ship()
    {
        Site wood = new();
        wood.Box(planks, new(0, -.08f, 0), new(Half * 2, .16f, Beam * 2));
        foreach (int side in (int[])[-1, 1])
        {
            wood.Box(hull, new(0, -.5f, side * (Beam + .03f)), new(Half * 2 + .1f, .9f, .08f))
                .Box(hull, new(side * (Half + .03f), -.2f, 0), new(.1f, 1.8f, Beam * 2))
                .Box(Stuffs.Oak, new(side * (Half + .03f), .74f, 0), new(.16f, .08f, Beam * 2 + .1f));
            // with a gap where one comes aboard
            wood.Box(hull, new(side * 2.65f, .3f, -Beam - .03f), new(3.7f, .7f, .08f))
                .Box(Stuffs.Oak, new(side * 2.65f, .68f, -Beam - .03f), new(3.7f, .08f, .16f));
        }
        wood.Box(hull, new(0, .3f, Beam + .03f), new(Half * 2, .7f, .08f)).Box(Stuffs.Oak, new(0, .68f, Beam + .03f), new(Half * 2, .08f, .16f))
            .Rod(canvas, new(-.8f, .42f, -Beam), new(.8f, .42f, -Beam), .05f)
            .Tube(Stuffs.Oak, default, new(0, 5.4f, 0), .14f, .08f, 12).Tube(Stuffs.Oak, new(-1.9f, 4.4f, -.16f), new(1.9f, 4.4f, -.16f), .06f, sides: 8)
            // where the gull stands, and where it belongs
            .Tube(Stuffs.Oak, new(-3.7f, 0, 0), new(-3.7f, .55f, 0), .3f, .24f, 12)
            .Tube(gold, new(3.7f, 0, 0), new(3.7f, .5f, 0), .34f, .28f, 14).Tube(Stuffs.Dark, new(3.7f, .5f, 0), new(3.7f, .51f, 0), .26f, sides: 14);

        // The body is kinematic because code turns the deck and no push may do so. Simple boxes
        // stand in for the drawn shapes, and the two on the near side leave 1.6 m open between x =
        // -.8 and .8.
        SceneObject deck = new("Deck")
        {
            Position = new(0, High, 0), Parts = [.. wood.Finish(), new Body { IsKinematic = true },
                new footStepSurfaceSystem { surfaceName = nameof(Ground.Wood) },
                Solid(new(0, -.08f, 0), new(Half * 2, .16f, Beam * 2)), Solid(new(0, .35f, Beam + .03f), new(Half * 2, .8f, .1f)),
                Solid(new(2.65f, .35f, -Beam - .03f), new(3.7f, .8f, .1f)), Solid(new(-2.65f, .35f, -Beam - .03f), new(3.7f, .8f, .1f)),
                Solid(new(Half + .03f, .35f, 0), new(.1f, .9f, Beam * 2)), Solid(new(-Half - .03f, .35f, 0), new(.1f, .9f, Beam * 2)),
                Solid(new(0, 1.5f, 0), new(.2f, 3, .2f)), Solid(new(-3.7f, .27f, 0), new(.5f, .55f, .5f)), Solid(new(3.7f, .25f, 0), new(.56f, .5f, .56f))]
        };
        // Closes exactly that opening, so that no barrel rolls out. StageShip.OnStart makes the
        // player's capsule ignore it.
        BoxCollider rope = new() { Center = new(0, .3f, -Beam - .03f), Size = new(1.6f, .6f, .1f) };
        ignoreCollisionSystem gap = new() { mainCollider = rope };
        deck.Add(new SceneObject("Rope") { rope, gap });

        // it hangs straight down, whatever the ship does
        Site lantern = new();
        lantern.Rod(Stuffs.Iron, default, new(0, -.5f, 0), .02f).Tube(Stuffs.Iron, new(0, -.56f, 0), new(0, -.5f, 0), .12f, .03f, 8)
            .Tube(Stuffs.Glow(new Color(1, .6f, .25f) * 5), new(0, -.78f, 0), new(0, -.56f, 0), .08f, sides: 10)
            .Tube(Stuffs.Iron, new(0, -.82f, 0), new(0, -.78f, 0), .11f, sides: 8);
        deck.Add(new SceneObject("Lantern")
        {
            Position = new(-1.7f, 4.35f, -.16f),
            Parts = [.. lantern.Finish(), new setFixedRotation(),
                new SceneObject("Light") { Position = new(0, -1, 0), Parts = [new Light { Color = Lamps.Warm, Intensity = 5, Range = 8 }] }]
        });
        Site cloth = new();
        // The cloth hangs from its origin, so scaling its height unrolls it downwards from the
        // yard. At .1 it is .26 long, at 1 it is 2.6. The furled state is also three times as
        // thick, like a roll.
        cloth.Box(canvas, new(0, -1.3f, 0), new(3.6f, 2.6f, .03f));
        SceneObject sail = new("Sail") { Position = new(0, 4.34f, -.2f), Scale = new(1, .1f, 3), Parts = [.. cloth.Finish()] };
        deck.Add(sail);

        SceneObject gull = Bird(), stand = new("Stand") { Position = new(-3.7f, 1.3f, 0) }, nest = new("Nest") { Position = new(3.7f, .52f, 0) };
        deck.Add(stand);
        deck.Add(nest);
        checkObjectOnTrigger place = new() { useCertainObjectToPlace = true, certainObjectToPlace = gull, useEventOnObjectPlaced = true };
        // The box is much larger than the nest, from x = 2.4 to 4.4, so the gull need only be
        // brought near; Arrive sets it down exactly. TellsSlot passes on what enters and leaves,
        // so it must sit on the same object as the check.
        deck.Add(new SceneObject("At the bow")
        {
            Position = new(3.4f, .9f, 0), Parts = [new BoxCollider { IsTrigger = true, Size = new(2, 1.6f, 2.2f) }, place, new TellsSlot()]
        });
        // One spray at the bow and one along the far side. Both are stopped at the start and play
        // only while Roll runs.
        var (spray, over) = (Sea(new(Half, .4f, 0), 90), Sea(new(0, .5f, Beam), 0));
        deck.Add(spray);
        deck.Add(over);
        Site cheer = new();
        cheer.Box(new Material { Surface = SurfaceKind.Cloth, Color = new(.75f, .12f, .08f) }, new(.45f, 0, 0), new(.9f, .45f, .02f));
        onEnableCheckSystem told = new() { checkEnabled = true };
        SceneObject flag = new("Flag") { Position = new(0, 5.2f, 0), Parts = [.. cheer.Finish(), told] };
        // The flag has to begin inactive, since becoming active is what calls Cheer.
        flag.Active = false;
        deck.Add(flag);

        // The barrels lie along x while the deck tilts about x, so they roll from side to side.
        // With a radius of .34 they start .02 above the planks and .11 from the far side.
        StageShip ship = new()
        {
            deck = deck.Transform, gull = gull, nest = nest.Transform, flag = flag, gap = gap, sprays = [spray.Get<Particles>(), over.Get<Particles>()],
            creaks = creaks, strikes = strikes, safe = safe,
            barrels = [.. Enumerable.Range(0, 4).Select(i => Barrel(new(-2.6f + i * 1.7f, High + .36f, Beam - .45f)))],
            heels = new()
            {
                transformToRotate = deck.Transform, objectRotationStateInfoList =
                [
                    new() { Name = Even, useLocalRotation = true, rotationSpeed = 1.6f },
                    new() { Name = Port, useLocalRotation = true, targetEuler = new(12, 0, 0), rotationSpeed = 1.9f },
                    new() { Name = Starboard, useLocalRotation = true, targetEuler = new(-12, 0, 0), rotationSpeed = 1.9f },
                ]
            },
            sails = new()
            {
                objectToScale = sail.Transform, changeScaleSpeed = .6f,
                scaleStateInfoList = [new() { Name = Furled, objectScale = new(1, .1f, 3) }, new() { Name = Set, objectScale = Vector3.One }]
            },
            stows = new()
            {
                setInitialPositionEnabled = true, useCustomTransform = true, customTransform = stand.Transform, objectsToMoveList = [gull.Transform]
            },
        };
        // These two need the finished barrels and therefore follow the initializer. The barrels
        // begin as children of the deck, so they tilt with it until they are freed.
        ship.lashed = new() { parentTransform = deck.Transform, setParentOnStart = true, childList = [.. ship.barrels.Select(barrel => barrel.Transform)] };
        ship.loose = new() { rigidbodyList = [.. ship.barrels.Select(barrel => barrel.SceneObject)], forceAmount = 1.2f, forceMode = ForceMode.VelocityChange };
        // Three strokes end the storm, and the count starts afresh when the next stroke takes
        // longer than 2.5 seconds.
        ship.strokes = new()
        {
            numberOfKeysToPress = 3, resetNumberOfKeysPressedAtEnd = true, resetNumberOfKeysAfterDelay = true, maxDelayToPressKeys = 2.5f,
            eventToUseOnKeysPressed = { ship.EndStorm }
        };
        // These three events drive the ship: the gull at the bow, the flag going up, and the gull
        // being taken.
        place.objectPlacedEvent.Add(ship.Arrive);
        told.eventOnEnabled.Add(ship.Cheer);
        gull.Get<grabObjectEventSystem>().eventOnGrab.Add(ship.BeginStorm);

        // Aboard, gravity follows the deck, so characters stand square to the planks at a tilt of
        // 12 degrees as well. On leaving, the player gets regular gravity back, or he would go on
        // leaning ashore.
        SceneObject aboard = new("Aboard")
        {
            Position = new(0, 1.5f, 0), Parts = [new BoxCollider { IsTrigger = true, Size = new(Half * 2 - .2f, 3, Beam * 2 - .2f) },
                new updateCharacterGravityTriggerSystem { gravityDirectionTransform = deck.Transform },
                new setGravity { useWithPlayer = true, typeOfTrigger = setGravity.triggerType.exit, setRegularGravity = true }]
        };
        deck.Add(aboard);
        SceneObject whole = new("Ship")
        {
            ship, ship.heels, ship.sails, ship.stows, ship.lashed, ship.loose, ship.strokes, deck,
            new SceneObject("Hold")
            {
                Position = new(0, High + 1.5f, 0),
                Parts = [new BoxCollider { IsTrigger = true, Size = new(Half * 2, 3.4f, Beam * 2) },
                    ship.carries = new() { layerMask = 1 << GameLayers.Characters }]
            },
            // shines wherever it has got to
            new SceneObject("Glint")
            {
                new followObjectPositionSystem { objectToFollow = gull.Transform, followRotation = false },
                new SceneObject("Light") { Position = new(0, .6f, 0), Parts = [new Light { Color = new(1, .75f, .3f), Intensity = 2.5f, Range = 3 }] }
            },
        };
        // Can be set only now, because the system is made inside the initializer of the very
        // object it needs. It takes the whole ship, which is what OnFrame moves.
        ship.carries.mainTransform = whole.Transform;
        return ship;

        static BoxCollider Solid(Vector3 center, Vector3 size) => new() { Center = center, Size = size };
    }

    /// <summary>Hurts whom it rolls into, and then rolls on past him.</summary>
    static StageBarrel Barrel(Vector3 place)
    {
        const float half = .42f, round = .34f;
        Site wood = new();
        wood.Tube(Stuffs.Oak, new(-half, 0, 0), new(0, 0, 0), round * .84f, round, 16).Tube(Stuffs.Oak, new(0, 0, 0), new(half, 0, 0), round, round * .84f, 16);
        // The staves narrow towards the ends and the hoops do not: at .33 the wood has a radius of
        // about .30 and the hoop .33, so the outer ones stand out and the inner ones barely.
        foreach (float x in (float[])[-.33f, -.12f, .12f, .33f]) wood.Tube(Stuffs.Iron, new(x - .02f, 0, 0), new(x + .02f, 0, 0), round * .98f, sides: 16);
        // Stores the characters whose collisions the barrel has come to ignore, so that Roll and
        // Stow can make it meet them again.
        StageBarrel barrel = new() { passes = new() { layerToIgnore = 1 << GameLayers.Characters, storeObjectsIgnored = true } };
        MeshCollider shape = new() { Mesh = new MeshBuilder().Cylinder(new(-half, 0, 0), new(half, 0, 0), round, round, 14).Build("Barrel"), Convex = true };
        barrel.passes.mainCollider = shape;
        // The object needs no variable: its parts know it, and callers reach it through
        // barrel.SceneObject. It starts kinematic and stays so until the storm frees it. Below a
        // speed of 1.2 it does no damage.
        _ = new SceneObject("Barrel")
        {
            Position = place, Parts = [.. wood.Finish(), shape, new Body { Mass = 30, IsKinematic = true, Smooth = true }, barrel, barrel.passes,
                new Knocking { knock = rolls },
                new checkCollisionToApplyDamage
                {
                    useMinimumCollisionSpeed = true, minimumCollisionSpeed = 1.2f, applyDamageOnDetectedObject = true, damageMultiplierOnObjectDetected = 3,
                    pushCharacterDetected = true, extraForceOnObjectDetected = 2
                }]
        };
        return barrel;
    }

    static SceneObject Bird()
    {
        Site own = new();
        own.Ball(gold, new(0, .02f, -.02f), new(.24f, .24f, .42f), 14).Ball(gold, new(0, .17f, .14f), new(.15f, .15f, .16f), 12)
            .Tube(Stuffs.RedRust, new(0, .16f, .2f), new(0, .14f, .3f), .022f, .004f, 8).Tube(gold, new(0, .03f, -.16f), new(0, .05f, -.32f), .06f, .02f, 8);
        foreach (int side in (int[])[-1, 1])
            own.At(side * .11f, .05f, -.04f).Turned(pitch: -12, roll: side * 18).Ball(gold, default, new(.05f, .17f, .34f), 10)
                .Rod(Stuffs.RedRust, new(side * -.04f, -.1f, .03f), new(side * -.04f, -.24f, .05f), .02f);
        simpleSetQuaternionRotation feet = new();
        SceneObject gull = new(Gull)
        {
            own.Finish(), new Body { Mass = 6, Smooth = true }, new BoxCollider { Size = bird }, feet,
            // however one puts it down, it stands
            new grabObjectEventSystem { useEventOnDrop = true, eventOnDrop = { feet.resetRotation } }
        };
        return gull.TakesBothHands(bird, Blows.Metal("gull", 500, .4f));
    }

    /// <summary>What comes over the side, once there is a storm.</summary>
    static SceneObject Sea(Vector3 place, float yaw) => new("Spray")
    {
        Position = place, Angles = new(-55, yaw + 180, 0), Parts =
        [
            new Particles
            {
                Material = Sprays.drop, Rate = 90, Life = 1.1f, Speed = 5, Angle = 26, Size = .05f, EndSize = .03f, Gravity = 1, Area = new(2, .3f, .1f),
                Stretch = .02f, Color = new(.8f, .9f, .97f, .8f), Most = 260
            },
            new stopParticlesAtStart(),
        ]
    };
}

/// <summary>Tells a place for things what comes and goes.</summary>
public class TellsSlot : Behaviour
{
    protected override void OnTriggerEnter(Collider other) => Get<checkObjectOnTrigger>().checkObjectOnTriggerEnter(other.SceneObject);
    protected override void OnTriggerExit(Collider other) => Get<checkObjectOnTrigger>().checkObjectOnTriggerExit(other.SceneObject);
}

/// <summary>Is lashed to a ship until a storm.</summary>
public class StageBarrel : Behaviour
{
    public ignoreCollisionHelper passes;

    Vector3 place;
    Quaternion turn;

    /// <summary>
    /// Frees nothing, but notes the pose relative to the deck. It must therefore run while the
    /// barrel is still the deck's child, which BeginStorm ensures by calling it before Roll starts.
    /// </summary>
    public void BreakLoose() => (place, turn) = (Transform.LocalPosition, Transform.LocalRotation);

    public void Stow()
    {
        // Kinematic first, so that physics no longer moves the barrel when it is given its old
        // pose.
        Get<Body>().IsKinematic = true;
        passes.reactivateIgnoredCollisionsStored();
        Transform.SetLocalPose(place, turn);
    }
}

/// <summary>Lies still until somebody takes its gull, and rolls until that is at the bow.</summary>
public class StageShip : Behaviour
{
    /// <summary>Seconds that it lies over, and for which its flag flies; and metres that it goes ahead and back.</summary>
    const float Lies = 1.6f, Flies = 12, Surges = .45f;

    /// <summary>
    /// WoodenSea.Ship fills all the public fields before the ship starts, and nothing here checks
    /// them for null.
    /// </summary>
    public Transform deck, nest;
    public SceneObject gull, flag;
    public StageBarrel[] barrels;
    public Particles[] sprays;
    public Sound creaks, strikes, safe;
    public rotateObjectSmoothlySystem heels;
    public setObjectScaleSystem sails;
    public setInitialPositionAtGameStart stows;
    public setObjectParentSystem lashed;
    public setRigidbodyStateSystem loose;
    public pressMultipleKeysActionInputSystem strokes;
    public updateRigidbodyStateInsideRigidbodySystem carries;
    public ignoreCollisionSystem gap;

    Routine storm;
    Vector3 moored;
    /// <summary>
    /// Rough is the strength of the swell from 0 to 1, and begun is the time from which its sine is
    /// measured.
    /// </summary>
    float rough, begun;

    public bool IsInStorm => storm is { IsRunning: true };

    protected override void OnStart()
    {
        // The resting place is taken once at the start and every surge is added to it, so the
        // swell cannot carry the ship away bit by bit.
        moored = Transform.Position;
        // the rope across the gap is for barrels
        if (Qorvel_Utils.findMainPlayerOnScene()?.Get<playerController>() is { } player) gap.activateIgnoreCollision(player.capsule);
    }

    protected override void OnFrame()
    {
        // Takes two seconds to rise and two to fade, so the ship comes to rest softly after the
        // routine has stopped. The sine starts at 0 with the storm and repeats about every 7.9
        // seconds.
        rough = Maths.MoveTowards(rough, IsInStorm ? 1 : 0, Time.FrameTime / 2);
        if (rough > 0) Transform.Position = moored + Transform.Right * (Surges * rough * MathF.Sin((Time.Now - begun) * .8f));
    }

    public void BeginStorm()
    {
        // While the flag flies no storm runs, yet things are not stowed yet, so the flag has to be
        // checked too.
        if (IsInStorm || flag.Active) return;

        begun = Time.Now;
        foreach (var barrel in barrels) barrel.BreakLoose();
        StartRoutine(ref storm, Roll());
    }

    /// <summary>The gull is where it belongs.</summary>
    public void Arrive()
    {
        if (!IsInStorm) return;

        // Stopping first makes IsInStorm false, so if the gull is reported again, Arrive returns
        // at once.
        StopRoutine(ref storm);
        // Whoever carries the gull has to let go before it is fastened to the nest. The pattern
        // also covers a gull without such a state or without a holder.
        if (gull.Get<grabbedObjectState>() is { currentHolder: { } holder }) Qorvel_Utils.dropObject(holder, gull);
        gull.Get<Body>().IsKinematic = true;
        gull.Transform.SetParent(nest);
        gull.Transform.SetLocalPose(new(0, .24f, 0), Quaternion.Identity);
        // This routine is not kept in storm, so IsInStorm stays false and strokes of the bell
        // cannot cut the celebration short.
        StartRoutine(Celebrate());
    }

    /// <summary>
    /// Called when the flag becomes active, and not by Celebrate itself.
    /// </summary>
    public void Cheer()
    {
        Sounds.PlayAt(safe, deck.Position);
        sails.setScaleState(WoodenSea.Set);
    }

    /// <summary>Somebody rings the bell.</summary>
    public void Ring()
    {
        // Each stroke is heard, in calm weather too; the count only matters to EndStorm, which
        // returns when there is no storm.
        Sounds.PlayAt(strikes, Transform.Position);
        strokes.setPressedKeyState(true);
    }

    /// <summary>Everything is back in its place.</summary>
    public void EndStorm()
    {
        if (!IsInStorm) return;

        StopRoutine(ref storm);
        Calm();
        Stow();
    }

    IEnumerator<Wait> Roll()
    {
        foreach (var spray in sprays) spray.Play();
        // Runs until it is stopped. Each side lasts two waits of Lies, 3.2 seconds, so a full roll
        // takes 6.4.
        for (bool port = true, first = true; ; (port, first) = (!port, false))
        {
            Sounds.PlayAt(creaks, deck.Position);
            heels.rotateObjectToRotation(port ? WoodenSea.Port : WoodenSea.Starboard);
            yield return Wait.Seconds(Lies);
            // Only once in a storm, when the deck has already tilted for 1.6 seconds. The barrels
            // leave the deck before they stop being kinematic, so they roll over it and are not
            // carried round by its turning.
            if (first)
            {
                lashed.setParentTransform(null);
                lashed.setNullParent = true;
                lashed.setObjectsParent();
                loose.setKinematicState(false);
            }
            // Midway through each side, barrels become solid again to those they have rolled past,
            // so they can strike them on the way back.
            foreach (var barrel in barrels) barrel.passes.reactivateIgnoredCollisionsStored();
            yield return Wait.Seconds(Lies);
        }
    }

    IEnumerator<Wait> Celebrate()
    {
        Calm();
        flag.Active = true;
        yield return Wait.Seconds(Flies);
        // No wait lies between this and Stow, so nobody can take the gull and start a storm with
        // things half put away.
        flag.Active = false;
        Stow();
    }

    /// <summary>
    /// The storm's routine has to be stopped before this, or its next turn would heel the deck
    /// again. The surging is left to OnFrame, which lets it fade.
    /// </summary>
    void Calm()
    {
        foreach (var spray in sprays) spray.Stop();
        heels.rotateObjectToRotation(WoodenSea.Even);
    }

    void Stow()
    {
        sails.setScaleState(WoodenSea.Furled);
        // The gull may be in somebody's hands, taken from the nest or still carried when the bell
        // ended the storm. It is let go, detached and made movable again before it returns to its
        // stand.
        if (gull.Get<grabbedObjectState>() is { currentHolder: { } holder }) Qorvel_Utils.dropObject(holder, gull);
        gull.Transform.SetParent(null);
        gull.Get<Body>().IsKinematic = false;
        stows.setInitialPosition();
        lashed.setParentTransform(deck);
        lashed.setObjectsParent();
        // Comes last because the stored poses are relative to the deck, which has to be named as
        // parent first.
        foreach (var barrel in barrels) barrel.Stow();
    }
}
