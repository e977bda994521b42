/*
 * Decides whom a zone acts on and where things fall in it. Colliders come through Meet, which
 * notes who is inside and sends a player's main collider by way of his gravity system. Cross holds
 * them against typeOfTrigger, and checkObjectOnGravitySystem sorts them into characters, vehicles
 * and loose bodies. The public check methods join further down that path, so they skip
 * typeOfTrigger. When the zone is disabled, it plays out a leaving for those still noted inside.
 */
namespace Qorvel;

/// <summary>A zone that changes the gravity of what enters or leaves it.</summary>
public partial class setGravity : Behaviour
{
    public enum triggerType { enter, exit, both }

    public bool useWithPlayer, useWithNPC, useWithVehicles, useWithAnyRigidbody;
    public string playerTag = "Player", friendTag = "friend", enemyTag = "enemy";
    public triggerType typeOfTrigger;

    /// <summary>
    /// Comes before the other modes, for characters, vehicles and loose things alike.
    /// </summary>
    public bool setRegularGravity;
    public bool setCustomGravityForce;
    /// <summary>Metres a second squared.</summary>
    public float customGravityForce;

    // where things fall: along the zone's up, in a direction of its own, or towards a point
    public bool useCustomGravityDirection;
    /// <summary>
    /// Handed on at the length it has, unlike the way to a point, which is normalized.
    /// </summary>
    public Vector3 customGravityDirection;
    public bool useCenterPoint;
    public Transform centerPoint;
    /// <summary>
    /// Passed on to loose things only; getGravityDirection doesn't look at it.
    /// </summary>
    public bool useInverseDirectionToCenterPoint;
    /// <summary>Towards the nearest of these.</summary>
    public bool useCenterPointList;
    public List<Transform> centerPointList = [];
    /// <summary>Whoever is nearer to one of them than to the center falls towards the center.</summary>
    public bool useCenterIfPointListTooClose = true;

    public bool setTargetParent;
    public SceneObject targetParent;

    public bool useAnimation = true;
    public string animationName = "arrowAnim";
    public ClipPlayer mainAnimation;

    /// <summary>These count as entering when the scene begins.</summary>
    public bool useInitialObjectsOnGravityList;
    public List<SceneObject> initialObjectsOnGravityList = [];
    public bool showDebugPrint;

    /// <summary>
    /// Colliders that have entered and not left, whatever typeOfTrigger says of them; OnDisable
    /// lets them out from here.
    /// </summary>
    readonly List<Collider> inside = [];
    bool initialObjectLisChecked;

    protected override void OnStart()
    {
        if (useAnimation) mainAnimation ??= Get<ClipPlayer>();
        // An empty point becomes the zone itself, so useCenterPoint alone makes things fall
        // towards the zone's position.
        if (centerPoint == null) centerPoint = Transform;
    }

    protected override void OnFrame()
    {
        if (useAnimation && mainAnimation != null && !mainAnimation.IsPlaying(animationName)) mainAnimation.Play(animationName);
        if (initialObjectLisChecked) return;

        // Set before the option is read, so turning the option on after the first frame does
        // nothing.
        initialObjectLisChecked = true;
        if (!useInitialObjectsOnGravityList) return;

        // These bypass colliders and typeOfTrigger: even a zone that acts only on exit treats them
        // as entering.
        foreach (var thing in initialObjectsOnGravityList)
            if (thing != null) checkObjectOnGravitySystem(thing, true);
    }

    protected override void OnTriggerEnter(Collider other) => Meet(other, true);
    protected override void OnTriggerExit(Collider other) => Meet(other, false);

    // when it is gone, they are out of it
    protected override void OnDisable()
    {
        // Meet changes the list, hence the copy. Disabled colliders are skipped and go with the
        // Clear below.
        foreach (var other in inside.ToArray())
            if (other is { Enabled: true, SceneObject.ActiveInScene: true }) Meet(other, false);
        inside.Clear();
    }

    void Meet(Collider other, bool isEnter)
    {
        // Removing first keeps a collider from being listed twice.
        inside.Remove(other);
        if (isEnter) inside.Add(other);
        if (other?.Get<playerComponentsManager>()?.mainGravitySystem is { } who && who.playerCollider == other) who.CrossEdge(this, isEnter);
        else Cross(other, isEnter);
    }

