/*
 * Passes the player's input for extra actions on to the weapon in the hand, which keeps the
 * actions and knows which one is current, and shows that one's icon. Input goes through
 * CanUseExtraActions first, while enabling actions by name and sending remote events need no more
 * than the weapon object.
 */
namespace Qorvel;

/// <summary>What a weapon can do besides striking, and what others call on it by name.</summary>
public partial class grabbedObjectMeleeAttackSystem
{
    public bool showExtraActionIconTexture;
    public SceneObject extraActionIconGameObject;
    public Image extraActionRawImage;

    /// <summary>
    /// Also proves that currentMeleeWeapon isn't null, which the input methods rely on when they
    /// use it unchecked.
    /// </summary>
    bool CanUseExtraActions => grabbedObjectMeleeAttackActive && !objectThrown && !meleeAttackInputPaused && !cuttingModeActive
        && currentMeleeWeapon is { useExtraActions: true } && canUseWeaponsInput();

    public void inputSetNextExtraActionOnMeleeWeapon()
    {
        if (!CanUseExtraActions) return;

        currentMeleeWeapon.setNextExtraActionOnMeleeWeapon(mainRemoteEventSystem);
        ShowExtraAction();
    }

    /// <summary>By the button for throwing, while that is lent.</summary>
    public void inputActivateCurrentExtraActionOnMeleeWeapon()
    {
        // The throwing button serves here only while throwing is paused, so one press can't do
        // both. A weapon that doesn't ask to be carried can act without being in the hand.
        if (throwWeaponActionPaused && CanUseExtraActions && (carryingObject || !currentMeleeWeapon.checkIfCarryingMeleeWeaponToActivateAction()))
            currentMeleeWeapon.activateCurrentExtraActionOnMeleeWeapon(mainRemoteEventSystem);
    }

    public void enableExtraActionByName(string actionName) => enableOrDisableExtraActionByName(actionName, true);
    public void disableExtraActionByName(string actionName) => enableOrDisableExtraActionByName(actionName, false);

    public void enableOrDisableExtraActionByName(string actionName, bool state)
    {
        if (currentMeleeWeapon is { useExtraActions: true } weapon) weapon.enableOrDisableExtraActionByName(actionName, state);
    }

    void ShowExtraAction()
    {
        if (currentMeleeWeapon is { useExtraActions: true } weapon) setCurrentExtraActionTexture(weapon.getActionIconTexture());
    }

    public void disableExtraActionIconGameObject() => setCurrentExtraActionTexture(null);

    public void setCurrentExtraActionTexture(Texture texture)
    {
        // A null texture hides the icon, and the image keeps its last texture until a new one
        // comes.
        if (!showExtraActionIconTexture || extraActionIconGameObject == null) return;

        extraActionIconGameObject.Active = texture != null;
        if (texture != null && extraActionRawImage != null) extraActionRawImage.Texture = texture;
    }

    public void setRemoteEventOnCurrentMeleeWeapon(string remoteEventName) =>
        setRemoteEventsOnCurrentMeleeWeapon([remoteEventName], currentMeleeWeapon?.SceneObject);

    public void setRemoteEventsOnCurrentMeleeWeapon(List<string> remoteEventNameList, SceneObject weaponObject)
    {
        // Without a weapon the caller above passes null, which ends here.
        if (weaponObject == null || weaponObject.Get<remoteEventSystem>() is not { } events) return;

        foreach (string name in remoteEventNameList) events.callRemoteEvent(name);
        Log.If(showDebugPrint, "remote event on weapon activated");
    }
}
