/*
 * Lays out a corner where special tools can be tried, and sets those tools up on the character who
 * will use them. Connect goes through his weapons, enables the ones that are also in
 * Contraptions.All if he has no inventory, and lets two kinds of tool hear when his hands may have
 * to drop something. Corner builds the scene through the static helpers below it: the table of
 * tools, loose things, the wounded, steel plates and a picture riddle. Ailing, at the end, keeps
 * one of the wounded in need of healing.
 */
using static Qorvel.inputManager;

namespace HollowHunt;

/// <summary>Tools that lift, suck in, gather, cut, burn, heal, light and take pictures lie on a table, with much around it to try them on.</summary>
sealed class SpecialWeapons : Capability
{
    /// <summary>The table alone, for somebody who can carry all of it.</summary>
    public static readonly SceneRecipe Recipe = new("Special weapons",
        () => Yard.Build(new SpecialWeapons(), new FireWeapons(), new Belongings(), new Carrying(), new Looks(), new Guide()));

    /// <summary>Whoever has no bag has all weapons and tools at once, and chooses from a wheel.</summary>
    public static readonly SceneRecipe Wheel = new("Weapons to choose from", () => Yard.Build(new SpecialWeapons(), new FireWeapons(), new SlowMotion()));

    static readonly Material
        concrete = new() { Surface = SurfaceKind.Concrete, Color = new(.42f, .42f, .4f), Wear = .6f },
        planks = new() { Surface = SurfaceKind.Planks, Color = new(.4f, .31f, .22f) },
        paint = new() { Surface = SurfaceKind.Wood, Color = new(.85f, .78f, .6f), Wear = .25f },
        drum = new() { Surface = SurfaceKind.Metal, Color = new(.16f, .33f, .4f), Wear = .6f, Shine = .4f };

    static readonly Sound knock = Blows.Metal("drum", 180, .5f, .7f);

    public override string Name => "Special weapons";
    public override string Hint => "Take a tool from the table";

    public override KeyAction[] Keys =>
    [
        new("The tool's other use", KeyCode.BackQuote, joystickButtons.LeftTrigger)
        {
            OnPad = While.WithBumper,
            During = While.Gun,
            Pressed = c => new() { c.mainPlayerWeaponsManager.inputActivateSecondaryActionOnPressDown },
            Held = c => new() { c.mainPlayerWeaponsManager.inputActivateSecondaryActionOnPressHold },
            Released = c => new() { c.mainPlayerWeaponsManager.inputActivateSecondaryActionOnPressUp },
        },
    ];

    /// <summary>The telephone takes pictures.</summary>
    public override void Give(playerComponentsManager character, SceneObject player) => Album.Of(character);

    /// <summary>
    /// Works on weapons that are already in the character's list, so that list has to be filled
    /// before this runs; what isn't in it yet is not set up.
    /// </summary>
    public override void Connect(playerComponentsManager character)
    {
        var weapons = character.mainPlayerWeaponsManager;
        foreach (var weapon in weapons.weaponsList)
        {
            // The two lists are matched by name alone. A weapon whose system name differs from its
            // Thing.Name in Contraptions.All is passed over, and neither its enabled state nor the
            // hands are touched for it.
            if (!Array.Exists(Contraptions.All, tool => tool.Thing.Name == weapon.getWeaponSystemName())) continue;

            // whoever has no bag has all of them
            weapon.weaponEnabled = character.mainInventoryManager == null;
            // whoever else wants a thing gets it
            if (character.mainGrabObjects is not { } hands) continue;

            // Reached only by a character with hands that grab. A tool without a gravityGun or an
            // attrackObjectsSystem below it adds no listener, so the hands ask only tools that can
            // themselves hold things.
            hands.useEventOnCheckIfDropObject = true;
            if (weapon.SceneObject.GetBelow<gravityGun>() is { } pull) hands.eventOnCheckIfDropObject.Add(pull.checkIfDropObject);
            if (weapon.SceneObject.GetBelow<attrackObjectsSystem>() is { } swarm) hands.eventOnCheckIfDropObject.Add(swarm.checkIfDropObject);
        }
    }

