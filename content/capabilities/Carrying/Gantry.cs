/*
 * Builds a hoist, an engine and a cart, and lends great strength to whoever stands under the
 * hoist. Put sets up the frame with a trigger box, the engine as a thing for both hands, and a
 * cart that takes the engine and lights a lamp. Allow gives a character's strength a stat whose
 * outside changes are sent on to his grabObjects. Entering the trigger raises that stat to 400 and
 * remembers his own strength, and leaving sets it back. One character at a time is served, and
 * hands tells who it is.
 */
namespace HollowHunt;

/// <summary>A frame with chains: whoever stands in it lifts an engine as if it were a crate.</summary>
public class Gantry : Behaviour
{
    /// <summary>Kilograms that one lifts there, and that the engine has.</summary>
    const float Lifts = 400, Heavy = 180;

    const float Wide = 4.4f, Deep = 2.6f, High = 3;

    const string Called = "Hoist", Engine = "Engine";

    /// <summary>
    /// Full width, height and depth of the engine. Its collider, its resting height on the block
    /// and its place on the cart are all reckoned from it, so they follow when it changes.
    /// </summary>
    static readonly Vector3 engine = new(.5f, .46f, .62f);

    static readonly Material
        yellow = new() { Surface = SurfaceKind.Metal, Color = new(.76f, .5f, .07f), Wear = .6f },
        cast = new() { Surface = SurfaceKind.Metal, Color = new(.2f, .23f, .22f), Metal = .5f, Wear = .7f };

    static readonly Sound chain = Blows.Metal("hoist", 300, .5f), heavy = Blows.Metal("engine", 130, .4f, .9f);

    public externalStatsManager stats;

    /// <summary>What he lifts by himself.</summary>
    float own;
    /// <summary>
    /// Null while nobody is served. It is also the lock that keeps a second character from
    /// overwriting own.
    /// </summary>
    grabObjects hands;

    /// <summary>His strength can be set from outside.</summary>
    internal static void Allow(playerComponentsManager character, grabObjects hands) => Stats.Of(character).Add(new()
    {
        Name = hands.strengthAmountStatName, currentValue = hands.strengthAmount, initializeStatWithThisValue = false,
        useEventToSendValueOnUpdateStatExternally = true, eventToSendValueOnUpdateStatExternally = { hands.updateStrengthAmountWithoutUpdatingStatManager },
    });

