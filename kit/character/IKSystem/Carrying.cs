namespace Qorvel;

/// <summary>Hands on a thing that is carried.</summary>
public partial class IKSystem
{
    [RunTime] public bool IKSystemEnabledToGrab;
    [RunTime] public List<grabObjects.handInfo> handInfoList = [];

    public void setGrabedObjectState(bool state, bool IKSystemEnabledToGrabState, List<grabObjects.handInfo> handInfo)
    {
        (objectGrabbed, IKSystemEnabledToGrab) = (state, IKSystemEnabledToGrabState);
        if (state) handInfoList = handInfo;
    }
}
