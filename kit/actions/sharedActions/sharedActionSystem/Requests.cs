/*
 * Decides whether a shared action asked for by name may begin, and hands it to Begin as a Plan.
 * Request looks up the name, settles who is first and second, prefers a zone if the info wants
 * one, and then checks orientation, weapons and the remaining conditions in Obstacle. A wrong side
 * or a wrong weapon may lead to a new Request for another name, at most once for each reason.
 * Until Begin is called no character is changed, and a refusal is reported through
 * checkEventOnSharedActionResult.
 */
namespace Qorvel;

/// <summary>Somebody wants to begin: whether both may, and who takes which part.</summary>
public partial class sharedActionSystem
{
    /// <summary>Metres from the ground to a chest, by which two have to reach each other, and how wide one is there.</summary>
    const float Chest = 1.1f, Shoulders = .2f;

    public void activateRandomSharedActionByName(string actionName)
    {
        if (!useRandomSharedActionInfoListEnabled || !sharedActionEnabled) return;

        // An unknown or disabled list, or an empty name drawn from it, ends here without any
        // event.
        if (randomSharedActionInfoList.Find(choice => choice.Name == actionName) is { enabled: true } choices
            && Chance.Pick(choices.randomSharedActionNameList) is { Length: > 0 } chosen) activateSharedActionByName(chosen);
    }

    public void activateSharedActionByName(string actionName) => Request(actionName, turned: false, rearmed: false);

    /// <param name="turned">Stands for one that asks for the other side of somebody.</param>
    /// <param name="rearmed">Stands for one that asks for another weapon.</param>
    void Request(string actionName, bool turned, bool rearmed)
    {
        // Cleared first, so that each way out below reads as not found; Begin alone sets it again.
        lastSharedActionFound = false;
        if (!sharedActionEnabled) return;

        var info = sharedActionSystemInfoList.Find(known => known.Name == actionName);
        if (useActionsToIgnoreList && actionsToIgnoreList.Contains(actionName))
        {
            Refuse(actionName, $"action found on the action to ignore list {actionName}");
            return;
        }
        if (info is not { sharedActionEnabled: true } || currentExternalCharacter == null || currentExternalCharacter == SceneObject)
        {
            Refuse(actionName, $"action not found or action disabled or not conditions achieved {actionName}");
            return;
        }

        // If this character A asks B and setThisCharacterAsFirstCharacter is off, B is first and A
        // second.
        var (first, second) = info.setThisCharacterAsFirstCharacter ? (SceneObject, currentExternalCharacter) : (currentExternalCharacter, SceneObject);
        Plan plan = new(info, info.Content, first, second, null);
        if (info.searchSharedActionZonesOnSceneEnabled && !ignoreSharedActionZonesEnabled)
        {
            var zone = FindZone(plan);
            Log.If(showDebugPrint, zone is null ? "not zone found or conditions not achieved for zone, using regular shared action"
                : "zone found and conditions achieved for zone");
            // The zone's plan replaces the whole regular one, the parts of the characters
            // included, which the zone may assign the other way round.
            plan = zone ?? plan;
        }
        // Both action systems have to be there, since Obstacle and Play use them without another
        // check.
        if (plan.Content is not { firstCharacterActionSystem: not null, secondCharacterActionSystem: not null } content)
        {
            Refuse(actionName, $"shared action and zone not found {actionName}");
            return;
        }

        // Skipped for a zone, which has already judged distance and angle in FindZone. Otherwise,
        // with actionToPlayInFrontOfCharacter set and the other behind, false != true and the side
        // is wrong.
        if (plan.Zone == null && info.checkCharacterOrientation && IsBefore(currentExternalCharacter) != info.actionToPlayInFrontOfCharacter)
        {
            Log.If(showDebugPrint, "orientation on characters not correct, checking to play extra action");
            // The flag is handed on, so two infos that name each other can't call in circles.
            // Events then carry the name of the new request.
            if (info.useExtraSharedActionIfIncorrectOrientation && !turned)
                Request(info.extraSharedActionIfIncorrectOrientationName, turned: true, rearmed);
            else Refuse(actionName, $"extra shared action to play for different angle not found {actionName}");
            return;
        }
        // Without an alternative, or when this already is one, the request goes on to Obstacle,
        // which refuses it for the weapons.
        if (content.ChecksWeapons && !content.SuitsWeapons(plan.First, plan.Second) && content.useAlternativeSharedActionIfConditionsFailed && !rearmed)
        {
            Request(content.alternativeSharedActionName, turned, rearmed: true);
            return;
        }
        if (Obstacle(plan) is { } obstacle)
        {
            Log.If(showDebugPrint, obstacle);
            Refuse(actionName, $"conditions not achieved {actionName}");
            return;
        }
        Begin(plan);
    }

