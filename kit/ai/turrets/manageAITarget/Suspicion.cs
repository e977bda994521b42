namespace Qorvel;

/// <summary>Somebody far ahead: it looks closer for a while, and then knows an enemy or forgets him.</summary>
public partial class manageAITarget
{
    /// <summary>Reports whoever is far ahead to <see cref="checkSuspect"/> and, when he leaves, to <see cref="cancelCheckSuspect"/>.</summary>
    public checkCollisionType viewTrigger;
    /// <summary>Seconds of looking until the suspect is known for an enemy, and seconds out of sight until he is forgotten.</summary>
    public float timeToCheckSuspect;
    /// <summary>What the eye meets as it looks closer.</summary>
    public int layerMask;

    /// <summary>It watches somebody.</summary>
    [RunTime] public bool checkingThreat;
    [RunTime] public SceneObject posibleThreat;

    /// <summary>Enemies in the view trigger, of whom one at a time is watched.</summary>
    readonly List<SceneObject> suspects = [];
    float timeToCheck, timeWithoutThreatFound;
    bool threatInfoStored;

    public void checkSuspect(SceneObject suspect)
    {
        if (suspect == null || !canCheckSuspect(suspect.Layer)) return;

        suspect = Whole(suspect);
        if (!suspects.Contains(suspect)) suspects.Add(suspect);
        Suspect(suspect);
    }

    public void cancelCheckSuspect(SceneObject suspect)
    {
        suspect = Whole(suspect);
        suspects.Remove(suspect);
        if (!onSpotted && checkingThreat && posibleThreat == suspect) CancelWatch();
    }

    public void resetCheckThreatValues()
    {
        if (checkingThreat) disableCharacterStateIcon();
        checkingThreat = threatInfoStored = false;
        posibleThreat = null;
        timeToCheck = timeWithoutThreatFound = 0;
        if (!onSpotted) placeToShoot = null;
    }

    void Suspect(SceneObject suspect)
    {
        if (onSpotted || checkingThreat || paused || hacking || !IsWorthAShot(suspect) || !IsEnemy(suspect, attacks: false)
            || checkRaycastToViewTarget && !checkIfTargetIsPhysicallyVisible(suspect)) return;

        (posibleThreat, checkingThreat) = (suspect, true);
        placeToShoot = AimAt(suspect);
        (targetIsVehicle, targetIsCharacter) = (applyDamage.isVehicle(suspect), applyDamage.isCharacter(suspect));
    }

    void CancelWatch()
    {
        resetCheckThreatValues();
        SceneObject.Send("cancelCheckSuspectTurret");
    }

    void CheckThreat()
    {
        // whoever came in behind a wall is noticed as he steps out
        for (int i = suspects.Count - 1; i >= 0 && !checkingThreat; i--)
            if (suspects[i] == null) suspects.RemoveAt(i);
            else Suspect(suspects[i]);
        if (!checkingThreat) return;

        if (posibleThreat == null || !IsWorthAShot(posibleThreat))
        {
            CancelWatch();
            return;
        }
        if (!threatInfoStored)
        {
            threatInfoStored = true;
            if (posibleThreat.Get<playerController>() is not { } character || character.isCharacterVisibleToAI())
                setCharacterStateIcon(wonderingCharacterStateName);
        }

        TurnEyeTo(placeToShoot);
        if (rayCastPosition == null
            || !Physics.Ray(rayCastPosition.Position, rayCastPosition.Forward, out var hit, float.PositiveInfinity, layerMask, triggers: false)
            || Whole(hit.SceneObject) != posibleThreat) timeWithoutThreatFound += Time.FrameTime * speedMultiplier;
        else timeToCheck += Time.FrameTime * speedMultiplier;

        if (timeToCheck > timeToCheckSuspect)
        {
            addEnemy(posibleThreat);
            resetCheckThreatValues();
            // though only the eye has turned to him
            enemyAlertActive = true;
        }
        else if (timeWithoutThreatFound > timeToCheckSuspect) CancelWatch();
    }
}
