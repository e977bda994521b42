namespace HollowHunt;

/// <summary>
/// Where somebody of the AI stands who shoots: behind something while he loads or bleeds, on another side than those whose turn it is,
/// and where he sees whoever hides from him.
/// </summary>
public class Footwork : Behaviour
{
    /// <summary>Metres to a place behind something, as high as what has to be hidden there; and seconds for which he stays, at the least.</summary>
    const float Near = 1.5f, Far = 6.5f, High = 1.05f, Stays = 1.6f;
    /// <summary>The share of his life below which he hides when he is hit, and seconds until he does so again.</summary>
    const float Weak = .5f, Again = 7;
    /// <summary>Degrees by which he goes round his prey, and seconds from one time to the next.</summary>
    static readonly Vector2 round = new(30, 65), rests = new(3.5f, 6);

    /// <summary>Seconds for which he waits for somebody to come out, and metres from which he looks behind things.</summary>
    static readonly Vector2 waits = new(1.8f, 3.6f), looksFrom = new(4.5f, 7.5f);

    /// <summary>Metres from which on he lets a car go.</summary>
    const float TooFar = 45;

    public findObjectivesSystem mind;
    public AICombatBrain brain;

    health life;
    playerWeaponsManager weapons;
    bool loads, runs, looksBehind;
    float before, hidesAgain, goesRoundAt, looksBehindAt, looksAgain;

    protected override void OnStart() => (life, weapons) = (Get<health>(), Get<playerWeaponsManager>());

    protected override void OnFrame()
    {
        bool loaded = loads, hurt = life.healthAmount < before;
        loads = weapons?.currentWeaponSystem is { reloading: true };
        before = life.healthAmount;
        if (runs && !brain.walkActive) Return();
        if (mind is not { onSpotted: true, AIPaused: false, searchingWeapon: false, Shoots: true } || mind.isActionActive()) return;
        if (mind.targetIsVehicle && Vector3.Distance(mind.targetToAttack.Transform.Position, Transform.Position) > TooFar)
        {
            mind.enemyLost(mind.targetToAttack);
            return;
        }
        if (looksBehind) StopWhenSeen();
        if (!mind.AINavMeshManager.useHalfMinDistance || brain.walkActive) looksBehindAt = 0;
        else if (looksBehindAt == 0) looksBehindAt = Time.Now + Chance.Range(waits);

        if (loads && !loaded) Hide(weapons.currentWeaponSystem.weaponSettings.reloadTimeThirdPerson);
        else if (hurt && life.healthAmount < life.maxHealthAmount * Weak && Time.Now > hidesAgain) Hide(Stays);
        else if (brain.waitToActivateAttackActive && !brain.walkActive && Time.Now > goesRoundAt) GoRound();
        else if (looksBehindAt > 0 && Time.Now > looksBehindAt) LookBehind();
    }

    void Hide(float seconds)
    {
        hidesAgain = Time.Now + Again;
        var eyes = mind.placeToShoot.Position;
        Vector3? best = null;
        float least = float.PositiveInfinity;
        for (int i = 0; i < 40; i++)
        {
            var way = Quaternion.Euler(0, i * 36, 0).Forward * Maths.Lerp(Near, Far, i / 10 / 3f);
            if (Circling.Ground(mind, Transform.Position + way) is not { } spot
                || !Physics.Line(eyes, spot + Vector3.Up * High, GameLayers.Ground, triggers: false)) continue;

            // rather behind something near than on the other side of his prey
            float cost = way.Length() + (Vector3.Distance(spot, eyes) < Near ? Far : 0);
            if (cost < least) (best, least) = (spot, cost);
        }
        if (best is not { } found || !brain.StepTo(found, seconds + Stays)) return;

        // he runs there, and doesn't look back
        (runs, looksBehind) = (true, false);
        brain.stopAim();
        mind.AINavMeshManager.lookAtTaget(false);
        mind.AINavMeshManager.enableCustomNavMeshSpeed(1);
    }

    void Return()
    {
        runs = false;
        mind.AINavMeshManager.disableCustomNavMeshSpeed();
        if (mind.onSpotted) mind.AINavMeshManager.lookAtTaget(true);
    }

    /// <summary>Goes to the nearest place from which nothing hides his prey.</summary>
    void LookBehind()
    {
        looksBehindAt = 0;
        var prey = mind.placeToShoot.Position;
        Vector3? best = null;
        float least = float.PositiveInfinity;
        for (int i = 0; i < 32; i++)
        {
            var way = Quaternion.Euler(0, i * 22.5f, 0).Forward * (i < 16 ? looksFrom.X : looksFrom.Y);
            if (Circling.Ground(mind, mind.targetToAttack.Transform.Position + way) is not { } spot) continue;

            float far = Vector3.Distance(spot, Transform.Position);
            if (far < least && IsOpen(spot + Vector3.Up * High, prey)) (best, least) = (spot, far);
        }
        looksBehind = best is { } found && brain.StepTo(found, 0);
    }

    /// <summary>Past an edge there has to be room for more than a glance.</summary>
    static bool IsOpen(Vector3 from, Vector3 to)
    {
        const float Breadth = .3f;
        return !Physics.SphereCast(from, Breadth, to - from, Vector3.Distance(from, to) - Breadth, GameLayers.Ground, triggers: false);
    }

    void StopWhenSeen()
    {
        if (!brain.walkActive) looksBehind = false;
        if (!looksBehind || Time.Now < looksAgain) return;

        looksAgain = Time.Now + .2f;
        if (!mind.checkIfTargetVisible(0) || !IsOpen(Transform.Position + Vector3.Up * High, mind.placeToShoot.Position)) return;

        looksBehind = false;
        brain.resetRandomWalkState();
    }

    void GoRound()
    {
        goesRoundAt = Time.Now + Chance.Range(rests);
        if (Circling.Place(mind, Chance.Range(round)) is { } spot) brain.StepTo(spot, 0);
    }
}
