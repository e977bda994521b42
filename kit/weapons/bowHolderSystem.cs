namespace Qorvel;

/// <summary>Makes something that is held like a blade a bow: which arrows it shoots, and what happens to it meanwhile.</summary>
public class bowHolderSystem : Behaviour
{
    /// <summary>Of the arrows that it begins with, as its archer's <see cref="bowSystem"/> has them.</summary>
    public int bowWeaponID;
    public bool canUseMultipleArrowType;
    public List<int> bowWeaponIDList = [];

    public EventList eventOnLoadArrow = new(), eventOnFireArrow = new(), eventOnStartAim = new(), eventOnEndAim = new(), eventOnCancelBowAction = new();
    public bool showDebugPrint;

    public int getBowWeaponID() => bowWeaponID;
    public void checkEventOnLoadArrow() => Call(eventOnLoadArrow, "Event On Load Arrow");
    public void checkEventOnFireArrow() => Call(eventOnFireArrow, "Event On Fire Arrow");
    public void checkEventOnStartAim() => Call(eventOnStartAim, "Event On Start Aim");
    public void checkEventOnEndAim() => Call(eventOnEndAim, "Event On End Aim");
    public void checkEventOnCancelBowAction() => Call(eventOnCancelBowAction, "Event On Cancel Bow Action");

    void Call(EventList called, string name)
    {
        if (showDebugPrint) Log.Info(name);
        called.Call();
    }
}
