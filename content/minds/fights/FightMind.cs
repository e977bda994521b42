namespace HollowHunt;

/// <summary>What somebody of the AI does in a fight: one thing at a time, the first of its states for which there is a reason.</summary>
/// <remarks>Whom he fights is known to his senses, and the brains of the kit strike and shoot. They do so only in states that let them.</remarks>
public class FightMind : Behaviour
{
    /// <summary>Degrees by which he looks past whom he fights without minding.</summary>
    const float Beside = 20;

    public Skill skill;
    /// <summary>What he fights with.</summary>
    public FightHands hands;
    /// <summary>He has learnt to lay hands on somebody.</summary>
    public bool grapples;

    /// <summary>The most urgent first.</summary>
    readonly FightState[] states =
    [
        new Reels(), new StrikesBack(), new TurnsAside(), new Evades(), new CoversHimself(), new GivesRoom(), new LetsPass(), new Grapples(),
        new FetchesWeapon(), new TakesCover(), new MakesWay(), new LooksBehind(), new GoesAfterHim(), new GoesRound(), new TakesAnotherWay(),
        new WaitsForTurn(), new Strikes(), new LooksForHim(), new LooksRound(), new Rests()
    ];

    AICombatBrain[] brains;
    playerController body;
    bool guards;

    public FightState Now { get; private set; }
    public findObjectivesSystem Senses { get; private set; }
    public Reading Foe { get; private set; }
    public Answer Answer { get; private set; }

    public bool Acts => body.actionActive;
    public bool IsOnGround => body.playerOnGround;
    public bool IsFree => !hands.Strikes && !hands.IsCovered && !Acts;
    /// <summary>Nothing hits him, because he lies or gets up; not because he has stepped out of the way.</summary>
    public bool IsDown => !State<Evades>().Passes && Get<health>().BlowsPass;

    /// <summary>Fights him, or searches for him.</summary>
    public bool IsAfter(SceneObject who) => Now is LooksForHim search ? search.For == who : Senses is { onSpotted: true } && Senses.targetToAttack == who;

    public T State<T>() where T : FightState => (T)Array.Find(states, static state => state is T);

    public void Do(Clip movement) => Get<playerActionSystem>().activateCustomAction(movement.Name);

    protected override void OnStart()
    {
        Senses = Get<findObjectivesSystem>();
        Answer = Get<Answer>();
        body = Get<playerController>();
        brains = [.. SceneObject.GetAll<AICombatBrain>()];
        Foe = new(this);
        foreach (var state in states) state.BelongTo(this);
        hands.Begin();
    }

    protected override void OnFrame()
    {
        if (body.isDead)
        {
            Become(null);
            return;
        }

        hands.GoOn();
        KeepGuard();
        Foe.Watch();
        // whoever was turned by a blow looks for him again
        if (Foe.IsNear && Vector3.Angle(Transform.Forward, Foe.Way) > Beside) Get<Striding>()?.Face(Foe.Way);
        foreach (var state in states) state.Notice();
        Become(Array.Find(states, static state => state.IsDue));
        foreach (var brain in brains) brain.heldBack = !Now.LetsBrain;
        Now.GoOn();
    }

    // whoever does something out of his turn is told to by somebody else
    protected override void OnDisable()
    {
        if (brains == null) return;

        Become(null);
        foreach (var brain in brains) brain.heldBack = false;
    }

    void Become(FightState next)
    {
        if (next == Now) return;

        Now?.End();
        Now = next;
        next?.Begin();
    }

    /// <summary>His fists are up as long as there is somebody to fight, also while others strike.</summary>
    void KeepGuard()
    {
        bool fights = hands.fists.currentPlayerMode && Senses.onSpotted;
        if (fights == guards) return;

        guards = fights;
        // whoever has taken up something else stands as that wants it
        if (hands.fists.currentPlayerMode) body.setCurrentIdleIDValue(fights ? Fighting.Guard : 0);
    }

    // bound to what happens to his body

    public void BeStruck()
    {
        if (Now is null) return;

        float damage = Get<damageHitReactionSystem>().lastDamage;
        foreach (var state in states) state.BeStruck(damage);
    }

    /// <summary>Somebody has got away.</summary>
    public void Lose(SceneObject lost)
    {
        if (Now is not null) State<LooksForHim>().Lose(lost);
    }

    public void CatchBlow() => State<CoversHimself>().Catch();

    /// <summary>His first blow is on its way.</summary>
    public void Draw()
    {
        if (Now is not null) State<Strikes>().Draw();
    }

    /// <summary>Strikes back at once.</summary>
    public void Counter()
    {
        if (Now is not null) State<StrikesBack>().Ask();
    }
}
