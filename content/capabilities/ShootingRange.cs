using static Qorvel.inputManager;

namespace HollowHunt;

/// <summary>Targets from 5 to 100 m away that tip over when they are hit and stand up again.</summary>
sealed class ShootingRange : Capability
{
    const float Width = 12, End = 103;

    static readonly float[] distances = [5, 10, 15, 25, 35, 50, 75, 100];

    static readonly Material
        white = new() { Surface = SurfaceKind.Wood, Color = new(.9f, .87f, .78f), Wear = .2f },
        red = new() { Surface = SurfaceKind.Wood, Color = new(.75f, .14f, .08f), Wear = .2f },
        planks = new() { Surface = SurfaceKind.Planks, Color = new(.46f, .33f, .22f) },
        earth = new() { Surface = SurfaceKind.Earth, Color = new(.5f, .4f, .28f) };

    public override string Name => "Shooting range";
    public override string Hint => "Step behind a gun on the counter";

    public override KeyAction[] Keys =>
    [
        new("Fire a gun on the counter", KeyCode.Mouse0, joystickButtons.RightTrigger)
        {
            During = While.FreeHands | While.MountedGun, OnPad = While.OnGround, Held = c => new() { c.SceneObject.Get<Gunner>().Fire }
        }
    ];

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        SceneObject mark = new("Aim")
        {
            Pane.At(Align.Center, 14, 14), new Image { Color = Look.Bone.WithAlpha(.9f), Radius = 9, Line = 2.5f, TakesPointer = false }
        };
        mark.Active = false;
        player.Add(new SceneObject("Aim") { new Canvas { Order = -1 }, mark });
        character.SceneObject.Add(new Gunner { eyes = character.mainPlayerCamera.lookTransform, mark = mark });
    }

    public override Corner Corner => new(Width, End + 4, at =>
    {
        // a counter under a roof, and banks that stop what misses
        at.Block(planks, new(0, .5f, 3), new(8, 1, .5f), Ground.Wood).Box(Stuffs.Oak, new(0, 1.02f, 3), new(8.2f, .06f, .7f));
        foreach (float x in (float[])[-4.4f, 4.4f])
            foreach (float z in (float[])[.6f, 3.6f])
                at.Tube(Stuffs.Oak, new(x, 0, z), new(x, 3, z), .09f, sides: 8).Solid(new(x, 1.5f, z), new(.18f, 3, .18f), Ground.Wood);
        at.At(0, 3.05f, 2.1f).Turned(pitch: 7).Box(planks, default, new(9.6f, .1f, 4.2f));
        int last = Firearms.All.Length - 1;
        float apart = MathF.Min(1.35f, 6.9f / last);
        for (int i = 0; i <= last; i++)
        {
            var stand = at.At((i - last / 2f) * apart, 1.05f, 3);
            stand.Tube(Stuffs.Iron, default, new(0, .36f, 0), .03f, sides: 8).Tube(Stuffs.Iron, default, new(0, .03f, 0), .13f, sides: 14);
            stand.Put(new("Gun on the counter") { Position = new(0, .4f, 0), Parts = [Firearms.All[i].Mount(), new MountedGun()] });
        }
        Rack(at.At(4.45f, 0, 1.25f));
        var bench = at.At(-4.3f, 0, 1.9f).Turned(-90);
        PartsBench.Put(bench);
        bench.Put(new("Left on the bench")
        {
            new LaidOut
            {
                things = [("Vertical Grip", 1, new(-.12f, .98f, .2f), 70), ("Laser Sight", 1, new(.74f, .95f, .25f), 30),
                    ("Hidden Laser", 1, new(.5f, .95f, .12f), -20)]
            }
        });
        at.At(0, 0, 1.6f).HangingLamp(2.45f, .6f, Lamps.Warm, 6, 9);
        at.At(0, 0, End).Turned(pitch: -38).Block(earth, new(0, -.5f, 2.5f), new(Width, 1, 6), Ground.Grass);
        foreach (int side in (int[])[-1, 1])
            at.At(side * (Width / 2 - .2f), 0, End / 2).Turned(roll: side * 30).Block(earth, new(0, -.1f, 0), new(2.4f, .9f, End - 10), Ground.Grass);

        // who hits the mark sees what is in the box
        var box = at.At(4.6f, 0, 10);
        box.Block(planks, new(0, .4f, .3f), new(2.2f, .8f, .9f), Ground.Wood).Box(Stuffs.Dark, new(0, 1.25f, .72f), new(2.1f, .9f, .04f))
            .Box(planks, new(0, 1.78f, .35f), new(2.2f, .06f, .9f));
        box.Ball(Stuffs.Glow(new Color(1, .6f, .15f) * 2), new(0, 1.12f, .35f), new(.4f), 12);
        box.At(0, .8f, 0).SlidingDoor(planks, Stuffs.Oak, 1, .85f, mark: new(0, 1.25f, 0));

        // behind a wall, where only the shield gets a shot to
        var corner = at.At(-4.1f, 0, 0);
        corner.Block(planks, new(0, .95f, 7), new(1.4f, 1.9f, .1f), Ground.Wood);
        Target(corner.At(0, 0, 9).Turned(180));
        Shield(corner.At(0, 0, 15), corner.ToWorld(new(0, 1.35f, 9)));

        foreach (var (x, z) in ((float, float)[])[(2, 22), (-.1f, 26)]) Duellist.Put(at.At(x, 0, z));

        // two who can take it: one stands still, one goes to and fro
        at.At(-2, 0, 12).Turned(180).Put(StandIn.Make(Survivor.Creature, default));
        at.Put(StandIn.Make(MrLong.Creature, new(2, 0, 17), new(-2, 0, 0), new(2, 0, 0)));

        for (int i = 0; i < distances.Length; i++)
        {
            float x = (i % 4 - 1.5f) * 2;
            var spot = at.At(x, 0, 3 + distances[i]);
            Target(spot);
            spot.Box(white, new(.75f, .35f, .1f), new(.5f, .3f, .03f)).Tube(Stuffs.Oak, new(.75f, 0, .12f), new(.75f, .4f, .12f), .025f, sides: 5);
            spot.Put(
                new("Distance") { Position = new(.75f, .35f, .08f), Parts = [new WorldText { Text = $"{distances[i]:0}", Size = .24f, Color = Look.Soot }] });
        }
    });

    /// <summary>All guns there are, one above the other; seen from the left.</summary>
    static void Rack(Site at)
    {
        const float step = .27f;
        Thing[] guns = [.. Firearms.All.Select(gun => gun.Thing)];
        float high = guns.Length * step + .2f;
        at.Block(planks, new(0, .75f + high / 2, 0), new(.07f, high, 2.7f), Ground.Wood);
        for (int i = 0; i < guns.Length; i++)
        {
            float y = .95f + i * step, from = guns[i].Solid.Min(part => part.Min.Z), to = guns[i].Solid.Max(part => part.Max.Z);
            at.Put(new("On the rack") { Position = new(-.1f, y, -(from + to) / 2), Parts = [new HungUp { thing = guns[i] }] });
            foreach (float z in (float[])[-.2f, .2f])
                at.Tube(Stuffs.Iron, new(-.02f, y - .01f, z * (to - from)), new(-.13f, y + .01f, z * (to - from)), .007f, sides: 5);
        }
    }

    /// <summary>Takes up what is shot at it, and throws it at a mark.</summary>
    static void Shield(Site at, Vector3 mark)
    {
        at.Tube(Stuffs.Iron, default, new(0, 1.1f, .06f), .035f, sides: 8).Tube(Stuffs.Iron, new(0, 1.5f, .06f), new(0, 1.5f, 0), .5f, sides: 32);
        for (int ring = 0; ring < 3; ring++)
            at.Tube(ring % 2 == 0 ? red : white, new(0, 1.5f, 0), new(0, 1.5f, -.004f * (ring + 1)), .42f - ring * .14f, sides: 28);
        SceneObject glow = new("Held") { Position = new(0, 0, -.12f), Parts = [new Light { Color = new(1, .6f, .25f), Intensity = 6, Range = 3 }] };
        glow.Active = false;
        ThrowsBack throws = new() { mark = mark, glow = glow };
        at.Put(new("Shield")
        {
            Layer = GameLayers.Armor, Position = new(0, 1.5f, 0),
            Parts =
            [
                new BoxCollider { Size = new(.9f, .9f, .12f) }, throws, glow, new armorSurfaceSystem
                {
                    throwProjectilesToPreviousOwnerEnabled = false, returnProjectilesOnContact = true, eventToReturnProjectilesOnContact = { throws.Take }
                },
            ],
        });
    }

    /// <summary>A board with rings on a hinge at its foot, seen from the counter.</summary>
    public static SceneObject Target(Site at)
    {
        at.Tube(Stuffs.Oak, new(-.4f, .12f, 0), new(.4f, .12f, 0), .05f, sides: 6);
        TippingTarget target = new();
        SceneObject middle = new("Middle") { Position = new(0, 1.2f, 0) };
        health life = new() { healthAmount = 1, placeToShoot = middle.Transform, deadFuncionCall = { target.Tip } };
        return at.At(0, .15f, 0).Moving("Target", board =>
        {
            board.Box(Stuffs.Oak, new(0, .45f, .03f), new(.07f, .9f, .04f)).Box(white, new(0, 1.2f, .015f), new(.74f, .96f, .03f));
            for (int ring = 0; ring < 5; ring++)
                board.Tube(ring % 2 == 0 ? red : white, new(0, 1.2f, 0), new(0, 1.2f, -.004f * (ring + 1)), .34f - ring * .07f, sides: 24);
        }, target, life, middle, new BoxCollider { Center = new(0, 1.2f, .01f), Size = new(.74f, .96f, .06f) });
    }
}

