/*
 * Sets up a practice ground where powers have something to work on: Build places a gun, a beam, a
 * lamp, an armed figure and two strangers. The methods of Trials put the pieces together, and the
 * behaviours after it run them. SlowGun fires at the player inside its ring, ArmedStandIn takes up
 * a weapon again after losing it, and SliderTold passes the board's slider on. LitBy lights the
 * lamps both for the beam's receiver and for the push button, and it keeps just what the button
 * did.
 */
namespace HollowHunt;

/// <summary>
/// What gives powers something to do: a gun that shoots slowly at whoever steps into its ring, a beam that waits for a shield, a
/// lamp beyond the gorge that only a far hand reaches, and two who can be won over.
/// </summary>
static class Trials
{
    const float High = 1.3f;

    static readonly Color red = new(3, .25f, .15f), orange = new(3, 1.3f, .4f);

    /// <summary>
    /// Static fields are set in the order they are written, so red has to stay above this line, or
    /// the beam would get the default colour. The receiver in Beam asks for this same red.
    /// </summary>
    static readonly Material beam = new(Shader.Glowing) { Color = red }, ring = Stuffs.Glow(new(.5f, .2f, .06f));

    public static void Build(Site at)
    {
        Gun(at.At(-13.2f, 0, 4).Turned(90));
        Beam(at.At(-13.6f, 0, 18.3f).Turned(90));
        Lamp(at.At(-3, 0, 34));
        Plenty.Lie(at.At(5, 0, 3.2f));
        at.Put(ArmedStandIn.Make(new(-12.5f, 0, 13.5f), Axe.Thing.Name));
        // The heading is worked out from the place, so the two look different ways: 3.2 * 12 =
        // 38.4 and 6.2 * 12 = 74.4.
        foreach (var (x, z) in ((float, float)[])[(3.2f, 18.2f), (6.2f, 18.4f)]) at.Put(Stranger(new(x, 0, z), x * 12));
    }

    /// <summary>Ahead of it lies its ring.</summary>
    static void Gun(Site at)
    {
        // Both the ring that is drawn and the spot that SlowGun watches come from this one number,
        // so they move together.
        const float far = 6;
        at.Tube(Stuffs.Iron, default, new(0, High - .2f, 0), .07f).Solid(new(0, .6f, 0), new(.2f, 1.2f, .2f), Ground.Metal)
            .Ball(Stuffs.Rust, new(0, High, 0), new(.5f, .4f, .5f), 16).Tube(Stuffs.Dark, new(0, High, .1f), new(0, High, .5f), .06f);
        Ring(at.At(0, 0, far));
        SceneObject muzzle = new("Muzzle") { Position = new(0, High, .55f) };
        // The muzzle is given both as the camera's transform and as the place where the shot
        // starts, so SlowGun aims by turning the muzzle. From there to the middle of the ring are
        // 6 - .55 = 5.45 metres, which a shot at speed 13 crosses in about .42 seconds.
        simpleWeaponSystem fires = new()
        {
            targetToDamageLayer = Firearm.Targets, targetForScorchLayer = GameLayers.Ground, layer = Firearm.Targets, weaponProjectile = Shot,
            mainCameraTransform = muzzle.Transform,
            weaponSettings = new()
            {
                Name = "Slow gun", projectilesPerShoot = 1, fireRate = .1f, shootAProjectile = true, projectileSpeed = 13, projectileDamage = 12,
                    weaponUsesAmmo = false,
                useDisableTimer = true, noImpactDisableTimer = 4, impactDisableTimer = .1f, projectilePosition = [muzzle.Transform], shootSoundEffect = shoots,
                damageCanBeBlocked = true,
            },
        };
        at.Prepare(shoots).Put(new("Slow gun")
        {
            Parts = [fires, muzzle, new SoundSource { NearDistance = 4, FarDistance = 60 }, new SlowGun { fires = fires, muzzle = muzzle.Transform, far = far }]
        });
    }

    /// <summary>
    /// The glowing disc ends at a height of .025 and the slightly smaller stone one at .032, so the
    /// stone covers the middle and a rim is left to glow.
    /// </summary>
    static void Ring(Site at) => at.Tube(ring, new(0, .015f, 0), new(0, .025f, 0), 1, sides: 36).Tube(Stuffs.Stone, new(0, .02f, 0), new(0, .032f, 0), .9f,
        sides: 36);

    static readonly SceneObject Shot = new("Slow shot")
    {
        new projectileSystem { disableProjectileMeshOnImpact = false },
        new SceneObject("Light")
        {
            Glints.Ball(orange, .07f),
            new TrailRenderer { Material = new(Shader.Glowing) { Color = orange }, Time = .3f, StartWidth = .1f, EndWidth = .01f,
                StartColor = Color.White.WithAlpha(.6f) }
        },
    };

