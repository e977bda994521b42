/*
 * Keeps a list of the things inside and acts on them at each physics step while
 * updateWindDirectionOnUpdate is set. Arrivals go to addNewObject, which filters them and stores
 * what the steps need; departures go to removeObject, which swaps a part for its vehicle in the
 * same way and so finds the same entry. Overlapping zones share a sail through its felt field,
 * which names the zone whose wind it has: an arrival takes the sail over, and a step claims one
 * that nobody has. Release undoes the flags and the wind, also when the zone is disabled.
 */
namespace Qorvel;

/// <summary>A zone that pushes what is in it: wind, a current, a belt. Whoever watches its volume tells it who comes and goes.</summary>
public class addForceToObjectSystem : Behaviour
{
    /// <summary>Its forward direction is where things are pushed; the zone's own when empty.</summary>
    public Transform forceDirection;
    /// <summary>
    /// The first three are multiplied by the forward direction, so a negative amount pushes
    /// backwards; the paraglider's is handed over beside the direction.
    /// </summary>
    public float forceAmountCharacters, forceAmountRegularObjects, forceAmountVehicles, forceAmountOnParaglider;
    public ForceMode forceModeCharacters, forceModeRegularObjects, forceModeVehicles;

    /// <summary>Players with a paraglider only while they are in the air, or only by means of it.</summary>
    public bool affectToPlayerOnlyOnAIr, affectOnlyOnParagliderActive;

    public bool checkPlayerEnabled = true;
    public string playerTag = "Player";
    /// <summary>Takes the whole vehicle for any part of it.</summary>
    public bool checkVehiclesEnabled;
    public bool useLayerToCheck;
    public int layerToCheck;

    /// <summary>Sails and the like feel it as wind.</summary>
    public bool checkWindObjectStateEnabled;
    /// <summary>
    /// Copied into the entry on arrival, so a change reaches only vehicles that come in later.
    /// </summary>
    public bool ignoreForcesOnVehicleIfWindActive;
    public Transform windDirectionTransform;
    public float windForce;

    /// <summary>Without it nothing is pushed, and the wind stays as it was when somebody came in.</summary>
    public bool updateWindDirectionOnUpdate;

    [RunTime] public List<rigidbodyInfo> rigidbodyInfoList = [];
    [RunTime] public bool pauseUpdateForces;

    protected override void OnPhysicsStep()
    {
        if (pauseUpdateForces || !updateWindDirectionOnUpdate || rigidbodyInfoList.Count == 0) return;

        var way = (forceDirection ?? Transform).Forward;
        foreach (var info in rigidbodyInfoList)
        {
            if (info.mainRigidbody == null) continue;

            // The player's tag counts first: a vehicle that carries it is pushed as a player.
            if (info.isPlayer) PushPlayer(info, way);
            else if (!info.isVehicle) info.mainRigidbody.AddForce(way * forceAmountRegularObjects, forceModeRegularObjects);
            else if (!info.ignoreForcesOnVehicleIfWindActive) info.mainRigidbody.AddForce(way * forceAmountVehicles, forceModeVehicles);
            if (info is not { applyWindOnObject: true, mainWindOnObjectState: { } sail }) continue;

            // A sail that came into A and then B has felt set to B; once B releases it, felt is
            // null and A claims it here at its next step. While B has it, A leaves it alone.
            if (sail.felt == null) BeFelt(sail);
            else if (sail.felt == this) Blow(sail, WindDirection, windForce);
        }
    }

    protected override void OnDisable() => removeAllObjects();

    public void addNewObject(SceneObject newObject)
    {
        // Layer and tag are those of the part that came in, read before it is swapped for its
        // vehicle.
        if (newObject == null || !IsOnLayer(newObject) || !checkPlayerEnabled && newObject.Tag == playerTag) return;

        bool isVehicle = TakeVehicle(ref newObject);
        // Entries are unique by mainObject, so a second part of a listed vehicle adds nothing.
        if (newObject.Get<Body>() is not { } body || rigidbodyInfoList.Exists(known => known.mainObject == newObject)) return;

        rigidbodyInfo info = new()
        {
            Name = newObject.Name, mainObject = newObject, mainRigidbody = body, isVehicle = isVehicle, isPlayer = newObject.Tag == playerTag
        };
        if (info.isPlayer)
        {
            info.mainExternalControllerBehavior = newObject.Get<playerComponentsManager>()?.mainParagliderSystem;
            info.mainExternalControllerBehavior?.setExternalForceActiveState(true);
        }
        if (checkWindObjectStateEnabled && newObject.Get<windOnObjectState>() is { } wind)
        {
            (info.mainWindOnObjectState, info.applyWindOnObject) = (wind, true);
            info.ignoreForcesOnVehicleIfWindActive = isVehicle && ignoreForcesOnVehicleIfWindActive;
            BeFelt(wind);
        }
        rigidbodyInfoList.Add(info);
    }

