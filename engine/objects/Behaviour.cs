namespace Engine;

/// <summary>A component that acts. It overrides the steps that it needs; the others cost nothing.</summary>
public abstract class Behaviour : Component
{
    [Setting] bool enabled = true;
    internal bool Started, Running;
    internal StepPlaces Places = StepPlaces.None;
    internal List<Routine> Routines;

    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value || IsDestroyed) return;

            enabled = value;
            if (Stage == LifeStage.Created) Life.EnabledChanged(this);
        }
    }

    /// <summary>Enabled on an object that is active in a scene.</summary>
    public bool ActiveAndEnabled => enabled && SceneObject is { ActiveInScene: true } && !IsDestroyed;

    /// <summary>Once, when the object is first active in a scene; its neighbours may not have been created yet.</summary>
    protected virtual void OnCreate() { }
    protected virtual void OnEnable() { }
    /// <summary>Once, before the first step of any kind, when all that came with the object has been created.</summary>
    protected virtual void OnStart() { }
    protected virtual void OnPhysicsStep() { }
    protected virtual void OnFrame() { }
    /// <summary>After all animation: cameras, and bones bent by rules.</summary>
    protected virtual void OnAfterFrame() { }
    /// <summary>Beside an animator: once it has gone on, to move the object by what the movement covered. Who takes it moves the object himself.</summary>
    protected virtual void OnRootMotion() { }
    /// <summary>Beside an animator: to set goals for hands, feet and head before the bones are final.</summary>
    protected virtual void OnIkPass(int layer) { }
    protected virtual void OnDisable() { }
    protected virtual void OnDestroy() { }

    protected virtual void OnContactEnter(Contact contact) { }
    protected virtual void OnContactStay(Contact contact) { }
    protected virtual void OnContactExit(Contact contact) { }
    protected virtual void OnTriggerEnter(Collider other) { }
    protected virtual void OnTriggerStay(Collider other) { }
    protected virtual void OnTriggerExit(Collider other) { }

    /// <summary>The mouse or a finger comes over the object or what hangs on it; without <see cref="OnPointerExit"/> it is still there.</summary>
    protected virtual void OnPointerEnter(Pointer pointer) { }
    protected virtual void OnPointerExit(Pointer pointer) { }
    /// <summary>Pressed here, or on something below that has no such step itself; the same holds for the following steps.</summary>
    protected virtual void OnPointerDown(Pointer pointer) { }
    /// <summary>Whoever was pressed is released, wherever the pointer is by then.</summary>
    protected virtual void OnPointerUp(Pointer pointer) { }
    /// <summary>Pressed and released in the same place.</summary>
    protected virtual void OnPointerClick(Pointer pointer) { }
    protected virtual void OnDragStart(Pointer pointer) { }
    protected virtual void OnDrag(Pointer pointer) { }
    protected virtual void OnDragEnd(Pointer pointer) { }
    protected virtual void OnPointerScroll(Pointer pointer) { }

    /// <summary>Runs to its first wait at once; null when the object is inactive.</summary>
    public Routine StartRoutine(IEnumerator<Wait> steps) => Routine.Start(this, steps);

    /// <summary>Stops what runs under this handle, then starts the routine under it.</summary>
    public void StartRoutine(ref Routine handle, IEnumerator<Wait> steps)
    {
        handle?.Stop();
        handle = null;
        handle = StartRoutine(steps);
    }

    public void StopRoutine(ref Routine handle)
    {
        handle?.Stop();
        handle = null;
    }

    public void StopAllRoutines()
    {
        if (Routines is null) return;

        for (int i = Routines.Count - 1; i >= 0; i--) Routines[i].Stop();
    }

    // the engine's way to the steps, which stay protected for everybody else
    internal void Create() => OnCreate();
    internal void Enable() => OnEnable();
    internal void Start() => OnStart();
    internal void PhysicsStep() => OnPhysicsStep();
    internal void Frame() => OnFrame();
    internal void AfterFrame() => OnAfterFrame();
    internal void RootMotion() => OnRootMotion();
    internal void IkPass(int layer) => OnIkPass(layer);
    internal void Disable() => OnDisable();
    internal void End() => OnDestroy();
    internal void ContactEnter(Contact contact) => OnContactEnter(contact);
    internal void ContactStay(Contact contact) => OnContactStay(contact);
    internal void ContactExit(Contact contact) => OnContactExit(contact);
    internal void TriggerEnter(Collider other) => OnTriggerEnter(other);
    internal void TriggerStay(Collider other) => OnTriggerStay(other);
    internal void TriggerExit(Collider other) => OnTriggerExit(other);
    internal void PointerEnter(Pointer pointer) => OnPointerEnter(pointer);
    internal void PointerExit(Pointer pointer) => OnPointerExit(pointer);
    internal void PointerDown(Pointer pointer) => OnPointerDown(pointer);
    internal void PointerUp(Pointer pointer) => OnPointerUp(pointer);
    internal void PointerClick(Pointer pointer) => OnPointerClick(pointer);
    internal void PointerDragStart(Pointer pointer) => OnDragStart(pointer);
    internal void PointerDrag(Pointer pointer) => OnDrag(pointer);
    internal void PointerDragEnd(Pointer pointer) => OnDragEnd(pointer);
    internal void PointerScroll(Pointer pointer) => OnPointerScroll(pointer);
}
