/*
 * Runs a shared action from the moment its conditions hold until both characters are done or one
 * of them is torn out of it. Begin puts the content object in its place, records who takes part,
 * switches off contact between the two and starts the Play routine, which lets both join and waits
 * for the end. Meanwhile each physics step checks whether both can still go on. The end of Play
 * and stopSharedActionDueToCharactersUnableToFinish both lead to Finish, which takes back the
 * marks, the ignored contact and the pause of the others.
 */
namespace Qorvel;

/// <summary>Both are brought to their places, begin at once, and are watched until the end.</summary>
public partial class sharedActionSystem
{
    /// <summary>Seconds after which they begin though somebody isn't there yet.</summary>
    const float LongestWait = 5;

    /// <summary>Ends when somebody dies, as far as the shared action says so.</summary>
    public bool checkCharacterStatusToStopSharedActionEnabled = true;

    // the others of the AI meanwhile stand still; or only don't attack, and may walk about
    public bool pauseAIAroundDuringActionActive, pauseAIAttackAroundDuringActionActive, enableRandomWalkOnAIAroundDuringActionActive;

    /// <summary>
    /// Set in Begin and kept after the end, so it is plays, not these, that tells whether something
    /// is running.
    /// </summary>
    playerActionSystem first, second;
    Routine updateCoroutine;
    /// <summary>
    /// The last two remember what was really changed, so that the end takes back no more than that.
    /// </summary>
    bool plays, pausedOthers, touchedBefore;

    protected override void OnPhysicsStep()
    {
        if (plays) checkCharacterStatus();
    }

    protected override void OnDisable() => stopSharedActionDueToCharactersUnableToFinish();

    void Begin(Plan plan)
    {
        var content = Prepare(plan);
        // The conditions may have been checked on the prefab's content, to which info.Content
        // falls back; from here on the plan has to carry the instance, or Place would move the
        // prefab.
        plan = plan with { Content = content };
        Place(plan);
        currentActionInfo = plan.Info;
        currentSharedActionContent = content;
        (currentZone, usingSharedActionZoneResult) = (plan.Zone, plan.Zone != null);
        (firstCharacter, secondCharacter) = (plan.First, plan.Second);
        // Neither can be null here, because Obstacle turns down a plan for which PlayerOf finds
        // nobody.
        first = PlayerOf(plan.First);
        second = PlayerOf(plan.Second);
        (content.firstCharacter, content.secondCharacter) = (firstCharacter, secondCharacter);
        first.Leave();
        second.Leave();
        // Has to be true before the routine starts: Join returns it, and false would make Play
        // break off.
        plays = true;
        Mark(true);
        Touch(false);
        checkAIAroundState(true);
        if (plan.Zone is { disableSharedActionZoneAfterUse: true } zone) zone.setSharedActionZoneEnabledState(false);

        Log.If(showDebugPrint, "conditions for the shared action achieved, activating coroutine");
        StartRoutine(ref updateCoroutine, Play(content));
        // Read back instead of taken as true: when a Join is refused while StartRoutine still
        // runs, the stop has already cleared it.
        lastSharedActionFound = plays;
        checkEventOnSharedActionResult(plays, plan.Info.Name);
    }

    /// <summary>The shared action's own object, which is made when it is first needed.</summary>
    static sharedActionContent Prepare(Plan plan)
    {
        if (plan.Zone != null) return plan.Content;

        var info = plan.Info;
        // Cloned only when the info has neither object nor content; the result is stored in the
        // info below, so the next request uses it again.
        if (info.sharedActionGameObject == null && info.mainSharedActionContent == null) info.sharedActionGameObject = info.sharedActionPrefab.Clone();
        var content = info.mainSharedActionContent != null ? info.mainSharedActionContent : info.sharedActionGameObject.Get<sharedActionContent>();
        (info.mainSharedActionContent, info.sharedActionGameObject) = (content, content.SceneObject);
        content.SceneObject.Active = true;
        return content;
    }