    static readonly Sound shoots = new("slow gun", () => Wave.Tone(.5f, t => 240 * MathF.Exp(-t * 6)).Struck(.25f)
        .With(Wave.Noise(.5f, 271).Low(1800).Struck(.12f), .7f).Loud(-19).Samples);

    /// <summary>It ends at a board; above that is what it has to reach.</summary>
    static void Beam(Site at)
    {
        // The beam leaves at 1.3, and the receiver's box, .6 high around 2.6 - .35 = 2.25, begins
        // at 1.95. Straight ahead the beam therefore meets the board .65 below the box, and has to
        // be sent upward to arrive.
        const float far = 12, board = 2.6f;
        at.Tube(Stuffs.Iron, default, new(0, High + .1f, 0), .06f).Tube(Stuffs.Dark, new(0, High, -.12f), new(0, High, .14f), .08f);
        SceneObject connector = new("Connector")
        {
            Parts = [new LineRenderer { Material = beam }, new laserConnector { layer = Solid, maxWidth = .05f, minWidth = .5f }]
        };
        connector.Active = false;
        at.Put(connector);
        at.Put(new("Emitter")
        {
            Position = new(0, High, .18f),
            Parts = [new LineRenderer { Material = beam }, new laserDevice
            {
                layer = Solid, laserConnector = connector, maxWidth = .05f, minWidth = .5f, lasertype = laserDevice.laserType.refraction
            }]
        });
        // This ring is just drawn; nobody tests who stands in it, as SlowGun does with the other.
        Ring(at.At(0, 0, 5));

        var end = at.At(0, 0, far);
        end.Block(Stuffs.Rust, new(0, board / 2, .1f), new(1.2f, board, .12f), Ground.Metal);
        SceneObject lamps = new("Lamps") { Position = new(0, board + .9f, -.8f), Parts = [new Light { Color = new(1, .45f, .3f), Intensity = 16, Range = 9 }] };
        lamps.Active = false;
        SceneObject eye = new("Eye") { Angles = new(0, 0, 90), Scale = new(.2f), Parts = [new MeshRenderer { Mesh = Stage.Block,
            Material = new(Shader.Unlit) }] };
        // The inner Put runs first and hands back the Reward, on which the receiver is to call
        // LitBy.Show by its name. LitBy sits beside the lamps and not on them, so switching them
        // off leaves LitBy itself active.
        end.Put(new("Receiver")
        {
            Position = new(0, board - .35f, -.12f),
            Parts = [eye, new BoxCollider { Size = new(.6f, .6f, .2f) }, new laserReceiver
            {
                colorNeeded = red, objectToConnect = end.Put(new("Reward") { lamps, new LitBy { lamps = lamps } }), activeFunctionName = nameof(LitBy.Show)
            }],
        });
        Turns(at.At(1.4f, 1.4f, 3).Turned(90));
    }

    /// <summary>
    /// Ground is a mask already, while Characters is the number of a layer and has to be shifted.
    /// The shift binds tighter than the |, so no brackets are needed.
    /// </summary>
    const int Solid = GameLayers.Ground | 1 << GameLayers.Characters;

    /// <summary>A board with a knob: as many times the beam of a shield is thrown back.</summary>
    static void Turns(Site at)
    {
        // The board's site lies 1.4 above the ground, so the post goes down by as much.
        at.Tube(Stuffs.Iron, new(0, -1.4f, .05f), new(0, 0, .05f), .03f);
        Label number = new();
        var row = Pieces.SliderRow("The beam is thrown back", 0, number);
        var slider = row.Get<Slider>();
        (slider.Most, slider.WholeNumbers) = (4, true);
        setLaserRefractions turns = new() { textValue = number };
        SliderTold told = new() { slider = slider, turns = turns };
        slider.Changed.Add(told.Tell);
        // Whoever works the board is handed to turns by this event; the slider's number alone
        // doesn't say whose shield it is for.
        electronicDevice device = new() { sendCurrentPlayerOnEvent = true, setCurrentPlayerEvent = new() { turns.setCurrentPlayer } };
        at.Screen("Shield board", "Adjust", .5f, .2f, device,
            [Screens.Field(new(.08f, .09f, .11f), 20), new("Rows") { Pane.Fill(60, 120, 60, 120), new Column(), row }], turns, told);
    }

