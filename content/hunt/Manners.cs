namespace HollowHunt;

/// <summary>Greets from afar whom it has seen, and strikes at whom it reaches.</summary>
public class Manners : Behaviour
{
    /// <summary>Metres from which on there is time for a greeting, and seconds in which there is no other.</summary>
    const float Afar = 8, GreetAgain = 45;

    /// <summary>Metres, and seconds from one blow to the next.</summary>
    const float Reach = 2.1f, StrikeAgain = 1.1f;

    /// <summary>Stands still beside the hunter, and tells it where to turn.</summary>
    public Transform towardsPrey;

    findObjectivesSystem mind;
    playerActionSystem body;
    actionSystem.actionInfo greeting;
    bool hunts;
    float nextGreeting, nextBlow;

    protected override void OnStart()
    {
        mind = Get<findObjectivesSystem>();
        body = Get<playerActionSystem>();
        greeting = body.GetAllBelow<actionSystem>().Find(a => a.Name == Actions.Greet).actionInfoList[0];
        (greeting.setPlayerFacingDirection, greeting.adjustFacingDirectionBasedOnPlayerPosition, greeting.playerFacingDirectionTransform) =
            (true, true, towardsPrey);
    }

    protected override void OnFrame()
    {
        bool now = mind.isOnSpotted(), begins = now && !hunts;
        hunts = now;
        if (!now || body.actionActive || mind.getDistanceToTarget() is not (> 0 and var distance)) return;

        if (distance < Reach && Time.Now > nextBlow && SceneObject.Tag == Passers.Hunter)
        {
            nextBlow = Time.Now + StrikeAgain;
            body.activateCustomAction(Actions.Strike);
            Get<DeadlyBlow>()?.Strike();
        }
        else if (begins && distance > Afar) Greet(mind.targetToAttack.Transform);
    }

    /// <summary>Turns to its prey and lets it know, unless it has done so not long ago.</summary>
    void Greet(Transform prey)
    {
        if (Time.Now < nextGreeting) return;

        nextGreeting = Time.Now + GreetAgain;
        greeting.facingDirectionPositionTransform = prey;
        body.activateCustomAction(Actions.Greet);
        Get<HunterVoice>()?.Call();
    }
}
