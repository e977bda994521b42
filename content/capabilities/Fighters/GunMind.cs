/*
 * Builds a gun fighter on top of a fist fighter: the fists, weapons, brain and senses are set up
 * first and then joined by events. GunHands, the weapons manager and the brain are shared by what
 * follows, so each is made before whatever points to it. Switching to the mode from afar turns the
 * weapons on, and their state event then wakes the brain; when no weapon is to be had, the brain's
 * event leads back to fists.
 */
namespace HollowHunt;

/// <summary>Has characters of the AI fight with a gun: they raise it, take aim, fire a few shots and step aside.</summary>
public static class GunMind
{
    /// <summary>Metres to a gun that somebody fetches who has lost his own, and from which he snatches one out of somebody's hands.</summary>
    internal const float Fetches = 14;
    const float Snatches = 2.4f;

    /// <summary>Seconds until a blow with a gun does.</summary>
    const float Lands = .27f;

    public static void Give(SceneObject character, Skill skill, Firearm gun)
    {
        // Fighter.Make passes null unless told otherwise, and Strength is read further down.
        skill ??= Skill.Steady;
        GunHands hands = new();
        FistMind.Give(character, skill, hands);
        var (hub, mind) = (character.Get<playerComponentsManager>(), character.Get<findObjectivesSystem>());
        var (sights, ahead) = ShootingMind.Eyes(mind);
        var weapons = Arming.Give(character, hub.mainIKSystem, gun);
        hub.mainPlayerWeaponsManager = weapons;
        weapons.usedByAI = true;
        weapons.mainCameraTransform = sights;
        weapons.weaponsSlotsAmount = Firearms.All.Length;
        weapons.upperBodyRotationManager = Gaze.Bend(character, ahead, mind.rayCastPosition);
        weapons.drawKeepWeaponWhenModeChanged = true;
        weapons.notActivateWeaponsAtStart = weapons.useCustomLayerToCheck = true;
        weapons.canDropWeapons = weapons.dropCurrentWeaponWhenDie = weapons.dropWeaponsOnlyIfUsing = true;
        weapons.usableWeaponPrefabInfoList = GunInHand.Known;
        // The gun he starts with needs its own model to leave behind; those in Known got theirs
        // when that list was built.
        GunInHand.Leaves(weapons.weaponsList[0].SceneObject, gun);

        // The hit is checked .27 seconds into the movement, not at its start. GunHands.Strikes
        // knows the blow by this same clip name.
        var blow = Actions.Add(character, Clips.GunBlow.Name, Clips.GunBlow.Length * .9f, onTheWay: true);
        (blow.useEventInfoList, blow.eventInfoList) = (true, [new() { delayToActivate = Lands, eventToUse = new() { weapons.checkMeleeAttackExternally } }]);

        AIFireWeaponsSystemBrain brain = new()
        {
            mainPlayerWeaponsManager = weapons, setWaitTimeOnFireWeaponBlast = true, ignoreCheckIfUsableWeaponsPrefabListActive = true,
            pauseFireWeaponDuringWalkEnabled = false,
            searchWeaponsPickupsOnLevelIfNoWeaponsAvailable = true, useMaxDistanceToGetPickupWeapon = true, maxDistanceToGetPickupWeapon = Fetches,
            stealWeaponFromCurrentTarget = true, probabilityToStealWeapon = 40, useMaxDistanceToStealWeapon = true, maxDistanceToGetStealWeapon = Snatches,
            useEventOnSteal = true, eventOnStealWeapon = { hands.MakeOff },
            useEventsOnNoWeaponsAvailable = true, useEventsOnNoWeaponsAvailableAfterCheckWeaponsOnScene = true,
        };
        // GunHands.GoOn uses this without a null check, so it has to be set before he fights.
        hands.shoots = brain;
        ShootingMind.Give(character, skill, brain, sights);
        // Rate, bursts, harm and distances are not set here: GunInHand takes them from the gun's
        // Manner, and again whenever he holds another.
        character.Add(new GunInHand { weapons = weapons, brain = brain, strength = skill.Strength });
        weaponsAIBehavior behavior = new() { mainAIFireWeaponsSystemBrain = brain };
        character.Add(behavior);
        mind.mainWeaponAIBehavior = behavior;

        weapons.useEventsOnStateChange = true;
        weapons.evenOnStateEnabled = new() { mind.setWeaponsAttackMode, { brain.setWeaponsSystemActiveState, true } };
        weapons.eventOnStateDisabled = new() { { brain.setWeaponsSystemActiveState, false } };
        var states = ShootingMind.ChangeByDistance(character, brain, new() { { weapons.setWeaponsModeActive, true } },
            new() { { weapons.setWeaponsModeActive, false } });
        // GiveUp puts off the next look by 15 seconds. Otherwise a gun lying within 14 metres that
        // he can't reach would soon draw him out of his fists again.
        brain.eventOnNoWeaponsAvailable.Add(hands.GiveUp);
        brain.eventOnNoWeaponsAvailable.Add(states.setPlayerModeByName, ShootingMind.WithFists);
    }
}
