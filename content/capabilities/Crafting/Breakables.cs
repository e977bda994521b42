/*
 * Builds four props in code and puts them at a Site: a crate, a clay jar, an oil drum and a chest
 * that opens instead of breaking. The building methods only assemble and wire; what happens in
 * play runs through the events they fill. For the three breakable ones, Piece makes the fragments
 * beforehand, a breaker component holds them, and a health component calls that breaker when its
 * health is gone. Inside describes what the crate and the jar give away, and Stand sets the
 * finished thing on the ground. The chest has its own list of finds, its own sounds and a device
 * that opens and closes it.
 */
using static Qorvel.dropPickUpSystem;

namespace HollowHunt;

/// <summary>What gives its things away when it is broken, blown up or opened.</summary>
static class Breakables
{
    /// <summary>
    /// Shared by the whole thing and its fragments, so that the pieces match what they came from.
    /// </summary>
    static readonly Material clay = new() { Surface = SurfaceKind.Concrete, Color = new(.5f, .24f, .14f), Size = .4f },
        drum = new() { Surface = SurfaceKind.Metal, Color = new(.16f, .26f, .3f), Wear = .6f, Shine = .35f };

    /// <summary>Boards that give, one after the other, and what was nailed to them.</summary>
    static readonly Sound splits = new("crate broken", 4, i => Knocks.Board.Struck(2600, i + 31, .62f).With(Knocks.Board.Struck(4200, i + 5, 1.2f), .8f, .035f)
        .With(Knocks.Board.Struck(1900, i + 17, .85f), .7f, .09f).With(Knocks.Board.Struck(3300, i + 23, 1.5f), .35f, .2f)
        .With(Knocks.Board.Struck(2400, i + 29, 1.1f), .25f, .31f).Normalized(1).Drive(1.5f).Loud(-16).Samples);

    /// <summary>A blow breaks it, and so does whoever throws it.</summary>
    public static void Cargo(this Site at, params (string Name, int Least, int Most)[] holds)
    {
        SceneObject boards = new("Boards");
        // Half the crate's size: it measures .52 by .42 by .68. The boards below are placed from
        // these numbers and Stand lifts the crate by half.Y, so a change here moves them together;
        // the spacing of the boards along each face is written out by hand and must be adapted.
        Vector3 half = new(.26f, .21f, .34f);
        var whole = Crate.Thing.MakeLoose().TakesBothHands(half * 2, Crate.Thing.Sounds.Hit);
        // Each side gets three long boards, three for top or bottom and two for an end, which
        // makes 2 * (3 + 3 + 2) = 16 pieces.
        foreach (int side in (int[])[-1, 1])
            for (int i = -1; i <= 1; i++)
            {
                // Boards .13 high stand .14 apart, which leaves a gap of .01, so neighbouring
                // colliders don't overlap when the pieces come loose.
                boards.Add(Piece(Stuffs.Crate, new(side * half.X, i * .14f, 0), new(.02f, .13f, half.Z * 2)));
                boards.Add(Piece(Stuffs.Crate, new(i * .17f, side * half.Y, 0), new(.16f, .02f, half.Z * 2)));
                // The middle step is left out because an end has two boards, not three: they are
                // .19 high at -.1 and .1, so they meet in the middle with a gap of .01.
                if (i != 0) boards.Add(Piece(Stuffs.Crate, new(0, i * .1f, side * half.Z), new(half.X * 2, .19f, .02f)));
            }
        crate breaks = new()
        {
            brokenCrate = boards, minVelocityToBreak = 7, breakForce = 5, forceMode = ForceMode.VelocityChange,
            brokenSound = splits, timeToRemove = 6,
        };
        dropPickUpSystem inside = Inside(.25f, holds);
        Bursts dust = new() { effect = Effects.BrokenWood };
        whole.Add(breaks);
        whole.Add(inside);
        whole.Add(dust);
        whole.Add(new meleeAttackSurfaceInfo { surfaceName = nameof(Stuffing.Wood) });
        whole.Add(ImpactSurfaces.Of(Stuffing.Wood, moves: true));
        // This event is what joins the three components, which don't know each other: boards,
        // contents and dust are all set off when the health of 12 is used up.
        whole.Add(new health { healthAmount = 12, maxHealthAmount = 12, deadFuncionCall = { breaks.breakCrate, inside.createDropPickUpObjects, dust.Show } });
        Stand(at, whole, half.Y);
    }

