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
        ArchersWits wits = new();
        Fighting.Think(character, skill, wits);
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
        (wits.blades, wits.melee) = (hub.mainGrabbedObjectMeleeAttackSystem, brain);
        character.Add(new Archer { mind = mind, bearer = bearer, sights = sights });
    }
}

/// <summary>The wits of somebody with a bow, who doesn't come nearer to wait for his turn.</summary>
public class ArchersWits : ArmedWits
{
    protected override void WaitForTurn(float far) { }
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
