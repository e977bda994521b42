/*
 * Builds a table of shut suitcases below a ray camera, with a screen behind them that shows what
 * they hold. Put sets up table, camera, screen and switch, and calls Case for each suitcase. A
 * Suitcase draws a random Thing and hangs an enlarged, glowing copy from Luggage.Shadow inside
 * itself; Open destroys that copy and gives out the real thing or lets a grenade go. Copies and
 * case outlines lie on the Examined layer, the one layer in the scanner's own mask. Some time
 * after it was opened, a case shuts and fills itself again.
 */
namespace HollowHunt;

/// <summary>Cases that nobody has fetched, and a screen that shows what is in them to whoever looks before he opens one.</summary>
static class Luggage
{
    const float High = .78f, Deep = .8f, Apart = .95f;

    static readonly Material
        leather = new() { Surface = SurfaceKind.Plain, Color = new(.16f, .085f, .05f), Shine = .4f, Wear = .5f },
        straps = new() { Surface = SurfaceKind.Plain, Color = new(.1f, .07f, .05f), Shine = .3f },
        /// <summary>Rays go through, and are weaker behind whatever lies in their way.</summary>
        rays = new(Shader.Glowing) { Color = new(1.1f, 3, 3.4f, .6f) },
        throughLeather = new(Shader.Glowing) { Color = new(.1f, .3f, .36f, .25f) };

    /// <summary>By which things are larger on the screen than they are.</summary>
    const float Enlarges = 1.7f;

    /// <param name="at">At the edge of the table, which lies ahead; a wall has to be behind it.</param>
    public static void Put(Site at, int cases)
    {
        float wide = cases * Apart + .3f;
        at.Block(Stuffs.Steel, new(0, High - .03f, Deep / 2), new(wide, .06f, Deep), Ground.Metal)
            .Box(Stuffs.Dark, new(0, High, Deep / 2), new(wide, .02f, .56f));
        foreach (int side in (int[])[-1, 1])
            foreach (float z in (float[])[.06f, Deep - .06f])
                at.Tube(Stuffs.Iron, new(side * (wide / 2 - .08f), 0, z), new(side * (wide / 2 - .08f), High, z), .03f, sides: 8);
        // Spread evenly about the middle: three cases stand at -.95, 0 and .95, two at -.475 and
        // .475. The 2f matters, since a whole-number division would shift an even row to one side.
        for (int i = 0; i < cases; i++) Case(at.At((i - (cases - 1) / 2f) * Apart, High + .01f, Deep / 2 - .03f));

        // Hangs 1 above the table top and sees down to 1.1, just past it. With .42 as half its
        // height and a target of 576 by 168 it covers 2.88 across; three cases span 2.6, but four
        // would span 3.55 and be cut off at the ends.
        Camera eye = new()
        {
            Orthographic = true, OrthographicSize = .42f, Near = .05f, Far = 1.1f, Target = new(576, 168), Order = -6, Enabled = false, TrueColors = true,
            Backdrop = Backdrop.Color, BackdropColor = new(.01f, .045f, .06f),
        };
        // Examined and OnMap are layer numbers and are shifted into bits; OnlyFelt goes in
        // unshifted, so it has to be a mask already.
        int usual = ~(1 << GameLayers.Examined | 1 << GameLayers.OnMap | GameLayers.OnlyFelt);
        simpleScannerSystem scanner = new() { mainCamera = eye, regularLayerMask = eye.LayerMask = usual, scannerLayerMask = 1 << GameLayers.Examined };
        SoundSource hum = new() { Sound = Customs.Hum, Volume = .6f, NearDistance = 1.5f, FarDistance = 12 };
        (scanner.useEventsOnCameraStateChange, scanner.eventOnCameraActive) = (true, new() { hum.Play });
        at.Put(new("Rays") { Position = new(0, High + 1, Deep / 2 - .03f), Angles = new(90, 0, 0), Parts = [eye] });
        // Keeps the 576 to 168 shape of the camera's target, or the picture would be stretched.
        // Three cases give a half of 1.525 by .445. Put in brackets, 168 / 576 would be a
        // whole-number division and give 0.
        Vector3 half = new(wide / 2 - .05f, (wide / 2 - .05f) * 168 / 576, 0), corner = half with { Y = -half.Y };
        at.Box(Stuffs.Dark, new(0, 1.75f, Deep + .02f), new(wide, half.Y * 2 + .1f, .06f));
        at.Put(new("Screen")
        {
            Position = new(0, 1.75f, Deep - .015f),
            Parts =
            [
                new MeshRenderer
                {
                    Mesh = new MeshBuilder().Quad(-half, -corner, half, corner).Build("Screen"), CastsShadows = false,
                    Material = new(Shader.Unlit) { Texture = eye.Target }
                },
                new TwoScreens { eyes = [eye] }, scanner, hum
            ]
        });
        var desk = at.At(-wide / 2 - .3f, 0, .3f);
        desk.Tube(Stuffs.Iron, default, new(0, 1, 0), .04f, sides: 8).Box(Stuffs.Steel, new(0, 1.04f, 0), new(.22f, .1f, .18f))
            .Ball(Stuffs.Glow(new Color(.3f, 1.6f, 2)), new(0, 1.1f, 0), new(.045f, .03f, .045f), 12);
        desk.Device("Rays", "Look into the cases", null, null, scanner.toggleCameraEnabledState);
    }

