/*
 * Lets the player choose which opponent receives a command. AwaitTarget marks a living opponent
 * and starts FollowPointer, which looks at touches and the mouse frame by frame until
 * StopAwaitingTarget clears selectingTargetForCommandActive. Pointing or the next and previous
 * input only moves the mark through selectCharacterTarget, whereas a press on an opponent or the
 * confirm input also runs confirmCurrentCommand. Indices here count places in
 * enemyTeamCharacterList, the dead included.
 */
namespace Qorvel;

/// <summary>Which of the opponents a command is meant for: whoever is pointed at, or the next one by a key.</summary>
public partial class turnBasedCombatUISystem
{
    const float FarthestTarget = 400;

    public int layerToCheckCharacterTargetOnPress;
    public SceneObject currentCharacterTargetIcon;

    [RunTime] public bool selectingTargetForCommandActive;
    [RunTime] public SceneObject currentCharacterTargetForCommand;
    /// <summary>
    /// On an enemy's turn this holds somebody of the player's team, so FindLivingTarget checks
    /// membership before keeping it.
    /// </summary>
    [RunTime] public characterInfo currentCharacterTargetInfo;
    [RunTime] public int currentCharacterTargetInfoIndex;

    Routine awaitingTarget;

    public void inputSelectNextOrPreviousCharacterTarget(bool state)
    {
        if (menuOpened) selectNextOrPreviousCharacterTarget(state);
    }

    public void inputConfirmCommandOnCurrentCharacterTarget()
    {
        if (menuOpened && selectingTargetForCommandActive && currentCharacterTargetInfo != null) confirmCurrentCommand();
    }

    public void selectNextOrPreviousCharacterTarget(bool next)
    {
        if (!selectingTargetForCommandActive || !currentTurnForPlayerTeam || enemyTeamCharacterList.Count == 0) return;

        int count = enemyTeamCharacterList.Count, index = enemyTeamCharacterList.IndexOf(currentCharacterTargetInfo);
        // At most one round, so with nobody alive the loop ends and the target stays as it was.
        for (int steps = 0; steps < count; steps++)
        {
            // Wraps at both ends. Of three opponents, next goes from 2 to 0 and previous from 0 to
            // 2; when the target isn't in the list the index is -1, and next begins at 0, previous
            // at 2.
            index = next ? (index + 1) % count : index <= 0 ? count - 1 : index - 1;
            if (!enemyTeamCharacterList[index].IsAlive) continue;

            selectCharacterTarget(index);
            return;
        }
    }

    public void enableOrDisableCurrentCharacterTargetIcon(bool state) => ShowOnly(currentCharacterTargetIcon, state);

    public void updateCurrentCharacterTargetIcon(Transform characterTarget)
    {
        enableOrDisableCurrentCharacterTargetIcon(true);
        PlaceAt(currentCharacterTargetIcon, characterTarget);
    }

    /// <summary>By his place among the opponents.</summary>
    public void selectCharacterTarget(int index)
    {
        // An index outside of the list gives null here and is ignored, like that of a dead
        // opponent.
        if (enemyTeamCharacterList.ElementAtOrDefault(index) is not { IsAlive: true }) return;

        currentCharacterTargetInfo = enemyTeamCharacterList[currentCharacterTargetInfoIndex = index];
        updateCurrentCharacterTargetIcon(currentCharacterTargetInfo.mainTransform);
    }

    /// <returns>False when nobody is left.</returns>
    bool FindLivingTarget()
    {
        if (enemyTeamCharacterList.Contains(currentCharacterTargetInfo) && currentCharacterTargetInfo.IsAlive) return true;

        int index = enemyTeamCharacterList.FindIndex(static enemy => enemy.IsAlive);
        if (index < 0) return false;

        currentCharacterTargetInfo = enemyTeamCharacterList[currentCharacterTargetInfoIndex = index];
        return true;
    }

    void AwaitTarget()
    {
        selectingTargetForCommandActive = true;
        if (FindLivingTarget()) updateCurrentCharacterTargetIcon(currentCharacterTargetInfo.mainTransform);
        StartRoutine(ref awaitingTarget, FollowPointer());
    }

    void StopAwaitingTarget()
    {
        selectingTargetForCommandActive = false;
        StopRoutine(ref awaitingTarget);
        enableOrDisableCurrentCharacterTargetIcon(false);
    }

    /// <remarks>Each frame, since a click lasts no longer.</remarks>
    IEnumerator<Wait> FollowPointer()
    {
        // the click that chose the command means nobody
        yield return Wait.Frame;
        while (selectingTargetForCommandActive)
        {
            // A press in PickTarget may confirm the command and end the choice, hence the second
            // look at the flag before the icon is placed.
            if (currentTurnForPlayerTeam) PickTarget();
            if (selectingTargetForCommandActive && currentCharacterTargetInfo is { IsGone: false } meant)
                PlaceAt(currentCharacterTargetIcon, meant.mainTransform);
            yield return Wait.Frame;
        }
    }

    void PickTarget()
    {
        foreach (var touch in Input.Touches.ToArray())
            if (touch.Phase == TouchPhase.Began && Press(touch.Position)) return;

        // On a touch platform or with a locked cursor the mouse is left out, so only touches and
        // the other inputs choose.
        if (touchJoystick.checkTouchPlatform() || Screen.Cursor == Cursor.Locked) return;

        if (Input.WasPressed(KeyCode.Mouse0)) Press(Input.MousePosition);
        // whoever is pointed at is marked
        else if (Input.MouseMoved != default && EnemyAt(Input.MousePosition) is var pointedAt and >= 0) selectCharacterTarget(pointedAt);
    }

    bool Press(Vector2 pixel)
    {
        if (EnemyAt(pixel) is not (var index and >= 0)) return false;

        selectCharacterTarget(index);
        confirmCurrentCommand();
        return true;
    }

    /// <returns>-1 for nobody who lives.</returns>
    int EnemyAt(Vector2 pixel)
    {
        // Whatever the interface covers can't be hit, so a click on a button doesn't also choose
        // the opponent behind it.
        if (mainCamera == null || Interface.IsAt(pixel)) return -1;

        var ray = mainCamera.ScreenRay(pixel);
        if (!Physics.Ray(ray.Origin, ray.Direction, out var hit, FarthestTarget, layerToCheckCharacterTargetOnPress, triggers: false)) return -1;

        // Stored for whatever object is hit, opponent or not; only a collider on the fighter's own
        // mainGameObject matches below.
        currentCharacterTargetForCommand = hit.Collider.SceneObject;
        return enemyTeamCharacterList.FindIndex(enemy => enemy.mainGameObject == currentCharacterTargetForCommand && enemy.IsAlive);
    }
}
