/*
 * Builds the laboratory's furniture and holds the behaviours that its devices set off. Build
 * places everything once; each helper makes a behaviour, hands it the parts it works with, puts it
 * into the scene and gives its method to a Device as the action. Behaviours that act on the
 * player, Experiment and Hive, also give the Device a method that takes the player, and do nothing
 * until that has been called. The others, Shy, Socket, Orchard and Question, work on their own
 * exhibit and keep their state between presses in their own fields.
 */
namespace HollowHunt;

/// <summary>Samples to look at, switches to throw, and a machine for large apples.</summary>
static class LaboratoryCorner
{
    static readonly Material tile = new() { Surface = SurfaceKind.Concrete, Color = new(.74f, .78f, .78f), Size = .8f },
        star = new() { Surface = SurfaceKind.Rust, Color = new(.16f, .13f, .14f), Size = .3f },
        water = new(Shader.LitTransparent) { Color = new(.3f, .5f, .5f, .5f) },
        earth = new() { Surface = SurfaceKind.Earth, Color = new(.5f, .4f, .28f) },
        paper = new() { Surface = SurfaceKind.Cloth, Color = new(.66f, .6f, .5f), Size = .3f },
        glass = new(Shader.LitTransparent) { Color = new(.45f, .7f, .75f, .22f), Shine = .8f },
        pale = new() { Surface = SurfaceKind.Glass, Color = new(.85f, .85f, .8f), Shine = .8f },
        rim = new() { Surface = SurfaceKind.Cloth, Color = new(.42f, .36f, .29f), Size = .3f };

    static readonly Color calm = new(.12f, .5f, .55f);

    public static void Build(Site at)
    {
        at.Box(tile, new(0, -.02f, 7), new(15, .1f, 9));
        Samples(at);

        (string Name, string Action, Experiment.Kind Kind, Color Color)[] switches =
        [
            ("Hurry", "Be quicker than yourself", Experiment.Kind.Images, new(.2f, .6f, 1.6f)),
            ("Old film", "Move as in an old film", Experiment.Kind.Film, new(1.2f, 1, .6f)),
            ("Rattle", "Shake your head", Experiment.Kind.Shaken, new(1.5f, .7f, .1f)),
            ("Loan office", "Lend an arm", Experiment.Kind.Lent, new(1.5f, .15f, .1f)),
            ("Party", "Put the hat on or off", Experiment.Kind.Hat, new(1.3f, .2f, 1.2f)),
            ("Touch of gold", "Turn to gold, or back", Experiment.Kind.Gold, new(1.6f, 1, .2f)),
            ("Dark room", "Have it red, or as it was", Experiment.Kind.Red, new(.9f, .02f, .02f)),
        ];
        for (int i = 0; i < switches.Length; i++)
        {
            var (name, action, kind, color) = switches[i];
            // Seven desks stand 2.3 apart, centred on 0. The shift by one puts the first switch at
            // -4.6, the sixth at 6.9, and the last, the dark room, round at the left end at -6.9.
            var desk = at.At(((i + 1) % switches.Length - 3) * 2.3f, 0, 10.4f);
            desk.Block(Stuffs.Steel, new(0, .5f, .1f), new(.9f, 1, .5f), Ground.Metal).Box(Stuffs.Dark, new(0, 1.02f, .05f), new(.7f, .05f, .34f))
                .Ball(Stuffs.Glow(color), new(0, 1.07f, .03f), new(.13f, .1f, .13f), 10);
            // Each desk has an experiment of its own, so the player it remembers, its on and off
            // state and its routine aren't shared with the other switches.
            Experiment experiment = new() { kind = kind };
            desk.Put(new(name) { experiment });
            desk.Device(name, action, null, experiment.SetSubject, experiment.Run);
        }
        Apples(at.At(5.4f, 0, 5));
        // whoever comes in is announced
        at.Prepare(Signals.Appear).Put(new("Doorbell")
        {
            Position = new(0, 1, 3.2f), Layer = GameLayers.Senses,
            Parts =
            [
                new BoxCollider { IsTrigger = true, Size = new(15, 2, .6f) }, new SoundSource { NearDistance = 6, FarDistance = 30 },
                new playSoundOnTriggerEnter { soundToPlay = Signals.Appear, tagListToCheck = ["Player"] }
            ],
        });
        Nest(at.At(-7, 0, 7.5f).Turned(-90));
        Tank(at.At(.2f, 0, 8));
        BareBulb(at.At(7, 0, 8.6f).Turned(90));

        // what the wasp takes for monsters
        at.At(0, 0, 23).Turned(pitch: -38).Block(earth, new(0, -.5f, 1.2f), new(13, 1, 3), Ground.Grass);
        for (int i = 0; i < 4; i++)
        {
            // The four stand at -4.8, -1.6, 1.6 and 4.8 across, and by turns 18 and 21 deep, so
            // that the back ones show between the front ones. Layer and faction are both set on
            // top of what the shooting range gives its targets.
            var monster = ShootingRange.Target(at.At((i - 1.5f) * 3.2f, 0, 18 + i % 2 * 3));
            monster.Layer = GameLayers.Hunters;
            monster.Add(new characterFactionManager { factionName = Factions.Targets });
        }
    }

