namespace HollowHunt;

/// <summary>Has characters of the AI shoot with a bow: one sees them pull, and has the time to step aside.</summary>
static class BowMind
{
    public const string Bow = "Bow";

    /// <summary>Metres to which he comes, and from which on he shoots; and seconds between two arrows.</summary>
    const float Near = 8, Reach = 20, Every = 2.4f;

    public static void Give(SceneObject character, Skill skill)
    {
        skill ??= Skill.Steady;
        BowHands hands = new();
        FistMind.Give(character, skill, hands);
        var (hub, mind) = (character.Get<playerComponentsManager>(), character.Get<findObjectivesSystem>());
        var (sights, ahead) = ShootingMind.Eyes(mind);
        var bearer = Archery.Equip(hub, sights, Bows.Kinds[..1]);
        var bow = bearer.archer;
        hub.Introduce(character);
        Archery.Hold(hub, bow);
        bow.mainUpperBodyRotationSystem = Gaze.Bend(character, ahead, mind.rayCastPosition);
        foreach (var kind in bow.bowWeaponSystemInfoList)
        {
            var fires = kind.mainSimpleWeaponSystem;
            fires.layer = fires.targetToDamageLayer = Firearm.Targets & ~(1 << character.Layer);
            fires.weaponSettings.projectileDamage *= .4f * skill.Strength;
        }

        AIMeleeCombatSystemBrain brain = new()
        {
            attackEnabled = true, meleeAttackAtDistanceRate = Every, minWaitTimeToAimMeleeWeaponAfterDraw = 1,
            eventToStartAimMeleeWeapon = new() { { bow.inputSetAimBowState, true } }, eventToStopAimMeleeWeapon = new() { { bow.inputSetAimBowState, false } },
            eventToMeleeAttackAtDistance = new() { bow.inputFireArrow },
        };
        hub.Add(brain);
        hub.Introduce(character);
        meleeAIBehavior behavior = new() { mainAIMeleeCombatSystemBrain = brain };
        character.Add(behavior);
        mind.mainMeleAIBehavior = behavior;
        bow.eventOnBowEnabled.Add(brain.setCurrentMeleeWeaponAtDistanceState, true);
        bow.eventOnBowDisabled.Add(brain.setCurrentMeleeWeaponAtDistanceState, false);

        mind.minDistanceToMeleeAtDistance = Reach;
        mind.minDistanceToEnemyUsingMeleeAtDistance = Near;
        mind.minDistanceToLookAtTarget = Reach + 5;
        ShootingMind.Move(character, brain);
        // two arrows from one step aside to the next
        brain.randomWalkWaitTime = new(5, 8);
        character.Get<closeCombatSystem>().activateCloseCombatSystemAtStart = false;
        (hands.blades, hands.melee) = (hub.mainGrabbedObjectMeleeAttackSystem, brain);
        BowHands.Teach(character, hands);
        character.Add(new Archer { mind = mind, bearer = bearer, sights = sights });
    }
}

/// <summary>A bow, which isn't held like a blade.</summary>
public class BowHands : BladeHands
{
    public override AICombatBrain Brain => melee;
    public override bool IsFromAfar => mind.Senses.Shoots;
    public override bool Strikes => IsFromAfar ? mind.Acts && Get<playerActionSystem>().currentActionName == kick.Name : base.Strikes;
    public override bool CanCover => !IsFromAfar;
    public override float Room => IsFromAfar ? Near : 0;

    /// <summary>Metres within which nobody can draw it.</summary>
    const float Near = 2;

    /// <summary>Metres within which his foot reaches somebody.</summary>
    const float Leg = 1.5f;

    /// <summary>His hands are full: he kicks whoever is too near to be shot, and has room again.</summary>
    static readonly Blow kick = Blow.Announced[^1][0];

    public static void Teach(SceneObject character, BowHands hands)
    {
        var action = Actions.Add(character, kick.Name, kick.Clip.Length * .9f);
        (action.useEventInfoList, action.eventInfoList) = (true, [new() { delayToActivate = kick.From, eventToUse = new() { hands.Kick } }]);
    }

    public override void StrikeBack(int more)
    {
        if (IsFromAfar) mind.Do(kick.Clip);
        else base.StrikeBack(more);
    }

    void Kick()
    {
        if (mind.Foe is not { Who: { } who, Metres: < Leg } || Vector3.Angle(mind.Transform.Forward, mind.Foe.Way) > 45) return;

        applyDamage.Hurt(who.SceneObject, new(kick.Damage * mind.skill.Strength, mind.Transform.Forward, who.Transform.Position + Vector3.Up, SceneObject)
        {
            Reaction = Fighting.ReactionTo(kick)
        });
    }
}

/// <summary>Has a bow in his hand while there is somebody to shoot at, and aims at where he is.</summary>
public class Archer : Behaviour
{
    /// <summary>Seconds after which he tries again to take it, and in which his aim wanders; degrees by which it is off.</summary>
    const float Again = 1.5f, Wanders = 1, Sways = 2.2f;

    public findObjectivesSystem mind;
    public BowBearer bearer;
    public Transform sights;

    Vector2 error;
    float next, changes;

    protected override void OnStart() => mind.setMeleeAttackModeAtDistanceState(true);

    protected override void OnFrame()
    {
        if (mind.AIPaused || !mind.onSpotted || mind.placeToShoot is not { } aim) return;

        if (!bearer.archer.bowActive && Time.Now > next && !mind.isActionActive())
        {
            next = Time.Now + Again;
            bearer.TakeOrPutAway();
        }
        if (Time.Now > changes) (changes, error) = (Time.Now + Wanders, Chance.InCircle * Sways);
        sights.Rotation = Quaternion.Look(aim.Position - sights.Position, Vector3.Up) * Quaternion.Euler(error.Y, error.X, 0);
    }
}
