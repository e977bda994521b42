namespace Qorvel;

/// <summary>Named events of an object that others can call.</summary>
public class remoteEventSystem : Behaviour;
