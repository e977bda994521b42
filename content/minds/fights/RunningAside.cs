namespace HollowHunt;

/// <summary>Runs there, and looks where he goes instead of back.</summary>
public abstract class RunningAside : AsideState
{
    public override void Begin()
    {
        senses.AINavMeshManager.lookAtTaget(false);
        senses.AINavMeshManager.enableCustomNavMeshSpeed(1);
    }

    public override void End()
    {
        base.End();
        senses.AINavMeshManager.disableCustomNavMeshSpeed();
        if (senses.onSpotted) senses.AINavMeshManager.lookAtTaget(true);
    }
}
