/*
 * Decides what a third-person dash does, using the dashInfo picked by setCurrentDashID. Begin
 * stores dashMovementDirection and then calls Go, which either calls the event for one side, found
 * by SideOf from the angle, or the single event for a dash that turns him first. After that come
 * the general event and the cost in stamina. The length of the dash is kept in the same dashInfo,
 * but OnFrame watches over it.
 */
namespace Qorvel;

/// <summary>What a dash is in each situation, and to each side.</summary>
public partial class dashSystem
{
    public enum thirdPersonStrafeDashDirection { forward, backward, right, left, forwardRight, forwardLeft, backwardRight, backwardLeft }

    /// <summary>Which of them he has now.</summary>
    public int currentDashID;
    public List<dashInfo> dashInfoList = [];

    [RunTime] public dashInfo currentDashInfo;
    /// <summary>Each side has its own, though he doesn't keep his eyes on anything.</summary>
    [RunTime] public bool overrideStrafeModeActiveState;
    [RunTime] public thirdPersonStrafeDashDirection thirdPersonStrafeDashDirectionResult;

    public void setCurrentDashID(int newValue)
    {
        currentDashID = newValue;
        // If several entries share an ID, the last one wins. Without a match this becomes null,
        // and canUseDash then refuses any third-person dash.
        currentDashInfo = dashInfoList.FindLast(info => info.dashID == newValue);
    }

    public int getCurrentDashID() => currentDashID;
    public void setOverrideStrafeModeActiveStateResult(bool state) => overrideStrafeModeActiveState = state;

    public void pauseDashInfoOnThirdPerson(string dashName) => setDashInfoOnThirdPersonPausedState(true, dashName);
    public void resumeDashInfoOnThirdPerson(string dashName) => setDashInfoOnThirdPersonPausedState(false, dashName);
    public void pauseByStaminaDashInfoOnThirdPerson(string dashName) => setDashInfoOnThirdPersonPausedByStaminaState(true, dashName);
    public void resumeByStaminaDashInfoOnThirdPerson(string dashName) => setDashInfoOnThirdPersonPausedByStaminaState(false, dashName);

    /// <summary>
    /// The first entry of that name is changed, and an unknown name changes nothing. Pausing by
    /// stamina writes the same flag, so whichever call comes last decides.
    /// </summary>
    public void setDashInfoOnThirdPersonPausedState(bool state, string dashName) =>
        dashInfoList.Find(info => info.Name == dashName)?.dashOnThirdPersonPaused = state;

    /// <summary>
    /// Looks only among entries that use stamina; for others the call does nothing.
    /// </summary>
    public void setDashInfoOnThirdPersonPausedByStaminaState(bool state, string dashName) =>
        dashInfoList.Find(info => info.useStamina && info.Name == dashName)?.dashOnThirdPersonPaused = state;

    void Go(bool toSide)
    {
        // Possible because enableDashState doesn't ask canUseDash. Begin has set dashActive by
        // then, and OnFrame ends such a dash after a duration of 0.
        if (currentDashInfo is not { } info) return;

        var who = mainPlayerController;
        // who looks out of his own eyes doesn't turn round first
        bool keepsFacing = who.strafeModeActive || who.closeCombatAttackInProcess || who.meleeAttackInProcess || who.fullBodyAwarenessActive;
        // A custom direction or the override is enough by itself; keeping his facing counts only
        // if the entry has checkDashInStrafeState.
        if (toSide || overrideStrafeModeActiveState || info.checkDashInStrafeState && keepsFacing)
        {
            // Stored before the event is called, so that its listeners can read which side it is.
            thirdPersonStrafeDashDirectionResult = SideOf(dashMovementDirection, info.checkDiagonalInputInStrafeState);
            info.EventTo(thirdPersonStrafeDashDirectionResult).Call();
        }
        else info.eventOnDashOnThirdPerson.Call();
        if (info.useGeneralEventOnDashOnThirdPerson) info.generalEventOnDashOnThirdPerson.Call();
        if (!info.useStamina || mainStaminaSystem == null) return;

        // Set before the stamina is used, so that the delay is in place when the use takes effect.
        mainStaminaSystem.setCustomRefillStaminaDelayAfterUseValue(info.refillStaminaWaitTime);
        mainStaminaSystem.useStaminaAmountExternally(info.amountOfStaminaToUse);
    }

