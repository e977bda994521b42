/*
 * Sets up a small stage with four armed performers, a target for each, a bell and rows for the
 * audience. The bell calls Show.Ring, which starts one routine: it has each performer draw, runs
 * his act against his target, has him put his arm away, and at last asks everybody nearby to
 * greet. ActOf picks the act that suits an arm, and Ready draws or stows it. A greeting performer
 * sets off Flowers, which all four share and which answers only the first of several calls close
 * together.
 */
namespace HollowHunt;

/// <summary>Four who show what they hit, each with something else. Whoever rings begins it, and whoever steps onto their stage gets a bow.</summary>
sealed class TrickShooters : Exhibit
{
    public static readonly SceneRecipe Recipe = new("Trick shooters", static () => Yard.Build(new TrickShooters(), new Guide()));

    const float Apart = 2.6f, Stands = 5, Far = 11;

    static readonly Material boards = new() { Surface = SurfaceKind.Planks, Color = new(.42f, .2f, .15f), Wear = .3f },
        curtain = new() { Surface = SurfaceKind.Cloth, Color = new(.45f, .05f, .06f) };

    public override string Name => "Trick shooters";
    public override string Hint => "Ring, and stay behind the rope";

    public override Corner Corner => new(13, 16, static at =>
    {
        at.Block(boards, new(0, .1f, Stands), new(11.4f, .2f, 2.4f), Ground.Wood);
        foreach (int side in (int[])[-1, 1])
        {
            at.Tube(Stuffs.Oak, new(side * 5.9f, 0, Stands + 1), new(side * 5.9f, 3.4f, Stands + 1), .08f, sides: 8)
                .Solid(new(side * 5.9f, 1.7f, Stands + 1), new(.16f, 3.4f, .16f), Ground.Wood);
            at.Box(curtain, new(side * 5.3f, 1.8f, Stands + 1), new(1.1f, 3.1f, .08f));
            at.At(side * 6, 0, 3).Lantern(Lamps.Warm, 6, 9);
        }
        at.Box(curtain, new(0, 3.25f, Stands + 1), new(11.8f, .5f, .1f));
        at.Rod(curtain, new(-5.6f, .9f, 3.2f), new(5.6f, .9f, 3.2f), .04f);

        Stand(at.At(4, 0, 2.3f));
        Show show = new();
        Flowers flowers = new();
        at.At(0, 3.3f, Stands).Put(new("Flowers") { flowers });
        // The order here is both the order of the acts and the order of places from left to right.
        // A new name also needs a case in ActOf, or it is treated as a firearm.
        string[] arms = [BowMind.Bow, Firearms.Pistol.Thing.Name, Fighter.Sparks, WaveMind.Shock];
        for (int i = 0; i < arms.Length; i++)
        {
            // Centres the row whatever its length: four arms give -3.9, -1.3, 1.3 and 3.9.
            float x = (i - (arms.Length - 1) / 2f) * Apart;
            // The shock gets its target 2.6 m in front of him, the others theirs 6 m away.
            var target = ShootingRange.Target(at.At(x, 0, arms[i] == WaveMind.Shock ? Stands + 2.6f : Far));
            var (whole, who) = Fighter.Make(arms[i], isFriend: true, new(x, .22f, Stands), 0, Skill.Steady);
            Yard.Revive(who);
            at.Put(whole);
            var act = ActOf(arms[i], who);
            (act.useUpdateSystemCoroutine, act.useEventOnEndAction) = (true, true);
            who.Add(act);
            // flowers fall as soon as they bow, and not when they are asked to
            who.Add(new remoteAnimatorEventTriggerSystem { eventInfoList = [new() { Name = Actions.Greet, eventToActive = { flowers.Fall } }] });
            who.Get<playerComponentsManager>().Introduce(who);
            show.acts.Add((act, target));
        }
        // Apart * 1.5 is 3.9, the place of the fourth performer. The crates stand between him and
        // his near target, so they have to move if the order or number of arms changes.
        for (int i = 0; i < 3; i++) at.Loose(Stuffs.Crate, new(Apart * 1.5f + (i - 1) * .45f, .2f, Stands + 1.7f), new(.38f), 3);
        // after the last shot everybody nearby greets, and the audience may join them
        activateActionOnCharactersOnScene all = new()
        {
            characterActionInfoList = [new() { Name = Actions.Greet, activateAction = true, useMaxDistance = true, maxDistance = 16, ignoreCharacters = true,
                tagsToIgnore = ["Player"] }]
        };
        show.all = all;
        // The bell's sound comes from here, since Show.Ring plays it at its own Transform.
        at.At(0, 1, Stands).Put(new("Show") { show, all });
        var bell = at.At(0, 0, 1.6f);
        bell.Tube(Stuffs.Oak, default, new(0, 1.3f, 0), .05f, sides: 8).Ball(Stuffs.Steel, new(0, 1.36f, 0), new(.22f, .18f, .22f), 10).Prepare(Bell);
        bell.Device("Bell", "Ring", null, null, show.Ring);

        BowTo(at.At(0, .2f, Stands));
    });

