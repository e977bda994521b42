namespace HollowHunt;

/// <summary>Fights in which one acts after the other, with companions, against whoever wants such a fight.</summary>
sealed class TurnByTurn : Capability
{
    public const string HealthStat = "Current Health";

    public override string Name => "Turn by turn";
    public override string Hint => "Ring the gong, and fight one after the other";

    public override KeyAction[] Keys =>
    [
        new("Fight on freely, or in turns", KeyCode.F4)
        {
            During = While.OnFoot | While.Playing | While.InTurns, Pressed = c => new() { c.mainTurnBasedCombatActionsSystem.inputToggleCombatMode }
        },
    ];

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        character.Add(new turnBasedCombatTeamInfo { characterTeamList = [character.SceneObject] });
        player.Add(FightScreen.Make(character));
    }

    public override void Connect(playerComponentsManager character)
    {
        if (character.mainAIAroundManager == null) Fighting.TakeTurns(character.SceneObject);
        if (character.SceneObject.Get<AIAroundManager>() is { } around) around.sendInfoToTurnBasedCombatSystemEnabled = true;
        var life = character.SceneObject.Get<health>();
        if (string.IsNullOrEmpty(life.settings?.allyName)) (life.settings ??= new()).allyName = "You";
        bool hasGun = character.mainPlayerWeaponsManager != null;
        TakePart(character, hasGun ? [Deed.Strike, Deed.Shoot, Deed.Spark, Deed.Mend, Deed.Guard] : [Deed.Strike, Deed.Spark, Deed.Mend, Deed.Guard]);
    }

    /// <summary>Has somebody fight in such a fight; what hurts, kills and revives him is told there.</summary>
    public static void TakePart(playerComponentsManager who, params Deed[] known)
    {
        Deeds.Give(who, known);
        var stats = Stats.Of(who);
        var life = who.SceneObject.Get<health>();
        if (!stats.Exists(static stat => stat.Name == HealthStat))
            stats.Add(new()
            {
                Name = HealthStat, currentValue = life.healthAmount, initializeStatWithThisValue = false, useMaxAmount = true, maxAmount = life.maxHealthAmount
            });
        var turns = who.SceneObject.Get<turnBasedCombatActionsSystem>();
        turns.characterStatsToShowList = [HealthStat, Deeds.EnergyStat];
        life.eventOnDamage.Add(turns.checkTurnBasedCombatOnDamageReceived);
        life.deadFuncionCall.Add(turns.checkTeamsDeadStateAfterCharacterDeath);
        life.resurrectFunctionCall.Add(turns.checkCharacterStateAfterResurrect);
    }

    /// <summary>Whoever comes after a companion has come for the player.</summary>
    public static void StandBy(SceneObject companion)
    {
        Warning warning = new();
        companion.Add(warning);
        (companion.Get<remoteEventSystem>() ?? companion.Add<remoteEventSystem>()).eventInfoList.AddRange(
        [
            new()
            {
                Name = "Add Character Around", useRegularEvent = false, useTransformOnEvent = true, eventToActiveTransform = new() { warning.TellOf }
            },
            new()
            {
                Name = "Remove Character Around", useRegularEvent = false, useTransformOnEvent = true, eventToActiveTransform = new() { warning.Forget }
            },
        ]);
    }

    sealed class Warning : Behaviour
    {
        static AIAroundManager Around => Qorvel_Utils.findMainPlayerOnScene()?.Get<AIAroundManager>();

        public void TellOf(Transform enemy) => Around?.addCharacterAround(enemy);
        public void Forget(Transform enemy) => Around?.removeCharacterAround(enemy);
    }

    /// <summary>Makes several of the AI a team that wants to fight by turns; the first one leads it.</summary>
    public static void Unite(int experience, params SceneObject[] members)
    {
        objectExperienceSystem reward = new() { experienceAmount = experience };
        members[0].Add(reward);
        foreach (var member in members)
            member.Get<playerComponentsManager>().Add(new turnBasedCombatTeamInfo
            {
                isTeamLeader = member == members[0], characterTeamList = [.. members], useEventOnRewardForOpponentTeam = true,
                useRewardSystem = true, mainRewardSystem = reward
            });
    }
}
