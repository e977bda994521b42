namespace Qorvel;

/// <remarks>How it comes to whoever takes it.</remarks>
public partial class pickUpObject
{
    /// <summary>Metres per second.</summary>
    const float FlightSpeed = 15;

    /// <summary>What is touched flies to whoever touched it.</summary>
    public bool moveToPlayerOnTrigger = true;
    /// <summary>To so many metres over his feet, until it is so close.</summary>
    public float targetPositionOffset = 1.5f, distanceToByUsed = 1;
    /// <summary>The first press only looks at it.</summary>
    public bool canBeExamined;

    public bool useEventOnTaken;
    public EventList eventOnTaken = new();
    public bool useEventOnRemainingAmount;
    public EventList eventOnRemainingAmount = new();
    public bool sendPickupFinder;
    public EventList<SceneObject> sendPickupFinderEvent = new();
    /// <summary>Called on whoever has taken it.</summary>
    public bool useRemoteEvent;
    public List<string> remoteEventList = [];

    [RunTime] public bool examiningObject;
    /// <summary>It is on its way to somebody, and nobody else gets it.</summary>
    [RunTime] public bool touched;

    readonly List<Collider> solid = [];
    bool isGone, isCancelling;
    Routine flight;

    public void confirmTakePickupByTrigger()
    {
        if (finder == null) return;

        LetGo();
        // vehicles take by touch what others take with the button
        if (!takeWithTrigger && !finderIsPlayer || !moveToPlayerOnTrigger)
        {
            Take();
            return;
        }
        touched = true;
        activatePickupMovement();
    }

    public void activatePickupMovement()
    {
        if (finder != null) StartRoutine(ref flight, Fly());
    }

    /// <summary>Somebody uses it, or takes it after having looked at it.</summary>
    public void pickObjectByButton()
    {
        if (touched || isGone || isCancelling) return;

        if (canBeExamined && !examiningObject)
        {
            pausePickupIconState();
            examiningObject = true;
        }
        else if (checkIfCanBePicked()) mainPickupType?.takePickupByButton();
    }

    /// <summary>It is taken, whoever may have it.</summary>
    public void confirmTakePickupByButton() => Take();

    /// <summary>Somebody has looked at it and leaves it there.</summary>
    public void cancelPickObject()
    {
        resumePickupIconState();
        examiningObject = false;
        // the device has been in use since the first press, and presses once more when it is put back
        isCancelling = true;
        GetBelow<electronicDevice>(inactiveToo: true)?.activateDevice();
        isCancelling = false;
    }

    /// <summary>Some of it was taken, and the rest lies here.</summary>
    public void checkEventOnRemainingAmount()
    {
        if (finderIsPlayer) Hub(player)?.mainUsingDevicesSystem?.setInteractionButtonName();
        if (useEventOnRemainingAmount) eventOnRemainingAmount.Call();
    }

    public void removePickupFromLevel()
    {
        if (isGone) return;

        isGone = true;
        removePickupIcon();
        if (finderIsPlayer) Hub(player)?.mainIKSystem?.Fetch(SceneObject);
        SceneObject.Destroy();
    }

    /// <summary>It does its work where it lies, and nobody can take it.</summary>
    public void StayForGood()
    {
        isGone = true;
        removePickupIcon();
        if (deviceStringActionManager == null) return;

        deviceStringActionManager.setIconEnabledState(false);
        deviceStringActionManager.SceneObject.Tag = "Untagged";
    }

    IEnumerator<Wait> Fly()
    {
        // it bumps into nobody on its way
        solid.AddRange(SceneObject.GetAll<Collider>().Where(c => !c.IsTrigger));
        foreach (var part in solid) part.IsTrigger = true;
        bool wasKinematic = mainRigidbody is null or { IsKinematic: true };
        if (!wasKinematic) mainRigidbody.IsKinematic = true;

        Vector3 before = Transform.Position, target = before;
        while (true)
        {
            if (finder != null) target = finder.Transform.Position + finder.Transform.Up * targetPositionOffset;
            Transform.Position = Vector3.MoveTowards(Transform.Position, target, FlightSpeed * Time.FrameTime);
            bool isThere = Vector3.Distance(Transform.Position, target) < distanceToByUsed;
            yield return Wait.Frame;
            if (isThere) break;
        }
        Take();
        if (isGone) yield break;

        // he had no room for all of it, or couldn't have it after all
        foreach (var part in solid) part.IsTrigger = false;
        solid.Clear();
        if (!wasKinematic) mainRigidbody.IsKinematic = false;
        else Transform.Position = before;
        touched = false;
    }

    void Take()
    {
        if (isGone) return;

        LetGo();
        mainPickupType?.confirmTakePickup();
        if (useEventOnTaken) eventOnTaken.Call();
        if (finder != null)
        {
            if (sendPickupFinder) sendPickupFinderEvent.Call(finder);
            if (useRemoteEvent && (finder.Get<remoteEventSystem>() ?? Hub(finder)?.mainRemoteEventSystem) is { } remote)
                foreach (string name in remoteEventList) remote.callRemoteEvent(name);
        }
    }

    /// <summary>Out of the hands of whoever carries it.</summary>
    void LetGo()
    {
        if (finderIsPlayer) Qorvel_Utils.dropObject(SceneObject);
    }
}
