namespace Qorvel;

/// <summary>Changes the way an AI character fights by how far its target is.</summary>
public class changeAIAttackModeByDistance : Behaviour
{
    public void initializeElements() { }
    public void checkChangeAttackModeBasedOnDistanceToTarget() { }
    public void resetAttackModeActiveState() { }
}
