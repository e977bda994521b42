namespace Qorvel;

/// <remarks>Whoever is within its trigger rides along.</remarks>
public partial class elevatorSystem
{
    /// <summary>Of other things that it takes along.</summary>
    public List<string> tagToCheckToMove = [];

    [RunTime] public List<playerController> passengersInfoList = [];

    /// <summary>A player is in the cabin.</summary>
    public bool inside => passengersInfoList.Count > 0;

    protected override SceneObject WhoseIs(Collider part)
    {
        var thing = part.SceneObject;
        return thing.Tag == "Player" ? thing.Get<playerController>()?.SceneObject : tagToCheckToMove.Contains(thing.Tag) ? thing : null;
    }

    protected override void OnCome(SceneObject who)
    {
        TakeAlong(who);
        if (who.Tag == "Player") passengersInfoList.Add(who.Get<playerController>());
    }

    /// <summary>The doors shut behind the last one, whether he is a player or came with one.</summary>
    protected override void OnLeave(SceneObject who)
    {
        LetGo(who);
        bool wasPlayer = passengersInfoList.RemoveAll(passenger => passenger == null || passenger.SceneObject == who) > 0;
        if (wasPlayer || who?.Get<playerController>() is not null) shutsBehind = IsEmpty && !doorsClosed;
    }

    bool IsEmpty => !inside && !Inside.Any(static who => who != null && who.Get<playerController>() is not null);

    public void setAllPlayersParent(Transform newParent)
    {
        foreach (var character in passengersInfoList)
            if (newParent != null) character.RideOn(newParent);
            else character.LeaveRide(Transform);
    }
}
