namespace Qorvel;

/// <summary>Leads an AI character along the navigation mesh.</summary>
public class AINavMesh : Behaviour
{
    public void follow(Transform target) { }
    public void pauseAI(bool state) { }
    public void resetInitialTargetCheckedOnCharacterSpawn() { }
}
