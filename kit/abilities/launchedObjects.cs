/*
 * Deals damage once something thrown touches a thing that can be hurt. Contacts and, if allowed,
 * triggers both lead to checkObjectDetected, which works out the damage, hurts the victim, pushes
 * vehicles and finishes with activateCollision. The velocity noted in each physics step serves as
 * the speed and direction of the blow. Hitting something that can't be hurt starts a countdown in
 * OnFrame instead, at whose end activateCollision is called without a victim.
 */
namespace Qorvel;

/// <summary>Makes a thing that was thrown hurt whatever it hits first, and then goes away.</summary>
public class launchedObjects : Behaviour
{
    /// <summary>Seconds for which it stays dangerous after it has hit something that can't be hurt.</summary>
    const float StillDangerous = 1;
    /// <summary>Metres a second below which something lies there, and only what runs into it counts.</summary>
    const float AtRest = .1f;

    public bool checkCollisionsEnabled = true;
    public bool removeComponentOnCollisionEnabled = true;
    /// <summary>Instead of how fast it hits.</summary>
    public bool useCustomDamageAmount;
    public float customDamageAmount;
    public bool searchPlayerAsDamageAttacker;
    public int damageTypeID = -1;
    public bool damageCanBeBlocked = true;
    public bool ignoreShield;
    public bool canActivateReactionSystemTemporally;
    public int damageReactionID = -1;
    public bool checkOnTriggerEnterEnabled;
    public int layermaskToCheckOnTriggerEnter;
    public bool useRemoteEventOnObjectsFound;
    public List<string> remoteEventNameList = [];

    [RunTime] public SceneObject currentPlayer;
    /// <summary>It passes through its thrower until it hits.</summary>
    [RunTime] public Collider currentPlayerCollider;

    Body body;
    /// <summary>Before it was stopped by what it hits.</summary>
    Vector3 flight;
    /// <summary>
    /// Seconds left after a harmless hit; zero means that no countdown runs.
    /// </summary>
    float timer;

    protected override void OnStart() => body = Get<Body>();

    protected override void OnPhysicsStep()
    {
        // Noted at each step, because by the time a contact is reported the body has already been
        // slowed or turned by it.
        if (body != null) flight = body.Velocity;
    }

    protected override void OnFrame()
    {
        // The subtraction happens inside the condition, so activateCollision is called once, in
        // the frame in which the time runs out.
        if (checkCollisionsEnabled && timer > 0 && (timer -= Time.FrameTime) <= 0) activateCollision();
    }

    protected override void OnContactEnter(Contact contact)
    {
        if (contact.Other is { } hit) checkObjectDetected(hit, contact.RelativeVelocity.Length(), contact.Point, checkIfTrigger: false);
    }

    protected override void OnTriggerEnter(Collider other)
    {
        // A trigger gives neither a contact point nor a relative speed, so its own place and its
        // flight stand in for them.
        if (checkOnTriggerEnterEnabled && Layers.Has(layermaskToCheckOnTriggerEnter, other.SceneObject.Layer))
            checkObjectDetected(other, flight.Length(), Transform.Position, checkIfTrigger: true);
    }

    public void setCurrentPlayer(SceneObject player) => currentPlayer = player;
    public void setCurrentPlayerAndCollider(SceneObject player, Collider playerCollider) => (currentPlayer, currentPlayerCollider) = (player, playerCollider);
    public void setOnTriggerInfoCheckState(bool state, int newLayer) => (checkOnTriggerEnterEnabled, layermaskToCheckOnTriggerEnter) = (state, newLayer);
    public void setUseCustomDamageAmountValues(bool state, float newValue) => (useCustomDamageAmount, customDamageAmount) = (state, newValue);
    public void setIgnoreShieldState(bool state) => ignoreShield = state;
    public void setCanActivateReactionSystemTemporally(bool state) => canActivateReactionSystemTemporally = state;
    public void setCamageReactionID(int newValue) => damageReactionID = newValue;
    /// <summary>
    /// Off, it also halts a countdown that is running, which goes on from there when switched on
    /// again.
    /// </summary>
    public void setCheckCollisionsEnabledState(bool state) => checkCollisionsEnabled = state;

    public void checkObjectDetected(Collider hit, float impactSpeed, Vector3 point, bool checkIfTrigger)
    {
        // Triggers count only when they come from OnTriggerEnter, which has checked their layer.
        if (!checkCollisionsEnabled || hit is null || hit.IsTrigger && !checkIfTrigger) return;

        var victim = hit.SceneObject;
        if (!applyDamage.objectCanBeDamaged(victim))
        {
            // Each further harmless hit sets the full second again, so something that keeps
            // bouncing stays dangerous for longer.
            timer = StillDangerous;
            return;
        }
        // Looked up only when there is something to hurt and nobody has been named as the thrower.
        if (searchPlayerAsDamageAttacker && currentPlayer == null) currentPlayer = Qorvel_Utils.findMainPlayerOnScene();
        // Flying at 12 it does 12 damage; lying still and run into at 6 it does 6. A custom amount
        // replaces both.
        float speed = flight.Length(), damage = useCustomDamageAmount ? customDamageAmount : speed > AtRest ? speed : impactSpeed;
        var place = Transform.Position;
        // Without damage nobody is hurt, yet the thing is still used up below. The direction
        // handed over points back against the flight, or against its own forward when it lies
        // there.
        if (damage > 0)
            applyDamage.Hurt(victim, new(damage, speed > AtRest ? -flight / speed : -Transform.Forward, place, currentPlayer, SceneObject)
            {
                IgnoresShield = ignoreShield, CanBeBlocked = damageCanBeBlocked, ReactsTemporally = canActivateReactionSystemTemporally,
                Reaction = damageReactionID, Type = damageTypeID,
            });
        // Multiplying by the mass makes the push the same for light and heavy: 12 damage changes a
        // vehicle's speed by 12 metres a second, from the thing towards the point that was hit.
        if (applyDamage.isVehicle(victim) && applyDamage.applyForce(victim) is { } vehicle)
            vehicle.AddForce((point - place).Normalized * (damage * vehicle.Mass), ForceMode.Impulse);
        activateCollision();
        if (useRemoteEventOnObjectsFound) Qorvel_Utils.activateRemoteEvents(remoteEventNameList, victim);
    }

    /// <summary>Its thrower can be hit again, and nobody else is hurt.</summary>
    public void activateCollision()
    {
        // Undoes the passing through the thrower for each collider of the thing, not just one.
        foreach (var part in SceneObject.GetAllBelow<Collider>()) Physics.Ignore(part, currentPlayerCollider, false);
        // If it is to stay, its checks remain on and it can hurt again at the next hit.
        if (!removeComponentOnCollisionEnabled) return;

        // it may hit several in the same step
        checkCollisionsEnabled = false;
        this.Destroy();
    }
}