    /// <summary>Rows for the audience. They are higher than any step, and one walks up all the same.</summary>
    static void Stand(Site at)
    {
        const float wide = 3, deep = .7f, step = .4f;
        // a mat comes first: whoever stands on it lifts his feet
        for (int row = -1; row < 3; row++)
        {
            // Row -1 would have no height, so it becomes a mat .02 thick; the others are .4, .8
            // and 1.2 high. Each box is centred at half its height and so stands on the ground.
            // The limit of .44 lies just above one step of .4.
            float high = MathF.Max(.02f, step * (row + 1));
            Vector3 middle = new(0, high / 2, -row * deep);
            at.Box(boards, middle, new(wide, high, deep));
            at.Put(new("Row")
            {
                Position = middle, Parts = [new BoxCollider { Size = new(wide, high, deep) }, new footStepSurfaceSystem { surfaceName = nameof(Ground.Wood) },
                    new stairAdherenceSystem { stairsMaxValue = step + .04f }]
            });
        }
    }

    static simpleAIAction ActOf(string arm, SceneObject who)
    {
        // Performers must come here complete, because the acts take their systems from them. Bow
        // and pistol end after a number of shots, the sparks after a duration, and the shock is an
        // ability called by name. Whatever is not listed falls to the last case, as the pistol
        // does.
        var (hub, mind) = (who.Get<playerComponentsManager>(), who.Get<findObjectivesSystem>());
        return arm switch
        {
            BowMind.Bow => new shootBowSimpleAIAction
            {
                mainFindObjectivesSystem = mind, mainBowSystem = who.GetBelow<bowSystem>(), useAmountOfProjectilesToShoot = true,
                amountOfProjectilesToShoot = 2, useFireRate = true, fireRate = 1.3f
            },
            Fighter.Sparks => new shootPowerSimpleAIAction
            {
                mainFindObjectivesSystem = mind, mainOtherPowers = hub.mainOtherPowers, shootPowerDuration = 1.6f
            },
            WaveMind.Shock => new useCustomAbilitySimpleAIAction
            {
                mainFindObjectivesSystem = mind, mainAIAbilitiesSystemBrain = who.Get<AIAbilitiesSystemBrain>(), mainAINavmesh = who.Get<AINavMesh>(),
                currentAbilityName = WaveMind.Shock, minWaitTimeToFinishAbility = 2, setMoveNavMeshPaused = true
            },
            _ => new shootFireWeaponSimpleAIAction
            {
                mainFindObjectivesSystem = mind, mainPlayerWeaponsManager = hub.mainPlayerWeaponsManager, useAmountOfProjectilesToShoot = true,
                amountOfProjectilesToShoot = 3
            },
        };
    }

    /// <summary>Has what he shows in his hands, or puts it away.</summary>
    static void Ready(SceneObject who, bool state)
    {
        var hub = who.Get<playerComponentsManager>();
        // TakeOrPutAway is not told which of the two is wanted, so it is called only when the bow
        // is not yet in the wished state. A performer without a bow, powers or guns passes over
        // that line.
        if (who.GetBelow<BowBearer>() is { } bow && bow.archer.bowActive != state) bow.TakeOrPutAway();
        if (hub.mainOtherPowers is { } sparks) sparks.setPowersModeState(state);
        if (hub.mainPlayerWeaponsManager is { } guns && guns.isUsingWeapons() != state) who.Get<findObjectivesSystem>().setDrawOrHolsterWeaponState(state);
    }

    /// <summary>Whoever comes onto the boards among them takes a bow, too.</summary>
    static void BowTo(Site at)
    {
        customActionSystemTrigger bows = new() { activateActionOnEnter = true, actionToActivateName = Actions.Greet };
        // The box reaches .8 to either side of the middle, and the inner performers stand at 1.3,
        // so it fills the space between them without touching their places.
        at.Put(new("Boards") { new BoxCollider { IsTrigger = true, Center = new(0, 1, 0), Size = new(1.6f, 2, 1.6f) }, bows, new Stepped { bows = bows } });
    }

