/*
 * Lets a character fly on a pack that he takes from a stand. Give builds the worn pack, its
 * flames, sounds and fuel bar beforehand and ties them to one jetpackSystem; JetpackStand only
 * switches that system on and hides the pack hanging there. Splutter watches the fuel and makes
 * sound, flames and bar falter when little is left, while SlungAside moves the guns on the back
 * out of the way. The pack on the stand and the one on the back are separate objects from separate
 * calls of Pack.
 */
namespace HollowHunt;

/// <summary>A pack of two jets hangs on a stand; whoever has it on his back rises as long as he holds the jump.</summary>
sealed class Jetpack : WayAbout
{
    /// <summary>
    /// Joins the flying system to its animation: Give sets it as movementID, and Moves enters the
    /// state On Jets by it.
    /// </summary>
    const int Burning = 8632962;

    static readonly Material
        enamel = new() { Surface = SurfaceKind.Metal, Color = new(.78f, .3f, .1f), Shine = .5f, Wear = .4f },
        steel = new() { Surface = SurfaceKind.Metal, Color = new(.45f, .46f, .48f), Metal = .6f, Wear = .3f };

    /// <summary>
    /// The roar is made seamless because it is played in a loop; the other two are struck once at
    /// each start or buckling.
    /// </summary>
    static readonly Sound
        roar = new("jets", () => Wave.Noise(4, 3).Low(t => 420 + 90 * MathF.Sin(t * 23) + 60 * MathF.Sin(t * 9)).With(Wave.Noise(4, 4).Band(1300, 1), .3f)
            .With(Wave.Tone(4, 71, Wave.Saw).Low(260), .35f).Seamless(.4f).Loud(-15).Samples),
        ignites = new("jets ignite", 3, i => Wave.Noise(.5f, i + 5).Low(t => 2600 * MathF.Exp(-t * 9) + 200).Struck(.34f)
            .With(Wave.Tone(.2f, t => 130 - 260 * t).Struck(.16f), .8f).Loud(-20).Samples),
        buckles = new("buckles", 3, i => Knocks.Panel.Struck(2600 + 200 * i, i + 2, .12f).With(Knocks.Scrape(2400, .2f, i + 2, 2200), .5f).Loud(-25).Samples);

    public override string Name => "Jetpack";
    public override string Hint => "Put it on, jump and hold";
    public override Stretch Stretch => Stretch.Jetpack;
    public override bool HasUse(playerComponentsManager who) => who.mainJetpackSystem is { jetpackEnabled: true };

    public override KeyAction[] Keys =>
        [new("Jetpack on or off", KeyCode.F4) { During = While.OnFoot | While.Soaring, Pressed = c => new() { c.mainJetpackSystem.inputPutOnOrOff } }];

    /// <summary>
    /// The five clips lie on a cross, with hovering in the middle and one for each direction, and
    /// the blend mixes them by the two action values.
    /// </summary>
    public override Moves Moves(Creature who) => new()
    {
        FromAny = [On("On Jets", Burning, .18f)],
        States =
        [
            new("On Jets", new Blend("Horizontal Action", "Vertical Action")
            {
                { 0, 0, Clips.JetUp }, { 0, 1, Clips.JetAhead }, { 0, -1, Clips.JetBack }, { 1, 0, Clips.JetRight }, { -1, 0, Clips.JetLeft }
            }) { Next = Off },
        ],
    };

