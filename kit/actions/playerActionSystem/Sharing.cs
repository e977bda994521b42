namespace Qorvel;

/// <summary>The character's part in what two do together.</summary>
public partial class playerActionSystem
{
    /// <summary>The part that he has taken last, and the last action that he has played to its end.</summary>
    actionSystem joined, done;

    /// <summary>Nothing keeps him from it, wherever he stands; who reels can be taken only by what stops everything.</summary>
    internal bool CanJoin(actionSystem action) =>
        mainPlayerController is { driving: false, usingDevice: false, IsHeldFast: false, externalControllBehaviorActive: false }
        && (!activateCustomActionsPaused || action.canStopPreviousAction)
        && Obstacle(action, action.getCurrentactionInfo(), atPlace: false) is null;

    /// <summary>Leaves whatever he does for it.</summary>
    /// <param name="waits">On his spot, until he is told to go on.</param>
    internal bool Join(actionSystem action, bool waits)
    {
        removeActionFoundWaitingToPlayerResume();
        stopAllActions();
        (joined, done) = (action, null);
        waitToPlayAnimationAfterAdjustPositionActive = waits;
        action.PrepareForAnybody();
        hasBegun = false;
        TakeUp(action, byName: true, byForce: true);
        if (currentActionSystem == action && !hasBegun) PlayRecord();
        return Plays(action) || HasDone(action);
    }

    /// <summary>His part is over, whatever becomes of him before the movement ends: nobody else has to stop for it.</summary>
    public void HaveDone() => done = currentActionSystem;

    internal void Leave() => joined = done = null;

    internal bool HasJoined(actionSystem action) => joined == action;
    internal bool HasDone(actionSystem action) => done == action;
    internal bool Plays(actionSystem action) => IsBusy && currentActionSystem == action;

    /// <summary>Has come to where he is needed.</summary>
    internal bool IsOnSpot => !walkingToDirectionActive && !rotatingTowardFacingDirection && !usePositionToAdjustPlayerActive;
}