    /// <summary>
    /// Places are measured from the corner's own site. The three crates to cut stand as two below
    /// and one above: i = 0 gives x -3.2 and height .35, i = 1 gives x -2.45 beside it, and i = 2
    /// is back at x -3.2 but at 1.05, on top of the first.
    /// </summary>
    public override Corner Corner => new(20, 21, at =>
    {
        // Both sounds are handed over before anything is built that knocks with them: the drums
        // use the first, the loose crates the second.
        at.Prepare(knock, Crate.Thing.Sounds.Hit);
        Table(at.At(0, 0, 3.4f));
        Loose(at.At(-4.4f, 0, 8.6f));
        // to cut
        for (int i = 0; i < 3; i++) at.Loose(Stuffs.Crate, new(-3.2f + i % 2 * .75f, .35f + i / 2 * .7f, 13), new(.7f), 9);
        Wounded(at.At(1.4f, 0, 11));
        Plates(at.At(4.6f, 0, 15));
        Riddle(at.At(-7, 0, 15));
        // The slab is .06 thick around a middle of -.01, so its top is at .02. The two heavy
        // crates get sites at .04, just above it, and both sites lie within its x from 4.8 to 9.4
        // and z from 5.2 to 11.2.
        at.Box(concrete, new(7.1f, -.01f, 8.2f), new(4.6f, .06f, 6));
        at.At(6, .04f, 7.4f).Turned(15).HeavyCrate();
        at.At(8, .04f, 9.6f).Turned(-30).HeavyCrate();
    });

    static void Table(Site at)
    {
        // The value high is the top of the board, not its middle: .08 of wood around .88 ends at
        // .92, where the tools' stands begin. With 1.02 between them, ten tools put the outer
        // stands at 4.59 from the middle, barely inside the board's half width of 4.7; more tools
        // need a wider table or less space between.
        const float wide = 9.4f, high = .92f, apart = 1.02f;
        at.Block(planks, new(0, high - .04f, 0), new(wide, .08f, .85f), Ground.Wood);
        // Legs are .84 long around a middle of .42, so they reach from the ground exactly to the
        // underside of the board. Both numbers follow from high.
        foreach (float x in (float[])[-4.5f, -1.5f, 1.5f, 4.5f])
            foreach (float z in (float[])[-.32f, .32f]) at.Box(Stuffs.Oak, new(x, high / 2 - .04f, z), new(.09f, high - .08f, .09f));
        foreach (int side in (int[])[-1, 1])
            at.Tube(Stuffs.Oak, new(side * 4.85f, 0, .5f), new(side * 4.85f, 2.9f, .5f), .08f, sides: 8)
                .Solid(new(side * 4.85f, 1.4f, .5f), new(.16f, 2.8f, .16f), Ground.Wood);
        at.At(0, 2.95f, -.1f).Turned(pitch: 7).Block(planks, default, new(10.2f, .08f, 2.4f), Ground.Wood);
        foreach (float x in (float[])[-2.6f, 2.6f]) at.At(x, 0, -.1f).HangingLamp(2.4f, .5f, Lamps.Warm, 5, 7);
        for (int i = 0; i < Contraptions.All.Length; i++)
        {
            var thing = Contraptions.All[i].Thing;
            // Centres the row whatever the number of tools. Dividing by 2f keeps the half for even
            // counts: four tools stand at -1.53, -.51, .51 and 1.53.
            var spot = at.At((i - (Contraptions.All.Length - 1) / 2f) * apart, high, 0);
            // on its stand each shows its left side
            float low = thing.Solid.Min(part => part.Min.Y), middle = (thing.Solid.Min(part => part.Min.Z) + thing.Solid.Max(part => part.Max.Z)) / 2;
            spot.Box(Stuffs.Iron, new(0, .006f, 0), new(.34f, .012f, .14f));
            // Subtracting low, the thing's lowest point, lifts it until that point is .05 above
            // the table. With low at -.1 its origin comes to .15, and the two prongs end at this
            // same height.
            foreach (int side in (int[])[-1, 1]) spot.Tube(Stuffs.Iron, new(side * .09f, 0, .02f), new(side * .09f, .05f - low, .02f), .006f, sides: 5);
            // The thing is moved by -middle inside the turned site, so the shift runs along its
            // own length and its centre comes over the stand, even if its origin is at one end.
            spot.At(0, .05f - low, 0).Turned(-90).Put(new("On the table") { Position = new(0, 0, -middle), Parts = [new HungUp { thing = thing }] });
        }
    }

