using Engine;
using Qorvel;

namespace HollowHunt;

/// <summary>A hunter's persistence: where it has lost its prey it searches, and while it is sent after somebody it never rests.</summary>
public class Tracker : Behaviour
{
    /// <summary>Degrees to either side, and seconds from one to the other and back.</summary>
    const float SideLook = 60, SideLookTime = 2;

    /// <summary>Seconds for which it can tell where somebody went who has just turned a corner.</summary>
    const float GuessTime = 1;

    /// <summary>Metres to which it can smell whom it hunts.</summary>
    const float Scent = 2.5f;

    /// <summary>Metres around a hidden player within which it goes about.</summary>
    const float Prowling = 30;

    public findObjectivesSystem mind;
    /// <summary>Before the eyes; the head turns there while it has nobody to stare at.</summary>
    public headTrackTarget ahead;
    /// <summary>Seconds for which it follows somebody out of its sight.</summary>
    public float patience = 6;

    bool searching;
    float lastContact, nextRoom;
    Vector3 lastSeen;

    protected override void OnStart() => Get<headTrack>()?.checkHeadTrackTarget(ahead);

    protected override void OnFrame()
    {
        if (mind.isAIPaused()) searching = false;
        else if (mind.isOnSpotted()) Follow();
        else if (!mind.possibleThreatDetected && !mind.checkingNoiseActive) GoOn();
    }

    /// <summary>Bound to the event that passes a lost target.</summary>
    public void LookFor(SceneObject lost)
    {
        if (mind.AIDead || !IsPrey(lost)) return;

        searching = true;
        GoTo(lastSeen);
    }

    void Follow()
    {
        searching = false;
        if (Time.Now <= mind.lastTimeEnemyVisible || mind.getDistanceToTarget() < Scent) lastContact = Time.Now;
        if (Time.Now <= lastContact + GuessTime) lastSeen = mind.getCurrentEnemyPosition();
        else if (Time.Now > lastContact + patience) mind.resetAITargets();
    }

    void GoOn()
    {
        var legs = mind.AINavMeshManager;
        bool arrived = !legs.anyTargetToReach() || legs.currentMovementDirection == default;
        if (searching && legs.anyTargetToReach() && legs.getCurrentTarget() != mind.emptyTargetPositionTransform) searching = false;
        if (searching)
        {
            mind.lookAtDirection(Quaternion.About(Vector3.UnitY, SideLook * MathF.Sin(Time.Now * MathF.Tau / SideLookTime)) * Transform.Forward);
            if (!arrived) return;

            // as after a noise: it looks around, then goes back to whatever it did
            mind.checkNoisePosition(Transform.Position, 1, true, -1);
            searching = !mind.checkingNoiseActive;
        }
        else if (!IsSentOut || Prey() is not { } prey) return;
        else if (prey.Get<playerController>() is { } player && !player.isCharacterVisibleToAI()) Prowl(prey);
        else if (!legs.anyTargetToReach()) legs.setTarget(prey);
    }

    /// <summary>It knows that somebody hides here, but not where: it goes from room to room and looks.</summary>
    void Prowl(Transform hidden)
    {
        var legs = mind.AINavMeshManager;
        if (Time.Now < nextRoom || legs.anyTargetToReach() && legs.getCurrentTarget() != hidden && legs.currentMovementDirection != default) return;

        var rooms = SpawnManager.Instance?.patrol?.patrolList[0].wayPoints;
        if (rooms is not { Count: > 0 }) return;

        var near = rooms.FindAll(room => Vector3.Distance(room.Position, hidden.Position) is > 5 and < Prowling);
        GoTo(Chance.Pick(near.Count > 0 ? near : rooms).Position);
        nextRoom = Time.Now + 1.5f;
    }

    /// <summary>The patrol rests while a map sends its monsters after the player.</summary>
    bool IsSentOut => mind.AIPatrolManager is { } patrol && patrol.isPatrolPaused();

    Transform Prey()
    {
        var player = Qorvel_Utils.findMainPlayerOnScene();
        return IsPrey(player) ? player.Transform : null;
    }

    bool IsPrey(SceneObject character) =>
        character is { ActiveInScene: true } && mind.factionManager.isCharacterEnemy(Qorvel_Utils.getCharacterFactionName(character)) && !applyDamage.checkIfDead(character);

    void GoTo(Vector3 place)
    {
        var legs = mind.AINavMeshManager;
        mind.emptyTargetPositionTransform.Position = place;
        legs.setTarget(mind.emptyTargetPositionTransform);
        legs.setTargetType(false, true);
        legs.setPatrolState(false);
        legs.setPatrolPauseState(true);
    }
}