    static void Place(Plan plan)
    {
        var (content, zone) = (plan.Content, plan.Zone);
        // The second character wins if both flags are set; with neither there is no anchor and the
        // content stays where it is.
        var (anchor, other) = content.adjustPositionToSecondCharacter ? (plan.Second.Transform, plan.First.Transform)
            : content.adjustPositionToFirstCharacter ? (plan.First.Transform, plan.Second.Transform) : (null, null);
        // A zone that allows no range keeps the content exactly at the initial place FindZone has
        // given it.
        if (anchor == null || zone is { useZonePositionRange: false, useZoneRotationRange: false }) return;

        var place = content.Transform;
        place.Position = zone is { useZonePositionRange: true } ? zone.Within(anchor.Position) : anchor.Position;
        if (!content.alignMainSharedActionGameObjectToBothCharacters) return;

        // Without a zone the turn starts from the anchor's rotation; with one it starts from the
        // zone's own, so that rotationRange is measured from there.
        if (zone == null) place.Rotation = anchor.Rotation;
        var way = zone is { useCustomSharedZoneRotationCenter: true, customSharedZoneTransform: { } center } ? center.Position - place.Position
            : other.Position - anchor.Position;
        // Flattening the way keeps the turn about the content's own up axis, even if the other
        // stands higher. If he is 50 degrees aside, the content turns by 50, but with a
        // rotationRange of 30 only by 30.
        float angle = Vector3.SignedAngle(place.Forward, way.OnPlane(place.Up), place.Up);
        if (zone is { useZoneRotationRange: true }) angle = Math.Clamp(angle, -zone.rotationRange, zone.rotationRange);
        place.Rotation = Quaternion.About(place.Up, angle) * place.Rotation;
    }

    IEnumerator<Wait> Play(sharedActionContent content)
    {
        // When both or neither have to move, both join at once. When only the first moves, he
        // joins now and waits on his spot, and the second joins after the loop below.
        bool movesFirst = content.matchPositionUsedOnAction && content.adjustMatchPositionOnFirstCharacter,
            movesSecond = content.matchPositionUsedOnAction && content.adjustMatchPositionOnSecondCharacter, together = movesFirst == movesSecond;
        // who is on his spot waits there for the other
        if ((together || movesFirst) && !Join(first, content.firstCharacterActionSystem, movesFirst)) yield break;
        if ((together || movesSecond) && !Join(second, content.secondCharacterActionSystem, movesSecond)) yield break;

        if (movesFirst || movesSecond)
        {
            // The loop lets at least one frame pass and ends when everyone who moves is on his
            // spot, or after LongestWait.
            float latest = Time.Now + LongestWait;
            do yield return Wait.Frame;
            while (Time.Now < latest && (movesFirst && !first.IsOnSpot || movesSecond && !second.IsOnSpot));

            Log.If(showDebugPrint, "characters actions position adjusted, continue");
            // Whoever had no way to go joins only now, without waiting, so that he doesn't begin
            // while the other is still moving.
            if (!movesSecond && !Join(second, content.secondCharacterActionSystem, false)) yield break;
            if (!movesFirst && !Join(first, content.firstCharacterActionSystem, false)) yield break;

            // Released one right after the other, so that neither gets a head start.
            first.setWaitToPlayAnimationAfterAdjustPositionActiveState(false);
            second.setWaitToPlayAnimationAfterAdjustPositionActiveState(false);
        }
        yield return Wait.Frame;

        Log.If(showDebugPrint, "checking when both actions are complete");
        float one = first.getCurrentActionDuration(), another = second.getCurrentActionDuration();
        // An upper limit, should one of them never report his end. Durations 3 and 3 give max(4,
        // 3.1) = 4 seconds; 4 and 1 give max(3.33, 4.1) = 4.1, so the longer one always fits in.
        float end = Time.Now + MathF.Max((one + another) / 1.5f, MathF.Max(one, another) + .1f);
        while (Time.Now < end && (first.Plays(content.firstCharacterActionSystem) || second.Plays(content.secondCharacterActionSystem)))
            yield return Wait.Frame;

        Log.If(showDebugPrint, "both actions complete");
        Finish();
    }

    /// <summary>Ends whatever he does for it.</summary>
    bool Join(playerActionSystem who, actionSystem action, bool waits)
    {
        Qorvel_Utils.disableCurrentAttackInProcess(who.SceneObject);
        // A stop that came during the join has cleared plays, and Play then has to break off
        // although the join itself succeeded.
        if (who.Join(action, waits)) return plays;

        stopSharedActionDueToCharactersUnableToFinish();
        return false;
    }

