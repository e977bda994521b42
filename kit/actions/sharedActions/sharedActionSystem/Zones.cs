namespace Qorvel;

/// <summary>Places of the scene that have something for two.</summary>
public partial class sharedActionSystem
{
    [RunTime] public sharedActionZoneManager currentSharedActionZoneManager;
    /// <summary>Of the shared action that plays, or has played last.</summary>
    [RunTime] public sharedActionZone currentZone;

    /// <summary>Whether a place nearby would do for the character, the other one, and a shared action of this name.</summary>
    public bool checkForSharedActioSystemZone(string actionName) =>
        sharedActionSystemInfoList.Find(known => known.Name == actionName) is { } info && currentExternalCharacter != null
        && FindZone(new(info, info.Content, SceneObject, currentExternalCharacter, null)) is not null;

    /// <returns>null when there is none, or when they don't stand right for the best one.</returns>
    Plan FindZone(Plan plan)
    {
        if (currentSharedActionZoneManager == null) currentSharedActionZoneManager = Scenes.Find<sharedActionZoneManager>();
        if (currentSharedActionZoneManager is not { sharedActionZonesEnabled: true } manager) return null;
        if (NearestZone(manager, plan.Info) is not { } zone || !zone.useSharedActionContent) return null;

        zone.storeInitialPosition();
        if (zone.mainSharedActionContent is not { } content) return null;

        (content.Transform.Position, content.Transform.Angles) = (zone.getInitialPosition(), zone.getInitialEuler());
        // each of several players at one screen is one
        bool isPlayer = Get<playerController>() is { usedByAI: false };
        bool leads = zone.setPlayerAsFirstCharacter && isPlayer && !zone.setAIAsFirstCharacterIfSignalOwner;
        var (first, second) = leads ? (SceneObject, currentExternalCharacter) : (currentExternalCharacter, SceneObject);
        string obstacle = !zone.SuitsFirst(first) ? "first character can't play animation for distance or angle"
            : !zone.SuitsSecond(second) ? "second character can't play animation for distance or angle"
            : !zone.SuitsLine(plan.First, plan.Second) ? "angle of characters out of range for zone, cancelling" : null;
        if (obstacle is null) return new(plan.Info, content, first, second, zone);

        Log.If(showDebugPrint, obstacle);
        Log.If(showDebugPrint, $"conditions for zone not achieved {content.Name}");
        return null;
    }

    sharedActionZone NearestZone(sharedActionZoneManager manager, sharedActionSystemInfo info)
    {
        sharedActionZone best = null;
        float least = float.PositiveInfinity;
        foreach (var zone in manager.sharedActionZoneList)
        {
            if (zone is not { ActiveAndEnabled: true, sharedActionZoneEnabled: true } || info.sharedActionNamesMustMatch && zone.sharedActionName != info.Name
                || info.useSharedActionNameListToCheck && !info.sharedActionNameListToCheck.Contains(zone.sharedActionName)) continue;

            var way = zone.Transform.Position - characterTransform.Position;
            float far = way.Length();
            if (far < zone.maxDistanceToUseSharedActionZone ? far < least : zone.IsInBox(way)) (best, least) = (zone, far);
        }
        return best;
    }
}
