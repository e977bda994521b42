/*
 * Switches named screen elements on or off, one or all, and calls the event that belongs to the
 * new state. Every public method ends in UIElementInfo.Set, and none does anything while
 * managerEnabled is off.
 */
namespace Qorvel;

/// <summary>Shows and hides parts of the screen by their names.</summary>
public class QorvelUIManager : Behaviour
{
    public bool managerEnabled = true;
    public List<UIElementInfo> UIElementInfoList = [];

    public void enableUIElement(string objectName) => enableOrDisableUIElement(objectName, true);
    public void disableUIElement(string objectName) => enableOrDisableUIElement(objectName, false);
    public void enableAllUIElement() => enableOrDisableAllUIElement(true);
    public void disableAllUIElement() => enableOrDisableAllUIElement(false);

    public void enableOrDisableUIElement(string objectName, bool state)
    {
        // The name must match exactly, capitals included; of several equal names the first is
        // switched, and an unknown one is passed over.
        if (managerEnabled) UIElementInfoList.Find(element => element.Name == objectName)?.Set(state);
    }

    public void enableOrDisableAllUIElement(bool state)
    {
        if (managerEnabled) UIElementInfoList.ForEach(element => element.Set(state));
    }

    public class UIElementInfo
    {
        public string Name = "";
        public bool elementActive = true;
        public SceneObject UIGameObject;
        public EventList eventToEnableUIGameObject = new();
        public EventList envetToDisableUIGameObject = new();

        /// <summary>
        /// The event is called even if the element already had this state or has no object.
        /// </summary>
        internal void Set(bool state)
        {
            elementActive = state;
            UIGameObject?.Active = state;
            (state ? eventToEnableUIGameObject : envetToDisableUIGameObject).Call();
        }
    }
}