    /// <summary>Something lives in it that gets a fright easily, and calms down again.</summary>
    static void Tank(Site at)
    {
        // The animal floats at high + .32, which is 1.22. Shy.OnFrame has that 1.22 written out
        // and sets the height anew each frame, so a change here has to be made there too.
        const float high = .9f;
        at.Block(Stuffs.Steel, new(0, high / 2, 0), new(1.3f, high, .7f), Ground.Metal).Solid(new(0, high + .35f, 0), new(1.2f, .7f, .6f), Ground.Metal)
            .Box(glass, new(0, high + .35f, 0), new(1.2f, .7f, .6f)).Box(Stuffs.Steel, new(0, high + .72f, 0), new(1.26f, .04f, .66f));
        // Made anew for this tank, because Shy.Knock writes to its colour. The mesh below and Shy
        // must hold the same material, or a knock wouldn't show on the animal.
        Material hide = new(Shader.Glowing) { Color = calm };
        MeshBuilder body = new();
        body.Ball(default, new(.34f, .2f, .22f), 14).Ball(new(.2f, .03f, 0), new(.16f), 10);
        // Six arms at steps of 1.05 radians go once round, 6.3 against a full turn of 6.28. They
        // trail towards negative x while the head sits at positive x, and Shy.OnFrame counts on
        // that when it turns the animal.
        for (int i = 0; i < 6; i++) body.Cylinder(new(-.1f, 0, 0), new(-.34f, .07f * MathF.Sin(i * 1.05f), .07f * MathF.Cos(i * 1.05f)), .02f, .004f, 5);
        // At 26 a second and .9 seconds of life about 23 bubbles are there at once, so the limit
        // of 40 isn't reached.
        Particles bubbles = new()
        {
            Material = new(Shader.UnlitTransparent), Rate = 26, Most = 40, Life = .9f, Speed = .35f, Angle = 18, Area = new(.2f, .2f, .05f), Size = .025f,
            EndSize = .04f, Color = new(.8f, 1, 1, .5f), EndColor = new(.8f, 1, 1, 0),
        };
        SceneObject breath = new("Bubbles") { Angles = new(-90, 0, 0), Parts = [bubbles, new stopParticlesOnDisable { mainParticleSystem = bubbles }] },
            animal = new("Animal")
            {
                Position = new(0, high + .32f, 0), Parts = [new MeshRenderer { Mesh = body.Build("Animal"), Material = hide, CastsShadows = false }, breath]
            };
        // Off until Shy.Knock switches it on; Shy.OnFrame switches it off again.
        breath.Active = false;
        // The lapping and the cries have a source each, the second on a child object, so that the
        // water can loop quietly within 9 metres while a cry carries 18.
        SoundSource water = new() { Sound = Corners.Lapping, Loop = true, Volume = .5f, NearDistance = 1, FarDistance = 9 },
            voice = new() { NearDistance = 1.5f, FarDistance = 18 };
        changeObjectColors settles = new();
        // Shy.Knock asks for these categories by name, so "Water" and "Glass" have to be spelled
        // the same in both places.
        simpleSoundSystem cries = new()
        {
            mainAudioSource = voice,
            soundCategoryInfoList =
            [
                new() { categoryName = "Water", soundInfoList = [new() { soundClip = Corners.Splash }, new() { soundClip = Corners.Drip }] },
                new() { categoryName = "Glass", soundInfoList = [new() { soundClip = Corners.Buzz }] },
            ],
        };
        Shy shy = new() { animal = animal.Transform, breath = breath, hide = hide, calm = calm, settles = settles, cries = cries };
        at.Put(new("Tank") { water, new simpleAudioPlay { mainAudioSource = water }, new SceneObject("Voice") { voice }, settles, cries, shy, animal });
        at.At(0, 0, -.4f).Device("Tank", "Knock on the glass", null, null, shy.Knock);
    }

