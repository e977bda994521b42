namespace HollowHunt;

/// <summary>A bell that wakes somebody who looks for whoever has rung it. Lockers help, a log thrown far away, and a shove.</summary>
sealed class HideAndSeek : Exhibit
{
    public static readonly SceneRecipe Recipe = new("Hide and seek", () => Yard.Game(new HideAndSeek(), new Carrying()));

    /// <summary>Metres to which it hears whoever runs, and what is thrown.</summary>
    const float Listens = 10;

    static readonly Material brass = new() { Surface = SurfaceKind.Metal, Color = new(.8f, .6f, .25f), Metal = .8f, Shine = .6f };

    public override string Name => "Hide and seek";
    public override string Hint => "Ring the bell and hide";

    public override Corner Corner => new(12, 14, at =>
    {
        var (seeker, character) = AiTemplate.Make(MrLong.Creature);
        LifeBar.Show(character, MrLong.Creature.Title);
        Thoughts.Show(character);
        Yard.Revive(character);
        Yard.Reward(character);
        var temper = MrLong.Creature.Temper;
        Seeker game = new() { view = ViewCone.Give(character, temper.SureSight, temper.View, 0), heard = NoiseRings.Make() };
        character.Add(game);
        at.Put(GameWords.Make(out game.told));
        at.Put(new("Noises") { game.heard });
        character.Get<Animator>().Machine = MrLong.Creature.AllStates;
        FistMind.Give(character, Skill.Clumsy);
        character.Get<findObjectivesSystem>().maxHearDistance = Listens;
        character.Transform.LocalPosition = new(0, 0, 10);
        character.Transform.LocalAngles = new(0, 180, 0);
        at.Put(seeker);

        // hedges to lose it behind
        foreach (var place in (Vector3[])[new(-3.6f, 0, 5.5f), new(3.6f, 0, 6.5f)])
            at.Block(Leaves, place + new Vector3(0, .95f, 0), new(3, 1.9f, .7f), Ground.Grass);

        foreach (int side in (int[])[-1, 1]) at.At(side * 4, 0, 3).TallGrass(3, 2.6f);
        Shed(at.At(-4.2f, 0, 10.5f));

        // to throw: it goes to look where something falls
        Vector3 log = new(.2f, .2f, .34f);
        for (int i = 0; i < 3; i++) at.Loose(Stuffs.Oak, new(1.6f + i * .32f, log.Y / 2, 2.2f), log, 2).TakesBothHands(log, Crate.Thing.Sounds.Hit);

        var post = at.At(0, 0, 2.6f);
        post.Tube(Stuffs.Oak, new(.9f, 0, 0), new(.9f, 2.9f, 0), .08f, sides: 8).Tube(Stuffs.Oak, new(1.1f, 2.8f, 0), new(-.2f, 2.8f, 0), .06f, sides: 6)
            .Rod(Stuffs.Oak, new(.9f, 2.3f, 0), new(.4f, 2.8f, 0), .05f);
        post.Tube(brass, new(0, 2.3f, 0), new(0, 2.7f, 0), .24f, .08f, 16).Ball(brass, new(0, 2.28f, 0), new(.09f), 8)
            .Rod(Stuffs.Paper, new(0, 1.45f, 0), new(0, 2.3f, 0), .018f).Ball(Stuffs.RedRust, new(0, 1.44f, 0), new(.07f, .1f, .07f), 8);
        post.Solid(new(.9f, 1.4f, 0), new(.16f, 2.8f, .16f), Ground.Wood);
        deviceStringAction prompt = Usable.Prompt("Bell", "Ring", "Ring");
        game.bell = new BoxCollider { IsTrigger = true, Size = new(1.2f, 1.6f, 1.2f) };
        post.Prepare(Ringing).Put(new("Bell")
        {
            Tag = Usable.Tag, Layer = GameLayers.Usable, Position = new(0, Usable.High, 0),
            Parts = [game.bell,
                new electronicDevice { useOnlyForTrigger = true, functionToUseDevice = { game.Begin } }, prompt,
                new SoundSource { NearDistance = 4, FarDistance = 60 }],
        });
    });

    /// <summary>Degrees to which the shed's door stands open, and goes.</summary>
    const float Ajar = 70, Widest = 115;

    /// <summary>How much farther it goes than the hand.</summary>
    const float Draws = 2.5f;

    /// <summary>Its door hangs loose: whoever takes hold of it draws it to, and isn't seen any more.</summary>
    static void Shed(Site at)
    {
        const float half = .8f, high = 2.1f, thick = .08f;
        foreach (int side in (int[])[-1, 1]) at.Block(boards, new(side * half, high / 2, 0), new(thick, high, half * 2), Ground.Wood);
        at.Block(boards, new(0, high / 2, half), new(half * 2 + thick, high, thick), Ground.Wood)
            .Block(Stuffs.Oak, new(0, high + .04f, -.05f), new(half * 2 + .3f, .08f, half * 2 + .4f), Ground.Wood);
        const float wide = half * 2 - thick - .03f, tall = high - .08f;
        Site shape = new();
        shape.Box(boards, new(wide / 2, tall / 2, 0), new(wide, tall, .04f));
        foreach (float y in (float[])[.3f, tall - .3f]) shape.Box(Stuffs.Oak, new(wide / 2, y, .035f), new(wide - .06f, .12f, .03f));
        foreach (int side in (int[])[-1, 1]) shape.Ball(Stuffs.Iron, new(wide - .12f, 1.02f, side * .06f), new(.07f), 8);
        SceneObject leaf = new("Shed door")
        {
            Angles = new(0, Ajar, 0), Parts =
            [
                new Body { Mass = 14, Smooth = true, Drag = .4f, AngularDrag = 4 },
                new BoxCollider { Center = new(wide / 2, tall / 2, 0), Size = new(wide, tall, .04f) }, new ConfigurableJoint
                {
                    Axis = Vector3.UnitY * Draws, SecondAxis = Vector3.UnitX,
                    MoveX = Freedom.Locked, MoveY = Freedom.Locked, MoveZ = Freedom.Locked,
                    TurnX = Freedom.Limited, LowTurnX = -Ajar, HighTurnX = Widest - Ajar, TurnY = Freedom.Locked, TurnZ = Freedom.Locked,
                },
                new movableDoor { rotationSpeed = 40, limitXAxis = new(Widest, 360) }, ImpactSurfaces.Of(Stuffing.Wood, moves: true), .. shape.Finish(),
            ],
        };
        // its angle counts from the frame
        at.At(thick / 2 + .01f - half, .04f, -half).Put(new("Shed's frame") { leaf });
        leaf.CanBeTaken(Crate.Thing.Sounds.Hit);
    }