    static void Loose(Site at)
    {
        (float X, float Y, float Z, float Turn)[] crates = [(-1.1f, 0, 0, 8), (-.3f, 0, .2f, -14), (.6f, 0, -.1f, 70), (-.8f, 1, .05f, 20),
            (.1f, 1, .1f, 3), (-.4f, 2, .05f, 40)];
        Vector3 size = new(.52f, .42f, .68f);
        // Row counts the layers from 0. With crates .42 high the middles come to .22, .64 and
        // 1.06, so each layer begins where the one below ends, and the lowest starts .01 above the
        // ground instead of in it. A change of size moves the layers along with it.
        foreach (var (x, row, z, turn) in crates)
            at.At(x, size.Y * (row + .5f) + .01f, z).Turned(turn).Put(Crate.Thing.MakeLoose().TakesBothHands(size, Crate.Thing.Sounds.Hit));
        // Half of the drum's collider is .45, so a middle at .46 leaves .01 below it.
        foreach (var (x, z) in ((float, float)[])[(2.2f, .6f), (2.95f, .2f), (2.5f, 1.35f), (1.2f, 2)]) at.Put(Drum(new(x, .46f, z)));
        at.Put(new("Provisions")
        {
            new LaidOut
            {
                // Fourteen things in rows of five, five and four; every third, from the first on,
                // is Beans, which makes five of them and nine Apples. For i = 7 that is an Apple
                // in the third column of the second row, at x .2 and z -1.22.
                things = [.. Enumerable.Range(0, 14)
                    .Select(i => (i % 3 == 0 ? "Beans" : "Apple", 1, new Vector3(i % 5 * .3f - .4f, .08f, -1.5f + i / 5 * .28f), i * 70f))]
            }
        });
    }

    static SceneObject Drum(Vector3 place)
    {
        // The body has a radius of .285 and its four hoops .3, which is also the collider's
        // radius: the drum touches things with its hoops. Whoever makes the shape larger has to
        // change the collider too.
        MeshBuilder shape = new();
        shape.Cylinder(new(0, -.44f, 0), new(0, .44f, 0), .285f, sides: 20);
        foreach (float high in (float[])[-.43f, -.15f, .15f, .43f]) shape.Cylinder(new(0, high - .015f, 0), new(0, high + .015f, 0), .3f, sides: 20);
        SceneObject made = new("Drum")
        {
            Position = place,
            Parts = [new CapsuleCollider { Radius = .3f, Height = .9f }, new Body { Mass = 18, Smooth = true }, ImpactSurfaces.Of(Stuffing.Metal, moves: true),
                new MeshRenderer { Mesh = shape.Build("Drum"), Material = drum }]
        };
        return made.CanBeTaken(knock);
    }

    /// <summary>One who needs a lamp, and two who can do with a flight.</summary>
    static void Wounded(Site at)
    {
        var hurt = StandIn.Make(MrLong.Creature, default);
        hurt.Transform.Rotation = Quaternion.Euler(0, 180, 0);
        // Ailing looks for health on its own object when it starts, so it belongs on the creature
        // itself and not on a parent or child.
        hurt.Add(new Ailing());
        at.Turned(180).Put(hurt);
        at.At(-1.8f, 0, 1.6f).Turned(170).Put(StandIn.Make(Pip.Creature, default));
    }

    /// <summary>Bright steel throws a beam back.</summary>
    static void Plates(Site at)
    {
        (float X, float Z, float Turn)[] plates = [(0, 2.4f, 28), (-2.6f, .4f, 112), (2.4f, -.6f, -80)];
        foreach (var (x, z, turn) in plates)
        {
            var plate = at.At(x, 0, z).Turned(turn);
            // The steel reaches from .3 to 2.2 above the ground. Its edges at .75 run .005 into
            // the posts, whose inner sides are at .745, so no gap shows.
            plate.Block(Stuffs.Mirror, new(0, 1.25f, 0), new(1.5f, 1.9f, .05f), Ground.Metal);
            foreach (int side in (int[])[-1, 1]) plate.Box(Stuffs.Iron, new(side * .78f, 1.15f, 0), new(.07f, 2.3f, .1f));
        }
    }