/// <summary>Holds what armour has caught for a moment, and sends all of it to a mark.</summary>
public class ThrowsBack : Behaviour
{
    const float Holds = .4f;

    static readonly Sound caught = Blows.Metal("Shield", 520, .5f), thrown = Blows.Swing("Shield", 500);

    public Vector3 mark;
    public SceneObject glow;

    Routine holding;

    public void Take()
    {
        Sounds.PlayAt(caught, Transform.Position);
        StartRoutine(ref holding, Steps());
    }

    IEnumerator<Wait> Steps()
    {
        glow.Active = true;
        yield return Wait.Seconds(Holds);
        glow.Active = false;
        Sounds.PlayAt(thrown, Transform.Position);
        Get<armorSurfaceSystem>().throwProjectilesStored(mark);
    }
}

/// <summary>Falls back on its hinge when its health is gone, and stands up after a while as good as new.</summary>
public class TippingTarget : Behaviour
{
    const float Lies = 2.2f, Flat = 84, FallsIn = .22f, RisesIn = .7f;

    Quaternion upright;
    Routine tipping;

    protected override void OnStart() => upright = Transform.LocalRotation;

    public void Tip() => StartRoutine(ref tipping, Steps());

    IEnumerator<Wait> Steps()
    {
        for (float share = 0; share < 1; share += Time.FrameTime / FallsIn)
        {
            Lean(share * share);
            yield return Wait.Frame;
        }
        Lean(1);
        yield return Wait.Seconds(Lies);

        for (float share = 1; share > 0; share -= Time.FrameTime / RisesIn)
        {
            Lean(Maths.SmoothStep(share));
            yield return Wait.Frame;
        }
        Lean(0);
        Get<health>().resurrect();
    }

    void Lean(float share) => Transform.LocalRotation = upright * Quaternion.Euler(Flat * share, 0, 0);
}
