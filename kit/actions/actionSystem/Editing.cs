/*
 * Adds blank actions and events to the lists, copies events from third to first person, and fills
 * the first action from given values. An index outside the list changes nothing.
 */
namespace Qorvel;

/// <summary>What helps a designer to write records.</summary>
public partial class actionSystem
{
    public void addNewAction() => actionInfoList.Add(new() { Name = "New Action" });
    public void addNewEvent(int actionInfoIndex) => actionInfoList.ElementAtOrDefault(actionInfoIndex)?.eventInfoList.Add(new());
    public void addNewEventFirstPerson(int actionInfoIndex) => actionInfoList.ElementAtOrDefault(actionInfoIndex)?.firstPersonEventInfoList.Add(new());

    public void duplicateThirdPersonEventsOnFirstPerson(int actionInfoIndex)
    {
        // Replaces the first-person list instead of adding to it. Each event is copied, so its
        // delay and its triggered mark are separate in the two lists.
        if (actionInfoList.ElementAtOrDefault(actionInfoIndex) is { } info) info.firstPersonEventInfoList = info.eventInfoList.ConvertAll(e => e.Copy());
    }

    public void addNewActionFromEditor(string actionSystemName, float actionSystemDuration, float actionSystemSpeed, bool useActionSystemID, int actionSystemID,
        string actionSystemAnimationName)
    {
        SceneObject.Name = actionSystemName;
        // The object has its new name even if there is no action to fill.
        if (actionInfoList.FirstOrDefault() is not { } first) return;

        first.Name = actionSystemName;
        first.animationDuration = actionSystemDuration;
        first.animationSpeed = actionSystemSpeed;
        first.useActionID = useActionSystemID;
        first.actionID = actionSystemID;
        // Either the ID or the name leads to the animation, so one switch is the opposite of the
        // other.
        first.useActionName = !useActionSystemID;
        first.actionName = actionSystemAnimationName;
    }
}
