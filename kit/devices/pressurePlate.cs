namespace Qorvel;

/// <summary>Watches a plate that sinks under what is put on it, and tells when it is down and when it is up again.</summary>
public class pressurePlate : Behaviour
{
    /// <summary>Seconds for which a plate is watched after it has been cleared.</summary>
    const float RisesIn = 1;

    public SceneObject plate;
    /// <summary>Where the plate is when it is down.</summary>
    public Transform finalPosition;
    /// <summary>Metres that may be missing.</summary>
    public float minDistance;
    public List<string> tagsToIgnore = ["Player"];
    public EventList unlockFunctionCall = new(), lockFunctionCall = new();

    [RunTime] public bool usingPlate, activeFunctionCalled;
    [RunTime] public List<SceneObject> objects = [];

    Routine setPlateState;

    protected override void OnStart()
    {
        if (plate?.Get<Collider>() is not { } own) return;

        foreach (var frame in SceneObject.GetAllBelow<Collider>())
            if (frame != own) Physics.Ignore(own, frame);
    }

    protected override void OnTriggerEnter(Collider other)
    {
        var thing = other.SceneObject;
        if (!Counts(other) || thing == plate || objects.Contains(thing)) return;

        objects.Add(thing);
        StopRoutine(ref setPlateState);
        usingPlate = true;
    }

    protected override void OnTriggerExit(Collider other)
    {
        objects.RemoveAll(thing => thing == null || thing == other.SceneObject);
        if (usingPlate && objects.Count == 0 && setPlateState is not { IsRunning: true }) StartRoutine(ref setPlateState, WatchOn());
    }

    protected override void OnFrame()
    {
        if (!usingPlate || IsDown == activeFunctionCalled) return;

        activeFunctionCalled = !activeFunctionCalled;
        (activeFunctionCalled ? unlockFunctionCall : lockFunctionCall).Call();
    }

    bool Counts(Collider other) => other.Get<Body>() != null && !tagsToIgnore.Contains(other.SceneObject.Tag);

    bool IsDown => plate.Transform.Position.Y - finalPosition.Position.Y < minDistance;

    IEnumerator<Wait> WatchOn()
    {
        yield return Wait.Seconds(RisesIn);
        usingPlate = false;
    }
}
