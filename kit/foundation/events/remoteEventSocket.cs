namespace Qorvel;

/// <summary>Lends an object the named events of another.</summary>
public class remoteEventSocket : Behaviour
{
    public bool remoteEventSocketEnabled = true;
    public remoteEventSystem mainRemoteEventSystem;

    public bool isRemoteEventSocketEnabled() => remoteEventSocketEnabled;
    public remoteEventSystem getMainRemoteEventSystem() => remoteEventSocketEnabled ? mainRemoteEventSystem : null;
}
