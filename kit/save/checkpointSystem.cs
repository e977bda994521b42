namespace Qorvel;

/// <summary>The checkpoints of a level, and how the dead come back to the last one that was reached.</summary>
public class checkpointSystem : Behaviour
{
    public bool checkpointSystemEnabled = true;
    /// <summary>Tells this level's checkpoints from those of others.</summary>
    public int checkpointSceneID;
    public SceneObject checkPointPrefab;
    public Vector3 triggerScale = Vector3.One;
    /// <summary>The ground that players come back on.</summary>
    public int layerToRespawn;
    /// <summary>Each has its element at the same place of the second list.</summary>
    public List<Transform> checkPointList = [];
    public List<checkpointElement> checkPoinElementtList = [];
    public deathLoadCheckpoint deathLoackCheckpointType;

    [RunTime] public checkpointElement currentCheckpointElement;

    public bool isCheckpointSystemEnabled() => checkpointSystemEnabled;
    public void setCheckpointSystemEnabledState(bool state) => checkpointSystemEnabled = state;
    public bool isDeathLoadCheckpointRespawnActivee() => deathLoackCheckpointType == deathLoadCheckpoint.respawn;
    public bool thereIsLastCheckpoint() => currentCheckpointElement != null;

    public void setCurrentCheckpointElement(Transform newElement)
    {
        int at = checkPointList.LastIndexOf(newElement);
        if (at >= 0 && at < checkPoinElementtList.Count) currentCheckpointElement = checkPoinElementtList[at];
    }

    /// <returns>Whether there is a checkpoint, which then decides how the character comes back.</returns>
    public bool checkCheckpointStateOnCharacterGetUp(ragdollActivator currentRagdollActivator, SceneObject currentPlayer)
    {
        if (!thereIsLastCheckpoint()) return false;

        switch (deathLoackCheckpointType)
        {
            case deathLoadCheckpoint.reloadScene:
                if (currentPlayer?.Get<playerComponentsManager>()?.mainSaveGameSystem is not { } saves || saves == null) return false;
                saves.reloadLastCheckpoint();
                break;
            case deathLoadCheckpoint.respawn:
                currentRagdollActivator.quickGetUp();
                respawnPlayer(currentPlayer);
                break;
            default:
                currentRagdollActivator.getUp();
                break;
        }
        return true;
    }

    public void respawnPlayer(SceneObject currentPlayer)
    {
        if (!thereIsLastCheckpoint())
        {
            Log.Warning("WARNING, NO CHECKPOINT STORED");
            return;
        }

        var (place, rotation) = (currentCheckpointElement.SavePlace.Position, currentCheckpointElement.SavePlace.Rotation);
        if (Physics.Ray(place + Vector3.Up, Vector3.Down, out var ground, layers: layerToRespawn, triggers: false)) place = ground.Point;
        if (currentPlayer.Get<playerController>() is { } controller)
        {
            controller.changeScriptState(false);
            controller.changeScriptState(true);
            controller.setPlayerVelocityToZero();
            controller.setLastTimeFalling();
            // he may have died where there was no room to stand
            controller.StopCrouching();
            controller.playerCameraGameObject?.Transform.SetPose(place, rotation);
        }
        currentPlayer.Transform.SetPose(place, rotation);
    }

    /// <summary>Switches off the one in which the player started, and all others on.</summary>
    public void disableCheckPoint(int checkpointID)
    {
        foreach (var checkpoint in checkPoinElementtList)
            if (checkpoint != null) checkpoint.SceneObject.Active = checkpoint.checkpointID != checkpointID;
    }

    /// <summary>A step ahead of the last one.</summary>
    public void addNewCheckpoint()
    {
        if (checkPointPrefab is null) return;

        var place = checkPointList.Count == 0 ? Transform.Position : checkPointList[^1].Position + checkPointList[^1].Forward;
        var checkpoint = checkPointPrefab.Clone(place, Quaternion.Identity, Transform);
        checkpoint.Name = $"Checkpoint {checkPointList.Count + 1}";
        if (checkpoint.Get<BoxCollider>() is { } trigger) trigger.Size = triggerScale;

        checkPointList.Add(checkpoint.Transform);
        var element = checkpoint.Get<checkpointElement>();
        element.setCheckPointManager(this);
        element.checkpointID = checkPointList.Count;
        checkPoinElementtList.Add(element);
    }

    public void removeCheckpoint(int index)
    {
        if (index < 0 || index >= checkPointList.Count) return;

        checkPointList[index]?.SceneObject.DestroyNow();
        checkPointList.RemoveAt(index);
        checkPoinElementtList.RemoveAt(index);
    }

    public void removeAllCheckpoints()
    {
        while (checkPointList.Count > 0) removeCheckpoint(checkPointList.Count - 1);
    }

    public enum deathLoadCheckpoint { reloadScene, respawn, none }
}
