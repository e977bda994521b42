namespace Qorvel;

/// <summary>What helps a designer to write records.</summary>
public partial class actionSystem
{
    public void addNewAction() => actionInfoList.Add(new() { Name = "New Action" });
    public void addNewEvent(int actionInfoIndex) => actionInfoList[actionInfoIndex].eventInfoList.Add(new());
    public void addNewEventFirstPerson(int actionInfoIndex) => actionInfoList[actionInfoIndex].firstPersonEventInfoList.Add(new());

    public void duplicateThirdPersonEventsOnFirstPerson(int actionInfoIndex)
    {
        var info = actionInfoList[actionInfoIndex];
        info.firstPersonEventInfoList = info.eventInfoList.ConvertAll(e => e.Copy());
    }

    public void addNewActionFromEditor(string actionSystemName, float actionSystemDuration, float actionSystemSpeed, bool useActionSystemID, int actionSystemID, string actionSystemAnimationName)
    {
        SceneObject.Name = actionSystemName;
        var first = actionInfoList[0];
        (first.Name, first.animationDuration, first.animationSpeed) = (actionSystemName, actionSystemDuration, actionSystemSpeed);
        (first.useActionID, first.actionID, first.useActionName, first.actionName) = (useActionSystemID, actionSystemID, !useActionSystemID, actionSystemAnimationName);
    }
}
