/*
 * Takes two things by ray from the camera and draws them together with forces. Each successful
 * activatePower makes one End: the first waits, the second starts the join. From then on
 * OnPhysicsStep runs updateSystem, which pulls both ends until they touch, one vanishes or the
 * time is up. An End owns its effect and the helpers it adds to its thing, so a join ends through
 * removeObjectsjoin, which has both ends undo their changes before they are dropped.
 */
namespace Qorvel;

/// <summary>Two things that one has looked at, one after the other, are pulled together until they touch.</summary>
public class joinObjectsPower : Behaviour
{
    public bool powerEnabled = true;
    /// <summary>Metres a second by which they get faster in each second.</summary>
    public float joinObjectsForce = 40;
    /// <summary>
    /// Seconds from the second pick; a first end that waits alone has no limit.
    /// </summary>
    public float timeToRemoveJoin = 5;
    public float extraForceOnVehicles = 1;
    /// <summary>Of the first and of the second.</summary>
    public bool useForceMode;
    public ForceMode forceModeObject1, forceModeObject2;
    /// <summary>What can be joined.</summary>
    public int layer;
    /// <summary>Stays on each end.</summary>
    public SceneObject impactParticles;

    public otherPowers powersManager;
    public Transform mainCameraTransform;
    public SceneObject playerGameObject;

    [RunTime] public bool joinObjects;
    [RunTime] public float lastTimeJoined;

    End first, second;
    /// <summary>
    /// Set by the collision listeners and read in the next updateSystem, so the ends aren't taken
    /// apart in the middle of a collision call.
    /// </summary>
    bool touched;

    /// <summary>Where its ends are; null for none.</summary>
    public Vector3? FirstPlace => first is { Exists: true } ? first.Place : null;
    public Vector3? SecondPlace => second is { Exists: true } ? second.Place : null;

    public void activatePower()
    {
        if (!powerEnabled || joinObjects) return;

        powersManager?.createShootParticles();
        // A first end whose thing is gone can't be pulled to, so it is dropped and this pick
        // becomes the first again.
        if (first is { Exists: false }) removeObjectsjoin();
        if (Target(out var hit) is not { } whole) return;

        if (first is null) first = new(whole, hit, impactParticles);
        else
        {
            second = new(whole, hit, impactParticles);
            Join();
        }
    }

    /// <summary>What would be the next end; null for nothing.</summary>
    public SceneObject Target(out Hit hit)
    {
        hit = default;
        if (mainCameraTransform is null) return null;

        var (from, way) = (Specials.LookFrom(playerGameObject, mainCameraTransform), mainCameraTransform.Forward);
        if (!Physics.Ray(from, way, out hit, layers: layer, triggers: false)) return null;

        var whole = applyDamage.getCharacterOrVehicle(hit.SceneObject) ?? hit.SceneObject;
        // The first thing and its parts are refused as second end, since nothing can be pulled to
        // itself; the first then goes on waiting.
        return first is { Exists: true } && (whole.Transform == first.Thing || whole.Transform.IsBelow(first.Thing)) ? null : whole;
    }

    void Join()
    {
        // One body is enough, as it is drawn to the spot hit on the other. With none nothing could
        // move, so both picks are given up.
        if (first.Body is null && second.Body is null)
        {
            removeObjectsjoin();
            return;
        }
        joinObjects = true;
        lastTimeJoined = Time.Now;
        touched = false;
        // Each end listens for the other alone, so touching the floor or a wall doesn't end the
        // join.
        first.Begin(playerGameObject, other => touched |= second.Has(other));
        second.Begin(playerGameObject, other => touched |= first.Has(other));
    }

    protected override void OnPhysicsStep()
    {
        if (joinObjects) updateSystem();
    }

    protected override void OnDisable() => removeObjectsjoin();

