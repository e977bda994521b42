/*
 * Runs a countdown and then removes a target, its children or a list of objects. OnStart, OnEnable
 * or a caller sets goesAt, OnFrame compares it with the clock, and destroy does the work through
 * Remove. The flags decide whether an object is destroyed, switched off or given back to the pool.
 * Being hidden during the countdown brings the end forward.
 */
namespace Qorvel;

/// <summary>Lets its object go after some seconds: for good, out of sight or back to its pool.</summary>
public class destroyGameObject : Behaviour
{
    public bool destroyObjectEnabled = true;
    public float timer = 0.6f;
    public bool destroyObjectAtStart = true;
    /// <summary>Begins anew each time it comes back.</summary>
    public bool destroyObjectOnEnable;

    /// <summary>Its own object, when empty.</summary>
    public SceneObject objectToDestroy;
    public bool useGameObjectList;
    public List<SceneObject> gameObjectList = [];
    public bool destroyJustAllChildObjects;

    public bool disableInsteadOfDestroyActive;
    public bool sendObjectToPoolSystemToDisable;
    public bool sendObjectByQorvel_PoolingElementToDisable;
    public Qorvel_PoolingElement mainQorvel_PoolingElement;

    /// <summary>It may not go for now.</summary>
    [RunTime] public bool ignoreDestroyObjectEnabled;

    /// <summary>
    /// Infinity means that no countdown runs; waits reads it that way, and the clock can't reach
    /// it.
    /// </summary>
    float goesAt = float.PositiveInfinity;

    protected override void OnStart()
    {
        // A countdown that is already running keeps its time and isn't begun anew.
        if (destroyObjectAtStart && !waits) destroyObjectInTime();
    }

    protected override void OnEnable()
    {
        if (destroyObjectOnEnable && !waits) destroyObjectInTime();
    }

    protected override void OnFrame()
    {
        if (Time.Now >= goesAt) destroy();
    }

    // who is hidden before its time has come doesn't come back
    protected override void OnDisable()
    {
        if (!waits) return;

        goesAt = float.PositiveInfinity;
        // Switching off only this behaviour drops the countdown; the object must be out of the
        // scene to go at once. With a timer of 0 or less it is merely dropped.
        if (timer > 0 && !SceneObject.ActiveInScene) destroy();
    }

    bool waits => goesAt < float.PositiveInfinity;

    /// <summary>
    /// The time is fixed here: at 10 seconds with a timer of 0.6 it goes in the first frame from
    /// 10.6 on. A later setTimer doesn't move it, but a second call starts it over.
    /// </summary>
    public void destroyObjectInTime() => goesAt = Time.Now + timer;

    public void checkToDestroyObjectInTime(bool callingFromStart)
    {
        if (!waits && (!callingFromStart || destroyObjectAtStart)) destroyObjectInTime();
    }

    public void cancelDestroy() => goesAt = float.PositiveInfinity;
    public void stopDestroyObjectCoroutine() => cancelDestroy();

    public void destroy()
    {
        // Cleared before the switches are asked, so a refusal uses the countdown up. Lifting the
        // refusal later needs a new one.
        goesAt = float.PositiveInfinity;
        if (!destroyObjectEnabled || ignoreDestroyObjectEnabled) return;

        var target = objectToDestroy == null ? SceneObject : objectToDestroy;
        // Only active children go; the target itself stays, and the return leaves gameObjectList
        // untouched.
        if (!disableInsteadOfDestroyActive && destroyJustAllChildObjects)
        {
            foreach (var child in target.Transform.Children)
                if (child.SceneObject.Active) child.SceneObject.Destroy();
            return;
        }
        // The element gives itself back in place of the target, which is then not passed to
        // Remove.
        if (disableInsteadOfDestroyActive && sendObjectToPoolSystemToDisable && sendObjectByQorvel_PoolingElementToDisable && mainQorvel_PoolingElement != null)
            mainQorvel_PoolingElement.despawnPoolObject();
        else Remove(target);
        if (!useGameObjectList) return;

        foreach (var other in gameObjectList) Remove(other);
    }

    void Remove(SceneObject gone)
    {
        // Listed objects may have been destroyed elsewhere in the meantime.
        if (gone == null) return;

        if (!disableInsteadOfDestroyActive) gone.Destroy();
        else if (sendObjectToPoolSystemToDisable) Qorvel_PoolingSystem.Despawn(gone);
        else gone.Active = false;
    }

    public void setTimer(float newTimer) => timer = newTimer;
    public void setDestroyObjectEnabledState(bool state) => destroyObjectEnabled = state;
    public void setIgnoreDestroyObjectEnabledState(bool state) => ignoreDestroyObjectEnabled = state;
    public void changeDestroyForSetActiveFunction(bool state) => disableInsteadOfDestroyActive = state;

    public void setSendObjectToPoolSystemToDisableState(bool state)
    {
        sendObjectToPoolSystemToDisable = state;
        // Remove looks at the pool only when disabling is on. Turning the pool off leaves
        // disabling on, so objects are then just made inactive.
        if (state) disableInsteadOfDestroyActive = true;
    }

    public void addObjectToGameObjectList(SceneObject newObject)
    {
        if (!gameObjectList.Contains(newObject)) gameObjectList.Add(newObject);
        // Drops entries that are gone, and also a null that was just added.
        gameObjectList.RemoveAll(listed => listed == null);
    }
}