    public void checkCharacterStatus()
    {
        var content = currentSharedActionContent;
        // Tested first, since the checks after it read content and both characters without asking
        // for null.
        bool gone = content == null || first == null || second == null || !first.ActiveAndEnabled || !second.ActiveAndEnabled;
        if (gone || IsTornOut(first, content.firstCharacterActionSystem, content.stopActionIfFirstCharacterIsDead)
            || IsTornOut(second, content.secondCharacterActionSystem, content.stopActionIfSecondCharacterIsDead))
            stopSharedActionDueToCharactersUnableToFinish();
    }

    bool IsTornOut(playerActionSystem who, actionSystem action, bool stopsIfDead)
    {
        // he has done his part, whatever becomes of him now
        if (who.HasDone(action)) return false;
        // For a dead one the settings alone decide. If none of them ends the shared action, the
        // tests below are passed over, or his ragdoll would end it all the same.
        if (!who.isPlayerAlive())
            return checkCharacterStatusToStopSharedActionEnabled && (stopsIfDead || currentSharedActionContent.stopActionIfAnyCharacterIsDead);

        // Somebody who still waits for his turn to join doesn't play yet either; HasJoined keeps
        // him from counting as torn out.
        return who.HasJoined(action) && !who.Plays(action) || who.mainPlayerController.ragdollCurrentlyActive;
    }

    public void stopSharedActionDueToCharactersUnableToFinish()
    {
        if (!plays) return;

        Log.If(showDebugPrint, "stop shared action due to accident");
        // Cleared before anything is released, so that a call that comes back here from
        // stopAllActions returns at once.
        plays = false;
        StopRoutine(ref updateCoroutine);
        Release(first, currentSharedActionContent?.firstCharacterActionSystem);
        Release(second, currentSharedActionContent?.secondCharacterActionSystem);
        Finish();
    }

    static void Release(playerActionSystem who, actionSystem action)
    {
        if (who == null) return;

        // Taken back even if he doesn't play the action, or he would go on waiting for a partner
        // who no longer comes.
        who.setWaitToPlayAnimationAfterAdjustPositionActiveState(false);
        // he may be at something else already
        if (who.Plays(action)) who.stopAllActions();
    }

    void Finish()
    {
        plays = false;
        Mark(false);
        Touch(true);
        if (currentSharedActionContent is { } content && content != null)
        {
            if (firstCharacter != null) content.firstCharacterActionSystem?.setPlayerActionDeactivate(firstCharacter);
            if (secondCharacter != null) content.secondCharacterActionSystem?.setPlayerActionDeactivate(secondCharacter);
            // Prepare switches it on again for the next time; a zone's content belongs to the zone
            // and stays as it is.
            if (!usingSharedActionZoneResult) content.SceneObject.Active = false;
        }
        checkAIAroundState(false);
    }

    /// <summary>Both know what they are in, and with whom.</summary>
    void Mark(bool state)
    {
        foreach (var who in (ReadOnlySpan<playerActionSystem>)[first, second])
        {
            if (who == null || who.mainSharedActionSystem is not { } own || own == null) continue;

            own.sharedActionActive = state;
            own.currentSharedActionContent = currentSharedActionContent;
            (own.firstCharacter, own.secondCharacter) = (firstCharacter, secondCharacter);
        }
        // This system is marked too, even if neither character has it as his
        // mainSharedActionSystem.
        sharedActionActive = state;
    }

    /// <summary>Two who embrace don't push each other away.</summary>
    void Touch(bool state)
    {
        if (first == null || second == null) return;

        var (a, b) = (first.mainCollider, second.mainCollider);
        if (a == null || b == null) return;

        // Two who ignored each other before keep doing so afterwards: touchedBefore is then false,
        // and neither call changes anything.
        if (!state) touchedBefore = !Physics.Ignores(a, b);
        if (touchedBefore) Physics.Ignore(a, b, !state);
    }

    public void checkAIAroundState(bool state)
    {
        // Each pause is matched by one resume, and an end without a pause before it resumes
        // nobody.
        if (!pauseAIAroundDuringActionActive || pausedOthers == state) return;

        pausedOthers = state;
        List<SceneObject> both = [firstCharacter, secondCharacter];
        if (pauseAIAttackAroundDuringActionActive)
            Qorvel_Utils.pauseOrResumeAttackActiveStateOnAllAIOnScene(both, state, enableRandomWalkOnAIAroundDuringActionActive);
        else Qorvel_Utils.pauseOrResumeAIOnSceneWithExceptionList(state, 0, both);
    }
}
