/// <summary>Lets the monsters wander first, and after a while makes the player their prey.</summary>
public class factionSystemCustom : Behaviour
{
    [RunTime] public factionSystem factionSystem;
    public string ownFactionName = "Enemy Soldiers";

    public bool useTimeToChangeFactionRelation;
    public float timeFirstDelay = 10, timeToChangeRepeatRelation = 10;
    public string otherFactionName = "";
    public factionSystem.relationType fromRelation = factionSystem.relationType.friend, toRelation = factionSystem.relationType.friend;
    [RunTime] public bool isChanging;
    public bool useTargetPlayer;
    public bool resetFactionRelationOnPlayerDeath = true;

    [RunTime] public Transform targetPlayer;
    [RunTime] public bool isTargetPlayerActive;

    public bool useDelayTargetPlayer;
    /// <summary>Seconds of the game: nobody is hunted for having paused.</summary>
    public float delayTargetPlayer = 30;
    public string otherFactionNamePlayer = "Player";
    public factionSystem.relationType currentRelation = factionSystem.relationType.friend, targetRelation = factionSystem.relationType.friend;

    /// <summary>The seconds until the hunt are counted, or it is on.</summary>
    public bool HasBegun => hunt is not null || isTargetPlayerActive;

    /// <summary>Infinite while none is to come.</summary>
    public float SecondsUntilHunt => hunt is null || isTargetPlayerActive ? float.PositiveInfinity : huntBegins - Time.Now;

    Tween hunt;
    float huntBegins;
    Routine periodicSwitch;
    bool listensToDeath;

    static List<playerController> Monsters => SpawnManager.Instance?.monstersSpawned ?? [];

    public void StartGame()
    {
        factionSystem = Get<factionSystem>();
        targetPlayer = Qorvel_Utils.findMainPlayerTransformOnScene();
        if (useTimeToChangeFactionRelation) StartRoutine(ref periodicSwitch, SwitchAgainAndAgain());
        if (useDelayTargetPlayer) DelayTargetPlayer();
        if (!resetFactionRelationOnPlayerDeath || listensToDeath || targetPlayer?.Get<health>() is not { } life) return;

        listensToDeath = true;
        life.deadFuncionCall.AddListener(ResetFactionRelation);
    }

    public void DelayTargetPlayer() => DelayTargetPlayer(delayTargetPlayer);

    /// <summary>The hunt begins after so many seconds; one that was to begin before is off.</summary>
    public void DelayTargetPlayer(float seconds)
    {
        SetRelation(otherFactionNamePlayer, currentRelation);
        ForgetEnemies();
        hunt?.Stop();
        huntBegins = Time.Now + seconds;
        hunt = Tween.After(this, seconds, () =>
        {
            SetRelation(otherFactionNamePlayer, targetRelation);
            if (IsEnemy(otherFactionNamePlayer)) TargetPlayer();
        });
    }

    public void TargetPlayer()
    {
        ForgetEnemies();
        foreach (var monster in Monsters)
        {
            var hub = monster.Get<playerComponentsManager>();
            hub?.mainAIPatrolSystem?.pausePatrolStateOnAI();
            monster.SceneObject.GetBelow<AINavMesh>()?.setTarget(targetPlayer);
        }
        isTargetPlayerActive = true;
    }

    public void StopTargetPlayer()
    {
        foreach (var monster in Monsters) monster.Get<playerComponentsManager>()?.mainAIPatrolSystem?.resumePatrolStateOnAI();
        isTargetPlayerActive = false;
    }

    public void ChangeFactionRelation()
    {
        SetRelation(otherFactionName, isChanging ? fromRelation : toRelation);
        if (useTargetPlayer && !isChanging) StopTargetPlayer();
        else if (useTargetPlayer && IsEnemy(otherFactionNamePlayer)) TargetPlayer();
        isChanging = !isChanging;
    }

    public void ResetFactionRelation()
    {
        SetRelation(otherFactionName, fromRelation);
        ForgetEnemies();
        if (useTargetPlayer) StopTargetPlayer();
        if (useDelayTargetPlayer) DelayTargetPlayer();
    }

    IEnumerator<Wait> SwitchAgainAndAgain()
    {
        yield return Wait.Seconds(timeFirstDelay);
        while (true)
        {
            ChangeFactionRelation();
            yield return Wait.Seconds(timeToChangeRepeatRelation);
        }
    }

    void SetRelation(string faction, factionSystem.relationType relation)
    {
        if (OwnIndex is var own and >= 0 && factionSystem.getFactionIndex(faction) >= 0) factionSystem.changeFactionRelation(own, faction, relation);
    }

    bool IsEnemy(string faction) => OwnIndex is var own and >= 0 && factionSystem.isCharacterEnemy(own, faction);

    int OwnIndex => factionSystem is null ? -1 : factionSystem.getFactionIndex(ownFactionName);

    static void ForgetEnemies()
    {
        foreach (var monster in Monsters) Qorvel_Utils.removeEnemiesFromNewFriendFaction(monster.Transform);
    }
}