    internal void Cross(Collider other, bool isEnter)
    {
        // The second test reads as (typeOfTrigger == enter) == isEnter: with exit, leaving gives
        // false == false, which passes. Whoever leaves an enter-only zone fails it and comes to
        // the branches below, which give back the force or forget the vehicle.
        if (typeOfTrigger == triggerType.both || typeOfTrigger == triggerType.enter == isEnter) checkTriggerType(other, isEnter);
        else if (!isEnter && other != null && IsCharacter(other.SceneObject)) GiveBackForce(other.Get<playerController>());
        // it can come again
        else if (!isEnter && useWithVehicles && other != null && VehicleOf(other.SceneObject) is { } vehicle) vehicleGameObjectList.Remove(vehicle.SceneObject);
    }

    public void checkTriggerType(Collider col, bool isEnter)
    {
        if (col != null && !col.IsTrigger) checkObjectOnGravitySystem(col.SceneObject, isEnter);
    }

    /// <summary>
    /// An object without a collider is passed over, since checkTriggerType ignores null.
    /// </summary>
    public void checkObjectGravityOnEnter(SceneObject newObject) => checkTriggerType(newObject?.Get<Collider>(), true);
    public void checkObjectGravityOnExit(SceneObject newObject) => checkTriggerType(newObject?.Get<Collider>(), false);

    public void checkObjectOnGravitySystem(SceneObject thing, bool isEnter)
    {
        if (thing is null) return;

        Log.If(showDebugPrint, $"Checking gravity on {thing.Name}");
        // The tag decides first, so a tagged object without a character's components isn't tried
        // as a vehicle or a body. Players and vehicles whose options are off don't pass for loose
        // things either.
        if (IsCharacter(thing)) ChangeCharacter(thing, isEnter);
        else if (useWithVehicles && VehicleOf(thing) is { } vehicle) ChangeVehicle(thing, vehicle, isEnter);
        else if (thing.Get<Body>() is { } body && !SeesToOwnWeight(thing)) ChangeThing(body);
    }

    /// <summary>Where something at this place falls.</summary>
    public Vector3 getGravityDirection(Vector3 position)
    {
        // A custom direction wins over a center point when both are on.
        if (useCustomGravityDirection) return customGravityDirection;
        if (!useCenterPoint) return Transform.Up;

        // From (0, 4, 0) with the center at (0, 10, 0) the way is (0, 6, 0), so things fall along
        // (0, 1, 0). In the center itself there is no way to normalize, and Down takes its place.
        var way = Center(position) - position;
        return way == Vector3.Zero ? Vector3.Down : way.Normalized;
    }

    public void reverseGravityDirection()
    {
        useInverseDirectionToCenterPoint = !useInverseDirectionToCenterPoint;
        // Things that enter later get the new value in ChangeThing.
        foreach (var gravity in artificialObjectGravityList)
            if (gravity != null) gravity.setUseInverseDirectionToCenterPointState(useInverseDirectionToCenterPoint);
    }

    /// <summary>The first of the nearest; null when there is none.</summary>
    internal static Transform Nearest(List<Transform> points, Vector3 place)
    {
        Transform nearest = null;
        float least = float.PositiveInfinity;
        foreach (var point in points)
        {
            // With infinity to begin with, the first point that isn't null is taken; a later one
            // must be strictly nearer, so a tie keeps the earlier.
            if (point == null || Vector3.Distance(point.Position, place) is var distance && distance >= least) continue;

            (nearest, least) = (point, distance);
        }
        return nearest;
    }

    Vector3 Center(Vector3 place)
    {
        var center = centerPoint == null ? Transform.Position : centerPoint.Position;
        if (!useCenterPointList || Nearest(centerPointList, place) is not { } nearest) return center;

        // With the nearest point 3 away and the center 10, 3 < 10 gives the center; with 12 and 10
        // it is the point. Equal distances give the point too.
        return useCenterIfPointListTooClose && Vector3.Distance(nearest.Position, place) < Vector3.Distance(center, place) ? center : nearest.Position;
    }

    static bool SeesToOwnWeight(SceneObject thing) => thing.Get<playerController>() != null || thing.Get<vehicleGravityControl>() != null;

    bool IsCharacter(SceneObject thing) => useWithPlayer && thing.Tag == playerTag || useWithNPC && (thing.Tag == friendTag || thing.Tag == enemyTag);
}