    /// <summary>Its bulb lies beside it.</summary>
    static void BareBulb(Site at)
    {
        at.Block(Stuffs.Oak, new(0, .45f, 0), new(.5f, .9f, .5f), Ground.Wood).Tube(Stuffs.Iron, new(0, .9f, 0), new(0, 1.5f, 0), .02f, sides: 8)
            .Tube(Stuffs.Iron, new(0, 1.5f, 0), new(0, 1.56f, 0), .05f, .04f, 10);
        SceneObject bulb = new("Bulb")
            {
                Position = new(.14f, .95f, -.1f),
                Parts = [new MeshRenderer { Mesh = new MeshBuilder().Ball(default, new(.1f, .13f, .1f), 12).Build("Bulb"), Material = pale }]
            },
            light = new("Light") { Position = new(0, 1.63f, 0), Parts = [new Light { Color = Lamps.Warm, Intensity = 9, Range = 8 }] };
        // This glowing ball hangs under the light and so comes and goes with it. It is .01 larger
        // each way than the pale bulb and covers it once Socket has seated that at 1.62.
        Site shine = new();
        shine.Ball(Stuffs.Glow(new Color(1, .8f, .45f) * 3), default, new(.11f, .14f, .11f), 12);
        light.Add(shine.Finish());
        light.Active = false;
        simpleLamp lamp = new() { lampLight = light, switchSound = Signals.Press };
        Socket socket = new() { lamp = lamp, bulb = bulb.Transform };
        at.Put(new("Lamp") { lamp, socket, new SoundSource { NearDistance = 1, FarDistance = 12 }, bulb, light });
        at.Device("Lamp", "Put the bulb in, then switch it", null, null, socket.Use);
    }

    /// <summary>Who doesn't know the key finds the wasp here.</summary>
    static void Nest(Site at)
    {
        at.Tube(Stuffs.Steel, default, new(0, 1.05f, 0), .05f, sides: 8).Tube(Stuffs.Steel, default, new(0, .04f, 0), .26f, sides: 16)
            .Solid(new(0, .55f, 0), new(.2f, 1.1f, .2f), Ground.Metal);
        // of chewed paper, with the way in below
        at.Ball(paper, new(0, 1.32f, 0), new(.4f, .58f, .4f), 18)
            .Ball(Stuffs.Glow(new Color(1.6f, .8f, .15f)), new(0, 1.16f, -.17f), new(.09f, .09f, .05f), 10);
        for (int i = 0; i < 4; i++)
        {
            // The ring follows the nest's egg shape, .2 wide and .29 high from its centre, and
            // stands .008 off it. The lowest, at -.17, gets .2 * .81 + .008 = .17; the next, at
            // -.06, gets .204. The height must stay within .29 either way: a sixth ring would be
            // at .38 and have the root of a negative number.
            float high = -.17f + i * .11f, wide = .2f * MathF.Sqrt(1 - high * high / (.29f * .29f)) + .008f;
            at.Tube(rim, new(0, 1.32f + high, 0), new(0, 1.345f + high, 0), wide, wide - .004f, 18);
        }
        Hive hive = new();
        at.Put(new("Hive") { hive });
        at.Device("Hive", "Call the wasp or send it away", null, hive.SetOwner, hive.Call);
    }

