namespace Qorvel;

/// <summary>A blade that cuts whatever comes into its trigger: in a trap, or on a weapon while it strikes.</summary>
public class sliceObject : cuttingTool
{
    /// <summary>Seconds that it goes on after a contact, besides its own.</summary>
    const float GoesOn = .5f;

    public bool sliceActive;
    public bool disableSliceAfterFirstCutEnabled = true;
    public float disableTimeAfterCollision;
    /// <summary>Seconds from one cut to the next.</summary>
    public float minWaitTimeToActivateSlice = .4f;
    /// <summary>Solid while it doesn't cut.</summary>
    public Collider mainCollider;
    public Collider triggerCollider;

    /// <summary>0 for never.</summary>
    [RunTime] public float lastTimeSlice;

    Routine disableSliceCoroutine;

    public void setSliceActiveState(bool state)
    {
        stopDisableSliceActiveWithDelay();
        sliceActive = state;
        if (mainCollider != null) mainCollider.Enabled = !state;
        if (triggerCollider != null) triggerCollider.Enabled = state;
    }

    public void stopDisableSliceActiveWithDelay() => StopRoutine(ref disableSliceCoroutine);

    protected override void OnTriggerEnter(Collider other)
    {
        if (!sliceActive || other.IsTrigger || !Layers.Has(targetToDamageLayer, other.SceneObject.Layer)) return;

        if (lastTimeSlice == 0 || Time.Now > lastTimeSlice + minWaitTimeToActivateSlice)
            if (Strike(other.SceneObject, OwnPlace, ignoreTimeBulletOnRegularSlice)) lastTimeSlice = Time.Now;
        if (disableSliceAfterFirstCutEnabled) StartRoutine(ref disableSliceCoroutine, EndSoon());
    }

    IEnumerator<Wait> EndSoon()
    {
        yield return Wait.Seconds(GoesOn + disableTimeAfterCollision);
        setSliceActiveState(false);
    }
}
