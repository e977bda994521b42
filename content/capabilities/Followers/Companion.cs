namespace HollowHunt;

/// <summary>Somebody who can be won over, follows the player wherever he goes, fights beside him and does what he is told.</summary>
public partial class Companion : Behaviour
{
    public Speech voice;

    findObjectivesSystem mind;
    AINavMesh legs;
    playerController body;

    /// <summary>Whom he follows, or null.</summary>
    public SceneObject Leader => mind is { partnerFound: true } ? mind.partner : null;

    /// <param name="weapon">Of those that fighters are given.</param>
    public static SceneObject Make(string name, Speech voice, string weapon, Vector3 place, float heading, params string[] wears) =>
        Make(name, voice, weapon, place, heading, null, wears);

    /// <param name="ability">Teaches him something that he does when he is told to.</param>
    public static SceneObject Make(string name, Speech voice, string weapon, Vector3 place, float heading, Func<SceneObject, AIAbilitiesSystemBrain> ability,
        params string[] wears)
    {
        var (whole, who) = Fighter.Make(weapon, isFriend: true, place, heading);
        who.Name = name;
        (who.Get<health>().settings.allyName, who.Get<health>().settings.enemyName) = (name, name);
        ChangingBody.Give(who, wears);
        Yard.Revive(who);

        var mind = who.Get<findObjectivesSystem>();
        // it is the player whom he follows
        mind.layerToCheckTargets |= 1 << GameLayers.Characters;
        mind.factionToFollowAsPartner = Factions.Survivors;
        // he is told to fight somebody over there
        mind.changeAttackModeBasedOnDistanceToTarget = true;
        mind.mainDhangeAIAttackModeByDistance = who.Add<changeAIAttackModeByDistance>();
        mind.mainDhangeAIAttackModeByDistance.useSprintBasedOnDistanceToTarget = true;
        mind.mainDhangeAIAttackModeByDistance.minDistanceToTargetToSprint = 9;
        var legs = who.Get<AINavMesh>();
        legs.minDistanceToFriend = Heel;
        legs.currentDistanceToTargetOffset = .9f;
        legs.useMinDistanceOffsetItTargetReached = true;
        who.Get<playerController>().canGetOnVehicles = true;
        // whoever asks for it can have it
        who.Get<playerComponentsManager>().mainPlayerWeaponsManager?.canDropWeapons = true;
        Climb(who, legs);
        // whom he has found, by whose side that one is on
        mind.useEventToSendCurrentTarget = true;
        eventOnTargetDetectedFaction sees = new();
        mind.eventToSendCurrentTarget.Add(sees.checkTargetDetected);
        who.Add(sees);
        usingDevicesSystem hands = new() { canUseDevices = true, usedByAI = true, playerControllerManager = who.Get<playerController>() };
        who.Add(hands);
        mind.usingDevicesManager = hands;

        Companion companion = new() { voice = voice, finds = new() { mainFindObjectivesSystem = mind, useEventOnNoVehicleToPickFromScene = true } };
        companion.finds.eventOnNoVehicleToPickFromScene.Add(companion.FindNothing);
        sees.eventOnTargetInfoList =
        [
            new() { Name = Factions.Challengers, eventOnAddTarget = { { companion.Warn, "Somebody's there!" } } },
            new() { Name = Factions.Monsters, eventOnAddTarget = { { companion.Warn, "One of them!" } } },
        ];
        if (ability?.Invoke(who) is { } brain)
            who.Add(companion.burst = new()
            {
                useUpdateSystemCoroutine = true, mainFindObjectivesSystem = mind, mainAIAbilitiesSystemBrain = brain,
                currentAbilityName = brain.AIAbilityInfoList[0].Name
            });
        who.Add(companion.finds);
        who.Add(companion);
        // his mind would take every shot for an attack
        who.Get<health>().eventOnDamageWithAttacker = new() { companion.BeHurt };
        Commands.Teach(who, companion);
        Rest(who);
        who.Add(Prompt(companion));
        // whoever has a mark on the map doesn't rest while he is far from the player
        who.Add(new mapObjectInformation { typeName = MapIcons.Person, mapObjectName = name, activateAtStart = false });
        who.Get<playerComponentsManager>().Introduce(who);
        TurnByTurn.StandBy(who);
        return whole;
    }

    /// <summary>He takes ladders as part of his way, and jumps only over what is too wide for a ladder.</summary>
    static void Climb(SceneObject who, AINavMesh legs)
    {
        new Ladders().Give(who.Get<playerComponentsManager>(), null);
        who.Get<NavAgent>().AreaMask = NavMesh.AllAreas;
        (legs.checkHorizontalDistanceOnOffMeshLink, legs.minHorizontalDistanceOnOffMeshLink) = (true, 1.7f);
    }

