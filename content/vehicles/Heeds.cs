namespace HollowHunt;

/// <summary>A mount belongs to whoever rode it last, and comes when he calls.</summary>
sealed class Heeds : Behaviour
{
    /// <summary>Metres from him at which it waits, and seconds after which it has forgotten what it was about.</summary>
    public const float Near = 2.7f;
    const float Forgets = 25;

    public vehicleHUDManager hub;

    float called;

    /// <summary>Until it is with him.</summary>
    [RunTime] public SceneObject Caller { get; private set; }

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

    /// <summary>It comes to the player, and to nobody else.</summary>
    [Kept]
    bool IsPlayersOwn
    {
        get => Player is { currentMountAssigned: true, currentMountGameObject: var own } && own == SceneObject;
        set
        {
            if (value) Player?.assignCurrentMountGameObject(SceneObject);
        }
    }

    static AIMountManager Player => Qorvel_Utils.findMainPlayerOnScene()?.Get<AIMountManager>();

    void Serve(SceneObject rider) => rider.Get<AIMountManager>()?.assignCurrentMountGameObject(SceneObject);

    public void Come(SceneObject who)
    {
        if (hub.isBeingDriven) return;

        (Caller, called) = (who, Time.Now);
        Get<spiderCharacterController>()?.setPauseSpiderInputState(true);
    }

    protected override void OnPhysicsStep()
    {
        if (Caller is null) return;

        bool comes = Caller != null && !hub.isBeingDriven && !hub.destroyed && Time.Now < called + Forgets
            && Vector3.Distance(Caller.Transform.Position, Transform.Position) > Near;
        if (Get<WallWalker>() is { } climbs) Climb(climbs, comes);
        if (comes) return;

        Caller = null;
        Get<spiderCharacterController>()?.setPauseSpiderInputState(false);
    }

    /// <summary>Nothing is in the way of what walks up walls.</summary>
    void Climb(WallWalker legs, bool comes)
    {
        var there = comes ? (Caller.Transform.Position - Transform.Position).OnPlane(Transform.Up) : default;
        var way = !comes ? default : there.Length() < 1 ? Transform.Forward : there.Normalized;
        legs.run(way);
        legs.turn(way);
    }
}
