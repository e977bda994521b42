namespace Qorvel;

/// <remarks>Whoever is within its trigger rides along.</remarks>
public partial class elevatorSystem
{
    /// <summary>Of other things that it takes along.</summary>
    public List<string> tagToCheckToMove = [];

    /// <summary>A player is in the cabin.</summary>
    [RunTime] public bool inside;
    [RunTime] public List<playerController> passengersInfoList = [];
    [RunTime] public List<SceneObject> regularObjectsList = [];

    protected override void OnTriggerEnter(Collider other)
    {
        var thing = other.SceneObject;
        if (thing.Tag == "Player")
        {
            if (thing.Get<playerController>() is not { } character || passengersInfoList.Contains(character)) return;

            passengersInfoList.Add(character);
            inside = true;
            Take(character, Transform);
        }
        else if (tagToCheckToMove.Contains(thing.Tag) && !regularObjectsList.Contains(thing))
        {
            regularObjectsList.Add(thing);
            thing.Transform.SetParent(Transform);
        }
    }

    protected override void OnTriggerExit(Collider other)
    {
        var thing = other.SceneObject;
        if (thing.Get<playerController>() is { } character && passengersInfoList.Remove(character))
        {
            Take(character, null);
            CountPassengers();
        }
        else if (regularObjectsList.Remove(thing) && thing.Transform.Parent == Transform) thing.Transform.SetParent(null);
    }

    public void setAllPlayersParent(Transform newParent)
    {
        foreach (var character in passengersInfoList)
            if (character != null) Take(character, newParent);
    }

    /// <summary>Whoever is taken out of the scene doesn't leave by himself.</summary>
    void ForgetVanished()
    {
        if (passengersInfoList.RemoveAll(static character => character == null || !character.SceneObject.ActiveInScene) > 0) CountPassengers();
    }

    /// <summary>The doors shut behind the last one.</summary>
    void CountPassengers()
    {
        inside = passengersInfoList.Count > 0;
        shutsBehind = !inside && !doorsClosed;
    }

    static void Take(playerController character, Transform parent)
    {
        character.setPlayerAndCameraParent(parent);
        character.setMovingOnPlatformActiveState(parent != null);
    }

    void ReleaseEverything()
    {
        setAllPlayersParent(null);
        foreach (var thing in regularObjectsList)
            if (thing != null && thing.Transform.Parent == Transform) thing.Transform.SetParent(null);
        passengersInfoList.Clear();
        regularObjectsList.Clear();
        inside = false;
    }
}