    static void Lamp(Site at)
    {
        at.Tube(Stuffs.Iron, default, new(0, 2.6f, 0), .05f).Solid(new(0, 1.3f, 0), new(.12f, 2.6f, .12f), Ground.Metal).Box(Stuffs.Iron, new(0, 2.62f, 0),
            new(.5f, .05f, .5f));
        SceneObject lamps = new("Lamp")
        {
            Position = new(0, 2.4f, -.3f), Parts = [new Light { Color = Lamps.Warm, Intensity = 14, Range = 10 }, Glints.Ball(new(2, 1.3f, .6f), .12f)]
        };
        lamps.Active = false;
        LitBy lit = new() { lamps = lamps };
        at.Put(new("Lamp beyond the gorge") { lamps, lit });
        // The solid post reaches .06 to the front, so at .07 the button stands just clear of it.
        at.At(0, 1.3f, -.07f).PushButton("Lamp", "Switch", new(1.5f, .9f, .3f), new() { objectToCallFunctions = { lit.Turn } });
    }

    /// <summary>Does nobody any harm who does him none.</summary>
    static SceneObject Stranger(Vector3 place, float heading)
    {
        var stranger = CloseCombat.Opponent(place, heading, 0);
        // Taking the RingFighter away is what makes a stranger of an opponent; whatever else
        // Opponent built stays.
        stranger.GetBelow<RingFighter>().Destroy();
        return stranger;
    }
}

/// <summary>Holds a weapon in his hand, and doesn't use it. When it is gone, he finds himself another one.</summary>
public class ArmedStandIn : Behaviour
{
    const float After = 6;

    public string weapon;

    grabbedObjectMeleeAttackSystem hand;
    float emptySince;

    public static SceneObject Make(Vector3 place, string weapon)
    {
        var character = StandIn.Make(Survivor.Creature, place);
        var hub = character.Get<playerComponentsManager>();
        MeleeArming.GiveHands(hub);
        MeleeArming.Give(hub);
        hub.Introduce(character);
        character.Add(new ArmedStandIn { weapon = weapon });
        return character;
    }

    protected override void OnStart()
    {
        hand = Get<grabbedObjectMeleeAttackSystem>();
        // Sets the start of the empty time 5.5 seconds back, so the first weapon comes after half
        // a second: at 10 this gives 4.5, and 4.5 + 6 = 10.5.
        emptySince = Time.Now - After + .5f;
    }

    protected override void OnFrame()
    {
        // While he carries something the wait starts anew in each frame, so the six seconds count
        // from the loss.
        if (hand.carryingObject) emptySince = Time.Now;
        if (Time.Now < emptySince + After) return;

        // Set before the weapon is asked for: if his hand stays empty, the next try comes six
        // seconds later and not in the next frame.
        emptySince = Time.Now;
        var carries = Get<meleeWeaponsGrabbedManager>();
        carries.enableOrDisableMeleeWeaponsGrabbedManager(true);
        carries.checkMeleeWeaponToUse(weapon, false);
    }
}

/// <summary>Shoots at whoever stands in its ring, no faster than one can answer.</summary>
public class SlowGun : Behaviour
{
    const float Every = 1.7f, Wide = 1, Chest = 1.25f;

    public simpleWeaponSystem fires;
    public Transform muzzle;
    public float far;

    float next;

    protected override void OnFrame()
    {
        // With no player, or a dead one, next stays as it was. The pause runs from the last shot,
        // so whoever steps in after it is shot at without delay.
        if (Time.Now < next || Qorvel_Utils.findMainPlayerTransformOnScene() is not { } who || applyDamage.checkIfDead(who.SceneObject)) return;
        // Wide has to match the size of the drawn ring. Height counts too: more than a metre above
        // its middle one is out of it.
        if (Vector3.Distance(who.Position, Transform.ToWorldPoint(new(0, 0, far))) > Wide) return;

        next = Time.Now + Every;
        // The muzzle has to turn before the shot goes off. It looks at where he is now and not at
        // where he is going, so a shot can be sidestepped.
        muzzle.LookAt(who.Position + who.Up * Chest);
        fires.shootWeapon(true);
    }
}

/// <summary>Burns, or doesn't.</summary>
public class LitBy : Behaviour
{
    public SceneObject lamps;

    /// <summary>By hand; a beam has to be led there again.</summary>
    [Kept] bool isSwitchedOn;

    protected override void OnStart()
    {
        // Those who build the lamps leave them off, so a kept false needs nothing done.
        if (isSwitchedOn) Show(true);
    }

    public void Show(bool state) => lamps.Active = state;
    /// <summary>
    /// Goes by the lamp and not by the kept value: had Show alone lit it, isSwitchedOn would still
    /// be false, and this puts it out.
    /// </summary>
    public void Turn() => Show(isSwitchedOn = !lamps.Active);
}

/// <summary>Tells a shield what its slider says.</summary>
public class SliderTold : Behaviour
{
    public Slider slider;
    public setLaserRefractions turns;

    /// <summary>
    /// The new number isn't used here, as getSliderValue is handed the slider itself.
    /// </summary>
    public void Tell(float value) => turns.getSliderValue(slider);
}