    /// <summary>Clay, and as thin as it looks.</summary>
    public static void Jar(this Site at, params (string Name, int Least, int Most)[] holds)
    {
        const float high = .5f;
        // Each point is a radius and a height, from the foot up to the rim. The heights must rise,
        // and the last one is high, because mesh, collider and Stand all take that as the full
        // height.
        Vector2[] outline = [new(.09f, 0), new(.17f, .14f), new(.19f, .27f), new(.11f, .42f), new(.13f, high)];
        MeshBuilder body = new();
        SceneObject shards = new("Shards");
        // Begins at 1 since each band lies between a point and the one before it: five points give
        // four bands, and with four shards each, 16 shards.
        for (int i = 1; i < outline.Length; i++)
        {
            var (below, above) = (outline[i - 1], outline[i]);
            // Taking off high / 2 puts the middle of the jar at its origin, where the box collider
            // is centred and from where Stand measures.
            body.Cylinder(new(0, below.Y - high / 2, 0), new(0, above.Y - high / 2, 0), below.X, above.X, 14, i == 1);
            for (int side = 0; side < 4; side++)
            {
                // Quarter turns go round the jar, and 37 degrees more per band keep the seams from
                // lining up: the first band starts at 37, the second at 74.
                var turn = Quaternion.Euler(0, side * 90 + i * 37, 0);
                // The mean radius of the band. For the lowest it is (.09 + .17) / 2 = .13, so its
                // shards are .156 wide and .14 high, with their middle at -.18.
                float wide = (below.X + above.X) / 2;
                // The same turn moves the shard round the axis and rotates it, so that its thin
                // side points outwards wherever it lands.
                shards.Add(Piece(clay, Vector3.Transform(new(0, (below.Y + above.Y - high) / 2, wide), turn), new(wide * 1.2f, above.Y - below.Y, .015f),
                    turn));
            }
        }
        simpleBreakObject breaks = new()
        {
            minVelocityToBreak = 3.5f, disableMainObject = true, disableMainObjectMesh = true, breakInPieces = true, brokenObjectPiecesParent = shards,
            spawnBrokenObjectPiecesEnabled = true, forceModeToPieces = ForceMode.VelocityChange, explosionForceToPieces = 2,
            explosionRadiusToPieces = 1, fadePiecesEnabled = true, destroyObjectAfterFade = true, removePiecesParent = true,
            explosionSound = Impacts.Glass,
        };
        dropPickUpSystem inside = Inside(.1f, holds);
        // Contents and dust hang on the breaker's own event here, not on the health's as with the
        // crate; the health below only calls activateBreakObject.
        Bursts dust = new() { effect = Effects.BrokenClay };
        (breaks.useEventOnObjectBroken, breaks.eventOnObjectBroken) = (true, new() { inside.createDropPickUpObjects, dust.Show });
        Stand(at, new("Jar")
        {
            new MeshRenderer { Mesh = body.Build("Jar"), Material = clay }, new BoxCollider { Size = new(.3f, high, .3f) }, new Body { Mass = 3 },
            ImpactSurfaces.Of(Stuffing.Concrete, moves: true), breaks, inside, dust,
            new meleeAttackSurfaceInfo { surfaceName = nameof(Stuffing.Concrete) },
            new health { healthAmount = 1, maxHealthAmount = 1, deadFuncionCall = { breaks.activateBreakObject } }
        }, high / 2);
    }