    static readonly Material boards = new() { Surface = SurfaceKind.Planks, Color = new(.36f, .27f, .19f), Wear = .7f };

    static readonly Material Leaves = new() { Surface = SurfaceKind.Hedge, Color = new(.24f, .36f, .15f) };

    internal static readonly Sound Ringing = new("yard bell",
        () => Wave.Tone(2.4f, t => 742).With(Wave.Tone(2.4f, t => 1488), .5f).With(Wave.Tone(2.4f, t => 2231), .25f).Struck(1.6f).Loud(-17).Samples);
}

/// <summary>Is peaceful until somebody rings; then it hunts him for a while and goes home again.</summary>
public class Seeker : Behaviour
{
    /// <summary>Seconds: a start for the one who rings, and how long it looks for him.</summary>
    const float Counts = 5, Seeks = 60;

    /// <summary>Metres from its place to where one may hide, and from who hides to where it looks for him.</summary>
    const float Plays = 30, Near = 5;

    /// <summary>Seconds for which it looks in one place.</summary>
    const float Looks = 4;

    static readonly Color looks = new(1, .6f, .15f, .16f), found = new(1, .08f, .04f, .24f);

    /// <summary>What it sees, and how far he is heard who hides; shown while they play.</summary>
    public fieldOfViewMeshSystem view;
    public noiseMeshSystem heard;

    /// <summary>How long it still goes on, and how it ended.</summary>
    public GameWords told;

    /// <summary>Where it can be rung from: nobody does so while it hunts.</summary>
    public Collider bell;

    Transform home, place;
    Routine seeking;

    protected override void OnStart()
    {
        (home, place) = (new SceneObject("Home").Transform, new SceneObject("Looked at").Transform);
        home.SetPose(Transform.Position, Transform.Rotation);
        Scenes.Current.Add(home.SceneObject);
        Scenes.Current.Add(place.SceneObject);
        var mind = Get<findObjectivesSystem>();
        mind.returnToPositionWhenNoiseChecked = true;
        mind.positionToReturnAfterNoiseChecked = home;
        mind.adjustPlayerRotationAfterNoiseChecked = true;
        Show(false);
    }

    void Show(bool state) => view.SceneObject.Active = heard.noiseMeshesEnabled = state;

    /// <remarks>It rests itself while whoever plays is far away, and the game must end then, too.</remarks>
    public void Begin() => told.StartRoutine(ref seeking, Steps());

    IEnumerator<Wait> Steps()
    {
        var side = Get<characterFactionManager>();
        var legs = Get<AINavMesh>();
        var mind = Get<findObjectivesSystem>();
        bell.Enabled = false;
        Sounds.Play(HideAndSeek.Ringing, .8f, group: SoundGroup.Effects);
        for (int left = (int)Counts; left > 0; left--)
        {
            told.Say($"Hide! It comes in {left} s", 1.2f);
            yield return Wait.Seconds(1);
        }

        var prey = Qorvel_Utils.findMainPlayerTransformOnScene();
        side.changeFactionRelation(Factions.Survivors, factionSystem.relationType.enemy);
        mind.resetAITargets();
        Show(true);

        // whoever is found or goes away has played enough
        for (float until = Time.Now + Seeks,
            next = 0; Time.Now < until && prey.Get<health>() is { dead: false } && Vector3.Distance(prey.Position, home.Position) < Plays;)
        {
            yield return Wait.Frame;
            told.Say($"It looks for you for another {MathF.Ceiling(until - Time.Now)} s", .3f);
            view.setMaterialColor(mind.isOnSpotted() ? found : looks);
            if (mind.isOnSpotted() || mind.checkingNoiseActive || Time.Now < next) continue;

            next = Time.Now + Looks;
            var aside = Chance.InCircle * Near;
            place.Position = prey.Position + new Vector3(aside.X, 0, aside.Y);
            GoTo(place);
        }
        Show(false);
        bell.Enabled = true;
        bool isFound = prey.Get<health>() is not { dead: false }, isAway = Vector3.Distance(prey.Position, home.Position) >= Plays;
        told.Say(isFound ? "It has found you." : isAway ? "You have run too far. It goes home." : "It gives up. You have won.", isFound ? 8 : 5);
        if (!isFound && !isAway) Sounds.Play(Signals.Revived, .8f, group: SoundGroup.Effects);
        side.changeFactionRelation(Factions.Survivors, factionSystem.relationType.neutral);
        mind.resetAITargets();
        GoTo(home);

        void GoTo(Transform where)
        {
            legs.setTarget(where);
            legs.setTargetType(false, true);
        }
    }
}