    void Refuse(string actionName, string why)
    {
        Log.If(showDebugPrint, why);
        checkEventOnSharedActionResult(false, actionName);
    }

    /// <summary>
    /// Half of all directions count as before: 3 metres aside and half a metre ahead gives 0.5 and
    /// is before, while exactly beside gives 0 and is not.
    /// </summary>
    bool IsBefore(SceneObject other) => Vector3.Dot(other.Transform.Position - characterTransform.Position, characterTransform.Forward) > 0;

    /// <summary>
    /// Gives the first reason against it, or null when nothing stands in the way.
    /// </summary>
    string Obstacle(Plan plan)
    {
        var (info, content) = (plan.Info, plan.Content);
        // Only this character's stats are asked, whichever part he takes.
        if (content.checkCharacterStats && !ignoreStatsCheckEnabled && !content.SuitsStats(mainPlayerStatsSystem)) return "stat condition not reached ";
        // With 30, a draw of 29 passes and 30 fails; with 0 none passes. The info's draw below is
        // separate, so 50 on both lets about a quarter through.
        if (content.useProbabilityToUseAction && content.probabilityToUseAction <= Chance.Range(0, 100))
            return "probability to play action not high enough on shared action content";
        if (!content.SuitsWeapons(plan.First, plan.Second)) return "one of the characters holds another weapon";
        if (info.useProbabilityToUseAction && info.probabilityToUseAction <= Chance.Range(0, 100))
            return "probability to play action not high enough on shared action info";
        if (applyDamage.checkIfDead(plan.First) || applyDamage.checkIfDead(plan.Second)) return "one of the characters to play the action is already dead";
        if (Qorvel_Utils.isSharedActionActiveOnCharacter(plan.First) || Qorvel_Utils.isSharedActionActiveOnCharacter(plan.Second))
            return "one of the characters is already using a shared action in process";
        // Comparing with true also refuses a character without a player action system, on which
        // Begin relies.
        if (PlayerOf(plan.First)?.CanJoin(content.firstCharacterActionSystem) != true
            || PlayerOf(plan.Second)?.CanJoin(content.secondCharacterActionSystem) != true)
            return "one of the characters can't do anything now";
        return HasWay(plan) ? null : "something is between the characters";
    }

    /// <summary>Nobody reaches through a wall.</summary>
    static bool HasWay(Plan plan)
    {
        var (from, to) = (plan.First.Transform, plan.Second.Transform);
        Vector3 chest = from.Position + from.Up * Chest, way = to.Position + to.Up * Chest - chest;
        List<Hit> hits = [];
        // The length ends the cast at the second one's chest, so a wall behind him doesn't matter.
        // No hits at all means the way is free.
        Physics.SphereCastAll(chest, Shoulders, way, hits, way.Length(), triggers: false);
        // others who stand there make room
        return hits.TrueForAll(hit => hit.Transform.IsBelow(from) || hit.Transform.IsBelow(to) || applyDamage.isCharacter(hit.SceneObject)
            || hit.Collider.Get<Body>() is { IsKinematic: false });
    }

    /// <summary>
    /// Null for a missing character as well as for one without the components, so callers need a
    /// single test.
    /// </summary>
    static playerActionSystem PlayerOf(SceneObject character) =>
        character == null || character.Get<playerComponentsManager>() is not { mainPlayerActionSystem: var player } || player == null ? null : player;

    /// <summary>Who would do what, and where.</summary>
    sealed record Plan(sharedActionSystemInfo Info, sharedActionContent Content, SceneObject First, SceneObject Second, sharedActionZone Zone);
}
