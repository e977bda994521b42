namespace Qorvel;

/// <summary>Base of the conditions on what a character has in its hands, which can change while it stands there.</summary>
public abstract class carriedWeaponCondition : QorvelConditionInfo
{
    public bool checkIfCarryinWeapon;
    public string weaponCarriedName = "";
    /// <summary>Tells of each change; otherwise of every step at which the condition holds.</summary>
    public bool checkBothConditionsOnCoroutineUpdate;

    bool? lastResult;

    protected override void checkConditionOnUpdateState()
    {
        bool result = checkConditionResult();
        if (checkBothConditionsOnCoroutineUpdate ? result == lastResult : !result) return;

        lastResult = result;
        setConditionResult(result);
    }

    public override void setCurrentPlayer(SceneObject newPlayer)
    {
        base.setCurrentPlayer(newPlayer);
        lastResult = null;
    }
}
