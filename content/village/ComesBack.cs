namespace HollowHunt;

/// <summary>Whoever dies gets up at the lamp that he has passed last, and is asked nothing.</summary>
public class ComesBack : Behaviour
{
    public checkpointSystem all;
    /// <summary>For whoever hasn't passed one that burns.</summary>
    public checkpointElement first;

    protected override void OnStart() => all.currentCheckpointElement ??= first;

    /// <summary>Whoever goes on with a game has passed none yet.</summary>
    public void Burns(checkpointElement lamp)
    {
        if (all.currentCheckpointElement == first) all.currentCheckpointElement = lamp;
    }

    public void GoesOut(checkpointElement lamp)
    {
        if (all.currentCheckpointElement == lamp) all.currentCheckpointElement = first;
    }

    protected override void OnFrame()
    {
        if (Qorvel_Utils.findMainPlayerOnScene()?.Get<playerComponentsManager>() is { mainPauseManager: { dead: false } pause })
            pause.activateDeathMenuWhenPlayeDies = false;
    }
}

/// <summary>What he had in his hands lies where he fell, and a mark leads there until he has it again.</summary>
public class LostThing : Behaviour
{
    SceneObject held;
    addMapObjectInformation mark;

    protected override void OnFrame()
    {
        if (Qorvel_Utils.findMainPlayerOnScene()?.Get<grabObjects>() is not { } hands) return;

        if (hands.Get<playerController>().isDead)
        {
            if (held != null && mark is null) Mark();
            return;
        }
        held = hands.objectHeld;
        if (mark is null || held != mark.SceneObject && !mark.IsDestroyed) return;

        if (!mark.IsDestroyed) mark.removeMapObject();
        mark = null;
    }

    void Mark()
    {
        var (goal, name) = (Errands.Mark(.5f), held.Name);
        held.Add(mark = new()
        {
            addMapIcon = true, mapObjectName = name, mapObjectTypeName = MapIcons.Mark, visibleInAllFloors = true, addIconOnScreen = true,
            objectiveIconName = goal.objectiveIconName, objectiveOffset = goal.objectiveOffset, showOffScreenIcon = true, showDistance = true
        });
        mark.activateMapObject();
    }
}
