namespace Qorvel;

/// <summary>The places to which a dead player returns.</summary>
public class checkpointSystem : Behaviour
{
    public bool checkpointSystemEnabled;
    public deathLoadCheckpoint deathLoackCheckpointType;

    public bool isDeathLoadCheckpointRespawnActivee() => false;
    /// <returns>Whether there is a checkpoint, which then decides how the character comes back.</returns>
    public bool checkCheckpointStateOnCharacterGetUp(ragdollActivator currentRagdollActivator, SceneObject currentPlayer) => false;
    public void disableCheckPoint(int checkpointID) { }

    public enum deathLoadCheckpoint { reloadScene, respawn, none }
}
