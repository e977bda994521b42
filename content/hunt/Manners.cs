namespace HollowHunt;

/// <summary>Greets from afar whom it has seen, and strikes at whom it reaches.</summary>
public class Manners : Behaviour
{
    /// <summary>Metres from which on there is time for a greeting.</summary>
    const float Afar = 8;

    /// <summary>Seconds after a greeting in which there is no other.</summary>
    const float GreetAgain = 45;

    /// <summary>Seconds after it has found somebody in which he may still turn to it and be greeted.</summary>
    const float Waits = 3;

    /// <summary>Metres beyond its reach at which a blow lands.</summary>
    const float Lands = .5f;

    /// <summary>Metres from which it strikes at most.</summary>
    const float Reach = 2.5f;

    /// <summary>Seconds from one blow to the next.</summary>
    const float StrikeAgain = 1.7f;

    /// <summary>Stands still beside the hunter, and tells it where to turn.</summary>
    public Transform towardsPrey;

    findObjectivesSystem mind;
    playerActionSystem body;
    actionSystem.actionInfo greeting;
    bool hunts;
    float nextGreeting, nextBlow, foundAt;

    protected override void OnStart()
    {
        mind = Get<findObjectivesSystem>();
        body = Get<playerActionSystem>();
        greeting = body.GetAllBelow<actionSystem>().Find(a => a.Name == Actions.Greet).actionInfoList[0];
        greeting.setPlayerFacingDirection = greeting.adjustFacingDirectionBasedOnPlayerPosition = true;
        greeting.playerFacingDirectionTransform = towardsPrey;
    }

    protected override void OnFrame()
    {
        bool now = mind.isOnSpotted(), finds = now && !hunts;
        hunts = now;
        if (!now || body.actionActive || mind.getDistanceToTarget() is not (> 0 and var distance)) return;

        if (finds) foundAt = Time.Now;
        if (distance < Reach && Time.Now > nextBlow && Get<Mind>().Mercy.Kills && WouldLand(distance))
        {
            nextBlow = Time.Now + StrikeAgain;
            body.activateCustomAction(Actions.Strike);
            Get<DeadlyBlow>()?.Strike();
        }
        else if (distance > Afar && Time.Now < foundAt + Waits) Greet(mind.targetToAttack.Transform);
    }

    /// <summary>Whoever comes slowly would strike the air from as far away as one who runs, and then walk into him.</summary>
    bool WouldLand(float distance) => Get<Mind>() is var thoughts && distance < Lands + thoughts.Temper.Arm + thoughts.Nears * DeadlyBlow.Lands;

    /// <summary>Turns to its prey and lets it know, unless it has done so not long ago, another does, or nobody would see it.</summary>
    void Greet(Transform prey)
    {
        if (Time.Now < nextGreeting || AnotherGreets()) return;
        if (prey.Get<usingDevicesSystem>()?.mainCamera is { } eyes && !Prompter.Shows(eyes, Transform.Position)) return;

        nextGreeting = Time.Now + GreetAgain;
        greeting.facingDirectionPositionTransform = prey;
        body.activateCustomAction(Actions.Greet);
        Get<HunterVoice>()?.Call();
    }

    static bool AnotherGreets() =>
        (SpawnManager.Instance?.monstersSpawned ?? []).Exists(static other => other != null && other.getCurrentActionName() == Actions.Greet);
}