    /// <summary>Whoever stands before him can win him over, and later have him wait or come without a word more.</summary>
    static SceneObject Prompt(Companion companion)
    {
        companion.prompt = Usable.Prompt("", AskHim, AskHim).FromAfar();
        companion.ear = new()
        {
            useOnlyForTrigger = true, sendCurrentPlayerOnEvent = true, setCurrentPlayerEvent = { companion.Hear }, functionToUseDevice = { companion.BeAsked }
        };
        return new("Ear")
        {
            Position = new(0, Usable.High, 0), Tag = Usable.Tag, Layer = GameLayers.Usable,
            Parts = [new BoxCollider { IsTrigger = true, Center = new(0, -.4f, 0), Size = new(4, 2, 4) }, companion.prompt, companion.ear],
        };
    }

    const string AskHim = "Come with me", HaveHimWait = "Wait here", HaveHimCome = "Come along";

    /// <summary>Metres within which he turns to whoever speaks to him, and degrees to which he doesn't mind.</summary>
    const float InTalk = 3.2f, Aside = 40;

    /// <summary>Degrees from him to where his leader looks who means him, and not what is beside him.</summary>
    const float Meant = 25;

    deviceStringAction prompt;
    electronicDevice ear;
    SceneObject asks, company;
    float stepsBack, usualAngle;
    bool passes;

    protected override void OnStart()
    {
        mind = Get<findObjectivesSystem>();
        legs = Get<AINavMesh>();
        body = Get<playerController>();
        prompt.deviceName = Name;
        stepsBack = legs.minDistanceToMoveBack;
        usualAngle = prompt.customMinAngleToUseDevice;
        LearnShapes();
    }

    protected override void OnFrame()
    {
        GoWith(Leader);
        LendEar();
        if (body.isDead) return;

        KeepDry();
        Carry();
        if (mind.AIPaused) return;

        // from opponents only
        legs.minDistanceToMoveBack = mind.onSpotted ? stepsBack : 0;

        if (mind.onSpotted) FaceFoe();
        else if (!clearsView && !Sits) TurnTo(Leader ?? asks);
        if (Leader is { } leader) Keep(leader);
        GoRoundVehicles();
    }

    /// <summary>Whoever wants to get in with him means the seat, and in a fight there are more urgent things at hand.</summary>
    void LendEar()
    {
        // the angle is read as he comes into reach: so he is out of it for a moment
        float angle = Leader == null ? usualAngle : Meant;
        bool listens = !body.driving && !mind.onSpotted && prompt.customMinAngleToUseDevice == angle;
        prompt.customMinAngleToUseDevice = angle;
        if (ear.SceneObject.Active == listens) return;

        if (!listens) Qorvel_Utils.findMainPlayerOnScene()?.Get<usingDevicesSystem>()?.removeDeviceFromList(ear.SceneObject);
        ear.SceneObject.Active = listens;
    }

    /// <summary>Where there is no room to step aside, two who belong together pass each other all the same.</summary>
    void GoWith(SceneObject leader)
    {
        // in a fight nobody stands in anybody else
        if (company != null && passes == mind.onSpotted) LetPass(company, !passes);
        if (leader == company) return;

        LetPass(company, false);
        LetPass(leader, true);
        StandBy(company, false);
        StandBy(leader, true);
        company = leader;
        Offer();
    }

    void LetPass(SceneObject who, bool state)
    {
        passes = state;
        Physics.Ignore(body.mainCollider, who?.Get<playerController>()?.mainCollider, state);
        Get<ElbowRoom>()?.Spare(state ? who?.Get<ElbowRoom>() : null);
    }

    void TurnTo(SceneObject somebody)
    {
        if (somebody == null || legs.currentMovementDirection != default) return;

        var way = (somebody.Transform.Position - Transform.Position).WithY(0);
        if (way.Length() < InTalk && Vector3.Angle(Transform.Forward, way) > Aside) ((Striding)legs).Face(way);
    }

    public void Hear(SceneObject player) => asks = player;

    public void BeAsked()
    {
        if (asks == null || body.isDead) return;

        if (Leader == null && Time.Now < sulksUntil) Say(Enough);
        else if (Leader == null) Join(asks);
        else if (Waits) Come();
        else Wait();
    }

    public void Join(SceneObject leader)
    {
        mind.addPlayerAsPartner(leader);
        if (Leader == null) return;

        Do(Commands.Follow);
        Gesture(Clips.Welcome);
    }

    /// <summary>He has understood, and is at it.</summary>
    void Do(Command command)
    {
        now = command;
        Say(command.Answer);
        Gesture(command.Gesture);
        Offer();
    }

    /// <summary>What he can be told from nearby.</summary>
    void Offer()
    {
        string next = Leader == null ? AskHim : Waits ? HaveHimCome : HaveHimWait;
        (prompt.deviceAction, prompt.secondaryDeviceAction) = (next, next);
        prompt.changeActionName(false);
        ear.reloadDeviceStringActionOnPlayer();
    }
}
