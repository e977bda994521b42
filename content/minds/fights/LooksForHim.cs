namespace HollowHunt;

/// <summary>Has lost sight of somebody: he goes to where he last saw him, looks behind what stands around there, and gives up.</summary>
public sealed class LooksForHim : FightState
{
    /// <summary>Seconds out of sight after which he no longer knows where somebody is, and for which he can tell where he ran.</summary>
    const float Loses = 3.5f, Guesses = .5f;

    /// <summary>Seconds for which he looks into a corner, and after which he stops searching.</summary>
    const float Looks = 1.6f, GivesUp = 20;
    /// <summary>Seconds after which he turns back where he can't go on.</summary>
    const float Stuck = 1;

    /// <summary>Metres around in which he searches, and to a corner at least; and from which on he lets a car go.</summary>
    const float Around = 9, Next = 3.5f, TooFar = 45;

    /// <summary>Seconds for which he has to see him, degrees to each side and metres within which he does.</summary>
    const float Recognizes = .35f, View = 65, Sight = 24;

    /// <summary>How fast he goes meanwhile; a fight is 1.</summary>
    const float Pace = .6f;

    Errand errand;
    public SceneObject For => lost;
    SceneObject lost, fought;
    Vector3 there;
    float until, looksUntil, stuckAt, recognized, foundAt;

    /// <summary>Those who also haunt a place have a mind of their own for it.</summary>
    bool SearchesHimself => mind.Get<Mind>() is null;

    public override bool IsDue => Time.Now < until && !senses.onSpotted && IsWanted(lost);
    public override string ToString() => "searches";
    public override bool LetsBrain => true;

    /// <summary>Where he last saw him, while he fights somebody; null for those who know by other means.</summary>
    public Vector3? Seen => SearchesHimself && !senses.targetIsVehicle ? seen : null;
    Vector3 seen;

    public override void Notice()
    {
        if (!senses.onSpotted || senses.targetToAttack is not { } prey || !SearchesHimself) return;

        until = 0;
        if (senses.targetIsVehicle)
        {
            if (Vector3.Distance(prey.Transform.Position, Here) > TooFar) senses.enemyLost(prey);
            return;
        }
        if (prey != fought) (fought, foundAt) = (prey, Time.Now);
        float since = MathF.Max(Foe.SeenAt, foundAt);
        if (Time.Now <= since + Guesses) seen = prey.Transform.Position;
        else if (Time.Now > since + Loses) senses.enemyLost(prey);
    }

    /// <summary>Bound to the event that passes a lost target.</summary>
    public void Lose(SceneObject who)
    {
        if (senses.AIDead || senses.partnerFound || !SearchesHimself || !IsWanted(who)) return;

        (lost, until) = (who, Time.Now + GivesUp);
        fought = null;
    }

    bool IsWanted(SceneObject who) => who is { ActiveInScene: true } && !applyDamage.checkIfDead(who) && senses.checkCharacterFaction(who, false);

    bool Sees()
    {
        var way = lost.Transform.Position - Here;
        return way.Length() < Sight && Vector3.Angle(senses.rayCastPosition.Forward.WithY(0), way.WithY(0)) < View
            && (lost.Get<playerController>() is not { } who || who.isCharacterVisibleToAI()) && senses.checkIfTargetIsPhysicallyVisible(lost, true);
    }

    public override void Begin()
    {
        errand = new(senses);
        recognized = 0;
        GoTo(Circling.View(senses, seen) ?? seen);
    }

    void GoTo(Vector3 place)
    {
        (looksUntil, stuckAt) = (0, Time.Now + Stuck);
        errand.GoTo(place);
        senses.AINavMeshManager.enableCustomNavMeshSpeed(Pace);
    }

    public override void GoOn()
    {
        if (Sees()) recognized += Time.FrameTime;
        else recognized = 0;
        if (recognized > Recognizes) senses.enemyAlert(lost);

        errand.LookAbout();
        if (Vector3.Distance(Here, there) > .3f) (there, stuckAt) = (Here, Time.Now + Stuck);
        if (errand.IsOnItsWay && Time.Now < stuckAt) return;
        if (looksUntil == 0)
        {
            looksUntil = Time.Now + Looks;
            senses.playerControllerManager.setCharacterStateIcon(senses.wonderingCharacterStateName);
        }
        else if (Time.Now > looksUntil) GoTo(NextCorner());
    }

    /// <summary>Where somebody could be whom he doesn't see from here.</summary>
    Vector3 NextCorner()
    {
        Vector3? other = null;
        float turn = Chance.Range(0f, 360);
        for (int i = 0; i < 16; i++)
        {
            var way = Quaternion.Euler(0, turn + i * 67.5f, 0).Forward * Maths.Lerp(Next, Around, i % 4 / 3f);
            if (Circling.Ground(senses, seen + way) is not { } spot || Vector3.Distance(spot, Here) < Next) continue;

            if (Physics.Line(Here + Vector3.Up, spot + Vector3.Up, GameLayers.Ground, triggers: false)) return spot;
            other ??= spot;
        }
        return other ?? seen;
    }

    public override void End()
    {
        until = 0;
        senses.AINavMeshManager.disableCustomNavMeshSpeed();
        if (senses.onSpotted) errand.LeaveToEyes();
        else senses.AINavMeshManager.removeTarget();
    }
}