    thirdPersonStrafeDashDirection SideOf(Vector2 steered, bool diagonally)
    {
        // X comes first, so the angle is measured from straight ahead and grows to the right: (0,
        // 1) gives 0, (1, 0) gives 90, (-1, 0) gives -90 and (0, -1) gives 180.
        float angle = MathF.Atan2(steered.X, steered.Y) * Maths.Degrees;
        // a camera that stands somewhere else sees him from any side
        if (mainPlayerCamera != null && !mainPlayerCamera.isCameraTypeFree() && mainPlayerCamera.getLockedCameraTransform() is { } view)
            angle = Vector3.SignedAngle(mainPlayerController.playerTransform.Forward, view.Forward * steered.Y + view.Right * steered.X, Vector3.Up);

        bool right = angle >= 0;
        // The first arm that fits wins, so the order of the bounds matters. A stick at (1, 1)
        // gives 45, which is forwardRight with diagonals and forward without; (1, -1) gives 135,
        // backwardRight or right. From 170 on it is backward either way.
        return (MathF.Abs(angle), diagonally) switch
        {
            (< 35, true) or (< 80, false) => thirdPersonStrafeDashDirection.forward,
            (< 80, true) => right ? thirdPersonStrafeDashDirection.forwardRight : thirdPersonStrafeDashDirection.forwardLeft,
            (< 125, true) or (< 170, false) => right ? thirdPersonStrafeDashDirection.right : thirdPersonStrafeDashDirection.left,
            (< 170, true) => right ? thirdPersonStrafeDashDirection.backwardRight : thirdPersonStrafeDashDirection.backwardLeft,
            _ => thirdPersonStrafeDashDirection.backward,
        };
    }

    /// <summary>One way to dash.</summary>
    public class dashInfo
    {
        public string Name = "";
        /// <summary>
        /// Chosen by this number, but paused and resumed by Name.
        /// </summary>
        public int dashID;
        /// <summary>To where he turns anyway; else each side has its own event.</summary>
        public EventList eventOnDashOnThirdPerson = new();
        /// <summary>
        /// Read anew each frame of the dash, so a change during one still counts.
        /// </summary>
        public float dashDurationOnThirdPerson;
        public bool useDoubleTapToDashOnThirdPersonEnabled;
        public bool checkDashInStrafeState = true;
        public EventList eventOnDashOnThirdPersonForward = new(), eventOnDashOnThirdPersonBackward = new();
        public EventList eventOnDashOnThirdPersonLeft = new(), eventOnDashOnThirdPersonRight = new();
        public bool checkDiagonalInputInStrafeState = true;
        public EventList eventOnDashOnThirdPersonForwardRight = new(), eventOnDashOnThirdPersonForwardLeft = new();
        public EventList eventOnDashOnThirdPersonBackwardRight = new(), eventOnDashOnThirdPersonBackwardLeft = new();
        public bool useGeneralEventOnDashOnThirdPerson;
        public EventList generalEventOnDashOnThirdPerson = new();
        public bool useStamina;
        public float amountOfStaminaToUse;
        /// <summary>Seconds.</summary>
        public float refillStaminaWaitTime;
        /// <summary>
        /// Holds back this entry only; the field of the same name in dashSystem holds back
        /// third-person dashes with any entry. canUseDash needs both to be false.
        /// </summary>
        [RunTime] public bool dashOnThirdPersonPaused;

        /// <summary>
        /// The last arm stands for backwardLeft, but a side added to the enum would also end up
        /// there until it has an arm of its own.
        /// </summary>
        internal EventList EventTo(thirdPersonStrafeDashDirection side) => side switch
        {
            thirdPersonStrafeDashDirection.forward => eventOnDashOnThirdPersonForward,
            thirdPersonStrafeDashDirection.backward => eventOnDashOnThirdPersonBackward,
            thirdPersonStrafeDashDirection.right => eventOnDashOnThirdPersonRight,
            thirdPersonStrafeDashDirection.left => eventOnDashOnThirdPersonLeft,
            thirdPersonStrafeDashDirection.forwardRight => eventOnDashOnThirdPersonForwardRight,
            thirdPersonStrafeDashDirection.forwardLeft => eventOnDashOnThirdPersonForwardLeft,
            thirdPersonStrafeDashDirection.backwardRight => eventOnDashOnThirdPersonBackwardRight,
            _ => eventOnDashOnThirdPersonBackwardLeft,
        };
    }
}