    /// <summary>
    /// Everything is made first, since jetpackSystem takes the pack, bar, flames and sounds as
    /// finished objects. The two helpers come last, as Splutter needs the system itself.
    /// </summary>
    public override void Give(playerComponentsManager character, SceneObject player)
    {
        Slider fuel = LifeBar.Make(Pane.At(Align.BottomRight, 44, 44, 240, 8), out var bar);
        // The coloured part of the bar, kept because Splutter changes its colour.
        var left = fuel.Bar.SceneObject.Get<Image>();
        left.Color = LifeBar.Friendly;
        Label name = new() { Text = "Fuel", Font = Look.Texts, Size = Look.SmallSize, Color = Look.Bone, Align = Align.BottomLeft, TakesPointer = false };
        bar.Add(new SceneObject("Name") { Pane.At(Align.TopLeft, 0, -28, 240, 24), name });
        player.Add(new SceneObject("Fuel") { new Canvas { Order = -1 }, bar });
        Particles[] jets = [Jet(-1), Jet(1)];
        SoundSource burns = new() { Sound = roar, Loop = true, NearDistance = 4.5f, FarDistance = 70 };
        SoundSource starts = new() { Sound = ignites, NearDistance = 3, FarDistance = 50 }, belt = new() { Sound = buckles, FarDistance = 15 };
        character.SceneObject.Add(new SceneObject("Belt") { Position = new(0, 1.2f, 0), Parts = [starts] });
        character.SceneObject.Add(new SceneObject("Buckle") { belt });
        var pack = Pack();
        // Sides 0 and 1 give x = -.12 and .12, right under the two tanks that Pack builds. The
        // turn of 90 degrees points the flames down.
        foreach (int side in (int[])[0, 1])
            pack.Add(new SceneObject("Jet") { Position = new(side * .24f - .12f, -.3f, -.03f), Angles = new(90, 0, 0), Parts = [jets[side]] });
        pack.Add(burns);
        pack.Add(new Worn { body = character.mainPlayerController.animator, from = Bone.Spine, to = Bone.Neck, followsBack = true,
            off = new(0, .02f, -.21f) });
        character.SceneObject.Add(pack);
        // A full tank of 7 at a rate of 1 lasts 7 seconds, so the jets begin to splutter after 5.
        // The events start and stop the roar with the thrust, while the buckles sound both when
        // the pack is put on and when it is taken off.
        jetpackSystem way = new()
        {
            behaviorName = Name, canBeActivatedIfOthersBehaviorsActive = true, listOfBehaviorToDisableOnActive = ["Glider", "Flying"], movementID = Burning,
            jetpack = pack, jetpackHUDInfo = bar, jetpackSlider = fuel, jetpackForce = 1.15f, fastestRise = 8, jetpackAirSpeed = 7,
            jetpackAirControl = 1.7f, jetpackTurboHorizontalSpeed = 1.8f, jetpackTurboVerticalSpeed = 1.25f, shakeCameraStateName = "Sprint Shake",
            jetpackFuelAmount = 7, jetpackFuelRate = 1, regenerativeSpeed = 3, timeToRegenerate = .8f, thrustsParticles = [.. jets],
            jetPackAnimation = pack.Get<ClipPlayer>(), animationName = spreads.Name,
            eventOnStartUsingJetpack = { burns.Play, starts.Play }, eventOnStopUsingJetpack = { burns.Stop },
            eventOnStateEnabled = { belt.Play }, eventOnStateDisabled = { belt.Play },
        };
        Teach(character, way);
        // It sits on the pack itself, so the guns move aside and back as the pack is switched on
        // and off.
        pack.Add(new SlungAside { character = character });
        pack.Add(new Splutter { jetpack = way, roar = burns, left = left });
    }

    /// <summary>
    /// At 240 a second and .24 seconds of life about 58 are alive at once, well below the limit.
    /// Splutter sets the same rate of 240 when the jets run evenly, so change both together.
    /// </summary>
    static Particles Jet(int side) => new()
    {
        Material = new(Shader.Burning) { Texture = Paintings.Flames, Color = new(2.2f, 2.2f, 2.2f) }, Frames = Paintings.Variants, PlaysAtStart = false,
        Most = 240, Rate = 240, Life = .24f, Speed = 7, Angle = 5, Size = .17f, EndSize = .04f, Spread = .3f, Color = new(.7f, .85f, 1),
            EndColor = new(1, .35f, .08f, .1f),
    };

    /// <summary>The vanes fold out beside the jets, and swing a little before they stand.</summary>
    static readonly ObjectClip spreads = new("Spread", .34f)
    {
        Tracks =
        [
            new("Left vane") { Angles = [(0, new(0, 0, -8)), (.16f, new(0, 0, -82)), (.24f, new(0, 0, -62)), (.34f, new(0, 0, -68))] },
            new("Right vane") { Angles = [(0, new(0, 0, 8)), (.16f, new(0, 0, 82)), (.24f, new(0, 0, 62)), (.34f, new(0, 0, 68))] },
        ],
    };

