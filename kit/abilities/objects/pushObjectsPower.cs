/*
 * Finds the colliders in a sphere around pushObjectsCenter and, for each, sends a message, does
 * damage, adds a force and calls remote events, as its settings say. activatePower is the way in,
 * from outside or from OnFrame; it looks up the bearer again, then hands each find to
 * checkObjectToApplyForce, which filters it and passes its body to Push. Two memories prevent
 * repeats: pushed lasts for one activation, gameObjectsFoundList until it is cleaned.
 */
namespace Qorvel;

/// <summary>Pushes, hurts and tells whatever is in a sphere. It belongs to a power, to a weapon, or to a place that pushes by itself.</summary>
public class pushObjectsPower : Behaviour
{
    public bool powerEnabled = true;
    /// <summary>Away from a point, or to where the character faces; else to where he looks.</summary>
    public bool pushObjectsFromCenterPosition, pushObjectsFromPlayerForwardDirection;
    public int layer;
    public List<string> ignoreTagList = [];
    /// <summary>
    /// Judged by the way the character's body faces, not by the camera.
    /// </summary>
    public bool checkIfObjectInFrontOfPlayer;
    /// <summary>In every frame.</summary>
    public bool searchForObjectsOnUpdate;

    public bool useCustomPushCenterDistance;
    /// <summary>Metres; else as far as its middle is from the character.</summary>
    public float pushCenterDistance;

    public bool useMessageToPushCharactersFound = true;
    public string messageNameToSend = "pushCharacter";

    public bool applyDamageOnFoundObjects;
    public float damageToApply;
    public bool ignoreShield, canActivateReactionSystemTemporally, damageCanBeBlocked = true;
    public int damageReactionID = -1, damageTypeID = -1;

    /// <summary>For each kilogram.</summary>
    public float forceToApply = 4000;
    public ForceMode forceMode;
    public bool canApplyForceToVehicles = true;
    public float applyForceToVehiclesMultiplier = .2f;
    /// <summary>Until <see cref="cleanGameObjectFoundList"/>.</summary>
    public bool applyForceToFoundObjectsOnlyOnce;
    public bool checkRagdollsDetected;
    public float ragdollMultiplierForce = 1;

    public bool useRemoteEventOnObjectsFound, callRemoteEventsBeforeApplyingForce;
    public List<string> remoteEventNameList = [];

    public playerWeaponSystem mainPlayerWeaponSystem;
    public otherPowers powersManager;
    public SceneObject playerGameObject;
    public Transform centerPosition, pushObjectsCenter, mainCameraTransform;

    [RunTime] public bool useOfPowerPaused;
    [RunTime] public List<SceneObject> gameObjectsFoundList = [];

    readonly List<Collider> near = [];
    /// <summary>What has several parts is pushed once.</summary>
    readonly HashSet<Body> pushed = [];

    protected override void OnStart()
    {
        // Has to come first, since the distance below is measured from the character it finds.
        initializeComponents();
        if (pushObjectsCenter == null) pushObjectsCenter = Transform;
        if (pushObjectsFromCenterPosition && centerPosition == null) centerPosition = Transform;
        // Measured once, at the start, and then used as the radius: a centre 3 metres from the
        // character gives a sphere of 3 metres.
        if (!useCustomPushCenterDistance && playerGameObject != null)
            pushCenterDistance = Vector3.Distance(playerGameObject.Transform.Position, pushObjectsCenter.Position);
    }

    protected override void OnFrame()
    {
        // While time stands still no frame pushes, or forces and damage would go on during a
        // pause.
        if (searchForObjectsOnUpdate && Time.FrameTime > 0) activatePower();
    }

    /// <summary>On a weapon it belongs to whoever carries that.</summary>
    public void initializeComponents()
    {
        // Without a bearer the references stay as they were, so those set by hand hold for a power
        // or a place without a weapon.
        if (Specials.BearerOf(mainPlayerWeaponSystem) is not { } bearer) return;

        (playerGameObject, powersManager) = (bearer.SceneObject, bearer.mainOtherPowers);
        mainCameraTransform = Specials.EyesOf(mainPlayerWeaponSystem);
    }

    public void activatePower()
    {
        if (useOfPowerPaused || !powerEnabled) return;

        initializeComponents();
        powersManager?.createShootParticles();
        // Emptied for each activation, so a body gets one push in each and can be pushed again by
        // the next.
        pushed.Clear();
        if (pushObjectsCenter is null) return;

        Physics.OverlapSphere(pushObjectsCenter.Position, pushCenterDistance, near, layer, triggers: false);
        foreach (var found in near)
            if (found != null) checkObjectToApplyForce(found.SceneObject);
    }

