namespace Qorvel;

/// <summary>What a weapon can do besides striking, and what others call on it by name.</summary>
public partial class grabbedObjectMeleeAttackSystem
{
    public bool showExtraActionIconTexture;
    public SceneObject extraActionIconGameObject;
    public Image extraActionRawImage;

    public void setRemoteEventOnCurrentMeleeWeapon(string remoteEventName) { }
    public void setRemoteEventsOnCurrentMeleeWeapon(List<string> remoteEventNameList, SceneObject weaponObject) { }

    public void setCurrentExtraActionTexture(Texture texture) { }
    public void disableExtraActionIconGameObject() => setCurrentExtraActionTexture(null);
    public void inputSetNextExtraActionOnMeleeWeapon() { }
    public void inputActivateCurrentExtraActionOnMeleeWeapon() { }
    public void enableExtraActionByName(string actionName) => enableOrDisableExtraActionByName(actionName, true);
    public void disableExtraActionByName(string actionName) => enableOrDisableExtraActionByName(actionName, false);
    public void enableOrDisableExtraActionByName(string actionName, bool state) { }
}