    /// <summary>
    /// Makes a new pack at each call. The ClipPlayer has to be on it, since Give takes it from
    /// there to spread the vanes.
    /// </summary>
    static SceneObject Pack()
    {
        Site own = new();
        foreach (int side in (int[])[-1, 1])
        {
            own.Tube(enamel, new(side * .12f, -.2f, 0), new(side * .12f, .2f, 0), .085f, sides: 14).Ball(enamel, new(side * .12f, .2f, 0),
                new(.17f, .14f, .17f))
                .Tube(steel, new(side * .12f, -.2f, 0), new(side * .12f, -.31f, -.01f), .05f, .08f, 12, closed: false)
                .Tube(steel, new(side * .12f, -.08f, 0), new(side * .12f, -.05f, 0), .09f, sides: 14);
        }
        own.Box(steel, new(0, .04f, .05f), new(.2f, .26f, .06f)).Box(Stuffs.Dark, new(0, .02f, .1f), new(.3f, .34f, .03f));
        return new("Jetpack") { own.Finish(), Vane(-1), Vane(1), new ClipPlayer { Clips = [spreads] } };
    }

    /// <summary>Hangs down beside its jet, from a hinge at its upper end.</summary>
    static SceneObject Vane(int side)
    {
        Site own = new();
        // All of it lies below the origin, which is the hinge, so that turning the object swings
        // the vane from its upper end.
        own.Box(enamel, new(side * .008f, -.11f, 0), new(.014f, .2f, .12f)).Box(steel, new(side * .008f, -.22f, 0), new(.018f, .03f, .125f))
            .Tube(steel, new(0, 0, -.06f), new(0, 0, .06f), .013f, sides: 8);
        // The clip finds the vanes by these names.
        SceneObject vane = new(side < 0 ? "Left vane" : "Right vane") { own.Finish() };
        // The hinge is at the tank's outer side, .12 + .085 = .205 from the middle. The turn of 8
        // degrees is the one the clip starts from, so the vane does not jump when it begins.
        vane.Transform.SetLocalPose(new(side * .205f, -.04f, 0), Quaternion.Euler(0, 0, side * 8));
        return vane;
    }

    public override void Build(Site at)
    {
        var stand = at.At(0, 0, 1.6f);
        stand.Rod(Stuffs.Iron, new(0, 0, .2f), new(0, 1.5f, .2f), .08f).Solid(new(0, .75f, .2f), new(.1f, 1.5f, .1f)).Box(Stuffs.Iron, new(0, .02f, .2f),
            new(.7f, .04f, .5f));
        // on the tower, for the way on
        at.Put(Helpful.Touched(PetrolCan.Thing, new jetpackFuelPickup(), 7, "The jets have a full tank again.", new(1.6f, Trail.OnTower, 6)));
        var hangs = stand.At(0, 1.2f, 0).Turned(180).Put(Pack());
        // The trigger reaches from the ground to 2 metres and is a metre wide, so walking up to
        // the stand is enough.
        stand.At(0, 1, 0).Put(new("Stand") { new BoxCollider { IsTrigger = true, Size = new(1, 2, 1) }, new JetpackStand { hangs = hangs } });
    }
}

/// <summary>Whoever comes to it takes the jetpack.</summary>
public class JetpackStand : Behaviour
{
    public SceneObject hangs;

    /// <summary>
    /// A note from IsTaken to the next OnFrame that the pack is to be given again.
    /// </summary>
    bool wasTaken;

    /// <summary>
    /// Read from whether the pack still hangs there. Setting it gives nothing yet, and setting
    /// false does not hang the pack up again.
    /// </summary>
    [Kept] bool IsTaken { get => !hangs.Active; set => wasTaken = value; }

    // by then whoever had it has begun as well
    protected override void OnFrame()
    {
        if (wasTaken) Give(Qorvel_Utils.findMainPlayerOnScene());
        wasTaken = false;
    }

    protected override void OnTriggerEnter(Collider other) => Give(other.SceneObject);

    void Give(SceneObject who)
    {
        // Anything without a jetpack system, or nobody at all, leaves the pack where it hangs.
        if (who?.Get<playerComponentsManager>()?.mainJetpackSystem is not { } jets) return;

        jets.setJetpackEnabledState(true);
        jets.enableOrDisableJetpack(true);
        hangs.Active = false;
    }
}

