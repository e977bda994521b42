/*
 * Checks the state of one weapon system when checkIfConditionComplete is called, and calls the
 * event list that fits the answer. The tests switched on are joined by "all" or by "any", as
 * conditionResultCompleteIfAnyConditionTrue says.
 */
namespace Qorvel;

/// <summary>Tells whether a weapon is aimed, and from which view.</summary>
public class simpleFireWeaponsConditionSystem : Behaviour
{
    public bool conditionCheckEnabled;
    public bool checkIfCurrentWeapon;
    public bool checkIfAimingWeapon;
    public bool checkIfThirdPersonActive;
    public bool checkIfFirstPersonActive;
    public bool checkIfFullBodyAwarenessActive;
    /// <summary>One of them is enough.</summary>
    public bool conditionResultCompleteIfAnyConditionTrue;
    public EventList eventOnConditionComplete = new();
    public EventList eventOnConditionNotComplete = new();
    public bool showDebugPrint;
    public IKWeaponSystem mainIKWeaponSystem;

    public void checkIfConditionComplete()
    {
        if (conditionCheckEnabled) setConditionResult(checkConditionResult());
    }

    /// <summary>
    /// Also open to callers with an answer of their own; conditionCheckEnabled is not looked at
    /// here.
    /// </summary>
    public void setConditionResult(bool result)
    {
        Log.If(showDebugPrint, $"Condition result: {result}");
        (result ? eventOnConditionComplete : eventOnConditionNotComplete).Call();
    }

    bool checkConditionResult()
    {
        // A precondition in both modes: with checkIfCurrentWeapon set, a missing weapon fails even
        // where any single test would do.
        if (mainIKWeaponSystem == null || checkIfCurrentWeapon && !mainIKWeaponSystem.currentWeapon) return false;

        bool within = mainIKWeaponSystem.isPlayerCameraFirstPersonActive();
        ReadOnlySpan<(bool Asked, bool Holds)> tests =
        [
            (checkIfAimingWeapon, mainIKWeaponSystem.aiming), (checkIfThirdPersonActive, !within),
            (checkIfFirstPersonActive, within), (checkIfFullBodyAwarenessActive, mainIKWeaponSystem.fullBodyAwarenessActive),
        ];
        // One comparison serves both modes. For "any", the first asked test that holds returns
        // true; for "all", the first that doesn't returns false.
        foreach (var (asked, holds) in tests)
            if (asked && holds == conditionResultCompleteIfAnyConditionTrue) return holds;
        // No test decided: "all" has met no failure and gives true, "any" has found nothing and
        // gives false. The same goes when no test is asked.
        return !conditionResultCompleteIfAnyConditionTrue;
    }
}
