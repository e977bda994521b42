namespace HollowHunt;

/// <summary>Samples to look at, switches to throw, and a machine for large apples.</summary>
static class LaboratoryCorner
{
    static readonly Material tile = new() { Surface = SurfaceKind.Concrete, Color = new(.74f, .78f, .78f), Size = .8f },
        star = new() { Surface = SurfaceKind.Rust, Color = new(.16f, .13f, .14f), Size = .3f },
        water = new(Shader.LitTransparent) { Color = new(.3f, .5f, .5f, .5f) },
        earth = new() { Surface = SurfaceKind.Earth, Color = new(.5f, .4f, .28f) },
        wax = new() { Surface = SurfaceKind.Planks, Color = new(.72f, .52f, .24f), Size = .12f, Wear = .3f };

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
        ];
        for (int i = 0; i < switches.Length; i++)
        {
            var (name, action, kind, color) = switches[i];
            var desk = at.At((i - 2) * 2.3f, 0, 10.4f);
            desk.Block(Stuffs.Steel, new(0, .5f, .1f), new(.9f, 1, .5f), Ground.Metal).Box(Stuffs.Dark, new(0, 1.02f, .05f), new(.7f, .05f, .34f))
                .Ball(Stuffs.Glow(color), new(0, 1.07f, .03f), new(.13f, .1f, .13f), 10);
            Experiment experiment = new() { kind = kind };
            desk.Put(new(name) { experiment });
            desk.Device(name, action, null, experiment.SetSubject, experiment.Run);
        }
        Apples(at.At(5.4f, 0, 5));
        Nest(at.At(-7, 0, 7.5f).Turned(-90));

        // what the wasp takes for monsters
        at.At(0, 0, 23).Turned(pitch: -38).Block(earth, new(0, -.5f, 1.2f), new(13, 1, 3), Ground.Grass);
        for (int i = 0; i < 4; i++)
        {
            var monster = ShootingRange.Target(at.At((i - 1.5f) * 3.2f, 0, 18 + i % 2 * 3));
            monster.Layer = GameLayers.Hunters;
            monster.Add(new characterFactionManager { factionName = Factions.Monsters });
        }
    }

    /// <summary>Who doesn't know the key finds the wasp here.</summary>
    static void Nest(Site at)
    {
        at.Tube(Stuffs.Steel, default, new(0, 1.05f, 0), .05f, sides: 8).Tube(Stuffs.Steel, default, new(0, .04f, 0), .26f, sides: 16)
            .Solid(new(0, .55f, 0), new(.2f, 1.1f, .2f), Ground.Metal);
        // a hive, and the way in
        at.Ball(wax, new(0, 1.14f, 0), new(.5f, .24f, .5f), 14).Ball(wax, new(0, 1.27f, 0), new(.4f, .2f, .4f), 14)
            .Ball(wax, new(0, 1.38f, 0), new(.26f, .18f, .26f), 12).Ball(Stuffs.Glow(new Color(1.6f, .8f, .15f)), new(0, 1.2f, -.22f), new(.1f, .1f, .04f), 10);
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
            scanElementInfo told = new() { dataObject = new() { name = name, info = says }, useEventFunction = true };
            told.eventFunction.Add(told.saveElement);
            plinth.Put(new(name) { Position = new(0, 1.2f, 0), Parts = [new BoxCollider { Size = new(.5f) }, told] });
        }
        var subject = StandIn.Make(Survivor.Creature, new(1.6f, 0, 5.6f));
        subject.Transform.LocalAngles = new(0, 180, 0);
        subject.Add(new scanElementInfo { dataObject = new() { name = "Volunteer", info = "Answered an advertisement. Hasn't asked when it is over." } });
        at.Put(subject);
    }

    static void Apples(Site at)
    {
        at.Tube(Stuffs.Steel, default, new(0, .12f, 0), .9f, .8f, 24).Solid(new(0, .06f, 0), new(1.5f, .12f, 1.5f), Ground.Metal);
        SceneObject place = new("Place") { Position = new(0, .9f, 0) }, apple = Apple.Thing.MakeLoose();
        apple.Get<Body>().Mass = 30;
        spawnObject grows = new()
        {
            objectToSpawn = apple, spawnPosition = place.Transform, setObjectScale = true, newObjectScale = new(12), storeSpawnedObjects = true
        };
        dissolveObject ends = new()
        {
            dissolveSpeed = .6f, timeToDestroyObject = 1.7f, dissolveColor = new(1.6f, .7f, .15f), dissolveColorAlpha = 1
        };
        Orchard orchard = new() { grows = grows, ends = ends };
        at.Put(new("Apples") { grows, ends, orchard, place });
        var desk = at.At(0, 0, -1.5f);
        desk.Block(Stuffs.Steel, new(0, .5f, 0), new(.5f, 1, .3f), Ground.Metal)
            .Ball(Stuffs.Glow(new Color(.3f, 1, .3f)), new(0, 1.03f, 0), new(.12f, .08f, .12f), 8);
        desk.Device("Apple", "Grow it, or be rid of it", null, null, orchard.GrowOrEnd);
    }
}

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

    SceneObject apple;
    bool isEnding;

    public void GrowOrEnd()
    {
        if (apple is not { IsDestroyed: false })
        {
            grows.activateSpawnObject();
            (apple, isEnding) = (grows.lastObjectSpawned, false);
        }
        else if (!isEnding)
        {
            isEnding = true;
            ends.currentFadeValue = 0;
            ends.activateDissolve(apple);
        }
    }
}

/// <summary>Something odd that happens to whoever throws the switch; most of it lasts until he throws it again.</summary>
public class Experiment : Behaviour
{
    public enum Kind { Images, Film, Shaken, Lent, Hat }

    /// <summary>Seconds for which one gets along without an arm.</summary>
    const float Lent = 6;

    public Kind kind;

    SceneObject who;
    Routine comesBack;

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
            case Kind.Lent:
                who.Get<hideBodyPartOnCharacterSystem>()?.hideBodyPart(who.Get<Animator>().GetBone(Bone.LeftUpperArm));
                StartRoutine(ref comesBack, GiveBack(who));
                break;
            case Kind.Hat:
                var things = who.Get<nonEssentialCharacterElementsManager>();
                things?.enableOrDisableObjectByName(!things.objectToSelectInfoList[0].objectToSelect.Active, Hat.Name);
                break;
        }
    }

    static IEnumerator<Wait> GiveBack(SceneObject lender)
    {
        yield return Wait.Seconds(Lent);
        lender.Get<hideBodyPartOnCharacterSystem>()?.resetHiddenBodyPartsList();
    }
}