    /// <summary>
    /// The site is the middle of the underside. To the eye the case is hollow, but for bodies it is
    /// one solid block, which anything spawned inside overlaps.
    /// </summary>
    static void Case(Site at)
    {
        const float wide = .7f, high = .2f, deep = .46f, lid = .07f, wall = .02f;
        at.Box(leather, new(0, wall / 2, 0), new(wide, wall, deep)).Solid(new(0, high / 2, 0), new(wide, high, deep), Ground.Wood);
        foreach (int side in (int[])[-1, 1])
            at.Box(leather, new(side * (wide - wall) / 2, (high - lid) / 2, 0), new(wall, high - lid, deep))
                .Box(leather, new(0, (high - lid) / 2, side * (deep - wall) / 2), new(wide, high - lid, wall));
        // The hinge sits on the upper back edge and the lid is built forward from it by half its
        // depth, so that turning the hinge swings the lid about that edge and not about its own
        // middle.
        SceneObject hinge = new("Lid") { Position = new(0, high - lid, deep / 2) };
        Site top = new();
        top.Box(leather, new(0, lid / 2, -deep / 2), new(wide + .01f, lid, deep + .01f));
        foreach (int side in (int[])[-1, 1]) top.Box(straps, new(side * .2f, lid / 2, -deep / 2), new(.05f, lid + .012f, deep + .022f));
        top.Box(straps, new(0, lid * .3f, -deep - .02f), new(.2f, .03f, .03f));
        hinge.Add(top.Finish());
        foreach (var renderer in hinge.GetAllBelow<MeshRenderer>()) renderer.CastsShadows = false;
        SceneObject inside = new("Inside") { Position = new(0, .1f, 0) };
        at.Put(new("Through the leather")
        {
            Layer = GameLayers.Examined, Parts = [new MeshRenderer
            {
                Mesh = new MeshBuilder().Box(new(0, .1f, 0), new(wide, .02f, deep)).Box(new(0, .12f, deep / 2 - .02f), new(wide, .02f, .03f))
                    .Box(new(0, .12f, .02f - deep / 2), new(wide, .02f, .03f)).Box(new(.2f, .12f, 0), new(.04f, .02f, deep))
                    .Box(new(-.2f, .12f, 0), new(.04f, .02f, deep)).Build("Case"),
                Material = throughLeather, CastsShadows = false
            }]
        });
        Suitcase own = new() { lid = hinge.Transform, inside = inside.Transform };
        // The tag has to be on the same object as the Suitcase, which changes the tag of its own
        // object when it opens and shuts. The trigger reaches from 1 before the middle of the case
        // to .2 behind it.
        at.Put(new("Suitcase")
        {
            Tag = Usable.Tag, Layer = GameLayers.Usable,
            Parts =
            [
                hinge, inside, own, new BoxCollider { IsTrigger = true, Center = new(0, .3f, -.4f), Size = new(wide, 1, 1.2f) },
                Usable.Prompt("Suitcase", "Open", ""), new electronicDevice { useOnlyForTrigger = true, functionToUseDevice = { own.Open } },
            ]
        });
    }

    /// <summary>What the rays show of a thing.</summary>
    internal static SceneObject Shadow(Thing thing)
    {
        // A new thing is made for the picture alone, so the caller owns it and has to destroy it.
        var shadow = thing.Make();
        shadow.Transform.LocalScale = new(Enlarges);
        foreach (var part in shadow.GetAllBelow<MeshRenderer>(inactiveToo: true))
        {
            (part.Material, part.CastsShadows) = (rays, false);
            part.SceneObject.Layer = GameLayers.Examined;
        }
        return shadow;
    }
}

