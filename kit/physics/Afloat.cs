namespace Qorvel;

/// <summary>Things in the air that somebody's power holds: meanwhile nobody else is offered them, and afterwards they fall as they did before.</summary>
static class Afloat
{
    /// <summary>Nobody lifts what he stands on: metres to the side of his feet.</summary>
    const float UnderFeet = 1;

    /// <summary>Takes it out of whoever's hands it is in.</summary>
    /// <returns>Whether it is free now.</returns>
    public static bool Free(SceneObject thing)
    {
        Qorvel_Utils.checkDropObject(thing);
        return thing.Get<grabbedObjectState>() is not { grabbed: true } && thing.Get<objectToPlaceSystem>() is not { isLocked: true };
    }

    public static void Lift(SceneObject thing, Body body, SceneObject holder)
    {
        // whoever catches what was thrown at him isn't hurt by it any more
        thing.Get<launchedObjects>()?.activateCollision();
        thing.Get<objectToPlaceSystem>()?.setObjectInGrabbedState(true);
        thing.Get<pickUpObject>()?.activateObjectTrigger();
        Offer(thing, false);
        if (thing.Get<artificialObjectGravity>() is { } gravity) gravity.active = false;
        (body.IsKinematic, body.UseGravity) = (false, false);

        var mark = thing.Get<grabbedObjectState>() ?? thing.Add<grabbedObjectState>();
        mark.currentHolder = holder;
        mark.setGrabbedState(true);
    }

    public static void LetGo(SceneObject thing, Body body)
    {
        var gravity = thing.Get<artificialObjectGravity>();
        if (gravity != null) gravity.active = true;
        if (body != null) body.UseGravity = gravity == null;
        Offer(thing, true);
        thing.Get<objectToPlaceSystem>()?.setObjectInGrabbedState(false);
        if (thing.Get<grabbedObjectState>() is not { } mark) return;

        mark.checkGravityRoomState();
        mark.setGrabbedState(false);
        if (!mark.insideZeroGravityRoom) mark.removeGrabbedObjectComponent();
    }

    public static bool CarriesItsHolder(playerController holder, Vector3 place)
    {
        if (holder == null) return false;

        var below = holder.Transform.ToLocalPoint(place);
        return below.Y < 0 && below.WithY(0).Length() < UnderFeet && holder.currentSurfaceBelowPlayer?.SceneObject.GetAbove<Body>() is { IsKinematic: false };
    }

    static void Offer(SceneObject thing, bool state)
    {
        thing.GetBelow<deviceStringAction>()?.setIconEnabledState(state);
        if (thing.GetBelow<grabPhysicalObjectSystem>() is not { } load) return;

        load.setGrabObjectTriggerState(state);
        if (!state) load.removeAllGrabObjectsFound();
    }
}