    public void updateSystem()
    {
        // With 5 seconds, a join made at 12 lasts up to 17 and goes in the first step after that.
        if (touched || first is not { Exists: true } || second is not { Exists: true } || Time.Now > lastTimeJoined + timeToRemoveJoin)
        {
            removeObjectsjoin();
            return;
        }
        Pull(first, second, forceModeObject1);
        Pull(second, first, forceModeObject2);
    }

    void Pull(End one, End other, ForceMode mode)
    {
        one.Point(other.Place);
        // The mass is multiplied in so that light and heavy things speed up alike under
        // ForceMode.Force: at 40, a body of 3 kg gets 120 and one of 10 kg gets 400.
        if (one.Body != null) addForce((other.Place - one.Place).Normalized * (joinObjectsForce * one.Body.Mass), one.Body, mode, one.IsVehicle);
    }

    public void addForce(Vector3 force, Body body, ForceMode mode, bool isVehicle) =>
        body?.AddForce(isVehicle ? force * extraForceOnVehicles : force, useForceMode ? mode : ForceMode.Force);

    /// <summary>Each goes its own way again.</summary>
    public void removeObjectsjoin()
    {
        joinObjects = false;
        // Comes here with two ends, one or none, as OnDisable calls it in any state.
        first?.Finish();
        second?.Finish();
        (first, second) = (null, null);
    }

    /// <summary>One of the two things, and what it has only for as long as they are joined.</summary>
    sealed class End
    {
        public readonly Transform Thing;
        /// <summary>Null for what doesn't move.</summary>
        public readonly Body Body;
        public readonly bool IsVehicle;
        public readonly SceneObject Effect;

        /// <summary>
        /// Kept in the thing's own space, so the spot moves and turns with it.
        /// </summary>
        readonly Vector3 point;
        bool fell;
        checkCollisionType watcher;
        launchedObjects harm;

        public End(SceneObject whole, in Hit hit, SceneObject effect)
        {
            Thing = whole.Transform;
            point = Thing.ToLocalPoint(hit.Point);
            IsVehicle = applyDamage.isVehicle(whole);
            Body = applyDamage.canApplyForce(whole) ? applyDamage.applyForce(whole) : null;
            if (effect == null) return;

            Effect = effect.Clone(hit.Point, Quaternion.Look(hit.Normal));
            Effect.Transform.SetParent(Thing);
            Effect.Active = true;
        }

        public bool Exists => Thing != null;
        public Vector3 Place => Body != null ? Body.Position : Thing.ToWorldPoint(point);
        public bool Has(SceneObject found) => Exists && (found.Transform == Thing || found.Transform.IsBelow(Thing));

        /// <summary>Sparks fly as far as the other end.</summary>
        public void Point(Vector3 place)
        {
            if (Effect == null) return;

            Effect.Transform.LookAt(place);
            // Half the distance as speed: for 6 metres it is 3.
            if (Effect.GetBelow<Particles>() is { } sparks) sparks.Speed = Vector3.Distance(Effect.Transform.Position, place) / 2;
        }

        public void Begin(SceneObject player, Action<SceneObject> touches)
        {
            if (Body is null) return;

            // Remembered before it is changed, so that Finish gives back what the body had and
            // doesn't turn gravity on for something that floated.
            fell = Body.UseGravity;
            Body.UseGravity = false;
            Body.WakeUp();
            watcher = new() { onCollisionEnter = true, useEvents = true, useOnCollisionEnterEventWithObject = true };
            watcher.onCollisionEnterEventWithObject.AddListener(touches);
            Thing.SceneObject.Add(watcher);
            // One that was there already isn't stored in harm, so Finish destroys only what this
            // end has added.
            if (Thing.Get<launchedObjects>() is not null) return;

            harm = new() { currentPlayer = player };
            Thing.SceneObject.Add(harm);
        }

        public void Finish()
        {
            Effect?.Destroy();
            watcher?.Destroy();
            harm?.Destroy();
            // A watcher means that Begin got as far as storing the gravity. An end that was only
            // picked has none, and its body is left as it is.
            if (watcher is not null && Body != null) Body.UseGravity = fell;
        }
    }
}
