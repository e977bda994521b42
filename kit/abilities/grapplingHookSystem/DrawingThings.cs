/*
 * Brings a hooked body to the player at a set speed, instead of him to it. TakeThing picks the
 * body out of hooked, DrawThing sets its velocity until it is near or stuck, and LetThingGo clears
 * both fields, tells the end and may hand the thing over. The three share hooked and attracted, so
 * their order matters.
 */
namespace Qorvel;

/// <remarks>Bringing him what hangs on the hook.</remarks>
public partial class grapplingHookSystem
{
    public bool attractObjectsEnabled = true;
    // metres a second
    public float regularAttractionForce, increasedAttractionForce;
    public float minDistanceToStopAttractObject;
    /// <summary>It rises at first, so that it doesn't drag over the ground.</summary>
    public bool addUpForceForAttraction;
    public float upForceForAttraction, addUpForceForAttractionDuration;

    /// <summary>What the hook holds on, if that says what becomes of it; and the body that comes to him.</summary>
    objectToAttractWithGrapplingHook hooked;
    Body attracted;

    public void setAttractObjectsEnabled(bool state) => attractObjectsEnabled = state;

    /// <summary>Of a car any part stands for the whole; of a character, his hub knows.</summary>
    static objectToAttractWithGrapplingHook PartOf(SceneObject met)
    {
        var whole = applyDamage.getVehicle(met) ?? applyDamage.getCharacter(met) ?? met;
        return whole.Get<objectToAttractWithGrapplingHook>() ?? whole.Get<playerComponentsManager>()?.mainObjectToAttractWithGrapplingHook;
    }

    /// <summary>
    /// Needs hooked to be set. Without a body the throw is taken back right here, and the end
    /// events of LetThingGo aren't called.
    /// </summary>
    void TakeThing()
    {
        if (hooked.mainRigidbody is { } body && body != null)
        {
            attracted = body;
            holdsOn = body.Transform;
            place = default;
            return;
        }
        Log.Warning($"WARNING: No rigidbody has been configured in the object {hooked.SceneObject.Name}");
        hooked.setAttractObjectState(false);
        (grapplingHookActive, hooked) = (false, null);
    }

    void DrawThing()
    {
        // All or nothing: with its own values in use, even a false customAddUpForceForAttraction
        // overrules the hook's.
        var own = hooked is { useCustomForceAttractionValues: true } ? hooked : null;
        var way = Middle - attracted.Position;
        float distance = way.Length();
        // Also guards the division below, as long as the least distance isn't negative.
        if (distance <= (own?.customMinDistanceToStopAttractObject ?? minDistanceToStopAttractObject))
        {
            // Told before the removal, because LetThingGo forgets hooked.
            hooked?.setAttractionHookRemovedByDistanceState(true);
            removeHook();
            return;
        }

        var speed = way / distance * (increaseSpeedActive ? increasedAttractionForce : regularAttractionForce);
        float seconds = own?.customAddUpForceForAttractionDuration ?? addUpForceForAttractionDuration;
        if ((own?.customAddUpForceForAttraction ?? addUpForceForAttraction) && Time.Now < lastTimeHookActive + seconds)
            speed += playerTransform.Up * (own?.customUpForceForAttraction ?? upForceForAttraction);
        // Replaces the body's velocity, so neither its mass nor its distance changes how fast it
        // comes.
        attracted.Velocity = speed;
        EndIfStuck(distance);
    }

    void LetThingGo()
    {
        // Kept aside, since the fields are emptied before eventOnGrapplingHookDeactivate is told,
        // and the thing is still needed after it.
        var thing = hooked;
        var body = attracted;
        var who = playerTransform.SceneObject;
        grapplingHookActive = increaseSpeedActive = false;
        CallNames(thing?.remoteEventNameListOnEnd);
        (hooked, attracted) = (null, null);
        Tell(eventOnGrapplingHookDeactivate);
        if (thing == null) return;

        thing.setAttractObjectState(false);
        if (!mainPlayerController.IsOnHisFeet || !SceneObject.ActiveInScene || body == null) return;

        float distance = Vector3.Distance(Middle, body.Position);
        // Both may happen at one release: at 1.5 metres, limits of 2 and 3 grab the thing and use
        // its object as well.
        if (thing.autoGrabObjectOnCloseDistance && distance < thing.minDistanceToAutoGrab) Qorvel_Utils.grabPhysicalObjectExternally(who, body.SceneObject);
        if (thing.activateInteractionActionWithObject && distance < thing.minDistanceToActivateInteractionActionWithObject)
            Qorvel_Utils.useObjectExternally(who, thing.objectToActivate);
    }
}
