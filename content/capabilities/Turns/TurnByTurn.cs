namespace HollowHunt;

/// <summary>Fights in which one acts after the other, with companions, against whoever wants such a fight.</summary>
sealed class TurnByTurn : Capability
{
    internal const string Freely = "Fight on freely, or in turns";

    public const string HealthStat = "Current Health";

    public override string Name => "Turn by turn";
    internal const string First = "Walk up to them, and the fight begins", Again = "Step back from them, and come again for another fight";

    public override string Hint => Party.HaveHadEnough ? Again : "Step into the ring, alone or with companions";

    public override KeyAction[] Keys =>
    [
        new(Freely, KeyCode.Comma)
        {
            During = While.OnFoot | While.AnyHands & ~While.Bow | While.Playing | While.InTurns,
            Pressed = c => new() { c.mainTurnBasedCombatActionsSystem.inputToggleCombatMode }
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
        var lasts = stats.Find(static stat => stat.Name == HealthStat);
        if (lasts == null) stats.Add(lasts = new() { Name = HealthStat, currentValue = life.healthAmount, initializeStatWithThisValue = false });
        (lasts.useMaxAmount, lasts.maxAmount) = (true, life.maxHealthAmount);
        // whoever can grow stronger has a number for it
        lasts.useOtherStatAsMaxAmount = stats.Exists(stat => stat.Name == life.maxHealthStatName);
        lasts.otherStatAsMaxAmountName = life.maxHealthStatName;
        var turns = who.SceneObject.Get<turnBasedCombatActionsSystem>();
        turns.characterStatsToShowList = [HealthStat, Deeds.EnergyStat];
        life.eventOnDamage.Add(turns.checkTurnBasedCombatOnDamageReceived);
        life.deadFuncionCall.Add(turns.checkTeamsDeadStateAfterCharacterDeath);
        life.resurrectFunctionCall.Add(turns.checkCharacterStateAfterResurrect);
    }

    /// <summary>A companion fights along, and whoever comes after him has come for the player.</summary>
    public static void StandBy(SceneObject companion)
    {
        var hub = companion.Get<playerComponentsManager>();
        TakePart(hub, hub.mainPlayerWeaponsManager != null ? [Deed.Strike, Deed.Shoot, Deed.Guard] : [Deed.Strike, Deed.Mend, Deed.Guard]);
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

    public override Corner Corner => new(14, 14, static at =>
    {
        const float half = 5;
        var ring = at.At(0, 0, 7);
        ring.Block(sand, new(0, .02f, 0), new(half * 2, .04f, half * 2), Ground.Gravel);
        for (int i = 0; i < 4; i++)
        {
            var corner = ring.Turned(i * 90).At(half, 0, half);
            corner.Tube(Stuffs.Oak, default, new(0, 1.7f, 0), .08f, sides: 8)
                .Ball(Stuffs.Glow(new Color(1, .62f, .3f) * 1.6f), new(0, 1.82f, 0), new(.15f), 10);
            corner.Solid(new(0, .85f, 0), new(.18f, 1.7f, .18f), Ground.Wood);
        }
        foreach (var part in Party.Make(new(0, .04f, 8.6f))) at.Put(part);
    });

    static readonly Material sand = new() { Surface = SurfaceKind.Earth, Color = new(.66f, .56f, .4f), Size = .8f };
}
