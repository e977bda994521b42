/*
 * Equips a character with one gun and tunes him to it: a table holds distances, rhythm and damage
 * for each gun, and Think spreads the chosen row over the weapons, the brain and the senses.
 * Events then tie these together. A mode switches the weapons on or off, the weapons pass that on
 * to the brain, and the brain can ask for the other mode by its name.
 */
namespace HollowHunt;

/// <summary>Has somebody of the AI fight with a gun: he raises it, takes aim, fires a few shots and steps aside.</summary>
static class Gunfighting
{
    /// <summary>Of <see cref="playerStatesManager.playersMode"/>.</summary>
    public const string WithGun = "Weapons", WithFists = "Fists";

    /// <summary>How one fights with each gun.</summary>
    /// <param name="Near">How near he comes to whom he fights, in metres.</param>
    /// <param name="Reach">From how far he fires.</param>
    /// <param name="Rate">Seconds from one pull of the trigger to the next.</param>
    /// <param name="Burst">Seconds for which he fires, and</param>
    /// <param name="Pause">between that.</param>
    /// <param name="Damage">Share of what the gun does in a player's hands.</param>
    sealed record Manner(float Near, float Reach, float Rate, Vector2 Burst, Vector2 Pause, float Damage);

    /// <summary>
    /// Burst and Pause are ranges of seconds, not numbers of shots. With .75 seconds between pulls,
    /// the revolver's .1 to 1.4 seconds leave room for one or two; the submachine gun's .35 to .8
    /// seconds at .08 leave room for about five to ten.
    /// </summary>
    static readonly Dictionary<Firearm, Manner> manners = new()
    {
        [Firearms.Pistol] = new(8, 24, .34f, new(.6f, 1.3f), new(.9f, 1.7f), .45f),
        [Firearms.Revolver] = new(9, 24, .75f, new(.1f, 1.4f), new(1.2f, 2), .4f),
        [Firearms.Shotgun] = new(4.5f, 12, .95f, new(.1f, 1), new(1.4f, 2.2f), .4f),
        [Firearms.Rifle] = new(13, 34, .6f, new(.5f, 1.3f), new(1.2f, 2.2f), .33f),
        [Firearms.SubmachineGun] = new(7, 18, .08f, new(.35f, .8f), new(1, 1.8f), .35f),
    };

    /// <summary>
    /// Only these guns may be given to Think, which looks its gun up without a fallback and throws
    /// for one that has no row.
    /// </summary>
    public static IEnumerable<Firearm> Guns => manners.Keys;

    /// <summary>
    /// The character must already have his components hub and senses, and a closeCombatSystem once
    /// Fighting.Think is done, as none of them is checked for null.
    /// </summary>
    public static void Think(SceneObject character, Skill skill, Firearm gun)
    {
        skill ??= Skill.Steady;
        Fighting.Think(character, skill);
        var combat = character.Get<closeCombatSystem>();
        // He begins with the gun, so his fists stay off until the mode named WithFists turns them
        // on.
        combat.activateCloseCombatSystemAtStart = false;

        var (hub, mind) = (character.Get<playerComponentsManager>(), character.Get<findObjectivesSystem>());
        // Reach also sets the stages of an approach, each farther out than the next. For the
        // pistol's 24 metres he looks at his target from 31, draws from 30, aims from 26 and
        // shoots from 24, and Near keeps him 8 metres away.
        var manner = manners[gun];
        // Both hang below the point his senses look from, so they turn with it; the second lies 30
        // metres ahead, for his upper body to bend towards.
        SceneObject sights = new("Sights"), ahead = new("Aimed at") { Position = new(0, 0, 30) };
        mind.rayCastPosition.SceneObject.Add(sights);
        mind.rayCastPosition.SceneObject.Add(ahead);
        var weapons = Arming.Give(character, hub.mainIKSystem, gun);
        hub.mainPlayerWeaponsManager = weapons;
        (weapons.usedByAI, weapons.mainCameraTransform, weapons.weaponsSlotsAmount) = (true, sights.Transform, Firearms.All.Length);
        weapons.upperBodyRotationManager = Gaze.Bend(character, ahead.Transform, mind.rayCastPosition);
        (weapons.drawKeepWeaponWhenModeChanged, weapons.notActivateWeaponsAtStart) = (true, true);
        // Two shares multiplied: a pistol at .45 in the hands of somebody with a strength of 1
        // does 45 percent of its damage.
        weapons.damageMultiplierStat = manner.Damage * skill.Strength;
        weapons.weaponsList[0].weaponSystemManager.weaponSettings.infiniteAmmo = true;

        AIFireWeaponsSystemBrain brain = new()
        {
            mainPlayerWeaponsManager = weapons, attackEnabled = true, fireWeaponAttackRate = manner.Rate,
            setWaitTimeOnFireWeaponBlast = true, fireTimeRangeBeforeWaitForNextWeaponBlast = manner.Burst, waitTimeRangeOnFireWeaponBlast = manner.Pause,
            timeToTakeAim = new(.5f, .9f), timeToAimAtHiddenTarget = 1.4f, layerOfFriends = 1 << GameLayers.Characters | 1 << GameLayers.Hunters,
            randomWalkEnabled = true, randomWalkWaitTime = new(2.2f, 4), randomWalkDuration = new(1.2f, 2), randomWalkRadius = new(3, 5),
            ignoreCheckIfUsableWeaponsPrefabListActive = true,
        };
        weaponsAIBehavior behavior = new() { mainAIFireWeaponsSystemBrain = brain };
        character.Add(brain);
        character.Add(behavior);
        // This gets the same sights that the weapons use as their camera, so what sways them also
        // sways his shots.
        character.Add(new UnsteadyAim { mind = mind, brain = brain, sights = sights.Transform, sway = skill.Sway });
        mind.mainWeaponAIBehavior = behavior;
        (mind.minDistanceToDraw, mind.minDistanceToAim, mind.minDistanceToShoot, mind.minDistanceToLookAtTarget) =
            (manner.Reach + 6, manner.Reach + 2, manner.Reach, manner.Reach + 7);
        (mind.minDistanceToEnemyUsingWeapons, mind.minAngleToTargetToAttack) = (manner.Near, 90);

        (weapons.useEventsOnStateChange, weapons.evenOnStateEnabled, weapons.eventOnStateDisabled) =
            (true, new() { mind.setWeaponsAttackMode, { brain.setWeaponsSystemActiveState, true } }, new() { { brain.setWeaponsSystemActiveState, false } });
        // The default must be the name of one of the modes below, and it matches the fists being
        // off at the start.
        playerStatesManager states = new() { useDefaultPlayersMode = true, defaultPlayersModeName = WithGun };
        states.playersMode =
        [
            new()
            {
                // Turning the weapons on raises their state event, which sets the senses to
                // weapons and starts the brain; the brain needs no call of its own here.
                nameMode = WithGun, activatePlayerModeEvent = new() { { weapons.setWeaponsModeActive, true } },
                deactivatePlayerModeEvent = new() { { weapons.setWeaponsModeActive, false } }
            },
            new()
            {
                nameMode = WithFists, activatePlayerModeEvent = new() { { combat.setCurrentPlayerMode, true } },
                deactivatePlayerModeEvent = new() { { combat.setCurrentPlayerMode, false } }
            },
        ];
        character.Add(states);
        // The brain hands over a mode's name, so renaming a mode means checking what the brain
        // sends.
        brain.eventToChangeAttackMode.Add(states.setPlayerModeByName);
    }
}