    /// <summary>Whoever looks at them through the visor reads what they are.</summary>
    static void Samples(Site at)
    {
        (string Name, string Says, Action<Site> Looks)[] samples =
        [
            ("Meteorite", "Fell on a Tuesday. It has been warm ever since.", on => on.Ball(star, new(0, 1.16f, 0), new(.4f, .32f, .36f), 7)
                .Ball(Stuffs.Glow(new Color(1, .3f, .08f) * 1.4f), new(.08f, 1.18f, -.12f), new(.12f, .08f, .1f), 6)),
            ("Water from the lake", "There is nothing in it. That is what worries us.", on => on.Tube(water, new(0, 1, 0), new(0, 1.4f, 0), .13f, sides: 14)
                .Tube(Stuffs.Steel, new(0, 1.4f, 0), new(0, 1.43f, 0), .14f, sides: 14)),
            ("Brick", "A control sample. Please put it back.", on => on.Box(Stuffs.RedRust, new(0, 1.06f, 0), new(.24f, .1f, .11f))),
        ];
        for (int i = 0; i < samples.Length; i++)
        {
            var (name, says, looks) = samples[i];
            var plinth = at.At(-5.6f + i * 2.2f, 0, 5);
            plinth.Block(tile, new(0, .5f, 0), new(.55f, 1, .55f));
            looks(plinth);
            // The element is its own listener: its event calls its own saveElement. That is why it
            // is added in a statement after this one, when told exists.
            scanElementInfo told = new() { dataObject = new() { name = name, info = says }, useEventFunction = true };
            told.eventFunction.Add(told.saveElement);
            plinth.Put(new(name) { Position = new(0, 1.2f, 0), Parts = [new BoxCollider { Size = new(.5f) }, told] });
        }
        // Made before the desk, which needs its Ask, but added to the volunteer below. It looks
        // for the head, the controller and the exploding component on the object it sits on, so it
        // belongs there and not on the desk.
        Question question = new();
        var asks = at.At(2.6f, 0, 4.6f);
        asks.Block(Stuffs.Steel, new(0, .5f, 0), new(.4f, 1, .3f), Ground.Metal)
            .Ball(Stuffs.Glow(new(.5f, .8f, 1.6f)), new(0, 1.03f, 0), new(.12f, .08f, .12f), 8);
        asks.Device("Volunteer", "Ask him a hard question", null, null, question.Ask);
        var subject = StandIn.Make(Survivor.Creature, new(1.6f, 0, 5.6f));
        subject.Transform.LocalAngles = new(0, 180, 0);
        subject.Add(new scanElementInfo { dataObject = new() { name = "Volunteer", info = "Answered an advertisement. Hasn't asked when it is over." } });
        // It gets no head here; Question.Steps fills that in just before it calls explode.
        subject.Add(new headExplodeExample { timeBulletDuration = .8f, timeScale = .3f });
        subject.Add(question);
        at.Put(subject);
    }

