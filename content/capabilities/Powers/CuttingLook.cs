namespace HollowHunt;

/// <summary>A beam out of one's eyes: it burns what it rests on, and cuts what it is drawn across.</summary>
static class CuttingLook
{
    public static readonly Ability Ability = new("Cutting look", new Sigil().Arc(0, -.5f, .8f, 50, 130).Arc(0, .5f, .8f, 230, 310).Dot(0, 0, .17f)
        .Line((-.75f, -.75f), (.75f, .75f)), Make)
    {
        Says = "Cuts whatever you draw your eyes across"
    };

    static readonly Color heat = new(1, .25f, .1f);

    static customAbilitySystem Make(playerComponentsManager character)
    {
        var (body, eyes) = (character.SceneObject, character.mainPlayerController.mainCameraTransform);
        SceneObject frame = new("Cut"), beam = new("Beam");
        LineRenderer line = new() { Material = new(Shader.Glowing) { Color = new(5, 1.2f, .5f) }, StartWidth = .016f, EndWidth = .016f };
        SoundSource burns = new() { Sound = Forces.Beam, Loop = true, PlayOnStart = true, FarDistance = 40 };
        simpleLaser laser = new()
        {
            lRenderer = line, maxWidth = .02f, layer = Firearm.Targets, laserCanBeUsed = true, mainCameraTransform = eyes, useObjectsToIgnoreList = true,
            objectsToIgnoreList = [body], applyDamageActive = true, damageAmount = 5, applyDamageRate = .12f, damageCanBeBlocked = false,
            useLaserDot = true, laserDot = new("Heat") { new Light { Color = heat, Intensity = 4, Range = 3 } },
        };
        beam.Active = laser.laserDot.Active = false;
        foreach (var part in (Component[])[line, laser, burns]) beam.Add(part);
        sliceSystem blade = new()
        {
            playerGameObject = body, targetToDamageLayer = Firearm.Targets, activateDamageOnSlice = true, damageAmountToApplyOnSlice = 20,
            ignoreTimeBulletOnRegularSlice = true,
        };
        laserVisionSystem look = new()
        {
            mainLayermask = Firearm.Targets, laserRaycastDistance = 40, sliceObjectsActiveRate = .3f, minLaserMovementToActivateSlice = .35f,
            laserGameObject = beam, laserPositionTransform = eyes, laserDirectionTransform = eyes, mainSliceSystem = blade,
            cutOverlapBoxSize = new(1.2f, .04f, 2.4f),
            cutParentRefence = frame.Transform, cutPositionTransform = frame.Transform, cutDirectionTransform = frame.Transform,
        };
        body.Add(new SceneObject("Cutting look") { blade, look, frame, laser.laserDot });
        Worn between = new() { body = character.mainPlayerController.animator, from = Bone.Head, to = Bone.Head, off = new(0, .105f, .11f) };
        body.Add(new SceneObject("Between the eyes") { between, beam });
        return new()
        {
            useInputOnPressDown = true, useInputOnPressUp = true, useEventOnPressDown = true,
            eventOnPressDown = new() { { look.setLaserVisionActiveState, true } },
            useEventOnPressUp = true, eventOnPressUp = new() { { look.setLaserVisionActiveState, false } },
            useEnergyOnAbility = true, useEnergyWithRate = true, energyAmountUsed = .45f, updateAbilityActive = true,
            useEventOnDeactivateAbility = true, eventOnDeactivateAbility = new() { { look.setLaserVisionActiveState, false } },
            useEventOnDisableAbility = true, eventOnDisableAbility = new() { { look.setLaserVisionActiveState, false } },
            deactivateAbilityWhenChangeToAnother = true,
        };
    }
}