    internal static void Put(Site at)
    {
        // Four legs lean inwards from z = ±1.3 on the ground to the beam at z = 0. The solid boxes
        // are upright and cover just the lowest 1.6 metres at the feet.
        foreach (int side in (int[])[-1, 1])
            foreach (int end in (int[])[-1, 1])
                at.Rod(yellow, new(side * Wide / 2, 0, end * Deep / 2), new(side * Wide / 2, High, 0), .12f)
                    .Solid(new(side * Wide / 2, .8f, end * Deep / 2), new(.16f, 1.6f, .16f), Ground.Metal);
        at.Rod(yellow, new(-Wide / 2 - .2f, High, 0), new(Wide / 2 + .2f, High, 0), .18f);
        // chains that come down to whatever is lifted
        foreach (float x in (float[])[-1.2f, 0, 1.2f])
            at.Rod(Stuffs.Steel, new(x, High, 0), new(x, High - .8f, 0), .025f).Tube(Stuffs.Iron, new(x, High - .8f, 0), new(x, High - .95f, 0), .05f, .02f, 8);

        // The same stats component is held by the Gantry and put among the parts of the object, so
        // both must come from this one instance.
        Gantry own = new() { stats = new() };
        at.Prepare(chain, heavy).Put(new(Called)
        {
            Position = new(0, 1, 0), Parts = [new BoxCollider { IsTrigger = true, Size = new(Wide, 2, Deep) }, own, own.stats]
        });
        at.Says(Called, "Below it you lift what nobody lifts. The engine belongs on the cart.", 2.4f, 2.2f);

        at.Block(Stuffs.Oak, new(-1.4f, .06f, 0), new(1.1f, .12f, 1), Ground.Wood);
        // The block beneath is .12 high and half the engine is .23, so its centre starts at .35
        // and it rests on the wood.
        var block = at.At(-1.4f, .12f + engine.Y / 2, 0).Moving(Engine, static own =>
        {
            own.Box(cast, default, engine * .86f);
            for (int i = 0; i < 4; i++) own.Tube(cast, new(0, engine.Y * .4f, (i - 1.5f) * .14f), new(0, engine.Y * .5f, (i - 1.5f) * .14f), .055f, sides: 10);
            foreach (int side in (int[])[-1, 1]) own.Rod(Stuffs.Rust, new(side * engine.X * .47f, .05f, -.24f), new(side * engine.X * .47f, .05f, .24f), .05f);
        }, new Body { Mass = Heavy, Smooth = true }, new BoxCollider { Size = engine });
        // This objectName must equal the objectNameToPlace of the cart, or the cart wouldn't know
        // the engine. Both use the constant Engine.
        block.TakesBothHands(engine, heavy).Add(new objectToPlaceSystem { objectName = Engine });

        var cart = at.At(1.4f, 0, 0);
        cart.Block(Stuffs.Oak, new(0, .42f, 0), new(1, .1f, 1.1f), Ground.Wood);
        foreach (int side in (int[])[-1, 1])
            foreach (int end in (int[])[-1, 1]) cart.Tube(Stuffs.Iron, new(side * .4f, .19f, end * .38f), new(side * .5f, .19f, end * .38f), .19f, sides: 14);
        var lamp = cart.Put(new("Lamp of the cart") { Position = new(0, 1.7f, 0), Parts = [new Light { Color = new(.5f, 1, .4f), Intensity = 4, Range = 4 }] });
        lamp.Active = false;
        // The top of the cart's boards lies at .42 + .05 = .47, so with half the engine's height
        // its centre comes to rest at .70.
        SceneObject place = new("Place") { Position = new(0, .47f + engine.Y / 2, 0) };
        cart.Put(new("Cart")
        {
            new BoxCollider { IsTrigger = true, Center = new(0, .9f, 0), Size = new(1.3f, 1.3f, 1.5f) }, place,
            new SoundSource { NearDistance = 2, FarDistance = 20 },
            new putObjectSystem
            {
                objectNameToPlace = Engine, placeToPutObject = place.Transform, placeObjectPositionSpeed = 1.6f, waitToObjectPlacedToCallEvent = true,
                objectPlacedEvent = { { CarryingCorner.Light, lamp } }, objectRemovedEvent = { { CarryingCorner.Darken, lamp } },
                useSoundEffectOnObjectPlaced = true, soundEffectOnObjectPlaced = heavy,
            }
        });
    }

    protected override void OnTriggerEnter(Collider other)
    {
        // Passes over things without a character, characters that lack hands or stats, and anybody
        // who comes while another is served.
        if (hands != null || other.SceneObject.Get<playerComponentsManager>() is not { mainGrabObjects: { } his, mainPlayerStatsSystem: { } known }) return;

        // a game that was saved here has kept the hoist's
        (hands, own) = (his, his.strengthAmount < Lifts ? his.strengthAmount : Carrying.Strength);
        // The component has to point at the stats of this character before the update, since it
        // serves whoever steps in. A strength of 60 was kept in own just before and comes back on
        // leaving. One of 400 or more is taken for the hoist's, and Carrying.Strength is kept
        // instead.
        stats.mainPlayerStatsSystem = known;
        stats.updateStatValueExternally(his.strengthAmountStatName, Lifts);
        Sounds.PlayAt(chain, Transform.Position + Vector3.UnitY, .5f);
    }

    protected override void OnTriggerExit(Collider other)
    {
        // Only the object whose hands were taken on entering ends the loan. The engine or another
        // character leaving the box changes nothing.
        if (hands == null || other.SceneObject != hands.SceneObject) return;

        stats.updateStatValueExternally(hands.strengthAmountStatName, own);
        // the chains hold back what is too heavy for him
        if (hands.objectHeld?.Get<Body>() is { } load && load.Mass > own) hands.dropObject();
        // Cleared last, because the steps above still need it. From here on the next one can step
        // in.
        hands = null;
    }
}
