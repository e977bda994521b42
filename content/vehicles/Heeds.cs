namespace HollowHunt;

/// <summary>A mount belongs to whoever rode it last, and comes when he calls.</summary>
sealed class Heeds : Behaviour
{
    /// <summary>Metres from him at which it waits, seconds from one look for the way to the next, and after which it has forgotten what it was about.</summary>
    const float Near = 2.7f, Looks = .4f, Forgets = 25;

    public vehicleHUDManager hub;

    readonly AINavMeshMoveInfo wish = new();
    readonly NavPath way = new();
    SceneObject caller;
    float called, looked;

    public static void Give(SceneObject mount, vehicleHUDManager hub)
    {
        Heeds ears = new() { hub = hub };
        AIMountManager asks = new();
        remoteEventSystem hears = new()
        {
            eventInfoList = [new() { Name = asks.remoteEventToCallAIMount, useGameObjectOnEvent = true, eventToActiveGameObject = { ears.Come } }],
        };
        mount.Add(ears);
        mount.Add(hears);
        hub.useEventToSendPassenger = true;
        hub.eventToSendPassengerOnGetOn.Add(ears.Serve);
    }

    void Serve(SceneObject rider) => rider.Get<AIMountManager>()?.assignCurrentMountGameObject(SceneObject);

    public void Come(SceneObject who)
    {
        if (hub.isBeingDriven) return;

        caller = who;
        called = Time.Now;
        looked = 0;
        Lead(true);
    }

    protected override void OnPhysicsStep()
    {
        if (caller is null) return;

        if (caller == null || hub.isBeingDriven || hub.destroyed || Time.Now > called + Forgets
            || Vector3.Distance(caller.Transform.Position, Transform.Position) < Near)
        {
            Go(default);
            Lead(false);
            caller = null;
            return;
        }
        Go(Climbs ? Straight() : Round());
    }

    bool Climbs => Get<WallWalker>() != null;

    /// <summary>Nothing is in the way of what walks up walls.</summary>
    Vector3 Straight()
    {
        var there = (caller.Transform.Position - Transform.Position).OnPlane(Transform.Up);
        return there.Length() < 1 ? Transform.Forward : there.Normalized;
    }

    Vector3 Round()
    {
        if (Time.Now > looked + Looks)
        {
            looked = Time.Now;
            NavMesh.FindPath(Transform.Position, caller.Transform.Position, NavMesh.AllAreas, way);
        }
        var next = caller.Transform.Position;
        // it turns in wide bends
        for (int i = way.Count - 1; i > 0; i--)
            if ((way[i] - Transform.Position).OnPlane(Vector3.UnitY).Length() > 1) next = way[i];
        return (next - Transform.Position).OnPlane(Vector3.UnitY).Normalized;
    }

    /// <summary>Takes its legs from the reins, or gives them back.</summary>
    void Lead(bool state)
    {
        Get<playerController>()?.setPlayerNavMeshEnabledState(state);
        Get<spiderCharacterController>()?.setPauseSpiderInputState(state);
    }

    void Go(Vector3 direction)
    {
        if (Get<playerController>() is { } legs)
        {
            wish.moveInput = direction;
            legs.Move(wish);
        }
        else if (Get<WallWalker>() is { } walker)
        {
            walker.run(direction);
            walker.turn(direction);
        }
    }
}
