namespace HollowHunt;

/// <summary>What a hunter notices, and how long it takes to be sure.</summary>
public static class Senses
{
    /// <summary>Hunters see past each other.</summary>
    static readonly int sight = GameLayers.Hides | 1 << GameLayers.Characters;

    /// <summary>Of a noise that wants to be heard, and metres to which it is.</summary>
    public const int Call = 1;
    public const float Calls = 30;

    static readonly noiseReactionData reactions = new()
    {
        noiseReactionInfoList = [new() { Name = "Call", ID = Call, checkNoiseOrigin = true, useMaxNoiseDistance = true, maxNoiseDistance = Calls }]
    };

    /// <summary>Gives a character of the AI its mind, with eyes at the height of its head.</summary>
    public static findObjectivesSystem Give(SceneObject character, float height, Creature creature)
    {
        var temper = creature.Temper;
        SphereCollider ball = new() { Radius = temper.SureSight, IsTrigger = true, Center = new(0, height / 2, 0) };
        SceneObject around = new("Around") { Layer = GameLayers.Senses, Parts = [ball] };
        headTrackTarget gaze = new() { minDistanceToLook = 20 };
        SceneObject eyes = new("Eyes") { Position = new(0, height * .92f, 0), Parts = [new SceneObject("Gaze") { Position = new(0, 0, 9), Parts = [gaze] }] };
        AIViewTriggerSystem view = new() { onTriggerEnter = true, onTriggerExit = true };
        SceneObject ahead = new("View")
        {
            Layer = GameLayers.Senses,
            Parts = [new BoxCollider { IsTrigger = true, Center = new(0, height / 2, temper.Sight / 2), Size = new(16, 5, temper.Sight) }, view]
        };

        findObjectivesSystem mind = new()
        {
            rayCastPosition = eyes.Transform, fovTrigger = ball, mainAIViewTriggerSystem = view,
            layerToCheckTargets = 1 << GameLayers.Characters, layerMask = sight, layerToCheckRaycastToViewTarget = sight,
            visionRange = temper.View, minDistanceToAdquireTarget = 2.2f, lookAtTargetSpeed = 6,
            timeToCheckSuspect = 1.4f, extraFieldOfViewRadiusOnSpot = 14,
            layerToCheckNoises = GameLayers.Ground, raycastDistanceToCheckNoises = 4, timeToCheckNoise = 5,
            useNoiseReactionInfo = true, mainNoiseReactionData = reactions,
            useMaxHearDistance = true, maxHearDistance = temper.Hearing, layerMaskToRaycastToWander = GameLayers.Ground, followPartnerOnTrigger = false,
            alertFactionOnSpotted = true, alertFactionRadius = 12, attackType = findObjectivesSystem.AIAttackType.closeCombat, minDistanceToCloseCombat = 1.6f,
            minDistanceToEnemyUsingCloseCombat = .2f, useEventToSendRemovedTarget = true,
        };
        Mind thoughts = new() { creature = creature, ahead = gaze };
        mind.eventToSendRemovedTarget.Add(thoughts.Lose);

        characterFactionManager faction = new() { factionName = Factions.Monsters };
        character.Add([around, eyes, ahead]);
        foreach (Component part in (Component[])[faction, mind, thoughts]) character.Add(part);
        return mind;
    }
}