    public void checkObjectToApplyForce(SceneObject found)
    {
        // Without a character the object itself counts as the one who pushes, for the filters, the
        // direction and the damage.
        var self = playerGameObject ?? SceneObject;
        if (found is null || found == self || found.Transform.IsBelow(self.Transform) || ignoreTagList.Contains(found.Tag)) return;
        if (applyForceToFoundObjectsOnlyOnce)
        {
            if (gameObjectsFoundList.Contains(found)) return;

            gameObjectsFoundList.Add(found);
        }
        // The sign of the dot product tells front from back. Something exactly at his side gives 0
        // and still counts as in front.
        if (checkIfObjectInFrontOfPlayer && Vector3.Dot(self.Transform.Forward, found.Transform.Position - self.Transform.Position) < 0) return;

        if (useMessageToPushCharactersFound && messageNameToSend != "") found.Send(messageNameToSend, WayTo(found.Transform.Position, self));
        if (applyDamageOnFoundObjects)
        {
            // where it meets them: whoever pushes doesn't bleed
            var place = applyDamage.getSurfaceTowards(found, self.Transform.Position + self.Transform.Up);
            applyDamage.Hurt(found, new(damageToApply, self.Transform.Forward, place, self, self)
            {
                IgnoresShield = ignoreShield, CanBeBlocked = damageCanBeBlocked, ReactsTemporally = canActivateReactionSystemTemporally,
                Reaction = damageReactionID, Type = damageTypeID,
            });
        }
        // With vehicles allowed, applyDamage finds the body that belongs to the part hit;
        // otherwise only a body on the found object itself will do. Null means no push, though
        // message, damage and remote events don't depend on it.
        var body = canApplyForceToVehicles ? applyDamage.applyForce(found) : applyDamage.canApplyForce(found) ? found.Get<Body>() : null;
        if (callRemoteEventsBeforeApplyingForce) checkRemoteEvent(body?.SceneObject ?? found);
        // Add answers false for a body already in the set, so a thing found by three colliders is
        // pushed by the first of them alone.
        if (body != null && pushed.Add(body)) Push(found, body, self);
        if (!callRemoteEventsBeforeApplyingForce) checkRemoteEvent(body?.SceneObject ?? found);
    }

    void Push(SceneObject found, Body body, SceneObject self)
    {
        // The factors add up by multiplication: a vehicle of 1000 kg gets 4000 * 1000 * 0.2 =
        // 800000 with the default values.
        float force = forceToApply * body.Mass;
        if (applyDamage.isVehicle(found)) force *= applyForceToVehiclesMultiplier;
        if (checkRagdollsDetected && applyDamage.isRagdollActive(found)) force *= ragdollMultiplierForce;
        body.AddForce(WayTo(body.Position, self) * force, forceMode);
    }

    /// <summary>
    /// The centre goes before the character's forward, and that before the camera. Without a camera
    /// the last case gives zero, and so no push. The first case needs centerPosition, which only
    /// OnStart fills in by itself.
    /// </summary>
    Vector3 WayTo(Vector3 place, SceneObject self) => pushObjectsFromCenterPosition ? (place - centerPosition.Position).Normalized
        : pushObjectsFromPlayerForwardDirection ? self.Transform.Forward : mainCameraTransform?.Forward ?? Vector3.Zero;

    public void checkRemoteEvent(SceneObject found)
    {
        if (!useRemoteEventOnObjectsFound || Qorvel_Utils.getRemoteEventSystemFromObject(found, true) is not { } events) return;

        foreach (string name in remoteEventNameList) events.callRemoteEvent(name);
    }

    public void setPowerEnabledState(bool state)
    {
        powerEnabled = state;
        initializeComponents();
        // Turned on again, it may push things that it had already pushed under
        // applyForceToFoundObjectsOnlyOnce.
        if (state) cleanGameObjectFoundList();
    }

    public void cleanGameObjectFoundList() => gameObjectsFoundList.Clear();
    public void setUseRemoteEventOnObjectsFoundState(bool state) => useRemoteEventOnObjectsFound = state;
    public void setUseMessageToPushCharactersFoundState(bool state) => useMessageToPushCharactersFound = state;
    public void setUseOfPowerPausedState(bool state) => useOfPowerPaused = state;
    public void setNewPushCenterDistance(float newValue) => pushCenterDistance = newValue;
}
