namespace Qorvel;

/// <summary>Watches a plate that sinks under what is put on it, and tells when it is down and when it is up again.</summary>
public class pressurePlate : Threshold
{
    /// <summary>Seconds for which a plate is watched at least after it has been cleared.</summary>
    const float RisesIn = 1;

    public SceneObject plate;
    /// <summary>Where the plate is when it is down.</summary>
    public Transform finalPosition;
    /// <summary>Metres that may be missing.</summary>
    public float minDistance;
    public List<string> tagsToIgnore = ["Player"];
    public EventList unlockFunctionCall = new(), lockFunctionCall = new();

    [RunTime] public bool usingPlate, activeFunctionCalled;

    Routine setPlateState;

    protected override void OnStart()
    {
        if (plate?.Get<Collider>() is not { } own) return;

        foreach (var frame in SceneObject.GetAllBelow<Collider>())
            if (frame != own) Physics.Ignore(own, frame);
    }

    protected override SceneObject WhoseIs(Collider part) =>
        part.Body is { } body && body.SceneObject is var thing && thing != plate && !tagsToIgnore.Contains(thing.Tag) ? thing : null;

    protected override void OnCome(SceneObject who)
    {
        StopRoutine(ref setPlateState);
        usingPlate = true;
    }

    protected override void OnLeave(SceneObject who)
    {
        if (!IsAnybodyInside) StartRoutine(ref setPlateState, WatchOn());
    }

    protected override void OnFrame()
    {
        if (!usingPlate || IsDown == activeFunctionCalled) return;

        activeFunctionCalled = !activeFunctionCalled;
        (activeFunctionCalled ? unlockFunctionCall : lockFunctionCall).Call();
    }

    bool IsDown => plate.Transform.Position.Y - finalPosition.Position.Y < minDistance;

    IEnumerator<Wait> WatchOn()
    {
        yield return Wait.Seconds(RisesIn);
        while (activeFunctionCalled) yield return Wait.Frame;

        usingPlate = false;
    }
}
