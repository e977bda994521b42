namespace HollowHunt;

/// <summary>Has characters of the AI fight with a gun: they raise it, take aim, fire a few shots and step aside.</summary>
public static class GunMind
{
    /// <summary>How one fights with a gun.</summary>
    /// <param name="Near">How near he comes to whom he fights, in metres.</param>
    /// <param name="Reach">From how far he fires.</param>
    /// <param name="Rate">Seconds from one pull of the trigger to the next.</param>
    /// <param name="Burst">Seconds for which he goes on firing, and</param>
    /// <param name="Pause">between that.</param>
    /// <param name="Harm">Share of what the gun does in a player's hands.</param>
    sealed record Manner(float Near, float Reach, float Rate, Vector2 Burst, Vector2 Pause, float Harm);

    static readonly Dictionary<Firearm, Manner> manners = new()
    {
        [Firearms.Pistol] = new(8, 24, .34f, new(.6f, 1.3f), new(.9f, 1.7f), .4f),
        [Firearms.Revolver] = new(9, 24, .75f, new(.1f, 1.4f), new(1.2f, 2), .36f),
        [Firearms.Shotgun] = new(4.5f, 12, .95f, new(.1f, 1), new(1.4f, 2.2f), .34f),
        [Firearms.Rifle] = new(13, 34, .6f, new(.5f, 1.3f), new(1.2f, 2.2f), .3f),
        [Firearms.SubmachineGun] = new(7, 18, .08f, new(.35f, .8f), new(1, 1.8f), .32f),
    };

    public static void Give(SceneObject character, Skill skill, Firearm gun)
    {
        skill ??= Skill.Steady;
        ShootingWits wits = new();
        Fighting.Think(character, skill, wits);
        var (hub, mind, manner) = (character.Get<playerComponentsManager>(), character.Get<findObjectivesSystem>(), manners[gun]);
        var (sights, ahead) = ShootingMind.Eyes(mind);
        var weapons = Arming.Give(character, hub.mainIKSystem, gun);
        hub.mainPlayerWeaponsManager = weapons;
        (weapons.usedByAI, weapons.mainCameraTransform, weapons.weaponsSlotsAmount) = (true, sights, Firearms.All.Length);
        weapons.upperBodyRotationManager = Gaze.Bend(character, ahead, mind.rayCastPosition);
        (weapons.drawKeepWeaponWhenModeChanged, weapons.notActivateWeaponsAtStart, weapons.useCustomLayerToCheck) = (true, true, true);
        weapons.damageMultiplierStat = manner.Harm * skill.Strength;
        weapons.weaponsList[0].weaponSystemManager.weaponSettings.infiniteAmmo = true;

        AIFireWeaponsSystemBrain brain = new()
        {
            mainPlayerWeaponsManager = weapons, fireWeaponAttackRate = manner.Rate, setWaitTimeOnFireWeaponBlast = true,
            fireTimeRangeBeforeWaitForNextWeaponBlast = manner.Burst, waitTimeRangeOnFireWeaponBlast = manner.Pause,
            ignoreCheckIfUsableWeaponsPrefabListActive = true,
        };
        wits.shoots = brain;
        ShootingMind.Give(character, skill, brain, sights, manner.Near, manner.Reach);
        weaponsAIBehavior behavior = new() { mainAIFireWeaponsSystemBrain = brain };
        character.Add(behavior);
        mind.mainWeaponAIBehavior = behavior;

        (weapons.useEventsOnStateChange, weapons.evenOnStateEnabled, weapons.eventOnStateDisabled) =
            (true, new() { mind.setWeaponsAttackMode, { brain.setWeaponsSystemActiveState, true } }, new() { { brain.setWeaponsSystemActiveState, false } });
        ShootingMind.ChangeByDistance(character, brain, new() { { weapons.setWeaponsModeActive, true } }, new() { { weapons.setWeaponsModeActive, false } });
    }
}
