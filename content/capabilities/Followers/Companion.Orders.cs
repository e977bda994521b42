namespace HollowHunt;

/// <summary>What he does when he is told to.</summary>
partial class Companion
{
    public bool Waits => legs.isCharacterWaiting();

    public void Come()
    {
        if (Leader == null) return;

        legs.partnerFound(Leader.Transform);
        legs.setTargetType(true, false);
        Do(Commands.Follow);
    }

    public void Wait()
    {
        legs.wait(null);
        Do(Commands.Wait);
    }

    public void Attack(Transform target)
    {
        mind.resetAITargets();
        mind.addEnemy(target.SceneObject);
        mind.enemyAlertActive = true;
        Do(Commands.Attack);
    }

    public void Leave()
    {
        mind.removeCurrentPartner();
        Do(Commands.Leave);
    }
}