    /// <summary>Oil: a shot is enough, or a hard fall.</summary>
    public static void Drum(this Site at)
    {
        const float high = .88f, wide = .29f;
        MeshBuilder body = new();
        body.Cylinder(new(0, -high / 2, 0), new(0, high / 2, 0), wide, sides: 18);
        // Four hoops, each .03 high and .012 proud of the wall. They are part of the same mesh and
        // add nothing to the collider, which keeps to the plain radius.
        foreach (float ring in (float[])[-.43f, -.15f, .15f, .43f]) body.Cylinder(new(0, ring - .015f, 0), new(0, ring + .015f, 0), wide + .012f, sides: 18);
        SceneObject sheets = new("Sheets");
        // Six flat sheets at 60 degrees stand in for the round wall. Each is .28 wide, less than
        // the .335 at which neighbours would touch at this radius, so they start out free of each
        // other.
        for (int i = 0; i < 6; i++)
        {
            var turn = Quaternion.Euler(0, i * 60, 0);
            sheets.Add(Piece(drum, Vector3.Transform(new(0, 0, wide), turn), new(.28f, high * .9f, .012f), turn));
        }
        // Has no Inside, unlike crate and jar: a drum leaves nothing to pick up. The health below
        // calls waitToExplode when its 5 points are gone.
        explosiveBarrel blows = new()
        {
            explosionDamage = 60, damageRadius = 5, explosionForce = 7, explosionForceMode = ForceMode.Impulse, minVelocityToExplode = 9,
            explosionParticles = Effects.Explosion, explosionSound = Impacts.Explosion, explosionDelay = .15f,
            breakInPieces = true, brokenBarrel = sheets,
            explosionForceToBarrelPieces = 6, explosionRadiusToBarrelPieces = 3, forceModeToBarrelPieces = ForceMode.VelocityChange, timeToRemove = 5,
        };
        Stand(at, new("Oil drum")
        {
            new MeshRenderer { Mesh = body.Build("Drum"), Material = drum }, new BoxCollider { Size = new(wide * 2, high, wide * 2) },
            new Body { Mass = 30 }, ImpactSurfaces.Of(Stuffing.Metal, moves: true), blows,
            // whoever has shot at it has hurt those around it
            new externalDamageProperties { eventToSetDamageOwner = { blows.setExplosiveBarrelOwner } },
            new health { healthAmount = 5, maxHealthAmount = 5, deadFuncionCall = { blows.waitToExplode } }
        }, high / 2);
    }

    /// <summary>Its lid opens once, and what is in it lies there to be taken; later there is more.</summary>
    public static void TreasureChest(this Site at, params (string Name, int Least, int Most)[] holds)
    {
        // Both parts belong to the chest built here: swings is handed to chestSystem as its
        // animation, and both must also be among the Parts below.
        var (lid, swings) = at.Coffer();
        SoundSource creaks = Lid(Hinges.Opens, 1.25f), shuts = Lid(Crate.Thing.Sounds.Hit);
        // the lid stays open for a second before it falls
        eventInfoSystem falls = new() { eventInfoList = [new() { delayToActivate = 1.4f, eventToUse = { shuts.Play } }] };
        // Opening plays the creak at once; closing only starts falls, which plays the thud 1.4
        // seconds later. Things that appear go through LieStill before Glint, so they are
        // kinematic and stay where they were laid.
        chestSystem chest = new()
        {
            chestAnim = swings, openAnimationName = "Open", randomContent = true, refillChestAfterDelay = true, refilledTime = 30,
            useEventOnOpenChest = true, eventOnOpenChest = { creaks.Play },
            useEventOnCloseChest = true, eventOnCloseChest = { falls.activateActionEventInfoList },
            useEventToSendSpawnedObjects = true, eventToSendSpawnedObjects = { LieStill, Glint.Show },
            newPickupTriggerRadius = 1.8f, placeOffset = new(-.24f, .1f, .08f), space = new(.24f, .1f, .18f), amount = new(2, 3),
            chestPickUpList =
            [
                new()
                {
                    // The limits are Least and Most as given, while Inside passes Most + 1. For
                    // ("x", 2, 4) that is 2 and 4 here but 2 and 5 there, so the two lists can't
                    // simply be swapped or merged.
                    pickUpType = "Finds", chestPickUpTypeList = [.. holds.Select(one => new chestSystem.chestPickUpTypeElementInfo
                    {
                        name = one.Name, amountLimits = Vector2.One, quantityLimits = new(one.Least, one.Most)
                    })]
                }
            ],
        };
        // Goes to the site without Stand, so it isn't raised by half its height. The trigger, 2
        // high around a middle at 1, therefore reaches from the ground up to 2, and 1.7 to each
        // side.
        at.Put(new("Finds")
        {
            Tag = Usable.Tag, Layer = GameLayers.Usable,
            Parts =
            [
                new SceneObject("Things"), new BoxCollider { IsTrigger = true, Center = new(0, 1, 0), Size = new(3.4f, 2, 3.4f) }, chest,
                Usable.Prompt("Chest", "Open", "Close"), swings, lid, falls, new SceneObject("Creaks") { creaks }, new SceneObject("Shuts") { shuts },
                new electronicDevice { useOnlyForTrigger = true, functionToUseDevice = { chest.openOrCloseChest } }
            ],
        });

        static SoundSource Lid(Sound sound, float pitch = 1) => new() { Sound = sound, Pitch = pitch, NearDistance = 1.5f, FarDistance = 20 };
    }