    /// <summary>Three boards that make a whole from one place alone: a picture from there lights the lamps.</summary>
    static void Riddle(Site at)
    {
        // The point from which the picture fits is at x 0, height 1.55 and z -7.5 in this site.
        // Boards, floor mark and camera check are all reckoned from it, so changing far or eyes
        // moves them together.
        const float eyes = 1.55f, far = 7.5f;
        Vector3 stand = new(0, 0, -far);
        List<SceneObject> pieces = [];
        for (int i = 0; i < 3; i++)
        {
            // each so much farther away, and larger by as much
            float share = .72f + i * .22f;
            // Stretches the line from the eye to where the board would stand in a flat picture, by
            // share. For i = 2, share is 1.16 and the offset (1.02, .35, 7.5) becomes (1.18, .41,
            // 8.7), which puts the board at about (1.18, 1.96, 1.2). Its size grows by the same
            // share, so from the eye it looks exactly as large as before, and from elsewhere the
            // picture falls apart.
            Vector3 seen = new((i - 1) * 1.02f, 1.9f, 0), place = stand + new Vector3(0, eyes, 0) + (seen - stand - new Vector3(0, eyes, 0)) * share;
            var board = at.At(place);
            float size = 1.02f * share;
            board.Block(paint, default, new(size, size * 1.5f, .04f), Ground.Wood)
                .Tube(Stuffs.Oak, new(0, -place.Y, .05f), new(0, size * .6f, .05f), .035f, sides: 6);
            // an eye across all three
            for (int dot = 0; dot < 40; dot++)
            {
                // Here x runs from -1.5 to 1.5 over the whole picture, before any stretching, and
                // lid is half the eye's opening there: close to .62 in the middle and below zero
                // past about 1.48, so only the outermost dots at both ends drop out.
                float x = (dot / 39f - .5f) * 3, lid = .62f * (1 - x * x / 2.2f);
                // Each board takes only dots within .5 of its own middle, a little less than its
                // half width of .51, so none hangs over the edge. The places are then multiplied
                // by share like the board itself.
                if (lid < 0 || MathF.Abs(x - (i - 1) * 1.02f) > .5f) continue;

                foreach (int side in (int[])[-1, 1])
                    board.Box(Stuffs.Dark, new((x - (i - 1) * 1.02f) * share, lid * side * share, -.022f), new Vector3(.09f, .07f, .012f) * share);
            }
            // Only the middle board has the iris. The glowing disc ends .005 nearer to the viewer
            // than the dark one, or it would be hidden in it.
            if (i == 1)
                board.Tube(Stuffs.Dark, new(0, 0, -.02f), new(0, 0, -.035f), .3f * share, sides: 28)
                    .Tube(Stuffs.Glow(new(1.6f, .5f, .1f)), new(0, 0, -.034f), new(0, 0, -.04f), .13f * share, sides: 20);
            // What the camera check gets is an empty marker at the board's middle, not the board's
            // own pieces. All three must be in the list before it is handed over below.
            pieces.Add(at.Put(new("Board") { Position = place }));
        }
        at.Tube(paint, stand, stand + new Vector3(0, .02f, 0), .32f, sides: 24);
        SceneObject lamps = new("Lamps");
        foreach (int side in (int[])[-1, 1])
            lamps.Add(new SceneObject("Lamp") { Position = new(side * 1.8f, 3, -1.6f), Parts = [new Light { Color = Lamps.Warm, Intensity = 14, Range = 9 }] });
        // They stay dark until the picture succeeds: the camera system has this object in
        // objectToActiveList, with activateObjectOnCapture set.
        lamps.Active = false;
        SoundSource beeps = new() { NearDistance = 2, FarDistance = 20, Volume = .5f }, done = new() { NearDistance = 4, FarDistance = 40 };
        at.Put(lamps);
        at.At(stand).Says("Three boards", "From one place they make a whole. Take a picture of it there, with the telephone.", 2.6f, 0);
        // The trigger is much wider than the place that counts: it reaches 2.5 to each side, 2
        // behind the stand and 4 in front, while maxDistance allows 1.1 from the stand. So the
        // beeps can guide somebody who is near but not yet right.
        at.Put(new("Riddle of boards")
        {
            Position = stand, Layer = GameLayers.Unseen,
            Parts =
            [
                new BoxCollider { IsTrigger = true, Center = new(0, 1, 1), Size = new(5, 2, 6) }, beeps, new SceneObject("Solved") { done },
                new cameraPerspectiveSystem
                {
                    layerForUsers = 1 << GameLayers.Characters, objectToLookList = pieces,
                    maxDistance = 1.1f, maxAngle = 14, positionToStay = at.Put(new("Stand") { Position = stand }).Transform,
                    positionToLook = at.Put(new("Look") { Position = new(0, 1.9f, 0) }).Transform,
                    useProximitySound = true, proximitySound = Signals.Hover, bipAudioSource = beeps, useCaptureSound = true, captureSound = Signals.Revived,
                    captureAudioSource = done, activateObjectOnCapture = true, objectToActiveList = [lamps],
                },
            ],
        });
    }
}

/// <summary>Never gets well by himself.</summary>
public class Ailing : Behaviour
{
    /// <summary>
    /// Left is an amount of health, Again a number of seconds.
    /// </summary>
    const float Left = 35, Again = 25;

    health life;
    float wellSince;

    protected override void OnStart()
    {
        life = Get<health>();
        life.healthAmount = Left;
    }

    protected override void OnFrame()
    {
        // As long as anything is missing, the clock is set to now in each frame, so the 25 seconds
        // count only from the moment he is full, and begin anew if he is hurt in between. Then he
        // drops to 35, which starts the round again where his maximum is higher.
        if (life.healthAmount < life.maxHealthAmount) wellSince = Time.Now;
        else if (Time.Now > wellSince + Again) life.healthAmount = Left;
    }
}