    static void Apples(Site at)
    {
        at.Tube(Stuffs.Steel, default, new(0, .12f, 0), .9f, .8f, 24).Solid(new(0, .06f, 0), new(1.5f, .12f, 1.5f), Ground.Metal);
        // This apple is only the model that the spawner is given. What it needs, such as its mass
        // and its thud, is added before that, and Orchard works with the spawner's last apple
        // instead of this one.
        SceneObject place = new("Place") { Position = new(0, .9f, 0) }, apple = Apple.Thing.MakeLoose();
        apple.Get<Body>().Mass = 30;
        // as heavy as it looks
        SoundSource thud = new() { NearDistance = 3, FarDistance = 50 };
        apple.Add(new SceneObject("Thud") { thud });
        apple.Add(new Qorvel.Audio.AudioElementHolder { audioElement = new() { clip = Impacts.Earth, audioSource = thud } });
        apple.Add(new playSoundOnCollision { useMinSpeedForSound = true, minSpeedForSound = 1, mainAudioSource = thud });
        // The apple appears at place, .9 above the plate, and twelve times its size.
        spawnObject grows = new()
        {
            objectToSpawn = apple, spawnPosition = place.Transform, setObjectScale = true, newObjectScale = new(12), storeSpawnedObjects = true
        };
        dissolveObject ends = new()
        {
            dissolveSpeed = .6f, timeToDestroyObject = 1.7f, dissolveColor = new(1.6f, .7f, .15f), dissolveColorAlpha = 1
        };
        SceneObject glare = new("Glare") { Position = new(0, 1, 0), Parts = [new LensFlare { Color = new(.5f, 1, .4f), Strength = 2.5f, Width = .6f }] };
        glare.Active = false;
        simpleLensFlareSystem flash = new() { lensFlareGameObject = glare, lensActiveDuration = .3f };
        // Orchard decides which of the two, growing or dissolving, a press sets off; the
        // components themselves don't know of each other here.
        Orchard orchard = new() { grows = grows, ends = ends, flash = flash };
        at.Put(new("Apples") { grows, ends, orchard, flash, place, glare });
        var desk = at.At(0, 0, -1.5f);
        desk.Block(Stuffs.Steel, new(0, .5f, 0), new(.5f, 1, .3f), Ground.Metal)
            .Ball(Stuffs.Glow(new Color(.3f, 1, .3f)), new(0, 1.03f, 0), new(.12f, .08f, .12f), 8);
        desk.Device("Apple", "Grow it, or be rid of it", null, null, orchard.GrowOrEnd);
    }
}

/// <summary>Somebody thinks about it for a while, and then his head is too small. It grows back.</summary>
public class Question : Behaviour
{
    /// <summary>
    /// All in seconds, about 6.1 from the question to a whole head.
    /// </summary>
    const float Thinks = 1.6f, Without = 4, Grows = .5f;

    Routine thinking;
    Transform head;

    public void Ask()
    {
        // A second question while the first still runs is ignored, and so is one to a volunteer
        // who is dead or has no controller. Two runs at once would both write the size of the same
        // head.
        if (thinking is not { IsRunning: true } && Get<playerController>() is { isDead: false }) StartRoutine(ref thinking, Steps());
    }

    protected override void OnDisable()
    {
        // Disabled halfway, he might be left with a swollen or missing head. Before the first
        // question there is no head to set right.
        if (head != null) head.LocalScale = Vector3.One;
    }

    IEnumerator<Wait> Steps()
    {
        head = Get<Animator>().GetBone(Bone.Head);
        for (float since = 0; since < Thinks; since += Time.FrameTime)
        {
            // The fourth power keeps the swelling back until the end: halfway it is .9 / 16, about
            // .06, and at the end .9, almost double the size. The tremble grows with time, up to
            // about .03.
            head.LocalScale = Vector3.One * (1 + .9f * MathF.Pow(since / Thinks, 4) + .02f * MathF.Sin(since * 40) * since);
            yield return Wait.Frame;
        }
        Effects.Show(Effects.HitFlesh, head.Position, Vector3.Up);
        Effects.Show(Effects.HitFlesh, head.Position, Transform.Forward);
        Sounds.PlayAt(Impacts.Flesh, head.Position);
        var bursts = Get<headExplodeExample>();
        // Set on each run and before explode, since Samples builds the component without it.
        bursts.headTransform = head;
        bursts.explode();
        yield return Wait.Seconds(Without);

        // The first step sets the size to 0, and from there it grows to full in half a second,
        // whatever the frame rate.
        for (float share = 0; share < 1; share += Time.FrameTime / Grows)
        {
            head.LocalScale = Vector3.One * share;
            yield return Wait.Frame;
        }
        // The loop ends before it has drawn a share of 1, so the exact size is set here.
        head.LocalScale = Vector3.One;
    }
}