    /// <summary>The chest is solid: what moved in it would be pushed out, or through the ground.</summary>
    static void LieStill(SceneObject thing) => thing.Get<Body>()?.IsKinematic = true;

    /// <summary>
    /// Shared by Cargo and Jar, which differ only in the spread. Nothing happens until a caller
    /// hooks createDropPickUpObjects to an event.
    /// </summary>
    static dropPickUpSystem Inside(float spread, (string Name, int Least, int Most)[] holds) => new()
    {
        randomContent = true, maxRadiusToInstantiate = spread, pickUpOffset = new(0, .15f, 0),
        // it springs out
        forceMode = ForceMode.VelocityChange, extraForceToPickup = 3.4f, extraForceToPickupRadius = 2,
        useEventToSendSpawnedObjects = true, eventToSendSpawnedObjects = { Glint.Show },
        dropPickUpList =
        [
            new()
            {
                pickUpType = "Finds", dropPickUpTypeList = [.. holds.Select(one => new dropPickUpTypeElementInfo
                {
                    name = one.Name, amountLimits = Vector2.One, quantityLimits = new(one.Least, one.Most + 1)
                })]
            }
        ],
    };

    /// <summary>
    /// Mesh and collider come from the same size and are centred on the piece's origin; middle and
    /// turn are relative to the parent it is added to. Without a turn it stays upright. It has no
    /// Body of its own.
    /// </summary>
    static SceneObject Piece(Material material, Vector3 middle, Vector3 size, Quaternion? turn = null)
    {
        SceneObject piece = new("Piece")
        {
            new MeshRenderer { Mesh = new MeshBuilder().Box(default, size).Build("Piece"), Material = material }, new BoxCollider { Size = size }
        };
        piece.Transform.SetLocalPose(middle, turn ?? Quaternion.Identity);
        return piece;
    }

    /// <summary>
    /// Expects a thing whose origin is in its middle, and half its height as high.
    /// </summary>
    static void Stand(Site at, SceneObject thing, float high)
    {
        // The extra .005 keeps the underside just clear of the ground, so that it doesn't begin
        // inside it. The crate's middle comes to .21 + .005 = .215.
        thing.Transform.LocalPosition = new(0, high + .005f, 0);
        thing.Add(new SoundSource { NearDistance = 2, FarDistance = 50 });
        at.Put(thing);
    }
}

/// <summary>Lets something fly off where it is.</summary>
public class Bursts : Behaviour
{
    public SceneObject effect;

    /// <summary>
    /// Takes the position at the moment of the call, so a thing that was carried or thrown bursts
    /// where it is then, not where it was built.
    /// </summary>
    public void Show() => Effects.Show(effect, Transform.Position, Vector3.Up);
}
