namespace HollowHunt;

/// <summary>
/// Somebody of the AI who lays hands on his opponent: on one who covers himself for too long, who reels, or who turns his back.
/// One sees it coming, and whoever steps away or strikes first isn't there to be seized.
/// </summary>
public class Grappler : Behaviour
{
    /// <summary>Metres within which he tries it, and reaches.</summary>
    const float Near = 1.7f, Reach = 1.45f;

    /// <summary>Seconds: for which somebody can cover himself, until his arms close, and until he tries it again, at least and at most.</summary>
    const float Patience = 1, Closes = .44f, Least = 8, Most = 15;

    /// <summary>Degrees from which on somebody has turned his back.</summary>
    const float Behind = 120;

    findObjectivesSystem mind;
    playerController who;
    float next, coveredSince;
    Routine grabbing;

    public static void Give(SceneObject character)
    {
        Actions.Add(character, Clips.Grasp.Name, Clips.Grasp.Length * .9f, onTheWay: true);
        character.Add(new Grappler());
    }

    protected override void OnStart()
    {
        (mind, who) = (Get<findObjectivesSystem>(), Get<playerController>());
        Rest();
    }

    void Rest() => next = Time.Now + Chance.Range(Least, Most);

    protected override void OnFrame()
    {
        if (Time.Now < next || grabbing is { IsRunning: true }) return;
        if (!IsFree || mind.getCurrentTargetToAttack() is not { } target || !IsNear(target, Near)) return;

        bool covers = target.Get<health>() is { blockDamageActive: true };
        if (!covers) coveredSince = Time.Now;
        if (Time.Now > coveredSince + Patience || target.Get<Answer>() is { IsHeld: true } || TurnsBack(target)) StartRoutine(ref grabbing, Grab(target));
    }

    bool IsFree => who is { isDead: false, actionActive: false, playerOnGround: true } && Get<Answer>() is not { IsHeld: true }
        // out of his turn he does nothing by himself
        && Get<Wits>() is not { Enabled: false }
        && Get<closeCombatSystem>() is not { combatPlaying: true };

    bool IsNear(SceneObject target, float reach) => Vector3.Distance(target.Transform.Position, Transform.Position) < reach;
    bool TurnsBack(SceneObject target) => Vector3.Angle(target.Transform.Forward, Transform.Position - target.Transform.Position) > Behind;

    IEnumerator<Wait> Grab(SceneObject target)
    {
        Rest();
        Get<playerActionSystem>().activateCustomAction(Clips.Grasp.Name);
        Sounds.PlayAt(Gestures.Rustle, Transform.Position + Vector3.Up);
        yield return Wait.Seconds(Closes);

        // struck or gone meanwhile
        if (target == null || Get<Answer>() is { IsHeld: true } || !IsNear(target, Reach)) yield break;

        Get<sharedActionSystemRemoteActivator>().checkSharedActionSystemByExternalDetection(Company.Against(SceneObject, target));
    }
}