/// <summary>Swims about, and flares up when somebody knocks.</summary>
public class Shy : Behaviour
{
    /// <summary>Seconds that it catches its breath.</summary>
    const float Pants = 2.5f;

    public Transform animal;
    public SceneObject breath;
    public Material hide;
    public Color calm;
    public changeObjectColors settles;
    public simpleSoundSystem cries;

    /// <summary>
    /// Starts as if the last knock were 2.5 seconds ago. With 0 it would begin in full fright when
    /// the clock starts.
    /// </summary>
    float frightened = -Pants;

    public void Knock()
    {
        // The colour jumps at once, and settles is then given the material and the calm colour to
        // bring it back to. The two lists go together, one colour for one material.
        hide.Color = Chance.Pick([new Color(2.2f, .3f, .1f), new(1.9f, 1.4f, .2f), new(1.6f, .2f, 1.7f)]);
        settles.setCurrentColors([hide], [calm]);
        cries.playRandomSoundFromCategoryByName("Glass");
        cries.playRandomSoundFromCategoryByName("Water");
        // A knock during a fright starts it over, and the bubbles last 2.5 seconds from the latest
        // one.
        frightened = Time.Now;
        breath.Active = true;
    }

    protected override void OnFrame()
    {
        // Fear is 1 at the knock, about .25 after one second and .03 after 2.5. It also pushes
        // along forward by nearly 2 radians, so the animal darts off; as fear fades faster than
        // time adds, along runs backwards for about 1.2 seconds before it swims on.
        float since = Time.Now - frightened, fear = MathF.Exp(-MathF.Max(0, since) * 1.4f), along = Time.Now * .5f + 2 * fear;
        animal.LocalPosition = new(.28f * MathF.Sin(along) + .06f * fear * MathF.Sin(since * 50), 1.22f + .1f * MathF.Sin(along * 1.7f), 0);
        // The cosine is the slope of the sine that moves it sideways: above 0 it heads for
        // positive x, where its head is, and otherwise it is turned about.
        animal.LocalRotation = Quaternion.Euler(0, MathF.Cos(along) > 0 ? 0 : 180, 0);
        if (breath.Active && since > Pants) breath.Active = false;
    }
}

/// <summary>First the bulb, then the switch.</summary>
public class Socket : Behaviour
{
    public simpleLamp lamp;
    public Transform bulb;

    protected override void OnStart()
    {
        // A lamp that has its bulb from the start must show it in place, as Use only seats it when
        // there is none.
        if (lamp.hasLamp) Seat();
    }

    /// <summary>
    /// The socket ends at 1.56 and the bulb is .13 high, so its lower end just sits in it.
    /// </summary>
    void Seat() => bulb.LocalPosition = new(0, 1.62f, 0);

    public void Use()
    {
        // A press does one thing only: with a bulb it switches, without one it puts the bulb in.
        // That second presses switch relies on hasLamp being true after lampPlaced.
        if (lamp.hasLamp)
        {
            lamp.activateDevice();
            return;
        }
        lamp.lampPlaced();
        Seat();
        // Played after Seat, so that it comes from the socket and not from where the bulb lay.
        Sounds.PlayAt(Signals.Roll, bulb.Position);
    }
}

/// <summary>
/// Passes the press on to the WaspCall of whoever stands at the hive, who may call the wasp or send
/// it away. Without an owner, or with one who has no WaspCall, nothing happens.
/// </summary>
public class Hive : Behaviour
{
    SceneObject owner;

    public void SetOwner(SceneObject player) => owner = player;
    public void Call() => owner?.Get<WaspCall>()?.CallOrSendAway();
}

/// <summary>There is one apple, or none.</summary>
public class Orchard : Behaviour
{
    public spawnObject grows;
    public dissolveObject ends;
    public simpleLensFlareSystem flash;

    /// <summary>
    /// The latest one grown; it stays set after that apple is destroyed, so it has to be tested for
    /// both null and destroyed.
    /// </summary>
    SceneObject apple;
    bool isEnding;

