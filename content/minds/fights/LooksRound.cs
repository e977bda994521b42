namespace HollowHunt;

/// <summary>Has come to where he heard something, turns about there, and shakes whoever sleeps at his feet.</summary>
public sealed class LooksRound : FightState
{
    /// <summary>Metres within which he notices somebody who sleeps, and from which he wakes him.</summary>
    const float Notices = 7, Reach = 1.3f;

    /// <summary>Seconds for which he looks one way, for which he shakes somebody, and after which he gives up getting there.</summary>
    const float Turns = 1.1f, Shakes = .9f, GivesUp = 6;

    FightMind sleeper;
    float looksAgain, shakesUntil, until, side = 1;

    public override bool IsDue => !senses.onSpotted && !senses.partnerFound && (senses.checkingNoiseActive || sleeper != null);
    public override string ToString() => sleeper != null ? "wakes somebody" : "looks round";

    public override void GoOn()
    {
        if (sleeper != null)
        {
            Wake();
            return;
        }
        if (senses.AINavMeshManager.currentMovementDirection != default) return;

        if (Time.Now > looksAgain)
        {
            looksAgain = Time.Now + Turns;
            side = -side;
            sleeper = Scenes.FindAll<FightMind>().Find(IsAsleepNear);
            (until, shakesUntil) = (Time.Now + GivesUp, 0);
        }
        mind.Get<Striding>()?.Face(Quaternion.Euler(0, side * 70, 0) * mind.Transform.Forward);
    }

    bool IsAsleepNear(FightMind who) => who != mind && who.Get<health>() is { sedateActive: true, dead: false }
        && Vector3.Distance(who.Transform.Position, Here) < Notices && !senses.checkCharacterFaction(who.SceneObject, false);

    void Wake()
    {
        var life = sleeper.Get<health>();
        if (!life.sedateActive || life.dead || Time.Now > until)
        {
            sleeper = null;
            return;
        }

        var way = (sleeper.Transform.Position - Here).WithY(0);
        if (way.Length() > Reach)
        {
            if (senses.AINavMeshManager.getCurrentTarget() != senses.emptyTargetPositionTransform || senses.checkingNoiseActive)
            {
                senses.resetCheckingNoiseState();
                new Errand(senses).GoTo(sleeper.Transform.Position - way.Normalized * (Reach * .5f));
            }
        }
        else if (shakesUntil == 0)
        {
            senses.AINavMeshManager.removeTarget();
            mind.Do(Clips.Grasp);
            shakesUntil = Time.Now + Shakes;
        }
        else if (Time.Now > shakesUntil) sleeper.Get<ragdollActivator>().stopSedateStateCoroutine();
    }

    public override void End() => sleeper = null;
}
