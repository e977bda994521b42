namespace HollowHunt;

/// <summary>What all of the AI have in common who fight from afar: their eyes, their steps, and fists for whoever comes too near.</summary>
static class ShootingMind
{
    /// <summary>Of <see cref="playerStatesManager.playersMode"/>.</summary>
    public const string FromAfar = "From afar", WithFists = "Fists";

    /// <summary>Metres within which he uses his fists, and from which on he would rather step back.</summary>
    const float StepsBack = 3;

    /// <summary>What he looks along to shoot, and what his chest turns to.</summary>
    public static (Transform Sights, Transform Ahead) Eyes(findObjectivesSystem mind)
    {
        SceneObject sights = new("Sights"), ahead = new("Aimed at") { Position = new(0, 0, 30) };
        mind.rayCastPosition.SceneObject.Add([sights, ahead]);
        return (sights.Transform, ahead.Transform);
    }

    public static void Give(SceneObject character, Skill skill, AIRangedCombatBrain brain, Transform sights)
    {
        var mind = character.Get<findObjectivesSystem>();
        brain.attackEnabled = true;
        brain.timeToAimAtHiddenTarget = 1.4f;
        brain.layerOfFriends = 1 << GameLayers.Characters | 1 << GameLayers.Hunters;
        character.Add(brain);
        Move(character, brain);
        character.Add(new UnsteadyAim { mind = mind, brain = brain, sights = sights, sway = skill.Sway });
    }

    /// <summary>How he gets about in a fight.</summary>
    public static void Move(SceneObject character, AICombatBrain brain)
    {
        var mind = character.Get<findObjectivesSystem>();
        brain.randomWalkEnabled = true;
        brain.randomWalkWaitTime = new(2.2f, 4);
        brain.randomWalkDuration = new(1.2f, 2);
        brain.randomWalkRadius = new(3, 5);
        // while he aims, his body turns to where his eyes look, wherever he goes
        character.Get<playerController>().playerCameraTransform = mind.rayCastPosition;
        mind.minAngleToTargetToAttack = 90;
        // no car is a hiding place
        mind.layerToCheckTargets |= 1 << GameLayers.Vehicles;
        character.Get<AINavMesh>().minDistanceToMoveBack = StepsBack;
    }

    /// <param name="near">Metres to which he comes.</param>
    /// <param name="reach">Metres from which on he shoots.</param>
    public static void KeepDistance(findObjectivesSystem mind, float near, float reach)
    {
        mind.SetRangesOfWeapons(reach + 6, reach - 1.5f, reach);
        mind.minDistanceToLookAtTarget = reach + 7;
        mind.minDistanceToEnemyUsingWeapons = mind.minDistanceToEnemyUsingPowers = near;
        if (mind.FightsFromAfar) mind.Get<AINavMesh>().setDistanceToEnemy(near);
    }

    /// <summary>Begins with what he does from afar, and changes to his fists and back.</summary>
    public static playerStatesManager ChangeByDistance(SceneObject character, AIRangedCombatBrain brain, EventList begin, EventList end)
    {
        var combat = character.Get<closeCombatSystem>();
        playerStatesManager states = new()
        {
            useDefaultPlayersMode = true, defaultPlayersModeName = FromAfar,
            playersMode =
            [
                new() { nameMode = FromAfar, activatePlayerModeEvent = begin, deactivatePlayerModeEvent = end },
                new()
                {
                    nameMode = WithFists, activatePlayerModeEvent = new() { { combat.setCurrentPlayerMode, true } },
                    deactivatePlayerModeEvent = new() { { combat.setCurrentPlayerMode, false } }
                },
            ],
        };
        character.Add(states);
        combat.activateCloseCombatSystemAtStart = false;
        brain.eventToChangeAttackMode.Add(states.setPlayerModeByName);
        character.Get<AICloseCombatSystemBrain>().eventToChangeAttackMode.Add(states.setPlayerModeByName);

        return states;
    }
}

/// <summary>Something that he shoots with, and empty hands for whoever comes too near.</summary>
public class GunHands : FightHands
{
    const float Jolts = 3;

    /// <summary>Metres within which he strikes with what he holds, and from which on he takes his time to aim.</summary>
    const float Near = 1.7f, TakesNoAim = 5;

    /// <summary>Seconds for which one sees him take aim.</summary>
    static readonly Vector2 atOnce = new(.1f, .25f), aims = new(.5f, .9f);

    /// <summary>Seconds from one look for a gun to the next, and after one in vain.</summary>
    const float Looks = 2.5f, GivesUp = 15;

    public AIRangedCombatBrain shoots;

    float looksAgain;

    public override bool IsFromAfar => mind.Senses.FightsFromAfar;
    public override AICombatBrain Brain => IsFromAfar ? shoots : brain;
    public override bool CanCover => !IsFromAfar;
    public override float Room => IsFromAfar ? Near : 0;
    public override bool Strikes => IsFromAfar ? mind.Acts && Get<playerActionSystem>().currentActionName == Clips.GunBlow.Name : base.Strikes;

    /// <summary>For whoever is so near, nobody takes aim for long.</summary>
    public override void GoOn()
    {
        shoots.timeToTakeAim = mind.Foe.Metres < TakesNoAim ? atOnce : aims;
        if (!IsFromAfar && mind.Senses.onSpotted && Time.Now > looksAgain) LookForGun();
    }

    /// <summary>Whoever has none left fights with his fists until one lies near.</summary>
    void LookForGun()
    {
        looksAgain = Time.Now + Looks;
        if (shoots is AIFireWeaponsSystemBrain && mind.IsFree && Scenes.FindAll<weaponPickup>().Exists(IsNear))
            Get<playerStatesManager>().setPlayerModeByName(ShootingMind.FromAfar);
    }

    /// <summary>There is none, or none that he can get at.</summary>
    public void GiveUp() => looksAgain = Time.Now + GivesUp;

    bool IsNear(weaponPickup gun) => Vector3.Distance(gun.Transform.Position, Transform.Position) < GunMind.Fetches;

    /// <summary>He has a gun that was somebody else's, who feels it; and he is off with it.</summary>
    public void MakeOff()
    {
        if (mind.Senses.targetToAttack is { } victim)
            applyDamage.Hurt(victim, new(Jolts, mind.Transform.Forward, victim.Transform.Position + Vector3.Up, mind.SceneObject)
            {
                Reaction = Fighting.ReactionTo(Blow.Fists[0])
            });
        mind.Do(Clips.EvadeBack);
    }

    public override void StrikeBack(int more)
    {
        if (!IsFromAfar) base.StrikeBack(more);
        else if (shoots is AIFireWeaponsSystemBrain gun) gun.inputWeaponMeleeAttack();
    }
}