    public void GrowOrEnd()
    {
        // The first press finds null and grows one, the next dissolves it, and presses during that
        // do nothing. Once it is destroyed, the next press comes through here again and grows
        // another.
        if (apple is not { IsDestroyed: false })
        {
            grows.activateSpawnObject();
            flash.enableOrDisableLesnFlare(true);
            (apple, isEnding) = (grows.lastObjectSpawned, false);
        }
        else if (!isEnding)
        {
            isEnding = true;
            // One component ends all the apples in turn, so its fade has to go back to 0 or the
            // next would begin where the last one stopped.
            ends.currentFadeValue = 0;
            ends.activateDissolve(apple);
        }
    }
}

/// <summary>Something odd that happens to whoever throws the switch; most of it lasts until he throws it again.</summary>
public class Experiment : Behaviour
{
    public enum Kind { Images, Film, Shaken, Lent, Hat, Gold, Red }

    /// <summary>Seconds for which one gets along without an arm.</summary>
    const float Lent = 6;

    public Kind kind;

    SceneObject who;
    Routine comesBack;
    /// <summary>
    /// Used by the gold and the red switch only; the others ask the component itself whether it is
    /// on.
    /// </summary>
    bool isOn;
    /// <summary>
    /// The room's light before it was first turned red, in the order above, around, below.
    /// </summary>
    Color[] light;

    public void SetSubject(SceneObject player) => who = player;

    public void Run()
    {
        if (who is not { IsDestroyed: false }) return;

        switch (kind)
        {
            case Kind.Images:
                var hurry = who.Get<simpleBulletTimeOnCharacterEffect>();
                hurry?.enableOrDisableEffect(!hurry.effectActive);
                break;
            case Kind.Film:
                var film = who.Get<pauseAnimationSystem>();
                film?.setPauseAnimationActiveState(!film.pauseAnimationActive);
                break;
            case Kind.Shaken:
                who.Get<shakeCharacterBodyPartSystem>()?.activatShakeAnimationXSeconds(Skeleton.NameOf(Bone.Head));
                break;
            // Has to stand before the plain case, which would otherwise take every press, also
            // while the arm is away.
            case Kind.Lent when comesBack is { IsRunning: true }:
                // he has only one to lend
                Sounds.Play(Signals.Refused, group: SoundGroup.Effects);
                break;
            case Kind.Lent:
                who.Get<hideBodyPartOnCharacterSystem>()?.hideBodyPart(who.Get<Animator>().GetBone(Bone.LeftUpperArm));
                // The lender is handed over, because who may be somebody else by the time the arm
                // comes back.
                StartRoutine(ref comesBack, GiveBack(who));
                break;
            case Kind.Hat:
                var things = who.Get<nonEssentialCharacterElementsManager>();
                // The hat is the one entry that Laboratory.Give puts in the list, hence the first.
                // Its real state is read, so the switch stays right if something else has shown or
                // hidden it.
                things?.enableOrDisableObjectByName(!things.objectToSelectInfoList[0].objectToSelect.Active, Hat.Name);
                break;
            case Kind.Gold:
                // Without the component the argument isn't evaluated either, so isOn keeps its
                // value.
                who.Get<replaceMaterialSystem>()?.setMaterialState(isOn = !isOn);
                break;
            case Kind.Red:
                Redden();
                break;
        }
    }

    void Redden()
    {
        var air = Atmosphere.Current;
        // Taken once, before the first change. Taken on each press, it would store the red as the
        // light to go back to.
        light ??= [air.AmbientAbove, air.AmbientAround, air.AmbientBelow];
        isOn = !isOn;
        if (isOn) who.Get<simpleLightingModifier>()?.setAmbientColor(new Color(1.1f, .05f, .03f));
        else
        {
            air.AmbientAbove = light[0];
            air.AmbientAround = light[1];
            air.AmbientBelow = light[2];
        }
    }

    static IEnumerator<Wait> GiveBack(SceneObject lender)
    {
        yield return Wait.Seconds(Lent);
        lender.Get<hideBodyPartOnCharacterSystem>()?.resetHiddenBodyPartsList();
    }
}