/// <summary>Jets that are about to run dry miss beats, and their bar blinks.</summary>
public class Splutter : Behaviour
{
    /// <summary>Seconds of fuel.</summary>
    const float Last = 2;

    public jetpackSystem jetpack;
    public SoundSource roar;
    public Image left;

    protected override void OnFrame()
    {
        // Fuel for less than two seconds: at a rate of 1 that is below 2, at a rate of 2 below 4.
        bool isLow = jetpack.jetpackFuelAmount < Last * jetpack.jetpackFuelRate;
        // Ember for the first half of every .3 seconds, and the usual colour for the second.
        left.Color = isLow && Time.Now % .3f < .15f ? Look.Ember : LifeBar.Friendly;
        // Two sines of different speed add up to an uneven beat, so the misses do not sound
        // regular. Jets that are not in use never miss.
        bool misses = isLow && jetpack.usingJetpack && MathF.Sin(Time.Now * 31) + MathF.Sin(Time.Now * 19) > .5f;
        roar.Volume = misses ? .15f : 1;
        // Set in every frame, so the flames are back to full as soon as a miss is over or the tank
        // is filled.
        foreach (var jet in jetpack.thrustsParticles) jet.Rate = misses ? 20 : 240;
    }
}

/// <summary>While the pack is on his back, the guns that hang there hang beside it.</summary>
public class SlungAside : Behaviour
{
    /// <summary>Metres to his right.</summary>
    const float Aside = .235f;

    public playerComponentsManager character;

    /// <summary>
    /// Where each gun's mark was before it was moved aside; filled while the pack is on and empty
    /// otherwise.
    /// </summary>
    readonly List<(Transform Mark, Vector3 Place, Quaternion Turn)> before = [];

    protected override void OnEnable()
    {
        foreach (var gun in OnBack())
        {
            var mark = gun.thirdPersonWeaponInfo.keepPosition;
            var (place, turn) = (mark.LocalPosition, mark.LocalRotation);
            // Noted before Hang moves the mark, or the old place would be lost.
            before.Add((mark, place, turn));
            // upright, clear of the jets
            var barrel = turn * Vector3.UnitZ;
            // The barrel is turned to whichever upright is nearer: one that points along (0, -.8,
            // .6) ends straight down, one with .8 straight up. Only X is replaced, so height and
            // depth stay.
            Hang(gun, place with { X = Aside }, Quaternion.Between(barrel, Vector3.UnitY * MathF.Sign(barrel.Y)) * turn);
        }
    }

    /// <summary>
    /// A gun that came to the back after OnEnable has no entry; Find then yields an empty one with
    /// no Mark, and the gun is left alone. The list is cleared at the end, since Find takes the
    /// first match and would meet old places next time.
    /// </summary>
    protected override void OnDisable()
    {
        foreach (var gun in OnBack())
            if (before.Find(kept => kept.Mark == gun.thirdPersonWeaponInfo.keepPosition) is { Mark: not null } kept) Hang(gun, kept.Place, kept.Turn);
        before.Clear();
    }

    /// <summary>
    /// Without a weapons manager there are no guns to move. Only those with a mark to hang on and
    /// the upper chest as their bone count.
    /// </summary>
    IEnumerable<IKWeaponSystem> OnBack() => (character.mainPlayerWeaponsManager?.weaponsList ?? []).Where(static gun =>
        gun != null && gun.thirdPersonWeaponInfo.keepPosition != null && gun.weaponSystemManager is { weaponParentBone: Bone.UpperChest });

    /// <summary>
    /// The mark is moved in any case, the gun itself only while it hangs from its usual parent.
    /// </summary>
    static void Hang(IKWeaponSystem gun, Vector3 place, Quaternion turn)
    {
        gun.thirdPersonWeaponInfo.keepPosition.SetLocalPose(place, turn);
        // else it is in his hands or not made yet, and is put there later
        if (gun.weaponTransform is { } made && made.Parent == gun.weaponSystemManager.weaponSettings.weaponParent) made.SetLocalPose(place, turn);
    }
}
