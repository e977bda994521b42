namespace Qorvel;

/// <summary>A zone that changes the gravity of what enters it.</summary>
public class setGravity : Behaviour
{
    public void checkTriggerType(Collider col, bool isEnter) { }
}