/// <summary>Holds one thing, and not always something that one would want. Once it is empty it is shut, and another takes its place.</summary>
public class Suitcase : Behaviour
{
    /// <summary>Seconds until it is shut again, and in which its lid moves; degrees that it opens.</summary>
    const float Stays = 25, Moves = .45f, Wide = 104, OnItsSide = 90;

    /// <summary>
    /// Grenade stands here twice and so has two of the five entries that Fill picks from.
    /// </summary>
    static readonly Thing[] kinds = [Medkit.Thing, Grenade.Thing, Tonic.Thing, Grenade.Thing, Pitch.Thing];

    public Transform lid, inside;

    Thing holds;
    SceneObject shadow, taken;
    float openedAt, angle;
    bool isOpen;

    internal Thing Holds => holds;

    protected override void OnStart() => Fill();

    internal void Fill()
    {
        shadow?.Destroy();
        holds = Chance.Pick(kinds);
        inside.LocalRotation = Quaternion.Euler(0, Chance.Range(-40f, 40f), OnItsSide);
        shadow = Luggage.Shadow(holds);
        // Enlarging also moves the middle away from the origin, so the offset is scaled too: a
        // middle .1 up lies 1.7 * .1 = .17 up in the copy, which is lowered by that to turn about
        // its middle.
        shadow.Transform.SetLocalPose(-Middle * shadow.Transform.LocalScale, Quaternion.Identity);
        inside.SceneObject.Add(shadow);
    }

    /// <summary>
    /// Grows the first box by the corners of the others. Aggregate without a start value throws on
    /// an empty sequence, so a thing needs at least one solid.
    /// </summary>
    Vector3 Middle => holds.Solid.Aggregate((a, b) => a.With(b.Min).With(b.Max)).Center;

    /// <summary>
    /// Does nothing while the case is open. Without an inventory manager the lid still opens, but
    /// no thing is spawned unless it is the grenade.
    /// </summary>
    public void Open()
    {
        if (isOpen) return;

        (isOpen, openedAt) = (true, Time.Now);
        SceneObject.Tag = "Untagged";
        shadow.Destroy();
        Sounds.PlayAt(Hinges.Opens, Transform.Position, nearDistance: 1, farDistance: 15);
        Qorvel_Utils.findMainPlayerOnScene()?.Get<usingDevicesSystem>().removeDeviceFromListExternalCall(SceneObject);
        if (holds == Grenade.Thing) LetFall();
        else if (Qorvel_Utils.Manager<inventoryListManager>() is { } all)
        {
            // The real thing isn't enlarged, so here Middle goes in unscaled.
            taken = all.spawnInventoryObjectByName(holds.Name, 1, inside.ToWorldPoint(-Middle), inside.Rotation);
            // the case is solid, and would push it out
            taken?.Get<Body>()?.IsKinematic = true;
        }
    }

    /// <summary>Whoever packed it had tied the pin to the lid.</summary>
    void LetFall()
    {
        // The grenade comes from a pool, so it is reset before it gets its owner, which is the
        // case, and its speed. Going up at 1.4 lifts it by about .1 under normal gravity.
        var grenade = Qorvel_PoolingSystem.Spawn(Explosives.Grenade, inside.Position + new Vector3(0, .12f, 0), inside.Rotation, 4);
        var flight = grenade.Get<projectileSystem>();
        flight.checkToResetProjectile();
        flight.setProjectileOnwer(SceneObject);
        grenade.Get<Body>().Velocity = new(0, 1.4f, 0);
        flight.initializeProjectile();
        flight.checkExplodeProjectile();
    }

    protected override void OnFrame()
    {
        float wanted = isOpen ? Wide : 0;
        // 104 degrees in .45 seconds are about 231 a second. MoveTowards ends exactly on the
        // wanted angle, so the plain comparison is enough to let the lid rest.
        if (angle != wanted) lid.LocalRotation = Quaternion.Euler(angle = Maths.MoveTowards(angle, wanted, Wide * Time.FrameTime / Moves), 0, 0);
        // A case opened at 100 stays open until 125, and longer while the thing taken from it is
        // still active in the scene. With nothing spawned, time alone decides.
        if (!isOpen || Time.Now < openedAt + Stays || taken != null && taken.ActiveInScene) return;

        (isOpen, SceneObject.Tag) = (false, Usable.Tag);
        Fill();
    }
}
