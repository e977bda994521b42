namespace HollowHunt;

/// <summary>Has characters of the AI fight with sparks out of their hands: a raised one tells it in time.</summary>
static class SparkMind
{
    const float Near = 7, Reach = 20, Energy = 60;

    public static void Give(SceneObject character, Skill skill)
    {
        skill ??= Skill.Steady;
        GunHands hands = new();
        FistMind.Give(character, skill, hands);
        var (hub, mind) = (character.Get<playerComponentsManager>(), character.Get<findObjectivesSystem>());
        var (sights, ahead) = ShootingMind.Eyes(mind);
        SceneObject muzzle = new("Powers leave here");
        character.Add(muzzle);
        Siphon.Fill(hub, Energy);
        otherPowers powers = new()
        {
            usedByAI = true, mainCameraTransform = sights, playerCollider = character.Get<Collider>(),
            layerToDamage = Firearm.Targets, targetForScorchLayer = GameLayers.Ground, generalAttackDamageMultiplier = .6f * skill.Strength,
            regeneratePower = true, constantRegenerate = true, regenerateTime = 1, regenerateSpeed = 12,
            upperBodyRotationManager = Gaze.Bend(character, ahead, mind.rayCastPosition),
            aimsettings = new() { rightHand = CastingHand.Palm(hub, Bone.RightHand), leftHand = CastingHand.Palm(hub, Bone.LeftHand) },
            shootsettings = new()
            {
                powersSlotsAmount = 1, powerAmount = Energy, maxPowerAmount = Energy, shootZone = muzzle.Transform, targetToDamageLayer = Firearm.Targets
            },
        };
        hub.Add(powers);
        CastingHand.Give(hub);
        Spark.Power.Give(hub);

        AIPowersSystemBrain brain = new()
        {
            mainOtherPowers = powers, attackRate = .3f, setWaitTimeOnFirePowerBlast = true,
            fireTimeRangeBeforeWaitForNextPowerBlast = new(.5f, 1.1f), waitTimeRangeOnFirePowerBlast = new(1.2f, 2),
        };
        hands.shoots = brain;
        ShootingMind.Give(character, skill, brain, sights);
        ShootingMind.KeepDistance(mind, Near, Reach);
        powersAIBehavior behavior = new() { mainAIPowersSystemBrain = brain };
        character.Add(behavior);
        mind.mainPowerAIBehavior = behavior;

        powers.useEventsOnStateChange = true;
        powers.evenOnStateEnabled = new() { mind.setPowersAttackMode, { brain.setSystemActiveState, true } };
        powers.eventOnStateDisabled = new() { { brain.setSystemActiveState, false } };
        ShootingMind.ChangeByDistance(character, brain, new() { { powers.setPowersModeState, true } }, new() { { powers.setPowersModeState, false } });
    }
}