    public void removeObject(SceneObject objectToRemove)
    {
        // An entry whose object is gone can't match any departure, so it is dropped here; until
        // then the steps skip it for want of a body.
        rigidbodyInfoList.RemoveAll(known => known.mainObject == null);
        if (objectToRemove == null || !IsOnLayer(objectToRemove)) return;

        TakeVehicle(ref objectToRemove);
        if (rigidbodyInfoList.Find(known => known.mainObject == objectToRemove) is { } info) Release(info);
    }

    public void removeAllObjects()
    {
        // Walks a copy, because Release takes entries out of the list.
        foreach (var info in rigidbodyInfoList.ToArray()) Release(info);
    }

    public void setPauseUpdateForcesState(bool state) => pauseUpdateForces = state;
    public void setWindForceValue(float newValue) => windForce = newValue;

    /// <summary>
    /// Changes only the detected flag; direction and force stay as they were last blown.
    /// </summary>
    public void setWindDetectedStateOnAllObjects(bool state)
    {
        if (!updateWindDirectionOnUpdate) return;

        foreach (var info in rigidbodyInfoList)
            if (info.applyWindOnObject) info.mainWindOnObjectState?.setWindDetectedState(state);
    }

    Vector3 WindDirection => (windDirectionTransform ?? Transform).Forward;

    bool IsOnLayer(SceneObject thing) => !useLayerToCheck || Layers.Has(layerToCheck, thing.Layer);

    bool TakeVehicle(ref SceneObject thing)
    {
        if (!checkVehiclesEnabled || applyDamage.getVehicle(thing) is not { } vehicle || vehicle == null) return false;

        thing = vehicle;
        return true;
    }

    void PushPlayer(rigidbodyInfo player, Vector3 way)
    {
        if (affectToPlayerOnlyOnAIr)
        {
            // Without a glider nobody can tell whether he is in the air, so he isn't pushed.
            if (player.mainExternalControllerBehavior is not { } glider || glider.isCharacterOnGround()) return;
            if (affectOnlyOnParagliderActive)
            {
                // The glider gets the force instead of the body; returning keeps him from being
                // pushed twice.
                glider.updateExternalForceActiveState(way, forceAmountOnParaglider);
                return;
            }
        }
        player.mainRigidbody.AddForce(way * forceAmountCharacters, forceModeCharacters);
    }

    void Release(rigidbodyInfo info)
    {
        rigidbodyInfoList.Remove(info);
        if (info.mainObject == null) return;

        info.mainExternalControllerBehavior?.setExternalForceActiveState(false);
        // it may have come into another wind meanwhile
        if (!info.applyWindOnObject || info.mainWindOnObjectState == null || info.mainWindOnObjectState.felt != this) return;

        // Emptied so that another zone he is still in can claim the sail; the calls below leave it
        // without wind until then.
        info.mainWindOnObjectState.felt = null;
        info.mainWindOnObjectState.setWindDetectedState(false);
        Blow(info.mainWindOnObjectState, Vector3.Zero, 0);
    }

    void BeFelt(windOnObjectState sail)
    {
        sail.felt = this;
        sail.setWindDetectedState(true);
        Blow(sail, WindDirection, windForce);
    }

    static void Blow(windOnObjectState on, Vector3 direction, float force)
    {
        on?.setWindDirectionValues(direction);
        on?.setWindForceValue(force);
    }

    public class rigidbodyInfo
    {
        public string Name;
        /// <summary>
        /// Settled on arrival: a tag changed inside the zone doesn't change how the thing is
        /// pushed.
        /// </summary>
        public bool isPlayer, isVehicle, applyWindOnObject, ignoreForcesOnVehicleIfWindActive;
        public SceneObject mainObject;
        public Body mainRigidbody;
        public externalControllerBehavior mainExternalControllerBehavior;
        public windOnObjectState mainWindOnObjectState;
    }
}