    internal static readonly Sound Bell = new("bell of a show", () => Wave.Tone(1.6f, 1318).Struck(.8f).With(Wave.Tone(1.6f, 2637).Struck(.4f), .4f)
        .With(Wave.Tone(1.6f, 3360).Struck(.2f), .25f).Loud(-20).Samples);

    /// <summary>Tells who has come.</summary>
    sealed class Stepped : Behaviour
    {
        public customActionSystemTrigger bows;

        protected override void OnTriggerEnter(Collider other)
        {
            // Performers and loose things may enter the box as well; only the player is handed on.
            if (other.SceneObject.Tag == "Player") bows.setPlayerOnEnter(other.SceneObject);
        }
    }

    /// <summary>One after the other, and all of them in the end.</summary>
    sealed class Show : Behaviour
    {
        /// <summary>Seconds until it is in his hands, those that an act may take, and those before the next.</summary>
        const float Draws = 1.3f, Longest = 7, Between = .8f;

        public List<(simpleAIAction Does, SceneObject Target)> acts = [];
        public activateActionOnCharactersOnScene all;

        Routine goesOn;

        public void Ring()
        {
            Sounds.PlayAt(Bell, Transform.Position, nearDistance: 3, farDistance: 40);
            // Every ring is heard, but while a show runs it starts no second one. The pattern also
            // holds when goesOn is still null, before the first ring.
            if (goesOn is not { IsRunning: true }) StartRoutine(ref goesOn, Steps());
        }

        IEnumerator<Wait> Steps()
        {
            yield return Wait.Seconds(1);
            foreach (var (does, target) in acts)
            {
                // He may have been removed or killed since the last show. The null check is
                // repeated after each wait, because he can vanish during it, and the show then
                // goes on with the next one.
                if (does == null || does.Get<health>().dead) continue;

                Ready(does.SceneObject, true);
                yield return Wait.Seconds(Draws);
                if (does == null) continue;

                does.startAIAction();
                does.setCustomTarget(target.Transform);
                // An act that does not end by itself is cut off after 7 seconds. One performer
                // thus takes at most about 9.1 seconds with drawing and pause, so a show always
                // comes to its end.
                for (float since = Time.Now; does != null && does.actionActive && Time.Now < since + Longest;) yield return Wait.Frame;
                if (does == null) continue;

                // Called whether the act has finished or run out of time, so that it is over
                // before he puts his arm away.
                does.endAIAction();
                Ready(does.SceneObject, false);
                yield return Wait.Seconds(Between);
            }
            all.activateActionOnCharacters(Actions.Greet);
        }
    }
}

/// <summary>Petals that come down on the stage, once for all who bow together.</summary>
public class Flowers : Behaviour
{
    const float Again = 4, Falls = 1.2f, Half = 5;

    static readonly Spray petals = new("Petals", static () => new()
    {
        Material = new(Shader.LitTransparent) { Texture = Paintings.Chips }, Frames = Paintings.Variants, Most = 260, Life = 4.2f, Speed = .3f, Angle = 60,
        Drag = 2.2f, Size = .11f, EndSize = .11f, Gravity = .12f, Whirl = .5f, Spread = .4f, Color = new(.85f, .12f, .16f), EndColor = new(.7f, .08f, .1f, 0),
    });

    /// <summary>
    /// Lets the first call through even at time zero, since minus infinity plus 4 is still in the
    /// past.
    /// </summary>
    float last = float.NegativeInfinity;

    public void Fall()
    {
        // When four bow at once, the first call sets last and the other three return here. As
        // Again is longer than Falls, last cannot change while petals are still falling, so Come
        // can measure from it and no two falls overlap.
        if (Time.Now < last + Again) return;

        last = Time.Now;
        StartRoutine(Come());

        IEnumerator<Wait> Come()
        {
            while (Time.Now < last + Falls)
            {
                // Four petals go out each frame, so their number follows the frame rate: 60 frames
                // a second make about 72 throws.
                petals.Throw(4, Transform.ToWorldPoint(new(Chance.Range(-Half, Half), 0, Chance.Range(-1f, 1f))), Quaternion.Euler(90, 0, 0));
                yield return Wait.Frame;
            }
        }
    }
}
