/// <summary>
/// Drives a monster that follows its target through a navigation agent and switches between walking
/// and attacking. Each frame the current state is updated first, then the agent gets the target's
/// position. Touching a player starts the attack and kills that player; the attack state counts its
/// own time and switches back to walking.
/// </summary>
public enum MonsterStateType { Walk, Attack }

/// <summary>Walks after its target and attacks whom it touches.</summary>
public class Monster : Behaviour
{
    public string ANIM_WALK = "", ANIM_ATTACK = "";
    public MonsterId id;
    public Transform target;
    public NavAgent agent;
    public VirtualCamera virtualCamera;

    [RunTime] public Animator anim;
    [RunTime] public float monsterSpeed;
    [RunTime] public MonsterStateType currentState;

    /// <summary>
    /// Each monster has its own state objects, because the attack keeps its timer in one; shared,
    /// several monsters would advance the same timer.
    /// </summary>
    readonly Dictionary<MonsterStateType, MonsterState> dicState = new()
    {
        [MonsterStateType.Walk] = new MonsterStateWalk(),
        [MonsterStateType.Attack] = new MonsterStateAttack(),
    };

    protected override void OnCreate()
    {
        virtualCamera.Priority = -1000;
        // Must be read before the first ChangeState, since entering Walk writes this value back to
        // the agent.
        monsterSpeed = agent.Speed;
        anim = GetBelow<Animator>();
        ChangeState(MonsterStateType.Walk);
    }

    protected override void OnFrame()
    {
        dicState[currentState].UpdateState(this);
        // Goes on during an attack as well; only the speed of 0 holds the monster in place then.
        if (target != null) agent.Destination = target.Position;
    }

    protected override void OnTriggerEnter(Collider other)
    {
        // Whoever touches it during an attack is ignored.
        if (currentState == MonsterStateType.Attack || other.Get<PlayerBase>() is not { } prey) return;

        ChangeState(MonsterStateType.Attack);
        prey.Die(this);
    }

    public void ChangeState(MonsterStateType state)
    {
        currentState = state;
        dicState[state].EnterState(this);
    }
}

public abstract class MonsterState
{
    public abstract void EnterState(Monster monster);
    public abstract void UpdateState(Monster monster);
}

public class MonsterStateWalk : MonsterState
{
    public override void EnterState(Monster monster)
    {
        monster.agent.Speed = monster.monsterSpeed;
        if (monster.ANIM_WALK != "") monster.anim?.Play(monster.ANIM_WALK);
    }

    public override void UpdateState(Monster monster) { }
}

public class MonsterStateAttack : MonsterState
{
    const float Length = 5;

    float attackTime;

    public override void EnterState(Monster monster)
    {
        // The same object serves every attack, so without this the second one would end on its
        // first update.
        attackTime = 0;
        monster.agent.Speed = 0;
        if (monster.ANIM_ATTACK != "") monster.anim?.Play(monster.ANIM_ATTACK);
    }

    public override void UpdateState(Monster monster)
    {
        attackTime += Time.FrameTime;
        // Exactly 5 seconds isn't enough: with frames of 0.25 seconds the 21st update ends the
        // attack.
        if (attackTime > Length) monster.ChangeState(MonsterStateType.Walk);
    }
}
